/*
 * Copies a server record into the form that the record screen reads, with makeHeroes turning the
 * sent heroes into hero objects.
 */
#include "package/dup/temple/model/vo/TempleBattleRecordVo.h"

#include "package/dup/temple/DupTempleProtocol.h"
#include "package/hero/model/vo/HeroOtherVo.h"

TempleBattleRecordVo::TempleBattleRecordVo(const ServerTempleRecord& entry)
    : battleId(entry.battle_id),
      playerName(entry.player_name),
      battleTime(entry.time),
      formation(entry.formation),
      fight(entry.fight),
      upgrade(entry.upgrade),
      heroList(makeHeroes(entry.hero_list)) {}
