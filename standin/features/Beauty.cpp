/*
 * Keeps the beauties a player owns, along with energy, story and the daily visit, and carries out
 * the requests that raise them. The first `SC_BEAUTY_INFO` fills the session's state; from then on
 * that message is rebuilt from the state. An upgrade checks the table rows and limits first, takes
 * the cost next, and only then changes the record and answers, so a refused request costs nothing.
 * Heartbeats bring energy back, and a new day reopens the visit.
 */
#include "base/Error.h"
#include "package/beauty/BeautyProtocol.h"
#include "package/beauty/BeautyTables.h"
#include "standin/Tables.h"
#include "standin/features/Bag.h"
#include "standin/features/Days.h"
#include "standin/features/Kept.h"

namespace standin {
namespace {

/// What the sample parameter asks for the contract.
constexpr Amount kContractPrice = 3000;
constexpr ItemCount kVisitAward{kDiamondTid, 20};
constexpr std::int64_t kEnergyEvery = kHour / 2;

// The protocol sends these two records in parallel lists; here they stay together under one
// beauty.
struct OwnedBeauty {
    ServerBeautySlim slim;
    ServerBeautyGrowth growth;
};

/// The data file fills it at the first entry; later ones find it as it was left.
struct BeautyState {
    // A flag of its own, because an empty list may also mean a player who has no beauties.
    bool isSeeded = false;
    std::vector<OwnedBeauty> beauties;
    SC_BEAUTY_ENERGY_INFO energy;
    SC_BEAUTY_STORY_INFO story;
    /// Today.
    bool isVisited = false;
};

BeautyState& stateOf(Session& session) {
    return session.state<BeautyState>();
}

// The pointer leads into a vector, so it must not be used after `hire` has added to that vector.
OwnedBeauty* findBeauty(Session& session, int id) {
    return findIf(stateOf(session).beauties, [id](const OwnedBeauty& beauty) { return beauty.slim.id == id; });
}

// Null past the last level, which is how the callers recognise the top.
const BeautySlimCfg* slimRow(int id, int level) {
    return findRowIf<ConfigManager::getBeautySlimCfg>(
        [=](const BeautySlimCfg& row) { return row.id == id && row.lvl == level; });
}

/// Between the totals of her level and of the next, as far as she has come.
void addAttrs(Columns<ServerBeautyAttr>& list, const ServerBeautySlim& slim) {
    // Needs a row for the level she has now; only the next level may be missing.
    const BeautySlimCfg& row = *slimRow(slim.id, slim.slimLv);
    const BeautySlimCfg* next = slimRow(slim.id, slim.slimLv + 1);
    for (const AttrValue& attr : row.total_attr) {
        const AttrValue* goal = next ? findBy(next->total_attr, &AttrValue::type, attr.type) : nullptr;
        // With 100 at this level, 160 at the next and 30 of 120 experience, she gains 60 * 30 /
        // 120 = 15 and shows 115. At the top, or for an attribute the next level lacks, the plain
        // total stands.
        const Amount gained = goal ? (goal->value - attr.value) * slim.slimExp / row.max_exp : 0;
        list.push_back({slim.id, attr.type, attr.value + gained});
    }
}

SC_BEAUTY_INFO describe(const std::vector<OwnedBeauty>& beauties) {
    // The attributes of all beauties share one flat list, in which each entry carries her id.
    SC_BEAUTY_INFO info;
    for (const OwnedBeauty& beauty : beauties) {
        info.beauties.push_back(beauty.slim);
        info.growth.push_back(beauty.growth);
        addAttrs(info.attrs, beauty.slim);
    }
    return info;
}

/// One try, with the likeliest of its outcomes. False at the top.
bool slimOnce(ServerBeautySlim& slim) {
    const BeautySlimCfg& row = *slimRow(slim.id, slim.slimLv);
    // Tested before anything changes, so a try at the top leaves the record untouched.
    if (!slimRow(slim.id, slim.slimLv + 1)) return false;
    // The middle entry of the list is taken: index 2 of 5.
    slim.slimExp += at(row.exp_weight, std::ssize(row.exp_weight) / 2).add_exp;
    if (slim.slimExp < row.max_exp) return true;
    // What is left over counts towards the next level: 95 of 100 with 10 gained becomes 5 one
    // level up. A try raises her by one level at most, even if the rest would be enough for
    // another.
    slim.slimExp -= row.max_exp;
    ++slim.slimLv;
    return true;
}

bool recoverEnergy(Session& session) {
    SC_BEAUTY_ENERGY_INFO& energy = stateOf(session).energy;
    return recover(session.now(), energy.energy, energy.time, kEnergyEvery, energy.maxEnergy);
}

void slimWithEnergy(Session& session, bool isOneKey) {
    BeautyState& state = stateOf(session);
    SC_BEAUTY_SLIM answer{BeautySlimKind::Energy, isOneKey};
    SC_BEAUTY_SLIM_ENERGY summary;
    // With one key the energy goes down the list: out of 10 points, a first beauty who reaches the
    // top after 4 leaves 6 for the next. Otherwise the first who can still rise gets a single try.
    for (OwnedBeauty& beauty : state.beauties) {
        // Copied before the tries, since the summary shows level and experience from before and
        // after.
        const ServerBeautySlim before = beauty.slim;
        int spent = 0;
        while (state.energy.energy > spent && (isOneKey || spent == 0) && slimOnce(beauty.slim)) ++spent;
        if (spent == 0) continue;
        // The loop only counts, comparing with the full energy, and the points are deducted here
        // in one go.
        state.energy.energy -= spent;
        answer.beauties.push_back(beauty.slim);
        addAttrs(answer.attrs, beauty.slim);
        summary.results.push_back({before.id, before.slimLv, before.slimExp, beauty.slim.slimLv, beauty.slim.slimExp});
        if (!isOneKey) break;
    }
    // When no energy is left or everyone is at the top, nothing is sent.
    if (answer.beauties.empty()) return;
    // Comes after the deduction and before the sending, so that the client gets the energy as it
    // stands now.
    recoverEnergy(session);
    session.send(state.energy);
    session.send(answer);
    if (isOneKey) session.send(summary);
}

void slim(Session& session, const CS_BEAUTY_SLIM& request) {
    if (request.kind == BeautySlimKind::Energy) return slimWithEnergy(session, request.isOneKey);
    OwnedBeauty* beauty = findBeauty(session, request.beautyId);
    // The next level is looked up before the cost is taken, so nothing is charged at the top. It
    // also means that `slimOnce` below cannot fail.
    if (!beauty || !slimRow(beauty->slim.id, beauty->slim.slimLv + 1)) return;
    if (!takeCost(session, slimRow(beauty->slim.id, beauty->slim.slimLv)->cost)) return;
    slimOnce(beauty->slim);
    SC_BEAUTY_SLIM answer{BeautySlimKind::Props, false, {beauty->slim}};
    addAttrs(answer.attrs, beauty->slim);
    session.send(answer);
}

void award(Session& session, const CS_BEAUTY_AWARD& request) {
    OwnedBeauty* beauty = findBeauty(session, request.beautyId);
    if (!beauty) return;
    const int level = beauty->growth.awardLv + static_cast<int>(request.count);
    // Her slimming level limits this one: from 3, a count of 2 needs a `max_bead_lvl` of at least
    // 5. A count of zero or less is refused before it can turn into a cost.
    if (request.count <= 0 || level > slimRow(beauty->slim.id, beauty->slim.slimLv)->max_bead_lvl) return;
    constexpr int kBead = 38188;
    if (!takeCost(session, {{kBead, request.count}})) return;
    beauty->growth.awardLv = level;
    session.send(SC_BEAUTY_AWARD{request.beautyId, level});
}

void upgradeSkill(Session& session, const CS_BEAUTY_SKILL_UPGRADE& request) {
    OwnedBeauty* beauty = findBeauty(session, request.beautyId);
    if (!beauty) return;
    const BeautySkillCfg* row = findRowIf<ConfigManager::getBeautySkillCfg>([&](const BeautySkillCfg& rung) {
        return rung.id == request.beautyId && rung.skill_lvl == beauty->growth.skillLv;
    });
    // The row of the present level holds the price of the next, and an empty cost marks the last
    // one. `takeCost` stands at the end so that it runs only when the other tests have passed.
    if (row->cost.empty() || beauty->slim.slimLv < row->limit_lvl || !takeCost(session, row->cost)) return;
    // Raised before it is copied into the answer, which therefore carries the new level.
    session.send(SC_BEAUTY_SKILL_UPGRADE{request.beautyId, ++beauty->growth.skillLv});
}

void patronize(Session& session, const CS_BEAUTY_PATRONIZE& request) {
    OwnedBeauty* beauty = findBeauty(session, request.beautyId);
    if (!beauty) return;
    const auto rowOf = [&](int level) {
        return findRowIf<ConfigManager::getBeautyPatronizeCfg>(
            [&](const BeautyFavorCfg& rung) { return rung.id == request.beautyId && rung.favor_lvl == level; });
    };
    const BeautyFavorCfg* row = rowOf(beauty->growth.patronizeLv);
    // The next rung only has to exist; the limit and the cost are those of the present one.
    if (!rowOf(beauty->growth.patronizeLv + 1) || beauty->slim.slimLv < row->limit_lvl) return;
    if (takeCost(session, row->cost)) session.send(SC_BEAUTY_PATRONIZE{request.beautyId, ++beauty->growth.patronizeLv});
}

void hire(Session& session, const CS_BEAUTY_BUY& request) {
    // Ownership is tested first, so asking for a beauty twice takes no diamonds the second time.
    if (findBeauty(session, request.beautyId) || !takeCost(session, {{kDiamondTid, kContractPrice}})) return;
    const OwnedBeauty hired{{request.beautyId, 1}, {.skillLv = 1}};
    stateOf(session).beauties.push_back(hired);
    // Describes her alone, and `kWon` sets this message apart from the full list.
    SC_BEAUTY_INFO info = describe({hired});
    info.kind = SC_BEAUTY_INFO::kWon;
    session.send(info);
}

/// Tells the client how the story stands after the change.
void changeStory(Session& session, int storyId, const std::function<void(ServerBeautyStory&)>& change) {
    SC_BEAUTY_STORY_INFO& story = stateOf(session).story;
    // An unknown chapter changes nothing, but the story is sent all the same. An award paid inside
    // `change` goes out before it.
    if (ServerBeautyStory* chapter = findBy(story.stories, &ServerBeautyStory::id, storyId)) change(*chapter);
    session.send(story);
}

void endVisit(Session& session) {
    stateOf(session).isVisited = false;
    session.send(SC_BEAUTY_DAILY_VISIT_STATE{false});
}

}  // namespace

void registerBeauty(Script& script) {
    script.amend<SC_BEAUTY_INFO>([](Session& session, SC_BEAUTY_INFO& info) {
        BeautyState& state = stateOf(session);
        // The exchange lets the records in only once. Without it a later entry would add them
        // again on top of what the player has reached. Both lists are read with one index.
        if (!std::exchange(state.isSeeded, true))
            for (int index = 0; index < std::ssize(info.beauties); ++index)
                state.beauties.push_back({info.beauties[index], info.growth[index]});
        // Replaces the whole message, so the attributes are also worked out from the present
        // levels.
        info = describe(state.beauties);
    });
    keep(script, &BeautyState::energy);
    keep(script, &BeautyState::story);
    script.amend<SC_BEAUTY_DAILY_VISIT_STATE>(
        [](Session& session, SC_BEAUTY_DAILY_VISIT_STATE& visit) { visit.isVisited = stateOf(session).isVisited; });

    onNewDay<&endVisit>(script);
    script.onHeartbeat([](Session& session) {
        // Sends only when `recoverEnergy` reports a change, not at each beat.
        if (recoverEnergy(session)) session.send(stateOf(session).energy);
    });
    script.on<CS_BEAUTY_SLIM>(slim);
    script.on<CS_BEAUTY_AWARD>(award);
    script.on<CS_BEAUTY_SKILL_UPGRADE>(upgradeSkill);
    script.on<CS_BEAUTY_PATRONIZE>(patronize);
    script.on<CS_BEAUTY_BUY>(hire);
    script.on<CS_SET_BEAUTY_STORY_INTIMACY>([](Session& session, const CS_SET_BEAUTY_STORY_INTIMACY& request) {
        SC_BEAUTY_STORY_INFO& story = stateOf(session).story;
        // Capped at the maximum. Nothing is sent here; the new value reaches the client with the
        // next story message.
        story.intimacy = std::min(story.intimacy + request.intimacy, story.maxIntimacy);
    });
    script.on<CS_SET_BEAUTY_STORY_STATE>([](Session& session, const CS_SET_BEAUTY_STORY_STATE& request) {
        changeStory(session, request.storyId, [](ServerBeautyStory& chapter) {
            // Only a chapter not yet reached moves on, so one already claimed cannot be opened a
            // second time.
            if (chapter.state == ITEM_AWARD_STATE::NotGet) chapter.state = ITEM_AWARD_STATE::CanGet;
        });
    });
    script.on<CS_GET_BEAUTY_STORY_AWARD>([](Session& session, const CS_GET_BEAUTY_STORY_AWARD& request) {
        changeStory(session, request.storyId, [&](ServerBeautyStory& chapter) {
            if (chapter.state != ITEM_AWARD_STATE::CanGet) return;
            // Marked before the award is paid, so a repeated request stops at the test above.
            chapter.state = ITEM_AWARD_STATE::Got;
            payAward(session, findRow<ConfigManager::getBeautyStoryCfg>(chapter.id)->award);
        });
    });
    script.on<CS_GET_BEAUTY_DAILY_VISIT_AWARD>([](Session& session, const CS_GET_BEAUTY_DAILY_VISIT_AWARD&) {
        // Tests and sets the mark in one step: a second claim ends here until `endVisit` clears it
        // on a new day.
        if (std::exchange(stateOf(session).isVisited, true)) return;
        session.send(SC_BEAUTY_DAILY_VISIT_STATE{true});
        payAward(session, {kVisitAward});
    });
}

}  // namespace standin
