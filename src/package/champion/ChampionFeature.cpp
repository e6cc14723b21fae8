#include "core/mvc/ModuleDefine.h"
#include "package/champion/ChampionController.h"
#include "package/champion/ChampionTables.h"
#include "package/champion/model/ChampionModel.h"
#include "package/champion/view/ChampionGuessDialogs.h"
#include "package/champion/view/ChampionGuessView.h"
#include "package/champion/view/ChampionMatchView.h"
#include "package/champion/view/ChampionMyMatchView.h"
#include "package/champion/view/ChampionTop32View.h"

void registerChampionFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getChampionAwardsCfg);
    auto champion = modules.addController<ChampionController>(ModuleID::Champion);
    champion.addFullScreen(UI::ChampionMatchView);
    champion.addPages(UI::ChampionMyMatchView, UI::ChampionGuessView, UI::ChampionTop32View);
    champion.addScreen(UI::ChampionGuessBetView);
    champion.addScreen(UI::ChampionGuessLogView);
}
