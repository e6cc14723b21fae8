#pragma once

#include <vector>

#include "platform/engine/TextureStore.h"

/// The frames of a ".csprite" file; docs/animation.md tells the format.
struct SpriteContainer {
    /// Throws an error that begins with `source`.
    static SpriteContainer parse(std::string_view text, std::string_view source);

    std::vector<SpriteFrame> frames;
};

/// The engine's sprite containers, by path.
class SpriteContainerCache : public Object, public LazyService<SpriteContainerCache> {
public:
    /// Null when the file is missing; a malformed one is reported too.
    Ref<SpriteContainer> load(const std::string& path);
    /// The same through the loader pool. `dropped` runs in place of `done` when the pool's queue is cleared.
    void loadAsync(const std::string& path, int priority, Callback<> done, Callback<> dropped = {});
    /// Only one that is already held.
    Ref<SpriteContainer> find(std::string_view path) const;

    void remove(const std::string& path) { _entries.erase(path); }
    /// Drops what nobody holds and is not reserved.
    void removeUnused();
    void setReserved(std::string_view path, bool reserved);

private:
    struct Entry {
        Ref<SpriteContainer> container;
        bool reserved = false;
    };

    Ref<SpriteContainer> add(const std::string& path, const std::optional<std::string>& text);

    PathMap<Entry> _entries;
};
