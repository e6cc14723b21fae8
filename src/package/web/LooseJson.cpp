/*
 * Reads JSON values leniently: numbers are first turned into text and then parsed, so 7 and "7"
 * give the same result.
 */
#include "package/web/LooseJson.h"

#include "base/Text.h"

std::int64_t looseNumber(const Json& value, std::int64_t fallback) {
    return parseInteger(looseText(value)).value_or(fallback);
}

int looseInt(const Json& value, int fallback) {
    return parseInt(looseText(value)).value_or(fallback);
}

std::string looseText(const Json& value) {
    // Whole numbers are tested first, so that they are not written as fractional ones.
    if (value.isInteger()) return toText(value.asInteger());
    if (value.isNumber()) return toText(value.asNumber());
    return value.isText() ? value.asText() : "";
}

std::vector<Json> looseList(const Json& value) {
    if (value.isArray()) return value.elements();
    std::vector<Json> values;
    if (value.isObject())
        for (const auto& member : value.members()) values.push_back(member.second);
    // Anything but a list or an object gives an empty list.
    return values;
}
