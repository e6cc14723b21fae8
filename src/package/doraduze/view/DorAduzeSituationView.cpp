/*
 * Shows one route of the battle on two pages, the current fights with those who wait, and the past
 * fights. Opening the view sets the route and picks a tab, and a tab asks the controller for its
 * data the first time it is chosen. The answers come back as global events, are dropped if they
 * belong to another route, and fill the paged lists. Those lists ask for further pages themselves,
 * and these are appended. A new stage of the war makes both tabs ask again.
 */
#include "package/doraduze/view/DorAduzeSituationView.h"

#include "core/mvc/ViewKit.h"
#include "package/common/EmptyNotice.h"
#include "package/doraduze/DorAduzeController.h"
#include "package/doraduze/DorAduzeEvents.h"
#include "package/doraduze/model/DorAduzeModel.h"
#include "package/doraduze/view/DorAduzeParts.h"

using namespace DorAduzeDefine;

namespace {

constexpr std::array kTitles{TextId{52078}, TextId{52079}, TextId{52080}};
constexpr TextId kTroops{52083}, kNoFights{1055045}, kNoHistory{1055049};
constexpr auto kFighting = "E10025_QM";
constexpr double kFightingScale = 0.9, kFightingDrop = -26;

DorAduzeController& controller() {
    return DorAduzeController::get();
}

const DorAduzeModel& model() {
    return controller().getModel();
}

bool isOwn(const DorAduzePlayerInfoVo& player) {
    return player.server_id_1 == model().getServerId();
}

void showPlayer(const Ref<Widget>& side, const DorAduzePlayerInfoVo* player) {
    side->setVisible(player != nullptr);
    if (!player) return;
    side->find<Label>("lab_name")->setText(player->player_name);
    side->find<Label>("lab_server")->setText(model().getVsServerName(player->server_id_1));
    side->find<Label>("lab_hp")->setText(player->hp);
    showWarrior(side->find("wt_head"), *player);
}

// Points into the data the row is filled from, so it must not be kept beyond that call.
struct Pair {
    const DorAduzePlayerInfoVo *left, *right;
};

/// The own server's player stands on the left.
Pair placePlayers(const Widget& row, const DorAduzePlayerInfoVo* first, const DorAduzePlayerInfoVo* second) {
    // A player who stands alone also keeps to his side: an own one given second moves to the left,
    // and an enemy given first moves to the right. With neither there, nothing is swapped.
    if (first ? !isOwn(*first) : second && isOwn(*second)) std::swap(first, second);
    showPlayer(row.find("wt_left"), first);
    showPlayer(row.find("wt_right"), second);
    return {first, second};
}

Pair showPairing(Widget& row, const DorAduzeVsInfoVo& fight) {
    const Pair players = placePlayers(row, &fight.player_info_1, &fight.player_info_2);
    // The number and the id are copied, because a tap comes long after the reference to the fight
    // has gone.
    row.setClickHandler(detached([number = fight.battle_num, player = players.left->player_id] {
        controller().reqBattleInfoByNum(number, player);
    }));
    return players;
}

void fillFight(Widget& row, const DorAduzeVsInfoVo& fight) {
    showPairing(row, fight);
    Widget& clash = *row.find("wt_eff");
    // Filling the same row again must not pile a second effect on the first.
    Game().UIEffect.removeSpine(clash, kFighting);
    Game().UIEffect.addSpineRo(
        clash, kFighting, {.action = "action1", .offset = {0, kFightingDrop}, .loop = true, .scale = kFightingScale});
}

void fillPast(Widget& row, const DorAduzeVsInfoVo& fight) {
    const auto [left, right] = showPairing(row, fight);
    const Ref<Widget> leftSide = row.find("wt_left"), rightSide = row.find("wt_right");
    // No health left marks a player as beaten, apart from who won the fight.
    leftSide->find("lab_beaten")->setVisible(left->hp == 0);
    rightSide->find("lab_beaten")->setVisible(right->hp == 0);
    const Ref<Widget> leftMark = leftSide->find("img_result"), rightMark = rightSide->find("img_result");
    leftMark->setVisible(true);
    rightMark->setVisible(true);
    // `left` is the player after the sides were placed, not the packet's first. If the first is
    // the enemy and wins, he stands on the right and gets the winner's mark there.
    showResult(*leftMark, *rightMark, fight.win_player == left->player_id);
}

/// The server has the oldest fight of a page first.
std::vector<DorAduzeVsInfoVo> newestFirst(std::vector<DorAduzeVsInfoVo> page) {
    std::ranges::reverse(page);
    return page;
}

}  // namespace

