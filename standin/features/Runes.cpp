/*
 * Handles the runes of heroes: putting on, taking off, breaking down, recasting, refining and
 * fusing skills. A rune lies either in the main bag or in the session's list of worn runes, while
 * the hero holds just its position and id. Handlers that change a rune take a copy with findRune
 * and store it again with putRune. The result of a recast waits in RuneState until it is saved.
 * The first warehouse data must pass the hook in registerRunes before wornRunes is used, or the
 * worn list starts empty.
 */
#include "package/bag/BagProtocol.h"
#include "package/hero/AttributeTables.h"
#include "package/hero/HeroTables.h"
#include "package/props/PropsTables.h"
#include "package/rune/RuneProtocol.h"
#include "package/rune/RuneTables.h"
#include "standin/Tables.h"
#include "standin/features/Bag.h"
#include "standin/features/Chance.h"
#include "standin/features/Gear.h"
#include "standin/features/HeroGrowth.h"

namespace standin {
namespace {

constexpr int kRed = 5;
// When recast, the first of these gets two attributes and the second three. Other runes get one.
constexpr int kLegendary = 10455, kPrimordial = 10456;
/// Red runes count towards a rare skill.
constexpr int kLuckyRecasts = 5;

// The result that waits to be saved. Empty attrs mean that there is none.
struct Recast {
    AttrValues attrs;
    std::vector<int> skills;
    // The start of 3 brings a red rune its first rare skill at the third recast: two raise the
    // count to 5, and the next one uses it up. After that it takes five recasts to fill the count
    // and a sixth to use it.
    int count = 3;
};

struct RuneState {
    /// The worn ones; the others lie in the main bag. The data file fills them at the first entry.
    std::optional<ServerItems> worn;
    std::map<ItemId, Recast> recasts;
};

}  // namespace

ServerItems& wornRunes(Session& session) {
    std::optional<ServerItems>& worn = session.state<RuneState>().worn;
    // Creating the list here also keeps registerRunes from filling it with the data's items later.
    return worn ? *worn : worn.emplace();
}

namespace {

// Any package but BAG means the worn runes. The result is a copy: it stays usable after the rune
// has left its list, and changes to it last only if putRune stores them.
std::optional<ServerItem> findRune(Session& session, BAG_TYPE package, const ItemId& id) {
    const ServerItems& stacks = package == BAG_TYPE::BAG ? bagStacks(session) : wornRunes(session);
    const ServerItem* rune = findBy(stacks, &ServerItem::id, id);
    return rune ? std::optional(*rune) : std::nullopt;
}

void putRune(Session& session, BAG_TYPE package, const ServerItem& rune) {
    if (package == BAG_TYPE::BAG) return (void)putStack(session, rune);
    ServerItems& worn = wornRunes(session);
    SC_PACKAGE_UPDATE update{.bagType = package};
    // A known id is replaced in place, so a rune is listed once, and the client hears of a change
    // or of an addition accordingly.
    if (ServerItem* known = findBy(worn, &ServerItem::id, rune.id)) {
        *known = rune;
        update.updated = {rune};
    } else {
        worn.push_back(rune);
        update.added = {rune};
    }
    session.send(update);
}

/// What was worn there goes to the bag.
void emptySlot(Session& session, ServerHero& hero, int pos) {
    ServerWornItem* slot = findBy(hero.hero_rune_list, &ServerWornItem::pos, pos);
    // Has to be read before the erase below, after which slot no longer points to this entry.
    const std::optional<ServerItem> rune = slot ? findRune(session, BAG_TYPE::WAREHOUSE, slot->item_id) : std::nullopt;
    // The entry goes even if its rune is not found, which lets the loop in takeOffRunes come to an
    // end.
    std::erase_if(hero.hero_rune_list, [pos](const ServerWornItem& entry) { return entry.pos == pos; });
    if (!rune) return;
    putStack(session, *rune);
    std::erase_if(wornRunes(session), [&](const ServerItem& worn) { return worn.id == rune->id; });
    session.send(SC_PACKAGE_UPDATE{.bagType = BAG_TYPE::WAREHOUSE, .removed = {rune->id}});
}

void putOn(Session& session, const CS_SET_HERO_RUNE& request) {
    const std::optional<ServerItem> rune = findRune(session, BAG_TYPE::BAG, request.itemId);
    // Without such a rune in the bag, growHero is not called and the answer is false. emptySlot
    // has to run before the new entry is added, because it removes whatever stands at that
    // position.
    const bool isDone = rune && growHero(session, request.heroId, {}, [&](ServerHero& hero) {
                            takeFromStack(session, rune->id, 1);
                            putRune(session, BAG_TYPE::WAREHOUSE, *rune);
                            emptySlot(session, hero, request.pos);
                            hero.hero_rune_list.push_back({request.pos, rune->id});
                        });
    session.send(SC_SET_HERO_RUNE{request.heroId, isDone});
}

void takeOff(Session& session, const CS_UNSET_HERO_RUNE& request) {
    // The result is that of growHero. emptySlot reports nothing, so a position without a rune is
    // not a failure in itself.
    const bool isDone =
        growHero(session, request.heroId, {}, [&](ServerHero& hero) { emptySlot(session, hero, request.pos); });
    session.send(SC_UNSET_HERO_RUNE{request.heroId, isDone});
}

void breakDown(Session& session, const CS_RUNE_DECOMPOSE& request) {
    const std::optional<ServerItem> rune = findRune(session, BAG_TYPE::BAG, request.itemId);
    const RuneCfg* row = rune ? findRow<ConfigManager::getRuneConfig>(rune->tid) : nullptr;
    // The rune is looked for in the bag, so a worn one must be taken off first. Nothing is paid
    // unless the removal succeeds.
    const bool isDone = row && takeFromStack(session, request.itemId, 1);
    if (isDone) payAward(session, row->decompose);
    session.send(SC_RUNE_DECOMPOSE{isDone});
}

int qualityOf(const ServerItem& rune) {
    return findRow<ConfigManager::getItemConfig>(rune.tid)->quality;
}

/// The client shows what it is told last, so this follows every recast and save.
void tellRecast(Session& session, BAG_TYPE package, const ServerItem& rune, const HeroId& wearer) {
    // A rune that has not been recast gets its entry here, with the starting count and no
    // attributes.
    const Recast& recast = session.state<RuneState>().recasts[rune.id];
    session.send(SC_GET_RUNE_RECAST_INFO{.package_type = package,
                                         .id = rune.id,
                                         .count = recast.count,
                                         .max_count = qualityOf(rune) >= kRed ? kLuckyRecasts : 0,
                                         .attrs = recast.attrs,
                                         .skills = recast.skills,
                                         .hero_id = wearer});
}

// A hero id that does not come as text is replaced by "0". fuse uses the result as a condition to
// choose between the worn runes and the bag.
template <class Request>
HeroId wearerIn(const Request& request) {
    return request.heroId.isText() ? HeroId{request.heroId.asText()} : HeroId{"0"};
}

void tellRecastInfo(Session& session, const CS_GET_RUNE_RECAST_INFO& request) {
    if (const auto rune = findRune(session, request.bagType, request.itemId))
        tellRecast(session, request.bagType, *rune, wearerIn(request));
}

void roll(Session& session, Recast& recast, const ServerItem& rune) {
    const int quality = qualityOf(rune);
    AttrValues attrs = pickSome(session, AttrValues{{100, 70}, {102, 800}, {101, 20}, {104, 40}},
                                rune.tid == kPrimordial  ? 3
                                : rune.tid == kLegendary ? 2
                                                         : 1);
    // Grows with the quality and by up to 30 percent on top: a base of 800 at quality 5 with a
    // roll of 110 gives 800 * 5 * 110 / 100 = 4400.
    for (AttrValue& attr : attrs) attr.value = attr.value * quality * chanceOf(session).between(100, 130) / 100;

    // Quality 1 gets no skill, quality 2 gets one, and from 3 on there are two.
    std::vector<int> skills =
        pickSome(session, std::vector{800101, 800201, 800301, 800401, 800501, 800601}, std::clamp(quality - 1, 0, 2));
    const bool isLucky = quality >= kRed && recast.count >= kLuckyRecasts;
    // There is a front to replace, because red quality has just picked two skills.
    if (isLucky) skills.front() = 800701;
    // Overwrites a result that was not saved. The count starts over after a lucky recast, grows by
    // one for other red runes and stands still for lower qualities.
    recast = {attrs, skills, isLucky ? 0 : recast.count + (quality >= kRed)};
}

void recastRune(Session& session, const CS_RUNE_RECAST& request) {
    const std::optional<ServerItem> rune = findRune(session, request.bagType, request.itemId);
    const RuneCfg* row = rune ? findRow<ConfigManager::getRuneConfig>(rune->tid) : nullptr;
    const bool isDone = row && takeCost(session, row->cost);
    if (isDone) {
        // Changes the waiting result alone. The rune itself stays as it is until saveRecast.
        roll(session, session.state<RuneState>().recasts[rune->id], *rune);
        tellRecast(session, request.bagType, *rune, wearerIn(request));
    }
    session.send(SC_RUNE_RECAST{isDone});
}

void saveRecast(Session& session, const CS_SAVE_RUNE_RECAST_INFO& request) {
    std::optional<ServerItem> rune = findRune(session, request.bagType, request.itemId);
    const bool isDone = rune && !session.state<RuneState>().recasts[request.itemId].attrs.empty();
    if (isDone) {
        Recast& recast = session.state<RuneState>().recasts[request.itemId];
        // The exchanges empty the waiting result, so it can be saved once, while the count stays.
        // The whole RuneInfo is replaced, with a score of 220 * 5 = 1100 at quality 5.
        rune->rune_info = RuneInfo{.attrs = std::exchange(recast.attrs, {}),
                                   .skills = std::exchange(recast.skills, {}),
                                   .score = Amount{220} * qualityOf(*rune)};
        putRune(session, request.bagType, *rune);
        tellRecast(session, request.bagType, *rune, wearerIn(request));
    }
    session.send(SC_SAVE_RUNE_RECAST_INFO{.heroId = wearerIn(request), .result = isDone});
}

/// The first step doubles the plain attributes, the second raises the skills, and the last makes another rune of it.
void refineTo(ServerItem& rune, const RunePlusCfg& step) {
    RuneInfo& info = rune.rune_info ? *rune.rune_info : rune.rune_info.emplace();
    // With no higher level for the same base, this step is the last. The level then returns to 0,
    // since refine looks up further steps by the new item.
    const bool isLast = !findRowIf<ConfigManager::getRunePlusConfig>(
        [&](const RunePlusCfg& row) { return row.rune_base == step.rune_base && row.lvl > step.lvl; });
    info.plus_lvl = isLast ? 0 : step.lvl;
    if (isLast) rune.tid = step.plus_item_tid;
    if (step.lvl == 1)
        for (AttrValue& attr : info.attrs)
            if (!findRow<ConfigManager::getAttributeCfg>(attr.type)->isPercent) attr.value *= 2;
    // A next_id of 0 leaves the skill as it is.
    if (step.lvl == 2)
        for (int& skill : info.skills)
            if (const int next = findRow<ConfigManager::getHeroSkillConfig>(skill)->next_id; next != 0) skill = next;
}

void refine(Session& session, const CS_RUNE_PLUS& request) {
    std::optional<ServerItem> rune = findRune(session, request.bagType, request.itemId);
    // A rune without info has the default level, and its next step is the one above that.
    const int level = rune ? rune->rune_info.value_or(RuneInfo()).plus_lvl : 0;
    // With no rune the condition matches no row, so step is null and no cost is taken.
    const RunePlusCfg* step = findRowIf<ConfigManager::getRunePlusConfig>(
        [&](const RunePlusCfg& row) { return rune && row.rune_base == rune->tid && row.lvl == level + 1; });
    const bool isDone = step && takeCost(session, step->cost);
    if (isDone) {
        refineTo(*rune, *step);
        putRune(session, request.bagType, *rune);
    }
    session.send(SC_RUNE_PLUS{isDone, request.bagType, request.itemId, wearerIn(request)});
}

void fuse(Session& session, const CS_RUNE_SKILL_FUSION& request) {
    const HeroId wearer = wearerIn(request);
    const ItemId id = itemIdOf(request.runeId);
    const BAG_TYPE package = wearer ? BAG_TYPE::WAREHOUSE : BAG_TYPE::BAG;
    std::optional<ServerItem> rune = findRune(session, package, id);
    const std::optional<ServerItem> scroll = findRune(session, BAG_TYPE::BAG, request.fusionItemId);
    if (rune && scroll && takeFromStack(session, scroll->id, 1)) {
        if (!rune->rune_info) rune->rune_info.emplace();
        // The list from the scroll's item row replaces the old skills and is not added to them.
        rune->rune_info->skills = findRow<ConfigManager::getItemConfig>(scroll->tid)->value;
        putRune(session, package, *rune);
    }
    // Goes out whether or not the fusion took place, and holds just the two ids.
    session.send(SC_RUNE_SKILL_FUSION{wearer, id});
}

}  // namespace

// emptySlot erases from the very list that is being emptied, so the front is read anew each time
// and no iterator is held.
void takeOffRunes(Session& session, ServerHero& hero) {
    while (!hero.hero_rune_list.empty()) emptySlot(session, hero, hero.hero_rune_list.front().pos);
}

void registerRunes(Script& script) {
    script.amend<SC_PACKAGE_DATA>([](Session& session, SC_PACKAGE_DATA& package) {
        if (package.bagType != BAG_TYPE::WAREHOUSE) return;
        std::optional<ServerItems>& worn = session.state<RuneState>().worn;
        // The first data fill the list. From then on the session's list replaces the items in the
        // data, so that changes survive when the package is sent again.
        if (!worn) worn = package.items;
        package.items = *worn;
    });
    script.on<CS_SET_HERO_RUNE>(putOn);
    script.on<CS_UNSET_HERO_RUNE>(takeOff);
    script.on<CS_RUNE_DECOMPOSE>(breakDown);
    script.on<CS_GET_RUNE_RECAST_INFO>(tellRecastInfo);
    script.on<CS_RUNE_RECAST>(recastRune);
    script.on<CS_SAVE_RUNE_RECAST_INFO>(saveRecast);
    script.on<CS_RUNE_PLUS>(refine);
    script.on<CS_RUNE_SKILL_FUSION>(fuse);
}

}  // namespace standin
