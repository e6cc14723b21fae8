/*
 * Finds textures by path and decides when their pixels are begun. A search goes from the textures
 * held in `_textures` to those loaded ahead, and last to a new one made from a picture file or an
 * art rule. When the client draws every frame, `hold` also lists the new texture in `_unprepared`;
 * `prepareLoaded` later begins its pixels and passes it on to `_untaken`, from which
 * `offerPrepared` hands it out. Both lists are weak, so waiting in them keeps no texture alive.
 */
#include "platform/engine/TextureStore.h"

#include "base/Log.h"
#include "platform/device/FileUtils.h"
#include "platform/device/MappedFile.h"
#include "platform/engine/Director.h"
#include "platform/engine/ImageFormats.h"
#include "platform/engine/UnusedPictures.h"
#include "platform/engine/art/ArtRules.h"

namespace {

/// Of the pixels that are made ahead: for one picture, and for all.
constexpr std::size_t kMostAheadEach = sizeof(Color) * 256 * 256, kMostAhead = 24 << 20;

// Measures the file once, when it is made, but reads it again for each `render`, so the bytes are
// not kept in memory between the two.
class PictureFile : public PictureSource {
public:
    explicit PictureFile(std::filesystem::path file) : _file(std::move(file)) {
        const MappedFile header(_file);
        // A file that cannot be measured gets the zero size, by which `findSource` knows it as
        // unusable.
        size = Image::measure(header.bytes()).value_or(Size{});
        isScalable = isSvg(header.bytes());
    }

    Image render(double density) const override {
        const std::string bytes = readFile(_file).value_or("");
        const auto side = [&](double length) {
            // At least one pixel, however small the picture. A length of 40 at a density of 1.5
            // gives 60 pixels.
            return int(std::lround(clampFinite(length * density, 1, Image::kMaxSide)));
        };
        // The kind is judged anew from the bytes just read, not from `isScalable`. Other formats
        // ignore the density and keep the pixels they have.
        Image image = isSvg(bytes) ? Image::fromSvg(bytes, side(size.width), side(size.height)) : Image::decode(bytes);
        image.bleedEdges();
        return image;
    }

private:
    std::filesystem::path _file;
};

/// A download may overwrite a file in place.
std::string versionOf(const std::optional<std::filesystem::path>& file) {
    if (!file) return {};
    std::error_code error;
    // With an error code a missing file does not throw; its time is then the clock's lowest value.
    // The path is part of the version, so another file of the same date differs too.
    return fmt::format("{}|{}", file->native(), last_write_time(*file, error).time_since_epoch().count());
}

// False as well while there is no director.
bool drawsEveryFrame() {
    const Director* director = Director::tryGet();
    return director && director->drawsEveryFrame();
}

}  // namespace

// A file that exists but is unusable ends the search: the art rules are not asked in its place.
std::shared_ptr<const PictureSource> TextureStore::findSource(std::string_view path, const File& file,
                                                              std::string& problem) {
    if (file) {
        auto picture = std::make_shared<const PictureFile>(*file);
        if (picture->size != Size{}) return picture;
        problem = "the file is no PNG, JPEG or SVG of a usable size";
        return nullptr;
    }
    // The rules are loaded when the first path without a file asks for them, and then kept.
    if (!_artRules) _artRules = ArtRules::load();
    try {
        if (auto picture = _artRules->find(path)) return picture;
        problem = "there is neither a file nor an art rule";
    } catch (const Error& error) {
        // An error in a rule becomes the reason for this one path, so that the caller can go on
        // without the picture.
        problem = error.what();
    }
    return nullptr;
}

Ref<Texture> TextureStore::load(std::string_view path) {
    std::string problem;
    Ref<Texture> texture = tryLoad(path, problem);
    if (!texture && !path.empty()) logWarn("no picture {}: {}", path, problem);
    return texture;
}

bool TextureStore::exists(std::string_view path) {
    std::string ignored;
    return bool(tryLoad(path, ignored));
}