void DorAduzeSituationView::bindAllEvents() {
    const auto pagesOf = [this](void (DorAduzeController::*request)(int, int)) {
        // The route is read when a page is asked for, not when the list is made, so the lists stay
        // valid when the view turns to another route.
        return whileAlive([this, request](int page) { (controller().*request)(_route, page); });
    };
    _fights = PagedList<DorAduzeVsInfoVo>::create(find<List>("pgv_fights"), Camp_Num_Per_Page,
                                                  pagesOf(&DorAduzeController::reqVsListByPage), &fillFight);
    _history = PagedList<DorAduzeVsInfoVo>::create(find<List>("pgv_history"), Camp_Num_Per_Page,
                                                   pagesOf(&DorAduzeController::reqHistoryByPage), &fillPast);
    const auto fillWaiting = [](Widget& row, const WaitingPair& pair) {
        // There is no fight to open yet, so these rows get no click handler.
        placePlayers(row, pair.first ? &*pair.first : nullptr, pair.second ? &*pair.second : nullptr);
    };
    _waiting = PagedList<WaitingPair>::create(find<List>("pgv_waiting"), Camp_Num_Per_Page,
                                              pagesOf(&DorAduzeController::reqSurplusPlayerListByPage), fillWaiting);
}

void DorAduzeSituationView::addAllGlobalEventHandler() {
    // An answer may arrive after the view has turned to another route. Its `team_id` then no
    // longer matches, and it is ignored.
    const auto ofThisRoute = [this](auto handler) {
        return [this, handler](const auto& packet) {
            if (packet.team_id == _route) handler(packet);
        };
    };
    addGlobalEventHandler(Event::Update_Battle_SituationInfo,
                          ofThisRoute([this](const auto& packet) { onFights(packet); }));
    addGlobalEventHandler(Event::Update_Battle_Situation_History,
                          ofThisRoute([this](const auto& packet) { onHistory(packet); }));
    // One handler serves three events, as the packet's type picks the `onPage` it goes to.
    const auto takePage = ofThisRoute([this](const auto& packet) { onPage(packet); });
    addGlobalEventHandler(Event::Update_Battle_Situation_Battle_Page, takePage);
    addGlobalEventHandler(Event::Update_Battle_Situation_Surplus_Page, takePage);
    addGlobalEventHandler(Event::Update_Battle_Situation_History_Page, takePage);
    addGlobalEventHandler(Event::Update_DorAduze_GuessStage, &DorAduzeSituationView::requestAgain);
}

void DorAduzeSituationView::active(const DorAduzeSituationArgs& args) {
    find<Label>("lab_title")->setText(lang(at(kTitles, args.id - 1)));
    // `_route` starts at 0 while the ids count from 1, so the first opening always counts as
    // another route.
    const bool isOther = std::exchange(_route, args.id) != args.id;
    if (isOther) {
        // This must come before the tab strip is set, because `choosePage` asks just for tabs
        // found in this set.
        _unasked = {Tab::Fights, Tab::History};
        // The troop numbers of the former route must not stand under the new title until the
        // answer comes.
        for (const auto label : {"lab_own", "lab_enemy"}) find<Label>(label)->setText("");
    }
    // The tabs count from 1 and the strip from 0, so 1 is taken off here and added again when a
    // tab is chosen.
    const int tab = static_cast<int>(args.tabIndex) - 1;
    if (!isOther) return _tabs->choose(tab);
    _tabs->show({.start = tab, .onChosen = whileAlive([this](int index) { choosePage(Tab{index + 1}); })});
}

void DorAduzeSituationView::choosePage(Tab tab) {
    find("wt_page1")->setVisible(tab == Tab::Fights);
    find("wt_page2")->setVisible(tab == Tab::History);
    // `erase` returns 1 the first time and 0 after that, so going back and forth between the tabs
    // sends no further requests.
    if (_unasked.erase(tab) > 0) request(tab);
}

