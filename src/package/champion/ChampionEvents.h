#pragma once

#include <optional>
#include <vector>

#include "core/base/EventDispatcher.h"
#include "package/champion/ChampionRecords.h"
#include "package/champion/model/ChampionDefine.h"

struct ChampionInfoChange {
    /// A stage has begun that may have something new to see.
    bool isInviteSign = false;
};
EVENT(Champion_Update_Info, ChampionInfoChange)
EVENT(Champion_Update_Coin)

/// A match that a page has asked for.
struct ChampionMatchAnswer {
    ChampionDefine::RequestType type{};
    std::optional<ChampionVsInfoVo> championVsInfoVo;
};
/// The server sends the match as a list of at most one.
template <class Packet>
ChampionMatchAnswer toMatchAnswer(const Packet& packet) {
    return {packet.type, packet.vs_list.empty() ? std::nullopt : std::optional(packet.vs_list.front())};
}
EVENT(Champion_Update_MyMatchInfo, ChampionMatchAnswer)
EVENT(Champion_Update_MyGuessInfo, ChampionMatchAnswer)
EVENT(Champion_Watch_Match, ChampionMatchAnswer)

struct ChampionTop32Answer {
    ChampionDefine::RequestType type{};
    int guess_battle_num = 0;
    std::vector<ChampionGroup> list;
    /// The knockout has not been drawn yet.
    bool isEmpty = true;
};
EVENT(Champion_Update_top32Info, ChampionTop32Answer)
struct ChampionTop4Answer {
    ChampionDefine::RequestType type{};
    int guess_battle_num = 0;
    ChampionGroup group_info;
};
EVENT(Champion_Update_top4Info, ChampionTop4Answer)

EVENT(Champion_Match_Log, std::vector<ChampionMatchLog>)
/// The player's bets; the ranked seasons fire it with theirs.
EVENT(Champion_Guess_Log, std::vector<ChampionGuessLog>)
EVENT(Champion_Rank_List, std::vector<ChampionRankEntry>)
EVENT(Champion_Top3_Result)

struct ChampionWorship {
    PlayerId player_id;
    Amount worship_count = 0;
};
EVENT(Champion_Update_Worship, ChampionWorship)

/// Leads the hall to another of its tabs.
EVENT(Champion_Change_Tab, ChampionDefine::HallTab)
