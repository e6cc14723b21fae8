#pragma once

#include "base/Clock.h"
#include "standin/Session.h"

class HttpBackend;
class Transport;

namespace standin {

/// The double of the game server and the web servers. It knows no sockets and no threads: tests reach it in memory,
/// and `Host` puts it on loopback. Its own `state<T>()` is for what belongs to no account.
class Server : public StateBag {
public:
    struct Request {
        const TypeInfo* type;
        std::shared_ptr<void> packet;
    };

    /// Both must outlive the server.
    explicit Server(const Clock& clock, const Script& script = Script::ofGame()) : _clock(clock), _script(script) {}
    Server(const Server&) = delete;
    ~Server() { cutLinks(); }

    /// For `CNetWork::setTransport`: any address leads here. Requests are answered as they are sent.
    std::unique_ptr<Transport> makeTransport();
    /// For `HttpClient::setBackend`: any host leads here.
    std::unique_ptr<HttpBackend> makeHttpBackend();

    const Script& script() const { return _script; }
    const Clock& clock() const { return _clock; }
    std::int64_t now() const { return static_cast<std::int64_t>(_clock.now()); }
    Account& account(const std::string& name);
    /// The newest open connection; throws when there is none.
    Session& session() const;
    bool hasSession() const;
    void cutLinks();

    /// Answers a request on this server alone, in place of the script.
    template <Packet T, class Function>
    void on(Function function) {
        _overrides[T::kPacketId] = Script::eraseType<const T>(std::move(function));
    }
    template <Packet T>
    void ignore() {
        _overrides[T::kPacketId] = [](Session&, const void*) {};
    }
    /// The recorded requests of one type, oldest first.
    template <Packet T>
    std::vector<T> received() const {
        std::vector<T> packets;
        for (const Request& request : requests)
            if (request.type->packetId == T::kPacketId) packets.push_back(*static_cast<T*>(request.packet.get()));
        return packets;
    }

    /// The links' side. `accept` gives null while connections are refused.
    std::shared_ptr<Session> accept();
    void handle(Session& session, std::string_view body);
    WebResponse serve(const WebRequest& request);

    /// The next login's.
    Season season = Season::Opening;
    bool refusesConnections = false;
    /// Answers no packet, not even a heartbeat.
    bool isSilent = false;
    /// Sees each web answer before it goes, and may spoil it.
    std::function<void(const WebRequest&, WebResponse&)> amendWebResponse;

    /// Sees each request before it is answered.
    std::function<void(const TypeInfo&)> onRequest;
    bool recordsRequests = true;
    std::vector<Request> requests;
    std::vector<WebRequest> webRequests;

    /// Where clients find this server, for the answers that name it. `Host` sets the real ones.
    std::string address = "127.0.0.1";
    int gamePort = 1;
    std::string webUrl = "http://standin.invalid";

private:
    const Clock& _clock;
    const Script& _script;
    std::map<std::string, Account> _accounts;
    std::vector<std::shared_ptr<Session>> _sessions;
    std::map<int, Script::Handler> _overrides;
};

}  // namespace standin
