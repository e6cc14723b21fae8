/*
 * Shows the box full of money on three screens: the page with both boxes and the tasks, the offer
 * to upgrade, and the contents of one box. Packets drive them. The page keeps the last record in
 * _box and hands it to the offer, which also hears later records itself. A change from bronze to
 * diamond between two records is what sets off the celebration.
 */
#include "package/activity/games/view/MoneyBoxViews.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/activity/games/ActivityGamesController.h"
#include "package/activity/games/ActivityGamesEvents.h"
#include "package/common/AwardRow.h"
#include "package/common/Figures.h"
#include "package/common/KnownRows.h"
#include "package/dragon/DragonController.h"
#include "package/dragon/DragonScreens.h"
#include "package/vip/VIPController.h"

namespace {

constexpr TextId kBoxesToday{603034}, kTaskProgress{603036}, kBuy{603043};
constexpr TextId kBronzeBox{603037}, kDiamondBox{603038};
constexpr auto kBronzeEffect = "E220030_QM", kDiamondEffect = "E220031_QM", kUpgradeEffect = "E220032_QM";
constexpr double kBannerDelay = 0.3;
constexpr int kAboveChest = 1000;

/// The first few of what each box holds.
void showBoxes(const BaseView& view, const SC_FULL_MONEY_INFO& info) {
    const auto preview = [](const Ref<Widget>& row, const ItemCounts& contents) {
        // Held in a variable because the span points into it. The three are counted in the result
        // of knownItems(), not in the raw contents.
        const ItemCounts known = knownItems(contents);
        std::span<const ItemCount> rest(known);
        showAwards(row, takeFirst(rest, 3));
    };
    preview(view.find("wt_leftItems"), info.bronzeList);
    preview(view.find("wt_rightItems"), info.diamondList);
}

void openReview(MoneyBox box, const SC_FULL_MONEY_INFO& info) {
    Game().UI.openUI(UI::ActivitySurplusBoxFullOfMoneyReviewBoxView,
                     {box, box == MoneyBox::Bronze ? info.bronzeList : info.diamondList});
}

}  // namespace

HallLook ActivitySurplusBoxFullOfMoneyView::getLook() const {
    return {.background = PathUtil::getPngPath("txt_cn_action_SurplusBoxFullOfMoney")};
}

void ActivitySurplusBoxFullOfMoneyView::setUp() {
    Game().UIEffect.addSpineRo(*find("wtLEffect"), kBronzeEffect, {.loop = true});
    Game().UIEffect.addSpineRo(*find("wtREffect"), kDiamondEffect, {.loop = true});
    // The handlers of these buttons read _box, which is empty until the first record. onBox()
    // turns them on.
    for (const char* button : {"btnUpdateBox", "btnLeftReview", "btnRightReview"})
        setWidgetEnabled(find(button), false);
}

void ActivitySurplusBoxFullOfMoneyView::bindAllEvents() {
    onClick("btnUpdateBox", &ActivitySurplusBoxFullOfMoneyView::openUpgrade);
    onClick("btnLeftReview", [this] { openReview(MoneyBox::Bronze, *_box); });
    onClick("btnRightReview", [this] { openReview(MoneyBox::Diamond, *_box); });
}

void ActivitySurplusBoxFullOfMoneyView::addAllGlobalEventHandler() {
    hear(Event::EventFullMoneyInfo, &ActivitySurplusBoxFullOfMoneyView::onBox);
    hear(Event::EventFullMoneyTaskInfo, [this](const SC_FULL_MONEY_TASK& tasks) {
        // Set before the list is shown, because wordTask() passes it on to the goals. An owner of
        // the diamond box gets an empty one.
        _lockedAward = tasks.state == MoneyBox::Bronze ? tasks.diamondTid : ItemTid();
        _tasks->show(tasks.list);
    });
}

void ActivitySurplusBoxFullOfMoneyView::requestData() {
    ActivityPage::requestData();
    // The tasks have a request of their own, besides what the base class asks for.
    ActivityGamesController::get().reqFullMoneyTask(getActivityId());
}

void ActivitySurplusBoxFullOfMoneyView::deactive() {
    // These windows are screens of their own and are closed here along with the page.
    Game().UI.closeUI(UI::ActivitySurplusBoxFullOfMoneyUpBoxView);
    Game().UI.closeUI(UI::ActivitySurplusBoxFullOfMoneyReviewBoxView);
}

