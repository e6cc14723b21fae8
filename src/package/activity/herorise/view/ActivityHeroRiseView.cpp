/*
 * Draws the hero-rise pass: a head with level and dates, a page of level awards and a page of
 * tasks. Opening it asks for the awards if they are unknown and starts the tabs, and from then on
 * the model's events and the tab choice lead back to showPage and showHead. The view stores no
 * pass data of its own but looks up the record at each redraw, so every drawing method has to cope
 * with a missing one or be called when it exists.
 */
#include "package/activity/herorise/view/ActivityHeroRiseView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/Common.h"
#include "core/utils/TimeUtil.h"
#include "package/activity/ActivityController.h"
#include "package/activity/herorise/ActivityHeroRiseController.h"
#include "package/activity/herorise/ActivityHeroRiseEvents.h"
#include "package/activity/herorise/model/ActivityHeroRiseModel.h"
#include "package/activity/herorise/model/ActivityHeroRiseVo.h"
#include "package/activity/model/ActivityModel.h"
#include "package/activity/view/GoalList.h"
#include "package/common/ButtonLook.h"
#include "package/common/CommonTexts.h"
#include "package/common/HelpButton.h"
#include "package/common/PassLevel.h"
#include "package/common/ScreenPlacement.h"
#include "package/props/PropsController.h"
#include "platform/qx/StateContainer.h"

namespace {

constexpr TextId kBuyPoints{48018}, kUnlock{48004}, kHelp{48024}, kRuns{25021};
/// Around the last level with awards of its own and the levels that each further award takes, and around those left.
constexpr TextId kBeyond{48128}, kBeyondLeft{48129};
constexpr ParamId<int> kLevelsBeyond{259};
constexpr double kScrollSeconds = 0.1, kNotch = 30;
constexpr RiseTasks kTaskLists[] = {RiseTasks::Day, RiseTasks::Week, RiseTasks::Month};

std::string beyondNote(int lastLevel, int level) {
    // At least 1, because the remainder below divides by it.
    const int step = std::max(ConfigManager::getSystemParam(kLevelsBeyond), 1);
    std::string note = lang(kBeyond, lastLevel, step);
    // With a last level of 50 and a step of 5, level 52 leaves 3 to go. Level 55 has just
    // completed a step, so it shows 5 again.
    if (level >= lastLevel) note += lang(kBeyondLeft, step - (level - lastLevel) % step);
    return lang(CommonText::kAlignCenter, note);
}

ItemVos awardsOf(const ActivityGoals& track, int level) {
    // Levels count from 1 and rows from 0. A track without a row for this level gives no awards.
    const ActivityProgressVo* row = tryAt(track, level - 1);
    return row ? PropsController::createServerItemVos(row->award_list) : ItemVos();
}

}  // namespace

void ActivityHeroRiseView::bindAllEvents() {
    bindHelpButton(find("btn_tip"), kHelp);
    onClick("btn_unlock", &ActivityHeroRiseView::openPurchase);
}

void ActivityHeroRiseView::addAllGlobalEventHandler() {
    // New awards redraw just the page; new progress also changes the head.
    addGlobalEventHandler(Event::HeroRiseAwardChange, &ActivityHeroRiseView::onAwardsChanged);
    addGlobalEventHandler(Event::HeroRiseTaskChange, &ActivityHeroRiseView::onProgress);
}

void ActivityHeroRiseView::setUp() {
    startBelowNotch(*find("wt_top"), kNotch);
}

void ActivityHeroRiseView::active(const ActivityHeroRiseArgs& args) {
    showActivity(ActivityDefine::ACTIVITY_ID_Rise);
    ActivityHeroRiseController& rise = ActivityHeroRiseController::get();
    // Once the awards are in the record they are not asked for again. The page is drawn without
    // them until onAwardsChanged brings them in.
    if (rise.getModel().getHeroRiseNeedReqAwardInfo(getActivityId())) rise.reqRisingAward(getActivityId());
    countToEnd(find<Label>("rlab_time"), whileAlive([this] { showHead(); }));
    // The strip counts from 0, so the Tasks tab, 2, starts as 1.
    _tabs->show({.start = static_cast<int>(args.tabIndex) - 1,
                 .sound = CommonSound::kTab,
                 .onChosen = whileAlive([this](int) { showPage(); })});
}

Ref<ActivityHeroRiseVo> ActivityHeroRiseView::getPass() const {
    return ActivityHeroRiseController::get().getModel().getHeroRiseVo(getActivityId());
}

void ActivityHeroRiseView::onAwardsChanged(const Ref<ActivityHeroRiseVo>& pass) {
    // The event goes to all listeners and may be about the pass of another activity.
    if (pass->getId() == getActivityId()) showPage();
}

void ActivityHeroRiseView::onProgress(const Ref<ActivityHeroRiseVo>& pass) {
    if (pass->getId() != getActivityId()) return;
    showPage();
    showHead();
}

void ActivityHeroRiseView::openPurchase() {
    const Ref<ActivityHeroRiseVo> pass = getPass();
    // A pass that is not yet known counts as not bought, so the offer of the high track opens.
    if (pass && pass->getIsBuy())
        Game().UI.openUI(UI::ActivityHeroRisePointView, getActivityId());
    else
        Game().UI.openUI(UI::ActivityHeroRiseUnlockView, getActivityId());
}

