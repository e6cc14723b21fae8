#pragma once

#include "core/config/ConfigTable.h"
#include "package/common/GameTypes.h"

struct MonthFundDay {
    int day = 0;
    /// Only the first is shown.
    ItemCounts awards;
    FIELDS(day, awards)
};

/// A monthly fund, by its id.
struct MonthFundCfg {
    TextId name;
    int icon_id = 0;
    /// The price, as shown.
    double val = 0;
    TextId desc;
    /// The first entry is for the first day.
    std::vector<MonthFundDay> list;
    /// The days whose awards the screen shows.
    std::vector<int> show_day;
    FIELDS(name, icon_id, val, desc, list, show_day)
};

TABLE(getMonthFundConfig, "month_fund_config", MonthFundCfg)
