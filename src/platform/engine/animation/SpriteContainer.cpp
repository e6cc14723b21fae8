/*
 * Turns the JSON text of a sprite container into frames cut from one shared texture, and keeps the
 * results by path. Both ways of loading end in add, which parses and stores. An entry stays until
 * remove or removeUnused takes it out, and a reserved one outlasts the latter.
 */
#include "platform/engine/animation/SpriteContainer.h"

#include "base/Error.h"
#include "base/Json.h"
#include "platform/device/FileUtils.h"
#include "platform/engine/LoaderPool.h"

namespace {

struct FrameRecord {
    double x = 0, y = 0, width = 0, height = 0;
    FIELDS(x, y, width, height)
};

struct ContainerRecord {
    std::string picture;
    std::vector<FrameRecord> frames;
    FIELDS(picture, frames)
};

}  // namespace

SpriteContainer SpriteContainer::parse(std::string_view text, std::string_view source) {
    const auto record = fromJson<ContainerRecord>(Json::parse(text, source), {.source = source, .strict = true});
    const Ref<Texture> texture = TextureStore::get().load(record.picture);
    require(texture, "{}: there is no picture \"{}\"", source, record.picture);
    require(!record.frames.empty(), "{}: there are no frames", source);
    SpriteContainer container;
    for (const FrameRecord& frame : record.frames)
        container.frames.emplace_back(texture, Rect{frame.x, frame.y, frame.width, frame.height});
    return container;
}

Ref<SpriteContainer> SpriteContainerCache::add(const std::string& path, const std::optional<std::string>& text) {
    // The first container for a path stays: when two loads of it overlap, the later text is not
    // parsed. The right side is evaluated before _entries[path], so a parse that throws leaves no
    // entry behind.
    if (text && !find(path))
        guard([&] { _entries[path] = {make<SpriteContainer>(SpriteContainer::parse(*text, path))}; });
    return find(path);
}

Ref<SpriteContainer> SpriteContainerCache::load(const std::string& path) {
    if (Ref<SpriteContainer> held = find(path)) return held;
    const auto file = FileUtils::get().resolve(path);
    return file ? add(path, readFile(*file)) : nullptr;
}

void SpriteContainerCache::loadAsync(const std::string& path, int priority, Callback<> done, Callback<> dropped) {
    const auto text = std::make_shared<std::optional<std::string>>();
    // The path is resolved at the call, and this step only fills the shared text. The cache itself
    // is touched in finish alone.
    const auto read = [text, file = FileUtils::get().resolve(path)] {
        if (file) *text = readFile(*file);
    };
    const auto finish = [this, path, text, done] {
        add(path, *text);
        // Runs for a missing or malformed file as well; the caller learns the outcome from find.
        done();
    };
    LoaderPool::get().enqueue(priority, {read, whileAlive(finish), std::move(dropped)});
}

Ref<SpriteContainer> SpriteContainerCache::find(std::string_view path) const {
    const auto found = _entries.find(path);
    return found == _entries.end() ? nullptr : found->second.container;
}

void SpriteContainerCache::removeUnused() {
    std::erase_if(_entries, [](const auto& entry) {
        // A count of 1 is the cache's own reference.
        return !entry.second.reserved && entry.second.container.shared().use_count() == 1;
    });
}

void SpriteContainerCache::setReserved(std::string_view path, bool reserved) {
    // A path that is not held is passed over, so reserving has to follow the load.
    if (const auto found = _entries.find(path); found != _entries.end()) found->second.reserved = reserved;
}
