#pragma once

#include "package/hero/HeroTables.h"

/// One skill at one level. Reading a skill without a row is an error.
class HeroSkillVo {
public:
    explicit HeroSkillVo(int id) : _cfg(ConfigManager::getHeroSkillConfig(id)) {}

    int getId() const { return _cfg.key(); }
    const std::string& getName() const { return _cfg->name; }
    /// Rich text.
    const std::string& getDes() const { return _cfg->des; }
    int getIcon() const { return _cfg->icon; }
    std::string getIconPath() const;
    int getQuality() const { return _cfg->quality; }

    /// Shared by the levels of one skill.
    int getGroup() const { return _cfg->group; }
    int getLevel() const { return _cfg->level; }
    /// 0 at the last level.
    int getNextSkillId() const { return _cfg->next_id; }

    int getType() const { return _cfg->type; }
    bool getIsPassiveType() const { return getType() == 0; }
    std::string getTypeStr() const;
    bool getIsRare() const { return _cfg->is_rare == 1; }
    /// A talent that belongs to one hero.
    bool getIsNatureSkill() const { return _cfg->is_proprietary == 1; }

    /// The rounds before its first release.
    int getReleaseRount() const { return _cfg->release_round; }
    int getCoolingRound() const { return _cfg->cooling_round; }
    /// Both in words.
    std::string getCooldownStr() const;
    /// What the skill adds to its hero.
    const AttrValues& getExtraEffect() const { return _cfg->extra_attr; }
    /// The effects of its first section.
    std::span<const RowKey<"effect_data">> getEffectList() const;
    const std::vector<TextId>& getBuffNameList() const { return _cfg->buff_name; }
    const std::vector<TextId>& getBuffDesList() const { return _cfg->buff_des; }

    // In battle.
    bool getHideUI() const { return _cfg->hide_ui == 1; }
    int getSkillSoundId() const { return _cfg->sound_id; }
    int getSkillMoveSoundId() const { return _cfg->move_sound_id; }
    int getSkillSingSoundId() const { return _cfg->sound_id_sing; }

private:
    ConfigRow<SkillCfg> _cfg;
};
