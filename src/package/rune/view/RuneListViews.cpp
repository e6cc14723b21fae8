/*
 * Two list screens share one pattern: setItemsOrNotice fills the rows, showRuneRow draws each
 * rune, and a press on a row's button acts and closes the screen. The first passes the id of a bag
 * rune to RuneController for the hero and position in its arguments. The second gathers fusible
 * runes from line-up and bag and hands the pressed entry to the caller's callback.
 */
#include "package/rune/view/RuneListViews.h"

#include "core/mvc/ViewKit.h"
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/common/EmptyNotice.h"
#include "package/formation/FormationController.h"
#include "package/formation/model/FormationModel.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/props/PropsController.h"
#include "package/rune/RuneController.h"
#include "package/rune/model/RuneDefine.h"
#include "package/rune/view/RuneRows.h"
#include "platform/qx/StateContainer.h"

namespace {

constexpr TextId kNoFusibleRune{605264};
constexpr int kIdle = 0, kChosen = 1;

/// Those that the main line-up wears, then those in the bag.
std::vector<RuneAndWearer> findFusibleRunes() {
    std::vector<RuneAndWearer> runes;
    for (const Ref<HeroVo>& hero : FormationController::get().getModel().getHeroVoListByFormationType())
        for (const int slot : HeroDefine::kRuneSlots)
            if (const Ref<ItemVo> rune = hero->getRuneVoByPos(slot); rune && rune->getTID() == RuneDefine::RUNE_FUSE_ID)
                runes.push_back({rune, hero, slot});
    // These entries leave hero and slot at their defaults, which is how later code tells a bag
    // rune from a worn one.
    for (const Ref<ItemVo>& rune : BagController::get().getModel().getBagItemsByTID(RuneDefine::RUNE_FUSE_ID))
        runes.push_back({rune});
    return runes;
}

}  // namespace

void RuneChangeView::bindAllEvents() {
    onClick("btn_getmore", [] { PropsController::get().openProItemSourceView({.tid = RuneDefine::kCommonRune}); });
}

void RuneChangeView::active(const RuneChangeArgs& args) {
    ItemVos runes = BagController::get().getModel().getAllBagItemBySubType(ITEM_TYPE::SPECIAL, ITEM_SUB_TYPE::RUNE);
    // Quality is negated to put the highest first, and equal quality falls back to ascending
    // getSort(). A rune of quality 5 and sort 2 gives (-5, 2) and precedes one of quality 4 and
    // sort 1, (-4, 1).
    sortBy(runes, [](const Ref<ItemVo>& rune) { return std::pair(-rune->getQuality(), rune->getSort()); });
    setItemsOrNotice(
        *_runes, std::move(runes),
        [this, args](Widget& row, const Ref<ItemVo>& rune) {
            showRuneRow(row, {rune});
            // The arguments and the id are captured by value, since the press comes after active()
            // has returned and its reference may have ended.
            onClick(row.find("btn_putin"), [this, args, id = rune->getID()] {
                RuneController::get().CSSetHeroRune(args.id, args.pos, id);
                close();
            });
        },
        {}, ScrollPosition::Reset);
}

void RuneFuseSelectView::bindAllEvents() {
    onClick("btn_getmore", [] { PropsController::get().openProItemSourceView({.tid = RuneDefine::RUNE_FUSE_ID}); });
}

void RuneFuseSelectView::active(const RuneSelectArgs& args) {
    setItemsOrNotice(
        *_runes, findFusibleRunes(),
        [this, args](Widget& row, const RuneAndWearer& entry) {
            showRuneRow(row, entry);
            row.find<Label>("lab_hero")->setText(wearerLine(entry.heroVo));
            row.find<StateContainer>("sc1")->setState(entry.itemVo == args.selectItemVo.itemVo ? kChosen : kIdle);
            onClick(row.find("btn_select"), [this, args, entry] {
                // The callback gets the whole entry, so the caller learns the wearer and slot
                // along with the rune.
                args.callBack(entry);
                close();
            });
        },
        kNoFusibleRune, ScrollPosition::Reset);
}
