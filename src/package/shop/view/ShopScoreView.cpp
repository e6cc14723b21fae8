/*
 * Puts several shops behind tabs that share one goods page. Choosing a tab runs showShop(), which
 * sets the money and opens the shop; the shop's data then comes back through showRefresh(). Only
 * the lucky shop has a price and a countdown for new goods. Joining or leaving the guild changes
 * which tabs are open.
 */
#include "package/shop/view/ShopScoreView.h"

#include "core/mvc/ViewKit.h"
#include "package/common/Countdown.h"
#include "package/global/KingData.h"
#include "package/guild/GuildEvents.h"
#include "package/shop/ShopController.h"
#include "package/shop/model/ShopTabs.h"
#include "package/shop/view/ShopTimes.h"
#include "package/tips/TipsController.h"

namespace {

using ShopDefine::SHOP_SCORE_LIST;

constexpr TextId kRefreshFor{11220}, kTabLocked{11221};

/// Until the server has named a price.
constexpr Amount kUsualPrice = 50;

bool isOpen(int tab) {
    // Only the guild's tab can be locked; it needs a guild at the moment of asking.
    return SHOP_SCORE_LIST[tab].shopId != SHOP_TYPE::Score_Shop_Guild || KingData::get().getHasGuild();
}

/// The first for a shop that has no tab here.
int tabOf(SHOP_TYPE shop) {
    const auto* tab = findBy(SHOP_SCORE_LIST, &ShopDefine::ScoreTab::shopId, shop);
    // The distance from the start of the list is the tab's index: the third entry gives 2.
    return tab ? static_cast<int>(tab - SHOP_SCORE_LIST) : 0;
}

}  // namespace

void ShopScoreView::bindAllEvents() {
    onClick("btn_refresh", &ShopScoreView::refresh);
}

void ShopScoreView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::GuildJoinSuccess, &ShopScoreView::showLockedTabs);
    addGlobalEventHandler(Event::GuildQuitSuccess, &ShopScoreView::leaveGuild);
}

void ShopScoreView::setUp() {
    find<Picturebox>("btn_refresh.img_icon")->setPicture(GameDefine::getMoneyTypeIcon(MoneyType::TREASURE_INTEGRAL));
    showPrice(kUsualPrice);
}

void ShopScoreView::active(const ShopArgs& args) {
    _tabs->show({.titles = mapped(SHOP_SCORE_LIST, [](const ShopDefine::ScoreTab& tab) { return lang(tab.tabName); }),
                 .start = tabOf(args.shopId),
                 .accepts = whileAlive([this](int tab) { return accepts(tab); }),
                 .onChosen = whileAlive([this](int tab) { showShop(tab); })});
    showLockedTabs();
}

bool ShopScoreView::accepts(int tab) const {
    if (!isOpen(tab)) TipsController::get().showTips(kTabLocked);
    return isOpen(tab);
}

void ShopScoreView::showShop(int tab) {
    const ShopDefine::ScoreTab& shop = SHOP_SCORE_LIST[tab];
    find("wt_bottom")->setVisible(shop.shopId == SHOP_TYPE::Score_Shop_Lucky);
    // The label is shared, so a countdown left from the lucky shop would otherwise run on under
    // another tab.
    stopCountdown(find<Label>("lab_time"));
    // The tabs differ in money, so the page is given the new kind before it opens the shop.
    _goods->setMoney(shop.moneyType);
    _goods->open(shop.shopId);
}

SHOP_TYPE ShopScoreView::getShopId() const {
    const std::optional<int> tab = _tabs->getChosen();
    // As long as no tab is chosen, this gives the zero value of SHOP_TYPE.
    return tab ? SHOP_SCORE_LIST[*tab].shopId : SHOP_TYPE{};
}

void ShopScoreView::showLockedTabs() {
    for (int tab = 0; tab < _tabs->getCount(); ++tab) _tabs->getTab(tab)->setGray(!isOpen(tab));
}

void ShopScoreView::leaveGuild() {
    // On another tab the player stays, and only the tabs' look is updated. In the guild's own
    // shop, both the purchase dialog and the shop are closed.
    if (getShopId() != SHOP_TYPE::Score_Shop_Guild) return showLockedTabs();
    ShopController::get().closeShopBuyTipsView();
    ShopController::get().closeShopView();
}

void ShopScoreView::showRefresh(const SC_SHOP_INFO& shop) {
    // The wait ends before the shop is checked, so data of any shop frees the button; the price
    // and time are taken from the lucky shop only.
    _refreshing.end();
    if (shop.id != SHOP_TYPE::Score_Shop_Lucky) return;
    showPrice(shop.refresh_price);
    countToNewGoods(find<Label>("lab_time"), shop.left_time);
}

void ShopScoreView::showPrice(Amount price) {
    // refresh() compares the player's holdings with this value, so it has to match the price on
    // the button.
    _price = price;
    find<RichLabel>("btn_refresh.rlab_txt")->setText(lang(kRefreshFor, price));
}

void ShopScoreView::refresh() {
    if (!_refreshing.checkOver()) return;
    const int money = GameDefine::MoneyTypeIcon(MoneyType::TREASURE_INTEGRAL);
    // A player who cannot pay is sent to the sources before the wait begins, so the button is not
    // left waiting for a request that was not sent.
    if (Holdings::count(money) < _price) return openSourcesOf({money});
    (void)_refreshing.begin(find("btn_refresh"));
    ShopController::get().reqRefreshShop(SHOP_TYPE::Score_Shop_Lucky);
}
