/*
 * Shows adventure goods that sell once each and carries a purchase from the tap to the request.
 * Both screens pass their lists to showGoodsList, which stores them in _goods and fills the cells
 * through the subclass's fillGoods, where a tap is bound to buy. Once the player has agreed, buy
 * consults _goods again, so a list that changed in the meantime decides whether a request goes
 * out. Server updates arrive as global events and run through showGoodsList once more, which also
 * ends the mark set by a purchase.
 */
#include "package/adventure/view/AdventureShopViews.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/Common.h"
#include "core/utils/TimeUtil.h"
#include "package/adventure/AdventureController.h"
#include "package/adventure/AdventureEvents.h"
#include "package/adventure/model/AdventureModel.h"
#include "package/common/Countdown.h"
#include "package/common/EmptyNotice.h"
#include "package/common/KnownRows.h"
#include "package/global/KingData.h"
#include "package/shop/view/GoodsCell.h"
#include "package/tips/TipsController.h"

using namespace AdventureDefine;

namespace {

constexpr TextId kShop{30048}, kMerchant{30047}, kNoGoods{30080};
/// Around the currency's icon, the price, the goods and their number.
constexpr TextId kAskToBuy{30024};
constexpr TextId kSoldOut{30071}, kTooPoor{25046};

AdventureModel& model() {
    return AdventureController::get().getModel();
}

// A limit of 1 states the single sale in the shop's terms: bought goods count as 1 of 1, the
// others as 0 of 1.
ShopItemVo toShopItem(const AdventureGoodsInfoVo& goods) {
    return {.id = goods.goods_id,
            .pay_type = goods.assets_type,
            .price = goods.assets_num,
            .tid = goods.tid,
            .num = goods.num,
            .buy_count = goods.isBuy() ? 1 : 0,
            .limit = 1,
            .discount = goods.discount};
}

void showOnce(Widget& cell, const AdventureGoodsInfoVo& goods, int decimals) {
    showGoods(cell, toShopItem(goods), {.showsLimit = false});
    // The text must be in place before the restacking below, so that the row is laid out with the
    // final price.
    cell.find<Label>("lab_price")->setText(Common::getMoneyUnit(goods.assets_num, decimals));
    cell.find("wt_price")->restack();
}

}  // namespace

void AdventureGoodsView::showGoodsList(const std::vector<AdventureGoodsInfoVo>& goods) {
    // Each new list ends the pending purchase, which lets buy send a request again.
    _buying.end();
    // The outcome of knownItems is kept instead of the raw list, so buy and getGoodsList work on
    // the same entries that the cells show.
    _goods = knownItems(goods, &AdventureGoodsInfoVo::tid);
    setItemsOrNotice(
        *find<List>("pgv_goods"), _goods,
        [this](Widget& cell, const AdventureGoodsInfoVo& entry) { fillGoods(cell, entry); }, kNoGoods);
}

void AdventureGoodsView::buy(const AdventureGoodsInfoVo& goods) {
    TipsController& tips = TipsController::get();
    if (goods.isBuy()) return tips.showTips(kSoldOut);
    const ShopItemVo offer = toShopItem(goods);
    // Holding exactly the price is enough: at a price of 50, holding 49 is refused and 50 leads to
    // the question.
    if (offer.getHeld() < offer.price) {
        const std::string currency = GameDefine::getMoneyTypeName(goods.assets_type);
        return currency.empty() ? void() : tips.showTips(kTooPoor, currency);
    }
    // The offer is captured by value, because the goods reference need not outlive this call while
    // the player takes time to answer.
    tips.openCustomTipsMessageView(
        lang(kAskToBuy, offer.getPayIcon(), offer.price, offer.getName(), offer.num), whileAlive([this, offer] {
            // Updates may replace _goods while the question is open, so the entry is looked up
            // anew by its id. Nothing is sent if the view is hidden, the entry is gone or bought,
            // or its offer differs from the one in the question.
            const AdventureGoodsInfoVo* listed = findBy(_goods, &AdventureGoodsInfoVo::goods_id, offer.id);
            if (!isShow() || !listed || listed->isBuy() || !toShopItem(*listed).isSameOffer(offer)) return;
            // The request goes out only if begin() grants the mark, which showGoodsList gives back
            // with the next list.
            if (_buying.begin()) AdventureController::get().reqAdventureBuyGoods(offer.id);
        }));
}

