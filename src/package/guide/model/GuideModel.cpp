/*
 * Holds the current guide and takes it from step to step. updateData sets the guide, its row and
 * its step; startGuide checks whether it is due, and doGuideById then plays the step by its
 * subtype. Talks and showcases raise the step themselves and come back through checkNextGuide. A
 * step one above the number of steps marks a guide as ended, and checkNextGuide then reports the
 * finish and starts the guide that the row names next.
 */
#include "package/guide/model/GuideModel.h"

#include "base/Log.h"
#include "core/Audio.h"
#include "core/Config.h"
#include "core/GameMode.h"
#include "package/battle/BattleController.h"
#include "package/global/GlobalController.h"
#include "package/global/KingData.h"
#include "package/guide/GuideController.h"
#include "package/guide/GuideEvents.h"
#include "package/guide/GuideScreens.h"
#include "package/maincity/MainCityController.h"
#include "package/onhook/OnHookController.h"
#include "package/onhook/OnHookScreens.h"
#include "package/onhook/model/OnHookModel.h"
#include "package/tips/TipsScreens.h"

using GuideDefine::PassStoryType;
using GuideDefine::SubType;

void GuideModel::init() {
    doFinish();
    _oldId = GuideId::None;
    _lastPos = kFingerStart;
}

void GuideModel::doFinish() {
    _id = GuideId::None;
    _step = 0;
    _isPutOff = false;
    _cfg = {};
}

void GuideModel::updateData(GuideId guide, int step) {
    // Setting the same guide again keeps _oldId, which would otherwise name the current guide.
    // After doFinish, the next guide stores None here.
    if (guide != _id) _oldId = std::exchange(_id, guide);
    _cfg = ConfigManager::getGuideCfg(static_cast<int>(guide));
    _step = step;
    _isPutOff = false;
    if (_cfg) return;
    if (guide != GuideId::None) logError("there is no guide {}", static_cast<int>(guide));
    doFinish();
}

bool GuideModel::checkLevelLimit() const {
    return !_cfg || KingData::get().getLevel() >= _cfg->limit_player_lvl;
}

// Reads the row without a test, so callers must check _cfg first. Any trigger but PassStoryType is
// judged by the player's level.
bool GuideModel::isTriggered() const {
    if (_cfg->triggerType != PassStoryType) return checkLevelLimit();
    return OnHookController::get().getModel().getStoryPassLv() >= _cfg->triggerParam;
}

bool GuideModel::isGuiding(std::optional<GuideId> guide) const {
    return _cfg && (guide ? guide == _id : _step >= 1) && _step <= getMaxStep() && isTriggered();
}

const GuideStepCfg* GuideModel::getGuideCfg() const {
    return _cfg ? tryAt(_cfg->step, _step - 1) : nullptr;
}

void GuideModel::startGuide() {
    if (!Config::get().showGuide || !_cfg || _step > getMaxStep()) return;
    // Triggers other than 0 and PassStoryType do not start here, even when the level is reached.
    const bool isDue = (_cfg->triggerType == 0 || _cfg->triggerType == PassStoryType) && isTriggered();
    // Only the first step waits for the player to finish reading; later steps go on. A guide that
    // is put off stays at step 1, where checkNextGuide tries it again.
    _isPutOff = isDue && _step == 1 && GuideController::get().isReading();
    isDue && !_isPutOff ? doGuideById() : GuideController::get().closeGuide();
}

void GuideModel::checkStoryGuide() {
    // At its first step, any guide may have waited for the end of the battle.
    if (_cfg && (_cfg->triggerType == PassStoryType || _step == 1) && isTriggered()) startGuide();
}

void GuideModel::doGuideById() {
    const GuideStepCfg* step = getGuideCfg();
    // During a story battle the step stays as it is, so that a later start can still play it.
    if (!step || BattleController::get().getIsInBattleTime(BATTLE_TYPE::Story)) return;
    playerGuideAudio();
    Game().UI.closeUI(UI::TipsMessageView);

    GuideController& guides = GuideController::get();
    const Callback<> goOn = detached([] { GuideController::get().checkNextGuide(); });
    const int param = atOr(step->canBreak, 0, 0);
    switch (step->subType) {
        case SubType::Talk:
            Game().UI.openUI(UI::DaramView, {step, detached([] {
                                                 GuideController::get().updateStepIndex();
                                                 GuideController::get().delayToCheckNextGuide();
                                             })});
            return;
        // The step is raised before the screen opens, so that goOn finds the new step when the
        // talk ends. A plain Talk raises it only at its end.
        case SubType::HeroTalk: updateStepIndex(); return guides.openGuideTalkView(param, goOn);
        case SubType::OpenUI:
        case SubType::Click:
            Game().UI.closeAllDialogOpenUI({UI::OnHookView, UI::OnHookTopView, UI::OnHookMapView});
            // The entry asks at once whether the player is in the city.
            MainCityController::get().checkMainCityHide();
            return guides.runEntry();
        case SubType::ShowToggle: return guides.openTaskToggleView(param);
        case SubType::GuideShow:
            updateStepIndex();
            // The showcase presents the guide that follows this one. Its id is copied into the
            // callback, because the current guide may be another by the time the icon flies.
            return guides.openGuideShowView(_cfg->nextStep, TextId{param},
                                            detached([guide = _cfg->nextStep, goOn](Vec2 from) {
                                                GuideController::get().flyGuideShowIcon(guide, from, goOn);
                                            }));
    }
}

void GuideModel::updateStepIndex() {
    if (_id == GuideId::None) return;
    // With four steps, step 4 is still saved, while 5 is only the mark of the end and is not.
    if (++_step <= getMaxStep()) GuideController::get().reqSaveGuideDetail(_id, _step);
    playerGuideAudio();
    fireGlobalEvent(Event::GuideChange);
}

void GuideModel::playerGuideAudio() const {
    if (const GuideStepCfg* step = getGuideCfg(); step && step->audio != 0) Game().Audio.play(step->audio);
}

// The step must be past the last one first, or checkNextGuide would take the guide for one still
// running and not finish it.
void GuideModel::skipGuide() {
    setGuideEnd();
    checkNextGuide();
}

void GuideModel::checkNextGuide() {
    if (_id == GuideId::None) return;
    // In the middle of a guide this does nothing, so a callback that comes early cannot end it.
    if (_step <= getMaxStep()) return _step == 1 ? startGuide() : void();

    // The call is given no id, so it stands before updateData and doFinish, which replace the
    // current one.
    GuideController::get().saveGuideFinish();
    if (_cache.guide == _id) cleanCache();
    // The popup's closing calls this again.
    if (GlobalController::get().hasCache()) return GlobalController::get().openCacheLevelup();
    if (_cfg->nextStep == GuideId::None) return doFinish();
    updateData(_cfg->nextStep);
    startGuide();
}
