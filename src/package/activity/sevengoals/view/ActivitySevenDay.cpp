/*
 * Draws the screen of the seven-day goals from the model and keeps the chosen day in _day.
 * active() hides the goals and asks for the activity; SevenGoalInfo then runs restart(), which
 * picks the running day and builds all parts, while SevenGoalInfoUpdate runs refresh(), which
 * redraws in place. The day decides the tabs, and the chosen tab decides whether tasks or packs
 * are listed. Claims and purchases leave through the controller, and their result shows when one
 * of these events follows.
 */
#include "package/activity/sevengoals/view/ActivitySevenDay.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/activity/ActivityController.h"
#include "package/activity/ActivityEvents.h"
#include "package/activity/model/ActivityModel.h"
#include "package/activity/sevengoals/ActivitySevenGoalsController.h"
#include "package/activity/sevengoals/ActivitySevenGoalsEvents.h"
#include "package/activity/sevengoals/model/ActivitySevenGoalsModel.h"
#include "package/activity/view/GoalList.h"
#include "package/common/AwardRow.h"
#include "package/common/CommonTexts.h"
#include "package/common/Countdown.h"
#include "package/common/DiamondQuestion.h"
#include "package/global/GameDefine.h"
#include "package/global/KingData.h"
#include "package/link/LinkController.h"
#include "package/props/ItemLists.h"
#include "package/props/PropsController.h"
#include "package/tips/TipsController.h"

namespace {

/// Around the day's number, which it takes twice.
constexpr TextId kDay{38005};
/// Each around one value.
constexpr TextId kLimit{38011}, kScore{38012}, kTimeLeft{38016}, kDayNotOpen{38017}, kWorth{47008}, kVipNeeded{13305};
/// Around the picture of an item and an amount.
constexpr TextId kPrice{38013}, kAskToBuy{38015};
constexpr TextId kNotEnoughDiamonds{38014}, kBoxTitle{39032};

ActivitySevenGoalsController& controller() {
    return ActivitySevenGoalsController::get();
}

ActivitySevenGoalsModel& model() {
    return controller().getModel();
}

std::string diamonds(TextId text, Amount amount) {
    return lang(text, GameDefine::MoneyTypeIcon(MoneyType::Diamond), amount);
}

// The VIP level is checked before the price, so it holds for free packs too. A free pack is
// requested at once; a paid one is requested from the callback of the diamond question.
void buy(int day, const GoalWelfareVo& pack) {
    if (KingData::get().getVipLevel() < pack.vip) return TipsController::get().showTips(kVipNeeded, pack.vip);
    if (pack.discount == 0) return controller().reqBuySevenGoalWelfare(day, pack.id);
    askForDiamonds(
        pack.discount, detached([day, id = pack.id] { controller().reqBuySevenGoalWelfare(day, id); }),
        {.question = diamonds(kAskToBuy, pack.discount), .countsFirst = true, .onShort = kNotEnoughDiamonds});
}

// The state is fixed when the box is built, so showScore() builds all boxes again after each
// change. Claiming sends the box's score, which serves as its id.
AwardBox boxOf(const SevenGoalBox& box, std::size_t index) {
    const ItemCounts awards = countsOf(box.item_list);
    const ITEM_AWARD_STATE state = model().getBoxState(box);
    const auto look = [state, awards] {
        // Looking opens the preview for a box whose score is not reached yet; in other states this
        // does nothing.
        if (state == ITEM_AWARD_STATE::NotGet) TipsController::get().openAwardPreview(awards, lang(kBoxTitle));
    };
    return {.target = box.num,
            .box = {.state = state,
                    .awards = awards,
                    .onClaim = detached([score = box.num] { controller().reqGetSevenGoalAward(score); }),
                    .onLook = detached(look)},
            .chest = getPairedChest(index)};
}

}  // namespace

std::string ActivitySevenDay::getPanelBg() const {
    return model().getIconPath() + "/action_seven_goal_bg1.png";
}

void ActivitySevenDay::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::SevenGoalInfo, &ActivitySevenDay::restart);
    addGlobalEventHandler(Event::SevenGoalInfoUpdate, &ActivitySevenDay::refresh);
    // The end time comes from the general activity record, not from the goals' own packets, so it
    // has to be followed separately.
    addGlobalEventHandler(Event::ActivityUpdate, [this](const std::vector<int>& ids) {
        if (contains(ids, model().getId())) showTimeLeft();
    });
}

