#pragma once

#include "base/Geometry.h"
#include "core/ui/Screen.h"
#include "package/jzarena/JZArenaRecords.h"
#include "package/jzarena/model/JZArenaDefine.h"
#include "package/shop/ShopScreens.h"

SCREEN(JZArenaView)

struct JZArenaChallengeArgs {
    JZArenaChallengePlayerInfoVo opponent;
    /// The match for the next dan.
    bool isUpBattle = false;
};
SCREEN(JZArenaChallengeView, JZArenaChallengeArgs)
SCREEN(JZArenaUpgradeMatchView, JZArenaChallengePlayerInfoVo)

SCREEN(JZArenaRankView)
SCREEN(JZArenaRankAwardView)
SCREEN(JZArenaDanAwardView)

struct JZArenaBoxAwardArgs {
    ItemCounts awards;
    /// Where its lower left corner goes on the screen.
    Vec2 position;
};
SCREEN(JZArenaBoxAwardTipView, JZArenaBoxAwardArgs)

SCREEN(JZArenaRecordView)

struct JZArenaRecordDetailArgs {
    /// The list that has the match.
    JZArenaDefine::RecordList index{};
    BattleId battleNum;
};
SCREEN(JZArenaRecordDetailView, JZArenaRecordDetailArgs)

struct JZArenaOverArgs {
    /// One line-up for each team.
    std::vector<Formation_Type> list;
};
SCREEN(JZArenaOverView, JZArenaOverArgs)

SCREEN(JZArenaBuyItemView, ShopBuyTipsArgs)
