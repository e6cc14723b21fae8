#pragma once

#include <filesystem>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "base/Context.h"

/// The whole file; nothing when it cannot be read.
std::optional<std::string> readFile(const std::filesystem::path& path);
/// Creates the folders, writes beside the target and renames, so that a reader never meets half a file.
bool writeFile(const std::filesystem::path& path, std::string_view bytes);
/// With its parents.
bool createFolder(const std::filesystem::path& path);
/// Creates the target's folders and replaces what is there.
bool moveFile(const std::filesystem::path& source, const std::filesystem::path& target);
/// Whether a name from outside is relative and stays inside the folder that it is joined to.
bool isSafeRelativePath(std::string_view name);

/// Finds resources by their path from the resource root. Updated resources, in "package/" of the writable folder,
/// hide the packaged ones.
class FileUtils : public Service<FileUtils> {
public:
    FileUtils(std::filesystem::path packagedPath, std::filesystem::path writablePath);

    const std::filesystem::path& getPackagedPath() const { return _packagedPath; }
    const std::filesystem::path& getWritablePath() const { return _writablePath; }
    /// Searched before all that were there.
    void addSearchPath(std::filesystem::path folder);
    /// More of what was delivered with the application; searched after all that were there.
    void addPackagedPath(std::filesystem::path folder) { _searchPaths.push_back(std::move(folder)); }

    std::optional<std::filesystem::path> resolve(std::string_view name) const;
    bool isFileExist(std::string_view name) const { return resolve(name).has_value(); }
    /// Throws when there is no such resource.
    std::string read(std::string_view name) const;
    /// The resource names of all files below a folder, over every search path, sorted.
    std::vector<std::string> list(std::string_view folder) const;
    /// Copies the resource as it was delivered with the application, whatever update hides it.
    bool copyPackagedFile(std::string_view name, const std::filesystem::path& target) const;

private:
    std::filesystem::path _packagedPath, _writablePath;
    std::vector<std::filesystem::path> _searchPaths;
};
