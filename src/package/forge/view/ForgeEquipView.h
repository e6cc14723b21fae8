/*
 * Declares the equipment page of the forge, which keeps the chosen slot and target as plain ids
 * and looks up everything else when it draws. The widgets are found once, while the page is
 * constructed.
 */
#pragma once

#include "package/common/QuantityPicker.h"
#include "package/common/TabStrip.h"
#include "package/forge/view/ForgePage.h"
#include "package/props/model/vo/ItemVo.h"
#include "platform/qx/EditBox.h"
#include "platform/qx/List.h"

struct BagChange;
struct ForgeEquipCfg;

/// Merges pieces of equipment into better ones: so many of one kind, or all that can be merged for a slot.
class ForgeEquipView : public ForgePage {
public:
    static constexpr auto UI_FILENAME = "ui/forge_equip.ui";
    using ForgePage::ForgePage;
    void active();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void onBagUpdate(const BagChange& change);

    void selectTabIndex(int slot);
    void fillRecipe(Widget& cell, const Ref<ItemVo>& target);
    void selectEquip(int targetTid);
    void refreshNeedItemList();
    void refreshSlotDots();
    void refreshMergeAll();

    void onTyped();
    void merge();
    void mergeAll();

    // `_targetTid` is the template of the piece to be made, not of the material; 0 stands for no
    // target.
    int _subType = 0, _targetTid = 0;
    Ref<TabStrip> _slots = TabStrip::create(find<List>("pgv_slots"));
    Ref<List> _recipes = find<List>("pgv_recipes");
    Ref<QuantityPicker> _count = QuantityPicker::create(find("wt_count"));
    // Typed text reaches the merge only through `onTyped()`, which puts it into `_count`;
    // `merge()` never reads this field.
    Ref<EditBox> _input = find<EditBox>("edit_count");
};
