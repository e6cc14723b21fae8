/*
 * Shows the line-ups of the own team and lets its leader reorder them and choose whom to hide.
 * Loading copies order and hidden player from the model into the view; swaps and ticks change only
 * these copies, and each redraws the rows from them. Nothing reaches the server until save sends
 * both together.
 */
#include "package/teamarena/view/TeamArenaFormView.h"

#include "core/mvc/ViewKit.h"
#include "package/common/TeamCompanions.h"
#include "package/formation/FormationController.h"
#include "package/teamarena/TeamArenaController.h"
#include "package/teamarena/TeamArenaEvents.h"
#include "package/teamarena/model/TeamArenaModel.h"
#include "package/teamarena/view/TeamArenaParts.h"
#include "platform/qx/Checkbox.h"

namespace {

// A null player is a free place: texts, heroes and skills are cleared explicitly, because the same
// row may have shown a member before a swap.
void showMember(const Widget& row, const TeamArenaPlayerInfoVo* player) {
    row.find<Label>("lab_teamName")->setText(player ? player->player_name : "");
    row.find("lab_fightCaption")->setVisible(player != nullptr);
    row.find<Label>("lab_fight")->setText(player ? toText(player->fight) : "");
    showLineUp(row, player ? heroesOf(*player) : std::vector<TeamHero>());
    showDragonSkills(*row.find("wt_dragon"), player ? player->dragon_skill_id : std::vector<int>());
    const Widget& artifact = *row.find("wt_artifact");
    // An artifact id of 0 means that the player has none, which looks the same as a free place.
    if (player && player->artifact_id != 0)
        showArtifact(artifact, {player->artifact_id, player->artifact_magic_id});
    else
        showCompanionLook(artifact, CompanionLook::Locked);
}

}  // namespace

void TeamArenaFormView::bindAllEvents() {
    onClick("btn_form", [] { FormationController::get().openFormationView2(Formation_Tab_Type::Team_Arena); });
    onClick("btn_save", &TeamArenaFormView::save);
    onClick("btn1", [this] { swapMembers(0); });
    onClick("btn2", [this] { swapMembers(1); });
    for (int place = 0; place < std::ssize(_rows); ++place)
        onClick(_rows[place]->find("cb1"), [this, place] { chooseHidden(place); });
}

void TeamArenaFormView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::Update_TeamArena_MyTeam, &TeamArenaFormView::loadTeam);
}

// Also runs when the team changes while the window is open, and then replaces swaps and ticks that
// were not saved. The hidden place is derived from the player's id; if no id is set, no row
// matches and no box is ticked.
void TeamArenaFormView::loadTeam() {
    const TeamArenaVo& team = TeamArenaController::get().getModel().getMyTeamVo();
    _order.load(team);
    _hidePlayerId = team.getHidePlayerId();
    _hiddenPlace.reset();
    for (int place = 0; place < std::ssize(_rows); ++place)
        if (_hidePlayerId && _order.idAt(place) == _hidePlayerId) _hiddenPlace = place;
    showRows();
}

void TeamArenaFormView::showRows() {
    for (int place = 0; place < std::ssize(_rows); ++place) {
        showMember(*_rows[place], _order.at(place));
        _rows[place]->find<Checkbox>("cb1")->setChecked(place == _hiddenPlace);
    }
}

void TeamArenaFormView::swapMembers(int upper) {
    if (!checkIsTeamLeader()) return;
    // The hidden player's id needs no change here, as it names the player and not the place. With
    // 0 as the upper place, a tick on row 0 moves to 1 and one on row 1 to 0; a tick on row 2, or
    // none, stays.
    _order.swap(upper);
    // The box goes with its member.
    if (_hiddenPlace == upper)
        ++*_hiddenPlace;
    else if (_hiddenPlace == upper + 1)
        --*_hiddenPlace;
    showRows();
}

void TeamArenaFormView::chooseHidden(int place) {
    // Somebody else can be hidden, but not nobody.
    if (checkIsTeamLeader()) {
        _hiddenPlace = place;
        _hidePlayerId = _order.idAt(place);
    }
    // Redrawn in either case: it clears the box ticked before, and after a click by somebody who
    // does not lead it sets the boxes back to the stored choice.
    showRows();
}

void TeamArenaFormView::save() {
    if (checkIsTeamLeader()) TeamArenaController::get().reqFormationPos(_order.getIds(), _hidePlayerId);
}