void ActivitySevenDay::active() {
    _boxes->reset();
    // Hidden until restart() finds days in the model, so that data from an earlier visit is not
    // shown while the request is under way.
    find("wt_goals")->setVisible(false);
    ActivityController::get().reqActivityInfo(ActivityDefine::SevenGoal);
}

void ActivitySevenDay::restart() {
    setPanelBg(getPanelBg());
    find("wt_goals")->setVisible(!model().getMission().empty());
    showTimeLeft();
    showScore();
    // Must come before the days and tabs are drawn: fillDay() marks the cell of _day, and
    // showTabs() looks up the tabs of _day.
    _day = model().getCurDay();
    showDays();
    showTabs();
}

// Leaves _day and the tab strip's choice alone, so a claim does not throw the player back to the
// running day. Dots are redrawn for days and tabs, since a changed task or pack can turn them on
// or off.
void ActivitySevenDay::refresh() {
    showScore();
    _days->refreshItems();
    showTabDots();
    showEntries();
}

void ActivitySevenDay::showTimeLeft() {
    const Timestamp end = ActivityController::get().getModel().getEndTimeById(model().getId());
    const auto label = find<Label>("lab_residueTime");
    label->setVisible(end > 0);  // without the activity's record there is nothing to count to
    const auto format = [](Seconds left) { return lang(kTimeLeft, TimeUtil::getRemainTime12(left)); };
    // The end is a server timestamp, so the server's clock is subtracted and a wrong clock on the
    // device does not matter.
    startCountdown(label, end - serverTime(), {.format = detached(format)});
}

void ActivitySevenDay::showScore() {
    find<Label>("lab_liveTitle")->setText(lang(kScore, model().getCurScore()));
    std::vector<AwardBox> boxes;
    // The number of boxes built so far is the index of the next: 0 for the first, 1 for the
    // second. It picks the chest's look.
    for (const SevenGoalBox& box : model().getLiveAwardBoxList()) boxes.push_back(boxOf(box, boxes.size()));
    _boxes->show(model().getCurScore(), boxes);
}

void ActivitySevenDay::selectDay(int day) {
    // With day 3 running, a tap on day 4 only shows the tip, and _day stays as it was.
    if (day > model().getCurDay()) return TipsController::get().showTips(kDayNotOpen, day);
    // Stores the new day and compares the old one in one step; a tap on the day already chosen
    // redraws nothing.
    if (std::exchange(_day, day) == day) return;
    _days->refreshItems();
    showTabs();
}

void ActivitySevenDay::showDays() {
    const int count = static_cast<int>(model().getMission().size());
    // Each fill reads the day from the model by index instead of keeping a copy, so refreshItems()
    // shows changed data without new rows. This needs the number of days to stay the same, which
    // it does between full reports.
    _days->setRows(count, [this](Widget& cell, int index) { fillDay(cell, at(model().getMission(), index)); });
}

void ActivitySevenDay::fillDay(Widget& cell, const GoalMissionTypeVo& day) {
    const bool isLater = day.id > model().getCurDay();
    cell.find("wt_icon")->setPicture(PathUtil::getItemIconPath(day.icon));
    cell.find<Label>("lab_dayNum")->setText(lang(kDay, day.id, day.id));
    cell.find("wt_day")->setGray(isLater);
    cell.find("img_select")->setVisible(day.id == _day);
    // A day still to come gets no dot, even if it holds a free pack, because selectDay() would not
    // let the player in.
    UIUtil::setRedDocVisible(refOf(cell), !isLater && day.checkRedDoc());
    onClick(cell, [this, id = day.id] { selectDay(id); });
}

// The entries are not drawn here directly but through onChosen, so each choice of a tab goes the
// same way. For a day that the model does not have, the strip gets no tabs.
void ActivitySevenDay::showTabs() {
    const GoalMissionTypeVo* day = model().getMissionInfoByday(_day);
    const std::vector<GoalVo> tabs = day ? day->day_list : std::vector<GoalVo>();
    _tabs->show({.titles = mapped(tabs, [](const GoalVo& tab) { return lang(tab.name); }),
                 .onChosen = whileAlive([this](int) {
                     showEntries();
                     // Both lists go back to the top, whichever is visible, so a new tab does not
                     // open at the old scroll position.
                     for (const Ref<List>& list : {_tasks, _packs}) list->jumpToTop();
                 })});
    // Has to follow show(), since the dots are set for as many tabs as the strip then has.
    showTabDots();
}

