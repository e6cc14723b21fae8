/*
 * Implements the prayer half of HeavenModel: the open pools, the free prayers, the records and the
 * red dot. A full packet rebuilds the pool list, while later updates change the pools in place or
 * append new ones. The order of the list matters, since its last entry is taken as the pool that
 * opened last. Prices and the red dot combine this state with the config table, and the dot also
 * with the items the player holds.
 */
#include "base/Ranges.h"
#include "core/config/ConfigManager.h"
#include "package/common/Holdings.h"
#include "package/heaven/HeavenEvents.h"
#include "package/heaven/model/HeavenModel.h"
#include "package/heaven/model/vo/HeavenPrayInfoVo.h"

namespace {

Ref<HeavenPrayInfoVo> makePool(const ServerPrayInfo& info) {
    const auto pool = make<HeavenPrayInfoVo>();
    pool->parseServerData(info);
    return pool;
}

}  // namespace

void HeavenModel::setPrayers(const SC_HEAVEN_PRAY_INFO& packet) {
    _prayFreeTimes = packet.freeTimes;
    // Makes new objects for all pools, so a reference kept from before no longer receives updates.
    _prayList = mapped(packet.pools, &makePool);
    fireGlobalEvent(Event::HeavenPrayRedDotUpdate);
}

/// What others drew comes only with the whole list and with the records.
void HeavenModel::updatePrayers(const std::vector<ServerPrayInfo>& pools) {
    for (const ServerPrayInfo& info : pools) {
        const Ref<HeavenPrayInfoVo> pool = getHeavenPrayInfoVo(info.pray_id);
        if (!pool) {
            // Appended at the end, so a new pool becomes the answer of getLastOpenPray. Pools that
            // the packet does not name stay as they are.
            _prayList.push_back(makePool(info));
            continue;
        }
        pool->setCurPrayTimes(info.cur_pray_times);
        pool->setTargetAwardList(info.target_awards);
        pool->setCurProgress(info.cur_progress);
        pool->setMaxProgress(info.max_progress);
    }
    fireGlobalEvent(Event::HeavenPrayListUpdate);
    fireGlobalEvent(Event::HeavenPrayRedDotUpdate);
}

void HeavenModel::updatePrayFreeTimes(int freeTimes) {
    // Stores the new number and compares the old one in a single step; an unchanged number fires
    // no events.
    if (std::exchange(_prayFreeTimes, freeTimes) == freeTimes) return;
    fireGlobalEvent(Event::HeavenPrayTimesUpdate);
    fireGlobalEvent(Event::HeavenPrayRedDotUpdate);
}

void HeavenModel::updatePrayRecords(const SC_HEAVEN_PRAY_DETAIL_RECORD& records) {
    _prayRecords = records;
    // The records are kept even if their pool is not open; an open pool also takes the first few
    // of everybody's for its brief list.
    if (const Ref<HeavenPrayInfoVo> pool = getHeavenPrayInfoVo(records.prayId)) pool->setBriefRecordList(records.all);
    fireGlobalEvent(Event::HeavenPrayRecordUpdate);
}

Ref<HeavenPrayInfoVo> HeavenModel::getHeavenPrayInfoVo(int prayId) const {
    const auto* pool = findBy(_prayList, &HeavenPrayInfoVo::getPrayId, prayId);
    return pool ? *pool : nullptr;
}

Ref<HeavenPrayInfoVo> HeavenModel::getLastOpenPray() const {
    return _prayList.empty() ? nullptr : _prayList.back();
}

std::optional<PrayPrice> HeavenModel::getPrayPrice(int prayId, PrayKind kind) const {
    const auto cfg = ConfigManager::getHeavenPrayCfg(prayId);
    // Needs both the table row and an open pool. If one prayer costs 100 and ten_discount is 9,
    // ten prayers cost 900 diamonds.
    return cfg && getHeavenPrayInfoVo(prayId) ? std::optional(cfg->getPrice(kind)) : std::nullopt;
}

bool HeavenModel::hasPrayRedDot() const {
    if (_prayFreeTimes > 0) return true;
    // Once the prayers have been looked at, neither a held cost item nor a waiting target award
    // lights the dot; free prayers are tested before this and still do.
    return !_prayItemCheckedRed && std::ranges::any_of(_prayList, [](const Ref<HeavenPrayInfoVo>& pool) {
        const auto cfg = ConfigManager::getHeavenPrayCfg(pool->getPrayId());
        if (!cfg) return false;
        return Holdings::count(cfg->cost_item) > 0 ||
               findBy(pool->getTargetAwardList(), &HeavenPrayTargetAward::state, ITEM_AWARD_STATE::CanGet);
    });
}

void HeavenModel::setPrayItemCheckedRed() {
    _prayItemCheckedRed = true;
    // Fired after the flag is set, because listeners that ask hasPrayRedDot again must see the new
    // value.
    fireGlobalEvent(Event::HeavenPrayRedDotUpdate);
}
