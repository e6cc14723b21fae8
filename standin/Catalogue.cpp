#include "standin/Catalogue.h"

#include "base/Error.h"

/// Generated.
void listAllPackets(std::vector<const TypeInfo*>& packets);

namespace standin {

namespace {

using Kind = TypeInfo::Kind;

class Describer {
public:
    std::string fieldsOf(const TypeInfo& record) {
        if (std::ranges::count(_open, &record)) return " (as the record around it)";
        _open.push_back(&record);
        const std::string lineStart = "\n" + std::string(4 * _open.size(), ' ');
        std::string text;
        for (const FieldInfo& field : record.fields) {
            if (field.type().kind != Kind::Columns)
                text += fmt::format("{}{}: {}", lineStart, field.name, describe(field.type()));
            else
                for (const FieldInfo& column : field.type().element().fields)
                    text +=
                        fmt::format("{}{}.{}: list of {}", lineStart, field.name, column.name, describe(column.type()));
        }
        _open.pop_back();
        return text;
    }

private:
    std::string describe(const TypeInfo& type) {
        switch (type.kind) {
            case Kind::Bool: return "bool";
            case Kind::Integer:
                return fmt::format("{}int{}{}", type.isSigned ? "" : "u", type.size * 8,
                                   type.refersTo.empty() ? "" : fmt::format(" (row of {})", type.refersTo));
            case Kind::Real: return "number";
            case Kind::Text: return type.isId ? "id" : "text";
            case Kind::Any: return "any";
            case Kind::Optional: return "optional " + describe(type.element());
            case Kind::List: return "list of " + describe(type.element());
            case Kind::Columns: return "one list per field of " + describe(type.element());
            case Kind::Map: return "map from int32 to " + describe(type.element());
            case Kind::Record: break;
        }
        return "record" + fieldsOf(type);
    }

    std::vector<const TypeInfo*> _open;
};

}  // namespace

Catalogue::Catalogue(const std::vector<const TypeInfo*>& packets) {
    for (const TypeInfo* packet : packets) {
        const std::string_view name = packet->packetName;
        require(name.starts_with("CS_") || name.starts_with("SC_"), "packet {} must begin with CS_ or SC_", name);
        require(_byName.emplace(name, packet).second, "two packets are named {}", name);
        const auto [entry, isNew] = _byId.emplace(packet->packetId, packet);
        require(isNew, "{} and {} share the number {}", entry->second->packetName, name, packet->packetId);
    }
}

const Catalogue& Catalogue::ofGame() {
    static const Catalogue catalogue = [] {
        std::vector<const TypeInfo*> packets;
        listAllPackets(packets);
        return Catalogue(packets);
    }();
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

std::string describePacket(const TypeInfo& packet) {
    return fmt::format("{} {}{}", packet.packetId, packet.packetName, Describer().fieldsOf(packet));
}

}  // namespace standin
