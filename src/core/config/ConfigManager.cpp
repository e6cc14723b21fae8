#include "core/config/ConfigManager.h"

#include <charconv>

#include "base/ContentCache.h"
#include "base/Error.h"
#include "platform/device/FileUtils.h"

namespace {

struct KeyedRow {
    int key;
    const Json* json;
};

std::vector<std::string> filesOf(std::string_view table) {
    const FileUtils& files = FileUtils::get();
    if (std::string single = fmt::format("config/{}.json", table); files.isFileExist(single)) return {single};
    std::vector<std::string> names = files.list(fmt::format("config/{}", table));
    std::erase_if(names, [](const std::string& name) { return !name.ends_with(".json"); });
    require(!names.empty(), "there is no table config/{}", table);
    return names;
}

std::string cacheKeyOf(std::string_view table) {
    std::string key;
    for (const std::string& name : filesOf(table)) key += FileUtils::get().resolve(name).value().native() + '\n';
    return key;
}

std::vector<KeyedRow> mergeRows(std::string_view table, std::span<const Json> files) {
    std::vector<KeyedRow> rows;
    for (const Json& file : files) {
        require(file.isObject(), "{}: expected an object of rows by key", table);
        for (const auto& [name, row] : file.members()) {
            int key = 0;
            const auto [end, error] = std::from_chars(name.data(), name.data() + name.size(), key);
            require(error == std::errc() && end == name.data() + name.size(), "{}: key \"{}\" is no whole number",
                    table, name);
            rows.push_back({key, &row});
        }
    }
    if (!std::ranges::is_sorted(rows, {}, &KeyedRow::key)) std::ranges::stable_sort(rows, {}, &KeyedRow::key);
    const auto repeats = std::ranges::unique(rows, [&](const KeyedRow& a, const KeyedRow& b) {
        require(a.key != b.key || *a.json == *b.json, "{}: key {} has two different rows", table, a.key);
        return a.key == b.key;
    });
    rows.erase(repeats.begin(), repeats.end());
    return rows;
}

}  // namespace

void failMissingRow(std::string_view table, int key) {
    fail("{} has no row {}", table, key);
}

std::ptrdiff_t ConfigTableData::indexOf(int key) const {
    const auto found = std::lower_bound(keys.begin(), keys.end(), key);
    return found != keys.end() && *found == key ? found - keys.begin() : -1;
}

const ConfigTableData& findConfigTable(const std::string_view& name, const void* rowType) {
    ConfigTables& tables = ConfigTables::get();
    const ConfigTableData*& data = tables._byGetter[&name];
    if (!data) {
        require(tables.typeNamed(name).rowTag == rowType, "table {} is registered with another row type", name);
        data = &tables.getConfig(name);
    }
    return *data;
}

void ConfigTables::add(const ConfigTableType& type) {
    const auto known = _types.emplace(type.name, type).first;
    require(known->second.rowTag == type.rowTag, "table {} is registered with two row types", type.name);
}

const ConfigTableType& ConfigTables::typeNamed(std::string_view name) const {
    const auto found = _types.find(name);
    require(found != _types.end(), "no feature registers the table {}", name);
    return found->second;
}

const ConfigTableData& ConfigTables::getConfig(std::string_view name) {
    const ConfigTableType& type = typeNamed(name);
    auto& data = _loaded[type.name];
    if (!data) data = ContentCache::get().load<ConfigTableData>(cacheKeyOf(name), [&] { return read(type, false); });
    return *data;
}

ConfigTableData ConfigTables::read(const ConfigTableType& type, bool strict) {
    std::vector<Json> files;
    for (const std::string& name : filesOf(type.name)) files.push_back(Json::parse(FileUtils::get().read(name), name));
    return parse(type, files, strict);
}

ConfigTableData ConfigTables::parse(const ConfigTableType& type, std::span<const Json> files, bool strict) {
    const std::vector<KeyedRow> rows = mergeRows(type.name, files);
    const TypeInfo& listType = type.listType();
    const TypeInfo& rowType = listType.element();
    const FieldInfo* id = rowType.findField("id");
    if (id && id->type().kind != TypeInfo::Kind::Integer) id = nullptr;

    const std::shared_ptr<void> list = type.createList();
    listType.resize(list.get(), rows.size());
    ConfigTableData data{.rows = {list, listType.data(list.get())}};
    std::string place = fmt::format("{}: row ", type.name);
    const std::size_t prefix = place.size();
    for (const KeyedRow& row : rows) {
        void* value = listType.elementAt(list.get(), data.keys.size());
        if (id) id->type().writeInteger(id->in(value), row.key);
        place.replace(prefix, std::string::npos, std::to_string(row.key));
        readJson(*row.json, rowType, value, {.source = place, .strict = strict});
        data.keys.push_back(row.key);
    }
    return data;
}

void ConfigTables::replace(std::string_view name, const Json& rows) {
    const ConfigTableType& type = typeNamed(name);
    auto data = std::make_shared<const ConfigTableData>(parse(type, {&rows, 1}, true));
    _replaced.push_back(std::exchange(_loaded[type.name], std::move(data)));
    _byGetter.clear();
}

void ConfigManager::preloadConfigs() {
    for (const std::string_view name : PerloadConfigs) ConfigTables::get().getConfig(name);
}
