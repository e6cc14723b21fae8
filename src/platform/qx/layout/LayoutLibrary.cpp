/*
 * Turns the address of a layout into a compiled Layout. The index leads from address to file; load
 * then parses, expands and compiles it. Results are kept twice: in `_loaded` by address, and in
 * the ContentCache by the files that were resolved. Styles are part of a compiled layout, so a new
 * style sheet empties `_loaded`.
 */
#include "platform/qx/layout/LayoutLibrary.h"

#include <algorithm>

#include "base/ContentCache.h"
#include "platform/device/FileUtils.h"
#include "platform/qx/layout/Expander.h"

namespace qx {
namespace {

constexpr std::string_view kDefaultStyleSheet = "ui/UIResource.config";

std::string resolved(std::string_view resource) {
    return FileUtils::get().resolve(resource).value_or("").native();
}

// What the ContentCache keeps for a layout. The includes show later whether their addresses still
// lead to the same files.
struct ParsedFile {
    /// The layouts that it includes, each with the file that was read for it.
    std::vector<std::pair<std::string, std::string>> includes;
    std::shared_ptr<const Layout> layout;
};

}  // namespace

void LayoutLibrary::setStyleSheet(std::string_view path) {
    const std::string file = resolved(path);
    require(!file.empty(), "there is no style sheet {}", path);
    // If reading or parsing throws, the old style sheet and the loaded layouts stay in use.
    _styles = ContentCache::get().load<StyleSheet>(file, [&] { return StyleSheet(FileUtils::get().read(path), path); });
    _stylesFile = file;
    _loaded.clear();
}

const StyleSheet& LayoutLibrary::styles() {
    // The default is looked for only while no sheet is set; without one, an empty sheet stands in.
    if (!_styles && FileUtils::get().isFileExist(kDefaultStyleSheet)) setStyleSheet(kDefaultStyleSheet);
    if (!_styles) _styles = std::make_shared<const StyleSheet>();
    return *_styles;
}

const LayoutLibrary::Index& LayoutLibrary::index() {
    if (_index) return *_index;
    Index index;
    for (const std::string& file : FileUtils::get().list("ui")) {
        if (!file.ends_with(".ui")) continue;
        // Folders below "ui" do not count: "ui/shop/Main.ui" has the address "ui/Main.ui". File
        // names must therefore be unique across folders.
        const auto [entry, isNew] = index.emplace("ui" + file.substr(file.rfind('/')), file);
        require(isNew, "{} and {} are both {}", entry->second, file, entry->first);
    }
    // Kept from now on, so files added later are not found. After an error nothing is kept and the
    // next call lists again.
    return _index.emplace(std::move(index));
}

std::vector<std::string> LayoutLibrary::list() {
    std::vector<std::string> layouts;
    for (const auto& [layout, file] : index()) layouts.push_back(layout);
    return layouts;
}

const std::string& LayoutLibrary::fileOf(std::string_view layout) {
    const auto found = index().find(layout);
    require(found != index().end(), "there is no layout {}", layout);
    return found->second;
}

std::string LayoutLibrary::read(std::string_view layout) {
    return FileUtils::get().read(fileOf(layout));
}

Layout LayoutLibrary::parse(std::string_view xml, std::string_view name) {
    return Layout(
        expandLayout(parseElement(xml, name), styles(), [this](const std::string& inner) { return read(inner); }));
}

std::shared_ptr<const Layout> LayoutLibrary::load(std::string_view layout) {
    if (const auto found = _loaded.find(layout); found != _loaded.end()) return found->second;

    // Must come before the cache key is built and `_loaded` is filled, since the first call may
    // set `_stylesFile` and clear `_loaded`.
    const StyleSheet& sheet = styles();
    bool isFresh = false;
    const auto parseFile = [&] {
        isFresh = true;
        ParsedFile parsed;
        // Nested includes pass through here as well, because the Expander uses one reader
        // throughout.
        const auto readInclude = [&](const std::string& inner) {
            parsed.includes.emplace_back(inner, resolved(fileOf(inner)));
            return read(inner);
        };
        const Element root = expandLayout(parseElement(read(layout), fileOf(layout)), sheet, readInclude);
        parsed.layout = std::make_shared<const Layout>(root);
        return parsed;
    };
    // The includes cannot be part of the key, as they are known only after parsing. They are
    // compared afterwards instead.
    const auto cached = ContentCache::get().load<ParsedFile>(resolved(fileOf(layout)) + '|' + _stylesFile, parseFile);
    const auto isUnchanged = [&](const auto& include) { return resolved(fileOf(include.first)) == include.second; };
    const bool isCurrent = isFresh || std::ranges::all_of(cached->includes, isUnchanged);
    // A stale entry is parsed again for `_loaded` alone. The right side is evaluated first, so an
    // error leaves no empty entry behind.
    return _loaded[std::string(layout)] = isCurrent ? cached->layout : parseFile().layout;
}

std::shared_ptr<const Layout> LayoutLibrary::loadStyle(std::string_view type, std::string_view styleNames) {
    const StyleSheet& sheet = styles();
    // Serves as the key and as the place in error messages. Its "<" keeps it apart from addresses,
    // which start with "ui".
    const std::string key = fmt::format("<{} style=\"{}\">", type, styleNames);
    if (const auto found = _loaded.find(key); found != _loaded.end()) return found->second;
    const Element element{std::string(type), key, {{"style", std::string(styleNames), key}}};
    const auto readInclude = [this](const std::string& inner) { return read(inner); };
    return _loaded[key] = std::make_shared<const Layout>(expandStyles(element, sheet, readInclude));
}

}  // namespace qx
