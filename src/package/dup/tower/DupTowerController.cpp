/*
 * Turns the server packets of both towers into model updates and global events, and opens the
 * towers' screens. A handler that keeps data writes it to the model before it fires an event, so a
 * listener that reads the model finds the new state. Floor records and videos bypass the model and
 * go straight to an event or a screen. The course and high tower openers first compare the
 * player's progress with a system parameter, and show a toast if it falls short. The requests
 * themselves are sent from the inline methods of the class.
 */
#include "package/dup/tower/DupTowerController.h"

#include "base/Log.h"
#include "core/GameMode.h"
#include "core/config/ConfigManager.h"
#include "core/ui/InFront.h"
#include "package/battle/model/BattleDefine.h"
#include "package/dup/DupBattles.h"
#include "package/dup/model/DupStates.h"
#include "package/dup/tower/DupTowerEvents.h"
#include "package/dup/tower/DupTowerScreens.h"
#include "package/dup/tower/DupTowerTexts.h"
#include "package/dup/tower/model/DupTowerModel.h"
#include "package/rank/RankController.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kNotOpenYet{37077};
// Kept apart from `TowerText::kFloorsForHightTower`, which decides on entering; this one decides
// only whether the high tower is shown.
constexpr ParamId<int> kFloorsToSeeHightTower{277};

}  // namespace

void DupTowerController::registerSocketHandler() {
    registerTrialTowerHandlers();
    registerHightTowerHandlers();
}

// Progress of one connection must not leak into the next. After the reset the cleared floors count
// as 0 until the server sends the tower's state again.
void DupTowerController::disconnect() {
    getModel().resetData();
}

void DupTowerController::registerTrialTowerHandlers() {
    handle<SC_TOWER_INFO>([this](const SC_TOWER_INFO& packet) {
        getModel().getTrialTower().parseServerData(packet);
        fireGlobalEvent(Event::UPDATAE_TOWER_REDDOC);
        fireGlobalEvent(Event::TRIAL_TOWER_INFO);
    });
    // The extra awards count towards the red dot as well as the award list, hence both events.
    handle<SC_TOWER_EXTRA_INFO>([this](const SC_TOWER_EXTRA_INFO& packet) {
        getModel().getTrialTower().updateAwardInfo(packet.list);
        fireGlobalEvent(Event::UPDATE_TOWER_AWARD_INFO);
        fireGlobalEvent(Event::UPDATAE_TOWER_REDDOC);
    });
    handle<SC_TOWER_COURSE_INFO>([this](const SC_TOWER_COURSE_INFO& packet) {
        getModel().getTrialTower().parseCourseInfo(packet);
        fireGlobalEvent(Event::UPDATAE_TOWER_REDDOC);
        fireGlobalEvent(Event::UPDATE_TOWER_AWARD_INFO);
    });
    // The answer names just the tier that was claimed, so it is added to the claimed ones, whereas
    // the course packet above replaces them all.
    handle<SC_TOWER_GET_COURSE_AWARD>([this](const SC_TOWER_GET_COURSE_AWARD& packet) {
        getModel().getTrialTower().updateCourseInfo(packet.numCustoms);
        fireGlobalEvent(Event::UPDATE_TOWER_AWARD_INFO);
        fireGlobalEvent(Event::UPDATAE_TOWER_REDDOC);
    });
    // The event carries the packet itself and the model keeps no copy, so the records reach only
    // those who listen when it arrives.
    relay(Event::TOWER_FLOOR_PASS_INOF);
    handle<SC_TOWER_VIDEO>([](const SC_TOWER_VIDEO& packet) { Game().UI.openUI(UI::TowerVideoView, {packet.list}); });
}

// If `resume` returns true for a battle of this tower, the call ends there: the view is not opened
// and no ranking is requested.
void DupTowerController::openTrialTower() {
    if (DupBattles::resume(BATTLE_TYPE::TowerDup)) return;
    Game().UI.openUI(UI::TrialTowerView);
    RankController::get().reqRankInfo(RankType::TrialTower, RankSubtype::TopThree);
}

bool DupTowerController::isTrialTowerViewOpen() const {
    return Game().UI.getIsOpenUI(UI::TrialTowerView);
}

