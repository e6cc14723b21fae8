/*
 * Declares a plain struct for each packet, plus the records nested in some of them. By the use
 * made of them elsewhere in the hero code, CS_ structs are sent to the server and SC_ structs
 * arrive from it. PACKET ties a struct to its number and FIELDS does the same work for a nested
 * record without one; both see just the names they are given, so a new member has to be added to
 * the list as well. The numbers run from 12501 to 12533 without a gap, and each is used once.
 */
#pragma once

#include "base/Json.h"
#include "package/chat/model/ChatDefine.h"
#include "package/hero/HeroRequestKinds.h"
#include "package/hero/HeroSideRecords.h"

// Second images, and the packets that the hero feature carries for skins, land strength, recruiting and the seer.

struct ServerFashion {
    int id = 0;
    /// When it expires; 0 for never.
    std::int64_t time = 0;
    int lv = 0;
    FIELDS(id, time, lv)
};

/// All the skins of one template.
struct ServerHeroFashions {
    HeroTid hero_tid;
    std::vector<ServerFashion> fashion_list;
    FIELDS(hero_tid, fashion_list)
};

struct SC_SEND_HERO_FASHION {
    std::vector<ServerHeroFashions> list;
    PACKET(SC_SEND_HERO_FASHION, 12501, list)
};

// Has the same body as SC_SEND_HERO_FASHION, so the packet number alone tells an update from the
// first list.
struct SC_UPDATE_HERO_FASHION {
    std::vector<ServerHeroFashions> list;
    PACKET(SC_UPDATE_HERO_FASHION, 12502, list)
};

// Names a skin by template and id; its level and expiry are not here but in ServerFashion.
struct SC_GET_HERO_FASHION {
    HeroTid hero_tid;
    int fashionId = 0;
    PACKET(SC_GET_HERO_FASHION, 12503, hero_tid, fashionId)
};

struct CS_CHANGE_HERO_FASHION {
    HeroTid hero_tid;
    int fashionId = 0;
    PACKET(CS_CHANGE_HERO_FASHION, 12504, hero_tid, fashionId)
};

// Repeats neither the template nor the skin, so a handler cannot tell from the packet which change
// it answers.
struct SC_CHANGE_HERO_FASHION {
    int result = 0;
    PACKET(SC_CHANGE_HERO_FASHION, 12505, result)
};

struct CS_UP_HERO_FASHION {
    HeroTid hero_tid;
    int fashionId = 0;
    PACKET(CS_UP_HERO_FASHION, 12506, hero_tid, fashionId)
};

struct CS_SELL_HERO_FASHION {
    HeroTid hero_tid;
    int fashionId = 0;
    PACKET(CS_SELL_HERO_FASHION, 12507, hero_tid, fashionId)
};

struct CS_SHARE_FASHION {
    int fashionId = 0;
    ChatDefine::channelID channel{};
    PACKET(CS_SHARE_FASHION, 12508, fashionId, channel)
};

struct SC_HERO_FASHION_DIRECT {
    Columns<ServerSkinPrice> prices;
    PACKET(SC_HERO_FASHION_DIRECT, 12509, prices)
};

// Unlike ServerHeroFashions, which nests its skins, this is flat: a template with three skill
// skins would take three rows with the same `hero_tid`.
struct ServerSkillFashion {
    HeroTid hero_tid;
    /// 0 leaves the template without skill skins.
    int id = 0;
    std::int64_t time = 0;
    int lv = 0;
    FIELDS(hero_tid, id, time, lv)
};

struct SC_SEND_HERO_SKILL_FASHION {
    Columns<ServerSkillFashion> list;
    PACKET(SC_SEND_HERO_SKILL_FASHION, 12510, list)
};

struct SC_UPDATE_HERO_SKILL_FASHION {
    Columns<ServerSkillFashion> list;
    PACKET(SC_UPDATE_HERO_SKILL_FASHION, 12511, list)
};

struct SC_GET_HERO_SKILL_FASHION {
    HeroTid hero_tid;
    Json unread;
    PACKET(SC_GET_HERO_SKILL_FASHION, 12512, hero_tid, unread)
};

struct SC_CHANGE_HERO_SKILLFASHION {
    HeroTid hero_tid;
    int result = 0;
    PACKET(SC_CHANGE_HERO_SKILLFASHION, 12513, hero_tid, result)
};

struct ServerDisha {
    CAMP camp{};
    int lv = 0;
    int costFlag = 0;
    FIELDS(camp, lv, costFlag)
};

struct SC_DISHA_INFO {
    Columns<ServerDisha> list;
    PACKET(SC_DISHA_INFO, 12514, list)
};

