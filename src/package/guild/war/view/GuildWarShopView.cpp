/*
 * Draws the shop's level bar and goods, and decides which goods are listed, locked or sold.
 * `showGoods` hands the model's data to the goods page, whose callbacks lead back here to filter,
 * mark, buy and deal with a lack of money. One level from the shop's model governs both list and
 * purchase.
 */
#include "package/guild/war/view/GuildWarShopView.h"

#include "core/mvc/ViewKit.h"
#include "package/common/CommonTexts.h"
#include "package/common/HelpButton.h"
#include "package/common/Recharge.h"
#include "package/common/TabStrip.h"
#include "package/global/GlobalEvents.h"
#include "package/global/KingData.h"
#include "package/shop/ShopController.h"
#include "package/shop/ShopEvents.h"
#include "package/shop/ShopTables.h"
#include "package/shop/model/ShopModel.h"
#include "package/tips/TipsController.h"
#include "platform/qx/ProgressBar.h"

namespace {

constexpr TextId kHelp{605406}, kWeekly{605408}, kOnce{605409};
constexpr TextId kLevel{605405}, kTopLevel{605407}, kLevelNeeded{605404};
/// Goods show this many levels before they can be bought.
constexpr int kLevelsAhead = 1;

ShopModel& shops() {
    return ShopController::get().getModel();
}

}  // namespace

void GuildWarShopView::bindAllEvents() {
    bindHelpButton(find("btn_help"), kHelp);
}

void GuildWarShopView::addAllGlobalEventHandler() {
    // A purchase may have sold goods out, which then stand last.
    addGlobalEventHandler(Event::Shop_Buy_Succ, &GuildWarShopView::showGoods);
    // New experience may raise the level, which changes the list and the locks as well as the bar.
    addGlobalEventHandler(Event::GuildBattleShopExp, [this] {
        showLevel();
        showGoods();
        shops().setGuildWarShopRed(false);
    });
}

void GuildWarShopView::active() {
    shops().setGuildWarShopRed(false);
    showLevel();
    showTabs(find<List>("pgv_tabs"), {lang(kWeekly), lang(kOnce)}, whileAlive([this](int tab) {
                 // `arrange` reads the tab while the goods are shown, so it is set first.
                 _tab = Tab{tab};
                 showGoods();
                 _goods->rearrange();
             }));
}

void GuildWarShopView::showGoods() {
    const SC_SHOP_INFO* shop = shops().getShopData(SHOP_TYPE::GuildWarShop);
    shop ? _goods->show(*shop) : _goods->open(SHOP_TYPE::GuildWarShop);
}

void GuildWarShopView::showLevel() {
    const Amount exp = KingData::get().getGuildBattleShopExp();
    const int level = shops().getGuildWarShopLv();
    const auto rows = ConfigManager::getGuildBattleShopLvlCfg().rows();
    const bool isTop = level == std::ssize(rows);
    // The level is the index of the next target: at level 2 it is `rows[2]`. At the top, level 5
    // of 5 rows, the index is held at 4; an empty table gives 0.
    const Amount next = rows.empty() ? 0 : rows[std::min<std::size_t>(level, rows.size() - 1)].exp;
    find<ProgressBar>("pb_exp")->setProgress(static_cast<double>(std::min(exp, next)), static_cast<double>(next));
    find<Label>("lab_level")->setText(lang(kLevel, level));
    find<Label>("lab_exp")->setText(isTop ? lang(kTopLevel) : lang(CommonText::kFraction, exp, next));
}

void GuildWarShopView::arrange(ShopItemVos& goods) const {
    const int lastShown = shops().getGuildWarShopLv() + kLevelsAhead;
    std::erase_if(goods, [&](const ShopItemVo& offer) {
        // Goods without a limit of the tab's own kind drop out. At level 3, goods of level 4 stay
        // and those of level 5 go.
        const int limit = _tab == Tab::Weekly ? offer.limit_week : offer.limit;
        return limit <= 0 || offer.guild_battle_shop_lvl > lastShown;
    });
    // False sorts before true, so sold-out goods come last, and `sort` decides within each group.
    if (_tab == Tab::Once)
        sortBy(goods, [](const ShopItemVo& offer) { return std::pair(offer.getIsSellFinish(), offer.sort); });
}

void GuildWarShopView::markLocked(Widget& cell, const ShopItemVo& goods) {
    if (goods.guild_battle_shop_lvl > shops().getGuildWarShopLv())
        cell.find<RichLabel>("rlab_limit")
            ->setText(ColorUtil::getColorTxt(lang(kLevelNeeded, goods.guild_battle_shop_lvl), "#cf342b"));
}

void GuildWarShopView::buy(const ShopItemVo& goods) {
    // Sold-out goods go on to the page even when their level is too high; the level tip is for
    // goods still on sale.
    if (!goods.getIsSellFinish() && goods.guild_battle_shop_lvl > shops().getGuildWarShopLv())
        return TipsController::get().showTips(kLevelNeeded, goods.guild_battle_shop_lvl);
    _goods->buy(goods);
}

void GuildWarShopView::onShort(const ShopItemVo& goods) {
    if (goods.pay_type != MoneyType::Diamond) return openSourcesOf({goods.getPayTid()});
    askToRecharge(whileAlive([this] { close(); }));
}
