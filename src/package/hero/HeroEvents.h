#pragma once

#include "package/bag/BagDefine.h"
#include "package/hero/HeroRecordEvents.h"
#include "package/hero/HeroRequestKinds.h"
#include "package/hero/HeroSideEvents.h"

// What the hero controller announces. Whoever reads a payload that is a packet includes its protocol.

struct HeavenPrayRecordVo;
struct SC_HERO_BACK_PREVIEW;
struct SC_HERO_GRADE;

struct HeroIdList {
    std::vector<HeroId> idList;
};
EVENT(HERO_INFO_ALL)
EVENT(HERO_INFO_ADD, HeroIdList)
/// A roster update does not fire it while the hero screen is open; that screen is told directly.
EVENT(HERO_INFO_UPDATE, HeroIdList)
EVENT(HERO_INFO_DEL, HeroIdList)
EVENT(HERO_CAP_UPDATE)
/// After every roster update.
EVENT(HERO_HOLY_MANAGE_UPDATE)
EVENT(UpdateMainUIHeroBtnRed)
EVENT(HERO_HANDBOOK_UPDATE)
EVENT(HERO_GRADE_INFO, SC_HERO_GRADE)
/// Heard by the controller.
EVENT(HERO_OPEN_TALENT_LIST_VIEW)

struct HeroCommentChange {
    int hero_tid = 0;
    std::int64_t comment_id = 0;
    CommentVote type = CommentVote::None;
    std::string content;
};
EVENT(HERO_COMMENT_UPDATE_LIKE, HeroCommentChange)
EVENT(HERO_COMMENT_UPDATE_SUPPORT, HeroCommentChange)
EVENT(HERO_COMMENT_UPDATE_MSG, HeroCommentChange)

struct HeroEquipChange {
    enum class State { Worn = 0, ExclusiveUpgrade = 1, ExclusiveReset = 2 };

    HeroId heroId;
    State state = State::Worn;
};
EVENT(HERO_EQUIP_CHANGE, HeroEquipChange)
EVENT(Destiny_Upgrade_Result, HeroId)

struct RuneRefined {
    BAG_TYPE package_type{};
    ItemId id;
    HeroId hero_id;
};
struct RuneFused {
    HeroId heroId;
    ItemId itemId;
};
EVENT(Rune_Refine_Succ, RuneRefined)
/// On every answer, which carries no result.
EVENT(Rune_Fuse_Succ, RuneFused)

// These three fire on every answer, with its result.
EVENT(Stone_Wear_Succ, int)
EVENT(Stone_Unload_Succ, int)
EVENT(Stone_UpLv_Succ, int)

EVENT(Hero_Stone_Free_Time)
// Both carry the server-wide wins: of the brief record, and of the full one.
EVENT(Self_Magic_Pray_Record, std::vector<HeavenPrayRecordVo>)
EVENT(Server_Magic_Pray_Record, std::vector<HeavenPrayRecordVo>)
EVENT(HERO_GEMSTONE_UPDATE)
EVENT(HERO_GEMSTONE_FREETIMES_UPDATE)
EVENT(HERO_GEMSTONE_RECORD_UPDATE)
EVENT(HERO_GEMSTONE_LOTTERY_RESULT, PrayKind)

/// What resetting a camp's holy, or a totem, would return.
struct HolyResetPreview {
    int id = 0;
    ItemCounts awardList;
    bool isTotem = false;
};
EVENT(HERO_HOLY_UPDATE)
EVENT(HERO_HOLY_RESET_PREVIEW, HolyResetPreview)
EVENT(HERO_HOLYEQUIP_WASH_SUCCESS)
EVENT(HERO_HOLYEQUIP_MANAGE_UPDATE)

/// A sacrifice was confirmed: its animation plays, and its confirmations close.
EVENT(HERO_SACRIFICE_ACTION)
EVENT(HERO_DISPLACE_UPDATE)
EVENT(HERO_BACK_COMPLETE)
EVENT(HERO_BACK_PREVIEW, SC_HERO_BACK_PREVIEW)

/// After a flag's recast, the saving of one, or a level-up.
EVENT(HERO_FLAG_WASH_SUCCESS)
EVENT(UpdateDragonDestinyInfo)
EVENT(UpdateDragonBossId)
