#pragma once

#include <filesystem>
#include <map>
#include <string>
#include <vector>

#include "base/Callback.h"
#include "base/Context.h"

using FormFields = std::vector<std::pair<std::string, std::string>>;

std::string urlEncode(std::string_view text);
/// "a=1&b=two%20words", for a body or a query.
std::string formEncode(const FormFields& fields);

struct HttpRequest {
    enum class Method { Get, Post };

    /// A file, posted as a multipart form together with `fields`.
    struct Upload {
        std::string fieldName;
        std::filesystem::path file;
        FormFields fields;
    };

    Method method = Method::Get;
    /// Only http and https are spoken.
    std::string url;
    /// Form-encoded.
    std::string body;
    std::optional<Upload> upload;

    /// Stores the answer there in place of `body`. The file appears only once a 200 answer is complete and, when
    /// `expectedMd5` is given, has that digest.
    std::filesystem::path saveTo;
    std::string expectedMd5;
    /// The seconds that may pass with nothing received.
    int timeout = 30;
};

struct HttpResponse {
    /// 0 when no whole answer came, or it could not be stored.
    int status = 0;
    std::string body;
    /// The bytes received, also when they went to a file.
    std::int64_t size = 0;
    /// Why the status is 0.
    std::string error;
    /// The reason lies on this device, where the answer could not be written.
    bool storageFailed = false;

    bool ok() const { return status == 200; }
};

struct HttpProgress {
    /// The total is 0 when the server does not tell it.
    std::int64_t received = 0, total = 0;
};

/// Carries requests out: over the network, or in memory for tests. All calls come from the game thread.
class HttpBackend {
public:
    struct News {
        std::map<int, HttpProgress> progress;
        std::vector<std::pair<int, HttpResponse>> finished;
    };

    virtual ~HttpBackend() = default;
    virtual void start(int id, HttpRequest request) = 0;
    virtual void cancel(int id) = 0;
    /// What has happened since the last call.
    virtual News poll() = 0;
};

std::unique_ptr<HttpBackend> makeCurlBackend();

/// Web requests in the background. Each one that is not cancelled calls back exactly once, in a later `poll`.
class HttpClient : public LazyService<HttpClient> {
public:
    using Done = Callback<void(const HttpResponse&)>;
    using Progress = Callback<void(HttpProgress)>;

    /// In place of the network; set it before the first request.
    void setBackend(std::unique_ptr<HttpBackend> backend) { _backend = std::move(backend); }

    /// Gives the id for `cancel`.
    int send(HttpRequest request, Done done, Progress progress = {});
    void cancel(int id);
    bool isIdle() const { return _pending.empty(); }
    void poll();

private:
    struct Pending {
        Done done;
        Progress progress;
    };

    std::unique_ptr<HttpBackend> _backend;
    std::map<int, Pending> _pending;
    int _lastId = 0;
};
