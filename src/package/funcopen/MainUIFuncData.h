/*
 * Describes the feature icons of the main screen: the rules of an icon in MainUIFuncEntry, and the
 * order of the icons in two lists of function ids. The lists hold ids alone; findMainUIFuncEntry()
 * leads from an id to its rules, whose isShown() and hasRedDot() then give the current state. The
 * entries cache nothing, so a screen has to ask again after a change. The two lists have no id in
 * common, so a feature has its place either in the top rows or in the right column. To add an
 * icon, put its id in one list and its rules in the table behind findMainUIFuncEntry().
 */
#pragma once

#include <string>

#include "package/funcopen/FuncOpenDefine.h"

/// The rules of one feature's icon on the main screen. Each asks the feature anew, and each may be null.
struct MainUIFuncEntry {
    // The key of the lookup, and the id that isShown() passes to FuncOpenController. The order of
    // the members from here on matters, because hallEntry() fills them by position: getIsShow and
    // showRed have the same type, so swapping them would still compile there and would exchange
    // the rule for the icon with the rule for the dot.
    FuncId funcId{};
    /// Null shows the entry whenever its feature is open.
    bool (*getIsShow)() = nullptr;
    // Null means the icon has no dot, as in the row of Func_ID_WorldBoss. Ask through hasRedDot(),
    // which tests for null; calling a null function pointer is undefined behaviour.
    bool (*showRed)() = nullptr;
    /// Beneath the icon; usually a countdown.
    std::string (*getTimeStr)() = nullptr;
    // Set in the row of Func_ID_SevenLogin alone, which takes the text from its sign-in
    // controller. Like getTimeStr it has no wrapper here, so the caller must test it for null
    // before the call.
    std::string (*getDes)() = nullptr;

    /// Its feature is open, and wants the entry.
    bool isShown() const;
    // Does not ask whether the icon is shown. The rule of Func_ID_DownloadGift is simply true, so
    // this returns true for it even while isShown() is false; a caller that wants the dots of
    // visible icons has to check isShown() as well.
    bool hasRedDot() const { return showRed && showRed(); }
};

/// Null for a feature without an entry.
const MainUIFuncEntry* findMainUIFuncEntry(int funcId);

/// The entries of the top rows, in order.
inline constexpr FuncId Mainui_Top_List[] = {Func_ID_Charge,
                                             Func_ID_LimitTimeActivity,
                                             Func_ID_Welfare,
                                             Func_ID_Fund,
                                             Func_ID_SevenGoal,
                                             Func_ID_GuildWar,
                                             Func_ID_MagicBox,
                                             Func_ID_KingWindComes,
                                             Func_ID_ActivityAdvanceLog,
                                             Func_ID_LimitGift,
                                             Func_ID_ForeverGift,
                                             Func_ID_DailyCharge,
                                             Func_ID_Champion,
                                             Func_ID_SevenLogin,
                                             Func_ID_FirstCharge,
                                             Func_ID_NewServerShop,
                                             Func_ID_ShuangQing,
                                             Func_ID_ThanksGivingDay,
                                             Func_ID_DoubleTwelev,
                                             Func_ID_Christmas,
                                             Func_ID_NewYear,
                                             Func_ID_WorldBoss,
                                             Func_ID_BeautyStory,
                                             Func_ID_DorAduze,
                                             Fuic_ID_TeamArena,
                                             Func_ID_SpingFestival,
                                             Func_ID_LanternFestival,
                                             Func_ID_LimitSale,
                                             Func_ID_DragonHeadRaising,
                                             Func_ID_JadeAndWalk,
                                             Func_ID_UniformServerActivity,
                                             Func_ID_FireTreeActivity,
                                             Func_ID_MarchSpring,
                                             Func_ID_JiangdongOverlord,
                                             Func_ID_RoyalDragonGod,
                                             Func_ID_LateSpringEarlySummer,
                                             Func_ID_TheSummerSeason,
                                             Func_ID_LaborGlorious,
                                             Func_ID_CarnivalCelebration,
                                             Func_ID_ChildishFun,
                                             Func_ID_OuXiaoxiong,
                                             Func_ID_ActivitySuccubusEver,
                                             Func_ID_BlackDragonTrial,
                                             Func_ID_KingUncommon,
                                             Func_ID_BeautyTreasure,
                                             Func_ID_ArtifactAdvent,
                                             Func_ID_DragonBoatFestival,
                                             Func_ID_ConcubineBackChina,
                                             Func_ID_TaotieStruck,
                                             Func_ID_ShiZhiQiShi,
                                             Func_ID_ActivityCaizi,
                                             Func_ID_Hansom,
                                             Func_ID_BeautyBattle,
                                             Func_ID_DanceOfDivineSoldiers,
                                             Func_ID_GreatWhiteImmortal,
                                             Func_ID_GodsAndDevils,
                                             Func_ID_EquityPvp,
                                             Func_ID_SeptemberGoldenAutumn,
                                             Func_ID_DragonAndDevils,
                                             Func_ID_RomanticTanabata,
                                             Func_ID_DragonDestinyTest,
                                             Func_ID_ThreeKingdomRecordOfGenerals,
                                             Func_ID_GuZhiELai,
                                             Func_ID_WolongGodGeneral,
                                             Func_ID_NationalDayGoldenAutumn,
                                             Func_ID_SpringAutumnFlower,
                                             Func_ID_FashionGodLiuBei,
                                             Func_ID_MilitaryDivision,
                                             Func_ID_HuoyunShenwu,
                                             Func_ID_OnlineAward};

/// The entries of the right column, in order.
inline constexpr FuncId Mainui_Right_List[] = {Func_ID_LuckyTreasure, Func_ID_Rise,         Func_ID_SuperGift,
                                               Func_ID_TimeActivity,  Func_ID_DownloadGift, Func_ID_QQService,
                                               Func_ID_RealNameGift,  Func_ID_BindPhone};
