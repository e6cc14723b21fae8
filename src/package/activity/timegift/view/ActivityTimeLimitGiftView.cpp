/*
 * Shows either the timed or the permanent gifts as tabs, with a panel for the chosen one. active
 * fixes which list it is and where to start; redraw then rebuilds the tabs, and choosing a tab
 * leads to showGift. The view keeps no gifts of its own: tabs, panel and purchase look them up in
 * the model by index. Both gift events redraw at the chosen index, whichever of the two lists has
 * changed.
 */
#include "package/activity/timegift/view/ActivityTimeLimitGiftView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/activity/ActivityRecords.h"
#include "package/activity/timegift/ActivityTimeGiftController.h"
#include "package/activity/timegift/ActivityTimeGiftEvents.h"
#include "package/activity/timegift/model/ActivityTimeGiftModel.h"
#include "package/activity/view/ActivityTab.h"
#include "package/common/AwardRow.h"
#include "package/common/Countdown.h"
#include "package/common/HelpButton.h"
#include "package/props/PropsController.h"
#include "package/vip/VIPController.h"
#include "platform/qx/BitmapLabel.h"

using enum TimeLimitGiftType;

namespace {

/// Around the purchases left, the price, and the time left.
constexpr TextId kPurchasesLeft{56019}, kPrice{38006}, kTimeLeft{819};
constexpr TextId kHelp{32032}, kForeverNote{603131};

/// Gifts for a newly opened feature that explain themselves by a help button.
namespace OpenGiftType {
// Compared with gift_id, not with the gift's type.
constexpr int GodDragon = 501, SwornHall = 502;
}
constexpr int kGiftsWithHelp[] = {OpenGiftType::GodDragon, OpenGiftType::SwornHall};

// Three types have a fixed icon; the rest take the number sent with the gift, so icon 110 gives
// welfare_icon_110.png.
std::string tabIconOf(const ActivityGiftInfoVo& gift) {
    switch (gift.type) {
        case Level: return PathUtil::getActivityIcon(1);
        case Equip: return "icons/action_icon/welfare_icon_104.png";
        case Excursion: return "icons/action_icon/welfare_icon_105.png";
        default: return fmt::format("icons/action_icon/welfare_icon_{}.png", gift.icon);
    }
}

/// What the panel shows beside the pack; nothing for a gift of an unknown type.
struct GiftLook {
    std::string background;
    bool showsLevel = false, showsHelp = false;
    std::string note;
};

std::string limitGiftPicture(std::string_view name) {
    return PathUtil::getJpgPath(fmt::format("limit_gift/{}", name));
}

// The order of the tests matters. A permanent Level gift fails the second test and reaches the
// isForever branch, where it gets its own picture and a note, while a Hero or Equip gift is caught
// earlier and gets no note even with tab 1. An unknown type is still shown if its tab is 1;
// otherwise the result is empty.
std::optional<GiftLook> lookOf(const ActivityGiftInfoVo& gift) {
    const std::string own = limitGiftPicture(gift.pic_res);
    if (gift.type == Hero || (gift.type >= ReqEquip1 && gift.type <= ReqEquip3)) return GiftLook{own};
    if (gift.type == Level && !gift.getIsForeverGift())
        return GiftLook{.background = limitGiftPicture("txt_cn_action_limit_gift_level"), .showsLevel = true};
    if (gift.type == Equip) return GiftLook{limitGiftPicture("txt_cn_action_limit_gift_holyeqm")};
    if (gift.type == Excursion) return GiftLook{limitGiftPicture("txt_cn_action_limit_gift_excursion")};
    if (gift.type == Open || gift.isForever())
        return GiftLook{.background = own,
                        .showsHelp = contains(kGiftsWithHelp, gift.gift_id),
                        .note = gift.isForever() ? lang(gift.name) + lang(kForeverNote) : ""};
    // Reached only by a NationalWar gift that is not permanent, hence without a note.
    if (gift.type == NationalWar) return GiftLook{own};
    return std::nullopt;
}

}  // namespace

void ActivityTimeLimitGiftView::bindAllEvents() {
    onClick("btn_buy", &ActivityTimeLimitGiftView::buy);
    bindHelpButton(find("btnHelp"), kHelp);
}

void ActivityTimeLimitGiftView::addAllGlobalEventHandler() {
    // The chosen index is read when the event comes; with no tab chosen the redraw starts at the
    // first.
    const auto redrawInPlace = [this] { redraw(_tabs->getChosen().value_or(0)); };
    addGlobalEventHandler(Event::TimeLimitGiftInfo, redrawInPlace);
    addGlobalEventHandler(Event::TimeLimitGiftUpdate, redrawInPlace);
}

