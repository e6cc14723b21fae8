/*
 * Connects the endless trial to the server, the battle system and its screens. The flow of a run,
 * from buff offer to wave to award, is inherited from TrialMode, which reads kTraits for the
 * battle type, screens, events and texts to use. Global events and packets are routed either to
 * those shared handlers or to the handlers here for the panel and the lent heroes. Both sides work
 * on the one EndlessVo held by the model, so a handler updates that record before it fires an
 * event that makes listeners read it.
 */
#include "package/dup/endless/DupEndlessController.h"

#include "base/Ranges.h"
#include "core/CoreEvents.h"
#include "core/GameMode.h"
#include "core/utils/PathUtil.h"
#include "package/battle/BattleController.h"
#include "package/battle/BattleEvents.h"
#include "package/battle/BattleScreens.h"
#include "package/battle/model/BattleModel.h"
#include "package/battle/model/vo/OneBattleDataVo.h"
#include "package/common/Holdings.h"
#include "package/dup/DupBattles.h"
#include "package/dup/DupEvents.h"
#include "package/dup/DupScreens.h"
#include "package/dup/endless/DupEndlessEvents.h"
#include "package/dup/endless/DupEndlessProtocol.h"
#include "package/dup/endless/DupEndlessScreens.h"
#include "package/dup/endless/model/DupEndlessModel.h"
#include "package/dup/endless/model/vo/EndlessVo.h"
#include "package/dup/expedition/DupExpeditionController.h"
#include "package/dup/model/DupStates.h"
#include "package/mainUI/model/MainUIDefine.h"
#include "package/rank/RankController.h"
#include "package/tips/TipsController.h"

namespace {
constexpr TextId kLendingPaid{401}, kHeroLent{12075};

// TrialMode reaches everything specific to this trial through these values. They have static
// storage, so the reference returned by getTraits stays valid for the whole program.
constexpr TrialTraits kTraits{.battleType = BATTLE_TYPE::EndlessDup,
                              .lineUp = Formation_Type::Trial,
                              .buffs = ConfigManager::getTrialBuffCfg,
                              .screens = {.hub = UI::DupView,
                                          .entry = UI::EndlessView,
                                          .battle = UI::EndlessBattleView,
                                          .buffChoice = UI::EndlessSelectBuffView,
                                          .chapterAward = UI::EndlessChatpterAward,
                                          .friendList = UI::EndlessFriendListView,
                                          .selfList = UI::EndlessSelfListView,
                                          .rankList = UI::EndlessRankView,
                                          .rankAwards = UI::EndlessRankAwardView},
                              .events = {.fightInfo = Event::UPDATE_ENDLESS_BATTLE_INFO,
                                         .firstPassAward = Event::UPDATE_FIRST_PASS_AWARD,
                                         .supportPanel = Event::INIT_ENDLESS_SUPPORT_INFO,
                                         .supportUpdate = Event::UPDATE_ENDLESS_SUPPORT_INFO,
                                         .dispatch = Event::UPDATE_ENDLESS_DISPATCH_HERO},
                              .texts = {.wave{12086},
                                        .awardsBeginIn{12063},
                                        .friendsNotice{12028},
                                        .rankTitle{39033},
                                        .wavesPassed{12081},
                                        .ownRank{12006},
                                        .unranked{12007},
                                        .firstPassOf{12021},
                                        .wavesToGo{12009}},
                              .buffHelpTip = MainUIDefine::Help_Type::ENDLESS_SELECT_BUFF,
                              .ownRankAwards = 3};
}  // namespace

// Follows a battle through its stages: opening brings up the battle view, a finished wave asks for
// the current one, and the award and the closing of the scene together decide when the trial is
// entered again. The handlers filter by battle type themselves, as other modes raise the same
// events.
void DupEndlessController::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::BATTLE_PLAYER_OPENED, &DupEndlessController::onBattleBegin);
    addGlobalEventHandler(Event::ENDLESS_WAVE_FINISH, &DupEndlessController::onWaveEnd);
    addGlobalEventHandler(Event::BATTLE_END, &DupEndlessController::onBattleAwarded);
    addGlobalEventHandler(Event::DUP_BATTLE_END_OPEN_VIEW, &DupEndlessController::onSceneClosed);
}

void DupEndlessController::registerSocketHandler() {
    handle(&DupEndlessController::onSCTrialPanel, &DupEndlessController::onSCFriendSupportPanel,
           &DupEndlessController::onSCFriendSupportUpdate, &DupEndlessController::onSCDispatchHero);
    // The lambdas unpack packets into plain arguments, so TrialMode needs no knowledge of this
    // trial's protocol.
    handle<SC_CHOOSE_BUFF_PANEL>([this](const auto& packet) {
        onBuffOffer({packet.waveId, packet.heroes, packet.buffIds});
    });
    handle<SC_CHOOSE_AND_CHALLENGE>([this](const auto& packet) { onBuffChosen(packet.buffId); });
    // The order matters: curId and maxId are both integers, and onFightInfo takes the current wave
    // first and the best wave last.
    handle<SC_TRIAL_FIGHT_INFO>(
        [this](const auto& packet) { onFightInfo(packet.curId, packet.buffId, packet.awards, packet.maxId); });
    handle<SC_TRIAL_GET_AWARD>([this](const auto& packet) { onFirstPassAward(packet.fetchId); });
}

// The record belongs to the session; the next SC_TRIAL_PANEL fills it again.
void DupEndlessController::disconnect() {
    getModel().resetData();
}

