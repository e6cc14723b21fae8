/*
 * Keeps the server's account of the contest and answers whether it runs and whether it needs the
 * player's attention. Either packet creates the record if it is the first to come, and its event
 * is fired only after the record is filled, so listeners can read the new state at once.
 */
#include "package/beautybattle/model/BeautyBattleModel.h"

#include "base/Ranges.h"
#include "package/beautybattle/BeautyBattleEvents.h"

void BeautyBattleModel::parseBeautyBattleInfoMsg(const SC_BEAUTY_BATTLE_INFO& info) {
    makeData().info = info;
    fireGlobalEvent(Event::EventBeautyBattleDataInit);
}

void BeautyBattleModel::parseBeautyBattleAchievement(const SC_BEAUTY_BATTLE_ACHIEVEMENT& packet) {
    std::vector<ContestAchievement>& list = makeData().achievementList;
    list.clear();
    for (const ContestAchievementState& entry : packet.achievements) {
        // Rows of awards are counted from 1: the first entry finds an empty list and takes row 1.
        const int place = static_cast<int>(list.size()) + 1;
        list.push_back({entry.id, entry.state, entry.curPro, entry.maxPro, awardsOfRow(packet.awards, place)});
    }
    fireGlobalEvent(Event::EventBeautyBattleAchievementUpdate);
}

bool BeautyBattleModel::getBeautyBattleHasRed() const {
    // A finished contest shows no mark, even with a completed achievement still unclaimed.
    if (!_data || _data->info.stage == ContestStage::Finished) return false;
    const SC_BEAUTY_BATTLE_INFO& info = _data->info;
    const bool isAreaPhase = info.phase == ContestPhase::Areas;
    if (isAreaPhase && info.stage == ContestStage::Vote && info.voteTimes > 0) return true;
    // Fights count only in the fight stage of the areas, but in any unfinished stage of the final.
    const bool canFight = (isAreaPhase && info.stage == ContestStage::Fight) || info.phase == ContestPhase::Final;
    if (canFight && info.remaindTimes > 0) return true;
    return findBy(_data->achievementList, &ContestAchievement::state, TaskState::Completed) != nullptr;
}

bool BeautyBattleModel::isRunning() const {
    if (!_data) return false;
    const SC_BEAUTY_BATTLE_INFO& info = _data->info;
    return info.phase == ContestPhase::Areas ||
           (info.phase == ContestPhase::Final && info.stage != ContestStage::Finished);
}
