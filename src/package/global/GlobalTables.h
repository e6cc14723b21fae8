#pragma once

#include "core/config/ConfigTable.h"

/// One level of the player.
struct LevelCfg {
    int id = 0;
    /// The experience that completes the level.
    Amount exp = 0;
    /// The feature that the level-up screen announces; `icon` is 0 when there is none.
    int icon = 0;
    std::string title, desc, ext_desc;
    FIELDS(id, exp, icon, title, desc, ext_desc)
};
TABLE(getLevConfig, "level_config", LevelCfg)

struct ProvinceCityCfg {
    std::string city_name;
    FIELDS(city_name)
};

struct ProvinceCfg {
    int id = 0;
    std::string province_name;
    std::map<int, ProvinceCityCfg> city_list;
    FIELDS(id, province_name, city_list)
};
TABLE(getProvinceCfg, "province_config", ProvinceCfg)
