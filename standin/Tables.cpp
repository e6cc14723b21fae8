/*
 * Reads the tables of the sample content from their JSON files and looks up single texts in them.
 */
#include "standin/Tables.h"

#include "platform/device/FileUtils.h"
#include "standin/Script.h"

namespace standin {

std::vector<Json> readTableFiles(std::string_view table) {
    const auto parse = [](const std::filesystem::path& file) {
        return Json::parse(readFile(file).value_or(""), file.string());
    };
    const std::filesystem::path folder = dataFolder() / "../../content/config" / table;
    // A table is either a folder of several files or one file with the table's name.
    if (!std::filesystem::is_directory(folder)) return {parse(folder.string() + ".json")};

    std::vector<Json> files;
    // The directory's order is unspecified, so callers must not rely on which file comes first.
    for (const auto& entry : std::filesystem::directory_iterator(folder)) files.push_back(parse(entry.path()));
    return files;
}

std::string textOf(TextId id) {
    using Texts = std::map<int, std::string>;
    // Merged on first use and kept for the whole run. `merge` leaves existing keys alone, so on a
    // shared id the first table's text wins.
    static const Texts texts = [] {
        Texts merged;
        for (const auto table : {"cn_language_config", "cn_language2_config"})
            for (const Json& file : readTableFiles(table)) merged.merge(fromJson<Texts>(file));
        return merged;
    }();
    return getOr(texts, id.value);
}

}  // namespace standin
