#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/TabStrip.h"
#include "package/forge/view/ForgeSlotPage.h"
#include "package/props/model/vo/ItemVo.h"
#include "platform/qx/List.h"

/// What tells the choosers apart.
struct ChooserKind {
    TextId title, noItems;
    /// Around the number chosen.
    TextId count;
    int most = 3;
    /// The player's items, of one kind or of all.
    ItemVos (*getItems)(std::optional<int> kind) = nullptr;
    /// The names of kinds 1, 2 and so on, each of which has a tab; null for a list without tabs.
    std::vector<std::string> (*getKinds)() = nullptr;
    /// What all that is chosen must have in common, and the toast for what differs.
    int (ItemVo::*family)() const = &ItemVo::getTID;
    TextId mixed;
    void (*openTips)(const Ref<ItemVo>& item) = nullptr;
};

/// Ticks items of the bag for a page of the forge. There is nothing to confirm: each tick counts at once.
class ForgeChooseView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/forge_choose.ui";
    void active(const Ref<ForgeChoice>& choice);

protected:
    ForgeChooseView(const ViewInit& init, const ChooserKind& kind) : BaseView(init), _kind(kind) {}

private:
    void bindFrameEvents() override { onClick("btn_ok", &ForgeChooseView::close); }
    void showItems(std::optional<int> kind);
    void fillItem(Widget& row, const Ref<ItemVo>& item);
    void toggle(const Ref<ItemVo>& item);
    /// The toast for an item that cannot be added; none for one that can.
    TextId getRefusal(const ItemVo& item) const;
    void showCount() const;

    const ChooserKind& _kind;
    Ref<ForgeChoice> _choice;
    Ref<List> _list = find<List>("pgv_items");
    Ref<TabStrip> _tabs = TabStrip::create(find<List>("pgv_tabs"));
};

class ForgeRuneChooseView : public ForgeChooseView {
public:
    explicit ForgeRuneChooseView(const ViewInit& init);
};

class ForgeTreasureChooseView : public ForgeChooseView {
public:
    explicit ForgeTreasureChooseView(const ViewInit& init);
};

class ForgeStoneChooseView : public ForgeChooseView {
public:
    explicit ForgeStoneChooseView(const ViewInit& init);
};

class ForgeGemChooseView : public ForgeChooseView {
public:
    explicit ForgeGemChooseView(const ViewInit& init);
};
