/*
 * Plays two wave trials with one set of templates; `Endless` and `CampTrial` supply the packets,
 * tables and battle types in which they differ. Saving the line-up starts a run and offers buffs,
 * choosing one opens the waves, and the request for the next wave books the last one as passed.
 * After five waves another buff is due. A run ends when a battle comes to its award, which pays
 * what the run has earned. The camp's trial also pays for the rank and moves on to the next camp
 * when its time is over.
 */
#include "standin/features/DupEndless.h"

#include "package/common/RankBands.h"
#include "package/dup/endless/DupEndlessProtocol.h"
#include "package/dup/endless/DupEndlessTables.h"
#include "package/nktrials/NKTrialsProtocol.h"
#include "package/nktrials/NKTrialsTables.h"
#include "standin/Tables.h"
#include "standin/features/Bag.h"
#include "standin/features/Battle.h"
#include "standin/features/Days.h"
#include "standin/features/DupLending.h"
#include "standin/features/Formation.h"
#include "standin/features/Mail.h"
#include "standin/features/Rank.h"

// The endless trial, and the trial of a camp, which is the same in packets of its own.

namespace standin {
namespace {

// Buffs are counted from the run's first wave, awards from the wave last claimed.
constexpr int kWavesPerBuff = 5, kWavesPerAward = 5;
/// A run is lost this far beyond the best wave before it.
constexpr int kWavesGained = 4;
// Item id and amount. The first two are for one paid wave, the third for lending a hero.
constexpr ItemCount kWaveExp{22, 8000}, kWaveCoins{1, 15000}, kLendingPay{1, 20000};

// A `Mode` for the templates below. Whatever they use through `Mode::` has to exist here and in
// `CampTrial` under the same name, even where one of the two has nothing to do.
struct Endless {
    using Panel = SC_TRIAL_PANEL;
    using FightInfo = SC_TRIAL_FIGHT_INFO;
    using ChooseBuff = CS_CHOOSE_AND_CHALLENGE;
    using BuffChosen = SC_CHOOSE_AND_CHALLENGE;
    using Claim = CS_TRIAL_GET_AWARD;
    using Claimed = SC_TRIAL_GET_AWARD;
    using AskForSupport = CS_FRIEND_SUPPORT_PANEL;
    using ChooseSupport = CS_CHOOSE_SUPPORT;
    using Dispatch = CS_DISPATCH_HERO;
    static constexpr Formation_Type kLineUp = Formation_Type::Trial;
    static constexpr BATTLE_TYPE kBattle = BATTLE_TYPE::EndlessDup;

    static const TrialCfg* findWave(const Panel&, int id) { return findRow<ConfigManager::getTrialCfg>(id); }
    static void notePass(Panel&) {}

    static void offer(Session& session, int wave, const std::vector<EndlessHeroState>& heroes,
                      const std::vector<int>& buffs) {
        session.send(SC_CHOOSE_BUFF_PANEL{wave, heroes, buffs});
    }
    static void sendLending(Session& session, const Lending& lending) {
        session.send(
            SC_FRIEND_SUPPORT_PANEL{DupDefine::SupportPanelKind::Endless, lending.dispatched, lending.offered});
    }
    static void sendSupport(Session& session, const ServerLentHero& hero) {
        session.send(SC_FRIEND_SUPPORT_UPDATE{{hero}});
    }
    static void refuseDispatch(Session& session) { session.send(SC_DISPATCH_HERO{1}); }
    static void sendDispatched(Session& session, const ServerDispatchHero& hero) {
        session.send(SC_DISPATCH_HERO{0, {hero}});
    }
};

struct CampTrial {
    using Panel = SC_JZ_TRIAL_INFO;
    using FightInfo = SC_JZ_TRIAL_FIGHT_INFO;
    using ChooseBuff = CS_JZ_TRIAL_CHOOSE_AND_CHALLENGE;
    using BuffChosen = SC_JZ_TRIAL_CHOOSE_AND_CHALLENGE;
    using Claim = CS_JZ_TRIAL_GET_AWARD;
    using Claimed = SC_JZ_TRIAL_GET_AWARD;
    using AskForSupport = CS_JZ_TRIAL_FRIEND_SUPPORT_PANEL;
    using ChooseSupport = CS_JZ_TRIAL_CHOOSE_SUPPORT;
    using Dispatch = CS_JZ_TRIAL_DISPATCH_HERO;
    static constexpr Formation_Type kLineUp = Formation_Type::NKTrials;
    static constexpr BATTLE_TYPE kBattle = BATTLE_TYPE::NKTrials;
    static constexpr Amount kFullPower = 45'000;

