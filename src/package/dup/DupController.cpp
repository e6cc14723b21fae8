/*
 * Opens the hub and the result screens that the modes share, and works out the red dots. A dot
 * isn't stored here: each query asks the model of the mode in question, and the dot for the whole
 * hub is the union of those of its modes, held back until a minimum level.
 */
#include "package/dup/DupController.h"

#include "core/GameMode.h"
#include "package/dup/DupScreens.h"
#include "package/dup/daily/DupDailyController.h"
#include "package/dup/daily/model/DupDailyModel.h"
#include "package/dup/endless/DupEndlessController.h"
#include "package/dup/endless/model/DupEndlessModel.h"
#include "package/dup/expedition/DupExpeditionController.h"
#include "package/dup/expedition/model/DupExpeditionModel.h"
#include "package/dup/temple/DupTempleController.h"
#include "package/dup/temple/model/DupTempleModel.h"
#include "package/global/KingData.h"

namespace {
constexpr int kRedDotLevel = 15;
}

void DupController::openDupView() {
    Game().UI.openUI(UI::DupView);
}

bool DupController::isDupViewOpen() const {
    return Game().UI.getIsOpenUI(UI::DupView);
}

bool DupController::hasRedDoc(DUP_TYPE type) const {
    switch (type) {
        case DUP_TYPE::DAILY_DUP: return DupDailyController::get().getModel().checkDailyRedDoc();
        case DUP_TYPE::ENDLESS: return DupEndlessController::get().getModel().isShowEndLessRedDoc();
        case DUP_TYPE::HERO_EXPEDITION: return DupExpeditionController::get().getModel().checkExpeditionRedDoc();
        case DUP_TYPE::STAR_TEMPLE: return DupTempleController::get().getModel().checTempleRedDoc();
    }
    // Reached by a type without a case above. A new mode shows no dot until it gets one.
    return false;
}

bool DupController::checkDupDoc() const {
    // The level is tested first, so below 15 no mode is asked at all. From 15 on, the first mode
    // with a dot settles the answer.
    return KingData::get().getLevel() >= kRedDotLevel &&
           std::ranges::any_of(DupDefine::kDupTypes, [this](DUP_TYPE type) { return hasRedDoc(type); });
}

void DupController::openEndlessBattleSuccView(const BattleResult& result, std::optional<BATTLE_TYPE> type) {
    // The type may be empty, and is passed on as it is.
    Game().UI.openUI(UI::EndlessBattleSuccView, {result, type});
}

void DupController::openTowerBattleSuccView(const BattleResult& result) {
    Game().UI.openUI(UI::TowerBattleSuccView, {result});
}

void DupController::openDamageBattleSuccView(const BattleResult& result) {
    Game().UI.openUI(UI::DamageBattleSuccView, result);
}

void DupController::openJzFightBattleSuccView(const BattleResult& result) {
    Game().UI.openUI(UI::JzFightBattleSuccView, result);
}

void DupController::openTempleBattleSuccView(const BattleResult& result) {
    Game().UI.openUI(UI::TempleBattleSuccView, result);
}
