/*
 * Stores what the server reports about idle income, quick fights, awards and battle records, and
 * answers the views' questions about it. Most parse methods replace their part of the state and
 * then fire an event, so listeners read the new values. The two award lists differ: the first
 * packet creates them, and later ones only change entries already there. Unset optionals mean that
 * nothing has arrived yet.
 */
#include "package/onhook/model/OnHookModel.h"

#include "base/Ranges.h"
#include "core/base/EventBus.h"
#include "package/global/KingData.h"
#include "package/hero/HeroTables.h"
#include "package/onhook/OnHookEvents.h"
#include "package/props/PropsTables.h"
#include "platform/device/KeyValueStore.h"

using OnHookDefine::AwardState;

namespace {

std::string fastFightGiftKey() {
    // The player's id is part of the key, so each player on a device has a separate mark.
    return KingData::get().getPlayerId().value + "fastFightGift";
}

}  // namespace

void OnHookModel::resetData() {
    // Puts the tick counters back to their full intervals, so the next tick makes both due: 480
    // becomes 481, which is above 480.
    _reminders = {};
    _onhookState = false;
}

void OnHookModel::parseOnHookVip(const OnHookVipVo& allowance) {
    _onHookVipVo = allowance;
    fireGlobalEvent(Event::ON_HOOK_VIP_UPDATE);
}

Amount OnHookModel::getNeedDiamond(int fastFightVip, int purchase) const {
    const auto price = ConfigManager::getOnHookFastFightCfg().findIf(
        [&](const QuickFightCfg& row) { return row.vip_limit == fastFightVip && row.counts == purchase; });
    return price ? price->pay_price : 0;
}

bool OnHookModel::isFastFightGiftDone() const {
    return KeyValueStore::get().getIntegerForKey(fastFightGiftKey()) != 0;
}

void OnHookModel::setFastFightGiftDone() {
    KeyValueStore::get().setIntegerForKey(fastFightGiftKey(), 1);
}

void OnHookModel::parseOnHookAwardStateInfo(const std::vector<StagePassAwardState>& states) {
    const bool isFirst = !_awardStateList;
    if (isFirst) _awardStateList.emplace();
    // After the first packet, ids that are not in the map are skipped instead of added.
    for (const auto& [levelId, state] : states)
        if (isFirst || _awardStateList->contains(levelId)) (*_awardStateList)[levelId] = state;
    fireGlobalEvent(Event::ON_HOOK_AWARD_STATE_UPDATE);
}

std::vector<OnHookAwardCfgVo> OnHookModel::getAwardCfgList() const {
    std::vector<OnHookAwardCfgVo> awards;
    for (const auto row : ConfigManager::getOnHookAwardCfg()) awards.push_back({row.key(), row->awards});
    sortBy(awards, [this](const OnHookAwardCfgVo& award) {
        const AwardState state = getOnHookAwardState(award.levelId).value_or(AwardState::NotGet);
        // The enum order alone would put claimable awards (1) after unreached ones (0). With -1
        // for claimable, the order becomes -1, 0, 2. An award without a known state counts as
        // unreached.
        return state == AwardState::CanGet ? -1 : static_cast<int>(state);
    });
    return awards;
}

std::optional<AwardState> OnHookModel::getOnHookAwardState(int levelId) const {
    const AwardState* state = _awardStateList ? findValue(*_awardStateList, levelId) : nullptr;
    // Empty both before the first packet and for a stage that the list lacks.
    return state ? std::optional(*state) : std::nullopt;
}

bool OnHookModel::hasGetAward() const {
    return _awardStateList && contains(valuesOf(*_awardStateList), AwardState::CanGet);
}

void OnHookModel::updateStoryExtraAward(const std::vector<StoryExtraAward>& awards) {
    if (!_storyExtraAwardList) {
        _storyExtraAwardList = awards;
        return;
    }
    // Entries are matched by index and overwritten whole; an index that is not stored is ignored.
    // Their order stays that of the first list, on which getNextAwardState relies.
    for (const StoryExtraAward& award : awards)
        if (auto* stored = findBy(*_storyExtraAwardList, &StoryExtraAward::index, award.index)) *stored = award;
}

std::optional<StoryExtraAward> OnHookModel::getNextAwardState() const {
    if (_storyExtraAwardList)
        for (const StoryExtraAward& award : *_storyExtraAwardList)
            if (award.state != AwardState::Got) return award;
    return std::nullopt;
}

std::string OnHookModel::getExtraAwardName(const StoryExtraAward& award) {
    if (award.isHero()) {
        const auto hero = ConfigManager::getHeroConfig(award.hero_tid);
        return hero ? hero->name : "";
    }
    // An empty item list yields a default entry here instead of an access out of range.
    const auto item = ConfigManager::getItemConfig(atOr(award.award_list, 0).tid);
    return item ? item->name : "";
}

void OnHookModel::parseOnHookTime(int minutes, Amount voyage) {
    _onHookTime = minutes;
    _onHookVoyage = voyage;
    fireGlobalEvent(Event::ON_HOOK_TIME_UPDATE);
}

void OnHookModel::parseOnHookVideo(const std::vector<StageVideoRecord>& records) {
    // Each packet replaces the whole list; nothing is merged.
    _videoList.emplace(records.begin(), records.end());
    fireGlobalEvent(Event::ON_HOOK_VIDEO_UPDATE);
}

void OnHookModel::updateOnhookNoticeTime() {
    ++_reminders.idleTicks;
    ++_reminders.voyageTicks;
}

bool OnHookModel::takeNotice(OnHookDefine::GUIDE_TYPE kind) {
    // A reminder of another kind stays due, so the caller it belongs to can still take it.
    if (getNoticeType() != kind) return false;
    setNoticeType(OnHookDefine::GUIDE_TYPE::None);
    return true;
}
