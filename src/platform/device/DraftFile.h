#pragma once

#include <filesystem>
#include <fstream>
#include <string_view>

/// A file written beside its place. It takes the place only through `commit`; otherwise it leaves nothing behind.
class DraftFile {
public:
    /// Creates the folders.
    explicit DraftFile(std::filesystem::path target);
    ~DraftFile();

    bool write(std::string_view bytes);
    /// False when any write failed.
    bool commit();

private:
    std::filesystem::path _target, _draft;
    std::ofstream _file;
};
