#pragma once

#include "core/base/EventDispatcher.h"
#include "core/config/ConfigTable.h"
#include "package/hero/HeroRecords.h"

struct ItemCfg;
struct MagicStoneCfg;

struct HeroStoneAttr {
    int type = 0;
    Amount value = 0;
    /// A quality.
    int color = 0;
    /// The server marks it as the best that can be rolled.
    bool best = false;
    /// Fixed by the stone's level, and not rolled.
    bool isDefault = false;
    bool operator==(const HeroStoneAttr&) const = default;
};

/// One opened slot of a hero's stone array, updated in place. An empty slot has no attributes and scores 0.
class HeroStoneVo : public EventDispatcher {
public:
    using Attrs = std::vector<HeroStoneAttr>;

    /// Raised on the record itself after each update.
    static constexpr EventKey<> ValueChange{"ValueChange"};

    void parseServerData(const ServerStone& entry);
    void updateServerData(const ServerStone& entry);

    /// The slot.
    int getId() const { return _id; }
    int getItemTid() const { return _tid; }
    int getLv() const { return _lv; }
    bool getIsLock() const { return _isLock; }
    bool getIsEmpty() const { return _tid == 0; }

    // The stone as an item.
    /// 0 for an empty slot.
    int getQuality() const;
    int getColor() const { return getQuality(); }
    /// Orange or better, from where upgrades raise the level.
    bool getIsOrig() const;
    std::string getIcon() const;
    std::string getStoneName() const;
    /// Of the template alone.
    const Ref<ItemVo>& getItemVo() const;
    /// With the level, the lock and the attributes, as the tips need it.
    Ref<ItemVo> converToItemVo() const;

    // Its growth.
    int getStoneType() const;
    ConfigRow<MagicStoneCfg> getStoneCfg() const;
    /// 0 when an upgrade keeps the template.
    int getNextLvItemTid() const;
    bool getIsMaxLv() const;
    Attrs getNextLvBaseAttr() const;

    // Its attributes: the fixed ones, the rolled ones, and both in that order.
    Attrs getBaseAttr() const;
    Attrs getAttrList() const;
    const Attrs& getAllAttrList() const { return _attrs; }
    bool getFushiIsHightestAttr(int type, Amount value) const;
    bool getFushiHasHightestAttr() const;
    Amount getFushiBaseAttrFight() const { return _baseFight; }
    Amount getFushiRandAttrFight() const { return _rankFight; }
    Amount getFushiFight() const { return _baseFight + _rankFight; }

private:
    Attrs fixedAttrsOf(int tid, int level) const;

    int _id = 0, _tid = 0, _lv = 0;
    bool _isLock = false;
    Attrs _attrs;
    ConfigRow<ItemCfg> _itemCfg;
    Amount _baseFight = 0, _rankFight = 0;
    mutable Ref<ItemVo> _itemVo;
};
