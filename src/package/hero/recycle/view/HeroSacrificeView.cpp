/*
 * Drives a screen with a hero tab and a chip tab, both filtered by camp, and plays the fire when a
 * sacrifice is reported. Changing the tab clears both pages and goes through setCamp() to
 * redraw(), which fills the page of the chosen tab. Changes of the roster or the bag lead to the
 * same redraw(). Whether the animation is skipped is a flag in GameData, loaded from the device on
 * opening and written back when the checkbox changes.
 */
#include "package/hero/recycle/view/HeroSacrificeView.h"

#include "core/mvc/ViewKit.h"
#include "package/bag/BagEvents.h"
#include "package/common/CampFilter.h"
#include "package/common/Figures.h"
#include "package/common/HelpButton.h"
#include "package/global/GameData.h"
#include "package/global/KingData.h"
#include "package/hero/HeroEvents.h"
#include "package/hero/recycle/HeroRecycleEvents.h"
#include "package/hero/recycle/view/SacrificePages.h"
#include "package/shop/ShopController.h"
#include "platform/device/KeyValueStore.h"
#include "platform/qx/Checkbox.h"

namespace {

constexpr TextId kHelp{920};

constexpr auto kFlameRests = "action", kFlameBurns = "action1";
constexpr auto kFire = "E24122_QM";
// When the parts of the sacrifice begin, from the player's last word on.
constexpr double kFireStart = 0.6, kSoulsStart = 0.7;

enum Tab { kHeroTab, kChipTab };

// The player's id is part of the key, so players who share a device keep separate settings: id
// 1001 gives 1001HeroSacrificeView.
std::string skipsKey() {
    return KingData::get().getPlayerId().value + "HeroSacrificeView";
}

}  // namespace

HeroSacrificeView::HeroSacrificeView(const ViewInit& init)
    : FullScreenBgViewMarter(init),
      _heroes(makePart<SacrificeHeroPage>(find("wt_heroes"))),
      _chips(makePart<SacrificeChipPage>(find("wt_chips"))) {}

HeroSacrificeView::~HeroSacrificeView() = default;

std::string HeroSacrificeView::getPanelBg() const {
    return PathUtil::getJpgPath("hero_reset_bg");
}

void HeroSacrificeView::bindAllEvents() {
    bindHelpButton(find("btn_help"), kHelp);
    onClick("btn_shop", [] { ShopController::get().openShopView(SHOP_TYPE::Hero_Shop); });
    bindEvent(find("cb_skip"), WidgetEvent::ValueChanged, &HeroSacrificeView::toggleSkips);
    CampFilter::bind(*find("wt_camps"), whileAlive([this](CAMP camp) {
        // The test stands here and not in setCamp(), since a change of tab must redraw even when
        // the camp stays the same. A tap on the current camp thus keeps the choice.
        if (camp != _camp) setCamp(camp);
    }));
}

void HeroSacrificeView::addAllGlobalEventHandler() {
    // Any of these forgets what the player has chosen, even if it concerns other heroes or items.
    addGlobalEventHandlers([this] { refreshSoon(0, &HeroSacrificeView::redraw); }, Event::HERO_INFO_DEL,
                           Event::HERO_INFO_ADD, Event::HERO_INFO_ALL, Event::bagUpdate);
    addGlobalEventHandler(Event::HERO_SACRIFICE_ACTION, &HeroSacrificeView::playSacrifice);
}

void HeroSacrificeView::active(const HeroTabArgs& args) {
    openUIEffectAction(find("wt_form"), LEFT_TO_RIGHT);
    _flame = addSpineSetRoToNode(*_altar, "H21091_QM", {kFlameRests, kFlameBurns},
                                 {.position = {_altar->getWidth() / 2, 0}});
    _flame->play(kFlameRests);
    showSkips();
    // tabIndex counts from 1, the strip from 0: 2 opens the chip tab.
    _tabs->show({.start = args.tabIndex - 1, .onChosen = whileAlive([this](int tab) {
                                                 // What was chosen on the other tab is forgotten, and does not burn
                                                 // with this one's.
                                                 _heroes->clear();
                                                 _chips->clear();
                                                 _pages->setState(tab);
                                                 setCamp(CAMP::Any);
                                             })});
}

void HeroSacrificeView::deactive() {
    _heroes->clear();
    _chips->clear();
    // Leaves the member null; active() makes a new flame at the next opening.
    std::exchange(_flame, nullptr)->destroy();
    // The fire is attached to the root and not to a page, so clearing the pages does not remove
    // it.
    Game().UIEffect.removeSpine(*getRoot(), kFire);
}

void HeroSacrificeView::setCamp(CAMP camp) {
    _camp = camp;
    CampFilter::show(*find("wt_camps"), camp);
    redraw();
}

void HeroSacrificeView::redraw() {
    // As long as no tab is chosen, the heroes are shown.
    if (_tabs->getChosen() == kChipTab)
        _chips->show(_camp);
    else
        _heroes->show(_camp);
}

void HeroSacrificeView::showSkips() {
    // A reference, so the next line sets the shared flag itself. Only a stored 1 switches it on.
    bool& skips = GameData::get().isSacrificeChoosed;
    skips = KeyValueStore::get().getIntegerForKey(skipsKey()) == 1;
    find<Checkbox>("cb_skip")->setChecked(skips);
}

void HeroSacrificeView::toggleSkips() {
    const bool skips = find<Checkbox>("cb_skip")->isChecked();
    // The flag serves playSacrifice() at once, the stored number the next opening.
    GameData::get().isSacrificeChoosed = skips;
    KeyValueStore::get().setIntegerForKey(skipsKey(), skips ? 1 : 0);
}

void HeroSacrificeView::playSacrifice() {
    if (GameData::get().isSacrificeChoosed) return;
    _flame->play(kFlameBurns, {.loop = false});
    // The burning plays once without a loop, so the resting flame has to be started again when its
    // duration is over.
    delayCallback(_flame->getDuration(kFlameBurns), [this] { _flame->play(kFlameRests); });
    // Each delay counts from the event and not from the step before: the fire starts after 0.6
    // seconds and the souls after 0.7, a tenth of a second later.
    delayCallback(kFireStart, [this] {
        Game().UIEffect.addSpineRo(*getRoot(), kFire);
        // Called whichever tab is open. On the chip tab the hero page's choice has already been
        // cleared by the change of tab.
        _heroes->burnChosen();
    });
    delayCallback(kSoulsStart, [this] { _heroes->sendSouls(*find("wt_souls"), *_altar); });
}
