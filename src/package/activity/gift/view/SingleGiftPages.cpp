/*
 * Shows pages that each sell a single pack for money. The base takes the first pack of
 * UpdateYunyingSuperGiftInfo, lets the page write its price through showPrice(), and passes
 * contents, limits and the purchase to showOffer(). The pages below change the look, the frames,
 * the price texts or the place of the time line. Reruns of an activity differ in their background
 * and in the type of the order.
 */
#include "package/activity/gift/view/SingleGiftPages.h"

#include "core/mvc/ViewKit.h"
#include "package/activity/gift/ActivityGiftEvents.h"
#include "package/activity/model/vo/ActivityVo.h"
#include "package/activity/view/OfferRow.h"
#include "package/props/PropsController.h"
#include "package/vip/VIPController.h"

namespace {

constexpr TextId kPrice{38006};
// Activities in whose award cells imgWood is hidden.
constexpr int kSkinsWithoutFrames[] = {606, 618};
constexpr Color kDarkText{0x41, 0x2f, 0x20};
constexpr int kTimeAboveAwards = 1;
constexpr double kTimeGap = 5;

}  // namespace

void SingleGiftPage::setUp() {
    needsData(find("btn_buy"));
    // Set on the template, so that the cells made from it need no change of their own.
    find<List>("pgv_award")->getItemTemplate()->find("imgWood")->setVisible(hasFrames());
}

bool SingleGiftPage::isRerun() const {
    return ActivityDefine::isBackActivityId(getActivityId());
}

HallLook SingleGiftPage::getLook() const {
    const Ref<ActivityVo> activity = getActivity();
    if (!activity) return {};
    // A rerun names its picture in its own parameters; otherwise the activity's id ends the name,
    // as in "txt_cn_action_limit_change_panel618".
    const std::string name = isRerun() ? activity->getBackParamValueByKey("banner") : toText(getActivityId());
    return {.background = PathUtil::getPngPath("txt_cn_action_limit_change_panel" + name)};
}

void SingleGiftPage::addAllGlobalEventHandler() {
    hear(Event::UpdateYunyingSuperGiftInfo, &SingleGiftPage::redraw);
}

void SingleGiftPage::redraw(const SC_YUNYING_SUPER_GIFT_INFO& packs) {
    if (packs.dataList.empty()) return setWidgetEnabled(find("btn_buy"), false);
    const ActivityGiftPack& pack = packs.dataList.front();
    showPrice(pack);
    const CHARGE_ITEM_TYPE type = isRerun() ? CHARGE_ITEM_TYPE::ADMIN_GIFT : CHARGE_ITEM_TYPE::DIRECT_PAY;
    showOffer(
        *getRoot(),
        {.contents = PropsController::createServerItemVos(pack.list),
         .bought = pack.bought_count,
         .allowed = pack.limit_count,
         .onBuy = detached([payId = pack.pay_id, type] { VIPController::get().sendPayByPayIDItemType(payId, type); })});
}

HallLook ActivityDaXiaoQiaoSkinBag::getLook() const {
    HallLook look = SingleGiftPage::getLook();
    look.hasBanner = false;
    return look;
}

bool ActivityDaXiaoQiaoSkinBag::hasFrames() const {
    return !contains(kSkinsWithoutFrames, getActivityId());
}

void ActivityDaXiaoQiaoSkinBag::showPrice(const ActivityGiftPack& pack) {
    find<Button>("btn_buy")->setText(lang(kPrice, pack.price));
}

void ActivityExpertSummonHero::active() {
    const Ref<ActivityVo> activity = getActivity();
    if (!activity || activity->getTimePlace() != kTimeAboveAwards) return;
    const Ref<Widget> time = find("rlab_endTime"), awards = find("pgv_award");
    // The awards' top is a place on the screen, but a position is relative to the parent, so it is
    // converted first.
    const Vec2 top = time->getParentWidget()->convertToNodeSpace({0, awards->getScreenRect().top()});
    // Puts the label's lower edge kTimeGap above the awards, whatever its anchor. With a height of
    // 40 and an anchor of 0.5, y is the top plus 5 plus 20.
    time->setPositionY(top.y + kTimeGap + time->getHeight() * time->getAnchorPoint().y);
}

void ActivityExpertSummonHero::showPrice(const ActivityGiftPack& pack) {
    showPrices(TextId{25183}, TextId{25184}, pack);
}

void ActivityExpertSummonHero::showPrices(TextId former, TextId now, const ActivityGiftPack& pack) {
    find<Label>("rlab_originalPrice")->setText(lang(former, pack.old_price));
    find<Label>("rlab_price")->setText(lang(now, pack.price));
}

void ActivityGiftUndertintView::setUp() {
    // The base's setup runs first, and the colours and pictures below are laid over it.
    ActivityExpertSummonHero::setUp();
    find("wt2")->setPicture("ui/common/panel.png");
    find("rlab_endTime")->setPicture("");
    for (const char* name : {"rlab_endTime", "rlab_originalPrice", "rlab_price", "lab_limit"}) {
        const auto label = find<Label>(name);
        label->setTextColor(kDarkText);
        label->setOutline({}, 0);
    }
}

HallLook ActivityGiftUndertintView::getLook() const {
    HallLook look = ActivityExpertSummonHero::getLook();
    look.hasBanner = look.hasTimeLeft = false;
    return look;
}

void ActivityGiftUndertintView::showPrice(const ActivityGiftPack& pack) {
    // Fills the same two labels as the parent class, with other texts around the prices.
    showPrices(TextId{25233}, TextId{25234}, pack);
}
