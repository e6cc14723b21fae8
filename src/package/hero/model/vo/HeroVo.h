#pragma once

#include <set>

#include "base/Object.h"
#include "core/config/ConfigTable.h"
#include "package/common/AttrMap.h"
#include "package/hero/model/HeroDefine.h"

class EquipExclusiveVo;
class FlagVo;
class HeroEquipVo;
class HeroSkillVo;
class HeroStoneVo;
class ViceVo;
enum class Formation_Type;
struct HeroCfg;
struct HeroHolyEquipInfo;
struct HeroRuneInfo;
struct HeroStarCfg;
struct ServerGiftSkill;
struct ServerHero;
struct ServerHeroEquip;
struct ServerHeroFlag;
struct ServerHeroTalent;
struct ServerStone;
struct ServerVice;

struct HeroGiftSlot {
    int skillId = 0;
    int star = 0;
    int unlock_lv = 0;
    int notice_lv = 0;
    TextId lockTip;
};

/// What a hero wears, by slot. The sworn hall's preview lends one hero's loadout to another.
struct HeroLoadout {
    std::map<int, Ref<HeroEquipVo>> equipList;
    std::array<ItemId, 2> runeIds;
    std::array<ItemId, 4> holyEquipIds;
    bool openExclusive = false;
    std::map<int, HeroGiftSlot> giftSkillList;
    std::map<int, Ref<ViceVo>> viceList;
    /// Ordered by slot id.
    std::vector<Ref<HeroStoneVo>> stoneList;
};

/// One hero: an owned one, which is shared and refilled in place, or one built from a template alone, which has no id.
/// Positions and slots count from 1, and one that does not exist reads as empty.
class HeroVo : public Object {
public:
    struct SkillUpgrade {
        int position = 0;
        int skillId = 0;
        int nextSkillId = 0;
    };
    struct AddOnState {
        bool shown = false;
        bool unlocked = false;
    };
    struct DestinySkill {
        int lv = 0;
        int skillId = 0;
        bool operator==(const DestinySkill&) const = default;
    };
    enum class TreasureDot { Unlock = 1, Upgrade = 2, Gem = 3 };

    HeroVo();

    /// Throws for an unknown template, leaving the record as it was.
    void parseServerData(const ServerHero& hero);
    /// Forgets what only the client noted: the dots that the player has seen, and the place in a line-up.
    void clearMarks();
    void initDataByTid(int tid);
    /// Loads the template's rows, the skills and a new, locked treasure.
    void initWithCfg();

    // These recompute nothing.
    void setTid(int tid) { _tid = tid; }
    void setLevel(int level) { _level = level; }
    void setStep(int step) { _step = step; }
    void setStar(int star) { _star = star; }
    HeroLoadout& getLoadout() { return _loadout; }
    const HeroLoadout& getLoadout() const { return _loadout; }

    const HeroId& getId() const { return _id; }
    int getTid() const { return _tid; }
    int getLevel() const { return _level; }
    int getStep() const { return _step; }
    int getStar() const { return _star; }
    bool isLock() const { return _isLock; }
    virtual bool getIsSelfHero() const { return true; }
    /// The alternate figure of another player's hero; none for every other record.
    virtual std::optional<int> getTwoImage() const { return std::nullopt; }
    int getFashionId() const { return _fashionId; }
    int getFashionLv() const { return _fashionLv; }
    int getSkillFashionId() const { return _skillFashionId; }
    int getSkillFashionLv() const { return _skillFashionLv; }

    // The template.
    ConfigRow<HeroCfg> getHeroCfg() const { return _heroCfg; }
    const std::string& getName() const;
    JOB getJob() const;
    CAMP getCamp() const;
    std::string getCampIcon() const;
    /// The head: the alternate image in use, else the worn skin's, else the template's.
    int getIcon() const;
    int getModelId() const;
    int getAudio() const;
    int getChipId() const;
    int getInitStar() const;
    int getMaxStar() const;
    bool getIsOnlyDogFood() const { return getCamp() == CAMP::Common; }
    std::string getHeroCollectDes() const;
    const ItemCounts& getHeroCollectAward() const;
    bool getCanGetCollectAward() const;

    // Growth and strength.
    int getMaxStep() const;
    int getMaxLevel() const;
    int getNextStar() const;
    /// What the next star-up consumes; no row when there is none.
    ConfigRow<HeroStarCfg> getUpStarResList() const { return _heroUpStarCfg; }
    double getAttr(int attr) const;
    std::string getAttrStr(int attr) const;
    virtual Amount getFight() const;

    // Skills and talents.
    void resetSkillList();
    /// Without the levels that exclusive equipment adds.
    void resetSkillList2();
    const std::vector<Ref<HeroSkillVo>>& getSkillList() const { return _skillList; }
    Ref<HeroSkillVo> getSkillByIndex(int position) const;
    Ref<HeroSkillVo> getSkillById(int skillId) const;
    int getCfgSkillByIndex(int position) const;
    /// 0 when the skill is neither a current nor a base skill.
    int getSkillIndexById(int skillId) const;
    bool isSkillUnlock(int position) const;
    /// The skill that the next star raises.
    std::optional<SkillUpgrade> getUpStarUnlockSkill() const;
    int getTalentId(int slot) const;

    // Gift skills.
    const std::map<int, HeroGiftSlot>& getGiftSkillList() const { return _loadout.giftSkillList; }
    /// Has the star and the lock tip that go with a slot's state.
    HeroGiftSlot getGiftSlot(int slot) const;
    int getGiftSkillId(int slot) const { return getGiftSlot(slot).skillId; }
    int getOpenStar() const { return getGiftSlot(1).star; }
    virtual bool isGiftSkillOpen(int slot) const;
    HeroDefine::GIFT_SKILL_STATE getGiftSkillState(int slot) const;

