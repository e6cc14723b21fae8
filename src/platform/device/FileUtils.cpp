/*
 * Reads and replaces whole files, and finds resources by name in an ordered row of root folders.
 * `resolve` takes the first root that has the file, so the order of `_searchPaths` decides which
 * copy wins; `list` merges the names from all roots. Names pass `isSafeRelativePath` before
 * `resolve` or `copyPackagedFile` joins them to a root.
 */
#include "platform/device/FileUtils.h"

#include <fstream>

#include "base/ContentCache.h"
#include "base/Error.h"
#include "platform/device/DraftFile.h"

namespace fs = std::filesystem;

std::optional<std::string> readFile(const fs::path& path) {
    std::error_code error;
    const auto size = fs::file_size(path, error);
    if (error) return std::nullopt;
    std::string bytes(size, '\0');
    // An empty file gives an empty string, not `nullopt`. A file that shrank since its size was
    // taken makes the read fall short and counts as unreadable.
    if (!std::ifstream(path, std::ios::binary).read(bytes.data(), std::ssize(bytes))) return std::nullopt;
    return bytes;
}

bool writeFile(const fs::path& path, std::string_view bytes) {
    DraftFile file(path);
    return file.write(bytes) && file.commit();
}

bool createFolder(const fs::path& path) {
    std::error_code error;
    fs::create_directories(path, error);
    return !error;
}

bool moveFile(const fs::path& source, const fs::path& target) {
    // The result can be ignored: without the folder the rename fails too.
    createFolder(target.parent_path());
    std::error_code error;
    fs::rename(source, target, error);
    return !error;
}

bool isSafeRelativePath(std::string_view name) {
    using namespace std::string_view_literals;
    // The `sv` suffix keeps the zero character in the set; a plain literal would end before it.
    if (name.empty() || name.starts_with('/') || name.find_first_of("\\:\0"sv) != name.npos) return false;
    // Only whole ".." parts count: "../a", "a/.." and "a/../b" are refused, while "a..b" passes.
    const bool climbs = name == ".." || name.starts_with("../") || name.ends_with("/..");
    return !climbs && name.find("/../") == name.npos;
}

FileUtils::FileUtils(fs::path packagedPath, fs::path writablePath)
    : _packagedPath(std::move(packagedPath)),
      _writablePath(std::move(writablePath)),
      _searchPaths{_writablePath / "package", _packagedPath} {}

void FileUtils::addSearchPath(fs::path folder) {
    _searchPaths.insert(_searchPaths.begin(), std::move(folder));
}

std::optional<fs::path> FileUtils::resolve(std::string_view name) const {
    if (!isSafeRelativePath(name)) return std::nullopt;
    std::error_code error;
    // The error code makes a root that can't be examined count as a miss instead of throwing.
    for (const fs::path& root : _searchPaths)
        if (fs::path path = root / name; fs::is_regular_file(path, error)) return path;
    return std::nullopt;
}

std::string FileUtils::read(std::string_view name) const {
    const auto path = resolve(name);
    auto bytes = path ? readFile(*path) : std::nullopt;
    require(bytes, "cannot read {}", name);
    return std::move(*bytes);
}

std::vector<std::string> FileUtils::list(std::string_view folder) const {
    using Names = std::set<std::string>;
    Names names;
    for (const fs::path& root : _searchPaths) {
        const auto walk = [&] {
            Names found;
            std::error_code error;
            // The length includes the closing slash: for the root "/data/package" it is 14, which
            // cuts "/data/package/ui/a.json" to "ui/a.json".
            const std::size_t prefix = (root / "").native().size();
            for (const auto& entry : fs::recursive_directory_iterator(root / folder, error))
                if (entry.is_regular_file(error) && entry.path().extension() != ".part")  // left by a killed download
                    found.insert(entry.path().native().substr(prefix));
            return found;
        };
        // What was packaged never changes, and holds a thousand layouts.
        const bool isCached = root == _packagedPath && Context::tryCurrent();
        // `merge` moves nodes out of its source, so it gets a copy and the cached set stays whole.
        // The key names both root and folder, since each pair has its own result.
        names.merge(isCached
                        ? Names(*ContentCache::get().load<Names>(fmt::format("{}|{}", root.native(), folder), walk))
                        : walk());
    }
    return {names.begin(), names.end()};
}

bool FileUtils::copyPackagedFile(std::string_view name, const fs::path& target) const {
    if (!isSafeRelativePath(name)) return false;
    // Starting at the packaged root skips the update folder and whatever `addSearchPath` put in
    // front, but still reaches the folders added behind it.
    for (auto root = std::ranges::find(_searchPaths, _packagedPath); root != _searchPaths.end(); ++root)
        if (const auto bytes = readFile(*root / name)) return writeFile(target, *bytes);
    return false;
}
