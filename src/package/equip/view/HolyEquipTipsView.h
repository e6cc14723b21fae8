#pragma once

#include "package/common/ItemCardView.h"
#include "package/equip/EquipScreens.h"
#include "package/equip/HolyEquipTables.h"

/// The card of a piece of holy equipment. Where the player looks at it decides what can be done with it.
class HolyEquipTipsView : public ItemCardView {
public:
    static constexpr auto UI_FILENAME = "ui/holyequip_tips.ui";
    using ItemCardView::ItemCardView;
    void active(const HolyEquipTipsArgs& args);

private:
    void findItem();
    void addTitle();
    void addBaseAttr();
    void addRandomAttrs();
    void openRangeTips(const Widget& anchor) const;
    void showRandomAttr(const Widget& line, int index) const;
    void addSuit();
    void addSkill(int skillId);
    void addActions();
    std::vector<CardButton> getActions() const;
    CardButton getRecastButton() const;

    HolyEquipTipsArgs _args;
    Ref<ItemVo> _item;
    ConfigRow<HolyEquipCfg> _cfg;
    /// None for a piece that belongs to no suit.
    ConfigRow<HolySuitCfg> _suit;
};
