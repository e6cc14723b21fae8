/*
 * Copies the cell, template, level, star and skin of a championship entry into the hero as they
 * come.
 */
#include "package/hero/model/vo/HeroChampionVo.h"

#include "package/hero/HeroRecords.h"

void HeroChampionVo::parseServerData(const ServerChampionHero& hero) {
    _position = hero.position;
    _tid = hero.hero_tid;
    _level = hero.hero_level;
    _star = hero.hero_star;
    _fashionId = hero.fashion_id;
}
