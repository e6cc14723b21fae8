/*
 * Declares the messages about the player's own data: attributes, names, coin exchange, city,
 * real-name state and client version. PACKET ties each struct to its message number and lists the
 * fields that travel; FIELDS does the same for a record inside a message. Structs starting with
 * CS_ go to the server, those starting with SC_ come from it. A field left out of the macro's list
 * would keep its default.
 */
#pragma once

#include "base/Json.h"
#include "package/common/GameTypes.h"
#include "package/global/AttributeDefine.h"
#include "package/props/ItemRecords.h"

struct CS_REQUEST_PLAYER_ATTR {
    PACKET(CS_REQUEST_PLAYER_ATTR, 7001)
};

/// Opens the data of an entry into the game. It makes no difference which list holds an attribute.
struct SC_PLAYER_BASEDATA {
    PlayerId playerId;
    // KingData::parseKingData applies them in this order, so an attribute that appears twice ends
    // with the later value.
    PlayerAttrs intAttrs, textAttrs, wideAttrs;
    PACKET(SC_PLAYER_BASEDATA, 7002, playerId, intAttrs, textAttrs, wideAttrs)
};

/// Closes the data of an entry into the game.
struct SC_PLAYER_ENDDATA {
    PACKET(SC_PLAYER_ENDDATA, 7003)
};

// Carries the same kind of list as SC_PLAYER_BASEDATA, as do the next two messages;
// KingData::updateDataByKey accepts any of them.
struct SC_PLAYER_UPDATEATTR_INT {
    PlayerAttrs attrs;
    PACKET(SC_PLAYER_UPDATEATTR_INT, 7004, attrs)
};

struct SC_PLAYER_UPDATE_STRING_ATTR {
    PlayerAttrs attrs;
    PACKET(SC_PLAYER_UPDATE_STRING_ATTR, 7005, attrs)
};

struct SC_PLAYER_UPDATE64_ATTR {
    PlayerAttrs attrs;
    PACKET(SC_PLAYER_UPDATE64_ATTR, 7006, attrs)
};

struct SC_PLAYER_UPGRADE {
    int oldLev = 0, newLev = 0;
    ServerItems awardList;
    PACKET(SC_PLAYER_UPGRADE, 7007, oldLev, newLev, awardList)
};

struct CS_CHANGE_NAME {
    std::string name;
    PACKET(CS_CHANGE_NAME, 7008, name)
};

struct SC_CHANGE_NAME {
    // Typed as Json, so it can take whatever kind of value precedes the result.
    Json unread;
    /// 0 is success.
    int result = 0;
    PACKET(SC_CHANGE_NAME, 7009, unread, result)
};

struct CS_CHANGE_NAME_PRICE {
    PACKET(CS_CHANGE_NAME_PRICE, 7010)
};

struct SC_CHANGE_NAME_PRICE {
    Amount price = 0;
    PACKET(SC_CHANGE_NAME_PRICE, 7011, price)
};

// Both the record in the message and the one KingData stores, so a change here affects the two.
struct CoinExchangeOffer {
    int id = 0;
    Amount coin = 0;
    /// Exchanges left.
    int count = 0;
    Amount diamond = 0;
    FIELDS(id, coin, count, diamond)
};

// Names the offer by its id alone; coin and diamond amounts are not sent.
struct CS_COIN_EXCHANGE {
    int id = 0;
    PACKET(CS_COIN_EXCHANGE, 7012, id)
};

struct SC_COIN_EXCHANGE_LIST {
    std::vector<CoinExchangeOffer> list;
    std::int64_t resetTime = 0;
    PACKET(SC_COIN_EXCHANGE_LIST, 7013, list, resetTime)
};

// Name comes before sex, the reverse of GlobalController::reqSetName, so take care with positional
// initialization.
struct CS_INIT_NAME {
    std::string name;
    int sex = 0;
    std::string referralCode;
    PACKET(CS_INIT_NAME, 7014, name, sex, referralCode)
};

struct SC_INIT_NAME {
    int result = 0;
    PACKET(SC_INIT_NAME, 7015, result)
};

struct CS_GET_RANDOM_NAME {
    PACKET(CS_GET_RANDOM_NAME, 7016)
};

struct SC_GET_RANDOM_NAME {
    std::string name;
    PACKET(SC_GET_RANDOM_NAME, 7017, name)
};

struct CS_CHANGE_CITY {
    int province = 0, city = 0;
    PACKET(CS_CHANGE_CITY, 7018, province, city)
};

struct SC_CHANGE_CITY {
    int province = 0, city = 0;
    PACKET(SC_CHANGE_CITY, 7019, province, city)
};

/// The player's real-name and adult states, for the play-time limits of minors.
struct CS_GAME_FCM {
    // 0 is unverified and 1 is verified, as GlobalController compares them.
    int isReal = 0, adult = 0;
    PACKET(CS_GAME_FCM, 7020, isReal, adult)
};

/// A play-time limit has been reached.
struct SC_GAME_FCM {
    std::string message;
    PACKET(SC_GAME_FCM, 7021, message)
};

struct CS_GET_FCM_AWARD {
    PACKET(CS_GET_FCM_AWARD, 7022)
};

struct SC_FCM_AWARD_STATE {
    int state = 0;
    PACKET(SC_FCM_AWARD_STATE, 7023, state)
};

struct CS_SAVE_CLIENT_VERSION {
    // A plain number, like the originVersion that checkIsOldApp passes on.
    int version = 0;
    PACKET(CS_SAVE_CLIENT_VERSION, 7024, version)
};
