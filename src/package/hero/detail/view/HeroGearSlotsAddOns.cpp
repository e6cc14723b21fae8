/*
 * Draws the rune, totem and flag slots and answers taps on them. A refresh settles on one state
 * for its slot, locked, empty or worn, and stores it in the slot's StateContainer; the tap handler
 * reads that state back, so a slot has to be refreshed before a tap on it means anything. On the
 * sworn stage the totem is looked up by the leader's id, while runes and the flag are read from
 * hero() and the leader is consulted for a mark and for the tips. There the red dots stay off, and
 * a tap on an empty slot gives a tip instead of opening a list.
 */
#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/hero/AddOnGates.h"
#include "package/hero/HeroCalculate.h"
#include "package/hero/HeroController.h"
#include "package/hero/HeroRedDots.h"
#include "package/hero/companion/HeroCompanionController.h"
#include "package/hero/companion/model/HeroCompanionModel.h"
#include "package/hero/companion/model/vo/FlagVo.h"
#include "package/hero/companion/model/vo/TotemVo.h"
#include "package/hero/detail/view/HeroGearSlot.h"
#include "package/hero/detail/view/HeroGearSlots.h"
#include "package/hero/model/vo/HeroRuneVo.h"
#include "package/rune/RuneController.h"
#include "package/swornhall/SwornHallController.h"
#include "package/swornhall/model/SwornHallModel.h"
#include "package/tips/TipsController.h"

using namespace HeroGearSlot;

namespace {

// Indexed by slot - 1, and used twice: as the text on a locked slot and as the tip when it is
// tapped.
constexpr TextId kRuneLocks[]{TextId{12760}, TextId{12762}};
constexpr TextId kLeaderHasNoRune{602236}, kRuneLent{602237};
constexpr int kRuneLevel = 100, kRuneStar = 7;
constexpr const char* kRuneGlow = "E25104_QM";

constexpr TextId kTotemLevel{53119}, kTotemLocked{540101}, kTotemOfLeader{602266};
// The totem's step is added to this to get the picture number: step 2 gives 1009, so
// common_1009.png.
constexpr int kTotemFrame = 1007;

constexpr TextId kFlagLocked{540209}, kFlagLent{602276}, kLeaderHasNoFlag{602267};
// The flag's colour is added to this in the same way as the totem's step.
constexpr int kFlagFrame = 1005;

struct RuneSlotState {
    bool isShown = false, isOpen = false;
};

/// The first slot opens at a level, the second at a star. One that the hero can never open is not shown.
RuneSlotState getRuneSlotState(const HeroVo& hero, int slot) {
    // Shown asks what the hero can reach, open asks what it has reached. With a maximum star of 7
    // and 6 stars now, the second slot is shown but locked; with a maximum of 6 it is not shown at
    // all.
    if (slot == 2) return {hero.getMaxStar() >= kRuneStar, hero.getStar() >= kRuneStar};
    // The same split for the first slot: the level cap at the hero's maximum star decides whether
    // it is shown, the present level whether it is open. Level 99 is still locked, level 100 is
    // open.
    return {HeroCalculate::calMaxLevelByStarAndStep(hero.getMaxStar()) >= kRuneLevel, hero.getLevel() >= kRuneLevel};
}

std::string frameOf(int number) {
    return fmt::format("common_{}.png", number);
}

// On the sworn stage the totem belongs to the leader's id, not to the hero on display. Drawing and
// tapping both go through here, so they agree on whose totem it is.
Ref<TotemVo> getShownTotem(const ShownHero& shown) {
    const HeroId& wearer = shown.isSwornStage() ? shown.leaderId : shown.hero->getId();
    return HeroCompanionController::get().getModel().getHeroTotem(wearer);
}

}  // namespace

