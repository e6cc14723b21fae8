/*
 * Turns a text into a row of pictures. setGlyphs keeps a path pattern; at layout, layOutText has
 * loadGlyphs fill _glyphs with one picture per character and works out the scale that fits them
 * into the box, and drawText later sets them side by side at that scale. An empty _glyphs is the
 * sign, shared by layout and drawing, that the text goes through Label instead, so a text is drawn
 * wholly in pictures or wholly in letters.
 */
#include "platform/qx/BitmapLabel.h"

#include <algorithm>
#include <cctype>

#include "platform/engine/SpriteFrameCache.h"
#include "platform/engine/TextureStore.h"

namespace qx {

namespace {

/// "" for a character that cannot have a picture.
std::string glyphName(char character) {
    constexpr std::pair<char, std::string_view> kMarks[] = {
        {'+', "plus"}, {'-', "minus"}, {'.', "dot"}, {'/', "slash"}, {'%', "percent"}, {':', "colon"}, {',', "comma"}};
    for (const auto& [mark, name] : kMarks)
        if (mark == character) return std::string(name);
    // The cast matters: isalnum is undefined for the negative values a plain char may have.
    return std::isalnum(static_cast<unsigned char>(character)) ? std::string(1, character) : "";
}

}  // namespace

void BitmapLabel::setGlyphs(std::string_view pattern) {
    _pattern = pattern;
    invalidateText();
}

bool BitmapLabel::loadGlyphs() const {
    _glyphs.clear();
    // For "num/{}.png", '7' gives "num/7.png" and '+' gives "num/plus.png". A pattern without
    // "{}", such as the empty one at the start, means no glyphs.
    const std::size_t hole = _pattern.find("{}");
    if (hole == std::string::npos) return false;
    for (const char character : getText()) {
        const std::string name = glyphName(character), path = std::string(_pattern).replace(hole, 2, name);
        if (name.empty() || !(SpriteFrameCache::get().find(path) || TextureStore::get().exists(path))) {
            // Drops the glyphs found so far, since drawText would take a partly filled list for a
            // complete one.
            _glyphs.clear();
            return false;
        }
        _glyphs.emplace_back().load(path);
    }
    return !_glyphs.empty();
}

Size BitmapLabel::layOutText(FixedSize box) const {
    if (!loadGlyphs()) return Label::layOutText(box);
    const double spacing = getTextStyle().letterSpacing;
    // Starting one spacing below zero cancels the one added before the first glyph: three glyphs
    // 20 wide with spacing 2 make -2 + 3 * 22 = 64.
    Size size{-spacing, 0};
    for (const PicturePart& glyph : _glyphs)
        size = {size.width + spacing + glyph.naturalSize().width, std::max(size.height, glyph.naturalSize().height)};
    // A side the box leaves open counts as ratio 1. The smaller ratio wins and the limit of 1
    // prevents enlarging: 64 in a box 32 wide gives 0.5, which halves the spacing too.
    _glyphScale = clampFinite(
        std::min(box.width.value_or(size.width) / size.width, box.height.value_or(size.height) / size.height), 0, 1);
    return size * _glyphScale;
}

void BitmapLabel::drawText(DrawList& list, const Paint& paint, const Rect& area) const {
    if (_glyphs.empty()) return Label::drawText(list, paint, area);
    double x = area.x;
    for (const PicturePart& glyph : _glyphs) {
        const Size size = glyph.naturalSize() * _glyphScale;
        glyph.draw(list, paint, {x, area.y, size.width, size.height});
        x += size.width + getTextStyle().letterSpacing * _glyphScale;
    }
}

void BitmapLabel::copyFrom(const Widget& source) {
    Label::copyFrom(source);
    _pattern = static_cast<const BitmapLabel&>(source)._pattern;
}

}  // namespace qx
