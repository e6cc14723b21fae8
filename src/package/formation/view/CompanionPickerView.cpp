/*
 * Decides which button a companion's row offers and reports the player's choice. Choosing goes to
 * finish, by way of a question if the companion serves in a team; finish passes the id and that
 * team to onChosen and closes the screen.
 */
#include "package/formation/view/CompanionPickerView.h"

#include "core/mvc/ViewKit.h"
#include "package/tips/TipsController.h"

void CompanionPickerView::showChoice(Widget& row, int id, bool isUsable) {
    const std::optional<Formation_Type> team = _choice.findTeamWith(id);
    const auto mark = row.find<Label>("lab_team");
    mark->setVisible(team.has_value());
    if (team) mark->setText(getTeamMark(_choice.getNumberOf(*team)));

    const bool isChosen = isUsable && id == _choice.currentId;
    const auto choose = row.find("btn_choose"), takeOff = row.find("btn_takeOff");
    row.find("lab_locked")->setVisible(!isUsable);
    // A locked row gets neither button, even if its companion is the current one.
    choose->setVisible(isUsable && !isChosen);
    takeOff->setVisible(isChosen);
    onClick(choose, [this, id] { this->choose(id); });
    // Id 0 stands for no companion.
    onClick(takeOff, [this] { finish(0); });
    row.restack();
}

void CompanionPickerView::choose(int id) {
    const std::optional<Formation_Type> team = _choice.findTeamWith(id);
    if (!team) return finish(id);
    // Only the callback calls finish, so without an answer the choice stays as it was.
    TipsController::get().openCustomTipsMessageView(getMoveQuestion(),
                                                    whileAlive([this, id, team] { finish(id, team); }));
}

void CompanionPickerView::finish(int id, std::optional<Formation_Type> takenFrom) {
    if (!_choice.onChosen) return;
    _choice.onChosen(id, takenFrom);
    close();
}
