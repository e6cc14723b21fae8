#pragma once

#include "core/NotBuilt.h"
#include "core/mvc/BaseController.h"

/// Drives the resource update from the login screen, and the extension packs once the player is in the game.
class HotUpdateController : public Controller<HotUpdateController> {
public:
    /// `onNewest` runs only when the resources are up to date; an update ends in a restart.
    void checkHotUpdate(Callback<> onNewest) { notBuilt("hotupdate"), onNewest(); }
    bool isUpdateFinish() const { return !notBuilt<bool>("hotupdate"); }
    void checkExtUpdate() { notBuilt("hotupdate"); }
    void checkOldPlayerUseNewApp() { notBuilt("hotupdate"); }
    void cleanFilesAndRestart() { notBuiltOpener("hotupdate"); }
    void saveServerCdn(const std::string&) { notBuilt("hotupdate"); }
    std::string getServerCdn() const { return notBuilt<std::string>("hotupdate"); }
};
