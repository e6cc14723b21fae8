#include "package/crossboss/model/CrossBossModel.h"

#include "core/NotBuilt.h"
#include "package/crossboss/CrossBossTables.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/jzarena/JZArenaController.h"
#include "package/jzarena/model/JZArenaModel.h"
#include "package/jzfight/JzFightController.h"
#include "package/jzfight/model/JzFightModel.h"
#include "package/nktrials/NKTrialsController.h"
#include "package/nktrials/model/NKTrialsModel.h"
#include "package/wrangle/WrangleController.h"
#include "package/wrangle/model/WrangleModel.h"

using CrossBossDefine::ViewIndex;

bool CrossBossModel::hasCrossBossRedPt() const {
    return notBuilt<bool>("crossboss");
}

bool CrossBossModel::isShowRedPt() const {
    return std::ranges::any_of(ConfigManager::getCrossCfg().keys(),
                               [this](int mode) { return isShowRedPt(ViewIndex{mode}); });
}

bool CrossBossModel::isShowRedPt(ViewIndex mode) const {
    if (!FuncOpenController::get().isFuncOpen(Func_ID_CrossBoss)) return false;
    switch (mode) {
        case ViewIndex::CrossBoss: return hasCrossBossRedPt();
        case ViewIndex::JZArena: return JZArenaController::get().getModel().getIsRed();
        case ViewIndex::Wrangle: return WrangleController::get().getModel().hasWrangleRedPt();
        case ViewIndex::NKTrials: return NKTrialsController::get().getModel().getIsRed();
        case ViewIndex::JZFight: return JzFightController::get().getModel().getIsRed();
    }
    return false;
}