// Slots count from 1 within the runes, so slot 1 is the box at kFirstRune and slot 2 the one after
// it.
void HeroGearSlots::refreshRune(int slot) {
    const Ref<StateContainer>& box = _slots[static_cast<std::size_t>(kFirstRune + slot - 1)];
    const auto [isShown, isOpen] = getRuneSlotState(*hero(), slot);
    const Ref<ItemVo> rune = hero()->getRuneVoByPos(slot);
    // A demo hero's slots count as locked whatever its star and level are. They stay visible even
    // where isShown is false, and carry no lock text, since there is no condition to meet.
    const bool isLocked = shown().isDemo() || !isOpen;
    // Locked wins over worn, so a rune in a slot that is not open is not drawn. Worn is chosen
    // only when there is a rune, and the code further down relies on that.
    const int state = isLocked ? kLocked : rune ? kWorn : kEmpty;
    box->setVisible(shown().isDemo() || isShown);
    box->setState(state);

    const auto lockText = box->find<Label>("lab_lock");
    lockText->setText(lang(kRuneLocks[slot - 1]));
    lockText->setVisible(!shown().isDemo());

    const bool hasRune =
        !BagController::get().getModel().getAllBagItemBySubType(ITEM_TYPE::SPECIAL, ITEM_SUB_TYPE::RUNE).empty();
    // The dot needs an empty slot and at least one rune in the bag; it does not compare runes, so
    // a worn slot gets none.
    UIUtil::setRedDocVisible(box->find("wt_empty"), state == kEmpty && !shown().isSwornStage() && hasRune);
    box->find("img_sworn")
        ->setVisible(shown().isSwornStage() && shown().leader && shown().leader->getRuneVoByPos(slot));

    // Refreshes repeat, so the glow is looked up before it is added, or copies would pile up. When
    // the slot stops being worn or its rune is below orange, the glow is taken away again.
    const auto glow = box->find("wt_glow");
    const bool glows = state == kWorn && rune->getColor() >= ITEM_COLOR_TYPE::ORANGE;
    if (!glows)
        removeRuneGlow(slot);
    else if (!Game().UIEffect.findSpine(*glow, kRuneGlow))
        Game().UIEffect.addSpineRo(*glow, kRuneGlow, {.loop = true});
    // From here on rune is not null; an empty or locked slot must leave before it is dereferenced.
    if (state != kWorn) return;
    box->find("img_bg")->setPicture(ITEM_COLOR_IMG_NAME[rune->getColor()]);
    box->find("img_icon")->setPicture(rune->getIconPath());
}

void HeroGearSlots::removeRuneGlow(int slot) {
    Game().UIEffect.removeSpine(*_slots[static_cast<std::size_t>(kFirstRune + slot - 1)]->find("wt_glow"), kRuneGlow);
}

// Decides by the state last drawn. Locked tells the condition, or that a demo is only to look at;
// empty opens the rune list, or on the sworn stage tells which of the two reasons applies; worn
// opens the rune's tips.
void HeroGearSlots::onRuneTap(int slot) {
    const int state = _slots[static_cast<std::size_t>(kFirstRune + slot - 1)]->getState();
    if (state == kLocked)
        return TipsController::get().showTips(shown().isDemo() ? kOnlyToLookAt : kRuneLocks[slot - 1]);
    if (state == kEmpty) {
        if (!shown().isSwornStage()) return RuneController::get().openRuneChangeView(hero()->getId(), slot);
        const bool isLent = shown().leader && shown().leader->getRuneVoByPos(slot);
        return TipsController::get().showTips(isLent ? kRuneLent : kLeaderHasNoRune);
    }

    Ref<ItemVo> rune = hero()->getRuneVoByPos(slot);
    const bool isPreview = shown().isSwornPreview;
    // In a preview the sworn hall may know a rune for this leader, sworn position and slot. It
    // takes precedence, and without one the hero's own rune stays.
    const SwornHallModel& hall = SwornHallController::get().getModel();
    if (const auto lent = isPreview ? hall.getRuneInfoByLeaderId(shown().leaderId, shown().swornPos, slot) : nullptr)
        rune = lent;
    // The state dates from the last refresh but the rune is fetched now, so it can be null even
    // though the slot was drawn as worn.
    if (!rune) return;
    // The rune object is handed over only in a preview; otherwise runeVo is null and the id
    // together with the hero has to do.
    RuneController::get().openRuneTips({.id = rune->getID(),
                                        .vo = hero(),
                                        .btnType = RuneTipsButtons::Worn,
                                        .runeVo = isPreview ? rune : nullptr,
                                        .isSwornPreview = isPreview,
                                        .slot = slot});
}

