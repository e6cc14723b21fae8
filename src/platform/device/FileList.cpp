/*
 * Reads, builds and writes the SQLite tables that list resource files with digest and size.
 * `listResources` makes rows from a folder, `writeFileList` stores them, and `readFileList` checks
 * each row on the way back in. `writeVersionFiles` ties a list to a version by recording the
 * digest of the stored table.
 */
#include "platform/device/FileList.h"

#include "base/Error.h"
#include "base/Ranges.h"
#include "base/Text.h"
#include "platform/device/Database.h"
#include "platform/device/FileUtils.h"
#include "platform/device/Md5.h"

namespace fs = std::filesystem;

std::string getExtFileMapPath(std::string_view pack) {
    return fmt::format("ext/fileMap_{}.db", pack);
}

bool isTiledMap(const FileListRow& row) {
    constexpr std::string_view kMark = "map/";
    const std::string& name = row.filename;
    // A "map/" without a digit after it doesn't end the search: "map/ui/map/12" fails at 'u' and
    // matches at '1'. With "map/" at the very end, the index equals the length and reads the
    // string's terminating zero, which is no digit.
    for (std::size_t at = name.find(kMark); at != name.npos; at = name.find(kMark, at + 1))
        if (isAsciiDigit(name[at + kMark.size()])) return true;
    return false;
}

std::string getTileName(const FileListRow& map, int row, int col) {
    // Row 1 and column 2 of "map/12" give "map/12/front/pic1_2.csprite".
    return fmt::format("{}/front/pic{}_{}.csprite", map.filename, row, col);
}

FileList readFileList(const fs::path& file) {
    FileList rows;
    // Open for writing, so that what a killed run left in the journal can be settled.
    Database(file, Database::Mode::ReadWrite).query("SELECT * FROM fileMap", {}, [&](const Database::Row& row) {
        // The reference holds only until the next `emplace_back`, so the row is checked at once.
        const FileListRow& read =
            rows.emplace_back(FileListRow{row.text(0), toLower(row.text(1)), row.integer(2),
                                          static_cast<int>(row.integer(3)), static_cast<int>(row.integer(4))});
        require(isSafeRelativePath(read.filename), "the file list holds the unsafe name {}", read.filename);
        require(!read.md5.empty(), "the file list has no digest for {}", read.filename);
    });
    return rows;
}

void writeFileList(const fs::path& file, const FileList& rows) {
    const fs::path draft = file.string() + ".part";
    // Starts without a file, so that rows of an abandoned draft can't get into this list.
    fs::remove(draft);
    {
        // The inner scope closes the database before the rename.
        Database list(draft, Database::Mode::Create);
        list.execute("PRAGMA journal_mode = MEMORY");
        list.execute("PRAGMA synchronous = OFF");
        // One transaction spares a commit for each row.
        list.transaction([&] {
            list.execute("CREATE TABLE fileMap (filename TEXT, md5 TEXT, size INTEGER, row INTEGER, col INTEGER)");
            for (const FileListRow& row : rows)
                list.execute("INSERT INTO fileMap VALUES (?, ?, ?, ?, ?)",
                             {row.filename, row.md5, row.size, row.row, row.col});
        });
    }
    fs::rename(draft, file);
}

FileList listResources(const fs::path& root) {
    FileList rows;
    for (const fs::directory_entry& entry : fs::recursive_directory_iterator(root)) {
        std::string name = entry.path().lexically_relative(root).generic_string();
        // The version files describe the others, and the list can't hold its own digest.
        if (!entry.is_regular_file() || name == kVersionRecordName || name == kMainFileListName) continue;
        const std::optional<std::string> digest = md5OfFile(entry.path());
        require(digest, "cannot read {}", name);
        rows.push_back({std::move(name), *digest, static_cast<std::int64_t>(entry.file_size())});
    }
    // Directory order is unspecified; sorting gives the same list for the same files.
    sortBy(rows, &FileListRow::filename);
    return rows;
}

void writeVersionFiles(const fs::path& folder, int version, const FileList& rows,
                       const std::map<std::string, std::string>& packs) {
    // The list must come first, because the record holds the digest of its bytes on disk.
    writeFileList(folder / kMainFileListName, rows);
    const Json record = Json::object({{"packageVersion", version},
                                      {"fileMapMd5", md5OfFile(folder / kMainFileListName).value()},
                                      {"extList", Json::object({packs.begin(), packs.end()})}});
    require(writeFile(folder / kVersionRecordName, record.dump()), "cannot write to {}", folder.string());
}
