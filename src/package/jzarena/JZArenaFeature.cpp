/*
 * Registers the arena with the module system: first its two config tables, then its controller,
 * and on that controller's entry the screens. The main view goes in as a full screen, the rest
 * through addScreen.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/jzarena/JZArenaController.h"
#include "package/jzarena/JZArenaTables.h"
#include "package/jzarena/model/JZArenaModel.h"
#include "package/jzarena/view/JZArenaAwardViews.h"
#include "package/jzarena/view/JZArenaChallengeView.h"
#include "package/jzarena/view/JZArenaOverView.h"
#include "package/jzarena/view/JZArenaRankViews.h"
#include "package/jzarena/view/JZArenaRecordViews.h"
#include "package/jzarena/view/JZArenaView.h"

void registerJZArenaFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getJZArenaConfig, ConfigManager::getJZArenaDanAwardConfig);
    // The screens below are added to what this returns, which ties them to the arena's module id.
    auto arena = modules.addController<JZArenaController>(ModuleID::JZArena);
    arena.addFullScreen(UI::JZArenaView);
    arena.addScreen(UI::JZArenaChallengeView);
    arena.addScreen(UI::JZArenaUpgradeMatchView);
    arena.addScreen(UI::JZArenaRankView);
    arena.addScreen(UI::JZArenaRankAwardView);
    arena.addScreen(UI::JZArenaDanAwardView);
    // A bubble placed at a given point, not a page, so it has its own style and a touch closes it.
    arena.addScreen(UI::JZArenaBoxAwardTipView, {.style = UIStyle::PROP, .touchClose = true});
    arena.addScreen(UI::JZArenaBuyItemView);
    arena.addScreen(UI::JZArenaRecordView);
    arena.addScreen(UI::JZArenaRecordDetailView);
    // Nothing opens this one.
    arena.addScreen(UI::JZArenaOverView);
}
