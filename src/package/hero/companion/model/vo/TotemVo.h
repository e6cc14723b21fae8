#pragma once

#include "package/common/AttrMap.h"
#include "package/hero/companion/HeroCompanionProtocol.h"
#include "package/hero/companion/HeroCompanionTables.h"
#include "package/hero/companion/model/vo/AddOnLevelAttr.h"

struct ServerTotem;

/// One totem type. Until the server names it, it is inactive at step 1 and level 1.
class TotemVo {
public:
    static constexpr int kTopStep = 3;

    explicit TotemVo(int type) : _cfg(ConfigManager::getTotemConfig(type)) {}
    void parseServerData(const ServerTotem& entry);

    int getType() const { return _cfg.key(); }
    bool getIsActive() const { return _isActive; }
    int getLv() const { return _lv; }
    int getStep() const { return _step; }
    const HeroId& getHeroId() const { return _heroId; }
    bool getHasEquiped() const { return static_cast<bool>(_heroId); }

    ConfigRow<TotemCfg> getCfg() const { return _cfg; }
    int getIcon() const { return _cfg->icon; }
    std::string getIconPath() const;
    std::string getName() const;
    std::string getLockDesc() const;
    std::string getDesc() const;
    const std::vector<TotemCfg::Effect>& getEffectList() const { return _cfg->effect_list; }

    std::vector<AddOnLevelAttr> getAttrList() const;
    /// The gains of the present level, or the totals.
    AttrMap getAttrAddedKeyDic(bool totals = false) const;
    ItemCounts getMaterialList() const;
    /// It stands on the last row of its step.
    bool getIsUpStep() const;
    bool getIsMaxLv() const { return _step == kTopStep && getIsUpStep(); }

private:
    const TotemLevelCfg* levelRow() const;

    ConfigRow<TotemCfg> _cfg;
    bool _isActive = false;
    int _lv = 1, _step = 1;
    HeroId _heroId{"0"};
};
