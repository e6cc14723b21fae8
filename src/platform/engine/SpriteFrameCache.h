#pragma once

#include "platform/engine/TextureStore.h"

/// The named frames of sprite sheets, "ui/plist/<name>.plist". docs/art.md tells the format.
class SpriteFrameCache : public LazyService<SpriteFrameCache> {
public:
    /// Registers a sheet's frames. Its picture is `texture`, or else the sheet's path with ".png". A sheet that has no
    /// file is fine: sample art then stands in for its frames. A malformed one throws.
    void addSpriteFrames(std::string_view sheetPath, Ref<Texture> texture = nullptr);
    void removeSpriteFrames(std::string_view sheetPath);
    /// Drops the sheets of which nothing shows a frame.
    void removeUnused();

    /// A registered frame; empty when there is none.
    SpriteFrame find(std::string_view name) const;
    /// The registered frame of that name, or else the whole picture at that path, as `TextureStore::load` finds it.
    SpriteFrame load(std::string_view nameOrPath);

private:
    struct Sheet {
        Ref<Texture> texture;
        std::vector<std::string> names;
    };

    PathMap<Sheet> _sheets;
    PathMap<SpriteFrame> _frames;
};