void ActivityHeroRiseView::showHead() {
    const Ref<ActivityHeroRiseVo> pass = getPass();
    const bool isBought = pass && pass->getIsBuy();
    // Without a record the head stands at level 0, with 0 of 1 points.
    showPassProgress(*find("wt_head"), pass ? pass->getLevel() : 0, pass ? pass->getExp() : 0,
                     pass ? pass->getMaxExp() : 1);
    find("img_curStep")->setPicture(isBought ? "heroRise_zhizun_pictxt.png" : "heroRise_wangze_pictxt.png");
    find("img_lvbg")->setPicture(isBought ? "heroRise_totalLevBg2.png" : "herorise_totallevbg.png");
    find("img_pic")->setPicture(PathUtil::getPngPath(isBought ? "heroRise_topBg2" : "heroRise_topBg1"));
    find("img_titleLock")->setVisible(!isBought);

    const auto button = find<Button>("btn_unlock");
    setButtonLook(*button, isBought ? ButtonLook::Red : ButtonLook::Gold);
    // The wording follows the same test as openPurchase, so the button names the popup it opens.
    button->setText(lang(isBought ? kBuyPoints : kUnlock));

    const ActivityModel& activities = ActivityController::get().getModel();
    const auto dateOf = [](Timestamp time) { return TimeUtil::getMDByTime11(time); };
    find<Label>("rlab_time")
        ->setText(lang(kRuns, dateOf(activities.getStartTimeById(getActivityId())),
                       dateOf(activities.getEndTimeById(getActivityId()))));
}

void ActivityHeroRiseView::showPage() {
    // No chosen tab counts as the first one.
    const int page = _tabs->getChosen().value_or(0);
    find<StateContainer>("sc_content")->setState(page);
    // The tasks also tell whether their tab has a dot.
    showTasks();
    // The page counts from 0 and RiseTab from 1. The awards are filled in just for their own page,
    // and choosing that tab draws them afresh.
    if (page + 1 == static_cast<int>(RiseTab::Awards)) showAwardList();
}

void ActivityHeroRiseView::showAwardList() {
    const Ref<ActivityHeroRiseVo> pass = getPass();
    // The high track sets the number of rows for both tracks. Without a pass, or before its awards
    // arrive, the list is emptied.
    const int count = pass ? static_cast<int>(pass->getHightAwardList().size()) : 0;
    _levels->setRows(count, [this](Widget& row, int index) { fillLevel(row, index + 1); });
    // Brings the player's level into view: level 7 scrolls to index 6, level 0 to the first row
    // and a level past the table to the last. A count above 0 also proves that the pass exists and
    // keeps the upper bound of the clamp from falling below the lower.
    if (count > 0) _levels->scrollToItem(std::clamp(pass->getLevel() - 1, 0, count - 1), kScrollSeconds);
}

void ActivityHeroRiseView::fillLevel(Widget& row, int level) const {
    // Not checked for null, because rows exist only when showAwardList has found a pass with
    // awards.
    const Ref<ActivityHeroRiseVo> pass = getPass();
    const int count = static_cast<int>(pass->getHightAwardList().size());
    // With 51 rows, row 51 is the last and stands for all levels beyond 50. It counts as reached
    // from level 51 on.
    const bool isLast = level == count, isReached = level <= pass->getLevel();
    // The last row is captioned 50+ in that case and is never marked as claimed, since its awards
    // keep coming. In other rows a reached level counts as claimed without a request, on the paid
    // track just for those who have bought it; for the rest, the paid awards of a reached level
    // are offered.
    showPassLevel(row, {.caption = isLast ? fmt::format("{}+", count - 1) : toText(level),
                        .isReached = isReached,
                        .free = {.awards = awardsOf(pass->getCommonAwardList(), level),
                                 .isLocked = !isReached,
                                 .isClaimed = isReached && !isLast},
                        .paid = {.awards = awardsOf(pass->getHightAwardList(), level),
                                 .isLocked = !isReached,
                                 .isClaimed = isReached && pass->getIsBuy() && !isLast},
                        .isOffered = isReached && !pass->getIsBuy(),
                        .note = isLast ? beyondNote(count - 1, pass->getLevel()) : ""});
}

void ActivityHeroRiseView::showTasks() {
    const Ref<ActivityHeroRiseVo> pass = getPass();
    // Sized for all three lists beforehand, so without a pass three empty ones are shown.
    std::vector<PassTaskList> lists(std::size(kTaskLists));
    for (std::size_t index = 0; pass && index < lists.size(); ++index) {
        // A copy, since sorting must not reorder the model's own list.
        ActivityGoals records = pass->getTaskList(kTaskLists[index]);
        sortGoals(records);
        lists[index] = {mapped(records, [&](const auto& record) { return describeTask(kTaskLists[index], record); }),
                        pass->getTaskTime(kTaskLists[index])};
    }
    _tasks->show(std::move(lists));
    // Comes after show, so that the dot reflects the tasks just handed over.
    _tabs->setRedDot(static_cast<int>(RiseTab::Tasks) - 1, _tasks->hasClaimable());
}

PassTask ActivityHeroRiseView::describeTask(RiseTasks list, const ActivityProgressVo& record) {
    const std::string target = Common::getMoneyUnit(record.max_progress);
    // Parameter 1 is the text id of the title; the record's name is the text id of the progress
    // line.
    Goal goal{.title = lang(TextId(static_cast<int>(record.getParamValue(1)))), .state = record.state};
    goal.awards = subTable(PropsController::createServerItemVos(record.award_list), 1, 1);
    // Captures plain values and not the view, so the claim does not depend on the view being
    // alive.
    goal.onClaim = detached([id = getActivityId(), list, task = record.id] {
        ActivityHeroRiseController::get().reqRisingTaskAward(id, list, task);
    });
    // Follows the task through the view, so it is tied to its life. The record is copied because
    // the list it comes from is local to showTasks.
    goal.onGo = whileAlive([this, record] { follow(record); });
    // The text takes the target twice, around the current amount: 3 of 10 passes 10, 3, 10.
    return {std::move(goal), lang(record.name, target, Common::getMoneyUnit(record.cur_progress), target)};
}
