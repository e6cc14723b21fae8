#pragma once

#include "package/common/ItemCardView.h"
#include "package/equip/EquipScreens.h"

class HeroEquipVo;

/// The card of a piece of equipment. With a hero it also shows how much of the suit he wears, and what the slot's
/// exclusive level adds.
class EquipTipsView : public ItemCardView {
public:
    static constexpr auto UI_FILENAME = "ui/equip_tips.ui";
    using ItemCardView::ItemCardView;
    void active(const EquipTipsArgs& args);

private:
    void addTitle(int exclusiveLevel);
    void addAttrs();
    void addSuit();
    void addExclusive(const HeroEquipVo& slot, int level);
    void addActions();

    EquipTipsArgs _args;
    Ref<ItemVo> _item;
};
