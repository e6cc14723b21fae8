#pragma once

#include "core/base/EventDispatcher.h"
#include "package/activity/lottery/ActivityLotteryProtocol.h"

EVENT(EventDivineInfo, SC_YUNYING_DIVINE_INFO)
EVENT(EventWeekDivineInfo, SC_YUNYING_WEEK_DIVINE_INFO)
EVENT(EventLuckyWeekAltarAward, SC_YUNYING_WEEK_DIVINE_ITEM)

EVENT(EventBlessingAltar, SC_YUNYING_BLESSING_ALTAR_INFO)
EVENT(EventBlessingAltarAward, SC_YUNYING_BLESSING_ALTAR_BUY)
EVENT(EventDemonRealm, SC_YUNYING_BLESSING_ALTAR_PLUS_INFO)
EVENT(EventDemonRealmAward, SC_YUNYING_BLESSING_ALTAR_PLUS_BUY)
EVENT(EventDemonRealmAwardRecord, SC_YUNYING_BLESSING_ALTAR_PLUS_RECORD)

EVENT(EventDryDragonFortuneData, SC_YUNYING_SUCK_BLESSING_INFO)
EVENT(EventDryDragonFortuneConsumeBack, SC_SUCK_BLESSING)

EVENT(UpdateMagicHeroInfo, SC_MJZB_INFO)
EVENT(UpdateMagicHeroLottry, SC_MJZB_DRAW)
/// The player wants to draw again, from the popup that shows what he has won.
EVENT(ONE_MORE_MAGIC_HERO, DrawKind)

EVENT(BeautyDrawInfo, SC_BEAUTY_DRAW_PANEL)
EVENT(BeautyDrawUpdate, SC_BEAUTY_DRAW_ONE)
/// The same for the beauty draw.
EVENT(HandleBeautyDraw, BeautyDraw)

/// The prizes come by type, then by id.
EVENT(EventDivineDataInit, SC_TAI_BAI_DRAW_INFO)
/// The awards come in the order of `sort`.
EVENT(EventDivineAwardInfo, SC_CFG_TAI_BAI_DRAW_BACK)
EVENT(EventDivineDrawBack, SC_TAI_BAI_DRAW_BACK)
EVENT(EventDivineRefresh, SC_TAI_BAI_DRAW_REFRESH_BACK)
