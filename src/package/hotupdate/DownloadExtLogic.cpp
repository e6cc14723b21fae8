/*
 * Brings in one pack per pass. checkDownload chooses the pack and queues its file list, timers
 * hand the queued targets to the downloader, and onFinished books what arrives. The list leads to
 * diffPack, which queues the changed files; the last file leads to completePass, and a failure
 * that retries do not cure to failPass. The state of a pass lives in _pass, which stays readable
 * after the end and is reset when the next check begins. Callbacks hang on _downloader or _pause,
 * so stopDownload ends them all by dropping both.
 */
#include "package/hotupdate/DownloadExtLogic.h"

#include "base/Log.h"
#include "base/Ranges.h"
#include "base/Text.h"
#include "core/Config.h"
#include "core/GameMode.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/funcopen/FuncOpenEvents.h"
#include "package/global/KingData.h"
#include "package/hotupdate/ExtTables.h"
#include "package/hotupdate/FileMd5Data.h"
#include "package/hotupdate/HotUpdateEvents.h"
#include "package/hotupdate/UpdateStore.h"
#include "package/hotupdate/VersionData.h"
#include "platform/net/Downloader.h"

namespace {

// The queue fills gradually, so that play does not suffer.
constexpr double kListInterval = 0.2, kFileInterval = 0.1;
constexpr double kFirstWaiterDelay = 0.1, kWaiterInterval = 1;
constexpr double kPauseAfterFailure = 30;
constexpr int kMaxRetries = 3;
/// A map with more tiles to a side is a damaged row.
constexpr int kMaxMapSide = 256;

bool arePacksOn() {
    return Config::get().IsExt;
}

}  // namespace

DownloadExtLogic& DownloadExtLogic::get() {
    // The cast gives null both for no service and for a different ExtensionPacks; in either case a
    // DownloadExtLogic is put in place.
    auto* logic = dynamic_cast<DownloadExtLogic*>(tryGet());
    return logic ? *logic : Context::current().emplace<ExtensionPacks, DownloadExtLogic>();
}

DownloadExtLogic::DownloadExtLogic() {
    setUpdateUrl(Config::get().UpdateUrl);
}

void DownloadExtLogic::checkDownload() {
    if (_downloader) return;
    // Drops the timer of a failed pass, so that a call from outside during the pause does not lead
    // to a second start.
    _pause = {};
    _pass = {};
    // A pack that the server does not offer must not hold up the others. Before an update, it offers none.
    const VersionData& versions = VersionData::get();
    const ConfigRow<ExtCfg> next = ExtRules::getNextPack(KingData::get().getLevel(), [&](const std::string& pack) {
        return hasExt(pack) || !versions.isExtOffered(pack);
    });
    // True when no pack is left for this level. It turns false for a pass and stays so if that
    // fails, until a later one succeeds or finds nothing to do.
    _isFinished = !next;
    if (!next) return;

    _pass.pack = next->name;
    enqueue(
        {getExtFileMapPath(next->name), toText(versions.getServerVersionInfo()->packageVersion), Entry::Kind::List});
    _downloader = make<Downloader>();
    _downloader->registerScriptHandler(_downloader->whileAlive([this](const DownloadEvent& event) {
        // Progress events are passed over, so the done size grows by whole files.
        if (event.status == DownloadEvent::Status::Finished) onFinished(event);
    }));
    _downloader->start();
    handOverEvery(kListInterval);
}

void DownloadExtLogic::enqueue(Entry entry) {
    // The list goes to a temporary path, because the installed one must keep describing the files
    // on the device until completePass replaces it.
    const std::string target = entry.kind == Entry::Kind::List ? UpdateStore::temporaryPath(entry.name)
                                                               : UpdateStore::installedPath(entry.name);
    // A target that is already missing is not queued twice; the first entry and its version stay.
    if (_pass.missing.emplace(target, std::move(entry)).second) _pass.queue.push_back(target);
}

// Needs a queue that is not empty, as the callback takes its front unchecked. The first target
// goes out after one interval, and each callback arms the next until the queue is empty: ten files
// at 0.1 seconds take about a second. The target is popped after fetch, which holds it by
// reference.
void DownloadExtLogic::handOverEvery(double interval) {
    const auto handOver = [this, interval] {
        fetch(_pass.queue.front());
        _pass.queue.pop_front();
        if (!_pass.queue.empty()) handOverEvery(interval);
    };
    performWithDelay(Game().getRunningScene(), _downloader->whileAlive(handOver), interval);
}

void DownloadExtLogic::fetch(const std::string& target) {
    // Only a plain file passes its version on as digest. That of a list is the package version,
    // and tiles carry the md5 of the row of their whole map.
    const Entry& entry = _pass.missing.at(target);
    _downloader->pushFile(target, UpdateStore::addressOf(_updateUrl, entry.name, entry.version),
                          entry.kind == Entry::Kind::File ? entry.version : "");
}

void DownloadExtLogic::onFinished(const DownloadEvent& event) {
    // The counter is compared before it rises: failures 1 to 3 fetch again and the fourth ends the
    // pass, so a target gets four tries.
    if (!event.ret)
        return _pass.missing.at(event.filename).retries++ < kMaxRetries ? fetch(event.filename) : failPass();

    // Taken out of the map before anything else, so an empty map means that all has arrived. A
    // list adds nothing to the arrived count or the sizes.
    const Entry entry = std::move(_pass.missing.extract(event.filename).mapped());
    logInfo("{}: {} arrived; {} before it, {} to come", _pass.pack, entry.name, _pass.arrived, _pass.missing.size());
    if (entry.kind == Entry::Kind::List) return diffPack(event.filename);

    ++_pass.arrived;
    _pass.doneSize += event.size;
    // Noted at once, so that if this pass fails later, the next findChanges leaves out the plain
    // files that did arrive.
    FileMd5Data::get().updateFileMd5(entry.name, _pass.pack, entry.version);
    fireGlobalEvent(Event::ExtDownloadUpdate);
    // A handler of the event above may have stopped the download, and a stopped pass must not be
    // completed.
    if (_downloader && _pass.missing.empty()) completePass();
}

