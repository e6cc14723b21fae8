/*
 * Shows a shop inside an activity page. The activity id leads to a record in the exchange model,
 * and the first shop id there tells the embedded goods page what to open. The traits set how that
 * page looks and fills its cells.
 */
#include "package/activity/exchange/view/ActivityTongQueView.h"

#include "core/mvc/ViewKit.h"
#include "package/activity/exchange/ActivityExchangeController.h"
#include "package/activity/exchange/model/ActivityExchangeModel.h"

namespace {

constexpr TextId kBought{605690};
constexpr double kLongNameSize = 18;

}  // namespace

GoodsPageTraits ActivityTongQueView::getTraits() {
    return {.look = {.longNameSize = kLongNameSize, .showsLimit = false},
            .onFill =
                [](Widget& cell, const ShopItemVo& goods) {
                    // Only the limit for the whole event, also for goods with one for each day.
                    cell.find<Label>("rlab_limit")->setText(lang(kBought, goods.buy_count, goods.limit));
                },
            .diamonds = DiamondRoad::Vip};
}

HallLook ActivityTongQueView::getLook() const {
    return {.background = PathUtil::getPngPath("activity_bg_604")};
}

void ActivityTongQueView::active() {
    const ActivityShopInfo* shop =
        ActivityExchangeController::get().getModel().getActivityShopInfoById(getActivityId());
    // front() needs an entry, so without a record or a shop id the page neither reports a visit
    // nor opens a shop.
    if (!shop || shop->shopIds.empty()) return;
    // A visit is reported while the record's hitState is still 0.
    if (shop->hitState == 0) reportVisit();
    _goods->open(SHOP_TYPE{shop->shopIds.front()});
}
