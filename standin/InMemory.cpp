/*
 * Joins a client to a Server in the same process, with no socket in between. The transport hands
 * sent bytes straight to a session and fetches that session's output when it is polled. The HTTP
 * backend only stores a request when it is started; the server is asked at the next poll. Both
 * keep a plain reference to the server, so it has to outlive them.
 */
#include <httplib.h>

#include "platform/device/FileUtils.h"
#include "platform/net/HttpReceiver.h"
#include "platform/net/Transport.h"
#include "standin/Server.h"

namespace standin {

namespace {

class MemoryTransport : public Transport {
public:
    explicit MemoryTransport(Server& server) : _server(server) {}
    ~MemoryTransport() override { MemoryTransport::close(); }

    void connect(const std::string&, int) override {
        // A transport holds one session at most, so connecting again first ends the earlier one.
        close();
        _session = _server.accept();
    }

    void send(std::string_view bytes) override {
        if (_session) _session->receive(bytes);
    }

    State poll(std::string& received) override {
        if (!_session) return State::Closed;
        // The output is taken before the state is looked at, so what a session wrote just before
        // it closed still arrives, together with Closed.
        received += _session->takeOutput();
        return _session->isOpen() ? State::Open : State::Closed;
    }

    void close() override {
        // The member is emptied before the session is closed. A second close, such as the
        // destructor's, finds null and does nothing.
        if (const auto session = std::exchange(_session, nullptr)) session->close();
    }

private:
    Server& _server;
    std::shared_ptr<Session> _session;
};

class MemoryHttpBackend : public HttpBackend {
public:
    explicit MemoryHttpBackend(Server& server) : _server(server) {}

    void start(int id, HttpRequest request) override { _waiting[id] = std::move(request); }
    void cancel(int id) override { _waiting.erase(id); }

    News poll() override {
        News news;
        // The map is swapped for an empty one first. A request started while these are served
        // lands in the new map and waits for the next poll, and the loop's own map stays
        // unchanged.
        for (const auto& [id, request] : std::exchange(_waiting, {})) {
            const HttpResponse& response = news.finished.emplace_back(id, fetch(request)).second;
            if (response.size) news.progress[id] = {response.size, response.size};
        }
        return news;
    }

private:
    static void addFields(const std::string& form, WebRequest& request) {
        httplib::Params fields;
        httplib::detail::parse_query_text(form, fields);
        request.fields.insert(fields.begin(), fields.end());
    }

    HttpResponse fetch(const HttpRequest& request) {
        const std::string& url = request.url;
        if (!url.starts_with("http://") && !url.starts_with("https://")) return {.error = "unsupported protocol"};
        const std::size_t query = std::min(url.find('?'), url.size());
        const std::size_t path = std::min(url.find('/', url.find("//") + 2), query);

        WebRequest web{
            .isPost = request.method == HttpRequest::Method::Post || request.upload,
            .path = path == query ? "/" : httplib::detail::decode_url(url.substr(path, query - path), false)};
        if (query < url.size()) addFields(url.substr(query + 1), web);
        if (const auto& upload = request.upload) {
            const auto bytes = readFile(upload->file);
            if (!bytes) return {.error = "the file cannot be read"};
            web.files[upload->fieldName] = {upload->file.filename(), *bytes};
            web.fields.insert(upload->fields.begin(), upload->fields.end());
        } else if (web.isPost) {
            // Only a post without an upload has its body read as a form. The fields from the url
            // are already in place and are joined by these.
            addFields(request.body, web);
        }

        const WebResponse response = _server.serve(web);
        HttpReceiver receiver(request);
        return receiver.write(response.body) ? receiver.finish(response.status)
                                             : receiver.fail("the answer cannot be stored");
    }

    Server& _server;
    std::map<int, HttpRequest> _waiting;
};

}  // namespace

std::unique_ptr<Transport> Server::makeTransport() {
    return std::make_unique<MemoryTransport>(*this);
}

std::unique_ptr<HttpBackend> Server::makeHttpBackend() {
    return std::make_unique<MemoryHttpBackend>(*this);
}

}  // namespace standin
