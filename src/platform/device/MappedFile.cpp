/*
 * Maps a regular file read-only for the lifetime of the object; any failure leaves the view empty.
 */
#include "platform/device/MappedFile.h"

#include <fcntl.h>
#include <sys/mman.h>
#include <sys/stat.h>
#include <unistd.h>

MappedFile::MappedFile(const std::filesystem::path& path) {
    const int file = open(path.c_str(), O_RDONLY | O_CLOEXEC);
    if (file < 0) return;
    struct stat info {};
    // A mapping of length zero is an error, so an empty file also ends as an empty view.
    if (fstat(file, &info) == 0 && S_ISREG(info.st_mode) && info.st_size > 0) {
        const auto size = static_cast<std::size_t>(info.st_size);
        if (void* start = mmap(nullptr, size, PROT_READ, MAP_PRIVATE, file, 0); start != MAP_FAILED)
            _bytes = {static_cast<const char*>(start), size};
    }
    // The mapping outlives the descriptor.
    close(file);
}

MappedFile::~MappedFile() {
    if (!_bytes.empty()) munmap(const_cast<char*>(_bytes.data()), _bytes.size());
}
