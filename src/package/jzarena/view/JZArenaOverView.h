#pragma once

#include "core/mvc/BaseView.h"
#include "package/jzarena/JZArenaScreens.h"
#include "package/jzarena/model/JZArenaTeamRules.h"
#include "platform/qx/ListBox.h"

/// Rearranges the defence teams as wholes, and chooses those that opponents cannot see.
class JZArenaOverView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/jz_arena_overview.ui";
    using BaseView::BaseView;
    void active(const JZArenaOverArgs& args);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;

    void loadTeams();
    void refreshHideNum();
    void refreshRows();
    void fillRow(Widget& row, int team);
    /// All but the beauties change places.
    void swapTeams(int upper);
    void chooseHidden(int team);
    void save();

    std::vector<Formation_Type> _types;
    std::vector<TeamDraft> _teams;
    HiddenTeams _hidden{};
    int _hideNum = 0;
    Ref<ListBox> _rows = find<ListBox>("lv_teams");
};
