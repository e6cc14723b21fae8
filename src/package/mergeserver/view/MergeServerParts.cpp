/*
 * Gives the merge battle's screens one way to reach the model, to name a server and to switch the
 * link light. The light is looked up by widget and effect name, so showing, hiding and asking must
 * all pass the same area.
 */
#include "package/mergeserver/view/MergeServerParts.h"

#include "core/GameMode.h"
#include "package/login/LoginController.h"
#include "package/login/model/LoginModel.h"
#include "package/mergeserver/MergeServerController.h"
#include "package/mergeserver/model/MergeServerModel.h"

namespace {
constexpr auto kLink = "E51015_QM";
constexpr auto kFlare = SpineAnimationRo::ActionName::action_1, kGlow = SpineAnimationRo::ActionName::action_2;
}  // namespace

MergeServerModel& MergeServerParts::model() {
    return MergeServerController::get().getModel();
}

std::string MergeServerParts::nameOf(int serverId) {
    return LoginController::get().getModel().getServerZone(serverId, {.asText = true});
}

void MergeServerParts::showLink(Widget& area, bool flaresUp) {
    const Ref<SpineWidget> light = Game().UIEffect.addSpineRo(area, kLink, {.action = kGlow, .loop = true});
    if (!flaresUp) return;
    SpineAnimationRo& animation = *light->animation;
    animation.playCustom(kFlare, {.loop = false, .setupPose = true});
    animation.registerOneLoopCompleteHandler(animation.whileAlive([&animation] {
        // Unregisters before the glow starts, or the end of each later glow loop would call this
        // again and restart it.
        animation.unregisterOneLoopCompleteHandler();
        animation.playCustom(kGlow);
    }));
}

void MergeServerParts::hideLink(Widget& area) {
    Game().UIEffect.removeSpine(area, kLink);
}

bool MergeServerParts::showsLink(const Widget& area) {
    return static_cast<bool>(Game().UIEffect.findSpine(area, kLink));
}
