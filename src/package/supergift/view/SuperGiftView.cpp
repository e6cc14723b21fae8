/*
 * Shows the packs on sale as tabs, with the chosen one in detail below its own pictures, awards
 * and price. redraw copies the model's list into _gifts, and the tabs, the detail and buy read
 * that copy by the index _chosen, so a change of tab needs no new data. An update event redraws
 * everything and then flips the discount badge. A press on either purchase button ends in buy,
 * which refuses, sends the request or opens the prompt.
 */
#include "package/supergift/view/SuperGiftView.h"

#include "core/config/Wording.h"
#include "core/mvc/ViewKit.h"
#include "core/utils/Common.h"
#include "core/utils/TimeUtil.h"
#include "package/common/CommonTexts.h"
#include "package/common/CostLine.h"
#include "package/common/Countdown.h"
#include "package/common/ScreenPlacement.h"
#include "package/global/KingData.h"
#include "package/props/PropsController.h"
#include "package/props/view/PropItem.h"
#include "package/supergift/SuperGiftController.h"
#include "package/supergift/SuperGiftEvents.h"
#include "package/supergift/model/SuperGiftModel.h"
#include "package/tips/TipsController.h"
#include "platform/engine/Action.h"

namespace {

constexpr TextId kFree{47010}, kBuy{47009};
/// Around the time left, the full price, the purchases made of those allowed, and the further ones.
constexpr TextId kEndsIn{47007}, kFullPrice{47008}, kLimit{608501}, kUncommon{608502};
/// Around the tenths of the full price that are to pay, and the per cent that are not.
constexpr TextId kDiscount{938301};

constexpr Color kChosenName{0xf1, 0xe6, 0xd1}, kOtherName{0xb5, 0x99, 0x6c};
constexpr double kDiscountSize = 44, kFreeSize = 38;
constexpr double kFlipSeconds = 0.5, kFlipPause = 0.1;
constexpr int kIconSize = 39;
constexpr double kNotch = 30;

std::string diamonds(Amount amount) {
    return itemIconMarkup(GameDefine::MoneyTypeIcon(MoneyType::Diamond), kIconSize) + toText(amount);
}

// At 3.5 tenths of the full price the saving is 100 - 10 * 3.5 = 65, so the text receives 3.5 and
// 65. Rounding keeps a floating-point result just below a whole number from losing one per cent.
std::string discountOf(const SuperGiftVo& gift) {
    const double tenths = gift.getLocalCountDiscount();
    return lang(kDiscount, tenths, std::lround(100 - 10 * tenths));
}

SuperGiftModel& model() {
    return SuperGiftController::get().getModel();
}

}  // namespace

void SuperGiftView::bindAllEvents() {
    onClick("btn_buy", &SuperGiftView::buy);
    onClick("btn_free", &SuperGiftView::buy);
}

void SuperGiftView::addAllGlobalEventHandler() {
    // The redraw comes first, so that the flip turns a badge which already holds the new discount.
    addGlobalEventHandler(Event::UpdateSuperGiftInfo, [this] {
        redraw();
        flipBadge();
    });
}

void SuperGiftView::setUp() {
    find<Button>("btn_free")->setText(lang(kFree));
    clearNotch(*find("wt_top"), kNotch);
    clearNotch(*find("wt_bottom"), -kNotch);
    // What lies between the two gives way to both.
    startBelowNotch(*find("wt_gift"), 2 * kNotch);
    clearNotch(*find("wt_gift"), -kNotch);
}

// Each opening starts at the first tab. The reset has to precede redraw, which paints the tabs by
// _chosen.
void SuperGiftView::active() {
    _chosen = 0;
    redraw();
}

void SuperGiftView::redraw() {
    _gifts = model().getSuperGiftList();
    _tabs->setItems(_gifts, [this](Widget& tab, const SuperGiftVo& gift, int index) { fillTab(tab, gift, index); });
    find("wt_gift")->setVisible(!_gifts.empty());
    if (!_gifts.empty()) showGift();

    const auto format = [](Seconds left) { return lang(kEndsIn, TimeUtil::getHMSByTime(left)); };
    // A negative value from the model is raised to 0 before the countdown receives it.
    startCountdown(find<Label>("lab_time"), std::max<Seconds>(model().getSuperGiftEndTime(), 0),
                   {.format = detached(format)});
}

void SuperGiftView::fillTab(Widget& tab, const SuperGiftVo& gift, int index) {
    const auto icon = tab.find<Picturebox>("img_icon");
    const auto name = tab.find<Label>("lab_name");
    icon->setPicture(gift.getIconPath());
    name->setText(lang(gift.gift_name));
    name->setTextColor(index == _chosen ? kChosenName : kOtherName);
    tab.find("img_chosen")->setVisible(index == _chosen);
    UIUtil::setRedDocVisible(icon, gift.isGiftWaiting());
    // The handler keeps the index and not the gift, whose reference need not outlive this call.
    // choose then reads whatever _gifts holds at that place.
    onClick(icon, [this, index] { choose(index); });
}

