#pragma once

#include "package/hero/HeroTables.h"

/// One skill at one level.
class HeroSkillVo {
public:
    explicit HeroSkillVo(int id) : _cfg(ConfigManager::getHeroSkillConfig(id)) {}

    int getId() const { return _cfg.key(); }
    int getLevel() const { return _cfg->level; }
    /// 0 at the last level.
    int getNextSkillId() const { return _cfg->next_id; }
    /// What the skill adds to its hero.
    const AttrValues& getExtraEffect() const { return _cfg->extra_attr; }
    /// The effects of its first section.
    std::span<const RowKey<"effect_data">> getEffectList() const {
        if (_cfg->sections.empty()) return {};
        return _cfg->sections.front().effect;
    }

private:
    ConfigRow<SkillCfg> _cfg;
};
