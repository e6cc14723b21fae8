#pragma once

#include <filesystem>
#include <fstream>
#include <string_view>

#include "base/Error.h"

/// The disk is full, or a folder is closed to us.
struct StorageError : Error {
    using Error::Error;
};

/// A file written beside its place. It takes the place only through `commit`; otherwise it leaves nothing behind. The
/// first failure is logged with the system's reason.
class DraftFile {
public:
    /// Creates the folders.
    explicit DraftFile(std::filesystem::path target);
    ~DraftFile();

    bool write(std::string_view bytes);
    /// False when any write failed.
    bool commit();
    bool hasFailed() const { return _failed; }

private:
    bool check(bool worked);

    std::filesystem::path _target, _draft;
    std::ofstream _file;
    bool _failed = false;
};
