/*
 * Connects the server's choice of a guide, the model that keeps the current guide and step, and
 * the screens that show it. A guide comes in by packet or from the opening drama, passes through
 * doGuide, and is then moved on step by step by the screens. When a screen closes after a fight,
 * the search for the next guide waits for a short pause. The drama is a chain of callbacks whose
 * end starts the first guide.
 */
#include "package/guide/GuideController.h"

#include "base/Log.h"
#include "base/Ranges.h"
#include "core/Config.h"
#include "core/CoreEvents.h"
#include "core/GameMode.h"
#include "core/debug/KeybordManager.h"
#include "core/timer/TimerManager.h"
#include "package/activity/timegift/ActivityTimeGiftScreens.h"
#include "package/battle/BattleController.h"
#include "package/battle/model/vo/OneBattleDataVo.h"
#include "package/common/ResultPopup.h"
#include "package/global/GameData.h"
#include "package/global/KingData.h"
#include "package/guide/GuideEvents.h"
#include "package/guide/GuideProtocol.h"
#include "package/guide/GuideScreens.h"
#include "package/guide/model/GuideModel.h"
#include "package/kingInfo/KingInfoScreens.h"
#include "package/login/LoginEvents.h"
#include "package/onhook/OnHookEvents.h"
#include "package/onhook/OnHookScreens.h"
#include "package/tips/TipsScreens.h"
#include "platform/device/KeyValueStore.h"
#include "platform/qx/Widget.h"

using enum GuideId;
using GuideDefine::DramaType;

namespace {

// While one of these is at its end, going to the background moves it on and saves it; see
// onEnterBackground.
constexpr std::array kFightGuides{FirstFight, SecondFight, ThirdFight, HolyArm, ClickBoss};
constexpr UIName kReadFirst[] = {UI::KingLevupRewardView, UI::OnHookDescView, UI::TipsMessageLowHierarchyView,
                                 UI::ActivityTimeLimitGiftView};

/// Whoever goes on from a result into the next fight reads that one's, too.
bool isInFight() {
    return BattleController::get().getIsShowBattleData() || BattleController::get().isFightAskedFor();
}

}  // namespace

void GuideController::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::SYSTEM_KICK, &GuideController::disconnect);
    addGlobalEventHandler(Event::GAME_ENTER_BACK, &GuideController::onEnterBackground);
    addGlobalEventHandler(Event::UI_CLOSE, &GuideController::onUIClose);
    addGlobalEventHandler(Event::ON_HOOK_AWARD_STATE_UPDATE, [this] {
        // From step 2 on, the award event leaves the guide where it is instead of starting it
        // again.
        if (getGuideId() == FirstPassAward && getCurStep() < 2) getModel().startGuide();
    });
    KeybordManager::get().bindKey(KeyCode::F11, whileAlive([this] { switchOff(); }));
}

void GuideController::registerSocketHandler() {
    handle(&GuideController::onSCSendGuideId);
}

void GuideController::reqSaveGuideDetail(GuideId guide, int step) {
    sendMsg(CS_GUIDE_DETAIL{static_cast<int>(guide), step});
}

void GuideController::reqSaveGuideInfo(GuideId guide) {
    sendMsg(CS_FINISH_GUIDE_ID{static_cast<int>(guide)});
}

void GuideController::onSCSendGuideId(const SC_SEND_GUIDE_ID& packet) {
    GuideId guide{packet.guideId};
    if (guide == None) {
        // The first open candidate wins, so the order in the packet is the priority. If the first
        // of three is closed and the other two are open, the second is taken. With none open, the
        // guide stays None and startGuideById ignores it.
        const int* feature = findIf(packet.candidates, [](int id) { return GuideModel::isGuideFuncOpen(GuideId{id}); });
        if (feature) guide = GuideId{*feature};
    }
    // The opening drama starts the first guide itself.
    if (guide != FirstTalk || !GameData::get().hasDrama) startGuideById(guide);
    // Sent even when no guide was started above.
    fireGlobalEvent(Event::GuideChange);
}

