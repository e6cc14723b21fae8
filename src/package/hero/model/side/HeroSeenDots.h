#pragma once

#include <set>

#include "package/common/GameTypes.h"
#include "package/hero/model/HeroDefine.h"

/// The red dots of single heroes that the player has seen or dismissed.
class HeroSeenDots {
public:
    using Kind = HeroDefine::RED_DOT_TYPE;

    /// A fresh roster forgets the seen dots, and going back to login the dismissed ones.
    void reset() { _seen.clear(); }
    void clearData() { _dismissedStones.clear(); }

    void setHasShowRedDot(Kind kind, const HeroId& heroId) { _seen.emplace(kind, heroId); }
    bool getHasShowRedDot(Kind kind, const HeroId& heroId) const { return _seen.contains({kind, heroId}); }

    /// Fires `Hero_Stone_Red_Update`.
    void setStoneNotShowRed(const HeroId& heroId, int slot);
    bool getStoneIsNotShowRed(const HeroId& heroId, int slot) const {
        return _dismissedStones.contains({slot, heroId});
    }

private:
    std::set<std::pair<Kind, HeroId>> _seen;
    std::set<std::pair<int, HeroId>> _dismissedStones;
};
