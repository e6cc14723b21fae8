/*
 * Offers the endless trial to the rest of the game in two roles: a controller that opens screens
 * and handles packets, and the TrialMode through which shared trial code reaches its record,
 * traits and requests. Requests return nothing; their results arrive later through the private
 * handlers and the shared ones of TrialMode.
 */
#pragma once

#include "core/mvc/BaseController.h"
#include "package/battle/model/BattleDefine.h"
#include "package/common/FeatureState.h"
#include "package/dup/endless/TrialMode.h"

class DupEndlessModel;
struct SC_DISPATCH_HERO;
struct SC_FRIEND_SUPPORT_PANEL;
struct SC_FRIEND_SUPPORT_UPDATE;
struct SC_TRIAL_PANEL;

/// The entry point of the endless trial.
class DupEndlessController : public Controller<DupEndlessController, DupEndlessModel>, public TrialMode {
public:
    /// During a run, `showRunningBattle` opens the scene on the stored record in place of asking for the battle.
    void openEndlessView(bool showRunningBattle = false);
    void openEndlessRewardView();
    void openEndlessSupportView();
    void openEndlessRankView();

    /// For the task guide.
    std::optional<FeatureState> getEndlessState() const;

    const TrialTraits& getTraits() const override;
    // The model's record itself, which TrialMode changes in place.
    Ref<EndlessVo> getRecord() const override;
    RankType getRankType() const override { return RankType::EndlessTrial; }
    std::vector<TrialRankCfg> getRankBands() const override;

    // Also marks the record as awaiting a wave, so that the server's confirmation leads straight
    // into battle.
    void reqChooseBuff(int buffId) override;
    void reqTrialGetAward() override;
    void reqFriendSupportPanelInfo() override;
    void reqChooseSupport(DupDefine::SupportAction action, const SupportId& id) override;
    void reqDispatchHero(const HeroId& heroId) override;

private:
    void addAllGlobalEventHandler() override;
    void registerSocketHandler() override;
    void disconnect() override;
    // TrialMode calls this once a run is over. The default argument applies, so a battle still
    // going on is requested again, not opened from its stored record.
    void enter() override { openEndlessView(); }

    void onSCTrialPanel(const SC_TRIAL_PANEL& packet);
    void onSCFriendSupportPanel(const SC_FRIEND_SUPPORT_PANEL& packet);
    void onSCFriendSupportUpdate(const SC_FRIEND_SUPPORT_UPDATE& packet);
    void onSCDispatchHero(const SC_DISPATCH_HERO& packet);
};
