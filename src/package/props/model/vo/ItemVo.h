#pragma once

#include "package/props/ItemRecords.h"
#include "package/props/PropsTables.h"

class FlagVo;
struct FlagState;

/// One item: a stack that the player holds, or a template and a count that a screen only shows. `PropsController` makes
/// them. A held stack is shared and refilled in place, so whoever keeps it sees its present values; once used up it
/// keeps its last ones.
class ItemVo {
public:
    virtual ~ItemVo() = default;

    // Each of these throws, and changes nothing, for a template without a row.
    /// A row that stands for a stone or a vice general at some level gives that template and level, and stays the row.
    void parseBaseConfigItemVo(const ItemCount& item);
    void parseServerData(const ServerItem& record);
    void parseServerMiniData(const ItemId& id, const ItemCount& item);
    /// Does nothing unless this is a war flag.
    void parseFlagData(FlagState state);

    // The stack.
    /// None for an item that is only shown.
    const ItemId& getID() const { return _id; }
    int getTID() const { return _tid; }
    Amount getNum() const { return _num; }
    int getSource() const { return _source; }
    std::int64_t getExpiredTime() const { return _expiredTime; }
    bool isLock() const { return _isLock; }

    // Its row.
    const std::string& getName() const { return itemCfgData->name; }
    std::string getDes() const;
    std::string getIconPath() const;
    const std::string& getItemTypeDesc() const { return itemCfgData->type_desc; }
    ITEM_TYPE getType() const { return itemCfgData->type; }
    int getSubType() const { return itemCfgData->sub_type; }
    int getUseType() const { return itemCfgData->use_type; }
    int getQuality() const { return itemCfgData->quality; }
    int getColor() const { return getQuality(); }
    int getSort() const { return itemCfgData->sort; }
    const std::vector<int>& getEffectParam() const { return itemCfgData->value; }
    /// The first parameter; 0 when there is none.
    int getItemValue() const;
    int getLinkID() const { return itemCfgData->uicode; }
    const std::vector<LinkKey>& getGetSourceList() const { return itemCfgData->source; }
    int getItemStar() const { return itemCfgData->star; }
    int getItemStep() const { return itemCfgData->step; }
    int getItemLevel() const { return itemCfgData->lev; }
    ItemUse getIsDirectUse() const { return itemCfgData->is_direct_use; }
    bool isUseAll() const { return itemCfgData->useall; }
    bool isDefaultUseMax() const { return itemCfgData->defaultUseNum; }
    bool isShare() const { return itemCfgData->can_share; }
    bool getIsShowEffect() const { return itemCfgData->is_effect; }

    // Its kind.
    bool is(ITEM_TYPE type) const { return getType() == type; }
    bool is(ITEM_TYPE type, int subType) const { return is(type) && getSubType() == subType; }
    bool isEquipType() const { return is(ITEM_TYPE::EQUIP); }
    bool isChipType() const { return is(ITEM_TYPE::CHIP); }
    bool isSpecialType() const { return is(ITEM_TYPE::SPECIAL); }
    bool isEquipUpType() const { return is(ITEM_TYPE::EQUIP_UP); }
    bool isGemType() const { return is(ITEM_TYPE::Exclusive_Equip); }
    bool isFuShiType() const { return is(ITEM_TYPE::FuShi); }
    bool isBeautyType() const { return is(ITEM_TYPE::Beauty); }
    bool isFlagType() const { return is(ITEM_TYPE::Flag); }
    /// True of their chips too.
    bool isVice() const { return is(ITEM_TYPE::VICE_HERO); }
    bool isViceChip() const { return isVice() && getUseType() == ITEM_USE_TYPE::VICE_CHIP; }
    bool isFushiOptionalAttr() const { return getUseType() == ITEM_USE_TYPE::OPTION_ATTR_FUSHI; }
    bool isFakeEquipUpType() const { return is(ITEM_TYPE::PROP, ITEM_SUB_TYPE::FakeEquipUp); }
    bool isFashionType() const { return is(ITEM_TYPE::PROP, ITEM_SUB_TYPE::Fashion); }
    bool isChooseBoxType() const { return is(ITEM_TYPE::PROP, ITEM_SUB_TYPE::ChooseBox); }
    bool isArtifactMagicType() const { return is(ITEM_TYPE::PROP, ITEM_SUB_TYPE::ArtifactMagic); }
    bool isSkillFashionType() const { return is(ITEM_TYPE::PROP, ITEM_SUB_TYPE::SkillFashion); }
    bool getIsLimitTimeType() const { return is(ITEM_TYPE::PROP, ITEM_SUB_TYPE::LimitedTime); }
    bool isTotemType() const { return is(ITEM_TYPE::VIRTUAL, ITEM_SUB_TYPE::Totem); }
    bool getDragonBallCanEvo() const { return is(ITEM_TYPE::DRAGON_BALL, ITEM_SUB_TYPE::Dragon_Envolutioned); }
    bool getDragonBallCanEvoUnlock() const {
        return is(ITEM_TYPE::DRAGON_BALL, ITEM_SUB_TYPE::Dragon_UnlockEnvolution);
    }

