#pragma once

#include <mutex>

#include "base/Context.h"
#include "base/Ref.h"

class Downloader;
struct DownloadEvent;

/// A build marked `IsSmallPack` lacks part of its resources. Before its first version check it fetches them as one
/// archive, unpacks that and restarts.
class DownloadSmallZipLogic : public LazyService<DownloadSmallZipLogic> {
public:
    /// True when the archive is needed; its download has then begun, and ends in a restart.
    bool checkDownloadSmallZip();
    static bool getIsNeedDownload();
    static void updateIsDownloadFlag(bool isUnpacked);

    void startDownload();
    void stopDownload();
    bool isRunning() const { return static_cast<bool>(_downloader); }
    void downloadFinish();

private:
    void onEvent(const DownloadEvent& event);
    void unpack(const std::string& archive);
    void retry(std::string_view logLine);
    void reportStorage();

    /// Held until the archive is unpacked.
    Ref<Downloader> _downloader;
    /// An unpacking that was stopped still runs to its end, and the next must not write into the same files.
    std::shared_ptr<std::mutex> _unpacking = std::make_shared<std::mutex>();
    int _failures = 0;
};
