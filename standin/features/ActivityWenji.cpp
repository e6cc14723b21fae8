/*
 * Runs an event of staged tasks, boxes and targets, and mails the login awards a player has
 * chosen. A home is filled when first met and kept in WenjiState. Deeds move the tasks of open
 * stages, and claiming a finished task adds to the home's total, which is what reaches the
 * targets. Once all tasks of a stage are claimed, claiming its boxes opens the next stage. Each of
 * these changes ends in sendHome, which also counts the red dot anew.
 */
#include "package/activity/ActivityProtocol.h"
#include "package/activity/collection/ActivityCollectionProtocol.h"
#include "standin/features/Activity.h"
#include "standin/features/Days.h"
#include "standin/features/Kept.h"
#include "standin/features/Mail.h"

// The way home, with its tasks, boxes and buildings, and the choice of login awards.

namespace standin {
namespace {

using enum ITEM_AWARD_STATE;

using Home = SC_SEND_YUNYING_WEN_JI_BACK;

/// The same way in its two looks.
constexpr std::array kHomes{608, 667};
constexpr int kStages = 3, kTasks = 9, kTargets = 8;
constexpr Amount kPerTask = 10, kPerTarget = 45;
constexpr int kFirstKey = 101, kFirstTargetName = 1085051;

struct TaskKind {
    Deed deed{};
    int name = 0;
    Amount times = 0;
    int link = 0;
};
constexpr TaskKind kTaskKinds[] = {
    {Deed::Recruit, 1085041, 1, 61}, {Deed::ItemShop, 1085042, 1, 54}, {Deed::QuickFight, 1085043, 1, 24}};

struct WenjiState {
    std::map<int, Home> homes;
    std::map<int, SC_WENJI_LOGIN_INFO> logins;
    std::map<int, std::size_t> paidLogins;
};

// Task ids start at 1 and the kinds repeat every three: tasks 1, 4 and 7 are recruits, and task 9
// is a quick fight, as (9 - 1) % 3 = 2.
const TaskKind& kindOf(const WenjiTask& task) {
    return kTaskKinds[(task.taskId - 1) % std::size(kTaskKinds)];
}

/// One task of the first stage is left, and with it the second building is reached.
void fillHome(Home& home) {
    // Needs rise in steps of 45. The first target starts as claimed, since the eight done tasks
    // below already make 80; the ninth brings 90, the need of the second.
    for (int target = 1; target <= kTargets; ++target)
        home.targets.push_back(
            {target, TextId(kFirstTargetName + target - 1), kPerTarget * target, target == 1 ? 1 : 0});
    for (int stage = 1; stage <= kStages; ++stage) {
        home.stages.push_back({kFirstKey + stage - 1, stage == 1 ? 1 : 0, {}});
        // Two boxes share each stage number, and claimBox pays them together: stage 2 holds 200
        // diamonds and two of 11102.
        home.boxes.push_back({stage, 0, kDiamondTid, Amount{100} * stage});
        home.boxes.push_back({stage, 0, 11102, stage});
        for (int id = 1; id <= kTasks; ++id) {
            WenjiTask task{.keyIndex = kFirstKey + stage - 1, .taskId = id};
            const bool isDone = stage == 1 && id < kTasks;
            task.taskName = TextId(kindOf(task).name);
            task.maxPro = kindOf(task).times;
            task.curPro = isDone ? task.maxPro : 0;
            // Done tasks start as Got because their points are added right here; as CanGet they
            // would be added again by claimTask.
            task.taskState = isDone ? Got : NotGet;
            if (isDone) home.total += kPerTask;
            home.tasks.push_back(task);
        }
    }
}

Home* findHome(Session& session, int activityId) {
    return findValue(session.state<WenjiState>().homes, activityId);
}

// Task ids repeat in each stage, so only the key and the id together name one task.
WenjiTask* findTask(Home& home, int keyIndex, int taskId) {
    for (WenjiTask& task : home.tasks)
        if (task.keyIndex == keyIndex && task.taskId == taskId) return &task;
    return nullptr;
}

void sendHome(Session& session, const Home& home) {
    session.send(home);
    // A target's state tells only unclaimed from claimed, so whether it is reached is worked out
    // from the total. The test in claimTarget is the same, and the two must agree, or the red dot
    // would count what can't be claimed.
    const auto canClaim = [&home](const WenjiTarget& target) {
        return target.targetState == 0 && target.targetNeed <= home.total;
    };
    const auto claimable =
        std::ranges::count(home.tasks, CanGet, &WenjiTask::taskState) + std::ranges::count_if(home.targets, canClaim);
    setRedCount(session, home.activityId, static_cast<int>(claimable));
}

// Serves both the preview and the payment, so the two stay equal. Task 9 gives 90 diamonds.
ItemCounts awardOfTask(int taskId) {
    return {{kDiamondTid, Amount{10} * taskId}, {11003, 2}};
}

ItemCounts awardOfTarget(int targetId) {
    return {{kDiamondTid, Amount{50} * targetId}, {11102, 1}};
}

void claimTask(Session& session, const CS_GET_WEN_JI_TASK_AWARD& request) {
    Home* home = findHome(session, request.activityId);
    WenjiTask* task = home ? findTask(*home, request.keyIndex, request.taskId) : nullptr;
    if (!task || task->taskState != CanGet) return;
    task->taskState = Got;
    // The total must be raised before sendHome counts, as these points may reach a target: 80
    // becomes 90, the need of the second.
    home->total += kPerTask;
    sendHome(session, *home);
    payAward(session, awardOfTask(task->taskId));
}

void claimTarget(Session& session, const CS_GET_WEN_JI_TARGET_AWARD& request) {
    Home* home = findHome(session, request.activityId);
    WenjiTarget* target = home ? findBy(home->targets, &WenjiTarget::targetId, request.targetId) : nullptr;
    if (!target || target->targetState != 0 || target->targetNeed > home->total) return;
    target->targetState = 1;
    sendHome(session, *home);
    payAward(session, awardOfTarget(target->targetId));
}

/// The next stage opens with the box.
void claimBox(Session& session, const CS_GET_WEN_JI_BOX_AWARD& request) {
    Home* home = findHome(session, request.activityId);
    // The request counts stages from 1 and the list from 0. That is why request.stage itself is
    // the index of the next stage further down; after the last stage there is none to open.
    WenjiServerStage* stage = home ? tryAt(home->stages, request.stage - 1) : nullptr;
    if (!stage) return;
    for (const WenjiTask& task : home->tasks)
        if (task.keyIndex == stage->keyIndex && task.taskState != Got) return;
    ItemCounts award;
    for (WenjiServerBox& box : home->boxes) {
        if (box.stage != request.stage || box.state != 0) continue;
        box.state = 1;
        award.push_back({box.tid, box.num});
    }
    // Nothing is gathered when the boxes were claimed before, and leaving here keeps a second
    // claim from paying or sending.
    if (award.empty()) return;
    if (WenjiServerStage* next = tryAt(home->stages, request.stage)) next->tabState = 1;
    sendHome(session, *home);
    payAward(session, award);
}

void chooseAwards(Session& session, const CS_WENJI_SELECT_LOGIN_AWARD& request) {
    SC_WENJI_LOGIN_INFO* login = findValue(session.state<WenjiState>().logins, request.activityId);
    // The choice is made once: a flag of 1 refuses another and lets beginDay start paying.
    if (!login || login->flag != 0) return;
    login->flag = 1;
    for (WenjiLoginAward& award : login->awardList) award.state = contains(request.awardIds, award.id) ? 1 : 0;
    session.send(SC_WENJI_SELECT_LOGIN_AWARD{request.activityId, kSuccess});
}

/// One of the chosen awards a day.
void beginDay(Session& session) {
    for (auto& [activityId, login] : session.state<WenjiState>().logins) {
        if (login.flag == 0) continue;
        // The count goes on past the last award, where tryAt finds nothing: with 3 chosen, three
        // new days bring mail and the fourth none. Awards come in the order of awardList, not of
        // the request.
        std::size_t& paid = session.state<WenjiState>().paidLogins[activityId];
        const auto chosen = filtered(login.awardList, [](const WenjiLoginAward& award) { return award.state == 1; });
        if (const WenjiLoginAward* award = tryAt(chosen, paid++))
            sendMail(session, "Today's treasure", "My lord, this is what you have chosen for today.",
                     {{award->tid, award->num}});
    }
}

void countDeeds(Session& session, Deed deed, Amount times) {
    for (auto& [activityId, home] : session.state<WenjiState>().homes) {
        bool hasMoved = false;
        for (WenjiTask& task : home.tasks) {
            // Every task needs a stage with its key, as the result of findBy is used unchecked;
            // fillHome adds both together. One deed moves all matching tasks of an open stage, so
            // a recruit counts for 1, 4 and 7 at once.
            const bool isOpen = findBy(home.stages, &WenjiServerStage::keyIndex, task.keyIndex)->tabState == 1;
            if (!isOpen || task.taskState != NotGet || kindOf(task).deed != deed) continue;
            // The cap lets the equality test below hold even when more deeds come than are needed.
            task.curPro = std::min(task.curPro + times, task.maxPro);
            if (task.curPro == task.maxPro) task.taskState = CanGet;
            hasMoved = true;
        }
        if (hasMoved) sendHome(session, home);
    }
}

}  // namespace

void registerActivityWenji(Script& script) {
    // Stands before keepEach, as a home is filled only while it is not in the state; one already
    // kept must not get its tasks twice.
    script.amend<Home>([](Session& session, Home& home) {
        if (!findHome(session, home.activityId)) fillHome(home);
    });
    keepEach(script, &Home::activityId, &WenjiState::homes);
    keepEach(script, &SC_WENJI_LOGIN_INFO::activityId, &WenjiState::logins);
    onNewDay<&beginDay>(script);
    script.onDeed(countDeeds);
    for (const int home : kHomes) countFromEntry(script, home);
    script.on<CS_WEN_JI_TASK_AWARD_INFO>([](Session& session, const CS_WEN_JI_TASK_AWARD_INFO& request) {
        Home* home = findHome(session, request.activityId);
        const WenjiTask* task = home ? findTask(*home, request.keyIndex, request.taskId) : nullptr;
        if (task)
            session.send(SC_WEN_JI_TASK_AWARD_INFO{.activityId = request.activityId,
                                                   .keyIndex = request.keyIndex,
                                                   .taskId = request.taskId,
                                                   .itemList = awardOfTask(request.taskId),
                                                   .jumpId = kindOf(*task).link});
    });
    script.on<CS_WEN_JI_TARGET_AWARD_INFO>([](Session& session, const CS_WEN_JI_TARGET_AWARD_INFO& request) {
        session.send(
            SC_WEN_JI_TARGET_AWARD_INFO{request.activityId, request.targetId, awardOfTarget(request.targetId)});
    });
    script.on<CS_GET_WEN_JI_TASK_AWARD>(claimTask);
    script.on<CS_GET_WEN_JI_TARGET_AWARD>(claimTarget);
    script.on<CS_GET_WEN_JI_BOX_AWARD>(claimBox);
    script.on<CS_WENJI_SELECT_LOGIN_AWARD>(chooseAwards);
}

}  // namespace standin
