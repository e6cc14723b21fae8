/*
 * Keeps the dungeon records, writes server data into them and answers the questions behind the
 * hub's red dots. `resetData` has to run before any other use, since the methods dereference the
 * records without a check; `init` does so. The endless panel, endless support and temple updates
 * fire a global event once the data is written. The daily, fight, buff and expedition writers fire
 * none here, so views don't learn of those changes from this class.
 */
#include "package/dup/model/DupModel.h"

#include "base/Ranges.h"
#include "core/NotBuilt.h"
#include "package/dup/DupEvents.h"
#include "package/dup/DupProtocol.h"
#include "package/dup/DupTables.h"
#include "package/dup/DupTexts.h"
#include "package/dup/model/vo/DailyDupVo.h"
#include "package/dup/model/vo/EndlessVo.h"
#include "package/dup/model/vo/HeroExpeditionVo.h"
#include "package/dup/model/vo/StarRiverTemple.h"
#include "package/global/KingData.h"
#include "package/tips/TipsController.h"

namespace {
constexpr TextId kSupportGivenBack{12037};
}

void DupModel::resetData() {
    _dailyDupInfo.clear();
    _endlessVo = make<EndlessVo>();
    _heroExpeditionVo = make<HeroExpeditionVo>();
    _starRiverInfo = make<StarRiverTemple>();
}

bool DupModel::hasRedDoc(DUP_TYPE type) const {
    switch (type) {
        case DUP_TYPE::DAILY_DUP: return checkDailyRedDoc();
        case DUP_TYPE::ENDLESS: return isShowEndLessRedDoc();
        case DUP_TYPE::HERO_EXPEDITION: return checkExpeditionRedDoc();
        case DUP_TYPE::STAR_TEMPLE: return checTempleRedDoc();
    }
    // Reached only by a value that is not one of the four entries.
    return false;
}

void DupModel::updateDailyDupInfo(const std::vector<ServerDailyDup>& entries, bool isFullList) {
    // A full list replaces everything, so kinds missing from it disappear. A partial one
    // overwrites only the kinds it names.
    if (isFullList) _dailyDupInfo.clear();
    for (const ServerDailyDup& entry : entries)
        if (ConfigManager::getDailyDupCfg(static_cast<int>(entry.type)))
            _dailyDupInfo[entry.type] = make<DailyDupVo>(entry);
}

Ref<DailyDupVo> DupModel::getDailyInfoByType(DailyDupType type) const {
    return getOr(_dailyDupInfo, type);
}

const DailyDupTriesCfg& DupModel::getDailyDupMaxTimes(DailyDupType type) const {
    return DailyDupVo({.type = type}).getTriesCfg();
}

bool DupModel::isDailyDupOpen(DailyDupType type) const {
    // The kind must have a row in the table, as the result is used without a null check. The limit
    // itself is enough: a limit of 20 opens at level 20.
    return ConfigManager::getDailyDupCfg(static_cast<int>(type))->lev_limit <= KingData::get().getLevel();
}

bool DupModel::checkDailyRedDoc() const {
    return std::ranges::any_of(_dailyDupInfo, [](const auto& kind) { return kind.second->checkRedDoc(); });
}

void DupModel::parseEndlessServerData(const SC_TRIAL_PANEL& panel) {
    EndlessVo& endless = *_endlessVo;
    endless._maxId = panel.maxId;
    endless._todayPass = panel.todayPass;
    endless._startId = panel.startId;
    endless._fetchId = panel.fetchId;
    endless._isDispatch = panel.isDispatch == 1;
    fireGlobalEvent(Event::ENDLESS_INFO);
}

void DupModel::parseEndlessFightInfo(const SC_TRIAL_FIGHT_INFO& info) {
    EndlessVo& endless = *_endlessVo;
    endless._curId = info.curId;
    endless._selectBuffId = info.buffId;
    endless._maxId = info.maxId;
    // Amounts are assigned, not added, so the same message arriving twice doesn't double them.
    // Awards that the message leaves out keep their earlier amount.
    for (const ItemCount& award : info.awards) endless._awardList[award.tid] = award.num;
}

void DupModel::initEndlessSupportInfo(const std::vector<ServerDispatchHero>& dispatched,
                                      const std::vector<ServerLentHero>& supports) {
    _endlessVo->parseSupportInfo(dispatched, supports);
    fireGlobalEvent(Event::INIT_ENDLESS_SUPPORT_INFO);
}

