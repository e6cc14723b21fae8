#pragma once

#include <memory>
#include <optional>
#include <unordered_map>
#include <vector>

#include "base/Context.h"
#include "platform/engine/Deadline.h"
#include "platform/engine/DrawList.h"

/// The glyphs that have been drawn, at the pixel sizes that they were drawn in, packed in rows onto a few textures.
/// When these grow many, the one goes that no frame has used for longest.
class GlyphAtlas : public LazyService<GlyphAtlas> {
public:
    static constexpr int kMaxPixelSize = 160, kMaxOutline = 12, kMostPages = 32;

    struct Page;
    struct Entry {
        /// Null for a blank.
        Texture* texture = nullptr;
        DrawList::TexCoords uv;
        /// In pixels from the pen on the baseline.
        Rect box;
        bool colored = false;
        int pixelSize = 0;
        Page* page = nullptr;
    };

    GlyphAtlas();
    ~GlyphAtlas();

    /// Gives the frame until then for new glyphs. After a frame that made do, it gives at least `leastTime` from the
    /// first new glyph on, however late that comes.
    void beginFrame(Deadline deadline = {}, std::chrono::microseconds leastTime = {});
    /// With an `outline` above 0, in pixels, it is the shape that goes behind the glyph. Once the frame's time is spent
    /// it makes do with the same glyph in another size, if it has one.
    const Entry& find(char32_t character, int pixelSize, bool bold, double outline);
    /// Whether it has done so in this frame.
    bool hasMadeDo() const { return _hasMadeDo; }
    /// Makes every form of a character in one size, so that it never holds a frame up.
    void makeAhead(char32_t character);
    std::size_t countPages() const { return _pages.size(); }

private:
    bool hasTimeForAnother();
    const Entry& use(const Entry& entry) const;
    const Entry& add(char32_t character, int pixelSize, bool bold, double outline);
    Entry pack(const struct GlyphImage& glyph);
    void dropUnusedPages();
    void drop(const Page& page);

    std::unordered_map<std::uint64_t, Entry> _entries;
    /// One entry of each glyph, under its key with no size.
    std::unordered_map<std::uint64_t, const Entry*> _inAnySize;
    /// The last one takes new glyphs.
    std::vector<std::unique_ptr<Page>> _pages;
    int _frame = 0;
    Deadline _deadline;
    std::optional<std::chrono::microseconds> _timeOwed;
    bool _hasMadeDo = false;
};
