/*
 * Converts between `Json` and values in memory by walking their `TypeInfo`, so no type needs code
 * of its own. Reading recurses through `Reader`, which tracks the steps from the root; when
 * something throws, `readJson` puts the source and that path before the message. Writing is a
 * plain recursion without a path. A failed read leaves in the target what was stored before the
 * error.
 */
#include <charconv>

#include "base/Error.h"
#include "base/Json.h"
#include "base/Text.h"

namespace {

using Kind = TypeInfo::Kind;

/// Tables may hold a number as a text.
std::optional<Json> numberIn(const std::string& text) {
    // Whole numbers are tried first so that large ones don't lose digits by passing through a
    // double.
    if (const auto whole = parseInteger(text)) return *whole;
    if (const auto number = parseNumber(text)) return *number;
    return std::nullopt;
}

class Reader {
public:
    explicit Reader(bool strict) : _strict(strict) {}

    void read(const Json& json, const TypeInfo& type, void* value) {
        if (json.isNull()) return;
        // Relies on the declared order of the kinds, so a new kind must go on the proper side of
        // `Real`. A text that is no number falls through and fails below with the usual message
        // about the wrong kind.
        if (json.isText() && type.kind <= Kind::Real)
            if (const auto number = numberIn(json.asText())) return read(*number, type, value);
        switch (type.kind) {
            case Kind::Bool: *static_cast<bool*>(value) = json.isBool() ? json.asBool() : json.asInteger() != 0; return;
            case Kind::Integer: return require(type.writeInteger(value, json.asInteger()), "the number is too large");
            case Kind::Real: return type.writeReal(value, json.asNumber());
            case Kind::Text:
                *static_cast<std::string*>(value) =
                    type.isId && json.isInteger() ? std::to_string(json.asInteger()) : json.asText();
                return;
            case Kind::Any: *static_cast<Json*>(value) = json; return;
            // Null has already returned above, so an optional is filled only when there is
            // something to read.
            case Kind::Optional: type.resize(value, 1); return read(json, type.element(), type.data(value));
            case Kind::List:
            case Kind::Columns: return readList(json, type, value);
            case Kind::Map: return readMap(json, type, value);
            case Kind::Record:
                // The shorthand for a record with one field. With more fields a text goes on to
                // `readByName`, which throws because it is no object.
                if (json.isText() && type.fields.size() == 1)
                    return read(json, type.fields[0].type(), type.fields[0].in(value));
                return json.isArray() ? readInOrder(json, type, value) : readByName(json, type, value);
        }
    }

    /// Where the reader stood when it threw.
    std::string path() const {
        // The steps "items", 2 and "cost" give `items[2].cost`.
        std::string text;
        for (const Step& step : _path)
            text += step.name.empty() ? fmt::format("[{}]", step.index)
                                      : fmt::format("{}{}", text.empty() ? "" : ".", step.name);
        return text;
    }

private:
    struct Step {
        std::string_view name;
        std::size_t index = 0;
    };

    void readAt(Step step, const Json& json, const TypeInfo& type, void* value) {
        _path.push_back(step);
        read(json, type, value);
        // Skipped when `read` throws, and that is intended: the steps left behind tell `path`
        // where the error arose.
        _path.pop_back();
    }

    void readList(const Json& json, const TypeInfo& type, void* list) {
        const Json::Array& elements = json.elements();
        // Emptying the list first keeps old elements from showing through where the JSON has null.
        type.resize(list, 0);
        type.resize(list, elements.size());
        for (std::size_t i = 0; i < elements.size(); ++i)
            readAt({.index = i}, elements[i], type.element(), type.elementAt(list, i));
    }

    void readMap(const Json& json, const TypeInfo& type, void* map) {
        for (const auto& [name, element] : json.members()) {
            int key = 0;
            const auto [end, error] = std::from_chars(name.data(), name.data() + name.size(), key);
            // The whole name must be a number that fits an int: "-5" passes, while "12x", "+5" and
            // "" throw. No step has been added yet, so the path in the error is that of the map.
            require(error == std::errc() && end == name.data() + name.size(), "key \"{}\" is no whole number", name);
            readAt({name}, element, type.element(), type.insert(map, key));
        }
    }

    void readInOrder(const Json& json, const TypeInfo& type, void* record) {
        const Json::Array& elements = json.elements();
        // Surplus values are an error only in strict mode and are otherwise ignored. With fewer
        // values than fields, the remaining fields keep what they hold.
        require(!_strict || elements.size() <= type.fields.size(), "more than {} values", type.fields.size());
        for (std::size_t i = 0; i < std::min(elements.size(), type.fields.size()); ++i)
            readAt({type.fields[i].name}, elements[i], type.fields[i].type(), type.fields[i].in(record));
    }

    void readByName(const Json& json, const TypeInfo& type, void* record) {
        for (const auto& [name, member] : json.members()) {
            const FieldInfo* field = type.findField(name);
            require(field || !_strict, "unknown field \"{}\"", name);
            if (field) readAt({name}, member, field->type(), field->in(record));
        }
    }

    bool _strict;
    std::vector<Step> _path;
};

}  // namespace

void readJson(const Json& json, const TypeInfo& type, void* value, JsonReading reading) {
    // Declared outside the `try` so that its path is still there in the handler. A message may
    // read `JSON: items[2].cost: expected a whole number, found a text`.
    Reader reader(reading.strict);
    try {
        reader.read(json, type, value);
    } catch (const Error& error) {
        const std::string path = reader.path();
        fail("{}: {}{}{}", reading.source, path, path.empty() ? "" : ": ", error.what());
    }
}

Json writeJson(const TypeInfo& type, const void* value) {
    Json::Array elements;
    Json::Members members;
    switch (type.kind) {
        case Kind::Bool: return *static_cast<const bool*>(value);
        case Kind::Integer: return type.readInteger(value);
        case Kind::Real: return type.readReal(value);
        case Kind::Text: return *static_cast<const std::string*>(value);
        case Kind::Any: return *static_cast<const Json*>(value);
        // An empty optional is written as null, which reading skips.
        case Kind::Optional: return type.count(value) ? writeJson(type.element(), type.data(value)) : Json();
        case Kind::List:
        case Kind::Columns:
            for (std::size_t i = 0; i < type.count(value); ++i)
                elements.push_back(writeJson(type.element(), type.elementAt(value, i)));
            return Json::array(std::move(elements));
        case Kind::Map:
            // JSON names are texts, so the keys are written in decimal, the form that `readMap`
            // parses.
            for (const int key : type.keys(value))
                members.emplace_back(std::to_string(key), writeJson(type.element(), type.elementWithKey(value, key)));
            break;
        case Kind::Record:
            for (const FieldInfo& field : type.fields)
                members.emplace_back(field.name, writeJson(field.type(), field.in(value)));
            break;
    }
    return Json::object(std::move(members));
}
