#pragma once

#include "base/Fields.h"

// The first three packets never travel: they pass between the game and its socket client.

struct CS_CONNECT {
    std::string address;
    int port = 0;
    PACKET(CS_CONNECT, 1, address, port)
};

enum class ConnectResult { Connected = 0, Failed = 1, TimedOut = 2 };

struct SC_CONNECT {
    ConnectResult result{};
    PACKET(SC_CONNECT, 2, result)
};

enum class DisconnectReason { Closed = 1, BrokenFraming = 2, HeartbeatTimeout = 100 };

struct SC_DISCONNECT {
    DisconnectReason reason{};
    PACKET(SC_DISCONNECT, 3, reason)
};

/// The heartbeat, which the socket client sends by itself.
struct CS_SYS_PING {
    PACKET(CS_SYS_PING, 9001)
};

struct SC_SYS_PING {
    std::int64_t serverTime = 0;
    PACKET(SC_SYS_PING, 10001, serverTime)
};
