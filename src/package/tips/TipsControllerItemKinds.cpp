/*
 * Picks the tip that fits an item template and opens it. openItemTips looks the template up and
 * switches on its type: equipment, dragon balls, gems and runes go to the controllers of their
 * features, while props are first offered to openPropTips, which looks at their sub type and use
 * type. Whatever no branch has taken ends in openPlainItemTips. The player's stack is optional
 * throughout, so a branch that needs one tests for it or builds a base item from the template's
 * id.
 */
#include "package/artifact/ArtifactController.h"
#include "package/bag/BagController.h"
#include "package/dragon/DragonController.h"
#include "package/equip/EquipController.h"
#include "package/fashion/FashionController.h"
#include "package/forge/ForgeController.h"
#include "package/props/PropsController.h"
#include "package/props/PropsDefine.h"
#include "package/props/PropsTables.h"
#include "package/props/model/vo/ItemVo.h"
#include "package/rune/RuneController.h"
#include "package/tips/TipsController.h"

namespace {

/// False for a prop that has no tip in another feature.
bool openPropTips(const ItemCfg& item, const ItemTipsOptions& options) {
    const Ref<ItemVo>& stack = options.itemVo;
    if (item.sub_type == ITEM_SUB_TYPE::Fashion) {
        FashionController::get().openFashionTipsView({item.id, options.isShowBtn, options.callback});
    } else if (item.sub_type == ITEM_SUB_TYPE::ArtifactMagic) {
        // This tip is built from the stack's own effect parameter, so without a stack nothing
        // opens. The prop still counts as handled, and no plain tip follows.
        if (stack)
            ArtifactController::get().onOpenArtifactMagicTipsView(atOr(stack->getEffectParam(), 0), options.isShowBtn,
                                                                  options.callback);
    } else if (item.use_type == ITEM_USE_TYPE::OPTION_ATTR_FUSHI) {
        // The view takes an item rather than a template id, hence the stand-alone item when the
        // player's stack is not given.
        BagController::get().openFushiOptionalAttrView(stack ? stack : PropsController::createBaseItemVo({item.id}),
                                                       FushiOptionalMode::Preview);
    } else if (item.sub_type == ITEM_SUB_TYPE::RuneFuseItem) {
        RuneController::get().openRuneFuseItemTipsView(stack ? stack : PropsController::createBaseItemVo({item.id}),
                                                       options.isShowBtn);
    } else {
        return false;
    }
    return true;
}

void openHolyEquipTips(int tid, const Ref<ItemVo>& stack) {
    if (!stack) return EquipController::get().openHolyEquipTips({.tid = tid});
    EquipController::get().openHolyEquipTips(
        {.id = stack->getID(), .tid = tid, .source = HolyEquipSource::Information, .itemVo = stack});
}

// A missing rune and one equal to a default RuneInfo both count as no data; such an item gets the
// plain tip.
bool hasRuneData(const Ref<ItemVo>& stack) {
    return stack && stack->getItemRune().value_or(RuneInfo{}) != RuneInfo{};
}

}  // namespace

void TipsController::openItemTips(int tid, const ItemTipsOptions& options) {
    const auto item = ConfigManager::getItemConfig(tid);
    if (!item) return;
    const Ref<ItemVo>& stack = options.itemVo;
    switch (static_cast<ITEM_TYPE>(item->type)) {
        case ITEM_TYPE::EQUIP: return EquipController::get().openEquipTips({.tid = tid});
        case ITEM_TYPE::EQUIP_UP: return openHolyEquipTips(tid, stack);
        case ITEM_TYPE::DRAGON_BALL: return DragonController::get().openDragonBallTipsView({.tid = tid});
        case ITEM_TYPE::Exclusive_Equip:
            // The return stands outside the condition: a gem without a stack opens nothing and
            // does not fall back to the plain tip.
            if (stack) ForgeController::get().openGemTipsView({.id = stack->getID(), .tid = stack->getTID()});
            return;
        case ITEM_TYPE::SPECIAL:
            if (hasRuneData(stack)) return RuneController::get().openRuneTips({.id = stack->getID(), .runeVo = stack});
            break;
        case ITEM_TYPE::PROP:
            if (openPropTips(*item, options)) return;
            if (item->sub_type == ITEM_SUB_TYPE::SkillFashion) return openSkillFashionTips(tid, options);
            break;
        default: break;
    }
    openPlainItemTips(tid, options);
}
