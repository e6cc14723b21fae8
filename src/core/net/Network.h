#pragma once

#include <functional>
#include <map>
#include <set>

#include "base/Callback.h"
#include "base/Context.h"
#include "base/Fields.h"

/// The game's side of the socket client: routes each server packet to the controller that registered it, and hands
/// requests on.
class Network : public Service<Network> {
public:
    static constexpr double HEART_INTERVAL_TIME = 5;
    static constexpr double HEART_TIMEOUT = 30;
    static constexpr double FRAME_TIME_LIMIT_NORMAL = 0.02;

    /// Only compared, never followed.
    using Owner = const void*;
    using Handler = Callback<void(const void* packet)>;

    /// Becomes the socket client's receiver and sets its heartbeat and receive budget.
    void init();

    /// A server packet has one handler; registering its number again throws.
    void registerHandler(const TypeInfo& packet, Owner owner, Handler handler);
    void unregisterHandlers(Owner owner);
    std::map<int, Owner> getCtrlDic() const;
    /// All that are registered, by number.
    std::vector<const TypeInfo*> getServerPackets() const;

    template <Packet T>
    void sendMsg(const T& packet) {
        static_assert(T::kPacketName.starts_with("CS_"), "only CS_ packets go to the server");
        sendMsg(typeOf<T>(), &packet);
    }
    void sendMsg(const TypeInfo& type, const void* packet);
    bool disconnect();
    void setRecvLimitTime(double seconds);

    /// Takes a packet through the codec to its handler at once, as if the server had sent it. Errors are reported.
    void deliver(const TypeInfo& type, const void* packet);
    template <Packet T>
    void deliver(const T& packet) {
        deliver(typeOf<T>(), &packet);
    }

    void startProfile();
    /// Writes send.csv and receive.csv to the writable folder.
    void stopProfile();

    /// Numbers whose sending and receipt go to the info log.
    std::set<int> watchList;
    /// Sees every request, with or without a connection.
    std::function<void(const TypeInfo&, const void* packet)> onSend;

private:
    struct Registration {
        const TypeInfo* type;
        Owner owner;
        Handler handler;
    };

    void receive(int packetId, const void* packet) const;
    void logWatched(std::string_view direction, int packetId, std::string_view name) const;

    std::map<int, Registration> _registrations;
};

/// "SC_SYS_PING" is handled by "onSCSysPing".
std::string packetHandlerName(std::string_view packetName);
