/*
 * Hands out glyph pictures from shared textures, making missing ones through Fonts on demand.
 * beginFrame sets the deadline and drops stale pages; find then tries the exact key, next another
 * size if time has run out, and otherwise goes through add and pack. Entries keep their address in
 * the map until their page is dropped, so the references that find gives hold until the next
 * beginFrame.
 */
#include "platform/engine/text/GlyphAtlas.h"

#include "platform/engine/text/Fonts.h"

namespace {

/// Small enough that a new page costs a frame little.
constexpr int kPageSide = 256, kGap = 1;

// Rounds up to quarters of a pixel, so that an outline above 0 never becomes none: 2.3 gives 10
// quarters, which add draws as 2.5 pixels.
std::uint64_t quartersOf(double outline) {
    return std::uint64_t(std::ceil(clampFinite(outline, 0, GlyphAtlas::kMaxOutline) * 4));
}

// The character takes the low 32 bits, the size 16, the quarters 15 and bold the top one. A size
// beyond its 16 bits would run into the outline.
std::uint64_t keyOf(char32_t character, int pixelSize, bool bold, double outline) {
    return character | std::uint64_t(pixelSize) << 32 | quartersOf(outline) << 48 | std::uint64_t(bold) << 63;
}

// All outlines above 0 share one key here, so a glyph with a 3 pixel outline can serve for one
// with 2.
std::uint64_t keyInAnySize(char32_t character, bool bold, double outline) {
    return keyOf(character, 0, bold, outline > 0 ? 1 : 0);
}

std::uint64_t keyInAnySize(std::uint64_t key) {
    return keyInAnySize(char32_t(key), key >> 63, double(key >> 48 & 0x7fff));
}

}  // namespace

struct GlyphAtlas::Page {
    Ref<Texture> texture;
    int x = kGap, y = kGap, rowHeight = 0;
    int lastUse = 0;
};

GlyphAtlas::GlyphAtlas() = default;
GlyphAtlas::~GlyphAtlas() = default;

void GlyphAtlas::beginFrame(Deadline deadline, std::chrono::microseconds leastTime) {
    _deadline = deadline;
    _timeOwed = _hasMadeDo ? std::optional(leastTime) : std::nullopt;
    _hasMadeDo = false;
    // Must come before the frame number moves on: pages used in the frame just ended still carry
    // it, and are spared even above the limit.
    dropUnusedPages();
    ++_frame;
}

void GlyphAtlas::dropUnusedPages() {
    while (_pages.size() > kMostPages) {
        const auto oldest = std::ranges::min_element(_pages, {}, [](const auto& page) { return page->lastUse; });
        if ((*oldest)->lastUse == _frame) return;
        drop(**oldest);
        _pages.erase(oldest);
    }
}

void GlyphAtlas::drop(const Page& page) {
    std::erase_if(_entries, [&](const auto& entry) { return entry.second.page == &page; });
    // These point into the entries, so they are rebuilt once some are gone, now to the largest
    // size left of each glyph.
    _inAnySize.clear();
    for (const auto& [key, entry] : _entries)
        if (const Entry*& largest = _inAnySize[keyInAnySize(key)]; !largest || largest->pixelSize < entry.pixelSize)
            largest = &entry;
}

const GlyphAtlas::Entry& GlyphAtlas::use(const Entry& entry) const {
    if (entry.page) entry.page->lastUse = _frame;
    return entry;
}

const GlyphAtlas::Entry& GlyphAtlas::find(char32_t character, int pixelSize, bool bold, double outline) {
    if (const auto found = _entries.find(keyOf(character, pixelSize, bold, outline)); found != _entries.end())
        return use(found->second);
    if (const auto other = _inAnySize.find(keyInAnySize(character, bold, outline));
        other != _inAnySize.end() && !hasTimeForAnother()) {
        _hasMadeDo = true;
        return use(*other->second);
    }
    return use(add(character, pixelSize, bold, outline));
}

// After a frame that made do, the first call says yes whatever the time and moves the deadline on
// for those that follow.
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
    // A coloured glyph gets no outline. Its blank is stored all the same, so later finds don't
    // rasterise it again.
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
    Page* page = _pages.empty() ? nullptr : _pages.back().get();
    // At x 240 a glyph 20 wide would need 240 + 20 + 1 = 261 of the 256 pixels, so it opens a new
    // row above the tallest glyph of this one.
    if (page && page->x + width + kGap > kPageSide) {
        page->x = kGap;
        page->y += std::exchange(page->rowHeight, 0) + kGap;
    }
    if (!page || page->y + height + kGap > kPageSide) {
        auto texture = make<Texture>(Image::blank(kPageSide, kPageSide, Color::hex(0xffffff, 0)));
        page = _pages.emplace_back(std::make_unique<Page>(std::move(texture))).get();
    }
    const int x = std::exchange(page->x, page->x + width + kGap), y = page->y;
    page->rowHeight = std::max(page->rowHeight, height);
    page->texture->write(glyph.image, x, y);
    const auto fraction = [](int pixels) { return float(pixels) / kPageSide; };
    return {.texture = page->texture.get(),
            .uv = {fraction(x), fraction(y), fraction(x + width), fraction(y + height)},
            .box = {double(glyph.left), double(glyph.top - height), double(width), double(height)},
            .colored = glyph.colored,
            .page = page};
}
