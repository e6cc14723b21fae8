/*
 * Stores the gifts and rebuilds the sorted list on each packet. Updates work on a copy and end in
 * replace, so both ways in keep the order by id.
 */
#include "package/activity/timegift/model/ActivityTimeGiftModel.h"

#include "base/Ranges.h"
#include "core/utils/TimeUtil.h"

const std::vector<ActivityGiftInfoVo>& GiftOffers::getList() const {
    // Static, because the function returns a reference that must outlive the call.
    static const std::vector<ActivityGiftInfoVo> kNone;
    return _gifts ? *_gifts : kNone;
}

Timestamp GiftOffers::getEndTime() const {
    Timestamp end = 0;
    for (const ActivityGiftInfoVo& gift : getList()) end = std::max(end, gift.end_time);
    return end;
}

void GiftOffers::replace(std::vector<ActivityGiftInfoVo> gifts) {
    std::ranges::stable_sort(gifts, {}, &ActivityGiftInfoVo::gift_id);
    _gifts = std::move(gifts);
}

void GiftOffers::update(const std::vector<ActivityGiftInfoVo>& added, const std::vector<TimeGiftChange>& changed,
                        const std::vector<int>& removed) {
    // Before the first full list this starts from an empty one, and the result then counts as
    // arrived.
    std::vector<ActivityGiftInfoVo> gifts = getList();
    gifts.insert(gifts.end(), added.begin(), added.end());
    for (const TimeGiftChange& change : changed) {
        ActivityGiftInfoVo* gift = findBy(gifts, &ActivityGiftInfoVo::gift_id, change.gift_id);
        if (!gift) continue;
        gift->end_time = change.end_time;
        gift->buy_time = change.buy_time;
        gift->price = change.price;
    }
    // Removal comes last, so an id that is both added and removed in one packet ends up gone.
    std::erase_if(gifts, [&removed](const ActivityGiftInfoVo& gift) { return contains(removed, gift.gift_id); });
    replace(std::move(gifts));
}

std::string ActivityTimeGiftModel::getTimeLimitGiftTimeStr() const {
    return TimeUtil::getRemainTime18(_timed.getTimeLeft());
}

std::string ActivityTimeGiftModel::getForeverGiftTimeStr() const {
    return TimeUtil::getRemainTime17(_forever.getTimeLeft());
}
