/*
 * Runs the story stages: idle income that grows with time, quick fights that pay two hours of it
 * at once, awards for cleared stages, and the boss fight that opens the next stage. The current
 * stage in Progress decides most of this, since income, boss and earned awards are read from its
 * row or compared with it. After the start it moves in one place, advance, which a won boss fight
 * calls. progressOf fills the state on first use, so the other functions must reach it through
 * that one and not through session.state.
 */
#include "standin/features/OnHook.h"

#include "package/onhook/OnHookProtocol.h"
#include "package/onhook/OnHookTables.h"
#include "standin/People.h"
#include "standin/Tables.h"
#include "standin/features/Bag.h"
#include "standin/features/Battle.h"
#include "standin/features/Days.h"
#include "standin/features/Heroes.h"
#include "standin/features/Player.h"
#include "standin/features/Task.h"
#include "standin/features/Vip.h"

namespace standin {
namespace {

using OnHookDefine::AwardState;
using OnHookDefine::GetAwardType;

constexpr int kFirstStage = 10010;
/// The last of its chapter, so that one victory opens the next.
constexpr int kVeteranStage = 10500;
constexpr int kMostIdleMinutes = 720, kQuickFightMinutes = 120;
/// A boss pays as much as this long an idle time.
constexpr int kBossMinutes = 60;
/// It brings more quick fights a day, and lower prices.
constexpr int kQuickFightPrivilege = 6;
constexpr int kPurchases = 3, kPrivilegedPurchases = 8;

struct Progress {
    int stageId = 0;
    std::int64_t idleSince = 0;
    int freeFights = 1, boughtFights = 0;
    bool hasNewChapter = false;
    /// By stage id, and by index.
    std::set<int> claimedPassAwards, claimedExtraAwards;

