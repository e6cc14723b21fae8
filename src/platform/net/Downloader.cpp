/*
 * Runs a queue of downloads through HttpClient and reports to one handler. Files wait in order
 * until `start`; from then on each push and each finished request pulls in more.
 */
#include "platform/net/Downloader.h"

#include "base/Log.h"

void Downloader::destroyInstance() {
    Downloader* downloader = tryGet();
    if (!downloader) return;
    downloader->destroy();
    Context::current().remove(typeKey<Downloader>());
}

void Downloader::onDestroy() {
    for (const auto& [target, request] : std::exchange(_requestsByTarget, {})) HttpClient::get().cancel(request);
    _waiting.clear();
    _handler = {};
}

void Downloader::pushFile(std::string target, std::string url, std::string md5) {
    require(!target.empty(), "a download needs a target");
    _waiting.push_back({std::move(target), std::move(url), std::move(md5)});
    if (_started) fetchMore();
}

void Downloader::start() {
    _started = true;
    fetchMore();
}

void Downloader::fetchMore() {
    // Two downloads to one place would write into each other, so the second waits.
    while (!_waiting.empty() && _requestsByTarget.size() < kParallelFiles &&
           !_requestsByTarget.contains(_waiting.front().target)) {
        // `fetch` gets a reference into the queue, so the pop has to come after it.
        fetch(_waiting.front());
        _waiting.pop_front();
    }
}

void Downloader::fetch(const File& file) {
    const auto onDone = [this, target = file.target](const HttpResponse& response) {
        if (!response.ok()) logInfo("download of {} failed: {} {}", target, response.status, response.error);
        // Freeing the place first lets the next file start. The handler comes last because it may
        // destroy this downloader, after which no member may be touched.
        _requestsByTarget.erase(target);
        fetchMore();
        const std::int64_t size = response.ok() ? response.size : 0;
        _handler({DownloadEvent::Status::Finished, target, response.ok(), size, size, response.storageFailed});
    };
    const auto onProgress = [this, target = file.target](HttpProgress progress) {
        _handler({DownloadEvent::Status::Progress, target, false, progress.total, progress.received});
    };
    // The entry is stored after `send` returns, which is in time because answers come only in a
    // later poll.
    _requestsByTarget[file.target] = HttpClient::get().send(
        {.url = file.url, .saveTo = file.target, .expectedMd5 = file.md5, .timeout = _readTimeout}, whileAlive(onDone),
        whileAlive(onProgress));
}
