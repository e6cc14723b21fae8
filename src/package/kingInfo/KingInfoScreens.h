#pragma once

#include "core/ui/Screen.h"
#include "package/hero/HeroRecords.h"
#include "package/props/ItemRecords.h"

/// Another player, as the player card knows them.
struct KingProfile {
    PlayerId id;
    std::string name;
    int level = 0, head_id = 0, head_bg = 0;
    /// Empty without a guild.
    std::string guild_name;
    /// The arena dan; 0 for none.
    int stage = 0;
    int province = 0, city = 0;
    int title_id = 0;
    std::vector<ServerOtherHero> hero_list;
    int dragon_destiny_lv = 0;
};

struct KingLevelUp {
    int oldLev = 1;
    int newLev = 1;
    ServerItems awardList;
};

SCREEN(KingInfoView)
SCREEN(OtherKingInfoView, KingProfile)
SCREEN(KingChangDisplayHeroView)
SCREEN(KingSetNameView)
SCREEN(KingRenameView)
SCREEN(KingLevupRewardView, KingLevelUp)
SCREEN(ExchangeCoinView)
SCREEN(BindPhoneView)
