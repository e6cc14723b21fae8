/*
 * Draws the income chest and collects from it. A tap runs through `onChestTapped`, which may ask
 * the player first, to `collect`, which plays the animation and then sends the request.
 * `_canCollect` is false during that time and holds off both further taps and the idle animation.
 */
#include "core/mvc/ViewKit.h"
#include "package/common/Figures.h"
#include "package/onhook/OnHookController.h"
#include "package/onhook/OnHookTexts.h"
#include "package/onhook/model/OnHookModel.h"
#include "package/onhook/view/OnHookView.h"
#include "package/tips/TipsController.h"
#include "platform/engine/Action.h"

namespace {

constexpr TextId kNothingToCollect{11603};
constexpr double kBuildDelay = 0.5, kFadeSeconds = 0.4, kCollectSeconds = 0.8;

struct ChestLook {
    std::string_view idleAction, collectAction;
    double buttonWidth;
};

/// Once the chest holds something worth while, the whole income bar collects it.
ChestLook chestLook() {
    constexpr int kWorthwhileMinutes = 5;
    // At 4 minutes the button is 120 wide; from 5 minutes on it is 530.
    if (OnHookController::get().getModel().getOnHookTime() < kWorthwhileMinutes) return {"action", "action2", 120};
    return {"action3", "action4", 530};
}

}  // namespace

void OnHookView::refreshChestSoon() {
    cancelRefresh(&OnHookView::refreshChest);  // the wait begins anew
    refreshSoon(kBuildDelay, &OnHookView::refreshChest);
}

void OnHookView::refreshChest() {
    if (!_chest) {
        _chest = addSpineToNode(*_chestHolder, "E31324_QM", {.position = {_chestHolder->getWidth() / 2, 20}});
        // Only a newly built chest fades in; later refreshes leave the alpha alone.
        _chestHolder->setAlpha(0);
        _chestHolder->runAction(act::fadeIn(kFadeSeconds));
    }
    const ChestLook look = chestLook();
    // During a collection the idle action would cut off the animation that `collect` started.
    if (_canCollect) _chest->playCustom(look.idleAction);
    _chestButton->setWidth(look.buttonWidth);
}

void OnHookView::onChestTapped() {
    // A second tap within the 0.8 seconds of a collection would send a second request.
    if (!_canCollect) return;
    _notice->setVisible(false);
    const OnHookModel& model = OnHookController::get().getModel();
    if (model.getOnHookTime() <= 0) return TipsController::get().showTips(kNothingToCollect);

    const auto stage = model.getCurLevelCfgVo();
    if (!stage || !stage->overflowsVoyage(model.getOnHookVoyage())) return collect();
    TipsController::get().openCustomTipsMessageView(lang(OnHookText::kVoyageOverflows), whileAlive([this] {
                                                        // The player may answer after the screen has closed,
                                                        // when nothing should be collected any more.
                                                        if (isActive()) collect();
                                                    }));
}

void OnHookView::collect() {
    _canCollect = false;
    if (_chest) _chest->playCustom(chestLook().collectAction, {.loop = false});
    // The lock is lifted and the request sent together, 0.8 seconds after the animation starts.
    delayCallback(kCollectSeconds, [this] {
        _canCollect = true;
        OnHookController::get().reqOnHookGetAward(OnHookDefine::GetAwardType::Normal);
    });
}
