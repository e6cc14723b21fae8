/*
 * Gives callers one front for loading: pictures go to the texture store, sprite containers to
 * their cache, and waiting work to the loader pool by priority. `initParams` sets the pool's
 * limits, and `clearScene` drops queued work and texture requests when a scene is left.
 */
#include "core/managers/ResourceLoader.h"

#include <array>

#include "core/base/TextureCache.h"
#include "platform/engine/LoaderPool.h"

namespace ResourceLoader {

// Priorities are handed to the pool as level numbers, so both must count the same.
static_assert(PRIORITY_COUNT == LoaderPool::kLevels);

void initParams() {
    // Indexed by level: 100 is for level 0, which the map uses, and 16 for levels 3 and 4.
    constexpr std::array<int, PRIORITY_COUNT> kMaxCounts{100, 20, 20, 16, 16};
    LoaderPool::get().setPerFrameCount(1, 5);
    for (int level = 0; level < PRIORITY_COUNT; ++level) LoaderPool::get().setMaxCount(level, kMaxCounts[level]);
}

void enableFastMode(bool on) {
    LoaderPool::get().enableFastMode(on);
}

Ref<Texture> loadImageSync(const std::string& path) {
    return TextureStore::get().load(path);
}

Ref<SpriteContainer> loadCSpriteSync(const std::string& path) {
    return SpriteContainerCache::get().load(path);
}

void loadImageAsync(const std::string& path, int priority, Callback<> onDone) {
    // Only its turn is waited for: once the store holds it, the loader threads make its pixels.
    const auto finish = [path, onDone] {
        TextureStore::get().load(path);
        onDone();
    };
    LoaderPool::get().enqueue(priority, {.done = detached(finish)});
}

void loadCSpriteAsync(const std::string& path, int priority, Callback<> onDone) {
    SpriteContainerCache::get().loadAsync(path, priority, std::move(onDone));
}

void clearWorkingQueue(int priority) {
    LoaderPool::get().clearQueue(priority);
}

void clearScene(bool keepMap) {
    if (keepMap) return TextureCache::get().clearAsyncRequestListButKeepPriority(PRIORITY_MAP_FRONT);
    // Levels are shared: PRIORITY_ROLE and PRIORITY_EFFECT are both 3, so effects waiting there
    // are cleared too.
    for (const int priority : {PRIORITY_ROLE, PRIORITY_SCENE_OBJ, PRIORITY_MAP}) clearWorkingQueue(priority);
    TextureCache::get().clearAsyncRequestList();
}

}  // namespace ResourceLoader