// Leads to one of four places: the waiting buff choice, the entry screen when no run is going on,
// the scene of the stored battle, or a new request for the battle.
void DupEndlessController::openEndlessView(bool showRunningBattle) {
    const Ref<EndlessVo> endless = getModel().getEndlessInfo();
    // A waiting offer comes before the rest, since the run can't go on until a buff is chosen.
    if (endless->getBuffSelectData()) return openBuffChoice();

    BattleController& battles = BattleController::get();
    const Ref<OneBattleDataVo> stored = battles.getModel().getBattleDataVo(BATTLE_TYPE::EndlessDup);
    // A run counts as going on if the battle is running or the stored record still has a wave in
    // battle. There may be no stored record, hence the null test.
    if (!DupBattles::isRunning(BATTLE_TYPE::EndlessDup) && !(stored && stored->getWaveIsBattling())) {
        Game().UI.openUI(UI::EndlessView);
        RankController::get().reqRankInfo(RankType::EndlessTrial, RankSubtype::TopThree);
    } else if (showRunningBattle) {
        Game().UI.openUI(UI::BattleScene, {stored});
    } else {
        // Uses the record's start id, whereas the step from wave to wave in reqCurrentWave uses
        // the current id.
        battles.reqStartBattle(BATTLE_TYPE::EndlessDup, {.id = endless->getStartId()});
    }
}

void DupEndlessController::openEndlessRewardView() {
    Game().UI.openUI(UI::EndlessRewardView);
}

void DupEndlessController::openEndlessSupportView() {
    Game().UI.openUI(UI::EndlessSupportView);
}

void DupEndlessController::openEndlessRankView() {
    Game().UI.openUI(UI::EndlessRankMasterView);
}

std::optional<FeatureState> DupEndlessController::getEndlessState() const {
    return DupStates::ofEndless(DupBattles::isRunning(BATTLE_TYPE::EndlessDup));
}

const TrialTraits& DupEndlessController::getTraits() const {
    return kTraits;
}

Ref<EndlessVo> DupEndlessController::getRecord() const {
    return getModel().getEndlessInfo();
}

// Copies the configuration rows into a plain vector, which callers may keep or change without
// touching the table.
std::vector<TrialRankCfg> DupEndlessController::getRankBands() const {
    return mapped(ConfigManager::getTrialRankCfg(), [](auto band) { return *band; });
}

void DupEndlessController::reqChooseBuff(int buffId) {
    // Set before sending, because onBuffChosen starts the wave only when it finds this flag. A
    // choice confirmed without it updates the record and screens but requests no battle.
    getRecord()->awaitsWave = true;
    sendMsg(CS_CHOOSE_AND_CHALLENGE{buffId});
}

// Sends no wave: the server's answer carries the next fetchId, which onFirstPassAward stores.
void DupEndlessController::reqTrialGetAward() {
    sendMsg(CS_TRIAL_GET_AWARD{});
}

void DupEndlessController::reqFriendSupportPanelInfo() {
    sendMsg(CS_FRIEND_SUPPORT_PANEL{});
}

void DupEndlessController::reqChooseSupport(DupDefine::SupportAction action, const SupportId& id) {
    sendMsg(CS_CHOOSE_SUPPORT{action, id});
}

void DupEndlessController::reqDispatchHero(const HeroId& heroId) {
    sendMsg(CS_DISPATCH_HERO{heroId});
}

void DupEndlessController::onSCTrialPanel(const SC_TRIAL_PANEL& packet) {
    // The record is filled first, so whoever reacts to the event reads the new state.
    getModel().parseEndlessServerData(packet);
    fireGlobalEvent(Event::UPDATE_DUP_RED_DOC);
}

// One packet serves two modes, and its kind decides who receives the heroes. Expedition data goes
// to that mode's controller without an event from here; other kinds are ignored.
void DupEndlessController::onSCFriendSupportPanel(const SC_FRIEND_SUPPORT_PANEL& packet) {
    if (packet.kind == DupDefine::SupportPanelKind::Endless) {
        getModel().initEndlessSupportInfo(packet.dispatched, packet.supports);
        fireGlobalEvent(Event::UPDATE_DUP_RED_DOC);
    } else if (packet.kind == DupDefine::SupportPanelKind::Expedition) {
        DupExpeditionController::get().initSupportInfo(packet.dispatched, packet.supports);
    }
}

void DupEndlessController::onSCFriendSupportUpdate(const SC_FRIEND_SUPPORT_UPDATE& packet) {
    // A change to the list already held, unlike the panel packet, which initialises it.
    getModel().updateEndlessSupportInfo(packet.changed, packet.removed);
}

// On any result but 0 the record stays as it was and no tips appear, yet the red mark is still
// refreshed.
void DupEndlessController::onSCDispatchHero(const SC_DISPATCH_HERO& packet) {
    if (packet.result == 0) {
        // Must precede the dispatch event below, whose listeners would otherwise see the old lent
        // hero.
        getModel().getEndlessInfo()->updateDispatch(packet.dispatched);
        TipsController::get().showTips(kLendingPaid, PathUtil::getItemIconPath(Holdings::kCoinTid));
        TipsController::get().showTips(kHeroLent);
        fireGlobalEvent(Event::UPDATE_ENDLESS_DISPATCH_HERO);
    }
    fireGlobalEvent(Event::UPDATE_DUP_RED_DOC);
}
