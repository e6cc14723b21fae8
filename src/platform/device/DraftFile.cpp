/*
 * Writes go to a ".part" file beside the target; `commit` renames it into place, and the
 * destructor removes it if no commit succeeded.
 */
#include "platform/device/DraftFile.h"

#include "base/Log.h"

namespace fs = std::filesystem;

DraftFile::DraftFile(fs::path target) : _target(std::move(target)), _draft(_target.string() + ".part") {
    std::error_code error;
    fs::create_directories(_target.parent_path(), error);
    _file.open(_draft, std::ios::binary);
    check(_file.is_open());
}

DraftFile::~DraftFile() {
    std::error_code error;
    if (!_draft.empty()) fs::remove(_draft, error);
}

bool DraftFile::write(std::string_view bytes) {
    return check(_file.write(bytes.data(), std::ssize(bytes)).good());
}

bool DraftFile::commit() {
    _file.close();
    // Stream errors stick, so a failed open or an earlier failed write also ends here, even if its
    // result was ignored.
    if (!check(_file.good())) return false;
    if (!check(std::rename(_draft.c_str(), _target.c_str()) == 0)) return false;
    // The empty path tells the destructor that nothing is left to remove.
    _draft.clear();
    return true;
}

bool DraftFile::check(bool worked) {
    if (!worked && !std::exchange(_failed, true))
        logWarn("cannot write {}: {}", _target.string(), std::generic_category().message(errno));
    return worked;
}
