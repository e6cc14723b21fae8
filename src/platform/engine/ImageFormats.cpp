/*
 * Turns PNG, JPEG and SVG bytes into `Image` pixels, and pixels into PNG. The first bytes alone
 * choose the format, and anything unknown is treated as SVG. `measure` reads the size from the
 * header, and `decode` calls it first, so that bytes without a usable size never reach a codec.
 * Whatever the library draws goes through `takeSurface`, which owns the surface and brings it into
 * the layout of `Color`.
 */
#include "platform/engine/ImageFormats.h"

#include <charconv>

#include <SDL_image.h>

#include "platform/engine/Image.h"
#include "platform/engine/SdlSurface.h"

namespace {

using Surface = std::unique_ptr<SDL_Surface, decltype(&SDL_FreeSurface)>;
using Stream = std::unique_ptr<SDL_RWops, decltype(&SDL_RWclose)>;

constexpr std::string_view kPngStart = "\x89PNG", kJpegStart = "\xFF\xD8";

// The stream reads the caller's bytes without copying them, so they must outlive it. As a
// temporary in a call it lives until the whole expression ends, which covers the load.
Stream streamOf(std::string_view bytes) {
    return {SDL_RWFromConstMem(bytes.data(), int(bytes.size())), SDL_RWclose};
}

/// As large as fits into that size, in its own proportions.
Image drawSvgWithin(std::string_view svg, int width, int height) {
    return takeSurface(IMG_LoadSizedSVG_RW(streamOf(svg).get(), width, height));
}

unsigned bigEndian(std::string_view bytes, std::size_t offset, std::size_t count) {
    unsigned value = 0;
    // Through `unsigned char`, or bytes from 0x80 up could extend their sign over the higher ones.
    // 0x01 0x2C gives 1 * 256 + 44 = 300.
    for (const unsigned char byte : bytes.substr(offset, count)) value = value << 8 | byte;
    return value;
}

std::optional<Size> measurePng(std::string_view bytes) {
    // IHDR has to be the first chunk: its name is at 12, after the signature and the chunk's
    // length, then come width and height, four bytes each, up to 24.
    if (bytes.size() < 24 || bytes.substr(12, 4) != "IHDR") return std::nullopt;
    return Size(bigEndian(bytes, 16, 4), bigEndian(bytes, 20, 4));
}

/// Steps over tables and notes only, so that the frame which it finds is the one that the decoder will find.
std::optional<Size> measureJpeg(std::string_view bytes) {
    // The nine bytes reach to the end of a frame header's width, so the reads below stay inside.
    // `at` grows on each turn, so the loop ends even on broken lengths.
    for (std::size_t at = kJpegStart.size(); at + 9 <= bytes.size() && bytes[at] == '\xFF';) {
        const unsigned marker = bigEndian(bytes, at + 1, 1);
        const bool startsFrame = marker >= 0xC0 && marker <= 0xC2, isPadding = marker == 0xFF;
        if (startsFrame) return Size(bigEndian(bytes, at + 7, 2), bigEndian(bytes, at + 5, 2));
        if (marker != 0xC4 && marker < 0xDB) break;
        // A segment's length counts its own two bytes but not the marker's: length 16 moves on by
        // 18. A padding 0xFF is stepped over singly.
        at += isPadding ? 1 : 2 + bigEndian(bytes, at + 2, 2);
    }
    return std::nullopt;
}

std::optional<Size> measureSvg(std::string_view svg) {
    const std::size_t start = svg.find("<svg");
    if (start == svg.npos) return std::nullopt;
    const std::string_view root = svg.substr(start, svg.find('>', start) - start);
    const auto attribute = [&](std::string_view name) {
        double value = 0;
        // A hyphen before the name means another attribute, such as `stroke-width=`. The extra 1
        // skips the quote, and parsing stops at a unit: `24.5px` gives 24.5, rounded up to 25. A
        // missing or unreadable value stays 0, which `measure` refuses.
        for (std::size_t at = root.find(name); at != root.npos; at = root.find(name, at + 1))
            if (root[at - 1] != '-' && at + name.size() < root.size())
                std::from_chars(root.data() + at + name.size() + 1, root.data() + root.size(), value);
        return std::ceil(value);
    };
    return Size(attribute("width="), attribute("height="));
}

}  // namespace

