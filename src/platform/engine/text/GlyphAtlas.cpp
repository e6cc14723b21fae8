#include "platform/engine/text/GlyphAtlas.h"

#include "platform/engine/text/Fonts.h"

namespace {
constexpr int kPageSide = 1024, kGap = 1;
constexpr std::size_t kMaxPages = 6;
}  // namespace

const GlyphAtlas::Entry& GlyphAtlas::find(char32_t character, int pixelSize, bool bold, double outline) {
    const auto quarters = std::uint64_t(std::ceil(clampFinite(outline, 0, kMaxOutline) * 4));
    const std::uint64_t key = character | std::uint64_t(pixelSize) << 32 | quarters << 48 | std::uint64_t(bold) << 63;
    if (const auto found = _entries.find(key); found != _entries.end()) return found->second;

    const GlyphImage glyph = Fonts::get().rasterise(character, pixelSize, bold);
    if (quarters == 0) return _entries[key] = pack(glyph);
    return _entries[key] = glyph.colored ? Entry{} : pack(outlineOf(glyph, double(quarters) / 4));
}

GlyphAtlas::Entry GlyphAtlas::pack(const GlyphImage& glyph) {
    const int width = glyph.image.width, height = glyph.image.height;
    if (glyph.image.empty() || std::max(width, height) > kPageSide - 2 * kGap) return {};
    if (_x + width + kGap > kPageSide) {
        _x = kGap;
        _y += std::exchange(_rowHeight, 0) + kGap;
    }
    if (_pages.empty() || _y + height + kGap > kPageSide) {
        _pages.push_back(make<Texture>(Image::blank(kPageSide, kPageSide, Color::hex(0xffffff, 0))));
        _x = _y = kGap;
        _rowHeight = 0;
    }
    const int x = std::exchange(_x, _x + width + kGap);
    _rowHeight = std::max(_rowHeight, height);
    _pages.back()->write(glyph.image, x, _y);
    const auto fraction = [](int pixels) { return float(pixels) / kPageSide; };
    return {_pages.back().get(),
            {fraction(x), fraction(_y), fraction(x + width), fraction(_y + height)},
            {double(glyph.left), double(glyph.top - height), double(width), double(height)},
            glyph.colored};
}

void GlyphAtlas::trim() {
    if (_pages.size() <= kMaxPages) return;
    _entries.clear();
    _pages.clear();
}
