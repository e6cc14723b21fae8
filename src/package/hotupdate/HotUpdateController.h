#pragma once

#include "core/mvc/BaseController.h"

/// Drives the resource update from the login screen, and the extension packs once the player is in the game.
class HotUpdateController : public Controller<HotUpdateController> {
public:
    void init() override;

    /// `onNewest` runs only when the resources are up to date; an update ends in a restart.
    void checkHotUpdate(Callback<> onNewest);
    bool isUpdateFinish() const;
    /// Asks the web service where updates come from, and then checks the version.
    void requestUpdateUrl();
    /// The repair: after a confirmation, removes the writable folder and restarts.
    void cleanFilesAndRestart();
    /// Tells that a part of the update could not be written, and offers to try again.
    void openStorageNotice(Callback<> onRetry);

    void checkExtUpdate();
    /// Tells a seasoned player on a fresh installation why some pictures are still missing.
    void checkOldPlayerUseNewApp();

    /// The update address that a server last named. An empty one is ignored.
    void saveServerCdn(const std::string& address);
    std::string getServerCdn() const;

private:
    void addAllGlobalEventHandler() override;

    void startUpdate();
    void checkVersion();
    void finishUpdate();
    void diffFile();
    void askToDownload(std::int64_t byteCount);
    void startDownload();
    void saveDownload();
    void openRetryUI();

    Callback<> _completeCallBack;
    /// The player is asked at most once about a mobile network.
    bool _isAskDownload = false;
    bool _isUpdataFinish = false;
    /// The latest update began without a network, and with a notice that says so.
    bool _saysNoNetwork = false;
};
