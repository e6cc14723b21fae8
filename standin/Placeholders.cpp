/*
 * Replaces texts that begin with "$" in a JSON tree by the account's name, a time in seconds or a
 * field of the request. occurIn() tells whether a tree holds such a text at all, and fill() walks
 * through arrays and objects and replaces each one. An unknown name, a malformed offset or a
 * missing request field ends in an error, not in a default.
 */
#include "standin/Placeholders.h"

#include <charconv>

#include "base/Error.h"
#include "standin/features/Times.h"

namespace standin {

namespace {

bool takePrefix(std::string_view& text, std::string_view prefix) {
    if (!text.starts_with(prefix)) return false;
    text.remove_prefix(prefix.size());
    return true;
}

/// "+1d-30m" in seconds.
std::int64_t offsetOf(std::string_view text) {
    // The empty unit must stay last, because every text begins with it. It makes a bare number
    // mean seconds, and it guarantees that the search below finds a unit.
    constexpr std::pair<std::string_view, std::int64_t> kUnits[] = {{"d", kDay}, {"h", 3600}, {"m", 60}, {"", 1}};
    std::int64_t offset = 0;
    while (!text.empty()) {
        int count = 0;
        // Reading starts behind the sign; the loop has made sure that there is at least one
        // character.
        const auto [end, error] = std::from_chars(text.data() + 1, text.data() + text.size(), count);
        require((text[0] == '+' || text[0] == '-') && error == std::errc(), "\"{}\" is no time offset", text);
        const int sign = text[0] == '-' ? -1 : 1;
        text.remove_prefix(end - text.data());
        const auto* unit = std::ranges::find_if(kUnits, [&](const auto& unit) { return takePrefix(text, unit.first); });
        // "+1d-30m" adds kDay in the first round and takes away 1800 in the second.
        offset += unit->second * count * sign;
    }
    return offset;
}

Json memberAt(const Json& record, std::string_view path) {
    const std::string_view name = path.substr(0, path.find('.'));
    // Checked before the member is read, so that the error names the part of the path that is
    // missing.
    require(record.isObject() && std::ranges::count(record.members(), name, &Json::Members::value_type::first),
            "the request has no field \"{}\"", name);
    return name == path ? record[name] : memberAt(record[name], path.substr(name.size() + 1));
}

}  // namespace

bool Placeholders::occurIn(const Json& json) {
    if (json.isArray()) return std::ranges::any_of(json.elements(), occurIn);
    if (json.isObject()) return std::ranges::any_of(json.members(), occurIn, &Json::Members::value_type::second);
    return json.isText() && json.asText().starts_with('$');
}

Json Placeholders::fill(Json json) const {
    if (json.isArray())
        for (Json& element : json.elements()) element = fill(std::move(element));
    if (json.isObject())
        for (auto& [name, member] : json.members()) member = fill(std::move(member));

    std::string_view text = json.isText() ? json.asText() : std::string_view();
    if (!takePrefix(text, "$")) return json;
    // A doubled "$" stands for a plain one: "$$5" becomes "$5", which is not looked at again.
    if (text.starts_with('$')) return text;
    if (text == "account") return account;
    if (takePrefix(text, "now")) return now + offsetOf(text);
    // Taking off the remainder leads back to the start of the day, so "$today+8h" is the same
    // moment all day long.
    if (takePrefix(text, "today")) return now - now % kDay + offsetOf(text);
    // The member is returned as JSON, so a number in the request stays a number.
    if (takePrefix(text, "request.")) return memberAt(request, text);
    fail("unknown placeholder \"${}\"", text);
}

}  // namespace standin