void DupModel::updateEndlessSupportInfo(const std::vector<ServerLentHero>& changed,
                                        const std::vector<SupportId>& removed) {
    for (const ServerLentHero& entry : changed) {
        // The comparison has to come before `updateSupportInfo`, which brings in the new state and
        // would leave no difference to find. A hero not known yet gets no notice. If the old state
        // was chosen, the change means it was given back; otherwise it was just taken.
        const SupportFriendVo* known = findValue(_endlessVo->getSupportFirendList(), entry.id);
        if (known && known->isChoose() != (entry.is_choose == 1))
            TipsController::get().showTips(known->isChoose() ? kSupportGivenBack : DupText::kChosen);
    }
    _endlessVo->updateSupportInfo(changed, removed);
    fireGlobalEvent(Event::UPDATE_ENDLESS_SUPPORT_INFO);
}

void DupModel::setEndlessDupBuff(int buffId) {
    _endlessVo->_selectBuffId = buffId;
}

void DupModel::saveEndlessBuffData(EndlessBuffOffer offer) {
    _endlessVo->_buffData = std::move(offer);
}

bool DupModel::checkDispatchState() const {
    // Either sign is enough to count as lent: a known dispatch id, or the flag sent with the
    // panel.
    return !_endlessVo->getDispatchId() && !_endlessVo->isDispatch();
}

bool DupModel::checkAlreadyFight() const {
    return _endlessVo->getTodayPassNum() == 0;
}

bool DupModel::isStart() const {
    return _endlessVo->isStart();
}

bool DupModel::isShowEndLessRedDoc() const {
    if (DupDefine::getMissingOpenLevel(DUP_TYPE::ENDLESS)) return false;
    // Three independent reasons light the dot once the level is reached: no hero lent yet, no wave
    // passed today with no run started, or a fetch id other than 0. The level check above comes
    // first, so a closed entry stays dark whatever the record says.
    return checkDispatchState() || (checkAlreadyFight() && !isStart()) || _endlessVo->getFetchId() != 0;
}

void DupModel::parseDefficultyInfo(int chosen, int highestCleared) {
    _heroExpeditionVo->_choosType = chosen;
    _heroExpeditionVo->_difficultyLV = highestCleared;
}

void DupModel::parseExpedInfo(int difficulty, int curFloor, const std::vector<TypeValue>& boxes, ItemCounts awards) {
    _heroExpeditionVo->_choosType = difficulty;
    _heroExpeditionVo->_curFloor = curFloor;
    _heroExpeditionVo->_awardList = std::move(awards);
    updateBoxList(boxes);
}

void DupModel::updateBoxList(const std::vector<TypeValue>& boxes) {
    // Merges by box id and clears nothing, so a message about one box leaves the others as they
    // were. `parseExpedInfo` goes through here too, and boxes absent from its list therefore keep
    // their earlier state until `resetData`.
    for (const auto [boxId, state] : boxes) _heroExpeditionVo->_boxList[boxId] = static_cast<ITEM_AWARD_STATE>(state);
}

void DupModel::updateReviveInfo(int left, int most, Amount price) {
    _heroExpeditionVo->_reviveTime = left;
    _heroExpeditionVo->_reviveMaxTime = most;
    _heroExpeditionVo->_revivePrice = price;
}

bool DupModel::checkExpeditionRedDoc() const {
    return _heroExpeditionVo->checkRedDoc();
}

void DupModel::parseTempleInfo(const std::vector<ServerTempleSeat>& seats) {
    _starRiverInfo->parseServerData(seats);
    fireGlobalEvent(Event::StarRiverTempleInfo);
}

bool DupModel::checTempleRedDoc() const {
    return _starRiverInfo->checkRedDoc();
}

Ref<TrialTowerVo> DupModel::getTrialTower() const {
    return notBuilt<Ref<TrialTowerVo>>("tower");
}

Ref<HightTowerVo> DupModel::getHightTowerVo() const {
    return notBuilt<Ref<HightTowerVo>>("tower");
}

int DupModel::getTrialTowerCurLv() const {
    return notBuilt<int>("tower");
}

bool DupModel::getTrialTowerRedDoc() const {
    return notBuilt<bool>("tower");
}
