/*
 * Opens the settings screens one by one for the scenario runner, through a controller where it
 * offers a call and otherwise through the UI directly.
 */
#include "package/gamesetting/GameSettingController.h"
#include "package/gamesetting/GameSettingScreens.h"
#include "package/global/GameData.h"
#include "package/setting/SettingController.h"
#include "package/setting/SettingScreens.h"
#include "support/Scenario.h"

SCENARIO(SettingView) {
    SettingController::get().openSettingView();
}

SCENARIO(BugfeedbackView) {
    SettingController::get().openBugfeedbackView();
}

SCENARIO(GiftexchangeView) {
    SettingController::get().openGiftexchangeView();
}

SCENARIO(GameSettingView) {
    GameSettingController::get().openSetting();
}

SCENARIO(GameSettingAudioView) {
    // Set before the view opens, so that the page is built with a music volume of 60 already in
    // the model.
    GameSettingController::get().reqGameSetting(GameSettingDefine::SET::AUDIO_MUSIC_VOLUME, 60);
    Game().UI.openUI(UI::GameSettingAudioView);
}

SCENARIO(GameSettingSystemView) {
    Game().UI.openUI(UI::GameSettingSystemView);
}

SCENARIO(GameSettingTimescaleView) {
    // The scale is in GameData before the view reads it.
    GameData::get().setGameTimeScale(4);
    Game().UI.openUI(UI::GameSettingTimescaleView);
}
