/*
 * Draws one group of a knockout into numbered slots, one for each match in the order of the battle
 * numbers. The layout decides how many slots there are: as many as it has watch buttons. The
 * matches and the callback are stored first, because drawing a later round searches the earlier
 * one for the match that brought a player there. Each slot then gets its two places and the lines
 * between them, and the last slot also supplies the winner of the group.
 */
#include "package/uncommonstep/view/KnockoutBracket.h"

#include "base/Ranges.h"
#include "core/config/Lang.h"
#include "package/champion/view/TournamentMatch.h"
#include "package/global/KingData.h"
#include "package/login/LoginController.h"
#include "package/login/model/LoginModel.h"
#include "package/props/view/PropHead.h"
#include "platform/qx/Label.h"

namespace {

constexpr TextId kBye{608606}, kUndecided{608607};

// Tells three cases apart: a named player is shown, an entry with an empty name is a bye, and no
// entry at all gets the caller's text.
void showPlace(const Widget& place, const BracketPlayer* player, TextId withoutPlayer) {
    const bool isTaken = player && !player->player_name.empty();
    place.find("wt_player")->setVisible(isTaken);
    place.find("lab_empty")->setVisible(!isTaken);
    place.find<Label>("lab_empty")->setText(lang(player ? kBye : withoutPlayer));
    if (!isTaken) return;
    place.find<Label>("lab_server")
        ->setText(LoginController::get().getModel().getServerZone(player->server_id, {.asText = true}));
    place.find<Label>("lab_name")->setText(player->player_name);
    PropHead::createHead(place.find("wt_head"), player->player_head,
                         {.frameId = player->player_head_bg,
                          .playerId = player->player_id,
                          .source = Player_Source::Knockout,
                          .fit = true});
    place.find("img_own")->setVisible(player->player_id == KingData::get().getPlayerId());
}

// Null as long as the winner's id belongs to neither side.
const BracketPlayer* findWinner(const BracketMatch& match) {
    return findBy(match.group_vs_info, &BracketPlayer::player_id, match.win_player_id);
}

/// Nobody has fought against a free place.
bool hasBye(const BracketMatch& match) {
    // A free place is an entry with an empty name. A match whose entries are still missing
    // therefore does not count as a bye.
    return findBy(match.group_vs_info, &BracketPlayer::player_name, "") != nullptr;
}

}  // namespace

void KnockoutBracket::show(std::vector<BracketMatch> matches, TextId withoutWinner, Callback<void(int)> onWatch) {
    _matches = std::move(matches);
    _onWatch = std::move(onWatch);
    // Slot n takes the match at index n - 1, so the order decides where a match is drawn. Slots
    // beyond the end of the list get null and show undecided places.
    sortBy(_matches, &BracketMatch::battle_number);
    const int slots = countSlots();
    for (int slot = 1; slot <= slots; ++slot) showMatch(slot, tryAt(_matches, slot - 1));
    showWinner(tryAt(_matches, slots - 1), withoutWinner);
}

void KnockoutBracket::showMatch(int slot, const BracketMatch* match) const {
    const Widget& bracket = *getRoot();
    const BracketPlayer* winner = match ? findWinner(*match) : nullptr;
    // Between two free places nobody wins.
    if (winner && winner->player_name.empty()) winner = nullptr;
    lightWay(bracket, fmt::format("wt_line{}", slot), "select", winner != nullptr);
    for (int side = 1; side <= 2; ++side) {
        const BracketPlayer* player = match ? tryAt(match->group_vs_info, side - 1) : nullptr;
        showPlace(*find(fmt::format("wt_{}_{}", slot, side)), player, kUndecided);
        // Comparing pointers is enough, since both point into the entries of the same match. An
        // undecided match has no winner, and the check for a player keeps two nulls from lighting
        // the line.
        lightWay(bracket, fmt::format("wt_line{}_{}", slot, side), "wt_win", player && player == winner);
        // The buttons of the first round's matches stand before the places of the second, and so on.
        const int firstRound = (countSlots() + 1) / 2;
        // With 7 slots the first round has 4, so slot 5 serves buttons 1 and 2, slot 6 buttons 3
        // and 4, and slot 7 buttons 5 and 6. Button 7 is left for the winner.
        if (slot > firstRound)
            showButton(2 * (slot - firstRound - 1) + side, player ? findWayHere(*match, *player) : nullptr);
    }
}

// The last button opens the final itself, and stays hidden while there is no winner or if he won
// against a free place.
void KnockoutBracket::showWinner(const BracketMatch* final, TextId withoutWinner) const {
    const BracketPlayer* winner = final ? findWinner(*final) : nullptr;
    showPlace(*find("wt_winner"), winner, withoutWinner);
    showButton(countSlots(), winner && !hasBye(*final) ? final : nullptr);
}

// Looks in the round before for the match with this player in it. It counts only if he won it and
// an opponent was there; otherwise there is nothing to watch.
const BracketMatch* KnockoutBracket::findWayHere(const BracketMatch& match, const BracketPlayer& player) const {
    const int round = getRoundOfMatch(match.battle_number) - 1;
    const BracketMatch* before = findIf(_matches, [&](const BracketMatch& other) {
        return getRoundOfMatch(other.battle_number) == round &&
               findBy(other.group_vs_info, &BracketPlayer::player_id, player.player_id);
    });
    return before && before->win_player_id == player.player_id && !hasBye(*before) ? before : nullptr;
}

void KnockoutBracket::showButton(int number, const BracketMatch* match) const {
    const Ref<Widget> button = find(fmt::format("btn_watch{}", number));
    button->setVisible(match != nullptr);
    // The handler copies the callback and the number. The match pointer leads into the stored
    // list, which the next show replaces.
    if (match) button->setClickHandler(detached([watch = _onWatch, number = match->battle_number] { watch(number); }));
}