void AdventureShopView::addAllGlobalEventHandler() {
    addGlobalEventHandlers(&AdventureShopView::redraw, Event::ADVENTURE_SHOP_INFO_UPDATE,
                           Event::ADVENTURE_SHOP_GOODS_UPDATE);
}

void AdventureShopView::redraw() {
    showGoodsList(model().getAdventureGoodsList());
    const AdventureInfoVo* info = model().getAdventureInfoVo();
    // Without the adventure's info there is no reset time, so the goods are drawn and the time
    // label is left as it is.
    if (info)
        startCountdown(find<Label>("lab_time"), info->resetTime - serverTime(),
                       {.format = detached(&TimeUtil::getBuildRemainTime)});
}

void AdventureShopView::fillGoods(Widget& cell, const AdventureGoodsInfoVo& goods) {
    showOnce(cell, goods, 1);
    onClick(cell, [this, goods] { buy(goods); });
}

void AdventureMysteryShopView::bindAllEvents() {
    onClick("btn_next", [] { AdventureController::get().reqAdventureMerchant(); });
}

void AdventureMysteryShopView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::ADVENTURE_SHOP_GOODS_UPDATE, [this](const std::vector<AdventureGoodsInfoVo>& changed) {
        // A merchant on a cell takes his goods from the grid, so this event concerns only one whom
        // the player has called.
        if (_grid) return;
        // The event carries changed entries, not a whole list. They are merged into a copy, as
        // getGoodsList is read-only and showGoodsList replaces everything that is shown.
        std::vector<AdventureGoodsInfoVo> goods = getGoodsList();
        updateGoods(goods, changed);
        showGoodsList(goods);
    });
    addGlobalEventHandler(Event::ADVENTURE_GRID_INFO_UPDATE, [this] {
        if (_grid) showGoodsList(_grid->getMysteryShopList());
    });
}

void AdventureMysteryShopView::active(const AdventureMysteryShopArgs& args) {
    _grid = args.gridInfoVo;
    const AdventureInfoVo* info = model().getAdventureInfoVo();
    const auto* merchant = info ? info->getBlessingInfoVo(BlessingType::SummonMerchant) : nullptr;
    find<Label>("lab_title")->setText(lang(_grid ? kShop : kMerchant));
    // Only a called merchant can be followed by another, and only while the blessing's total_num
    // is above 0. If the info or the blessing is missing, merchant is null and the button stays
    // hidden.
    find("btn_next")->setVisible(!_grid && merchant && merchant->total_num > 0);
    showGoodsList(_grid ? _grid->getMysteryShopList() : args.goodsList);
    // An empty list on the cell triggers a grid operation. The goods are drawn when
    // ADVENTURE_GRID_INFO_UPDATE fires, and until then the empty list stands.
    if (_grid && _grid->getMysteryShopList().empty())
        AdventureController::get().reqAdventureGridOperate(_grid->getGridId());
}

void AdventureMysteryShopView::fillGoods(Widget& cell, const AdventureGoodsInfoVo& goods) {
    showOnce(cell, goods, 0);
    cell.find("wt_price")->setVisible(!goods.isBuy());
    // Both targets lead to buy. For bought goods the price is hidden, and a tap on the other
    // target ends in the kSoldOut notice.
    for (const std::string_view target : {"wt_price", "img_sellFinish"})
        onClick(cell.find(target), [this, goods] { buy(goods); });
}
