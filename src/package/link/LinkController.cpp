#include "package/link/LinkController.h"

void LinkController::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::LINK_OPEN_VIEW, [this](const LinkArgs& link) { openView(link); });
}

void LinkController::openView(const LinkArgs&) {}
