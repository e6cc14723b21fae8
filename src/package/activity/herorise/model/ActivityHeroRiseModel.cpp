/*
 * Keeps one record per activity id and updates it in place from either packet, whichever comes
 * first. The event is fired after the update, so listeners read the new data.
 */
#include "package/activity/herorise/model/ActivityHeroRiseModel.h"

#include "base/Ranges.h"
#include "core/base/EventBus.h"
#include "package/activity/herorise/ActivityHeroRiseEvents.h"
#include "package/activity/herorise/model/ActivityHeroRiseVo.h"

Ref<ActivityHeroRiseVo> ActivityHeroRiseModel::getOrMake(int activityId) {
    // An unknown id gets a null slot here, and the reference lets the next line fill that same
    // slot.
    Ref<ActivityHeroRiseVo>& pass = _heroRiseDic[activityId];
    if (!pass) pass = make<ActivityHeroRiseVo>(activityId);
    return pass;
}

void ActivityHeroRiseModel::updateRisingAward(const SC_RISING_AWARD& awards) {
    const Ref<ActivityHeroRiseVo> pass = getOrMake(awards.activityId);
    pass->updateAwardInfo(awards);
    fireGlobalEvent(Event::HeroRiseAwardChange, pass);
}

void ActivityHeroRiseModel::parseHeroRiseTaskInfo(const SC_RISING_DATA& data) {
    const Ref<ActivityHeroRiseVo> pass = getOrMake(data.activityId);
    pass->updateData(data);
    fireGlobalEvent(Event::HeroRiseTaskChange, pass);
}

Ref<ActivityHeroRiseVo> ActivityHeroRiseModel::getHeroRiseVo(int activityId) const {
    return getOr(_heroRiseDic, activityId);
}

bool ActivityHeroRiseModel::getHeroRiseNeedReqAwardInfo(int activityId) const {
    const Ref<ActivityHeroRiseVo> pass = getHeroRiseVo(activityId);
    // A record made by a progress packet alone still lacks its awards, so finding one is not
    // enough.
    return !pass || pass->isNeedReqAwardInfo();
}
