/*
 * Shows one widget per login day, with the awards and the button of the chosen one. The model
 * holds the state of the days; the view adds only _chosen, counted from 1, with 0 while nothing is
 * chosen. active and onDaysChanged pick a day and hand it to choose, which redraws the old day,
 * the new one and the button. claim only sends a request, so the redraw waits for
 * UpdateLoginSevenInfo.
 */
#include "package/activity/signin/view/LoginSevenDayView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/Common.h"
#include "package/activity/signin/ActivitySignInController.h"
#include "package/activity/signin/ActivitySignInEvents.h"
#include "package/activity/signin/SevenLoginTables.h"
#include "package/activity/signin/model/ActivitySignInModel.h"
#include "package/common/AwardRow.h"
#include "package/common/CommonTexts.h"
#include "package/guide/GuideController.h"
#include "package/guide/model/GuideModel.h"
#include "package/tips/TipsController.h"

using enum ITEM_AWARD_STATE;

namespace {

/// Around the day, as a numeral and as a number.
constexpr TextId kDay{38005};
// Filled with the chosen day when its award is neither claimable nor claimed.
constexpr TextId kNotYet{38018};
constexpr int kPageStep = 3;

ActivitySignInModel& model() {
    return ActivitySignInController::get().getModel();
}

std::string nameOf(int day) {
    return lang(kDay, Common::getChineseNum(day), day);
}

/// Days 2 and 3 hold the gifts that the picture above shows.
std::string glowOf(int day) {
    return day == 2 || day == 3 ? "E31312_QM" : "E31311_QM";
}

// Walks the model's days in their stored order and keeps the last match or the first. With days 3
// and 4 stored in that order and both at CanGet, isLast gives 4, otherwise 3; no match gives an
// empty result.
std::optional<int> findDay(ITEM_AWARD_STATE state, bool isLast) {
    std::optional<int> found;
    for (const auto& [day, dayState] : model().getLoginGiftInfo())
        if (dayState == state && (isLast || !found)) found = day;
    return found;
}

}  // namespace

void LoginSevenDayView::bindAllEvents() {
    onClick("btn_getAward", &LoginSevenDayView::claim);
    for (int day = 1; const Ref<Widget>& widget : _days) {
        // The day is captured by value because the counter moves on and is gone when the loop
        // ends.
        onClick(widget->find("img_icon"), [this, day] { choose(day); });
        ++day;
    }
}

void LoginSevenDayView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::UpdateLoginSevenInfo, &LoginSevenDayView::onDaysChanged);
}

void LoginSevenDayView::active() {
    // choose ignores the day that is already chosen, so without this reset a second activation
    // could leave old awards on show.
    _chosen = 0;
    find<Picturebox>("img_topBg")->setPicture(PathUtil::getPngPath("action_seven_bg1"));
    for (int day = 1; day <= std::ssize(_days); ++day) showDay(day);
    // With days 1 and 2 claimed and 3 and 4 claimable, this picks 4. With nothing claimable it is
    // the last claimed day, and failing that day 1.
    choose(findDay(CanGet, true).value_or(findDay(Got, true).value_or(1)));
    checkGuide();
}

void LoginSevenDayView::onDaysChanged() {
    const int before = _chosen;
    // Moves to the first claimable day, unlike active, which takes the last. If that day is
    // already chosen, choose returns at once and redraws nothing.
    if (const auto next = findDay(CanGet, false)) choose(*next);
    showButton();  // the chosen day may have come just now
    // The day chosen before may just have been claimed, and an early return in choose leaves its
    // mark and glow unchanged.
    if (before > 0) showDay(before);
}

void LoginSevenDayView::showDay(int day) {
    const Ref<Widget> widget = at(_days, day - 1), glow = widget->find("wt_glow");
    const bool isClaimed = model().getSevenDayAwardState(day) == Got;
    widget->find("img_select")->setVisible(day == _chosen);
    widget->find("img_alreadyget")->setVisible(isClaimed);
    widget->find<Label>("lab_dayNum")->setText(nameOf(day));
    // The glow is removed by the name under which it was added, so both branches have to take it
    // from glowOf.
    if (isClaimed)
        Game().UIEffect.removeSpine(*glow, glowOf(day));
    else
        Game().UIEffect.addSpineRo(*glow, glowOf(day),
                                   {.action = glowOf(day) == "E31312_QM" ? "action2" : "action1", .loop = true});
}

void LoginSevenDayView::choose(int day) {
    if (day == _chosen || !tryAt(_days, day - 1)) return;
    // The new day must be stored before the redraws, because showDay compares with _chosen to set
    // or clear the selection.
    const int before = std::exchange(_chosen, day);
    if (before > 0) showDay(before);
    showDay(day);
    const auto row = ConfigManager::getLoginSevenDayCfg(day);
    showAwards(find("lv_awardList"), row ? row->awards : ItemCounts());
    find<Label>("lab2")->setText(nameOf(day));
    if (day == 2 || day == 3)
        find<Picturebox>("img_topBg")->setPicture(PathUtil::getPngPath(fmt::format("action_seven_bg{}", day - 1)));
    // Reads the state of _chosen, so it too must come after the exchange.
    showButton();
}

void LoginSevenDayView::showButton() {
    const ITEM_AWARD_STATE state = model().getSevenDayAwardState(_chosen);
    find("btn_getAward")->setGray(state != CanGet);
    find<Picturebox>("lab3")->setPicture(state == Got ? "seven_login_got_award.png" : "seven_login_award.png");
}

void LoginSevenDayView::claim() {
    const ITEM_AWARD_STATE state = model().getSevenDayAwardState(_chosen);
    if (state == CanGet) return ActivitySignInController::get().reqSevenLoginAward(_chosen);
    if (state == Got) return TipsController::get().showTips(CommonText::kClaimed);
    TipsController::get().showTips(kNotYet, _chosen);
}

void LoginSevenDayView::checkGuide() {
    GuideController& guide = GuideController::get();
    if (!guide.isAtStep(GuideId::LoginForSevenDay, kPageStep)) return;
    if (!model().hasFirstDayAward()) {
        guide.closeGuide();
        return guide.getModel().skipGuide();
    }
    // The callback reads _chosen at the tap, not now. After close it goes through the guide's
    // singleton alone and touches no member of this view.
    guide.pointAt(find("btn_getAward"), whileAlive([this] {
                      ActivitySignInController::get().reqSevenLoginAward(_chosen);
                      close();
                      // The last step, closing the award, belongs to the screen that shows it.
                      GuideController::get().saveGuideFinish();
                      GuideController::get().updateStepIndex();
                      GuideController::get().checkNextGuide();
                  }),
                  true);
}
