/*
 * Writes server data into the single expedition record. That record is created once and reset in
 * place, so references handed out by the getter stay valid after a reset.
 */
#include "package/dup/expedition/model/DupExpeditionModel.h"

#include "package/common/KnownRows.h"
#include "package/dup/expedition/model/vo/HeroExpeditionVo.h"

DupExpeditionModel::DupExpeditionModel() : _heroExpeditionVo(make<HeroExpeditionVo>()) {}

void DupExpeditionModel::resetData() {
    _heroExpeditionVo->init();
    opensWithInfo = false;
}

// Updates only the choice and the highest clear; floor, boxes and awards come with
// parseExpedInfo().
void DupExpeditionModel::parseDefficultyInfo(int chosen, int highestCleared) {
    _heroExpeditionVo->_choosType = chosen;
    _heroExpeditionVo->_difficultyLV = highestCleared;
}

void DupExpeditionModel::parseExpedInfo(int difficulty, int curFloor, const std::vector<TypeValue>& boxes,
                                        const ItemCounts& awards) {
    _heroExpeditionVo->_choosType = difficulty;
    _heroExpeditionVo->_curFloor = curFloor;
    // Replaces the earlier list, since the packet brings the total and not an addition.
    _heroExpeditionVo->_awardList = knownItems(awards);
    updateBoxList(boxes);
}

void DupExpeditionModel::updateBoxList(const std::vector<TypeValue>& boxes) {
    // Overwrites or adds the listed boxes and leaves the others alone, which lets the same method
    // serve full and partial updates.
    for (const auto [boxId, state] : boxes) _heroExpeditionVo->_boxList[boxId] = static_cast<ITEM_AWARD_STATE>(state);
}

void DupExpeditionModel::updateReviveInfo(int left, int most, Amount price) {
    _heroExpeditionVo->_reviveTime = left;
    _heroExpeditionVo->_reviveMaxTime = most;
    _heroExpeditionVo->_revivePrice = price;
}

bool DupExpeditionModel::checkExpeditionRedDoc() const {
    return _heroExpeditionVo->checkRedDoc();
}
