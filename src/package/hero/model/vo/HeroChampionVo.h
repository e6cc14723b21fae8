#pragma once

#include "package/hero/model/vo/HeroVo.h"

struct ServerChampionHero;

/// A hero of a championship line-up: template, level, star, skin and cell. The template's row is not loaded.
class HeroChampionVo : public HeroVo {
public:
    void parseServerData(const ServerChampionHero& hero);
    int getPositoin() const { return _position; }

private:
    int _position = 0;
};