    // Wave ids count from 1, the camp's list from 0. An id of 0 means that nothing can be claimed,
    // and `onClaim` relies on getting null for it.
    static const TrialCfg* findWave(const Panel& panel, int id) {
        return tryAt(findRow<ConfigManager::getJZTrialCfg>(static_cast<int>(panel.camp))->floor_list, id - 1);
    }
    static void notePass(Panel& panel) { panel.currentPass = panel.todayPass; }

    static void offer(Session& session, int wave, const std::vector<EndlessHeroState>& heroes,
                      const std::vector<int>& buffs) {
        // This packet takes level before star, the reverse of how `offerBuffs` fills the heroes,
        // so they are copied by field name.
        const auto toState = [](const EndlessHeroState& hero) {
            return JzTrialHeroState{hero.tid, hero.level, hero.star, hero.hp_max, hero.hp};
        };
        session.send(SC_JZ_TRIAL_CHOOSE_BUFF_PANEL{wave, mapped(heroes, toState), buffs});
    }
    static void sendLending(Session& session, const Lending& lending) {
        // The packet has room for one lent hero. With none lent, the id "0" fills the place.
        const ServerDispatchHero lent =
            lending.dispatched.empty() ? ServerDispatchHero{HeroId("0")} : lending.dispatched.front();
        session.send(SC_JZ_TRIAL_FRIEND_SUPPORT_PANEL{lent.id, lent.tid, lent.level, lent.star, lent.fight,
                                                      lending.offered, kFullPower});
    }
    static void sendSupport(Session& session, const ServerLentHero& hero) {
        session.send(SC_JZ_TRIAL_FRIEND_SUPPORT_UPDATE{{{hero.id, hero.is_choose}}});
    }
    // A refusal gets no answer here, while `Endless` sends a 1.
    static void refuseDispatch(Session&) {}
    static void sendDispatched(Session& session, const ServerDispatchHero& hero) {
        session.send(SC_JZ_TRIAL_DISPATCH_HERO{hero.id, hero.tid, hero.level, hero.star, hero.fight});
    }
};

struct Run {
    // `wave` is the one to fight next, or the one being fought. `lastWinnable` is fixed when the
    // run begins.
    int wave = 0, lastWinnable = 0;
    int buffId = 0;
    /// The wave is being fought, and will be won.
    bool isWinning = false;
    // While this is set, `planWave` refuses to fight.
    bool awaitsBuff = false;
    // Can be lower than the number of waves passed, since a wave that was passed earlier the same
    // day doesn't pay again.
    int paidWaves = 0;

    ItemCounts winnings() const {
        if (paidWaves == 0) return {};
        return {{kWaveCoins.tid, kWaveCoins.num * paidWaves}, {kWaveExp.tid, kWaveExp.num * paidWaves}};
    }
};

template <class Mode>
struct Trial {
    // Empty until the panel packet has first gone through the amendment in `registerTrial`; from
    // then on this copy is the one that counts.
    std::optional<typename Mode::Panel> panel;
    int lastClaimed = 0;
    std::optional<Run> run;
    Lending lending;

