/*
 * Answers for the whole menu whether a mode has a red dot or a battle time running. Nothing is
 * stored: each call asks the controllers of the modes anew, once the lock of the menu is open.
 */
#include "package/crosswar/model/CrosswarModel.h"

#include <algorithm>

#include "package/battle/BattleController.h"
#include "package/crosswar/model/CrosswarDefine.h"
#include "package/doraduze/DorAduzeController.h"
#include "package/doraduze/model/DorAduzeModel.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/nationalwar/NationalWarController.h"
#include "package/nationalwar/model/NationalWarModel.h"
#include "package/skyladder/SkyladderController.h"
#include "package/skyladder/model/SkyladderModel.h"
#include "package/teamarena/TeamArenaController.h"
#include "package/teamarena/model/TeamArenaModel.h"
#include "package/uncommonstep/UncommonStepController.h"
#include "package/uncommonstep/model/UncommonStepModel.h"

using CrosswarDefine::WarEntry, CrosswarDefine::WarList, CrosswarDefine::WarType;

namespace {

// This is the lock of the menu as a whole. The locks of the single modes are not tested in this
// model; CrosswarView tests them before it asks for a dot.
bool isOpen() {
    return FuncOpenController::get().isFuncOpen(FUNC_ID_Ladder);
}

// Three separate reasons share the one dot of the row.
bool isSeasonRed() {
    const UncommonStepModel& seasons = UncommonStepController::get().getModel();
    return seasons.isShowUncommonStepRed() || seasons.isShowKingUncommonRed() || seasons.isShowUncommonExperienceRed();
}

}  // namespace

bool CrosswarModel::getWarHasRedPt(WarType type) const {
    if (!isOpen()) return false;
    switch (type) {
        case WarType::Skyladder: return SkyladderController::get().getModel().getIsShowRedPt();
        case WarType::UncommonStep: return isSeasonRed();
        case WarType::DorAduze: return DorAduzeController::get().getModel().getDorAduzeRed();
        case WarType::Team_Arena: return TeamArenaController::get().getModel().getTeamArenaRed();
        case WarType::National_War: return NationalWarController::get().getModel().getShowRed();
    }
    // Reached only by a value that names no mode.
    return false;
}

bool CrosswarModel::getHasRedPt() const {
    // The lock is tested inside getWarHasRedPt(), and the search stops at the first dot.
    return std::ranges::any_of(WarList, [this](const WarEntry& war) { return getWarHasRedPt(war.type); });
}

bool CrosswarModel::getIsBattling() const {
    const auto isRunning = [](const WarEntry& war) {
        return BattleController::get().getIsInBattleTime(war.battleType) != nullptr;
    };
    // isRunning knows nothing of the lock, so it is tested here in front.
    return isOpen() && std::ranges::any_of(WarList, isRunning);
}
