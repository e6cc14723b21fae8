#pragma once

#include "core/mvc/BaseController.h"

/// Owns the player's three sound switches, which `AudioSwitches` reads, and the settings screens.
class SettingController : public Controller<SettingController> {
public:
    void init() override;

    void openSettingView();
    void openBugfeedbackView();
    void openGiftexchangeView();

    /// Each stores its switch and applies it.
    void setAudioMusic(bool on);
    void setAudioEffect(bool on);
    /// Voices.
    void setAudioSound(bool on);
    void initGameAudio();

    /// Through the publisher's SDK when that did the login.
    static void switchAccount();

private:
    void gameStartCallback() override { initGameAudio(); }
};
