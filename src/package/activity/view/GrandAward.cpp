/*
 * Gives the end award its shaking, lit look while it can be claimed, and returns it to a still
 * picture without the light in every other state.
 */
#include "package/activity/view/GrandAward.h"

#include "core/mvc/ViewKit.h"

namespace {

constexpr auto kLight = "E25121_QM";
constexpr double kLightScale = 0.8;

Ref<Action> shaking() {
    using namespace act;
    return repeatForever(sequence(rotateTo(0.2, -15), rotateTo(0.3, 10), rotateTo(0.2, -2), rotateTo(0.2, 4),
                                  rotateTo(0.2, -5), rotateTo(0.15, 0), delay(1)));
}

}  // namespace

void showGrandAward(Widget& award, Widget& light, ITEM_AWARD_STATE state) {
    // Each call starts from rest, so a repeated `CanGet` does not lay a second endless shake over
    // the first.
    award.stopAllActions();
    award.setRotation(0);
    if (state != ITEM_AWARD_STATE::CanGet) return Game().UIEffect.removeSpine(light, kLight);
    award.runAction(shaking());
    Game().UIEffect.addSpineRo(light, kLight, {.loop = true, .scale = kLightScale});
}
