/*
 * Registers the city with the module system: its decoration table, its controller and its one
 * screen, which lies in the scene's order, is flagged to stay alive and brings the city's music.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/maincity/MainCityController.h"
#include "package/maincity/MainCityScreens.h"
#include "package/maincity/MainCityTables.h"
#include "package/maincity/view/MainCityView.h"

namespace {

constexpr AudioId kCityMusic{1003};
/// Any other screen's music goes before the city's.
constexpr int kCityMusicOrder = 1000;

}  // namespace

void registerMainCityFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getMainCityData);
    // The screen is added through what this returns, so the controller is registered first.
    auto city = modules.addController<MainCityController>(ModuleID::MainCity);
    city.addScreen(UI::MainCityView, {.style = UIStyle::NONE,
                                      .order = UI_ORDER_SCENE,
                                      .allwayAlive = true,
                                      .music = ScreenMusic{kCityMusicOrder, {kCityMusic}},
                                      .coversNothing = true});
}
