#pragma once

#include <functional>
#include <string>
#include <string_view>

/// Called with each `TextId` and `RowKey` of the tables: which table it refers to, the key, and where it stands. A
/// table that does not load strictly is reported and left out.
void forEachReference(const std::function<void(std::string_view table, int key, const std::string& place)>& look);
