#pragma once

#include "core/mvc/BaseController.h"
#include "package/link/LinkDefine.h"
#include "package/link/LinkEvents.h"

/// Sends the player to the place that a link id names: `LinkController::get().openView(LinkId::Summon)`.
class LinkController : public Controller<LinkController> {
public:
    /// Opens the link's target, or tells the player why not.
    void openView(const LinkArgs& link);
    void openView(int linkId) { openView(LinkArgs{linkId}); }
    /// Whether the feature that it leads to is still locked. With the flag, the player is told.
    bool isLocked(int linkId, bool tellsPlayer = false) const;

private:
    void addAllGlobalEventHandler() override;
};
