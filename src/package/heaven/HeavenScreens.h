/*
 * Declares the screens of the dungeon, the shop and the prayer together with what they are opened
 * with: a chapter, a fight, a battle result, the prizes of a prayer, a rich text, or nothing at
 * all.
 */
#pragma once

#include "core/ui/Screen.h"
#include "package/battle/BattleResult.h"
#include "package/heaven/HeavenPrayRecords.h"

SCREEN(HeavenView)

struct HeavenChapterArgs {
    int chapter = 1;
};
SCREEN(HeavenDuplistView, HeavenChapterArgs)
SCREEN(HeavenStarawardView, HeavenChapterArgs)
SCREEN(HeavenRankView)

/// The fight whose star conditions are shown.
SCREEN(HeavenBattleInfoView, Ref<OneBattleDataVo>)
SCREEN(BattleHeavenSuccView, BattleResult)

SCREEN(HeavenPrayView)
SCREEN(HeavenPrayRecordView)

struct HeavenPrayResultArgs {
    int prayId = 0;
    PrayKind kind = PrayKind::One;
    ItemCounts awards;
};
SCREEN(HeavenPrayResultView, HeavenPrayResultArgs)

/// Rich text.
SCREEN(HeavenPrayAwardView, std::string)

SCREEN(HeavenShopView)
