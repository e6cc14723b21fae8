#pragma once

#include <memory>
#include <string>
#include <string_view>

/// A stream of bytes to one server. No call blocks.
class Transport {
public:
    enum class State { Closed, Connecting, Open };

    virtual ~Transport() = default;
    /// Gives up any earlier connection or attempt.
    virtual void connect(const std::string& host, int port) = 0;
    virtual void send(std::string_view bytes) = 0;
    /// Moves the connection on and appends what has arrived. A failed attempt and a lost link both end as `Closed`.
    virtual State poll(std::string& received) = 0;
    virtual void close() = 0;
};

std::unique_ptr<Transport> makeTcpTransport();
