#pragma once

#include "base/Ref.h"

class OneBattleDataVo;

namespace GuideDefine {

/// The keys of the guide table.
enum class GuideId {
    None = 0,

    // A new player's chain. The first two run before the player has a name.
    FirstTalk = 1,
    SetName,
    FirstChapter,
    FirstFight,
    ShowPassAwardGuide,
    FirstPassAward,
    FastFightTalk,
    FastFight,
    OnhookAward,
    FarewellTalk,

    // Lessons that the server may name later.
    CallHero = 20,
    SecondFight,
    BagGuide,
    ThirdFight,
    HeroGrowUp,
    ElfShop,
    AdvancedCallHero,
    HolyArm,
    ClickBoss,
    LoginForSevenDay,
    Welfare,
    FirstCharge,
    ToBeStronger,
    SpeedGuide,
    Arena,
    TrialTowerGuide,
    voyage,
    Trial,
    Guild,
    /// The server takes its finish for that of all before it.
    EndOfLessons = 48,

    // Features. The id before each is that of its showcase.
    RelicsGuide = 102,
    ExclusiveGuide = 104,
    HolyEquipGuide = 106,
    FashionGuide = 108,
    DragonGuide = 110,
    FormationGuide = 112,
    ViceHeroGuide = 114,
    EquipExclusiveGuide = 116,
    CatalogueGuide = 118,
    SKillFashionGuide = 120,
    DestinyGuide = 122,
    ExcursionGuide = 124,
    DragonDestiny = 126,
    NationalWar = 128,
    MergeServerGuide = 130,
    WrangleGuide = 132,
    JZArenaGuide = 134,
    NKTrialsGuide = 136,
    JzFightGuide = 138,
    SwornHallGuide = 140,
    BeautyGuide = 142,

    // Screens start these themselves.
    FastFightGiftGuide = 201,
    DorAduzeGuide,
    SowrnBreakGuide,
    SowrnBreakTalkGuide,
    BeautyFirstGuide,
    DragonDestinyFly,
};

enum class SubType { Talk = 1, HeroTalk, OpenUI, Click, ShowToggle, GuideShow };

/// The trigger of a guide that waits for a stage; 0 waits for a player level.
inline constexpr int PassStoryType = 1;

/// In ascending order.
inline constexpr GuideId FuncGuideIdList[] = {
    GuideId::RelicsGuide,    GuideId::ExclusiveGuide,    GuideId::HolyEquipGuide,   GuideId::FashionGuide,
    GuideId::DragonGuide,    GuideId::FormationGuide,    GuideId::ViceHeroGuide,    GuideId::EquipExclusiveGuide,
    GuideId::CatalogueGuide, GuideId::SKillFashionGuide, GuideId::DestinyGuide,     GuideId::ExcursionGuide,
    GuideId::DragonDestiny,  GuideId::NationalWar,       GuideId::MergeServerGuide, GuideId::WrangleGuide,
    GuideId::JZArenaGuide,   GuideId::NKTrialsGuide,     GuideId::JzFightGuide,     GuideId::SwornHallGuide,
    GuideId::BeautyGuide};

enum class DramaType { Aside_fix = 1, Aside_editable, Battle, Talk };

/// A new record of the opening battle, which needs no server.
Ref<OneBattleDataVo> getDramaBattleData2();

}  // namespace GuideDefine

using GuideDefine::GuideId;
