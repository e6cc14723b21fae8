#pragma once

#include "package/common/GameTypes.h"
#include "package/props/PropsDefine.h"

struct EventWarCfg;
template <class Row>
class ConfigRow;

// What the server tells of the national war. Cities are known by their places in the season's list, from 1.

/// How long it is until then.
std::string getNationalTimeLeft(std::int64_t end);
/// "S12", or "Neutral" for 0.
std::string getNationalServerName(int serverId);

struct NationalWarCityVo {
    int id = 0;
    /// Its owner; 0 for a neutral city.
    int server_id = 0;
    /// When the battle at the city ends; 0 for none.
    std::int64_t timestamp = 0;
    /// The players who stand there.
    int player_num = 0;
    /// When its owner took it; 0 for never.
    std::int64_t occupied_time = 0;
    FIELDS(id, server_id, timestamp, player_num, occupied_time)

    bool getIsWar() const;
    /// Also of a city that has had no battle.
    bool getIsEndWar() const;
    std::string getWarEndTimeStr() const;
    /// How long its owner has held it; empty if nobody took it.
    std::string getOccupiedTimeStr() const;
    std::string getServerName() const { return getNationalServerName(server_id); }
};

struct NationalWarServerVo {
    int server_id = 0;
    std::string server_name;
    /// The servers that it is allied with.
    std::vector<int> union_list;
    /// Its war score.
    Amount integral = 0;
    /// Which war of that server this is, from 1.
    int counter = 0;
    FIELDS(server_id, server_name, union_list, integral, counter)

    std::string getServerName() const { return getNationalServerName(server_id); }
};

/// What happens in a city for a time: it yields an item, or has a shop.
struct NationalWarEventCityVo {
    int id = 0;
    int eventId = 0;
    std::int64_t timestamp = 0;

    bool getIsEnd() const;
    std::string getEndTimeStr() const;
    ConfigRow<EventWarCfg> getCfg() const;
    /// None for an event of the other kind.
    std::optional<int> getItemId() const;
    std::optional<int> getShopId() const;
    bool getIsShop() const { return getShopId().has_value(); }
    std::string getProfit() const;
};

struct NationalWarFlagTaskInfoVo {
    int id = 0;
    Amount value = 0;
    ITEM_AWARD_STATE state{};
    FIELDS(id, value, state)

    bool getIsReceive() const { return state == ITEM_AWARD_STATE::Got; }
    bool getIsCanReceive() const { return state == ITEM_AWARD_STATE::CanGet; }
};

/// A prize of the lucky dial.
struct NationalDialPrize {
    int id = 0;
    ItemTid tid;
    Amount num = 0;
    FIELDS(id, tid, num)
};

/// What another player has won there.
struct NationalDialRecord {
    std::string playerName;
    ItemTid tid;
    Amount num = 0;
    FIELDS(playerName, tid, num)
};
