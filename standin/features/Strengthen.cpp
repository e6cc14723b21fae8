#include "base/Ranges.h"
#include "package/hero/HeroProtocol.h"
#include "standin/Script.h"
#include "standin/features/Heroes.h"

// How far each way of developing a hero has been taken, for the become-stronger guide.

namespace standin {
namespace {

constexpr Amount kFullScore = 100;

void sendGrades(Session& session, const CS_HERO_GRADE& request) {
    const auto hero = findHero(session, request.heroId);
    if (!hero) return;
    const auto share = [](Amount held, Amount full) { return HeroGrade{kFullScore * held / full, kFullScore}; };
    // In the order of the ways in "strongerd_config".
    session.send(SC_HERO_GRADE{
        request.heroId,
        {share(hero->hero_level, 255), share(std::ssize(hero->hero_equip_list), 4),
         share(std::ssize(hero->hero_rune_list), 2), share(std::ssize(hero->hero_stone), 4), share(hero->hero_star, 15),
         share(std::ssize(hero->hero_god_list), 4), share(hero->hero_step, 6)}});
}

}  // namespace

void registerStrengthen(Script& script) {
    script.on<CS_HERO_GRADE>(&sendGrades);
}

}  // namespace standin
