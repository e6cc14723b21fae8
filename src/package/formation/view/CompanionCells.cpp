#include "package/formation/view/CompanionCells.h"

#include "core/mvc/ViewKit.h"
#include "package/artifact/ArtifactController.h"
#include "package/artifact/model/ArtifactModel.h"
#include "package/artifact/model/vo/ArtifactVo.h"
#include "package/dragon/DragonController.h"
#include "package/dragon/model/DragonModel.h"
#include "package/props/view/PropItem.h"
#include "package/props/view/PropSkill.h"

namespace {

constexpr int kDragonSlots = 4;

void showDragonSlot(const Widget& slot, const Ref<DragonSlotInfoVo>& state) {
    const int ballTid = state ? state->dragon_ball_tid.value : 0;
    const Ref<Widget> icon = slot.find("img_item");
    slot.find("img_lock")->setVisible(!state);
    icon->setVisible(ballTid != 0);
    if (ballTid != 0)
        PropSkill::createHead(icon, ConfigManager::getDragonBallConfig(ballTid)->skill, {.showTips = false});
}

}  // namespace

void showCompanionLook(const Widget& holder, CompanionLook look) {
    holder.find("img_lock")->setVisible(look == CompanionLook::Locked);
    holder.find("img_nil")->setVisible(look == CompanionLook::Empty);
    holder.find("img_icon")->setVisible(look == CompanionLook::Filled);
}

bool showArtifact(const Widget& holder, int artifactId) {
    const Ref<ArtifactVo> artifact =
        artifactId != 0 ? ArtifactController::get().getModel().getArtifactVoByID(artifactId) : nullptr;
    showCompanionLook(holder, artifact ? CompanionLook::Filled : CompanionLook::Empty);
    holder.find("img_magicFlag")->setVisible(artifact && artifact->getArtifactIsMagic());
    if (!artifact) return false;
    PropItem::createItem(holder.find("img_icon"), ItemCount{artifact->getMagicItemID(), 1},
                         {.isShowTips = false, .fit = true});
    return true;
}

void showDragonSkills(const Widget& holder) {
    const DragonModel& dragon = DragonController::get().getModel();
    for (int slot = 1; slot <= kDragonSlots; ++slot)
        showDragonSlot(*holder.find(fmt::format("wt_skill{}", slot)),
                       dragon.isUnlockAllTask() ? dragon.getDragonSlotInfoVo(slot) : nullptr);
}
