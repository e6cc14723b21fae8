#pragma once

#include <filesystem>
#include <map>
#include <string>
#include <vector>

// The files that describe one version of the resources. The client, the build and the stand-in share this code.

inline constexpr std::string_view kVersionRecordName = "version/version.json";
inline constexpr std::string_view kMainFileListName = "version/fileMap.db";
/// The version of the sample content.
inline constexpr int kSampleContentVersion = 12400;

struct FileListRow {
    /// From the resource root.
    std::string filename;
    /// In lower case.
    std::string md5;
    std::int64_t size = 0;
    /// How many tiles a tiled map has; 0 for a file.
    int row = 0, col = 0;
};
using FileList = std::vector<FileListRow>;

std::string getExtFileMapPath(std::string_view pack);
/// In a pack's list, a name with "map/" and a digit in it stands for the tiles of a map.
bool isTiledMap(const FileListRow& row);
/// Both count from 1.
std::string getTileName(const FileListRow& map, int row, int col);

/// Throws when it is no file list, or when a row has no digest or a name that leaves the resource root.
FileList readFileList(const std::filesystem::path& file);
/// Replaces the file at one stroke.
void writeFileList(const std::filesystem::path& file, const FileList& rows);
/// A row for each file below a resource root, by name; the root's own version files are left out.
FileList listResources(const std::filesystem::path& root);

/// Writes the main file list and then the version record below a folder. `packs` maps their names to their versions.
void writeVersionFiles(const std::filesystem::path& folder, int version, const FileList& rows,
                       const std::map<std::string, std::string>& packs = {});
