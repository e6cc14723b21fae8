// What every feature does all the time: firing events and reading tables.

#include <benchmark/benchmark.h>

#include "AllocationCount.h"
#include "core/config/ConfigManager.h"
#include "package/hero/HeroTables.h"
#include "support/TestGame.h"

namespace {

constexpr EventKey<int> kPing{"Ping"};

void repeatWithoutAllocating(benchmark::State& state, const auto& work) {
    work();
    const std::size_t before = allocationCount();
    work();
    if (allocationCount() != before) state.SkipWithError("it allocates");
    for (auto _ : state) work();
}

void dispatchToTenListeners(benchmark::State& state) {
    TestGame game({.boot = Boot::Started});
    std::vector<Ref<Object>> listeners;
    int sum = 0;
    for (int i = 0; i < 10; ++i)
        EventBus::get().addEventListener(kPing, *listeners.emplace_back(make<Object>()), [&sum](int n) { sum += n; });
    repeatWithoutAllocating(state, [] { fireGlobalEvent(kPing, 1); });
}
BENCHMARK(dispatchToTenListeners);

void rowLookup(benchmark::State& state) {
    TestGame game({.boot = Boot::Started});
    repeatWithoutAllocating(state, [] { benchmark::DoNotOptimize(ConfigManager::getHeroConfig(30509)->init_star); });
}
BENCHMARK(rowLookup);

void loadLanguageRows(benchmark::State& state) {
    TestGame game({.boot = Boot::Started});
    std::string file = "{";
    for (int id = 1; id <= state.range(0); ++id)
        file += fmt::format(R"("{0}": "Clear stage {0} to win this reward",)", id);
    file.back() = '}';
    const ConfigTableType& type = ConfigTables::get().getTypes().at("cn_language_config");
    for (auto _ : state)
        benchmark::DoNotOptimize(ConfigTables::parse(type, std::array{Json::parse(file, "bench")}, false));
}
BENCHMARK(loadLanguageRows)->Arg(10'000)->Arg(40'000)->Unit(benchmark::kMillisecond);

}  // namespace
