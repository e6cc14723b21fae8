#pragma once

#include "package/chat/model/ChatDefine.h"
#include "package/hero/HeroRecords.h"
#include "package/hero/HeroRequestKinds.h"
#include "package/hero/HeroSideRecords.h"

// The roster, the handbook and the comments on heroes. In all hero packets a result of 1 is success.

enum class HeroListType { Full = 0, Added = 1, Updated = 2 };

struct CS_REQUEST_HERO_LIST {
    PACKET(CS_REQUEST_HERO_LIST, 12001)
};

struct SC_REQUEST_HERO_LIST {
    HeroListType type{};
    /// Counts only in a full list.
    int capacity = 0;
    std::vector<ServerHero> heroes;
    PACKET(SC_REQUEST_HERO_LIST, 12002, type, capacity, heroes)
};

struct SC_REMOVE_HERO {
    std::vector<HeroId> ids;
    PACKET(SC_REMOVE_HERO, 12003, ids)
};

struct CS_UPDATE_MAX_POS_PREVIEW {
    PACKET(CS_UPDATE_MAX_POS_PREVIEW, 12004)
};

struct SC_UPDATE_MAX_POS_PREVIEW {
    int places = 0;
    /// In diamonds.
    Amount price = 0;
    PACKET(SC_UPDATE_MAX_POS_PREVIEW, 12005, places, price)
};

struct CS_UPDATE_MAX_POS {
    PACKET(CS_UPDATE_MAX_POS, 12006)
};

struct SC_UPDATE_MAX_POS {
    int capacity = 0;
    PACKET(SC_UPDATE_MAX_POS, 12007, capacity)
};

struct CS_GET_HERO_ATTR {
    HeroId heroId;
    PACKET(CS_GET_HERO_ATTR, 12008, heroId)
};

struct SC_GET_HERO_ATTR {
    HeroId heroId;
    AttrValues attrs;
    PACKET(SC_GET_HERO_ATTR, 12009, heroId, attrs)
};

struct CS_HERO_LOCK {
    HeroId heroId;
    int lock = 0;
    PACKET(CS_HERO_LOCK, 12010, heroId, lock)
};

struct CS_SHARE_HERO {
    HeroId heroId;
    ChatDefine::channelID channel{};
    PACKET(CS_SHARE_HERO, 12011, heroId, channel)
};

/// The templates ever owned.
struct SC_HISTORY_HERO {
    Columns<ServerHandbookEntry> entries;
    PACKET(SC_HISTORY_HERO, 12012, entries)
};

struct CS_GET_HERO_COLLECT_AWARD {
    HeroTid tid;
    PACKET(CS_GET_HERO_COLLECT_AWARD, 12013, tid)
};

struct SC_GET_HERO_COLLECT_AWARD {
    int result = 0;
    HeroTid tid;
    PACKET(SC_GET_HERO_COLLECT_AWARD, 12014, result, tid)
};

/// The score of one way of becoming stronger.
struct HeroGrade {
    Amount self_grade = 0;
    Amount max_grade = 0;
    FIELDS(self_grade, max_grade)
};

struct CS_HERO_GRADE {
    HeroId heroId;
    PACKET(CS_HERO_GRADE, 12015, heroId)
};

struct SC_HERO_GRADE {
    HeroId id;
    std::vector<HeroGrade> list;
    PACKET(SC_HERO_GRADE, 12016, id, list)
};

struct HeroComment {
    std::int64_t id = 0;
    std::string content;
    std::string name;
    /// The player's own vote.
    CommentVote type{};
    int good_num = 0;
    int bad_num = 0;
    FIELDS(id, content, name, type, good_num, bad_num)
};

struct CS_GET_HERO_COMMENT {
    HeroTid hero_tid;
    int star = 0;
    int level = 0;
    PACKET(CS_GET_HERO_COMMENT, 12017, hero_tid, star, level)
};

struct SC_GET_HERO_COMMENT {
    HeroTid hero_tid;
    int star = 0;
    int level = 0;
    int like_num = 0;
    /// 0 until the player has liked the hero.
    int state = 0;
    std::vector<HeroComment> comment_list;
    PACKET(SC_GET_HERO_COMMENT, 12018, hero_tid, star, level, like_num, state, comment_list)
};

struct CS_LIKE_HERO {
    HeroTid hero_tid;
    PACKET(CS_LIKE_HERO, 12019, hero_tid)
};

struct SC_LIKE_HERO {
    HeroTid hero_tid;
    int result = 0;
    PACKET(SC_LIKE_HERO, 12020, hero_tid, result)
};

struct CS_SUPPORT_COMMENT {
    HeroTid hero_tid;
    std::int64_t comment_id = 0;
    CommentVote vote{};
    PACKET(CS_SUPPORT_COMMENT, 12021, hero_tid, comment_id, vote)
};

struct SC_SUPPORT_COMMENT {
    HeroTid hero_tid;
    std::int64_t comment_id = 0;
    CommentVote vote{};
    int result = 0;
    PACKET(SC_SUPPORT_COMMENT, 12022, hero_tid, comment_id, vote, result)
};

struct CS_HERO_COMMENT {
    HeroTid hero_tid;
    std::string content;
    PACKET(CS_HERO_COMMENT, 12023, hero_tid, content)
};

struct SC_HERO_COMMENT {
    int result = 0;
    HeroTid hero_tid;
    std::int64_t comment_id = 0;
    std::string content;
    PACKET(SC_HERO_COMMENT, 12024, result, hero_tid, comment_id, content)
};
