#pragma once

class HttpBackend;
class Transport;
namespace standin {
class Server;
}

/// The way between a client and the stand-in, as bad as a phone's: slow at times, and out of order at others. What is
/// under way when it breaks, request or answer, is lost.
class BadLine {
public:
    explicit BadLine(standin::Server& server) : _server(server) {}

    /// Puts it between the current client and the server. It must outlive that client.
    void install();
    /// In seconds, each way.
    void setLag(double seconds) { _lag = seconds; }
    /// Breaks the connection, and lets no new one through for a while.
    void cut(double outage);
    /// Lets nothing through the present connection any more, and tells neither end.
    void goSilent() { _isSilent = true; }
    /// What the client has asked of the game server and the web services; heartbeats do not count.
    int countRequests() const { return _requests; }

private:
    class Socket;
    class Web;

    standin::Server& _server;
    double _lag = 0, _outageEnd = 0;
    bool _isCut = false, _isSilent = false;
    int _requests = 0;
};
