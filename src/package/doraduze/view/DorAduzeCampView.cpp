/*
 * Shows the troops that stand on one route and, beneath them, what the player can do about their
 * own troop. Opening the view clears the list and asks the controller for the route. The answer
 * comes back as an event that fills the paged list, the count and the lower panel, and further
 * pages are appended as the list asks for them. The route on show and the route of the player's
 * own troop are kept apart, and comparing the two picks the panel. Joining and changing route send
 * requests, and the screen changes when the join event arrives.
 */
#include "package/doraduze/view/DorAduzeCampView.h"

#include "core/mvc/ViewKit.h"
#include "package/common/EmptyNotice.h"
#include "package/common/KnownRows.h"
#include "package/doraduze/DorAduzeController.h"
#include "package/doraduze/DorAduzeEvents.h"
#include "package/doraduze/model/DorAduzeModel.h"
#include "package/formation/FormationController.h"
#include "package/formation/FormationEvents.h"
#include "package/formation/model/FormationModel.h"
#include "package/formation/model/vo/FormationVo.h"
#include "package/global/KingData.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/props/view/PropHead.h"
#include "package/props/view/PropHero.h"
#include "package/tips/TipsController.h"
#include "platform/qx/StateContainer.h"

using namespace DorAduzeDefine;

namespace {

constexpr TextId kCount{52068}, kNobodyHere{52077}, kNotSignedUp{52071}, kTooLate{52072};

/// What stands beneath the troops.
enum Panel { kJoin, kOwnLineUp, kElsewhere };

DorAduzeController& controller() {
    return DorAduzeController::get();
}

const DorAduzeVo& war() {
    return controller().getModel().getDorAduzeVo();
}

// Relies on the stages being declared in order of time: March and whatever comes after it count as
// having set out.
bool hasSetOut() {
    return war().stage >= Stage::March;
}

bool isOwn(const DorAduzeTroopInfoVo& troop) {
    return troop.player_info.player_id == KingData::get().getPlayerId();
}

// The heroes go into a vector of their own, so sorting them by position leaves the troop's record
// as it came. The scroll position is reset with the new heroes.
void fillTroop(Widget& row, const DorAduzeTroopInfoVo& troop) {
    const DorAduzePlayerInfoVo& player = troop.player_info;
    PropHead::createHead(row.find("wt_head"), player.head_id, {.lv = player.player_lvl, .fit = true});
    row.find<Label>("lab_name")->setText(player.player_name);
    row.find<Label>("lab_fight")->setText(player.fight);
    row.find<Label>("lab_hp")->setText(player.hp);
    row.find("lab_own")->setVisible(isOwn(troop));
    std::vector<DorAduzeTroopHeroVo> heroes = knownHeroes(troop.hero_list, &DorAduzeTroopHeroVo::hero_tid);
    sortBy(heroes, &DorAduzeTroopHeroVo::pos);
    const auto fillHero = [](Widget& cell, const DorAduzeTroopHeroVo& hero) {
        PropHero::createHead(refOf(cell), hero.hero_tid,
                             {.star = hero.hero_star, .lv = hero.hero_lv, .fashionId = hero.hero_fashion_id});
    };
    row.find<List>("lv_heroes")->setItems(std::move(heroes), fillHero, ScrollPosition::Reset);
}

}  // namespace

void DorAduzeCampView::bindAllEvents() {
    onClick("btn_join", &DorAduzeCampView::join);
    onClick("btn_change", &DorAduzeCampView::chooseRoute);
    // The route is read when a page is asked for, not when the list is made, so one list serves
    // whichever route is being shown.
    const auto request = [this](int page) { controller().reqTeamPageInfo(_route, page); };
    _troops =
        PagedList<DorAduzeTroopInfoVo>::create(find<List>("pgv1"), Camp_Num_Per_Page, whileAlive(request), &fillTroop);
}

void DorAduzeCampView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::Update_DorAduze_Camp, &DorAduzeCampView::onTroops);
    addGlobalEventHandler(Event::Update_DorAduze_Camp_Page, &DorAduzeCampView::onPage);
    addGlobalEventHandler(Event::Update_DorAduze_Join_Team, &DorAduzeCampView::onJoin);
    // Both events can alter the lower panel: a new formation changes the heroes and their
    // strength, a new stage may grey the button for changing route.
    addGlobalEventHandlers(&DorAduzeCampView::showOwnTroop, Event::FORMATION_DATA_UPDATE, Event::Update_DorAduze_Stage);
}

// The route must be set before the request goes out, because onTroops and onPage drop answers for
// any other route. Until the answer comes, the player's own route is taken from the model.
void DorAduzeCampView::active(const DorAduzeCampArgs& args) {
    _route = args.id;
    _ownRoute = war().joinTeamId;
    find<Label>("lab_title")->setText(lang(at(CampName, _route - 1)));
    // Empties the list at once, so that the troops of a route shown earlier don't stand under the
    // new title while the answer is on its way.
    _troops->show({}, 0);
    showCount();
    showOwnTroop();
    controller().reqTeamInfo(_route);
}

