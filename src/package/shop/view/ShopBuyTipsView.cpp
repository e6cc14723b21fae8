/*
 * Asks for a count and passes it to the caller's callback. active() fills in the goods and their
 * limit, ask() sets up the picker and the total, and confirm() closes the dialog before the
 * delayed callback runs.
 */
#include "package/shop/view/ShopBuyTipsView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/Common.h"
#include "package/props/view/PropItem.h"

namespace {

constexpr TextId kLeftToBuy{11225};

/// So that the dialog is gone when its caller goes on.
constexpr double kCallDelay = 0.1;

}  // namespace

void ShopBuyTipsView::bindAllEvents() {
    onClick("btn_cancel", &ShopBuyTipsView::close);
    onClick("btn_buy", &ShopBuyTipsView::confirm);
}

void ShopBuyTipsView::active(const ShopBuyTipsArgs& args) {
    const ShopItemVo& goods = args.shopItemVo;
    PropItem::createItem(find("wt_prop"), ItemCount{goods.tid, goods.num}, {.isShowTips = false});
    find<Label>("lab_name")->setText(goods.getName());
    find<Label>("lab_price")->setText(Common::getMoneyUnit(goods.price, 1));
    // A negative number becomes 0, which disables the buy button in ask().
    ask(args, std::max<Amount>(goods.getRealCanBuyNum(), 0));
}

void ShopBuyTipsView::ask(const ShopBuyTipsArgs& args, Amount most) {
    const ShopItemVo& goods = args.shopItemVo;
    _callBack = args.callBack;
    const auto limit = find<Label>("lab_limit");
    limit->setText(lang(kLeftToBuy, goods.getCanBuyNum()));
    // Goods with a limit of 0 show no line about what is left.
    limit->setVisible(goods.getLimitNum() > 0);
    limit->getParentWidget()->restack();
    for (const std::string_view icon : {"img_moneyIcon", "img_totalIcon"})
        find<Picturebox>(icon)->setPicture(goods.getPayIcon());

    const auto showCount = [this, price = goods.price, most](Amount count) {
        find("lab_max")->setVisible(count == most);
        // The total follows the count: a price of 50 and a count of 3 give 150.
        find<Label>("lab_total")->setText(price * count);
    };
    _picker->reset({.most = most, .start = args.selectNum, .onChange = whileAlive(showCount)});
    setWidgetEnabled(find("btn_buy"), most > 0);
}

void ShopBuyTipsView::confirm() {
    close();
    // The callback and the count are copied into the closure now, so the delayed call does not
    // read the closed dialog.
    Game().Timer.delayCallback(kCallDelay,
                               detached([callBack = _callBack, count = _picker->getCount()] { callBack(count); }));
}
