/*
 * Shows the first-recharge rewards by tier, each with a list of days, beside pictures of heroes
 * that change on a timer. The tiers are read from the VIP model each time and not kept here, so
 * `Update_First_Charge` only needs a redraw. Choosing a tab fades the page in and scrolls back to
 * the first day before the same redraw. `actionOf` decides both the words on the button and what a
 * press does, so the two always agree.
 */
#include "package/activity/recharge/view/ActivityFirstChargeView.h"

#include "core/mvc/ViewKit.h"
#include "package/activity/ActivityController.h"
#include "package/activity/recharge/view/ChargeButton.h"
#include "package/bag/BagController.h"
#include "package/bag/BagScreens.h"
#include "package/common/KnownRows.h"
#include "package/global/GameData.h"
#include "package/props/PropsController.h"
#include "package/props/view/PropItem.h"
#include "package/tips/TipsController.h"
#include "package/vip/VIPController.h"
#include "package/vip/VIPEvents.h"
#include "package/vip/model/VIPModel.h"
#include "platform/engine/Action.h"

using enum ITEM_AWARD_STATE;

namespace {

/// Around the day, and around what was recharged.
constexpr TextId kDay{56011}, kRecharged{56012};
constexpr TextId kEveryDay{25160}, kComeBack{56013};
constexpr int kEveryDayType = 2;
/// As many days fit without scrolling.
constexpr int kDaysInView = 3;

constexpr double kFadeSeconds = 0.3, kSlideSeconds = 0.3;
constexpr double kHeroSeconds = 2, kSlowHeroSeconds = 4;
constexpr int kFastGame = 5;
/// The pictures of the heroes on the left and on the right, and after how many changes they begin anew.
constexpr int kLeftHeroes = 2, kRightHeroes = 3, kHeroRound = 8;

// `Wait` means that the tier is reached and not used up, but has nothing to claim at the moment.
enum class ButtonAction { Recharge, Claim, Wait, Close };

// The order matters: a tier not yet reached always asks for a recharge, and something to claim
// goes before the check for a finished tier.
ButtonAction actionOf(const FirstChargeInfoVo& tier) {
    if (!tier.isReached()) return ButtonAction::Recharge;
    if (tier.isHaveReceive()) return ButtonAction::Claim;
    return tier.isGetFinish() ? ButtonAction::Close : ButtonAction::Wait;
}

std::string_view wordsOf(ButtonAction action) {
    switch (action) {
        case ButtonAction::Recharge: return ChargeWords::kRecharge;
        case ButtonAction::Close: return ChargeWords::kClaimed;
        case ButtonAction::Claim:
        // Waiting shows the same words as claiming; `redraw` tells them apart by the last argument
        // of `showChargeButton`, and `press` answers with a tip.
        case ButtonAction::Wait: return ChargeWords::kClaim;
    }
    return {};
}

// Refers to the model's own list, so do not keep it, or a pointer into it, beyond the current
// call.
const std::vector<FirstChargeInfoVo>& tiers() {
    return VIPController::get().getModel().getFirstChargeList();
}

void showDayAward(Widget& holder, const FirstChargeVo::Award& award) {
    const Ref<ItemVo> item = PropsController::createBaseItemVo({award.tid, award.num});
    PropItemOptions look{.fit = true};
    // Such an item lets the player choose among heroes.
    if (award.hero_tid != HeroTid())
        look.onTap = detached([item] { BagController::get().openGiftBagTipsView(GiftTipsType::HeroPreview, item); });
    PropItem::createItem(refOf(holder), item, look);
}

/// Its holder marks the place where it comes to rest.
void slideIn(Widget& hero, double from) {
    // A slide still running would go on moving the picture against the new one.
    hero.stopAllActions();
    hero.setPosition({from, 0});
    hero.runAction(act::moveTo(kSlideSeconds, {}));
}

}  // namespace

void ActivityFirstChargeView::bindAllEvents() {
    onClick("btn_charge", &ActivityFirstChargeView::press);
    onClick("btn_left", [this] { scrollBy(-1); });
    onClick("btn_right", [this] { scrollBy(1); });
}

void ActivityFirstChargeView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::Update_First_Charge, &ActivityFirstChargeView::redraw);
}

void ActivityFirstChargeView::active(const FirstChargeArgs& args) {
    // The argument counts tiers from 1 and the strip counts tabs from 0, so tier 1 opens tab 0.
    _tabs->show({.start = args.tabIndex - 1, .onChosen = whileAlive([this](int) { choose(); })});
    // Starts the round anew, so each opening begins with the same pair of heroes; the call below
    // shows it at once instead of after the first interval.
    _heroChanges = 0;
    changeHeroes();
    // A `timeScale` above 5 doubles the interval from 2 to 4; exactly 5 still counts as normal.
    setTimer(GameData::get().timeScale > kFastGame ? kSlowHeroSeconds : kHeroSeconds,
             &ActivityFirstChargeView::changeHeroes);
}

