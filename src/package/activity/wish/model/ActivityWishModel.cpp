/*
 * Replaces the whole list at once and fires the update event on each change of the flag, even when
 * its value stays the same.
 */
#include "package/activity/wish/model/ActivityWishModel.h"

#include "base/Ranges.h"
#include "core/base/EventBus.h"
#include "package/guild/GuildEvents.h"

void ActivityWishModel::initRedBagList(std::vector<ActivityRedBagVo> redBags) {
    sortBy(redBags, &ActivityRedBagVo::state);
    _redBags = std::move(redBags);
    // Comes after the list is stored, since it fires an event whose listeners may read the list.
    setHasRedBag(findBy(_redBags, &ActivityRedBagVo::state, RedBagState::NotOpen) != nullptr);
}

const ActivityRedBagVo* ActivityWishModel::getRedBagInfo(int redBagId) const {
    return findBy(_redBags, &ActivityRedBagVo::id, redBagId);
}

void ActivityWishModel::setHasRedBag(bool hasRedBag) {
    _hasRedBag = hasRedBag;
    fireGlobalEvent(Event::UpdateRedPackageData);
}
