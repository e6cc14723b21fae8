/*
 * Decides whether a feature is open. The two packet handlers feed the server's module list into
 * the model, and isFuncOpen() asks that model alone. isFuncOpen2() also tests the requirements in
 * the feature's table row against the player's current state and a given hero. Both explain a
 * refusal through explainLock() if the caller wants a toast.
 */
#include "package/funcopen/FuncOpenController.h"

#include "package/funcopen/model/FuncOpenModel.h"
#include "package/global/GameData.h"
#include "package/global/KingData.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/onhook/OnHookController.h"
#include "package/onhook/model/OnHookModel.h"
#include "package/tips/TipsController.h"

void FuncOpenController::registerSocketHandler() {
    handle(&FuncOpenController::onSCSendModuleList, &FuncOpenController::onSCUpdateModuleList);
}

void FuncOpenController::onSCSendModuleList(const SC_SEND_MODULE_LIST& packet) {
    getModel().parseFuncOpenServerData(packet.list);
}

void FuncOpenController::onSCUpdateModuleList(const SC_UPDATE_MODULE_LIST& packet) {
    getModel().updateFuncList(packet.list);
}

bool FuncOpenController::isFuncOpen(int funcId, bool showTip, std::string_view tip) const {
    if (getModel().getIsFuncOpen(funcId)) return true;
    if (showTip) explainLock(funcId, tip);
    return false;
}

bool FuncOpenController::isFuncOpen2(int funcId, const HeroVo* hero, bool showTip, std::string_view tip) const {
    if (meetsRequirements(funcId, hero) && getModel().getIsFuncOpen(funcId)) return true;
    if (showTip) explainLock(funcId, tip);
    return false;
}

// Without a row, or with a row that lists no alternatives, the answer is false. Take the
// alternatives {KingLv 30, Open_Day 3} and {KingLv 50}: at level 40 on day 2 the first fails on
// the day and the second on the level, while at level 50 the second holds whatever the day.
bool FuncOpenController::meetsRequirements(int funcId, const HeroVo* hero) const {
    const auto row = ConfigManager::getModuleOpenCfg(funcId);
    return row && std::ranges::any_of(row->open_limit_requirement, [&](const FuncRequirementSet& alternative) {
               // Of two requirements of one kind, only the later counts.
               std::map<Func_Open_Type, bool> results;
               for (const auto& [type, value] : alternative.requirement_lists)
                   results[type] = getConditionState(type, value, hero);
               return std::ranges::all_of(results, [](const auto& result) { return result.second; });
           });
}

bool FuncOpenController::getConditionState(Func_Open_Type type, int value, const HeroVo* hero) const {
    const KingData& king = KingData::get();
    switch (type) {
        case Func_Open_Type::KingLv: return king.getLevel() >= value;
        case Func_Open_Type::WorldLv: return king.getWorldLevel() >= value;
        case Func_Open_Type::GuildLv: return king.getGuildLvl() >= value;
        case Func_Open_Type::Plot_Pass: return OnHookController::get().getModel().getCurLevel() >= value;
        case Func_Open_Type::Open_Day: return GameData::get().getOpenDays() >= value;
        // Without a hero this requirement fails, even for a value of 0.
        case Func_Open_Type::Hero_Star: return hero && hero->getStar() >= value;
    }
    // A type without a case above counts as unmet, so a new kind of requirement keeps its
    // alternative locked until it gets a case.
    return false;
}

std::string FuncOpenController::getFuncOpenCondition(int funcId) const {
    const auto row = ConfigManager::getModuleOpenCfg(funcId);
    return row ? row->open_condition : "";
}

void FuncOpenController::explainLock(int funcId, std::string_view tip) const {
    TipsController::get().showTips(tip.empty() ? getFuncOpenCondition(funcId) : std::string(tip));
}
