/*
 * Writes a readable list of packets and enums. The packets are sorted by number, and a Describer
 * turns the fields of each into indented lines, going down into nested records. The enums follow
 * by name; their names and values are cut out of the text that the compiler spells for a template
 * function, so readEnum depends on that exact spelling.
 */
#include "standin/PacketList.h"

#include <fmt/format.h>

#include "base/Text.h"

/// Generated.
void listAllPackets(standin::PacketList& packets);

namespace standin {

namespace {

using Kind = TypeInfo::Kind;

struct EnumText {
    std::string_view name;
    /// "1 First, 2 Again"
    std::string values;
};

/// Takes the compiler's "... [E = Mode, V = <(Mode)0, Mode::First, Mode::Again>]" apart.
EnumText readEnum(std::string_view spelt) {
    // The 4 is the length of "E = ", and the 7 below that of ", V = <". The last ">" closes the
    // values.
    const std::size_t name = spelt.find("E = ") + 4, values = spelt.find(", V = <", name);
    EnumText text{spelt.substr(name, values - name)};
    spelt = spelt.substr(values + 7, spelt.rfind('>') - values - 7);
    // The position of an entry is its value, so nameless entries are counted although they are
    // skipped. "(Mode)0, Mode::First, Mode::Again" becomes "1 First, 2 Again".
    for (int value = 0; !spelt.empty(); ++value) {
        const std::string_view entry = spelt.substr(0, spelt.find(", "));
        // The last entry has no ", " behind it. Without the limit, more would be removed than is
        // left, which a string_view does not allow.
        spelt.remove_prefix(std::min(entry.size() + 2, spelt.size()));
        if (entry.front() == '(') continue;
        // What follows the last colon is the bare name. An entry without a colon is kept whole,
        // since npos + 1 is 0.
        text.values +=
            fmt::format("{}{} {}", text.values.empty() ? "" : ", ", value, entry.substr(entry.rfind(':') + 1));
    }
    return text;
}

class Describer {
public:
    explicit Describer(const PacketList& list) : _list(list) {}

    std::string fieldsOf(const TypeInfo& record) {
        // A record that contains itself would otherwise be followed without end. Only the records
        // around this one are open, so a type that is used in two neighbouring fields is written
        // out both times.
        if (std::ranges::count(_open, &record)) return " (as the record around it)";
        _open.push_back(&record);
        // Four blanks for each open record: the fields of a packet are indented by 4, those of a
        // record inside it by 8.
        const std::string lineStart = "\n" + std::string(4 * _open.size(), ' ');
        std::string text;
        for (const FieldInfo& field : record.fields) {
            // A list stored as columns gets one line for each field of its element, such as
            // "items.count: list of int32", because each column is a list of its own.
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
            case Kind::Integer: return describeInteger(type);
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

    std::string describeInteger(const TypeInfo& type) const {
        std::string text = fmt::format("{}int{}", type.isSigned ? "" : "u", type.size * 8);
        if (!type.refersTo.empty()) text += fmt::format(" (row of {})", type.refersTo);
        // The key is the address of the type's TypeInfo, not its name, so only the very object
        // that `add` saw is found.
        if (const auto found = _list.enums.find(&type); found != _list.enums.end())
            text += fmt::format(" ({})", readEnum(found->second).name);
        return text;
    }

    const PacketList& _list;
    std::vector<const TypeInfo*> _open;
};

}  // namespace

const PacketList& PacketList::ofGame() {
    static const PacketList list = [] {
        PacketList packets;
        listAllPackets(packets);
        return packets;
    }();
    return list;
}

std::string PacketList::describe() const {
    // The map sorts by number. Of two packets with one number, the later in the list is kept.
    std::map<int, const TypeInfo*> byNumber;
    for (const TypeInfo* packet : packets) byNumber[packet->packetId] = packet;
    std::string text;
    for (const auto& [number, packet] : byNumber)
        text += fmt::format("{} {}{}\n\n", number, packet->packetName, Describer(*this).fieldsOf(*packet));

    std::map<std::string_view, std::string> byName;
    // The names are views into the spelt text and not into `read`, so they stay valid as keys
    // after each round. The values are a string of their own and are moved out.
    for (const auto& [type, spelt] : enums) {
        EnumText read = readEnum(spelt);
        byName[read.name] = std::move(read.values);
    }
    for (const auto& [name, values] : byName) text += fmt::format("{}: {}\n", name, values);
    return text;
}

}  // namespace standin