void SuperGiftView::choose(int index) {
    // A press on the tab that is already chosen does nothing, not even play the sound.
    if (index == _chosen) return;
    Game().Audio.play(CommonSound::kTab);
    // _chosen has to change before the tabs are refreshed, since fillTab compares each index with
    // it for the name's colour and the mark.
    _chosen = index;
    _tabs->refreshItems();
    showGift();
}

void SuperGiftView::showGift() {
    // The list must not be empty: the upper bound would be -1, and std::clamp is undefined when
    // that lies below the lower one. redraw checks this before it calls. If _chosen is 3 and only
    // two gifts are left, the last one, at index 1, is shown.
    _chosen = std::clamp(_chosen, 0, static_cast<int>(_gifts.size()) - 1);
    const SuperGiftVo& gift = _gifts[static_cast<std::size_t>(_chosen)];
    find<List>("pgv_awards")
        ->setItems(PropsController::createServerItemVos(gift.award), [](Widget& cell, const Ref<ItemVo>& item) {
            PropItem::createItem(cell.find("wt_prop"), item, {.isShowNum = false});
            cell.find<Label>("lab_name")->setText(item->getName());
            cell.find<Label>("lab_count")->setText(worded("X{}", Common::getMoneyUnit(item->getNum())));
        });
    showDiscount(gift);
    showPurchase(gift);
}

void SuperGiftView::showDiscount(const SuperGiftVo& gift) {
    find<Picturebox>("img_name")->setPicture(gift.getNamePath());
    find<Picturebox>("img_top")->setPicture(gift.getTopPath());
    const bool isFree = gift.getIsFreeGift();
    const auto label = find<Label>("lab_discount");
    // The word for a free gift and the discount figures share one label, so the size is set on
    // each call and does not linger from the gift shown before.
    label->setFontSize(isFree ? kFreeSize : kDiscountSize);
    label->setText(isFree ? lang(kFree) : discountOf(gift));
    find("lab_discountDes")->setVisible(!isFree);
    find("wt_discount")->restack();
}

// Exactly one of the three buttons is visible. Sold out goes before free, and free before the
// price, so a free gift that is used up shows btn_soldOut.
void SuperGiftView::showPurchase(const SuperGiftVo& gift) {
    const bool isSoldOut = gift.getIsSellEnd(), isFree = gift.getIsFreeGift();
    find<RichLabel>("rlab_cost")->setText(lang(kFullPrice, diamonds(gift.cost)));

    // One purchase out of three gives 1/3. The further purchases are appended to the same text
    // only when there are some.
    std::string limit = lang(kLimit, fmt::format("{}/{}", gift.getBoughtTimes(), gift.total_times));
    if (gift.uncommon_times > 0) limit += lang(kUncommon, gift.uncommon_times);
    find<RichLabel>("rlab_limit")->setText(lang(CommonText::kAlignCenter, limit));
    find("rlab_limit")->setVisible(!isSoldOut && !isFree);

    find("btn_soldOut")->setVisible(isSoldOut);
    setWidgetEnabled(find("btn_soldOut"), false);
    find("btn_free")->setVisible(!isSoldOut && isFree);
    find("btn_buy")->setVisible(!isSoldOut && !isFree);
    // The grey follows the same level check with which buy turns the player away, so the two
    // should change together.
    find("btn_buy")->setGray(!gift.checkLvLimit());
    find<RichLabel>("rlab_buy")->setText(diamonds(gift.cost_buy) + lang(kBuy));
}

void SuperGiftView::flipBadge() {
    const Ref<Widget> badge = find("wt_discount");
    // An update can arrive while an earlier flip still runs. Stopping that flip may leave the
    // badge partly narrowed, so its scale is put back to 1 before the new one starts.
    badge->stopAllActions();
    badge->setScale(1);
    // The width shrinks to 0 in 0.5 seconds, stays there for 0.1 and grows back in 0.5, which
    // makes 1.1 seconds in all. The height keeps its scale of 1.
    badge->runAction(
        act::sequence(act::scaleTo(kFlipSeconds, 0, 1), act::delay(kFlipPause), act::scaleTo(kFlipSeconds, 1, 1)));
}

void SuperGiftView::buy() {
    const SuperGiftVo& gift = at(_gifts, _chosen);
    TipsController& tips = TipsController::get();
    // The level is checked before the diamonds, so a player who lacks both is told about the
    // level.
    if (!gift.checkLvLimit()) return tips.showTips(CommonText::kOpensAtLevel, gift.level_limit);
    if (KingData::get().getDiamond() < gift.cost_buy) return tips.showTips(CommonText::kNotEnoughDiamonds);
    // A price of 0 has nothing to confirm and is requested at once. Any other price goes through
    // SuperGiftBuyTips, which sends the same request after the player's press.
    if (gift.cost_buy == 0) return SuperGiftController::get().reqBuySuperGift(gift);
    Game().UI.openUI(UI::SuperGiftBuyTips, {gift});
}