void GuideController::disconnect() {
    getModel().init();
    // A flag left set by a broken-off drama would hold FirstTalk back in onSCSendGuideId.
    GameData::get().hasDrama = false;
    for (const UIName screen : std::initializer_list<UIName>{UI::GuideTalkView, UI::GameStartDramaView,
                                                             UI::GameDramaAside, UI::KingSetNameView, UI::GuideView})
        Game().UI.closeUI(screen);
}

void GuideController::backLogin() {
    BaseController::backLogin();
    GameData::get().hasDrama = false;
}

void GuideController::onEnterBackground() {
    // All three must hold: a fight guide, still running, at one of its last two steps. An earlier
    // step is neither advanced nor saved here.
    if (!contains(kFightGuides, getGuideId()) || !isGuiding(getGuideId()) || !isEnd()) return;
    // The advance comes before the save, so that the cache doesn't hold the step the player has
    // already reached.
    updateStepIndex();
    getModel().saveCache();
}

void GuideController::onUIClose(const UIChange& closed) {
    // The level-up goes on with the tutorial itself.
    if (closed.name == UI::KingLevupRewardView) return;
    // A screen from kReadFirst leads to a check in any case. Another screen does so only if a
    // guide has been put off.
    if (contains(kReadFirst, closed.name))
        Game().Timer.delayCallback(kReadingPause, whileAlive([this] { checkNextGuide(); }));
    else if (getModel().isPutOff())
        Game().Timer.delayCallback(kReadingPause, whileAlive([this] {
                                       // Asked again because the pause leaves time for a fight to
                                       // begin or for the guide to be taken up elsewhere.
                                       if (getModel().isPutOff() && !isInFight()) checkNextGuide();
                                   }));
}

std::span<const UIName> GuideController::getReadFirst() {
    return kReadFirst;
}

std::vector<UIName> GuideController::getReading() const {
    std::vector<UIName> reading;
    // Results are recognised by their type, so a new kind of result popup counts without an entry
    // in kReadFirst.
    for (const Ref<BaseView>& view : Game().UI.getOpenViews())
        if (view.as<ResultPopup>() || contains(kReadFirst, view->getName())) reading.push_back(view->getName());
    return reading;
}

void GuideController::switchOff() {
    // Cleared first, so that doGuide starts nothing, whatever the calls below set off.
    Config::get().showGuide = false;
    closeGuide();
    Game().UI.closeUI(UI::DaramView);
    getModel().doFinish();
    reqSaveGuideInfo(EndOfLessons);
    BattleController::get().skipBattle(BATTLE_TYPE::Drama);
}

void GuideController::doGuide(GuideId guide) {
    if (!Config::get().showGuide) return;
    GuideModel& model = getModel();
    model.updateData(guide);
    // A cached step of 0 means that there is nothing to resume. With 3 in the cache, the guide
    // goes on at step 3 instead of its start.
    if (model.getCacheStep() == 0) return model.startGuide();
    model.setStep(model.getCacheStep());
    // The cached step is used once; left in place, it would also be applied to the next guide that
    // is started.
    model.cleanCache();
    fireGlobalEvent(Event::GuideNextStep);
}

void GuideController::startGuideById(GuideId guide) {
    if (guide != None) doGuide(guide);
}

bool GuideController::isGuiding(std::optional<GuideId> guide) const {
    return getModel().isGuiding(guide);
}

GuideId GuideController::getGuideId() const {
    return getModel().getGuideId();
}

int GuideController::getCurStep() const {
    return getModel().getCurStep();
}

bool GuideController::isEnd() const {
    return getModel().isEnd();
}

void GuideController::openGuideView(const GuidePointer& pointer) {
    // If the level check fails, nothing opens and the step stays as it is.
    if (getModel().checkLevelLimit()) Game().UI.openUI(UI::GuideView, pointer);
}

