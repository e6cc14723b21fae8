#pragma once

#include "package/common/CostSlot.h"
#include "package/common/ViewPart.h"
#include "package/hero/stone/model/vo/HeroStoneVo.h"
#include "package/props/MagicStoneTables.h"

struct FushiList;

/// The stone whose panel is open on the array screen.
struct ChosenStone {
    Ref<HeroVo> hero;
    Ref<HeroStoneVo> stone;
    /// In the sworn stage stones are only looked at.
    bool isSworn = false;
};

/// The stone's attributes, and the buttons that take it off or replace it.
class StoneDetailPage : public ViewPart {
public:
    using ViewPart::ViewPart;
    void setUp() override;
    void show(const ChosenStone& chosen);
    void showRedDot() const;

private:
    void replace() const;

    ChosenStone _chosen;
};

/// What the next level takes and gives.
class StoneLevelPage : public ViewPart {
public:
    using ViewPart::ViewPart;
    void setUp() override;
    void show(const ChosenStone& chosen);
    void forgetMaterials() { _materials.clear(); }
    /// After a change of the bag: a stone may have been used up, or locked.
    void dropLostMaterials();

private:
    void showNextLevel(const Ref<ItemVo>& stone);
    void showCost();
    void fillCost(Widget& cell, int entry);
    void chooseMaterial(int entry);
    void setMaterial(int entry, const std::vector<ItemId>& stones);
    void levelUp();

    ChosenStone _chosen;
    ConfigRow<MagicStoneCfg> _row;
    Ref<CostSlot> _coins;
    /// The stones chosen for each entry of the cost.
    std::map<int, std::vector<ItemId>> _materials;
};

/// The stones of the bag. Their best values are sought among the worn stone's too.
FushiList getStonesBeside(const HeroStoneVo& worn);
/// The attributes of which a worn stone holds the best value, compared with the whole bag.
std::vector<int> getWornBestTypes(const HeroStoneVo& stone);
