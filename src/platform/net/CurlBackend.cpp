/*
 * Carries out web requests with libcurl on one worker thread. `start` and `cancel` only queue an
 * order and wake the worker, which sets up or drops transfers, drives them all and gathers
 * progress and answers in `_news`, until `poll` takes that away whole. `_mutex` guards `_orders`
 * and `_news` alone; the transfers need no lock, because only the worker touches them while it
 * runs.
 */
#include <mutex>
#include <thread>

#include <curl/curl.h>

#include "base/Error.h"
#include "platform/net/HttpReceiver.h"

namespace {

constexpr long kConnectTimeout = 15;
constexpr long kMaxRedirects = 5;

/// One request on its way. Lives on the worker thread.
class Transfer {
public:
    Transfer(CURLM* multi, const HttpRequest& request) : _multi(multi), _receiver(request), _easy(curl_easy_init()) {
        require(_easy, "cannot start a transfer");
        curl_easy_setopt(_easy, CURLOPT_URL, request.url.c_str());
        curl_easy_setopt(_easy, CURLOPT_PROTOCOLS_STR, "http,https");
        // A request that began with https may not be redirected to plain http.
        curl_easy_setopt(_easy, CURLOPT_REDIR_PROTOCOLS_STR,
                         request.url.starts_with("https:") ? "https" : "http,https");
        curl_easy_setopt(_easy, CURLOPT_FOLLOWLOCATION, 1L);
        curl_easy_setopt(_easy, CURLOPT_MAXREDIRS, kMaxRedirects);
        curl_easy_setopt(_easy, CURLOPT_SSL_VERIFYPEER, 1L);
        curl_easy_setopt(_easy, CURLOPT_SSL_VERIFYHOST, 2L);
        // Keeps libcurl from using signals, which do not suit a program with several threads.
        curl_easy_setopt(_easy, CURLOPT_NOSIGNAL, 1L);
        curl_easy_setopt(_easy, CURLOPT_CONNECTTIMEOUT, kConnectTimeout);
        // Together with the next option this makes the timeout a limit on stalling: a transfer
        // ends when it stays below one byte a second for that long, while a slow but moving one
        // may go on.
        curl_easy_setopt(_easy, CURLOPT_LOW_SPEED_LIMIT, 1L);
        curl_easy_setopt(_easy, CURLOPT_LOW_SPEED_TIME, long{request.timeout});
        curl_easy_setopt(_easy, CURLOPT_WRITEFUNCTION, &Transfer::onBytes);
        // libcurl keeps this address, so a transfer must never move. It cannot be copied, and the
        // map builds it in place and leaves it there.
        curl_easy_setopt(_easy, CURLOPT_WRITEDATA, this);
        // An empty proxy turns off even one set in the environment, so loopback requests go
        // direct.
        if (request.url.starts_with("http://127.0.0.1:")) curl_easy_setopt(_easy, CURLOPT_PROXY, "");
        if (request.upload) {
            attach(*request.upload);
        } else if (request.method == HttpRequest::Method::Post) {
            // The size must be set before the copy is made; otherwise libcurl would measure the
            // body up to its first zero byte.
            curl_easy_setopt(_easy, CURLOPT_POSTFIELDSIZE, static_cast<long>(request.body.size()));
            curl_easy_setopt(_easy, CURLOPT_COPYPOSTFIELDS, request.body.c_str());
        }
        curl_multi_add_handle(_multi, _easy);
    }
    Transfer(const Transfer&) = delete;
    // Also how a running request is cancelled. The form goes last, because the easy handle uses it
    // until its cleanup.
    ~Transfer() {
        curl_multi_remove_handle(_multi, _easy);
        curl_easy_cleanup(_easy);
        curl_mime_free(_form);
    }

    CURL* handle() const { return _easy; }

    std::optional<HttpProgress> takeProgress() {
        if (!std::exchange(_hasProgressed, false)) return std::nullopt;
        curl_off_t total = 0;
        curl_easy_getinfo(_easy, CURLINFO_CONTENT_LENGTH_DOWNLOAD_T, &total);
        // libcurl gives -1 for an unknown length, which becomes 0.
        return HttpProgress{_received, std::max<curl_off_t>(total, 0)};
    }

    HttpResponse finish(CURLcode result) {
        // Only failures of the transfer itself end here. A status such as 404 is a completed
        // transfer and goes on to `finish`.
        if (result != CURLE_OK) return _receiver.fail(curl_easy_strerror(result));
        long status = 0;
        curl_easy_getinfo(_easy, CURLINFO_RESPONSE_CODE, &status);
        return _receiver.finish(static_cast<int>(status));
    }

private:
    void attach(const HttpRequest::Upload& upload) {
        _form = curl_mime_init(_easy);
        const auto addPart = [this](const std::string& name) {
            curl_mimepart* part = curl_mime_addpart(_form);
            curl_mime_name(part, name.c_str());
            return part;
        };
        for (const auto& [name, value] : upload.fields) curl_mime_data(addPart(name), value.data(), value.size());
        // The file is read while the transfer runs, so it must stay in place until then.
        curl_mime_filedata(addPart(upload.fieldName), upload.file.c_str());
        curl_easy_setopt(_easy, CURLOPT_MIMEPOST, _form);
    }

