/*
 * Shows the goods of one shop and carries a tap on them through to the request. `open` notes the
 * shop and asks the server; `onShopData` keeps the answer in `_shop`, `arrange` derives `_shown`
 * from it, and `showCells` gives that to the list. `_shopId` is the shop wanted and `_shop` the
 * last one received, so while they differ `buy` refuses. After its checks `buy` has the player
 * choose a count, `request` sends it, and `onBought` puts in the changed goods.
 */
#include "package/shop/view/GoodsPage.h"

#include "base/Numbers.h"
#include "core/mvc/ViewKit.h"
#include "core/utils/Common.h"
#include "package/common/CommonTexts.h"
#include "package/common/EmptyNotice.h"
#include "package/common/Recharge.h"
#include "package/global/KingData.h"
#include "package/login/LoginEvents.h"
#include "package/props/PropsTables.h"
#include "package/shop/ShopController.h"
#include "package/shop/ShopEvents.h"
#include "package/shop/view/ShopRefreshButton.h"
#include "package/tips/TipsController.h"
#include "package/vip/VIPController.h"

namespace {

constexpr TextId kVipNeeded{11234}, kTooFewDiamonds{53122};

/// The client may lack the newest items.
bool isKnown(int tid) {
    return static_cast<bool>(ConfigManager::getItemConfig(tid));
}

void leadToDiamonds(DiamondRoad road) {
    const auto ask = [](TextId question, Callback<> onOk = {}) {
        TipsController::get().openCustomTipsMessageView(lang(question), std::move(onOk));
    };
    // `leadToMoney` deals with `Sources` before it calls this, so that case only completes the
    // switch.
    switch (road) {
        case DiamondRoad::Recharge: return askToRecharge();
        case DiamondRoad::Vip:
            return ask(CommonText::kAskToRecharge, detached([] { VIPController::get().openVIPView(); }));
        case DiamondRoad::Notice: return ask(kTooFewDiamonds);
        case DiamondRoad::Sources:
        case DiamondRoad::Nowhere: return;
    }
}

}  // namespace

GoodsPage::GoodsPage(BaseView& screen, GoodsPageTraits traits)
    : _screen(screen), _traits(std::move(traits)), _list(screen.find<List>("pgv1")), _buying(screen) {}

Ref<GoodsPage> GoodsPage::create(BaseView& screen, GoodsPageTraits traits) {
    const auto page = make<GoodsPage>(screen, std::move(traits));
    page->setUp();
    return page;
}

void GoodsPage::setUp() {
    hear(Event::Shop_Data_Update, &GoodsPage::onShopData);
    hear(Event::Shop_Buy_Succ, &GoodsPage::onBought);
    if (_traits.followsShop) hear(Event::Shop_Update, &GoodsPage::onShopsChanged);
    // Registered without the check for an active screen that `hear` adds, so a refusal ends the
    // wait on a closed screen too.
    if (_traits.buysOneAtATime) addGlobalEventHandler(Event::Shop_Buy_Refused, [this] { _buying.end(); });

    if (_traits.refresh != ShopRefresh::None) _refresh = ShopRefreshButton::create(_screen, _traits.refresh);
    if (const Ref<Widget> bar = _screen.findOptional("img_money")) {
        const auto heldText = [from = _traits.moneyUnitsFrom](Amount held, Amount) {
            return from > 0 ? Common::getMoneyUnit(held, 0, from) : toText(held);
        };
        _money = CostSlot::create(std::vector{bar}, {.onTap = _traits.onMoneyTap, .text = heldText});
        showMoney();
    }
}

void GoodsPage::open(SHOP_TYPE shop) {
    // The flag is only ever set here, not cleared: if B is opened after A, and B again before its
    // goods have come, they still show from the top.
    if (std::exchange(_shopId, shop) != shop) _isOtherShop = true;
    ShopController::get().reqShopInfo(shop);
    showEmptyNoticeSoon(*_list);
}

void GoodsPage::show(const SC_SHOP_INFO& shop) {
    // Must come first, since `onShopData` drops the goods of any shop but `_shopId`. The flag for
    // another shop is left alone, so the list keeps its scroll position unless a trait or a
    // pending `open` says otherwise.
    _shopId = shop.id;
    onShopData(shop);
}

void GoodsPage::setMoney(ShopMoney money) {
    _traits.money = money;
    showMoney();
}

void GoodsPage::rearrange() {
    arrange(ScrollPosition::Reset);
}

void GoodsPage::onShopData(const SC_SHOP_INFO& shop) {
    // An answer for a shop that the player has left meanwhile is dropped, and `_isOtherShop` stays
    // set for the right one.
    if (shop.id != _shopId) return;
    _shop = shop;
    const bool isOtherShop = std::exchange(_isOtherShop, false);
    arrange(isOtherShop || _traits.showsFromTop ? ScrollPosition::Reset : ScrollPosition::Keep);
    // Needs the new `_shop`: without a currency in the traits, the first goods decide what the bar
    // shows.
    showMoney();
    if (_refresh) _refresh->show(shop);
    if (_traits.onShop) _traits.onShop(shop);
}

/// The page stays as the player has scrolled it, and the goods where they stand.
void GoodsPage::onBought(const SC_SHOP_BUY& answer) {
    // Comes before the comparison of ids, so that an answer for a shop no longer shown also frees
    // the next purchase.
    _buying.end();
    if (answer.id != _shop.id) return;
    // Both lists need the change: `_shop.list` is what `request` checks and `arrange` starts from,
    // `_shown` is what the cells are filled with.
    replaceGoods(_shop.list, answer.list);
    replaceGoods(_shown, answer.list);
    showCells(ScrollPosition::Keep);
}

