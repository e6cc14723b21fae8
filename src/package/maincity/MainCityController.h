#pragma once

#include "core/mvc/BaseController.h"
#include "platform/engine/audio/AudioPlayerManager.h"

class MainCityView;
struct LoginEntry;
struct ScreenEntry;

/// Owns the city, which is built once and then only shown and hidden: it shows while no screen that `hidesMainCity` is
/// open. It also chooses the music from the open screens.
class MainCityController : public Controller<MainCityController> {
public:
    /// Builds the city, hidden, so that it shows at once later.
    void preloadMainCity();
    void showMainCity();
    void hideMainCity();
    void checkMainCityHide();
    /// Also while it is hidden; null before it is built.
    Ref<MainCityView> getMainCityUI() const;
    bool isEnterScene() const { return _isEnterScene; }
    void checkBackgroundMusic();
    /// The city's ambience goes with its music. Also for when the player's switch has ended or allowed it.
    void checkAmbience();

private:
    void addAllGlobalEventHandler() override;
    void backLogin() override;
    void onEnterGameScene(const LoginEntry& entry);
    void onScreenChanged(UIName screen);
    void stopAmbience();

    bool _isEnterScene = false;
    SoundHandle _backgroundEffectSound{};
    /// The screen whose music was chosen last.
    UIName _preMusic;
};
