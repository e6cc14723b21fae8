#pragma once

#include <map>
#include <optional>
#include <set>

#include "core/managers/ResourceLoader.h"

enum class TextureKind { Image, SpriteContainer };

struct TextureRequest {
    int priority = ResourceLoader::PRIORITY_ROLE;
    TextureKind kind = TextureKind::Image;
};

/// Records what the client has asked the engine to hold, so that a path loads once however many ask for it, and frees
/// textures again: one by one, by group, all but the resident ones, or all.
class TextureCache : public Object, public LazyService<TextureCache> {
public:
    enum LoadState { LOAD_STATE_NIL, LOAD_STATE_LOADING, LOAD_STATE_LOADED, LOAD_STATE_REMOVE };

    /// Null unless the path is recorded as loaded and the engine holds it. Of a sprite container, its picture.
    Ref<Texture> getTexture(const std::string& path) const { return getFirstFrame(path).texture; }
    Ref<SpriteContainer> getSpriteContainer(const std::string& path) const;
    /// The whole of an image, or frame 0 of a sprite container.
    SpriteFrame getFirstFrame(const std::string& path) const;
    LoadState getLoadState(const std::string& path) const;

    void addGTextureSync(const std::string& path, TextureKind kind = TextureKind::Image);
    void addGTextureSyncForce(const std::string& path, TextureKind kind = TextureKind::Image);
    /// For a loaded path `onLoaded` runs before this returns.
    void addGTextureAsync(const std::string& path, Callback<> onLoaded = {}, TextureRequest request = {});
    /// Drops the waiting callbacks; a texture that is loading is freed when it arrives.
    void removeTexture(const std::string& path);

    /// A picture together with the frames of its sheet.
    void addGPlistTextureSync(const std::string& path, const std::string& listPath);
    void addGPlistTextureAsync(const std::string& path, const std::string& listPath, Callback<> onLoaded = {},
                               int priority = ResourceLoader::PRIORITY_ROLE);
    /// Registers the sheet again if the frame has been purged. Empty for a path without a record.
    SpriteFrame getSpriteFrame(const std::string& path, const std::string& listPath, std::string_view frameName);
    bool isSpriteFrameRelease(const std::string& path, std::string_view frameName) const;
    void removeSpriteFramesFromFile(const std::string& path);

    void setTextureGroup(const std::string& path, const std::string& group);
    std::string getTextureGroup(const std::string& path);
    void removeTextureGroup(const std::string& path);
    void removeTextureByGroup(const std::string& group);

    /// A marked texture is resident: `removeAllTempTexture` spares it.
    void setGTextureMark(const std::string& path);
    void delGTextureMark(const std::string& path);
    void delAllGTextureMark();
    /// Also forgets the groups that `keep` does not name.
    void removeAllTempTexture(const std::set<std::string>& keep = {});
    void removeAllTexture();

    void clearAsyncRequestList() { _requests.clear(); }
    void clearAsyncRequestListButKeepPriority(int priority);

private:
    struct Record {
        LoadState loadState = LOAD_STATE_NIL;
        TextureKind kind = TextureKind::Image;
        bool isPlist = false, isResident = false;
        std::string groupName;
    };
    struct Waiting {
        std::vector<Callback<>> callbacks;
        /// Absent for a sheet.
        std::optional<int> priority;
        /// The sheet to register on arrival, if any requester asked for one.
        std::string listPath;
    };

    Record& recordOf(const std::string& path);
    void onLoaded(const std::string& path, const std::string& listPath);
    void release(const std::string& path, const Record& record);

    std::map<std::string, Record> _records;
    std::map<std::string, std::set<std::string>> _groups;
    std::map<std::string, Waiting> _requests;
};
