/*
 * Keeps the peach garden in two maps that share the same seat objects: _peachGardenList finds a
 * seat by leader and position, _peachHeroes by the hero on it. setPeachSeat fills both, and
 * udpatePeachInfo also blanks a seat that has become free. Lookups by hero therefore give nothing
 * for a freed seat, while lookups by leader still reach it and find it blank.
 */
#include "base/Ranges.h"
#include "package/swornhall/SwornHallEvents.h"
#include "package/swornhall/SwornHallProtocol.h"
#include "package/swornhall/model/SwornHallModel.h"

// The peach garden.

void SwornHallModel::parsePeachSwornInfo(const std::vector<ServerPeachSworn>& seats) {
    _peachGardenList.clear();
    _peachHeroes.clear();
    for (const ServerPeachSworn& seat : seats) setPeachSeat(seat);
}

HeroId SwornHallModel::udpatePeachInfo(const HeroId& leaderId, const ServerPeachSworn& entry) {
    HeroId heroId = entry.id;
    if (heroId) {
        setPeachSeat(entry);
    } else if (const Ref<PeachSwornVo> seat = findPeachSeat(leaderId, entry.pos)) {
        // Copied before initData blanks the seat, since the erase, the event and the result need
        // the id. The object itself stays in _peachGardenList, and the next setPeachSeat for that
        // position fills it again.
        heroId = seat->getId();
        _peachHeroes.erase(heroId);
        seat->initData();
    }
    fireGlobalEvent(Event::UpdatePeachSwornHero, {heroId, entry.leader_id, entry.id});
    return heroId;
}

void SwornHallModel::setPeachSeat(const ServerPeachSworn& entry) {
    Ref<PeachSwornVo>& seat = _peachGardenList[entry.leader_id][entry.pos];
    if (!seat) seat = make<PeachSwornVo>();
    // A copy, because parseServerData overwrites what getId refers to. If A sat here and B comes,
    // A's entry goes and B's is added; if A stays, he is erased and entered again.
    const HeroId former = seat->getId();
    seat->parseServerData(entry);
    _peachHeroes.erase(former);
    if (entry.id) _peachHeroes[entry.id] = seat;
}

const SwornHallModel::PeachSeats& SwornHallModel::getPeachInfoByPos(const HeroId& leaderId) const {
    // Static, because the returned reference must outlive the call.
    static const PeachSeats kNone;
    const PeachSeats* seats = findValue(_peachGardenList, leaderId);
    return seats ? *seats : kNone;
}

Ref<PeachSwornVo> SwornHallModel::findPeachSeat(const HeroId& leaderId, int position) const {
    return getOr(getPeachInfoByPos(leaderId), position);
}

Ref<PeachSwornVo> SwornHallModel::getPeachInfoByHero(const HeroId& heroId) const {
    return getOr(_peachHeroes, heroId);
}

HeroId SwornHallModel::getSwornLeadHeroId(const HeroId& heroId) const {
    const Ref<PeachSwornVo> seat = getPeachInfoByHero(heroId);
    return seat ? seat->getLeaderId() : HeroId();
}

Ref<HeroRuneVo> SwornHallModel::getRuneInfo(const HeroId& heroId, int slot) const {
    const Ref<PeachSwornVo> seat = getPeachInfoByHero(heroId);
    return seat ? seat->getRuneByPos(slot) : nullptr;
}

Ref<HeroRuneVo> SwornHallModel::getRuneInfoByLeaderId(const HeroId& leaderId, int position, int slot) const {
    const Ref<PeachSwornVo> seat = findPeachSeat(leaderId, position);
    return seat ? seat->getRuneByPos(slot) : nullptr;
}

Ref<HeroRuneVo> SwornHallModel::getRuneCache(const HeroId& heroId, int slot) const {
    const Ref<PeachSwornVo> seat = getPeachInfoByHero(heroId);
    return seat ? seat->getResetRuneInfoByPos(slot) : nullptr;
}

SwornHallModel::RuneRecasts SwornHallModel::getRuneResetNum(const HeroId& heroId, int slot) const {
    const Ref<PeachSwornVo> seat = getPeachInfoByHero(heroId);
    // The conditional yields a temporary, a copy of the seat or a blank one, which the reference
    // keeps alive until the function ends. A hero without a seat thus gets 0 done and 15 at most.
    const PeachSwornVo& recasts = seat ? *seat : PeachSwornVo();
    return {recasts.getResetNumByPos(slot), recasts.getResetMaxNum(slot)};
}

int SwornHallModel::getTanlentResetInfo(const HeroId& leaderId, int position, int slot) const {
    const Ref<PeachSwornVo> seat = findPeachSeat(leaderId, position);
    return seat ? seat->getTalentInfo(slot) : 0;
}

int SwornHallModel::getGemResetInfo(const HeroId& leaderId, int position, int slot) const {
    const Ref<PeachSwornVo> seat = findPeachSeat(leaderId, position);
    return seat ? seat->getGemInfoByPos(slot) : 0;
}

int SwornHallModel::getGemResetCacheInfo(const HeroId& heroId, int slot) const {
    const Ref<PeachSwornVo> seat = getPeachInfoByHero(heroId);
    return seat ? seat->getGemCache(slot) : 0;
}
