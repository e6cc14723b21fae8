/*
 * Carries out the steps of the tutorial that lie on the stage screen. `checkGuide` looks up the
 * running guide in a table and calls the method that points the finger; with no such guide it
 * tries the fast fight gift instead. The callbacks behind the finger do what the tapped button
 * would do and also move the guide on.
 */
#include "core/mvc/ViewKit.h"
#include "package/global/KingData.h"
#include "package/guide/GuideController.h"
#include "package/guide/model/GuideModel.h"
#include "package/hero/HeroController.h"
#include "package/onhook/OnHookController.h"
#include "package/onhook/OnHookEvents.h"
#include "package/onhook/model/OnHookModel.h"
#include "package/onhook/view/OnHookView.h"
#include "package/strengthen/StrengthenController.h"

namespace {

GuideController& guide() {
    return GuideController::get();
}

}  // namespace

void OnHookView::checkGuide() {
    // A guide, the range of its steps that this screen takes over, and the method that points the
    // finger for them.
    struct Hook {
        GuideId guide;
        int firstStep, lastStep;
        void (*point)(OnHookView&);
    };
    constexpr auto toChallenge = [](OnHookView& view) { view.guideToChallenge(false); };
    static constexpr Hook kHooks[] = {
        {GuideId::FirstFight, 0, 2, toChallenge},
        {GuideId::SecondFight, 0, 2, toChallenge},
        {GuideId::ThirdFight, 0, 2, toChallenge},
        {GuideId::FastFight, 2, 2, [](OnHookView& view) { view.guideToFastFight(); }},
        {GuideId::HolyArm, 5, 5, toChallenge},
        {GuideId::OnhookAward, 0, 2, [](OnHookView& view) { view.guideToChest(); }},
        {GuideId::ClickBoss, 0, 2, [](OnHookView& view) { view.guideToChallenge(true); }},
        {GuideId::ToBeStronger, 0, 2, [](OnHookView& view) { view.guideToStrengthen(); }},
        {GuideId::DragonDestiny, 0, 2, [](OnHookView& view) { view.guideToDragon(); }},
    };
    const Hook* hook = findIf(kHooks, [](const Hook& each) { return guide().isGuiding(each.guide); });
    if (!hook) return checkFastFightGift();
    // A guide outside its range is left alone, without the gift check. HolyArm is taken at step 5
    // only, while OnhookAward at step 0 is first carried on to step 2 below.
    if (guide().getCurStep() < hook->firstStep || guide().getCurStep() > hook->lastStep) return;
    // Whoever found the way here without the finger has taken those steps, too.
    while (guide().getCurStep() < hook->lastStep) guide().updateStepIndex();
    hook->point(*this);
}

void OnHookView::checkFastFightGift() {
    OnHookModel& model = OnHookController::get().getModel();
    if (model.isFastFightGiftDone()) return;
    // A value of 1 means the gift is already settled. The flag set here lets later calls return at
    // the first check.
    if (KingData::get().getAttrValue(AttributeDefine::KING_FAST_FIGHT_GIFT) == 1) {
        model.setFastFightGiftDone();
        return GuideController::get().reqSaveGuideInfo(GuideId::FastFightGiftGuide);
    }
    const auto stage = model.getCurLevelCfgVo();
    // The finger is for players whom the level holds back: a limit of 20 goes on at level 19 and
    // returns at level 20.
    if (!stage || stage->getLevelLimit() <= KingData::get().getLevel()) return;
    // In place of a lesson, it would have that one begin anew.
    const bool isInLesson = guide().getModel().isBusy() && guide().getGuideId() != GuideId::FastFightGiftGuide;
    // If the gift's own guide is the one running, the finger may be pointed again. Another screen
    // on top prevents it.
    if (isInLesson || !Game().UI.isTopingUI(UI::OnHookView)) return;
    guide().getModel().updateData(GuideId::FastFightGiftGuide);
    guideToFastFight();
}

void OnHookView::guideToChallenge(bool endsGuide) {
    // At stage 12 with level 11 the guide is closed and skipped, and no finger appears.
    if (OnHookController::get().getModel().getCurLevel() > KingData::get().getLevel()) {
        guide().closeGuide();
        guide().getModel().skipGuide();
        return;
    }
    guide().pointAt(_challenge, whileAlive([this, endsGuide] {
                        challengeBoss();
                        if (endsGuide) guide().closeGuide();
                        guide().updateStepIndex();
                        guide().checkNextGuide();
                    }));
    // The finish is saved as soon as the finger is up and does not wait for the tap.
    if (endsGuide) guide().saveGuideFinish();
}

void OnHookView::guideToFastFight() {
    guide().pointAt(_fastFight, detached([] {
                        // Serves both the FastFight lesson and the gift, so the step moves on in
                        // either guide.
                        guide().updateStepIndex();
                        fireGlobalEvent(Event::ON_HOOK_OPEN_FAST_FIGHT_VIEW);
                    }));
}

void OnHookView::guideToChest() {
    // A collection is already running and a tap on the chest would do nothing, so the lesson
    // counts as done.
    if (!_canCollect) {
        guide().saveGuideFinish();
        guide().updateStepIndex();
        return guide().checkNextGuide();
    }
    // The finger points at the chest's holder and not at the button that takes the taps, so the
    // callback calls `onChestTapped` itself.
    guide().pointAt(_chestHolder, whileAlive([this] {
                        onChestTapped();
                        guide().closeGuide();
                        guide().updateStepIndex();
                        guide().saveGuideFinish();
                    }));
}

void OnHookView::guideToStrengthen() {
    constexpr int kGuidedTab = 2;
    guide().pointAt(_strengthen, detached([] {
                        guide().updateStepIndex();
                        // The unary plus makes a plain value of the local constant, so the lambda
                        // needs no capture even if the parameter is a reference.
                        StrengthenController::get().openStrongthenView(+kGuidedTab);
                    }));
}

void OnHookView::guideToDragon() {
    // The guide is moved on and checked before the dragon screen opens.
    guide().pointAt(_dragon, detached([] {
                        guide().updateStepIndex();
                        guide().checkNextGuide();
                        HeroController::get().openDragonDestingyView();
                    }));
}
