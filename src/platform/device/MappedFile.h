#pragma once

#include <filesystem>
#include <string_view>

/// A file's bytes without reading it: the system brings in the parts that are looked at. For large files of which
/// little is used. A file that is replaced as `writeFile` does it goes on as it was.
class MappedFile {
public:
    /// Empty when the file cannot be read.
    explicit MappedFile(const std::filesystem::path& path);
    MappedFile(const MappedFile&) = delete;
    ~MappedFile();

    std::string_view bytes() const { return _bytes; }

private:
    std::string_view _bytes;
};
