#pragma once

namespace GuideDefine {

/// The keys of the guide table. The first two guides run before the player has a name.
enum class GuideId {
    CallHero = 1,
    FirstFight = 2,
    SetName = 3,
    AdvancedCallHero = 4,
    Arena = 5,
    BagGuide = 6,
    BeautyFirstGuide = 7,
    BeautyGuide = 8,
    CatalogueGuide = 9,
    ClickBoss = 10,
    DestinyGuide = 11,
    DragonDestiny = 12,
    DragonDestinyFly = 13,
    DragonGuide = 14,
    ElfShop = 15,
    EquipExclusiveGuide = 16,
    ExclusiveGuide = 17,
    ExcursionGuide = 18,
    FashionGuide = 19,
    FastFight = 20,
    FastFightGiftGuide = 21,
    FirstCharge = 22,
    FirstPassAward = 23,
    FormationGuide = 24,
    Guild = 25,
    DorAduzeGuide = 26,
    HeroGrowUp = 27,
    HolyArm = 28,
    HolyEquipGuide = 29,
    JZArenaGuide = 30,
    JzFightGuide = 31,
    LoginForSevenDay = 32,
    MergeServerGuide = 33,
    NKTrialsGuide = 34,
    NationalWar = 35,
    OnhookAward = 36,
    RelicsGuide = 37,
    SKillFashionGuide = 38,
    SecondFight = 39,
    ShowPassAwardGuide = 40,
    SowrnBreakGuide = 41,
    SowrnBreakTalkGuide = 42,
    SpeedGuide = 43,
    SwornHallGuide = 44,
    ThirdFight = 45,
    ToBeStronger = 46,
    Trial = 47,
    TrialTowerGuide = 48,
    ViceHeroGuide = 49,
    Welfare = 50,
    WrangleGuide = 51,
    voyage = 52,
};

/// The kinds of scene in the opening drama. A fixed aside is drawn by its layout, an editable one from the aside table.
enum class DramaType { Aside_fix = 1, Aside_editable, Battle, Talk };

}  // namespace GuideDefine

using GuideDefine::GuideId;
