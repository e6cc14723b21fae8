/*
 * Defines the packets of login, role choice, entry and system notices. Those with CS_ are sent by
 * the client, those with SC_ are handled by it, and PACKET joins each struct to its number and its
 * list of fields. A member that is to travel must stand in that list too.
 */
#pragma once

#include "base/Json.h"
#include "package/common/GameTypes.h"
#include "platform/net/ConnectProtocol.h"

// The account and its roles.

struct CS_ACCOUNT_LOGIN {
    // CSAccountLogin fills this struct by position, so moving members of like type would mix up
    // their values without an error.
    std::int64_t time = 0;
    int serverId = 0;
    std::string userName;
    int pfId = 0, channel = 0, subChannel = 0, adult = 0;
    std::string deviceId, deviceIdAgain, model;
    int devOS = 0;
    std::string sign;
    PACKET(CS_ACCOUNT_LOGIN, 5001, time, serverId, userName, pfId, channel, subChannel, adult, deviceId, deviceIdAgain,
           model, devOS, sign)
};

using LoginUserId = Id<"user">;

// A result of 0 accepts the account, 13 has a text for banned accounts, and others share the
// general refusal.
struct SC_ACCOUNT_LOGIN {
    LoginUserId userId;
    int result = 0;
    PACKET(SC_ACCOUNT_LOGIN, 5002, userId, result)
};

struct CS_ACCOUNT_PLAYER_LIST {
    PACKET(CS_ACCOUNT_PLAYER_LIST, 5003)
};

struct LoginRole {
    PlayerId player_id;
    FIELDS(player_id)
};

// An empty list leads to the creation of a role; otherwise the first one is selected.
struct SC_ACCOUNT_PLAYER_LIST {
    std::vector<LoginRole> roles;
    PACKET(SC_ACCOUNT_PLAYER_LIST, 5004, roles)
};

struct CS_CREATE_PLAYER {
    std::string name;
    PACKET(CS_CREATE_PLAYER, 5005, name)
};

struct SC_CREATE_PLAYER {
    int result = 0;
    // Listed so that it keeps its place in the packet; onSCCreatePlayer uses only the result.
    Json unread;
    PACKET(SC_CREATE_PLAYER, 5006, result, unread)
};

struct CS_ACCOUNT_SELECT_PLAYER {
    PlayerId playerId;
    PACKET(CS_ACCOUNT_SELECT_PLAYER, 5007, playerId)
};

// Decides what a refused entry does: First only ends the wait, Again goes back to the login
// screen.
enum class LoginEntryMode { First = 1, Again = 2 };

struct SC_ENTER_GAME {
    int result = 0;
    // The client hands this back in CS_ACCOUNT_RELOGIN after a lost link.
    std::string session;
    LoginEntryMode mode = LoginEntryMode::First;
    PACKET(SC_ENTER_GAME, 5008, result, session, mode)
};

// Sent in place of CS_ACCOUNT_LOGIN when a held session is resumed.
struct CS_ACCOUNT_RELOGIN {
    std::string userName;
    LoginUserId userId;
    PlayerId playerId;
    std::string session;
    PACKET(CS_ACCOUNT_RELOGIN, 5009, userName, userId, playerId, session)
};

// Notices of the system.

struct SC_SYS_DATE {
    std::int64_t serverTime = 0, openTime = 0;
    PACKET(SC_SYS_DATE, 5101, serverTime, openTime)
};

struct SC_SYS_KICK {
    // kickMessage turns this into a text, and 10 also makes the dialog restart the game.
    int reason = 0;
    PACKET(SC_SYS_KICK, 5102, reason)
};

struct LoginErrorParam {
    std::string param;
    FIELDS(param)
};

struct SC_SYS_ERROR {
    Json unread;
    /// None stands for `text`.
    TextId language;
    // Fill the text that `language` names; they are not used with `text`.
    std::vector<LoginErrorParam> params;
    std::string text;
    PACKET(SC_SYS_ERROR, 5103, unread, language, params, text)
};

struct SC_UPDATE_SYS_HELP {
    int addId = 0, removeId = 0;
    PACKET(SC_UPDATE_SYS_HELP, 5104, addId, removeId)
};

struct SC_EVERYDAY_RESET_NOTICE {
    PACKET(SC_EVERYDAY_RESET_NOTICE, 5105)
};

struct CS_GET_DOWNLOAD_GIFT {
    PACKET(CS_GET_DOWNLOAD_GIFT, 5106)
};

struct SC_DOWNLOAD_GIFT_STATE {
    int state = 0;
    PACKET(SC_DOWNLOAD_GIFT_STATE, 5107, state)
};

struct CS_GET_BIND_PHONE_GIFT {
    PACKET(CS_GET_BIND_PHONE_GIFT, 5108)
};

struct SC_IS_OPEN_BIND_PHONE {
    // Only 1 counts as open.
    int flag = 0;
    PACKET(SC_IS_OPEN_BIND_PHONE, 5109, flag)
};

struct SC_LOGIN_LOST {
    PACKET(SC_LOGIN_LOST, 5110)
};

struct SC_CHECK_VERSION {
    PACKET(SC_CHECK_VERSION, 5111)
};

struct SC_DELAY {
    PACKET(SC_DELAY, 5112)
};
