/*
 * Stores the player's line-ups by type and turns them into fighters for battles. The first list
 * packet fills the store, and from then on the store replaces what such packets carry. Saves from
 * the client and calls of `putLineUp` change it, then send the update and refresh the power. When
 * a battle is planned, the line-up of its type is tried first and the main one after it. The
 * substitute cells, whose tasks are claimed one at a time, have a state of their own.
 */
#include "standin/features/Formation.h"

#include "base/Ranges.h"
#include "package/formation/FormationTables.h"
#include "package/login/LoginProtocol.h"
#include "standin/Script.h"
#include "standin/Tables.h"
#include "standin/features/Bag.h"
#include "standin/features/Battle.h"
#include "standin/features/Dragon.h"
#include "standin/features/Heroes.h"
#include "standin/features/Kept.h"
#include "standin/features/Player.h"
#include "standin/features/Power.h"

namespace standin {
namespace {

// `afterSaving` is keyed by type and save flag together, so one type can begin different steps for
// an implicit save and for the save button.
struct LineUps {
    bool isSeeded = false;
    std::map<Formation_Type, ServerFormation> byType;
    std::map<std::pair<Formation_Type, FormationSaveFlag>, void (*)(Session&)> afterSaving;
};

struct SubstituteCells {
    std::vector<AlternateInfo> list;
};

// Battle types without a row here are fought with the main line-up.
constexpr std::pair<BATTLE_TYPE, Formation_Type> kLineUpOfBattle[]{
    {BATTLE_TYPE::PVP, Formation_Type::Arena},
    {BATTLE_TYPE::Chamption, Formation_Type::Championships},
    {BATTLE_TYPE::Tianti, Formation_Type::Sky},
    {BATTLE_TYPE::UncommonStep, Formation_Type::Stage},
    {BATTLE_TYPE::GuildDup, Formation_Type::GuildDup},
    {BATTLE_TYPE::EndlessDup, Formation_Type::Trial},
    {BATTLE_TYPE::TowerDup, Formation_Type::TrialTower},
    {BATTLE_TYPE::HeroExpedition, Formation_Type::Expedition},
    {BATTLE_TYPE::Ele, Formation_Type::Ele},
    {BATTLE_TYPE::Heaven, Formation_Type::Heaven},
    {BATTLE_TYPE::KingUncommonStep, Formation_Type::KingUncommonType},
    {BATTLE_TYPE::NKTrials, Formation_Type::NKTrials},
    {BATTLE_TYPE::Excursion, Formation_Type::Excursion},
    {BATTLE_TYPE::JZ_FIGHT, Formation_Type::JZFight},
    {BATTLE_TYPE::ActivityBlackDragonTrial, Formation_Type::ActivityBlackDragonTrial},
};

// `std::exchange` returns the old flag, so the packet is copied into the store once per state.
// Later packets have their list overwritten, which keeps changes made since then.
void seedOrRestore(Session& session, SC_FORMATION_LIST& packet) {
    LineUps& saved = session.state<LineUps>();
    if (!std::exchange(saved.isSeeded, true))
        for (const ServerFormation& lineUp : packet.list) saved.byType[lineUp.type] = lineUp;
    packet.list = valuesOf(saved.byType);
}

// One request can carry up to three teams, but the step that follows is chosen by the first team's
// type alone.
void onSave(Session& session, const CS_FORMATION& request) {
    const FormationTeam teams[]{
        {request.type, request.formationId, request.list, request.artifactId, request.beautyId},
        {request.type2, request.formationId2, request.list2, request.artifactId2, request.beautyId2},
        {request.type3, request.formationId3, request.list3, request.artifactId3, request.beautyId3},
    };
    // The first such save of a type is only the editor's copy of the main line-up.
    const bool isCopy =
        request.saveFlag == FormationSaveFlag::Implicit && findLineUp(session, request.type).list.empty();
    SC_FORMATION_UPDATE update;
    for (const FormationTeam& team : teams) {
        // A type left at its default value marks an unused slot.
        if (team.type == Formation_Type{}) continue;
        // Changed in place, and created if missing: fields that the request doesn't bring, such as
        // `support_list`, keep their values.
        ServerFormation& lineUp = session.state<LineUps>().byType[team.type];
        lineUp.type = team.type;
        lineUp.formation_id = team.formationId;
        lineUp.list = team.list;
        lineUp.artifact_id = team.artifactId;
        lineUp.beauty_id = team.beautyId;
        update.list.push_back(lineUp);
    }
    session.send(update);
    updatePower(session);
    if (request.saveFlag == FormationSaveFlag::SaveButton) session.send(SC_SYS_ERROR{.text = "Line-up saved."});
    const auto step = getOr(session.state<LineUps>().afterSaving, std::pair(request.type, request.saveFlag));
    // Runs last, so the step finds the new line-ups stored and sent. `isCopy` had to be settled
    // before the loop above, since afterwards the stored list may no longer be empty.
    if (step && !isCopy) step(session);
}

// Removes the hero from the line-ups of all types and sends back those that changed. A hero in two
// of them gives an update of two and the result 1; a hero in none gives an empty update and 0.
void onTakeOut(Session& session, const CS_OUT_FORMATION& request) {
    SC_FORMATION_UPDATE update;
    for (auto& [type, lineUp] : session.state<LineUps>().byType)
        if (std::erase_if(lineUp.list, [&](const FormationEntry& entry) { return entry.hero_id == request.heroId; }))
            update.list.push_back(lineUp);
    session.send(update);
    session.send(SC_OUT_FORMATION{update.list.empty() ? 0 : 1});
    updatePower(session);
}

/// The last claim opens the cell.
void onClaimTask(Session& session, const CS_GET_ALTERNATE_AWARD& request) {
    using enum AlternateTask::State;
    auto& cells = session.state<SubstituteCells>().list;
    AlternateInfo* cell = findBy(cells, &AlternateInfo::id, request.cellId);
    AlternateTask* task = cell ? findBy(cell->task_list, &AlternateTask::task_id, request.taskId) : nullptr;
    // Requiring `Claimable` also stops a second claim of the same task from paying again.
    if (!task || task->state != Claimable) return;

    // `task` points into the stored list, so this changes the state itself. It must come before
    // the check below, which would otherwise find this task unclaimed and leave the cell shut.
    task->state = Claimed;
    if (std::ranges::all_of(cell->task_list, [](const AlternateTask& each) { return each.state == Claimed; }))
        cell->state = AlternateInfo::State::Open;
    // The award comes from the table, which must have a row for the cell and an entry for the
    // task; `at` throws without one.
    payAward(session, findRow<ConfigManager::getAlternateCfg>(cell->id)->task_list.at(task->task_id).task_award);
    session.send(SC_UPDATE_ALTERNATE_LIST{cells});
}

// Fills the left side of the plan. If neither line-up yields a fighter, the plan stays as it was.
void fieldSavedLineUp(Session& session, const CS_BATTLE& request, BattlePlan& plan) {
    const auto* own = findIf(kLineUpOfBattle, [&](const auto& row) { return row.first == request.battleType; });
    for (const Formation_Type type : {own ? own->second : Formation_Type::Main, Formation_Type::Main}) {
        const ServerFormation lineUp = findLineUp(session, type);
        std::vector<BattleElement> fighters = fightersOf(session, lineUp);
        // Tests the fighters and not the saved list, so a line-up whose heroes can't be found any
        // more also gives way to the main one.
        if (fighters.empty()) continue;
        plan.left.units = std::move(fighters);
        if (plan.left.player) plan.left.player->fomation = lineUp.formation_id;
        return;
    }
}

}  // namespace

// A missing type gives an empty line-up with the default formation and adds nothing to the store.
ServerFormation findLineUp(Session& session, Formation_Type type) {
    return getOr(session.state<LineUps>().byType, type, {type, FormationDefine::kDefaultFormationId});
}

// Replaces the whole line-up, lent heroes included. Steps set by `onLineUpSaved` are not run from
// here, but from `onSave`.
void putLineUp(Session& session, const ServerFormation& lineUp) {
    session.state<LineUps>().byType[lineUp.type] = lineUp;
    session.send(SC_FORMATION_UPDATE{{lineUp}});
    updatePower(session);
}

// Starts from a fresh line-up, so the earlier formation, artifact and lent heroes of that type are
// lost. The pair 2, 305 puts the hero with id "305" in cell 2.
void putLineUp(Session& session, Formation_Type type, const std::map<int, int>& heroes) {
    ServerFormation lineUp{.type = type, .formation_id = FormationDefine::kDefaultFormationId};
    for (const auto& [cell, hero] : heroes)
        lineUp.list.push_back({cell, HeroId(std::to_string(hero)), Player(session).id()});
    putLineUp(session, lineUp);
}

// The player id of an entry decides where its hero is looked up: among the player's own or in
// `support_list`. Entries found in neither are skipped, so there can be fewer fighters than
// entries.
std::vector<BattleElement> fightersOf(Session& session, const ServerFormation& lineUp) {
    std::vector<BattleElement> fighters;
    for (const FormationEntry& entry : lineUp.list) {
        if (entry.player_id == Player(session).id()) {
            if (const auto hero = findHero(session, entry.hero_id)) fighters.push_back(fighter(*hero, entry.position));
        } else if (const auto* lent = findBy(lineUp.support_list, &ServerSupportHero::hero_id, entry.hero_id)) {
            fighters.push_back(fighter(lent->hero_tid, entry.position, lent->hero_level, lent->hero_star));
        }
    }
    return fighters;
}

BattleTeam ownTeam(Session& session, Formation_Type type, int rank) {
    const ServerFormation saved = findLineUp(session, type);
    // Falls back when the list is empty, whereas `fieldSavedLineUp` does so when no fighter is
    // found. The formation below comes from the same line-up as the fighters.
    const ServerFormation lineUp = saved.list.empty() ? findLineUp(session, Formation_Type::Main) : saved;
    BattleTeam team{ownPlayer(session, rank), fightersOf(session, lineUp)};
    team.player->fomation = lineUp.formation_id;
    bringDragon(team, ownDragon(session));
    return team;
}

// The steps live in the session's state, so they are entered when a session begins. A second step
// for the same type and flag replaces the first.
void onLineUpSaved(Script& script, Formation_Type type, void (*step)(Session&), FormationSaveFlag flag) {
    script.onEnter([=](Session& session) { session.state<LineUps>().afterSaving[{type, flag}] = step; });
}

void putSubstituteCells(Session& session, const std::vector<AlternateInfo>& cells) {
    session.state<SubstituteCells>().list = cells;
    session.send(SC_UPDATE_ALTERNATE_LIST{cells});
}

// `fieldSavedLineUp` is hooked to every battle, so a mode needs no code of its own to field the
// saved heroes.
void registerFormation(Script& script) {
    keep(script, &SC_ALTERNATE_LIST::list, &SubstituteCells::list);
    script.on<CS_GET_ALTERNATE_AWARD>(&onClaimTask);
    script.amend<SC_FORMATION_LIST>(&seedOrRestore);
    script.on<CS_FORMATION>(&onSave);
    script.on<CS_OUT_FORMATION>(&onTakeOut);
    onEveryBattle(script, &fieldSavedLineUp);
}

}  // namespace standin
