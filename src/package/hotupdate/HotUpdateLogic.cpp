/*
 * Runs the version check, the list comparison and the download as asynchronous steps, each held in
 * `_step`, whose destruction also ends its callbacks. The check stores the server's record, which
 * the diff needs; the diff fills `_list` with the files to fetch, and the download empties it
 * again. A file that arrives is recorded in FileMd5Data at once, so an interrupted download loses
 * little. One that keeps failing moves to `_failed` and gets another pass, while a storage failure
 * ends the download straight away.
 */
#include "package/hotupdate/HotUpdateLogic.h"

#include "base/Ranges.h"
#include "base/Text.h"
#include "core/Config.h"
#include "core/GameMode.h"
#include "core/config/Wording.h"
#include "core/debug/ErrorReport.h"
#include "package/hotupdate/FileMd5Data.h"
#include "package/hotupdate/UpdateStore.h"
#include "package/hotupdate/VersionData.h"
#include "package/login/LoginScreens.h"
#include "platform/device/KeyValueStore.h"
#include "platform/net/Downloader.h"

namespace {

constexpr int kMaxVersionRetries = 3, kMaxFileRetries = 3, kMaxFurtherPasses = 3;
constexpr int kMaxCacheBuster = 65536;
constexpr double kHandOverDelay = 0.1;

/// The main list, and those of the installed packs that have changed. Other packs come once the game is entered.
std::vector<std::string> listsToCompare() {
    const VersionData& versions = VersionData::get();
    // With local packs a at 3 and b at 5, and a server that offers a at 4 and b at 5, the result
    // is the main list and a.
    std::vector<std::string> packs{""};
    if (const std::optional<VersionInfo>& local = versions.getVersionInfo())
        for (const auto& [pack, version] : local->extList)
            if (versions.isExtOutdated(pack)) packs.push_back(pack);
    return packs;
}

}  // namespace

HotUpdateLogic::HotUpdateLogic() {
    setUpdateUrl(Config::get().UpdateUrl);
}

void HotUpdateLogic::checkVersion(VersionDone done) {
    if (isRunning()) return;
    _step = make<Object>();
    // The version is not known yet, so a random number keeps caches from answering. Lists and
    // files use the package version and their digest instead.
    const std::string url = UpdateStore::addressOf(_updateUrl, VersionData::getVersionPath(),
                                                   toText(Random::get().between(1, kMaxCacheBuster)));
    addLogMsg(worded("对比文件，热更新地址：{}", url));
    Game().UI.openUI(UI::DisconnectView);
    HttpClient::get().send({.url = url},
                           _step->whileAlive([this, done](const HttpResponse& answer) { onVersion(answer, done); }));
}

void HotUpdateLogic::onVersion(const HttpResponse& response, const VersionDone& done) {
    // Has to come first: checkVersion returns at once while a step is held, so the retry below
    // would be lost.
    pauseDownload();
    const std::optional<VersionInfo> record =
        response.ok() ? VersionInfo::read(Json::tryParse(response.body).value_or(Json())) : std::nullopt;
    // The first check can send four requests, one and three retries. The count is not reset, so
    // later checks in the same run have only what is left of it.
    if (!record && _versionRetries < kMaxVersionRetries) {
        ++_versionRetries;
        return checkVersion(done);
    }
    Game().UI.closeUI(UI::DisconnectView);
    if (!record) return done(false, false);

    VersionData& versions = VersionData::get();
    versions.setServerVersionInfo(*record);
    versions.loadVersion();
    done(true, versions.checkIsNewest());
}

void HotUpdateLogic::diffAllFile(DiffDone done) {
    const std::optional<VersionInfo>& server = VersionData::get().getServerVersionInfo();
    require(server, "checkVersion before");
    require(!isRunning(), "the update is running");
    _list.clear();
    _progress = {};
    _storageFailed = false;

    const auto downloader = make<Downloader>();
    std::map<std::string, std::string> awaited;  // the pack of each target
    for (const std::string& pack : listsToCompare()) {
        // Lands in the temporary folder, so the local list it is compared with stays untouched.
        const std::string name = FileMd5Data::listNameOf(pack), target = UpdateStore::temporaryPath(name);
        awaited[target] = pack;
        downloader->pushFile(target, UpdateStore::addressOf(_updateUrl, name, toText(server->packageVersion)));
    }
    // The callback keeps its own copy of `awaited` and strikes out each list that arrives. The
    // first failure or the last list ends the step, so `done` runs once; destroying the downloader
    // silences the lists still under way.
    downloader->registerScriptHandler(downloader->whileAlive([this, done, awaited](const DownloadEvent& event) mutable {
        if (event.status != DownloadEvent::Status::Finished) return;
        const bool worked = takeList(event, awaited.at(event.filename));
        awaited.erase(event.filename);
        if (worked && !awaited.empty()) return;
        pauseDownload();
        countList();
        done(worked ? std::optional(_progress) : std::nullopt);
    }));
    _step = downloader;
    downloader->start();
}

bool HotUpdateLogic::takeList(const DownloadEvent& event, const std::string& pack) {
    _storageFailed = event.storageFailed;
    const auto changes = event.ret ? FileMd5Data::get().findChanges(event.filename, pack) : std::nullopt;
    if (!changes) return false;
    for (const FileListRow& file : *changes) {
        if (!pack.empty() && isTiledMap(file)) continue;  // not a file: the pack's own download fetches its tiles
        const std::string target = UpdateStore::installedPath(file.filename);
        // The main list wins whatever the order of arrival: its row replaces one from a pack,
        // while a pack only fills a target that is still free.
        if (pack.empty() || !_list.contains(target)) _list[target] = {file, pack};
    }
    return true;
}

