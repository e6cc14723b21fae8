#pragma once

#include "core/mvc/BaseView.h"
#include "package/teamarena/TeamArenaScreens.h"
#include "package/teamarena/view/TeamOrder.h"

/// The line-ups of the player's team. Its leader sets who fights when, and whose line-up opponents do not see.
class TeamArenaFormView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/team_arena_form.ui";
    using BaseView::BaseView;
    void active() { loadTeam(); }

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;

    void loadTeam();
    void showRows();
    void swapMembers(int upper);
    void chooseHidden(int place);
    void save();

    TeamOrder _order;
    PlayerId _hidePlayerId;
    /// The row whose box is ticked. It may be a free place.
    std::optional<int> _hiddenPlace;
    std::vector<Ref<Widget>> _rows = findNumbered("wt_member");
};
