/*
 * Previews what a hero gives back when his stars are taken back, and opens the confirmation once
 * that preview is there. Choosing a hero drops the old preview, redraws the page and asks the
 * server; the answer comes in through onPreview() and fills the list of returns. Only one request
 * runs at a time, and _askedId remembers whom it was for. With nobody chosen, the page shows a
 * sample hero and sample items instead.
 */
#include "package/hero/recycle/view/StarBackPage.h"

#include "core/mvc/ViewKit.h"
#include "package/common/GetBackView.h"
#include "package/hero/HeroController.h"
#include "package/hero/Roster.h"
#include "package/hero/detail/HeroDetailScreens.h"
#include "package/hero/recycle/HeroRecycleController.h"
#include "package/hero/recycle/HeroRecycleScreens.h"
#include "package/hero/recycle/HeroRecycleTables.h"
#include "package/props/PropsController.h"

namespace {

constexpr ParamId<std::vector<int>> kPlaceholderItems{276};
constexpr int kPlaceholderStar = 9;

constexpr int kFirstGreatStar = 10;
/// A hero keeps his level up to this one.
constexpr int kHighestLevelAfter = 205;

std::string levelText(int level) {
    return fmt::format("Lv.{}", level);
}

ReturnedHeroCard cardOf(const ReturnedHero& hero) {
    // Copies the id and star instead of capturing the hero: the click comes later, when the struct
    // passed in may be gone, as the local one in showPlaceholder() is.
    const auto openTemplate = [tid = hero.hero_tid, star = hero.hero_star] {
        HeroController::get().openHeroView(HeroViewArgs{.tid = tid, .star = star});
    };
    return {hero.hero_tid,
            {.star = hero.hero_star, .lv = hero.hero_level, .fashionId = hero.fashion_id},
            detached(openTemplate)};
}

}  // namespace

void StarBackPage::setUp() {
    _held = createHeldItem(find("wt_held"), HeroDefine::HERO_BACK_TID);
    _price = createButtonPrice(find("wt_price"));
    onClick("wt_slot", [this] { openChooser(); });
    onClick("wt_stand", [this] { openChooser(); });
    onClick("btn_back", [this] { starBack(); });
}

void StarBackPage::choose(const HeroId& heroId) {
    _heroId = heroId;
    // Dropped before anything else, so that starBack() cannot open the confirmation with the
    // returns of the hero chosen before.
    _preview.reset();
    redraw();
    if (heroId) askForPreview();
}

void StarBackPage::openChooser() {
    const auto take = [this](const std::vector<HeroId>& heroes) { choose(atOr(heroes, 0)); };
    Game().UI.openUI(UI::HeroDisplaceChooseView,
                     {.source = HeroDisplaceChooseArgs::Source::StarBack, .callback = whileAlive(take)});
}

void StarBackPage::askForPreview() {
    // While another hero's is under way, its answer brings the turn of this one.
    if (_asking.isUnderWay() || !_asking.begin()) return;
    // Noted only once begin() has succeeded. A choice made while a request is running must not
    // change it, or the answer would be taken for the wrong hero's.
    _askedId = _heroId;
    HeroRecycleController::get().CSHeroBackPreview(HeroBackKind::StarBack, _heroId);
}

// Suppose A was asked for and B chosen before the answer: choose() sent nothing for B, so A's
// answer is dropped here and B is asked for now. If the player has gone back to A meanwhile, the
// same answer is used.
void StarBackPage::onPreview(const SC_HERO_BACK_PREVIEW& preview) {
    // Ends the request first, since askForPreview() does nothing while one is under way.
    _asking.end();
    if (!_heroId) return;
    if (_askedId != _heroId) return askForPreview();
    _preview = preview;
    showPreview();
}

void StarBackPage::redraw() {
    const Ref<HeroVo> hero = findHero(_heroId);
    // One who has just left the roster stays as he was shown.
    if (_heroId && !hero) return;
    find("wt_slot")->setVisible(!hero);
    for (const std::string_view part : {"wt_details", "wt_stand", "btn_back"}) find(part)->setVisible(hero != nullptr);
    // The old figure goes in either case; showHero() then adds a new one, while the placeholder
    // has none.
    _figure.destroy();
    if (hero)
        showHero(*hero);
    else
        showPlaceholder();
}

// Fills in what is known without the server. The list of returns is left alone here and changes
// when showPreview() runs.
void StarBackPage::showHero(const HeroVo& hero) {
    find<Label>("lab_name")->setText(hero.getName());
    find<Picturebox>("img_camp")->setPicture(HeroDefine::CAMP_FLAG_PIC(hero.getCamp()));
    // The label counts stars beyond ten: a hero of 13 stars shows 3, and at 10 or below it is
    // hidden.
    const int starsAboveTen = hero.getStar() - kFirstGreatStar;
    find("lab_star")->setVisible(starsAboveTen > 0);
    find<Label>("lab_star")->setText(starsAboveTen);
    find<Label>("lab_level")->setText(levelText(hero.getLevel()));
    // The level is capped, not reset: 240 becomes 205, while 180 stays 180.
    find<Label>("lab_levelAfter")->setText(levelText(std::min(hero.getLevel(), kHighestLevelAfter)));

    const auto terms = HeroRecycleRules::getHeroBackCfg(hero.getCamp(), hero.getStar());
    // Kept because starBack() hands the same amount to the confirmation screen.
    _cost = at(terms->expend, 0).num;
    _price->show({HeroDefine::HERO_BACK_TID, _cost});
    const Ref<Widget> stand = find("wt_stand");
    _figure = addHeroModel(*stand, hero.getTid(), {.actions = {"show"}, .position = {stand->getWidth() / 2, 0}},
                           {hero.getFashionId(), hero.getFashionLv()});
}

void StarBackPage::showPlaceholder() {
    ItemCounts items;
    // A count of 1 does not show.
    for (const int tid : ConfigManager::getSystemParam(kPlaceholderItems)) items.push_back({tid, 1});
    const ReturnedHero lord{.hero_tid = HeroDefine::KING_HERO_TID, .hero_star = kPlaceholderStar, .hero_level = 1};
    showReturns(*find<List>("pgv_returns"), {cardOf(lord)}, PropsController::createBaseItemVos(items));
}

void StarBackPage::showPreview() {
    showReturns(*find<List>("pgv_returns"), mapped(_preview->heroList, cardOf),
                PropsController::createServerItemVos(_preview->itemList));
}

// Goes no further unless pay() returns true. Without a preview no confirmation opens; instead, if
// checkOver() allows it, the preview is asked for again.
void StarBackPage::starBack() {
    if (!_price->pay()) return;
    if (!_preview) return _asking.checkOver() ? askForPreview() : void();
    Game().UI.openUI(UI::HeroBackTipsView, {_preview->heroList, _preview->itemList, _heroId, _cost});
}
