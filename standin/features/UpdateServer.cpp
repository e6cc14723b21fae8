/*
 * Answers web requests below the update path with bytes taken from the server's Release state,
 * which is looked up anew for each request, so a changed release shows in the next answer. The
 * sources are tried in a fixed order: the version lists, the small zip, the release's own files,
 * those of its packs, and at last the content folder on disk. The lists are written from the same
 * maps that the files are served from, so their sums and sizes fit the bytes handed out.
 */
#include "standin/features/UpdateServer.h"

#include <unistd.h>

#include "base/Ranges.h"
#include "platform/device/FileUtils.h"
#include "platform/device/Md5.h"
#include "platform/device/Zip.h"
#include "standin/Deployment.h"
#include "standin/Server.h"

namespace fs = std::filesystem;

namespace standin {

namespace {

constexpr int kSamplePacks = 100;

fs::path contentFolder() {
    return dataFolder().parent_path().parent_path() / "content";
}

/// Lists and archives can only be written to files; this gives the bytes of one.
std::string bytesWritten(std::string_view name, const std::function<void(const fs::path& folder)>& write) {
    // The thread's id is in the name, so that requests answered at the same time on different
    // threads don't write into or remove each other's files.
    const fs::path folder = fs::temp_directory_path() / fmt::format("vantrelle-standin-{}", gettid());
    write(folder);
    std::string bytes = readFile(folder / name).value();
    fs::remove_all(folder);
    return bytes;
}

// Rows of replaced files go out first, so that a name has one row, with the sum of its new bytes.
// Rows a and b with files b and c give a, b and c.
FileList withFiles(FileList rows, const Release::Files& files) {
    std::erase_if(rows, [&](const FileListRow& row) { return files.contains(row.filename); });
    for (const auto& [name, bytes] : files) rows.push_back({name, md5(bytes), std::ssize(bytes)});
    return rows;
}

std::string versionFile(const Release& release, const std::string& name) {
    // The folder is listed once, at the first call; a file changed on disk later keeps its old row
    // until the process restarts.
    static const FileList content = listResources(contentFolder());
    std::map<std::string, std::string> packs;
    for (const auto& [pack, contents] : release.packs) packs[pack] = contents.version;
    return bytesWritten(name, [&](const fs::path& folder) {
        writeVersionFiles(folder, release.version, withFiles(content, release.files), packs);
    });
}

std::optional<std::string> packFile(const std::string& packName, const Release::Pack& pack, const std::string& name) {
    if (name == getExtFileMapPath(packName))
        return bytesWritten(
            name, [&](const fs::path& folder) { writeFileList(folder / name, withFiles(pack.maps, pack.files)); });
    if (const std::string* bytes = findValue(pack.files, name)) return *bytes;
    // Tiles count from 1, both ends included, so the sample map of 3 and 2 has six names, which
    // share the same bytes.
    for (const FileListRow& map : pack.maps)
        for (int i = 1; i <= map.row; ++i)
            for (int j = 1; j <= map.col; ++j)
                if (name == getTileName(map, i, j)) return "tile";
    return std::nullopt;
}

std::optional<std::string> fileOf(const Release& release, const std::string& name) {
    if (name == kVersionRecordName || name == kMainFileListName) return versionFile(release, name);
    if (name == "packdiff.zip")
        return bytesWritten(name, [&](const fs::path& folder) { writeZip(folder / name, release.smallPack); });
    if (const std::string* bytes = findValue(release.files, name)) return *bytes;
    for (const auto& [packName, pack] : release.packs)
        if (auto bytes = packFile(packName, pack, name)) return bytes;
    // The name comes from the request, so it is checked before it is joined to the folder. One
    // that fails gives nullopt, and so a 404.
    return isSafeRelativePath(name) ? readFile(contentFolder() / name) : std::nullopt;
}

}  // namespace

Release::Release() {
    files["filterWord.txt"] = readFile(contentFolder() / "filterWord.txt").value_or("") + "\ngoldseller\n";
    files["ConfigHot.json"] = R"({"IsExt": true})";
    for (int number = 1; number <= kSamplePacks; ++number)
        packs[fmt::format("ext{}", number)].files[fmt::format("packs/{}.txt", number)] = "A file of an extension pack.";
    packs["ext2"].maps = {{"map/1001", md5("map"), 24, 3, 2}};
    smallPack["packs/small.txt"] = "A file that the small package leaves out.";
}

void registerUpdateServer(Script& script) {
    const std::string root = fmt::format("{}/", kUpdatePath);
    script.route(root, [root](Server& server, const WebRequest& request) {
        // The root ends with a slash, so what is left of the path is a name without a leading one,
        // as the keys of the files are.
        const auto bytes = fileOf(server.state<Release>(), request.path.substr(root.size()));
        return WebResponse{bytes.value_or(""), bytes ? 200 : 404, "application/octet-stream"};
    });
}

}  // namespace standin
