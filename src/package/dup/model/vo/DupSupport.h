#pragma once

#include <map>

#include "package/dup/model/vo/SupportFriendVo.h"

/// The player's own hero that is lent to friends.
struct DispatchHeroVo {
    HeroId hero_id{"0"};
    int hero_tid = 0, hero_level = 0, hero_star = 0;
    Amount hero_fight = 0;
    int fashion_id = 0;

    /// The list holds one hero, or none.
    void parseServerData(const std::vector<ServerDispatchHero>& list);
};

/// What the endless trial and the expedition each keep: the hero that the player lends, and those that friends do.
class DupSupport {
public:
    using Friends = std::map<SupportId, SupportFriendVo>;

    void parseSupportInfo(const std::vector<ServerDispatchHero>& dispatched,
                          const std::vector<ServerLentHero>& supports);
    void updateSupportInfo(const std::vector<ServerLentHero>& changed, const std::vector<SupportId>& removed);
    void updateDispatch(const std::vector<ServerDispatchHero>& list) { _dispatchHerovo.parseServerData(list); }

    /// Tests false while no hero is lent.
    const HeroId& getDispatchId() const { return _dispatchHerovo.hero_id; }
    const DispatchHeroVo& getDispatchHero() const { return _dispatchHerovo; }
    /// To show: those taken first; then by fight power and template, highest first.
    std::vector<SupportFriendVo> getSortedSupports() const;
    /// With those that the client does not know, as they count too.
    std::vector<SupportFriendVo> getChosenSupports() const;

protected:
    Friends _supportInfo;

private:
    DispatchHeroVo _dispatchHerovo;
};
