/*
 * The dialogs around a seat of the hall: opening it, taking its hero off, choosing a hero for it,
 * and showing the result. Each active() stores or draws what the caller passes, and the button
 * handlers work from those stored values. Opening and removing send their requests through
 * SwornHallController, while the choice is passed on by an event or to another screen. The removal
 * and result screens close at once when their hero can't be found.
 */
#include "package/swornhall/view/SwornSeatViews.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/common/CampFilter.h"
#include "package/common/EmptyNotice.h"
#include "package/common/Holdings.h"
#include "package/hero/HeroController.h"
#include "package/hero/Roster.h"
#include "package/hero/detail/HeroDetailScreens.h"
#include "package/props/PropsController.h"
#include "package/props/view/PropHero.h"
#include "package/swornhall/SwornHallController.h"
#include "package/swornhall/SwornHallEvents.h"
#include "package/swornhall/SwornHallTables.h"
#include "package/swornhall/model/SwornCandidates.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kAskToOpen{602206}, kOpening{602283};
constexpr TextId kRestAfter{602210}, kBoundStays{602280}, kLevel{37033};
constexpr TextId kNoHeroes{12057}, kAllBound{602235};
constexpr TextId kStarsAllow{602312}, kStarsAndHallAllow{602319}, kAllStars{602313}, kMoreStars{602314};
/// In seconds.
constexpr ParamId<Seconds> kRest{375};

const SwornHallModel& hall() {
    return SwornHallController::get().getModel();
}

}  // namespace

// A new seat.

void SwornBuySeatTips::bindAllEvents() {
    onClick("btn_ok", &SwornBuySeatTips::buy);
    onClick("btn_cancel", &SwornBuySeatTips::close);
}

// The seat must have a row in the table with a price. Only the first entry of that price is shown
// and later checked.
void SwornBuySeatTips::active(int seat) {
    _seat = seat;
    _price = at(ConfigManager::getGatheringHallCfg(seat)->buy_cost, 0);
    const std::string icon = PathUtil::getItemIconPath(_price.tid);
    find<RichLabel>("rlab_message")->setText(lang(kAskToOpen, _price.num, icon, seat));
    find("img_icon")->setPicture(icon);
    find<Label>("lab_held")->setText(Holdings::count(_price.tid));
}

void SwornBuySeatTips::buy() {
    // The stock is counted again at the tap, since it may have changed while the dialog was open.
    // If it is short, the screen with the item's sources opens instead; the dialog closes either
    // way.
    if (Holdings::count(_price.tid) >= _price.num) {
        SwornHallController::get().reqUnlockSeat(_seat);
        TipsController::get().showTips(kOpening);
    } else {
        PropsController::get().openProItemSourceView({.tid = _price.tid});
    }
    close();
}

// A removal.

void SwornDelHeroView::bindAllEvents() {
    onClick("btn_ok", &SwornDelHeroView::remove);
    onClick("btn_cancel", &SwornDelHeroView::close);
    bindEvent(find("rlab_look"), WidgetEvent::ElementClicked, &SwornDelHeroView::look);
}

// Both heads show the same hero with the same look, and only the levels differ: his present one,
// and the one kept in the seat, to which he returns.
void SwornDelHeroView::active(int seatNumber) {
    _seat = seatNumber;
    const SwornSeat* seat = hall().getSwornInfoBySeat(seatNumber);
    const Ref<HeroVo> hero = seat ? findHero(seat->id) : nullptr;
    // Leaves before _heroId is set, so a seat without a record or a hero has nothing to remove.
    if (!hero) return close();
    _heroId = hero->getId();
    find<Label>("lab_rest")->setText(lang(kRestAfter, TimeUtil::getHMSByTime2(ConfigManager::getSystemParam(kRest))));
    const PropHeroOptions look{.star = hero->getStar(), .fashionId = hero->getFashionId()};
    PropHero::createHead(find("wt_now"), hero->getTid(), look);
    PropHero::createHead(find("wt_then"), hero->getTid(), look);
    find<Label>("lab_now")->setText(lang(kLevel, hero->getLevel()));
    find<Label>("lab_then")->setText(lang(kLevel, seat->lv));
}

