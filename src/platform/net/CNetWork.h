#pragma once

#include <deque>
#include <map>

#include "base/Callback.h"
#include "base/Context.h"
#include "platform/net/Codec.h"
#include "platform/net/Transport.h"

/// The socket client: one connection to the game server, its heartbeat, and the queue of received packets. Sending
/// `CS_CONNECT` opens the connection; `SC_CONNECT` and `SC_DISCONNECT` tell how it fares.
class CNetWork : public LazyService<CNetWork> {
public:
    /// Hears each packet in order. The packet is null when no type was registered for its number.
    using Receiver = Callback<void(int packetId, const void* packet)>;

    struct Traffic {
        std::int64_t count = 0, bytes = 0;
    };
    using TrafficById = std::map<int, Traffic>;

    /// In place of TCP.
    void setTransport(std::unique_ptr<Transport> transport);
    void registerScriptHandler(Receiver receiver) { _receiver = std::move(receiver); }
    void registerProto(const TypeInfo& packet) { _types[packet.packetId] = &packet; }
    void unregisterProto(int packetId) { _types.erase(packetId); }

    void setHeartInterval(double seconds) { _heartInterval = seconds; }
    /// How long the server may be silent, and how long an attempt to connect may take.
    void setHeartTimeout(double seconds) { _heartTimeout = seconds; }
    /// Once a frame has spent this long on packets, the rest wait for the next frame.
    void enableRecvLimitTime(double seconds) { _recvLimitTime = seconds; }

    /// Without a connection the packet is dropped.
    void sendMsg(const TypeInfo& type, const void* packet);
    /// Closes with no `SC_DISCONNECT` and drops undelivered packets. False when there was nothing to close.
    bool disconnect();
    bool isConnected() const { return _state == Transport::State::Open; }
    /// How many connections have ended, on either side's wish.
    int getEndedLinks() const { return _endedLinks; }

    /// Once a frame.
    void poll();
    /// Decodes a body and hands it to the receiver at once.
    void deliver(std::string_view body);

    void startProfile();
    void stopProfile() { _profiling = false; }
    const TrafficById& getProfiledSent() const { return _sent; }
    const TrafficById& getProfiledReceived() const { return _received; }
    std::int64_t getProfiledTotalDataForID(int packetId) const;

private:
    struct Incoming {
        std::string body;
        bool isLocal = false;
    };

    void connect(const std::string& address, int port);
    void readTransport();
    bool hasTimedOut(double now) const;
    /// Whether a whole packet has come.
    bool queueArrivals(std::string_view bytes);
    void keepAlive();
    void deliverQueued();
    void closeTransport();
    void report(const Packet auto& packet);
    void count(TrafficById& traffic, int packetId, std::size_t bytes) const;

    std::unique_ptr<Transport> _transport;
    Transport::State _state = Transport::State::Closed;
    wire::FrameReader _frames;
    std::deque<Incoming> _queue;
    std::unordered_map<int, const TypeInfo*> _types;
    Receiver _receiver;

    double _heartInterval = 5, _heartTimeout = 30, _recvLimitTime = 0.005;
    double _lastHeard = 0, _lastBeat = 0;
    int _endedLinks = 0;
    std::optional<double> _unansweredSince;

    bool _profiling = false;
    TrafficById _sent, _received;
};
