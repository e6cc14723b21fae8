#pragma once

#include <memory>
#include <mutex>

namespace standin {

class Server;

/// Serves a `Server` over real sockets on loopback, from threads of its own, for as long as it lives.
class Host {
public:
    /// A port of 0 takes a free one. The server's `gamePort` and `webUrl` tell which.
    explicit Host(Server& server, int gamePort = 0, int webPort = 0);
    ~Host();

    /// Hold this while touching the server or its clock.
    [[nodiscard]] std::unique_lock<std::mutex> lock() { return std::unique_lock(_mutex); }

private:
    class GameListener;
    class WebListener;

    std::mutex _mutex;
    std::unique_ptr<GameListener> _game;
    std::unique_ptr<WebListener> _web;
};

}  // namespace standin
