/*
 * Lists what a gift may hold, as one flat list or split over tabs, and in the bag runs the
 * caller's callback when the use button is tapped. The gift's config decides between the two
 * forms, and both end in showChoices, which refills the same list from the top. In hero preview,
 * an icon that stands for a hero leads on to that hero's view.
 */
#include "package/bag/view/GiftBagTipsView.h"

#include "core/mvc/ViewKit.h"
#include "package/activity/recharge/ActivityRechargeScreens.h"
#include "package/bag/model/GiftChoices.h"
#include "package/bag/view/BagItemHeader.h"
#include "package/common/TabStrip.h"
#include "package/hero/HeroController.h"
#include "package/hero/detail/HeroDetailScreens.h"
#include "package/hero/model/vo/HeroDemoVo.h"
#include "package/props/PropsController.h"
#include "package/props/view/PropItem.h"

namespace {

constexpr int kPreviewStar = 10;

}  // namespace

void GiftBagTipsView::bindAllEvents() {
    onClick("btn_use", [this] {
        _callback();
        close();
    });
}

void GiftBagTipsView::active(const GiftBagTipsArgs& args) {
    _type = args.type;
    _callback = args.callback;
    showBagItemHeader(*find("wt_header"), args.itemVo);

    const auto gift = ConfigManager::getGiftCfg(args.itemVo->getItemValue());
    const bool hasPages = gift && GiftChoices::hasPages(*gift);
    _tabs->setVisible(hasPages);
    find("btn_use")->setVisible(_type == GiftTipsType::FromBag);
    find("wt_form")->restack(Fit::Self);

    // A missing gift row gives an empty list, and a gift without pages is listed here. One with
    // pages starts empty, as its tab callback does the filling.
    showChoices(gift && !hasPages ? GiftChoices::getListed(*gift) : std::vector<GiftChoiceCfg>{});
    if (!hasPages) return;
    const auto pages = GiftChoices::getPages(*gift);
    // The pages are captured by copy, because the local list is gone by the time the player taps a
    // tab.
    showTabs(_tabs, mapped(pages, &GiftPage::tabName),
             whileAlive([this, pages](int index) { showChoices(pages[index].choices); }));
}

void GiftBagTipsView::showChoices(const std::vector<GiftChoiceCfg>& choices) {
    const auto fill = [this](Widget& row, const GiftChoiceCfg& choice) { fillChoice(row, choice); };
    find<List>("pgv_items")->setItems(choices, fill, ScrollPosition::Reset);
}

void GiftBagTipsView::fillChoice(Widget& row, const GiftChoiceCfg& choice) {
    const auto item = PropsController::createBaseItemVo({choice.tid, choice.num});
    PropItemOptions look{.isShowNum = false, .scale = 0.9};
    // The options are replaced as a whole, not adjusted: a hero's icon gets scale 0.8 instead of
    // 0.9 and no longer has isShowNum turned off. A choice whose hero_id is 0 keeps the plain
    // look.
    if (const int heroTid = choice.hero_id; _type == GiftTipsType::HeroPreview && heroTid != 0)
        look = {.onTap = whileAlive([this, heroTid] { previewHero(heroTid); }), .scale = 0.8};

    PropItem icon = PropItem::createItem(row.find("wt_icon"), item, look);
    if (item->isFuShiType()) icon.updateBagLvShow();
    row.find<Label>("lab_name")->setText(item->getName());
    row.find<Label>("lab_num")->setText(fmt::format("×{}", choice.num));
}

void GiftBagTipsView::previewHero(int heroTid) {
    // This hero is made only to supply the id and the star, 10, with which the hero view is
    // opened.
    const auto hero = make<HeroDemoVo>(heroTid, kPreviewStar);
    if (Game().UI.getIsOpenUI(UI::ActivityFirstChargeView)) Game().UI.setNotesUIName(UI::ActivityFirstChargeView);
    close();
    HeroController::get().openHeroView({.id = hero->getId(), .tid = heroTid, .star = hero->getStar()});
}
