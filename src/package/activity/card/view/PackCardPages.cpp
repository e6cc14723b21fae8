/*
 * Serves three pages of packs through one base class. The base draws the awards, the bonus, the
 * purchase count and the time left, while each page supplies a constant look and its own way of
 * showing the price. The pay id from the latest packet is the shared state: the buy button pays
 * with it, and on one page it also chooses the background. That page therefore gets its picture
 * only with the first packet.
 */
#include "package/activity/card/view/PackCardPages.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/activity/card/ActivityCardEvents.h"
#include "package/common/CommonTexts.h"
#include "package/props/PropsController.h"
#include "package/props/PropsTables.h"
#include "package/props/view/PropItem.h"
#include "package/vip/VIPController.h"

namespace {

constexpr TextId kFormerPrice{25173}, kPrice{25174}, kBuyFor{25449};
constexpr TextId kBuy{25177}, kSoldOut{25176};

/// On its picture the texts stand higher up.
constexpr int kTallPicture = 508;
// Heights in the space of the root widget, not in that of the widgets' own parents.
constexpr double kBonusHeight = 740, kTimeHeight = 690;
/// On its plain picture they need no outline.
constexpr int kPlainPicture = 643;
/// It has that one's picture.
constexpr int kSameAsPlain = 671;

constexpr PackCardLook kWeekCard{.background = "txt_cn_action_high_value_gift_panel",
                                 .marksCard = true,
                                 .hasHallTime = false,
                                 .ended = TextId(56015),
                                 .bought = TextId(25450)};
constexpr PackCardLook kPayTypeCard{.background = "txt_cn_action_week_payid_",
                                    .isBackgroundByPayId = true,
                                    .ended = TextId(56015),
                                    .bought = TextId(25175)};
constexpr PackCardLook kRecruitCard{.background = "welfare_banner/txt_cn_activity_top_bg",
                                    .hasBanner = false,
                                    .timeLeft = TextId(38016),
                                    .ended = TextId(25399),
                                    .bought = TextId(25450)};

}  // namespace

HallLook PackCardPage::getLook() const {
    const PackCardLook& look = getCardLook();
    // Activity 671 thus asks for the picture whose name ends in 643.
    const int id = getActivityId() == kSameAsPlain ? kPlainPicture : getActivityId();
    // No packet has come yet, so the pay id is still 0 and no picture can be named. The rest of
    // the look holds already.
    if (look.isBackgroundByPayId && _payId == 0) return {.hasBanner = look.hasBanner, .hasTimeLeft = look.hasHallTime};
    const std::string name = fmt::format("{}{}", look.background, look.isBackgroundByPayId ? _payId : id);
    return {.background = PathUtil::getPngPath(name), .hasBanner = look.hasBanner, .hasTimeLeft = look.hasHallTime};
}

void PackCardPage::addAllGlobalEventHandler() {
    hear(Event::UpdateWeekCardInfo, &PackCardPage::redraw);
}

void PackCardPage::setUp() {
    needsData(find("btn_buy"));
    // Reads the pay id at the tap, not now, when it is still 0.
    onClick("btn_buy", [this] { VIPController::get().sendPayByPayIDItemType(_payId); });
}

void PackCardPage::active() {
    // Holding the look by reference works because the looks are constants that live as long as the
    // program.
    const auto format = [&look = getCardLook()](Seconds left) {
        // Exactly zero seconds already counts as over. A look with a timeLeft text gets a
        // right-aligned sentence in both cases; the others show the bare time or the bare ending.
        if (left <= 0) return look.timeLeft ? lang(CommonText::kAlignRight, lang(look.ended)) : lang(look.ended);
        const std::string time = TimeUtil::getBuildRemainTime(left);
        return look.timeLeft ? lang(CommonText::kAlignRight, lang(look.timeLeft, time)) : time;
    };
    countDown(find<Label>("lbl_remain_time"), detached(format));
}

void PackCardPage::redraw(const SC_LIMIT_WEEK_CARD_INFO& card) {
    _payId = card.payId;
    // Must follow the assignment above, since getLook builds the name from the pay id: with 12 it
    // becomes "txt_cn_action_week_payid_12".
    if (getCardLook().isBackgroundByPayId) refreshLook();

    find<List>("pgv_item")
        ->setItems(PropsController::createServerItemVos(card.awardList),
                   [marksCard = getCardLook().marksCard](Widget& cell, const Ref<ItemVo>& award, int index) {
                       PropItem::createItem(cell.find("wt_prop"), award, {.fit = true});
                       // Set on every cell, so that the mark is also hidden on those after the
                       // first.
                       cell.find("imgWeekCard")->setVisible(marksCard && index == 0);
                   });
    showPrice(card);
    find<Label>("lbl_limit_num")->setText(lang(getCardLook().bought, card.boughtTimes, card.limitTimes));
    // A bonus item without a config clears the icon instead of leaving an earlier one.
    const auto bonus = ConfigManager::getItemConfig(card.giveTid);
    find("img_item_icon")->setPicture(bonus ? PathUtil::getItemIconPath(bonus->icon) : "");
    find<Label>("blbl_item_num")->setText(card.giveNum);
    // With a limit of 3, two purchases leave the button enabled and the third disables it.
    setWidgetEnabled(find("btn_buy"), card.boughtTimes < card.limitTimes);
}

const PackCardLook& ActivityWeekCardView::getCardLook() const {
    return kWeekCard;
}

const PackCardLook& ActivityWeekCardPayTypeView::getCardLook() const {
    return kPayTypeCard;
}

const PackCardLook& ActivityRecruitCardView::getCardLook() const {
    return kRecruitCard;
}

void ActivityWeekCardView::setUp() {
    // The base wires the buy button, so without this call a tap would do nothing.
    PackCardPage::setUp();
    const auto raise = [this](const char* name, double height) {
        const Ref<Widget> widget = find(name);
        // A widget's position counts in its parent's space. Going from the root through world
        // space puts widgets with different parents at the same height on the screen.
        widget->setPositionY(
            widget->getParentWidget()->convertToNodeSpace(getRoot()->convertToWorldSpace({0, height})).y);
    };
    if (getActivityId() == kTallPicture) {
        for (const char* name : {"blbl_item_num", "img_item_icon"}) raise(name, kBonusHeight);
        for (const char* name : {"lab1", "lbl_remain_time"}) raise(name, kTimeHeight);
    }
    // ActivityWeekCardPayTypeView inherits this setup, but its picture goes by pay id, so the
    // activity id says nothing there about a plain picture.
    if (getActivityId() == kPlainPicture && !getCardLook().isBackgroundByPayId)
        for (const char* name : {"lab1", "lbl_remain_time"}) find<Label>(name)->setOutline({}, 0);
}

void ActivityWeekCardView::showPrice(const SC_LIMIT_WEEK_CARD_INFO& card) {
    find<Label>("lbl_old_price")->setText(lang(kFormerPrice, card.oldPrice));
    find<Label>("lbl_price")->setText(lang(kPrice, card.price));
    // Turns to sold out at the same count at which redraw disables the button.
    find<Button>("btn_buy")->setText(lang(card.boughtTimes >= card.limitTimes ? kSoldOut : kBuy));
}

void ActivityRecruitCardView::showPrice(const SC_LIMIT_WEEK_CARD_INFO& card) {
    // This page has a single line for the price and shows no former one.
    find<Label>("rlab1")->setText(lang(CommonText::kAlignCenter, lang(kBuyFor, card.price)));
}
