#pragma once

#include <filesystem>
#include <string>

/// Where downloads lie on the device, and where they come from. A name that would leave its folder throws.
namespace UpdateStore {

/// "package/", where a file hides the packaged one of its name.
std::filesystem::path installedFolder();
std::filesystem::path installedPath(std::string_view name);
/// Below "downloadTmp/".
std::filesystem::path temporaryPath(std::string_view name);

/// The value keeps caches from answering with another version.
std::string addVersionParam(std::string_view url, std::string_view value);
/// `base` ends in "/".
std::string addressOf(std::string_view base, std::string_view name, std::string_view version);

/// Removes the whole writable folder, and tells whether it could.
bool wipe();

}  // namespace UpdateStore
