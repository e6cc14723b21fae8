#pragma once

#include "core/config/ConfigTable.h"
#include "package/common/GameTypes.h"

struct VIPPrivilegeCfg {
    enum class Form { Fraction, Whole, Percent };

    int auth_type = 0;
    Form num_type{};
    /// In ten-thousandths.
    Amount param = 0;
    /// Around the value.
    TextId desc;
    FIELDS(auth_type, num_type, param, desc)

    double getValue() const;
    std::string getText() const;
};

/// What a VIP level brings; the key is the level.
struct VIPCfg {
    /// The VIP experience that reaches it.
    Amount exp = 0;
    std::vector<VIPPrivilegeCfg> auth_list;
    /// Sold once, for that many diamonds.
    ItemCounts gift;
    Amount price = 0;
    ItemCounts month_award;
    /// The gift's dot stays until the player has looked at it.
    bool special_red = false;
    FIELDS(exp, auth_list, gift, price, month_award, special_red)
};
TABLE(getVIPCfg, "vip_config", VIPCfg)
