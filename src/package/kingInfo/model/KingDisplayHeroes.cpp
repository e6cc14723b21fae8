/*
 * Keeps the heroes of a profile in fixed positions, where null marks a free one.
 */
#include "package/kingInfo/model/KingDisplayHeroes.h"

#include "base/Ranges.h"
#include "package/formation/FormationController.h"
#include "package/formation/model/FormationModel.h"
#include "package/formation/model/vo/FormationVo.h"
#include "package/hero/model/vo/HeroVo.h"

// A null in the list takes no position, because add() writes it into the first free one and leaves
// that free: {A, null, B} puts A at 0 and B at 1. Heroes after the fifth are dropped.
KingDisplayHeroes::KingDisplayHeroes(const std::vector<Ref<HeroVo>>& heroes) {
    for (const Ref<HeroVo>& hero : heroes) add(hero);
}

KingDisplayHeroes KingDisplayHeroes::ofMainLineUp() {
    const auto lineUp = FormationController::get().getModel().getFormationByType(Formation_Type::Main);
    return lineUp ? KingDisplayHeroes(valuesOf(lineUp->getHeroVoDic())) : KingDisplayHeroes();
}

// Compares ids, so another object for the same hero also counts as a match.
std::optional<int> KingDisplayHeroes::positionOf(const HeroVo& hero) const {
    for (int position = 0; position < kCount; ++position)
        if (_heroes[position] && _heroes[position]->getId() == hero.getId()) return position;
    return std::nullopt;
}

std::optional<int> KingDisplayHeroes::add(const Ref<HeroVo>& hero) {
    const std::optional<int> position = indexOf(_heroes, nullptr);
    if (position) _heroes[*position] = hero;
    return position;
}
