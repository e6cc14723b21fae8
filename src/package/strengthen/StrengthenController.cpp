/*
 * Opens the guide at a tab, and closes it when a link leads away from it.
 */
#include "package/strengthen/StrengthenController.h"

#include "core/GameMode.h"
#include "package/link/LinkController.h"
#include "package/strengthen/StrengthenScreens.h"

void StrengthenController::openStrongthenView(std::optional<int> tabIndex) {
    Game().UI.openUI(UI::StrengthenView, {.tabIndex = tabIndex ? TabKey(*tabIndex) : TabKey()});
}

void StrengthenController::leaveFor(const LinkArgs& link) {
    if (!LinkController::get().isLocked(link.linkId)) Game().UI.closeUI(UI::StrengthenView);
    // Runs for a locked link too, with the guide still open.
    LinkController::get().openView(link);
}
