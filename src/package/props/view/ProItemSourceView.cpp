/*
 * Fills a dialog about one item with its name, description, held amount and a list of the places
 * it comes from, one row for each link id. The arguments are stored before the list is built,
 * because the rows read the number of purchases left from them. A row's button leads to go, which
 * returns to a screen that is already open, opens a purchase inside its activity, or closes the
 * dialogs and follows the link. One table of activity purchases serves both the naming of a row
 * and the tap on it.
 */
#include "package/props/view/ProItemSourceView.h"

#include "core/mvc/ViewKit.h"
#include "core/timer/TimerManager.h"
#include "core/utils/UIUtil.h"
#include "package/activity/board/ActivityBoardScreens.h"
#include "package/activity/recruit/ActivityRecruitScreens.h"
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/common/EmptyNotice.h"
#include "package/common/Holdings.h"
#include "package/dup/tower/DupTowerScreens.h"
#include "package/hero/exclusive/HeroExclusiveTables.h"
#include "package/link/LinkController.h"
#include "package/link/LinkTables.h"
#include "package/props/PropsController.h"
#include "package/props/view/PropItem.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kHeld{53223}, kEventPurchase{615623}, kNoSources{935001};

/// A purchase that is made on an activity's screen, and so only while that is open.
struct ActivityPurchase {
    int linkId;
    UIName screen;
    TextId refusal;
    /// Without the number of purchases left, its row has the general name.
    bool needsLeftNum;
};

constexpr ActivityPurchase kActivityPurchases[] = {
    {LinkId::RecordOfGeneralsBuyGoods, UI::ActivityRecordOfGeneralsView, TextId{615624}, false},
    {LinkId::WiseCounselViewBuyGoods, UI::ActivityWiseCounselView, TextId{616360}, true},
};

// Counts bag entries, each as one, rather than summing amounts. A gem without a config row is left
// out.
Amount countGems(std::optional<int> gemType) {
    const ItemVos gems = BagController::get().getModel().getBagItemListByTab(BAG_TAB_INDEX::ExclusiveEquip);
    return std::ranges::count_if(gems, [&](const Ref<ItemVo>& gem) {
        const auto row = ConfigManager::getGemEquipCfg(gem->getTID());
        return row && row->type == gemType;
    });
}

Amount countHeld(const ItemVo& item, std::optional<int> gemType) {
    switch (item.getType()) {
        case ITEM_TYPE::VIRTUAL:
        case ITEM_TYPE::PROP:
        case ITEM_TYPE::CHIP:
        case ITEM_TYPE::VICE_HERO: return Holdings::count(item.getTID());
        case ITEM_TYPE::SPECIAL:
            // Counts the whole tab, whichever special item the dialog is about.
            return std::ssize(BagController::get().getModel().getBagItemListByTab(BAG_TAB_INDEX::SPECIAL));
        case ITEM_TYPE::Exclusive_Equip: return countGems(gemType);
        default: return 0;
    }
}

// A link outside the purchase table has its plain name. A listed one needs its screen open, and
// where needsLeftNum is set also a number: with 3 left the name is formatted with 3, without a
// number it falls back to the general text.
std::string nameOfPlace(const JumpCfg& place, std::optional<Amount> leftNum) {
    const auto* purchase = findBy(kActivityPurchases, &ActivityPurchase::linkId, place.id);
    if (!purchase) return lang(place.name);
    if (!Game().UI.getIsOpenUI(purchase->screen) || (purchase->needsLeftNum && !leftNum)) return lang(kEventPurchase);
    return lang(place.name, leftNum.value_or(0));
}

}  // namespace

void ProItemSourceView::active(const ItemSourceArgs& args) {
    _args = args;
    openUIEffectAction(find("wt_node"), MIN_TO_MAX);
    const auto item = PropsController::createBaseItemVo({args.tid});

    find("lab_num")->setVisible(!item->isFuShiType());
    find<Label>("lab_num")->setText(lang(kHeld, countHeld(*item, args.subType)));
    find<Label>("lab_itemName")->setText(item->getName());
    find<Label>("lab_itemName")->setTextColor(TINT_ITEM_COLOR_TEXT[item->getColor()]);
    find<RichLabel>("rlab_des")->setText(UIUtil::setRichTextLeft(item->getDes()));
    PropItem::createItem(find("img_itemicon"), item, {.isShowTips = false, .isShowNum = false});
    find("wt_body")->restack();

    const auto fill = [this](Widget& row, int linkId) { fillPlace(row, linkId); };
    setItemsOrNotice(*find<List>("pgv1"), item->getGetSourceList(), fill, kNoSources, ScrollPosition::Reset);
}

// Sets text, visibility and handler on each call, so nothing from an earlier link stays in the
// row. An unknown link id leaves a blank name and no button.
void ProItemSourceView::fillPlace(Widget& row, int linkId) {
    const auto place = ConfigManager::getJumpCfg(linkId);
    row.find<Label>("lab_name")->setText(place ? nameOfPlace(*place, _args.leftNum) : "");
    row.find("btn_go")->setVisible(static_cast<bool>(place));
    onClick(row.find("btn_go"), [this, linkId] { go(linkId); });
}

void ProItemSourceView::go(int linkId) {
    UIManager& ui = Game().UI;
    // The tower screen is already open, so closing the star award and this dialog is enough to get
    // back to it.
    if (linkId == LinkId::HightTower && ui.getIsOpenUI(UI::HightTowerView)) {
        ui.closeUI(UI::HightTowerStarAward);
        return close();
    }
    if (const auto* purchase = findBy(kActivityPurchases, &ActivityPurchase::linkId, linkId)) {
        // Checked before anything closes: on refusal the tip appears and this dialog stays open.
        if (!ui.getIsOpenUI(purchase->screen)) return TipsController::get().showTips(purchase->refusal);
        LinkController::get().openView(linkId);
        return close();
    }
    ui.closeAllDialogOpenUI();
    // Opening waits a frame, after the dialogs have been told to close. The callback captures the
    // link id by value and not this view, which may be gone by then.
    TimerManager::get().delayToNextFrame(detached([linkId] { LinkController::get().openView(linkId); }));
}
