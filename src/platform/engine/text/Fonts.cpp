/*
 * Finds a face for each character and turns the character into a glyph image. `Fonts` asks
 * `Faces`, which chooses between the own, system and emoji fonts and remembers the choice with its
 * advance; the glyph is then rendered, trimmed and, if wanted, thickened. `SharedFonts` puts a
 * lock around the same calls, because even measuring fills the caches and changes a face's size.
 * The functions at the end work on finished images and need no font.
 */
#include "platform/engine/text/Fonts.h"

#include <SDL_ttf.h>

#include "base/ContentCache.h"
#include "base/Error.h"
#include "base/Utf8.h"
#include "platform/device/FileUtils.h"
#include "platform/device/MappedFile.h"
#include "platform/engine/SdlSurface.h"
#include "platform/engine/Transform.h"

namespace {

constexpr const char* kSystemFont = "/usr/share/fonts/truetype/wqy/wqy-microhei.ttc";
constexpr const char* kEmojiFont = "/usr/share/fonts/truetype/noto/NotoColorEmoji.ttf";
constexpr int kMeasuringSize = 1024;
constexpr float kEmojiAdvance = 1.2f;
constexpr char32_t kFirstPictograph = 0x1F000, kEmptySquare = 0x25A1;
constexpr Color kClearWhite{255, 255, 255, 0};

// Such characters get no face and an advance of 0, so an emoji's skin tone is dropped and its base
// picture remains. The tab is let through because `search` treats it as a space.
bool hasNoWidth(char32_t c) {
    const bool joiner = c >= 0x200B && c <= 0x200F, variation = c >= 0xFE00 && c <= 0xFE0F;
    const bool skinTone = c >= 0x1F3FB && c <= 0x1F3FF;
    return (c < ' ' && c != '\t') || c == 0x7F || c == 0xFEFF || joiner || variation || skinTone;
}

/// One font file. Faces may be used side by side on different threads, but are opened and closed on one.
class Face {
public:
    /// The hinter reads hundreds of small pieces, which would each cost a system call.
    explicit Face(const std::string& path) : _file(path) {
        TTF_Init();
        const std::string_view bytes = _file.bytes();
        // SDL reads straight from the mapped bytes without copying them, so `_file` must outlive
        // the font. It does, as members are destroyed after the destructor's body has closed the
        // font.
        if (!bytes.empty()) _font = TTF_OpenFontRW(SDL_RWFromConstMem(bytes.data(), int(bytes.size())), 1, _size);
    }
    Face(const Face&) = delete;
    ~Face() {
        if (_font) TTF_CloseFont(_font);
        TTF_Quit();
    }

    bool has(char32_t character) const { return _font && TTF_GlyphIsProvided32(_font, character); }

    // The result is a share of the font size: 512 pixels at the measuring size give 0.5. Call it
    // only after `has` has said yes, since it needs an open font.
    float advance(char32_t character) {
        int advance = 0;
        TTF_GlyphMetrics32(at(kMeasuringSize), character, nullptr, nullptr, nullptr, nullptr, &advance);
        return float(advance) / kMeasuringSize;
    }

    GlyphImage render(char32_t character, int size) {
        int left = 0, top = 0;
        // Going through `at` sets the size that the rendering and the ascent below depend on. The
        // image starts at the pen unless the glyph reaches further left: a left edge of -3 gives
        // -3, while one of 4 gives 0, as that gap is part of the image.
        TTF_GlyphMetrics32(at(size), character, &left, nullptr, nullptr, &top, nullptr);
        return {takeSurface(TTF_RenderGlyph32_Blended(_font, character, {255, 255, 255, 255})), std::min(left, 0),
                std::max(top, TTF_FontAscent(_font))};
    }

private:
    TTF_Font* at(int size) {
        // A change of size makes SDL_ttf discard its cached glyphs, so it is made only when the
        // size differs.
        if (std::exchange(_size, size) != size) TTF_SetFontSize(_font, size);
        if (TTF_GetFontHinting(_font) != TTF_HINTING_LIGHT) TTF_SetFontHinting(_font, TTF_HINTING_LIGHT);
        return _font;
    }