    // Chips.
    /// The chips that make one hero; 0 without a compound row.
    int getItemChipNeedNum() const { return ChipRules::getNeedNum(_tid); }
    bool getChipItemIsCompose() const { return isChipType() && _num >= getItemChipNeedNum(); }
    /// Lower sorts first.
    int getChipItemSortIndex() const { return getChipItemIsCompose() ? 0 : 1; }
    /// The chips that make one vice general.
    int getViceFragmentNun() const;
    bool getViceChipIsCompose() const { return isViceChip() && _num >= getViceFragmentNun(); }
    /// Higher sorts first.
    int getViceChipSortIndex() const { return getViceChipIsCompose() ? 3 : isViceChip() ? 2 : 1; }

    // What single pieces carry.
    const std::optional<RuneInfo>& getItemRune() const { return _runeInfo; }
    const AttrValues& getItemGod() const { return _godInfo; }
    void setItemGod(const GodInfo& info) { _godInfo = info.attrs; }
    /// Null unless this is a war flag. Each parse makes a new one.
    const Ref<FlagVo>& getFlagVo() const { return _flagVo; }
    int getViceLv() const { return _viceLv; }
    void setViceLv(int level) { _viceLv = level; }
    int getDragonBallEvoLv() const { return _dragonBallEvoLv; }
    /// For a ball that a screen shows in a slot.
    void setDragonBallVirtualData(const ItemId& id = {}, int evolutionLevel = 0);

    // Magic stones. Only a stone from the server has attributes.
    int getFushiLv() const { return _fushiLv; }
    const std::vector<FushiAttrVo>& getFushiBaseAttr() const { return _fushiBaseAttr; }
    const std::vector<FushiAttrVo>& getFushiRandAttr() const { return _fushiAttrList; }
    bool hasFushiAttr() const { return !_fushiAttrList.empty(); }
    Amount getFushiBaseAttrFight() const { return _baseFight; }
    Amount getFushiRandAttrFight() const { return _rankFight; }
    Amount getFushiFight() const { return _baseFight + _rankFight; }
    /// Whether the value is the most that a stone like this one can roll of that attribute.
    bool getFushiIsHightestAttr(int type, Amount value) const;
    bool getFushiHasHightestAttr() const;
    /// The score shown for a stone whose attributes are still to be chosen.
    Amount getFushiOptionalScore() const;

    ConfigRow<ItemCfg> itemCfgData;

protected:
    /// Takes the template and binds its row.
    void initItemConfig(int tid);

    ItemId _id;
    int _tid = 0;
    Amount _num = 0;
    std::optional<RuneInfo> _runeInfo;

private:
    void initFlagData();
    void parseFushiData(const ServerItem& record);

    bool _isLock = false;
    int _source = 0;
    std::int64_t _expiredTime = 0;
    AttrValues _godInfo;
    int _viceLv = 1, _dragonBallEvoLv = 0, _fushiLv = 0;
    std::vector<FushiAttrVo> _fushiAttrList, _fushiBaseAttr;
    Amount _baseFight = 0, _rankFight = 0;
    Ref<FlagVo> _flagVo;
};

using ItemVos = std::vector<Ref<ItemVo>>;
