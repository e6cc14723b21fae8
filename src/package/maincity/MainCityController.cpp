/*
 * Shows or hides the main city as screens open and close, and picks music and ambience to match.
 * onScreenChanged() serves both: it looks at the open screens afresh instead of counting them, so
 * it doesn't depend on events coming in pairs. _isEnterScene keeps it idle outside the game.
 * _preMusic is the screen whose music was chosen last, and clearing it has the music chosen anew.
 */
#include "package/maincity/MainCityController.h"

#include "base/Random.h"
#include "core/CoreEvents.h"
#include "core/GameMode.h"
#include "core/mvc/ModuleDefine.h"
#include "package/login/LoginEvents.h"
#include "package/mainUI/MainUIEvents.h"
#include "package/maincity/MainCityEvents.h"
#include "package/maincity/MainCityScreens.h"
#include "package/maincity/view/MainCityView.h"

namespace {

constexpr AudioId kAmbience{2223};
constexpr double kAfterClosing = 0.01;

/// Of the open screens that have music, the one with the lowest order; the city while there is none.
const ScreenEntry& findMusicScreen() {
    // The city's entry must have music, as its order is read without a check. On equal orders the
    // one found first stays.
    const ScreenEntry* chosen = &ModuleDefine::get().getScreens().at(UI::MainCityView.name);
    for (const Ref<BaseView>& view : Game().UI.getOpenViews()) {
        const ScreenEntry& entry = view->getUIDefineData();
        if (entry.music && entry.music->order < chosen->music->order) chosen = &entry;
    }
    return *chosen;
}

}  // namespace

void MainCityController::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::EnterGameScene, &MainCityController::onEnterGameScene);
    addGlobalEventHandler(Event::UI_OPEN, [this](const UIChange& opened) { onScreenChanged(opened.name); });
    addGlobalEventHandler(Event::UI_CLOSE, [this](const UIChange& closed) {
        // Whoever closed it may be about to open another screen; the city must not flash between the two.
        Game().Timer.delayCallback(kAfterClosing, whileAlive([this, name = closed.name] { onScreenChanged(name); }));
    });
    addGlobalEventHandler(Event::MUSIC_CHANGE, [this] {
        // Forgetting the screen makes the check start a track again even though the screen is the
        // same.
        _preMusic = {};
        checkBackgroundMusic();
    });
}

void MainCityController::backLogin() {
    BaseController::backLogin();
    // A delayed close callback that still arrives then does nothing.
    _isEnterScene = false;
    stopAmbience();
}

void MainCityController::onEnterGameScene(const LoginEntry& entry) {
    _isEnterScene = true;
    _preMusic = {};
    // After a reconnect the city and the music are left as they are until the next change.
    if (entry.isReconnect) return;
    showMainCity();
    checkBackgroundMusic();
}

void MainCityController::onScreenChanged(UIName screen) {
    if (!_isEnterScene) return;
    checkMainCityHide();
    // A screen without music can't alter the choice.
    if (const ScreenEntry* entry = ModuleDefine::get().findScreen(screen.name); entry && entry->music)
        checkBackgroundMusic();
}

Ref<MainCityView> MainCityController::getMainCityUI() const {
    return getView(UI::MainCityView);
}

// Opened and hidden at once, so that showMainCity() later has just to unhide it.
void MainCityController::preloadMainCity() {
    if (getMainCityUI()) return;
    Game().UI.openUI(UI::MainCityView);
    hideMainCity();
}

void MainCityController::showMainCity() {
    fireGlobalEvent(Event::UpdateMainBottomBtnState);
    const Ref<MainCityView> city = getMainCityUI();
    if (!city || !city->isActive())
        Game().UI.openUI(UI::MainCityView);
    else if (!city->isShow())
        city->showUI();
}

void MainCityController::hideMainCity() {
    const Ref<MainCityView> city = getMainCityUI();
    if (!city || !city->isShow()) return;
    city->hideUI();
    city->checkHideCityLogic();
}

void MainCityController::checkMainCityHide() {
    const bool isCovered = std::ranges::any_of(
        Game().UI.getOpenViews(), [](const Ref<BaseView>& view) { return view->getUIDefineData().hidesMainCity; });
    isCovered ? hideMainCity() : showMainCity();
}

void MainCityController::checkBackgroundMusic() {
    // Comes first, since the return below for an unchanged screen would skip it.
    checkAmbience();
    const ScreenEntry& screen = findMusicScreen();
    const std::vector<int>& music = screen.music->music;
    // The screen is noted even if its list is empty; the track from before then plays on.
    if (std::exchange(_preMusic, screen.name) == screen.name || music.empty()) return;
    Game().Audio.stopMusic();
    Game().Audio.play(music[Random::get().between(0, static_cast<int>(music.size()) - 1)]);
}

void MainCityController::checkAmbience() {
    const bool isCity = findMusicScreen().name == UI::MainCityView;
    // An ambience that is playing goes on without a break; one that has stopped is started again.
    if (isCity && AudioPlayerManager::get().isPlaying(_backgroundEffectSound)) return;
    stopAmbience();
    if (isCity) _backgroundEffectSound = Game().Audio.play(kAmbience);
}

void MainCityController::stopAmbience() {
    // Clears the handle as it stops the sound, so a later call doesn't stop the same one twice.
    Game().Audio.stopEffect(std::exchange(_backgroundEffectSound, {}));
}