    MappedFile _file;
    TTF_Font* _font = nullptr;
    int _size = kMeasuringSize;
};

std::string ownFontFile() {
    const FileUtils* files = FileUtils::tryGet();
    return files ? files->resolve("fonts/default.TTF").value_or("").string() : "";
}

/// Cuts the clear border off.
GlyphImage trimmed(const GlyphImage& glyph) {
    const Image& image = glyph.image;
    // The bounds start inside out, so an image without any ink leaves `left` beyond `right` and
    // yields an empty glyph. Ink in columns 2 to 5 gives 2 and 6, hence a width of 4.
    int left = image.width, right = 0, top = image.height, bottom = 0;
    for (int y = 0; y < image.height; ++y) {
        for (int x = 0; x < image.width; ++x) {
            if (image.at(x, y).a == 0) continue;
            left = std::min(left, x), right = std::max(right, x + 1);
            top = std::min(top, y), bottom = y + 1;
        }
    }
    if (left >= right) return {};
    GlyphImage result{Image::blank(right - left, bottom - top), glyph.left + left, glyph.top - top, glyph.colored};
    result.image.blend(image, -left, -top);
    return result;
}

/// Thickens the upright strokes by laying the glyph over itself, a little further right.
GlyphImage emboldened(const GlyphImage& glyph, double pixels) {
    // For 1.5 pixels there are 2 steps: the copies at 0 and 1 are laid at full strength, the one
    // at 2 at half. The start moves 1 to the left to keep the glyph centred.
    const int steps = int(std::ceil(pixels));
    GlyphImage result{Image::blank(glyph.image.width + steps, glyph.image.height), glyph.left - steps / 2, glyph.top};
    for (int step = 0; step <= steps; ++step)
        result.image.blend(glyph.image, step, 0, Color::hex(0xffffff, 255 * clampFinite(pixels - step + 1, 0, 1)));
    return result;
}

}  // namespace

/// Shared between clients; what changes in it is only what has been measured so far.
struct Fonts::Faces {
    struct Choice {
        Face* face = nullptr;
        char32_t character = 0;
        float advance = -1;
    };

    explicit Faces(const std::string& ownFile) : own(ownFile) {}

    const Choice& choose(char32_t character) const {
        Choice& choice = character < std::size(latin) ? latin[character] : others[character];
        // A negative advance marks an entry not searched yet. Characters without width are stored
        // with 0 and so are not searched again.
        if (choice.advance < 0) choice = search(character);
        return choice;
    }

    Choice search(char32_t character) const {
        if (hasNoWidth(character)) return {nullptr, character, 0};
        if (character == '\t') return search(' ');
        // From here upwards the emoji font goes first. Below, it is the last resort, so a symbol
        // that a text font has is drawn as text.
        if (character >= kFirstPictograph && emoji.has(character)) return {&emoji, character, kEmojiAdvance};
        for (Face* face : {&own, &system})
            if (face->has(character)) return {face, character, face->advance(character)};
        if (emoji.has(character)) return {&emoji, character, kEmojiAdvance};
        require(character != '?', "there is no font: install fonts-wqy-microhei");
        // A missing character becomes the replacement character, then the empty square, then the
        // question mark, whose absence throws above and so ends the recursion. The choice holds
        // the substitute, which is what gets drawn.
        return search(character == kEmptySquare         ? '?'
                      : character == utf8::kReplacement ? kEmptySquare
                                                        : utf8::kReplacement);
    }

    mutable Face own, system{kSystemFont}, emoji{kEmojiFont};
    mutable Choice latin[256];
    mutable std::unordered_map<char32_t, Choice> others;
};

