#pragma once

#include "base/Json.h"
#include "package/battle/model/BattleDefine.h"
#include "package/chat/model/ChatDefine.h"
#include "package/common/GameTypes.h"
#include "package/props/ItemRecords.h"

/// A unit as it enters the fight, with its totals over the whole of it.
struct BattleElement {
    int id = 0;
    BattleSide side = BATTLE_LEFT;
    int position = 1;
    int tid = 0, level = 0, star = 0;
    Amount hp = 0;
    std::optional<Amount> max_hp;
    /// Damage dealt and healing done.
    Amount hurt = 0, cure = 0;
    BattleUnitKind type{};
    int fashion_id = 0, fashion_lvl = 0;
    /// It enters from the substitute cell during the fight.
    bool is_help = false;
    int skill_fashion_id = 0;
    /// A dragon's four skills.
    std::vector<int> skills;
    FIELDS(id, side, position, tid, level, star, hp, max_hp, hurt, cure, type, fashion_id, fashion_lvl, is_help,
           skill_fashion_id, skills)
};

struct BattleHit {
    /// The unit hit.
    int id = 0;
    HURT_TYPE type = HURT_TYPE::Normal;
    /// An amount, or the id of a buff, a skill or a talk.
    Amount value = 0;
    /// Of the updated unit, afterwards.
    Amount hp = 0;
    HURT_UPDATE_TYPE update = HURT_UPDATE_TYPE::Target;
    std::vector<int> params;
    FIELDS(id, type, value, hp, update, params)
};

/// One attack.
struct BattleLogEntry {
    /// The attacker.
    int id = 0;
    int skill_id = 0;
    /// Below 1 before the first round.
    int round = 0;
    std::vector<BattleHit> list;
    FIELDS(id, skill_id, round, list)
};

struct BattlePlayerInfo {
    std::string player_name;
    PlayerId player_id;
    int player_head = 1, level = 1, rank = 0, fomation = 1;
    int server_id = 0;
    Amount power = 0;
    FIELDS(player_name, player_id, player_head, level, rank, fomation, server_id, power)
};

struct CS_BATTLE {
    BATTLE_TYPE battleType{};
    int id = 0;
    std::string target = "0";
    BATTLE_SKIP_TYPE skipType{};
    PACKET(CS_BATTLE, 16001, battleType, id, target, skipType)
};
/// The header of a fight; the rest of its log follows in chunks.
struct SC_BATTLE {
    BattleId battleId;
    std::int64_t battleStartTime = 0;
    /// 1 when the left side won.
    int result = 0;
    BATTLE_TYPE battleType{};
    int totalSeconds = 0;
    std::vector<BattleElement> elementList;
    std::vector<BattleLogEntry> logList;
    int dupId = 0;
    BATTLE_SKIP_TYPE skiptype{};
    std::optional<BattlePlayerInfo> attack_player_info, def_player_info;
    BattleResend isResend{};
    /// Texts or numbers, whose meaning depends on the type.
    std::vector<Json> dataList;
    int source = 0, channel = 0;
    PACKET(SC_BATTLE, 16002, battleId, battleStartTime, result, battleType, totalSeconds, elementList, logList, dupId,
           skiptype, attack_player_info, def_player_info, isResend, dataList, source, channel)
};
/// An empty chunk ends the log.
struct SC_BATTLE_LOG {
    BattleId battleId;
    std::vector<BattleLogEntry> logList;
    PACKET(SC_BATTLE_LOG, 16003, battleId, logList)
};

struct CS_BATTLE_AWARD {
    BATTLE_TYPE battleType{};
    double playSeconds = 0;
    PACKET(CS_BATTLE_AWARD, 16004, battleType, playSeconds)
};
struct SC_BATTLE_AWARD {
    BATTLE_TYPE battleType{};
    std::vector<ServerItem> items;
    /// By `RESULT_ATTR_KEY`.
    Columns<TypeValue> attrs;
    std::vector<ServerItem> extraItems;
    PACKET(SC_BATTLE_AWARD, 16005, battleType, items, attrs, extraItems)
};

struct CS_BATTLE_VIDEO {
    BattleId battleId;
    int source = 0, channel = 0;
    PACKET(CS_BATTLE_VIDEO, 16006, battleId, source, channel)
};
struct CS_BATTLE_VIDEO_HERO {
    BattleId battleId;
    int source = 0;
    HeroId heroId;
    int channel = 0;
    PACKET(CS_BATTLE_VIDEO_HERO, 16007, battleId, source, heroId, channel)
};
struct CS_BATTLE_SHARE {
    ChatDefine::channelID channel{};
    BattleId battleId;
    PACKET(CS_BATTLE_SHARE, 16008, channel, battleId)
};

struct CS_BATTLE_ELEMENT {
    int reportType = 0;
    BattleId battleId;
    PACKET(CS_BATTLE_ELEMENT, 16009, reportType, battleId)
};
/// A unit in the report of a finished fight.
struct BattleReportUnit {
    BattleUnitKind type{};
    BattleSide side = BATTLE_LEFT;
    int tid = 0, star = 0, level = 0;
    /// Damage dealt, damage taken and healing done.
    Amount hurt = 0, be_hurt = 0, cure = 0;
    FIELDS(type, side, tid, star, level, hurt, be_hurt, cure)
};
struct SC_BATTLE_ELEMENT {
    int reportType = 0;
    BattleId battle_id;
    std::string atk_player_name, def_player_name;
    int win_side = 0;
    std::vector<BattleReportUnit> battle_element_info;
    PACKET(SC_BATTLE_ELEMENT, 16010, reportType, battle_id, atk_player_name, def_player_name, win_side,
           battle_element_info)
};

struct BattleChallengeNotice {
    BATTLE_TYPE battle_type{};
    FIELDS(battle_type)
};
struct SC_BE_CHALLENGE {
    std::vector<BattleChallengeNotice> list;
    PACKET(SC_BE_CHALLENGE, 16011, list)
};
