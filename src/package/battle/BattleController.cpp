/*
 * Carries battles from request to playback. A battle's header waits in _pendingBattles while log
 * packets are added to it; an empty log marks its end and passes it to receiveBattle. The model
 * then turns it into a battle, which is finished at once, played in the background or shown in the
 * scene. _shownBattle decides whether playback considers opening the scene or deals with the one
 * already open. A request begun in beginRequest is ended when a complete battle arrives.
 */
#include "package/battle/BattleController.h"

#include "base/Log.h"
#include "base/Ranges.h"
#include "core/Config.h"
#include "core/CoreEvents.h"
#include "core/GameMode.h"
#include "core/config/ConfigManager.h"
#include "package/battle/BattleEvents.h"
#include "package/battle/BattleScreens.h"
#include "package/battle/model/BattleModel.h"
#include "package/battle/model/vo/OneBattleDataVo.h"
#include "package/crossboss/CrossBossController.h"
#include "package/dup/DupController.h"
#include "package/global/KingData.h"
#include "package/mainUI/MainUIController.h"
#include "package/onhook/OnHookController.h"
#include "package/tips/TipsController.h"
#include "package/uncommonstep/UncommonStepController.h"

namespace {

constexpr TextId kCompareNeedsLevel{43012}, kSkippedRounds{17645};
constexpr ParamId<int> kCompareLevel{262};
constexpr double kSceneReopenDelay = 0.02;
/// Battles of which the end never comes must not pile up.
constexpr std::size_t kMostPending = 100;

/// Uses up the player's choice to fight this floor of a tower without the scene.
bool takeSkipSceneChoice(BATTLE_TYPE type) {
    // The flag is cleared as it is used, so the choice holds for one battle. The type is tested
    // first, which leaves the choice standing when some other battle comes in between.
    KingData& king = KingData::get();
    if (type == BATTLE_TYPE::TowerDup && king.getSkipTowerBattleScene()) {
        king.setSkipTowerBattleScene(false);
        return true;
    }
    if (type == BATTLE_TYPE::HightTower && king.getSkipHightTowerBattleScene()) {
        king.setSkipHightTowerBattleScene(false);
        return true;
    }
    return false;
}

}  // namespace

void BattleController::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::GAME_START, [this] { getModel().refreshScaleX2Data(); });
    addGlobalEventHandler(Event::CLOSE_CUR_BATTLE_SCENE, &BattleController::closeBattleScene);
}

void BattleController::registerSocketHandler() {
    handle(&BattleController::onSCBattle, &BattleController::onSCBattleLog, &BattleController::onSCBattleAward,
           &BattleController::onSCBattleElement, &BattleController::onSCBeChallenge);
}

void BattleController::disconnect() {
    clearBattles();
}

void BattleController::backLogin() {
    clearBattles();
    BaseController::backLogin();
}

void BattleController::clearBattles() {
    _videoIds.clear();
    _isVideoListRunning = false;
    // The records first: a scene that closes on a running fight may finish it.
    getModel().clearAllBattleData();
    closeBattleScene();
}

void BattleController::reqStartBattle(BATTLE_TYPE type, const BattleRequest& request) {
    const BattleTraits& traits = BattleDefine::getTraits(type);
    if (traits.has(BattleTraits::Compare)) {
        const int level = ConfigManager::getSystemParam(kCompareLevel);
        if (KingData::get().getLevel() < level) return TipsController::get().showTips(kCompareNeedsLevel, level);
    }
    // A battle of this type that is not over is played again, and nothing is sent to the server.
    if (const auto running = getIsInBattleTime(type)) return playBattle(running);
    // A series asks by itself for its next wave, and again for one that had to wait for the player's choice.
    if (traits.has(BattleTraits::Wave) || beginRequest(type, request))
        sendMsg(CS_BATTLE{type, request.id, request.target, request.skip});
}

bool BattleController::beginRequest(BATTLE_TYPE type, const BattleRequest& request) {
    const std::pair requested(type, request);
    // The exchange stores the new request and yields the old one for the comparison. Asking for A
    // and then B ends the wait for A first, while asking for A twice leaves it to _request whether
    // the second may go out.
    if (std::exchange(_requested, requested) != requested) _request.end();
    return _request.begin();
}

