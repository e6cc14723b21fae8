/*
 * Registers the sky ladder with the module system: its award table, its controller and its
 * screens, of which one is a full screen. The screens are added through what addController()
 * returns, so the controller has to come first.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/skyladder/SkyladderController.h"
#include "package/skyladder/SkyladderTables.h"
#include "package/skyladder/model/SkyladderModel.h"
#include "package/skyladder/view/SkyladderListViews.h"
#include "package/skyladder/view/SkyladderTop3View.h"
#include "package/skyladder/view/SkyladderView.h"

void registerSkyladderFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getSkyladderAwardCfg);
    auto ladder = modules.addController<SkyladderController>(ModuleID::Skyladder);
    ladder.addFullScreen(UI::SkyladderView);
    ladder.addScreen(UI::SkyladderTop3View);
    ladder.addScreen(UI::SkyladderRankView);
    ladder.addScreen(UI::SkyladderRankAwardView);
    ladder.addScreen(UI::SkyLadderVideoView);
}
