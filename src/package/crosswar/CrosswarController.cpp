/*
 * Opens the cross-server menu by its screen id.
 */
#include "package/crosswar/CrosswarController.h"

#include "core/GameMode.h"
#include "package/crosswar/CrosswarScreens.h"

void CrosswarController::openUI() {
    Game().UI.openUI(UI::CrosswarView);
}
