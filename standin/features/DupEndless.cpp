#include "package/dup/endless/DupEndlessProtocol.h"
#include "package/dup/endless/DupEndlessTables.h"
#include "standin/Tables.h"
#include "standin/features/Bag.h"
#include "standin/features/Battle.h"
#include "standin/features/DupLending.h"
#include "standin/features/Formation.h"

namespace standin {
namespace {

constexpr int kWavesPerBuff = 5, kWavesPerAward = 5;
/// A run is lost this far beyond the best wave before it.
constexpr int kWavesGained = 4;
constexpr ItemCount kWaveExp{22, 8000}, kWaveCoins{1, 15000}, kLendingPay{1, 20000};

struct Run {
    int wave = 0, lastWinnable = 0;
    int buffId = 0;
    /// The wave is being fought, and will be won.
    bool isWinning = false;
    int paidWaves = 0;

    ItemCounts winnings() const {
        if (paidWaves == 0) return {};
        return {{kWaveCoins.tid, kWaveCoins.num * paidWaves}, {kWaveExp.tid, kWaveExp.num * paidWaves}};
    }
};

struct Trial {
    std::optional<SC_TRIAL_PANEL> panel;
    int lastClaimed = 0;
    std::optional<Run> run;
    Lending lending;

    void findClaimable() {
        panel->fetchId = lastClaimed + kWavesPerAward <= panel->maxId ? lastClaimed + kWavesPerAward : 0;
    }
};

void sendFightInfo(Session& session) {
    const Trial& trial = session.state<Trial>();
    session.send(SC_TRIAL_FIGHT_INFO{trial.run->wave, trial.run->buffId, trial.run->winnings(), trial.panel->maxId});
}

void offerBuffs(Session& session) {
    const Trial& trial = session.state<Trial>();
    const int wavesFought = trial.run->wave - trial.panel->startId;
    SC_CHOOSE_BUFF_PANEL offer{trial.run->wave, {}, wavesFought == 0 ? std::vector{1, 2, 3} : std::vector{4, 5, 11}};
    for (const BattleElement& hero : fightersOf(session, findLineUp(session, Formation_Type::Trial))) {
        const Amount lost = std::ssize(offer.heroes) * wavesFought * 4;
        offer.heroes.push_back({hero.tid, hero.star, hero.level, std::max<Amount>(80 - lost, 0), 80});
    }
    sendFightInfo(session);
    session.send(offer);
}

void beginRun(Session& session) {
    Trial& trial = session.state<Trial>();
    trial.run = Run{.wave = trial.panel->startId, .lastWinnable = trial.panel->maxId + kWavesGained};
    offerBuffs(session);
}

void passWave(Session& session) {
    Trial& trial = session.state<Trial>();
    SC_TRIAL_PANEL& panel = *trial.panel;
    Run& run = *trial.run;
    if (run.wave - panel.startId >= panel.todayPass && ++panel.todayPass <= DupDefine::kEndlessPaidWaves)
        ++run.paidWaves;
    panel.maxId = std::max(panel.maxId, run.wave++);
    trial.findClaimable();
    session.send(panel);
}

/// The request for a wave is also the only news that the one before was watched to its end.
void planWave(Session& session, const CS_BATTLE&, BattlePlan& plan) {
    Trial& trial = session.state<Trial>();
    plan.isRefused = !trial.run;
    if (plan.isRefused) return;
    Run& run = *trial.run;
    if (std::exchange(run.isWinning, false)) {
        passWave(session);
        plan.isRefused = (run.wave - trial.panel->startId) % kWavesPerBuff == 0;
        if (plan.isRefused) return offerBuffs(session);
    }
    const TrialCfg* wave = findRow<ConfigManager::getTrialCfg>(run.wave);
    plan.leftWins = run.isWinning = wave && run.wave <= run.lastWinnable;
    plan.decidingRound = 1;
    plan.dupId = run.wave;
    plan.dataList = {Json(trial.panel->startId)};
    plan.award = plan.consolation = run.winnings();
    plan.onAward = [](Session& session, bool) { session.state<Trial>().run.reset(); };
    sendFightInfo(session);
}

void onChooseBuff(Session& session, const CS_CHOOSE_AND_CHALLENGE& request) {
    std::optional<Run>& run = session.state<Trial>().run;
    if (!run) return;
    run->buffId = request.buffId;
    session.send(SC_CHOOSE_AND_CHALLENGE{request.buffId});
}

void onClaim(Session& session, const CS_TRIAL_GET_AWARD&) {
    Trial& trial = session.state<Trial>();
    const TrialCfg* wave = findRow<ConfigManager::getTrialCfg>(trial.panel->fetchId);
    if (!wave) return;
    trial.lastClaimed = trial.panel->fetchId;
    trial.findClaimable();
    session.send(SC_TRIAL_GET_AWARD{trial.panel->fetchId});
    payAward(session, wave->first_award);
}

void onChooseSupport(Session& session, const CS_CHOOSE_SUPPORT& request) {
    ServerLentHero* hero = findBy(session.state<Trial>().lending.offered, &ServerLentHero::id, request.id);
    if (!hero) return;
    hero->is_choose = request.action == DupDefine::SupportAction::Take;
    session.send(SC_FRIEND_SUPPORT_UPDATE{{*hero}});
    ServerFormation lineUp = findLineUp(session, Formation_Type::Trial);
    lineUp.support_list = hero->is_choose ? std::vector{toSupport(*hero)} : std::vector<ServerSupportHero>{};
    putLineUp(session, lineUp);
}

void onDispatch(Session& session, const CS_DISPATCH_HERO& request) {
    Trial& trial = session.state<Trial>();
    if (!trial.lending.dispatch(session, request.heroId)) return session.send(SC_DISPATCH_HERO{1});
    trial.panel->isDispatch = 1;
    giveItems(session, {kLendingPay});
    session.send(SC_DISPATCH_HERO{0, trial.lending.dispatched});
}

}  // namespace

void registerDupEndless(Script& script) {
    script.amend<SC_TRIAL_PANEL>([](Session& session, SC_TRIAL_PANEL& panel) {
        Trial& trial = session.state<Trial>();
        trial.run.reset();
        if (!trial.panel) trial.lastClaimed = std::max(panel.fetchId - kWavesPerAward, 0);
        trial.panel = panel = trial.panel.value_or(panel);
    });
    onLineUpSaved(script, Formation_Type::Trial, &beginRun);
    onBattle(script, BATTLE_TYPE::EndlessDup, &planWave);
    script.on<CS_CHOOSE_AND_CHALLENGE>(&onChooseBuff);
    script.on<CS_TRIAL_GET_AWARD>(&onClaim);
    script.on<CS_FRIEND_SUPPORT_PANEL>([](Session& session, const CS_FRIEND_SUPPORT_PANEL&) {
        const Lending& lending = session.state<Trial>().lending;
        session.send(
            SC_FRIEND_SUPPORT_PANEL{DupDefine::SupportPanelKind::Endless, lending.dispatched, lending.offered});
    });
    script.on<CS_CHOOSE_SUPPORT>(&onChooseSupport);
    script.on<CS_DISPATCH_HERO>(&onDispatch);
}

}  // namespace standin
