/*
 * Answers requests to look at a player by building the reply from his Person and the heroes
 * derived from it, without storing anything. Requests that may concern the player himself compare
 * the id first and then read his own heroes from the session. A hero asked for by template is
 * first resolved to an id and then takes the same road as one asked for by id. The battle handler
 * only adjusts a plan that is handed to it.
 */
#include "base/Ranges.h"
#include "package/champion/ChampionProtocol.h"
#include "package/friend/FriendProtocol.h"
#include "standin/People.h"
#include "standin/Server.h"
#include "standin/features/Battle.h"
#include "standin/features/Dragon.h"
#include "standin/features/Guild.h"
#include "standin/features/Heroes.h"
#include "standin/features/Player.h"
#include "standin/features/Power.h"

// What the player sees of others: cards, heroes and beauties, and the fights against their line-ups.

namespace standin {
namespace {

// Counted from zero, so this is the sixth hero of the list.
constexpr int kSubstitute = 5;
constexpr int kDans = 22, kDestinyLevel = 200;

void sendCard(Session& session, const CS_GET_PLAYER_INFO& request) {
    const Person person = personOf(request.playerId);
    const Dragon dragon = dragonOf(person);
    // A number from 0 to 96 drawn from the power, so the same person shows the same card every
    // time. A power of 500,000 gives 500 and then 15, which makes stage 15 and beauty 1. The stage
    // is taken modulo kDans + 1 so that it covers 0 to 22.
    const int number = static_cast<int>(person.power / 1000 % 97);
    SC_GET_PLAYER_INFO card{.id = person.id,
                            .name = person.name,
                            .level = person.level,
                            .sex = person.sex,
                            .fight = person.power,
                            .stage = number % (kDans + 1),
                            .head_id = person.head,
                            .vip = person.vip,
                            .head_bg = person.frame,
                            .guild_name = guildNameOf(session, person),
                            .source = request.source,
                            .province = person.province,
                            .city = person.city,
                            .dragon_level = dragon.level,
                            .dragon_slot_list = dragon.slots,
                            .beauty_id = (number + 1) % 3,
                            .dragon_destiny_lv = person.level >= kDestinyLevel ? 3 : 0,
                            .title_id = person.title};
    card.hero_list = heroesOf(person);
    // at throws for a shorter list, so heroesOf has to give at least six heroes.
    card.alternate_list = {card.hero_list.at(kSubstitute).id};
    session.send(card);
}

// An unknown hero of the player's own gets no answer at all, while one of somebody else is
// answered with an empty list and no attributes.
void sendHero(Session& session, const CS_GET_HERO_INFO& request) {
    SC_GET_HERO_INFO answer{.playerId = request.playerId, .source = static_cast<int>(request.source)};
    if (request.playerId == Player(session).id()) {
        const auto own = findHero(session, request.heroId);
        if (!own) return;
        answer.heroes = {showHero(session, *own)};
        answer.attrs = attributesOf(session, *own);
    } else {
        const Person person = personOf(request.playerId);
        answer.heroes =
            filtered(heroesOf(person), [&](const ServerOtherHero& hero) { return hero.id == request.heroId; });
        // Whole tens of the level: level 85 gives 8.
        answer.guildSkillLv = person.level / 10;
        if (!answer.heroes.empty()) answer.attrs = attributesOf(answer.heroes.front());
    }
    session.send(answer);
}

/// The championship names a hero by his template.
void sendHeroOfTemplate(Session& session, const CS_GET_GUESS_PLAYER_HERO_INFO& request) {
    const auto ask = [&](const HeroId& id) {
        sendHero(session, {.playerId = request.player_id, .heroId = id, .source = Player_Source::General});
    };
    if (request.player_id == Player(session).id()) {
        if (const auto* own = findBy(ownedHeroes(session), &ServerHero::hero_tid, request.hero_tid)) ask(own->id);
        return;
    }
    // The list needs a name of its own, because the hero found below is a pointer into it and
    // would dangle if the list were a temporary.
    const std::vector<ServerOtherHero> heroes = heroesOf(personOf(request.player_id));
    if (const auto* hero = findBy(heroes, &ServerOtherHero::hero_tid, request.hero_tid)) ask(hero->id);
}

// Apart from the id, which is handed back, the figures are the same for every beauty.
void sendBeauty(Session& session, const CS_GET_BEAUTY_INFO& request) {
    session.send(SC_GET_BEAUTY_INFO{.beautyId = request.beautyId,
                                    .slimLv = 12,
                                    .slimAttrs = {{{100, 5400}, {102, 880}}},
                                    .awardLv = 4,
                                    .skillLv = 3,
                                    .patronizeLv = 2});
}

void standAgainst(Session& session, const CS_BATTLE& request, BattlePlan& plan) {
    const PlayerId opponent(request.target);
    plan.isForFun = true;
    plan.award = {};
    // Without an opponent the plan keeps the right side and the outcome it came with, but it is
    // already marked as for fun and stripped of its award.
    if (!opponent) return;
    const Person person = personOf(opponent);
    plan.right = teamOf(person);
    // The player loses only to someone at least five times as strong. With a power of 16,382 he
    // beats 81,909 and loses to 81,910.
    plan.leftWins = person.power < Player(session).get(AttributeDefine::KING_FIGHT) * 5;
}

}  // namespace

void registerPlayerCards(Script& script) {
    script.on<CS_GET_PLAYER_INFO>(&sendCard);
    script.on<CS_GET_HERO_INFO>(&sendHero);
    script.on<CS_GET_GUESS_PLAYER_HERO_INFO>(&sendHeroOfTemplate);
    script.on<CS_GET_BEAUTY_INFO>(&sendBeauty);
    for (const auto type : {BATTLE_TYPE::CompareDup, BATTLE_TYPE::CompareProvince, BATTLE_TYPE::CrossCompare})
        onBattle(script, type, &standAgainst);
}

}  // namespace standin
