#include "package/swornhall/model/LowestLeader.h"

#include "package/hero/model/vo/HeroVo.h"

LowestLeader findLowestLeader(std::span<const Ref<HeroVo>> leaders) {
    LowestLeader lowest;
    Amount fight = 0;
    for (int index = 0; index < std::ssize(leaders); ++index) {
        const Ref<HeroVo>& leader = leaders[index];
        if (!leader) continue;
        const bool isLower = !lowest.index || leader->getLevel() < lowest.level;
        if (!isLower && leader->getFight() >= fight) continue;
        // A weaker leader of a higher level counts for the comparison, but is not marked.
        fight = leader->getFight();
        if (isLower || leader->getLevel() == lowest.level) lowest = {index, leader->getLevel()};
    }
    return lowest;
}
