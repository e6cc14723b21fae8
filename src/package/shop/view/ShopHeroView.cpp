#include "package/shop/view/ShopHeroView.h"

#include "core/mvc/ViewKit.h"
#include "package/common/CostLine.h"
#include "package/common/HelpButton.h"
#include "package/shop/ShopController.h"
#include "package/shop/ShopEvents.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kHelp{11217};
/// Around the price; the question has the icon of its money before it.
constexpr TextId kResetFor{11216}, kAskToReset{11218};

/// Until the server has named one.
constexpr Amount kUsualCost = 5000;
constexpr int kIconSize = 39;

int moneyTid() {
    return GameDefine::MoneyTypeIcon(MoneyType::GODHOOD);
}

}  // namespace

void ShopHeroView::bindAllEvents() {
    onClick("btn_reset", &ShopHeroView::askToReset);
    bindHelpButton(find("btn_tip"), kHelp);
}

void ShopHeroView::addAllGlobalEventHandler() {
    // Whichever shop the news is of, the player need not wait any longer.
    addGlobalEventHandler(Event::Shop_Data_Update, [this] { _resetting.end(); });
}

void ShopHeroView::setUp() {
    find<Picturebox>("btn_reset.img_icon")->setPicture(GameDefine::getMoneyTypeIcon(MoneyType::GODHOOD));
    showCost(kUsualCost);
}

void ShopHeroView::showCost(Amount cost) {
    _cost = cost;
    find<RichLabel>("btn_reset.rlab_txt")->setText(lang(kResetFor, cost));
}

void ShopHeroView::askToReset() {
    TipsController::get().openCustomTipsMessageView(lang(kAskToReset, itemIconMarkup(moneyTid(), kIconSize), _cost),
                                                    whileAlive([this, cost = _cost] { reset(cost); }));
}

void ShopHeroView::reset(Amount cost) {
    if (!_resetting.checkOver()) return;
    if (Holdings::count(moneyTid()) < cost) return openSourcesOf({moneyTid()});
    (void)_resetting.begin(find("btn_reset"));
    ShopController::get().reqResetShop(SHOP_TYPE::Hero_Shop);
}
