/*
 * Binds debugging shortcuts to keys and runs them on release. The constructor fills the table of
 * actions, `openKeyboard` connects it to the director's input, and `onKey` looks up each event, so
 * a key bound later works without listening again.
 */
#include "core/debug/KeybordManager.h"

#include "base/Ranges.h"
#include "core/Audio.h"
#include "core/Config.h"
#include "core/debug/Profiler.h"
#include "platform/device/FileUtils.h"
#include "platform/engine/Director.h"

namespace {

void toggleSound() {
    // The setting also serves as the current state: true means that sound is off now, so this
    // press resumes it.
    bool& disabled = Config::get().disableAudio;
    Audio& audio = Context::current().get<Audio>();
    if (disabled) {
        audio.resumeMusic();
        audio.resumeAllEffects();
    } else {
        audio.pauseMusic();
        audio.pauseAllEffects();
    }
    disabled = !disabled;
}

void saveProfile() {
    Profiler::get().stop();
    Profiler::get().save(FileUtils::get().getWritablePath() / "profile.csv");
}

}  // namespace

KeybordManager::KeybordManager() {
    bindKey(KeyCode::F4, detached(&toggleSound));
    bindKey(KeyCode::F9, detached([] { Profiler::get().start(); }));
    bindKey(KeyCode::F10, detached(&saveProfile));
}

void KeybordManager::openKeyboard() {
    if (!Config::get().Debug || Config::get().platform != "desktop") return;
    Director::get().input().keys.listen(detached([](const KeyEvent& event) { return get().onKey(event); }));
}

bool KeybordManager::onKey(const KeyEvent& event) const {
    // A press finds no action and returns false, even for a bound key.
    const Callback<>* action = event.pressed ? nullptr : findValue(_actions, event.key);
    if (action) (*action)();
    return action != nullptr;
}
