/*
 * Fills a gallery of artifacts one slot per timer tick, in the order of the config table's keys.
 * The figures already made double as the progress count: reveal() takes the slot at that index and
 * adds one figure. A tap goes through choose(), which opens the artifact's view and closes the
 * gallery, while the tutorial has its own way to the first artifact. deactive() empties the
 * figures, so the next activation starts again at the first slot.
 */
#include "package/artifact/view/ArtifactListView.h"

#include "core/mvc/ViewKit.h"
#include "package/artifact/ArtifactController.h"
#include "package/artifact/model/ArtifactModel.h"
#include "package/artifact/view/ArtifactFigure.h"
#include "package/guide/GuideController.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kLocked{15223};
constexpr double kRevealInterval = 0.1, kFigureScale = 0.5;
/// The last step of the artifact tutorial that may lie here.
constexpr int kGuidedStep = 2;

}  // namespace

void ArtifactListView::setUp() {
    openUIEffectAction(find("wt_main"), LEFT_TO_RIGHT);
}

std::string ArtifactListView::getPanelBg() const {
    return PathUtil::getJpgPath("bigbg_69");
}

void ArtifactListView::active() {
    for (const Ref<Widget>& slot : _slots) slot->setVisible(false);
    _reveal = setTimer(kRevealInterval, [this] {
        const auto artifactIds = ConfigManager::getArtifactCfg().keys();
        const std::size_t shown = _figures.size();
        // The smaller count bounds the reveal. With 5 slots and 4 rows, four ticks show an
        // artifact and the fifth stops the timer.
        if (shown < std::min(_slots.size(), artifactIds.size())) return reveal(artifactIds[shown]);
        killTimer(_reveal);
    });
}

void ArtifactListView::deactive() {
    for (const Ref<SpineAnimationRo>& figure : std::exchange(_figures, {})) figure->destroy();
}

void ArtifactListView::reveal(int artifactId) {
    const Ref<Widget> slot = _slots[_figures.size()];
    const Ref<ArtifactVo> artifact = ArtifactController::get().getModel().getArtifactVoByID(artifactId);
    slot->setVisible(true);
    slot->find<Label>("lab_name")->setText(lang(ConfigManager::getArtifactCfg(artifactId)->name));
    slot->find("img_select")->setVisible(artifact && artifact->getIsActivateIng());
    const Ref<Widget> stand = slot->find("wt_icon");
    // An artifact with no record is still shown, grey and with the effect from its config row.
    _figures.push_back(
        artifact ? addArtifactFigure(*stand, *artifact, kFigureScale)
                 : addTreasureFigure(*stand, ConfigManager::getArtifactCfg(artifactId)->effect, false, kFigureScale));
    onClick(slot, [this, artifactId] { choose(artifactId); });
}

void ArtifactListView::choose(int artifactId) {
    const Ref<ArtifactVo> artifact = ArtifactController::get().getModel().getArtifactVoByID(artifactId);
    if (!artifact || artifact->getState() == ArtifactState::Locked) return TipsController::get().showTips(kLocked);
    ArtifactController::get().openArtifactView(artifactId);
    close();
}

void ArtifactListView::openEffectEnd() {
    GuideController& guide = GuideController::get();
    if (!guide.isGuiding(GuideId::HolyArm) || guide.getCurStep() > kGuidedStep) return;
    // The first slot shows the first key of the table, so the tap can name that artifact directly.
    guide.pointAt(_slots.front()->find("wt_icon"), whileAlive([this] {
                      GuideController::get().updateStepIndex();
                      ArtifactController::get().openArtifactView(ConfigManager::getArtifactCfg().keys().front());
                      close();
                  }));
}
