/*
 * Lets the player pick a whole speed from 1 to 10. Buttons, slider and activation all go through
 * setSpeed, which keeps label, slider and GameData in step.
 */
#include "package/gamesetting/view/GameSettingTimescaleView.h"

#include "base/Numbers.h"
#include "base/Text.h"
#include "package/global/GameData.h"
#include "platform/qx/BitmapLabel.h"

namespace {

constexpr int kMinSpeed = 1, kMaxSpeed = 10;

}  // namespace

void GameSettingTimescaleView::bindAllEvents() {
    onClick("btn_add", [this] { setSpeed(GameData::get().timeScale + 1); });
    onClick("btn_reduce", [this] { setSpeed(GameData::get().timeScale - 1); });
    onClick("btn_max", [this] { setSpeed(kMaxSpeed); });
    for (const WidgetEvent event : {WidgetEvent::ValueChanged, WidgetEvent::TouchEnded})
        bindEvent(_slider, event, [this] { setSpeed(roundToInt(_slider->getValue())); });
}

void GameSettingTimescaleView::active() {
    setSpeed(GameData::get().timeScale);
}

void GameSettingTimescaleView::setSpeed(int speed) {
    // The buttons ask for one more or less without checking the range: at 10, btn_add asks for 11
    // and gets 10.
    speed = clampTo(speed, kMinSpeed, kMaxSpeed);
    find<BitmapLabel>("blbl_scaleNum")->setText(toText(speed));
    // Moves a slider left between two whole numbers onto the rounded one.
    _slider->setValue(speed);
    GameData::get().setGameTimeScale(speed);
}
