/*
 * Looks up the player's artifact or dragon in its model and hands the result to the shared drawing
 * functions, with an empty value when there is nothing to show.
 */
#include "package/formation/view/CompanionCells.h"

#include "base/Ranges.h"
#include "package/artifact/ArtifactController.h"
#include "package/artifact/model/ArtifactModel.h"
#include "package/artifact/model/vo/ArtifactVo.h"
#include "package/dragon/DragonController.h"
#include "package/dragon/model/DragonModel.h"

bool showOwnArtifact(const Widget& slot, int artifactId) {
    const Ref<ArtifactVo> artifact =
        artifactId != 0 ? ArtifactController::get().getModel().getArtifactVoByID(artifactId) : nullptr;
    // Id 0 and an artifact the model does not return both end in the empty value.
    showArtifact(slot, artifact ? TeamArtifact{artifactId, artifact->getMagicID()} : TeamArtifact{});
    return artifact != nullptr;
}

void showOwnDragon(const Widget& dragon) {
    const DragonModel& own = DragonController::get().getModel();
    std::vector<DragonSlotInfoVo> slots;
    // Before everything is unlocked the list stays empty, whatever slots the model holds.
    if (own.isUnlockAllTask()) slots = mapped(own.getDragonSlotList(), [](const auto& slot) { return *slot; });
    showDragonSlots(dragon, slots, {.showTips = false});
}
