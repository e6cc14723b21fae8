#pragma once

#include "core/config/ConfigTable.h"
#include "package/fashion/model/vo/SkinVo.h"

struct ServerSkillFashion;
struct SkillFashionCfg;

/// A skill skin that the player owns.
class SkillFashionVo : public SkinVo {
public:
    /// Throws for a skin without a row.
    void parseServerData(const ServerSkillFashion& record);

    ConfigRow<SkillFashionCfg> getCfg() const { return _cfg; }
    bool getIsMaxLv() const;
    /// Whether the next level is allowed and paid for.
    bool getIsCanUpLv() const;
    /// What this skin is worth when another of its hero replaces it; of a limited one, each period that has begun
    /// counts.
    Amount getReturnNum() const;

private:
    ConfigRow<SkillFashionCfg> _cfg;
};
