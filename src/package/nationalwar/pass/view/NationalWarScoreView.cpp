/*
 * Shows the season pass in two forms. The plain one draws its head and its level rows from the
 * pass model, asks the server for a new list on opening and redraws on events. Its buttons check
 * the model before they open a purchase screen or send a claim. The second form derives from it,
 * extends the head, replaces the event handlers and splits the content into a page of levels and a
 * page of tasks, of which it redraws just the chosen one.
 */
#include "package/nationalwar/pass/view/NationalWarScoreView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/Common.h"
#include "package/common/CommonTexts.h"
#include "package/common/HelpButton.h"
#include "package/common/PassLevel.h"
#include "package/common/ScreenPlacement.h"
#include "package/nationalwar/NationalWarController.h"
#include "package/nationalwar/NationalWarEvents.h"
#include "package/nationalwar/model/NationalWarModel.h"
#include "package/nationalwar/pass/NationalWarPassController.h"
#include "package/nationalwar/pass/NationalWarPassEvents.h"
#include "package/nationalwar/pass/model/NationalWarPassModel.h"
#include "package/props/PropsController.h"
#include "package/tips/TipsController.h"
#include "platform/qx/StateContainer.h"

namespace {

constexpr TextId kHelp{600609}, kEnded{600401}, kNotOpen{600402};
constexpr TextId kOnlyAfterTheWar{600811}, kHighestLevel{600812}, kNothingToClaim{600422};
constexpr int kPointTid = 53;
constexpr double kNotch = 30;
/// Those of the tasks, in the order of their tabs.
constexpr std::array kTaskGroups{1, 5, 0};

NationalWarPassController& pass() {
    return NationalWarPassController::get();
}

const NationalWarPassModel& model() {
    return pass().getModel();
}

NationalWarController& war() {
    return NationalWarController::get();
}

void tell(TextId text) {
    TipsController::get().showTips(text);
}

ItemVos awardsOf(const NationalPassLevelCfg& level, int side) {
    // Side 0 is the free award, side 1 the paid one. A level without an entry for the side gives
    // an empty list.
    const NationalAwardCfg* award = tryAt(level.reward, side);
    return award ? PropsController::createBaseItemVos(award->reward) : ItemVos();
}

// Joins a row of the task table with the player's record of it. The state is cast unchanged, so
// ITEM_AWARD_STATE has to number its values as the server does. The claim captures the id alone
// and so doesn't depend on the record staying alive.
PassTask describe(const NationalPassTaskCfg& task, const NationalWarTaskVo& record) {
    const std::string target = Common::getMoneyUnit(task.value);
    return {{.title = lang(task.title),
             .awards = PropsController::createBaseItemVos({{kPointTid, task.integral}}),
             .state = static_cast<ITEM_AWARD_STATE>(record.state),
             .onClaim = detached([id = record.id] { pass().reqNationalTaskAward(id); }),
             .waiting = lang(CommonText::kClaim)},
            lang(task.name, target, Common::getMoneyUnit(record.value), target)};
}

}  // namespace

void NationalWarScoreView::bindAllEvents() {
    bindHelpButton(find("btn_tip"), kHelp);
    onClick("btn_unlock", &NationalWarScoreView::buyPass);
    onClick("btn_buyLv", &buyLevels);
    onClick("btn_reward", &claimAll);
}

void NationalWarScoreView::addAllGlobalEventHandler() {
    // The server list counts here because the score of the player's server is part of the pass
    // score in version 0.
    addGlobalEventHandlers(&NationalWarScoreView::refreshInfo, Event::NationalWar_UpdateServerList,
                           Event::NationalWar_UpdateScoreList);
}

void NationalWarScoreView::setUp() {
    startBelowNotch(*find("wt_top"), kNotch);
}

void NationalWarScoreView::active() {
    // Draws at once what the model holds. The requested list arrives later through
    // updateScoreReward, whose event redraws the screen.
    refreshInfo();
    pass().reqAchievementRewardList();
}

void NationalWarScoreView::refreshInfo() {
    showHead();
    showLevels();
}

void NationalWarScoreView::showHead() {
    const std::vector<NationalPassLevelCfg>& levels = model().getLevels();
    const int level = model().getPassLevel();
    // The level reached is also the index of the next row, as rows count from 0. At the top the
    // last row stays: level 50 of 50 reads index 49.
    const NationalPassLevelCfg next = atOr(levels, std::min<int>(level, std::ssize(levels) - 1));
    showPassProgress(*find("wt_head"), level, model().getPassScore(), next.achievement);
    // The two buttons exclude each other: levels are offered only to those who have the pass.
    find("btn_unlock")->setVisible(!model().getIsPay());
    find("btn_buyLv")->setVisible(model().getIsPay());
    find("wt_head")->restack();
}

void NationalWarScoreView::showLevels() {
    const int count = static_cast<int>(model().getLevels().size());
    const auto list = find<List>("pgv_award");
    list->setRows(count, [](Widget& row, int index) { fillLevel(row, index + 1); });
    // The first that is still to be reached.
    if (count > 0) list->scrollToItem(std::min(model().getPassLevel(), count - 1));
    find("btn_reward")->setGray(!model().getHaveScoreReward());
}

