/*
 * Lays out the packets that carry hero skins and skill skins, numbered 52001 to 52016. Hero skins
 * arrive nested, a list under each hero template, while skill skins arrive as flat rows that each
 * repeat their template. FashionController has a handler for each SC_ packet; the CS_ packets are
 * requests. Skin ids are row keys where they are received and plain ints where they are sent.
 */
#pragma once

#include "base/Json.h"
#include "package/chat/model/ChatDefine.h"
#include "package/common/GameTypes.h"
#include "package/fashion/FashionKeys.h"

struct ServerFashion {
    SkinKey id;
    /// When it expires; 0 for never.
    std::int64_t time = 0;
    // Counts from 0 and is the key under which the skin's row holds its bonus and the cost of the
    // next level.
    int lv = 0;
    FIELDS(id, time, lv)
};

/// All the skins of one template.
struct ServerHeroFashions {
    HeroTid hero_tid;
    // An empty list takes all skins from the template, because updateFashion removes the old ones
    // before it adds these.
    std::vector<ServerFashion> fashion_list;
    FIELDS(hero_tid, fashion_list)
};

struct SC_SEND_HERO_FASHION {
    std::vector<ServerHeroFashions> list;
    PACKET(SC_SEND_HERO_FASHION, 52001, list)
};

struct SC_UPDATE_HERO_FASHION {
    std::vector<ServerHeroFashions> list;
    PACKET(SC_UPDATE_HERO_FASHION, 52002, list)
};

struct SC_GET_HERO_FASHION {
    HeroTid hero_tid;
    SkinKey fashionId;
    PACKET(SC_GET_HERO_FASHION, 52003, hero_tid, fashionId)
};

struct CS_CHANGE_HERO_FASHION {
    HeroTid hero_tid;
    int fashionId = 0;
    PACKET(CS_CHANGE_HERO_FASHION, 52004, hero_tid, fashionId)
};

struct SC_CHANGE_HERO_FASHION {
    int result = 0;
    PACKET(SC_CHANGE_HERO_FASHION, 52005, result)
};

struct CS_UP_HERO_FASHION {
    HeroTid hero_tid;
    int fashionId = 0;
    PACKET(CS_UP_HERO_FASHION, 52006, hero_tid, fashionId)
};

struct CS_SELL_HERO_FASHION {
    HeroTid hero_tid;
    int fashionId = 0;
    PACKET(CS_SELL_HERO_FASHION, 52007, hero_tid, fashionId)
};

struct CS_SHARE_FASHION {
    int fashionId = 0;
    ChatDefine::channelID channel{};
    PACKET(CS_SHARE_FASHION, 52008, fashionId, channel)
};

struct ServerSkinPrice {
    SkinKey fashion_id;
    int pay_id = 0;
    double price = 0;
    FIELDS(fashion_id, pay_id, price)
};

struct SC_HERO_FASHION_DIRECT {
    Columns<ServerSkinPrice> prices;
    PACKET(SC_HERO_FASHION_DIRECT, 52009, prices)
};

// One row for one skin, so a template with three skill skins takes three rows. An update has to
// carry them all, since updateSkillFashion first drops whatever the template had.
struct ServerSkillFashion {
    HeroTid hero_tid;
    /// 0 leaves the template without skill skins.
    SkillSkinKey id;
    // When it expires; 0 for never.
    std::int64_t time = 0;
    int lv = 0;
    FIELDS(hero_tid, id, time, lv)
};

struct SC_SEND_HERO_SKILL_FASHION {
    Columns<ServerSkillFashion> list;
    PACKET(SC_SEND_HERO_SKILL_FASHION, 52010, list)
};

struct SC_UPDATE_HERO_SKILL_FASHION {
    Columns<ServerSkillFashion> list;
    PACKET(SC_UPDATE_HERO_SKILL_FASHION, 52011, list)
};

struct SC_GET_HERO_SKILL_FASHION {
    HeroTid hero_tid;
    Json unread;
    PACKET(SC_GET_HERO_SKILL_FASHION, 52012, hero_tid, unread)
};

struct SC_CHANGE_HERO_SKILLFASHION {
    HeroTid hero_tid;
    int result = 0;
    PACKET(SC_CHANGE_HERO_SKILLFASHION, 52013, hero_tid, result)
};

struct CS_CHANGE_HERO_SKILL_FASHION {
    HeroTid hero_tid;
    int id = 0;
    PACKET(CS_CHANGE_HERO_SKILL_FASHION, 52014, hero_tid, id)
};

struct CS_UP_HERO_SKILL_FASHION {
    HeroTid hero_tid;
    int id = 0;
    PACKET(CS_UP_HERO_SKILL_FASHION, 52015, hero_tid, id)
};

struct CS_SELL_HERO_SKILL_FASHION {
    HeroTid hero_tid;
    int id = 0;
    PACKET(CS_SELL_HERO_SKILL_FASHION, 52016, hero_tid, id)
};