void ActivitySevenDay::showTabDots() {
    const GoalMissionTypeVo* day = model().getMissionInfoByday(_day);
    // The strip's titles and the day's tabs share their order, so one index serves both. Without a
    // day the loop ends before its first step.
    for (int index = 0; day && index < _tabs->getCount(); ++index)
        _tabs->setRedDot(index, at(day->day_list, index).hasAward());
}

const GoalVo* ActivitySevenDay::getTab() const {
    const GoalMissionTypeVo* day = model().getMissionInfoByday(_day);
    // With no tab chosen the index is -1, which matches no tab and so gives null.
    return day ? tryAt(day->day_list, _tabs->getChosen().value_or(-1)) : nullptr;
}

void ActivitySevenDay::showEntries() {
    const GoalVo* tab = getTab();
    // The two lists exclude each other, and without a tab both are hidden. A tab with no tasks
    // counts as one of packs.
    _tasks->setVisible(tab && tab->isMission());
    _packs->setVisible(tab && !tab->isMission());
    if (!tab) return;
    if (tab->isMission()) {
        // Sorted as a copy, because the model is read-only here and its own order should not
        // depend on the display.
        ActivityGoals tasks = tab->task_list;
        sortGoals(tasks);
        return _tasks->setItems(std::move(tasks),
                                [this](Widget& row, const ActivityProgressVo& task) { fillTask(row, task); });
    }
    std::vector<GoalWelfareVo> packs = tab->buy_list;
    // The state's sort key comes first and the id breaks ties, so packs of equal state keep a
    // fixed order from one refresh to the next.
    std::ranges::sort(packs, {}, [](const GoalWelfareVo& pack) { return std::pair(goalSortKey(pack.state), pack.id); });
    _packs->setItems(std::move(packs), [this](Widget& row, const GoalWelfareVo& pack) { fillPack(row, pack); });
}

// The claim takes the day as it is now, not at the time of the tap, so it fits the task that the
// row shows. The activity id is read from the model at the tap.
void ActivitySevenDay::fillTask(Widget& row, const ActivityProgressVo& task) {
    showGoal(
        row,
        {.title = lang(task.name, task.max_progress),
         .count = GoalCount{task.cur_progress, task.max_progress},
         .awards = PropsController::createServerItemVos(task.award_list),
         .state = task.state,
         .onClaim = detached([day = _day, id = task.id] { controller().reqSevenGoalAward(model().getId(), day, id); }),
         .onGo = detached([link = task.getLinkID()] { LinkController::get().openView(link); })});
}

void ActivitySevenDay::fillPack(Widget& row, const GoalWelfareVo& pack) {
    row.find<Label>("lab_name")->setText(lang(pack.name));
    row.find<Label>("lab_limit")->setText(lang(kLimit, pack.num));
    showAwards(row.find("pgv_award"), PropsController::createServerItemVos(pack.item_list),
               {.isGray = pack.isArealyGet()});
    row.find<RichLabel>("rlab_price")->setText(lang(kWorth, diamonds(kPrice, pack.price)));
    // A discount of 0 marks a free pack, as in buy(), so the row says free instead of a price of
    // 0.
    row.find<RichLabel>("rlab_pay")
        ->setText(pack.discount > 0 ? diamonds(kPrice, pack.discount) : lang(CommonText::kFree));
    for (const char* name : {"rlab_price", "btn_buy"}) row.find(name)->setVisible(!pack.isArealyGet());
    row.find("lab_claimed")->setVisible(pack.isArealyGet());
    // Comes after the visibility is set, as the claimed label takes the place of the price and the
    // button.
    row.find("wt_state")->restack();
    // Holds its own copy of the pack, since the tap comes long after this call and the reference
    // may be gone by then.
    onClick(row.find("btn_buy"), [day = _day, pack] { buy(day, pack); });
}
