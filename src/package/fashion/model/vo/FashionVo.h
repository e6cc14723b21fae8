#pragma once

#include "core/config/ConfigTable.h"
#include "package/fashion/model/vo/SkinVo.h"

struct FashionCfg;
struct ServerFashion;

/// A hero skin that the player owns.
class FashionVo : public SkinVo {
public:
    /// Throws for a skin without a row.
    void parseServerData(const ServerFashion& record);

    ConfigRow<FashionCfg> getCfg() const { return _cfg; }
    bool getIsMaxLv() const;
    /// Whether the next level is allowed and paid for.
    bool getIsCanUpLv() const;

private:
    ConfigRow<FashionCfg> _cfg;
};
