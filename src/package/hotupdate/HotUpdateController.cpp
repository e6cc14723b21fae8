/*
 * Takes the resource update from one step to the next, each begun by the answer to the one before:
 * check the version, compare the file lists, ask about a mobile network, download, save the
 * record, restart. When the resources are already newest, the chain ends early and runs the stored
 * callback instead. A failure leads to a notice whose button re-enters the chain or starts the
 * repair. The network and file work lies in HotUpdateLogic and the records in VersionData; this
 * class decides only what comes next and what the player is told.
 */
#include "package/hotupdate/HotUpdateController.h"

#include "core/Config.h"
#include "core/GameMode.h"
#include "core/config/Wording.h"
#include "core/debug/ErrorReport.h"
#include "core/timer/TimerManager.h"
#include "package/common/CommonTexts.h"
#include "package/global/KingData.h"
#include "package/hotupdate/DownloadExtLogic.h"
#include "package/hotupdate/DownloadSmallZipLogic.h"
#include "package/hotupdate/FileMd5Data.h"
#include "package/hotupdate/HotUpdateEvents.h"
#include "package/hotupdate/HotUpdateLogic.h"
#include "package/hotupdate/UpdateStore.h"
#include "package/hotupdate/VersionData.h"
#include "package/login/LoginController.h"
#include "package/login/model/LoginModel.h"
#include "package/sdk/Sdk.h"
#include "package/sdk/SdkUser.h"
#include "package/sdk/SdkUtil.h"
#include "package/tips/TipsController.h"
#include "package/tips/TipsScreens.h"
#include "package/web/WebUtil.h"
#include "platform/device/FileUtils.h"
#include "platform/device/KeyValueStore.h"
#include "platform/engine/Director.h"

namespace {

constexpr TextId kNoNetwork{58091}, kAskMobileDownload{58092}, kPacksAreComing{58093}, kUnderstood{58094};
constexpr TextId kUpdateFailed{58095}, kCannotRemove{58096}, kAskToWipe{58097};
constexpr TextId kNoVersion{945001}, kTryAgain{945002}, kCannotStore{945003};

constexpr std::string_view kServerCdnKey = "SERVERCDNKEY";
/// Lets the dialog or the answer that led to a step finish first.
constexpr double kStepDelay = 0.01;
constexpr int kSeasonedLevel = 25;
constexpr double kPackNoticeDelay = 5;
constexpr double kMebibyte = 1 << 20;

void showNotice(std::string message, Callback<> onOk = {}, std::string okLabel = {}) {
    TipsController::get().openCustomTipsMessageView(std::move(message), std::move(onOk),
                                                    {.okLabel = std::move(okLabel), .isShowCancel = false});
}

// HotUpdateLogic ignores a version check while a step of it still runs, so a fresh start has to
// stop the old step first.
void stopAllDownloads() {
    HotUpdateLogic::get().stopDownload();
    DownloadExtLogic::get().stopDownload();
    DownloadSmallZipLogic::get().stopDownload();
}

// The downloads stop first, so that none goes on writing into the folder that is being removed.
// The restart comes only after a complete removal; otherwise a notice names the folder.
void wipeAndRestart() {
    stopAllDownloads();
    DownloadSmallZipLogic::updateIsDownloadFlag(false);  // first, in case the removal is cut short
    if (UpdateStore::wipe()) return restartGame();
    showNotice(lang(kCannotRemove, FileUtils::get().getWritablePath().string()));
}

}  // namespace

void HotUpdateController::init() {
    BaseController::init();
    VersionData::get().loadVersion();
    DownloadExtLogic::get();
    guard([] { Config::get().applyConfigHot(); });  // a bad one must not block the update that mends it
}

void HotUpdateController::addAllGlobalEventHandler() {
    // Each finished pack leads to another check, so outstanding packs can follow one another.
    addGlobalEventHandler(Event::ExtDownloadFinish, &HotUpdateController::checkExtUpdate);
}

bool HotUpdateController::isUpdateFinish() const {
    // With updates switched off in the configuration nothing has to run, so this holds from the
    // start.
    return !Config::get().IsUpdate || _isUpdataFinish;
}

void HotUpdateController::checkHotUpdate(Callback<> onNewest) {
    addLogMsg(reworded("检查更新"));
    // The comparison in diffFile reads these lists, so they must be in memory before the chain
    // begins.
    FileMd5Data::get().loadDBFileMap();
    // Kept in a field because retries may pass through startUpdate several times before
    // finishUpdate can run it.
    _completeCallBack = std::move(onNewest);
    startUpdate();
}

void HotUpdateController::startUpdate() {
    // Read anew at each attempt. Without a network the check still goes ahead behind the notice,
    // and the flag keeps its failure from putting a second notice over the first.
    _saysNoNetwork = !SdkUtil::getNetWorkState();
    if (_saysNoNetwork) showNotice(lang(kNoNetwork), detached([] { Director::get().end(); }));
    addLogMsg(reworded("开始热更新"));
    stopAllDownloads();
    checkVersion();
}

void HotUpdateController::requestUpdateUrl() {
    addLogMsg(reworded("请求热更新地址"));
    WebUtil::requestUpdate(whileAlive([this](bool worked) {
        if (!worked) return;
        WebUtil::uploadLoginStep(LOGIN_STEP_UPDATE_URL);
        checkVersion();
    }));
}

