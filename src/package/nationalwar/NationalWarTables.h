#pragma once

#include "core/config/ConfigTable.h"
#include "package/common/GameTypes.h"
#include "package/shop/model/ShopDefine.h"

/// An event on a city of the national war.
struct EventWarCfg {
    enum class Type { Item = 1, Shop = 2 };

    Type type = Type::Item;
    /// The item template with its seconds and count, or the shop id.
    std::vector<int> value;
    TextId profit;
    int duration = 0, random_time = 0;
    FIELDS(type, value, profit, duration, random_time)

    std::optional<int> getItemTid() const { return firstValueIf(Type::Item); }
    std::optional<int> getShopId() const { return firstValueIf(Type::Shop); }

private:
    std::optional<int> firstValueIf(Type wanted) const {
        return type == wanted && !value.empty() ? std::optional(value.front()) : std::nullopt;
    }
};
TABLE(getEventWarConfig, "event_war_config", EventWarCfg)

/// `[x, y]` from the map's lower left corner.
struct NationalCityPoint {
    double x = 0, y = 0;
    FIELDS(x, y)
};

/// A city on the map of a season. Cities are known by their places in the list, from 1.
struct NationalCityCfg {
    /// Only a server's capital has rules of its own; the others differ in looks.
    enum class Type { Capital = 1, Village, Town, Fort, Imperial };

    Type type = Type::Village;
    std::string name;
    NationalCityPoint pos;
    /// Of its area on the overview.
    NationalCityPoint pos2;
    std::vector<int> near;
    /// How many players it holds.
    int num_limit = 0;
    TextId des, profit;
    /// The score that its owner gains in an hour, and the second figure of the text `profit`.
    Amount integral = 0, value = 0;
    FIELDS(type, name, pos, pos2, near, num_limit, des, profit, integral, value)

    bool isCapital() const { return type == Type::Capital; }
};

struct NationalAwardCfg {
    ItemCounts reward;
    FIELDS(reward)
};

/// A level of the season pass.
struct NationalPassLevelCfg {
    /// The pass score that it takes, from the start.
    Amount achievement = 0;
    /// What everybody gets, and what the buyers of the pass get besides. Either may be empty.
    std::vector<NationalAwardCfg> reward;
    FIELDS(achievement, reward)
};

/// A task that brings points for the pass. Tasks are known by their places, from 1.
struct NationalPassTaskCfg {
    /// Its group: 1 daily, 5 weekly, 0 for the season.
    int day = 0;
    TextId title, name;
    Amount value = 0, integral = 0;
    FIELDS(day, title, name, value, integral)
};

/// A task on the way to the season's war flag. Tasks are known by their places, from 1.
struct NationalFlagTaskCfg {
    /// Its group, from 1 to 5.
    int type = 0;
    TextId title;
    Amount value = 0;
    ItemCounts reward;
    FIELDS(type, title, value, reward)
};

/// A season, by its number.
struct NationalWarCfg {
    std::string name1;
    /// Of the pictures of its map.
    int map_id = 1;
    int Illustration_id = 1;
    TextId des2;
    ShopDefine::SHOP_TYPE shop = ShopDefine::SHOP_TYPE::NationalWar;
    std::vector<NationalCityCfg> city_list;
    std::vector<NationalPassLevelCfg> achievement;
    std::vector<NationalPassTaskCfg> task;
    ItemTid war_flag;
    std::vector<NationalFlagTaskCfg> war_flag_task;
    /// For the servers, by rank.
    std::vector<NationalAwardCfg> reward;
    FIELDS(name1, map_id, Illustration_id, des2, shop, city_list, achievement, task, war_flag, war_flag_task, reward)
};
TABLE(getNationalWarConfig, "national_war_config", NationalWarCfg)

struct NationalRankBandCfg {
    int rank_begin = 0, rank_end = 0;
    ItemCounts reward;
    FIELDS(rank_begin, rank_end, reward)
};
struct NationalRankAwardsCfg {
    std::vector<NationalRankBandCfg> reward;
    FIELDS(reward)
};
/// The awards of one ranking: a table for the first war of a server, one for its second, and so on.
struct NationalWarRankAwardCfg {
    std::vector<NationalRankAwardsCfg> reward;
    FIELDS(reward)
};
TABLE(getNationalWarRankAwardConfig, "national_war_rank_award_config", NationalWarRankAwardCfg)
