#pragma once

#include "package/activity/board/ActivityBoardScreens.h"
#include "package/activity/view/ActivityScreen.h"

/// How far to go with a bought throw.
class ActivityArtifactAdventMonopolySelectView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/ActivityArtifactAdventMonopolySelectView.ui";
    using BaseView::BaseView;
    void active(const MonopolySelectArgs& args);

private:
    void bindAllEvents() override;
    void mark(int face);

    std::vector<Ref<Widget>> _faces = findNumbered("btn_face");
    int _activityId = 0;
    /// 0 before the choice.
    int _chosen = 0;
};

/// Who defends a building of the monopoly, and what it holds.
class ActivityArtifactAdventMonopolyDefenseView : public ActivityScreen {
public:
    static constexpr auto UI_FILENAME = "ui/ActivityArtifactAdventMonopolyDefenseView.ui";
    using ActivityScreen::ActivityScreen;
    void active(const MonopolyDefenseArgs& args);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void onInfo(const SC_SEND_POS_INFO& info);
    /// What the board says of it, which changes with purchases and fights.
    void showBuilding();
    ActivityArtifactAdventMonopolyVo getBuilding() const;
    void fight();
    void buyFight();

    std::optional<SC_SEND_POS_INFO> _info;
};