    static std::size_t onBytes(char* bytes, std::size_t, std::size_t size, void* self) {
        auto& transfer = *static_cast<Transfer*>(self);
        transfer._received += static_cast<std::int64_t>(size);
        transfer._hasProgressed = true;
        // Returning fewer bytes than were given makes libcurl abort the transfer with a write
        // error.
        return transfer._receiver.write({bytes, size}) ? size : 0;
    }

    CURLM* _multi;
    HttpReceiver _receiver;
    CURL* _easy;
    curl_mime* _form = nullptr;
    std::int64_t _received = 0;
    bool _hasProgressed = false;
};

/// One worker thread runs all transfers, so that handshakes, digests and disk writes never cost a frame.
class CurlBackend : public HttpBackend {
public:
    CurlBackend() : _multi(curl_multi_init(), curl_multi_cleanup) {
        require(_multi, "cannot start web requests");
        _worker = std::jthread([this](std::stop_token stop) { run(stop); });
    }

    void start(int id, HttpRequest request) override { order({id, std::move(request)}); }
    void cancel(int id) override { order({id, std::nullopt}); }

    News poll() override {
        const std::lock_guard lock(_mutex);
        return std::exchange(_news, {});
    }

private:
    /// Without a request it cancels.
    struct Order {
        int id;
        std::optional<HttpRequest> request;
    };

    void order(Order order) {
        const std::lock_guard lock(_mutex);
        _orders.push_back(std::move(order));
        // A wake-up that comes while the worker is not waiting makes its next wait return at once,
        // so no order is left lying.
        curl_multi_wakeup(_multi.get());
    }

    void run(std::stop_token stop) {
        constexpr int kLongestWaitMs = 10'000;
        // Without this, stopping could wait until the poll below runs out, up to 10 seconds.
        const std::stop_callback wake(stop, [this] { curl_multi_wakeup(_multi.get()); });
        while (!stop.stop_requested()) {
            takeOrders();
            int running = 0;
            curl_multi_perform(_multi.get(), &running);
            // Before the answers, since those erase their transfers and the last progress with
            // them.
            publishProgress();
            publishAnswers();
            curl_multi_poll(_multi.get(), nullptr, 0, kLongestWaitMs, nullptr);
        }
    }

    void takeOrders() {
        std::unique_lock lock(_mutex);
        // Taken out under the lock but carried out without it, so callers do not wait for
        // transfers to be set up, and `publish` can take the lock itself.
        const std::vector<Order> orders = std::exchange(_orders, {});
        lock.unlock();
        for (const Order& order : orders) {
            if (!order.request)
                _transfers.erase(order.id);
            else if (!guard([&] { _transfers.try_emplace(order.id, _multi.get(), *order.request); }))
                publish(order.id, {.error = "the request could not start"});
        }
    }

    void publishProgress() {
        const std::lock_guard lock(_mutex);
        // A newer progress replaces one that `poll` has not yet fetched.
        for (auto& [id, transfer] : _transfers)
            if (const auto progress = transfer.takeProgress()) _news.progress[id] = *progress;
    }

    void publishAnswers() {
        int left = 0;
        while (const CURLMsg* message = curl_multi_info_read(_multi.get(), &left)) {
            const auto found = std::ranges::find(_transfers, message->easy_handle,
                                                 [](const auto& entry) { return entry.second.handle(); });
            const int id = found->first;
            // The message is valid only until its handle is removed, so the result is read before
            // the erase. The id was copied for the same reason.
            HttpResponse response = found->second.finish(message->data.result);
            _transfers.erase(found);
            publish(id, std::move(response));
        }
    }

    // Takes the lock, so it must not be called with `_mutex` held.
    void publish(int id, HttpResponse response) {
        const std::lock_guard lock(_mutex);
        _news.finished.emplace_back(id, std::move(response));
    }

    std::unique_ptr<CURLM, CURLMcode (*)(CURLM*)> _multi;
    // Declared after `_multi` and so destroyed before it, while the handles can still be removed
    // from it.
    std::map<int, Transfer> _transfers;

    std::mutex _mutex;
    std::vector<Order> _orders;
    News _news;

    std::jthread _worker;  // last, so that it ends first
};

}  // namespace

std::unique_ptr<HttpBackend> makeCurlBackend() {
    // Comes before the constructor, which already uses libcurl.
    require(curl_global_init(CURL_GLOBAL_DEFAULT) == CURLE_OK, "cannot start web requests");
    return std::make_unique<CurlBackend>();
}