const std::vector<ActivityGiftInfoVo>& ActivityTimeLimitGiftView::getGifts() const {
    return ActivityTimeGiftController::get().getModel().getOffers(_isOpenForever).getList();
}

void ActivityTimeLimitGiftView::active(const TimeLimitGiftChoice& choice) {
    _isOpenForever = choice.isForever;
    const auto ids = mapped(getGifts(), &ActivityGiftInfoVo::gift_id);
    // With the ids 12, 15 and 20, a choice of 15 starts at index 1. An id that is no longer on
    // offer falls back to the first tab.
    const int start = choice.giftId ? indexOf(ids, *choice.giftId).value_or(0) : 0;
    redraw(start);
    // Comes after redraw, which fills the tabs; the first tab needs no scrolling.
    if (start > 0) find<List>("pgv_tab")->scrollToItem(start, 0.3);
}

void ActivityTimeLimitGiftView::redraw(int start) {
    const std::vector<ActivityGiftInfoVo>& gifts = getGifts();
    // Hidden until showGift has a gift to show, so the panel of a removed gift does not linger.
    find("wt_gift")->setVisible(false);
    // An empty list closes the view only once it has arrived. Before that the view stays open and
    // waits for the event that brings the gifts.
    if (gifts.empty() && ActivityTimeGiftController::get().getModel().getOffers(_isOpenForever).hasArrived())
        return close();
    // The cast comes before the subtraction, so an empty list gives -1 and not a huge unsigned
    // number. If the third of three gifts was chosen and one goes, start drops from 2 to 1.
    const int last = static_cast<int>(gifts.size()) - 1;
    // The callbacks run later and fetch the gifts again, because an update replaces the vector
    // that the local reference names.
    _tabs->show({.titles = mapped(gifts, [](const ActivityGiftInfoVo& gift) { return lang(gift.name); }),
                 .start = std::min(start, last),
                 .sound = CommonSound::kTab,
                 .onChosen = whileAlive([this](int index) { showGift(at(getGifts(), index)); }),
                 .onFill = whileAlive([this](Widget& tab, int index) {
                     // The index may lie beyond a list that has shrunk since the tabs were built;
                     // such a tab is left unfilled.
                     if (const ActivityGiftInfoVo* gift = tryAt(getGifts(), index))
                         showActivityTab(tab, lang(gift->name), tabIconOf(*gift));
                 })});
}

// The same widgets serve one gift after another, so each part is set anew, also when it is to be
// hidden or empty.
void ActivityTimeLimitGiftView::showGift(const ActivityGiftInfoVo& gift) {
    const std::optional<GiftLook> look = lookOf(gift);
    find("wt_gift")->setVisible(look.has_value());
    if (!look) return;
    find<Picturebox>("img_bg2")->setPicture(look->background);
    find("wt_level")->setVisible(look->showsLevel);
    find<BitmapLabel>("blbl_level")->setText(toText(gift.getTargetKey()));
    const Ref<Widget> help = find("btnHelp");
    help->setVisible(look->showsHelp);
    // For GodDragon the button stands one button width from the left. Otherwise it sits at the
    // right: with a parent 600 wide and a button of 50, at 550.
    help->setPositionX(gift.gift_id == OpenGiftType::GodDragon
                           ? help->getWidth()
                           : help->getParentWidget()->getWidth() - help->getWidth());
    find<Label>("lbl_desc")->setText(look->note);
    find<Label>("lbl_remain_buy_times")->setText(lang(kPurchasesLeft, gift.buy_time));
    find<Button>("btn_buy")->setText(lang(kPrice, gift.price));
    showAwards(find("pgv_item"), PropsController::createServerItemVos(gift.award_list));
    const auto format = [](Seconds left) { return lang(kTimeLeft, TimeUtil::getBuildRemainTime(left)); };
    // Both times are server time, so the player's own clock has no effect on the seconds left.
    startCountdown(find<Label>("lbl_remain_time"), gift.end_time - serverTime(), {.format = detached(format)});
}

void ActivityTimeLimitGiftView::buy() {
    // Without a chosen tab the index is -1, tryAt finds nothing and no payment is started.
    if (const ActivityGiftInfoVo* gift = tryAt(getGifts(), _tabs->getChosen().value_or(-1)))
        VIPController::get().sendPayByPayIDItemType(gift->pay_id);
}
