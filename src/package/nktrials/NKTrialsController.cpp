/*
 * Runs the client side of the camp trials by joining the server's packets, the player's record and
 * the screens. Answers from the server are written to the model's NKTrialsVo first and announced
 * by global events afterwards, so listeners find the new state. What the camp trials share with
 * other endless modes comes from TrialMode, which learns the differences through kTraits,
 * getRecord, getRankType and getRankBands. Requests go out as CS packets, and their results come
 * back through the handlers set in registerSocketHandler. The record is emptied on disconnect.
 */
#include "package/nktrials/NKTrialsController.h"

#include "base/Ranges.h"
#include "core/CoreEvents.h"
#include "core/GameMode.h"
#include "package/battle/BattleController.h"
#include "package/battle/BattleEvents.h"
#include "package/battle/BattleScreens.h"
#include "package/battle/model/BattleModel.h"
#include "package/battle/model/vo/OneBattleDataVo.h"
#include "package/crossboss/CrossBossScreens.h"
#include "package/dup/DupEvents.h"
#include "package/mainUI/model/MainUIDefine.h"
#include "package/nktrials/NKTrialsEvents.h"
#include "package/nktrials/NKTrialsProtocol.h"
#include "package/nktrials/NKTrialsScreens.h"
#include "package/nktrials/NKTrialsTables.h"
#include "package/nktrials/model/NKTrialsDefine.h"
#include "package/nktrials/model/NKTrialsModel.h"
#include "package/nktrials/model/vo/NKTrialsVo.h"
#include "package/rank/RankController.h"

namespace {

// Everything in which the camp trials differ from other modes for the shared trial code: battle
// type, line-up, buff table, screens, events and texts. The hub is a screen of the cross boss
// package, while the other eight screens belong to the trials. JzTrialFightInfo and
// JzTrialGetAward are not fired in this controller but handed over here.
constexpr TrialTraits kTraits{.battleType = BATTLE_TYPE::NKTrials,
                              .lineUp = Formation_Type::NKTrials,
                              .buffs = ConfigManager::getJZTrialBuffCfg,
                              .screens = {.hub = UI::CrossBossEntranceView,
                                          .entry = UI::NKTrialsView,
                                          .battle = UI::NKTrialsBattleView,
                                          .buffChoice = UI::NKTrialsSelectBuffView,
                                          .chapterAward = UI::NKTrialsChatpterAward,
                                          .friendList = UI::NKTrialsFriendListView,
                                          .selfList = UI::NKTrialsSelfListView,
                                          .rankList = UI::NKTrialsRankView,
                                          .rankAwards = UI::NKTrialsRankAwardView},
                              .events = {.fightInfo = Event::JzTrialFightInfo,
                                         .firstPassAward = Event::JzTrialGetAward,
                                         .supportPanel = Event::JzTrialFriendSupportPanel,
                                         .supportUpdate = Event::JzTrialFriendSupportUpdate,
                                         .dispatch = Event::JzTrialDispatchHero},
                              .texts = {.wave{613548},
                                        .awardsBeginIn{613549},
                                        .friendsNotice{613532},
                                        .rankTitle{613543},
                                        .wavesPassed{613544},
                                        .ownRank{613515},
                                        .unranked{613522},
                                        .firstPassOf{613516},
                                        .wavesToGo{613540},
                                        .nothingLeft{613524}},
                              .buffHelpTip = MainUIDefine::Help_Type::NKTRIALS_SELECT_BUFF};

// Turns the packet into the form that the shared onBuffOffer takes, so the shared code needs no
// packet type of this mode.
EndlessBuffOffer toOffer(const SC_JZ_TRIAL_CHOOSE_BUFF_PANEL& packet) {
    const auto toHero = [](const JzTrialHeroState& hero) {
        // The values go in by position, and the order differs from the packet's: star stands
        // before level and hp before hp_max. Each pair has one type, so a swap would still compile
        // and show wrong numbers.
        return EndlessHeroState{hero.tid, hero.star, hero.level, hero.hp, hero.hp_max};
    };
    return {packet.floor, mapped(packet.heroes, toHero), packet.buffIds};
}

}  // namespace

// The four handlers are inherited; this class only decides which events reach them.
void NKTrialsController::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::BATTLE_PLAYER_OPENED, &NKTrialsController::onBattleBegin);
    addGlobalEventHandler(Event::JzTrialBattleWaveFinish, &NKTrialsController::onWaveEnd);
    addGlobalEventHandler(Event::BATTLE_END, &NKTrialsController::onBattleAwarded);
    addGlobalEventHandler(Event::JzTrialBattleEndOpenView, &NKTrialsController::onSceneClosed);
}

// Packets with a meaning of their own for the camp trials go to a member that takes the whole
// packet.
void NKTrialsController::registerSocketHandler() {
    handle(&NKTrialsController::onSCJzTrialInfo, &NKTrialsController::onSCJzTrialFriendSupportPanel,
           &NKTrialsController::onSCJzTrialFriendSupportUpdate, &NKTrialsController::onSCJzTrialDispatchHero,
           &NKTrialsController::onSCJzTrialAwardDetail);
    // The remaining packets match steps of the shared run, so lambdas unpack them into plain
    // values for the inherited handlers.
    handle<SC_JZ_TRIAL_CHOOSE_BUFF_PANEL>([this](const auto& packet) { onBuffOffer(toOffer(packet)); });
    handle<SC_JZ_TRIAL_CHOOSE_AND_CHALLENGE>([this](const auto& packet) { onBuffChosen(packet.buffId); });
    handle<SC_JZ_TRIAL_FIGHT_INFO>(
        [this](const auto& packet) { onFightInfo(packet.curId, packet.buffId, packet.awards, packet.maxId); });
    handle<SC_JZ_TRIAL_GET_AWARD>([this](const auto& packet) { onFirstPassAward(packet.fetchId); });
}

