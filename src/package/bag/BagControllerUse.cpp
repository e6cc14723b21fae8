/*
 * Carries out the use of a held item. Its row says whether it is used at once or elsewhere: the
 * first leads to a batch view, the skin rules or a request for one piece, the second to a link or,
 * after its activity, to cashing in. Uses that convert something ask the player before the request
 * is sent.
 */
#include "base/Log.h"
#include "core/GameMode.h"
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/fashion/FashionController.h"
#include "package/fashion/FashionTables.h"
#include "package/fashion/model/vo/SkillFashionVo.h"
#include "package/hero/Roster.h"
#include "package/link/LinkController.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kSkinHeroMissing{351};
constexpr TextId kAskToCashIn{56030};
constexpr TextId kAskToConvertSkin{606310};

void useWholeStack(const Ref<ItemVo>& item) {
    BagController::get().reqUscByID(item->getID(), item->getNum());
}

void askToUseWholeStack(const Ref<ItemVo>& item, std::string question) {
    // The number is read when the player agrees, not when the question opens.
    TipsController::get().openCustomTipsMessageView(std::move(question), detached([item] { useWholeStack(item); }));
}

void useAtOnce(const Ref<ItemVo>& item) {
    // The batch view comes first, so a stack of 5 that allows it opens the view, while a single
    // piece goes on to the tests below.
    if (item->isUseAll() && item->getNum() > 1)
        Game().UI.openUI(UI::BatchUseItemView, {item});
    else if (item->getSubType() == ITEM_SUB_TYPE::SkillFashion)
        BagController::get().useSkillFashionItem(item);
    else
        BagController::get().reqUscByID(item->getID(), 1);
}

/// Once its activity is over, an activity's item is cashed in; a paid one says for what.
void useElsewhere(const Ref<ItemVo>& item) {
    const bool isOver = BagController::get().getModel().itemExchangeIsEnd(item->getTID());
    if (isOver && item->getSubType() == ITEM_SUB_TYPE::ACTIVE) return useWholeStack(item);
    if (isOver && item->getSubType() == ITEM_SUB_TYPE::PAY) {
        const std::string& currency = ConfigManager::getItemConfig(item->getItemValue())->name;
        // The question names the total: 6 items with a second effect parameter of 20 give 120 of
        // the currency.
        return askToUseWholeStack(item, lang(kAskToCashIn, currency, item->getNum() * at(item->getEffectParam(), 1)));
    }
    // Reached while the activity runs, and also after its end for items of other subtypes.
    LinkController::get().openView({.linkId = item->getLinkID(), .item = item});
}

}  // namespace

void BagController::useBagItem(const Ref<ItemVo>& item) {
    // An item with any other value of ItemUse does nothing.
    if (item->getIsDirectUse() == ItemUse::AtOnce) useAtOnce(item);
    if (item->getIsDirectUse() == ItemUse::Elsewhere) useElsewhere(item);
}

void BagController::useSkillFashionItem(const Ref<ItemVo>& item) {
    // Without the hero nothing is sent, so the item is kept.
    if (!roster().hasHeroByTid(item->getItemValue())) return TipsController::get().showTips(kSkinHeroMissing);

    const FashionController& fashion = FashionController::get();
    const ConfigRow<SkillFashionCfg> skin = fashion.getSkillFashionIdByItemTid(item->getTID());
    if (!skin) return logError("no skill skin for the item {}", item->getTID());

    // A skin that would add nothing is converted, and the player is asked first.
    const Ref<SkillFashionVo> owned = fashion.getHaveSkillFashionByItemTid(item->getTID());
    // A row with time 0 takes the amount from the owned skin; otherwise an owned permanent skin
    // takes it from the first entry of the row's change. An owned skin that fits neither is used
    // without a question.
    if (owned && skin->time == 0)
        askToUseWholeStack(item, lang(kAskToConvertSkin, owned->getReturnNum()));
    else if (owned && owned->getIsForever())
        askToUseWholeStack(item, lang(kAskToConvertSkin, at(skin->change, 0).num));
    else
        useWholeStack(item);
}
