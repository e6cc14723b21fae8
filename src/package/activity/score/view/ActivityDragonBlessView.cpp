/*
 * Offers a blessing for an item and shows, beside it, the tasks and the chests that points open.
 * setUp prepares the stage and the tabs, and the content stays hidden until the first record
 * reaches redraw, which keeps it in _info for the chests, the price check and the red dots. A
 * blessing takes two steps: draw starts the motion and sets _isBlessing, and onMoved sends the
 * request once the motion has ended.
 */
#include "package/activity/score/view/ActivityDragonBlessView.h"

#include "core/mvc/ViewKit.h"
#include "core/renderobject/SpineAnimationRo.h"
#include "package/activity/score/ActivityScoreController.h"
#include "package/activity/score/ActivityScoreEvents.h"
#include "package/common/AwardBoxes.h"
#include "package/common/Figures.h"
#include "package/common/HeldItem.h"
#include "package/tips/TipsController.h"
#include "package/tips/TipsScreens.h"

namespace {

using DragonAction = SpineAnimationRo::ActionName;
using enum ITEM_AWARD_STATE;

constexpr TextId kBlessing{543001}, kTasks{543002}, kNotice{543003}, kTooFew{543005}, kBoxAwards{39032};
constexpr TextId kPoints{1084001}, kTaskWithPoints{1084002};
enum Panel { BlessingPanel, TaskPanel };

ActivityScoreController& scores() {
    return ActivityScoreController::get();
}

}  // namespace

HallLook ActivityDragonBlessView::getLook() const {
    return {.background = PathUtil::getPngPath(fmt::format("dragonbless_big_bg{}", getActivityId()))};
}

void ActivityDragonBlessView::bindAllEvents() {
    onClick("btn_lottery", &ActivityDragonBlessView::draw);
    onClick("btn_lotteryRecord", [this] { scores().reqDragonBlessRecord(getActivityId()); });
    onClick("btn_awardPreviwe", [this] { Game().UI.openUI(UI::DragonBlesssPreview, _info.preview); });
}

void ActivityDragonBlessView::addAllGlobalEventHandler() {
    hear(Event::EventDragonBlessingInfo, &ActivityDragonBlessView::redraw);
    // Goes straight to the task list and leaves _info as it was; the dots are worked out again
    // because they ask _tasks for claimable goals.
    hear(Event::UpdateActivityProgressList, [this](const SC_ACTIVITY_YUNYING_PROGRESS_UPDATE& update) {
        _tasks->show(update.list);
        showRedDots();
    });
    addGlobalEventHandler(Event::HOLDINGS_UPDATE, &ActivityDragonBlessView::showRedDots);
}

void ActivityDragonBlessView::setUp() {
    find<Label>("lab_notice")->setText(lang(kNotice));
    const Ref<Widget> stage = find("img_dragonBg");
    _dragon = addSpineToNode(*stage, "E51031_QM", {.position = {stage->getWidth() / 2, 0}});
    // The handler stays registered for whatever motion plays, the idle one included, so onMoved
    // has to tell by _isBlessing which of them has ended.
    _dragon->registerOneLoopCompleteHandler(whileAlive([this] { onMoved(); }));
    _dragon->playCustom(DragonAction::action_1);
    _tabs->show(
        {.titles = {lang(kBlessing), lang(kTasks)}, .onChosen = whileAlive([this](int panel) { choosePanel(panel); })});
    find("wt_content")->setVisible(false);
}

void ActivityDragonBlessView::redraw(const SC_YUNYING_DRAGON_BLESSING_INFO& info) {
    _info = info;
    find("wt_content")->setVisible(true);
    // Both slots depend on the item that the record names, so they are made anew with each record.
    _held = createHeldItem(find("wt_held"), info.tid);
    _price = createButtonPrice(find("wt_price"));
    _price->show({info.tid, info.costNum});
    _tasks->show(info.list);
    showBoxes();
    showRedDots();
}

void ActivityDragonBlessView::choosePanel(int panel) {
    find("wt_panel1")->setVisible(panel == BlessingPanel);
    find("wt_panel2")->setVisible(panel == TaskPanel);
    showRedDots();
}

void ActivityDragonBlessView::showBoxes() {
    find<Label>("lab_curPoint")->setText(lang(kPoints, _info.integral));
    std::vector<AwardBox> boxes;
    for (const ScoreTarget& box : _info.boxList) {
        // Awards and state are copied, because the tap comes after this loop has ended and perhaps
        // after _info has been replaced.
        const auto look = [awards = box.awards, state = box.state] {
            TipsController::get().openAwardPreview(awards, lang(kBoxAwards), state);
        };
        boxes.push_back({.target = box.need,
                         .box = {.state = box.state,
                                 .onClaim = detached([activityId = getActivityId(), id = box.id] {
                                     scores().reqDragonBlessBoxAward(activityId, id);
                                 }),
                                 .onLook = detached(look)},
                         .chest = getRisingChest(boxes.size())});
    }
    // The bar begins at the first box in the record's order and not at zero: targets of 100, 200
    // and 300 give 100. The check for an empty list comes first because front() needs an element.
    const Amount from = boxes.empty() ? 0 : boxes.front().target;
    showAwardBoxes(find("wt_boxes"), *_chests, _info.integral, boxes, {.isByValue = true, .from = from});
}

/// Only the tab that is not open draws the eye.
void ActivityDragonBlessView::showRedDots() {
    // With the tasks open and 5 items held at a cost of 5, the blessing tab gets a dot; opening it
    // runs choosePanel, which calls this again and clears it.
    _tabs->setRedDot(BlessingPanel, _tabs->getChosen() == TaskPanel && canPay());
    _tabs->setRedDot(TaskPanel,
                     _tabs->getChosen() == BlessingPanel && (_tasks->hasClaimable() || hasClaimable(_info.boxList)));
}

// A tid of 0 means that there is nothing to pay with. Without that test, a cost of 0 would pass
// with nothing held.
bool ActivityDragonBlessView::canPay() const {
    return _info.tid && Holdings::count(_info.tid) >= _info.costNum;
}

void ActivityDragonBlessView::draw() {
    if (!canPay()) return TipsController::get().showTips(kTooFew);
    // Nothing is sent yet. Another tap during the motion finds the flag already set, so one
    // finished motion still sends one request.
    _isBlessing = true;
    _dragon->playCustom(DragonAction::action, {.loop = false, .setupPose = true});
}

void ActivityDragonBlessView::onMoved() {
    // Reads and clears the flag in one step, so that the ends of later idle motions send nothing.
    if (!std::exchange(_isBlessing, false)) return;
    scores().reqDragonBlessing(getActivityId());
    _dragon->playCustom(DragonAction::action_1, {.setupPose = true});
}

void ActivityDragonBlessView::wordTask(Goal& goal, const ActivityProgressVo& task) {
    // The title already in the goal becomes the first argument of the new one, so it has to be
    // filled in before this runs.
    goal.title = lang(kTaskWithPoints, goal.title, task.getParamValue(1));
}