void GoodsPage::onShopsChanged(const SC_UPDATE_SHOP& change) {
    if (contains(change.shopIds, _shopId)) ShopController::get().reqShopInfo(_shopId);
}

void GoodsPage::arrange(ScrollPosition position) {
    // Starts from the full list each time, so goods that `_traits.arrange` has left out for one
    // inner tab are there again for the next.
    _shown = filtered(_shop.list, [](const ShopItemVo& goods) { return isKnown(goods.tid); });
    if (_traits.arrange) _traits.arrange(_shown);
    showCells(position);
}

void GoodsPage::showCells(ScrollPosition position) {
    const Callback<void(Widget&, const ShopItemVo&)> fill =
        whileAlive([this](Widget& cell, const ShopItemVo& goods) { fillCell(cell, goods); });
    _list->setItems(_shown, fill, position);
    showEmptyNoticeSoon(*_list);
}

void GoodsPage::fillCell(Widget& cell, const ShopItemVo& goods) {
    showGoods(cell, goods, _traits.look);
    // A cell with a buy button reacts on that button, one without it as a whole. The handler holds
    // its own copy of the goods, as the lists may be replaced before the tap.
    const Ref<Widget> button = cell.findOptional("btn_buy");
    (button ? *button : cell).setClickHandler(whileAlive([this, goods] {
        _traits.onTap ? _traits.onTap(goods) : buy(goods);
    }));
    // Runs last, so it can override what was set above, the click handler included.
    if (_traits.onFill) _traits.onFill(cell, goods);
}

int GoodsPage::getMoneyTid() const {
    if (_traits.money.tid != 0) return _traits.money.tid;
    return _shop.list.empty() ? 0 : _shop.list.front().getPayTid();
}

void GoodsPage::showMoney() {
    if (!_money) return;
    const int tid = getMoneyTid();
    _money->show(isKnown(tid) ? ItemCounts{{tid}} : ItemCounts{});
}

void GoodsPage::buy(const ShopItemVo& goods) {
    // Goods of the shop before may still be on the page while those of the new one are awaited.
    if (goods.getIsSellFinish() || _shop.id != _shopId) return;
    if (_traits.hasVipGate && goods.limit_vip > KingData::get().getVipLevel())
        return TipsController::get().showTips(kVipNeeded, goods.limit_vip);

    // Tests the price once, before a count is chosen. For a price of 50, holding 50 is enough and
    // 49 is not.
    const Amount held = _traits.paysFromBar ? Holdings::count(getMoneyTid()) : goods.getHeld();
    if (held < goods.price) return _traits.onShort ? _traits.onShort(goods) : leadToMoney(goods);

    // The answer comes after the question has closed, and perhaps the screen as well.
    const auto onCount = [page = refOf(*this), screen = refOf(_screen), shop = _shop.id, goods](Amount count) {
        page->request(shop, goods, count);
    };
    // `onCount` holds the screen as well as the page, because the page knows its screen only by a
    // plain reference. The shop id is taken at the tap, since `_shop` may change while the
    // question is open.
    ShopController::get().buyItem(goods, detached(onCount));
}

void GoodsPage::leadToMoney(const ShopItemVo& goods) const {
    if (goods.pay_type == MoneyType::Diamond && _traits.diamonds != DiamondRoad::Sources)
        return leadToDiamonds(_traits.diamonds);
    // The sources must be those of the item that `buy` has counted: the one in the bar with
    // `paysFromBar`, else the one the goods name.
    openSourcesOf({_traits.paysFromBar ? getMoneyTid() : goods.getPayTid()});
}

void GoodsPage::request(SHOP_TYPE shop, const ShopItemVo& goods, Amount count) {
    // The shop may have got other goods since the player agreed, and their ids are the same.
    const auto isOffer = [&goods](const ShopItemVo& offer) { return goods.isSameOffer(offer); };
    // The comparison is possible only while the page still has the goods of that shop; after a
    // change of shop the request goes out under the id from the tap. It stands before `begin`, so
    // an outdated offer does not start a wait that no answer would end.
    if (shop == _shop.id && !findIf(_shop.list, isOffer)) return;
    // `begin` fails while an earlier purchase is under way, and the new one is then dropped.
    if (_traits.buysOneAtATime && !_buying.begin()) return;
    ShopController::get().reqBuyItem(shop, goods.id, count);
}

// Take A (sort 2), B (sort 1), C (new, sort 9) and D (`show_pos` 2). D is set aside, the others
// sort to C, B, A, and D goes in at index 1: C, D, B, A.
void newGoodsFirst(ShopItemVos& goods) {
    const ShopItemVos placed = filtered(goods, [](const ShopItemVo& offer) { return offer.show_pos != 0; });
    std::erase_if(goods, [](const ShopItemVo& offer) { return offer.show_pos != 0; });
    // `!is_new` is false for new goods, and false sorts before true; `sort` decides among equals.
    sortBy(goods, [](const ShopItemVo& offer) { return std::pair(!offer.is_new, offer.sort); });
    for (const ShopItemVo& offer : placed) {
        // Positions count from 1, and one beyond the end is cut to it: position 9 among 3 goods
        // becomes index 3. Of two goods with the same position, the later one lands in front.
        const auto place = clampTo<std::ptrdiff_t>(offer.show_pos - 1, 0, std::ssize(goods));
        goods.insert(goods.begin() + place, offer);
    }
}
