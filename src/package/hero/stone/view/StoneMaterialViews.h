/*
 * Declares the picker for one cost entry, which reports to its caller through a callback in its
 * arguments, and the resolve dialog, which keeps no choice of its own.
 */
#pragma once

#include "core/mvc/BaseView.h"
#include "package/bag/model/BagModel.h"
#include "package/hero/stone/HeroStoneScreens.h"
#include "platform/qx/List.h"

/// Picks the stones that one entry of a level-up's cost takes.
class StoneUpLvChooseView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/stone_upLv_choose_res.ui";
    using BaseView::BaseView;
    void active(const StoneUpLvChooseArgs& args);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;

    void fillCell(Widget& cell, int index);
    void onStoneTapped(const Ref<ItemVo>& stone);
    void openDetail(const Ref<ItemVo>& stone) const;
    void openSource() const;
    void dropLockedStones();
    void showChosen();

    Ref<List> _list = find<List>("pgv_stones");
    StoneUpLvChooseArgs _args;
    // Fetched once in active; a change of the bag does not fetch it again.
    FushiList _offered;
    // Ids in the order of tapping, at most needStoneNum after a tap adds one.
    std::vector<ItemId> _chosen;
};

/// Says which stones of the bag a one-key resolve takes.
class FuShiResolveView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/fushi_resolve.ui";
    using BaseView::BaseView;
    void active();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void confirm();
};
