#pragma once

#include "package/arena/ArenaProtocol.h"
#include "package/props/model/vo/ItemVo.h"
#include "package/viewmaster/Tab.h"

struct ArenaEnterArgs {
    ArenaDefine::EnterTabIndex tabIndex = ArenaDefine::EnterTabIndex::Qualifying;
};
/// The hall in front of the arenas.
SCREEN(ArenaEnterView, ArenaEnterArgs)
/// Its page of the score arena: the podium.
SCREEN(ArenaQualifyingView)

SCREEN(ArenaView, TabArgs<>)
SCREEN(ArenaChallengeView)
SCREEN(ArenaRankView)
SCREEN(ArenaDailyAwardView)
SCREEN(ArenaRankAwardView)

SCREEN(ArenaChallengePlayerView, ArenaPlayerInfoVo)
SCREEN(ArenaBuyItemView)
SCREEN(ArenaRecordView)
struct ArenaAwardTipsArgs {
    ItemVos awardList;
    /// In screen units.
    Vec2 pos;
};
SCREEN(ArenaAwardTipsView, ArenaAwardTipsArgs)
