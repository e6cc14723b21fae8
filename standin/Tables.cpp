#include "standin/Tables.h"

#include "platform/device/FileUtils.h"
#include "standin/Script.h"

namespace standin {

std::vector<Json> readTableFiles(std::string_view table) {
    const auto parse = [](const std::filesystem::path& file) {
        return Json::parse(readFile(file).value_or(""), file.string());
    };
    const std::filesystem::path folder = dataFolder() / "../../content/config" / table;
    if (!std::filesystem::is_directory(folder)) return {parse(folder.string() + ".json")};

    std::vector<Json> files;
    for (const auto& entry : std::filesystem::directory_iterator(folder)) files.push_back(parse(entry.path()));
    return files;
}

}  // namespace standin
