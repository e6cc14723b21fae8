/*
 * Keeps the last state the server sent for each wheel and tells the rest of the game what changed.
 * The full list creates the entries; the later packets only change an entry that exists and are
 * otherwise dropped. Data is stored before its event is fired, because the handlers read it back
 * from here. The red dot is worked out from luck and awards on demand and is not stored.
 */
#include "package/shop/treasure/model/LuckyTreasureModel.h"

#include "package/funcopen/FuncOpenDefine.h"
#include "package/mainUI/MainUIEvents.h"
#include "package/shop/treasure/LuckyTreasureEvents.h"

namespace {

void announceDot() {
    fireGlobalEvent(Event::MainUI_Top_Fun_Red_Update, {Func_ID_LuckyTreasure});
}

}  // namespace

void LuckyTreasureModel::parseLuckyTreasureServerData(const std::vector<LuckyTreasureVo>& list) {
    // Replaces the whole entry of a wheel or creates it; a wheel missing from the list keeps what
    // it had.
    for (const LuckyTreasureVo& treasure : list) _treasures[treasure.type] = treasure;
    fireGlobalEvent(Event::Lucky_Treasure_Init);
    announceDot();
}

void LuckyTreasureModel::parseLuckyTreasureReward(const SC_EXTRACT_TREASURE& draw) {
    LuckyTreasureVo* treasure = findValue(_treasures, draw.type);
    // A draw for an unknown wheel counts as refused too, so that a screen waiting for the answer
    // is released.
    if (draw.result != kSuccess || !treasure) return fireGlobalEvent(Event::Lucky_Draw_Refused);
    treasure->luck = draw.luck;
    treasure->treasure_list = draw.treasure_list;
    fireGlobalEvent(Event::Lucky_Update_LuckValue, draw.type);
    fireGlobalEvent(Event::Lucky_Treasure_Reward, draw);
    // Draws raise the luck and leave luck_list as it was, so they can light the dot but not put it
    // out. With nothing to claim there is no news.
    if (getShowRed()) announceDot();
}

void LuckyTreasureModel::refreshLuckyTreasure(const SC_REFRESH_TREASURE& ring) {
    LuckyTreasureVo* treasure = findValue(_treasures, ring.type);
    if (!treasure) return;
    treasure->free_time = ring.free_time;
    treasure->treasure_list = ring.treasure_list;
    fireGlobalEvent(Event::Lucky_Update_FreeTime, ring.type);
    fireGlobalEvent(Event::Lucky_Update_TreasureList, ring.type);
}

void LuckyTreasureModel::updateFreeTime(const SC_UPDATE_FREE_TIME& change) {
    LuckyTreasureVo* treasure = findValue(_treasures, change.type);
    if (!treasure) return;
    treasure->free_time = change.free_time;
    fireGlobalEvent(Event::Lucky_Update_FreeTime, change.type);
}

void LuckyTreasureModel::updateRecordInfo(const SC_UPDATE_RECORD_INFO& change) {
    LuckyTreasureVo* treasure = findValue(_treasures, change.type);
    if (!treasure) return;
    treasure->record_list = change.record_list;
    fireGlobalEvent(Event::Lucky_Update_RecordList, change.type);
}

void LuckyTreasureModel::updateLuckAward(const SC_GET_LUCK_AWARD& change) {
    LuckyTreasureVo* treasure = findValue(_treasures, change.type);
    if (!treasure) return;
    treasure->luck = change.luck;
    treasure->luck_list = change.luck_list;
    fireGlobalEvent(Event::Lucky_Update_LuckValue, change.type);
    fireGlobalEvent(Event::Lucky_Update_LuckList, change.type);
    // A claim can put the dot out, so this is announced without a test.
    announceDot();
}

bool LuckyTreasureModel::getShowRedById(LuckyTreasure type) const {
    const LuckyTreasureVo* treasure = getLuckyTreasureVo(type);
    return treasure && std::ranges::any_of(treasure->luck_list, [treasure](const ServerLuckAward& award) {
               // With a luck of 300, an award at 300 in state 0 counts, one at 200 in state 1 is
               // already claimed, and one at 500 is out of reach.
               return award.state == 0 && award.luck_value <= treasure->luck;
           });
}

bool LuckyTreasureModel::getShowRed() const {
    return std::ranges::any_of(keysOf(_treasures), [this](LuckyTreasure type) { return getShowRedById(type); });
}
