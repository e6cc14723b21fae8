/*
 * Opens one more award for each new day on which the player comes, both in the seven-day login
 * list and in each listed activity that is running. An award goes from NotGet to CanGet here, and
 * for the login list claimDay takes it on to Got and pays it.
 */
#include "package/activity/signin/ActivitySignInProtocol.h"
#include "package/activity/signin/SevenLoginTables.h"
#include "standin/Script.h"
#include "standin/Tables.h"
#include "standin/features/Activity.h"
#include "standin/features/Bag.h"
#include "standin/features/Days.h"
#include "standin/features/Kept.h"

namespace standin {
namespace {

/// Activities with a goal for each day on which the player comes.
constexpr std::array kSignInPages{10, 532, 687, 719};

struct SevenLoginState {
    SC_SEVEN_LOGIN days;
};

void claimDay(Session& session, const CS_SEVEN_LOGIN_AWARD& request) {
    SC_SEVEN_LOGIN& days = session.state<SevenLoginState>().days;
    SevenLoginDay* day = findBy(days.list, &SevenLoginDay::day, request.day);
    // Only an opened day that is still unclaimed passes, so an award is paid once.
    if (!day || day->status != ITEM_AWARD_STATE::CanGet) return;
    day->status = ITEM_AWARD_STATE::Got;
    session.send(days);
    // The row is used without a test, so the table must have one for each day in the list.
    payAward(session, findRow<ConfigManager::getLoginSevenDayCfg>(request.day)->awards);
}

void openSevenLogin(Session& session) {
    SC_SEVEN_LOGIN& days = session.state<SevenLoginState>().days;
    // Takes the first day still closed, whatever was claimed before: after Got, CanGet, NotGet,
    // NotGet the third opens and the second stays claimable. With none left nothing is sent.
    SevenLoginDay* next = findBy(days.list, &SevenLoginDay::status, ITEM_AWARD_STATE::NotGet);
    if (!next) return;
    next->status = ITEM_AWARD_STATE::CanGet;
    session.send(days);
}

void openNextGoal(Session& session, int activityId) {
    ActivityGoals* goals = isRunning(session, activityId) ? findGoals(session, activityId) : nullptr;
    ActivityProgressVo* next = goals ? findBy(*goals, &ActivityProgressVo::state, ITEM_AWARD_STATE::NotGet) : nullptr;
    if (!next) return;
    next->state = ITEM_AWARD_STATE::CanGet;
    sendGoals(session, activityId);
    // Exactly one goal has become claimable, so the count of red marks grows by one.
    setRedCount(session, activityId, redCount(session, activityId) + 1);
}

void beginDay(Session& session) {
    openSevenLogin(session);
    for (const int activityId : kSignInPages) openNextGoal(session, activityId);
}

}  // namespace

void registerSignIn(Script& script) {
    keep(script, &SevenLoginState::days);
    onNewDay<&beginDay>(script);
    script.on<CS_SEVEN_LOGIN_AWARD>(claimDay);
}

}  // namespace standin
