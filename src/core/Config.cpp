/*
 * Lays a settings file over the built-in defaults and refuses values that are out of range.
 * `apply` reads the whole object and then checks the result, so defaults are checked as well,
 * while `applyConfigHot` takes a single switch from a second file. The window table below backs
 * `FRAM_SIZE_LIST`, the check in `apply` and the lookup in `getCurGLViewData`.
 */
#include "core/Config.h"

#include "base/Error.h"
#include "platform/device/FileUtils.h"

namespace {

constexpr std::string_view kConfigHotFile = "ConfigHot.json";

// Keys must stay unique, since the lookup takes the first match, and NONE must stay because it is
// the default `curGLViewSizeIndex`.
constexpr DesktopWindowSize kWindowSizes[] = {
    {"NONE", {720, 1280}, 0.6},
    {"xiaomi5Plus", {1080, 1920}, 0.5},
    {"xiaomi6Pro", {1080, 2280}, 0.4},
    {"ipai", {768, 1024}, 0.8},
    {"1", {540, 1080}, 0.8},
    {"iphone4", {640, 960}, 1},
    {"iphone5", {640, 1136}, 0.8},
    {"iphone6", {750, 1334}, 0.6},
    {"iphone6s", {750, 1334}, 0.6},
    {"iphone6Plus", {1080, 1920}, 0.5},
    {"iphoneSE", {640, 1136}, 0.5},
    {"iphone7", {750, 1134}, 0.7},
    {"iphone7Plus", {1080, 1920}, 0.5},
    {"rongyaoV10", {1080, 2160}, 0.4},
};

/// What the login screen needs of an entry of `SvrList`.
struct ServerEntry {
    int sid = 0;
    std::string ip;
    int port = 0;
    std::string name;
    int group = 0;
    FIELDS(sid, ip, port, name, group)
};

// Converts the entry only to check it; `SvrList` keeps the raw JSON.
void checkServer(const Json& entry, const std::string& place) {
    require(entry.isObject(), "{}: expected an object", place);
    const auto server = fromJson<ServerEntry>(entry, {.source = place});
    require(server.sid > 0, "{}: sid: must be above 0", place);
    require(!server.ip.empty(), "{}: ip: is missing", place);
    require(server.port > 0 && server.port <= 65535, "{}: port: must be from 1 to 65535", place);
}

struct ConfigHot {
    // Optional, so that a file without the key leaves the present value alone.
    std::optional<bool> IsExt;
    FIELDS(IsExt)
};

const DesktopWindowSize* findWindowSize(std::string_view key) {
    const auto* found = std::ranges::find(kWindowSizes, key, &DesktopWindowSize::key);
    return found == std::end(kWindowSizes) ? nullptr : found;
}

}  // namespace

const std::span<const DesktopWindowSize> Config::FRAM_SIZE_LIST = kWindowSizes;

void Config::apply(const Json& settings, std::string_view source) {
    require(settings.isObject(), "{}: expected an object", source);
    // Reads through the base type, so a file cannot set `width`, `height` or `adjustDesignSize`.
    readJson(settings, typeOf<ConfigBase>(), static_cast<ConfigBase*>(this), {.source = source, .strict = true});
    require(FPS > 0, "{}: FPS: must be above 0", source);
    require(findWindowSize(curGLViewSizeIndex), "{}: curGLViewSizeIndex: no such window size", source);
    require(platform == "desktop" || platform == "android" || platform == "ios",
            "{}: platform: must be desktop, android or ios", source);
    // The place leads the message, as in `settings.json: SvrList[2]: port: must be from 1 to
    // 65535`.
    for (std::size_t i = 0; i < SvrList.size(); ++i) checkServer(SvrList[i], fmt::format("{}: SvrList[{}]", source, i));
}

void Config::applyConfigHot() {
    const FileUtils& files = FileUtils::get();
    if (!files.isFileExist(kConfigHotFile)) return;
    const Json json = Json::parse(files.read(kConfigHotFile), kConfigHotFile);
    IsExt = fromJson<ConfigHot>(json, {.source = kConfigHotFile}).IsExt.value_or(IsExt);
}

const DesktopWindowSize& Config::getCurGLViewData() const {
    // `curGLViewSizeIndex` is public and may have changed since `apply` checked it, so the lookup
    // can still fail.
    const DesktopWindowSize* entry = findWindowSize(curGLViewSizeIndex);
    require(entry, "no window size is called {}", curGLViewSizeIndex);
    return *entry;
}