// A second header with the same id replaces the first, together with the logs gathered for it, and
// goes to the back. When a 101st would be waiting, the front one, which has waited longest, is
// dropped.
void BattleController::onSCBattle(const SC_BATTLE& packet) {
    std::erase_if(_pendingBattles, [&](const auto& header) { return header->battleId == packet.battleId; });
    _pendingBattles.push_back(make<SC_BATTLE>(packet));
    if (_pendingBattles.size() > kMostPending) _pendingBattles.erase(_pendingBattles.begin());
}

// Logs are added in order of arrival, and those without a waiting header are ignored. If a header
// came with no entries, packets of 30, 20 and 0 would give a battle of 50, with the last only
// marking the end.
void BattleController::onSCBattleLog(const SC_BATTLE_LOG& packet) {
    const auto* found = findBy(_pendingBattles, &SC_BATTLE::battleId, packet.battleId);
    if (!found) return;
    // The reference is copied because found points into the list, and the erase below would leave
    // it dangling. The copy also keeps the header alive until its contents are moved out.
    const Ref<SC_BATTLE> header = *found;
    if (!packet.logList.empty()) return appendAll(header->logList, packet.logList);
    std::erase(_pendingBattles, header);
    receiveBattle(std::move(*header));
}

void BattleController::receiveBattle(SC_BATTLE header) {
    _request.end();
    if (Config::get().Debug && Config::get().LogKeyword == "battle") logInfo("battle: {}", toJson(header).dump());

    // Both answers are worked out before the header is moved into the model, since its fields
    // cannot be relied on afterwards.
    const bool isSilent = header.isResend == BattleResend::Resent || isSilentWave(header);
    const bool isNextOfList = _isNextOfListAsked && !_videoIds.empty() && _videoIds.front() == header.battleId;
    const Ref<OneBattleDataVo> battle = getModel().parseBattleServerData(std::move(header));

    // The order of the branches matters: a skipped battle is settled without being played, even
    // when it is next in the video list, and a replay from that list is shown even if it would
    // otherwise be silent.
    if (battle->getIsSkipBattle()) {
        if (battle->is(BATTLE_TYPE::PVP) && !battle->getIsReplay())
            battle->doBattleFinish();
        else
            reqBattleAward(battle->getBattleType());
    } else if (isNextOfList) {
        _videoIds.pop_front();
        _isNextOfListAsked = false;
        battle->setMatch(_videoList);
        playBattle(battle);
    } else if (isSilent) {
        playBattleData(battle);
    } else {
        playBattle(battle);
    }
    // Comes last because it moves on a battle that has already been handed to one of the branches
    // above.
    applyTowerQuickStart(*battle);
}

/// The next wave does not call the player back to a series that they have left.
bool BattleController::isSilentWave(const SC_BATTLE& header) const {
    const BattleTraits& traits = BattleDefine::getTraits(header.battleType);
    if (!traits.has(BattleTraits::Wave) || header.isResend == BattleResend::Replay) return false;
    // While the player is in the city and the shown battle is endless, a new wave is silent
    // whatever series it belongs to.
    if (_shownBattle && _shownBattle->getTraits().has(BattleTraits::Endless) && MainUIController::get().isInCity())
        return true;

    const Ref<OneBattleDataVo> stored = getModel().getBattleDataVo(header.battleType);
    // A wave is shown if its own series is on screen, or if no wave of that series is still being
    // fought.
    if (getCurShowBattleType() == header.battleType || !stored || !stored->getWaveIsBattling()) return false;
    // The first extra value is the wave at which an endless run began.
    return !traits.has(BattleTraits::Endless) || BattleHeaderVo::getExtNumber(header.dataList, 0) != header.dupId;
}

void BattleController::applyTowerQuickStart(OneBattleDataVo& battle) {
    if (!battle.is(BATTLE_TYPE::TowerDup) || !getModel().getTowerDupIsQuickStart() || !battle.getCanSkip()) return;
    // Cleared only once a tower battle that can be skipped has come, so an earlier one that cannot
    // leaves the quick start waiting.
    getModel().setTowerDupIsQuickStart(false);
    // A negative result means no tip; 0 still shows one.
    if (const int rounds = battle.setPassHalfRound(); rounds >= 0)
        TipsController::get().showTips(kSkippedRounds, rounds);
}

