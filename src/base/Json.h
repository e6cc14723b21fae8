#pragma once

#include <string>
#include <string_view>
#include <variant>
#include <vector>

#include "base/Fields.h"

/// A JSON value. Objects keep the order of their members. Reading a value as the wrong kind throws.
class Json {
public:
    using Array = std::vector<Json>;
    using Members = std::vector<std::pair<std::string, Json>>;

    Json() = default;
    Json(bool value) : _value(value) {}
    Json(int value) : _value(std::int64_t{value}) {}
    Json(std::int64_t value) : _value(value) {}
    Json(double value) : _value(value) {}
    Json(std::string value) : _value(std::move(value)) {}
    Json(std::string_view value) : _value(std::string(value)) {}
    Json(const char* value) : _value(std::string(value)) {}
    explicit Json(Array elements);
    explicit Json(Members members);
    Json(const Json&);
    Json(Json&&) noexcept;
    Json& operator=(const Json&);
    Json& operator=(Json&&) noexcept;
    ~Json();

    static Json array(Array elements = {}) { return Json(std::move(elements)); }
    static Json object(Members members = {}) { return Json(std::move(members)); }
    /// Throws an error that begins with `source` and tells the line. Comments are allowed.
    static Json parse(std::string_view text, std::string_view source = "JSON");
    static std::optional<Json> tryParse(std::string_view text);
    std::string dump() const;

    bool isNull() const { return _value.index() == 0; }
    bool isBool() const { return std::holds_alternative<bool>(_value); }
    bool isInteger() const { return std::holds_alternative<std::int64_t>(_value); }
    bool isNumber() const { return isInteger() || std::holds_alternative<double>(_value); }
    bool isText() const { return std::holds_alternative<std::string>(_value); }
    bool isArray() const { return std::holds_alternative<Array>(_value); }
    bool isObject() const { return std::holds_alternative<Members>(_value); }

    bool asBool() const;
    /// Also takes a decimal number that is whole.
    std::int64_t asInteger() const;
    double asNumber() const;
    const std::string& asText() const;
    const Array& elements() const;
    Array& elements();
    const Members& members() const;
    Members& members();

    /// The member of that name; null when there is none or this is no object.
    const Json& operator[](std::string_view name) const;
    /// Adds or replaces a member. A null value becomes an object first.
    Json& set(std::string_view name, Json value);

    bool operator==(const Json&) const;

private:
    [[noreturn]] void failKind(std::string_view expected) const;

    std::variant<std::monostate, bool, std::int64_t, double, std::string, Array, Members> _value;
};

struct JsonReading {
    /// Begins every error message, which goes on with the path to the bad value.
    std::string_view source = "JSON";
    /// Whether a member that the struct lacks is an error.
    bool strict = false;
};

/// Fills a value described by FIELDS; what the JSON leaves out or sets to null stays as it is. A record is an object,
/// or an array of its fields in order (`[3, 100]` for a cost); one of a single text may be that text. A bool may be 0
/// or 1.
void readJson(const Json& json, const TypeInfo& type, void* value, JsonReading reading = {});
Json writeJson(const TypeInfo& type, const void* value);

template <class T>
T fromJson(const Json& json, JsonReading reading = {}) {
    T value{};
    readJson(json, typeOf<T>(), &value, reading);
    return value;
}

template <class T>
Json toJson(const T& value) {
    return writeJson(typeOf<T>(), &value);
}
