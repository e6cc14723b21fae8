#pragma once

#include <map>

#include "base/Json.h"
#include "base/Ranges.h"

namespace standin {

/// The files of one table of the sample content.
std::vector<Json> readTableFiles(std::string_view table);

/// A row of the client's sample content, or null: `findRow<ConfigManager::getItemConfig>(tid)`.
template <const auto& Getter>
auto findRow(int key) {
    using Rows = std::map<int, std::remove_cvref_t<decltype(*Getter(0))>>;
    static const Rows rows = [] {
        Rows merged;
        for (const Json& file : readTableFiles(Getter.name))
            merged.merge(fromJson<Rows>(file, {.source = Getter.name}));
        return merged;
    }();
    return findValue(rows, key);
}

}  // namespace standin
