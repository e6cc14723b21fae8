#pragma once

#include <map>

#include "base/Json.h"
#include "base/Ranges.h"
#include "core/config/ConfigManager.h"

namespace standin {

/// The files of one table of the sample content.
std::vector<Json> readTableFiles(std::string_view table);

/// One of its texts, as it stands there; empty without a row.
std::string textOf(TextId id);

/// A table of the client's sample content, by key.
template <const auto& Getter>
const auto& allRows() {
    using Rows = std::map<int, std::remove_cvref_t<decltype(*Getter(0))>>;
    static const Rows rows = [] {
        Rows merged;
        for (const Json& file : readTableFiles(Getter.name))
            merged.merge(fromJson<Rows>(file, {.source = Getter.name}));
        return merged;
    }();
    return rows;
}

/// One of its rows, or null: `findRow<ConfigManager::getItemConfig>(tid)`.
template <const auto& Getter>
auto findRow(int key) {
    return findValue(allRows<Getter>(), key);
}

/// The first row that passes, or null.
template <const auto& Getter, class Test>
auto findRowIf(Test test) {
    const auto* entry = findIf(allRows<Getter>(), [&](const auto& row) { return std::invoke(test, row.second); });
    return entry ? &entry->second : nullptr;
}

/// Where chance would choose: the next key after this one whose row passes, and after the last the first again. Nothing
/// if none does.
template <const auto& Getter, class Test>
std::optional<int> nextKey(int key, Test test) {
    std::optional<int> first;
    for (const auto& [other, row] : allRows<Getter>()) {
        if (!test(other, row)) continue;
        if (other > key) return other;
        if (!first) first = other;
    }
    return first;
}

/// The row of a table of rank awards that has the rank, or null.
template <const auto& Getter>
auto bandOf(int rank) {
    return findRowIf<Getter>([rank](const auto& band) { return band.min <= rank && rank <= band.max; });
}

template <class T>
T paramValue(ParamId<T> param) {
    return fromJson<T>(findRow<ConfigManager::getSystemParamCfg>(param.id)->parameter);
}

}  // namespace standin