void HotUpdateController::checkVersion() {
    // When the small package has its zip to fetch, that download takes over and the version check
    // does not start.
    if (Config::get().IsSmallPack && DownloadSmallZipLogic::get().checkDownloadSmallZip()) return;
    addLogMsg(reworded("对比热更新版本"));
    HotUpdateLogic::get().checkVersion(whileAlive([this](bool worked, bool isNewest) {
        if (!worked) {
            addLogMsg(reworded("对比文件失败"));
            // The notice that there is no network may still be up.
            if (!_saysNoNetwork || !Game().UI.getIsOpenUI(UI::TipsMessageView))
                showNotice(lang(kNoVersion), whileAlive([this] { startUpdate(); }), lang(kTryAgain));
            return;
        }
        WebUtil::uploadLoginStep(LOGIN_STEP_UPDATE_VERSION);
        addLogMsg(reworded(isNewest ? "没有最新文件，结束更新" : "开始对比文件"));
        isNewest ? finishUpdate() : diffFile();
    }));
}

void HotUpdateController::finishUpdate() {
    // Set before the callback, so that whatever it starts already sees isUpdateFinish as true.
    _isUpdataFinish = true;
    _completeCallBack();
}

void HotUpdateController::diffFile() {
    addLogMsg(reworded("对比热更新文件"));
    // Nothing means that a list could not be fetched or used. A diff without files still goes on:
    // startDownload then reports success at once, and the new version gets saved.
    HotUpdateLogic::get().diffAllFile(whileAlive(
        [this](std::optional<HotUpdateProgress> work) { work ? askToDownload(work->byteCount) : openRetryUI(); }));
}

void HotUpdateController::askToDownload(std::int64_t byteCount) {
    // Shared by the direct path and the button of the notice. Once it has run, later attempts in
    // this run go ahead without asking.
    const Callback<> download = whileAlive([this] {
        _isAskDownload = true;
        performWithDelay(Game().getRunningScene(), whileAlive([this] { startDownload(); }), kStepDelay);
    });
    if (_isAskDownload || SdkUtil::isWifiEnabled()) return download();
    // The size is shown in mebibytes with two decimals: 5242880 bytes appear as 5.00.
    showNotice(lang(kAskMobileDownload, fmt::format("{:.2f}", static_cast<double>(byteCount) / kMebibyte)), download);
}

void HotUpdateController::startDownload() {
    addLogMsg(reworded("开始下载"));
    const auto done = [this](const std::vector<std::string>& failed) {
        // One file left over is enough to withhold the new version record, which must describe a
        // complete set.
        if (!failed.empty()) return openRetryUI();
        WebUtil::uploadLoginStep(LOGIN_STEP_UPDATE_DOWNLOAD);
        saveDownload();
    };
    // Uses nothing of this controller, hence detached below, while `done` needs the controller
    // alive.
    const auto show = [](const HotUpdateProgress& now) {
        LoginController::get().refreshUpdateProgress(now.filesDone, now.fileCount, now.bytesDone, now.byteCount);
    };
    HotUpdateLogic::get().startDownload(whileAlive(done), detached(show));
}

void HotUpdateController::saveDownload() {
    addLogMsg(reworded("保存下载文件"));
    const auto saveAndRestart = [this] {
        WebUtil::uploadLoginStep(LOGIN_STEP_UPDATE);
        // The record is written only now that every file has arrived. A run cut short earlier
        // keeps the old version, so the next check finds the update again and the diff leaves out
        // what was already recorded. If this write fails, the button repeats the save alone and
        // fetches no file again.
        if (!VersionData::get().saveAllVersion()) return openStorageNotice(whileAlive([this] { saveDownload(); }));
        if (Sdk::isIos()) SdkUser::switchAccount();
        restartGame();
    };
    performWithDelay(Game().getRunningScene(), whileAlive(saveAndRestart), kStepDelay);
}

void HotUpdateController::openStorageNotice(Callback<> onRetry) {
    showNotice(lang(kCannotStore, FileUtils::get().getWritablePath().string()), std::move(onRetry), lang(kTryAgain));
}

void HotUpdateController::openRetryUI() {
    // No repair: nothing is damaged, and what has arrived is still good.
    if (HotUpdateLogic::get().hasStorageFailed()) return openStorageNotice(whileAlive([this] { startUpdate(); }));
    // Confirming does not wipe yet: cleanFilesAndRestart asks once more.
    showNotice(lang(kUpdateFailed), whileAlive([this] { cleanFilesAndRestart(); }), lang(CommonText::kConfirm));
}

void HotUpdateController::cleanFilesAndRestart() {
    TipsController::get().openCustomTipsMessageView(lang(kAskToWipe), detached(&wipeAndRestart));
}

void HotUpdateController::checkExtUpdate() {
    if (Config::get().IsExt) DownloadExtLogic::get().checkDownload();
}

void HotUpdateController::checkOldPlayerUseNewApp() {
    // Both conditions must hold: level 24 is too low, and a single downloaded pack keeps the
    // notice away.
    if (KingData::get().getLevel() < kSeasonedLevel || !DownloadExtLogic::get().isAllExtNotDownload()) return;
    const auto notify = [] {
        // Looked up when the timer fires, not when it is set, as the player may have lost the
        // connection in those five seconds.
        if (LoginController::get().getModel().connected) showNotice(lang(kPacksAreComing), {}, lang(kUnderstood));
    };
    TimerManager::get().delayToTime(detached(notify), kPackNoticeDelay);
}

void HotUpdateController::saveServerCdn(const std::string& address) {
    if (!address.empty()) KeyValueStore::get().setStringForKey(kServerCdnKey, address);
}

std::string HotUpdateController::getServerCdn() const {
    return KeyValueStore::get().getStringForKey(kServerCdnKey);
}
