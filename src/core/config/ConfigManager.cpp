/*
 * Turns the JSON files of config tables into typed rows sorted by key and hands them out by table
 * name. A load finds the files, parses them, merges their rows and writes each into a list through
 * the type's field descriptions; lookups then search the sorted keys. A table's type has to be
 * added before the table can be asked for by name. Tables in use are held in _loaded, while
 * readAhead only prepares the content cache that getConfig loads through.
 */
#include "core/config/ConfigManager.h"

#include <charconv>

#include "base/ContentCache.h"
#include "base/Error.h"
#include "base/Ranges.h"
#include "core/debug/ErrorReport.h"
#include "platform/device/FileUtils.h"
#include "platform/engine/LoaderPool.h"

namespace {

// Points into the parsed document and the source names, so both must outlive the rows.
struct KeyedRow {
    int key;
    const Json* json;
    std::string_view source;
};

// The two lists run in parallel: names[i] belongs to paths[i].
struct TableFiles {
    /// As errors call them.
    std::vector<std::string> names;
    std::vector<std::filesystem::path> paths;
};

TableFiles filesOf(std::string_view table) {
    const FileUtils& files = FileUtils::get();
    const std::string single = fmt::format("config/{}.json", table);
    // A single file wins over a folder of the same name; the folder's .json files are listed only
    // when that file does not exist.
    if (const auto path = files.resolve(single)) return {{single}, {*path}};
    std::vector<std::string> names = files.list(fmt::format("config/{}", table));
    std::erase_if(names, [](const std::string& name) { return !name.ends_with(".json"); });
    require(!names.empty(), "there is no table config/{}", table);
    const auto paths = mapped(names, [&files](const std::string& name) { return files.resolve(name).value(); });
    return {std::move(names), paths};
}

std::string cacheKeyOf(const TableFiles& files) {
    std::string key;
    // The line break keeps neighbouring paths apart: "a", "bc" and "ab", "c" would otherwise give
    // the same key.
    for (const std::filesystem::path& path : files.paths) key += path.native() + '\n';
    return key;
}

/// `sources` are what errors call the files.
std::vector<KeyedRow> mergeRows(std::span<const Json> files, std::span<const std::string> sources) {
    std::vector<KeyedRow> rows;
    for (std::size_t i = 0; i < files.size(); ++i) {
        const std::string& source = sources[i];
        require(files[i].isObject(), "{}: expected an object of rows by key", source);
        for (const auto& [name, row] : files[i].members()) {
            int key = 0;
            // Both checks are needed: "12a" parses as 12 without error but stops before the end,
            // while a number too large for int reports an error.
            const auto [end, error] = std::from_chars(name.data(), name.data() + name.size(), key);
            require(error == std::errc() && end == name.data() + name.size(), "{}: key \"{}\" is no whole number",
                    source, name);
            rows.push_back({key, &row, source});
        }
    }
    // Sorted keys bring repeats together for the step below and are what indexOf's binary search
    // relies on.
    if (!std::ranges::is_sorted(rows, {}, &KeyedRow::key)) std::ranges::stable_sort(rows, {}, &KeyedRow::key);
    // The same row in two files counts once, but differing rows under one key fail rather than one
    // quietly winning. Keys 3, 5, 5, 8 with equal rows for 5 become 3, 5, 8.
    const auto repeats = std::ranges::unique(rows, [](const KeyedRow& a, const KeyedRow& b) {
        require(a.key != b.key || *a.json == *b.json, "key {} has two different rows, in {} and {}", a.key, a.source,
                b.source);
        return a.key == b.key;
    });
    rows.erase(repeats.begin(), repeats.end());
    return rows;
}

ConfigTableData readRows(const ConfigTableType& type, const std::vector<KeyedRow>& rows, bool strict) {
    const TypeInfo& listType = type.listType();
    const TypeInfo& rowType = listType.element();
    const FieldInfo* id = rowType.findField("id");
    // Only an integer id can take the key; with any other type the field is left to the JSON.
    if (id && id->type().kind != TypeInfo::Kind::Integer) id = nullptr;

    const std::shared_ptr<void> list = type.createList();
    listType.resize(list.get(), rows.size());
    // The element pointer is taken after the resize, which may move the elements.
    ConfigTableData data{.rows = {list, listType.data(list.get())}};
    std::string place;
    for (const KeyedRow& row : rows) {
        // The number of keys so far is the index of this row, so keys and rows stay in step and an
        // index from indexOf fits both.
        void* value = listType.elementAt(list.get(), data.keys.size());
        // Set before the JSON is read, so a row that leaves out its id still carries its key.
        if (id) id->type().writeInteger(id->in(value), row.key);
        place.assign(row.source).append(": row ").append(std::to_string(row.key));
        readJson(*row.json, rowType, value, {.source = place, .strict = strict});
        data.keys.push_back(row.key);
    }
    return data;
}

/// On any thread.
ConfigTableData readFiles(const ConfigTableType& type, const TableFiles& files, bool strict) {
    // Has to live until readRows is done, as the merged rows point into these documents.
    std::vector<Json> parsed;
    for (std::size_t i = 0; i < files.names.size(); ++i) {
        const std::optional<std::string> text = readFile(files.paths[i]);
        require(text, "cannot read {}", files.names[i]);
        parsed.push_back(Json::parse(*text, files.names[i]));
    }
    return readRows(type, mergeRows(parsed, files.names), strict);
}

}  // namespace

