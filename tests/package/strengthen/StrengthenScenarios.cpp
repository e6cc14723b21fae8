/*
 * Puts the strengthening guide on the screen, at its default page or at one chosen through
 * openGuide. Scenarios for a view behind a page let the page settle first, so that btn_look is
 * there to be tapped.
 */
#include "package/strengthen/StrengthenController.h"
#include "package/strengthen/StrengthenScreens.h"
#include "package/strengthen/StrengthenTables.h"
#include "support/Scenario.h"

namespace {

void openGuide(StrengType page) {
    StrengthenController::get().openStrongthenView(static_cast<int>(page));
}

}  // namespace

SCENARIO(StrengthenView) {
    StrengthenController::get().openStrongthenView();
}

SCENARIO(RecommendFormatView) {
    openGuide(StrengType::recommendFormat);
    game.settle();
    game.tap("btn_look");
}

SCENARIO(ToBeStrengthenView) {
    openGuide(StrengType::streng);
}

SCENARIO(GetResourceView) {
    openGuide(StrengType::resource);
    game.settle();
    game.tap("btn_look");
}

SCENARIO(QAView) {
    openGuide(StrengType::qaview);
    game.settle();
    game.tap("btn_look");
}
