#include "base/Ranges.h"
#include "package/champion/ChampionProtocol.h"
#include "package/friend/FriendProtocol.h"
#include "standin/People.h"
#include "standin/Server.h"
#include "standin/features/Battle.h"
#include "standin/features/Heroes.h"
#include "standin/features/Player.h"

// What the player sees of others: cards, heroes and beauties, and the fights against their line-ups.

namespace standin {
namespace {

constexpr int kSubstitute = 5;
constexpr int kDans = 22, kDestinyLevel = 200;

int heroLevel(const Person& person) {
    return std::min(300, person.level * 2);
}
int heroStar(const Person& person, int place) {
    return std::clamp(4 + person.level / 16 - place / 2, 4, 13);
}

/// Wears the equipment that suits its level.
ServerOtherHero heroOf(const Person& person, int place) {
    const int grade = std::clamp(person.level / 9, 1, 16);
    ServerOtherHero hero{.id = HeroId(fmt::format("{}{}", person.id, place + 1)),
                         .hero_tid = person.heroes.at(place),
                         .hero_level = heroLevel(person),
                         .hero_step = 6,
                         .hero_star = heroStar(person, place),
                         .hero_fight = person.power / (6 + place)};
    for (int position = 1; position <= 4; ++position)
        hero.hero_equip_list.push_back({.pos = position, .item_tid = 40000 + position * 100 + grade});
    return hero;
}

/// One of the player's own, as others see it.
ServerOtherHero heroOf(const ServerHero& hero) {
    return {.id = hero.id,
            .hero_tid = hero.hero_tid,
            .hero_level = hero.hero_level,
            .hero_step = hero.hero_step,
            .hero_star = hero.hero_star,
            .hero_fight = 900 * hero.hero_level * hero.hero_star / 4,
            .fashion_id = hero.fashion_id,
            .open_exclusive = hero.open_exclusive,
            .hero_equip_list = hero.hero_equip_list,
            .hero_talent_list = hero.hero_talent_list,
            .talent_skill_list = hero.talent_skill_list,
            .vice_list = hero.vice_list,
            .totem_type = hero.totem_type,
            .totem_lv = hero.totem_lv,
            .totem_step = hero.totem_step,
            .destiny = hero.destiny};
}

void sendCard(Session& session, const CS_GET_PLAYER_INFO& request) {
    const Person person = personOf(request.playerId);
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
                            .guild_name = person.guild,
                            .source = request.source,
                            .province = 1 + number % 4,
                            .city = 101 + number % 4 * 100,
                            .dragon_level = person.level / 3,
                            .beauty_id = (number + 1) % 3,
                            .dragon_destiny_lv = person.level >= kDestinyLevel ? 3 : 0,
                            .title_id = number % 4};
    for (int place = 0; place < std::ssize(person.heroes); ++place) card.hero_list.push_back(heroOf(person, place));
    card.alternate_list = {card.hero_list.at(kSubstitute).id};
    // The second is open and empty, and the last still locked.
    card.dragon_slot_list = {{1, 1001}, {2, 0}, {3, 1003}};
    session.send(card);
}

void sendHero(Session& session, const CS_GET_HERO_INFO& request) {
    SC_GET_HERO_INFO answer{.playerId = request.playerId, .source = request.source};
    if (request.playerId == Player(session).id()) {
        const auto own = findHero(session, request.heroId);
        if (!own) return;
        answer.heroes = {heroOf(*own)};
    } else {
        const Person person = personOf(request.playerId);
        for (int place = 0; place < std::ssize(person.heroes); ++place)
            if (heroOf(person, place).id == request.heroId) answer.heroes = {heroOf(person, place)};
        answer.guildSkillLv = person.level / 10;
    }
    session.send(answer);
}

/// The championship names a hero by his template.
void sendHeroOfTemplate(Session& session, const CS_GET_GUESS_PLAYER_HERO_INFO& request) {
    const auto ask = [&](const HeroId& id) {
        sendHero(session, {.playerId = request.player_id, .heroId = id, .source = 1});
    };
    if (request.player_id == Player(session).id()) {
        if (const auto* own = findBy(ownedHeroes(session), &ServerHero::hero_tid, request.hero_tid)) ask(own->id);
        return;
    }
    const Person person = personOf(request.player_id);
    if (const auto place = indexOf(person.heroes, request.hero_tid)) ask(heroOf(person, *place).id);
}

void sendBeauty(Session& session, const CS_GET_BEAUTY_INFO& request) {
    session.send(SC_GET_BEAUTY_INFO{.beautyId = request.beautyId,
                                    .slimLv = 12,
                                    .slimAttrs = {{{100, 5400}, {102, 880}}},
                                    .growth = {.awardLv = 4, .skillLv = 3, .patronizeLv = 2}});
}

void standAgainst(Session& session, const CS_BATTLE& request, BattlePlan& plan) {
    const PlayerId opponent(request.target);
    plan.isForFun = true;
    plan.award = {};
    if (!opponent) return;
    const Person person = personOf(opponent);
    std::vector<BattleElement> units;
    for (int place = 0; place < std::ssize(person.heroes); ++place)
        units.push_back(fighter(person.heroes.at(place), 0, heroLevel(person), heroStar(person, place)));
    plan.right = teamOf(battlePlayer(person), std::move(units));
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