void DupTowerController::openTowerFloorView(int floor) {
    Game().UI.openUI(UI::TowerFloorInfoView, {floor});
}

// Unlike `openTowerWarKey`, this opens the same view without a check and names no tab.
void DupTowerController::openTowerAwardView() {
    Game().UI.openUI(UI::TowerPassAwrdView);
}

void DupTowerController::openTowerWarKey() {
    const int floors = ConfigManager::getSystemParam(TowerText::kFloorsForCourse);
    // Cleared floors are one less than the current floor. With a parameter of 30, a player whose
    // current floor is 30 has cleared 29 and gets the toast; from floor 31 on the paid tab opens.
    if (getModel().getTrialTower().getClearedFloors() < floors)
        return TipsController::get().showTips(TowerText::kCourseLocked, floors);
    Game().UI.openUI(UI::TowerPassAwrdView, {CourseTab::Paid});
}

// Works from the model and the running battle alone, without asking the server. For the high tower
// only the normal climb counts as running, since a challenge to a master has a battle type of its
// own.
std::optional<FeatureState> DupTowerController::getTrialTowerState(int tower) const {
    if (tower == 1) {
        const TrialTowerVo& trial = getModel().getTrialTower();
        return DupStates::ofTower({trial.getTimes(), trial.getBuyTimes()},
                                  DupBattles::isRunning(BATTLE_TYPE::TowerDup));
    }
    const HightTowerVo& high = getModel().getHightTowerVo();
    return DupStates::ofTower({high.getTimes(), high.getBuyTimes()}, DupBattles::isRunning(BATTLE_TYPE::HightTower));
}

// The high tower.

void DupTowerController::registerHightTowerHandlers() {
    handle<SC_HIGH_TOWER_INFO>([this](const SC_HIGH_TOWER_INFO& packet) {
        getModel().getHightTowerVo().parseServerData(packet);
        fireGlobalEvent(Event::HIGHT_TOWER_INFO);
        fireGlobalEvent(Event::UPDATAE_TOWER_REDDOC);
    });

    // The shared lambdas of this method are locals, so the handlers below must copy them with
    // `[=]`; a reference would dangle as soon as the registration returns. `this` is captured as a
    // pointer, so the controller has to outlive its handlers.
    const auto updateStars = [this](const auto& list, ListChange change) {
        getModel().getHightTowerVo().updatePassList(list, change);
        fireGlobalEvent(Event::Update_Hight_Tower_PassList);
    };
    handle<SC_HIGH_TOWER_PASS_LIST>([=](const auto& packet) { updateStars(packet.list, ListChange::Whole); });
    handle<SC_HIGH_TOWER_PASS_LIST_UPDATE>([=](const auto& packet) { updateStars(packet.list, ListChange::Part); });

    // Needs no `ListChange`: full and partial lists alike overwrite the masters by floor and leave
    // the other floors as they are.
    const auto updateMasters = [this](const auto& list) {
        getModel().getHightTowerVo().updateMasterInfo(list);
        fireGlobalEvent(Event::Update_Hight_Tower_Master_Info);
    };
    handle<SC_HIGH_TOWER_MASTER_INFO>([=](const auto& packet) { updateMasters(packet.list); });
    handle<SC_HIGH_TOWER_MASTER_INFO_UPDATE>([=](const auto& packet) { updateMasters(packet.list); });

    // Fires no red dot event, because the dot depends on tries, awards and the course, not on the
    // shop.
    const auto updateShop = [this](const auto& list, ListChange change) {
        getModel().getHightTowerVo().updateShopList(list, change);
        fireGlobalEvent(Event::Update_Hight_Tower_Shop);
    };
    handle<SC_HIGH_TOWER_SHOP_INFO>([=](const auto& packet) { updateShop(packet.list, ListChange::Whole); });
    handle<SC_HIGH_TOWER_SHOP_INFO_UPDATE>([=](const auto& packet) { updateShop(packet.list, ListChange::Part); });

    const auto updateAwards = [this](const auto& list, ListChange change) {
        getModel().getHightTowerVo().updateStarInfo(list, change);
        fireGlobalEvent(Event::Update_Hight_Tower_StarAward);
        fireGlobalEvent(Event::UPDATAE_TOWER_REDDOC);
    };
    handle<SC_HIGH_TOWER_STAR_INFO>([=](const auto& packet) { updateAwards(packet.list, ListChange::Whole); });
    handle<SC_HIGH_TOWER_STAR_INFO_UPDATE>([=](const auto& packet) { updateAwards(packet.list, ListChange::Part); });

    // The course shares its event with the star awards, since both are tabs of the same view.
    handle<SC_HIGH_TOWER_COURSE_INFO>([this](const SC_HIGH_TOWER_COURSE_INFO& packet) {
        getModel().getHightTowerVo().parseCourseInfo(packet);
        logInfo("onSCHighTowerCourseInfo{}", packet.isBuy);
        fireGlobalEvent(Event::Update_Hight_Tower_StarAward);
        fireGlobalEvent(Event::UPDATAE_TOWER_REDDOC);
    });
    handle<SC_HIGH_TOWER_GET_COURSE_AWARD>([this](const SC_HIGH_TOWER_GET_COURSE_AWARD& packet) {
        getModel().getHightTowerVo().updateCourseInfo(packet.starCustoms);
        fireGlobalEvent(Event::Update_Hight_Tower_StarAward);
        fireGlobalEvent(Event::UPDATAE_TOWER_REDDOC);
    });

    relay(Event::HIGHT_TOWER_FLOOR_PASS_INFO);
    handle<SC_HIGH_TOWER_VIDEO>(
        [](const SC_HIGH_TOWER_VIDEO& packet) { Game().UI.openUI(UI::HightTowerVideoView, {packet.list}); });
    // The packet has no fields; its arrival is the whole message.
    handle<SC_HIGH_TOWER_OPEN>([](const SC_HIGH_TOWER_OPEN&) { Game().UI.openUI(UI::HightTowerUnlockView); });
}

