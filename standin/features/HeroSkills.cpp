/*
 * Develops a single hero: its talents, gift skills, destiny and slot levels. The usual path is to
 * read the present state from a copy of the hero, find the table row that prices the step, let
 * growHero take the cost and run the change, and then answer with the outcome. slotOf serves both
 * ends, on the copy for reading and on the record for writing. Items given back follow only when
 * growHero has succeeded.
 */
#include "package/hero/HeroGrowthTables.h"
#include "package/hero/detail/HeroDetailProtocol.h"
#include "package/hero/detail/HeroDetailTables.h"
#include "standin/Tables.h"
#include "standin/features/Bag.h"
#include "standin/features/HeroGrowth.h"

// Talents, gift skills, destiny and the exclusive levels of equipment slots.

namespace standin {
namespace {

/// The entry of a list with a `pos`, added when there is none.
template <class Entry>
Entry& slotOf(std::vector<Entry>& entries, int pos) {
    // The reference points into the list and may not outlast its next change in size, so callers
    // use it at once.
    if (Entry* entry = findBy(entries, &Entry::pos, pos)) return *entry;
    return entries.emplace_back(Entry{.pos = pos});
}

// Works on a copy, so an entry that slotOf adds for an empty slot does not reach the roster.
int talentOf(Session& session, const HeroId& heroId, int pos) {
    ServerHero hero = findHero(session, heroId).value_or(ServerHero{});
    return slotOf(hero.hero_talent_list, pos).talent_id;
}

/// Only the first entries of a cost count: one to learn a talent, two to raise it.
bool takeTalent(Session& session, const HeroId& heroId, int pos, int talentId, std::size_t paidEntries) {
    const HeroTalentCfg* row = findRow<ConfigManager::getHeroNatureSkillConfig>(talentId);
    if (!row) return false;
    ItemCounts cost = row->cost;
    // The smaller size counts, because resize would pad a cost of one entry with an empty second
    // one when two are allowed.
    cost.resize(std::min(cost.size(), paidEntries));
    return growHero(session, heroId, cost,
                    [&](ServerHero& hero) { slotOf(hero.hero_talent_list, pos).talent_id = talentId; });
}

void learnTalent(Session& session, const CS_HERO_TALENT_ACTIVE& request) {
    const bool isDone = takeTalent(session, request.heroId, request.pos, request.talentId, 1);
    session.send(SC_HERO_TALENT_ACTIVE{.talentId = request.talentId, .result = isDone});
}

void raiseTalent(Session& session, const CS_HERO_TALENT_UPGRADE& request) {
    // The skill table names the next talent, while takeTalent finds its price in the talent table.
    // With no next one the number is 0, and nothing is charged.
    const SkillCfg* skill = findRow<ConfigManager::getHeroSkillConfig>(talentOf(session, request.heroId, request.pos));
    const int next = skill ? skill->next_id.value : 0;
    session.send(SC_HERO_TALENT_UPGRADE{
        .talentId = next, .result = next != 0 && takeTalent(session, request.heroId, request.pos, next, 2)});
}

void forgetTalent(Session& session, const CS_HERO_TALENT_FORGET& request) {
    // The row of the talent held now sets both the price of forgetting it and what comes back.
    const HeroTalentCfg* row =
        findRow<ConfigManager::getHeroNatureSkillConfig>(talentOf(session, request.heroId, request.pos));
    const bool isDone = row && growHero(session, request.heroId, row->forget_cost, [&](ServerHero& hero) {
                            std::erase_if(hero.hero_talent_list,
                                          [&](const ServerHeroTalent& talent) { return talent.pos == request.pos; });
                        });
    if (isDone) giveItems(session, row->forget);
    session.send(SC_HERO_TALENT_FORGET{.result = isDone});
}

// The gift level serves as the pos, so a second choice at one level replaces the first. There is
// no cost.
void chooseGift(Session& session, const CS_CHANGE_TALENT_SKILL& request) {
    growHero(session, request.heroId, {},
             [&](ServerHero& hero) { slotOf(hero.talent_skill_list, request.giftLevel).skill_id = request.skillId; });
}

void raiseDestiny(Session& session, const CS_HERO_DESTINY_UPGRADE& request) {
    // The row of the present destiny holds the cost of leaving it: going from 3 to 4 pays row 3. A
    // next_lvl of 0 marks the last.
    const int level = findHero(session, request.heroId).value_or(ServerHero{}).destiny;
    const HeroDestinyLvCfg* row = findRow<ConfigManager::getHeroDestinyLvCfg>(level);
    const bool isRaised = row && row->next_lvl != 0 &&
                          growHero(session, request.heroId, row->cost, [](ServerHero& hero) { ++hero.destiny; });
    session.send(SC_HERO_DESTINY_UPGRADE{request.heroId, isRaised});
}

int exclusiveLevelOf(Session& session, const HeroId& heroId, int pos) {
    ServerHero hero = findHero(session, heroId).value_or(ServerHero{});
    return slotOf(hero.hero_equip_list, pos).exclusive_lvl;
}

/// A hero unlocks a slot, and items raise it.
void raiseExclusive(Session& session, const CS_UPGRADE_EXCLUSIVE_EQUIPS& request) {
    // Below 0 the slot is locked and asks for a hero. From 0 up its row must name a further level.
    // A slot at -1 opens at 0, and the next raise brings it to 1.
    const int level = exclusiveLevelOf(session, request.heroId, request.pos);
    const ExclusiveCfg* row = findRow<ConfigManager::getExclusiveCfg>(level);
    const HeroId material{request.materialId.isText() ? request.materialId.asText() : ""};
    const bool isAllowed = level < 0 ? findHero(session, material).has_value() : row && row->next_lvl > 0;
    if (isAllowed && level < 0) consumeHeroes(session, {material});
    const bool isRaised =
        isAllowed && growHero(session, request.heroId, row ? row->cost : ItemCounts(), [&](ServerHero& hero) {
            slotOf(hero.hero_equip_list, request.pos).exclusive_lvl = level + 1;
        });
    session.send(SC_UPGRADE_EXCLUSIVE_EQUIPS{.heroId = request.heroId, .result = isRaised});
}

void resetExclusive(Session& session, const CS_RESET_EXCLUSIVE_EQUIPS& request) {
    const int level = exclusiveLevelOf(session, request.heroId, request.pos);
    const ExclusiveCfg* row = findRow<ConfigManager::getExclusiveCfg>(level);
    // A locked slot must not be opened this way, and level 0 has nothing to reset, so both are
    // turned away before the price is taken.
    const bool isReset =
        level > 0 && row && growHero(session, request.heroId, {{kDiamondTid, row->reset_cost}}, [&](ServerHero& hero) {
            slotOf(hero.hero_equip_list, request.pos).exclusive_lvl = 0;
        });
    if (isReset) giveItems(session, row->recast);
    session.send(SC_RESET_EXCLUSIVE_EQUIPS{.heroId = request.heroId, .result = isReset});
}

}  // namespace

void registerHeroSkills(Script& script) {
    script.on<CS_HERO_TALENT_ACTIVE>(learnTalent);
    script.on<CS_HERO_TALENT_UPGRADE>(raiseTalent);
    script.on<CS_HERO_TALENT_FORGET>(forgetTalent);
    script.on<CS_CHANGE_TALENT_SKILL>(chooseGift);
    script.on<CS_HERO_DESTINY_UPGRADE>(raiseDestiny);
    script.on<CS_UPGRADE_EXCLUSIVE_EQUIPS>(raiseExclusive);
    script.on<CS_RESET_EXCLUSIVE_EQUIPS>(resetExclusive);
}

}  // namespace standin
