/*
 * Keeps what the server has told of the war and derives from it the texts and red dots that the
 * screens show. The pushed packet sets the stage and its end, and the details that follow fill in
 * sign-up, opponent, route and start times. Each parser and updater stores first and fires its
 * events last, so that listeners find the new state. Reminders, bets and tasks arrive separately
 * and meet in `getDorAduzeRed`.
 */
#include "package/doraduze/model/DorAduzeModel.h"

#include "core/base/EventBus.h"
#include "core/config/Lang.h"
#include "core/utils/TimeUtil.h"
#include "package/doraduze/DorAduzeEvents.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/global/KingData.h"
#include "package/login/LoginController.h"
#include "package/login/model/LoginModel.h"
#include "package/mainUI/MainUIEvents.h"
#include "package/task/TaskController.h"
#include "package/task/model/TaskModel.h"

using namespace DorAduzeDefine;

namespace {

constexpr TextId kServerName{52119}, kNoRealServer{52084};
constexpr TextId kMarchEndsIn{52124}, kFightingFor{52125};

// Sign-up, route and stage details all bear on the red dot, so both events go out together.
void announceInfo(const DorAduzeInfoChange& change) {
    fireGlobalEvent(Event::Update_DorAduze_Info, change);
    fireGlobalEvent(Event::Update_DorAduze_Red);
}

}  // namespace

void DorAduzeModel::parseDorAduzeServerData(const SC_PUSH_HZ_STAGE& packet) {
    // Compared before the stage is overwritten below. A repeated push of the same stage leaves its
    // start time alone.
    if (!_war.is(packet.stage)) {
        // A new stage has just begun; its details say when exactly. The clocks do not wait for them.
        if (packet.stage == Stage::March) _war.marchStartTime = serverTime();
        if (packet.stage == Stage::Battle) _war.battleStartTime = serverTime();
    }
    _war.stage = packet.stage;
    _war.timestamp = packet.timestamp;
    fireGlobalEvent(Event::Update_DorAduze_Stage);
    fireGlobalEvent(Event::MainUI_Update_Func);
}

void DorAduzeModel::parseDorAduzeScheduleData(const SC_GET_HZ_STAGE& packet) {
    _schedule = packet;
    fireGlobalEvent(Event::Update_DorAduze_Schedule);
}

void DorAduzeModel::updateSignUpStageInfo(const SC_GET_HZ_SIGN_UP_STAGE_INFO& packet) {
    // Only 1 counts as signed up. The stage itself is not set here, as the push alone moves it.
    _war.isSign = packet.is_sign == 1;
    announceInfo({Stage::Sign});
}

void DorAduzeModel::updateMatchStageInfo(const SC_GET_HZ_MATCH_STAGE_INFO& packet) {
    _war.isSign = packet.is_sign == 1;
    announceInfo({Stage::Match});
}

void DorAduzeModel::updatePrepareStageInfo(const SC_GET_HZ_PREPARE_STAGE_INFO& packet) {
    _war.isSign = packet.is_sign == 1;
    _war.vsServerId = packet.vs_server_id;
    _war.joinTeamId = packet.join_team_id;
    announceInfo({Stage::Prepare});
}

void DorAduzeModel::updateMarchStageInfo(const SC_GET_HZ_MARCH_STAGE_INFO& packet) {
    _war.isSign = packet.is_sign == 1;
    // Replaces the time guessed when the stage was pushed.
    _war.marchStartTime = packet.start_time;
    _war.vsServerId = packet.vs_server_id;
    _war.joinTeamId = packet.join_team_id;
    announceInfo({Stage::March});
}

void DorAduzeModel::updateBattleStageInfo(const SC_GET_HZ_BATTLE_STAGE_INFO& packet) {
    _war.isSign = packet.is_sign == 1;
    _war.battleStartTime = packet.start_time;
    _war.vsServerId = packet.vs_server_id;
    _war.joinTeamId = packet.join_team_id;
    DorAduzeInfoChange change{Stage::Battle};
    // Keyed by route, so listeners need not rely on the packet's order. If a route came twice, the
    // later entry would stand.
    for (const DorAduzeTroopBattleInfoVo& route : packet.battle_list) change.battle_list[route.team_id] = route;
    announceInfo(change);
}

void DorAduzeModel::updateRedList(const std::vector<RedId>& ids) {
    // Nothing is removed here; a reminder goes only through `updateRed`. An id that is already set
    // changes nothing.
    _reds.insert(ids.begin(), ids.end());
    fireGlobalEvent(Event::Update_DorAduze_RedList);
    fireGlobalEvent(Event::Update_DorAduze_Red);
}

void DorAduzeModel::updateRed(RedId id, bool isSet) {
    if (isSet)
        _reds.insert(id);
    else
        _reds.erase(id);
    // Fired even when the reminder was already as asked.
    fireGlobalEvent(Event::Update_DorAduze_RedList);
    fireGlobalEvent(Event::Update_DorAduze_Red);
}

void DorAduzeModel::updateGuessStage(const SC_UPDATE_HZ_GUESS_STAGE& packet) {
    _guess = packet;
    // The red dot depends on whether bets are open, so a new guess stage may light or clear it.
    fireGlobalEvent(Event::Update_DorAduze_Red);
}

void DorAduzeModel::updateGuessPlayer(const SC_GET_HZ_MY_GUESS_COIN& packet) {
    _coins = packet;
    fireGlobalEvent(Event::Update_DorAduze_Red);
}

int DorAduzeModel::getServerId() const {
    return KingData::get().getServerId();
}

std::string DorAduzeModel::getServerName(int serverId) const {
    return lang(kServerName, LoginController::get().getModel().getServerZone(serverId));
}

std::string DorAduzeModel::getVsServerName(int serverId) const {
    return serverId == FAKE_VS_SERVERID ? lang(kNoRealServer) : getServerName(serverId);
}

std::string DorAduzeModel::getUITimeStr() const {
    const auto timeText = [](TextId text, Seconds time) {
        // The local clock may pass the end before the next stage is pushed: an end at 1000 read at
        // 1003 gives -3, shown as 0.
        return lang(text, TimeUtil::getUITimeStr(std::max<Seconds>(time, 0)));
    };
    switch (_war.stage) {
        // The march counts down to its end, while the battle counts up from its start.
        case Stage::March: return timeText(kMarchEndsIn, _war.timestamp - serverTime());
        case Stage::Battle: return timeText(kFightingFor, serverTime() - _war.battleStartTime);
        default: return "";
    }
}

bool DorAduzeModel::getDorAduzeRed() const {
    // Comes first, so a player who has not unlocked the war sees no dot, whatever else is waiting.
    if (!FuncOpenController::get().isFuncOpen(Func_ID_DorAduze)) return false;
    // Goes by the flag from the stage details, not by the `No_Sign` reminder.
    if (_war.is(Stage::Sign) && !_war.isSign) return true;
    if (getFormationRed() || getHaveTripsAward()) return true;
    // Not tied to a stage, so a finished achievement lights the dot outside the war too.
    if (TaskController::get().getModel().hasTaskCanCommit(TaskType::DorAduzeAchievement)) return true;
    // Until the server tells of the bet, the player counts as having one, which keeps the dot from
    // flashing up too early.
    return _war.is(Stage::Battle) && getIsGuessState() && !getIsHaveGuessPlayer();
}
