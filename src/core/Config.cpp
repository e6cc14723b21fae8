#include "core/Config.h"

#include "base/Error.h"
#include "platform/device/FileUtils.h"

namespace {

constexpr std::string_view kConfigHotFile = "ConfigHot.json";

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

struct ConfigHot {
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
    readJson(settings, typeOf<ConfigBase>(), static_cast<ConfigBase*>(this), {.source = source, .strict = true});
    require(FPS > 0, "{}: FPS: must be above 0", source);
    require(findWindowSize(curGLViewSizeIndex), "{}: curGLViewSizeIndex: no such window size", source);
    require(platform == "desktop" || platform == "android" || platform == "ios",
            "{}: platform: must be desktop, android or ios", source);
}

void Config::applyConfigHot() {
    const FileUtils& files = FileUtils::get();
    if (!files.isFileExist(kConfigHotFile)) return;
    const Json json = Json::parse(files.read(kConfigHotFile), kConfigHotFile);
    IsExt = fromJson<ConfigHot>(json, {.source = kConfigHotFile}).IsExt.value_or(IsExt);
}

const DesktopWindowSize& Config::getCurGLViewData() const {
    const DesktopWindowSize* entry = findWindowSize(curGLViewSizeIndex);
    require(entry, "no window size is called {}", curGLViewSizeIndex);
    return *entry;
}
