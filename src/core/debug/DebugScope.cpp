/*
 * Resolves dotted paths to typed pointers, and reads, describes and assigns what they point to. A
 * path starts at a named root; each further key then moves a `DebugVariable` copy on to a field or
 * an element, using the `TypeInfo` of the current value. Reading and writing both go through JSON,
 * so one set of functions serves every described type. The pointers lead into the live variables,
 * so an assignment takes effect at once.
 */
#include "core/debug/DebugScope.h"

#include "base/Error.h"
#include "base/Ranges.h"
#include "base/Text.h"

namespace {

using Kind = TypeInfo::Kind;

// A local hides a global of the same name, and a global hides an upvalue. The result points into
// the frame or the registry, not to a copy.
const DebugVariable* findByName(const std::string& name, const DebugFrame* frame) {
    if (const auto* local = frame ? findBy(frame->locals, &DebugVariable::name, name) : nullptr) return local;
    if (const auto* global = findValue(DebugInterface::get().globals, name)) return global;
    return frame ? findBy(frame->upvalues, &DebugVariable::name, name) : nullptr;
}

/// Moves the variable on to its field or element of that key; false when it has none.
bool descend(DebugVariable& variable, std::string_view key) {
    const TypeInfo& type = *variable.type;
    if (type.kind == Kind::Record) {
        const FieldInfo* field = type.findField(key);
        // The name stays the full path through every step, since `assignDebugVariable` passes it
        // on as the source of the value.
        if (field) variable = {variable.name, &field->type(), field->in(variable.value)};
        return field != nullptr;
    }
    const std::optional<int> number = parseInt(key);
    if (!number || !type.element) return false;
    if (type.kind == Kind::Map) {
        // This check must come before `insert`, so that looking up an absent key does not add an
        // entry to the map.
        if (!contains(type.keys(variable.value), *number)) return false;
        variable.value = type.insert(variable.value, *number);
    } else {
        // For a list of three, the keys 1 to 3 pass and become the indices 0 to 2.
        if (*number < 1 || std::cmp_greater(*number, type.count(variable.value))) return false;
        variable.value = type.elementAt(variable.value, *number - 1);
    }
    variable.type = &type.element();
    return true;
}

/// Steps into an optional; false when it is empty.
bool unwrap(DebugVariable& variable) {
    // An optional takes the list branch of `descend`, as a list of at most one element, so the key
    // "1" fails when it is empty.
    return variable.type->kind != Kind::Optional || descend(variable, "1");
}

std::string_view kindOf(const Json& value) {
    if (value.isNull()) return "null";
    if (value.isBool()) return "bool";
    if (value.isNumber()) return "number";
    if (value.isText()) return "string";
    return value.isArray() ? "list" : "record";
}

}  // namespace

std::optional<DebugVariable> findDebugVariable(std::string_view path, const DebugFrame* frame) {
    const std::vector<std::string> keys = split(path, ".");
    const DebugVariable* root = findByName(keys.front(), frame);
    if (!root) return std::nullopt;
    DebugVariable variable{std::string(path), root->type, root->value};
    // For "hero.skills.1.level" the root is "hero", and the loop takes "skills", "1" and "level"
    // in turn. An optional on the way is opened before the next key is applied, so it needs no key
    // of its own in the path.
    for (std::size_t i = 1; i < keys.size(); ++i)
        if (!unwrap(variable) || !descend(variable, keys[i])) return std::nullopt;
    // The last value is opened too, so a path that ends at an empty optional counts as not found.
    return unwrap(variable) ? std::optional(variable) : std::nullopt;
}

Json debugValueOf(const DebugVariable& variable) {
    return writeJson(*variable.type, variable.value);
}

std::string debugTextOf(const Json& value) {
    if (value.isText()) return value.asText();
    return value.isNumber() && !value.isInteger() ? toText(value.asNumber()) : value.dump();
}

std::vector<std::string> describeDebugValue(std::string_view name, const Json& value, bool withKinds) {
    if (!value.isArray() && !value.isObject()) {
        const std::string line = fmt::format("{} = {}", name, debugTextOf(value));
        return {withKinds ? fmt::format("{}  type({})", line, kindOf(value)) : line};
    }
    std::vector<std::string> lines{fmt::format("{} = {{ ", name)};
    // Only the outer level gets lines of its own; a nested list or record is dumped within the
    // line of its entry.
    const auto addEntry = [&](const Json& key, const Json& entry) {
        lines.push_back(withKinds ? fmt::format("{} type({}) = {} type({})", debugTextOf(key), kindOf(key),
                                                debugTextOf(entry), kindOf(entry))
                                  : fmt::format("{} = {}", debugTextOf(key), debugTextOf(entry)));
    };
    if (value.isObject()) {
        for (const auto& [key, entry] : value.members()) addEntry(key, entry);
    } else {
        int position = 0;
        // Positions start at 1, so that a printed number can be used as a key in a path.
        for (const Json& entry : value.elements()) addEntry(++position, entry);
    }
    lines.push_back("}");
    return lines;
}

void assignDebugVariable(const DebugVariable& variable, std::string_view expression) {
    // A global's path is tried first, so a global wins over a literal that is spelled the same.
    const std::optional<DebugVariable> source = findDebugVariable(expression, nullptr);
    const std::optional<Json> value = source ? debugValueOf(*source) : Json::tryParse(expression);
    require(value, "{} is neither a literal nor a global", expression);
    // `readJson` may have changed part of a record by the time it throws. The earlier value is
    // therefore saved first and written back before the error goes on to the caller.
    const Json before = debugValueOf(variable);
    try {
        readJson(*value, *variable.type, variable.value, {.source = variable.name, .strict = true});
    } catch (const Error&) {
        readJson(before, *variable.type, variable.value);
        throw;
    }
}