void ActivitySurplusBoxFullOfMoneyView::onBox(const SC_FULL_MONEY_INFO& box) {
    // Compared before _box is overwritten. The first record has nothing to be compared with, so a
    // box that is diamond from the start is not celebrated.
    const bool isUpgraded = _box && _box->state == MoneyBox::Bronze && box.state == MoneyBox::Diamond;
    _box = box;
    find<Label>("lab_boxes")->setText(lang(kBoxesToday, box.boxNum));
    find("imgNowLeft")->setVisible(box.state == MoneyBox::Bronze);
    find("imgNowRight")->setVisible(box.state == MoneyBox::Diamond);
    showBoxes(*this, box);
    setWidgetEnabled(find("btnUpdateBox"), box.state == MoneyBox::Bronze);
    for (const char* button : {"btnLeftReview", "btnRightReview"}) setWidgetEnabled(find(button), true);
    UIUtil::setRedDocVisible(find("btnUpdateBox"), box.redState == 0);
    if (isUpgraded) celebrate();
}

void ActivitySurplusBoxFullOfMoneyView::wordTask(Goal& goal, const ActivityProgressVo& task) const {
    // Progress of 3 out of 5 is worded in red, 5 out of 5 in green.
    goal.progress = lang(kTaskProgress,
                         task.cur_progress >= task.max_progress ? ColorUtil::TINT_STR_GREEN : ColorUtil::TINT_STR_RED,
                         task.cur_progress, task.max_progress);
    goal.keepsProgress = true;
    goal.lockedItem = _lockedAward;
}

void ActivitySurplusBoxFullOfMoneyView::openUpgrade() {
    // Each tap reports it again until the server sends a new record.
    if (_box->redState == 0) {
        reportVisit();
        UIUtil::setRedDocVisible(find("btnUpdateBox"), false);
    }
    // Hands over the record as it stands now; newer ones reach the window through its own handler.
    Game().UI.openUI(UI::ActivitySurplusBoxFullOfMoneyUpBoxView, *_box);
}

void ActivitySurplusBoxFullOfMoneyView::celebrate() {
    Game().UI.closeUI(UI::ActivitySurplusBoxFullOfMoneyUpBoxView);
    playSpineOnce(*find("wtREffect"), kUpgradeEffect, {.order = kAboveChest});
    // The banner waits 0.3 seconds, so the effect on the chest starts before it.
    delayCallback(kBannerDelay,
                  [] { DragonController::get().showDragonUpAttrEffectView({}, DragonUpEffect::LevelUp); });
}

// The offer.

void ActivitySurplusBoxFullOfMoneyUpBoxView::bindAllEvents() {
    // Changes nothing on the screen by itself; the button and boxes follow when a new record
    // reaches redraw().
    onClick("btnUp", [this] { VIPController::get().sendPayByPayIDItemType(_box.payId); });
    onClick("btnLeftBox", [this] { openReview(MoneyBox::Bronze, _box); });
    onClick("btnRightBox", [this] { openReview(MoneyBox::Diamond, _box); });
}

void ActivitySurplusBoxFullOfMoneyUpBoxView::addAllGlobalEventHandler() {
    hear(Event::EventFullMoneyInfo, &ActivitySurplusBoxFullOfMoneyUpBoxView::redraw);
}

void ActivitySurplusBoxFullOfMoneyUpBoxView::active(const SC_FULL_MONEY_INFO& box) {
    // The window is opened with a record, not with an activity, so it takes the id from there.
    setActivityId(box.activityId);
    redraw(box);
}

void ActivitySurplusBoxFullOfMoneyUpBoxView::redraw(const SC_FULL_MONEY_INFO& box) {
    _box = box;
    find<Button>("btnUp")->setText(lang(kBuy, box.price));
    // Runs for the opening and for later records alike. With the diamond box the button is off, so
    // it cannot be bought again here.
    setWidgetEnabled(find("btnUp"), box.state == MoneyBox::Bronze);
    showBoxes(*this, box);
}

// What a box holds.

void ActivitySurplusBoxFullOfMoneyReviewBoxView::bindAllEvents() {
    onClick("btnOk", &ActivitySurplusBoxFullOfMoneyReviewBoxView::close);
}

void ActivitySurplusBoxFullOfMoneyReviewBoxView::active(const MoneyBoxArgs& args) {
    // Chooses both the title and the picture, whose name ends in 1 for bronze and 2 for diamond.
    const bool isBronze = args.boxType == MoneyBox::Bronze;
    find<Label>("lab_title")->setText(lang(isBronze ? kBronzeBox : kDiamondBox));
    find("img_box")->setPicture(
        PathUtil::getPngPath(fmt::format("txt_cn_action_SurplusBoxFullOfMoneyBox{}", isBronze ? 1 : 2)));
    // Passes on the whole list, where showBoxes() stops at three.
    showAwards(find("pgv_items"), args.data);
}
