#pragma once

#include "core/mvc/BaseView.h"
#include "package/formation/model/TeamDraft.h"
#include "package/jzarena/JZArenaScreens.h"

/// The last step before a fight: the opponent's teams over the player's own, whose order he may still change.
class JZArenaChallengeView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/jz_arena_challenge2.ui";
    using BaseView::BaseView;
    void active(const JZArenaChallengeArgs& args);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;

    void showOpponent();
    void loadTeams();
    void showTeams();
    /// All but the companions change places.
    void swapTeams(int upper);
    void startBattle();

    JZArenaChallengeArgs _args;
    /// The line-ups of the dan at which the screen was opened: the player may reach another one meanwhile.
    std::vector<Formation_Type> _types;
    /// One for each, in the order in which they will fight.
    std::vector<TeamDraft> _teams;
};

/// Announces the match for the next dan.
class JZArenaUpgradeMatchView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/jz_arena_upgrade_match.ui";
    using BaseView::BaseView;
    void active(const JZArenaChallengePlayerInfoVo& opponent);

private:
    void bindAllEvents() override;
    void confirm();

    JZArenaChallengePlayerInfoVo _opponent;
};
