/*
 * Turns a link id about activities into a call that opens the matching screen. followActivityLink
 * searches three constant tables in turn: kHallLinks, whose rows go to openThemeHall, kPageLinks,
 * whose rows go to openActivityViewById, and kRoutes, whose rows hold a function to run. The first
 * table that knows the id ends the search. The tables are constexpr and the functions keep no
 * state of their own, so what a link does depends on its id and on what the controllers report at
 * the moment it is followed.
 */
#include "package/activity/ActivityController.h"
#include "package/activity/ActivityEvents.h"
#include "package/activity/exchange/ActivityExchangeController.h"
#include "package/activity/fund/ActivityFundController.h"
#include "package/activity/herorise/ActivityHeroRiseController.h"
#include "package/activity/invite/ActivityInviteController.h"
#include "package/activity/limitbuy/ActivityLimitBuyController.h"
#include "package/activity/magicbox/ActivityMagicBoxController.h"
#include "package/activity/online/ActivityOnlineController.h"
#include "package/activity/recharge/ActivityRechargeController.h"
#include "package/activity/sevengoals/ActivitySevenGoalsController.h"
#include "package/activity/signin/ActivitySignInController.h"
#include "package/activity/timegift/ActivityTimeGiftController.h"
#include "package/artifact/ArtifactController.h"
#include "package/artifact/model/ArtifactModel.h"
#include "package/beautybattle/BeautyBattleController.h"
#include "package/common/CommonTexts.h"
#include "package/link/LinkRoutes.h"
#include "package/tips/TipsController.h"

using namespace ActivityDefine;

