/*
 * Makes the adventure known to the module system: first its config tables, then its controller,
 * and through the controller's handle the screens that AdventureController and the views open by
 * name.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/adventure/AdventureController.h"
#include "package/adventure/AdventureTables.h"
#include "package/adventure/model/AdventureModel.h"
#include "package/adventure/view/AdventureAwardViews.h"
#include "package/adventure/view/AdventureChooseHeroView.h"
#include "package/adventure/view/AdventureFightViews.h"
#include "package/adventure/view/AdventureGodView.h"
#include "package/adventure/view/AdventureMorraView.h"
#include "package/adventure/view/AdventureQuestionViews.h"
#include "package/adventure/view/AdventureShopViews.h"
#include "package/adventure/view/AdventureView.h"

void registerAdventureFeature(ModuleDefine& modules) {
    // These are the five tables declared in AdventureTables.h; another one declared there needs
    // its getter in this list as well.
    modules.addTables(ConfigManager::getExploreCfg, ConfigManager::getAdventureFloorCfg,
                      ConfigManager::getAdventureAnswerCfg, ConfigManager::getAdventureEventAwardCfg,
                      ConfigManager::getAdventureTargetAwardCfg);
    auto adventure = modules.addController<AdventureController>(ModuleID::Adventure);
    // Only the hub and the floor are registered as full screens; the rest are added as ordinary
    // ones.
    adventure.addFullScreen(UI::AdventureView);
    adventure.addFullScreen(UI::AdventureGodView);
    // Four screens set touchClose: the hero choice, the challenge, the attributes and the floor's
    // awards. The others keep the default options, among them the quiz, the dialog and the game of
    // morra.
    adventure.addScreen(UI::AdventureChooseHeroView, {.touchClose = true});
    adventure.addScreen(UI::AdventureChallengeView, {.touchClose = true});
    adventure.addScreen(UI::AdventureAnswerStartView);
    adventure.addScreen(UI::AdventureAnswerView);
    adventure.addScreen(UI::AdventureDialogView);
    adventure.addScreen(UI::AdventureMysteryEventView);
    adventure.addScreen(UI::AdventureMorraView);
    adventure.addScreen(UI::AdventureBoxView);
    adventure.addScreen(UI::AdventureShopView);
    adventure.addScreen(UI::AdventureMysteryShopView);
    adventure.addScreen(UI::AdventureRecoverHpView);
    adventure.addScreen(UI::AdventureKillGuardView);
    adventure.addScreen(UI::AdventureTargetAwardView);
    adventure.addScreen(UI::AdventureAttrView, {.touchClose = true});
    adventure.addScreen(UI::AdventureResultView, {.touchClose = true});
}
