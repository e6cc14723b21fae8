/*
 * Keeps the gift packs by merging server records by id, and answers queries on them. The events
 * follow the whole merge, so listeners read the finished state.
 */
#include "package/supergift/model/SuperGiftModel.h"

#include "base/Log.h"
#include "base/Ranges.h"
#include "core/config/ConfigManager.h"
#include "package/common/KnownRows.h"
#include "package/global/KingData.h"
#include "package/mainUI/MainUIEvents.h"
#include "package/props/PropsTables.h"
#include "package/supergift/SuperGiftEvents.h"

bool SuperGiftVo::checkLvLimit() const {
    return KingData::get().getLevel() >= level_limit;
}

void SuperGiftModel::parseSuperGiftServerData(std::optional<Timestamp> endTime,
                                              const std::vector<SuperGiftVo>& changed) {
    if (endTime) _endTime = *endTime;
    for (const SuperGiftVo& gift : changed) take(gift);
    fireGlobalEvent(Event::UpdateSuperGiftInfo);
    fireGlobalEvent(Event::MainUI_Activity_Update_Red);
}

void SuperGiftModel::take(SuperGiftVo gift) {
    // Without its item a pack could be neither shown nor bought.
    if (!isKnownItem(gift.item_id)) return;
    SuperGiftVo* known = findBy(_gifts, &SuperGiftVo::id, gift.id);
    if (!known) return _gifts.push_back(std::move(gift));
    // The record is replaced as a whole except for this: a pack known with 0 stays sold out when
    // the new record leaves the field out.
    if (!gift.isSellEnd) gift.isSellEnd = known->isSellEnd;
    *known = std::move(gift);
}

std::vector<SuperGiftVo> SuperGiftModel::getSuperGiftList() const {
    // False sorts before true. At level 20, pack 7 with limit 10 precedes pack 3 with limit 30;
    // within each group the lower id leads.
    return sortedBy(_gifts, [](const SuperGiftVo& gift) { return std::pair(!gift.checkLvLimit(), gift.id); });
}

const SuperGiftVo* SuperGiftModel::getSuperGiftVoByID(int id) const {
    // Points into `_gifts`, so it should not be kept across an update, which may add packs and
    // move the storage.
    return findBy(_gifts, &SuperGiftVo::id, id);
}

bool SuperGiftModel::getSuperGiftIsCanFreeReceive() const {
    return std::ranges::any_of(_gifts, &SuperGiftVo::isGiftWaiting);
}
