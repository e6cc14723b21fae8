/*
 * Takes a fight from its award request to the screens that follow it. The request reports how long
 * the stored record played; the answer stops that record, marks it as awarded and closes its
 * scene. A route worked out from the type, the winner and the items then names a sound and a
 * result screen, which either opens here or is handed to the controller of the mode. Separately, a
 * closed scene sends the player back to the screen named by the traits of its battle.
 */
#include "core/GameMode.h"
#include "package/battle/BattleController.h"
#include "package/battle/BattleEvents.h"
#include "package/battle/BattleScreens.h"
#include "package/battle/model/BattleModel.h"
#include "package/battle/model/vo/OneBattleDataVo.h"
#include "package/dragon/DragonEvents.h"
#include "package/dup/DupController.h"
#include "package/dup/tower/DupTowerController.h"
#include "package/friend/FriendController.h"
#include "package/guild/GuildController.h"
#include "package/guild/war/GuildWarController.h"
#include "package/heaven/HeavenController.h"
#include "package/mergeserver/MergeServerController.h"
#include "package/nationalwar/NationalWarController.h"
#include "package/onhook/OnHookEvents.h"
#include "package/uncommonstep/UncommonStepController.h"
#include "package/uncommonstep/UncommonStepEvents.h"
#include "package/video/VideoController.h"

namespace {

constexpr AudioId kSuccessSound{2221}, kFailSound{2222};
/// The play time reported for a fight that has no record.
constexpr double kUnknownPlaySeconds = 120;

}  // namespace

// The time comes from the record that the model stores under this type, whichever battle the scene
// shows. Without such a record, 120 seconds are reported.
void BattleController::reqBattleAward(BATTLE_TYPE type) {
    const Ref<OneBattleDataVo> battle = getModel().getBattleDataVo(type);
    sendMsg(CS_BATTLE_AWARD{type, battle ? battle->getBattleTime() : kUnknownPlaySeconds});
}

void BattleController::onSCBattleAward(const SC_BATTLE_AWARD& packet) {
    const BATTLE_TYPE type = packet.battleType;
    Ref<OneBattleDataVo> battle = getModel().getBattleDataVo(type);
    // A swept expedition has no fight, and must not take the result of an earlier one.
    if (battle && type == BATTLE_TYPE::HeroExpedition && battle->getHasGetedAward()) battle = nullptr;
    // The record moves into the result here, so the code below has to use `result.battle`; the
    // local pointer no longer holds it.
    const BattleResult result{std::move(battle), packet.items, packet.attrs, packet.extraItems};
    if (!result.battle) {
        // Without a record, the answer for another type ends here, with no sound and no screen.
        if (type != BATTLE_TYPE::HeroExpedition) return;
        // An expedition without a usable record counts as won. The type is passed along because
        // this result has no record to read it from.
        playSuccessSound();
        return DupController::get().openEndlessBattleSuccView(result, type);
    }

    result.battle->stopBattle();
    // The check above reads this mark: if the model still holds this record when the next
    // expedition answer comes, that answer is taken for a sweep.
    result.battle->setHasGetedAward();
    result.battle->closeBattleScene();

    // The last argument tells whether the award has at least one item. Extra items do not count:
    // with no items and two extra items it is still false.
    const BattleResultRoute route =
        BattleDefine::routeResult(type, result.battle->getSelfIsWin(), !result.items.empty());
    // A route whose sound is neither of the two stays silent.
    if (route.sound == BattleResultSound::Success) playSuccessSound();
    if (route.sound == BattleResultSound::Failure) playFailSound();
    openResultView(route.screen, result);
}

// Opens the screen in one of two ways: directly with the whole result, or through the controller
// of the mode.
void BattleController::openResultView(BattleResultScreen screen, const BattleResult& result) {
    using enum BattleResultScreen;
    DupController& dups = DupController::get();
    // clang-format off
    switch (screen) {
    // No screen follows, but an award that led here has already stopped its fight and closed the
    // scene.
    case None: return;
    case Succ: return openBattleSuccView(result);
    case Fail: return openBattleFailView(result);
    case ArenaSucc: Game().UI.openUI(UI::BattleArenaSuccView, result); return;
    case ArenaFail: Game().UI.openUI(UI::BattleArenaFailView, result); return;
    case Compare: return FriendController::get().openCompareResultView(result);
    case Damage: return dups.openDamageBattleSuccView(result);
    case EndlessSucc: return dups.openEndlessBattleSuccView(result);
    case ExcursionSucc: Game().UI.openUI(UI::BattleExcursionSuccView, result); return;
    case GuildDupSucc: return GuildController::get().openGuildDupBattleSuccView(result);
    case GuildWarSucc: return GuildWarController::get().openBattleGuildWarSuccView(result);
    case HeavenSucc: return HeavenController::get().openBattleHeavenSuccView(result);
    case HightTowerSucc: return DupTowerController::get().openHightTowerBattleSuccView(result);
    case HightTowerChallengeSucc: return DupTowerController::get().openHightTowerChallengeSuccView(result);
    // This one gets the record alone, without items or attributes.
    case HightTowerChallengeFail: return DupTowerController::get().openHightTowerChallengeFailView({result.battle});
    case JzFightSucc: return dups.openJzFightBattleSuccView(result);
    case LshySuccPve: Game().UI.openUI(UI::BattleLshySuccPveView, result); return;
    case MergeServerSucc: return MergeServerController::get().openBattleMergeServerSuccView(result);
    case NationalWarSucc: return NationalWarController::get().openNationalWarSuccView(result);
    case TempleSucc: return dups.openTempleBattleSuccView(result);
    case TowerSucc: return dups.openTowerBattleSuccView(result);
    case UncommonStepSucc: return UncommonStepController::get().openUncommonStepSuccView(result);
    case UncommonStepFail: return UncommonStepController::get().openUncommonStepFailView(result);
    case WorldbossSucc: Game().UI.openUI(UI::BattleWorldbossSuccView, result); return;
    case WrangleSucc: Game().UI.openUI(UI::BattleWrangleSuccView, result); return;
    }
    // clang-format on
}

// The way back depends on the traits of the battle, not on a switch over its type; the type goes
// along where the receiver has to tell modes apart.
void BattleController::openBattleStartView(const Ref<OneBattleDataVo>& battle) {
    const BATTLE_TYPE type = battle->getBattleType();
    switch (battle->getTraits().back) {
        case BattleReturn::Nowhere: return;
        case BattleReturn::OnHook: return fireGlobalEvent(Event::ON_HOOK_OPEN_VIEW, {.checkBattle = false});
        case BattleReturn::DupHub: return fireGlobalEvent(Event::DUP_BATTLE_END_OPEN_VIEW, type);
        case BattleReturn::NKTrials: return fireGlobalEvent(Event::JzTrialBattleEndOpenView, type);
        case BattleReturn::UncommonStep: return fireGlobalEvent(Event::UNCOMMON_STEP_OPEN_VIEW);
        case BattleReturn::DragonTask: return fireGlobalEvent(Event::DRAGON_OPEN_TASK_VIEW, type);
        case BattleReturn::VideoDetails:
            // A fight played as part of a list does not bring the match back, as the list goes on
            // to its next fight or its result.
            if (!battle->getIsInVideoList()) VideoController::get().showMatchAgain(type);
    }
}

void BattleController::playSuccessSound() {
    Game().Audio.play(kSuccessSound);
}

void BattleController::playFailSound() {
    Game().Audio.play(kFailSound);
}
