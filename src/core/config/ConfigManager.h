#pragma once

#include "base/Context.h"
#include "base/Json.h"
#include "core/config/ConfigTable.h"

/// How the rows of one table are made.
struct ConfigTableType {
    std::string_view name;
    const void* rowTag;
    /// Describes `std::vector<Row>`.
    TypeGetter listType;
    std::shared_ptr<void> (*createList)();
};

/// Knows every table, loads each on first use and keeps it for the run.
class ConfigTables : public LazyService<ConfigTables> {
public:
    template <class Row>
    void add(const ConfigGetter<Row>& getter) {
        add({getter.name, &kConfigRowTag<Row>, &typeOf<std::vector<Row>>,
             []() -> std::shared_ptr<void> { return std::make_shared<std::vector<Row>>(); }});
    }
    void add(const ConfigTableType& type);

    const std::map<std::string_view, ConfigTableType>& getTypes() const { return _types; }
    const ConfigTableData& getConfig(std::string_view name);
    /// Has a loader thread parse the table, so that its first use finds it done. That use reports what is wrong with
    /// it.
    void readAhead(std::string_view name);

    /// Reads "config/<name>.json" or, without that file, merges the files of the folder "config/<name>/". A row's `id`
    /// is its key unless it says otherwise. With `strict`, an unknown column is an error.
    static ConfigTableData read(const ConfigTableType& type, bool strict);
    static ConfigTableData parse(const ConfigTableType& type, std::span<const Json> files, bool strict);

    /// Puts other rows in a table's place for this run; for tests. Rows handed out before stay valid.
    void replace(std::string_view name, const Json& rows);

private:
    friend const ConfigTableData& findConfigTable(const std::string_view& name, const void* rowType);
    const ConfigTableType& typeNamed(std::string_view name) const;

    std::map<std::string_view, ConfigTableType> _types;
    std::map<std::string_view, std::shared_ptr<const ConfigTableData>> _loaded;
    std::unordered_map<const void*, const ConfigTableData*> _byGetter;
    std::vector<std::shared_ptr<const ConfigTableData>> _replaced;
};

/// A system parameter and its form: `constexpr ParamId<std::vector<int>> kBuyCosts{120};`.
template <class Value>
struct ParamId {
    int id;
};

struct SystemParamCfg {
    Json parameter;
    FIELDS(parameter)
};

TABLE(getSystemParamCfg, "system_param", SystemParamCfg)

namespace ConfigManager {

/// The tables that the loading screen loads ahead of their first use.
inline constexpr std::array<std::string_view, 0> PerloadConfigs{};
void preloadConfigs();

/// Throws when the parameter is missing or has another form.
template <class Value>
Value getSystemParam(ParamId<Value> param) {
    return fromJson<Value>(getSystemParamCfg(param.id)->parameter,
                           {.source = fmt::format("system_param: {}", param.id)});
}

}  // namespace ConfigManager
