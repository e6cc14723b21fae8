#pragma once

#include <map>

#include "core/mvc/ModuleDefine.h"
#include "package/activity/model/ActivityDefine.h"

class ActivityViewMaster;

struct ActivityHallArgs {
    /// The tab to open at; by default the first that has something to claim, or else the first. The hall of the
    /// time-limited activities always begins with its first.
    std::optional<int> activityId;
};

/// A hall shows the running activities of one type, a tab for each. All are one class, under names of their own.
struct ActivityHall {
    ActivityType type{};
    Screen<ActivityViewMaster, ActivityHallArgs> screen;
};

inline constexpr ActivityHall kActivityHalls[] = {
    {ActivityType::ActivityHall, {{"ActivityView"}}},
    {ActivityType::WelfareType, {{"WelfareView"}}},
    {ActivityType::ActivityLimitTime, {{"TimeActivityView"}}},

    {ActivityType::ArtifactAdvent, {{"ActivityArtifactAdventView"}}},
    {ActivityType::BeautyTreasure, {{"ActivityBeautyTreasureView"}}},
    {ActivityType::BlackDragonTrial, {{"ActivityBlackDragonTrialView"}}},
    {ActivityType::CarnivalCelebration, {{"ActivityCarnivalCelebrationView"}}},
    {ActivityType::ChildishFun, {{"ActivityChildishFunView"}}},
    {ActivityType::Chirstmax, {{"ActivityChirstmaxView"}}},
    {ActivityType::ConcubineBackChina, {{"ActivityConcubineBackChinaView"}}},
    {ActivityType::DanceOfDivineSoldiers, {{"ActivityDanceOfDivineSoldiersView"}}},
    {ActivityType::DoubleTwelev, {{"ActivityDoubleTwelveView"}}},
    {ActivityType::DragonAndDevils, {{"ActivityDragonAndDevilsView"}}},
    {ActivityType::DragonBoatFestival, {{"ActivityDragonBoatFestivalView"}}},
    {ActivityType::DragonHeadRaising, {{"ActivityDragonHeadRaisingView"}}},
    {ActivityType::FireTree, {{"ActivityFireTreeView"}}},
    {ActivityType::GodsAndDevils, {{"ActivityGodsAndDevilsView"}}},
    {ActivityType::GreatWhiteImmortal, {{"ActivityGreatWhiteImmortalView"}}},
    {ActivityType::GuZhiELai, {{"ActivityGuZhiELaiView"}}},
    {ActivityType::Hansom, {{"ActivityHansomView"}}},
    {ActivityType::HuoyunShenwu, {{"ActivityHuoyunShenwuView"}}},
    {ActivityType::JadeAndWalk, {{"ActivityJadeAndWalkView"}}},
    {ActivityType::JiangdongOverlord, {{"ActivityJiangdongOverlordView"}}},
    {ActivityType::LaborGlorious, {{"ActivityLaborGloriousView"}}},
    {ActivityType::LanternFestival, {{"ActivityLanternFestivalView"}}},
    {ActivityType::LateSpringEarlySummer, {{"ActivityLateSpringEarlySummerView"}}},
    {ActivityType::LimitSale, {{"ActivityLimitSaleView"}}},
    {ActivityType::MarchSpring, {{"ActivityMarchSpringView"}}},
    {ActivityType::MilitaryDivision, {{"ActivityMilitaryDivisionView"}}},
    {ActivityType::NationalDayGoldenAutumn, {{"ActivityNationalDayGoldenAutumnView"}}},
    {ActivityType::NewYear, {{"ActivityNewYearView"}}},
    {ActivityType::OuXiaoxiong, {{"ActivityOuXiaoxiongView"}}},
    {ActivityType::RomanticTanabata, {{"ActivityRomanticTanabataView"}}},
    {ActivityType::RoyalDragonGod, {{"ActivityRoyalDragonGodView"}}},
    {ActivityType::SeptemberGoldenAutumn, {{"ActivitySeptemberGoldenAutumnView"}}},
    {ActivityType::ShiZhiQiShi, {{"ActivityShiZhiQiShiView"}}},
    {ActivityType::DoubleEleven, {{"ActivityShuangQingView"}}},
    {ActivityType::SpingFestival, {{"ActivitySpingFestivalView"}}},
    {ActivityType::SpringAutumnFlower, {{"ActivitySpringAutumnFlowerView"}}},
    {ActivityType::TaotieStruck, {{"ActivityTaotieStruckView"}}},
    {ActivityType::ThanksGivingDay, {{"ActivityThanksGivingDayView"}}},
    {ActivityType::TheSummerSeason, {{"ActivityTheSummerSeasonView"}}},
    {ActivityType::ThreeKingdomRecordOfGenerals, {{"ActivityThreeKingdomRecordOfGeneralsView"}}},
    {ActivityType::UniformServer, {{"ActivityUniformServerView"}}},
    {ActivityType::WolongGodGeneral, {{"ActivityWolongGodGeneralView"}}},
};
/// Null for a type without one.
const ActivityHall* findActivityHall(ActivityType type);

/// Which page a hall opens for an activity, by the activity's panel id.
class ActivityPages : public LazyService<ActivityPages> {
public:
    void add(int panelId, UIName page);
    /// None for a panel that the client does not know.
    UIName find(int panelId) const;

private:
    std::map<int, UIName> _pages;
};

/// Registers a page for the halls: `addActivityPage(signIn, UI::ActivitySigninView, {1});`
template <class View>
void addActivityPage(FeatureScreens& feature, Screen<View> page, std::initializer_list<int> panelIds) {
    feature.addPages(page);
    for (const int panelId : panelIds) ActivityPages::get().add(panelId, page);
}
