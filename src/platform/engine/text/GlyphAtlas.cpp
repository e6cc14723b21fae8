#include "platform/engine/text/GlyphAtlas.h"

#include "platform/engine/text/Fonts.h"

namespace {

/// Small enough that a new page costs a frame little.
constexpr int kPageSide = 256, kGap = 1;
constexpr std::size_t kMaxPages = 96;

std::uint64_t quartersOf(double outline) {
    return std::uint64_t(std::ceil(clampFinite(outline, 0, GlyphAtlas::kMaxOutline) * 4));
}

std::uint64_t keyOf(char32_t character, int pixelSize, bool bold, double outline) {
    return character | std::uint64_t(pixelSize) << 32 | quartersOf(outline) << 48 | std::uint64_t(bold) << 63;
}

std::uint64_t keyInAnySize(char32_t character, bool bold, double outline) {
    return keyOf(character, 0, bold, outline > 0 ? 1 : 0);
}

}  // namespace

void GlyphAtlas::beginFrame(Deadline deadline, std::chrono::microseconds leastTime) {
    _deadline = deadline;
    _timeOwed = _hasMadeDo ? std::optional(leastTime) : std::nullopt;
    _hasMadeDo = false;
    if (_pages.size() <= kMaxPages) return;
    _inAnySize.clear();
    _entries.clear();
    _pages.clear();
}

const GlyphAtlas::Entry& GlyphAtlas::find(char32_t character, int pixelSize, bool bold, double outline) {
    if (const auto found = _entries.find(keyOf(character, pixelSize, bold, outline)); found != _entries.end())
        return found->second;
    if (const auto other = _inAnySize.find(keyInAnySize(character, bold, outline));
        other != _inAnySize.end() && !hasTimeForAnother()) {
        _hasMadeDo = true;
        return *other->second;
    }
    return add(character, pixelSize, bold, outline);
}

bool GlyphAtlas::hasTimeForAnother() {
    const auto owed = std::exchange(_timeOwed, std::nullopt);
    if (owed) _deadline = std::max(_deadline, Deadline::in(*owed));
    return owed || !_deadline.hasPassed();
}

void GlyphAtlas::makeAhead(char32_t character) {
    constexpr int kUsualSize = 24;
    constexpr double kUsualOutline = 2;
    for (const bool bold : {false, true})
        for (const double outline : {0.0, kUsualOutline})
            if (!_inAnySize.contains(keyInAnySize(character, bold, outline))) add(character, kUsualSize, bold, outline);
}

const GlyphAtlas::Entry& GlyphAtlas::add(char32_t character, int pixelSize, bool bold, double outline) {
    GlyphImage glyph = Fonts::get().rasterise(character, pixelSize, bold);
    if (const std::uint64_t quarters = quartersOf(outline))
        glyph = glyph.colored ? GlyphImage{} : outlineOf(glyph, double(quarters) / 4);
    Entry& entry = _entries[keyOf(character, pixelSize, bold, outline)] = pack(glyph);
    entry.pixelSize = pixelSize;
    _inAnySize.emplace(keyInAnySize(character, bold, outline), &entry);
    return entry;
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
