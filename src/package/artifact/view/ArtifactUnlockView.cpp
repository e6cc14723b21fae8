/*
 * Shows the tasks that unlock an artifact or, once it is activated, its attributes, in both cases
 * with its skill, and leads the tutorial over the buttons here. changeArtifact sets _artifact,
 * which refreshHallowPro and showSkill read without a null check. checkGuide runs once the opening
 * effect has ended and again whenever the tutorial announces a step.
 */
#include "package/artifact/view/ArtifactUnlockView.h"

#include "core/mvc/ViewKit.h"
#include "package/artifact/ArtifactController.h"
#include "package/artifact/ArtifactEvents.h"
#include "package/artifact/model/ArtifactModel.h"
#include "package/artifact/view/UnlockTaskRows.h"
#include "package/common/AttrRows.h"
#include "package/common/AttrTexts.h"
#include "package/common/CommonTexts.h"
#include "package/guide/GuideController.h"
#include "package/guide/GuideEvents.h"
#include "package/hero/HeroTables.h"
#include "package/onhook/OnHookEvents.h"
#include "package/props/view/PropSkill.h"
#include "platform/qx/ProgressBar.h"

namespace {

constexpr TextId kComplete{25524};

// The steps of the artifact tutorial that lie here.
constexpr int kClaimStep = 2, kGoStep = 4;

GuideController& guide() {
    return GuideController::get();
}

}  // namespace

void ArtifactUnlockView::bindAllEvents() {
    onClick("btn_explore", [] {
        fireGlobalEvent(Event::ON_HOOK_OPEN_VIEW);
        ArtifactController::get().clsoeArtifactView();
    });
}

void ArtifactUnlockView::addAllGlobalEventHandler() {
    // Updates for other artifacts are ignored, as is any that arrives while no artifact is set.
    addGlobalEventHandler(Event::UpdateArtifactTask, [this](int artifactId) {
        if (_artifact && artifactId == _artifact->getID()) refreshHallowPro();
    });
    addGlobalEventHandler(Event::GuideNextStep, &ArtifactUnlockView::checkGuide);
}

void ArtifactUnlockView::setUp() {
    openUIEffectAction(find("wt_panel"), LEFT_TO_RIGHT);
}

// An unknown id leaves _artifact null and the old contents in place; the event handler and
// checkGuide test for that null.
void ArtifactUnlockView::changeArtifact(int artifactId) {
    _artifact = ArtifactController::get().getModel().getArtifactVoByID(artifactId);
    if (!_artifact) return;
    refreshHallowPro();
    showSkill();
}

// The task list and the attribute panel exclude each other, so each refresh sets both. An
// activated artifact has no progress left to count and gets a full bar, 1 of 1.
void ArtifactUnlockView::refreshHallowPro() {
    const bool isActivated = _artifact->getIsActivate();
    find("pgv_tasks")->setVisible(!isActivated);
    find("wt_attrPanel")->setVisible(isActivated);
    if (isActivated) {
        showAttrSlots(*find("wt_attrs"), _artifact->getAttrList(), attrValueText);
        find<Label>("lab_progress")->setText(lang(kComplete));
        find<ProgressBar>("pb_progress")->setProgress(1, 1);
    } else {
        // The claim handler copies the artifact's id, so it does not depend on the view or on
        // which artifact is shown later.
        showUnlockTasks(*getRoot(), {.tasks = _artifact->getTasks(),
                                     .rules = _artifact->getCfg().task_limit,
                                     .onClaim = detached([id = _artifact->getID()](int taskId) {
                                         ArtifactController::get().reqGetAward(id, taskId);
                                     })});
    }
    find("wt_panel")->restack();
}

void ArtifactUnlockView::showSkill() {
    // An artifact without a skill config hides the whole skill area.
    const auto skill = ConfigManager::getHeroSkillConfig(_artifact->getSkillID());
    find("wt_skill")->setVisible(static_cast<bool>(skill));
    if (!skill) return;
    PropSkill::createHead(find("wt_skillIcon"), skill.key());
    find<Label>("lab_skill")->setText(skill->name);
    find<RichLabel>("rlab_skill")->setText(lang(CommonText::kAlignLeft, skill->des));
}

void ArtifactUnlockView::checkGuide() {
    if (!_artifact || !guide().isGuiding(GuideId::HolyArm)) return;
    // The step is read anew for the second test, because guideToClaim can move it on. Step 3
    // matches neither test, so nothing is pointed at then.
    if (guide().getCurStep() <= kClaimStep) guideToClaim();
    if (guide().getCurStep() == kGoStep) guideToTask();
}

/// The tutorial counts as finished with its first award; what follows only leads on to the next fight.
void ArtifactUnlockView::guideToClaim() {
    const auto& tasks = _artifact->getTasks().list();
    // Without tasks there is no button to point at, so the step stays where it is.
    if (tasks.empty()) return;
    const ServerUnlockTask& first = tasks.front();
    // If the first award is already claimed there is nothing left to press here. The tutorial is
    // moved on twice and saved as finished, and the event makes its listeners, checkGuide among
    // them, look at the new step.
    if (first.state == ServerUnlockTask::State::Claimed) {
        guide().updateStepIndex();
        guide().updateStepIndex();
        guide().saveGuideFinish();
        return fireGlobalEvent(Event::GuideNextStep);
    }
    // Both ids are copied, as the handler is not tied to the view. Progress is saved before the
    // award is requested and does not wait for the answer.
    guide().pointAt(getTaskButton("btn_claim"), detached([artifact = _artifact->getID(), task = first.task_id] {
                        guide().updateStepIndex();
                        guide().saveGuideFinish();
                        ArtifactController::get().reqGetAward(artifact, task);
                    }));
}

void ArtifactUnlockView::guideToTask() {
    guide().pointAt(getTaskButton("btn_go"), detached([] {
                        guide().updateStepIndex();
                        // Open dialogs are closed before the event is fired, so the screen it
                        // opens is not closed along with them.
                        Game().UI.closeAllDialogOpenUI();
                        fireGlobalEvent(Event::ON_HOOK_OPEN_VIEW);
                    }));
}

/// Of the first task that shows such a button.
Ref<Widget> ArtifactUnlockView::getTaskButton(std::string_view name) const {
    const auto list = find<List>("pgv_tasks");
    // Rows that are null are skipped. If no row shows the button, the list itself is returned, so
    // the tutorial still has something to point at.
    for (int index = 0; index < list->getItemCount(); ++index)
        if (const Ref<Widget> row = list->getItem(index); row && row->find(name)->isVisible()) return row->find(name);
    return list;
}