// The level counts from 1 and has to lie within the table. Its record can be missing, and then
// neither side is shown as claimed.
void NationalWarScoreView::fillLevel(Widget& row, int level) {
    const NationalPassLevelCfg& cfg = at(model().getLevels(), level - 1);
    const NationalWarScoreVo* record = model().getScoreVo(level);
    const bool isReached = level <= model().getPassLevel(), isPaid = model().getIsPay();
    // Reaching a level unlocks both sides, paid or not. At pass level 5 without the pass, level 3
    // has isOffered set, and its paid side can't count as claimed.
    showPassLevel(row, {.caption = toText(level),
                        .isReached = isReached,
                        .free = {.awards = awardsOf(cfg, 0),
                                 .isLocked = !isReached,
                                 .isClaimed = isReached && record && record->getIsReceive1()},
                        .paid = {.awards = awardsOf(cfg, 1),
                                 .isLocked = !isReached,
                                 .isClaimed = isReached && isPaid && record && record->getIsReceive2()},
                        .isOffered = isReached && !isPaid});
}

TextId NationalWarScoreView::refusePass() const {
    // Asked first, since whatever is neither unopened nor running gets kEnded below.
    if (war().getModel().getIsNotOpen()) return kNotOpen;
    return war().getModel().getIsOpening() ? TextId{} : kEnded;
}

void NationalWarScoreView::buyPass() {
    if (const TextId refusal = refusePass()) return tell(refusal);
    if (!model().getIsPay()) pass().openNationalWarScoreBuyView();
}

void NationalWarScoreView::buyLevels() {
    if (!war().getModel().getIsEnd()) return tell(kOnlyAfterTheWar);
    // Keeps the purchase screen from opening with nothing to sell: 50 of 50 is turned away, and so
    // is 0 of 0 between seasons.
    if (model().getPassLevel() >= std::ssize(model().getLevels())) return tell(kHighestLevel);
    pass().openNationalWarScoreBuyLvView();
}

void NationalWarScoreView::claimAll() {
    // With nothing to claim the player gets a notice, and no request is sent.
    if (!model().getHaveScoreReward()) return tell(kNothingToClaim);
    pass().reqAchievementReward();
}

// Replaces the base handlers instead of adding to them, since refreshInfo would redraw the levels
// even while the tasks are chosen.
void NationalWarScoreView2::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::NationalWar_UpdateServerList, &NationalWarScoreView2::showHead);
    addGlobalEventHandler(Event::NationalWar_UpdateScoreList, &NationalWarScoreView2::onPassList);
    // The war's own update is handled as well, because the red dot of the tasks depends on whether
    // the war is running.
    addGlobalEventHandlers(&NationalWarScoreView2::onTasks, Event::NatioinalWar_Task_Update,
                           Event::NationalWar_UpdateInfo);
}

// Leaves out the base version, which draws the levels whatever the page. Here acceptsPage decides
// whether a tab may open, and showPage fills it.
void NationalWarScoreView2::active() {
    _tabs->show({.sound = CommonSound::kTab,
                 .accepts = detached(&acceptsPage),
                 .onChosen = whileAlive([this](int page) { showPage(page); })});
    showHead();
    pass().reqAchievementRewardList();
}

void NationalWarScoreView2::showHead() {
    NationalWarScoreView::showHead();
    find("img_pic")->setPicture(PathUtil::getPngPath(model().getIsPay() ? "nationalwar/national_score_topBg2"
                                                                        : "nationalwar/national_score_topBg"));
    // Both dots are renewed with the head, which each handler of this view refreshes, so the tab
    // that isn't chosen stays up to date too.
    _tabs->setRedDot(Levels, model().getHaveScoreReward());
    _tabs->setRedDot(Tasks, model().getHaveTaskReward());
}

/// It is on sale after the war, too.
TextId NationalWarScoreView2::refusePass() const {
    return war().getModel().getIsNotOpen() ? kNotOpen : TextId{};
}

bool NationalWarScoreView2::acceptsPage(int page) {
    // Only the tasks close with the war; the levels can still be opened.
    const bool isOver = page == Tasks && war().getModel().getIsEnd();
    if (isOver) tell(kEnded);
    return !isOver;
}

void NationalWarScoreView2::onPassList() {
    showHead();
    if (_tabs->getChosen() == Levels) showLevels();
}

void NationalWarScoreView2::onTasks() {
    showHead();
    if (_tabs->getChosen() == Tasks) showTasks();
}

void NationalWarScoreView2::showPage(int page) {
    // The tab's number serves as the container's state, so Page and the states have to keep the
    // same order.
    find<StateContainer>("sc_content")->setState(page);
    page == Levels ? showLevels() : showTasks();
}

void NationalWarScoreView2::showTasks() {
    const auto season = war().getModel().getSeasonCfg();
    std::vector<PassTaskList> lists;
    for (const int group : kTaskGroups) {
        PassTaskList& list = lists.emplace_back();
        // The list has just been added, so the size is the group's number counted from 1: the
        // first asks for time 1, the third for time 3.
        list.resetTime = model().getTaskTimeByIndex(static_cast<int>(lists.size()));
        // An id is one above its index in the table. Without a season the loop doesn't run, and
        // three empty lists are shown.
        for (int id = 1; season && id <= std::ssize(season->task); ++id) {
            const NationalPassTaskCfg& task = season->task[id - 1];
            const NationalWarTaskVo* record = model().getTaskVoById(id);
            // A task that has no record from the server yet is left out.
            if (task.day == group && record) list.tasks.push_back(describe(task, *record));
        }
    }
    _tasks->show(std::move(lists));
}
