/*
 * Runs three parts on one HallState: the hall, whose level lifts the heroes in its seats; the
 * peach garden, where a bound hero wears the gear of a leader; and the science skills. Handlers
 * look up their record, check the request, take the cost last and then send the changed record.
 * Heroes are read as copies and changed through growHero. Gems and runes are recast in two steps,
 * a draw that waits in the binding and a save that accepts it, while a talent changes at once.
 */
#include "base/Ranges.h"
#include "package/hero/HeroGrowthTables.h"
#include "package/hero/HeroTables.h"
#include "package/hero/detail/HeroDetailTables.h"
#include "package/hero/exclusive/HeroExclusiveTables.h"
#include "package/props/PropsTables.h"
#include "package/swornhall/SwornHallProtocol.h"
#include "package/swornhall/SwornHallTables.h"
#include "standin/Tables.h"
#include "standin/features/Bag.h"
#include "standin/features/Gear.h"
#include "standin/features/HeroGrowth.h"
#include "standin/features/Kept.h"
#include "standin/features/Player.h"
#include "standin/features/Power.h"

namespace standin {
namespace {

constexpr int kRecastTid = 10450;
// A hero whose own limit is below this keeps to that limit; from here on the level of the hall is
// added.
constexpr int kLevelCap = 340;
// Added to session.now() when a hero leaves a seat, so it is in the units of that clock.
constexpr std::int64_t kSeatRest = 7200;
// All three are paid in diamonds.
constexpr Amount kRestPrice = 50, kFirstReset = 100, kLaterReset = 300;
constexpr int kRecastsToLuck = 15;
/// By talent level: coins, and how many soul jades a talent holds.
constexpr ParamId<std::vector<TypeValue>> kTalentCoins{400}, kTalentJades{401};
/// The least that a talent's recast costs: of the recast item, and in coins.
constexpr ParamId<std::vector<Amount>> kLeastTalentPrice{402};

/// What a recast can draw, and what the last one before the counter's end does.
constexpr std::array kRuneSkills{800101, 800201, 800301, 800401, 800501, 800601};
constexpr int kRareSkill = 800703;

struct HallState {
    SC_SWORN_INFO info;
    std::vector<ServerPeachSworn> bindings;
    std::vector<ServerScienceSkill> skills;
    // Jobs whose skill has been reset at least once; they pay the later price.
    std::set<JOB> resets;
    /// What bound heroes wore before.
    std::map<HeroId, ServerHero> ownGear;
};

HallState& hallOf(Session& session) {
    return session.state<HallState>();
}

// The hall.

/// What the best hero of each break template and the player's own level bring.
int highestLevel(Session& session) {
    // Heroes of one template count once, with the best rule that any of them meets. If 10 stars
    // bring 5 levels and 13 bring 10, two such copies give 10 and not 15.
    std::map<int, int> byTemplate;
    for (const ServerHero& hero : ownedHeroes(session))
        for (const BreakHeroRule& rule : paramValue(kBreakHeroRules))
            if (findRow<ConfigManager::getHeroConfig>(hero.hero_tid)->break_sworn_leve == 1 &&
                hero.hero_star >= rule.star)
                byTemplate[hero.hero_tid] = std::max(byTemplate[hero.hero_tid], rule.levels);
    int bonus = 0;
    // The last rule that fits wins and nothing is added up, so the rules must be listed by rising
    // player level.
    for (const auto& [playerLevel, levels] : paramValue(kLevelBonuses))
        if (playerLevel <= Player(session).level()) bonus = levels;
    // The limit holds for the levels from heroes only; the bonus comes on top of it.
    return std::min(sumOf(valuesOf(byTemplate), std::identity()), paramValue(kMaxBreakLevel)) + bonus;
}

void sendLevel(Session& session) {
    SC_SWORN_INFO& info = hallOf(session).info;
    // Worked out anew at each send, because heroes and the player's level change outside the hall.
    info.maxLv = highestLevel(session);
    session.send(SC_UPDATE_SWORN_LV{info.stage, info.lv, info.maxLv, info.exp});
}

void sendSeat(Session& session, const ServerSwornSeat& seat) {
    session.send(SC_UPDATE_SWORN_INFO{seat.seat, seat.heroId, seat.cdTime, seat.lv});
}

ServerSwornSeat* findSeat(Session& session, int number) {
    // A seat is in the list only once it is open, so null also means that it is still locked.
    return findBy(hallOf(session).info.seats, &ServerSwornSeat::seat, number);
}

/// As far as the hero's star and step allow. Only a star of 13 follows the hall above the cap.
int levelInHall(Session& session, const ServerHero& hero) {
    const auto* row = findRowIf<ConfigManager::getHeroMaxLevelConfig>(
        [&](const HeroMaxLevelCfg& each) { return each.star == hero.hero_star && each.step == hero.hero_step; });
    // Without a row for this star and step the hero's present level is the limit.
    const int most = row ? row->max_level : hero.hero_level;
    // With the hall at level 12, a limit of 300 gives 300, and a limit of 340 or more gives 352.
    return most < kLevelCap ? most : kLevelCap + hallOf(session).info.lv;
}

void setSeat(Session& session, const CS_SET_SWORN_HERO& request) {
    ServerSwornSeat* seat = findSeat(session, request.seat);
    if (!seat) return;
    if (request.action == SwornSeatAction::Place) {
        const std::optional<ServerHero> hero = findHero(session, request.heroId);
        // The seat must be empty and its rest over.
        if (!hero || seat->heroId || seat->cdTime > session.now()) return;
        // `hero` was copied before this growth, so the seat stores the level the hero came with.
        // Removal gives that level back.
        growHero(session, hero->id, {}, [&](ServerHero& grown) { grown.hero_level = levelInHall(session, grown); });
        *seat = {seat->seat, hero->id, hero->hero_level};
    } else {
        if (seat->heroId != request.heroId) return;
        // The level must be restored first, since the seat's record of it is cleared right after.
        growHero(session, seat->heroId, {}, [&](ServerHero& hero) { hero.hero_level = seat->lv; });
        *seat = {seat->seat, HeroId{"0"}, 0, session.now() + kSeatRest};
    }
    sendSeat(session, *seat);
}

void endRest(Session& session, const CS_CLEAN_SWORN_CD& request) {
    ServerSwornSeat* seat = findSeat(session, request.seat);
    if (!seat || !takeCost(session, {{kDiamondTid, kRestPrice}})) return;
    // Zero lies behind the clock, so setSeat accepts a hero again at once.
    seat->cdTime = 0;
    sendSeat(session, *seat);
}

void unlockSeat(Session& session, const CS_UNLOCK_SEAT& request) {
    const SwornSeatCfg* row = findRow<ConfigManager::getGatheringHallCfg>(request.seat);
    // A seat already open is refused before any cost is taken, which keeps seat numbers unique.
    if (!row || findSeat(session, request.seat) || !takeCost(session, {row->buy_cost.at(0)})) return;
    // Adding a seat may move the others in memory, so a pointer from findSeat must not be kept
    // across this.
    sendSeat(session, hallOf(session).info.seats.emplace_back(ServerSwornSeat{request.seat, HeroId{"0"}}));
}

void gainExp(Session& session, const CS_UPGRADE_SWORN_LV&) {
    SC_SWORN_INFO& info = hallOf(session).info;
    const SwornLevelCfg* row = findRow<ConfigManager::getGatheringHallUpCfg>(info.lv);
    // Once the experience is enough for a rise nothing more is sold; raiseLevel has to come next.
    if (!row || row->isLevelUp(info.exp) || !takeCost(session, row->add_exp_cost)) return;
    // What goes over is cut off: with add_exp 30 and total_exp 100, a step from 90 ends at 100.
    info.exp = std::min(info.exp + row->add_exp, row->total_exp);
    sendLevel(session);
}

void raiseLevel(Session& session, const CS_BREAK_SWORN_LV&) {
    SC_SWORN_INFO& info = hallOf(session).info;
    const SwornLevelCfg* row = findRow<ConfigManager::getGatheringHallUpCfg>(info.lv);
    const bool canRise = row && info.lv < highestLevel(session) && row->isLevelUp(info.exp);
    // A refusal still sends the level, so the client gets the present limit and experience.
    if (!canRise || !takeCost(session, row->up_lv_cost)) return sendLevel(session);
    // This has to come before the seats are gone through, because levelInHall reads the new level.
    ++info.lv;
    info.exp = 0;
    // Leaders gain one level each, while seated heroes are worked out again from their limits. The
    // level stored in a seat isn't touched, so removal still restores the old one.
    for (const HeroId& leader : info.leaders)
        growHero(session, leader, {}, [](ServerHero& hero) { ++hero.hero_level; });
    for (const ServerSwornSeat& seat : info.seats)
        if (seat.heroId)
            growHero(session, seat.heroId, {}, [&](ServerHero& hero) { hero.hero_level = levelInHall(session, hero); });
    sendLevel(session);
}

// The peach garden.

ServerPeachSworn* findBinding(Session& session, const HeroId& hero) {
    // Bindings are found by the bound hero, not by the leader. The pointer goes stale once a
    // binding is added or removed.
    return findBy(hallOf(session).bindings, &ServerPeachSworn::id, hero);
}

void wearGearOf(ServerHero& hero, const ServerHero& wearer) {
    // Level, star and step aren't among these fields, so a hero keeps its own growth in borrowed
    // gear. Lending, returning and the power preview all pass through here, so a new kind of gear
    // needs adding only once.
    hero.hero_equip_list = wearer.hero_equip_list;
    hero.hero_rune_list = wearer.hero_rune_list;
    hero.hero_talent_list = wearer.hero_talent_list;
    hero.hero_god_list = wearer.hero_god_list;
    hero.talent_skill_list = wearer.talent_skill_list;
    hero.vice_list = wearer.vice_list;
    hero.hero_treasure = wearer.hero_treasure;
    hero.hero_stone = wearer.hero_stone;
    hero.totem_type = wearer.totem_type;
    hero.totem_lv = wearer.totem_lv;
    hero.totem_step = wearer.totem_step;
    hero.hero_flag = wearer.hero_flag;
}

void lendGear(Session& session, const ServerPeachSworn& binding) {
    const std::optional<ServerHero> leader = findHero(session, binding.leader_id), own = findHero(session, binding.id);
    if (!leader || !own) return;
    // Saved before the leader's gear replaces it. The whole hero is stored, but only the fields
    // that wearGearOf copies are read back.
    hallOf(session).ownGear[binding.id] = *own;
    growHero(session, binding.id, {}, [&](ServerHero& hero) { wearGearOf(hero, *leader); });
}

/// Those that a binding changes.
AttrValues shownAttributes(Session& session, const ServerHero& hero) {
    constexpr std::array kShown{100, 102, 103};
    return filtered(attributesOf(session, hero),
                    [&](const AttrValue& attr) { return contains(kShown, attr.type.value); });
}

void bindOrRelease(Session& session, const CS_PEACH_SWORN& request) {
    const std::optional<ServerHero> hero = findHero(session, request.heroId);
    if (!hero) return;
    // The hero was copied before any gear changes hands, so power and attributes are those from
    // before the request.
    SC_UPDATE_PEACH_SWRON_INFO update{.leaderId = HeroId{"0"},
                                      .seat = {request.heroId, request.leaderId, request.pos},
                                      .fight = powerOf(session, *hero),
                                      .attrs = shownAttributes(session, *hero)};
    if (request.type == PeachSwornType::Sworn) {
        // Binding a hero twice would store the borrowed gear as its own, and the real gear would
        // be lost.
        if (findBinding(session, request.heroId)) return;
        lendGear(session, update.seat);
        hallOf(session).bindings.push_back(update.seat);
    } else {
        // Nothing erased means that the hero wasn't bound, so there is no gear to return.
        if (std::erase_if(hallOf(session).bindings, [&](const auto& each) { return each.id == request.heroId; }) == 0)
            return;
        // The saved entry stays in the map after the release; the next binding overwrites it.
        const ServerHero own = hallOf(session).ownGear[request.heroId];
        growHero(session, request.heroId, {}, [&](ServerHero& released) { wearGearOf(released, own); });
        // A release names the former leader and clears the seat's hero; a new binding does the
        // reverse and leaves leaderId at "0".
        update.leaderId = request.leaderId;
        update.seat.id = HeroId{"0"};
    }
    session.send(update);
}

void sendBinding(Session& session, const ServerPeachSworn& binding) {
    session.send(SC_UPDATE_PEACH_SWRON_INFO{.leaderId = binding.leader_id, .seat = binding});
}

template <class Entry>
void putEntry(std::vector<Entry>& entries, const Entry& entry) {
    // Keeps one entry for each position. Adding may move the entries, so pointers into the list
    // don't survive the call.
    if (Entry* known = findBy(entries, &Entry::pos, entry.pos))
        *known = entry;
    else
        entries.push_back(entry);
}

/// Another gem of that quality.
int drawGem(int present) {
    const int quality = findRow<ConfigManager::getItemConfig>(present)->quality;
    const int type = findRow<ConfigManager::getGemEquipCfg>(present)->type;
    for (const auto& [tid, gem] : allRows<ConfigManager::getGemEquipCfg>())
        if (gem.type == type % 3 + 1 && findRow<ConfigManager::getItemConfig>(tid)->quality == quality) return tid;
    return present;
}

void recastGem(Session& session, const CS_REFRESH_GEM& request) {
    ServerPeachSworn* binding = findBinding(session, request.heroId);
    const std::optional<ServerHero> hero = findHero(session, request.heroId);
    if (!binding || !hero || hero->hero_treasure.empty()) return;
    const ServerGem* gem = findBy(hero->hero_treasure[0].gem_list, &ServerGem::pos, request.pos);
    // A tid of 0 is an empty place.
    if (!gem || gem->item_tid == 0) return;
    const int quality = findRow<ConfigManager::getItemConfig>(gem->item_tid)->quality;
    if (!takeCost(session, findRow<ConfigManager::getGemRecastCfg>(quality)->cost)) return;
    // The drawn gem only waits in the binding; the hero wears the old one until saveGem.
    putEntry<ServerGem>(binding->recast_gems, {request.pos, drawGem(gem->item_tid)});
    sendBinding(session, *binding);
}

void saveGem(Session& session, const CS_REFRESH_GEM_SAVE& request) {
    ServerPeachSworn* binding = findBinding(session, request.heroId);
    const ServerGem* drawn = binding ? findBy(binding->recast_gems, &ServerGem::pos, request.pos) : nullptr;
    if (!drawn) return;
    // A copy is needed because the erase below removes the entry that `drawn` points to.
    const ServerGem gem = *drawn;
    std::erase_if(binding->recast_gems, [&](const ServerGem& each) { return each.pos == request.pos; });
    // The gem is written to the binding and to the hero's first treasure, so both agree.
    putEntry<ServerGem>(binding->gems, gem);
    growHero(session, request.heroId, {}, [&](ServerHero& hero) { putEntry(hero.hero_treasure.at(0).gem_list, gem); });
    sendBinding(session, *binding);
}

const ServerItem* findWornRune(Session& session, const ServerHero& hero, int pos) {
    // The slot holds only an item id; the rune itself is looked up among the worn runes. Null if
    // either is missing.
    const ServerWornItem* slot = findBy(hero.hero_rune_list, &ServerWornItem::pos, pos);
    return slot ? findBy(wornRunes(session), &ServerItem::id, slot->item_id) : nullptr;
}

void recastRune(Session& session, const CS_REFRESH_RUNE& request) {
    ServerPeachSworn* binding = findBinding(session, request.heroId);
    const std::optional<ServerHero> hero = findHero(session, request.heroId);
    const ServerItem* rune = binding && hero ? findWornRune(session, *hero, request.pos) : nullptr;
    if (!rune || !takeCost(session, {{kRecastTid, 40}, {kCoinTid, 60000}})) return;

    // A position recast for the first time starts at zero.
    PeachRecastCount count{request.pos, 0, kRecastsToLuck};
    if (const PeachRecastCount* known = findBy(binding->recast_counts, &PeachRecastCount::pos, request.pos))
        count = *known;
    // Counts 0 to 14 are plain, so the sixteenth recast draws the rare skill and sets the counter
    // back to 0.
    const bool isLucky = count.reset_num >= kRecastsToLuck;
    // The counter alone decides the draw. Count 4 gives places 4 and (4 + 2) % 6 = 0, so 800501
    // and 800101. The lucky draw at 15 has 15 % 6 = 3, so its second skill is at place 5, 800601.
    const std::size_t first = count.reset_num % kRuneSkills.size();
    // Only the skills are replaced; the rest of the rune's info is carried over.
    RuneInfo drawn = rune->rune_info.value_or(RuneInfo());
    drawn.skills = {isLucky ? kRareSkill : kRuneSkills[first], kRuneSkills[(first + 2) % kRuneSkills.size()]};
    count.reset_num = isLucky ? 0 : count.reset_num + 1;
    putEntry(binding->recast_counts, count);
    putEntry<HeroRuneInfo>(binding->recast_runes, {request.pos, rune->tid, drawn});
    sendBinding(session, *binding);
}

void saveRune(Session& session, const CS_REFRESH_RUNE_SAVE& request) {
    ServerPeachSworn* binding = findBinding(session, request.heroId);
    const HeroRuneInfo* drawn = binding ? findBy(binding->recast_runes, &HeroRuneInfo::pos, request.pos) : nullptr;
    if (!drawn) return;
    // `drawn` points into recast_runes, so the rune must be stored before that entry is erased.
    putEntry<HeroRuneInfo>(binding->runes, HeroRuneInfo(*drawn));
    std::erase_if(binding->recast_runes, [&](const HeroRuneInfo& each) { return each.pos == request.pos; });
    sendBinding(session, *binding);
}

/// What the jades in a talent of that level count for.
Amount talentWorth(int talentId, int level) {
    Amount price = 0;
    for (const ItemCount& entry : findRow<ConfigManager::getHeroNatureSkillConfig>(talentId)->cost)
        if (const auto* jade = findRow<ConfigManager::getTalentRecastCfg>(entry.tid)) price = jade->price;
    // The jades of all levels up to this one are added. With 1, 2 and 4 jades for levels 1 to 3, a
    // talent of level 2 holds 3, and at a price of 10 it is worth 30.
    return price * sumOf(paramValue(kTalentJades),
                         [level](const TypeValue& jades) { return jades.type <= level ? jades.value : 0; });
}

/// A dearer talent costs the difference.
ItemCounts talentRecastCost(int present, int wanted) {
    const int level = findRow<ConfigManager::getHeroSkillConfig>(present)->level;
    // Both talents are valued at the level of the present one, so they differ only in the price of
    // their jade. Three jades at 10 against three at 25 make 75 - 30 = 45 recast items.
    const Amount difference = talentWorth(wanted, level) - talentWorth(present, level);
    const std::vector<Amount> least = paramValue(kLeastTalentPrice);
    // An equal or cheaper talent pays the least price, and nothing is refunded.
    if (difference <= 0) return {{kRecastTid, least.at(0)}, {kCoinTid, least.at(1)}};
    const std::vector<TypeValue> coins = paramValue(kTalentCoins);
    const TypeValue* price = findBy(coins, &TypeValue::type, level);
    return {{kRecastTid, difference}, {kCoinTid, price ? price->value : 0}};
}

void recastTalent(Session& session, const CS_REFRESH_TALENT& request) {
    ServerPeachSworn* binding = findBinding(session, request.heroId);
    const std::optional<ServerHero> wearer = findHero(session, request.heroId);
    const ServerHeroTalent* present =
        wearer ? findBy(wearer->hero_talent_list, &ServerHeroTalent::pos, request.pos) : nullptr;
    if (!binding || !present || !takeCost(session, talentRecastCost(present->talent_id, request.talentId))) return;
    // The player names the talent, so there is no draw to save: binding and hero are both changed
    // now.
    putEntry<PeachTalent>(binding->talents, {request.pos, request.talentId});
    growHero(session, request.heroId, {}, [&](ServerHero& hero) {
        putEntry<ServerHeroTalent>(hero.hero_talent_list, {request.pos, request.talentId});
    });
    sendBinding(session, *binding);
}

// The science skills.

ServerScienceSkill* findSkill(Session& session, JOB type) {
    return findBy(hallOf(session).skills, &ServerScienceSkill::type, type);
}

void raiseSkill(Session& session, const CS_UPGRADE_GATHERING_SCIENCE& request) {
    ServerScienceSkill* skill = findSkill(session, request.type);
    // No row for the next level means that the skill is at its top.
    const ScienceStepCfg* step = skill ? findRow<ConfigManager::getScienceSkillUpCfg>(skill->lv + 1) : nullptr;
    if (!step || !takeCost(session, step->cost)) return;
    ++skill->lv;
    session.send(SC_UPDATE_SCIENCE_SKILL{skill->type, skill->lv});
}

SC_RESET_GATHERING_SCIENCE_PANEL offerOf(Session& session, const ServerScienceSkill& skill) {
    ItemCounts refund;
    // Gives back what every step so far cost: level 3 returns the costs of steps 1, 2 and 3, and
    // level 0 returns nothing.
    for (int step = 1; step <= skill.lv; ++step)
        addItems(refund, findRow<ConfigManager::getScienceSkillUpCfg>(step)->cost);
    const bool isFirst = !hallOf(session).resets.contains(skill.type);
    return {skill.type, isFirst ? kFirstReset : kLaterReset, {refund}};
}

void offerReset(Session& session, const CS_RESET_GATHERING_SCIENCE_PANEL& request) {
    // Only quotes. The reset itself uses the same offerOf, so it charges what was shown.
    if (const ServerScienceSkill* skill = findSkill(session, request.type)) session.send(offerOf(session, *skill));
}

void resetSkill(Session& session, const CS_RESET_GATHERING_SCIENCE& request) {
    ServerScienceSkill* skill = findSkill(session, request.type);
    if (!skill) return;
    // Taken before anything changes: marking the job as reset would raise the price from 100 to
    // 300, and level 0 would empty the refund.
    const SC_RESET_GATHERING_SCIENCE_PANEL offer = offerOf(session, *skill);
    if (!takeCost(session, {{kDiamondTid, offer.price}})) return;
    hallOf(session).resets.insert(skill->type);
    payAward(session, offer.items);
    skill->lv = 0;
    session.send(SC_UPDATE_SCIENCE_SKILL{skill->type, skill->lv});
}

}  // namespace

void registerSwornHall(Script& script) {
    keep(script, &HallState::info);
    // The stored limit may be out of date, so it is worked out again before the info goes out.
    script.amend<SC_SWORN_INFO>([](Session& session, SC_SWORN_INFO& info) { info.maxLv = highestLevel(session); });
    script.amend<SC_PEACH_SWORN_INFO>([](Session& session, SC_PEACH_SWORN_INFO& info) {
        HallState& hall = hallOf(session);
        // Both empty means that the roster hasn't been read yet. After the last release ownGear
        // still has entries, which keeps the old bindings from coming back.
        if (hall.bindings.empty() && hall.ownGear.empty()) {
            // The roster has them in their leader's gear. They have none of their own.
            hall.bindings = info.list;
            // A blank hero stands for having no gear, so a release leaves these heroes with empty
            // slots.
            for (const ServerPeachSworn& binding : info.list) hall.ownGear[binding.id] = {};
        }
        info.list = hall.bindings;
    });
    keep(script, &SC_SCIENCE_SKILL_PANEL::skills, &HallState::skills);
    script.on<CS_SET_SWORN_HERO>(setSeat);
    script.on<CS_CLEAN_SWORN_CD>(endRest);
    script.on<CS_UNLOCK_SEAT>(unlockSeat);
    script.on<CS_UPGRADE_SWORN_LV>(gainExp);
    script.on<CS_BREAK_SWORN_LV>(raiseLevel);
    script.on<CS_GET_BREAK_MAX_LV>([](Session& session, const CS_GET_BREAK_MAX_LV&) { sendLevel(session); });
    script.on<CS_PEACH_SWORN>(bindOrRelease);
    script.on<CS_GET_SWORN_HERO_FIGHT>([](Session& session, const CS_GET_SWORN_HERO_FIGHT& request) {
        std::optional<ServerHero> hero = findHero(session, request.heroId);
        const std::optional<ServerHero> leader = findHero(session, request.leaderId);
        if (!hero || !leader) return;
        // `hero` is a local copy that is never stored, so the player sees the power in the
        // leader's gear without being bound.
        wearGearOf(*hero, *leader);
        session.send(SC_GET_SWORN_HERO_FIGHT{request.leaderId, request.pos, request.heroId, powerOf(session, *hero)});
    });
    script.on<CS_REFRESH_GEM>(recastGem);
    script.on<CS_REFRESH_GEM_SAVE>(saveGem);
    script.on<CS_REFRESH_RUNE>(recastRune);
    script.on<CS_REFRESH_RUNE_SAVE>(saveRune);
    script.on<CS_REFRESH_TALENT>(recastTalent);
    script.on<CS_UPGRADE_GATHERING_SCIENCE>(raiseSkill);
    script.on<CS_RESET_GATHERING_SCIENCE_PANEL>(offerReset);
    script.on<CS_RESET_GATHERING_SCIENCE>(resetSkill);
}

}  // namespace standin