void GuideController::pointAt(const Ref<Widget>& target, Callback<> onTap, bool closeOnTap) {
    openGuideView({target, target->getScreenRect().center(), std::move(onTap), closeOnTap});
}

void GuideController::closeGuide() {
    Game().UI.closeUI(UI::GuideView);
}

void GuideController::updateStepIndex() {
    getModel().updateStepIndex();
}

void GuideController::saveGuideFinish() {
    // Reads the current guide from the model, so it must be called before the model moves on to
    // another.
    reqSaveGuideInfo(getGuideId());
}

void GuideController::checkNextGuide() {
    getModel().checkNextGuide();
}

void GuideController::delayToCheckNextGuide() {
    TimerManager::get().delayToNextFrame(whileAlive([this](double) { checkNextGuide(); }));
}

void GuideController::delayToCheckStroyGuide() {
    TimerManager::get().delayToNextFrame(whileAlive([this](double) { getModel().checkStoryGuide(); }));
}

void GuideController::openGuideTalkView(int talkId, const Callback<>& onDone) {
    Game().UI.openUI(UI::GuideTalkView, {talkId, onDone});
}

void GuideController::openFirstVisitTalk(int talkId) {
    KeyValueStore& store = KeyValueStore::get();
    // One key for each player and talk: player 12 and talk 7 give "12agt7". Two players on one
    // device therefore each see the talk.
    const std::string key = fmt::format("{}agt{}", KingData::get().getPlayerId(), talkId);
    if (store.getStringForKey(key, "0") != "0") return;
    // Marked before the talk opens, so one that is broken off doesn't come again.
    store.setStringForKey(key, "1");
    openGuideTalkView(talkId);
}

void GuideController::openGameStartDramaView(int asideId, const Callback<>& onDone) {
    Game().UI.openUI(UI::GameStartDramaView, {asideId, onDone});
}

void GuideController::openTaskToggleView(int cardId) {
    Game().UI.openUI(UI::TaskToggleView, {cardId});
}

void GuideController::openGuideShowView(GuideId guide, TextId description, const Callback<void(Vec2)>& onDone) {
    Game().UI.openUI(UI::GuideShowView, {guide, description, onDone});
}

// The opening drama.

void GuideController::playOneDrama(int dramaId) {
    const auto drama = ConfigManager::getDramaCfg(dramaId);
    // Ids run without gaps from 1, and the first one without a configuration ends the drama. With
    // steps 1 to 3, the call for 4 finds nothing and finishes.
    if (!drama) return allDramaComplete();
    doShowDrama(*drama, whileAlive([this, dramaId] { playOneDrama(dramaId + 1); }));
}

void GuideController::doShowDrama(const DramaCfg& drama, const Callback<>& onDone) {
    // The first parameter, or 0 when the step has none. A battle step doesn't use it.
    const int id = atOr(drama.params, 0, 0);
    switch (drama.type) {
        case DramaType::Aside_fix: return openGameStartDramaView(id, onDone);
        case DramaType::Aside_editable: Game().UI.openUI(UI::GameDramaAside, {id, onDone}); return;
        case DramaType::Battle: return playDramaBattle(onDone);
        case DramaType::Talk: return openGuideTalkView(id, onDone);
    }
    logError("the opening drama has a step of unknown type {}", static_cast<int>(drama.type));
    // Goes on to the next step, since otherwise the chain would stop here and the first guide
    // would not start.
    onDone();
}

void GuideController::playDramaBattle(const Callback<>& onDone) {
    const Ref<OneBattleDataVo> battle = GuideDefine::getDramaBattleData2();
    // Set before the battle is played, so that its end can't come without a callback to continue
    // the drama.
    battle->setCompletaCallback(onDone);
    BattleController::get().playBattle(battle);
}

void GuideController::allDramaComplete() {
    // Cleared before the start, so that a later packet with FirstTalk is no longer held back.
    GameData::get().hasDrama = false;
    startGuideById(FirstTalk);
}
