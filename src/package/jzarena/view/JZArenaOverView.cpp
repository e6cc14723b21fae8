/*
 * Edits drafts of the defence teams and sends them together with the hidden flags on `save`.
 * `_types`, `_teams`, `_hidden` and the rows of the list run in parallel by team index, so
 * whatever reorders one must keep the others in step. `loadTeams` rebuilds them from the saved
 * formations and the model, both on opening and after a formation update, and unsaved swaps and
 * choices are lost then.
 */
#include "package/jzarena/view/JZArenaOverView.h"

#include "core/CoreEvents.h"
#include "core/config/Wording.h"
#include "core/mvc/ViewKit.h"
#include "package/common/LineUp.h"
#include "package/formation/FormationController.h"
#include "package/formation/FormationEvents.h"
#include "package/formation/view/CompanionCells.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/jzarena/JZArenaController.h"
#include "package/jzarena/JZArenaEvents.h"
#include "package/jzarena/model/JZArenaModel.h"
#include "package/tips/TipsController.h"
#include "platform/qx/Checkbox.h"

namespace {

const JZArenaModel& arena() {
    return JZArenaController::get().getModel();
}

}  // namespace

void JZArenaOverView::bindAllEvents() {
    onClick("btn1", [this] { swapTeams(0); });
    onClick("btn2", [this] { swapTeams(1); });
    onClick("btn_formation", [] { FormationController::get().openJZArenaDefFormationView(); });
    onClick("btn_save", &JZArenaOverView::save);
}

void JZArenaOverView::addAllGlobalEventHandler() {
    addGlobalEventHandlers(&JZArenaOverView::loadTeams, Event::FORMATION_DATA_UPDATE, Event::GAME_START);
    addGlobalEventHandler(Event::JZArena_UpdateInfo, &JZArenaOverView::refreshHideNum);
}

void JZArenaOverView::active(const JZArenaOverArgs& args) {
    _types = args.list;
    loadTeams();
}

void JZArenaOverView::loadTeams() {
    // Comes before the rows are filled, because `fillRow` shows the hide box only when this number
    // is above 0.
    refreshHideNum();
    _teams = mapped(_types, &loadJZArenaTeam);
    // Cleared as a whole, since it may have more places than there are teams and `save` counts all
    // of them.
    _hidden = {};
    for (int team = 0; team < std::ssize(_types); ++team) _hidden.at(team) = arena().getIsHide(_types[team]);
    find("btn1")->setVisible(_types.size() > 1);
    find("btn2")->setVisible(_types.size() > 2);
    // The rows must exist before `refreshRows` fetches them by index.
    _rows->setItemCount(static_cast<int>(_types.size()));
    refreshRows();
}

void JZArenaOverView::refreshHideNum() {
    _hideNum = arena().getHideNum(static_cast<int>(_types.size()));
}

void JZArenaOverView::refreshRows() {
    for (int team = 0; team < std::ssize(_teams); ++team) fillRow(*_rows->getItem(team), team);
}

void JZArenaOverView::fillRow(Widget& row, int team) {
    const TeamDraft& content = _teams[team];
    row.find<Label>("lab_teamName")->setText(worded("第{}队", team + 1));
    row.find<Label>("lab_fight")->setText(sumOf(content.getPlaced(), [](const TeamDraft::Placed& placed) {
        return placed.hero->getFight();
    }));
    showLineUp(row, heroesOf(content));
    showOwnArtifact(*row.find("wt_artifact"), content.artifactId);
    showOwnDragon(*row.find("wt_dragon"));
    row.find("wt_hide")->setVisible(_hideNum > 0);
    const auto box = row.find<Checkbox>("cb1");
    box->setChecked(_hidden.at(team));
    onClick(box, [this, team] { chooseHidden(team); });
}

void JZArenaOverView::swapTeams(int upper) {
    TeamDraft &first = at(_teams, upper), &second = at(_teams, upper + 1);
    // Teams move with their artifacts here, and only the beauties are swapped back to their
    // positions. The hidden flag belongs to the team, not the position: if only team 0 was hidden,
    // it is still the hidden one after moving to 1.
    std::swap(first, second);
    std::swap(first.beautyId, second.beautyId);
    std::swap(_hidden.at(upper), _hidden.at(upper + 1));
    refreshRows();
}

void JZArenaOverView::chooseHidden(int team) {
    chooseHiddenTeam(_hidden, team, _hideNum);
    // Choosing one team may change the flags of others, so every box is set again from `_hidden`,
    // including the one just tapped.
    for (int each = 0; each < std::ssize(_teams); ++each)
        _rows->getItem(each)->find<Checkbox>("cb1")->setChecked(_hidden.at(each));
}

void JZArenaOverView::save() {
    const auto hidden = std::ranges::count(_hidden, true);
    // The number must match exactly. If 1 has to be hidden, 2 get the first text and 0 get the
    // second, and the screen stays open. With a hide number of 0 there is nothing to check.
    if (_hideNum > 0 && hidden != _hideNum)
        return TipsController::get().showTips(hidden > _hideNum ? worded("只能隐藏{}支队伍", _hideNum)
                                                                : worded("至少隐藏{}支队伍", _hideNum));
    JZArenaTeams teams;
    for (int team = 0; team < std::ssize(_teams); ++team)
        teams.at(team) = toJZArenaTeam(_teams[team], _hidden.at(team));
    JZArenaController::get().reqJZArenaFormation(JZArenaDefine::FormationType::Defence, teams, true);
    close();
}
