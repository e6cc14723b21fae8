#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "base/Color.h"
#include "base/Geometry.h"

namespace qx {

/// Left or top, middle, right or bottom.
enum class RichAlign { Start, Center, End };

/// What the enclosing tags ask for; whatever is unset falls back to the label's own setting.
struct RichStyle {
    std::optional<Color> color;
    std::optional<double> fontSize;
    std::optional<RichAlign> align;
    bool underline = false;
    /// The index of the touchable element that this is part of.
    std::optional<std::size_t> element;

    bool operator==(const RichStyle&) const = default;
};

/// A stretch of text in one style, a picture, or a line break.
struct RichSpan {
    enum class Kind { Text, Image, Break };

    Kind kind = Kind::Text;
    /// The characters, or a picture's path.
    std::string text;
    RichStyle style;
    /// A side that is 0 follows the picture.
    Size imageSize;
    /// Where a picture stands in a taller line.
    RichAlign imageAlign = RichAlign::Center;
};

/// A `<font touch=true value=...>` element, as "ElementClicked" reports it.
struct RichElement {
    std::string value;
    std::string text;

    bool operator==(const RichElement&) const = default;
};

/// Parsed markup; docs/rich-text.md tells the grammar.
struct RichText {
    std::vector<RichSpan> spans;
    std::vector<RichElement> elements;
    /// Where the whole text stands in its box, from `<text valign>`.
    std::optional<RichAlign> valign;

    /// Takes any bytes and never fails: what is not markup is text.
    static RichText parse(std::string_view markup);
    /// The characters that show, with "\n" for a break.
    std::string plainText() const;
};

}  // namespace qx

/// Makes what a player typed safe to put into markup, as text or as a quoted value: it shows exactly as typed.
std::string escapeRichText(std::string_view text);
