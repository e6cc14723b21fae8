#pragma once

#include "core/mvc/BaseView.h"
#include "package/adventure/AdventureScreens.h"
#include "package/common/RequestMark.h"
#include "platform/qx/List.h"

/// The base of the screens that sell goods once each. A layout has a `List` "pgv_goods".
class AdventureGoodsView : public BaseView {
public:
    using BaseView::BaseView;

protected:
    void showGoodsList(const std::vector<AdventureGoodsInfoVo>& goods);
    virtual void fillGoods(Widget& cell, const AdventureGoodsInfoVo& goods) = 0;
    /// By way of the price and a question. Only what was asked about is bought.
    void buy(const AdventureGoodsInfoVo& goods);

    const std::vector<AdventureGoodsInfoVo>& getGoodsList() const { return _goods; }

private:
    std::vector<AdventureGoodsInfoVo> _goods;
    RequestMark _buying{*this};
};

/// The shop of the adventure, which renews its goods when that begins anew.
class AdventureShopView : public AdventureGoodsView {
public:
    static constexpr auto UI_FILENAME = "ui/adventure_shop.ui";
    using AdventureGoodsView::AdventureGoodsView;
    void active() { redraw(); }

private:
    void addAllGlobalEventHandler() override;
    void fillGoods(Widget& cell, const AdventureGoodsInfoVo& goods) override;
    void redraw();
};

/// A merchant on a cell of the floor, or one whom the player has called.
class AdventureMysteryShopView : public AdventureGoodsView {
public:
    static constexpr auto UI_FILENAME = "ui/adventure_mystery_shop.ui";
    using AdventureGoodsView::AdventureGoodsView;
    void active(const AdventureMysteryShopArgs& args);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void fillGoods(Widget& cell, const AdventureGoodsInfoVo& goods) override;

    /// Null for one whom the player has called.
    Ref<AdventureGridInfoVo> _grid;
};
