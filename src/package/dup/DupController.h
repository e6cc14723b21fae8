#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/FeatureState.h"
#include "package/dup/DupProtocol.h"

struct BattleResult;
struct BattleTypeNotice;
class DupModel;

/// The entry point of the dungeons. An opener returns to its mode's battle while that runs.
class DupController : public Controller<DupController, DupModel> {
public:
    // The hub.
    void openDupView();
    bool isDupViewOpen() const;
    /// The red dot of the bottom bar's button.
    bool checkDupDoc() const;

    // For the task guide. A mode that the server has not reported has no state.
    std::optional<FeatureState> getDailyDupState(DailyDupType type) const;
    std::optional<FeatureState> getEndlessState() const;
    std::optional<FeatureState> getExpeditionState() const;
    /// 1 is the trial tower, any other value the high tower.
    std::optional<FeatureState> getTrialTowerState(int tower) const;
    bool isShowHightTower() const;

    // Daily dungeons.
    void openDailyDupView(std::optional<DailyDupType> type = {});
    void reqSweepAllPreview(DailyDupType type) { sendMsg(CS_DAILY_DUP_SWEEP_PREVIEW{type}); }
    void reqSweepAll(DailyDupType type) { sendMsg(CS_DAILY_DUP_SWEEP_ALL{type}); }

    // Endless trial.
    /// During a run, `showRunningBattle` opens the scene on the stored record in place of asking for the battle.
    void openEndlessView(bool showRunningBattle = false);
    void openEndlessRewardView();
    void openEndlessSupportView();
    /// Only while a choice is pending.
    void openEndlessSelectBuffView();
    void openEndlessBattleView();
    void openEndlessRankView();
    void setEndlessStart(bool started);
    bool isEndlessStart() const;
    void reqChooseBuff(int buffId) { sendMsg(CS_CHOOSE_AND_CHALLENGE{buffId}); }
    void reqTrialGetAward() { sendMsg(CS_TRIAL_GET_AWARD{}); }
    void reqFriendSupportPanelInfo() { sendMsg(CS_FRIEND_SUPPORT_PANEL{}); }
    void reqChooseSupport(DupDefine::SupportAction action, const SupportId& id);
    void reqDispatchHero(const HeroId& heroId) { sendMsg(CS_DISPATCH_HERO{heroId}); }

    // Hero expedition.
    void openHeroExpeditionView();
    void openHeroExpeditionInfoView();
    /// The expedition's screen opens with the answer.
    void reqExpditionDifficultyChoose(int difficulty);
    void reqExpeditionFloorInfo(int floor) { sendMsg(CS_EXPEDITION_FLOOR_INFO{floor}); }
    void reqExpeditionGetAward(int boxId) { sendMsg(CS_EXPEDITION_GET_AWARD{boxId}); }
    void reqExpeditionFriendSupporPanel() { sendMsg(CS_EXPEDITION_FRIEND_SUPPORT_PANEL{}); }
    void reqExpeditionDispatchHero(const HeroId& heroId) { sendMsg(CS_EXPEDITION_DISPATCH_HERO{heroId}); }
    void reqExpeditinChooseSupport(const SupportId& id) { sendMsg(CS_EXPEDITION_CHOOSE_SUPPORT{id}); }
    void reqReviveHero(const std::vector<HeroId>& heroIds) { sendMsg(CS_EXPEDITION_REVIVE{heroIds}); }

    // Star-river temple.
    void openStarRiverDupView();
    void reqTempleBossPanel() { sendMsg(CS_TEMPLE_PANEL{}); }
    void reqTempBossInfo(int bossId) { sendMsg(CS_TEMPLE_BOSS_DATA{bossId}); }
    void reqTempleChallenge(int bossId, int upgrade) { sendMsg(CS_TEMPLE_CHALLENGE{bossId, upgrade}); }
    void reqTempleBossRecord(int bossId) { sendMsg(CS_TEMPLE_BOSS_RECORD{bossId}); }