void SwornDelHeroView::remove() {
    // A hero bound in the peach garden can't leave; the tip appears and the dialog stays open.
    if (hall().isPeachSwornHero(_heroId)) return TipsController::get().showTips(kBoundStays);
    SwornHallController::get().reqRemoveSwornHero(_seat, _heroId);
    close();
}

void SwornDelHeroView::look() {
    // His screen leads back here.
    HeroController::get().openHeroView({.id = _heroId, .swronPos = _seat, .isSowrnDelete = true});
    close();
}

// The choice.

void SwornSelectHeroView::bindAllEvents() {
    CampFilter::bind(*find("wt_camps"), whileAlive([this](CAMP camp) {
        // Showing the same camp again would hand the picker its starting choice anew, so a tap on
        // the camp already shown is ignored.
        if (camp != _camp) showCamp(camp);
    }));
    onClick("btn_ok", &SwornSelectHeroView::confirm);
    onClick("btn_cancel", &SwornSelectHeroView::close);
}

void SwornSelectHeroView::active(const SwornSelectHeroArgs& args) {
    // Must come before showCamp(), which reads from the arguments whether the choice is for the
    // garden.
    _args = args;
    showCamp(CAMP::Any);
}

void SwornSelectHeroView::showCamp(CAMP camp) {
    _camp = camp;
    CampFilter::show(*find("wt_camps"), camp);
    const HeroList heroes = isForGarden() ? SwornCandidates::forGarden(camp) : SwornCandidates::forHall(camp);
    // The hero passed in is marked only for the garden, and only if the camp's list holds him.
    // Otherwise confirm() could return a hero who isn't on show.
    const bool hasChoice = isForGarden() && contains(mapped(heroes, &HeroVo::getId), _args.heroId);
    _picker->show(
        {.heroes = heroes, .chosen = hasChoice ? std::vector{_args.heroId} : std::vector<HeroId>(), .ties = {}});
    showEmptyNotice(*find("pgv_heroes"), heroes.empty(), isForGarden() ? kAllBound : kNoHeroes);
}

// Closes even without a choice, and then nothing follows. For the garden a further screen asks
// first, with the leader and the place; for the hall an event carries the hero and the seat.
void SwornSelectHeroView::confirm() {
    const std::vector<HeroId> chosen = _picker->getChosen();
    close();
    if (chosen.empty()) return;
    if (isForGarden())
        Game().UI.openUI(UI::PeachSwornTipsView, {PeachSwornType::Sworn, _args.leaderId, _args.pos, chosen.front()});
    else
        fireGlobalEvent(Event::SwornSelectHero, {chosen.front(), _args.pos});
}

// A hero has been placed.

void SwornResultView::active(const SwornSeat& seat) {
    const Ref<HeroVo> hero = findHero(seat.id);
    if (!hero) return close();
    Game().UIEffect.addSpineRo(*find("wt_title"), "E55013_QM");
    Game().UIEffect.addSpineRo(*find("wt_light"), "E24170_QM", {.loop = true, .scale = 1.1});
    PropHero::createHead(find("wt_hero"), *hero).setLvTextColor(Color::hex(0x80cafe));
    find<Label>("lab_before")->setText(lang(kLevel, seat.lv));
    find<Label>("lab_after")->setText(lang(kLevel, hero->getLevel()));

    const int cap = SwornHallDefine::getHeroLevelCap(), hallLevel = hall().getSwornHallLv();
    const int most = hero->getMaxLevel();
    find<RichLabel>("rlab_limit")
        ->setText(hero->getLevel() < cap ? lang(kStarsAllow, most, cap + hallLevel)
                                         : lang(kStarsAndHallAllow, most, hallLevel, cap + hallLevel));
    find<RichLabel>("rlab_stars")->setText(lang(hero->getStar() == hero->getMaxStar() ? kAllStars : kMoreStars));
}
