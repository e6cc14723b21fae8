/*
 * Points the tutorial's finger at widgets of the hero screen. checkGuide maps the running guide
 * and its step to one action, and is called when the opening effect ends and again after steps
 * that lead to another on this screen. The tap callbacks do the widget's real work and move the
 * step on, so the step index held by GuideController is the only state.
 */
#include "core/mvc/ViewKit.h"
#include "core/timer/TimerManager.h"
#include "package/guide/GuideController.h"
#include "package/hero/detail/view/HeroButtons.h"
#include "package/hero/detail/view/HeroGearSlots.h"
#include "package/hero/detail/view/HeroLevelPage.h"
#include "package/hero/detail/view/HeroView.h"

namespace {

using AddOn = HeroButtons::AddOn;

/// The guides that lead to one of the add-ons, by way of the button that unfolds them.
constexpr std::pair<GuideId, AddOn> kAddOnGuides[]{
    {GuideId::ExclusiveGuide, AddOn::Exclusive},       {GuideId::FashionGuide, AddOn::Fashion},
    {GuideId::EquipExclusiveGuide, AddOn::Treasure},   {GuideId::FormationGuide, AddOn::ZhenFa},
    {GuideId::SKillFashionGuide, AddOn::SkillFashion}, {GuideId::DestinyGuide, AddOn::Destiny},
};

GuideController& guide() {
    return GuideController::get();
}

}  // namespace

void HeroView::checkGuide() {
    const int step = guide().getCurStep();
    if (guide().isGuiding(GuideId::HeroGrowUp)) {
        if (step == 3 || step == 4) guideHeroGrowup();
        if (step == 5) guideEquipment();
    } else if (guide().isGuiding(GuideId::ToBeStronger)) {
        if (step == 4) guideToBeStronger();
        if (step == 5) guide().clickFightGuide();
    } else if (guide().isGuiding(GuideId::HolyEquipGuide)) {
        if (step == 3) guideTo(tab(Page::HolyEquip), [this] { choosePage(Page::HolyEquip); });
    } else if (guide().isGuiding(GuideId::ViceHeroGuide)) {
        if (step == 3) guideUnfoldBtn();
        if (step == 4) guideTo(_viceTab, [this] { openViceHeroView(); });
    } else {
        for (const auto& [id, addOn] : kAddOnGuides) {
            if (!guide().isGuiding(id)) continue;
            if (step == 3) guideUnfoldBtn();
            // The callback keeps its own copy of addOn, since the tap comes long after the loop
            // has ended.
            if (step == 4) guideTo(_buttons->getButton(addOn), [this, addOn = addOn] { _buttons->open(addOn); });
            return;
        }
    }
}

// Levels up before moving the step on, so checkGuide then acts on the new step, with the hero
// already changed.
void HeroView::guideHeroGrowup() {
    guide().pointAt(_levelPage->getUpLevelButton(), whileAlive([this] {
                        _levelPage->onUpLevel();
                        guide().updateStepIndex();
                        checkGuide();
                    }));
}

void HeroView::guideEquipment() {
    guide().pointAt(_gear->getPutinButton(), whileAlive([this] {
                        _gear->onPutin();
                        guide().updateStepIndex();
                        // The next guide may have no finger, and this one would go on taking every touch.
                        guide().closeGuide();
                        guide().checkNextGuide();
                    }));
}

// With a level-up possible, the finish is saved as soon as the finger is placed, without waiting
// for the tap. Otherwise the step is passed over.
void HeroView::guideToBeStronger() {
    if (_levelPage->canUpLevel()) {
        guideHeroGrowup();
        guide().saveGuideFinish();
    } else {
        guide().updateStepIndex();
        guide().clickFightGuide();
    }
}

void HeroView::guideUnfoldBtn() {
    // Nothing needs a tap when the button is hidden or the add-ons are already unfolded. The step
    // must move on before checkGuide, which would otherwise come straight back here.
    if (!_buttons->getStateButton()->isVisible() || _buttons->isShowBtn()) {
        guide().updateStepIndex();
        return checkGuide();
    }
    guide().pointAt(_buttons->getStateButton(), whileAlive([this] {
                        guide().updateStepIndex();
                        _buttons->onStateButton();
                        checkGuide();
                    }));
}

// Defined in this source file, so only callers in it can instantiate it.
template <class Tap>
void HeroView::guideTo(const Ref<Widget>& target, Tap tap) {
    // The guide is moved on and closed before the tap's own action, which may redraw the screen or
    // open another.
    const auto onTap = [tap] {
        guide().updateStepIndex();
        guide().checkNextGuide();
        guide().closeGuide();
        tap();
    };
    // A frame later the widget stands where the redraw has put it.
    TimerManager::get().delayToNextFrame(whileAlive([this, target, onTap] {
        target->scrollIntoView();
        guide().pointAt(target, whileAlive(onTap));
    }));
}