// Measured by the floors of the trial tower, not by progress in the high tower itself.
bool DupTowerController::isShowHightTower() const {
    return getModel().getTrialTower().getClearedFloors() >= ConfigManager::getSystemParam(kFloorsToSeeHightTower);
}

bool DupTowerController::isHightTowerOpen() const {
    return getModel().getTrialTower().getClearedFloors() >=
           ConfigManager::getSystemParam(TowerText::kFloorsForHightTower);
}

// The lock is checked before any battle is resumed. The climb is tried first and the challenge
// only if that returns false; the view opens when neither was resumed.
void DupTowerController::openHightTowerView() {
    if (!isHightTowerOpen()) return TipsController::get().showTips(kNotOpenYet);
    if (DupBattles::resume(BATTLE_TYPE::HightTower) || DupBattles::resume(BATTLE_TYPE::HightTowerChallenge)) return;
    InFront::get().openOnce(UI::HightTowerView);
}

void DupTowerController::openHightTowerInfoView(int floor) {
    Game().UI.openUI(UI::HightTowerInfoView, {floor});
}

void DupTowerController::openHightTowerShop() {
    Game().UI.openUI(UI::HightTowerShopView);
}

void DupTowerController::openHightTowerStarAward() {
    Game().UI.openUI(UI::HightTowerStarAward);
}

// Compares the server's star total, not a sum over the floors. With a parameter of 60, 59 stars
// give the toast and 60 open the paid tab.
void DupTowerController::openHightTowerWarKey() {
    const int stars = ConfigManager::getSystemParam(TowerText::kStarsForCourse);
    if (getModel().getHightTowerVo().getTotalStarNum() < stars)
        return TipsController::get().showTips(TowerText::kStarCourseLocked, stars);
    Game().UI.openUI(UI::HightTowerStarAward, {CourseTab::Paid});
}

void DupTowerController::openHightTowerBattleSuccView(const BattleResult& result) {
    Game().UI.openUI(UI::HightTowerBattleSuccView, result);
}

void DupTowerController::openHightTowerChallengeSuccView(const BattleResult& result) {
    Game().UI.openUI(UI::HightTowerChallengeSuccView, result);
}

void DupTowerController::openHightTowerChallengeFailView(const BattleResult& result) {
    Game().UI.openUI(UI::HightTowerChallengeFailView, result);
}
