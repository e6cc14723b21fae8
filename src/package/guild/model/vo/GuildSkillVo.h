#pragma once

#include "core/config/ConfigTable.h"
#include "package/common/AttrMap.h"

struct GuildSkillUpCfg;

/// The guild skill of one job. It is bought step by step: each step raises the next attribute of its list, and one
/// round of the list is a level. Other ladders of this shape derive from it.
class GuildSkillVo {
public:
    enum class UpState {
        Ready = 1,
        LacksItems = 2,
        Top = 3,
        /// The sworn hall here; the player for a dragon vein.
        LevelTooLow = 4,
        /// Of the lowest guild skill.
        TooFarAhead = 5,
    };
    struct Cost {
        int tid = 0;
        Amount num = 0, haveNum = 0;
        bool operator==(const Cost&) const = default;
    };

    /// The levels by which a skill may lead the lowest.
    static constexpr int kMaxLead = 16;

    virtual ~GuildSkillVo() = default;
    void initSkillData(int type, std::vector<AttrId> attrList);
    /// The server level is the count of steps bought.
    void parseServerData(int type, int serverLevel);

    int getSkillType() const { return _type; }
    int getServerSkillLvl() const { return _serverLevel; }
    int getSkillLvl() const { return _serverLevel / getStepsPerLevel(); }
    /// The steps bought within the level.
    int getSkillIndex() const { return _serverLevel % getStepsPerLevel(); }
    virtual int getMaxLvl() const;
    bool getIsMaxLvl() const { return getSkillLvl() >= getMaxLvl(); }

    // The first two stop at the top.
    int getNextServerSkillLvl() const;
    int getNextSkillLvl() const;
    int getNextSkillIndexAttrID() const;
    /// What the next step adds.
    AttrValue getNextGain() const { return {getNextSkillIndexAttrID(), getStepGain(getNextSkillIndexAttrID())}; }

    const std::vector<AttrId>& getSkillAttrList() const { return _attrList; }
    const AttrMap& getAttrValueList() const { return _attrValues; }

    ConfigRow<GuildSkillUpCfg> getNextUpLvlSkillCfg() const;
    virtual std::vector<Cost> getSkillUpLvlNeedItemList() const;
    virtual UpState getUpLvlState() const;
    /// The sworn-hall level that the next step needs, as the hero level by which the player knows it.
    int getNeededHallShowLv() const;

    /// Whether the player has looked at the skill since login.
    void setLoginCheck(bool isChecked) { _isLoginChecked = isChecked; }
    bool getLoginIsCheck() const { return _isLoginChecked; }
    /// The next step can be taken, and he has not looked.
    bool hasRedDot() const { return !_isLoginChecked && getUpLvlState() == UpState::Ready; }

protected:
    virtual int getStepsPerLevel() const { return 6; }
    /// What one step adds to an attribute.
    virtual Amount getStepGain(int attrType) const;

private:
    void sumAttrs();

    int _type = 0, _serverLevel = 0;
    std::vector<AttrId> _attrList;
    AttrMap _attrValues;
    bool _isLoginChecked = false;
};
