/*
 * Connects, sends and receives over one TCP socket without stalling the caller. `connect` starts a
 * chain of handlers, from name lookup to an open socket, which advances only inside `poll`; once
 * open, plain non-blocking reads and writes take over. Each attempt has its own Link, whose state
 * the handlers and methods share.
 */
#include <asio/connect.hpp>
#include <asio/io_context.hpp>
#include <asio/ip/tcp.hpp>

#include "platform/net/Transport.h"

namespace {

using asio::ip::tcp;

/// Runs on the game thread alone: the socket never blocks, and Asio looks names up in the background.
class TcpTransport : public Transport {
public:
    void connect(const std::string& host, int port) override {
        close();
        // With a bad port no link is made, and `poll` reports Closed.
        if (port < 1 || port > 65535) return;
        _link = std::make_shared<Link>(_io);
        _link->resolver.async_resolve(host, std::to_string(port), tcp::resolver::numeric_service,
                                      [link = _link](asio::error_code error, const auto& addresses) {
                                          // A lookup that had already succeeded when `close` came
                                          // still arrives without an error, hence the test of the
                                          // state.
                                          if (error || link->state == State::Closed) return link->close();
                                          open(link, addresses);
                                      });
    }

    void send(std::string_view bytes) override {
        if (!_link || _link->state != State::Open) return;
        _link->unsent += bytes;
        _link->flush();
    }

    State poll(std::string& received) override {
        if (!_link) return State::Closed;
        if (_link->state == State::Connecting) {
            // An io_context that ran out of work stays stopped, and its `poll` would run nothing.
            _io.restart();
            _io.poll();
        } else if (_link->state == State::Open) {
            _link->flush();
            _link->read(received);
        }
        return _link->state;
    }

    void close() override {
        if (const auto link = std::exchange(_link, nullptr)) link->close();
    }

private:
    /// One attempt and the connection it leads to. Its handlers own it, so a late one cannot touch a newer link.
    struct Link {
        explicit Link(asio::io_context& io) : resolver(io), socket(io) {}

        /// A failed write is left for `read` to notice, once it has taken the server's last words.
        void flush() {
            // A write may take only a part; the rest waits in `unsent` for the next poll.
            asio::error_code error;
            while (!unsent.empty() && !error) unsent.erase(0, socket.write_some(asio::buffer(unsent), error));
        }

        void read(std::string& received) {
            constexpr std::size_t kMaxBytesPerPoll = 256 << 10;
            std::array<char, 16 << 10> chunk;
            asio::error_code error;
            // The limit is tested between chunks, so the result can pass it by almost 16 KiB.
            while (!error && received.size() < kMaxBytesPerPoll)
                received.append(chunk.data(), socket.read_some(asio::buffer(chunk), error));
            // would_block only means that nothing more is here yet; other errors, the end of the
            // stream included, close the link.
            if (error && error != asio::error::would_block) close();
        }

        void close() {
            asio::error_code ignored;
            state = State::Closed;
            resolver.cancel();
            socket.close(ignored);
        }

        tcp::resolver resolver;
        tcp::socket socket;
        State state = State::Connecting;
        std::string unsent;
    };

    static void open(const std::shared_ptr<Link>& link, const tcp::resolver::results_type& addresses) {
        asio::async_connect(link->socket, addresses, [link](asio::error_code error, const tcp::endpoint&) {
            // Has to precede Open, or the reads in `poll` would block the game thread.
            if (!error) link->socket.non_blocking(true, error);
            if (!error) link->socket.set_option(tcp::no_delay(true), error);
            if (error || link->state == State::Closed) return link->close();
            link->state = State::Open;
        });
    }

    // Declared before `_link` and so destroyed after it, because the resolver and socket need
    // their context.
    asio::io_context _io;
    std::shared_ptr<Link> _link;
};

}  // namespace

std::unique_ptr<Transport> makeTcpTransport() {
    return std::make_unique<TcpTransport>();
}
