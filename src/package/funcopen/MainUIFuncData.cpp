/*
 * Holds a table of rules for the feature icons of the main screen and answers whether an icon is
 * shown. A row pairs a function id with plain functions that ask the feature's controller or model
 * at the moment of the call, so the table keeps no state that could go stale.
 * findMainUIFuncEntry() finds the row by its id; isShown() first asks FuncOpenController whether
 * the feature is open and then applies the row's own rule. The helpers above the table turn
 * activity ids, hall types and function ids into functions of the shape a row needs.
 */
#include "package/funcopen/MainUIFuncData.h"

#include "base/Ranges.h"
#include "core/utils/TimeUtil.h"
#include "package/activity/ActivityController.h"
#include "package/activity/fund/ActivityFundController.h"
#include "package/activity/fund/model/ActivityFundModel.h"
#include "package/activity/invite/ActivityInviteController.h"
#include "package/activity/invite/model/ActivityInviteModel.h"
#include "package/activity/limitbuy/ActivityLimitBuyController.h"
#include "package/activity/model/ActivityModel.h"
#include "package/activity/online/ActivityOnlineController.h"
#include "package/activity/online/model/ActivityOnlineModel.h"
#include "package/activity/recharge/ActivityRechargeController.h"
#include "package/activity/recharge/model/ActivityRechargeModel.h"
#include "package/activity/signin/ActivitySignInController.h"
#include "package/activity/signin/model/ActivitySignInModel.h"
#include "package/activity/timegift/ActivityTimeGiftController.h"
#include "package/activity/timegift/model/ActivityTimeGiftModel.h"
#include "package/beauty/BeautyController.h"
#include "package/beauty/model/BeautyModel.h"
#include "package/beautybattle/BeautyBattleController.h"
#include "package/beautybattle/model/BeautyBattleModel.h"
#include "package/champion/ChampionController.h"
#include "package/champion/model/ChampionModel.h"
#include "package/doraduze/DorAduzeController.h"
#include "package/doraduze/model/DorAduzeModel.h"
#include "package/equitypvp/EquityPVPController.h"
#include "package/equitypvp/model/EquityPVPModel.h"
#include "package/fashion/FashionController.h"
#include "package/fashion/model/FashionModel.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/funcopen/model/FuncOpenModel.h"
#include "package/global/KingData.h"
#include "package/guild/war/GuildWarController.h"
#include "package/guild/war/model/GuildWarModel.h"
#include "package/hero/HeroController.h"
#include "package/hero/vein/HeroVeinController.h"
#include "package/onhook/OnHookController.h"
#include "package/sdk/SdkInfo.h"
#include "package/shop/treasure/LuckyTreasureController.h"
#include "package/shop/treasure/model/LuckyTreasureModel.h"
#include "package/supergift/SuperGiftController.h"
#include "package/supergift/model/SuperGiftModel.h"
#include "package/teamarena/TeamArenaController.h"
#include "package/teamarena/model/TeamArenaModel.h"
#include "package/uncommonstep/UncommonStepController.h"
#include "package/uncommonstep/model/UncommonStepModel.h"
#include "package/vip/VIPController.h"
#include "package/vip/model/VIPModel.h"
#include "package/worldboss/WorldBossController.h"
#include "package/worldboss/model/WorldBossModel.h"

using namespace ActivityDefine;

