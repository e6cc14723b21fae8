#pragma once

#include "package/common/GameTypes.h"
#include "package/friend/model/FriendDefine.h"
#include "platform/qx/Fwd.h"

/// A player as a ranking shows him.
struct RankedPlayer {
    /// 0 for one who is not ranked.
    int rank = 0;
    PlayerId id;
    std::string name;
    int head = 0, frame = 0;
    /// Has a badge when it is given.
    std::optional<int> level;
};

/// What a tap on a player's head does.
struct RankHeadTap {
    bool opensCard = false;
    CardFunType funType = CardFunType::General;
};

/// Fills "ui/rankMark.ui": the medal of ranks 1 to 3, the number of others, or a text for rank 0.
void showRank(const Widget& row, int rank, TextId unranked = {});

enum class BandMedal {
    /// A band that begins at a rank with a medal shows that medal; any other reads "4~10", or "7~7".
    OfFirstRank,
    /// A band of a single rank shows its medal or its number.
    OfSingleRank,
    /// Even a single rank reads "7~7".
    None,
};
/// The same for a band of ranks in a table of awards.
void showRankBand(const Widget& row, int min, int max, BandMedal medal = BandMedal::OfSingleRank);

/// Fills "ui/rankRow.ui" but for the values that the screen adds to it.
void showRankedPlayer(const Widget& row, const RankedPlayer& player, const RankHeadTap& headTap = {});
/// A tap on the row asks for that player's card.
void openCardOnTap(Widget& row, const PlayerId& playerId);

enum class EmptyPlace { SaysSo, Hidden };
/// Fills "ui/rankPodium.ui" with the first three. A tap on a head asks for that player's card.
void showPodium(const Widget& podium, const std::vector<RankedPlayer>& players,
                EmptyPlace emptyPlace = EmptyPlace::SaysSo);

/// "S12 Name", for rankings that span servers.
std::string nameWithServer(Amount serverId, std::string_view name);
/// The zone in front of the name of a player who is of another server.
std::string nameWithZone(int serverId, const std::string& name);
