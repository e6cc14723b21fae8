/*
 * Fetches one archive, unpacks it on a loader thread, stores a flag that it is done and restarts
 * the game. checkDownloadSmallZip starts the chain, and onEvent sends each result on to unpack,
 * retry or reportStorage. _downloader stands for the whole run, not just the transfer: the outcome
 * of the unpacking is delivered only while it lives, so stopDownload also silences an unpacking
 * under way.
 */
#include "package/hotupdate/DownloadSmallZipLogic.h"

#include "core/Config.h"
#include "core/GameMode.h"
#include "core/config/Wording.h"
#include "core/debug/ErrorReport.h"
#include "package/hotupdate/HotUpdateController.h"
#include "package/hotupdate/HotUpdateLogic.h"
#include "package/hotupdate/UpdateStore.h"
#include "package/login/LoginController.h"
#include "package/tips/TipsController.h"
#include "platform/device/DraftFile.h"
#include "platform/device/KeyValueStore.h"
#include "platform/device/Zip.h"
#include "platform/engine/LoaderPool.h"
#include "platform/net/Downloader.h"

namespace {

constexpr std::string_view kUnpackedKey = "isDownloadSmallZip";
constexpr auto kArchiveName = "packdiff.zip";
constexpr int kReadTimeout = 1800, kMaxSilentRetries = 4;
/// What the progress bar counts against.
constexpr std::int64_t kAssumedSize = 96 << 20;

}  // namespace

bool DownloadSmallZipLogic::getIsNeedDownload() {
    return Config::get().IsSmallPack && !KeyValueStore::get().getBoolForKey(kUnpackedKey);
}

void DownloadSmallZipLogic::updateIsDownloadFlag(bool isUnpacked) {
    KeyValueStore::get().setBoolForKey(kUnpackedKey, isUnpacked);
}

bool DownloadSmallZipLogic::checkDownloadSmallZip() {
    const bool isNeeded = getIsNeedDownload();
    addLogMsg(reworded(isNeeded ? "检查小包完毕，需要下载" : "检查小包完毕，不用下载"));
    if (isNeeded) startDownload();
    return isNeeded;
}

void DownloadSmallZipLogic::startDownload() {
    // Ends any earlier run first, so that two downloads do not write to the same temporary path.
    stopDownload();
    const std::string url = HotUpdateLogic::get().getUpdateUrl() + kArchiveName;
    _downloader = make<Downloader>();
    _downloader->registerScriptHandler(_downloader->whileAlive([this](const DownloadEvent& event) { onEvent(event); }));
    _downloader->setTimeoutForRead(kReadTimeout);
    _downloader->pushFile(UpdateStore::temporaryPath(kArchiveName), url);
    _downloader->start();
    addLogMsg(worded("开始下载 : {}", url));
}

void DownloadSmallZipLogic::stopDownload() {
    if (const Ref<Downloader> downloader = std::exchange(_downloader, {})) downloader->destroy();
}

void DownloadSmallZipLogic::onEvent(const DownloadEvent& event) {
    // The bar is fed an assumed total of 96 MiB, so 48 MiB received count as half, whatever the
    // archive's real size.
    if (event.status == DownloadEvent::Status::Progress)
        return LoginController::get().refreshUpdateProgress(0, 1, event.downloadedSize, kAssumedSize);
    addLogMsg(worded("下载完成 :{}", event.filename));
    // Looked at before the result, so that a storage failure leads to its own notice and uses up
    // none of the silent retries.
    if (event.storageFailed) return reportStorage();
    event.ret ? unpack(event.filename) : retry(reworded("保存失败，重新下载 "));
}

void DownloadSmallZipLogic::unpack(const std::string& archive) {
    LoginController::get().setProgressBarText(reworded("资源解压中..."));
    const std::filesystem::path folder = UpdateStore::installedFolder();
    const auto fault = std::make_shared<std::optional<std::string>>();
    const auto storageFailed = std::make_shared<bool>(false);
    // Runs off the main flow and may outlive a stopped run, so it captures copies and shared
    // pointers but not this. The two shared results carry its outcome to done.
    const auto work = [archive, folder, fault, storageFailed, unpacking = _unpacking] {
        const std::scoped_lock lock(*unpacking);
        // Failures are kept as values for done to act on. The archive is removed only after it has
        // been extracted in full.
        try {
            extractZip(archive, folder);
            std::filesystem::remove(archive);
        } catch (const StorageError&) {
            *storageFailed = true;
        } catch (const std::exception& error) {
            *fault = error.what();
        }
    };
    const auto done = [this, folder, fault, storageFailed] {
        if (*storageFailed) return reportStorage();
        LoginController::get().refreshUpdateProgress(1, 1, kAssumedSize, kAssumedSize);
        if (*fault) return retry(worded("解压失败 重新加入下载 {}", **fault));
        addLogMsg(worded("解压成功 :{}", folder.string()));
        downloadFinish();
    };
    // The downloader is still held here although its transfer is over, because done is tied to its
    // life.
    LoaderPool::get().enqueue(0, {work, _downloader->whileAlive(done)});
}

void DownloadSmallZipLogic::retry(std::string_view logLine) {
    stopDownload();
    addLogMsg(logLine);
    // Failures 1 to 4 start over silently. The fifth resets the count and asks the player, whose
    // retry then has four silent ones again.
    if (_failures++ < kMaxSilentRetries) return startDownload();
    _failures = 0;
    TipsController::get().openCustomTipsMessageView(reworded("很抱歉由于网络问题导致文件下载失败"),
                                                    detached([] { get().startDownload(); }),
                                                    {.okLabel = reworded("重试"), .isShowCancel = false});
}

void DownloadSmallZipLogic::reportStorage() {
    // No automatic retry here: the download starts again only through the callback given to the
    // notice.
    stopDownload();
    HotUpdateController::get().openStorageNotice(detached([] { get().startDownload(); }));
}

void DownloadSmallZipLogic::downloadFinish() {
    stopDownload();
    // Stored before the restart, or the next start would find the archive still needed and fetch
    // it again.
    updateIsDownloadFlag(true);
    restartGame();
}
