// The fight power of a large roster, which every sort by power computes afresh.

#include <benchmark/benchmark.h>

#include "base/Ranges.h"
#include "package/bag/BagProtocol.h"
#include "package/hero/HeroRecords.h"
#include "package/hero/model/vo/HeroVo.h"
#include "support/TestGame.h"

namespace {

// The number of heroes in one timed pass. The benchmark's name contains it as well.
constexpr int kHeroes = 500;

/// A ten-star hero with every slot filled. Its runes and holy equipment go into the two packages.
Ref<HeroVo> developedHero(int number, ServerItems& runes, ServerItems& holyEquipment) {
    // Picked by remainder, so the kinds repeat after every six heroes.
    constexpr std::array tids{10501, 20510, 30508, 30509, 40509, 50509};
    ServerHero hero{.id = HeroId{fmt::format("bench{}", number)},
                    .hero_tid = tids[number % tids.size()],
                    .hero_level = 255,
                    .hero_step = 6,
                    .hero_star = 10,
                    .hero_talent_list = {{1, 800103}, {2, 800402}},
                    .open_exclusive = 1,
                    .vice_list = {{1, 93001, 1}},
                    .hero_treasure = {{.step = 1, .lv = 8, .gem_list = {{1, 91103}, {2, 91203}}}},
                    .destiny = 5};
    for (const int slot : HeroDefine::kEquipSlots) {
        // The link between a slot and its item. The same id may stand for a holy item and a rune,
        // since these are kept in separate lists.
        const ItemId id{fmt::format("{}-{}", number, slot)};
        hero.hero_equip_list.push_back({slot, 40013 + 100 * slot, 2});
        hero.hero_stone.push_back({slot, 90004 + 100 * slot, 3, 0, {{151, 80}, {153, 400}, {159, 60}, {162, 9}}});
        hero.hero_god_list.push_back({slot, id});
        holyEquipment.push_back(
            {.id = id, .tid = (slot > 2 ? 94300 : 94200) + slot, .god_attrs = AttrValues{{118, 300}, {104, 250}}});
        // Only the rune is left to add after this point, so slots that take none can skip the
        // rest.
        if (!contains(HeroDefine::kRuneSlots, slot)) continue;
        hero.hero_rune_list.push_back({slot, id});
        runes.push_back({.id = id, .tid = 10455, .rune_info = RuneInfo{{{100, 400}, {102, 3000}}, {800202, 800701}}});
    }
    // Each hero becomes its own record, parsed once here and read again in every timed pass.
    const auto record = make<HeroVo>();
    record->parseServerData(hero);
    return record;
}

// All the set-up stands before the loop over the state, and only the body of that loop is timed.
// One iteration sums the power of all 500 heroes, so the printed time is for the whole roster and
// not for one hero.
void fightPowerOf500Heroes(benchmark::State& state) {
    TestGame game;
    SC_PACKAGE_DATA runes{BAG_TYPE::WAREHOUSE}, holyEquipment{BAG_TYPE::HOlYEQUIP};
    HeroList heroes;
    for (int number = 0; number < kHeroes; ++number)
        heroes.push_back(developedHero(number, runes.items, holyEquipment.items));
    // The heroes have been parsed before their items arrive, but their power is first asked for
    // after both packages are in.
    game.push(runes);
    game.push(holyEquipment);
    for (auto _ : state) benchmark::DoNotOptimize(sumOf(heroes, &HeroVo::getFight));
}
// Registers the function while the program starts, before main runs.
BENCHMARK(fightPowerOf500Heroes)->Unit(benchmark::kMillisecond);

}  // namespace
