/*
 * Knows the digest of each listed file, in memory by pack and on disk as one list database per
 * pack, where an empty pack name means the main list. loadDBFileMap fills the memory from disk,
 * findChanges compares a server list with it, and updates then enter either file by file through
 * recordArrival or as a whole list through installList. Open databases are kept in _openLists, and
 * a list must be closed there before its file is replaced.
 */
#include "package/hotupdate/FileMd5Data.h"

#include "base/Log.h"
#include "base/Ranges.h"
#include "package/hotupdate/ExtTables.h"
#include "package/hotupdate/UpdateStore.h"
#include "package/hotupdate/VersionData.h"
#include "platform/device/FileUtils.h"

namespace fs = std::filesystem;

namespace {

fs::path localListOf(const std::string& pack) {
    return UpdateStore::installedPath(FileMd5Data::listNameOf(pack));
}

// Turns a read error into an empty result, so callers can treat a damaged list like an absent one.
std::optional<FileList> tryRead(const fs::path& list) {
    try {
        return readFileList(list);
    } catch (const Error& error) {
        logWarn("read db error : {} ({})", list.string(), error.what());
        return std::nullopt;
    }
}

}  // namespace

std::string FileMd5Data::listNameOf(const std::string& pack) {
    return pack.empty() ? std::string(kMainFileListName) : getExtFileMapPath(pack);
}

void FileMd5Data::loadDBFileMap() {
    if (std::exchange(_isLoaded, true)) return;
    const auto loadOrRestore = [this](const std::string& pack) {
        if (loadList(pack)) return true;
        // The unusable list goes first, along with its journals, so that the packaged copy starts
        // clean.
        removeList(pack);
        return FileUtils::get().copyPackagedFile(listNameOf(pack), localListOf(pack)) && loadList(pack);
    };
    if (!loadOrRestore({})) {
        logWarn("there is no packaged file list: an update will fetch every file");
        // An empty list still gives recordArrival a database to write to. With no digests held,
        // findChanges returns every row.
        writeFileList(localListOf({}), {});
    }

    VersionData& versions = VersionData::get();
    for (const ExtCfg& pack : ConfigManager::getExtCfg().rows()) {
        // For a pack not recorded as installed, a list is used if there is one, but none is
        // restored. An installed pack whose list cannot be restored is forgotten, and so becomes
        // due for download again.
        if (!versions.isExtInstalled(pack.name))
            loadList(pack.name);
        else if (!loadOrRestore(pack.name))
            versions.forgetExt(pack.name);
    }
}

bool FileMd5Data::loadList(const std::string& pack) {
    const fs::path path = localListOf(pack);
    std::error_code error;
    std::optional<FileList> rows = fs::exists(path, error) ? tryRead(path) : std::nullopt;
    // Nothing in _digests is touched until the list has been read in full.
    if (!rows) return false;
    Digests& digests = _digests[pack];
    digests.reserve(rows->size());
    for (FileListRow& row : *rows) digests[std::move(row.filename)] = std::move(row.md5);
    return true;
}

const std::string* FileMd5Data::getFileMd5(const std::string& filename, const std::string& pack) const {
    const auto findIn = [&](const std::string& list) {
        const Digests* digests = findValue(_digests, list);
        return digests ? findValue(*digests, filename) : nullptr;
    };
    // The main list takes precedence over the pack's own. The pointer leads into _digests and must
    // not be kept across changes to it.
    const std::string* md5 = findIn({});
    return md5 || pack.empty() ? md5 : findIn(pack);
}

// No value means that the list was unreadable, an empty one that nothing changed. A row stays if
// its file is unknown or held with a different md5.
std::optional<FileList> FileMd5Data::findChanges(const fs::path& serverList, const std::string& pack) const {
    std::optional<FileList> rows = tryRead(serverList);
    if (!rows) return std::nullopt;
    std::erase_if(*rows, [&](const FileListRow& row) {
        const std::string* held = getFileMd5(row.filename, pack);
        return held && *held == row.md5;
    });
    return rows;
}

void FileMd5Data::updateFileMd5(const std::string& filename, const std::string& pack, const std::string& md5) {
    // Memory only; a pack's list reaches the disk later, through installList.
    _digests[pack][filename] = md5;
}

void FileMd5Data::recordArrival(const FileListRow& file, const std::string& pack) {
    Database& list = openList(pack);
    // The row is inserted only when the update reports that it changed none, so a name does not
    // get a second row.
    if (!list.execute("UPDATE fileMap SET md5 = ? WHERE filename = ?", {file.md5, file.filename}))
        list.execute("INSERT INTO fileMap VALUES (?, ?, ?, 0, 0)", {file.filename, file.md5, file.size});
    updateFileMd5(file.filename, pack, file.md5);
}

Database& FileMd5Data::openList(const std::string& pack) {
    // The connection stays open for later arrivals, and the settings below are made once per
    // opening.
    if (Database* open = findValue(_openLists, pack)) return *open;
    Database list(localListOf(pack), Database::Mode::ReadWrite);
    // An arrival is recorded within a frame, so it may neither wait for the disk nor search the table. That is safe
    // against a kill; a list that a power cut has damaged is replaced at the next start.
    list.execute("PRAGMA synchronous = OFF");
    list.execute("PRAGMA journal_mode = WAL");
    list.execute("CREATE INDEX IF NOT EXISTS fileMapByName ON fileMap (filename)");
    return _openLists.emplace(pack, std::move(list)).first->second;
}

bool FileMd5Data::installList(const std::string& pack) {
    // Closes and deletes the old list before the new one takes its path. If the move fails, no
    // list is left, and false tells the caller not to record the pack.
    removeList(pack);
    return moveFile(UpdateStore::temporaryPath(listNameOf(pack)), localListOf(pack));
}

void FileMd5Data::removeExtInfo(const std::string& pack) {
    _digests.erase(pack);
    removeList(pack);
}

void FileMd5Data::removeList(const std::string& pack) {
    // Closes the connection before its files are deleted.
    _openLists.erase(pack);
    // Deletion errors are ignored, as a suffix often has no file. The empty suffix is last, so the
    // list goes after its journals.
    std::error_code error;
    // A journal that outlived its list would be played into the next one.
    for (const auto suffix : {"-wal", "-shm", "-journal", ""}) fs::remove(localListOf(pack).string() + suffix, error);
}