// Without this the camp, floors and supports of the ended session would still stand in the record
// at the next login.
void NKTrialsController::disconnect() {
    getModel().resetData();
}

void NKTrialsController::openNKTrialsView() {
    // A buff choice that still waits comes before any battle check, since the run cannot go on
    // until it is made.
    if (getRecord()->getBuffSelectData()) return openBuffChoice();
    const BattleController& battles = BattleController::get();
    const Ref<OneBattleDataVo> stored = battles.getModel().getBattleDataVo(BATTLE_TYPE::NKTrials);
    // Either sign of a running fight leads back to the battle scene. There may be no stored
    // battle, so the pointer is tested before its wave is asked for.
    if (battles.getIsInBattleTime(BATTLE_TYPE::NKTrials) || (stored && stored->getWaveIsBattling()))
        Game().UI.openUI(UI::BattleScene, {stored});
    else
        Game().UI.openUI(UI::NKTrialsView);
}

void NKTrialsController::openNKTrialsSupportView() {
    Game().UI.openUI(UI::NKTrialsSupportView);
}

void NKTrialsController::openNKTrialsPreviewView() {
    Game().UI.openUI(UI::NKTrialsPreviewView);
}

const TrialTraits& NKTrialsController::getTraits() const {
    return kTraits;
}

// Hands out the model's own NKTrialsVo as its base type, so what the shared code changes is seen
// by the model too.
Ref<EndlessVo> NKTrialsController::getRecord() const {
    return getModel().getNKTrialVo();
}

// Follows the camp in the record, so the leaderboard changes as soon as an info packet brings
// another camp.
RankType NKTrialsController::getRankType() const {
    return NKTrialsDefine::getRankType(getModel().getNKTrialVo()->getCamp());
}

// Returns a copy of the present camp's bands, or an empty list if the table has no row for that
// camp.
std::vector<TrialRankCfg> NKTrialsController::getRankBands() const {
    const auto trial = ConfigManager::getJZTrialCfg(static_cast<int>(getModel().getNKTrialVo()->getCamp()));
    return trial ? trial->rank_list : std::vector<TrialRankCfg>();
}

// The flag is set before the message leaves, so the record already counts as waiting when the
// answer comes in.
void NKTrialsController::reqChooseBuff(int buffId) {
    getRecord()->awaitsWave = true;
    sendMsg(CS_JZ_TRIAL_CHOOSE_AND_CHALLENGE{buffId});
}

// Names no floor: the server knows which award waits, and the fetchId in its answer goes to
// onFirstPassAward.
void NKTrialsController::reqTrialGetAward() {
    sendMsg(CS_JZ_TRIAL_GET_AWARD{});
}

void NKTrialsController::reqJzTrialAwardDetail() {
    sendMsg(CS_JZ_TRIAL_AWARD_DETAIL{});
}

void NKTrialsController::reqFriendSupportPanelInfo() {
    sendMsg(CS_JZ_TRIAL_FRIEND_SUPPORT_PANEL{});
}

// Leaves the record as it is; the support list changes when the server's update packet arrives.
void NKTrialsController::reqChooseSupport(DupDefine::SupportAction action, const SupportId& id) {
    sendMsg(CS_JZ_TRIAL_CHOOSE_SUPPORT{action, id});
}

void NKTrialsController::reqDispatchHero(const HeroId& heroId) {
    sendMsg(CS_JZ_TRIAL_DISPATCH_HERO{heroId});
}

// The record must be filled first, because the rank request below takes its leaderboard from the
// camp that this packet brings. Listeners of JzTrialInfo also run before that request is sent.
void NKTrialsController::onSCJzTrialInfo(const SC_JZ_TRIAL_INFO& packet) {
    getModel().getNKTrialVo()->parseServerData(packet);
    fireGlobalEvent(Event::JzTrialInfo);
    RankController::get().reqRankInfo(getRankType(), RankSubtype::TopThree);
    fireGlobalEvent(Event::UPDATE_DUP_RED_DOC);
}

// The panel packet carries both the friends' heroes and the hero that the player lends, so the
// events for both are fired.
void NKTrialsController::onSCJzTrialFriendSupportPanel(const SC_JZ_TRIAL_FRIEND_SUPPORT_PANEL& packet) {
    getModel().initNKTrialsSupportInfo(packet);
    fireGlobalEvent(Event::JzTrialFriendSupportPanel);
    fireGlobalEvent(Event::JzTrialDispatchHero);
    fireGlobalEvent(Event::UPDATE_DUP_RED_DOC);
}

void NKTrialsController::onSCJzTrialFriendSupportUpdate(const SC_JZ_TRIAL_FRIEND_SUPPORT_UPDATE& packet) {
    getModel().updateNKTrialsSupportInfo(packet);
    fireGlobalEvent(Event::JzTrialFriendSupportUpdate);
}

void NKTrialsController::onSCJzTrialDispatchHero(const SC_JZ_TRIAL_DISPATCH_HERO& packet) {
    getModel().updateNKTrialsDispatchInfo(packet);
    fireGlobalEvent(Event::JzTrialDispatchHero);
    fireGlobalEvent(Event::UPDATE_DUP_RED_DOC);
}

// Nothing is kept in the model: the progress of the camps goes straight to the screen as its
// opening argument.
void NKTrialsController::onSCJzTrialAwardDetail(const SC_JZ_TRIAL_AWARD_DETAIL& packet) {
    Game().UI.openUI(UI::NKTrialsRewardView, {packet.camps});
}
