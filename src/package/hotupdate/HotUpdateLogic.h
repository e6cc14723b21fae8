#pragma once

#include <map>

#include "base/Context.h"
#include "base/Object.h"
#include "platform/device/FileList.h"

class Downloader;
struct DownloadEvent;
struct HttpResponse;

struct HotUpdateProgress {
    int filesDone = 0, fileCount = 0;
    std::int64_t bytesDone = 0, byteCount = 0;
};

/// The three steps of the resource update: the version check, the diff of the file lists, and the download passes. One
/// runs at a time.
class HotUpdateLogic : public LazyService<HotUpdateLogic> {
public:
    static constexpr std::string_view DB_KEY_SECONDARY_UPDATE = "isSecondaryUpdate";

    using VersionDone = Callback<void(bool worked, bool isNewest)>;
    /// Gets what there is to fetch; nothing when the diff failed.
    using DiffDone = Callback<void(std::optional<HotUpdateProgress>)>;
    /// Gets the files that failed; none on success.
    using DownloadDone = Callback<void(const std::vector<std::string>& failed)>;
    using Progress = Callback<void(const HotUpdateProgress&)>;

    HotUpdateLogic();

    void setUpdateUrl(const std::string& base) { _updateUrl = base + "/"; }
    const std::string& getUpdateUrl() const { return _updateUrl; }

    /// Ignored, with no call back, while a step runs.
    void checkVersion(VersionDone done);
    void diffAllFile(DiffDone done);
    /// `keepCounts` carries on after `pauseDownload`.
    void startDownload(DownloadDone done, Progress progress = {}, bool keepCounts = false);
    /// Ends the running step, with no call back; what is left to fetch stays.
    void pauseDownload();
    void stopDownload();
    bool isRunning() const { return static_cast<bool>(_step); }
    /// Whether the last step failed because something could not be written: the disk is full, say.
    bool hasStorageFailed() const { return _storageFailed; }

    bool isSecondaryUpdate() const;
    void setSecondaryUpdate(bool flag);
    bool getIsServerCdn() const { return _isServerCdn; }
    void setIsServerCdn(bool flag) { _isServerCdn = flag; }

private:
    struct Entry {
        FileListRow file;
        /// Empty for the main list.
        std::string extName;
        int retryTime = 0;
    };
    /// By target path.
    using Entries = std::map<std::string, Entry>;

    void onVersion(const HttpResponse& response, const VersionDone& done);
    bool takeList(const DownloadEvent& event, const std::string& pack);
    void fetch(Downloader& downloader, const std::string& target, const Entry& entry) const;
    void onFileFinished(Downloader& downloader, const DownloadEvent& event);
    void endPass(const DownloadDone& done, const Progress& progress);
    void endDownload(const DownloadDone& done);
    void countList();

    std::string _updateUrl;
    /// Owns the callbacks of the running step, which end with it.
    Ref<Object> _step;
    Entries _list, _failed;
    HotUpdateProgress _progress;
    /// These two count for the whole run.
    int _versionRetries = 0, _furtherPasses = 0;
    bool _isServerCdn = false, _storageFailed = false;
};