    // Result screens.
    void openEndlessBattleSuccView(const BattleResult& result, std::optional<BATTLE_TYPE> type = {});
    void openTowerBattleSuccView(const BattleResult& result);
    void openDamageBattleSuccView(const BattleResult& result);
    void openJzFightBattleSuccView(const BattleResult& result);
    void openTempleBattleSuccView(const BattleResult& result);

    // Towers.
    void openTrialTower();
    bool isTrialTowerViewOpen() const;
    void openTowerWarKey();
    void openTowerAwardView();
    void openHightTowerView();
    void openHightTowerWarKey();
    void openHightTowerBattleSuccView(const BattleResult& result);
    void openHightTowerChallengeSuccView(const BattleResult& result);
    void openHightTowerChallengeFailView(const BattleResult& result);

private:
    void addAllGlobalEventHandler() override;
    void registerSocketHandler() override;
    void disconnect() override;
    void backLogin() override;
    void onBattleEndOpenView(BATTLE_TYPE type);
    static bool isRunning(BATTLE_TYPE type);
    /// False when no battle of that type runs.
    static bool resumeBattle(BATTLE_TYPE type);

    void onSCDailyDupPanel(const SC_DAILY_DUP_PANEL& packet);
    void onSCDailyDupUpdate(const SC_DAILY_DUP_UPDATE& packet);
    void onSCDailyDupSweepPreview(const SC_DAILY_DUP_SWEEP_PREVIEW& packet);

    void registerEndlessHandlers();
    void onBattleBegin();
    void onEndLessWaveEnd(const BattleTypeNotice& wave);
    void reqCurrentWave();
    void returnToEndless();
    void onBattleAwarded(const BattleTypeNotice& battle);
    void onSCTrialPanel(const SC_TRIAL_PANEL& packet);
    void onSCChooseBuffPanel(const SC_CHOOSE_BUFF_PANEL& packet);
    void onSCChooseAndChallenge(const SC_CHOOSE_AND_CHALLENGE& packet);
    void onSCTrialFightInfo(const SC_TRIAL_FIGHT_INFO& packet);
    void onSCTrialGetAward(const SC_TRIAL_GET_AWARD& packet);
    void onSCFriendSupportPanel(const SC_FRIEND_SUPPORT_PANEL& packet);
    void onSCFriendSupportUpdate(const SC_FRIEND_SUPPORT_UPDATE& packet);
    void onSCDispatchHero(const SC_DISPATCH_HERO& packet);

    void registerExpeditionHandlers();
    void closoDupBySystemReset();
    void onSCExpeditionDifficultyInfo(const SC_EXPEDITION_DIFFICULTY_INFO& packet);
    void onSCExpeditionInfo(const SC_EXPEDITION_INFO& packet);
    void onSCExpeditionFloorInfo(const SC_EXPEDITION_FLOOR_INFO& packet);
    void onSCExpeditionBoxUpdate(const SC_EXPEDITION_BOX_UPDATE& packet);
    void onSCExpeditionFriendSupportPanel(const SC_EXPEDITION_FRIEND_SUPPORT_PANEL& packet);
    void onSCExpeditionDispatchHero(const SC_EXPEDITION_DISPATCH_HERO& packet);
    void onSCExpeditionFriendSupportUpdate(const SC_EXPEDITION_FRIEND_SUPPORT_UPDATE& packet);
    void onSCExpeditionReviveInfo(const SC_EXPEDITION_REVIVE_INFO& packet);

    void onSCTemplePanel(const SC_TEMPLE_PANEL& packet);
    void onSCTempleBossData(const SC_TEMPLE_BOSS_DATA& packet);
    void onSCTempleBossRecord(const SC_TEMPLE_BOSS_RECORD& packet);

    /// A difficulty was chosen, and its expedition has not arrived yet.
    bool _openExped = false;
    /// The scene has closed on a lost wave, whose award has not arrived yet.
    bool _awaitsEndlessAward = false;
};