void DorAduzeCampView::onTroops(const SC_GET_HZ_TEAM_INFO_BY_STAGE& camp) {
    // A late answer may belong to a route shown before: if route 1 was asked for and the view now
    // shows route 2, the list of route 1 is dropped here.
    if (camp.team_id != _route) return;
    _ownRoute = camp.join_team_id;
    _troops->show(camp.list, camp.num);
    showEmptyNotice(*find("pgv1"), camp.list.empty(), kNobodyHere);
    showCount();
    showOwnTroop();
}

void DorAduzeCampView::onPage(const SC_GET_HZ_TEAM_PAGE_INFO& page) {
    if (page.team_id != _route) return;
    _troops->append(page.list, page.num, page.page);
    showCount();
}

// If the player's troop is among the loaded rows, it is taken to have left this route, and its row
// is removed without asking again. Otherwise it may have just arrived, or stand on a page not yet
// loaded, so the whole route is requested anew and onTroops redraws it.
void DorAduzeCampView::onJoin(const DorAduzeJoin& join) {
    _ownRoute = join.join_team_id;
    showOwnTroop();
    const auto own = std::ranges::find_if(_troops->getItems(), &isOwn);
    if (own == _troops->getItems().end()) return controller().reqTeamInfo(_route);
    _troops->remove(static_cast<int>(own - _troops->getItems().begin()));
    // The total decides here, not the loaded rows, since troops may remain on pages that have yet
    // to be fetched.
    showEmptyNotice(*find("pgv1"), _troops->getTotal() == 0, kNobodyHere);
    showCount();
}

void DorAduzeCampView::showCount() {
    find<Label>("lab_count")->setText(lang(kCount, _troops->getTotal()));
}

// With route 2 on show, an own route of 2 gives the line-up, kNoRoute gives the panel for joining,
// and 3 gives the panel for elsewhere with the picture doraduze_camp_pictxt3.png.
void DorAduzeCampView::showOwnTroop() {
    const auto panel = find<StateContainer>("sc_own");
    panel->setState(_ownRoute == kNoRoute ? kJoin : _ownRoute == _route ? kOwnLineUp : kElsewhere);
    if (panel->getState() == kOwnLineUp) return showLineUp();
    if (panel->getState() == kElsewhere)
        find("img_elsewhere")->setPicture(fmt::format("doraduze_camp_pictxt{}.png", _ownRoute));
}

// Without a formation for the war the list is set to no heroes and the strength to 0, so nothing
// from an earlier line-up remains.
void DorAduzeCampView::showLineUp() const {
    const auto lineUp = FormationController::get().getModel().getFormationByType(Formation_Type::DorAduze);
    std::vector<Ref<HeroVo>> heroes;
    if (lineUp)
        for (const auto& [cell, hero] : lineUp->getHeroVoDic()) heroes.push_back(hero);
    const auto fill = [](Widget& cell, const Ref<HeroVo>& hero) { PropHero::createHead(refOf(cell), *hero); };
    find<List>("lv_lineUp")->setItems(std::move(heroes), fill);
    find<Label>("lab_ownFight")->setText(lineUp ? lineUp->getFight() : 0);
    // This shows the state as it was at the last redraw; chooseRoute checks the stage again on the
    // click.
    find("btn_change")->setGray(hasSetOut());
}

// The request to join is sent from the formation view's callback, not from here. The callback
// holds a copy of the route instead of the view, so it keeps to the route that was on show at the
// click.
void DorAduzeCampView::join() const {
    if (!war().isSign) return TipsController::get().showTips(kNotSignedUp);
    FormationController::get().openFormationView3(Formation_Tab_Type::DorAduze,
                                                  detached([route = _route] { controller().reqJoinTeam(route); }));
}

void DorAduzeCampView::chooseRoute() {
    if (hasSetOut()) return TipsController::get().showTips(kTooLate);
    // Maps the position of an option to its choice number, as leaving out the player's own route
    // shifts those behind it. With the troop on route 2, option 0 is choice 1 and option 1 is
    // choice 3.
    std::vector<int> choices;
    DropDownContent content;
    for (int choice = 1; choice <= std::ssize(ChangeCampRoute); ++choice) {
        if (choice == _ownRoute) continue;
        choices.push_back(choice);
        content.options.push_back(lang(at(ChangeCampRoute, choice - 1)));
    }
    content.onChosen = detached([choices](int option) {
        const int choice = at(choices, option);
        // Choices past the last route stand for leaving without joining another, and are sent as
        // kNoRoute.
        controller().reqJoinTeam(choice > kRoutes ? kNoRoute : choice);
    });
    _choices->open(std::move(content));
}
