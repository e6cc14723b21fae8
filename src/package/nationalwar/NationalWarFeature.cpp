/*
 * Registers the war with the game: its config tables, its controller, and the screens that the
 * controller opens by name. The screens are added through the handle that the controller's
 * registration returns, so that has to come first.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/nationalwar/NationalWarController.h"
#include "package/nationalwar/NationalWarTables.h"
#include "package/nationalwar/model/NationalWarModel.h"
#include "package/nationalwar/view/NationalWarCityView.h"
#include "package/nationalwar/view/NationalWarFlagTaskView.h"
#include "package/nationalwar/view/NationalWarGuideView.h"
#include "package/nationalwar/view/NationalWarLuckyTreasureView.h"
#include "package/nationalwar/view/NationalWarMapView.h"
#include "package/nationalwar/view/NationalWarNotices.h"
#include "package/nationalwar/view/NationalWarRankView.h"
#include "package/nationalwar/view/NationalWarShopView.h"
#include "package/nationalwar/view/NationalWarSuccView.h"
#include "package/nationalwar/view/NationalWarView.h"

void registerNationalWarFeature(ModuleDefine& modules) {
    // The controller and the views rely on these tables for seasons, city events and ranking
    // awards.
    modules.addTables(ConfigManager::getEventWarConfig, ConfigManager::getNationalWarConfig,
                      ConfigManager::getNationalWarRankAwardConfig);
    auto war = modules.addController<NationalWarController>(ModuleID::NationalWar);
    war.addFullScreen(UI::NationalWarView);
    war.addFullScreen(UI::NationalWarCityView);
    war.addFullScreen(UI::NationalWarLuckyTreasureView);
    war.addScreen(UI::NationalWarPlayerInfoView);
    war.addScreen(UI::NationalWarShopView);
    war.addScreen(UI::NationalWarMapView);
    war.addScreen(UI::NationalWarRankView);
    war.addScreen(UI::NationalWarFlagTaskView);
    war.addScreen(UI::NationalWarLogView);
    war.addScreen(UI::NationalWarSuccView);
    war.addScreen(UI::NationalWarStartView);
    // Notes come unasked while the player is on the map, so this one has no window style, lies at
    // the height of tips and counts as covering nothing.
    war.addScreen(UI::NationalWarNoteView, {.style = UIStyle::NONE, .order = UI_ORDER_TIP, .coversNothing = true});
    // The mask has an alpha of 0, so the screen that the guide explains stays visible without
    // being dimmed.
    war.addScreen(UI::NationalWarGuideView,
                  {.style = UIStyle::GUIDE, .order = UI_ORDER_GUIDE, .maskColor = {0, 0, 0, 0}, .coversNothing = true});
}
