/*
 * Parses markup into spans of text, pictures and breaks, and escapes plain text for use in it. At
 * each position the parser tries a tag first and, failing that, takes one character or entity, so
 * broken and unknown tags show as text. The take helpers shorten the view that they are given; tag
 * names and attribute values remain views into the markup, which must outlive the parse. A stack
 * of scopes supplies the style of each new span.
 */
#include "platform/qx/RichText.h"

#include <algorithm>
#include <charconv>

namespace qx {
namespace {

// Markup also comes from the server, so everything that costs time or memory is bounded.
constexpr std::size_t kMaxTagLength = 1024;
constexpr std::size_t kMaxDepth = 64;
constexpr double kMaxFontSize = 200;
constexpr double kMaxImageSide = 2048;

constexpr std::string_view kBlanks = " \t\r\n";
// takeCharacter and escapeRichText share this table, so what one writes the other reads back.
constexpr std::pair<char, std::string_view> kEntities[] = {
    {'&', "&amp;"}, {'<', "&lt;"}, {'>', "&gt;"}, {'"', "&quot;"}, {'\'', "&apos;"}};

bool take(std::string_view& text, std::string_view prefix) {
    if (!text.starts_with(prefix)) return false;
    text.remove_prefix(prefix.size());
    return true;
}

// A count beyond the end takes all that is left. Callers rely on it when they pass the npos of a
// search that found nothing.
std::string_view takeFirst(std::string_view& text, std::size_t count) {
    const std::string_view first = text.substr(0, count);
    text.remove_prefix(first.size());
    return first;
}

void skipBlanks(std::string_view& text) {
    takeFirst(text, text.find_first_not_of(kBlanks));
}

std::string_view takeName(std::string_view& text) {
    return takeFirst(text, text.find_first_not_of("abcdefghijklmnopqrstuvwxyz-_"));
}

// The text must not be empty, or front() would have no character to return. An ampersand that
// begins no known entity stands for itself.
char takeCharacter(std::string_view& text) {
    for (const auto& [character, entity] : kEntities)
        if (take(text, entity)) return character;
    return takeFirst(text, 1).front();
}

std::string unescape(std::string_view text) {
    std::string plain;
    while (!text.empty()) plain += takeCharacter(text);
    return plain;
}

// A quoted value runs to the next quote of the same kind, and one that is never closed breaks the
// tag. An unquoted value may be empty.
std::optional<std::string_view> takeValue(std::string_view& text) {
    if (text.starts_with('\'') || text.starts_with('"')) {
        const std::size_t end = text.find(text.front(), 1);
        if (end == std::string_view::npos) return std::nullopt;
        // For 'abc' the closing quote is at 4: five characters are taken and the three from index
        // 1 are returned.
        return takeFirst(text, end + 1).substr(1, end - 1);
    }
    std::size_t end = text.find_first_of(" \t\r\n<>");
    // Leaves the slash of a closing "/>" for takeTag: in a.png/> the search stops at 6 and the
    // value ends at 5. Other slashes stay in the value, as paths need them.
    if (end != std::string_view::npos && end > 0 && text.substr(end - 1, 2) == "/>") --end;
    return takeFirst(text, end);
}

struct Tag {
    std::string_view name;
    bool closes = false;
    bool isEmpty = false;
    std::vector<std::pair<std::string_view, std::string_view>> attributes;

    /// Reads `name = value` pairs for as long as there are some; false when one is broken.
    bool takeAttributes(std::string_view& text) {
        while (true) {
            skipBlanks(text);
            const std::string_view key = takeName(text);
            if (key.empty()) return true;
            skipBlanks(text);
            if (!take(text, "=")) return false;
            skipBlanks(text);
            const auto value = takeValue(text);
            if (!value) return false;
            attributes.emplace_back(key, *value);
        }
    }

    // The first of several equal keys wins, and a missing key reads the same as an empty value.
    std::string_view operator[](std::string_view key) const {
        for (const auto& attribute : attributes)
            if (attribute.first == key) return attribute.second;
        return {};
    }
};

// The text may be partly consumed even on failure, so the caller passes a copy that it can throw
// away.
std::optional<Tag> takeTag(std::string_view& text) {
    if (!take(text, "<")) return std::nullopt;
    Tag tag;
    tag.closes = take(text, "/");
    tag.name = takeName(text);
    if (!tag.takeAttributes(text)) return std::nullopt;
    tag.isEmpty = take(text, "/");
    if (!take(text, ">")) return std::nullopt;
    return tag;
}

// A failed conversion leaves 0, which is refused, and the negated comparison refuses NaN too. What
// follows the number is ignored: "24px" gives 24, and "500" with a limit of 200 gives 200.
std::optional<double> readLength(std::string_view text, double limit) {
    double length = 0;
    std::from_chars(text.data(), text.data() + text.size(), length);
    if (!(length >= 1)) return std::nullopt;
    return std::min(length, limit);
}

std::optional<RichAlign> readAlign(std::string_view text) {
    if (text == "left" || text == "top") return RichAlign::Start;
    if (text == "center") return RichAlign::Center;
    if (text == "right" || text == "bottom") return RichAlign::End;
    return std::nullopt;
}

bool readFlag(std::string_view text) {
    return text == "1" || text == "true";
}

class Parser {
public:
    RichText parse(std::string_view markup) {
        while (!markup.empty()) {
            if (takeMarkup(markup)) continue;
            const char character = takeCharacter(markup);
            if (character == '\n')
                addBreak();
            else if (character != '\r')
                addCharacter(character);
        }
        // The result is moved out, so a Parser serves for one parse only.
        return std::move(_result);
    }

private:
    struct Scope {
        std::string_view tagName;
        RichStyle style;
    };

