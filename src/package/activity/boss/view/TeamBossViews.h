#pragma once

#include "package/activity/boss/ActivityBossScreens.h"
#include "package/activity/boss/view/BossPage.h"
#include "package/common/MatchingView.h"

/// The page of a boss whom two players fight together.
class ActivityBlackDragonTrialChallengeView : public BossPage {
public:
    static constexpr auto UI_FILENAME = "ui/ActivityBlackDragonChallenge.ui";
    explicit ActivityBlackDragonTrialChallengeView(const ViewInit& init);
    void active();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void deactive() override;

    void onBoss(const SC_YUNYING_TEAM_BOSS& boss);
    void beginFight() override;
    void claimTarget(int targetId) const override;
    std::string getPointsHeader() const override;
    std::string getPointsCaption() const override;

    /// Found already, when the server says so.
    std::vector<TeamBossPartner> _cfdwsVsInfo;
};

/// Finds the partner. Whoever was found stays until the fight, also when the player closes the screen.
class ActivityBlackDragonTrialMatchingView : public MatchingView {
public:
    explicit ActivityBlackDragonTrialMatchingView(const ViewInit& init);
    void active(const TeamBossMatchingArgs& args);

private:
    void addAllGlobalEventHandler() override;
    void setUp() override;

    void takePartners(const std::vector<TeamBossPartner>& partners);
    void onMatch() override;
    const MatchedPlayer* findPlayer() const override { return _partner ? &*_partner : nullptr; }
    void startFight() override;

    int _activityId = 0;
    std::optional<MatchedPlayer> _partner;
};