namespace {

// Named because the functions below use them outside the tables, 547 and 629 twice: once to ask
// whether the activity is open and once to open it. 603 also stands in kPageLinks for
// ActivityArtifactManual, so a change to one has to be made in both.
constexpr int kLuckyFishWeek = 547, kArtifactManual = 603, kArtifactSpecial = 629;

// Fetches the controller at each call rather than keeping a reference, so nothing here is bound
// during static initialisation.
ActivityController& activities() {
    return ActivityController::get();
}

// Asks first because the event may not be running: with 547 open the player gets its view,
// otherwise a tip and no view. The opening goes through openActivityView, not the
// openActivityViewById used by the two functions below, so check the controller before swapping
// one for the other.
void openLuckyFishWeek() {
    // Returning the void call leaves the function here, so the tip below is reached just when the
    // activity is closed.
    if (activities().getActivityIsOpen(kLuckyFishWeek)) return activities().openActivityView(kLuckyFishWeek);
    TipsController::get().showTips(CommonText::kActivityNotRunning);
}

// Prefers the smelting view and falls back to activity 603. The model's isShowSmelt is asked each
// time the link is followed, so the same link can lead to different screens as the model changes.
void openSmeltingElseManual() {
    if (ArtifactController::get().getModel().isShowSmelt()) return ArtifactController::get().onOpenSmeltView();
    activities().openActivityViewById(kArtifactManual);
}

// Has the opposite preference to openSmeltingElseManual: activity 629 comes first and smelting is
// the fallback. With 629 open and isShowSmelt true, ArtifactItemSpecial leads to smelting while
// ArtifactItemSpecial2 leads to 629; with 629 closed, both lead to smelting.
void openSpecialElseSmelting() {
    if (activities().getActivityIsOpen(kArtifactSpecial)) return activities().openActivityViewById(kArtifactSpecial);
    ArtifactController::get().onOpenSmeltView();
}

// Links that need a choice, an event or a particular controller call. The handlers take no
// arguments and the lambdas capture nothing, so anything variable has to be asked for inside the
// handler. Several rows share one call and differ in its argument: Month_Card, GiftWeek and
// GiftMonth pass 11, 12 and 13 to openWelfareView, while Welfare passes none. ForeverGift differs
// from LimitTimeGift by isForever. The two BuyGoods rows fire events carrying 651 and 674, the
// same ids that RecordOfGenerals and WiseCounselView open through kPageLinks, so keep each pair in
// step.
constexpr LinkRoute kRoutes[] = {
    {LinkId::LuckyFishWeek, openLuckyFishWeek},
    {LinkId::ArtifactItemSpecial, openSmeltingElseManual},
    {LinkId::ArtifactItemSpecial2, openSpecialElseSmelting},
    {LinkId::RecordOfGeneralsBuyGoods, [] { fireGlobalEvent(Event::EventStarRecruitBuy, {.activityId = 651}); }},
    {LinkId::WiseCounselViewBuyGoods, [] { fireGlobalEvent(Event::EventWiseCounseBuy, {.activityId = 674}); }},
    {LinkId::Activity_limit, [] { activities().openActivityView(); }},
    {LinkId::LimitTimeBuy, [] { activities().openActivityView(6); }},
    {LinkId::Welfare, [] { activities().openWelfareView(); }},
    {LinkId::Month_Card, [] { activities().openWelfareView(11); }},
    {LinkId::GiftWeek, [] { activities().openWelfareView(12); }},
    {LinkId::GiftMonth, [] { activities().openWelfareView(13); }},
    {LinkId::InviteCode, [] { activities().openWelfareView(15); }},
    {LinkId::Charge, [] { activities().openWelfareViewByCharge(); }},
    {LinkId::Fund, [] { ActivityFundController::get().openFundView(); }},
    {LinkId::FirstCharge, [] { ActivityRechargeController::get().openActivityFirstChargeView(); }},
    {LinkId::Seven_Login, [] { ActivitySignInController::get().openLoginSevenDay(); }},
    {LinkId::SevenGoal, [] { ActivitySevenGoalsController::get().openActivitySevenDay(); }},
    {LinkId::KingWindComes, [] { ActivityLimitBuyController::get().openActivityLimitPurchaseView(); }},
    {LinkId::NewServerShop, [] { ActivityLimitBuyController::get().openNewServerShopView(); }},
    {LinkId::MagicBox, [] { ActivityMagicBoxController::get().openMagicBoxView(); }},
    {LinkId::AdvanceLog, [] { ActivityMagicBoxController::get().openAdvanceLogView(); }},
    {LinkId::DailyCharge, [] { ActivityRechargeController::get().openDailyChargeView(); }},
    {LinkId::TimeActivity, [] { activities().openTimeActivityView(); }},
    {LinkId::Rise, [] { ActivityHeroRiseController::get().openActivityHeroRiseView(); }},
    {LinkId::DownloadGift, [] { ActivityInviteController::get().openDownloadGiftView(); }},
    {LinkId::OnlineAward, [] { ActivityOnlineController::get().openOnlineAwardView(); }},
    {LinkId::LimitTimeGift, [] { ActivityTimeGiftController::get().openActivityTimeLimitGiftView(); }},
    {LinkId::ForeverGift, [] { ActivityTimeGiftController::get().openActivityTimeLimitGiftView({.isForever = true}); }},
    {LinkId::ShuangQing, [] { activities().openShuangQingView(); }},
    {LinkId::ShuangQing_Exchange, [] { activities().openShuangQingView(511); }},
    {LinkId::ThanksGivingDay, [] { activities().openThanksGivingDay(); }},
    {LinkId::VIPQQService, [] { ActivityInviteController::get().openVIPQQServiceView(); }},
    {LinkId::RealNameGift, [] { ActivityInviteController::get().openRealNameGiftView(); }},
    {LinkId::CavesShop2, [] { ActivityExchangeController::get().openCaveShop2(); }},
    {LinkId::BeautyBattle, [] { BeautyBattleController::get().openBeautyBattleView(); }},
};

/// A link to an event hall, or to one activity in it.
struct HallLink {
    // The key that findBy compares. Rows are filled by position, so the order of these three
    // fields must match the rows of kHallLinks.
    int linkId = 0;
    ActivityType hall{};
    // Left empty by rows with two values, which ask for the hall itself; a third value names the
    // activity to show in it. Being optional, the empty case stays apart from every number, so no
    // id has to be reserved for it.
    std::optional<int> activityId;
};

// Each row fixes the hall as well as the activity, since the activity id alone does not settle the
// hall: 535 is under SpingFestival for SpringFestivalShop and under JiangdongOverlord for
// WangZheShop. Following SpingFestivalGift calls openThemeHall with SpingFestival and 534;
// following the SpingFestival link calls it with the same hall and an empty activity. The link id
// is the search key and belongs in one row, while halls and activities may repeat.
constexpr HallLink kHallLinks[] = {
    {LinkId::SpingFestival, ActivityType::SpingFestival},
    {LinkId::WelDay, ActivityType::SpingFestival, ACTIVITY_ID_WELKIN},
    {LinkId::SpingFestivalGift, ActivityType::SpingFestival, 534},
    {LinkId::SpringFestivalShop, ActivityType::SpingFestival, 535},
    {LinkId::LuckyFish, ActivityType::SpingFestival, ACTIVITY_ID_LUCHYFISH},
    {LinkId::BlessingAltar, ActivityType::SpingFestival, ACTIVITY_ID_BLESSINGALTAR},
    {LinkId::AccumulativeCharge, ActivityType::SpingFestival, 546},
    {LinkId::UniformServerActivity, ActivityType::UniformServer},
    {LinkId::DryDragonFortune, ActivityType::UniformServer, ACTIVITY_ID_DRYDRAGONFORTUNE},
    {LinkId::WingAssemble, ActivityType::UniformServer, ACTIVITY_ID_WINGASSEMBLEVIEW},
    {LinkId::GroupBuy, ActivityType::UniformServer, ACTIVITY_ID_GROUPBUY},
    {LinkId::GodHeroes, ActivityType::UniformServer, ACTIVITY_ID_GODHEROES},
    {LinkId::DoubleHoliday, ActivityType::UniformServer, ACTIVITY_ID_DOUBLEHOLIDAY},
    {LinkId::KeepingTheSupreme, ActivityType::UniformServer, ACTIVITY_ID_KEEPINGTHESUPREME},
    {LinkId::JiangdongOverlord, ActivityType::JiangdongOverlord},
    {LinkId::WangZheShop, ActivityType::JiangdongOverlord, 535},
    {LinkId::CallPower, ActivityType::JiangdongOverlord, 561},
    {LinkId::ActivityRecruitCard, ActivityType::JiangdongOverlord, 555},
    {LinkId::ActivityHegemony, ActivityType::JiangdongOverlord, 556},
    {LinkId::ActivityHeroRecruiting, ActivityType::JiangdongOverlord, 560},
    {LinkId::LaborGlorious, ActivityType::LaborGlorious},
    {LinkId::WishTreasure, ActivityType::LaborGlorious, 567},
    {LinkId::SuperValueGiftPackage, ActivityType::LaborGlorious, 568},
    {LinkId::LaborExchange, ActivityType::LaborGlorious, 569},
    {LinkId::CarnivalCelebration, ActivityType::CarnivalCelebration},
    {LinkId::ActivityTroubledHero, ActivityType::CarnivalCelebration, 573},
    {LinkId::ActivitySanctuaryMall, ActivityType::CarnivalCelebration, 577},
    {LinkId::ActivityDemonRealm, ActivityType::CarnivalCelebration, 580},
    {LinkId::ChildishFun, ActivityType::ChildishFun},
    {LinkId::ActivityTreasureHunt, ActivityType::ChildishFun, 582},
    {LinkId::ActivityChineseChess, ActivityType::ChildishFun, 583},
    {LinkId::TheSummerSeason, ActivityType::TheSummerSeason},
    {LinkId::SurplusBoxFullOfMoney, ActivityType::TheSummerSeason, 572},
    {LinkId::ActivityRoyalDragonGod, ActivityType::RoyalDragonGod},
    {LinkId::ActivityRoyalDragonWill, ActivityType::RoyalDragonGod, 563},
    {LinkId::ActivityLateSpringEarlySummer, ActivityType::LateSpringEarlySummer},
    {LinkId::ActivityRaiders2, ActivityType::LateSpringEarlySummer, 566},
    {LinkId::JadeAndWalk, ActivityType::JadeAndWalk},
    {LinkId::ActivityRaiders, ActivityType::JadeAndWalk, ACTIVITY_ID_RAIDERS},
    {LinkId::MarchSpring, ActivityType::MarchSpring},
    {LinkId::DragonBless, ActivityType::MarchSpring, 551},
    {LinkId::NewYear, ActivityType::NewYear},
    {LinkId::ActivitySolo, ActivityType::NewYear, 530},
    {LinkId::FireTree, ActivityType::FireTree},
    {LinkId::ChirstmasExchange, ActivityType::FireTree, 529},
    {LinkId::DragonBoatFestival, ActivityType::DragonBoatFestival},
    {LinkId::DragonBoatZongzi, ActivityType::DragonBoatFestival, 610},
    {LinkId::ConcubineBackChina, ActivityType::ConcubineBackChina},
    {LinkId::WenjiBackToHomeKingShop, ActivityType::ConcubineBackChina, 609},
    {LinkId::Hansom, ActivityType::Hansom},
    {LinkId::BeautyDraw, ActivityType::Hansom, 626},
    {LinkId::GreatWhiteImmortal, ActivityType::GreatWhiteImmortal},
    {LinkId::ActivityHeroSkin, ActivityType::GreatWhiteImmortal, 634},
    {LinkId::DoubleTwelev, ActivityType::DoubleTwelev},
    {LinkId::Chirstmax, ActivityType::Chirstmax},
    {LinkId::LimitSale, ActivityType::LimitSale},
    {LinkId::LanternFestival, ActivityType::LanternFestival},
    {LinkId::DragonHeadRaising, ActivityType::DragonHeadRaising},
    {LinkId::OuXiaoxiong, ActivityType::OuXiaoxiong},
    {LinkId::BlackDragonTrial, ActivityType::BlackDragonTrial},
    {LinkId::BeautyTreasure, ActivityType::BeautyTreasure},
    {LinkId::ArtifactAdvent, ActivityType::ArtifactAdvent},
    {LinkId::TaotieStruck, ActivityType::TaotieStruck},
    {LinkId::ShiZhiQiShi, ActivityType::ShiZhiQiShi},
    {LinkId::DanceOfDivineSoldiers, ActivityType::DanceOfDivineSoldiers},
    {LinkId::GodsAndDevilsMain, ActivityType::GodsAndDevils},
    {LinkId::SeptemberGoldenAutumn, ActivityType::SeptemberGoldenAutumn},
    {LinkId::DragonAndDevils, ActivityType::DragonAndDevils},
    {LinkId::RomanticTanabata, ActivityType::RomanticTanabata},
    {LinkId::ThreeKingdomRecordOfGenerals, ActivityType::ThreeKingdomRecordOfGenerals},
    {LinkId::GuZhiELai, ActivityType::GuZhiELai},
    {LinkId::WolongGodGeneral, ActivityType::WolongGodGeneral},
    {LinkId::NationalDayGoldenAutumn, ActivityType::NationalDayGoldenAutumn},
    {LinkId::SpringAutumnFlower, ActivityType::SpringAutumnFlower},
    {LinkId::MilitaryDivision, ActivityType::MilitaryDivision},
    {LinkId::HuoyunShenwuMain, ActivityType::HuoyunShenwu},
};

/// A link to an activity, in whichever hall the server has put it.
struct PageLink {
    // Both are plain ints filled by position, so swapping them in a row would still compile and
    // would send the link to the wrong activity.
    int linkId = 0, activityId = 0;
};

// For activities whose hall should not be written down here: YearBeast simply calls
// openActivityViewById(536). Moving a row to kHallLinks would tie the link to the hall named
// there. Activity ids may repeat, as with MysdView and GodsAndDevils2, which both lead to 677; the
// link ids are what tell the rows apart.
constexpr PageLink kPageLinks[] = {
    {LinkId::YearBeast, 536},
    {LinkId::ActivityWishingTree, 574},
    {LinkId::ActivitySoldierOfWei, 575},
    {LinkId::ActivitySuccubus7Days, 576},
    {LinkId::Xiaoxiong, 581},
    {LinkId::ActivitySuccubusEver, 587},
    {LinkId::BlackDragonTrialChallenge, 588},
    {LinkId::BlackDragonTrialLottery, 589},
    {LinkId::BlackDragonTrialblessing, 590},
    {LinkId::SoldiersSeizeTreasures, 593},
    {LinkId::LineLineTreasure, 595},
    {LinkId::BeautyHoldsTheTreasure, 599},
    {LinkId::ActivityArtifactManual, 603},
    {LinkId::ActivityTongQue, 604},
    {LinkId::ActivityRareShop, 605},
    {LinkId::DragonsDayZongZiEverywhere, 607},
    {LinkId::WenjiStrangeTreasures, 612},
    {LinkId::AgainstHuns, 613},
    {LinkId::HuFengHanYue, 614},
    {LinkId::FireHero, 615},
    {LinkId::ShiZhiQiShiAct, 616},
    {LinkId::Landancaizi, 618},
    {LinkId::XiaoFengXai, 619},
    {LinkId::TaotieProbe, 620},
    {LinkId::TaoTianShenYan, 621},
    {LinkId::TaotieCome, 622},
    {LinkId::MiKuMission, 623},
    {LinkId::CavesShop, 624},
    {LinkId::YeeHouse, 625},
    {LinkId::ActivityHansom, 628},
    {LinkId::SoldiersSeizeTreasures2, 630},
    {LinkId::ArtifactAdventMonopoly_2, 631},
    {LinkId::ActivityRareShop2, 632},
    {LinkId::LineLineTreasure2, 633},
    {LinkId::GreatWhiteDivine, 635},
    {LinkId::GreatWhiteShop, 636},
    {LinkId::GreatWhiteLineLine, 637},
    {LinkId::GodsAndDevils, 638},
    {LinkId::GodsAndDevilsBusiness, 640},
    {LinkId::GodsAndDevilsShop, 641},
    {LinkId::CustomizedGift, 642},
    {LinkId::WeekCardSeptemberAutumn, 643},
    {LinkId::DragonBless2, 644},
    {LinkId::DragonAndDevilsChallenge, 645},
    {LinkId::DragonAndDevilsLottory, 646},
    {LinkId::DragonAndDevilsShop, 647},
    {LinkId::RecordOfGenerals, 651},
    {LinkId::PuYuanBieZhuan, 652},
    {LinkId::GuZhiELaiTab, 653},
    {LinkId::MoJiangShop, 654},
    {LinkId::MoJiangTask, 655},
    {LinkId::SuHanYouQi, 656},
    {LinkId::GeneralStore, 657},
    {LinkId::GuZhiELaiTab2, 658},
    {LinkId::WolongGod, 660},
    {LinkId::WolongGod2, 661},
    {LinkId::WolongShop, 662},
    {LinkId::SpringGraden, 663},
    {LinkId::BeautyShop, 664},
    {LinkId::GoldAutumnHanGong, 665},
    {LinkId::BlossomWithRiches, 666},
    {LinkId::Apprenticeship, 667},
    {LinkId::Lfj, 668},
    {LinkId::Yxmc, 670},
    {LinkId::Zkth, 671},
    {LinkId::Cqhy, 672},
    {LinkId::WiseCounselView, 674},
    {LinkId::JslmJsjy, 675},
    {LinkId::JslmSdsc, 676},
    {LinkId::MysdView, 677},
    {LinkId::GodsAndDevils2, 677},
    {LinkId::HuoyunShenwu, 678},
    {LinkId::GreatWhiteDivine2, 679},
    {LinkId::ShenwuStore, 680},
    {LinkId::ActivityRaiders3, 681},
    {LinkId::ArtifactAdventMonopoly, ACTIVITY_ID_MONOPOLY},
};

}  // namespace

// Tries the hall table, then the page table, then the routes. An id entered in two tables would be
// served by the earlier one, and its later row would not be reached. Only link.linkId is read; the
// hero or item that a link can carry plays no part here.
bool followActivityLink(const LinkArgs& link) {
    // findBy gives a pointer to the matching row, or null when there is none, which is what the
    // condition tests. The tables have static storage, so the pointer stays valid while the hall
    // is opened.
    if (const HallLink* hall = findBy(kHallLinks, &HallLink::linkId, link.linkId)) {
        // The optional is passed on as it is, so a row without an activity reaches openThemeHall
        // as an empty value and not as 0.
        activities().openThemeHall(hall->hall, hall->activityId);
        // Reports that a row matched. The outcome of the opening is not looked at, here or for the
        // page links below.
        return true;
    }
    if (const PageLink* page = findBy(kPageLinks, &PageLink::linkId, link.linkId)) {
        activities().openActivityViewById(page->activityId);
        return true;
    }
    // An id found in neither table gets its answer from followRoute, whose result is handed back
    // unchanged.
    return followRoute(kRoutes, link.linkId);
}
