/*
 * Links the server's activity packets, the activity model and the screens. Incoming packets update
 * the model, go out as global events or open a screen. The opening methods consult the model where
 * an activity has to exist or be running, then end in `openHall`, in another controller or in a
 * short notice. The request methods only send; whatever the server answers arrives later through
 * the handlers, which must be registered first.
 */
#include "package/activity/ActivityController.h"

#include "base/Log.h"
#include "core/GameMode.h"
#include "core/ui/InFront.h"
#include "package/activity/ActivityEvents.h"
#include "package/activity/ActivityHalls.h"
#include "package/activity/ActivityScreens.h"
#include "package/activity/model/ActivityModel.h"
#include "package/activity/model/vo/ActivityVo.h"
#include "package/activity/view/ActivityViewMaster.h"
#include "package/beautybattle/BeautyBattleController.h"
#include "package/common/CommonTexts.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/global/KingData.h"
#include "package/tips/TipsController.h"
#include "package/vip/VIPController.h"
#include "package/vip/model/VIPModel.h"

using enum ActivityType;

void ActivityController::registerSocketHandler() {
    handle<SC_ACTIVITY_YUNYING_LIST>([this](const auto& packet) { getModel().parseActivityServerData(packet.list); });
    handle<SC_ACTIVITY_YUNYING_UPDATE>([this](const auto& packet) { getModel().activityUpdate(packet.list); });
    handle<SC_ACTIVITY_YUNYING_DELETE>([this](const auto& packet) { getModel().activityDelete(packet.list); });
    // Progress is not put into the model here. The whole packet goes out as an event, so a screen
    // has to be listening when it arrives.
    handle<SC_ACTIVITY_YUNYING_PROGRESS_INFO>([](const SC_ACTIVITY_YUNYING_PROGRESS_INFO& packet) {
        logInfo("onSCActivityYunyingProgressInfo*******id={}", packet.activityId);
        fireGlobalEvent(Event::InitActivityProgressList, packet);
    });
    relay(Event::UpdateActivityProgressList);
    relay(Event::UpdateActivityTargetUpdate);
    // The packet type is taken from the parameter of the method, so changing that signature
    // changes which packet is handled.
    handle(&ActivityController::onSCPreviewAward);
}

void ActivityController::openHall(ActivityType type, std::optional<int> activityId) {
    // The lookup result is used directly, so the type must be one that has a hall;
    // `openActivityViewById` makes sure of this before it comes here. An empty id is passed on to
    // the screen as it is.
    Game().UI.openUI(findActivityHall(type)->screen, {activityId});
}

void ActivityController::openActivityViewById(int activityId) {
    const Ref<ActivityVo> activity = getModel().getActivityInfoById(activityId);
    // An unknown id is given the type `LimitSale`, which is turned away below, so both cases end
    // in the same notice.
    const ActivityType type = activity ? activity->getType() : LimitSale;
    // This type opens through its own controller, so it has to be taken out before the test for a
    // hall.
    if (type == BeautyBattle) return BeautyBattleController::get().openBeautyBattleView();
    if (type == LimitSale || !findActivityHall(type))
        return TipsController::get().showTips(CommonText::kActivityNotRunning);
    // The first three types open without further conditions. The others go through methods with
    // checks of their own, and a type not named here is treated as a theme hall.
    switch (type) {
        case ActivityHall:
        case WelfareType:
        case ActivityLimitTime: return openHall(type, activityId);
        case DoubleEleven: return openShuangQingView(activityId);
        case ThanksGivingDay: return openThanksGivingDay(activityId);
        default: return openThemeHall(type, activityId);
    }
}

void ActivityController::openActivityView(std::optional<int> activityId) {
    openHall(ActivityHall, activityId);
}

void ActivityController::openWelfareView(std::optional<int> activityId) {
    openHall(WelfareType, activityId);
}

void ActivityController::openTimeActivityView(std::optional<int> activityId) {
    openHall(ActivityLimitTime, activityId);
}

void ActivityController::openShuangQingView(std::optional<int> activityId) {
    if (!FuncOpenController::get().isFuncOpen(Func_ID_ShuangQing, true)) return;
    // Only an id that was given is checked, and only for being in the model, not for its end time.
    // Without an id the hall opens directly.
    if (activityId && !getModel().getActivityInfoById(*activityId))
        return TipsController::get().showTips(CommonText::kActivityNotRunning);
    openHall(DoubleEleven, activityId);
}

