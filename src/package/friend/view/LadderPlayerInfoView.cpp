/*
 * Shows the card of a player on the ladder, with rank, guild, heroes and dragon, and keeps the id
 * and rank for a challenge.
 */
#include "core/mvc/ViewKit.h"
#include "package/formation/FormationController.h"
#include "package/friend/view/PlayerCardView.h"
#include "package/skyladder/SkyladderController.h"
#include "package/skyladder/model/SkyladderModel.h"

namespace {

constexpr TextId kNotRanked{600802}, kDragonLevel{541003};

}  // namespace

void LadderPlayerInfoView::bindAllEvents() {
    onClick("btn_report", [] { FormationController::get().openFormationView2(Formation_Tab_Type::Sky); });
    // Whatever the widget's name says, a tap sends a challenge.
    onClick("btn_addFriend", [this] {
        close();
        SkyladderController::get().reqChallenge(_playerId, _rank);
    });
}

void LadderPlayerInfoView::active(const SC_GET_PLAYER_INFO& player) {
    _playerId = player.id;
    _rank = SkyladderController::get().getModel().getRankByPlayerId(player.id);
    showPerson(player);
    // A rank of 0 or less counts as unranked and shows a text.
    find<Label>("lab_stage")->setText(_rank > 0 ? toText(_rank) : lang(kNotRanked));
    find<Label>("lab_guild")->setText(player.guild_name);
    find("wt_guild")->setVisible(!player.guild_name.empty());
    // Comes after the guild line is shown or hidden, as that changes what has to be stacked.
    find("wt_lines")->restack();
    showHeroes(player, false);
    showDragon(player, kDragonLevel, {.showsStars = true});
}
