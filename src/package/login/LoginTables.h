#pragma once

#include "core/config/ConfigTable.h"

/// The parts of a new role's name. Keys run from 1 without a gap.
struct RookieNameCfg {
    std::string place_name, surname, malename, femalename;
    FIELDS(place_name, surname, malename, femalename)
};

TABLE(getRookieNameCfg, "rookie_name_config", RookieNameCfg)
