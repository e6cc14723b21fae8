/*
 * Points the tutorial's finger at the entrances of the top bar, and plays the scene in which the
 * next award's hero flies to its place in the award panel. The scene runs from a talk through
 * `flyHeroIn` to `finishFlyIn`, which then hands over to `checkGuide` for the next finger.
 * `finishFlyIn` is the one way out, whether or not a hero flew.
 */
#include "core/mvc/ViewKit.h"
#include "package/guide/GuideController.h"
#include "package/onhook/OnHookController.h"
#include "package/onhook/OnHookEvents.h"
#include "package/onhook/model/OnHookModel.h"
#include "package/onhook/view/OnHookTopView.h"
#include "platform/engine/Action.h"

namespace {

constexpr int kStoryAwardTalk = 118, kFlyInStage = 2;
constexpr double kFlyInPause = 0.4, kFlyInSeconds = 1, kFlyInRest = 0.2;
constexpr Vec2 kLandingOffset{-5, -50};

GuideController& guide() {
    return GuideController::get();
}

}  // namespace

void OnHookTopView::checkGuide() {
    const int step = guide().getCurStep();
    if (guide().isAtStep(GuideId::FirstPassAward, 2)) {
        guide().pointAt(_passAwards, detached([] {
                            guide().updateStepIndex();
                            fireGlobalEvent(Event::ON_HOOK_OPEN_AWARD_VIEW);
                        }));
    } else if (guide().isGuiding(GuideId::voyage) && step <= 2) {
        guide().pointAt(_voyage, whileAlive([this] {
                            guide().updateStepIndex();
                            openVoyage();
                        }));
    } else if (guide().isGuiding(GuideId::ShowPassAwardGuide) && step <= 2) {
        const auto goOn = detached([] {
            guide().updateStepIndex();
            guide().checkNextGuide();
        });
        guide().pointAt(find("img_awardName"), goOn, true);
    } else if (guide().isAtStep(GuideId::ExcursionGuide, 2)) {
        guide().pointAt(_excursion, detached([] {
                            guide().updateStepIndex();
                            guide().checkNextGuide();
                            guide().closeGuide();
                            openExcursion();
                        }));
    }
}

void OnHookTopView::onStoryPassEnd() {
    // After a lost link the guide begins again, perhaps in mid-flight.
    stopDelayCallback(_flyInEnd);
    _flyIn->setVisible(false);
    // The finger view would take the talk's taps, so it holds the player back only from the talk's end on.
    guide().closeGuide();
    // The talk outlasts this call and its callback uses the view, hence `whileAlive`.
    guide().openGuideTalkView(kStoryAwardTalk, whileAlive([this] { flyHeroIn(); }));
}

void OnHookTopView::flyHeroIn() {
    const OnHookModel& stages = OnHookController::get().getModel();
    const auto award = stages.getNextAwardState();
    // With the bar closed, another stage reached or no hero to show, the flight is left out, but
    // the guide must still go on.
    if (!isActive() || stages.getCurLevel() != kFlyInStage || !award || !award->isHero()) return finishFlyIn();

    guide().openGuideView({});
    const auto holder = _flyIn->find("wt_flyingHero");
    _flyIn->setVisible(true);
    _flyingHero.destroy();
    _flyingHero = addHeroModel(*holder, award->hero_tid, {.position = {50, 20}});
    holder->setPosition(_flyIn->getSize().center());
    holder->setScale(2);
    // The holder moves within `_flyIn`, so the slot's screen position is converted to that
    // widget's space. A slot at (300, 200) there gives a landing point of (295, 150).
    const Vec2 slot = _flyIn->convertToNodeSpace(find("wt_awardHero")->getScreenPosition()) + kLandingOffset;
    holder->runAction(act::sequence(act::delay(kFlyInPause),
                                    act::spawn(act::moveTo(kFlyInSeconds, slot), act::scaleTo(kFlyInSeconds, 1))));
    // Fires after 0.4 + 1 + 0.2 = 1.6 seconds, 0.2 after the hero has landed. The handle is kept
    // so that `onStoryPassEnd` can stop it when the scene starts over.
    _flyInEnd = delayCallback(kFlyInPause + kFlyInSeconds + kFlyInRest, [this] {
        guide().closeGuide();
        finishFlyIn();
    });
}

void OnHookTopView::finishFlyIn() {
    _flyIn->setVisible(false);
    _flyingHero.destroy();
    // Puts the standing figure into the slot once the flying one is gone.
    refreshExtraAward();
    // A victory runs the current step of a story guide again, which must not carry it past its last.
    if (guide().getCurStep() == 1) guide().updateStepIndex();
    // Comes after the step has moved on, because `checkGuide` picks its target by the current
    // step.
    checkGuide();
}