    const RichStyle& style() const { return _scopes.back().style; }

    // Works on a copy, and moves the markup on only after the tag was both read and applied. A tag
    // that does not end within the window is treated as text.
    bool takeMarkup(std::string_view& markup) {
        const std::string_view window = markup.substr(0, kMaxTagLength);
        std::string_view rest = window;
        auto tag = takeTag(rest);
        if (!tag || !apply(*tag)) return false;
        markup.remove_prefix(window.size() - rest.size());
        return true;
    }

    bool apply(Tag& tag) {
        if (tag.name == "font" || tag.name == "text") return tag.closes ? close(tag.name) : open(tag);
        // A closing image tag is swallowed without effect.
        if (tag.name == "image" || tag.name == "img") return tag.closes || addImage(tag);
        if (tag.name != "br") return false;
        if (!tag.closes) addBreak();
        return true;
    }

    bool open(const Tag& tag) {
        // The stack starts with one scope, so 64 tags can be open at once; the 65th is refused and
        // shows as text.
        if (_scopes.size() > kMaxDepth) return false;
        if (tag.isEmpty) return true;
        // Starts from the enclosing style, so an attribute that is missing or unreadable keeps the
        // inherited setting.
        RichStyle inner = style();
        if (const auto color = Color::parse(tag["color"])) inner.color = color;
        // "font-size" is read last and wins if both are valid.
        for (const char* key : {"size", "font-size"})
            if (const auto size = readLength(tag[key], kMaxFontSize)) inner.fontSize = size;
        if (const auto align = readAlign(tag["align"])) inner.align = align;
        // This belongs to the whole text and not to the scope: the last valid one holds, even
        // after its tag is closed.
        if (const auto valign = readAlign(tag["valign"])) _result.valign = valign;
        if (!tag["underline"].empty()) inner.underline = readFlag(tag["underline"]);
        if (readFlag(tag["touch"])) {
            // The index is read before the element is added, so it is that of the new one. Inside
            // nested touchable tags, characters count for the innermost only.
            inner.element = _result.elements.size();
            _result.elements.push_back({.value = unescape(tag["value"])});
        }
        _scopes.push_back({tag.name, inner});
        return true;
    }

    /// Also closes whatever was left open inside.
    bool close(std::string_view name) {
        // The search from the back finds the innermost tag of that name. base() points one past
        // it, hence the prev.
        const auto scope = std::ranges::find(_scopes.rbegin(), _scopes.rend(), name, &Scope::tagName);
        if (scope == _scopes.rend()) return false;
        _scopes.erase(std::prev(scope.base()), _scopes.end());
        return true;
    }

    bool addImage(Tag& tag) {
        // Some texts close the quote of `src` only after the size: src='com_v.png width = 30, height = 30'.
        std::string_view source = tag["src"];
        const std::string_view path = takeFirst(source, source.find(" width"));
        // From "a.png width = 30, height = 30" the path takes a.png and the rest is read as
        // attributes. The width arrives as "30,", whose comma readLength ignores. A width given
        // outside the quotes comes earlier in the list and wins.
        tag.takeAttributes(source);
        if (path.empty()) return false;

        RichSpan image{.kind = RichSpan::Kind::Image, .text = unescape(path), .style = style()};
        // A picture is tinted only by its own tag, not by the colour of the text around it.
        image.style.color = Color::parse(tag["color"]);
        image.imageSize = {readLength(tag["width"], kMaxImageSide).value_or(0),
                           readLength(tag["height"], kMaxImageSide).value_or(0)};
        image.imageAlign = readAlign(tag["valign"]).value_or(RichAlign::Center);
        _result.spans.push_back(std::move(image));
        return true;
    }

    // The style goes along because its font size gives an empty line its height.
    void addBreak() { _result.spans.push_back({.kind = RichSpan::Kind::Break, .style = style()}); }

    void addCharacter(char character) {
        auto& spans = _result.spans;
        // The comparison includes the element index, so two touchable elements side by side never
        // share a span.
        if (spans.empty() || spans.back().kind != RichSpan::Kind::Text || spans.back().style != style())
            spans.push_back({.style = style()});
        spans.back().text += character;
        if (style().element) _result.elements[*style().element].text += character;
    }

    RichText _result;
    // The bottom scope has the default style and no name. close is called only for "font" and
    // "text", so this scope is never removed and style() always has one to return.
    std::vector<Scope> _scopes{1};
};

}  // namespace

RichText RichText::parse(std::string_view markup) {
    return Parser().parse(markup);
}

std::string RichText::plainText() const {
    std::string plain;
    for (const RichSpan& span : spans) {
        if (span.kind == RichSpan::Kind::Text) plain += span.text;
        if (span.kind == RichSpan::Kind::Break) plain += '\n';
    }
    return plain;
}

}  // namespace qx

std::string escapeRichText(std::string_view text) {
    std::string escaped;
    for (const char character : text) {
        const auto entity = std::ranges::find(qx::kEntities, character, [](const auto& pair) { return pair.first; });
        if (entity == std::end(qx::kEntities))
            escaped += character;
        else
            escaped += entity->second;
    }
    return escaped;
}
