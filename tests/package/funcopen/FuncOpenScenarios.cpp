/*
 * Opens UI::FuncOpenView without arguments, as a scenario of its own.
 */
#include "package/funcopen/FuncOpenScreens.h"
#include "support/Scenario.h"

SCENARIO(FuncOpenView) {
    Game().UI.openUI(UI::FuncOpenView);
}
