/*
 * Shows award boxes in two forms, a still picture that breathes and glows and an animated chest,
 * and decides what a tap on them does. Both follow the state of the milestone and share `onTap`,
 * but a chest plays its opening before the claim is made. The click handlers keep a copy of the
 * milestone, so a box acts on what it was last given until it is shown again with newer data.
 * `_opening` ties taps, refreshes and the delayed claim of the chests together.
 */
#include "package/common/MilestoneBox.h"

#include "core/GameMode.h"
#include "package/common/Figures.h"
#include "package/common/LayeredEffects.h"
#include "package/tips/TipsController.h"
#include "platform/engine/Action.h"
#include "platform/qx/Picturebox.h"

namespace {

constexpr auto kGlow = "E51088_QM";
constexpr Vec2 kGlowOffset{-10, -20};
constexpr int kGlowOrder = 1000;
constexpr auto kChest = "wt_chest";
constexpr double kChestFoot = 0.3;
constexpr double kGlowAlpha = 0.45, kBreathScale = 1.2, kBreathSeconds = 1;

void showGlow(Widget& holder, bool isShown, double scale) {
    // A glow that still has its animation is left alone, so refreshing a claimable box does not
    // start it over.
    const Ref<Widget> former = holder.getChild("wt_glow");
    // In a row that is filled anew it has lost its animation.
    if (former && isShown && !former->getChildren().empty()) return;
    if (former) former->destroy();
    if (!isShown) return;
    const Ref<Widget> glow = holder.createChild("wt_glow");
    glow->setZOrder(kGlowOrder);
    glow->setAlpha(kGlowAlpha);
    // In a holder of 100 by 80 the glow lies at 40, 20.
    glow->setPosition(Vec2(holder.getWidth() / 2, holder.getHeight() / 2) + kGlowOffset);
    addSpineToNode(*glow, kGlow, {.scale = scale});
}

void onTap(const Milestone& milestone) {
    if (milestone.state == ITEM_AWARD_STATE::CanGet) return milestone.onClaim();
    // The notice is checked before `onLook`, so a claimed box that has both shows only the toast.
    if (milestone.state == ITEM_AWARD_STATE::Got && milestone.claimedNotice)
        return TipsController::get().showTips(milestone.claimedNotice);
    if (milestone.onLook) return milestone.onLook();
    TipsController::get().openAwardPreview(milestone.awards);
}

}  // namespace

void showMilestoneBox(const Ref<Widget>& holder, const Milestone& milestone) {
    const bool isClaimable = milestone.state == ITEM_AWARD_STATE::CanGet;
    const auto box = holder->getOrCreateChild<Picturebox>("img_box");
    box->setPicture(milestone.state == ITEM_AWARD_STATE::Got ? milestone.look.open : milestone.look.closed);
    box->setPosition(holder->getWidth() / 2, holder->getHeight() / 2);
    // The picture is kept between calls. A breath may have been caught anywhere between 1 and 1.2,
    // so it is stopped and the scale set back before the next can begin.
    box->stopAllActions();
    box->setScale(1);
    if (isClaimable)
        box->runAction(act::repeatForever(
            act::sequence(act::scaleTo(kBreathSeconds, kBreathScale), act::scaleTo(kBreathSeconds, 1))));
    showGlow(*holder, isClaimable, milestone.look.glowScale);
    holder->setClickHandler(detached([milestone] { onTap(milestone); }));
}

bool AwardChests::ignoresTap(const Widget& holder, bool isClaim) const {
    // Under `AllClaims` an opening chest blocks claims on the others, while a tap that only looks
    // at another chest still goes through.
    const bool concernsAll = _lock == Lock::AllChests || (_lock == Lock::AllClaims && isClaim);
    return concernsAll ? !_opening.empty() : _opening.contains(&holder);
}

void AwardChests::show(const Ref<Widget>& holder, const std::string& animation, const Milestone& milestone) {
    using Action = SpineAnimationRo::ActionName;
    // Rebuilding the chest now would cut its opening short. Once the state is `Got`, the refresh
    // goes through even during the opening.
    if (milestone.state == ITEM_AWARD_STATE::CanGet && _opening.contains(&*holder)) return;
    if (const Ref<Widget> former = holder->getChild(kChest)) former->destroy();
    const Ref<Widget> place = holder->createChild(kChest);
    place->setPosition(holder->getWidth() / 2, holder->getHeight() * kChestFoot);
    const BoxAnim chest = createBoxAnim(animation, place);
    chest.glow->setZOrder(-1);
    const bool isClaimable = milestone.state == ITEM_AWARD_STATE::CanGet;
    const bool isOpen = milestone.state == ITEM_AWARD_STATE::Got;
    // For `AgainGet` no move is chosen, and the chest stays as `createBoxAnim` made it.
    if (milestone.state != ITEM_AWARD_STATE::AgainGet)
        chest.box->playCustom(isClaimable ? _moves.claimable : isOpen ? _moves.open : _moves.shut);
    if (isClaimable) chest.glow->playCustom(Action::action);

    holder->setClickHandler(whileAlive([this, &holder = *holder, chest, milestone] {
        const bool isClaim = milestone.state == ITEM_AWARD_STATE::CanGet;
        if (ignoresTap(holder, isClaim)) return;
        if (!isClaim) return onTap(milestone);
        // While the entry stands, further taps on this chest are ignored, so one opening does not
        // lead to two claims.
        _opening.insert(&holder);
        chest.box->playCustom(_moves.opening, {.loop = false});
        chest.glow->playCustom(Action::action_2, {.loop = false});
        // A claim is made even if the screen closes meanwhile.
        Game().Timer.delayCallback(kOpeningSeconds, bind([this, &holder, milestone] {
                                       // The entry goes before the claim is made, or `show` would
                                       // turn away a refresh that the claim itself causes while
                                       // the chest is still claimable.
                                       _opening.erase(&holder);
                                       milestone.onClaim();
                                   }));
    }));
}

std::string getPairedChest(std::size_t index) {
    // Index 3 still gets the middle chest; 4 and all after it get the best.
    return index < 2 ? "E51085_QM" : index < 4 ? "E51086_QM" : "E51087_QM";
}

std::string getRisingChest(std::size_t index) {
    // Indices 1 and 2 get the middle chest; 3 and all after it get the best.
    return index == 0 ? "E51085_QM" : index < 3 ? "E51086_QM" : "E51087_QM";
}
