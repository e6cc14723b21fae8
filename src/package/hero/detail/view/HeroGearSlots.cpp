/*
 * Draws the hero's equipment, rune, totem and flag slots, answers taps on them, and runs the
 * button that puts on better pieces or takes them off. All slots lie in one list, so its order has
 * to match the places in HeroGearSlot. redraw() goes through the equipment first, because
 * refreshPutin() needs the two flags gathered there and leaves _putsOn for onPutin(). Apart from
 * the contents, the group brightens when a slot is tapped and dims again after a while.
 */
#include "package/hero/detail/view/HeroGearSlots.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/common/ButtonLook.h"
#include "package/equip/EquipController.h"
#include "package/hero/HeroCalculate.h"
#include "package/hero/detail/HeroDetailController.h"
#include "package/hero/detail/HeroDetailProtocol.h"
#include "package/hero/detail/view/HeroGearSlot.h"
#include "package/hero/detail/view/WornEquipTips.h"
#include "package/hero/model/vo/HeroEquipVo.h"
#include "package/props/model/vo/ItemVo.h"
#include "package/props/view/PropItem.h"
#include "package/tips/TipsController.h"
#include "platform/engine/Action.h"

using namespace HeroGearSlot;

namespace {

constexpr TextId kPutOnBest{12768}, kTakeAllOff{12769};
constexpr TextId kExclusiveLevel{925};
constexpr TextId kLeaderHasNoEquip{602238}, kLentByLeader{602239};

constexpr std::string_view kLockPicture = "common_90009.png", kLentPicture = "common_90120.png";
// The group's opacity, and the slots' scale, while it stands back and when it is touched.
constexpr double kDimOpacity = 127.5, kRestScale = 1, kBrightScale = 1.05;
constexpr double kBrightSeconds = 5, kFadeSeconds = 1, kShrinkSeconds = 0.3;
constexpr double kSlideFrom = 200, kSlideBeyond = 30, kSlideBack = 0.3;

/// The slots slide in from their own side.
Vec2 towardsMiddle(int index, double distance) {
    return {index % 2 == 0 ? distance : -distance, 0};
}

}  // namespace

void HeroGearSlots::setUp() {
    // The list must already hold four equipment slots and two rune slots, so that these two land
    // on kTotem and kFlag.
    _slots.push_back(find<StateContainer>("sc_totem"));
    _slots.push_back(find<StateContainer>("sc_flag"));
    onClick(_putin, [this] { onPutin(); });
    const auto onTap = [this](int index, auto tap) {
        onClick(_slots[static_cast<std::size_t>(index)], [this, tap] {
            // Whatever the tap goes on to do, the group brightens first.
            showEquipNode();
            tap();
        });
    };
    for (const int slot : HeroDefine::kEquipSlots) onTap(slot - 1, [this, slot] { onEquipTap(slot); });
    // Rune slots count from 1, so rune slot 1 is found at index 4.
    for (const int slot : HeroDefine::kRuneSlots) onTap(kFirstRune + slot - 1, [this, slot] { onRuneTap(slot); });
    onTap(kTotem, [this] { onTotemTap(); });
    onTap(kFlag, [this] { onFlagTap(); });
}

void HeroGearSlots::deactive() {
    for (const int slot : HeroDefine::kRuneSlots) removeRuneGlow(slot);
    // The next opening finds the group at rest.
    for (int index = 0; const Ref<StateContainer>& slot : _slots) {
        slot->stopAllActions();
        slot->setScale(kRestScale);
        // No places are known if the slide-in has never run; the slot then stays where it is.
        if (const Vec2* place = tryAt(_places, index++)) slot->setPosition(*place);
    }
    _group->stopAllActions();
    _group->setOpacity(kDimOpacity);
}

void HeroGearSlots::showInitEffect() {
    // Taken once, before anything moves. Reading the positions again during a slide would turn a
    // shifted spot into the slot's home.
    if (_places.empty()) _places = mapped(_slots, [](const Ref<StateContainer>& slot) { return slot->getPosition(); });
    for (int index = 0; const Ref<StateContainer>& slot : _slots) {
        const Vec2 place = _places[static_cast<std::size_t>(index)];
        // Slots with an odd index, and the totem and flag, take longer, so the two sides do not
        // arrive together.
        const double seconds = index >= kTotem || index % 2 != 0 ? 0.3 : 0.2;
        slot->stopActionByTag(kMoveAction);
        // An even slot at x 50 starts at -150, overshoots to 80 and settles at 50; an odd one
        // mirrors this with 250, 20 and 50.
        slot->setPosition(place - towardsMiddle(index, kSlideFrom));
        slot->runAction(act::sequence(act::moveTo(seconds, place + towardsMiddle(index, kSlideBeyond)),
                                      act::moveTo(kSlideBack, place)),
                        kMoveAction);
        ++index;
    }
    fadeLater();
}

void HeroGearSlots::showEquipNode() {
    const auto shrink = [] {
        return act::sequence(act::delay(kBrightSeconds), act::scaleTo(kShrinkSeconds, kRestScale));
    };
    for (const Ref<StateContainer>& slot : _slots) {
        // Only the scaling is stopped, so a slide under its own tag goes on. Without this the
        // shrink from an earlier tap would cut the new wait short.
        slot->stopActionByTag(kScaleAction);
        slot->setScale(kBrightScale);
        slot->runAction(shrink(), kScaleAction);
    }
    fadeLater();
}

