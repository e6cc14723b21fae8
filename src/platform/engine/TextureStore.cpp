#include "platform/engine/TextureStore.h"

#include <mutex>

#include "base/Log.h"
#include "platform/device/FileUtils.h"
#include "platform/engine/Director.h"
#include "platform/engine/LoaderPool.h"
#include "platform/engine/art/ArtRules.h"

namespace {

class PictureFile : public PictureSource {
public:
    explicit PictureFile(std::filesystem::path file) : _file(std::move(file)) {
        size = Image::measure(readFile(_file).value_or("")).value_or(Size{});
    }

    Image render(double) const override {
        Image image = decode();
        if (image.empty()) logWarn("cannot decode the picture {}", _file.string());
        return image;
    }

    Image decode() const {
        Image image = Image::decode(readFile(_file).value_or(""));
        image.bleedEdges();
        return image;
    }

private:
    std::filesystem::path _file;
};

/// A picture that is made once, by a loader thread or by the frame that first shows it, whichever comes first.
class EarlyPicture : public PictureSource {
public:
    EarlyPicture(std::shared_ptr<const PictureSource> source, double density)
        : PictureSource(*source), _source(std::move(source)), _density(density) {}

    void prepare() const {
        std::call_once(_once, [this] {
            const auto* file = dynamic_cast<const PictureFile*>(_source.get());
            _image = file ? file->decode() : _source->render(_density);
        });
    }

    Image render(double density) const override {
        prepare();
        return _image.empty() ? _source->render(density) : std::move(_image);
    }

private:
    std::shared_ptr<const PictureSource> _source;
    double _density;
    mutable std::once_flag _once;
    mutable Image _image;
};

/// A large picture is begun as soon as it is named, so that a screen's pictures are made side by side, and those of a
/// hidden screen before it shows.
std::shared_ptr<const PictureSource> begunEarly(std::shared_ptr<const PictureSource> source) {
    constexpr double kLeastArea = 128 * 128;
    const Director* director = Director::tryGet();
    const auto* art = dynamic_cast<const ArtPicture*>(source.get());
    if (!director || !director->drawsEveryFrame() || (art && art->needsFonts())) return source;
    if (source->size.width * source->size.height < kLeastArea) return source;

    const auto early = std::make_shared<const EarlyPicture>(std::move(source), director->getArtDensity());
    const auto work = [weak = std::weak_ptr(early)] {
        if (const auto picture = weak.lock()) picture->prepare();
    };
    LoaderPool::get().enqueue(LoaderPool::kLevels - 1, {.work = work});
    return early;
}

}  // namespace

void TextureLoad::decode() {
    const auto* file = dynamic_cast<const PictureFile*>(_source.get());
    if (file && _wantsPixels) _image = file->decode();
}

std::shared_ptr<const PictureSource> TextureStore::findSource(std::string_view path, std::string& problem) {
    if (auto file = FileUtils::get().resolve(path)) {
        auto picture = std::make_shared<const PictureFile>(std::move(*file));
        if (picture->size != Size{}) return picture;
        problem = "the file is no PNG, JPEG or SVG of a usable size";
        return nullptr;
    }
    if (!_artRules) _artRules = ArtRules::load();
    try {
        if (auto picture = _artRules->find(path)) return picture;
        problem = "there is neither a file nor an art rule";
    } catch (const Error& error) {
        problem = error.what();
    }
    return nullptr;
}

Ref<Texture> TextureStore::load(std::string_view path) {
    if (Ref<Texture> held = find(path)) return held;
    return finishLoad(beginLoad(path));
}

Ref<Texture> TextureStore::find(std::string_view path) const {
    const auto found = _textures.find(path);
    return found == _textures.end() ? nullptr : found->second;
}

bool TextureStore::exists(std::string_view path) {
    return _textures.contains(path) || beginLoad(path)._source;
}

TextureLoad TextureStore::beginLoad(std::string_view path) {
    TextureLoad load;
    load._path = path;
    const Director* director = Director::tryGet();
    load._wantsPixels = director && director->getBackend() != Backend::Null && !_textures.contains(path);
    if (!path.empty()) load._source = findSource(path, load._problem);
    return load;
}

Ref<Texture> TextureStore::finishLoad(TextureLoad load) {
    if (Ref<Texture> held = find(load._path)) return held;
    if (!load._source) {
        if (!load._path.empty()) logWarn("no picture {}: {}", load._path, load._problem);
        return nullptr;
    }
    if (load._image.empty()) load._source = begunEarly(std::move(load._source));
    return _textures[load._path] = make<Texture>(load._path, std::move(load._source), std::move(load._image));
}

void TextureStore::remove(std::string_view path) {
    if (const auto found = _textures.find(path); found != _textures.end()) _textures.erase(found);
}

void TextureStore::removeUnused() {
    std::erase_if(_textures, [](const auto& entry) { return entry.second.shared().use_count() == 1; });
}

std::size_t TextureStore::getMemoryBytes() const {
    std::size_t bytes = 0;
    for (const auto& [path, texture] : _textures) bytes += texture->getMemoryBytes();
    return bytes;
}
