#pragma once

#include "base/Fields.h"

namespace standin {

/// Packet types by number and by name. The client has no such list; it only knows what its controllers register.
class Catalogue {
public:
    /// Throws when two share a number or a name.
    explicit Catalogue(const std::vector<const TypeInfo*>& packets);
    /// Every PACKET of every *Protocol.h below src/, as found by the build.
    static const Catalogue& ofGame();

    const std::map<int, const TypeInfo*>& packets() const { return _byId; }
    /// Both throw for an unknown packet.
    const TypeInfo& withId(int packetId) const;
    const TypeInfo& named(std::string_view name) const;

private:
    std::map<int, const TypeInfo*> _byId;
    std::map<std::string_view, const TypeInfo*> _byName;
};

}  // namespace standin
