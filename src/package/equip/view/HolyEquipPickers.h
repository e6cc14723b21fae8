#pragma once

#include "core/mvc/BaseView.h"
#include "package/equip/EquipScreens.h"

/// Lists the holy equipment that fits a slot, and puts the chosen piece into it.
class HolyEquipPicker : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/holyequip_change.ui";
    using BaseView::BaseView;

protected:
    struct Slot {
        /// What it holds now, if anything.
        Ref<ItemVo> held;
        std::vector<Ref<ItemVo>> candidates;
        /// Around an attribute's name and value.
        TextId baseAttr;
        std::string_view color;
        /// By default the layout's.
        TextId putInLabel;
    };

    void showSlot(Slot slot);
    virtual void putIn(const ItemId& id) = 0;
    virtual void putOff() = 0;

private:
    void bindAllEvents() override;
    void showPiece(const Widget& row, const ItemVo& piece) const;

    Slot _slot;
};

/// For a slot of a hero, out of the bag.
class HolyEquipChangeView : public HolyEquipPicker {
public:
    using HolyEquipPicker::HolyEquipPicker;
    void active(const HolyEquipChangeArgs& args);

private:
    void putIn(const ItemId& id) override;
    void putOff() override;

    HolyEquipChangeArgs _args;
};

/// For a slot of a loadout, which may name what heroes wear too.
class HolyEquipManageChangeView : public HolyEquipPicker {
public:
    using HolyEquipPicker::HolyEquipPicker;
    void active(const HolyEquipManageChangeArgs& args);

private:
    void putIn(const ItemId& id) override;
    void putOff() override;

    HolyEquipManageChangeArgs _args;
};
