/*
 * Runs chapters of stages that are fought in two or three waves and give a star for each condition
 * met. begin spends a try and starts the first wave, planWave sets up each wave, and goOn starts
 * the next one or claims the battle, after which noteVictory keeps the better result. Chapter
 * states, star totals and the awards on offer are worked out anew from that record, Heaven::met,
 * whenever they are needed. Only the claimed awards, the day's tries and the current run are
 * stored beside it.
 */
#include "standin/features/Heaven.h"

#include <set>

#include "package/heaven/HeavenProtocol.h"
#include "package/heaven/HeavenTables.h"
#include "package/hero/HeroTables.h"
#include "standin/Tables.h"
#include "standin/features/Bag.h"
#include "standin/features/Battle.h"
#include "standin/features/Days.h"

namespace standin {
namespace {

constexpr int kVeteranChapter = 4, kVeteranStages = 6;
constexpr int kSubstituteCell = 11;
constexpr std::array kEnemies{20501, 50509, 20401, 20510, 20507, 50401, 40502, 30508};

// beginDay restores all of this, so unused tries do not pile up and the price raised by buyTry
// falls back to 50.
constexpr SC_HEAVEN_DUP_TIMES_INFO kNewDay{.count = 2, .buyCount = HeavenDefine::kPurchasesADay, .price = 50};

// Both count from 1. begin replaces the run for each new fight, and goOn raises the wave.
struct HeavenRun {
    int wave = 1, waves = 1;
};

struct Heaven {
    SC_HEAVEN_DUP_TIMES_INFO times = kNewDay;
    /// The kinds of the conditions met, by stage; those of a stage that was not won are missing.
    std::map<int, std::vector<int>> met;
    /// The star awards claimed, by chapter.
    std::map<int, std::set<int>> claimed;
    HeavenRun run;
};

// Stage 406 is the sixth of chapter 4: the hundreds give the chapter, and the remainder the place
// in it.
int chapterOf(int dupId) {
    return dupId / 100;
}

// Null for an unknown chapter as well as for an unknown stage of a known one.
const HeavenDupStageCfg* findStage(int dupId) {
    const HeavenDupCfg* chapter = findRow<ConfigManager::getHeavenDupCfg>(chapterOf(dupId));
    return chapter ? findValue(chapter->dup_list, dupId) : nullptr;
}

// Gives 0 where nothing is recorded, so a value above 0 serves as the test for an earlier victory.
int starsOf(const Heaven& heaven, int dupId) {
    const auto* met = findValue(heaven.met, dupId);
    return met ? static_cast<int>(met->size()) : 0;
}

int starsOfChapter(const Heaven& heaven, int chapter) {
    int stars = 0;
    for (const auto& [dupId, met] : heaven.met)
        if (chapterOf(dupId) == chapter) stars += static_cast<int>(met.size());
    return stars;
}

ITEM_AWARD_STATE stateOfAward(const Heaven& heaven, int chapter, int stars) {
    const auto* claimed = findValue(heaven.claimed, chapter);
    // Tested before the total, since a claimed award still has enough stars and would otherwise be
    // on offer again.
    if (claimed && claimed->contains(stars)) return ITEM_AWARD_STATE::Got;
    return starsOfChapter(heaven, chapter) >= stars ? ITEM_AWARD_STATE::CanGet : ITEM_AWARD_STATE::NotGet;
}

std::vector<ServerHeavenStarAward> awardsOf(const Heaven& heaven, int chapter) {
    std::vector<ServerHeavenStarAward> awards;
    for (int place = 1; place <= HeavenDefine::kStarAwards; ++place) {
        // The stars needed also identify the award: claimStarAward gets this number from the
        // client and stores it in claimed.
        const int stars = place * HeavenDefine::kStarsPerAward;
        // The amounts grow with the place, so the second award holds 80, 100 and 20.
        awards.push_back({stars,
                          stateOfAward(heaven, chapter, stars),
                          {{HeavenDefine::Heaven_Shop_Tid, Amount{40} * place},
                           {kDiamondTid, Amount{50} * place},
                           {128, Amount{10} * place}}});
    }
    return awards;
}

HeavenChapterState stateOfChapter(const Heaven& heaven, int chapter) {
    int won = 0;
    // The chapter must be in the table, as its row is used unchecked.
    for (const auto& [dupId, stage] : findRow<ConfigManager::getHeavenDupCfg>(chapter)->dup_list)
        won += starsOf(heaven, dupId) > 0 ? 1 : 0;
    if (won < HeavenDefine::DUP_NUM) return HeavenChapterState::Fighting;
    constexpr int kAllStars = HeavenDefine::kStarAwards * HeavenDefine::kStarsPerAward;
    return starsOfChapter(heaven, chapter) == kAllStars ? HeavenChapterState::Perfect : HeavenChapterState::Passed;
}

void sendChapters(Session& session) {
    const Heaven& heaven = session.state<Heaven>();
    SC_HEAVEN_DUP_CHAPTER_STATE packet;
    // The first chapter is open. The first one still being fought closes all that follow, which
    // relies on the rows coming in order.
    bool isOpen = true;
    for (const auto& [chapter, cfg] : allRows<ConfigManager::getHeavenDupCfg>()) {
        const HeavenChapterState state = isOpen ? stateOfChapter(heaven, chapter) : HeavenChapterState::Locked;
        const auto awards = awardsOf(heaven, chapter);
        const bool hasAward = findBy(awards, &ServerHeavenStarAward::state, ITEM_AWARD_STATE::CanGet) != nullptr;
        packet.chapters.push_back({chapter, state, hasAward ? 1 : 0});
        isOpen = isOpen && state != HeavenChapterState::Fighting;
    }
    session.send(packet);
    openPrayerPools(session);
}

void sendStages(Session& session, int chapter) {
    SC_HEAVEN_DUP_INFO packet{.chapter = chapter};
    for (const auto& [dupId, met] : session.state<Heaven>().met)
        if (chapterOf(dupId) == chapter) packet.stages.push_back({dupId, met});
    session.send(packet);
}

void sendAwards(Session& session, int chapter) {
    session.send(SC_HEAVEN_DUP_STAR_AWARD{chapter, awardsOf(session.state<Heaven>(), chapter)});
}

/// The player has won everything before that chapter, and some stages of it. Each fifth stage lacks a star, and each
/// seventh two.
void reach(Heaven& heaven, int chapter, int stages) {
    heaven.met.clear();
    heaven.claimed.clear();
    for (const auto& [number, cfg] : allRows<ConfigManager::getHeavenDupCfg>())
        for (const auto& [dupId, stage] : cfg.dup_list) {
            // Returning ends both loops, so chapters and stages must come in ascending order. For
            // chapter 4 with 6 stages the last one filled is 406; with 0 stages that chapter stays
            // empty.
            if (number > chapter || (number == chapter && dupId % 100 > stages)) return;
            std::vector<int>& met = heaven.met[dupId];
            for (const StarCondition& condition : stage.cond_list.front().list()) met.push_back(condition.type);
            // For chapter 4, chapters 1 and 2 are old, with full stars and all awards claimed.
            // Chapters 3 and 4 get the gaps and keep their awards unclaimed.
            const bool isOld = number + 1 < chapter;
            if (!isOld && dupId % 5 == 0) met.pop_back();
            // The whole id is divided, not the place in the chapter: 301 and 406 are 43 and 58
            // times 7 and keep one star.
            if (!isOld && dupId % 7 == 0) met.resize(1);
            for (int place = 1; isOld && place <= HeavenDefine::kStarAwards; ++place)
                heaven.claimed[number].insert(place * HeavenDefine::kStarsPerAward);
        }
}

LineUpFacts factsOf(const BattleTeam& team) {
    LineUpFacts facts{.formation = team.player ? team.player->fomation : 0};
    for (const BattleElement& unit : team.units) {
        const HeroCfg* hero = findRow<ConfigManager::getHeroConfig>(unit.tid);
        // The substitute and units without a hero row do not count towards the conditions.
        if (!hero || unit.position == kSubstituteCell) continue;
        ++facts.jobs[hero->type];
        ++facts.camps[hero->camp_type];
    }
    return facts;
}

/// What the fight itself decides goes well from the second victory on.
bool isMet(const StarCondition& condition, const LineUpFacts& lineUp, bool hasWonBefore) {
    using enum StarCondition::Kind;
    // These three cannot be read from a line-up, so they fail at first and hold once the stage has
    // a star on record.
    const bool isOfFight = condition.type == HealthLeft || condition.type == Rounds || condition.type == Losses;
    return isOfFight ? hasWonBefore : condition.isMetBy(lineUp);
}

void noteVictory(Session& session, int dupId, const std::vector<int>& met) {
    Heaven& heaven = session.state<Heaven>();
    // An equal number of stars leaves the older conditions in place; a worse result never replaces
    // a better one.
    if (static_cast<int>(met.size()) > starsOf(heaven, dupId)) heaven.met[dupId] = met;
    sendChapters(session);
    sendStages(session, chapterOf(dupId));
    sendAwards(session, chapterOf(dupId));
}

void planWave(Session& session, const CS_BATTLE& request, BattlePlan& plan) {
    const Heaven& heaven = session.state<Heaven>();
    const HeavenDupStageCfg* stage = findStage(request.id);
    plan.isRefused = !stage;
    if (plan.isRefused) return;

    // Shifts the enemies by stage and wave. Stage 406 in wave 1 starts at index 7 and goes on at
    // 0; wave 2 starts at 0. Positions and levels stay as planned.
    const auto first = static_cast<std::size_t>(request.id % 100) + heaven.run.wave;
    for (std::size_t i = 0; i < plan.right.units.size(); ++i)
        plan.right.units[i] = fighter(kEnemies.at((first + i) % kEnemies.size()), plan.right.units[i].position,
                                      plan.right.units[i].level);
    plan.decidingRound = 2;

    // Read while planning, before noteVictory can change the record, so a first victory gets the
    // first award.
    const bool hasWonBefore = starsOf(heaven, request.id) > 0;
    plan.award = hasWonBefore ? stage->auto_award : stage->first_award;
    plan.consolation = {};
    const LineUpFacts lineUp = factsOf(plan.left);
    std::vector<int> met;
    // The attributes are numbered on from HeavenCon1 in the order of the conditions, and unmet
    // ones are sent as 0 to keep the places right.
    for (int attr = static_cast<int>(RESULT_ATTR_KEY::HeavenCon1);
         const StarCondition& condition : stage->cond_list.front().list()) {
        const bool counts = isMet(condition, lineUp, hasWonBefore);
        if (counts) met.push_back(condition.type);
        plan.attrs.push_back({attr++, counts ? 1 : 0});
    }
    // Captures copies, because it runs after this function has returned.
    plan.onAward = [dupId = request.id, met](Session& session, bool won) {
        if (won) noteVictory(session, dupId, met);
    };
}

/// The client asks for each further wave, and so finds out when there is none.
void goOn(Session& session, int dupId) {
    HeavenRun& run = session.state<Heaven>().run;
    const BattlePlan* fight = findUnclaimed(session, BATTLE_TYPE::Heaven);
    if (!fight) return;
    // A lost wave ends the run early. With two waves, the first win leads to wave 2, and the
    // second finds 2 >= 2 and claims.
    if (!fight->leftWins || run.wave >= run.waves) return claimBattle(session, BATTLE_TYPE::Heaven);
    // Raised before the battle starts, as planWave picks the enemies by it.
    ++run.wave;
    startBattle(session, {BATTLE_TYPE::Heaven, dupId});
}

void begin(Session& session, int dupId, BATTLE_SKIP_TYPE skip) {
    Heaven& heaven = session.state<Heaven>();
    if (!findStage(dupId) || heaven.times.count == 0) return;
    // The try is gone once the fight starts, whatever its outcome.
    --heaven.times.count;
    session.send(heaven.times);
    // The last stage of a chapter has three waves, the others two. The wave goes back to 1 by its
    // default.
    heaven.run = {.waves = dupId % 100 == HeavenDefine::DUP_NUM ? 3 : 2};
    startBattle(session, {BATTLE_TYPE::Heaven, dupId, "0", skip});
}

void buyTry(Session& session, const CS_HEAVEN_DUP_BUY_TIMES& request) {
    Heaven& heaven = session.state<Heaven>();
    // The purchases left are checked first, so nothing is taken from a player who has none.
    if (heaven.times.buyCount == 0 || !takeCost(session, {{kDiamondTid, heaven.times.price}})) return;
    ++heaven.times.count;
    --heaven.times.buyCount;
    // The first purchase costs 50, and the next would cost 100.
    heaven.times.price *= 2;
    session.send(heaven.times);
    if (request.use != HeavenTryUse::Stage) return;
    // kStarAwards is used here as the number of stars of a stage. A stage that has them all is
    // swept instead of fought.
    const bool hasAllStars = starsOf(heaven, request.dupId) == HeavenDefine::kStarAwards;
    begin(session, request.dupId, hasAllStars ? BATTLE_SKIP_TYPE::Sweep : BATTLE_SKIP_TYPE::Normal);
}

void claimStarAward(Session& session, const CS_HEAVEN_DUP_GET_STAR_AWARD& request) {
    Heaven& heaven = session.state<Heaven>();
    const auto awards = awardsOf(heaven, request.chapter);
    const ServerHeavenStarAward* award = findBy(awards, &ServerHeavenStarAward::index, request.index);
    if (!award || award->state != ITEM_AWARD_STATE::CanGet) return;
    // Marked before the list is sent, so the client sees it as claimed. The payment uses the list
    // made earlier, which this does not change.
    heaven.claimed[request.chapter].insert(request.index);
    sendAwards(session, request.chapter);
    payAward(session, award->award_list);
}

void enter(Session& session) {
    Heaven& heaven = session.state<Heaven>();
    const bool isVeteran = session.account().kind == AccountKind::Veteran;
    // Done only while nothing is recorded, so a returning veteran keeps his progress.
    if (isVeteran && heaven.met.empty()) reach(heaven, kVeteranChapter, kVeteranStages);
    sendChapters(session);
    session.send(heaven.times);
}

void beginDay(Session& session) {
    // Stores the new values and sends them in one step; stars and claimed awards are untouched.
    session.send(session.state<Heaven>().times = kNewDay);
}

}  // namespace

// Follows the same rule as sendChapters: no earlier chapter may still be in its fight. The chapter
// itself is not looked up.
bool isHeavenChapterOpen(Session& session, int chapter) {
    return std::ranges::all_of(allRows<ConfigManager::getHeavenDupCfg>(), [&](const auto& row) {
        return row.first >= chapter ||
               stateOfChapter(session.state<Heaven>(), row.first) != HeavenChapterState::Fighting;
    });
}

void registerHeaven(Script& script) {
    script.onEnter(&enter);
    onNewDay<&beginDay>(script);
    script.on<CS_HEAVEN_DUP_INFO>(
        [](Session& session, const CS_HEAVEN_DUP_INFO& request) { sendStages(session, request.chapter); });
    script.on<CS_HEAVEN_DUP_STAR_AWARD>(
        [](Session& session, const CS_HEAVEN_DUP_STAR_AWARD& request) { sendAwards(session, request.chapter); });
    script.on<CS_HEAVEN_DUP_GET_STAR_AWARD>(&claimStarAward);
    script.on<CS_HEAVEN_DUP_BUY_TIMES>(&buyTry);
    script.on<CS_HEAVEN_DUP_BATTLE>([](Session& session, const CS_HEAVEN_DUP_BATTLE& request) {
        // Chapter 0 marks the request for a further wave; any other value starts a new fight.
        request.chapter == 0 ? goOn(session, request.dupId) : begin(session, request.dupId, request.skip);
    });
    onBattle(script, BATTLE_TYPE::Heaven, &planWave);

    script.onCommand("heaven", "Fights", {{"Heaven: reach stage 1", "1"}, {"Heaven: reach stage 13", "13"}},
                     [](Session& session, const CommandWords& words) {
                         // The number is a chapter: 13 wins everything before chapter 13 and
                         // nothing in it, and 1 clears all progress.
                         reach(session.state<Heaven>(), static_cast<int>(words.number(0)), 0);
                         sendChapters(session);
                     });
    script.onCommand("heaven_day", "Fights", {{"Heaven: a new day"}},
                     [](Session& session, const CommandWords&) { beginDay(session); });
}

}  // namespace standin
