/*
 * Converts attribute texts into typed values and manages the list of widget kinds. The parseValue
 * specialisations throw on malformed text with a message that quotes it or says what is wanted.
 * Kinds are added base first, and each starts with a copy of its base's attributes.
 */
#include "platform/qx/layout/WidgetKinds.h"

#include <algorithm>
#include <charconv>

#include "base/Text.h"
#include "platform/qx/WidgetManager.h"

namespace qx {
namespace {

constexpr double kLargestNumber = 1e9;

template <class Number>
std::optional<Number> readNumber(std::string_view text) {
    Number number{};
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    // The whole text must be the number: "12px" stops at the "p" and is refused, as is "1.5" for
    // an int.
    if (error != std::errc() || end != text.data() + text.size()) return std::nullopt;
    // The comparison also refuses "inf" and "nan", which from_chars accepts for a double.
    return std::abs(double(number)) <= kLargestNumber ? std::optional(number) : std::nullopt;
}

// Throws when there is no value; `text` and `wanted` only serve the message.
template <class T>
T valueOr(std::optional<T> value, std::string_view text, std::string_view wanted) {
    require(value, "\"{}\" is not {}", text, wanted);
    return *value;
}

}  // namespace

std::vector<std::string> splitWords(std::string_view text) {
    return splitAny(text, " ");
}

template <>
double parseValue(std::string_view text) {
    return valueOr(readNumber<double>(text), text, "a number");
}

template <>
int parseValue(std::string_view text) {
    return valueOr(readNumber<int>(text), text, "a whole number");
}

template <>
bool parseValue(std::string_view text) {
    return parseChoice<bool>(text, {{"true", true}, {"false", false}});
}

template <>
Color parseValue(std::string_view text) {
    return valueOr(Color::parse(text), text, "a colour");
}

template <>
Vec2 parseValue(std::string_view text) {
    const std::vector<std::string> words = splitWords(text);
    // Ensures that front and back exist. For "5" both are the same word, giving 5 and 5; "5 8"
    // gives 5 and 8.
    require(words.size() == 1 || words.size() == 2, "it takes one number or two");
    return {parseValue<double>(words.front()), parseValue<double>(words.back())};
}

template <>
Size parseValue(std::string_view text) {
    const Vec2 pair = parseValue<Vec2>(text);
    return {pair.x, pair.y};
}

template <>
std::string parseValue(std::string_view text) {
    return std::string(text);
}

LayoutText::LayoutText(std::string_view text)
    : _literal(text), _id(text.starts_with('#') ? readNumber<int>(text.substr(1)) : std::nullopt) {}

std::string LayoutText::resolve() const {
    const WidgetManager& widgets = WidgetManager::get();
    return _id ? widgets.resolveText(*_id) : widgets.resolveLiteral(_literal);
}

const WidgetKind* WidgetKinds::find(std::string_view name) const {
    const auto found = std::ranges::find(_kinds, name, &WidgetKind::name);
    return found == _kinds.end() ? nullptr : &*found;
}

WidgetKind& WidgetKinds::addKind(std::string_view name, std::string_view base, Ref<Widget> (*create)()) {
    const WidgetKind* inherited = find(base);
    // A kind that names itself as its base starts a family and has no attributes at first.
    require(inherited || name == base, "kind {} must be added after its base {}", name, base);
    // The attributes are copied, so those added to the base later do not reach this kind.
    return _kinds.emplace_back(WidgetKind{name, create, inherited ? inherited->attributes : std::vector<Attribute>()});
}

}  // namespace qx
