#pragma once

#include "core/mvc/BaseController.h"
#include "package/dup/endless/TrialMode.h"

class NKTrialsModel;
struct BattleTypeNotice;
struct SC_JZ_TRIAL_AWARD_DETAIL;
struct SC_JZ_TRIAL_DISPATCH_HERO;
struct SC_JZ_TRIAL_FRIEND_SUPPORT_PANEL;
struct SC_JZ_TRIAL_FRIEND_SUPPORT_UPDATE;
struct SC_JZ_TRIAL_INFO;

/// The entry point of the camp trials, whose fights show only over the cross-server hub.
class NKTrialsController : public Controller<NKTrialsController, NKTrialsModel>, public TrialMode {
public:
    /// Leads back into a run under way, or to the choice that it waits for.
    void openNKTrialsView();
    void openNKTrialsSupportView();
    void openNKTrialsPreviewView();

    const TrialTraits& getTraits() const override;
    Ref<EndlessVo> getRecord() const override;
    RankType getRankType() const override;
    std::vector<TrialRankCfg> getRankBands() const override;

    void reqChooseBuff(int buffId) override;
    void reqTrialGetAward() override;
    /// The answer opens the awards of all camps.
    void reqJzTrialAwardDetail();
    void reqFriendSupportPanelInfo() override;
    void reqChooseSupport(DupDefine::SupportAction action, const SupportId& id) override;
    void reqDispatchHero(const HeroId& heroId) override;

private:
    void addAllGlobalEventHandler() override;
    void registerSocketHandler() override;
    void disconnect() override;
    void enter() override { openNKTrialsView(); }

    void onSCJzTrialInfo(const SC_JZ_TRIAL_INFO& packet);
    void onSCJzTrialFriendSupportPanel(const SC_JZ_TRIAL_FRIEND_SUPPORT_PANEL& packet);
    void onSCJzTrialFriendSupportUpdate(const SC_JZ_TRIAL_FRIEND_SUPPORT_UPDATE& packet);
    void onSCJzTrialDispatchHero(const SC_JZ_TRIAL_DISPATCH_HERO& packet);
    void onSCJzTrialAwardDetail(const SC_JZ_TRIAL_AWARD_DETAIL& packet);
};
