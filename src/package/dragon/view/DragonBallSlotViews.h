#pragma once

#include "core/mvc/BaseView.h"
#include "package/dragon/DragonScreens.h"
#include "package/dragon/model/DragonModel.h"
#include "package/props/model/vo/ItemVo.h"
#include "platform/qx/List.h"

/// Fills one slot of the dragon, or empties it.
class DragonBallChooseView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/dragon_ball_choose.ui";
    using BaseView::BaseView;
    void active(const Ref<DragonSlotInfoVo>& slot);

private:
    void bindAllEvents() override;
    void fill(Widget& row, const Ref<ItemVo>& ball);
    void choose(const Ref<ItemVo>& ball);
    void showChosen();
    void confirm();

    Ref<DragonSlotInfoVo> _slot;
    DragonModel::InlayChoice _better;
    ItemVos _balls;
    Ref<ItemVo> _chosen;
    Ref<List> _list = find<List>("pgv_balls");
};

/// Rearranges all slots of the dragon at once: balls are tapped in and out, and dragged from slot to slot.
class DragonBallChangeView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/dragon_ball_change.ui";
    using BaseView::BaseView;
    void active();

private:
    void bindAllEvents() override;
    void deactive() override;

    void toggle(const Ref<ItemVo>& ball);
    void place(const Ref<ItemVo>& ball);
    void refresh();
    void showSlot(int index);

    void lift(int index, Vec2 point);
    void drop(int index);

    bool isOpen(int index) const;
    bool hasChanged() const;
    void save();

    std::vector<Ref<Widget>> _slots = findNumbered("wt_slot");
    Ref<List> _list = find<List>("pgv_balls");
    /// By slot; null for an empty one.
    std::array<Ref<ItemVo>, DragonDefine::kSlots> _placed;
    Ref<Widget> _dragged;
};
