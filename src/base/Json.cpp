/*
 * Turns JSON text into a `Json` tree and back, and implements the checked access to the tree.
 * Parsing lets the library's event parser drive a builder, which puts each value directly in its
 * final place. Writing goes the other way, through a copy in the library's ordered type. The
 * readers check the kind first and throw through `failKind`, while lookup by name gives null
 * instead.
 */
#include "base/Json.h"

#include <nlohmann/json.hpp>

#include "base/Error.h"

namespace {

/// Builds a `Json` straight from the parser's events.
class Builder {
public:
    Json root;
    std::string error;

    bool null() { return add({}); }
    bool boolean(bool value) { return add(value); }
    bool number_integer(std::int64_t value) { return add(value); }
    // The parser reports whole numbers without a minus sign here. Those above the signed 64-bit
    // range, from 9223372036854775808 on, become decimal numbers and may lose digits.
    bool number_unsigned(std::uint64_t value) {
        return std::in_range<std::int64_t>(value) ? add(static_cast<std::int64_t>(value))
                                                  : add(static_cast<double>(value));
    }
    bool number_float(double value, const std::string&) { return add(value); }
    bool string(std::string& value) { return add(value); }
    bool binary(nlohmann::json::binary_t&) { return false; }
    bool start_object(std::size_t) { return open(Json::object()); }
    bool start_array(std::size_t) { return open(Json::array()); }
    bool end_object() { return close(); }
    bool end_array() { return close(); }
    // Adds the member with a null value, which `place` overwrites when the value's own event
    // follows.
    bool key(std::string& name) {
        _open.back()->members().emplace_back(name, Json());
        return true;
    }
    bool parse_error(std::size_t, const std::string&, const std::exception& exception) {
        const std::string_view message = exception.what();
        // The library's messages start with an identifier in square brackets; only the part after
        // it is kept.
        error = message.substr(message.find("] ") + 2);
        return false;
    }

private:
    static constexpr std::size_t kMaxDepth = 64;

    // Stores the value at the root, at the end of the innermost open list or in the member that
    // `key` has just added. The reference returned is to the stored value, which `open` needs.
    Json& place(Json value) {
        if (_open.empty()) return root = std::move(value);
        Json& parent = *_open.back();
        if (parent.isArray()) return parent.elements().emplace_back(std::move(value));
        return parent.members().back().second = std::move(value);
    }
    bool add(Json value) {
        place(std::move(value));
        return true;
    }
    bool open(Json container) {
        _open.push_back(&place(std::move(container)));
        // 64 levels pass and the 65th stops the parse, because returning false ends it. This also
        // bounds the recursion of `toLibrary` for parsed values.
        if (_open.size() > kMaxDepth) error = "nested too deeply";
        return error.empty();
    }
    bool close() {
        _open.pop_back();
        return true;
    }

    // The containers being filled, outermost first. Only the last one grows, so the vectors that
    // hold the others don't reallocate and the pointers stay valid.
    std::vector<Json*> _open;
};

bool build(std::string_view text, Builder& builder) {
    // The two flags refuse further text after the value and skip comments.
    return nlohmann::json::sax_parse(text, &builder, nlohmann::json::input_format_t::json, true, true);
}

nlohmann::ordered_json toLibrary(const Json& json) {
    if (json.isNull()) return nullptr;
    if (json.isBool()) return json.asBool();
    // Must come before the `isNumber` test, which is also true for whole numbers and would turn
    // them into doubles.
    if (json.isInteger()) return json.asInteger();
    if (json.isNumber()) return json.asNumber();
    if (json.isText()) return json.asText();
    auto result = json.isArray() ? nlohmann::ordered_json::array() : nlohmann::ordered_json::object();
    if (json.isArray())
        for (const Json& element : json.elements()) result.push_back(toLibrary(element));
    else
        for (const auto& [name, value] : json.members()) result[name] = toLibrary(value);
    return result;
}

}  // namespace

Json::Json(Array elements) : _value(std::move(elements)) {}
Json::Json(Members members) : _value(std::move(members)) {}
Json::Json(const Json&) = default;
Json::Json(Json&&) noexcept = default;
Json::~Json() = default;

Json& Json::operator=(const Json& other) {
    // Copies first and then moves, so `other` may be a part of this value.
    return *this = Json(other);
}

Json& Json::operator=(Json&& other) noexcept {
    auto value = std::move(other._value);  // `other` may be a part of this value, as in `json = json["data"]`
    _value = std::move(value);
    return *this;
}

// Written out: clang 16 crashes on the defaulted form of a recursive type.
bool Json::operator==(const Json& other) const {
    return _value == other._value;
}

Json Json::parse(std::string_view text, std::string_view source) {
    Builder builder;
    if (!build(text, builder)) fail("{}: {}", source, builder.error);
    return std::move(builder.root);
}

std::optional<Json> Json::tryParse(std::string_view text) {
    Builder builder;
    if (!build(text, builder)) return std::nullopt;
    return std::move(builder.root);
}

std::string Json::dump() const {
    // Writes a single line without indentation. Invalid UTF-8 is replaced rather than making the
    // library throw.
    return toLibrary(*this).dump(-1, ' ', false, nlohmann::json::error_handler_t::replace);
}

void Json::failKind(std::string_view expected) const {
    // Indexed by the variant's alternative, so the order must match the declaration of `_value`.
    constexpr std::string_view kKinds[] = {"null",   "a bool", "a whole number", "a decimal number",
                                           "a text", "a list", "an object"};
    fail("expected {}, found {}", expected, kKinds[_value.index()]);
}

bool Json::asBool() const {
    if (!isBool()) failKind("a bool");
    return std::get<bool>(_value);
}

std::int64_t Json::asInteger() const {
    if (isInteger()) return std::get<std::int64_t>(_value);
    const double* real = std::get_if<double>(&_value);
    // Accepts 3.0 but not 3.5. NaN fails the comparison with itself and infinity fails the range
    // test, so the cast below is defined for whatever gets through.
    if (!real || *real != std::trunc(*real) || std::abs(*real) >= 0x1p63) failKind("a whole number");
    return static_cast<std::int64_t>(*real);
}

double Json::asNumber() const {
    if (!isNumber()) failKind("a number");
    return isInteger() ? static_cast<double>(asInteger()) : std::get<double>(_value);
}

const std::string& Json::asText() const {
    if (!isText()) failKind("a text");
    return std::get<std::string>(_value);
}

const Json::Array& Json::elements() const {
    if (!isArray()) failKind("a list");
    return std::get<Array>(_value);
}

Json::Array& Json::elements() {
    return const_cast<Array&>(std::as_const(*this).elements());
}

const Json::Members& Json::members() const {
    if (!isObject()) failKind("an object");
    return std::get<Members>(_value);
}

Json::Members& Json::members() {
    return const_cast<Members&>(std::as_const(*this).members());
}

const Json& Json::operator[](std::string_view name) const {
    // One shared null lets lookups be chained: `json["a"]["b"]` is null even when "a" is missing.
    static const Json kNull;
    if (!isObject()) return kNull;
    const auto found = std::ranges::find(members(), name, &Members::value_type::first);
    return found == members().end() ? kNull : found->second;
}

Json& Json::set(std::string_view name, Json value) {
    // Kinds other than null and object throw in `members()`. A replaced member keeps its position.
    if (isNull()) *this = object();
    const auto found = std::ranges::find(members(), name, &Members::value_type::first);
    if (found == members().end())
        members().emplace_back(name, std::move(value));
    else
        found->second = std::move(value);
    return *this;
}