void BattleController::playBattle(const Ref<OneBattleDataVo>& battle, bool isReEntry) {
    if (_shownBattle) return playOverOpenScene(battle);

    const BATTLE_TYPE type = battle->getBattleType();
    const bool isReplay = battle->getIsReplay();
    // A match counts as unattended when its view is closed, unless it is a replay or the player is
    // coming back through tryReBattle, which passes isReEntry as true.
    const bool isUnattendedMatch = type == BATTLE_TYPE::UncommonStep && !isReEntry && !isReplay &&
                                   !UncommonStepController::get().isMatchingViewOpen();
    if (isUnattendedMatch || takeSkipSceneChoice(type)) return playBattleData(battle);
    // A wave finds only the player who waits for it; a replay was asked for.
    if (type == BATTLE_TYPE::EndlessDup && !isReplay && !DupController::get().isDupViewOpen()) return;
    // Returning here does not start the battle. While the model holds it and it is not over,
    // tryReBattle can still find it.
    if (type == BATTLE_TYPE::NKTrials && !isReplay && !CrossBossController::get().isEntranceViewOpen()) return;

    Game().UI.closeAllDialogOpenUI2();
    openBattleScene(battle);
}

// The next wave of the shown series starts in the open scene, and an excursion gets a scene of its
// own. Other battles start without a change of scene, unless they have been shown before.
void BattleController::playOverOpenScene(const Ref<OneBattleDataVo>& battle) {
    const bool isNextWave = battle->getIsWaveBattleType() && getCurShowBattleType() == battle->getBattleType();
    if (isNextWave) return playBattleData(battle);
    if (battle->is(BATTLE_TYPE::Excursion)) {
        closeBattleScene();
        // The player may abandon the battle during the short wait, so this is checked when the
        // wait ends. The scene is then opened directly, without another pass through playBattle.
        Game().Timer.delayCallback(kSceneReopenDelay, whileAlive([this, battle] {
                                       if (!battle->getIsAbandoned()) openBattleScene(battle);
                                   }));
    } else if (!battle->getHasShowed()) {
        playBattleData(battle);
    }
}

void BattleController::playBattleData(const Ref<OneBattleDataVo>& battle) {
    if (battle) battle->startPlayBattle();
}

void BattleController::skipBattle(BATTLE_TYPE type) {
    if (const auto battle = getModel().getBattleDataVo(type)) battle->doBattleFinish();
}

// Null stands both for no stored battle and for one that is over, so callers need only test the
// result.
Ref<OneBattleDataVo> BattleController::getIsInBattleTime(BATTLE_TYPE type) const {
    const Ref<OneBattleDataVo> battle = getModel().getBattleDataVo(type);
    return battle && !battle->getIsOver() ? battle : nullptr;
}

// True means that a running battle was found, not that its scene opened, since playBattle may
// still play it in the background or return early.
bool BattleController::tryReBattle(BATTLE_TYPE type) {
    const Ref<OneBattleDataVo> running = getIsInBattleTime(type);
    if (running) playBattle(running, true);
    return static_cast<bool>(running);
}

bool BattleController::getBattleIsShowing(const BattleId& battleId) const {
    return _shownBattle && _shownBattle->getId() == battleId;
}

std::optional<BATTLE_TYPE> BattleController::getCurShowBattleType() const {
    return _shownBattle ? std::optional(_shownBattle->getBattleType()) : std::nullopt;
}

void BattleController::closeBattleScene() {
    Game().UI.closeUI(UI::BattleScene);
}

// Only story battles and those with the Compare trait close the on-hook view; for other types
// nothing happens.
void BattleController::closeBattleStartView(BATTLE_TYPE type) {
    if (type == BATTLE_TYPE::Story || BattleDefine::getTraits(type).has(BattleTraits::Compare))
        OnHookController::get().closeOnHookView();
}

void BattleController::onSCBeChallenge(const SC_BE_CHALLENGE& packet) {
    getModel().parseBeChallenge(packet.list);
}
