/*
 * Shows a stack of chips and turns it into heroes or vices. The base class drives everything:
 * showStack loads the stack, and onCompound decides between a toast, an immediate request and the
 * quantity panel. The subclasses supply the numbers through getRecipe and send the request in
 * compound. The recipe is computed anew at each use from _itemInfo, so showStack must have
 * succeeded before getRecipe is called.
 */
#include "package/tips/view/TipsFragmentView.h"

#include "core/mvc/ViewKit.h"
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/guide/GuideController.h"
#include "package/hero/HeroController.h"
#include "package/hero/Roster.h"
#include "package/hero/detail/HeroDetailScreens.h"
#include "package/props/PropsController.h"
#include "package/tips/TipsController.h"
#include "platform/qx/StarBar.h"

namespace {

constexpr TextId kAboutHeroChips{12047}, kTooFewHeroChips{12048}, kAboutViceChips{613009}, kTooFewViceChips{613010};
constexpr TextId kNoRoomForMore{57}, kRosterFull{347}, kGoToRoster{348};
constexpr int kCompoundGuideStep = 4;

}  // namespace

void FragmentTipsBase::bindAllEvents() {
    onClick("btn_compound", &FragmentTipsBase::onCompound);
    onClick("btn_compoundBatch", [this] { compoundAndClose(_picker->getCount()); });
    onClick("btn_detail", [this] {
        // value() throws when there is no hero; showStack shows this button only for recipes that
        // have one.
        HeroController::get().openHeroView({.tid = getRecipe().heroTid.value(), .star = _itemInfo->getItemStar()});
        close();
    });
    onClick("btn_source", [this] {
        PropsController::get().openProItemSourceView({.tid = _itemInfo->getTID()});
        close();
    });
}

// The stack is looked up by id. On false, _itemInfo is null and the caller must stop there.
bool FragmentTipsBase::showStack(const ItemId& id) {
    _itemInfo = BagController::get().getModel().getBagItemVoById(id);
    if (!_itemInfo) {
        close();
        return false;
    }
    const Recipe recipe = getRecipe();
    showCard();
    find<Label>("lab_desc")->setText(lang(recipe.description));
    // The detail button and the source node exclude each other: chips that are sure to make one
    // hero lead to that hero, others to where they are found.
    find("btn_detail")->setVisible(recipe.heroTid.has_value());
    find("wt_sourceNode")->setVisible(!recipe.heroTid);
    showBatchPanel(false);
    return true;
}

void FragmentTipsBase::showCard() {
    const int quality = _itemInfo->getColor();
    find<Label>("lab_name")->setText(_itemInfo->getName());
    find<Label>("lab_name")->setTextColor(ColorUtil::parseStr(ITEM_COLOR_STR_TEXT[quality]));
    find("img_frame")->setPicture(ITEM_COLOR_IMG_NAME[quality]);
    find("img_icon")->setPicture(_itemInfo->getIconPath());
    find("img_camp")->setPicture(HeroDefine::CAMP_FLAG_PIC(CAMP{_itemInfo->getSubType()}));
    find<StarBar>("sb_star")->setValue(_itemInfo->getItemStar());
}

void FragmentTipsBase::showBatchPanel(bool isBatch) {
    find("wt_single")->setVisible(!isBatch);
    find("wt_batch")->setVisible(isBatch);
    // The background is fitted after the switch, because the two panels need not be equally high.
    find("img_bg")->restack(Fit::Self);
}

// With a count of 0 it shows a toast, with 1 it combines at once, and with 5 it opens the picker,
// starting at 5.
void FragmentTipsBase::onCompound() {
    const Recipe recipe = getRecipe();
    if (recipe.compoundNum < 1) return TipsController::get().showTips(recipe.tooFewChips);
    if (recipe.compoundNum == 1) return compoundAndClose(1);
    showBatchPanel(true);
    // What the chips yield and what the player has room for are passed separately, so that running
    // into the room can be explained with a toast. A recipe without room sets no cap.
    _picker->reset({.most = recipe.compoundNum,
                    .start = recipe.compoundNum,
                    .cap = recipe.room,
                    .onCapped = detached([] { TipsController::get().showTips(kNoRoomForMore); })});
}

void FragmentTipsBase::compoundAndClose(Amount count) {
    compound(count);
    close();
}

void TipsFragmentView::active(const FragmentTipsArgs& args) {
    if (showStack(args.id)) checkGuide();
}

FragmentTipsBase::Recipe TipsFragmentView::getRecipe() const {
    return {.description = kAboutHeroChips,
            .tooFewChips = kTooFewHeroChips,
            .compoundNum = ChipRules::getHeroCount(_itemInfo->getTID(), _itemInfo->getNum()),
            .room = roster().getUnoccupiedNum(),
            .heroTid = ChipRules::getOnlyHero(_itemInfo->getTID())};
}

// The room is tested here too, because a count of 1 comes straight from onCompound without passing
// the picker. With a full roster the player is offered the way there instead. compoundAndClose
// closes this tip right afterwards, so the dialog's callback is detached from it.
void TipsFragmentView::compound(Amount count) {
    if (count <= roster().getUnoccupiedNum()) return BagController::get().reqChipCompound(_itemInfo->getTID(), count);
    TipsController::get().openCustomTipsMessageView(
        lang(kRosterFull), detached([] { HeroController::get().openHeroBagView(); }), {.okLabel = lang(kGoToRoster)});
}

// Does nothing unless the bag guide stands at the compound step. The guide's tap then does what
// the button does, and afterwards saves the guide as finished and moves its step on.
void TipsFragmentView::checkGuide() {
    GuideController& guide = GuideController::get();
    if (!guide.isAtStep(GuideId::BagGuide, kCompoundGuideStep)) return;
    const Callback<> onTap = bind([this] {
        onCompound();
        GuideController::get().saveGuideFinish();
        GuideController::get().updateStepIndex();
    });
    const auto button = find("btn_compound");
    guide.pointAt(button, onTap);
}

FragmentTipsBase::Recipe TipsViceFragmentView::getRecipe() const {
    const int needed = _itemInfo->getViceFragmentNun();
    // 30 chips at 10 each make 3. A need of 0 or less gives 0, which avoids the division and ends
    // in the toast about too few chips.
    return {.description = kAboutViceChips,
            .tooFewChips = kTooFewViceChips,
            .compoundNum = needed > 0 ? _itemInfo->getNum() / needed : 0};
}

void TipsViceFragmentView::compound(Amount count) {
    BagController::get().reqViceCompound(_itemInfo->getTID(), count);
}
