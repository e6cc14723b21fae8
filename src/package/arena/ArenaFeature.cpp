/*
 * Registers the score arena with the module system: its award table, its controller and its
 * screens. The tables are added first, and the screens hang on the handle that addController
 * returns.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/arena/ArenaController.h"
#include "package/arena/ArenaTables.h"
#include "package/arena/model/ArenaModel.h"
#include "package/arena/view/ArenaEnterViews.h"
#include "package/arena/view/ArenaPopups.h"
#include "package/arena/view/ArenaRankPages.h"
#include "package/arena/view/ArenaView.h"

void registerArenaFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getArenaAwardCfg);
    auto arena = modules.addController<ArenaController>(ModuleID::Arena);
    arena.addScreen(UI::ArenaView);
    arena.addPages(UI::ArenaChallengeView, UI::ArenaRankView, UI::ArenaDailyAwardView, UI::ArenaRankAwardView);
    arena.addFullScreen(UI::ArenaEnterView);
    // A page and not a screen of its own, because ArenaEnterView opens it and passes itself along.
    arena.addPages(UI::ArenaQualifyingView);
    arena.addScreen(UI::ArenaChallengePlayerView);
    arena.addScreen(UI::ArenaBuyItemView);
    arena.addScreen(UI::ArenaRecordView);
    arena.addScreen(UI::ArenaAwardTipsView, {.style = UIStyle::PROP});
}
