/*
 * Runs the idle show behind the stage screen. Each opening makes a new fight, and each update
 * scrolls the two pictures, advances the fight and then lets the bubbles follow it. deactive()
 * stops the updates before it destroys the fight, which onUpdate() uses unchecked.
 */
#include "package/onhook/view/OnHookMapView.h"

#include "core/mvc/ViewKit.h"
#include "package/onhook/OnHookController.h"
#include "package/onhook/OnHookEvents.h"
#include "package/onhook/model/OnHookModel.h"
#include "package/onhook/view/IdleBubbles.h"
#include "package/onhook/view/IdleFight.h"
#include "platform/engine/TextureStore.h"

namespace {

constexpr int kFallbackMap = 10000;
constexpr double kFigureDelay = 0.3;

bool hasPictures(int mapId) {
    TextureStore& pictures = TextureStore::get();
    return pictures.exists(PathUtil::getOnHookFg(mapId)) && pictures.exists(PathUtil::getOnHookBg(mapId));
}

}  // namespace

void OnHookMapView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::ON_HOOK_INFO_UPDATE, &OnHookMapView::showMap);
}

void OnHookMapView::setUp() {
    _bubbles = make<IdleBubbles>(find("wt_bubble"));
}

void OnHookMapView::active(const OnHookMapArgs& args) {
    _fight = make<IdleFight>(getRoot(), args);
    // Updates begin at once, so the fight's update() is called before its start().
    delayCallback(kFigureDelay, [this] { _fight->start(); });
    // Otherwise showMap() would return early when the stage still has the map of the last opening.
    _mapId.reset();
    showMap();
    enableUpdate(true);
}

void OnHookMapView::deactive() {
    enableUpdate(false);
    _bubbles->clear();
    if (_fight) std::exchange(_fight, nullptr)->destroy();
}

void OnHookMapView::showMap() {
    const auto stage = OnHookController::get().getModel().getCurLevelCfgVo();
    const int mapId = stage ? stage->getMapId() : kFallbackMap;
    // The wanted id is stored, not the fallback, so a map without pictures is not looked up again
    // at the next event.
    if (std::exchange(_mapId, mapId) == mapId) return;
    const int shownId = hasPictures(mapId) ? mapId : kFallbackMap;
    _back.show(PathUtil::getOnHookBg(shownId));
    _front.show(PathUtil::getOnHookFg(shownId));
}

void OnHookMapView::onUpdate(double delta) {
    _back.scroll();
    _front.scroll();
    _fight->update(_curFrame, delta);
    _bubbles->update(_curFrame, *_fight);
    ++_curFrame;
}
