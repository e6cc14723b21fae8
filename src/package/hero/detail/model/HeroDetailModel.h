#pragma once

#include "core/mvc/BaseModel.h"
#include "package/hero/detail/model/HeroFusion.h"

/// Which heroes can be fused, and which dots of the hero screen the player has seen.
class HeroDetailModel : public BaseModel {
public:
    using Dot = HeroDefine::RED_DOT_TYPE;

    /// With a fresh roster.
    void reset() {
        _fusion.reset();
        _seen.clear();
    }

    HeroFusion& getFusion() { return _fusion; }
    const HeroFusion& getFusion() const { return _fusion; }

    void setHasShowRedDot(Dot kind, const HeroId& heroId) { _seen.emplace(kind, heroId); }
    bool getHasShowRedDot(Dot kind, const HeroId& heroId) const { return _seen.contains({kind, heroId}); }

private:
    HeroFusion _fusion;
    std::set<std::pair<Dot, HeroId>> _seen;
};
