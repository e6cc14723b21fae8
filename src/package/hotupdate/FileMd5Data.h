#pragma once

#include <map>
#include <unordered_map>

#include "base/Context.h"
#include "platform/device/Database.h"
#include "platform/device/FileList.h"

/// The local file lists, which describe the resources on the device: in memory for look-ups, and on disk for the next
/// run. An empty `pack` stands for the main list.
class FileMd5Data : public LazyService<FileMd5Data> {
public:
    static std::string listNameOf(const std::string& pack);

    /// Once a run. A pack whose list is lost no longer counts as installed.
    void loadDBFileMap();

    /// Null for a file that is not held. The main list decides wherever it has the name.
    const std::string* getFileMd5(const std::string& filename, const std::string& pack = {}) const;
    /// The rows of a list from the server whose files the device lacks or holds in another version. Nothing when the
    /// list is unusable.
    std::optional<FileList> findChanges(const std::filesystem::path& serverList, const std::string& pack = {}) const;

    /// In memory only.
    void updateFileMd5(const std::string& filename, const std::string& pack, const std::string& md5);
    /// On disk too, at once. The list stays open until `closeLists`.
    void recordArrival(const FileListRow& file, const std::string& pack);
    void closeLists() { _openLists.clear(); }

    /// Makes the list that was downloaded for a pack the local one.
    bool installList(const std::string& pack);
    void removeExtInfo(const std::string& pack);

private:
    using Digests = std::unordered_map<std::string, std::string>;

    bool loadList(const std::string& pack);
    void removeList(const std::string& pack);
    Database& openList(const std::string& pack);

    std::map<std::string, Digests> _digests;
    std::map<std::string, Database> _openLists;
    bool _isLoaded = false;
};
