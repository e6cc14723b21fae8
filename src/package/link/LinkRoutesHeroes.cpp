/*
 * Opens hero, recruit, bag, forge and artifact screens from link ids. followHeroLink first picks
 * out the two links that depend on what the link carries, a hero id or an item, and sends the rest
 * through kRoutes, whose handlers take no arguments. Helpers above the table deal with missing
 * heroes and items, with function gates, and with the order in which views are closed and opened.
 */
#include "core/GameMode.h"
#include "core/timer/TimerManager.h"
#include "package/artifact/ArtifactController.h"
#include "package/bag/BagController.h"
#include "package/bag/BagScreens.h"
#include "package/bag/model/GiftChoices.h"
#include "package/equip/EquipController.h"
#include "package/fashion/FashionController.h"
#include "package/forge/ForgeController.h"
#include "package/forge/ForgeEvents.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/hero/HeroController.h"
#include "package/hero/Roster.h"
#include "package/hero/detail/HeroDetailController.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/link/LinkController.h"
#include "package/link/LinkRoutes.h"
#include "package/props/GiftTables.h"
#include "package/props/model/vo/ItemVo.h"
#include "package/recruit/RecruitController.h"
#include "package/seerplace/SeerPlaceController.h"
#include "package/swornhall/SwornHallController.h"

namespace {

constexpr int kGodLiuBeiTid = 40509;

// Closes the dialogs and the hero bag, then opens the bag again on the next frame. The delay lets
// the closing finish first, so the bag comes up new instead of being closed and opened within one
// frame.
void openHeroBagAfresh() {
    Game().UI.closeAllDialogOpenUI();
    HeroController::get().closeHeroBagView();
    TimerManager::get().delayToNextFrame(detached([] { HeroController::get().openHeroBagView(); }));
}

// A null hero is skipped, which covers a link whose heroId findHero cannot resolve.
void openHero(const Ref<HeroVo>& hero) {
    if (hero) HeroController::get().openHeroView(hero);
}

// Shows the gifts of whichever hero comes first in the order given by sortFuncInHeroBag. With no
// heroes it opens the plain bag instead.
void openFirstHeroGifts() {
    HeroController& heroes = HeroController::get();
    auto roster = heroes.getModel().getHeroList();
    // Has to come before front() below, which is undefined on an empty list.
    if (roster.empty()) return heroes.openHeroBagView();
    heroes.getModel().sortFuncInHeroBag(roster);
    openHero(roster.front());
    // Called after openHero, because the gift choice is made in the hero view.
    HeroDetailController::get().chooseGiftInHeroView();
}

// Does nothing if the link has no item or if the item's value has no gift entry. Otherwise
// hasPages picks between the two choice views, and the box is handed to either one.
void openGiftChoice(const Ref<ItemVo>& box) {
    if (!box) return;
    const auto gift = ConfigManager::getGiftCfg(box->getItemValue());
    if (!gift) return;
    if (!GiftChoices::hasPages(*gift))
        Game().UI.openUI(UI::AwardBoxChooseView, {box});
    else
        Game().UI.openUI(UI::AwardBoxChooseView2, {box});
}

void openArtifacts() {
    Game().UI.closeAllDialogOpenUI();
    ArtifactController::get().openArtifactView();
}

void openSeerSummon() {
    Game().UI.closeAllDialogOpenUI();
    SeerPlaceController::get().openSeerPlaceViewHandler();
}

void openStoneLottery() {
    if (FuncOpenController::get().isFuncOpen(Func_ID_MagicStone, true)) HeroController::get().openFushiLotteryView();
}

void openStoneBag() {
    if (FuncOpenController::get().isFuncOpen(Func_ID_MagicStone, true))
        BagController::get().openBagView(BAG_TAB_INDEX::FuShi);
}

// ResetRune and DragonSpiritBag share the SPECIAL tab. ForgeRune and dragonForge both ask for the
// Rune tab, the first by event and the second by calling the controller.
constexpr LinkRoute kRoutes[] = {
    {LinkId::Hero, openHeroBagAfresh},
    {LinkId::GiftSkill, openFirstHeroGifts},
    {LinkId::SacrificeHouse, [] { HeroController::get().openHeroSacrificeView(); }},
    {LinkId::FuseTemple, [] { HeroController::get().openHeroFuseView(); }},
    {LinkId::HeroResolve, [] { HeroController::get().openHeroDisplaceView(1); }},
    {LinkId::HeroDisplace, [] { HeroController::get().openHeroDisplaceView(2); }},
    {LinkId::HolyEquip, [] { HeroController::get().openHeroBagView(HeroBagPage::Holy); }},
    {LinkId::HeroCatalogue, [] { HeroController::get().openCatalogueView(); }},
    {LinkId::DragonDestinyTest, [] { HeroController::get().openDragonBossList(); }},
    {LinkId::DragonDestiny, [] { HeroController::get().openDragonDestingyView(); }},
    {LinkId::GemLottery, [] { HeroController::get().openLotteryGemView(); }},
    {LinkId::FushiLottery, openStoneLottery},
    {LinkId::FashionGodLiuBei, [] { FashionController::get().openFashionView(kGodLiuBeiTid); }},
    {LinkId::SwornHall, [] { SwornHallController::get().openSwornView(); }},

    {LinkId::Summon, [] { RecruitController::get().openRecruitView(); }},
    {LinkId::SeerSummon, openSeerSummon},
    {LinkId::HeroTransform, [] { SeerPlaceController::get().openSeerPlaceViewHandler(SeerPlaceTab::Transform); }},

    {LinkId::Bag, [] { BagController::get().openBagView(); }},
    {LinkId::ResetRune, [] { BagController::get().openBagView(BAG_TAB_INDEX::SPECIAL); }},
    {LinkId::DragonSpiritBag, [] { BagController::get().openBagView(BAG_TAB_INDEX::SPECIAL); }},
    {LinkId::FlagBag, [] { BagController::get().openBagView(BAG_TAB_INDEX::Flag); }},
    {LinkId::FushiBag, openStoneBag},

    {LinkId::ForgeEquip, [] { fireGlobalEvent(Event::FORGE_OPEN_VIEW, ForgeTabIndex::Equip); }},
    {LinkId::ForgeRune, [] { fireGlobalEvent(Event::FORGE_OPEN_VIEW, ForgeTabIndex::Rune); }},
    {LinkId::ForgeStone, [] { fireGlobalEvent(Event::FORGE_OPEN_VIEW, ForgeTabIndex::Stone); }},
    {LinkId::ForgeGem, [] { fireGlobalEvent(Event::FORGE_OPEN_VIEW, ForgeTabIndex::Gem); }},
    {LinkId::dragonForge, [] { ForgeController::get().onOpenView(ForgeTabIndex::Rune); }},
    {LinkId::HolyEquipLibrary, [] { EquipController::get().openHolyEquipLibraryView(); }},
    {LinkId::Artifact, openArtifacts},
    {LinkId::ArtifactSmelt, [] { ArtifactController::get().onOpenSmeltView(); }},
    {LinkId::ArtifactMagic, [] { ArtifactController::get().openArtifactMagicView(); }},
};

}  // namespace

// HeroInfo and ChoosableGift are handled here because table handlers never see the link's
// arguments. Both return true even when the hero or item is missing and nothing opens.
bool followHeroLink(const LinkArgs& link) {
    switch (link.linkId) {
        case LinkId::HeroInfo: openHero(findHero(link.heroId)); return true;
        case LinkId::ChoosableGift: openGiftChoice(link.item); return true;
        default: return followRoute(kRoutes, link.linkId);
    }
}
