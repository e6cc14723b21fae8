// Writes the version record and the file list of a resource root.

#include "base/Error.h"
#include "base/Text.h"
#include "platform/device/FileList.h"

namespace fs = std::filesystem;

namespace {

/// Folders count too: theirs is the only trace of a file that was removed or renamed.
bool hasChangedSince(const fs::path& root, fs::file_time_type time) {
    for (const fs::directory_entry& entry : fs::recursive_directory_iterator(root))
        if (entry.exists() && entry.last_write_time() >= time) return true;
    return fs::last_write_time(root) >= time;
}

bool isUpToDate(const fs::path& content, const fs::path& output, const fs::path& program) {
    std::error_code error;
    const fs::file_time_type written = fs::last_write_time(output / kVersionRecordName, error);
    return !error && fs::last_write_time(program, error) < written && !hasChangedSince(content, written);
}

}  // namespace

int main(int count, char** arguments) {
    const std::optional<int> version = count == 4 ? parseInt(arguments[3]) : kSampleContentVersion;
    if (count < 3 || count > 4 || !version) {
        fmt::print(stderr, "usage: write_version CONTENT_FOLDER OUTPUT_FOLDER [VERSION]\n");
        return EXIT_FAILURE;
    }
    const fs::path content = arguments[1], output = arguments[2];
    const auto write = [&] {
        if (count == 4 || !isUpToDate(content, output, arguments[0]))
            writeVersionFiles(output, *version, listResources(content));
    };
    return guard(write) ? EXIT_SUCCESS : EXIT_FAILURE;
}