namespace {

// Fetches the controller on each call, so the rows below can name it without reaching it while the
// table is built.
ActivityController& activities() {
    return ActivityController::get();
}

ActivityModel& activityModel() {
    return activities().getModel();
}

// Behind both gift rows, Func_ID_LimitGift and Func_ID_ForeverGift, which show their icon while
// their own list is not empty.
const ActivityTimeGiftModel& gifts() {
    return ActivityTimeGiftController::get().getModel();
}

// Behind the rows Func_ID_DownloadGift and Func_ID_QQService.
const ActivityInviteModel& outside() {
    return ActivityInviteController::get().getModel();
}

// The activity id is a template argument because a row holds bare function pointers, which cannot
// carry a captured value. isRunning<ACTIVITY_ID_Rise> is thus a function of its own that takes no
// parameters.
template <int activityId>
bool isRunning() {
    return activities().getActivityIsOpen(activityId);
}

// True from a count of 1 up, false at 0. The rows that use it also use isRunning with the same
// activity id; when copying such a row, change the id in both places, or the dot will speak for
// another activity.
template <int activityId>
bool hasRedCount() {
    return activityModel().getRedNum(activityId) > 0;
}

// Asks by hall type instead of activity id. hallEntry() uses it, and so do rows written out by
// hand, such as Func_ID_ShuangQing, which takes its dot from a hall but has its own rule for being
// shown.
template <ActivityType hall>
bool isHallRed() {
    return activityModel().getIsRedByType(hall);
}

// Makes a row whose icon and dot both depend on one hall type. The values are given by position,
// so they must follow the member order funcId, getIsShow, showRed, getTimeStr; getDes stays null.
// The lambda can name hall without a capture because it is a template parameter, and so it still
// converts to a function pointer. The rows for LimitSale and RomanticTanabata pass a time
// function; the other halls leave it null.
template <ActivityType hall>
constexpr MainUIFuncEntry hallEntry(FuncId funcId, std::string (*getTimeStr)() = nullptr) {
    return {funcId, [] { return activities().getActivityTopRightIconShow(hall); }, isHallRed<hall>, getTimeStr};
}

// The time text for a feature whose end is kept with its function in the FuncOpen model. A row
// names its id twice, as funcId and as the template argument; the two must agree, or the icon
// counts down to the end of another feature.
template <FuncId funcId>
std::string timeLeftOf() {
    const Ref<FuncOpenVo> func = FuncOpenController::get().getModel().getFuncVo(funcId);
    // If the model has no such function, 0 seconds are formatted and func is not dereferenced.
    return TimeUtil::getRemainTime3(func ? secondsUntil(func->getTime()) : 0);
}

// Needs both the SDK's isRealEnable and a state of 0 or 1; a state of 2 hides the icon. The row's
// dot is narrower: at state 0 the icon shows without a dot, at state 1 with one.
bool isRealNameGiftShown() {
    const int state = KingData::get().getFcmState();
    return SdkInfo::get().getSdkInfo().isRealEnable && (state == 0 || state == 1);
}

// Shared by the rule for the icon and the rule for the dot, so that both follow the same
// attribute. A value other than 1 counts as not taken.
bool hasTakenPhoneGift() {
    return KingData::get().getAttrValue(AttributeDefine::KEY_PLAYER_BIND_PHONE_GIFT) == 1;
}

// Taking the gift removes the icon, even while getIsOpenBindPhone() still holds.
bool isBindPhoneShown() {
    return KingData::get().getIsOpenBindPhone() && !hasTakenPhoneGift();
}

// The dot has two causes. Until hasOpendBindPhone is set, it is on whatever the attributes say.
// After that it is on just between binding the phone and taking the gift: unbound gives false,
// bound with the gift untaken gives true, and bound with the gift taken gives false.
bool isBindPhoneRed() {
    const KingData& king = KingData::get();
    const bool isBound = king.getAttrValue(AttributeDefine::KEY_PLAYER_BIND_PHONE) == 1;
    return !king.hasOpendBindPhone || (isBound && !hasTakenPhoneGift());
}

// The order of the rows does not set the order on the screen: a row is found by its funcId, and
// the lists in the header give the order. The ids in those lists have a row here, and an id added
// there needs one too. A rule left out stays null: without getIsShow an open feature is enough,
// without showRed there is no dot. Lambdas without captures convert to function pointers, so the
// table is a compile-time constant and no rule runs while it is built. The names within a row must
// keep the member order of MainUIFuncEntry.
constexpr MainUIFuncEntry Main_UI_Func_Data[] = {
    {.funcId = Func_ID_Charge, .showRed = [] { return VIPController::get().getModel().checkIsShowMainUIRed(); }},
    hallEntry<ActivityType::ActivityHall>(Func_ID_LimitTimeActivity),
    {.funcId = Func_ID_Welfare, .showRed = isHallRed<ActivityType::WelfareType>},
    {.funcId = Func_ID_Fund,
     .showRed = [] { return ActivityFundController::get().getModel().checkFundRedDoc(); },
     .getTimeStr = [] { return ActivityFundController::get().getModel().getFundEndTime(); }},
    {.funcId = Func_ID_SevenGoal,
     .getIsShow = [] { return static_cast<bool>(activityModel().getActivityInfoById(SevenGoal)); },
     .showRed = [] { return activities().getActivityIsRed(SevenGoal); }},
    {.funcId = Func_ID_GuildWar,
     .getIsShow = [] { return GuildWarController::get().getModel().getGuildWarIconShow(); },
     .showRed = [] { return GuildWarController::get().getModel().isShowGuildWarRed(); },
     .getTimeStr = [] { return GuildWarController::get().getModel().getGuildWarMainUITimeStr(); }},
    {.funcId = Func_ID_MagicBox,
     .getIsShow = isRunning<ACTIVITY_ID_MagicBox>,
     .showRed = hasRedCount<ACTIVITY_ID_MagicBox>},
    {.funcId = Func_ID_KingWindComes,
     .showRed = [] { return ActivityLimitBuyController::get().getLimitPurchaseRed(); },
     .getTimeStr = [] { return ActivityLimitBuyController::get().getLimitPurchaseTimeStr(); }},
    {.funcId = Func_ID_ActivityAdvanceLog,
     .getIsShow = isRunning<ACTIVITY_ID_AdvanceLog>,
     .showRed = hasRedCount<ACTIVITY_ID_AdvanceLog>},
    {.funcId = Func_ID_LimitGift,
     .getIsShow = [] { return !gifts().getActivityGiftList().empty(); },
     .getTimeStr = [] { return gifts().getTimeLimitGiftTimeStr(); }},
    {.funcId = Func_ID_ForeverGift,
     .getIsShow = [] { return !gifts().getForeverGiftList().empty(); },
     .getTimeStr = [] { return gifts().getForeverGiftTimeStr(); }},
    {.funcId = Func_ID_DailyCharge,
     .showRed = [] { return ActivityRechargeController::get().getModel().isShowDailyChargeRedDot(); }},
    {.funcId = Func_ID_Champion,
     .getIsShow = [] { return ChampionController::get().getModel().getIsShow(); },
     .getTimeStr = [] { return ChampionController::get().getModel().getUITimeStr(); }},
    {.funcId = Func_ID_SevenLogin,
     .showRed = [] { return ActivitySignInController::get().getModel().isLoginGift(); },
     .getDes = [] { return ActivitySignInController::get().getSevenLoginGift(); }},
    {.funcId = Func_ID_FirstCharge, .showRed = [] { return VIPController::get().getFirstChargeRed(); }},
    {.funcId = Func_ID_NewServerShop,
     .getIsShow = isRunning<ACTIVITY_ID_NewServerShop>,
     .showRed = [] { return ActivityLimitBuyController::get().getNewServerShopRed(); },
     .getTimeStr = [] { return ActivityLimitBuyController::get().getNewServerShopTimeStr(); }},
    {.funcId = Func_ID_ShuangQing,
     .getIsShow = [] { return activities().getShuangQingShow(); },
     .showRed = isHallRed<ActivityType::DoubleEleven>},
    {.funcId = Func_ID_ThanksGivingDay,
     .getIsShow = [] { return activities().getThanksGivingDayShow(); },
     .showRed = isHallRed<ActivityType::ThanksGivingDay>},
    {.funcId = Func_ID_WorldBoss,
     .getIsShow = [] { return WorldBossController::get().getModel().isShowActivityIcon(); },
     .getTimeStr = [] { return WorldBossController::get().getModel().getAcitivityIconTimeStr(); }},
    {.funcId = Func_ID_BeautyStory,
     .getIsShow = [] { return BeautyController::get().getModel().isShowBeautyStory(); },
     .showRed = [] { return BeautyController::get().getModel().hasBeautyStoryRedPt(); }},
    {.funcId = Func_ID_DorAduze,
     .getIsShow = [] { return DorAduzeController::get().getModel().getIsShow(); },
     .getTimeStr = [] { return DorAduzeController::get().getModel().getUITimeStr(); }},
    {.funcId = Fuic_ID_TeamArena,
     .getIsShow = [] { return TeamArenaController::get().getModel().getIsShow(); },
     .getTimeStr = [] { return TeamArenaController::get().getModel().getUITimeStr(); }},
    {.funcId = Func_ID_ActivitySuccubusEver, .getTimeStr = timeLeftOf<Func_ID_ActivitySuccubusEver>},
    {.funcId = Func_ID_KingUncommon,
     .getIsShow = [] { return UncommonStepController::get().getModel().getIsShow(); },
     .getTimeStr = [] { return UncommonStepController::get().getModel().getUITimeStr(); }},
    {.funcId = Func_ID_ActivityCaizi, .getTimeStr = timeLeftOf<Func_ID_ActivityCaizi>},
    {.funcId = Func_ID_BeautyBattle,
     .getIsShow = [] { return BeautyBattleController::get().getBeautyBattleIsShow(); },
     .showRed = [] { return BeautyBattleController::get().getModel().getBeautyBattleHasRed(); },
     .getTimeStr = timeLeftOf<Func_ID_BeautyBattle>},
    {.funcId = Func_ID_EquityPvp,
     .getIsShow = [] { return EquityPVPController::get().getModel().getState() == 1; },
     .showRed = [] { return EquityPVPController::get().getModel().isShowRedDoc(); },
     .getTimeStr = [] { return EquityPVPController::get().getModel().getEndTimeStr(); }},
    {.funcId = Func_ID_DragonDestinyTest,
     .getIsShow = [] { return HeroVeinController::get().isShowDragonDestiny(); },
     .showRed = [] { return HeroVeinController::get().isShowDragonRed(); }},
    {.funcId = Func_ID_FashionGodLiuBei,
     .showRed = [] { return FashionController::get().getModel().getFashionLiuBeiRed(); }},
    {.funcId = Func_ID_LuckyTreasure, .showRed = [] { return LuckyTreasureController::get().getModel().getShowRed(); }},
    {.funcId = Func_ID_Rise,
     .getIsShow = isRunning<ACTIVITY_ID_Rise>,
     .showRed = [] { return activities().getActivityIsRed(ACTIVITY_ID_Rise); }},
    {.funcId = Func_ID_SuperGift,
     .showRed = [] { return SuperGiftController::get().getModel().getSuperGiftIsCanFreeReceive(); },
     .getTimeStr = [] { return SuperGiftController::get().getFundEndTime(); }},
    {.funcId = Func_ID_TimeActivity,
     .getIsShow = [] { return activities().getTimeActivityShow(); },
     .showRed = isHallRed<ActivityType::ActivityLimitTime>},
    {.funcId = Func_ID_DownloadGift,
     .getIsShow = [] { return outside().isDownloadGiftOpen(); },
     .showRed = [] { return true; }},
    {.funcId = Func_ID_QQService, .getIsShow = [] { return outside().isVIPQQOpen(); }},
    {.funcId = Func_ID_OnlineAward,
     .getIsShow = [] { return ActivityOnlineController::get().getModel().getUnGotAwardStateVo() != nullptr; },
     .showRed = [] { return OnHookController::get().checkOnlineRedDoc(); },
     .getTimeStr = [] { return OnHookController::get().getOnlineAwawrdRefreshTime(); }},
    {.funcId = Func_ID_RealNameGift,
     .getIsShow = isRealNameGiftShown,
     .showRed = [] { return KingData::get().getFcmState() == 1; }},
    {.funcId = Func_ID_BindPhone, .getIsShow = isBindPhoneShown, .showRed = isBindPhoneRed},

    hallEntry<ActivityType::DoubleTwelev>(Func_ID_DoubleTwelev),
    hallEntry<ActivityType::Chirstmax>(Func_ID_Christmas),
    hallEntry<ActivityType::NewYear>(Func_ID_NewYear),
    hallEntry<ActivityType::SpingFestival>(Func_ID_SpingFestival),
    hallEntry<ActivityType::LanternFestival>(Func_ID_LanternFestival),
    hallEntry<ActivityType::LimitSale>(Func_ID_LimitSale, [] { return activityModel().getLimitSaleEndTimeStr(); }),
    hallEntry<ActivityType::DragonHeadRaising>(Func_ID_DragonHeadRaising),
    hallEntry<ActivityType::JadeAndWalk>(Func_ID_JadeAndWalk),
    hallEntry<ActivityType::UniformServer>(Func_ID_UniformServerActivity),
    hallEntry<ActivityType::FireTree>(Func_ID_FireTreeActivity),
    hallEntry<ActivityType::MarchSpring>(Func_ID_MarchSpring),
    hallEntry<ActivityType::JiangdongOverlord>(Func_ID_JiangdongOverlord),
    hallEntry<ActivityType::RoyalDragonGod>(Func_ID_RoyalDragonGod),
    hallEntry<ActivityType::LateSpringEarlySummer>(Func_ID_LateSpringEarlySummer),
    hallEntry<ActivityType::TheSummerSeason>(Func_ID_TheSummerSeason),
    hallEntry<ActivityType::LaborGlorious>(Func_ID_LaborGlorious),
    hallEntry<ActivityType::CarnivalCelebration>(Func_ID_CarnivalCelebration),
    hallEntry<ActivityType::ChildishFun>(Func_ID_ChildishFun),
    hallEntry<ActivityType::OuXiaoxiong>(Func_ID_OuXiaoxiong),
    hallEntry<ActivityType::BlackDragonTrial>(Func_ID_BlackDragonTrial),
    hallEntry<ActivityType::BeautyTreasure>(Func_ID_BeautyTreasure),
    hallEntry<ActivityType::ArtifactAdvent>(Func_ID_ArtifactAdvent),
    hallEntry<ActivityType::DragonBoatFestival>(Func_ID_DragonBoatFestival),
    hallEntry<ActivityType::ConcubineBackChina>(Func_ID_ConcubineBackChina),
    hallEntry<ActivityType::TaotieStruck>(Func_ID_TaotieStruck),
    hallEntry<ActivityType::ShiZhiQiShi>(Func_ID_ShiZhiQiShi),
    hallEntry<ActivityType::Hansom>(Func_ID_Hansom),
    hallEntry<ActivityType::DanceOfDivineSoldiers>(Func_ID_DanceOfDivineSoldiers),
    hallEntry<ActivityType::GreatWhiteImmortal>(Func_ID_GreatWhiteImmortal),
    hallEntry<ActivityType::GodsAndDevils>(Func_ID_GodsAndDevils),
    hallEntry<ActivityType::SeptemberGoldenAutumn>(Func_ID_SeptemberGoldenAutumn),
    hallEntry<ActivityType::DragonAndDevils>(Func_ID_DragonAndDevils),
    hallEntry<ActivityType::RomanticTanabata>(Func_ID_RomanticTanabata,
                                              [] { return activityModel().getQixiTimeStr(); }),
    hallEntry<ActivityType::ThreeKingdomRecordOfGenerals>(Func_ID_ThreeKingdomRecordOfGenerals),
    hallEntry<ActivityType::GuZhiELai>(Func_ID_GuZhiELai),
    hallEntry<ActivityType::WolongGodGeneral>(Func_ID_WolongGodGeneral),
    hallEntry<ActivityType::NationalDayGoldenAutumn>(Func_ID_NationalDayGoldenAutumn),
    hallEntry<ActivityType::SpringAutumnFlower>(Func_ID_SpringAutumnFlower),
    hallEntry<ActivityType::MilitaryDivision>(Func_ID_MilitaryDivision),
    hallEntry<ActivityType::HuoyunShenwu>(Func_ID_HuoyunShenwu),
};

}  // namespace

// The feature check comes first and ends the test if it fails, so a row's own rule runs for an
// open feature alone and need not check that itself. isFuncOpen() is called without showTip, so
// asking about a closed feature raises no toast. For example, Func_ID_Charge has no getIsShow and
// shows as soon as its feature is open, while Func_ID_LimitGift also needs a gift in its list.
bool MainUIFuncEntry::isShown() const {
    return FuncOpenController::get().isFuncOpen(funcId) && (!getIsShow || getIsShow());
}

// The result points into the constant table, which lasts as long as the program, so the caller
// does not own it and may keep it. Test it for null before calling isShown() or hasRedDot() on it.
const MainUIFuncEntry* findMainUIFuncEntry(int funcId) {
    return findBy(Main_UI_Func_Data, &MainUIFuncEntry::funcId, funcId);
}
