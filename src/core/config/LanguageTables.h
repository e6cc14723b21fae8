#pragma once

#include <string>
#include <string_view>

#include "base/Context.h"

/// Which two tables hold the texts of this run. The stored "languageType" is read once.
class LanguageTables : public LazyService<LanguageTables> {
public:
    /// Registers them. Each loads on first use, like any other table.
    LanguageTables();

    const std::string primary;
    static constexpr std::string_view second = "cn_language2_config";
};
