/*
 * Drives one connection frame by frame: `poll` reads the transport, sends a heartbeat when one is
 * due, then hands queued packets to the receiver. The client's own reports enter the same queue as
 * the server's packets, already encoded, so the receiver hears both in order. `_state` goes from
 * Closed through Connecting to Open and back. A link that ends by itself leaves the queue intact
 * for delivery, while `disconnect` empties it.
 */
#include "platform/net/CNetWork.h"

#include "base/Clock.h"
#include "base/Log.h"
#include "platform/net/ConnectProtocol.h"

namespace {

using State = Transport::State;

/// With this many packets waiting the socket is left unread, which makes a flooding server wait.
constexpr std::size_t kMaxQueued = 4096;

bool isLocalPacket(int packetId) {
    return packetId == SC_CONNECT::kPacketId || packetId == SC_DISCONNECT::kPacketId;
}

}  // namespace

void CNetWork::report(const Packet auto& packet) {
    _queue.push_back({std::string(wire::bodyOf(wire::encodeFrame(packet))), true});
}

void CNetWork::setTransport(std::unique_ptr<Transport> transport) {
    // Must come first, since closing goes through the old transport.
    disconnect();
    _transport = std::move(transport);
}

void CNetWork::sendMsg(const TypeInfo& type, const void* packet) {
    // This packet is an order to the client itself and is never sent. The number is what makes the
    // cast valid.
    if (type.packetId == CS_CONNECT::kPacketId) {
        const auto& request = *static_cast<const CS_CONNECT*>(packet);
        // NOLINTNEXTLINE(clang-analyzer-core.CallAndMessage): the analyzer does not tie the number to the type
        return connect(request.address, request.port);
    }
    const std::string frame = wire::encodeFrame(type, packet);
    if (!isConnected()) return logInfo("{} dropped: not connected", type.packetName);
    count(_sent, type.packetId, frame.size());
    _transport->send(frame);
}

void CNetWork::connect(const std::string& address, int port) {
    disconnect();
    if (!_transport) _transport = makeTcpTransport();
    _state = State::Connecting;
    // While connecting, the timeout is measured from here.
    _lastHeard = Clock::get().elapsed();
    _transport->connect(address, port);
}

bool CNetWork::disconnect() {
    const bool wasInUse = _state != State::Closed;
    closeTransport();
    _queue.clear();
    return wasInUse;
}

void CNetWork::closeTransport() {
    // Runs once for each link, so repeated calls do not count it twice. Any state but Closed
    // implies that a transport is set.
    if (_state != State::Closed) {
        _transport->close();
        ++_endedLinks;
    }
    _state = State::Closed;
    // Bytes of a half-received packet would otherwise run into the next connection's stream.
    _frames = {};
    _unansweredSince.reset();
}

void CNetWork::poll() {
    if (_state != State::Closed && _queue.size() < kMaxQueued) guard([this] { readTransport(); });
    if (isConnected()) guard([this] { keepAlive(); });
    if (!_queue.empty()) deliverQueued();
}

void CNetWork::readTransport() {
    std::string bytes;
    const State state = _transport->poll(bytes);
    const double now = Clock::get().elapsed();
    // Bytes prove the link was open even if the transport has closed since, so a short-lived link
    // still reports its connection, its packets and then its end.
    if (_state == State::Connecting && (state == State::Open || !bytes.empty())) {
        _state = State::Open;
        _lastHeard = _lastBeat = now;
        report(SC_CONNECT{ConnectResult::Connected});
    }
    // Half a packet is no sign of life: answers to heartbeats would vanish in it for ever.
    if (!bytes.empty() && queueArrivals(bytes)) {
        _lastHeard = now;
        _unansweredSince.reset();
    }

    const bool isClosed = state == State::Closed;
    if (!isClosed && !_frames.isBroken() && !hasTimedOut(now)) return;
    if (_state == State::Connecting)
        report(SC_CONNECT{isClosed ? ConnectResult::Failed : ConnectResult::TimedOut});
    else if (_frames.isBroken())
        report(SC_DISCONNECT{DisconnectReason::BrokenFraming});
    else
        report(SC_DISCONNECT{isClosed ? DisconnectReason::Closed : DisconnectReason::HeartbeatTimeout});
    closeTransport();
}

// With the defaults, an open link ends after more than 30 s of silence if a heartbeat has also
// waited 25 s. After 100 s of suspension with none waiting, the link lives on until a new
// heartbeat has gone unanswered for 25 s.
bool CNetWork::hasTimedOut(double now) const {
    if (now - _lastHeard <= _heartTimeout) return false;
    // While the game was suspended it sent no heartbeat, so that silence is not the server's fault.
    return !isConnected() || (_unansweredSince && now - *_unansweredSince >= _heartTimeout - _heartInterval);
}

bool CNetWork::queueArrivals(std::string_view bytes) {
    const std::size_t before = _queue.size();
    _frames.append(bytes);
    while (auto body = _frames.next()) _queue.push_back({std::move(*body)});
    if (_frames.isBroken()) logError("the server sent an impossible packet length; dropping the connection");
    return _queue.size() > before;
}

void CNetWork::keepAlive() {
    const double now = Clock::get().elapsed();
    if (now - _lastBeat < _heartInterval) return;
    _lastBeat = now;
    // Only the first unanswered heartbeat sets the time. Were each one to reset it, the wait would
    // never grow long enough to time out.
    if (!_unansweredSince) _unansweredSince = now;
    const CS_SYS_PING ping;
    sendMsg(typeOf<CS_SYS_PING>(), &ping);
}

void CNetWork::deliverQueued() {
    const Clock& clock = Clock::get();
    const double start = clock.elapsed();
    // Delivers at least one packet a frame, however small the time limit.
    do {
        // Moved out and popped before delivery, because the receiver may call `disconnect`, which
        // clears the queue.
        const Incoming incoming = std::move(_queue.front());
        _queue.pop_front();
        guard([&] {
            if (!incoming.isLocal) {
                const int packetId = wire::packetIdOf(incoming.body);
                require(!isLocalPacket(packetId), "packet {} cannot come from the server", packetId);
                // The header is added back so that both directions count whole frames.
                count(_received, packetId, wire::kHeaderSize + incoming.body.size());
            }
            deliver(incoming.body);
        });
    } while (!_queue.empty() && clock.elapsed() - start < _recvLimitTime);
}

void CNetWork::deliver(std::string_view body) {
    const int packetId = wire::packetIdOf(body);
    const auto found = _types.find(packetId);
    if (found == _types.end()) return _receiver(packetId, nullptr);
    const TypeInfo& type = *found->second;
    // The packet lives only until the receiver returns, unlike a reference the receiver might wish
    // to keep.
    const std::shared_ptr<void> packet = type.create();
    wire::decodeBody(body, type, packet.get());
    _receiver(packetId, packet.get());
}

void CNetWork::startProfile() {
    _profiling = true;
    _sent.clear();
    _received.clear();
}

void CNetWork::count(TrafficById& traffic, int packetId, std::size_t bytes) const {
    if (!_profiling) return;
    ++traffic[packetId].count;
    traffic[packetId].bytes += static_cast<std::int64_t>(bytes);
}

std::int64_t CNetWork::getProfiledTotalDataForID(int packetId) const {
    std::int64_t bytes = 0;
    for (const TrafficById* traffic : {&_sent, &_received})
        if (const auto found = traffic->find(packetId); found != traffic->end()) bytes += found->second.bytes;
    return bytes;
}
