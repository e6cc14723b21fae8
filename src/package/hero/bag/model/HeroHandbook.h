#pragma once

#include <set>

#include "core/utils/ServerClock.h"
#include "package/common/GameTypes.h"
#include "package/hero/model/HeroDefine.h"

struct HeroCfg;
struct ServerHandbookEntry;

/// The templates that the player has ever owned, with their collection awards, and the heroes that the book shows.
class HeroHandbook {
public:
    /// Both fire `Hero_Collect_Award_Update`; the second does nothing for a template that is not in the book.
    void setHeroHandbook(const std::vector<ServerHandbookEntry>& entries);
    void setCollectAwardGeted(int tid);

    bool isHandbookHas(int tid) const { return _collectStates.contains(tid); }
    bool isCollectAwardGeted(int tid) const;
    bool isCollectHasAwardByCamp(CAMP camp) const { return _campsWithAward.contains(camp); }
    bool hasCollectAward() const { return !_campsWithAward.empty(); }

    /// Whether lists show the hero: its day has come and its function is open.
    static bool isReleased(const HeroCfg& hero, Timestamp now = serverTime());
    /// The released heroes, each at the stars that the book shows of it.
    static std::vector<Ref<HeroVo>> getDemoHeroListByCamp(CAMP camp);

private:
    void announce();

    std::map<int, int> _collectStates;
    std::set<CAMP> _campsWithAward;
};
