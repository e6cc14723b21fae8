#pragma once

#include "package/hero/model/vo/HeroVo.h"

struct ServerSupportHero;

/// A hero lent by a player for someone else's fight.
class HeroSupportVo : public HeroVo {
public:
    void parseServerData(const ServerSupportHero& hero);

    const PlayerId& getPlayerId() const { return _playerId; }
    Amount getFight() const override { return _fight; }
    Amount getHeroHpMax() const { return _hpMax; }
    bool getIsUse() const { return _isUse; }

private:
    PlayerId _playerId;
    Amount _fight = 0;
    Amount _hpMax = 0;
    bool _isUse = false;
};
