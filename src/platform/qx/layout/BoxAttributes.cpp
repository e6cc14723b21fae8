// The attributes that tell size, place and stacking.

#include "platform/qx/layout/Layout.h"

namespace qx {
namespace {

// The upper bound that parseColumns accepts.
constexpr int kMaxColumns = 1000;

std::optional<Length> parseLength(std::string_view text) {
    if (text == "auto") return std::nullopt;
    const bool isPercent = text.ends_with('%');
    // The flag counts as 1 in the subtraction and so cuts off the percent sign: "50%" becomes the
    // value 50 with isPercent set.
    return Length{parseValue<double>(text.substr(0, text.size() - isPercent)), isPercent};
}

std::optional<Length> parseExtent(std::string_view text) {
    const std::optional<Length> length = parseLength(text);
    // Just width and height come through here. x and y use parseLength directly and may be
    // negative, and "auto" passes as no length.
    require(!length || length->value >= 0, "a size cannot be negative");
    return length;
}

Insets parseInsets(std::string_view text) {
    std::vector<double> n;
    for (const std::string& word : splitWords(text)) n.push_back(parseValue<double>(word));
    require(n.size() == 1 || n.size() == 2 || n.size() == 4, "it takes one, two or four numbers");
    // The order is top, right, bottom, left, and missing numbers wrap round: "1 2" gives top and
    // bottom 1, right and left 2. Three numbers are refused above, since the left would wrap to
    // the top's value.
    const auto nth = [&](std::size_t index) { return n[index % n.size()]; };
    return {.left = nth(3), .top = nth(0), .right = nth(1), .bottom = nth(2)};
}

std::optional<Dock> parseDock(std::string_view text) {
    using enum Align;
    // Auto on the second axis lets a widget that stretches fill that side, and centres others.
    // "fill" is the one choice with Stretch, which floatItem relies on when it tests the
    // horizontal side alone.
    return parseChoice<std::optional<Dock>>(text, {{"none", std::nullopt},
                                                   {"fill", Dock{Stretch, Stretch}},
                                                   {"center", Dock{Center, Center}},
                                                   {"top", Dock{Auto, Start}},
                                                   {"bottom", Dock{Auto, End}},
                                                   {"left", Dock{Start, Auto}},
                                                   {"right", Dock{End, Auto}},
                                                   {"top-left", Dock{Start, Start}},
                                                   {"top-right", Dock{End, Start}},
                                                   {"bottom-left", Dock{Start, End}},
                                                   {"bottom-right", Dock{End, End}}});
}

Align parseAlign(std::string_view text) {
    using enum Align;
    // The words for both axes are accepted everywhere, so "left" and "top" mean the same whichever
    // way the container runs.
    return parseChoice<Align>(text, {{"start", Start},
                                     {"left", Start},
                                     {"top", Start},
                                     {"center", Center},
                                     {"end", End},
                                     {"right", End},
                                     {"bottom", End},
                                     {"stretch", Stretch}});
}

Justify parseJustify(std::string_view text) {
    using enum Justify;
    return parseChoice<Justify>(
        text, {{"start", Start}, {"center", Center}, {"end", End}, {"between", Between}, {"around", Around}});
}

Flow parseFlow(std::string_view text) {
    using enum Flow;
    return parseChoice<Flow>(text, {{"none", None}, {"row", Row}, {"column", Column}, {"grid", Grid}});
}

int parseColumns(std::string_view text) {
    // 0 makes the grid wrap by width instead of counting columns.
    if (text == "auto") return 0;
    const int columns = parseValue<int>(text);
    require(columns > 0 && columns <= kMaxColumns, "it must be from 1 to {}, or auto", kMaxColumns);
    return columns;
}

// The value is parsed before it gets here and is kept in the function, so applying it to a box is
// a plain write that cannot meet bad text.
template <class Field, class Value>
std::function<void(Box&)> assign(Field Box::*field, Value value) {
    return [field, value](Box& box) { box.*field = value; };
}

}  // namespace

// Bad text fails here, not when the result is applied. An unknown name gives an empty function,
// which the caller has to test before calling.
std::function<void(Box&)> parseBoxAttribute(std::string_view name, std::string_view text) {
    if (name == "width") return assign(&Box::width, parseExtent(text));
    if (name == "height") return assign(&Box::height, parseExtent(text));
    // The minimum lies inside minSize, out of reach of the member pointer that assign takes, so it
    // has its own function.
    if (name == "minWidth") return [least = parseValue<double>(text)](Box& box) { box.minSize.width = least; };
    if (name == "minHeight") return [least = parseValue<double>(text)](Box& box) { box.minSize.height = least; };
    if (name == "x") return assign(&Box::x, parseLength(text));
    if (name == "y") return assign(&Box::y, parseLength(text));
    if (name == "dock") return assign(&Box::dock, parseDock(text));
    if (name == "margin") return assign(&Box::margin, parseInsets(text));
    if (name == "padding") return assign(&Box::padding, parseInsets(text));
    if (name == "grow") return assign(&Box::grow, parseValue<double>(text));
    if (name == "alignSelf") return assign(&Box::alignSelf, parseAlign(text));
    if (name == "keepSpace") return assign(&Box::keepsSpace, parseValue<bool>(text));
    if (name == "flow") return assign(&Box::flow, parseFlow(text));
    if (name == "align") return assign(&Box::align, parseAlign(text));
    if (name == "justify") return assign(&Box::justify, parseJustify(text));
    if (name == "gap") return assign(&Box::gap, parseValue<Vec2>(text));
    if (name == "columns") return assign(&Box::columns, parseColumns(text));
    return nullptr;
}

// The fields not named keep their defaults, so any other tag starts without a flow. A Spacer
// differs only by its weight, which makes it take up spare room in a row or column.
Box initialBox(std::string_view tag) {
    if (tag == "Row") return {.flow = Flow::Row};
    if (tag == "Column") return {.flow = Flow::Column};
    if (tag == "Grid") return {.flow = Flow::Grid};
    if (tag == "Spacer") return {.grow = 1};
    return {};
}

}  // namespace qx