void ActivityController::openThanksGivingDay(std::optional<int> activityId) {
    const int wanted = activityId.value_or(ActivityDefine::ACTIVITY_ID_THANKSGIVINGDAY);
    const bool isThere = static_cast<bool>(getModel().getActivityInfoById(wanted));
    // An id missing from the model gives no notice here: the first activity of this type takes its
    // place.
    openHall(ThanksGivingDay, isThere ? wanted : getModel().getFirstActivityID(ThanksGivingDay));
}

void ActivityController::openThemeHall(ActivityType type, std::optional<int> activityId) {
    // Stricter than a lookup: the model must report a given activity as open. Without an id
    // nothing is checked.
    if (activityId && !getModel().getActivityIsOpen(*activityId))
        return TipsController::get().showTips(CommonText::kActivityNotRunning);
    openHall(type, activityId);
}

void ActivityController::openHelp(int activityId, const Widget& button) {
    TipsController::get().openHelpTipsView(getModel().getDesById(activityId), button);
}

void ActivityController::openBatchExchangeView(const ItemCount& item, Amount affordable, int limit,
                                               Callback<void(int)> onChosen) {
    // The smaller value is found as an `Amount` and only then narrowed, so the result never
    // exceeds `limit`: 5,000,000 affordable with a limit of 99 gives 99.
    Game().UI.openUI(UI::ActivityBatchExchangeView,
                     {item, static_cast<int>(std::min<Amount>(affordable, limit)), limit, std::move(onChosen)});
}

void ActivityController::reqActivityInfo(int activityId) {
    sendMsg(CS_ACTIVITY_YUNYING_THEME_INFO{activityId});
}

void ActivityController::reqActivityYunyingAward(int activityId, int itemId) {
    sendMsg(CS_ACTIVITY_YUNYING_AWARD{activityId, itemId});
}

void ActivityController::reqActivityYunyingHit(int activityId) {
    sendMsg(CS_ACTIVITY_YUNYING_HIT{activityId});
}

void ActivityController::reqActivityTaskRefresh(int activityId) {
    sendMsg(CS_ACTIVITY_YUNYING_TASK_REFRESH{activityId});
}

// The answer comes to `onSCPreviewAward`, which opens the award screen, so a caller need not open
// anything.
void ActivityController::reqPreviewAward(int activityId) {
    sendMsg(CS_PREVIEW_AWARD{activityId});
}

void ActivityController::onSCPreviewAward(const SC_PREVIEW_AWARD& packet) {
    Game().UI.openUI(UI::ActivityRankAwardView, {packet.awardList, packet.selfRank});
}

void ActivityController::openWelfareViewByCharge() {
    VIPController& vip = VIPController::get();
    // A deal counts if it is not free and its two numbers differ: limits 3 with times 1 counts, 3
    // with 3 does not.
    const auto isOffer = [](const ChargeGiftVo& deal) { return !deal.isFree() && deal.limits != deal.times; };
    // The order sets the priority: a paid daily gift comes first, then the VIP tab, and the
    // welfare hall only when neither applies.
    if (std::ranges::any_of(vip.getModel().getDailyGiftList(), isOffer)) return vip.openVIPView(VIPTab::DailyGift);
    // The weekly welfare page is reached only while this attribute is exactly 1; any other value
    // leads to the VIP tab.
    if (KingData::get().getAttrValue(AttributeDefine::KING_WEEK_WELFARE_STATE) != 1)
        return vip.openVIPView(VIPTab::Vip);
    InFront::get().open([this, screen = findActivityHall(WelfareType)->screen] {
        // Looked up inside the callback, so that it reflects whether the hall is open when the
        // callback runs, not when it was handed over.
        const auto hall = Game().UI.getOpenUI(screen);
        if (!hall) return openWelfareView(ActivityDefine::ACTIVITY_ID_WEEK_WELFARE);
        InFront::get().openOnce(screen);
        // A hall that is already open is not opened anew through `openWelfareView`; it is only
        // switched to the weekly page.
        hall->choosePageByTabIndex(ActivityDefine::ACTIVITY_ID_WEEK_WELFARE);
    });
}

bool ActivityController::getActivityIsOpen(int activityId) const {
    // The end is exclusive: at the very second of the end time the activity no longer counts as
    // open. The start time is not looked at.
    return getModel().getEndTimeById(activityId) > serverTime();
}

bool ActivityController::getActivityIsRed(int activityId) const {
    return getModel().getRedNum(activityId) > 0;
}

bool ActivityController::getActivityTopRightIconShow(ActivityType type) const {
    // One listed activity of the type is enough; its end time plays no part in this test.
    return !getModel().getDataListByType(type).empty();
}
