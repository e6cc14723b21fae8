#pragma once

#include <string>

enum LoginStatus { LOGIN_STATUS_OFFLINE = 1, LOGIN_STATUS_ONLINE, LOGIN_STATUS_DISCONNECT };

/// A woman is 2.
inline constexpr int SEX_MAN = 1;

/// The milestones between start-up and the game, which are reported to the web services.
enum LoginStep {
    LOGIN_STEP_OPEN = 1,
    LOGIN_STEP_UPDATE_URL = 10,
    LOGIN_STEP_UPDATE_VERSION = 20,
    LOGIN_STEP_UPDATE_DOWNLOAD = 30,
    LOGIN_STEP_UPDATE = 40,
    LOGIN_STEP_ENTER_LOGIN = 50,
    LOGIN_STEP_SDK_LOGIN = 60,
    LOGIN_STEP_WEB_LOGIN = 70,
    LOGIN_STEP_SERVER = 80,
    LOGIN_STEP_CONNECT_START = 86,
    LOGIN_STEP_CONNECT = 90,
    LOGIN_STEP_ENTER_CREATE = 100,
    LOGIN_STEP_CREATE = 110,
    LOGIN_STEP_ENTER_GAME_FIRST = 120,
    LOGIN_STEP_ENTER_GAME = 200,
};

/// The currencies. Shops and prices name one by this number; award and cost lists name it by its item template.
enum class MoneyType {
    None = 0,
    Coin = 1,
    Diamond = 2,
    HeroExp = 3,
    GUILD_CONTRIBUTE = 4,
    Recruit_Integral = 5,
    Friend_Point = 6,
    INFO_VAL = 7,
    GODHOOD = 8,
    EXPEDITION_MEDAL = 9,
    ARENA_INTEGRAL = 10,
    TREASURE_INTEGRAL = 11,
    HONOUR_MEDAL = 12,
    SKIN_DEBRIS = 13,
    CAREERS = 14,
    LADDER = 16,
    ASSETS_MYSTERY_BADGE = 17,
    ASSETS_WINTER_SNOW = 18,
    ASSETS_NEW_YEAR = 19,
    ASSETS_FESTIVAL_TICKETS = 20,
    ASSETS_YUAN_XIAO = 21,
    ASSETS_LOTTERY_TICKET = 22,
    Heaven = 23,
    HeroStar = 26,
    DorAduzeCoin = 27,
    WorldBossScore = 28,
    TeamArenaScore = 29,
    MilitaryExploit = 33,
    NationalScore = 34,
    MergeServerScore = 35,
    CrossBossScore = 36,
    Jz_Coin = 39,
    Tiangang_point = 40,
    Jz_Fight = 41,
    SkillFashion = 60,
    CaveShop1 = 64,
    CaveShop2 = 38218,
};

namespace GameDefine {

/// The item template that stands for the currency; 0 when there is none.
int MoneyTypeIcon(MoneyType type);
/// `MoneyType::None` for an item that is no currency.
MoneyType getMoneyTypeByTid(int tid);
/// Empty for a currency without an item; so is the icon's path.
std::string getMoneyTypeName(MoneyType type);
std::string getMoneyTypeIcon(MoneyType type);

}  // namespace GameDefine
