/*
 * Shows one VIP level at a time, with arrows to its neighbours, and sends the requests for its
 * gift, the monthly award and the visibility of the level. The level on show is kept in _level and
 * may differ from the player's own: active() starts at the player's level, and showLevel() moves
 * on from there. An update redraws the level on show, so it does not throw the player back while
 * he browses. The gift and the award share one request mark.
 */
#include "package/vip/view/VIPLevelView.h"

#include "core/mvc/ViewKit.h"
#include "package/common/AwardRow.h"
#include "package/common/CommonTexts.h"
#include "package/common/CostLine.h"
#include "package/common/DiamondQuestion.h"
#include "package/global/GameDefine.h"
#include "package/viewmaster/ViewMasterEvents.h"
#include "package/vip/VIPController.h"
#include "package/vip/VIPEvents.h"
#include "package/vip/VIPTables.h"
#include "package/vip/model/VIPModel.h"
#include "package/vip/view/VipBar.h"
#include "platform/qx/Checkbox.h"

namespace {

/// Each around a level.
constexpr TextId kLevel{938012}, kGiftOfLevel{938013};
constexpr TextId kBuy{11224}, kBought{938014};
/// Around the level and the price.
constexpr TextId kAskToBuy{938015};

VIPModel& vip() {
    return VIPController::get().getModel();
}

ItemCounts priceOf(const VIPCfg& row) {
    return {{GameDefine::MoneyTypeIcon(MoneyType::Diamond), row.price}};
}

}  // namespace

void VIPLevelView::bindAllEvents() {
    onClick("btn_previous", [this] { showLevel(_level - 1); });
    onClick("btn_next", [this] { showLevel(_level + 1); });
    onClick("btn_buy", &VIPLevelView::buyGift);
    onClick("btn_claim", [this] {
        if (_asking.begin(find("btn_claim"))) VIPController::get().reqGetMonthAward();
    });
    // This sends what the box shows, but redraw() sets the box from the model again, so the model
    // has the last word.
    onClick("cb_show", [this] { VIPController::get().reqSetVipShow(find<Checkbox>("cb_show")->isChecked()); });
}

void VIPLevelView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::CHARGE_VIP_UPDATE, [this] {
        _asking.end();
        redraw();
    });
}

void VIPLevelView::active() {
    _level = vip().getVipLv();
    // The flag has to be set before the event is fired, so that a dot worked out in answer to it
    // already takes the flag into account.
    vip().setHasShowVipRed();
    fireGlobalEvent(Event::UpdateDialogTabViewRed);
    redraw();
}

void VIPLevelView::redraw() {
    showVipBar(*find("wt_bar"));
    showLevel(_level);
    // The monthly award belongs to the player's own level, whichever level is on show. A level
    // without a row in the table gives an empty award, and showMonth() then shows a label instead.
    const auto own = ConfigManager::getVIPCfg(vip().getVipLv());
    showMonth(own ? own->month_award : ItemCounts{});
    setWidgetEnabled(find("btn_claim"), vip().canClaimMonthAward());
    find<Checkbox>("cb_show")->setChecked(vip().isVipShown());
}

void VIPLevelView::showMonth(const ItemCounts& award) {
    showAwards(find("pgv_month"), award);
    find("pgv_month")->setVisible(!award.empty());
    find("lab_noMonth")->setVisible(award.empty());
    find("wt_month")->restack();
}

void VIPLevelView::showLevel(int level) {
    const auto row = ConfigManager::getVIPCfg(level);
    // Returning before the assignment leaves the old level on show when a step leads out of the
    // table.
    if (!row) return;
    _level = level;
    find<Label>("lab_title")->setText(lang(kLevel, level));
    // An arrow is visible only if the table has a row on that side, so at the highest level the
    // one for the next level goes.
    find("btn_previous")->setVisible(static_cast<bool>(ConfigManager::getVIPCfg(level - 1)));
    find("btn_next")->setVisible(static_cast<bool>(ConfigManager::getVIPCfg(level + 1)));
    find<List>("pgv_privileges")->setItems(row->auth_list, [](Widget& line, const VIPPrivilegeCfg& privilege) {
        line.find<Label>("lab_text")->setText(lang(privilege.desc, privilege.getText()));
    });
    showGift();
}

void VIPLevelView::showGift() {
    // The row is used unchecked below because showLevel(), the one caller, has already found it.
    const auto row = ConfigManager::getVIPCfg(_level);
    const bool isBought = vip().hasBuyVipGift(_level);
    find<Label>("lab_gift")->setText(lang(kGiftOfLevel, _level));
    find<RichLabel>("rlab_price")->setText(costLine(priceOf(*row)));
    showAwards(find("pgv_gift"), row->gift, {.isGray = isBought});
    find<Button>("btn_buy")->setText(lang(isBought ? kBought : kBuy));
    // Gifts of lower levels stay on sale: a player at level 3 can buy those of levels 1 to 3 that
    // he has not bought yet, but not that of level 4.
    setWidgetEnabled(find("btn_buy"), !isBought && _level <= vip().getVipLv());
    UIUtil::setRedDocVisible(find("btn_buy"), vip().showVIPGiftVipLvRed(_level));
}

void VIPLevelView::buyGift() {
    const auto row = ConfigManager::getVIPCfg(_level);
    // The click is noted before the question opens, so the dot goes even if the player then
    // declines.
    vip().setHasClickVipReward(_level);
    UIUtil::setRedDocVisible(find("btn_buy"), false);
    // The level is captured by value, so that the request is for the gift the question named even
    // if _level has changed since.
    const auto request = [this, level = _level] {
        if (_asking.begin(find("btn_buy"))) VIPController::get().reqVipGiftBuy(level);
    };
    askForDiamonds(row->price, whileAlive(request),
                   {.question = lang(kAskToBuy, _level, costLine(priceOf(*row))), .countsFirst = true});
}
