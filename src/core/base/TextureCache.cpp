/*
 * Records per path what the engine was asked to load, and hands out and frees textures by that
 * record, while the textures themselves stay in the engine's stores. A synchronous load marks the
 * record loaded at once. An asynchronous one marks it loading, collects callbacks in _requests and
 * is completed by onLoaded. Removal during a load only marks the record, and onLoaded then does
 * the freeing. Groups are a separate map of paths, which removing a single texture does not
 * update.
 */
#include "core/base/TextureCache.h"

#include "base/Log.h"
#include "platform/engine/SpriteFrameCache.h"

namespace {

// Swaps the last three characters, so it needs a three-letter extension: "ui/bag.png" gives
// "ui/bag.plist". The min keeps shorter paths from underflowing.
std::string listPathOf(const std::string& imagePath) {
    return imagePath.substr(0, imagePath.size() - std::min<std::size_t>(imagePath.size(), 3)) + "plist";
}

void reserveIfContainer(const std::string& path, bool reserved) {
    if (path.ends_with(".csprite")) SpriteContainerCache::get().setReserved(path, reserved);
}

}  // namespace

TextureCache::LoadState TextureCache::getLoadState(const std::string& path) const {
    const auto found = _records.find(path);
    return found == _records.end() ? LOAD_STATE_NIL : found->second.loadState;
}

Ref<SpriteContainer> TextureCache::getSpriteContainer(const std::string& path) const {
    // A loaded state implies a record, so the at that follows finds one.
    if (getLoadState(path) != LOAD_STATE_LOADED || _records.at(path).kind != TextureKind::SpriteContainer)
        return nullptr;
    return SpriteContainerCache::get().find(path);
}

SpriteFrame TextureCache::getFirstFrame(const std::string& path) const {
    if (getLoadState(path) != LOAD_STATE_LOADED) return {};
    // The recorded kind decides which store is asked, so a wrong kind makes a held texture look
    // absent.
    if (_records.at(path).kind == TextureKind::Image) return TextureStore::get().find(path);
    const Ref<SpriteContainer> container = getSpriteContainer(path);
    return container ? container->frames.front() : SpriteFrame{};
}

// A path that is still loading asynchronously counts as absent and is loaded here at once; its
// waiting callbacks still run when the other load arrives.
void TextureCache::addGTextureSync(const std::string& path, TextureKind kind) {
    if (!getTexture(path)) addGTextureSyncForce(path, kind);
}

void TextureCache::addGTextureSyncForce(const std::string& path, TextureKind kind) {
    if (kind == TextureKind::Image)
        ResourceLoader::loadImageSync(path);
    else
        ResourceLoader::loadCSpriteSync(path);
    // Written only after the load, so if that throws, the record stays as it was.
    Record& record = _records[path];
    record.loadState = LOAD_STATE_LOADED;
    record.kind = kind;
}

void TextureCache::addGTextureAsync(const std::string& path, Callback<> callback, TextureRequest request) {
    // Asked before the record's kind is overwritten, since the lookup chooses its store by the old
    // kind.
    const bool isLoaded = bool(getTexture(path));
    Record& record = _records[path];
    record.kind = request.kind;
    if (isLoaded) return callback();

    record.loadState = LOAD_STATE_LOADING;
    // One load serves all who wait for the path. Later requests only add their callback, and the
    // priority of the first stands.
    if (!_requests.contains(path)) {
        const auto load =
            request.kind == TextureKind::Image ? ResourceLoader::loadImageAsync : ResourceLoader::loadCSpriteAsync;
        load(path, request.priority, whileAlive([this, path] { onLoaded(path, {}); }));
        _requests[path].priority = request.priority;
    }
    _requests[path].callbacks.push_back(std::move(callback));
}

void TextureCache::addGPlistTextureSync(const std::string& path, const std::string& listPath) {
    // For a path that is already loaded, neither the sheet nor isPlist is touched.
    if (!getTexture(path)) {
        addGTextureSyncForce(path);
        _records[path].isPlist = true;
        SpriteFrameCache::get().addSpriteFrames(listPath, getTexture(path));
    }
    require(getTexture(path), "{} is nil", path);
}

void TextureCache::addGPlistTextureAsync(const std::string& path, const std::string& listPath, Callback<> callback,
                                         int priority) {
    if (getTexture(path)) return callback();
    Record& record = _records[path];
    record.isPlist = true;
    record.loadState = LOAD_STATE_LOADING;
    if (!_requests.contains(path))
        ResourceLoader::loadImageAsync(path, priority,
                                       whileAlive([this, path, listPath] { onLoaded(path, listPath); }));
    Waiting& waiting = _requests[path];
    // Kept with the request as well, so that a load begun earlier by addGTextureAsync, which
    // passes no sheet, still registers this one on arrival.
    waiting.listPath = listPath;
    waiting.callbacks.push_back(std::move(callback));
}