struct CS_DISHA_UP_LV {
    CAMP camp{};
    PACKET(CS_DISHA_UP_LV, 12515, camp)
};

// Brings the three values of a ServerDisha row for one camp, with no result code beside them.
struct SC_DISHA_UP_LV_BACK {
    CAMP camp{};
    int lv = 0;
    int costFlag = 0;
    PACKET(SC_DISHA_UP_LV_BACK, 12516, camp, lv, costFlag)
};

/// Asks for the preview of a reset.
struct CS_RESET_DISHA_BACK {
    CAMP camp{};
    PACKET(CS_RESET_DISHA_BACK, 12517, camp)
};

struct SC_RESET_DISHA_BACK_PREVIEW {
    CAMP camp{};
    Columns<ItemCount> awards;
    PACKET(SC_RESET_DISHA_BACK_PREVIEW, 12518, camp, awards)
};

// Looks just like CS_RESET_DISHA_BACK, which asks for the preview, so take care not to swap the
// two.
struct CS_RESET_DISHA {
    CAMP camp{};
    PACKET(CS_RESET_DISHA, 12519, camp)
};

struct SC_GET_ACTIVE_TWO_IMAGE_HERO {
    std::vector<int> unlockedTids;
    std::vector<int> usingTids;
    PACKET(SC_GET_ACTIVE_TWO_IMAGE_HERO, 12520, unlockedTids, usingTids)
};

struct CS_ACTIVE_TWO_IMAGE_HERO {
    HeroTid hero_tid;
    PACKET(CS_ACTIVE_TWO_IMAGE_HERO, 12521, hero_tid)
};

// The template comes back with the result because the handler names the hero in its toast.
struct SC_ACTIVE_TWO_IMAGE_HERO {
    int result = 0;
    HeroTid hero_tid;
    PACKET(SC_ACTIVE_TWO_IMAGE_HERO, 12522, result, hero_tid)
};

struct CS_USE_TWO_IMAGE_HERO {
    HeroTid hero_tid;
    // The numbers run against the names: 1 is the second image and 2 the first. The default is 0,
    // which is neither, so a sender has to set it.
    HeroFigureChoice image{};
    PACKET(CS_USE_TWO_IMAGE_HERO, 12523, hero_tid, image)
};

struct SC_USE_TWO_IMAGE_HERO {
    int result = 0;
    Json unread1;
    Json unread2;
    PACKET(SC_USE_TWO_IMAGE_HERO, 12524, result, unread1, unread2)
};

struct ServerRecruitPool {
    int type = 0;
    /// 0 while a draw is free.
    std::int64_t free_end_time = 0;
    FIELDS(type, free_end_time)
};

struct RecruitedHero {
    HeroId id;
    HeroTid tid;
    FIELDS(id, tid)
};

struct SC_RECRUIT_INFO {
    std::vector<ServerRecruitPool> pools;
    PACKET(SC_RECRUIT_INFO, 12525, pools)
};

// Pool 3 with kind 2 asks for ten advanced draws. Both members start at 0, which is outside the
// listed values.
struct CS_RECRUIT_HERO {
    /// 1 normal, 2 friend, 3 advanced, 4 score.
    int pool = 0;
    /// 1 one, 2 ten, 3 free.
    int kind = 0;
    PACKET(CS_RECRUIT_HERO, 12526, pool, kind)
};

struct SC_RECRUIT_HERO {
    int pool = 0;
    std::vector<RecruitedHero> heroes;
    PACKET(SC_RECRUIT_HERO, 12527, pool, heroes)
};

struct CS_SEER_SUMMON {
    int kind = 0;
    PACKET(CS_SEER_SUMMON, 12528, kind)
};

struct SC_SEER_SUMMON {
    Json unread;
    PACKET(SC_SEER_SUMMON, 12529, unread)
};

struct CS_HERO_CHANGE {
    HeroId heroId;
    PACKET(CS_HERO_CHANGE, 12530, heroId)
};

// Does not name the hero being exchanged. The client has to remember the `heroId` it sent in
// CS_HERO_CHANGE, since CS_HERO_CHANGE_HANDLY wants both that hero and the offered template.
struct SC_HERO_CHANGE {
    HeroTid offeredTid;
    PACKET(SC_HERO_CHANGE, 12531, offeredTid)
};

struct CS_HERO_CHANGE_HANDLY {
    HeroExchangeChoice choice{};
    HeroId heroId;
    HeroTid offeredTid;
    PACKET(CS_HERO_CHANGE_HANDLY, 12532, choice, heroId, offeredTid)
};

struct SC_HERO_CHANGE_HANDLY {
    int result = 0;
    PACKET(SC_HERO_CHANGE_HANDLY, 12533, result)
};
