/*
 * Copies a lent hero's server record, taking fight and maximum HP as sent.
 */
#include "package/hero/model/vo/HeroSupportVo.h"

#include "package/hero/HeroRecords.h"

void HeroSupportVo::parseServerData(const ServerSupportHero& hero) {
    _playerId = hero.id;
    _id = hero.hero_id;
    _level = hero.hero_level;
    _star = hero.hero_star;
    _fight = hero.hero_fight;
    _hpMax = hero.hero_hp_max;
    _isUse = hero.is_use == 1;
    _fashionId = hero.fashion_id;
    // Last, as initWithCfg picks the star-up row by _star.
    initDataByTid(hero.hero_tid);
}
