/*
 * Draws a list of goods and turns a tap on one into a purchase. The base page does the drawing,
 * the checks and the choice between money, diamonds and nothing; its two subclasses supply the
 * list, the request that takes a deal and, for the daily deals, a bundle. CHARGE_VIP_UPDATE ends
 * the pending request mark and redraws, so the rows follow the model and not the tap.
 */
#include "package/vip/view/VIPGoodsPages.h"

#include "core/mvc/ViewKit.h"
#include "package/common/AwardRow.h"
#include "package/common/CommonTexts.h"
#include "package/common/CostLine.h"
#include "package/common/DiamondQuestion.h"
#include "package/common/EmptyNotice.h"
#include "package/global/GameDefine.h"
#include "package/global/KingData.h"
#include "package/props/PropsController.h"
#include "package/tips/TipsController.h"
#include "package/vip/VIPController.h"
#include "package/vip/VIPEvents.h"
#include "package/vip/model/VIPModel.h"

namespace {

/// Around the amount.
constexpr TextId kPrice{938006};
constexpr TextId kFree{938020}, kSoldOut{937002};
/// Around the purchases made and the limit.
constexpr TextId kLimit{11212};
constexpr TextId kVipNeeded{11233}, kVipRefusal{11234};
/// Around the name and the price.
constexpr TextId kAskToBuy{938022};

VIPModel& vip() {
    return VIPController::get().getModel();
}

// A direct_id other than 0 marks goods that are paid for with money, so only what is neither free
// nor marked in this way costs diamonds.
bool isForDiamonds(const ChargeGiftVo& goods) {
    return !goods.isFree() && goods.direct_id == 0;
}

std::string diamondsOf(const ChargeGiftVo& goods) {
    return costLine({{GameDefine::MoneyTypeIcon(MoneyType::Diamond), goods.getDiamonds()}}, {.onDark = true});
}

std::string priceText(const ChargeGiftVo& goods) {
    // This test comes first, so that a free deal that has been taken reads as sold out and no
    // longer as free.
    if (goods.isSoldOut()) return lang(kSoldOut);
    if (goods.isFree()) return lang(kFree);
    return isForDiamonds(goods) ? diamondsOf(goods) : lang(kPrice, goods.rmb);
}

}  // namespace

void VIPGoodsPage::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::CHARGE_VIP_UPDATE, [this] {
        _asking.end();
        redraw();
    });
}

void VIPGoodsPage::redraw() {
    const auto list = find<List>("pgv_goods");
    list->setItems(getGoods(), [this](Widget& row, const ChargeGiftVo& goods) { fillRow(row, goods); });
    showEmptyNoticeSoon(*list);
    showBundle();
}

void VIPGoodsPage::fillRow(Widget& row, const ChargeGiftVo& goods) {
    // With a vip_limit of 3 and a player at level 2, the label names the level needed in place of
    // the purchase count. The button stays enabled, and buy() answers the tap with a notice.
    const bool lacksVip = goods.vip_limit > KingData::get().getVipLevel();
    row.find<Label>("lab_name")->setText(lang(goods.name));
    row.find<Label>("lab_desc")->setText(lang(goods.desc));
    row.find<Label>("lab_limit")
        ->setText(lacksVip ? lang(kVipNeeded, goods.vip_limit) : lang(kLimit, goods.times, goods.limits));
    showAwards(row.find("pgv_awards"), PropsController::createServerItemVos(goods.award_list),
               {.isGray = goods.isSoldOut()});
    row.find<RichLabel>("rlab_price")->setText(priceText(goods));
    setWidgetEnabled(row.find("btn_buy"), !goods.isSoldOut());
    // The handler keeps its own copy, because it runs long after this call, when the reference may
    // have ended.
    onClick(row.find("btn_buy"), [this, goods] { buy(goods); });
}

void VIPGoodsPage::showBundle() {
    const ChargeGiftVo* bundle = getBundle();
    find("wt_bundle")->setVisible(bundle != nullptr);
    // Restacking comes before the early return, so that the layout follows the bundle both when it
    // appears and when it goes.
    find("wt_page")->restack();
    if (!bundle) return;
    find<Label>("lab_bundle")->setText(lang(bundle->desc));
    find<Button>("btn_bundle")->setText(priceText(*bundle));
    setWidgetEnabled(find("btn_bundle"), !bundle->isSoldOut());
    // The bundle is copied, since the pointer leads into the model, whose list may be replaced
    // before the tap.
    onClick("btn_bundle", [this, goods = *bundle] { buy(goods); });
}

void VIPGoodsPage::buy(const ChargeGiftVo& goods) {
    if (goods.vip_limit > KingData::get().getVipLevel())
        return TipsController::get().showTips(kVipRefusal, goods.vip_limit);
    // A purchase for money goes to the payment path without setting the request mark.
    if (goods.direct_id != 0) return VIPController::get().sendPayByPayIDItemType(goods.direct_id);

    const auto request = [this, goods] {
        // While begin() refuses, nothing is sent.
        if (_asking.begin()) take(goods);
    };
    if (goods.isFree()) return request();
    // The question may be answered after the page has closed, and the request uses this page,
    // hence whileAlive().
    askForDiamonds(goods.getDiamonds(), whileAlive(request),
                   {.question = lang(kAskToBuy, lang(goods.name), diamondsOf(goods)), .countsFirst = true});
}

std::vector<ChargeGiftVo> VIPDailyGiftView::getGoods() const {
    return vip().getDailyGiftList();
}

const ChargeGiftVo* VIPDailyGiftView::getBundle() const {
    return vip().getDailyGiftOnekeyBuy();
}

void VIPDailyGiftView::take(const ChargeGiftVo& /*goods*/) const {
    VIPController::get().reqDailyDealGet();
}

std::vector<ChargeGiftVo> VIPPrivilegeView::getGoods() const {
    return vip().getPrivilegeShopList();
}

void VIPPrivilegeView::take(const ChargeGiftVo& goods) const {
    VIPController::get().reqDiamondBuy(goods.id);
}
