/*
 * Indexes packet types by number and by name, and rejects a bad list while building, so that later
 * look-ups fail only for unknown keys. The maps hold pointers and views into the `TypeInfo`
 * objects, which must outlive the catalogue.
 */
#include "standin/Catalogue.h"

#include "base/Error.h"
#include "standin/PacketList.h"

namespace standin {

Catalogue::Catalogue(const std::vector<const TypeInfo*>& packets) {
    for (const TypeInfo* packet : packets) {
        const std::string_view name = packet->packetName;
        require(name.starts_with("CS_") || name.starts_with("SC_"), "packet {} must begin with CS_ or SC_", name);
        require(_byName.emplace(name, packet).second, "two packets are named {}", name);
        // On a clash `entry` is the packet that came first, which lets the message name both.
        const auto [entry, isNew] = _byId.emplace(packet->packetId, packet);
        require(isNew, "{} and {} share the number {}", entry->second->packetName, name, packet->packetId);
    }
}

const Catalogue& Catalogue::ofGame() {
    // Built at the first call; if that throws, the next call tries again.
    static const Catalogue catalogue(PacketList::ofGame().packets);
    return catalogue;
}

const TypeInfo& Catalogue::withId(int packetId) const {
    const auto found = _byId.find(packetId);
    require(found != _byId.end(), "no packet has the number {}", packetId);
    return *found->second;
}

const TypeInfo& Catalogue::named(std::string_view name) const {
    const auto found = _byName.find(name);
    require(found != _byName.end(), "no packet is named {}", name);
    return *found->second;
}

}  // namespace standin
