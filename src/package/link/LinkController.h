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
    /// For a way that must wait until the closing screens are gone. A return to the login screen cancels it.
    void goNextFrame(Callback<> go);

private:
    void addAllGlobalEventHandler() override;
    void backLogin() override;

    Ref<Object> _pendingWays = make<Object>();
};
