/*
 * Decides which tip opens when a held item is clicked. The item's type chooses the tip, and props
 * are divided further by their kind. Most prop tips get a callback that leads to useBagItem, so
 * the tip only offers the use and the rules for it stay in one place. Tips of other types are told
 * that the item lies in the bag, where they have an option for it.
 */
#include "base/Ranges.h"
#include "core/GameMode.h"
#include "package/artifact/ArtifactController.h"
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/common/CommonTexts.h"
#include "package/dragon/DragonController.h"
#include "package/equip/EquipController.h"
#include "package/fashion/FashionController.h"
#include "package/forge/ForgeController.h"
#include "package/hero/HeroController.h"
#include "package/hero/stone/HeroStoneScreens.h"
#include "package/props/GiftTables.h"
#include "package/rune/RuneController.h"
#include "package/tips/TipsController.h"
#include "package/tips/TipsScreens.h"

namespace {

constexpr TextId kGoToHeroes{12783};

void openEquipTips(const Ref<ItemVo>& item) {
    EquipController::get().openEquipTips({
        .tid = item->getTID(),
        .btnLabel1 = lang(CommonText::kSell),
        .btnCallback1 = detached([item] { Game().UI.openUI(UI::TipsSellItemView, {item}); }),
        .btnLabel2 = lang(kGoToHeroes),
        .btnCallback2 = detached([] { HeroController::get().openHeroBagView(); }),
    });
}

void openChooseBoxTips(const Ref<ItemVo>& box, const Callback<>& use) {
    // The item's value is the key of its gift row; without such a row no tip opens at all.
    const auto gift = ConfigManager::getGiftCfg(box->getItemValue());
    if (!gift) return;
    // A special gift gets a view that is given the box itself, while the ordinary tip knows only
    // its tid.
    if (gift->is_special_tips) return BagController::get().openGiftBagTipsView(GiftTipsType::FromBag, box, use);
    TipsController::get().openItemTips(box->getTID(), {.isShowBtn = true, .callback = use});
}

void openPropTips(const Ref<ItemVo>& item) {
    // Shared by the branches below. What using means is decided in useBagItem when the button is
    // pressed, not here.
    const Callback<> use = detached([item] { BagController::get().useBagItem(item); });
    // The first matching kind wins, so a narrower kind has to be tested before the general tip at
    // the end.
    if (item->isFashionType())
        FashionController::get().openFashionTipsView({.tid = item->getTID(), .isShowBtn = true, .callBack = use});
    else if (item->isArtifactMagicType())
        ArtifactController::get().onOpenArtifactMagicTipsView(item->getItemValue(), true, use);
    else if (item->isChooseBoxType())
        openChooseBoxTips(item, use);
    else if (item->isFushiOptionalAttr())
        BagController::get().openFushiOptionalAttrView(item, FushiOptionalMode::FromBag);
    else
        TipsController::get().openItemTips(item->getTID(), {.isShowBtn = true, .callback = use, .itemVo = item});
}

}  // namespace

void BagController::clickedBagItem(const Ref<ItemVo>& item) {
    // Refers to the id of the item, which the caller keeps alive throughout this call.
    const ItemId& id = item->getID();
    const int tid = item->getTID();
    switch (item->getType()) {
        case ITEM_TYPE::EQUIP: return openEquipTips(item);
        case ITEM_TYPE::PROP: return openPropTips(item);
        case ITEM_TYPE::CHIP: return TipsController::get().openHeroFragmentView(id);
        case ITEM_TYPE::SPECIAL:
            return RuneController::get().openRuneTips({.id = id, .btnType = RuneTipsButtons::InBag});
        case ITEM_TYPE::EQUIP_UP:
            return EquipController::get().openHolyEquipTips({.id = id, .tid = tid, .source = HolyEquipSource::Bag});
        case ITEM_TYPE::DRAGON_BALL:
            return DragonController::get().openDragonBallTipsView(
                {.tid = tid, .source = DragonBallSource::Bag, .itemId = id});
        case ITEM_TYPE::VICE_HERO:
            // Chips share the type of whole vice heroes, so they have to be sorted out first.
            if (item->isViceChip()) return TipsController::get().openViceFragmentView(id);
            return TipsController::get().openViceView(item, true);
        case ITEM_TYPE::Exclusive_Equip:
            return ForgeController::get().openGemTipsView({.id = id, .btnType = GemTipsButtons::InBag, .tid = tid});
        case ITEM_TYPE::FuShi:
            // The best attributes are looked up by the id of this one stone; a stone that isn't in
            // the list gets an empty default.
            return HeroController::get().openStoneTipsView(
                {.itemVo = item,
                 .isInBag = true,
                 .bestAttrIdList = getOr(getModel().getSortFushiList().bestTypes, id)});
        case ITEM_TYPE::Flag: return HeroController::get().openFlagTipsView(item, true);
        // A type without a case opens nothing, so a new item type needs a line here before its
        // items react to a click.
        default: return;
    }
}