void failMissingRow(std::string_view table, int key) {
    fail("{} has no row {}", table, key);
}

std::ptrdiff_t ConfigTableData::indexOf(int key) const {
    // lower_bound gives the first key not below the one sought. In 3, 5, 8, key 5 gives 1, while 6
    // lands on 8 and gives -1.
    const auto found = std::lower_bound(keys.begin(), keys.end(), key);
    return found != keys.end() && *found == key ? found - keys.begin() : -1;
}

const ConfigTableData& findConfigTable(const std::string_view& name, const void* rowType) {
    ConfigTables& tables = ConfigTables::get();
    // Keyed by the address of the name, not its text, so `name` must be an object that stays in
    // place. Only the first call through it checks the row type and loads.
    const ConfigTableData*& data = tables._byGetter[&name];
    if (!data) {
        require(tables.typeNamed(name).rowTag == rowType, "table {} is registered with another row type", name);
        data = &tables.getConfig(name);
    }
    return *data;
}

void ConfigTables::add(const ConfigTableType& type) {
    // emplace keeps the first registration; repeating it is fine as long as the row type is the
    // same.
    const auto known = _types.emplace(type.name, type).first;
    require(known->second.rowTag == type.rowTag, "table {} is registered with two row types", type.name);
}

const ConfigTableType& ConfigTables::typeNamed(std::string_view name) const {
    const auto found = _types.find(name);
    require(found != _types.end(), "no feature registers the table {} with addTables", name);
    return found->second;
}

const ConfigTableData& ConfigTables::getConfig(std::string_view name) {
    const ConfigTableType& type = typeNamed(name);
    // Creates an empty slot at once; if loading throws, it stays empty and a later call tries
    // again.
    auto& data = _loaded[type.name];
    if (data) return *data;
    try {
        const TableFiles files = filesOf(name);
        data =
            ContentCache::get().load<ConfigTableData>(cacheKeyOf(files), [&] { return readFiles(type, files, false); });
        return *data;
    } catch (const Error& error) {
        endForDamage(error.what());
        throw;
    }
}

void ConfigTables::readAhead(std::string_view name) {
    const ConfigTableType& type = typeNamed(name);
    if (_loaded.contains(name)) return;
    struct Result {
        std::optional<ConfigTableData> data;
        std::string fault;
    };
    // Shared by the two callbacks below: the work fills in either the data or the error text, and
    // `keep` reads it.
    const auto result = std::make_shared<Result>();
    const TableFiles files = filesOf(name);
    const auto work = [type, files, result] {
        try {
            result->data = readFiles(type, files, false);
        } catch (const Error& error) {
            result->fault = error.what();
        }
    };
    // Uses the same key as getConfig, whose later load can then find the table in the cache.
    // _loaded is not filled here.
    const auto keep = [key = cacheKeyOf(files), result] {
        if (!result->data) return endForDamage(result->fault);
        ContentCache::get().load<ConfigTableData>(key, [&] { return std::move(*result->data); });
    };
    LoaderPool::get().enqueue(LoaderPool::kLevels - 1, {work, detached(keep)});
}

ConfigTableData ConfigTables::read(const ConfigTableType& type, bool strict) {
    return readFiles(type, filesOf(type.name), strict);
}

ConfigTableData ConfigTables::parse(const ConfigTableType& type, std::span<const Json> files, bool strict) {
    // There are no files to name, so errors call each source by the table's name.
    const std::vector names(files.size(), std::string(type.name));
    return readRows(type, mergeRows(files, names), strict);
}

void ConfigTables::replace(std::string_view name, const Json& rows) {
    const ConfigTableType& type = typeNamed(name);
    // Parsed strictly and before anything changes, so faulty rows leave the current table in
    // place.
    auto data = std::make_shared<const ConfigTableData>(parse(type, {&rows, 1}, true));
    // The old table is kept rather than freed, because callers may still hold references from
    // getConfig.
    _replaced.push_back(std::exchange(_loaded[type.name], std::move(data)));
    // These pointers may lead to the old table; clearing them makes the next lookup fetch the new
    // one.
    _byGetter.clear();
}

void ConfigManager::preloadConfigs() {
    // getConfig rethrows, so the first damaged table ends the loop.
    for (const std::string_view name : PerloadConfigs) ConfigTables::get().getConfig(name);
}
