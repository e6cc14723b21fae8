#pragma once

#include "package/artifact/ArtifactTables.h"
#include "package/artifact/model/vo/UnlockTaskList.h"

/// One of the player's artifacts, as the server last reported it.
class ArtifactVo {
public:
    /// Throws, and changes nothing, for an artifact without a row.
    void parseServerData(const ServerArtifact& record);
    void setTaskList(const std::vector<ServerUnlockTask>& tasks) { _tasks.update(tasks); }

    int getID() const { return _record.id; }
    ArtifactState getState() const { return _record.state; }
    bool getIsActivate() const { return getState() == ArtifactState::Activated; }
    bool getIsActivateIng() const { return getState() == ArtifactState::Activating; }
    const UnlockTaskList& getTasks() const { return _tasks; }

    int getLvl() const { return _record.lv; }
    int getLucky() const { return _record.lucky; }
    int getSealNum() const { return _record.seal_num; }
    int getSkillLvl() const { return _record.skill_lv; }
    int getRefineLv() const { return _record.refine_lv; }
    /// With those of the player and of the sworn hall.
    ArtifactRules::Levels getLevels() const;

    /// As the server computed them.
    const AttrValues& getAttrList() const { return _record.attr_list; }
    // Before the latest record, and before the latest change of the level.
    int getLastLvl() const { return _lastLvl; }
    const AttrValues& getLastAttrList() const { return _lastAttrList; }

    const ArtifactCfg& getCfg() const { return *_cfg; }
    std::string getName() const;
    int getModelID() const { return _cfg->model_id; }
    /// 0 for a level without a skill.
    int getSkillID() const { return getSkillIDByLv(getSkillLvl()); }
    int getSkillIDByLv(int skillLevel) const;

    /// The magic form that it wears; 0 for none.
    int getMagicID() const { return _record.magic_id; }
    bool getArtifactIsMagic() const { return getMagicID() > 0; }
    /// The item and the figure of that form, or else its own.
    int getMagicItemID() const;
    std::string getEffectID() const;

private:
    ServerArtifact _record;
    UnlockTaskList _tasks;
    int _lastLvl = 0;
    AttrValues _lastAttrList;
    ConfigRow<ArtifactCfg> _cfg;
};
