/*
 * Lets the player pick one hero, shows the price and the returns of dissolving him, and sends the
 * request. Only his id is kept: redraw() and resolve() each look him up afresh, so a hero who has
 * left the roster counts as nobody. setUp() must run before choose() or redraw(), because it
 * creates the price slot that they draw on.
 */
#include "package/hero/recycle/view/ResolvePage.h"

#include "core/mvc/ViewKit.h"
#include "package/hero/Roster.h"
#include "package/hero/recycle/HeroRecycleController.h"
#include "package/hero/recycle/HeroRecycleScreens.h"
#include "package/hero/recycle/HeroRecycleTables.h"
#include "package/props/view/PropHero.h"
#include "package/props/view/PropItem.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kChooseHero{45006};
constexpr int kResolveItem = 37008;

}  // namespace

void ResolvePage::setUp() {
    _held = createHeldItem(find("wt_held"), kResolveItem);
    _price = createButtonPrice(find("wt_price"));
    onClick("wt_slot", [this] { openChooser(); });
    onClick("btn_resolve", [this] { resolve(); });
}

Ref<HeroVo> ResolvePage::getHero() const {
    return findHero(_heroId);
}

void ResolvePage::choose(const HeroId& heroId) {
    _heroId = heroId;
    redraw();
}

void ResolvePage::redraw() {
    // Cleared before the lookup, so that the early return for no hero leaves no icons of the
    // previous one behind.
    for (const std::string_view slot : {"wt_hero", "wt_return1", "wt_return2"}) PropCell::clear(find(slot));
    const Ref<HeroVo> hero = getHero();
    find("img_add")->setVisible(!hero);
    if (!hero) return _price->show({kResolveItem, 0});

    const auto terms = HeroRecycleRules::getResolveCfg(hero->getCamp(), hero->getStar());
    _price->show(at(terms->expend, 0));
    PropHero::createHead(find("wt_hero"), *hero);
    PropItem::createItem(find("wt_return1"), {hero->getChipId(), terms->revert}, {.fit = true});
    PropItem::createItem(find("wt_return2"), at(terms->awards, 0), {.fit = true});
}

void ResolvePage::openChooser() {
    const auto take = [this](const std::vector<HeroId>& heroes) { choose(atOr(heroes, 0)); };
    Game().UI.openUI(UI::HeroDisplaceChooseView,
                     {.source = HeroDisplaceChooseArgs::Source::Resolve, .callback = whileAlive(take)});
}

/// A press is enough: nothing asks whether the player is sure.
void ResolvePage::resolve() const {
    // Tests the hero and not the id: an id whose hero has left the roster since the last redraw
    // also ends here, with a toast and no request.
    if (!getHero()) return TipsController::get().showTips(kChooseHero);
    if (_price->pay()) HeroRecycleController::get().CSHeroResolve(_heroId);
}