void HeroGearSlots::fadeLater() {
    // Each call starts the wait over, so the group dims only after a full pause without taps.
    _group->stopAllActions();
    _group->setAlpha(1);
    _group->runAction(act::sequence(act::delay(kBrightSeconds), act::fadeTo(kFadeSeconds, kDimOpacity)));
}

void HeroGearSlots::redraw() {
    _group->setVisible(!shown().isTemplate);
    // refreshEquip() only ever adds to these, so they must be cleared or the last hero's result
    // would remain.
    _hasBetterEquip = _hasEquip = false;
    for (const int slot : HeroDefine::kEquipSlots) refreshEquip(slot);
    refreshPutin();
    for (const int slot : HeroDefine::kRuneSlots) refreshRune(slot);
    refreshTotem();
    refreshFlag();
}

// Returns 0 both without a leader and for a slot the leader leaves empty.
int HeroGearSlots::leaderEquip(int slot) const {
    return shown().leader ? shown().leader->getEquipTid(slot) : 0;
}

void HeroGearSlots::refreshEquip(int slot) {
    const Ref<StateContainer>& box = _slots[static_cast<std::size_t>(slot - 1)];
    const Ref<HeroEquipVo> equip = hero()->getEquip(slot);
    // A record alone is not a worn piece; it also needs an equipment id other than 0.
    const bool isWorn = equip && equip->getEquipId() != 0;
    const bool hasBetter = static_cast<bool>(HeroCalculate::hasBetterEquip(*hero(), slot));
    _hasBetterEquip |= hasBetter;
    _hasEquip |= isWorn;

    // A demo hero's slots are drawn empty and locked, even where a piece is worn.
    const bool isFilled = isWorn && !shown().isDemo();
    const bool hasDot = hasBetter && !shown().isDemo() && !shown().isSwornStage();
    box->setState(isFilled ? kWornEquip : kEmptyEquip);
    UIUtil::setRedDocVisible(box->find(isFilled ? "wt_has" : "wt_empty"), hasDot);
    if (isFilled) {
        PropItem::createItem(box->find("wt_item"), ItemCount{equip->getEquipId(), 1},
                             {.isShowTips = false, .fit = true});
        const int level = equip->getValidExclusiveLv();
        box->find("lab_exclusive")->setVisible(level > 0);
        box->find<Label>("lab_exclusive")->setText(lang(kExclusiveLevel, level));
        return;
    }
    // The lent picture needs a piece on the leader in this very slot; a sworn hero's other empty
    // slots show no lock.
    const bool isLent = !shown().isDemo() && shown().isSwornStage() && leaderEquip(slot) != 0;
    const auto lock = box->find("img_lock");
    lock->setPicture(isLent ? kLentPicture : kLockPicture);
    lock->setVisible(shown().isDemo() || isLent);
}

void HeroGearSlots::refreshPutin() {
    // One slot with something better is enough for the gold button. With pieces worn and nothing
    // better for any slot, it turns red and offers to take them off.
    const bool offersMore = _hasBetterEquip || !_hasEquip;
    _putsOn = _hasBetterEquip && !shown().isDemo() && !shown().isSwornStage();
    _putin->setVisible(!shown().isSwornStage());
    _putin->setText(lang(offersMore ? kPutOnBest : kTakeAllOff));
    setButtonLook(*_putin, offersMore ? ButtonLook::Gold : ButtonLook::Red);
    _putin->setEnabled(!shown().isDemo());
    _putin->setGray(shown().isDemo());
    UIUtil::setRedDocVisible(_putin, _putsOn);
}

void HeroGearSlots::onPutin() {
    if (!_putsOn) {
        // Only the slots that hold a piece are sent.
        const auto isWorn = [this](int slot) { return hero()->getEquipTid(slot) != 0; };
        return HeroDetailController::get().CSUnsetHeroEquip(hero()->getId(), filtered(HeroDefine::kEquipSlots, isWorn));
    }
    // Slots with nothing better are left out of the request and are not touched by it.
    std::vector<HeroEquipChoice> choices;
    for (const int slot : HeroDefine::kEquipSlots)
        if (const auto better = HeroCalculate::hasBetterEquip(*hero(), slot))
            choices.push_back({slot, better.best->getTID()});
    HeroDetailController::get().CSSetHeroEquip(hero()->getId(), choices);
}

void HeroGearSlots::onEquipTap(int slot) {
    // Goes by the drawn state rather than the hero's gear. A demo hero's slots are drawn empty, so
    // they fall through to the tip below instead of opening the worn piece.
    const bool isFilled = _slots[static_cast<std::size_t>(slot - 1)]->getState() == kWornEquip;
    if (isFilled) return openWornEquipTips(hero(), slot, shown().isSwornPreview);
    if (shown().isDemo()) return TipsController::get().showTips(kOnlyToLookAt);
    // On the sworn stage an empty slot cannot be filled here; the tip tells whether the leader has
    // nothing in it or lends the piece.
    if (shown().isSwornStage())
        return TipsController::get().showTips(leaderEquip(slot) == 0 ? kLeaderHasNoEquip : kLentByLeader);
    EquipController::get().openEquipChangeView(hero()->getId(), slot);
}
