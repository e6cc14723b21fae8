/*
 * Prepares the purchase dialog: it works out the largest count the player can pay for within the
 * limit, passes that to the base class's question, and fills in the goods and captions.
 */
#include "package/activity/view/ItemPurchaseView.h"

#include "core/mvc/ViewKit.h"
#include "package/common/Holdings.h"

namespace {

constexpr TextId kExchange{615911};

}  // namespace

void ItemPurchaseView::active(const ItemPurchaseArgs& args) {
    // A price of 0 cannot be divided by, so the limit alone counts then. With 50 held at a price
    // of 20 the result is 2.
    const Amount affordable = args.price > 0 ? Holdings::count(args.cost) / args.price : args.limit;
    const auto most = static_cast<int>(std::min(args.limit, affordable));
    ask({{.pay_item = args.cost, .price = args.price}, args.callBack, args.start}, most);
    find<Picturebox>("img_goods")->setPicture(args.picture);
    find<Label>("lab_name")->setText(args.name);
    find<Label>("lab_price")->setText(args.price);
    find<Label>("lab_title")->setText(lang(kExchange));
    find<Button>("btn_buy")->setText(lang(kExchange));
}
