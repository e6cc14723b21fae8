/*
 * Declares the championship to the module registry: its award table, its controller, then its
 * pages and screens. The controller has to come before the screens, because adding it returns the
 * handle on which they are declared. Full screens, pages and other screens each have their own
 * call, and options are passed just for the few that need something special.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/champion/ChampionController.h"
#include "package/champion/ChampionTables.h"
#include "package/champion/model/ChampionModel.h"
#include "package/champion/view/BarrageViews.h"
#include "package/champion/view/ChampionEnterViews.h"
#include "package/champion/view/ChampionGuessDialogs.h"
#include "package/champion/view/ChampionGuessView.h"
#include "package/champion/view/ChampionMatchRecords.h"
#include "package/champion/view/ChampionMatchView.h"
#include "package/champion/view/ChampionMyMatchView.h"
#include "package/champion/view/ChampionRankViews.h"
#include "package/champion/view/ChampionResultViews.h"
#include "package/champion/view/ChampionTop32View.h"

void registerChampionFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getChampionAwardsCfg);
    auto champion = modules.addController<ChampionController>(ModuleID::Champion);
    champion.addPages(UI::ChampionEnterView);
    // Nothing opens these two.
    champion.addFullScreen(UI::ChampionView);
    champion.addFullScreen(UI::ArenaChampionTop3View);

    champion.addFullScreen(UI::ChampionMatchView);
    // The four pages of the hall, in the order of HallTab from MyMatch to Rank.
    champion.addPages(UI::ChampionMyMatchView, UI::ChampionGuessView, UI::ChampionTop32View, UI::ChampionRankView);
    // Above the hall, and like it beneath a fight. Hidden comments stay hidden, and unsent ones are kept.
    champion.addScreen(
        UI::BarrageView,
        {.style = UIStyle::NONE, .order = UI_ORDER_FULL_SCREEN_1, .disableCache = true, .coversNothing = true});
    champion.addScreen(UI::BarrageEditView, {.disableCache = true});
    champion.addScreen(UI::ArenaChampionRankView);
    champion.addScreen(UI::ChampionRankAwardView);
    champion.addScreen(UI::ChampionMatchLogView);
    champion.addScreen(UI::ChampionReportView);
    champion.addScreen(UI::ActivitySignView);
    champion.addScreen(UI::ChampionTop3View, {.touchClose = true});
    champion.addScreen(UI::ChampionResultView, {.touchClose = true});
    // The bet dialog and the bet log also serve other tournaments, so an option set here changes
    // them there too.
    champion.addScreen(UI::ChampionGuessBetView);
    champion.addScreen(UI::ChampionGuessLogView);
}