void HotUpdateLogic::countList() {
    // Starts afresh from what `_list` holds now, with nothing done. After a pass of 10 files with
    // 2 failures, the next pass counts to 2.
    _progress = {.fileCount = static_cast<int>(_list.size()),
                 .byteCount = sumOf(_list, [](const auto& entry) { return entry.second.file.size; })};
}

void HotUpdateLogic::startDownload(DownloadDone done, Progress progress, bool keepCounts) {
    require(!isRunning(), "the update is running");
    if (_list.empty()) return done({});
    if (!keepCounts) {
        _progress.filesDone = 0;
        // A fresh start takes up the failed files again; a resumed one leaves them for endPass.
        _list.merge(std::exchange(_failed, {}));
    }
    _progress.bytesDone = 0;
    _storageFailed = false;

    _step = make<Downloader>();
    Downloader& downloader = *_step.as<Downloader>();
    downloader.registerScriptHandler(downloader.whileAlive([=, this, &downloader](const DownloadEvent& event) {
        // The file is settled before the progress is shown, so the figures include it. The
        // progress callback may itself stop the update, hence the look at the downloader before
        // going on.
        if (event.status == DownloadEvent::Status::Finished) onFileFinished(downloader, event);
        guard([&] { progress(_progress); });
        if (downloader.isDestroyed()) return;
        if (_storageFailed) return endDownload(done);  // the next file would fare no better
        if (_list.empty()) endPass(done, progress);
    }));
    const auto handOver = [this, &downloader] {
        for (const auto& [target, entry] : _list) fetch(downloader, target, entry);
        downloader.start();
    };
    // Bound to the downloader, so a stop within the delay also cancels the hand-over.
    performWithDelay(Game().getRunningScene(), downloader.whileAlive(handOver), kHandOverDelay);
}

void HotUpdateLogic::fetch(Downloader& downloader, const std::string& target, const Entry& entry) const {
    const FileListRow& file = entry.file;
    // The digest serves twice: in the address, where a changed file gets a new one past the
    // caches, and as the digest handed to the downloader.
    downloader.pushFile(target, UpdateStore::addressOf(_updateUrl, file.filename, file.md5), file.md5);
}

void HotUpdateLogic::onFileFinished(Downloader& downloader, const DownloadEvent& event) {
    Entry* entry = findValue(_list, event.filename);
    if (!entry) return;
    // A file counts as done only when its row is on disk too; otherwise the next run would not
    // know of it.
    const bool isRecorded = event.ret && guard([&] { FileMd5Data::get().recordArrival(entry->file, entry->extName); });
    if (isRecorded) {
        ++_progress.filesDone;
        _progress.bytesDone += entry->file.size;
        _list.erase(event.filename);
        return;
    }
    addLogMsg(worded("热更新下载文件出错 {}", entry->file.filename));
    // Reached with `ret` set only if the file came but could not be recorded, which is a storage
    // failure too. The entry stays in `_list`, so endDownload reports it.
    _storageFailed = event.ret || event.storageFailed;
    if (_storageFailed) return;
    // The count stays with the entry from pass to pass. A file that always fails is fetched four
    // times in the first pass and once in each of up to three further ones, seven times in all.
    if (entry->retryTime < kMaxFileRetries) {
        ++entry->retryTime;
        fetch(downloader, event.filename, *entry);
    } else {
        _failed.insert(_list.extract(event.filename));
    }
}

void HotUpdateLogic::endPass(const DownloadDone& done, const Progress& progress) {
    pauseDownload();
    _list = std::exchange(_failed, {});
    countList();
    if (!_list.empty() && _furtherPasses < kMaxFurtherPasses) {
        ++_furtherPasses;
        return startDownload(done, progress);
    }
    endDownload(done);
}

void HotUpdateLogic::endDownload(const DownloadDone& done) {
    pauseDownload();
    // Whatever is left in either map was not fetched, and its names are the result; an empty
    // result means success.
    _list.merge(std::exchange(_failed, {}));
    FileMd5Data::get().closeLists();
    done(mapped(_list, [](const auto& entry) { return entry.second.file.filename; }));
}

void HotUpdateLogic::pauseDownload() {
    // The field is emptied before the step is destroyed, so isRunning is already false during the
    // destruction.
    if (const Ref<Object> step = std::exchange(_step, {})) step->destroy();
}

void HotUpdateLogic::stopDownload() {
    // A version check may have opened this view, and its answer will no longer come to close it.
    // Unlike pauseDownload, this also drops the work that is left.
    Game().UI.closeUI(UI::DisconnectView);
    pauseDownload();
    FileMd5Data::get().closeLists();
    _list.clear();
    _failed.clear();
    _progress = {};
}

bool HotUpdateLogic::isSecondaryUpdate() const {
    return KeyValueStore::get().getBoolForKey(DB_KEY_SECONDARY_UPDATE);
}

void HotUpdateLogic::setSecondaryUpdate(bool flag) {
    KeyValueStore::get().setBoolForKey(DB_KEY_SECONDARY_UPDATE, flag);
}
