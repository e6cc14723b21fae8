/*
 * Fills one cell of a shop from an offer and the look that its screen has chosen. `showGoods` does
 * the plain parts itself and leaves the name, the limits and the discount to helpers. Labels and
 * badges are set in either case, shown or hidden, so a cell that is filled again keeps none of
 * these from the goods before.
 */
#include "package/shop/view/GoodsCell.h"

#include <cmath>

#include "core/config/Lang.h"
#include "core/utils/Utility.h"
#include "package/global/KingData.h"
#include "package/props/view/PropItem.h"
#include "platform/qx/Label.h"
#include "platform/qx/Picturebox.h"
#include "platform/qx/RichLabel.h"

namespace {

/// Around the tenths that are to pay and the per cent that are not.
constexpr TextId kDiscount{605};
/// Around the VIP level.
constexpr TextId kVipNeeded{11233};

constexpr int kShortName = 6;
constexpr double kShortNameSize = 26;

void showName(Label& label, const std::string& name, double longNameSize) {
    label.setText(name);
    // Short names get their size set too, because a refilled cell may still have the smaller one
    // of a longer name.
    if (longNameSize > 0)
        label.setFontSize(utility::GetStringWordNum(name) > kShortName ? longNameSize : kShortNameSize);
}

// `Value` shows the badge for any discount but 0, `Mark` for exactly 1, and `None` hides it. The
// star belongs to `Mark`.
void showDiscount(Widget& badge, int discount, GoodsDiscount form) {
    badge.setVisible(form == GoodsDiscount::Value ? discount != 0 : form == GoodsDiscount::Mark && discount == 1);
    badge.find<Label>("lab_txt")->setText(form == GoodsDiscount::Value ? discountText(discount) : "");
    badge.find("img_star")->setVisible(form == GoodsDiscount::Mark);
}

void showLimits(Widget& cell, const ShopItemVo& goods, const GoodsLook& look) {
    // At VIP 3, goods for VIP 5 show the level in place of the limit; from VIP 5 on the limit is
    // back.
    const bool lacksVip = look.showsVip && goods.limit_vip > KingData::get().getVipLevel();
    cell.find<RichLabel>("rlab_limit")->setText(look.showsLimit && !lacksVip ? goods.getLimitStr() : "");
    if (const auto vip = cell.findOptional<RichLabel>("rlab_vip"))
        vip->setText(lacksVip ? lang(kVipNeeded, goods.limit_vip) : "");
}

}  // namespace

// Rounds to a whole per cent: 7.25 tenths leave 27.5% off, which is written as 28.
std::string discountText(double tenths) {
    return lang(kDiscount, tenths, std::lround(100 - 10 * tenths));
}

void showGoods(Widget& cell, const ShopItemVo& goods, const GoodsLook& look) {
    // A tap on the item opens its tip, and buys nothing.
    PropItem::createItem(cell.find("wt_prop"), ItemCount{goods.tid, goods.num}, {.fit = true}).setSwallowTouches(true);
    showName(*cell.find<Label>("lab_name"), goods.getName(), look.longNameSize);
    cell.find<Label>("lab_price")->setText(goods.price);
    cell.find<Picturebox>("img_moneyIcon")->setPicture(goods.getPayIcon());
    cell.find("wt_price")->restack();
    showLimits(cell, goods, look);
    showDiscount(*cell.find("img_discount"), goods.discount, look.discount);
    if (const auto mark = cell.findOptional("img_new")) mark->setVisible(look.showsNew && goods.is_new);
    cell.find("img_sellFinish")->setVisible(goods.getIsSellFinish());
    cell.find("img_mask")->setVisible(goods.getIsSellFinish());
}