bool isSvg(std::string_view bytes) {
    return !bytes.starts_with(kPngStart) && !bytes.starts_with(kJpegStart);
}

// Takes ownership of `surface`, which may be null; a failed load thus ends as an empty image.
Image takeSurface(SDL_Surface* surface) {
    Surface rgba(surface, SDL_FreeSurface);
    // A colour key marks clear pixels outside the alpha channel; converting turns it into alpha.
    // The new surface is made before `reset` frees the old one.
    if (rgba && (surface->format->format != SDL_PIXELFORMAT_RGBA32 || SDL_HasColorKey(surface)))
        rgba.reset(SDL_ConvertSurfaceFormat(surface, SDL_PIXELFORMAT_RGBA32, 0));
    if (!rgba || rgba->w < 1 || rgba->h < 1) return {};
    Image image = Image::blank(rgba->w, rgba->h);
    // Row by row, because `pitch` may be longer than the pixels of a row.
    for (int y = 0; y < image.height; ++y)
        SDL_memcpy(&image.at(0, y), static_cast<const char*>(rgba->pixels) + std::size_t(y) * rgba->pitch,
                   image.width * sizeof(Color));
    return image;
}

std::optional<Size> Image::measure(std::string_view bytes) {
    const std::optional<Size> size = bytes.starts_with(kPngStart)    ? measurePng(bytes)
                                     : bytes.starts_with(kJpegStart) ? measureJpeg(bytes)
                                                                     : measureSvg(bytes);
    const bool usable =
        size && size->width >= 1 && size->height >= 1 && size->width <= kMaxSide && size->height <= kMaxSide;
    return usable ? size : std::nullopt;
}

Image Image::decode(std::string_view bytes) {
    // The library sets its codecs up on first use, which two loader threads must not do at once.
    [[maybe_unused]] static const int kCodecs = IMG_Init(IMG_INIT_PNG | IMG_INIT_JPG);
    const auto size = measure(bytes);
    if (!size) return {};
    // The codec is named: left to itself the library would try a dozen more, whose sizes nobody has measured.
    if (bytes.starts_with(kPngStart)) return takeSurface(IMG_LoadPNG_RW(streamOf(bytes).get()));
    if (bytes.starts_with(kJpegStart)) return takeSurface(IMG_LoadJPG_RW(streamOf(bytes).get()));
    const int width = int(size->width), height = int(size->height);
    // The drawing keeps its proportions and may miss the measured size by a little, so it is
    // resized to match what `measure` promised.
    return drawSvgWithin(bytes, width, height).resized(width, height);
}

Image Image::fromSvg(std::string_view svg, int width, int height) {
    const auto size = measure(svg);
    if (!size) return {};
    // The library keeps the proportions, so draw at the larger of the two scales and squeeze.
    const bool byWidth = width / size->width >= height / size->height;
    // `kMaxSide` leaves the other side free. A 100 x 50 drawing wanted at 200 x 200 has scales 2
    // and 4, so it is drawn by height as 400 x 200, then squeezed to 200 wide.
    Image image = drawSvgWithin(svg, byWidth ? width : kMaxSide, byWidth ? kMaxSide : height);
    if (image.width == width && image.height == height) return image;
    return image.resized(width, height);
}

std::string Image::encodePng() const {
    if (empty()) return {};
    // The surface borrows the pixels and is only read, which is why the `const_cast` does no harm.
    const Surface surface(SDL_CreateRGBSurfaceWithFormatFrom(const_cast<Color*>(pixels.data()), width, height, 32,
                                                             width * int(sizeof(Color)), SDL_PIXELFORMAT_RGBA32),
                          SDL_FreeSurface);
    // Room for pixels that do not compress at all.
    std::string bytes(pixels.size() * 6 + 4096, '\0');
    SDL_RWops* stream = SDL_RWFromMem(bytes.data(), int(bytes.size()));
    const bool written = surface && IMG_SavePNG_RW(surface.get(), stream, SDL_FALSE) == 0;
    // The stream was left open by `SDL_FALSE` so that its position can tell how many bytes were
    // written. Failure gives an empty string.
    bytes.resize(written ? std::size_t(SDL_RWtell(stream)) : 0);
    SDL_RWclose(stream);
    return bytes;
}
