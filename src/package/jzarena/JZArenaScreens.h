#pragma once

#include "base/Geometry.h"
#include "core/ui/Screen.h"
#include "package/jzarena/JZArenaRecords.h"
#include "package/jzarena/model/JZArenaDefine.h"
#include "package/shop/model/vo/ShopItemVo.h"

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

struct JZArenaBuyItemArgs {
    ShopItemVo shopItemVo;
    /// Gets the quantity, 0.1 s after the player has agreed.
    Callback<void(Amount)> callBack;
};
SCREEN(JZArenaBuyItemView, JZArenaBuyItemArgs)
