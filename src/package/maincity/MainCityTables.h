#pragma once

#include "core/config/ConfigTable.h"

/// An animation that decorates the city.
struct MainCityDecorationCfg {
    /// 1 front, 2 ground, 3 hills, 4 light.
    int layer = 0;
    std::string res;
    double x = 0, y = 0;
    int zorder = 5;
    /// 3 plays "action1" in place of the default action.
    int type = 0;
    FIELDS(layer, res, x, y, zorder, type)
};

TABLE(getMainCityData, "main_city_data", MainCityDecorationCfg)
