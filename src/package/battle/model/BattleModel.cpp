/*
 * Keeps the battle records made from the server's headers, along with the settings around them,
 * such as round limits, music, backgrounds and double speed. parseBattleServerData decides whether
 * a header continues the record of its type or starts a new one. _battles owns the current record
 * per type, while _allRecords only watches records, so that clearAllBattleData can also abandon
 * those held elsewhere.
 */
#include "package/battle/model/BattleModel.h"

#include "base/Ranges.h"
#include "core/config/ConfigManager.h"
#include "package/battle/BattleController.h"
#include "package/battle/BattleEvents.h"
#include "package/battle/BattleTables.h"
#include "package/battle/model/vo/OneBattleDataVo.h"
#include "package/excursion/ExcursionController.h"
#include "package/excursion/ExcursionTables.h"
#include "package/excursion/model/ExcursionModel.h"
#include "package/global/KingData.h"
#include "package/uncommonstep/UncommonStepController.h"
#include "package/uncommonstep/model/UncommonStepModel.h"
#include "platform/device/KeyValueStore.h"

namespace {

constexpr ParamId<double> kRoundBlank{240};

// The player's id is part of the key, so each player on the device has a speed setting of their
// own.
std::string speedKey() {
    return KingData::get().getPlayerId().value + BattleDefine::SPEED_X2;
}

// A type without a row gets the defaults of BattleRoundCfg, such as a limit of 30 rounds.
BattleRoundCfg roundsOf(BATTLE_TYPE type) {
    const auto row = ConfigManager::getBattleRoundCfg(static_cast<int>(type));
    return row ? *row : BattleRoundCfg{};
}

}  // namespace

Ref<OneBattleDataVo> BattleModel::parseBattleServerData(SC_BATTLE header) {
    const BATTLE_TYPE type = header.battleType;
    const bool isLive =
        header.isResend != BattleResend::Replay && !BattleDefine::getTraits(type).has(BattleTraits::Compare);
    // The black dragon trial is played from stored fights, yet has an award.
    const bool isStored = isLive || type == BATTLE_TYPE::ActivityBlackDragonTrial;

    Ref<OneBattleDataVo> battle = getBattleDataVo(type);
    // Only a live header may continue a record, and only while that record has a wave in battle.
    // Replays and Compare types always get a new one.
    if (!isLive || !battle || !battle->getWaveIsBattling()) {
        // An unseen record that went on playing would claim the award of the one that replaces it.
        if (battle && isLive && BattleController::get().getIsShowBattleData() != battle) battle->stopBattle();
        battle = make<OneBattleDataVo>();
    }
    // Other records that are not live stay out of the map, so watching a replay does not displace
    // the type's current battle.
    if (isStored) _battles[type] = battle;
    _recentBattleVo = battle;
    battle->parseServerData(std::move(header));
    return battle;
}

Ref<OneBattleDataVo> BattleModel::getBattleDataVo(BATTLE_TYPE type) const {
    return getOr(_battles, type);
}

void BattleModel::trackRecord(const Ref<OneBattleDataVo>& battle) {
    // Removes the record's own earlier entry along with the expired ones, so it is listed once
    // however often it is tracked.
    std::erase_if(_allRecords, [&](const auto& record) { return record.expired() || record.lock() == battle; });
    _allRecords.emplace_back(battle);
}

void BattleModel::clearAllBattleData() {
    // The list is emptied before the loop, so a record tracked while another is being abandoned
    // cannot disturb the iteration.
    for (const auto& record : std::exchange(_allRecords, {}))
        if (const auto battle = record.lock()) battle->abandon();
    _battles.clear();
    // Resets the speed in memory only; the stored choice remains for refreshScaleX2Data.
    _isTimeScaleX2 = false;
    fireGlobalEvent(Event::ALL_BATTLE_CLEAR);
}

int BattleModel::getMaxRounds(BATTLE_TYPE type) const {
    return roundsOf(type).round;
}

int BattleModel::getBalanceStartRound(BATTLE_TYPE type) const {
    return roundsOf(type).balance_start_round;
}

std::optional<int> BattleModel::getBattleSceneMusic(BATTLE_TYPE type) const {
    const int music = roundsOf(type).music;
    return music != 0 ? std::optional(music) : std::nullopt;
}

int BattleModel::getBattleSceneBg(BATTLE_TYPE type) const {
    if (type == BATTLE_TYPE::KingUncommonStep && UncommonStepController::get().getModel().isKingUncommonFinalClose())
        return BattleDefine::getTraits(BATTLE_TYPE::NationalWar).background;
    if (type == BATTLE_TYPE::Excursion) {
        // A floor without a row, or with map 0, falls through to the background of the type.
        const auto floor = ConfigManager::getExcursionCfg(ExcursionController::get().getModel().getDoingFloor());
        if (floor && floor->map != 0) return floor->map;
    }
    return BattleDefine::getTraits(type).background;
}

double BattleModel::getRoundBlankTime() const {
    // Read at the first call and kept from then on.
    if (!_roundBlankTime) _roundBlankTime = ConfigManager::getSystemParam(kRoundBlank);
    return *_roundBlankTime;
}

void BattleModel::setIsTimeScaleX2(bool on) {
    _isTimeScaleX2 = on;
    KeyValueStore::get().setStringForKey(speedKey(), on ? "1" : "0");
}

void BattleModel::refreshScaleX2Data() {
    // Only "1" means on; a player with nothing stored gets "0", the normal speed.
    _isTimeScaleX2 = KeyValueStore::get().getStringForKey(speedKey(), "0") == "1";
}

void BattleModel::parseBeChallenge(const std::vector<BattleChallengeNotice>& notices) {
    for (const BattleChallengeNotice& notice : notices) {
        _beChallenged.insert(notice.battle_type);
        fireGlobalEvent(Event::BE_CHALLENGE, {notice.battle_type});
    }
}

void BattleModel::setBeChallengeChecked(BATTLE_TYPE type) {
    // The event goes out only if there was a mark to remove, so checking twice fires once.
    if (_beChallenged.erase(type)) fireGlobalEvent(Event::BE_CHALLENGE, {type});
}
