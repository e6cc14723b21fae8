/*
 * Handles the lotteries for stones and gems: free draws, draw results and records. Answers that
 * change the model store their data first and fire an event afterwards, so that listeners read the
 * new state. Results and full records open screens directly. The handlers are free functions that
 * reach the model through the controller's singleton, except the one for a stone draw, which must
 * also end the controller's _praying mark.
 */
#include "package/common/KnownRows.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/heaven/HeavenController.h"
#include "package/heaven/model/HeavenModel.h"
#include "package/hero/stone/HeroStoneController.h"
#include "package/hero/stone/HeroStoneEvents.h"
#include "package/hero/stone/HeroStoneScreens.h"
#include "package/hero/stone/model/HeroStoneModel.h"
#include "package/props/ItemSources.h"
#include "package/props/PropsTables.h"
#include "package/shop/ShopController.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kNoRecords{33036};
constexpr TextId kGemRecordTitle{613306};

constexpr std::size_t kTenPrayers = 10;

HeroStoneModel& prayers() {
    return HeroStoneController::get().getModel();
}

void onSCMagicStonePrayInfo(const SC_MAGIC_STONE_PRAY_INFO& packet) {
    prayers().setMagicStonePrayTimes(packet.freeTimes);
    fireGlobalEvent(Event::Hero_Stone_Free_Time);
}

void showStonePrayer(const SC_MAGIC_STONE_PRAY& packet) {
    using namespace ITEM_CLIENT_SOURCE_TYPE;
    // The packet's number of awards tells the kind of draw: exactly 10 gives the source for ten
    // draws, and any other number, such as 1, the source for a single one.
    const int source = packet.awards.size() == kTenPrayers ? FUSHI_LOTTERY_TEM_TIMES : FUSHI_LOTTERY_ONE_TIMES;
    ShopController::get().openRewardDisplayView(packet.awards, source);
}

void onSCMagicStonePrayDetailRecord(const SC_MAGIC_STONE_PRAY_DETAIL_RECORD& packet) {
    // A brief record only feeds its listeners: no screen opens and no toast shows, even if it is
    // empty.
    if (packet.kind == StoneRecordKind::Brief) return fireGlobalEvent(Event::Self_Magic_Pray_Record, packet.all);
    // The toast needs both lists to be empty. A player without wins of his own still gets the
    // screen when there are server-wide ones.
    if (packet.own.empty() && packet.all.empty())
        TipsController::get().showTips(kNoRecords);
    else
        Game().UI.openUI(UI::MagicStonePrepRecordView, {packet.own, packet.all});
    // Fires after the toast as well, so listeners also learn of an empty list.
    fireGlobalEvent(Event::Server_Magic_Pray_Record, packet.all);
}

void onSCGemstonePrayInfo(const SC_GEMSTONE_PRAY_INFO& packet) {
    // The used free draws are passed apart from the rest, which describes the one lottery named by
    // pray_id. onSCGemstonePrayTimesUpdate() updates that number alone.
    prayers().updateGemStonePrayInfo(packet.freeTimesUsed, {.pray_id = packet.pray_id,
                                                            .cur_pray_times = packet.cur_pray_times,
                                                            .brief_record_list = packet.brief_record_list,
                                                            .cur_progress = packet.cur_progress,
                                                            .max_progress = packet.max_progress,
                                                            .target_awards = packet.targets});
    fireGlobalEvent(Event::HERO_GEMSTONE_UPDATE);
}

void onSCGemstonePrayTimesUpdate(const SC_GEMSTONE_PRAY_TIMES_UPDATE& packet) {
    prayers().updateFreeTimes(packet.freeTimesUsed);
    fireGlobalEvent(Event::HERO_GEMSTONE_FREETIMES_UPDATE);
}

void onSCGemstonePrayDetailRecord(const SC_GEMSTONE_PRAY_DETAIL_RECORD& packet) {
    // Shares the screen with the stone records but passes a title of its own. There is no check
    // for empty lists here.
    Game().UI.openUI(UI::MagicStonePrepRecordView, {packet.own, packet.all, kGemRecordTitle});
}

void onSCGemstonePray(const SC_GEMSTONE_PRAY& packet) {
    // The unknown items are filtered out first, because the sort key reads the config row of each
    // one left. Negating the quality puts the best first: 6 comes before 5, and within one quality
    // a sort of 1 comes before 3.
    const ItemCounts rewards = sortedBy(knownItems(ItemCounts(packet.awards)), [](const ItemCount& reward) {
        const auto item = ConfigManager::getItemConfig(reward.tid);
        return std::pair(-item->quality, item->sort);
    });
    Game().UI.openUI(UI::LotteryGemResultView, {packet.kind, rewards});
    fireGlobalEvent(Event::HERO_GEMSTONE_LOTTERY_RESULT, packet.kind);
}

}  // namespace

void HeroStoneController::registerPrayerHandlers() {
    handleWith(onSCMagicStonePrayInfo, onSCMagicStonePrayDetailRecord);
    // A lambda, because it needs the controller's own mark. Ending it lets reqMagicStonePray()
    // send again.
    handle<SC_MAGIC_STONE_PRAY>([this](const auto& packet) {
        _praying.end();
        showStonePrayer(packet);
    });
    handleWith(onSCGemstonePrayInfo, onSCGemstonePrayTimesUpdate, onSCGemstonePrayDetailRecord, onSCGemstonePray);
}

// A function that is not open yields false before any model is asked, and so does an id that the
// switch does not know. Each lottery has its own source for the answer; the one for HeavenLottery
// lies in another controller.
bool HeroStoneController::getFreeLotterTimes(int funcId) const {
    if (!FuncOpenController::get().isFuncOpen(funcId)) return false;
    switch (funcId) {
        case Func_ID_HeavenLottery: return HeavenController::get().getModel().hasPrayRedDot();
        case Func_ID_Gem: return getModel().hasFressTimes();
        case Func_ID_MagicStone: return getModel().isShowStoneLotteryRedDod();
        default: return false;
    }
}

void HeroStoneController::reqMagicStonePray(PrayKind kind) {
    // A further press before the answer sends no second draw, as begin() refuses while the mark is
    // set. Gem draws, in reqGetStonePray(), go out without such a mark.
    if (_praying.begin()) sendMsg(CS_MAGIC_STONE_PRAY{kind});
}

void HeroStoneController::reqMagicStonePrayDetailRecord(StoneRecordKind kind) {
    sendMsg(CS_MAGIC_STONE_PRAY_DETAIL_RECORD{kind});
}

void HeroStoneController::reqGetStonePray(int prayId, PrayKind kind) {
    sendMsg(CS_GEMSTONE_PRAY{prayId, kind});
}

void HeroStoneController::reqGemStonePrayRecord(int prayId) {
    sendMsg(CS_GEMSTONE_PRAY_DETAIL_RECORD{prayId});
}

void HeroStoneController::reqGemstonePrayTargtGet(int prayId, int index) {
    sendMsg(CS_GEMSTONE_PRAY_TARGET_GET{prayId, index});
}

void HeroStoneController::onGemstonePlyaerListUpdate(int prayId, const std::vector<HeavenPrayRecordVo>& records) {
    // The model is updated before the event, which carries no data: listeners have to fetch the
    // records from the model.
    getModel().updatePrayList(prayId, records);
    fireGlobalEvent(Event::HERO_GEMSTONE_RECORD_UPDATE);
}