Ref<Texture> TextureStore::tryLoad(std::string_view path, std::string& problem) {
    if (path.empty()) return nullptr;
    // A held texture answers before the file system is asked. A file that arrives later is
    // therefore not seen until the path has left `_textures`.
    if (Ref<Texture> held = find(path)) return held;
    const File file = FileUtils::get().resolve(path);
    if (Ref<Texture> ready = takeLoadedAhead(path, file)) return hold(std::move(ready));
    auto source = findSource(path, file, problem);
    return source ? hold(make<Texture>(std::string(path), std::move(source))) : nullptr;
}

void TextureStore::loadAhead(std::string_view path) {
    // The limit is tested before the next picture is added, so the sum can pass it by at most one
    // `kMostAheadEach`.
    if (_bytesAhead >= kMostAhead || _textures.contains(path) || _ahead.contains(path)) return;
    const File file = FileUtils::get().resolve(path);
    std::string ignored;
    auto source = findSource(path, file, ignored);
    if (!source) return;
    const auto texture = make<Texture>(std::string(path), std::move(source));
    // Entered before the size is tested: even when the pixels are too many to begin now, `load` is
    // spared the search for a source.
    _ahead[texture->getPath()] = {texture, versionOf(file)};
    const Ref<Texture> first = texture->getSketch() ? texture->getSketch() : texture;
    if (first->getMemoryBytes() > kMostAheadEach) return;
    prepare(first);
    _bytesAhead += first->getMemoryBytes();
}

// The entry leaves `_ahead` whether or not it still fits. If its version has changed, null makes
// `tryLoad` look for the source again.
Ref<Texture> TextureStore::takeLoadedAhead(std::string_view path, const File& file) {
    const auto found = _ahead.find(path);
    if (found == _ahead.end()) return nullptr;
    const Ahead ahead = std::move(_ahead.extract(found).mapped());
    // A download may have brought a file for it since.
    return ahead.version == versionOf(file) ? ahead.texture : nullptr;
}

Ref<Texture> TextureStore::hold(Ref<Texture> texture) {
    if (drawsEveryFrame()) {
        // This very frame may have to wait for a large picture's sketch or, without one, for the picture.
        if (texture->isLarge()) (texture->getSketch() ? texture->getSketch() : texture)->prepare(Texture::Need::Now);
        // Without steady frames nothing is listed here, and the pixels wait until something needs
        // them.
        _unprepared.emplace_back(texture);
    }
    return _textures[texture->getPath()] = texture;
}

void TextureStore::prepareLoaded() {
    // The list is emptied before the walk, so each entry is handled once. Textures that were
    // dropped since they were loaded cost no loader work.
    for (const WeakRef<Texture>& entry : std::exchange(_unprepared, {}))
        if (const Ref<Texture> texture = entry.lock()) prepare(texture);
    // Whatever this frame draws is held by its node.
    UnusedPictures::get().release(_textures, Director::get().getDeltaTime());
}

void TextureStore::prepare(const Ref<Texture>& texture) {
    texture->prepare(Texture::Need::Soon);
    _untaken.emplace_back(texture);
}

void TextureStore::offerPrepared(const std::function<bool(Texture&)>& take) {
    // A refusal returns before `pop_front`, so the refused picture stays in front. If `take`
    // accepts the first of three and refuses the second, the next call begins with the second.
    // Pictures that are gone are passed over.
    for (; !_untaken.empty(); _untaken.pop_front())
        if (const Ref<Texture> texture = _untaken.front().lock(); texture && !take(*texture)) return;
}

Ref<Texture> TextureStore::find(std::string_view path) const {
    const auto found = _textures.find(path);
    return found == _textures.end() ? nullptr : found->second;
}

void TextureStore::remove(std::string_view path) {
    // `PathHash` lets `find` take a `string_view`, but `erase` accepts such a key only since
    // C++23, hence the iterator.
    if (const auto found = _textures.find(path); found != _textures.end()) _textures.erase(found);
}

void TextureStore::removeUnused() {
    // A count of one is the map's own reference.
    std::erase_if(_textures, [](const auto& entry) { return entry.second.shared().use_count() == 1; });
}

std::size_t TextureStore::getMemoryBytes() const {
    std::size_t bytes = 0;
    // Counts natural sizes at four bytes a pixel, whether or not the pixels exist: 100 by 50 adds
    // 20,000.
    for (const auto& [path, texture] : _textures) bytes += texture->getMemoryBytes();
    return bytes;
}