    const StoryCfg& stage() const { return *findRow<ConfigManager::getOnHookLevelCfg>(stageId); }
};

std::vector<StoryExtraAward> extraAwards() {
    return {{.index = 3, .hero_tid = 30508},
            {.index = 10, .award_list = {{10403, 10}}},
            {.index = 30, .hero_tid = 10509},
            {.index = 52, .hero_tid = 30509},
            {.index = 70, .award_list = {{3, 2000}}}};
}

// Follows next_id from the first stage and keeps the stages that have a row in the award table.
// The walk relies on each link having a stage row and on the last one having a next_id of 0.
std::vector<int> passAwardStages() {
    std::vector<int> ids;
    for (int id = kFirstStage; id != 0; id = findRow<ConfigManager::getOnHookLevelCfg>(id)->next_id)
        if (findRow<ConfigManager::getOnHookAwardCfg>(id)) ids.push_back(id);
    return ids;
}

Progress& progressOf(Session& session) {
    Progress& progress = session.state<Progress>();
    if (progress.stageId != 0) return progress;
    // The idle time starts in the past, so there is income to collect at once: 3 minutes of it, or
    // 200 for a veteran.
    progress = {.stageId = kFirstStage, .idleSince = session.now() - 3 * kMinute};
    if (session.account().kind == AccountKind::Veteran)
        progress = {.stageId = kVeteranStage,
                    .idleSince = session.now() - 200 * kMinute,
                    .claimedPassAwards = {10010, 10030, 10050, 10100, 10200, 10300},
                    .claimedExtraAwards = {3, 10, 30}};
    return progress;
}

AwardState stateOf(bool isClaimed, bool isEarned) {
    return isClaimed ? AwardState::Got : isEarned ? AwardState::CanGet : AwardState::NotGet;
}

// A stage counts as cleared when its id is below the current one, so ids must rise along the
// chain. At stage 10030 the award of 10010 is earned, and that of 10030 is not yet.
AwardState passAwardState(const Progress& progress, int stageId) {
    return stateOf(progress.claimedPassAwards.contains(stageId), stageId < progress.stageId);
}

// The index is a number of cleared stages, and the current stage is not cleared yet: award 10 is
// earned from level 11 on.
AwardState extraAwardState(const Progress& progress, int index) {
    return stateOf(progress.claimedExtraAwards.contains(index), index < progress.stage().level);
}

// Full minutes, rounded down and capped: 150 seconds are 2 minutes, and 15 hours give 720.
int idleMinutes(Session& session) {
    return static_cast<int>(
        std::min<std::int64_t>((session.now() - progressOf(session).idleSince) / 60, kMostIdleMinutes));
}

/// The income of that long a time, and the stage's drops from an hour on.
ItemCounts earnings(const StoryCfg& stage, int minutes) {
    // For 200 minutes this is 200 times the income per minute, and 200 / 60 = 3 times each drop.
    // Below an hour the drops would come to 0 and are left out altogether.
    ItemCounts items = timesOf(stage.per_hook_items, minutes);
    if (minutes >= 60)
        for (const ItemCount& drop : stage.index) items.push_back({drop.tid, drop.num * (minutes / 60)});
    return items;
}

void sendAwardStates(Session& session) {
    const Progress& progress = progressOf(session);
    SC_ON_HOOK_AWARD_STATE_INFO passAwards;
    for (const int id : passAwardStages()) passAwards.list.push_back({id, passAwardState(progress, id)});
    session.send(passAwards);
    SC_STORY_EXTRA extras{extraAwards()};
    for (StoryExtraAward& award : extras.list) award.state = extraAwardState(progress, award.index);
    session.send(extras);
}

void sendStage(Session& session) {
    const Progress& progress = progressOf(session);
    session.send(SC_ON_HOOK_INFO{progress.stageId});
    session.send(SC_ON_HOOK_CHAPTER_STATE{progress.hasNewChapter ? 1 : 0});
    sendAwardStates(session);
}

// Free fights are not part of the purchases. With 2 bought and no privilege, 3 - 2 = 1 is left to
// buy; with the privilege it is 8 - 2 = 6.
SC_ON_HOOK_VIP quickFightsOf(Session& session) {
    const Progress& progress = progressOf(session);
    const bool isPrivileged = hasPrivilege(session, kQuickFightPrivilege);
    const int purchases = isPrivileged ? kPrivilegedPurchases : kPurchases;
    return {isPrivileged ? 1 : 0, progress.freeFights, purchases - progress.boughtFights, purchases};
}

void beginDay(Session& session) {
    Progress& progress = progressOf(session);
    progress.freeFights = 1;
    progress.boughtFights = 0;
    sendQuickFights(session);
}

void sendIdleTime(Session& session) {
    const int minutes = idleMinutes(session);
    session.send(SC_ON_HOOK_TIME{minutes, progressOf(session).stage().per_hook_items.back().num * minutes});
}

void pay(Session& session, GetAwardType type, int minutes) {
    const StoryCfg& stage = progressOf(session).stage();
    const ItemCounts items = earnings(stage, minutes);
    giveItems(session, items);
    session.send(SC_ON_HOOK_GET_AWARD{type, minutes, items});
}

bool takeQuickFight(Session& session) {
    Progress& progress = progressOf(session);
    if (progress.freeFights > 0) return --progress.freeFights, true;
    const SC_ON_HOOK_VIP fights = quickFightsOf(session);
    if (fights.remainBuyTimes == 0) return false;
    // The price depends on the privilege and on which purchase of the day it is: after 2 bought
    // fights the row with counts 3 applies. The table needs a row for each purchase up to the
    // limit, with and without the privilege.
    const auto* next = findRowIf<ConfigManager::getOnHookFastFightCfg>([&](const QuickFightCfg& row) {
        return row.vip_limit == fights.fastFightVip && row.counts == progress.boughtFights + 1;
    });
    if (!Player(session).take(MoneyType::Diamond, next->pay_price)) return false;
    ++progress.boughtFights;
    return true;
}

void onGetAward(Session& session, const CS_ON_HOOK_GET_AWARD& request) {
    if (request.type == GetAwardType::FastFight) {
        if (takeQuickFight(session)) {
            pay(session, request.type, kQuickFightMinutes);
            noteDeed(session, Deed::QuickFight);
        }
        // Sent after a refusal too, so that the client gets the current counts. The idle time runs
        // on untouched by a quick fight.
        return sendQuickFights(session);
    }
    // The minutes must be read and paid before idleSince is reset, or they would be 0. The reset
    // also drops seconds short of a full minute and time beyond the cap.
    pay(session, request.type, idleMinutes(session));
    progressOf(session).idleSince = session.now();
    sendIdleTime(session);
    noteDeed(session, Deed::Chest);
}

void onGetPassAward(Session& session, const CS_ON_HOOK_GET_LEVEL_AWARD& request) {
    Progress& progress = progressOf(session);
    const auto* award = findRow<ConfigManager::getOnHookAwardCfg>(request.levelId);
    if (!award || passAwardState(progress, request.levelId) != AwardState::CanGet) return;
    progress.claimedPassAwards.insert(request.levelId);
    payAward(session, award->awards);
    sendAwardStates(session);
}

void onGetExtraAward(Session& session, const CS_STORY_EXTRA_GET& request) {
    Progress& progress = progressOf(session);
    // The pointer below leads into this local list, which must therefore live until the end of the
    // function.
    const auto awards = extraAwards();
    const StoryExtraAward* award = findBy(awards, &StoryExtraAward::index, request.index);
    if (!award || extraAwardState(progress, request.index) != AwardState::CanGet) return;
    progress.claimedExtraAwards.insert(request.index);
    if (award->isHero()) {
        SC_STORY_EXTRA_GET answer;
        answer.heroes.push_back({giveHero(session, award->hero_tid), award->hero_tid});
        session.send(answer);
    } else {
        payAward(session, award->award_list);
    }
    sendAwardStates(session);
}

void advance(Session& session) {
    Progress& progress = progressOf(session);
    // Refers to the row in the table and not to progress, so it still describes the old stage
    // after stageId changes below.
    const StoryCfg& cleared = progress.stage();
    if (cleared.next_id == 0) return;
    progress.stageId = cleared.next_id;
    // The flag stays set until the client sends CS_ON_HOOK_CHAPTER_STATE, whose handler clears it.
    if (progress.stage().chapter_id != cleared.chapter_id) progress.hasNewChapter = true;
    sendStage(session);
}

void planBossFight(Session& session, const CS_BATTLE&, BattlePlan& plan) {
    // The cell of each monster by its slot, so a stage can have five at most.
    constexpr std::array kCells{2, 4, 6, 8, 5};
    const StoryCfg& stage = progressOf(session).stage();
    const auto monsters = findRow<ConfigManager::getMonsterCfg>(stage.unit_id)->getMonsters();
    plan.dupId = progressOf(session).stageId;
    plan.right = {.player = BattlePlayerInfo{.player_name = stage.name, .level = stage.level}};
    // A slot without a hero row leaves its cell empty, while the others keep theirs. The last
    // argument of fighter rises by one every ten levels up to 5: level 23 gives 1 + 2 = 3, level
    // 40 and above give 5.
    for (std::size_t slot = 0; slot < monsters.size(); ++slot)
        if (const auto* monster = findRow<ConfigManager::getPassHeroCfg>(monsters[slot]))
            plan.right.units.push_back(
                fighter(monster->tid, kCells[slot], stage.level, std::min(5, 1 + stage.level / 10)));
    // Worked out for the stage being fought, before advance moves on to the next. At 60 minutes it
    // includes the drops once.
    plan.award = earnings(stage, kBossMinutes);
    plan.onAward = [](Session& session, bool won) {
        if (!won) return;
        advance(session);
        noteDeed(session, Deed::StageBoss);
        countBelongings(session);
    };
}

/// The other players take turns at three sample teams. Their names, and the account's own, stand in the data file.
void recordStageFights(Session& session, SC_STORY_VIDEO& videos) {
    constexpr std::array<std::array<int, 4>, 3> kTeams{
        {{10501, 10502, 10504, 10507}, {20510, 20501, 20507, 20401}, {40502, 50509, 50401, 10509}}};
    const int level = progressOf(session).stage().level;
    const std::vector<BattleId>& fought = foughtBattles(session, BATTLE_TYPE::Story);
    // A new player who has not fought a story battle has no record of his own to show. This must
    // come before the loop, which overwrites the names by which that record is found.
    if (session.account().kind == AccountKind::NewPlayer && fought.empty())
        std::erase_if(videos.list, [&](const auto& record) { return record.name == session.account().name; });
    std::size_t others = 0;
    for (StageVideoRecord& record : videos.list) {
        std::optional<BattleTeam> team;
        const Person* person = findBy(people(), &Person::name, record.name);
        // A name that belongs to no known person stands for the player, whose current name and
        // head replace those in the record.
        const Person shown = person ? *person : Player(session).asPerson();
        record.name = shown.name;
        record.head = shown.head;
        if (person) {
            const auto& tids = kTeams[others++ % kTeams.size()];
            team = teamOf({.player_name = record.name, .player_head = record.head, .level = level},
                          mapped(tids, [level](int tid) { return fighter(tid, 0, level); }));
        }
        recordBattle(session, record.battle_id, {BATTLE_TYPE::Story}, team);
    }
}

}  // namespace

int clearedStages(Session& session) {
    return progressOf(session).stage().level - 1;
}

void sendQuickFights(Session& session) {
    session.send(quickFightsOf(session));
}

void registerOnHook(Script& script) {
    onNewDay<&beginDay>(script);
    script.onEnter([](Session& session) {
        sendStage(session);
        sendQuickFights(session);
    });
    script.on<CS_ON_HOOK_TIME>([](Session& session, const CS_ON_HOOK_TIME&) { sendIdleTime(session); });
    script.on<CS_ON_HOOK_GET_AWARD>(&onGetAward);
    script.on<CS_ON_HOOK_GET_LEVEL_AWARD>(&onGetPassAward);
    script.on<CS_STORY_EXTRA_GET>(&onGetExtraAward);
    script.on<CS_ON_HOOK_CHAPTER_STATE>([](Session& session, const CS_ON_HOOK_CHAPTER_STATE&) {
        progressOf(session).hasNewChapter = false;
        session.send(SC_ON_HOOK_CHAPTER_STATE{0});
    });
    script.amend<SC_STORY_VIDEO>(&recordStageFights);
    onBattle(script, BATTLE_TYPE::Story, &planBossFight);
}

}  // namespace standin
