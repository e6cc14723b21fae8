/*
 * Runs a course of season goals on the tasks of one type and group. A goal's first award comes
 * with its task, the second from a table row once the course is bought. The session's DanCourse
 * holds the purchase and the claimed second awards, while progress is worked out from the season's
 * deeds. Claims, the purchase and the renewal all call sendDanCourse, which reports the whole
 * course anew.
 */
#include <set>

#include "package/task/TaskTables.h"
#include "package/uncommonstep/DanTables.h"
#include "package/uncommonstep/UncommonStepProtocol.h"
#include "standin/Server.h"
#include "standin/Tables.h"
#include "standin/features/Activity.h"
#include "standin/features/Bag.h"
#include "standin/features/Task.h"
#include "standin/features/UncommonStep.h"

// The course of a ranked season: its goals are tasks, and whoever buys it has a second award for each.

namespace standin {
namespace {

constexpr int kPayId = 8801, kPrice = 6800, kGroup = 1, kGoals = 1;

struct DanCourse {
    bool isBought = false;
    /// The goals whose paid awards were claimed.
    std::set<int> claimed;
};

// The claimed goals come first, or they would show as CanGet again. Any state but Incomplete will
// do, so a goal whose task award was taken before the purchase still has its second award to give.
ITEM_AWARD_STATE paidState(const DanCourse& course, const TaskVo& goal) {
    using enum ITEM_AWARD_STATE;
    if (course.claimed.contains(goal.task_id)) return Got;
    return course.isBought && goal.state != TaskState::Incomplete ? CanGet : NotGet;
}

void claimAll(Session& session, const CS_GET_DAN_COURSE_AWARD&) {
    DanCourse& course = session.state<DanCourse>();
    ItemCounts awards;
    // The tasks' own awards are collected first, the paid ones join them below, and all go out in
    // one payment.
    addItems(awards, commitTasks(session, TaskType::UncommonHistory, kGoals));
    const DanCourseCfg& row = *findRow<ConfigManager::getDanCourseCfg>(kGroup);
    for (const TaskVo& goal : specificTasks(session, TaskType::UncommonHistory, kGoals)) {
        if (paidState(course, goal) != ITEM_AWARD_STATE::CanGet) continue;
        course.claimed.insert(goal.task_id);
        addItems(awards, row.unlock_award.at(goal.task_id).awards);
    }
    sendDanCourse(session);
    if (!awards.empty()) payAward(session, awards);
}

// False for any other pay id, and then nothing has changed.
bool deliver(Session& session, const Payment& payment) {
    if (payment.payId != kPayId) return false;
    session.state<DanCourse>().isBought = true;
    sendDanCourse(session);
    payAward(session, findRow<ConfigManager::getDanCourseCfg>(kGroup)->purchase_award);
    return true;
}

}  // namespace

std::map<int, Amount> seasonTaskProgress(Session& session) {
    enum { kWins = kGoals, kFights, kPromotions };
    const SeasonDeeds deeds = seasonDeeds(session);
    // A row's sub_type picks its count: 1 the wins, 2 the fights, 3 the promotions. For any other
    // number at() throws, so a new kind of goal needs an entry here.
    const std::map<int, Amount> counts{{kWins, deeds.wins}, {kFights, deeds.fights}, {kPromotions, deeds.promotions}};
    std::map<int, Amount> progress;
    for (const auto& [id, row] : allRows<ConfigManager::getTaskCfg>())
        if (row.type == TaskType::UncommonHistory) progress[id] = counts.at(row.sub_type);
    return progress;
}

void sendDanCourse(Session& session) {
    const DanCourse& course = session.state<DanCourse>();
    SC_GET_DAN_COURSE_INFO info{.is_bought = course.isBought,
                                .pay_id = kPayId,
                                .pay_price = kPrice,
                                .buy_group = kGroup,
                                .win_count = seasonDeeds(session).wins,
                                .end_time = seasonEnd(session)};
    for (const TaskVo& goal : specificTasks(session, TaskType::UncommonHistory, kGoals))
        info.award_list.push_back({goal.task_id, paidState(course, goal)});
    session.send(info);
}

void renewDanCourse(Session& session) {
    // Purchase and claims end with the season. The message goes last, so that it shows the emptied
    // course and the renewed tasks.
    session.state<DanCourse>() = {};
    renewTasks(session, TaskType::UncommonHistory);
    sendDanCourse(session);
}

void registerDanCourse(Script& script) {
    script.on<CS_GET_DAN_COURSE_INFO>([](Session& session, const auto&) { sendDanCourse(session); });
    script.on<CS_GET_DAN_COURSE_AWARD>(&claimAll);
    addPayGoods(script, kPayId, kPrice);
    script.onPaid(&deliver);
}

}  // namespace standin