// Turns the changed rows into targets. A map of 2 rows and 3 columns becomes six tiles, numbered
// from 1, but adds its size once. An unreadable list or an oversized map fails the pass.
void DownloadExtLogic::diffPack(const std::string& list) {
    const std::optional<FileList> changes = FileMd5Data::get().findChanges(list, _pass.pack);
    if (!changes) return failPass();
    for (const FileListRow& file : *changes) {
        _pass.allSize += file.size;
        if (!isTiledMap(file)) {
            enqueue({file.filename, file.md5, Entry::Kind::File});
            continue;
        }
        if (std::max(file.row, file.col) > kMaxMapSide) return failPass();
        for (int i = 1; i <= file.row; ++i)
            for (int j = 1; j <= file.col; ++j) enqueue({getTileName(file, i, j), file.md5, Entry::Kind::Tile});
    }
    // The list has already left the map, so an empty one means that nothing changed and the pack
    // is complete without a download.
    _pass.missing.empty() ? completePass() : handOverEvery(kFileInterval);
}

void DownloadExtLogic::completePass() {
    // In this order, so that a pack which is recorded always has its list.
    if (!FileMd5Data::get().installList(_pass.pack) || !VersionData::get().saveExtVersion(_pass.pack))
        return failPass();
    wakeWaiters(_pass.pack);
    // Stopped before the events go out, since checkDownload ignores calls while a downloader
    // exists. A handler can thus start the next pack, which this method does not do itself.
    stopDownload();
    _isFinished = true;
    // Read before the first event, because a handler that calls checkDownload resets _pass.
    const bool fetchedFiles = _pass.arrived > 0;
    fireGlobalEvent(Event::ExtDownloadFinish);
    if (fetchedFiles) fireGlobalEvent(Event::Update_Func_Info, {.updateList = {Func_ID_DownloadGift}});
}

void DownloadExtLogic::failPass() {
    logInfo("{} could not be fetched, and is tried again later", _pass.pack);
    stopDownload();
    // Created after stopDownload, which clears _pause. The waiters stay filed for the next try.
    _pause = make<Object>();
    performWithDelay(Game().getRunningScene(), _pause->whileAlive([this] { checkDownload(); }), kPauseAfterFailure);
}

void DownloadExtLogic::stopDownload() {
    _pause = {};
    // The member is emptied first and the local reference keeps the downloader alive until destroy
    // returns. A waiting retry is cancelled as well.
    if (const Ref<Downloader> downloader = std::exchange(_downloader, {})) downloader->destroy();
}

void DownloadExtLogic::downloadExt(const std::string& pack) {
    if (!arePacksOn()) return;
    VersionData& versions = VersionData::get();
    versions.loadVersion();
    // Version and digests go together; with the digests left, findChanges would take the pack's
    // files as present. The check then picks the first due pack in table order, which may be
    // another one.
    if (versions.isExtInstalled(pack)) {
        versions.forgetExt(pack);
        FileMd5Data::get().removeExtInfo(pack);
    }
    checkDownload();
}

void DownloadExtLogic::downloadExtByEffectId(const std::string& animationId) {
    if (!arePacksOn()) return;
    if (const auto pack = ExtRules::getPackOfAnimation(animationId)) downloadExt(*pack);
}

bool DownloadExtLogic::hasExt(const std::string& pack) const {
    const VersionData& versions = VersionData::get();
    // Without packs everything counts as present; otherwise an outdated pack counts as absent.
    return !arePacksOn() || (versions.isExtInstalled(pack) && !versions.isExtOutdated(pack));
}

bool DownloadExtLogic::hasExtEffect(const std::string& animationId) const {
    if (!arePacksOn()) return true;
    const auto pack = ExtRules::getPackOfAnimation(animationId);
    // An animation that no pack lists counts as present, an empty id as absent.
    return !animationId.empty() && (!pack || hasExt(*pack));
}

bool DownloadExtLogic::isAllExtNotDownload() const {
    return arePacksOn() && !ConfigManager::getExtCfg().findIf(
                               [](const ExtCfg& pack) { return VersionData::get().isExtInstalled(pack.name); });
}

bool DownloadExtLogic::isDownloadFinish() const {
    return _isFinished || !arePacksOn();
}

void DownloadExtLogic::addDownloadCallbackFun(const std::string& pack, Callback<> arrived, const Object* waiter) {
    if (!arePacksOn()) return;
    // Replaces an earlier entry, so a waiter is called once per pack. The pointer serves only as a
    // key and is not dereferenced.
    removeDownloadCallback(pack, waiter);
    _waiters[pack].push_back({waiter, std::move(arrived)});
}

void DownloadExtLogic::removeDownloadCallback(const std::string& pack, const Object* waiter) {
    if (auto* waiters = findValue(_waiters, pack))
        std::erase_if(*waiters, [waiter](const Waiter& filed) { return filed.key == waiter; });
}

void DownloadExtLogic::wakeWaiters(const std::string& pack) {
    double delay = kFirstWaiterDelay;
    // The list is emptied before the calls are scheduled. They are spread out to 0.1, 1.1, 2.1
    // seconds and so on, so that waiters do not all react in one frame.
    for (const Waiter& waiter : std::exchange(_waiters[pack], {})) {
        performWithDelay(Game().getRunningScene(), waiter.arrived, delay);
        delay += kWaiterInterval;
    }
}
