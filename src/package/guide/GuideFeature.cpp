/*
 * Makes the guide feature known to the program. It names the four tables that the feature reads,
 * creates the controller, and hands it seven screens, each with one of two masks over what lies
 * below.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/guide/GuideController.h"
#include "package/guide/GuideTables.h"
#include "package/guide/model/GuideModel.h"
#include "package/guide/view/AsideViews.h"
#include "package/guide/view/DaramView.h"
#include "package/guide/view/GuideShowView.h"
#include "package/guide/view/GuideTalkView.h"
#include "package/guide/view/GuideView.h"
#include "package/guide/view/TaskToggleView.h"

void registerGuideFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getGuideCfg, ConfigManager::getInsetCfg, ConfigManager::getDramaCfg,
                      ConfigManager::getAsideCfg);
    // The screens are added to the controller made here, so this line must come before them.
    auto guide = modules.addController<GuideController>(ModuleID::Guide);

    // All lie on the finger's layer, so that a scene which opens after it gets the taps.
    const auto masked = [](Color mask) {
        return ScreenOptions{
            .style = UIStyle::GUIDE, .order = UI_ORDER_GUIDE, .maskColor = mask, .coversNothing = true};
    };
    // The fourth number is the mask's alpha: 0 leaves the scene in full light, while 128 of 255
    // darkens it by about half behind the two talks.
    const ScreenOptions topmost = masked({0, 0, 0, 0}), dimming = masked({0, 0, 0, 128});
    guide.addScreen(UI::GuideView, topmost);
    guide.addScreen(UI::DaramView, dimming);
    guide.addScreen(UI::GuideTalkView, dimming);
    guide.addScreen(UI::GameStartDramaView, topmost);
    guide.addScreen(UI::GameDramaAside, topmost);
    guide.addScreen(UI::GuideShowView, topmost);
    guide.addScreen(UI::TaskToggleView, topmost);
}