    // Equipment and its exclusive levels.
    Ref<HeroEquipVo> getEquip(int position) const;
    int getEquipTid(int position) const;
    Ref<HeroEquipVo> getEquipByTid(int tid) const;
    bool isOpenExclusive() const { return _loadout.openExclusive; }
    bool isPushExclusive() const;
    void calcuExclusiveAttrList();
    const AttrMap& getExclusiveAttrList() const { return _exclusiveAttrList; }

    // Runes and holy equipment.
    Ref<ItemVo> getRuneVoByPos(int position) const;
    Ref<ItemVo> getRuneVoById(const ItemId& itemId) const;
    int getRunePosById(const ItemId& itemId) const;
    virtual std::optional<HeroRuneInfo> getRuneInfoByPos(int position) const;
    ItemId getHolyEquipId(int position) const;
    virtual Ref<ItemVo> getHolyEquipVoByPos(int position) const;
    Ref<ItemVo> getHolyEquipVoById(const ItemId& itemId) const;
    int getHolyEquipPosById(const ItemId& itemId) const;
    virtual std::optional<HeroHolyEquipInfo> getHolyEquipInfoByPos(int position) const;
    bool hasHolyEquip() const;
    /// By any gate of player level, world level and star, from that one on.
    bool isHolyEquipOpen(int firstGate = 0) const;

    // The exclusive treasure.
    const Ref<EquipExclusiveVo>& getExclusiveInfo() const { return _equipExclusiveVo; }
    bool isShowExclusivieTreasure() const;
    bool isEquipExclusiveLock() const;

    // The vice general and the stone array.
    Ref<ViceVo> getVice() const;
    const std::vector<Ref<HeroStoneVo>>& getStoneList() const { return _loadout.stoneList; }
    int getStoneLv() const;
    Ref<HeroStoneVo> getStoneVoById(int slotId) const;
    std::vector<int> getStoneTypeList() const;
    std::vector<int> getCanWearStoneTypeList() const;
    AttrValues getStoneAttrList() const;
    Amount getStoneFight() const;
    AttrValues getStoneActiveAttr() const;

    // Totem, war flag and destiny.
    int getTotemType() const { return _totemType; }
    int getTotemLv() const { return _totemLv; }
    int getTotemStep() const { return _totemStep; }
    AddOnState getTotemStateData() const;
    const Ref<ItemVo>& getFlagItemVo() const { return _flagItemVo; }
    int getFlagItemTid() const;
    Ref<FlagVo> getFlagVo() const;
    int getFlagLv() const;
    AddOnState getFlagStateData() const;
    int getDestinyLv() const { return _destinyLv; }
    /// Each destiny skill of the template with the level that brings it, ascending.
    std::vector<DestinySkill> getDestinySkill() const;

    // Line-ups and the sworn hall. The queries answer the first line-up that holds the hero.
    std::optional<Formation_Type> isFormation(std::span<const Formation_Type> types) const;
    bool isFormation(Formation_Type type) const;
    /// A busy hero cannot be consumed.
    std::optional<Formation_Type> isBusying() const;
    /// Locked or busy.
    bool isSetApart() const { return _isLock || isBusying(); }
    std::optional<Formation_Type> isInFormation() const;
    std::vector<Formation_Type> getFormationList() const;
    bool getIsAlternate() const { return _isAlternate; }
    void setIsAlternate(bool isAlternate) { _isAlternate = isAlternate; }
    bool isBreakSwornLv() const;
    bool isInSwornList() const;
    bool isPeachSwornHero() const;

    /// The player has seen that dot of the treasure; it stays off until the next full list.
    void setExclusiveEquipRedDocInvalid(TreasureDot dot, int gemSlot = 0);
    bool isTreasureDotSeen(TreasureDot dot, int gemSlot = 0) const;

    /// The cell of the line-up that last listed this hero.
    int formationPos = 0;

protected:
    static ConfigRow<HeroCfg> requireTemplate(int tid);
    void updateEquipment(const std::vector<ServerHeroEquip>& entries);
    void updateTalents(const std::vector<ServerHeroTalent>& entries);
    /// Gives the slots whose skill changed.
    std::vector<int> updateGiftSkills(const std::vector<ServerGiftSkill>& entries);
    void announceGiftChanges(const std::vector<int>& slots) const;
    void updateVices(const std::vector<ServerVice>& entries);
    void updateStones(const std::vector<ServerStone>& entries);
    /// Null, or a flag of template 0, takes the flag off.
    void updateFlagData(const ServerHeroFlag* flag, const HeroId& wearer);

    HeroId _id;
    int _tid = 0, _level = 0, _step = 0, _star = 0;
    int _fashionId = 0, _fashionLv = 0;
    int _skillFashionId = 0, _skillFashionLv = 0;
    int _totemType = 0, _totemLv = 0, _totemStep = 0;
    int _destinyLv = 0;
    HeroLoadout _loadout;
    /// The gift skills as the server last sent them.
    std::map<int, int> _giftSkillPos;

private:
    void buildSkillList(bool withExclusiveLevels);

    bool _isLock = false;
    bool _isAlternate = false;
    ConfigRow<HeroCfg> _heroCfg;
    ConfigRow<HeroStarCfg> _heroUpStarCfg;
    std::vector<Ref<HeroSkillVo>> _skillList;
    std::map<int, int> _talentList;
    AttrMap _exclusiveAttrList;
    Ref<EquipExclusiveVo> _equipExclusiveVo;
    Ref<ItemVo> _flagItemVo;
    std::set<std::pair<TreasureDot, int>> _exclusiveEquipRedDocState;
};

using HeroList = std::vector<Ref<HeroVo>>;
