#include "platform/device/DraftFile.h"

namespace fs = std::filesystem;

DraftFile::DraftFile(fs::path target) : _target(std::move(target)), _draft(_target.string() + ".part") {
    std::error_code error;
    fs::create_directories(_target.parent_path(), error);
    _file.open(_draft, std::ios::binary);
}

DraftFile::~DraftFile() {
    std::error_code error;
    if (!_draft.empty()) fs::remove(_draft, error);
}

bool DraftFile::write(std::string_view bytes) {
    return _file.write(bytes.data(), std::ssize(bytes)).good();
}

bool DraftFile::commit() {
    _file.close();
    if (!_file) return false;
    std::error_code error;
    fs::rename(_draft, _target, error);
    if (!error) _draft.clear();
    return !error;
}