// Null when no tab is chosen, as -1 finds nothing, or when the model has no tier for that tab.
// Callers have to check.
const FirstChargeInfoVo* ActivityFirstChargeView::getTier() const {
    return tryAt(tiers(), _tabs->getChosen().value_or(-1));
}

void ActivityFirstChargeView::choose() {
    const Ref<Widget> page = find("wt_tier");
    // An earlier fade has to stop before the page is made transparent, or both would set its
    // alpha.
    page->stopAllActions();
    page->setAlpha(0);
    page->runAction(act::fadeIn(kFadeSeconds));
    _days->scrollTo({});
    redraw();
}

void ActivityFirstChargeView::redraw() {
    // Covers all tabs, not just the open one, as an update can make any tier claimable. A tab
    // without a tier gets no dot.
    for (int index = 0; index < _tabs->getCount(); ++index) {
        const FirstChargeInfoVo* tier = tryAt(tiers(), index);
        _tabs->setRedDot(index, tier && tier->isHaveReceive());
    }
    const FirstChargeInfoVo* tier = getTier();
    find("wt_tier")->setVisible(tier != nullptr);
    // Until the model has the tier, the page stays hidden; the next update event comes back here.
    if (!tier) return;
    // Three days fit, so the arrows appear from the fourth on.
    for (const char* arrow : {"btn_left", "btn_right"}) find(arrow)->setVisible(std::ssize(tier->list) > kDaysInView);
    _days->setItems(tier->list, [this](Widget& cell, const FirstChargeVo& day) { fillDay(cell, day); });
    find<Label>("lab_totleCharge")->setText(lang(kRecharged, tier->charge_amount));
    const ButtonAction action = actionOf(*tier);
    showChargeButton(find("btn_charge"), wordsOf(action), action == ButtonAction::Wait);
}

void ActivityFirstChargeView::fillDay(Widget& cell, const FirstChargeVo& day) {
    // A day of this type has a fixed text; the others are named by their number.
    cell.find<Label>("lab_txt")->setText(day.type == kEveryDayType ? lang(kEveryDay) : lang(kDay, day.day));
    cell.find<List>("pgv1")->setItems(knownItems(day.award_list, &FirstChargeVo::Award::tid), &showDayAward,
                                      ScrollPosition::Reset);
    cell.find("img_receive")->setVisible(day.state == Got);
}

void ActivityFirstChargeView::press() {
    const FirstChargeInfoVo* tier = getTier();
    if (!tier) return;
    switch (actionOf(*tier)) {
        case ButtonAction::Recharge: ActivityController::get().openWelfareViewByCharge(); return close();
        // `getTier` has found a tier, so a tab must be chosen and the optional holds a value. The
        // request counts from 1: tab 0 claims tier 1.
        case ButtonAction::Claim: return VIPController::get().reqGetChargeAward(*_tabs->getChosen() + 1);
        case ButtonAction::Wait: return TipsController::get().showTips(kComeBack);
        case ButtonAction::Close: return close();
    }
}

// Moves by whole cells from the current offset: with cells 200 wide, -1 goes back by 200 and 1
// forward by 200.
void ActivityFirstChargeView::scrollBy(int days) {
    _days->scrollTo(_days->getOffset() + Vec2(days * _days->getItemSize().width, 0), kSlideSeconds);
}

void ActivityFirstChargeView::changeHeroes() {
    // One counter drives both sides, which have different numbers of pictures. The first call
    // raises it to 1, giving picture 1 % 2 + 1 = 2 on the left and 1 % 3 + 1 = 2 on the right; the
    // next gives 1 and 3.
    _heroChanges = (_heroChanges + 1) % kHeroRound;
    const auto left = find("img_heroIcon1"), right = find("img_heroIcon2");
    left->setPicture(PathUtil::getPngPath(fmt::format("first_charge_l_hero_{}", _heroChanges % kLeftHeroes + 1)));
    right->setPicture(PathUtil::getPngPath(fmt::format("first_charge_r_hero_{}", _heroChanges % kRightHeroes + 1)));
    // The sizes must follow the new pictures before the slides start, since the starting points
    // below are taken from a width.
    left->sizeToPicture();
    right->sizeToPicture();
    slideIn(*left, -left->getWidth());
    slideIn(*right, left->getWidth());
}
