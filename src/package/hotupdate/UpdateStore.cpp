/*
 * Builds the paths and addresses of the update and clears its storage. Installed and temporary
 * files share one way to a path, which checks the name before it is joined to the writable folder.
 * Addresses carry a version value as their query.
 */
#include "package/hotupdate/UpdateStore.h"

#include "base/Error.h"
#include "base/Text.h"
#include "platform/device/FileUtils.h"
#include "platform/device/KeyValueStore.h"
#include "platform/net/Http.h"

namespace fs = std::filesystem;

namespace {

constexpr std::string_view kInstalledFolder = "package", kTemporaryFolder = "downloadTmp";

fs::path pathIn(std::string_view folder, std::string_view name) {
    require(isSafeRelativePath(name), "the unsafe file name {} is refused", name);
    return FileUtils::get().getWritablePath() / folder / name;
}

}  // namespace

fs::path UpdateStore::installedFolder() {
    return FileUtils::get().getWritablePath() / kInstalledFolder;
}

fs::path UpdateStore::installedPath(std::string_view name) {
    return pathIn(kInstalledFolder, name);
}

fs::path UpdateStore::temporaryPath(std::string_view name) {
    return pathIn(kTemporaryFolder, name);
}

std::string UpdateStore::addVersionParam(std::string_view url, std::string_view value) {
    return fmt::format("{}?v={}", url, urlEncode(value));
}

// Encoding turns the slashes of the name into %2F, so they are put back to keep the folders. Base
// "b/", name "ui/a#b.png" and version "7" give "b/ui/a%23b.png?v=7".
std::string UpdateStore::addressOf(std::string_view base, std::string_view name, std::string_view version) {
    return addVersionParam(fmt::format("{}{}", base, replaceAll(urlEncode(name), "%2F", "/")), version);
}

bool UpdateStore::wipe() {
    const fs::path& folder = FileUtils::get().getWritablePath();
    // Out of use at one stroke: a kill in mid-removal must not leave a record of files that are gone.
    const fs::path discarded = temporaryPath("discarded");
    std::error_code error;
    // A leftover from an earlier interrupted wipe goes first, to leave the name free for the move.
    fs::remove_all(discarded, error);
    moveFile(installedFolder(), discarded);

    fs::remove_all(folder, error);
    if (error) return false;
    Context::current().emplace<KeyValueStore>();  // the old one would write its values back
    return true;
}
