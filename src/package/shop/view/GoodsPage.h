#pragma once

#include <functional>

#include "core/mvc/BaseView.h"
#include "package/common/CostSlot.h"
#include "package/common/RequestMark.h"
#include "package/shop/ShopProtocol.h"
#include "package/shop/view/GoodsCell.h"
#include "platform/qx/List.h"

class ShopRefreshButton;

/// The toast of a button that waits for the goods that it has asked for.
inline constexpr TextId kGoodsOnTheirWay{53019};

/// An item, or a currency by the item that stands for it.
struct ShopMoney {
    ShopMoney() = default;
    ShopMoney(int tid) : tid(tid) {}
    ShopMoney(MoneyType type) : tid(GameDefine::MoneyTypeIcon(type)) {}

    int tid = 0;
};

/// Where a player ends up who is short of diamonds.
enum class DiamondRoad {
    /// On the page that sells them, if he agrees.
    Recharge,
    /// On the VIP screen, if he agrees.
    Vip,
    /// Where he was; he is told that he has too few.
    Notice,
    /// With the sources, as for any other money.
    Sources,
    /// Where he was, without a word.
    Nowhere,
};

/// The button that has the server put other goods into the shop, for the price that it has named.
enum class ShopRefresh {
    None,
    /// Each confirmed refresh is sent.
    EachTime,
    /// A refresh waits for the goods of the last one.
    OneAtATime,
};

/// What tells the screens that sell apart. The functions may capture the screen.
struct GoodsPageTraits {
    // The money bar, "img_money".

    /// Left out, it is whatever the first goods are paid in.
    ShopMoney money;
    /// From here on the amount is written in units; 0 for plain digits.
    Amount moneyUnitsFrom = 100'000;
    /// Where a tap on it leads, such as `detached(&openTipsOf)`.
    Callback<void(const ItemCount&)> onMoneyTap;

    // The goods.

    GoodsLook look;
    /// For what a cell shows beyond that.
    std::function<void(Widget&, const ShopItemVo&)> onFill;
    /// Puts the goods into another order, or leaves some out.
    std::function<void(ShopItemVos&)> arrange;
    /// New goods show from the first one on, however far the player had scrolled.
    bool showsFromTop = false;
    /// Whether the page asks again when the server says that its goods have changed.
    bool followsShop = true;
    ShopRefresh refresh = ShopRefresh::None;
    /// Runs after the page has shown an answer of the server.
    std::function<void(const SC_SHOP_INFO&)> onShop;

    // The purchase.

    /// What a tap on goods does in place of `buy`.
    std::function<void(const ShopItemVo&)> onTap;
    /// Refuses goods for a higher VIP level. Pages without this sell them all the same, whatever their cells say.
    bool hasVipGate = false;
    /// All goods are paid from the money bar, whatever they say.
    bool paysFromBar = false;
    /// A purchase waits for the answer to the last one.
    bool buysOneAtATime = false;
    DiamondRoad diamonds = DiamondRoad::Recharge;
    /// What happens, in place of the way to diamonds or to the sources, when the player cannot pay.
    std::function<void(const ShopItemVo&)> onShort;
};

/// The goods of one shop, and the road from the tap to the purchase. It is what any screen that sells is made of:
///
///     class LadderShopView : public BaseView {
///     public:
///         static constexpr auto UI_FILENAME = "ui/shop_ladder_view.ui";
///         using BaseView::BaseView;
///         void active() { _goods->open(SHOP_TYPE::Ladder); }
///
///     private:
///         Ref<GoodsPage> _goods = GoodsPage::create(*this, {.money = MoneyType::LADDER, .showsFromTop = true});
///     };
///
/// Its layout includes "ui/goodsPage.ui", or has a `List` "pgv1" of "ui/goodsCell.ui" and what else it needs of
/// "img_money" and "btn_refresh".
class GoodsPage : public GlobalEventListener {
public:
    [[nodiscard]] static Ref<GoodsPage> create(BaseView& screen, GoodsPageTraits traits);
    GoodsPage(BaseView& screen, GoodsPageTraits traits);

    /// Asks for the goods of a shop. What the page showed before stays until they come, but cannot be bought any more.
    /// Those of another shop show from the first one on.
    void open(SHOP_TYPE shop);
    /// Shows goods that the client has already.
    void show(const SC_SHOP_INFO& shop);
    /// For inner tabs that are paid in currencies of their own.
    void setMoney(ShopMoney money);
    /// For inner tabs that each show a part of the goods: arranges them anew, and shows them from the first one on.
    void rearrange();
    /// Fills the cells again.
    void refreshCells() { _list->refreshItems(); }

    /// From the tap to the request, by way of the price and the question how many.
    void buy(const ShopItemVo& goods);

    /// The last answer of the server, with its purchases since.
    const SC_SHOP_INFO& getShop() const { return _shop; }

private:
    template <class Packet>
    void hear(const EventKey<Packet>& event, void (GoodsPage::*handler)(const Packet&)) {
        // A closed screen may be kept for its next opening.
        addGlobalEventHandler(event, [this, handler](const Packet& packet) {
            if (_screen.isActive()) (this->*handler)(packet);
        });
    }
    void setUp();
    void onShopData(const SC_SHOP_INFO& shop);
    void onBought(const SC_SHOP_BUY& answer);
    void onShopsChanged(const SC_UPDATE_SHOP& change);

    void arrange(ScrollPosition position);
    void showCells(ScrollPosition position);
    void fillCell(Widget& cell, const ShopItemVo& goods);
    int getMoneyTid() const;
    void showMoney();

    void leadToMoney(const ShopItemVo& goods) const;
    void request(SHOP_TYPE shop, const ShopItemVo& goods, Amount count);

    BaseView& _screen;
    GoodsPageTraits _traits;
    Ref<List> _list;
    Ref<CostSlot> _money;
    Ref<ShopRefreshButton> _refresh;
    RequestMark _buying;
    SHOP_TYPE _shopId{};
    /// The goods on the page are still those of the shop before.
    bool _isOtherShop = false;
    SC_SHOP_INFO _shop;
    /// The goods as the page shows them.
    ShopItemVos _shown;
};

/// The order of the general shops: new goods first, and then those with a fixed place put there.
void newGoodsFirst(ShopItemVos& goods);
