#pragma once

#include <deque>

#include "core/mvc/BaseController.h"
#include "package/battle/model/BattleDefine.h"
#include "package/chat/model/ChatDefine.h"
#include "package/common/GameTypes.h"
#include "package/common/RequestMark.h"

class AttackVo;
class BattleModel;
class OneBattleDataVo;
enum class BattleResultScreen;
struct BattleResult;
struct SC_BATTLE;
struct SC_BATTLE_AWARD;
struct SC_BATTLE_ELEMENT;
struct SC_BATTLE_LOG;
struct SC_BE_CHALLENGE;
struct VideoVsRecord;

struct BattleRequest {
    /// The stage, floor or wave.
    int id = 0;
    /// The opponent, in the modes that have one.
    std::string target = "0";
    BATTLE_SKIP_TYPE skip = BATTLE_SKIP_TYPE::Normal;

    bool operator==(const BattleRequest&) const = default;
};

struct BattleVideoRequest {
    int source = BattleDefine::kFromRecordList;
    /// Of the chat message that holds the link.
    int channel = 1;
    /// Also while the battle scene is open.
    bool force = false;
};

/// The entry point of battles and their playback.
class BattleController : public Controller<BattleController, BattleModel> {
public:
    /// Shows the battle of that type again while it runs; otherwise asks for a new one.
    void reqStartBattle(BATTLE_TYPE type, const BattleRequest& request = {});
    /// Before a mode sends its own request for a fight. False while the server has not answered the same one, so a
    /// double tap uses up one try.
    [[nodiscard]] bool beginRequest(BATTLE_TYPE type, const BattleRequest& request);
    /// For an answer that brings no battle. A battle ends the request by itself.
    void endRequest() { _request.end(); }
    bool isFightAskedFor() const { return _request.isUnderWay(); }
    /// Shows the record on the scene, or starts it without where the player would not expect the scene.
    void playBattle(const Ref<OneBattleDataVo>& battle, bool isReEntry = false);
    /// Starts it and leaves the scene alone.
    void playBattleData(const Ref<OneBattleDataVo>& battle);
    /// Finishes the stored record of that type at once.
    void skipBattle(BATTLE_TYPE type);
    /// The record of that type while it runs; else null.
    Ref<OneBattleDataVo> getIsInBattleTime(BATTLE_TYPE type) const;
    /// Returns the player into that record; false when none runs.
    bool tryReBattle(BATTLE_TYPE type);

    // The scene.
    /// The scene reports its record first thing on opening, and null first thing on closing.
    void setShownBattle(const Ref<OneBattleDataVo>& battle) { _shownBattle = battle; }
    /// Null while the scene is closed.
    const Ref<OneBattleDataVo>& getIsShowBattleData() const { return _shownBattle; }
    bool getBattleIsShowing(const BattleId& battleId) const;
    bool getIsBattleDrama() const { return getCurShowBattleType() == BATTLE_TYPE::Drama; }
    std::optional<BATTLE_TYPE> getCurShowBattleType() const;
    void closeBattleScene();
    /// The scene has opened: the screen that it stands in for closes.
    void closeBattleStartView(BATTLE_TYPE type);
    /// The scene has closed after a fight: the mode shows its screen again.
    void openBattleStartView(const Ref<OneBattleDataVo>& battle);
    void openSkillEditor();
    /// Shows the record on the scene without starting it.
    void playPreview(const Ref<OneBattleDataVo>& battle);
    /// Has the open scene act the attack out.
    void playEditorAttack(const Ref<AttackVo>& attack);

    // Results.
    void reqBattleAward(BATTLE_TYPE type);
    void openResultView(BattleResultScreen screen, const BattleResult& result);
    void playSuccessSound();
    void playFailSound();

    // Stored fights.
    void reqBattleVideo(const BattleId& battleId, const BattleVideoRequest& request = {});
    /// Plays the fights of a match in a row, and then shows its result.
    void reqBattleVideoList(const Ref<VideoVsRecord>& record, BattleListType kind);
    /// The next fight of the match, or its result. Once another has taken its place, only that one's beginning, if it
    /// has had to wait for the scene.
    void reqBattleVideoListContinue(const Ref<VideoVsRecord>& match);
    /// Shows the result of the match, if it still runs, without the fights that are left.
    void reqBattleVidelistEnd(const Ref<VideoVsRecord>& match);
    /// The player has closed one of its fights: neither the others nor the result follow.
    void leaveVideoList(const Ref<VideoVsRecord>& match);
    /// Null when there is none. The lists whose result screens read it stay here after their end.
    const Ref<VideoVsRecord>& getCurBattleVideoListData() const { return _videoList; }
    void openJzBattleResultView(const Ref<VideoVsRecord>& record);
    void openLshyBattleResultView(const Ref<VideoVsRecord>& record);
    void openTeamArenaResultView(const Ref<VideoVsRecord>& record);
    void reqBattleShare(ChatDefine::channelID channel, const BattleId& battleId);
    void reqBattleElement(int reportType, const BattleId& battleId);
    /// Asks for a hero as it fought in a stored battle.
    void reqBattleVideoHeroInfo(const BattleId& battleId, int source, const HeroId& heroId, int channel = 1);

private:
    void addAllGlobalEventHandler() override;
    void registerSocketHandler() override;
    void disconnect() override;
    void backLogin() override;

    void onSCBattle(const SC_BATTLE& packet);
    void onSCBattleLog(const SC_BATTLE_LOG& packet);
    void onSCBattleAward(const SC_BATTLE_AWARD& packet);
    void onSCBattleElement(const SC_BATTLE_ELEMENT& packet);
    void onSCBeChallenge(const SC_BE_CHALLENGE& packet);

    void receiveBattle(SC_BATTLE header);
    bool isSilentWave(const SC_BATTLE& header) const;
    void applyTowerQuickStart(OneBattleDataVo& battle);
    void playOverOpenScene(const Ref<OneBattleDataVo>& battle);
    void reqNextOfList(bool force);
    void endVideoList();
    void clearBattles();

    void openBattleScene(const Ref<OneBattleDataVo>& battle);
    void openBattleSuccView(const BattleResult& result);
    void openBattleFailView(const BattleResult& result, const Ref<VideoVsRecord>& videoList = nullptr);

    std::pair<BATTLE_TYPE, BattleRequest> _requested;
    RequestMark _request;
    /// The headers whose logs are still arriving, the newest last.
    std::vector<Ref<SC_BATTLE>> _pendingBattles;
    Ref<OneBattleDataVo> _shownBattle;

    Ref<VideoVsRecord> _videoList;
    BattleListType _videoListKind{};
    /// The fights of the list that have not begun.
    std::deque<BattleId> _videoIds;
    /// The first of them is on its way. Until then the player may also watch it alone.
    bool _isNextOfListAsked = false;
    /// The list has come while the scene showed another fight.
    bool _isListWaiting = false;
    bool _isVideoListRunning = false;
    std::optional<std::int64_t> _lastShareTime;
};
