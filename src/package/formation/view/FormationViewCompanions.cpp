/*
 * Shows the artifact, the beauty and the dragon that go with a team and opens the screens that
 * change them. A tap first passes a gate that answers with a toast on cross-boss tabs. A choice of
 * artifact or beauty comes back through a callback, which writes the id into the current draft and
 * calls updateCompanions to redraw all three from it. In the draft, an id of 0 means that nothing
 * is chosen.
 */
#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/artifact/ArtifactController.h"
#include "package/beauty/BeautyController.h"
#include "package/beauty/BeautyTables.h"
#include "package/beauty/model/BeautyModel.h"
#include "package/dragon/DragonController.h"
#include "package/dragon/model/DragonModel.h"
#include "package/formation/model/FormationModel.h"
#include "package/formation/view/CompanionCells.h"
#include "package/formation/view/FormationView.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/props/view/PropSkill.h"
#include "package/tips/TipsController.h"

namespace {

using FormationDefine::isCrossBossType;

constexpr TextId kChangeArtifact{11130}, kNoArtifact{11131}, kNoCompanions{608059};

}  // namespace

void FormationView::bindCompanionEvents() {
    // The tab is tested when the tap comes, not when the handler is bound, so one binding serves
    // every tab the view switches to.
    const auto unlessLocked = [this](auto open) {
        return [this, open] { isCrossBossType(getTabId()) ? TipsController::get().showTips(kNoCompanions) : open(); };
    };
    // Goes through the virtual method, so an editor of several teams opens its own chooser from
    // the same binding.
    onClick(_artifact, unlessLocked([this] { showArtifactWearsView(); }));
    onClick(_beauty, unlessLocked([this] { showBeautyChangeView(); }));
    onClick(_dragon, unlessLocked([] { DragonController::get().openDragonBallChangeView(); }));
}

void FormationView::showArtifactWearsView() {
    // The draft is looked up again when the choice arrives, not held from the time the screen
    // opened.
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
    // A locked tab passes 0 in place of the draft's id, and the Locked look goes on after this
    // call so that it has the last word.
    const bool isWorn = showOwnArtifact(*_artifact, isLocked ? 0 : getDraft().artifactId);
    if (isLocked) showCompanionLook(*_artifact, CompanionLook::Locked);
    find<Label>("lab_artifactChange")->setText(lang(isWorn ? kChangeArtifact : kNoArtifact));
    updateArtifactRed();
    updateBeauty();
    refreshDragonSkill();
    find("wt_companions")->restack();
}

void FormationView::updateArtifactRed() {
    // All three conditions must hold, so choosing an artifact for the main team clears the dot at
    // the next updateCompanions.
    UIUtil::setRedDocVisible(_artifact, getTabId() == Formation_Type::Main && getDraft().artifactId == 0 &&
                                            getModel().getHeroFormationRed());
}

void FormationView::updateBeauty() {
    const BeautyModel& beauties = BeautyController::get().getModel();
    // A beauty list that is not empty is enough to show the slot while the function is still
    // closed.
    _beauty->setVisible(FuncOpenController::get().isFuncOpen(Func_ID_BeautyStory) || !beauties.getBeautyList().empty());
    if (isCrossBossType(getTabId())) return showCompanionLook(*_beauty, CompanionLook::Locked);

    const int beautyId = getDraft().beautyId;
    // Id 0 gets an empty row without a lookup. A nonzero id that has no skill row ends the same
    // way, with the Empty look and no icon.
    const auto skill = beautyId != 0 ? beauties.getSkillCfgData(beautyId, 1) : ConfigRow<BeautySkillCfg>();
    showCompanionLook(*_beauty, skill ? CompanionLook::Filled : CompanionLook::Empty);
    if (skill) PropSkill::createHead(_beauty->find("img_icon"), skill->skill_id, {.showTips = false});
}

void FormationView::refreshDragonSkill() {
    _dragon->setVisible(DragonController::get().getModel().isUnlockAllTask());
    _dragon->getChild("img_lock")->setVisible(isCrossBossType(getTabId()));
    showOwnDragon(*_dragon);
}
