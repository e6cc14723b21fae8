/*
 * Passes packets between the socket client and the game's controllers. After init the socket calls
 * receive, which looks the packet's number up in the registrations and runs the handler found
 * there. Requests go the other way through sendMsg, which shows them to the observers before the
 * socket gets them. Registering also tells the socket the packet's type, so its table and the one
 * here have to change together.
 */
#include "core/net/Network.h"

#include "base/Log.h"
#include "core/Config.h"
#include "core/debug/Profiler.h"
#include "core/ui/OpeningRequests.h"
#include "platform/device/FileUtils.h"
#include "platform/net/CNetWork.h"
#include "platform/net/ConnectProtocol.h"

namespace {

// In seconds, so 5 milliseconds; setRecvLimitTime replaces it later.
constexpr double kReceiveBudget = 0.005;

bool writeProfile(std::string_view fileName, const CNetWork::TrafficById& traffic) {
    std::string text = "id, count, size(byte)\n";
    for (const auto& [packetId, total] : traffic)
        text += fmt::format("{}, {}, {}\n", packetId, total.count, total.bytes);
    const bool written = writeFile(FileUtils::get().getWritablePath() / fileName, text);
    if (!written) logError("can't open file:{}", fileName);
    return written;
}

}  // namespace

// The first word keeps its case; each later word keeps its first character and has the rest
// lowered, and separators are dropped. SC_SYS_PING gives on, then SC, then Sys, then Ping.
std::string packetHandlerName(std::string_view packetName) {
    std::string name = "on";
    bool inFirstWord = true, atWordStart = true;
    // Unsigned, because std::isalnum is undefined for negative values other than EOF.
    for (const unsigned char letter : packetName) {
        const bool isSeparator = !std::isalnum(letter);
        if (!isSeparator) name += static_cast<char>(inFirstWord || atWordStart ? letter : std::tolower(letter));
        inFirstWord &= !isSeparator;
        atWordStart = isSeparator;
    }
    return name;
}

void Network::init() {
    CNetWork& socket = CNetWork::get();
    // Looks the service up at each packet and so holds no pointer to this object.
    socket.registerScriptHandler(detached([](int packetId, const void* packet) { get().receive(packetId, packet); }));
    socket.setHeartInterval(HEART_INTERVAL_TIME);
    socket.setHeartTimeout(HEART_TIMEOUT);
    socket.enableRecvLimitTime(kReceiveBudget);
}

void Network::registerHandler(const TypeInfo& packet, Owner owner, Handler handler) {
    require(packet.packetId > 0, "{} Invalid packetId", packet.packetName);
    require(packet.packetName.starts_with("SC_"), "{} is no server packet", packet.packetName);
    // A null handler is only logged and still takes the number; receive then warns about each such
    // packet.
    if (!handler) logError("{} handler is nil! packetId {}", packetHandlerName(packet.packetName), packet.packetId);
    // Checked before the assignment below, which would silently replace the first handler.
    require(!_registrations.contains(packet.packetId), "Repeat register packetId {}", packet.packetId);
    _registrations[packet.packetId] = {&packet, owner, std::move(handler)};
    CNetWork::get().registerProto(packet);
}

void Network::unregisterHandlers(Owner owner) {
    // Without a socket client only the registrations are dropped.
    auto* socket = CNetWork::tryGet();
    std::erase_if(_registrations, [&](const auto& entry) {
        const bool isOwn = entry.second.owner == owner;
        if (isOwn && socket) socket->unregisterProto(entry.first);
        return isOwn;
    });
}

std::map<int, Network::Owner> Network::getCtrlDic() const {
    std::map<int, Owner> owners;
    for (const auto& [packetId, registration] : _registrations) owners[packetId] = registration.owner;
    return owners;
}

std::vector<const TypeInfo*> Network::getServerPackets() const {
    std::vector<const TypeInfo*> packets;
    for (const auto& [packetId, registration] : _registrations) packets.push_back(registration.type);
    return packets;
}

void Network::sendMsg(const TypeInfo& type, const void* packet) {
    logWatched("send", type.packetId, type.packetName);
    if (onSend) onSend(type, packet);
    // The observers are told before the socket is, so they learn of the request whatever comes of
    // the sending.
    OpeningRequests::get().note(type, packet);
    CNetWork::get().sendMsg(type, packet);
}

bool Network::disconnect() {
    return CNetWork::get().disconnect();
}

void Network::setRecvLimitTime(double seconds) {
    CNetWork::get().enableRecvLimitTime(seconds);
}

void Network::deliver(const TypeInfo& type, const void* packet) {
    guard([&] { CNetWork::get().deliver(wire::bodyOf(wire::encodeFrame(type, packet))); });
}

void Network::receive(int packetId, const void* packet) const {
    const auto found = _registrations.find(packetId);
    const Registration* registration = found == _registrations.end() ? nullptr : &found->second;
    logWatched("recv", packetId, registration ? registration->type->packetName : "");
    if (!registration || !registration->handler) return logWarn("packetId {} no handler", packetId);
    // Declared outside the condition below, so that the profiled span lasts through the handler
    // call.
    std::optional<ProfileFrame> frame;
    if (const auto* config = Config::tryGet(); config && config->Debug && config->ProfilerEnabled)
        frame.emplace(fmt::format("ProtoHandler : {}", packetId));
    registration->handler(packet);
}

void Network::logWatched(std::string_view direction, int packetId, std::string_view name) const {
    // Heartbeats stay out of the log even when they are on the watch list.
    const bool isHeartbeat = packetId == CS_SYS_PING::kPacketId || packetId == SC_SYS_PING::kPacketId;
    if (!isHeartbeat && watchList.contains(packetId)) logInfo("{}: {} {}", direction, packetId, name);
}

void Network::startProfile() {
    CNetWork::get().startProfile();
}

void Network::stopProfile() {
    CNetWork& socket = CNetWork::get();
    socket.stopProfile();
    // The second file is written only if the first one was.
    if (writeProfile("send.csv", socket.getProfiledSent())) writeProfile("receive.csv", socket.getProfiledReceived());
}
