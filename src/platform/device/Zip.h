#pragma once

#include <filesystem>
#include <map>
#include <string>
#include <vector>

/// Unpacks an archive below a folder and tells the names of its files. Throws when it is damaged, when a name is
/// absolute or climbs out, or (`StorageError`) when a file cannot be written. Names and checksums are checked before
/// the first file is written, and no file is ever half there. Safe on any thread.
std::vector<std::string> extractZip(const std::filesystem::path& archive, const std::filesystem::path& folder);

/// Writes an archive of files, given as name and bytes. Throws on failure.
void writeZip(const std::filesystem::path& archive, const std::map<std::string, std::string>& files);
