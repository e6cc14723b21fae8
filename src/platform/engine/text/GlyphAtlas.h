#pragma once

#include <unordered_map>

#include "base/Context.h"
#include "platform/engine/DrawList.h"

/// The glyphs that have been drawn, at the pixel sizes that they were drawn in, packed in rows onto a few textures.
class GlyphAtlas : public LazyService<GlyphAtlas> {
public:
    static constexpr int kMaxPixelSize = 160, kMaxOutline = 12;

    struct Entry {
        /// Null for a blank.
        Texture* texture = nullptr;
        DrawList::TexCoords uv;
        /// In pixels from the pen on the baseline.
        Rect box;
        bool colored = false;
    };

    /// With an `outline` above 0, in pixels, it is the shape that goes behind the glyph.
    const Entry& find(char32_t character, int pixelSize, bool bold, double outline);
    /// Starts afresh once it has grown large. Only between frames.
    void trim();

private:
    Entry pack(const struct GlyphImage& glyph);

    std::unordered_map<std::uint64_t, Entry> _entries;
    std::vector<Ref<Texture>> _pages;
    int _x = 0, _y = 0, _rowHeight = 0;
};
