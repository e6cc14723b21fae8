#pragma once

#include "core/mvc/BaseModel.h"
#include "core/utils/ServerClock.h"
#include "package/guild/war/GuildWarProtocol.h"

/// What a red dot on the map tells of.
enum class GuildWarNews {
    /// Boxes to open.
    Boxes,
    /// The pairings, which the player has yet to look at.
    Matches,
    GuildLog,
    OwnLog,
};

/// The last state of the war. It outlives the player's stay in the guild.
class GuildWarModel : public BaseModel {
public:
    static constexpr int kMaxBuffLevel = 15;

    /// Forgets the war.
    void initGuildWarData() { _war = {}; }
    /// True when the map is to be asked for. A war that is being prepared begins with no data.
    bool updateGuildWarStateData(int state, Timestamp time);
    void updateGuildWarBattleInfo(const SC_GET_GUILD_BATTLE_INFO& info);

    GuildWarStatus getGuildWarStatus() const;
    /// The end of what the map shows: the fight, or the outcome.
    Timestamp getMapTime() const;

    int getGuildWarChallengeCount() const { return _war.info.challenge_count; }
    int getGuildWarBuffLevel() const { return _war.info.buff_level; }
    const std::string& getGuildWarMyGuildName() const { return _war.info.my_guild_name; }
    const std::string& getGuildWarFoeGuildName() const { return _war.info.foe_guild_name; }
    // In the order of their places.
    const std::vector<GuildWarTower>& getGuildWarMyBattleList() const { return _war.info.my_battle_list; }
    const std::vector<GuildWarTower>& getGuildWarFoeBattleList() const { return _war.info.foe_battle_list; }
    const std::vector<GuildWarRank>& getGuildWarRankList() const { return _war.info.rank_list; }
    /// Null for a player who is no member of the foe guild.
    const GuildWarTower* getFoe(const PlayerId& playerId) const;
    /// The stars left on his tower.
    int getGuildWarFoeStar(const PlayerId& playerId) const;
    /// The player fights himself, and is not only a member of a guild that does.
    bool isTakingPart() const;

    // For the main screen.
    bool getGuildWarIconShow() const;
    /// Empty unless the icon counts down.
    std::string getGuildWarMainUITimeStr() const;
    bool isShowGuildWarRed() const;

    void setGuildWarRed(GuildWarNews news, bool isNew);
    bool getGuildWarRed(GuildWarNews news) const { return _war.news[static_cast<std::size_t>(news)]; }

private:
    struct War {
        int state = 0;
        Timestamp time = 0;
        SC_GET_GUILD_BATTLE_INFO info;
        std::array<bool, 4> news{false, true, false, false};
    };
    War _war;
};