void TextureCache::onLoaded(const std::string& path, const std::string& listPath) {
    // Taken out before any callback runs, so a callback can request the same path again without
    // changing the list being walked. If the request was dropped meanwhile, this yields an empty
    // entry and the record is still settled.
    const Waiting waiting = std::move(_requests[path]);
    _requests.erase(path);
    const auto found = _records.find(path);
    if (found == _records.end()) return;
    if (found->second.loadState == LOAD_STATE_REMOVE) return removeTexture(path);

    found->second.loadState = LOAD_STATE_LOADED;
    const Ref<Texture> texture = getTexture(path);
    require(texture, "texture is nil, path = {}", path);
    // The sheet given when the load began wins; the waiting one serves loads that began without
    // any.
    if (const std::string& sheet = listPath.empty() ? waiting.listPath : listPath; !sheet.empty())
        SpriteFrameCache::get().addSpriteFrames(sheet, texture);
    for (const Callback<>& callback : waiting.callbacks) guard(callback);
}

void TextureCache::removeTexture(const std::string& path) {
    _requests.erase(path);
    const auto found = _records.find(path);
    if (found == _records.end()) return;
    // There is nothing to release yet. onLoaded calls this method again on arrival, and as the
    // state is then LOAD_STATE_REMOVE, the release goes ahead.
    if (found->second.loadState == LOAD_STATE_LOADING) {
        found->second.loadState = LOAD_STATE_REMOVE;
        return;
    }
    release(path, found->second);
    _records.erase(found);
}

void TextureCache::release(const std::string& path, const Record& record) {
    if (record.isPlist) SpriteFrameCache::get().removeSpriteFrames(listPathOf(path));
    if (record.kind == TextureKind::Image)
        TextureStore::get().remove(path);
    else
        SpriteContainerCache::get().remove(path);
}

SpriteFrame TextureCache::getSpriteFrame(const std::string& path, const std::string& listPath,
                                         std::string_view frameName) {
    if (!_records.contains(path)) return {};
    if (isSpriteFrameRelease(path, frameName)) SpriteFrameCache::get().addSpriteFrames(listPath, getTexture(path));
    return SpriteFrameCache::get().find(frameName);
}

bool TextureCache::isSpriteFrameRelease(const std::string& path, std::string_view frameName) const {
    return _records.contains(path) && !SpriteFrameCache::get().find(frameName);
}

void TextureCache::removeSpriteFramesFromFile(const std::string& path) {
    // The stand-alone record makes release drop the frames and the image, whatever kind was
    // recorded for the path.
    if (_records.erase(path)) release(path, {.isPlist = true});
}

// Throws for an empty or unknown path. The reference stays valid while other records are added,
// but not once this one is erased.
TextureCache::Record& TextureCache::recordOf(const std::string& path) {
    require(!path.empty(), "imagePath is nil");
    const auto found = _records.find(path);
    require(found != _records.end(), "{}没有缓存", path);
    return found->second;
}

void TextureCache::setTextureGroup(const std::string& path, const std::string& group) {
    require(!path.empty(), "imagePath is nil");
    require(!group.empty(), "groupName is nil");
    Record& record = recordOf(path);
    // A path belongs to one group at a time, so it leaves the old set before joining the new one.
    if (const auto old = _groups.find(record.groupName); old != _groups.end()) old->second.erase(path);
    record.groupName = group;
    _groups[group].insert(path);
}

std::string TextureCache::getTextureGroup(const std::string& path) {
    const Record& record = recordOf(path);
    require(!record.groupName.empty(), "groupName is nil");
    return record.groupName;
}

void TextureCache::removeTextureGroup(const std::string& path) {
    const auto group = _groups.find(getTextureGroup(path));
    if (group == _groups.end()) return;
    group->second.erase(path);
    if (group->second.empty()) _groups.erase(group);
}

void TextureCache::removeTextureByGroup(const std::string& group) {
    require(!group.empty(), "groupName is nil");
    require(_groups.contains(group), "group is nil");
    // removeTexture leaves _groups alone, so the set can be walked while its textures go. The
    // group itself stays.
    for (const std::string& path : _groups[group]) removeTexture(path);
}

void TextureCache::setGTextureMark(const std::string& path) {
    recordOf(path).isResident = true;
    logInfo("设置常驻缓存 {}", path);
    reserveIfContainer(path, true);
}

// Unlike setting the mark, clearing it on an unknown path does nothing.
void TextureCache::delGTextureMark(const std::string& path) {
    if (!_records.contains(path)) return;
    logInfo("取消常驻缓存 {}", path);
    _records[path].isResident = false;
    reserveIfContainer(path, false);
}

void TextureCache::delAllGTextureMark() {
    for (auto& [path, record] : _records) record.isResident = false;
}

// `keep` is compared with paths for the records and with group names for the groups, so it may
// hold both. Each texture is released just before its record is erased.
void TextureCache::removeAllTempTexture(const std::set<std::string>& keep) {
    std::erase_if(_records, [&](const auto& entry) {
        if (entry.second.isResident || keep.contains(entry.first)) return false;
        release(entry.first, entry.second);
        return true;
    });
    std::erase_if(_groups, [&](const auto& group) { return !keep.contains(group.first); });
}

void TextureCache::removeAllTexture() {
    // Must come first, or resident textures would be spared.
    delAllGTextureMark();
    removeAllTempTexture();
}

void TextureCache::clearAsyncRequestListButKeepPriority(int priority) {
    // A request begun for a sheet has no priority and differs from any number: keeping 2 drops
    // those with 1 and those with none. Only the callbacks are lost; the load goes on, and
    // onLoaded still settles its record.
    std::erase_if(_requests, [&](const auto& request) { return request.second.priority != priority; });
}
