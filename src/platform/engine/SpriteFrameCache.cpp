/*
 * Maps frame names to parts of sheet textures. Adding a sheet fills one table by frame name and
 * another by sheet path, and the second remembers which names to take out again. `load` looks
 * among the frames first and then turns to the texture store, so callers need not know which of
 * the two a name means.
 */
#include "platform/engine/SpriteFrameCache.h"

#include "base/ContentCache.h"
#include "base/Error.h"
#include "base/Json.h"
#include "platform/device/FileUtils.h"

namespace {

struct SheetFrame {
    double x = 0, y = 0, width = 0, height = 0, left = 0, top = 0, right = 0, bottom = 0;
    FIELDS(x, y, width, height, left, top, right, bottom)
};

using SheetFrames = std::vector<std::pair<std::string, SheetFrame>>;

SheetFrames parseSheet(std::string_view path) {
    const Json json = Json::parse(FileUtils::get().read(path), path);
    require(json.isObject(), "{}: a sheet is an object of frames", path);
    SheetFrames frames;
    for (const auto& [name, frame] : json.members())
        frames.emplace_back(name, fromJson<SheetFrame>(frame, {fmt::format("{}: {}", path, name), true}));
    return frames;
}

}  // namespace

void SpriteFrameCache::addSpriteFrames(std::string_view sheetPath, Ref<Texture> texture) {
    Sheet sheet{std::move(texture)};
    // Without a file the sheet is still entered, with no names, and no picture is loaded for it.
    if (const auto file = FileUtils::get().resolve(sheetPath)) {
        const auto frames = ContentCache::get().load<SheetFrames>(*file, [&] { return parseSheet(sheetPath); });
        if (!sheet.texture)
            sheet.texture =
                TextureStore::get().load(std::filesystem::path(sheetPath).replace_extension("png").string());
        for (const auto& [name, f] : *frames) {
            // A name that another sheet has registered is taken over; the last one added wins.
            _frames[name] = {sheet.texture, {f.x, f.y, f.width, f.height}, {f.left, f.top, f.right, f.bottom}};
            sheet.names.push_back(name);
        }
    }
    _sheets[std::string(sheetPath)] = std::move(sheet);
}

void SpriteFrameCache::removeSpriteFrames(std::string_view sheetPath) {
    const auto sheet = _sheets.find(sheetPath);
    if (sheet == _sheets.end()) return;
    for (const std::string& name : sheet->second.names)
        if (find(name).texture == sheet->second.texture) _frames.erase(name);
    _sheets.erase(sheet);
}

void SpriteFrameCache::removeUnused() {
    std::vector<std::string> unused;
    for (const auto& [path, sheet] : _sheets) {
        const Ref<Texture>& texture = sheet.texture;
        if (!texture) continue;
        // Counts the references that are no sign of use: the sheet's own, one for each registered
        // frame, and one if the store finds the same texture. A sheet of 12 frames that is in the
        // store is allowed 14; a sprite that shows one of them adds another and keeps the sheet.
        long holders = 1 + std::ranges::count_if(_frames, [&](auto& entry) { return entry.second.texture == texture; });
        holders += TextureStore::get().find(texture->getPath()) == texture;
        if (texture.shared().use_count() <= holders) unused.push_back(path);
    }
    // Removal erases from `_sheets`, which would upset the loop above, so the paths are copied and
    // handled afterwards.
    for (const std::string& path : unused) removeSpriteFrames(path);
}

SpriteFrame SpriteFrameCache::find(std::string_view name) const {
    const auto found = _frames.find(name);
    return found == _frames.end() ? SpriteFrame{} : found->second;
}

SpriteFrame SpriteFrameCache::load(std::string_view nameOrPath) {
    if (SpriteFrame frame = find(nameOrPath)) return frame;
    return TextureStore::get().load(nameOrPath);
}
