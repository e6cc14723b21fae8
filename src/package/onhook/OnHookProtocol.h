#pragma once

#include "package/common/GameTypes.h"
#include "package/onhook/model/OnHookDefine.h"

struct SC_ON_HOOK_INFO {
    int levelId = 0;
    PACKET(SC_ON_HOOK_INFO, 21001, levelId)
};

/// The quick fights that are left.
struct SC_ON_HOOK_VIP {
    /// 1 while the privilege is active.
    int fastFightVip = 0;
    int freeTimes = 0, remainBuyTimes = 0, totalBuyTimes = 0;
    PACKET(SC_ON_HOOK_VIP, 21002, fastFightVip, freeTimes, remainBuyTimes, totalBuyTimes)
};

struct StagePassAwardState {
    int level_id = 0;
    OnHookDefine::AwardState state{};
    FIELDS(level_id, state)
};

/// The first list names every award; later ones only those that changed.
struct SC_ON_HOOK_AWARD_STATE_INFO {
    std::vector<StagePassAwardState> list;
    PACKET(SC_ON_HOOK_AWARD_STATE_INFO, 21003, list)
};

struct CS_ON_HOOK_GET_LEVEL_AWARD {
    int levelId = 0;
    PACKET(CS_ON_HOOK_GET_LEVEL_AWARD, 21004, levelId)
};

struct CS_ON_HOOK_GET_AWARD {
    OnHookDefine::GetAwardType type{};
    PACKET(CS_ON_HOOK_GET_AWARD, 21005, type)
};

struct SC_ON_HOOK_GET_AWARD {
    OnHookDefine::GetAwardType type = OnHookDefine::GetAwardType::Normal;
    /// The idle time that the award covers.
    int minutes = 0;
    ItemCounts awards;
    PACKET(SC_ON_HOOK_GET_AWARD, 21006, type, minutes, awards)
};

struct CS_ON_HOOK_TIME {
    PACKET(CS_ON_HOOK_TIME, 21007)
};

/// What has piled up since the last collection.
struct SC_ON_HOOK_TIME {
    int minutes = 0;
    Amount voyage = 0;
    PACKET(SC_ON_HOOK_TIME, 21008, minutes, voyage)
};

/// A notable fight of a stage or of a tower's floor.
struct StageVideoRecord {
    BattleId battle_id;
    OnHookDefine::VideoType type{};
    std::string name;
    int head = 0;
    /// A fight power or seconds, by its type.
    Amount value = 0;
    FIELDS(battle_id, type, name, head, value)
};

struct CS_STORY_VIDEO {
    PACKET(CS_STORY_VIDEO, 21009)
};

struct SC_STORY_VIDEO {
    std::vector<StageVideoRecord> list;
    PACKET(SC_STORY_VIDEO, 21010, list)
};

/// A hero or items, for clearing a number of stages.
struct StoryExtraAward {
    /// That number.
    int index = 0;
    OnHookDefine::AwardState state{};
    /// 0 for items.
    HeroTid hero_tid;
    ItemCounts award_list;
    FIELDS(index, state, hero_tid, award_list)

    bool isClaimable() const { return state == OnHookDefine::AwardState::CanGet; }
    bool isHero() const { return hero_tid != 0; }
};

/// The first list names every award; later ones only those that changed.
struct SC_STORY_EXTRA {
    std::vector<StoryExtraAward> list;
    PACKET(SC_STORY_EXTRA, 21011, list)
};

struct CS_STORY_EXTRA_GET {
    int index = 0;
    PACKET(CS_STORY_EXTRA_GET, 21012, index)
};

struct StoryExtraHero {
    HeroId id;
    HeroTid tid;
    FIELDS(id, tid)
};

struct SC_STORY_EXTRA_GET {
    Columns<StoryExtraHero> heroes;
    PACKET(SC_STORY_EXTRA_GET, 21013, heroes)
};

/// The player has seen the new chapter.
struct CS_ON_HOOK_CHAPTER_STATE {
    PACKET(CS_ON_HOOK_CHAPTER_STATE, 21014)
};

struct SC_ON_HOOK_CHAPTER_STATE {
    /// 1 when a new chapter has opened.
    int state = 0;
    PACKET(SC_ON_HOOK_CHAPTER_STATE, 21015, state)
};
