/*
 * Brings the artifact screens into the states worth looking at, one scenario for each. Variants of
 * a screen differ by the artifact or form opened or by the taps made afterwards. Where a scenario
 * needs a beginner's artifacts, it pushes them first, because the controller chooses and fills the
 * screen from the model.
 */
#include "package/artifact/ArtifactController.h"
#include "package/artifact/ArtifactProtocol.h"
#include "package/artifact/ArtifactScreens.h"
#include "support/Scenario.h"
#include "support/Steps.h"

namespace {

ArtifactController& artifacts() {
    return ArtifactController::get();
}

/// Artifacts that begin as a new player's, of which the first so many are activated.
void beginAnew(TestGame& game, int activated) {
    constexpr Amount kCounts[] = {30, 20, 3};
    SC_ARTIFACT_INFO info;
    for (int id = 1; id <= 5; ++id) {
        ServerArtifact artifact{.id = id, .skill_lv = 1};
        // Tasks 1 to 3 get the states 3, 2 and 1 with the counts 30, 20 and 3, so each artifact
        // shows three different states. Ids stay apart by artifact: task 3 of artifact 2 is 203.
        for (int task = 1; task <= 3; ++task)
            artifact.task_list.push_back({100 * id + task, ServerUnlockTask::State(4 - task), kCounts[task - 1]});
        // With activated = 2, artifacts 1 and 2 are active and carry attributes, artifact 3 is
        // being activated, and 4 and 5 keep the default state. With 5, none is left in activation.
        if (id <= activated) {
            artifact.state = ArtifactState::Activated;
            artifact.attr_list = {{102, 476}, {100, 56}};
        } else if (id == activated + 1) {
            artifact.state = ArtifactState::Activating;
        }
        info.artifacts.push_back(artifact);
    }
    game.push(info);
}

}  // namespace

SCENARIO(ArtifactView) {
    artifacts().openArtifactView();
}
SCENARIO(ArtifactUnlockView) {
    beginAnew(game, 1);
    artifacts().openArtifactView();
}
// Names artifact 1, which is already activated; the scenario above passes no id and leaves the
// choice to the controller.
SCENARIO(ArtifactUnlockView, .variant = "activated") {
    beginAnew(game, 1);
    artifacts().openArtifactView(1);
}
SCENARIO(ArtifactUpLvlView, .variant = "barred") {
    artifacts().openArtifactView(5);
}
// The skill and refine variants open the view, wait until its tabs exist and then tap the button
// of one tab.
SCENARIO(ArtifactUpLvlView, .variant = "skill") {
    artifacts().openArtifactView(1);
    game.settle();
    tapAndSettle(game, "sc_tab2.btn_up");
}
SCENARIO(ArtifactUpLvlView, .variant = "skill at the top") {
    artifacts().openArtifactView(3);
    game.settle();
    tapAndSettle(game, "sc_tab2.btn_up");
}
SCENARIO(ArtifactUpLvlView, .variant = "skill barred") {
    artifacts().openArtifactView(4);
    game.settle();
    tapAndSettle(game, "sc_tab2.btn_up");
}
SCENARIO(ArtifactUpLvlView, .variant = "refine") {
    artifacts().openArtifactView(1);
    game.settle();
    tapAndSettle(game, "sc_tab3.btn_up");
}
SCENARIO(ArtifactListView) {
    beginAnew(game, 2);
    artifacts().openArtifactListView();
    game.advance(1);
}
SCENARIO(ArtifactTipsView) {
    artifacts().openArtifactTipsView(1);
}
SCENARIO(ArtifactActivateSuccView) {
    Game().UI.openUI(UI::ArtifactActivateSuccView, 3);
}
SCENARIO(ArtifactTraceView) {
    artifacts().openArtifactTraceView(1);
}
SCENARIO(ArtifactTraceView, .variant = "full") {
    artifacts().openArtifactTraceView(5);
}
// No screen is opened here. The success view has to come from the answers to the three requests.
SCENARIO(ArtifactUpLvlSuccView) {
    for (int attempt = 0; attempt < 3; ++attempt) artifacts().reqUpLv();
}
SCENARIO(ArtifactRefineAttrView) {
    Game().UI.openUI(UI::ArtifactRefineAttrView, 2);
}
SCENARIO(ArtifactWearsView) {
    beginAnew(game, 3);
    artifacts().openArtifactWearsView(2, {});
}
// Artifact 2 is worn by the first team, which is choosing, and artifact 4 by the second, so the
// list also contains one that another team wears.
SCENARIO(ArtifactWearsView2) {
    using enum Formation_Type;
    artifacts().openArtifactWearsView2({.currentId = 2,
                                        .teams = {JZArena_Atk_1, JZArena_Atk_2},
                                        .idByTeam = {{JZArena_Atk_1, 2}, {JZArena_Atk_2, 4}}});
}
SCENARIO(ArtifactMagicView) {
    artifacts().openArtifactMagicView(2);
}
SCENARIO(ArtifactMagicView, .variant = "tasks") {
    artifacts().openArtifactMagicView();
}
// Starts at form 2, and each tap on btn_right moves one form on: one tap reaches the spirit
// variant, two the limited one and three the item one. Settling between the taps lets each form
// arrive before the next step.
SCENARIO(ArtifactMagicView, .variant = "spirit") {
    artifacts().openArtifactMagicView(2);
    game.settle();
    tapAndSettle(game, "btn_right");
}
SCENARIO(ArtifactMagicView, .variant = "limited") {
    artifacts().openArtifactMagicView(2);
    game.settle();
    tapAndSettle(game, "btn_right");
    tapAndSettle(game, "btn_right");
}
SCENARIO(ArtifactMagicView, .variant = "item") {
    artifacts().openArtifactMagicView(2);
    game.settle();
    for (int step = 0; step < 3; ++step) tapAndSettle(game, "btn_right");
}
SCENARIO(ArtifactMagicTipsView) {
    artifacts().onOpenArtifactMagicTipsView(3, true);
}
SCENARIO(ArtifactMagicAwardView) {
    artifacts().onOpenArtifactMagicAwardView(3);
}
// The view opens without a material, so btn_add is tapped to show it filled.
SCENARIO(ArtifactSmeltView) {
    artifacts().onOpenSmeltView();
    game.settle();
    tapAndSettle(game, "btn_add");
}
