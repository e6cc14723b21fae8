/*
 * Fixes the numbers by which client and server name the halls, the states and the single
 * activities, and splits the activities in two by id. Below `kFirstBackActivityId` an activity
 * takes its texts and page from the server's record alone; from there on `ActivityVo` also reads
 * `view_params`, which can replace them. `ActivityModel` finds the activities of a hall by
 * comparing types and judges whether one is open by its state.
 */
#pragma once

namespace ActivityDefine {

/// The hall that lists an activity.
enum class ActivityType {
    // Each number is written out, so that adding or moving a name can't shift the others.
    ActivityHall = 1,
    WelfareType = 2,
    ActivityLimitTime = 3,
    DoubleEleven = 4,
    LimitSale = 5,
    BeautyBattle = 6,
    ThanksGivingDay = 7,
    DoubleTwelev = 8,
    Chirstmax = 9,
    NewYear = 10,
    SpingFestival = 11,
    LanternFestival = 12,
    UniformServer = 13,
    DragonHeadRaising = 14,
    JadeAndWalk = 15,
    FireTree = 16,
    MarchSpring = 17,
    JiangdongOverlord = 18,
    RoyalDragonGod = 19,
    LateSpringEarlySummer = 20,
    LaborGlorious = 21,
    TheSummerSeason = 22,
    CarnivalCelebration = 23,
    OuXiaoxiong = 24,
    ChildishFun = 25,
    BlackDragonTrial = 26,
    BeautyTreasure = 27,
    ArtifactAdvent = 28,
    DragonBoatFestival = 29,
    ConcubineBackChina = 30,
    TaotieStruck = 31,
    ShiZhiQiShi = 32,
    Hansom = 33,
    DanceOfDivineSoldiers = 34,
    GreatWhiteImmortal = 35,
    GodsAndDevils = 36,
    SeptemberGoldenAutumn = 37,
    DragonAndDevils = 38,
    RomanticTanabata = 39,
    ThreeKingdomRecordOfGenerals = 40,
    GuZhiELai = 41,
    NationalDayGoldenAutumn = 42,
    WolongGodGeneral = 43,
    SpringAutumnFlower = 44,
    MilitaryDivision = 45,
    HuoyunShenwu = 46,
};

// `ActivityModel::getActivityIsOpen` counts Running as open, and Notice only when its caller asks
// for announced ones too.
enum class ActivityState { Notice = 0, Running = 1 };

/// Activities from this id on are set up at run time: their name, page and place come from `view_params`.
inline constexpr int kFirstBackActivityId = 10000;
// The bound itself belongs to the range: 10000 is set up at run time, 9999 is not.
constexpr bool isBackActivityId(int id) {
    return id >= kFirstBackActivityId;
}

// The activities that the client knows by id. Like the types, these must equal the server's.
inline constexpr int ACTIVITY_ID_WEEK_WELFARE = 12;
inline constexpr int ACTIVITY_ID_ACCUMULATIVE_CHARGE = 546;
inline constexpr int SevenGoal = 700;
inline constexpr int ACTIVITY_ID_THANKSGIVINGDAY = 701;
inline constexpr int ACTIVITY_ID_LimitPurchase = 702;
inline constexpr int ACTIVITY_ID_NewServerShop = 703;
inline constexpr int ACTIVITY_ID_MagicBox = 704;
inline constexpr int ACTIVITY_ID_AdvanceLog = 705;
inline constexpr int ACTIVITY_ID_Rise = 706;
inline constexpr int ACTIVITY_ID_REDBAG = 707;
inline constexpr int ACTIVITY_ID_GroceryStore = 708;
inline constexpr int ACTIVITY_ID_JDBJ = 709;
inline constexpr int ACTIVITY_ID_ELF_SHOP_WELFARE = 710;
inline constexpr int ACTIVITY_ID_WELKIN = 711;
inline constexpr int ACTIVITY_ID_LUCHYFISH = 712;
inline constexpr int ACTIVITY_ID_BLESSINGALTAR = 713;
// Not part of the run around it: 714 is skipped here, as 718 is below, so an id can't be worked
// out from its neighbours.
inline constexpr int ACTIVITY_ID_RAIDERS = 525;
inline constexpr int ACTIVITY_ID_DRYDRAGONFORTUNE = 715;
inline constexpr int ACTIVITY_ID_WINGASSEMBLEVIEW = 716;
inline constexpr int ACTIVITY_ID_GROUPBUY = 717;
inline constexpr int ACTIVITY_ID_GODHEROES = 557;
inline constexpr int ACTIVITY_ID_DOUBLEHOLIDAY = 719;
inline constexpr int ACTIVITY_ID_KEEPINGTHESUPREME = 720;
inline constexpr int ACTIVITY_ID_MONOPOLY = 594;

}  // namespace ActivityDefine

using ActivityDefine::ActivityState;
using ActivityDefine::ActivityType;
