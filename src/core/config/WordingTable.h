#pragma once

#include "core/config/ConfigTable.h"

struct WordingCfg {
    /// As the code has it, with its placeholders.
    std::string given;
    /// With the same placeholders.
    std::string words;
    FIELDS(given, words)
};
TABLE(getWordingCfg, "wording", WordingCfg)
