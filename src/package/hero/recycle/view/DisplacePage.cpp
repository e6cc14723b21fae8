/*
 * Runs the page where one main hero is exchanged at the price of fodder heroes. The picker's
 * choice goes to setMainHero(), which reads the price and the fodder count from the displace table
 * and empties the fodder. The chooser's answer then goes to setFodder(), and displace() sends the
 * request once the player has confirmed it. The main hero is kept by id and looked up anew, so one
 * who has left the roster counts as not chosen.
 */
#include "package/hero/recycle/view/DisplacePage.h"

#include "core/mvc/ViewKit.h"
#include "package/common/CampFilter.h"
#include "package/common/EmptyNotice.h"
#include "package/hero/Roster.h"
#include "package/hero/recycle/HeroRecycleController.h"
#include "package/hero/recycle/HeroRecycleLists.h"
#include "package/hero/recycle/HeroRecycleScreens.h"
#include "package/hero/recycle/HeroRecycleTables.h"
#include "package/props/view/PropHero.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kNoHeroes{356}, kChooseHero{45006}, kChooseFodder{45016}, kTooFewFodder{45017}, kAskToDisplace{45011};
/// Shown until the hero is chosen who sets the number.
constexpr int kUsualFodder = 5;
constexpr int kSecondsToReflect = 5;

HeroFigure showFigure(Widget& stand, const HeroVo& hero) {
    return addHeroModel(stand, hero.getTid(), {.actions = {"show"}, .position = {stand.getWidth() / 2, 0}},
                        {hero.getFashionId(), hero.getFashionLv()});
}

}  // namespace

void DisplacePage::setUp() {
    _picker = HeroPicker::create(find<List>("pgv_heroes"));
    _held = createHeldItem(find("wt_held"), HeroDefine::HERO_BACK_TID);
    _price = createButtonPrice(find("wt_price"));
    onClick("wt_slot", [this] { openFodderChooser(); });
    onClick("btn_displace", [this] { displace(); });
    CampFilter::bind(*find("wt_camps"), whileAlive([this](CAMP camp) { setCamp(camp); }));
}

Ref<HeroVo> DisplacePage::getMainHero() const {
    return findHero(_mainId);
}

void DisplacePage::setCamp(CAMP camp) {
    // The camp already shown keeps the chosen heroes; another one drops them.
    if (camp == _camp) return;
    _camp = camp;
    reset();
}

// The choice has to be emptied before redraw(), which carries over whatever is still chosen.
void DisplacePage::reset() {
    _mainId = {};
    _fodder.clear();
    redraw();
}

// The chosen ids stay as they are; only reset() forgets them.
void DisplacePage::clear() {
    _mainFigure.destroy();
    _fodderFigure.destroy();
    find<List>("pgv_heroes")->setItemCount(0);
}

void DisplacePage::redraw() {
    CampFilter::show(*find("wt_camps"), _camp);
    const HeroList heroes = HeroRecycleLists::getToDisplace(_camp);
    // Copied before setMainHero() below, which empties _fodder. Heroes no longer in the roster
    // drop out here.
    const std::vector<HeroId> fodder = filtered(_fodder, findHero);
    const auto onChange = [this] {
        const HeroId chosen = atOr(_picker->getChosen(), 0);
        // Without this test, a report of the same hero would empty the fodder through
        // setMainHero().
        if (chosen != _mainId) setMainHero(chosen);
    };
    const Ref<HeroVo> mainHero = getMainHero();
    // Runs even if the hero is the same, since his price and figure are drawn there. The fodder
    // must follow, not precede it.
    setMainHero(mainHero ? _mainId : HeroId());
    setFodder(fodder);
    _picker->show({.heroes = heroes,
                   .chosen = mainHero ? std::vector{_mainId} : std::vector<HeroId>(),
                   .onChange = whileAlive(onChange)});
    showEmptyNotice(*find("pgv_heroes"), heroes.empty(), kNoHeroes);
}

void DisplacePage::setMainHero(const HeroId& heroId) {
    _mainId = heroId;
    _mainFigure.destroy();
    const Ref<HeroVo> hero = getMainHero();
    if (hero) {
        const auto terms = HeroRecycleRules::getDisplaceCfg(hero->getCamp(), hero->getStar());
        _price->show(at(terms->expend, 0));
        _fodderNeeded = at(terms->fixed_hero, 0).count;
        _mainFigure = showFigure(*find("wt_mainStand"), *hero);
    } else {
        _price->show({HeroDefine::HERO_BACK_TID, 0});
        _fodderNeeded = kUsualFodder;
    }
    // Fodder is chosen for one main hero and goes when he changes. _fodderNeeded must be set by
    // now, as setFodder() writes it into the label: with nobody chosen it reads 0/5.
    setFodder({});
}

void DisplacePage::setFodder(const std::vector<HeroId>& heroes) {
    _fodder = heroes;
    _fodderFigure.destroy();
    find<Label>("lab_fodder")->setText(fmt::format("{}/{}", heroes.size(), _fodderNeeded));
    // The first hero stands for all of them on the screen; the label above gives their number.
    const Ref<HeroVo> first = findHero(atOr(heroes, 0));
    find("img_add")->setVisible(!first);
    if (!first) return PropCell::clear(find("wt_fodder"));
    PropHero::createHead(find("wt_fodder"), *first);
    _fodderFigure = showFigure(*find("wt_fodderStand"), *first);
}

void DisplacePage::openFodderChooser() {
    if (!getMainHero()) return TipsController::get().showTips(kChooseHero);
    // The main hero's id goes along because his camp and star decide who may be fed to him and how
    // many.
    Game().UI.openUI(UI::HeroDisplaceChooseView,
                     {.source = HeroDisplaceChooseArgs::Source::Fodder,
                      .callback = whileAlive([this](const std::vector<HeroId>& heroes) { setFodder(heroes); }),
                      .chooseId = _mainId});
}

void DisplacePage::displace() {
    TipsController& tips = TipsController::get();
    if (!getMainHero()) return tips.showTips(kChooseHero);
    if (_fodder.empty()) return tips.showTips(kChooseFodder);
    if (!_price->pay()) return;
    if (std::ssize(_fodder) < _fodderNeeded) return tips.showTips(kTooFewFodder);
    // Copies the ids, so the request carries the heroes the question was about, even if the page
    // has changed by the time it is answered.
    const auto send = [heroId = _mainId, fodder = _fodder] {
        HeroRecycleController::get().CSHeroDisplace(heroId, fodder);
    };
    tips.openCustomTipsMessageView(lang(kAskToDisplace), detached(send), {.disableSecond = kSecondsToReflect});
}
