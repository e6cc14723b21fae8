/*
 * Ties the icons to the tutorial. For two of the guides checkGuide() unfolds the icons and has the
 * tutorial point at one. For the third it starts a chain of timed steps: a dragon plays on its
 * icon, flies off, lands on the bottom bar's challenge button, and endDragonFlight() hands control
 * back to the tutorial. _isDragonFlying stays set from the first step to the last.
 */
#include "core/mvc/ViewKit.h"
#include "core/utils/ScreenAdapter.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/guide/GuideController.h"
#include "package/mainUI/MainUIScreens.h"
#include "package/mainUI/view/MainUIBottomView.h"
#include "package/mainUI/view/MainUITopRightView.h"

namespace {

constexpr int kIconStep = 2;
constexpr auto kDragon = "E55035_QM", kDragonLanding = "E55037_QM";
constexpr Vec2 kLandingPoint{360, 100};
constexpr double kFlightTime = 0.4;
constexpr int kLandingOrder = 2000;

}  // namespace

void MainUITopRightView::checkGuide() {
    const GuideController& guide = GuideController::get();
    if (guide.isGuiding(GuideId::LoginForSevenDay)) {
        if (guide.getCurStep() == kIconStep) pointAt(Func_ID_SevenLogin);
    } else if (guide.isGuiding(GuideId::Welfare)) {
        if (guide.getCurStep() == kIconStep) pointAt(Func_ID_Welfare);
    } else if (guide.isGuiding(GuideId::DragonDestinyFly)) {
        if (const Ref<Widget> icon = getOr(_itemDic, Func_ID_DragonDestinyTest)) startDragonFlight(icon);
    }
}

void MainUITopRightView::pointAt(int funcId) {
    if (!_itemDic.contains(funcId)) return;
    // Unfolded without animation, so that the position read next is the icon's final one.
    _show = true;
    place(false);
    const MainUITarget target = getItemByFuncId(funcId).value();
    GuideController::get().openGuideView({target.widget, target.position, detached([funcId] {
                                              GuideController::get().updateStepIndex();
                                              onItemClick(funcId);
                                          })});
}

void MainUITopRightView::startDragonFlight(const Ref<Widget>& icon) {
    // checkGuide() runs at each rebuild and on GuideNextStep, so it can ask again in mid-flight;
    // the flag turns that away.
    if (std::exchange(_isDragonFlying, true)) return;
    GuideController::get().updateStepIndex();
    GuideController::get().closeGuide();
    const Ref<SpineAnimationRo> dragon = Game().UIEffect.addSpineRo(*icon, kDragon)->animation;
    // Timed on the scene, so that the tutorial goes on even when a battle takes the icons away in mid-flight.
    Game().Timer.delayCallback(dragon->getDuration(), whileAlive([this, icon] { flyDragonToBar(icon); }));
}

void MainUITopRightView::flyDragonToBar(const Ref<Widget>& icon) {
    const auto dragon = Game().UIEffect.addSpineRo(*icon, kDragon, {.loop = true});
    const ScreenAdapter& screen = ScreenAdapter::get();
    // moveTo() works in the icon's space, so the landing point is first scaled to the screen: with
    // a UIScale of 2 and a widthScale of 1, (360, 100) becomes (720, 200).
    dragon->runAction(
        act::moveTo(kFlightTime, icon->convertToNodeSpace(kLandingPoint * screen.UIScale * screen.widthScale)));
    Game().Timer.delayCallback(kFlightTime, whileAlive([this, dragon] {
                                   dragon->destroy();
                                   landDragon();
                               }));
}

void MainUITopRightView::landDragon() {
    const Ref<MainUIBottomView> bar = Game().UI.getOpenUI(UI::MainUIBottomView);
    // With the bar closed there is nothing to land on, yet the tutorial must still get its next
    // step.
    if (!bar) return endDragonFlight();
    const auto landing = Game().UIEffect.addSpineRo(*bar->getChallengeBtn().widget, kDragonLanding);
    landing->setZOrder(kLandingOrder);
    Game().Timer.delayCallback(landing->animation->getDuration(), whileAlive([this, landing] {
                                   landing->destroy();
                                   endDragonFlight();
                               }));
}

void MainUITopRightView::endDragonFlight() {
    GuideController::get().updateStepIndex();
    // Cleared before checkNextGuide(), or a flight that it leads to would be refused.
    _isDragonFlying = false;
    if (isShow()) requestRebuild();
    GuideController::get().checkNextGuide();
}
