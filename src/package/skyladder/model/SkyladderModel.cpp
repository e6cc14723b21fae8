/*
 * Keeps the last known state of the sky ladder and answers questions about it. A full packet
 * replaces the whole info, while the smaller ones overwrite just the opponents or single values in
 * it. Each parse method stores first and fires its event last, so that listeners read the new
 * state. Whether the ladder is open, and until when, comes from the war activity.
 */
#include "package/skyladder/model/SkyladderModel.h"

#include "base/Ranges.h"
#include "core/base/EventBus.h"
#include "package/battle/BattleController.h"
#include "package/battle/model/BattleModel.h"
#include "package/global/KingData.h"
#include "package/skyladder/SkyladderEvents.h"
#include "package/skyladder/model/SkyladderDefine.h"
#include "package/waractivity/WarActivityController.h"
#include "package/waractivity/model/WarActivityModel.h"

using SkyladderDefine::LadderAttr;
using WarActivityDefine::Type;

void SkyladderModel::parseServerData(const SC_CHALLENGE_INFO& info) {
    _info = info;
    // The end time is read only here, so getRemainTime() counts towards the value known at the
    // last full packet.
    _endTime = WarActivityController::get().getModel().getActiviyEndTime(Type::Ladder);
    fireGlobalEvent(Event::LadderInfoChange);
}

void SkyladderModel::parseHeroList(const std::vector<LadderOpponent>& opponents) {
    _info.heroList = opponents;
    fireGlobalEvent(Event::LadderInfoChange);
}

void SkyladderModel::parseAtrr(const std::vector<TypeValue>& attrs) {
    // Values that the list does not name stay as they were, and one event covers the whole list.
    for (const auto& [type, value] : attrs) {
        switch (LadderAttr{type}) {
            case LadderAttr::BuyCount: _info.buyCount = static_cast<int>(value); break;
            case LadderAttr::Count: _info.count = static_cast<int>(value); break;
            case LadderAttr::BuyCost: _info.buyCost = value; break;
        }
    }
    fireGlobalEvent(Event::LadderAttrChange);
}

void SkyladderModel::parseTop3HeroList(const std::vector<LadderHallEntry>& entries) {
    _top3HeroList = entries;
    // The hall view takes place n from index n - 1, so the order must not depend on how the server
    // sent it.
    sortBy(_top3HeroList, &LadderHallEntry::rank);
    fireGlobalEvent(Event::LadderTop3HeroChange);
}

bool SkyladderModel::getIsOpen() const {
    return WarActivityController::get().getModel().getActiviyIsOpen(Type::Ladder);
}

Seconds SkyladderModel::getRemainTime() const {
    return secondsUntil(_endTime);
}

int SkyladderModel::getRankByPlayerId(const PlayerId& playerId) const {
    const LadderOpponent* opponent = findBy(_info.heroList, &LadderOpponent::player_id, playerId);
    return opponent ? opponent->rank : 0;
}

bool SkyladderModel::canLike() const {
    return KingData::get().ladderLikeNum > 0 && getHasTop3Hero();
}

bool SkyladderModel::getIsShowRedPt() const {
    // Challenges count only while the ladder is open; the other two reasons light the point even
    // when it is closed.
    return (getCount() > 0 && getIsOpen()) || canLike() ||
           BattleController::get().getModel().getHasBeChallenge(BATTLE_TYPE::Tianti);
}
