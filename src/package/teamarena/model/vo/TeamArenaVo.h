#pragma once

#include "base/Ranges.h"
#include "base/Text.h"
#include "package/common/GameTypes.h"
#include "package/fashion/FashionKeys.h"
#include "package/teamarena/model/TeamArenaDefine.h"

/// A hero in the line-up of a member.
struct TeamArenaHero {
    /// A cell of the grid, 1 to 9.
    int pos = 0;
    HeroTid hero_tid;
    int hero_star = 1, hero_lv = 1;
    SkinKey hero_fashioni_id;
    FIELDS(pos, hero_tid, hero_star, hero_lv, hero_fashioni_id)
    bool operator==(const TeamArenaHero&) const = default;
};

/// A member of a team, or a player who may become one.
struct TeamArenaPlayerInfoVo {
    int server_id_1 = 0;
    PlayerId player_id;
    std::string player_name;
    int player_lvl = 0, head_id = 0, head_bg = 0;
    Amount fight = 0;
    /// When he fights, 1 to 3.
    int pos = 0;
    int artifact_id = 0, artifact_magic_id = 0;
    std::vector<int> dragon_skill_id;
    std::vector<TeamArenaHero> hero_list;
    FIELDS(server_id_1, player_id, player_name, player_lvl, head_id, head_bg, fight, pos, artifact_id,
           artifact_magic_id, dragon_skill_id, hero_list)

    std::string getServerName() const;
};

struct TeamArenaAttr {
    TeamArenaDefine::Attribute key{};
    std::string value;
    FIELDS(key, value)
};

/// A team of three players.
struct TeamArenaVo {
    std::vector<TeamArenaPlayerInfoVo> player_list;
    ArenaTeamId team_id;
    PlayerId team_leader_id;
    Columns<TeamArenaAttr> attrs;
    FIELDS(player_list, team_id, team_leader_id, attrs)

    /// Attributes that the list lacks keep their values.
    void updateAttrValue(const std::vector<TeamArenaAttr>& changed);
    std::string getAttrByKey(TeamArenaDefine::Attribute key) const;

    const TeamArenaPlayerInfoVo* getLeaderInfo() const;
    /// Null when nobody fights then.
    const TeamArenaPlayerInfoVo* getPlayerAt(int pos) const;
    /// The leader, and the others in the order in which they fight.
    std::vector<TeamArenaPlayerInfoVo> getSortPlayerList() const;
    bool getIsFull() const { return std::ssize(player_list) >= TeamArenaDefine::kTeamSize; }
    Amount getTotleFight() const;
    /// Of its first member.
    std::string getServerName() const;

    std::string getTeamName() const { return getAttrByKey(TeamArenaDefine::Attribute::TeamName); }
    Amount getScore() const { return getNumber(TeamArenaDefine::Attribute::Score); }
    bool getVerify() const { return getAttrByKey(TeamArenaDefine::Attribute::Verify) == "1"; }
    bool getIsSign() const;
    /// 0 without one.
    int getRank() const { return static_cast<int>(getNumber(TeamArenaDefine::Attribute::Rank)); }
    int getBattleTime() const { return static_cast<int>(getNumber(TeamArenaDefine::Attribute::Battle_Time)); }
    Amount getRecoveryTime() const { return getNumber(TeamArenaDefine::Attribute::Recovery_Time); }
    /// Whose power and heroes no opponent sees.
    PlayerId getHidePlayerId() const { return PlayerId(getAttrByKey(TeamArenaDefine::Attribute::Hide_PlayerId)); }
    int getChallengeTime() const { return static_cast<int>(getNumber(TeamArenaDefine::Attribute::Challenge_Times)); }

    // Who may join. The indexes count from 1, into the lists of `TeamArenaRules`.
    int getLimitLevelIndex() const { return getIndex(TeamArenaDefine::Attribute::Limit_Level); }
    int getLimitFightIndex() const { return getIndex(TeamArenaDefine::Attribute::Limit_Fight); }
    int getLimitLevel() const;
    Amount getLimitFight() const;
    std::string getLimitLevelStr() const;
    std::string getLimitFightStr() const;
    bool getIsLvEnought() const;
    bool getIsFightEnough() const;

private:
    Amount getNumber(TeamArenaDefine::Attribute key) const;
    int getIndex(TeamArenaDefine::Attribute key) const;
};

// What the server's side reads too stands here.

inline void TeamArenaVo::updateAttrValue(const std::vector<TeamArenaAttr>& changed) {
    for (const TeamArenaAttr& attr : changed) {
        TeamArenaAttr* held = findBy(attrs, &TeamArenaAttr::key, attr.key);
        held ? void(held->value = attr.value) : attrs.push_back(attr);
    }
}

inline std::string TeamArenaVo::getAttrByKey(TeamArenaDefine::Attribute key) const {
    const TeamArenaAttr* attr = findBy(attrs, &TeamArenaAttr::key, key);
    return attr ? attr->value : "";
}

inline Amount TeamArenaVo::getNumber(TeamArenaDefine::Attribute key) const {
    return parseInteger(getAttrByKey(key)).value_or(0);
}

inline const TeamArenaPlayerInfoVo* TeamArenaVo::getPlayerAt(int pos) const {
    return findBy(player_list, &TeamArenaPlayerInfoVo::pos, pos);
}

inline bool TeamArenaVo::getIsSign() const {
    const std::string sign = getAttrByKey(TeamArenaDefine::Attribute::Sign);
    return sign == "1" || sign == "2";
}

namespace TeamArenaRules {

/// What a team can ask of those who join; 0 for nothing.
std::vector<int> getLevelLimits();
std::vector<Amount> getFightLimits();
std::string wordLevelLimit(int level, TextId whenNone);
std::string wordFightLimit(Amount fight, TextId whenNone);

}  // namespace TeamArenaRules
