/*
 * Unpacks and writes zip archives with libzip. `extractZip` goes over the archive twice: the first
 * pass checks names and reads each file to its end without storing it, the second writes the files
 * through `DraftFile`. `writeZip` collects its entries and produces the archive on closing.
 */
#include "platform/device/Zip.h"

#include <zip.h>

#include "base/Error.h"
#include "platform/device/DraftFile.h"
#include "platform/device/FileUtils.h"

namespace fs = std::filesystem;

namespace {

using Archive = std::unique_ptr<zip_t, void (*)(zip_t*)>;

Archive openArchive(const fs::path& path, int flags) {
    // Discarding frees the archive without writing changes, which suits reading and each failed
    // write.
    Archive archive(zip_open(path.c_str(), flags, nullptr), zip_discard);
    require(archive, "cannot open the archive {}", path.string());
    return archive;
}

/// Reads an entry to its end, which is where the library compares its checksum.
void readEntry(zip_t* archive, const zip_stat_t& entry, DraftFile* target) {
    const std::unique_ptr<zip_file_t, int (*)(zip_file_t*)> file(zip_fopen_index(archive, entry.index, 0), zip_fclose);
    require(file, "{}: {}", entry.name, zip_strerror(archive));
    std::array<char, 32 << 10> chunk;
    zip_uint64_t total = 0;
    // Zero means the end and a negative size an error, so both leave the normal path.
    while (const zip_int64_t size = zip_fread(file.get(), chunk.data(), chunk.size())) {
        require(size > 0, "{}: {}", entry.name, zip_file_strerror(file.get()));
        // With a stated size of 40000, chunks of 32768 and 7232 pass; one byte more throws before
        // it is written.
        require((total += size) <= entry.size, "{} is larger than the archive says", entry.name);
        // The result may be dropped, since the draft remembers a failure and `commit` reports it.
        if (target) target->write({chunk.data(), static_cast<std::size_t>(size)});
    }
}

}  // namespace

std::vector<std::string> extractZip(const fs::path& archive, const fs::path& folder) {
    const Archive zip = openArchive(archive, ZIP_RDONLY);
    // The names in these records belong to the open archive, so `zip` must stay open through the
    // second pass.
    std::vector<zip_stat_t> entries;
    for (zip_int64_t i = 0; i < zip_get_num_entries(zip.get(), 0); ++i) {
        zip_stat_t entry;
        require(zip_stat_index(zip.get(), i, 0, &entry) == 0, "{}: {}", archive.string(), zip_strerror(zip.get()));
        require(isSafeRelativePath(entry.name), "the archive holds the unsafe name {}", entry.name);
        // Folder entries are skipped; `DraftFile` creates the folders that files need, and empty
        // ones don't appear.
        if (std::string_view(entry.name).ends_with('/')) continue;
        readEntry(zip.get(), entry, nullptr);
        entries.push_back(entry);
    }

    std::vector<std::string> names;
    for (const zip_stat_t& entry : entries) {
        DraftFile file(folder / entry.name);
        readEntry(zip.get(), entry, &file);
        if (!file.commit()) throw StorageError(fmt::format("cannot write {}", (folder / entry.name).string()));
        names.emplace_back(entry.name);
    }
    return names;
}

void writeZip(const fs::path& archive, const std::map<std::string, std::string>& files) {
    createFolder(archive.parent_path());
    Archive zip = openArchive(archive, ZIP_CREATE | ZIP_TRUNCATE);
    for (const auto& [name, bytes] : files) {
        // The 0 leaves the bytes with `files`; libzip reads them only in `zip_close`.
        zip_source_t* source = zip_source_buffer(zip.get(), bytes.data(), bytes.size(), 0);
        if (source && zip_file_add(zip.get(), name.c_str(), source, ZIP_FL_ENC_UTF_8) >= 0) continue;
        // A successful add hands the source to the archive; after a failed one it is still ours to
        // free.
        zip_source_free(source);
        fail("{}: {}", name, zip_strerror(zip.get()));
    }
    // A failed close leaves the archive allocated, so ownership is released only after success.
    if (zip_close(zip.get()) != 0) fail("{}: {}", archive.string(), zip_strerror(zip.get()));
    std::ignore = zip.release();  // closing has freed it
}
