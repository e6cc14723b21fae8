/*
 * Puts a `Server` on two loopback ports, each with a listener and a thread of its own. One polls
 * game sockets and carries bytes between them and their sessions, the other answers web requests.
 * Both take the host's lock before they call the server, and both write the port they got back to
 * it while being constructed.
 */
#include "standin/Host.h"

#include <list>
#include <thread>

#include <asio/io_context.hpp>
#include <asio/ip/tcp.hpp>
#include <httplib.h>

#include "base/Error.h"
#include "standin/Server.h"

namespace standin {

using asio::ip::tcp;
using namespace std::chrono_literals;

constexpr const char* kLoopback = "127.0.0.1";

/// Polls, because tests push packets and cut links from their own thread at any time.
class Host::GameListener {
public:
    GameListener(Host& host, Server& server, int port)
        : _server(server), _acceptor(_io, {asio::ip::make_address(kLoopback), static_cast<std::uint16_t>(port)}) {
        // `accept` runs under the host's lock, so waiting for a connection there would keep
        // everyone else out.
        _acceptor.non_blocking(true);
        server.gamePort = _acceptor.local_endpoint().port();
        _thread = std::jthread([this, &host](std::stop_token stop) {
            // The pause comes after the body has released the lock, which gives other threads
            // their chance to take it.
            for (; !stop.stop_requested(); std::this_thread::sleep_for(2ms)) {
                const auto lock = host.lock();
                accept();
                _links.remove_if([](Link& link) { return !link.exchange(); });
            }
        });
    }

private:
    struct Link {
        tcp::socket socket;
        std::shared_ptr<Session> session;
        std::string unsent;

        ~Link() { session->close(); }

        /// False when the link is over.
        bool exchange() {
            asio::error_code readError, writeError;
            // Reads until the socket has no more, which shows as `would_block`. Any other error,
            // the end of the stream included, also stops the loop and ends the link below.
            for (std::array<char, 16 << 10> chunk; !readError;)
                session->receive({chunk.data(), socket.read_some(asio::buffer(chunk), readError)});
            unsent += session->takeOutput();
            while (!unsent.empty() && !writeError) unsent.erase(0, socket.write_some(asio::buffer(unsent), writeError));
            // A closed session keeps its link until its last bytes are sent.
            return readError == asio::error::would_block && (session->isOpen() || !unsent.empty());
        }
    };

    void accept() {
        asio::error_code error;
        tcp::socket socket = _acceptor.accept(error);
        if (!error) socket.non_blocking(true, error);
        if (!error) socket.set_option(tcp::no_delay(true), error);
        // After any error, or when the server gives no session, the socket closes as it goes out
        // of scope.
        if (auto session = error ? nullptr : _server.accept())
            _links.emplace_back(std::move(socket), std::move(session));
    }

    Server& _server;
    asio::io_context _io;
    tcp::acceptor _acceptor;
    // A list, because a `Link` can be neither copied nor moved.
    std::list<Link> _links;
    // Declared last so that it is destroyed first: the thread is stopped and joined before the
    // links and the acceptor go.
    std::jthread _thread;
};

class Host::WebListener {
public:
    WebListener(Host& host, Server& server, int port) {
        const auto serve = [&host, &server](const httplib::Request& request, httplib::Response& response) {
            const auto lock = host.lock();
            const WebResponse answer = server.serve(translate(request));
            response.status = answer.status;
            response.set_content(answer.body, answer.contentType);
        };
        _http.Get(".*", serve).Post(".*", serve);
        _http.set_keep_alive_max_count(1);  // an idle connection would hold up stopping
        _http.set_tcp_nodelay(true);

        // Either way of binding ends in the real port, or in -1 for failure.
        const int bound = port == 0                             ? _http.bind_to_any_port(kLoopback)
                          : _http.bind_to_port(kLoopback, port) ? port
                                                                : -1;
        require(bound > 0, "cannot listen on port {}", port);
        server.webUrl = fmt::format("http://{}:{}", kLoopback, bound);
        // The constructor waits for the server to run, because `stop` has no effect on one that
        // has not started.
        _thread = std::jthread([this] { _http.listen_after_bind(); });
        while (!_http.is_running()) std::this_thread::yield();
    }
    // Makes `listen_after_bind` return; otherwise joining the thread would wait forever.
    ~WebListener() { _http.stop(); }

private:
    static WebRequest translate(const httplib::Request& request) {
        WebRequest web{request.method == "POST", request.path, {request.params.begin(), request.params.end()}};
        for (const auto& [name, part] : request.files) {
            // A part without a file name is an ordinary form field, and replaces a parameter of
            // the same name.
            if (part.filename.empty())
                web.fields[name] = part.content;
            else
                web.files[name] = {part.filename, part.content};
        }
        return web;
    }

    httplib::Server _http;
    std::jthread _thread;
};

Host::Host(Server& server, int gamePort, int webPort)
    : _game(std::make_unique<GameListener>(*this, server, gamePort)),
      _web(std::make_unique<WebListener>(*this, server, webPort)) {}

// Defined here, where the listeners are complete types, as `unique_ptr` needs to delete them.
Host::~Host() = default;

}  // namespace standin
