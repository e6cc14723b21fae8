#pragma once

#include <deque>

#include "base/Object.h"
#include "platform/net/Http.h"

struct DownloadEvent {
    enum class Status { Progress = 0, Finished = 1 };

    Status status{};
    /// The target exactly as it was pushed.
    std::string filename;
    /// Whether the file was fetched and stored.
    bool ret = false;
    std::int64_t size = 0, downloadedSize = 0;
    /// It came, but could not be written here.
    bool storageFailed = false;
};

/// The queue of files to fetch, several at a time. A file takes its place only when it is complete, so a failed
/// download leaves what was there. Whoever takes the downloader registers the one handler.
class Downloader : public Object, public LazyService<Downloader> {
public:
    static constexpr std::size_t kParallelFiles = 8;

    static Downloader& getInstance() { return get(); }
    /// Ends all downloads, with no further event. The handler may call it.
    static void destroyInstance();

    void registerScriptHandler(Callback<void(const DownloadEvent&)> handler) { _handler = std::move(handler); }
    /// Also after `start`. With an MD5 digest, a file that has another one fails.
    void pushFile(std::string target, std::string url, std::string md5 = {});
    void start();
    void setTimeoutForRead(int seconds) { _readTimeout = seconds; }

protected:
    void onDestroy() override;

private:
    struct File {
        std::string target, url, md5;
    };

    void fetchMore();
    void fetch(const File& file);

    Callback<void(const DownloadEvent&)> _handler;
    std::deque<File> _waiting;
    std::map<std::string, int> _requestsByTarget;
    int _readTimeout = 30;
    bool _started = false;
};
