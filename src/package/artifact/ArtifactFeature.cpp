/*
 * Hooks the artifact feature into the game: one function registers the config tables, then the
 * controller, then the screens. The screens are added through the handle that registering the
 * controller returns, so the controller has to come first.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/artifact/ArtifactController.h"
#include "package/artifact/ArtifactTables.h"
#include "package/artifact/model/ArtifactModel.h"
#include "package/artifact/view/ArtifactListView.h"
#include "package/artifact/view/ArtifactMagicPopups.h"
#include "package/artifact/view/ArtifactMagicView.h"
#include "package/artifact/view/ArtifactPopups.h"
#include "package/artifact/view/ArtifactSmeltView.h"
#include "package/artifact/view/ArtifactTraceView.h"
#include "package/artifact/view/ArtifactUnlockView.h"
#include "package/artifact/view/ArtifactUpLvlView.h"
#include "package/artifact/view/ArtifactView.h"
#include "package/artifact/view/ArtifactWearsView.h"

void registerArtifactFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getArtifactCfg, ConfigManager::getArtifactMagicCfg,
                      ConfigManager::getArtifactSmeltfig);
    auto artifact = modules.addController<ArtifactController>(ModuleID::Artifact);
    artifact.addFullScreen(UI::ArtifactView);
    // Both take an artifact id and sit beneath the figure, so they are registered as pages and not
    // as screens of their own.
    artifact.addPages(UI::ArtifactUnlockView, UI::ArtifactUpLvlView);
    artifact.addFullScreen(UI::ArtifactListView);
    // The option is set screen by screen. Those registered without it, such as the wear and smelt
    // screens, keep its default.
    artifact.addScreen(UI::ArtifactTipsView, {.touchClose = true});
    artifact.addScreen(UI::ArtifactActivateSuccView, {.touchClose = true});
    artifact.addScreen(UI::ArtifactUpLvlSuccView, {.touchClose = true});
    artifact.addScreen(UI::ArtifactRefineAttrView, {.touchClose = true});
    artifact.addScreen(UI::ArtifactTraceView);
    artifact.addScreen(UI::ArtifactWearsView);
    artifact.addScreen(UI::ArtifactWearsView2);
    artifact.addScreen(UI::ArtifactMagicView);
    artifact.addScreen(UI::ArtifactMagicTipsView, {.touchClose = true});
    artifact.addScreen(UI::ArtifactMagicAwardView);
    artifact.addScreen(UI::ArtifactSmeltView);
}