    // Awards are claimed in steps of five. With 5 claimed and a best wave of 12, wave 10 is next;
    // once that is claimed, 15 is beyond 12 and the result is 0, for nothing to claim. Call it
    // after a change to `lastClaimed` or `maxId`.
    void findClaimable() {
        panel->fetchId = lastClaimed + kWavesPerAward <= panel->maxId ? lastClaimed + kWavesPerAward : 0;
    }
};

template <class Mode>
void sendFightInfo(Session& session) {
    // Needs both a run and a panel.
    const Trial<Mode>& trial = session.state<Trial<Mode>>();
    session.send(
        typename Mode::FightInfo{trial.run->wave, trial.run->buffId, trial.run->winnings(), trial.panel->maxId});
}

template <class Mode>
void offerBuffs(Session& session) {
    Trial<Mode>& trial = session.state<Trial<Mode>>();
    trial.run->awaitsBuff = true;
    const int wavesFought = trial.run->wave - trial.panel->startId;
    std::vector<EndlessHeroState> heroes;
    for (const BattleElement& hero : fightersOf(session, findLineUp(session, Mode::kLineUp))) {
        // The first hero loses nothing and those behind him lose more by their place. After 5
        // waves the second is at 80 - 20 = 60, the third at 40, the fourth at 20 and the fifth at
        // 0, where the loss stops.
        const Amount lost = std::ssize(heroes) * wavesFought * 4;
        heroes.push_back({hero.tid, hero.star, hero.level, std::max<Amount>(80 - lost, 0), 80});
    }
    sendFightInfo<Mode>(session);
    // The run's first offer has buffs of its own; later offers share the other three.
    Mode::offer(session, trial.run->wave, heroes, wavesFought == 0 ? std::vector{1, 2, 3} : std::vector{4, 5, 11});
}

template <class Mode>
void beginRun(Session& session) {
    Trial<Mode>& trial = session.state<Trial<Mode>>();
    // Taken once from the best wave at the start. With a best of 12, waves up to 16 are won and 17
    // is lost. `passWave` raises `maxId` during the run, so a limit worked out anew for each wave
    // would move away and the run wouldn't end.
    trial.run = Run{.wave = trial.panel->startId, .lastWinnable = trial.panel->maxId + kWavesGained};
    offerBuffs<Mode>(session);
}

template <class Mode>
void passWave(Session& session) {
    Trial<Mode>& trial = session.state<Trial<Mode>>();
    typename Mode::Panel& panel = *trial.panel;
    Run& run = *trial.run;
    // Pays for waves that are new today. With `startId` 1 and `todayPass` 3, waves 1 to 3 give 0,
    // 1 and 2 and are skipped; wave 4 gives 3, raises `todayPass` to 4 and pays if that is within
    // `kEndlessPaidWaves`. Beyond the limit the count still rises, unpaid.
    if (run.wave - panel.startId >= panel.todayPass && ++panel.todayPass <= DupDefine::kEndlessPaidWaves)
        ++run.paidWaves;
    Mode::notePass(panel);
    // The wave just passed is compared, and then the run moves on to the next. `findClaimable`
    // follows because it reads the new best.
    panel.maxId = std::max(panel.maxId, run.wave++);
    trial.findClaimable();
    session.send(panel);
}

/// The request for a wave is also the only news that the one before was watched to its end.
template <class Mode>
void planWave(Session& session, const CS_BATTLE&, BattlePlan& plan) {
    Trial<Mode>& trial = session.state<Trial<Mode>>();
    plan.isRefused = !trial.run || trial.run->awaitsBuff;
    if (plan.isRefused) return;
    Run& run = *trial.run;
    // Clearing the flag while reading it books a won wave once, however often the client asks.
    if (std::exchange(run.isWinning, false)) {
        passWave<Mode>(session);
        // Starting at wave 1, passing wave 5 makes `wave` 6, and 6 - 1 = 5 is a multiple of five.
        // The battle is refused and buffs are offered instead; the client has to ask again after
        // choosing.
        plan.isRefused = (run.wave - trial.panel->startId) % kWavesPerBuff == 0;
        if (plan.isRefused) return offerBuffs<Mode>(session);
    }
    const TrialCfg* wave = Mode::findWave(*trial.panel, run.wave);
    // A wave without a row is lost as well, so the end of the table also ends the run.
    plan.leftWins = run.isWinning = wave && run.wave <= run.lastWinnable;
    plan.decidingRound = 1;
    plan.dupId = run.wave;
    plan.dataList = {Json(trial.panel->startId)};
    // Both are the same, so the result of the battle doesn't change the pay. It is worked out
    // after `passWave`, so the wave just booked is in it: 3 paid waves give 45000 of item 1 and
    // 24000 of item 22.
    plan.award = plan.consolation = run.winnings();
    // Once the winnings are paid the run is gone, and further waves are refused until a saved
    // line-up begins another.
    plan.onAward = [](Session& session, bool) { session.state<Trial<Mode>>().run.reset(); };
    sendFightInfo<Mode>(session);
}

template <class Mode>
void onChooseBuff(Session& session, const typename Mode::ChooseBuff& request) {
    std::optional<Run>& run = session.state<Trial<Mode>>().run;
    if (!run) return;
    run->buffId = request.buffId;
    // Opens the waves again; the buff stays with the run until the next choice.
    run->awaitsBuff = false;
    session.send(typename Mode::BuffChosen{request.buffId});
}

template <class Mode>
void onClaim(Session& session, const typename Mode::Claim&) {
    Trial<Mode>& trial = session.state<Trial<Mode>>();
    const TrialCfg* wave = Mode::findWave(*trial.panel, trial.panel->fetchId);
    if (!wave) return;
    // The row was looked up by the old `fetchId`, which `findClaimable` now replaces. The answer
    // therefore names the next wave to claim, not the one being paid.
    trial.lastClaimed = trial.panel->fetchId;
    trial.findClaimable();
    session.send(typename Mode::Claimed{trial.panel->fetchId});
    payAward(session, wave->first_award);
}

template <class Mode>
void onChooseSupport(Session& session, const typename Mode::ChooseSupport& request) {
    ServerLentHero* hero = findBy(session.state<Trial<Mode>>().lending.offered, &ServerLentHero::id, request.id);
    if (!hero) return;
    hero->is_choose = request.action == DupDefine::SupportAction::Take;
    Mode::sendSupport(session, *hero);
    ServerFormation lineUp = findLineUp(session, Mode::kLineUp);
    // A trial without a line-up of its own borrows the main one, so that the hired hero doesn't
    // stand alone.
    if (lineUp.list.empty()) lineUp.list = findLineUp(session, Formation_Type::Main).list;
    // Replaces the list, so a newly taken hero pushes out the one before, and giving one back
    // empties it.
    lineUp.support_list = hero->is_choose ? std::vector{toSupport(*hero)} : std::vector<ServerSupportHero>{};
    putLineUp(session, lineUp);
}

template <class Mode>
void onDispatch(Session& session, const typename Mode::Dispatch& request) {
    Trial<Mode>& trial = session.state<Trial<Mode>>();
    if (!trial.lending.dispatch(session, request.heroId)) return Mode::refuseDispatch(session);
    // Set and paid only after the lending has succeeded; `front()` below also counts on that.
    trial.panel->isDispatch = 1;
    giveItems(session, {kLendingPay});
    Mode::sendDispatched(session, trial.lending.dispatched.front());
}

template <class Mode>
void beginDay(Session& session) {
    Trial<Mode>& trial = session.state<Trial<Mode>>();
    if (!trial.panel) return;
    // The best wave and the claims stay. A run under way goes on, and since `todayPass` is 0
    // again, its next waves count as new for the day.
    trial.panel->todayPass = trial.panel->isDispatch = 0;
    trial.lending.dispatched.clear();
    session.send(*trial.panel);
    Mode::sendLending(session, trial.lending);
}

template <class Mode>
void registerTrial(Script& script) {
    script.amend<typename Mode::Panel>([](Session& session, typename Mode::Panel& panel) {
        Trial<Mode>& trial = session.state<Trial<Mode>>();
        // Works back from the first panel what was claimed before it: a `fetchId` of 15 means that
        // 10 was the last. For 0 the result would be -5, hence the lower bound.
        if (!trial.panel) trial.lastClaimed = std::max(panel.fetchId - kWavesPerAward, 0);
        // The first panel is taken as it comes. Later ones are overwritten with the kept one, so
        // that progress isn't lost when the packet is sent again.
        trial.panel = panel = trial.panel.value_or(panel);
    });
    // A run that a lost link has cut off goes on.
    script.onEnter([](Session& session) {
        const std::optional<Run>& run = session.state<Trial<Mode>>().run;
        // Repeats whichever step the player was at, the choice of a buff or the state of the
        // fight.
        if (run) run->awaitsBuff ? offerBuffs<Mode>(session) : sendFightInfo<Mode>(session);
    });
    onNewDay<&beginDay<Mode>>(script);
    onLineUpSaved(script, Mode::kLineUp, &beginRun<Mode>);
    onBattle(script, Mode::kBattle, &planWave<Mode>);
    script.on<typename Mode::ChooseBuff>(&onChooseBuff<Mode>);
    script.on<typename Mode::Claim>(&onClaim<Mode>);
    script.on<typename Mode::AskForSupport>([](Session& session, const typename Mode::AskForSupport&) {
        Mode::sendLending(session, session.state<Trial<Mode>>().lending);
    });
    script.on<typename Mode::ChooseSupport>(&onChooseSupport<Mode>);
    script.on<typename Mode::Dispatch>(&onDispatch<Mode>);
}

// What only the camps have.

Columns<JzTrialProgress> progressOfCamps(Session& session) {
    // Fixed best waves for the camps that aren't being played. The current camp's is replaced
    // below, so it has to be in this list.
    Columns<JzTrialProgress> camps{{CAMP::WU, 22}, {CAMP::WEI, 47}, {CAMP::SHU, 0}, {CAMP::GOD, 60}, {CAMP::DEVIL, 0}};
    if (const std::optional<SC_JZ_TRIAL_INFO>& info = session.state<Trial<CampTrial>>().panel)
        findBy(camps, &JzTrialProgress::camp, info->camp)->max_id = info->maxId;
    return camps;
}

void beginNextCamp(Session& session) {
    Trial<CampTrial>& trial = session.state<Trial<CampTrial>>();
    // Goes round the camps: `DEVIL` leaves a remainder of 0 and so leads back to 1.
    const int next = static_cast<int>(trial.panel->camp) % static_cast<int>(CAMP::DEVIL) + 1;
    trial.panel = SC_JZ_TRIAL_INFO{.camp = CAMP{next}, .startId = 1, .endTime = session.now() + kWeek};
    // Claims and run belong to the old camp's waves. A `lastClaimed` left from there would hold
    // back the new camp's first awards.
    trial.lastClaimed = 0;
    trial.run.reset();
    session.send(*trial.panel);
}

void payRank(Session& session, const std::string& title, RankType board, const std::vector<TrialRankCfg>& bands) {
    const int rank = rankOn(session, board);
    // A rank outside the bands gets no mail.
    if (const TrialRankCfg* band = findRankBand(bands, rank)) mailForPlace(session, title, rank, band->award);
}

void endCamp(Session& session) {
    const std::optional<SC_JZ_TRIAL_INFO>& panel = session.state<Trial<CampTrial>>().panel;
    if (!panel || !isOver(session.now(), panel->endTime)) return;
    // Has to come before `beginNextCamp`, because both the board and the bands depend on the camp.
    // Camp 3 uses the board two after `NKTrials_1`. The new panel ends a week later, so the next
    // heartbeat doesn't pay again.
    payRank(session, "The camp's trial",
            RankType{static_cast<int>(RankType::NKTrials_1) + static_cast<int>(panel->camp) - 1},
            findRow<ConfigManager::getJZTrialCfg>(static_cast<int>(panel->camp))->rank_list);
    beginNextCamp(session);
}

}  // namespace

int bestWave(Session& session) {
    const std::optional<SC_TRIAL_PANEL>& panel = session.state<Trial<Endless>>().panel;
    return panel ? panel->maxId : 0;
}

// Gives the fixed number for a camp that isn't being played, and 0 for one that isn't listed.
int bestWave(Session& session, CAMP camp) {
    const auto camps = progressOfCamps(session);
    const JzTrialProgress* progress = findBy(camps, &JzTrialProgress::camp, camp);
    return progress ? progress->max_id : 0;
}

void registerDupEndless(Script& script) {
    registerTrial<Endless>(script);
    registerTrial<CampTrial>(script);
    script.on<CS_JZ_TRIAL_AWARD_DETAIL>([](Session& session, const CS_JZ_TRIAL_AWARD_DETAIL&) {
        session.send(SC_JZ_TRIAL_AWARD_DETAIL{progressOfCamps(session)});
    });
    script.onHeartbeat(&endCamp);
    // The endless trial has no end of its own, so its rank is paid on each new day.
    onNewDay<[](Session& session) {
        payRank(session, "The endless trial", RankType::EndlessTrial,
                valuesOf(allRows<ConfigManager::getTrialRankCfg>()));
    }>(script);
    script.onCommand("camp_trial", "Fights", {{"Begin the next camp's trial"}},
                     [](Session& session, const CommandWords&) { beginNextCamp(session); });
}

}  // namespace standin