void DorAduzeSituationView::request(Tab tab) {
    if (tab == Tab::Fights)
        controller().reqBattleInfoByTroop(_route);
    else
        controller().reqHistoryHzBattleInfoByTroop(_route);
}

// Both tabs are out of date, but just the open one asks at once. The other asks when it is next
// chosen.
void DorAduzeSituationView::requestAgain() {
    _unasked = {Tab::Fights, Tab::History};
    choosePage(Tab{*_tabs->getChosen() + 1});
}

// A template, because the two answers are different types that share these field names.
template <class Route>
void DorAduzeSituationView::showHeader(const Route& route) {
    const auto show = [this](std::string_view label, int server, int standing, int most) {
        // A server id of 0 stands for no server, and its label stays blank.
        find<Label>(label)->setText(server == 0 ? "" : lang(kTroops, model().getVsServerName(server), standing, most));
    };
    show("lab_own", route.server_id_1, route.surplus_team_1, route.max_team_1);
    show("lab_enemy", route.server_id_2, route.surplus_team_2, route.max_team_2);
}

void DorAduzeSituationView::onFights(const SC_GET_HZ_BATTLE_INFO_BY_TROOP& route) {
    showHeader(route);
    const std::vector<WaitingPair> waiting = toPairs(route.surplus_player_list);
    find("lab_noWait")->setVisible(waiting.empty());
    _waiting->show(waiting, route.surplus_player_num);
    // A negative winner means the route is still being fought for. Once it is decided, the list is
    // emptied and its count set to 0, so the outcome's picture takes the place of both the fights
    // and the notice that there are none.
    const bool isDecided = route.win_server_id >= 0;
    _fights->show(isDecided ? std::vector<DorAduzeVsInfoVo>() : route.vs_list, isDecided ? 0 : route.vs_num);
    showEmptyNotice(*find("pgv_fights"), !isDecided && route.vs_list.empty(), kNoFights);
    showOutcome(route.win_server_id);
}

void DorAduzeSituationView::showOutcome(int winner) {
    const Ref<Widget> picture = find("img_result1");
    picture->setVisible(winner >= 0);
    if (winner < 0) return;
    const bool isOwn = winner == model().getServerId();
    // 0 is a draw and must be tested before the own server is, so that it is not shown as a
    // defeat.
    picture->setPicture(PathUtil::getJpgPath(winner == 0 ? "doraduze_draw"
                                             : isOwn     ? "doraduze_succ"
                                                         : "doraduze_fail"));
}

void DorAduzeSituationView::onHistory(const SC_GET_HISTORY_HZ_BATTLE_INFO_BY_TROOP& route) {
    showHeader(route);
    _history->show(newestFirst(route.vs_list), route.vs_num);
    showEmptyNotice(*find("pgv_history"), route.vs_list.empty(), kNoHistory);
}

void DorAduzeSituationView::onPage(const SC_GER_HZ_VS_LIST_BY_PAGE& page) {
    _fights->append(page.vs_list, page.num, page.page);
}

void DorAduzeSituationView::onPage(const SC_GER_HZ_SURPLUS_PLAYER_LIST_BY_PAGE& page) {
    _waiting->append(toPairs(page.surplus_player_list), page.num, page.page);
}

void DorAduzeSituationView::onPage(const SC_GET_HISTORY_HZ_BATTLE_INFO_BY_TROOP_BY_PAGE& page) {
    _history->append(newestFirst(page.vs_list), page.num, page.page);
}

std::vector<DorAduzeSituationView::WaitingPair> DorAduzeSituationView::toPairs(const DorAduzeSurplusVo& waiting) {
    // As many rows as the longer list has, so no row is empty on both sides. Three players against
    // one give three rows, the last two without a second player.
    std::vector<WaitingPair> pairs(std::max(waiting.player_info1.size(), waiting.player_info2.size()));
    for (std::size_t row = 0; row < pairs.size(); ++row) {
        if (row < waiting.player_info1.size()) pairs[row].first = waiting.player_info1[row];
        if (row < waiting.player_info2.size()) pairs[row].second = waiting.player_info2[row];
    }
    return pairs;
}
