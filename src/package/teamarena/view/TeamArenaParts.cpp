/*
 * Draws the pieces that several team screens share: one head, a row of heads, and a player with
 * name, power and heroes. The larger pieces build on showTeamHead, which treats a null player as a
 * free place. Two helpers guard actions: one limits and checks a name search, the other stops
 * members who don't lead the team.
 */
#include "package/teamarena/view/TeamArenaParts.h"

#include "core/mvc/ViewKit.h"
#include "package/common/EnteredText.h"
#include "package/common/KnownRows.h"
#include "package/props/view/PropHead.h"
#include "package/teamarena/TeamArenaController.h"
#include "package/teamarena/model/TeamArenaModel.h"
#include "package/tips/TipsController.h"
#include "platform/qx/EditBox.h"

namespace {

constexpr TextId kLeader{54042}, kLeaderOnly{54044};

}  // namespace

void showTeamHead(const Widget& place, const TeamArenaPlayerInfoVo* player, const TeamMemberOptions& options) {
    place.find("img_empty")->setVisible(!player);
    place.find("img_leader")->setVisible(player && options.isLeader);
    const auto head = place.find("wt_head");
    // Rows can be reused, so a free place has to clear the head that an earlier player may have
    // left there.
    if (!player) return PropCell::clear(head);
    PropHead::createHead(head, player->head_id,
                         {.frameId = player->head_bg,
                          .lv = player->player_lvl,
                          .playerId = options.opensCard ? player->player_id : PlayerId(),
                          .fit = true});
}

void showTeamHeads(const Widget& row, const TeamArenaVo& team, const TeamHeadsOptions& options) {
    const std::vector<TeamArenaPlayerInfoVo> players = team.getSortPlayerList();
    std::size_t place = 0;
    for (const Ref<Widget>& head : row.findNumbered("wt_head")) {
        // Places beyond the last member get null: with two players the third head is drawn as
        // free, or hidden if hidesFree is set. The pointers are valid only while the local list
        // lives.
        const TeamArenaPlayerInfoVo* player = place < players.size() ? &players[place] : nullptr;
        head->setVisible(player || !options.hidesFree);
        showTeamHead(*head, player, {player && player->player_id == team.team_leader_id, options.opensCards});
        ++place;
    }
}

std::vector<TeamHero> heroesOf(const TeamArenaPlayerInfoVo& player) {
    return mapped(knownHeroes(player.hero_list, &TeamArenaHero::hero_tid), [](const TeamArenaHero& hero) {
        return TeamHero{.tid = hero.hero_tid,
                        .look = {.star = hero.hero_star, .lv = hero.hero_lv, .fashionId = hero.hero_fashioni_id},
                        .cell = hero.pos};
    });
}

void showTeamPlayer(const Widget& row, const TeamArenaPlayerInfoVo& player, const TeamMemberOptions& options) {
    showTeamHead(*row.find("wt_place"), &player, options);
    row.find<Label>("lab_name")->setText(player.player_name + (options.isLeader ? lang(kLeader) : ""));
    row.find<Label>("lab_fight")->setText(player.fight);
    // Heroes are listed by their cell in the formation, whatever order the server sent.
    row.find<List>("lv_hero")->setItems(sortedBy(heroesOf(player), &TeamHero::cell), &showTeamHero,
                                        ScrollPosition::Reset);
}

std::string nameWithServer(const TeamArenaVo& team) {
    return team.getServerName() + team.getTeamName();
}

std::optional<std::string> NameSearch::take(const BaseView& screen, TextId whenEmpty) {
    constexpr Seconds kPause = 2;
    // After a search at second 100, a call at 101 returns nothing and shows no toast; a call at
    // 102 passes.
    if (serverTime() - _lastTime < kPause) return std::nullopt;
    // Stamped before the text is read, so an empty field also starts the pause and its toast can't
    // be repeated by quick taps.
    _lastTime = serverTime();
    std::string name = removeWhiteSpace(screen.find<EditBox>("hedit_name")->getText());
    if (!name.empty()) return name;
    TipsController::get().showTips(whenEmpty);
    return std::nullopt;
}

bool checkIsTeamLeader() {
    const bool isLeader = TeamArenaController::get().getModel().getIsLeader();
    if (!isLeader) TipsController::get().showTips(kLeaderOnly);
    return isLeader;
}