Fonts::Fonts(std::string_view user) {
    const std::string own = ownFontFile();
    // The user's name is part of the key, so "loaders" has faces apart from those of other names.
    // The lock in `SharedFonts` covers them only while no other `Fonts` uses that name.
    _faces = ContentCache::get().load<Faces>(fmt::format("{}|{}", own, user), [&] { return Faces(own); });
}

float Fonts::advance(char32_t character) const {
    return _faces->choose(character).advance;
}

GlyphImage Fonts::rasterise(char32_t character, int pixelSize, bool bold) const {
    const Faces::Choice& choice = _faces->choose(character);
    if (!choice.face) return {};
    // Emoji ignore `bold`. At a size of 50 the longer side becomes 57 and the top lies at 46.
    if (choice.face == &_faces->emoji)
        return {fittedTo(rasteriseEmoji(character, pixelSize), int(pixelSize * 1.15)), 0, int(pixelSize * 0.92), true};
    const GlyphImage glyph = trimmed(choice.face->render(choice.character, pixelSize));
    return bold && !glyph.image.empty() ? emboldened(glyph, pixelSize / 26.0) : glyph;
}

// A picture comes in the face's own size, so `rasterise` still has to fit it. Without a picture
// the ordinary glyph is returned.
Image Fonts::rasteriseEmoji(char32_t character, int pixelSize) const {
    // The emoji face has its pictures in one size only, whatever is asked for.
    return _faces->emoji.has(character) ? _faces->emoji.render(character, 0).image
                                        : rasterise(character, pixelSize, false).image;
}

std::shared_ptr<const SharedFonts> SharedFonts::open() {
    return ContentCache::get().load<SharedFonts>(ownFontFile(), [] { return SharedFonts(Fonts("loaders")); });
}

float SharedFonts::advance(char32_t character) const {
    const std::lock_guard lock(_mutex);
    return _fonts.advance(character);
}

GlyphImage SharedFonts::rasterise(char32_t character, int pixelSize, bool bold) const {
    const std::lock_guard lock(_mutex);
    return _fonts.rasterise(character, pixelSize, bold);
}

Image SharedFonts::rasteriseEmoji(char32_t character, int pixelSize) const {
    const std::lock_guard lock(_mutex);
    return _fonts.rasteriseEmoji(character, pixelSize);
}

Image fittedTo(const Image& image, int side) {
    if (image.empty()) return {};
    // The longer side gets the wanted length, and small images are enlarged: 136 by 128 fitted to
    // 57 becomes 57 by 54.
    const double scale = double(side) / std::max(image.width, image.height);
    Image result = image.resized(int(std::lround(image.width * scale)), int(std::lround(image.height * scale)));
    result.bleedEdges();
    return result;
}

GlyphImage outlineOf(const GlyphImage& glyph, double radius) {
    if (glyph.image.empty()) return {};
    const Image& source = glyph.image;
    const int reach = int(std::ceil(radius));
    // The canvas grows by `reach` on each side and its origin moves out equally, so the outline
    // stays aligned with its glyph.
    GlyphImage result{Image::blank(source.width + 2 * reach, source.height + 2 * reach, kClearWhite),
                      glyph.left - reach, glyph.top + reach};
    for (int dy = -reach; dy <= reach; ++dy) {
        for (int dx = -reach; dx <= reach; ++dx) {
            // The edge is softened: for a radius of 1.5, a shift of 1 has full weight, a shift of
            // 2 has 127, and the corner at 2, 2 has none.
            const int weight = int(255 * clampFinite(radius + 1 - std::hypot(dx, dy), 0, 1));
            for (int y = 0; y < source.height && weight > 0; ++y) {
                const Color* from = source.row(y);
                Color* to = &result.image.at(reach + dx, reach + dy + y);
                // Taking the strongest alpha instead of a sum keeps overlapping copies from
                // hardening the soft edge.
                for (int x = 0; x < source.width; ++x)
                    if (const int alpha = from[x].a * weight / 255; alpha > to[x].a) to[x].a = std::uint8_t(alpha);
            }
        }
    }
    return result;
}
