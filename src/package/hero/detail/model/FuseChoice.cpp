/*
 * Keeps which heroes the player puts into each place of a fusion recipe, and can fill the places
 * by itself. The constructor lays out the places and an empty list for each; choices then replace
 * whole lists. Candidates for a place leave out heroes chosen elsewhere, so one hero is not
 * offered twice.
 */
#include "package/hero/detail/model/FuseChoice.h"

#include "base/Ranges.h"

namespace {

/// Other heroes of a camp are chosen without asking only up to here.
constexpr int kCheapStar = 3;

// Compared from left to right: level 10 at step 1 ranks above level 9 at step 3.
auto developmentOf(const HeroVo& hero) {
    return std::tuple(hero.getLevel(), hero.getStep(), hero.getFight());
}

}  // namespace

// `recipe.materials` must be set, as it is dereferenced unchecked.
FuseChoice::FuseChoice(const HeroFuseEntry& recipe) {
    using enum HERO_TYPE;
    _places.push_back({Main_hero, {.tid = recipe.hero_id, .star = recipe.star, .count = 1}});
    for (const HeroNeed& need : getHeroNeeds(*recipe.materials))
        _places.push_back({need.isFixed() ? Fixed_Hero : Other_Hero, need});
    // Creates the empty lists that `getChosen` and `choose` expect to find.
    for (const Place& place : _places) _lists[static_cast<int>(place.type)][place.key()];
}

// `at` throws for a place that is not of this recipe.
const std::vector<HeroId>& FuseChoice::getChosen(const Place& place) const {
    return _lists.at(static_cast<int>(place.type)).at(place.key());
}

std::vector<HeroId> FuseChoice::getChosen(HERO_TYPE type) const {
    std::vector<HeroId> heroes;
    for (const auto& [key, list] : getOr(_lists, static_cast<int>(type))) appendAll(heroes, list);
    return heroes;
}

// Counts must match exactly, and a choice without places is never complete.
bool FuseChoice::isComplete() const {
    return !_places.empty() && std::ranges::all_of(_places, [this](const Place& place) {
        return std::ssize(getChosen(place)) == place.need.count;
    });
}

// Candidates include this place's own picks, so they are compared with the full count, not with
// what remains.
bool FuseChoice::canFill(const Place& place) const {
    return std::ssize(getChosen(place)) != place.need.count && std::ssize(getCandidates(place)) >= place.need.count;
}

// An unknown slot changes nothing and returns false. The heroes are not checked against the need.
bool FuseChoice::choose(int type, int key, const std::vector<HeroId>& heroes) {
    auto* lists = findValue(_lists, type);
    auto* list = lists ? findValue(*lists, key) : nullptr;
    if (list) *list = heroes;
    return list != nullptr;
}

// Order matters: each pick is taken from the places after it, so the main hero is settled first.
void FuseChoice::chooseAutomatically() {
    for (const Place& place : _places) choose(static_cast<int>(place.type), place.key(), getAutomaticChoice(place));
}

HeroList FuseChoice::getCandidates(const Place& place) const {
    std::vector<HeroId> taken;
    for (const auto& [type, lists] : _lists)
        for (const auto& [key, heroes] : lists)
            if (type != static_cast<int>(place.type) || key != place.key()) appendAll(taken, heroes);
    return place.need.getHeroes(taken);
}

std::vector<HeroId> FuseChoice::getAutomaticChoice(const Place& place) const {
    HeroList candidates = getCandidates(place);
    // The main hero is the most developed candidate, whereas materials below start from the least
    // developed.
    if (place.type == HERO_TYPE::Main_hero) {
        sortByDescending(candidates, [](const Ref<HeroVo>& hero) { return developmentOf(*hero); });
        return candidates.empty() ? std::vector<HeroId>() : std::vector{candidates.front()->getId()};
    }
    // The empty list also clears an earlier choice when `chooseAutomatically` stores it.
    if (place.type == HERO_TYPE::Other_Hero && place.need.star != kCheapStar) return {};

    // False sorts before true, so heroes not set apart come first; the negated template id puts
    // higher ids first.
    sortBy(candidates, [](const Ref<HeroVo>& hero) {
        return std::tuple(hero->isSetApart(), HeroDefine::getCampRank(hero->getCamp()), -hero->getTid(),
                          developmentOf(*hero));
    });
    // The lower bound keeps a negative count from becoming a huge size, and the minimum keeps
    // `resize` from adding null heroes.
    candidates.resize(std::min(candidates.size(), static_cast<std::size_t>(std::max(place.need.count, 0))));
    // One that is not free keeps its place among them, and is not replaced.
    const HeroList free =
        filtered(candidates, [](const Ref<HeroVo>& hero) { return !hero->isSetApart() && !hero->isInSwornList(); });
    // May be fewer than needed: with 3 wanted and one of the first 3 not free, 2 ids are returned.
    return mapped(free, &HeroVo::getId);
}