void HeroGearSlots::refreshTotem() {
    const Ref<StateContainer>& box = _slots[kTotem];
    const auto [isShown, isUnlocked] = hero()->getTotemStateData();
    // A locked slot does not ask for a totem at all, so everything after the early return below
    // applies to an unlocked slot with a totem.
    const Ref<TotemVo> totem = isUnlocked ? getShownTotem(shown()) : nullptr;
    box->setVisible(isShown);
    box->setState(!isUnlocked ? kLocked : totem ? kWorn : kEmpty);
    // The dot asks for a slot that is shown, unlocked and empty, off the sworn stage, and for a
    // totem that can be equipped.
    const bool canWear = isShown && isUnlocked && !totem && !shown().isSwornStage() &&
                         HeroCompanionController::get().getModel().getCanEquipTotem();
    UIUtil::setRedDocVisible(box->find("wt_empty"), canWear);
    if (!totem) return;
    box->find("img_icon")->setPicture(totem->getIconPath());
    box->find("img_bg")->setPicture(frameOf(kTotemFrame + totem->getStep()));
    box->find<Label>("lab_lv")->setText(fmt::format("{}{}", totem->getLv(), lang(kTotemLevel)));
}

void HeroGearSlots::onTotemTap() {
    const int state = _slots[kTotem]->getState();
    const std::vector<int> stages = ConfigManager::getSystemParam(AddOnGates::kTotemStages);
    if (state == kLocked)
        return TipsController::get().showTips(kTotemLocked, ConfigManager::getSystemParam(AddOnGates::kTotemStar),
                                              atOr(stages, 1));
    HeroCompanionController& companions = HeroCompanionController::get();
    // Both are checked because the state is from the last refresh while the totem is read now. If
    // it has gone since, the tap goes on as for an empty slot.
    if (const Ref<TotemVo> totem = getShownTotem(shown()); state == kWorn && totem)
        return companions.openTotemDetailView(totem, shown().isSwornStage());
    if (shown().isSwornStage()) return TipsController::get().showTips(kTotemOfLeader);
    companions.openTotemListView(hero());
}

void HeroGearSlots::refreshFlag() {
    const Ref<StateContainer>& box = _slots[kFlag];
    const auto [isShown, isUnlocked] = hero()->getFlagStateData();
    // Unlike the totem, the flag is read from hero() on the sworn stage too; the leader's flag
    // just switches the img_sworn mark.
    const Ref<ItemVo>& flag = hero()->getFlagItemVo();
    const bool isFree = isShown && isUnlocked && !shown().isSwornStage();
    box->setVisible(isShown);
    box->setState(!isUnlocked ? kLocked : flag ? kWorn : kEmpty);
    box->find("img_sworn")->setVisible(shown().isSwornStage() && shown().leader && shown().leader->getFlagItemVo());
    // Two dots with separate meanings: wt_empty says that a flag can be put on, wt_putin that the
    // flag can be levelled up.
    UIUtil::setRedDocVisible(box->find("wt_empty"), isFree && !flag && HeroRedDots::getCanEquipFlag(*hero()));
    UIUtil::setRedDocVisible(box->find("wt_putin"), isFree && HeroRedDots::getEquipFlagCanLvup(*hero()));
    if (!flag) return;
    box->find("img_icon")->setPicture(flag->getIconPath());
    box->find("img_bg")->setPicture(frameOf(kFlagFrame + flag->getColor()));
    // The flag item can be there without a FlagVo; the label is then blanked, so no level from an
    // earlier hero remains.
    box->find<Label>("lab_lv")->setText(hero()->getFlagVo() ? fmt::format("+{}", hero()->getFlagLv()) : "");
}

void HeroGearSlots::onFlagTap() {
    const int state = _slots[kFlag]->getState();
    if (state == kLocked)
        return TipsController::get().showTips(kFlagLocked, ConfigManager::getSystemParam(AddOnGates::kFlagStar));
    // A worn flag opens its tips in either mode, with the sworn stage passed along. Past this
    // point the slot is empty: the flag list opens, or on the sworn stage a tip says whether the
    // leader has a flag.
    if (state == kWorn)
        return HeroController::get().openFlagTipsView(hero()->getFlagItemVo(), true, shown().isSwornStage());
    if (!shown().isSwornStage()) return HeroCompanionController::get().openFlagListView(hero()->getId());
    const bool isLent = shown().leader && shown().leader->getFlagItemVo();
    TipsController::get().showTips(isLent ? kFlagLent : kLeaderHasNoFlag);
}
