#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/artifact/ArtifactController.h"
#include "package/artifact/model/ArtifactModel.h"
#include "package/artifact/model/vo/ArtifactVo.h"
#include "package/beauty/BeautyController.h"
#include "package/beauty/BeautyTables.h"
#include "package/beauty/model/BeautyModel.h"
#include "package/dragon/DragonController.h"
#include "package/dragon/model/DragonModel.h"
#include "package/formation/model/FormationModel.h"
#include "package/formation/view/FormationView.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/props/view/PropItem.h"
#include "package/props/view/PropSkill.h"
#include "package/tips/TipsController.h"

namespace {

using FormationDefine::isCrossBossType;

constexpr TextId kChangeArtifact{11130}, kNoArtifact{11131}, kNoCompanions{608059};
constexpr int kDragonSlots = 4;

enum class Look { Locked, Empty, Filled };

void showLook(const Widget& holder, Look look) {
    holder.find("img_lock")->setVisible(look == Look::Locked);
    holder.find("img_nil")->setVisible(look == Look::Empty);
    holder.find("img_icon")->setVisible(look == Look::Filled);
}

void showDragonSlot(const Widget& slot, const Ref<DragonSlotInfoVo>& state) {
    const int ballTid = state ? state->dragon_ball_tid.value : 0;
    const Ref<Widget> icon = slot.find("img_item");
    slot.find("img_lock")->setVisible(!state);
    icon->setVisible(ballTid != 0);
    if (ballTid != 0)
        PropSkill::createHead(icon, ConfigManager::getDragonBallConfig(ballTid)->skill, {.showTips = false});
}

}  // namespace

void FormationView::bindCompanionEvents() {
    const auto unlessLocked = [this](auto open) {
        return [this, open] { isCrossBossType(getTabId()) ? TipsController::get().showTips(kNoCompanions) : open(); };
    };
    onClick(_artifact, unlessLocked([this] { showArtifactWearsView(); }));
    onClick(_beauty, unlessLocked([this] { showBeautyChangeView(); }));
    onClick(_dragon, unlessLocked([] { DragonController::get().openDragonBallChangeView(); }));
}

void FormationView::showArtifactWearsView() {
    ArtifactController::get().openArtifactWearsView(getDraft().artifactId, whileAlive([this](int artifactId) {
                                                        getDraft().artifactId = artifactId;
                                                        updateCompanions();
                                                    }));
}

void FormationView::showBeautyChangeView() {
    BeautyController::get().openChangeView(getDraft().beautyId, whileAlive([this](int beautyId) {
                                               getDraft().beautyId = beautyId;
                                               updateCompanions();
                                           }));
}

void FormationView::updateCompanions() {
    const bool isLocked = isCrossBossType(getTabId());
    const bool isWorn = showArtifact(*_artifact, isLocked ? 0 : getDraft().artifactId);
    if (isLocked) showLook(*_artifact, Look::Locked);
    find<Label>("lab_artifactChange")->setText(lang(isWorn ? kChangeArtifact : kNoArtifact));
    updateArtifactRed();
    updateBeauty();
    refreshDragonSkill();
    find("wt_companions")->restack();
}

bool FormationView::showArtifact(const Widget& holder, int artifactId) {
    const Ref<ArtifactVo> artifact =
        artifactId != 0 ? ArtifactController::get().getModel().getArtifactVoByID(artifactId) : nullptr;
    showLook(holder, artifact ? Look::Filled : Look::Empty);
    holder.find("img_magicFlag")->setVisible(artifact && artifact->getArtifactIsMagic());
    if (!artifact) return false;
    PropItem::createItem(holder.find("img_icon"), ItemCount{artifact->getMagicItemID(), 1},
                         {.isShowTips = false, .fit = true});
    return true;
}

void FormationView::updateArtifactRed() {
    UIUtil::setRedDocVisible(_artifact, getTabId() == Formation_Type::Main && getDraft().artifactId == 0 &&
                                            getModel().getHeroFormationRed());
}

void FormationView::updateBeauty() {
    const BeautyModel& beauties = BeautyController::get().getModel();
    _beauty->setVisible(FuncOpenController::get().isFuncOpen(Func_ID_BeautyStory) || !beauties.getBeautyList().empty());
    if (isCrossBossType(getTabId())) return showLook(*_beauty, Look::Locked);

    const int beautyId = getDraft().beautyId;
    const auto skill = beautyId != 0 ? beauties.getSkillCfgData(beautyId, 1) : ConfigRow<BeautySkillCfg>();
    showLook(*_beauty, skill ? Look::Filled : Look::Empty);
    if (skill) PropSkill::createHead(_beauty->find("img_icon"), skill->skill_id, {.showTips = false});
}

void FormationView::refreshDragonSkill() {
    const DragonModel& dragon = DragonController::get().getModel();
    _dragon->setVisible(dragon.isUnlockAllTask());
    _dragon->getChild("img_lock")->setVisible(isCrossBossType(getTabId()));
    for (int slot = 1; slot <= kDragonSlots; ++slot)
        showDragonSlot(*_dragon->find(fmt::format("wt_skill{}", slot)), dragon.getDragonSlotInfoVo(slot));
}
