// What every feature does all the time: firing events, reading tables and opening dialogs.

#include "Bench.h"
#include "core/config/ConfigManager.h"
#include "core/timer/TimerManager.h"
#include "package/hero/HeroTables.h"
#include "package/viewmaster/DialogTabViewMaster.h"
#include "platform/engine/LiveCounts.h"
#include "platform/engine/Scheduler.h"
#include "support/TestGame.h"
#include "viewmaster/SampleScreens.h"

namespace {

constexpr EventKey<int> kPing{"Ping"};

// Builds one JSON object with a row for each id. The comma after the last row is overwritten by
// the closing brace, so there must be at least one row; with none, the opening brace would be
// lost.
double loadingPerLanguageRow(int rows) {
    std::string file = "{";
    for (int id = 1; id <= rows; ++id) file += fmt::format(R"("{0}": "Clear stage {0} to win this reward",)", id);
    file.back() = '}';
    const ConfigTableType& type = ConfigTables::get().getTypes().at("cn_language_config");
    // Making the text is left out of the time, but reading the JSON is part of it, along with
    // turning it into a table.
    return timeOf([&] { ConfigTables::parse(type, std::array{Json::parse(file, "bench")}, false); }) / rows;
}

}  // namespace

BENCH(events) {
    TestGame game({.boot = Boot::Started});
    std::vector<Ref<Object>> listeners;
    int sum = 0;
    // The vector holds a reference to each listener, which keeps them alive while the event is
    // fired.
    for (int i = 0; i < 10; ++i)
        EventBus::get().addEventListener(kPing, *listeners.emplace_back(make<Object>()), [&sum](int n) { sum += n; });
    const auto fire = [] { fireGlobalEvent(kPing, 1); };
    report("An event to ten listeners", timeOf(fire), Unit::Ns);
    report("  allocations", allocationsOf(fire), Unit::Count, kNone);
}

BENCH(tables) {
    TestGame game({.boot = Boot::Started});
    // The result is not used otherwise, so the compiler could drop the whole lookup without
    // DoNotOptimize.
    const auto lookUp = [] { benchmark::DoNotOptimize(ConfigManager::getHeroConfig(30509)->init_star); };
    report("Looking up a row", timeOf(lookUp), Unit::Ns);
    report("  allocations", allocationsOf(lookUp), Unit::Count, kNone);

    const auto [small, large] = timesOf(loadingPerLanguageRow, 10'000, 40'000);
    // The figure is for one row, so it is multiplied back to the whole table.
    report("Loading 10,000 language rows", small * 10'000, Unit::Ms, under(10));
    // The table is four times as large, so a quadratic cost would show as 4 and miss the goal of
    // 2.
    report("  for each row of 40,000", large / small, Unit::Times, kLinear);
}

BENCH(dialogs) {
    TestGame game({.boot = Boot::Loaded, .registerMore = registerSampleScreens});
    const auto openAndClose = [&](int times) {
        while (times-- > 0) {
            const auto dialog = Game().UI.openUI(UI::SampleTabDialog).as<DialogTabFrame>();
            dialog->choosePage(2);
            dialog->close();
            game.frames(1);
        }
        game.settle();
        // The reports below pick these by position: nodes, listeners, then timers together with
        // scheduler entries.
        return Figures{double(LiveCounts::get().nodes()), double(EventBus::get().getListenerCount()),
                       double(TimerManager::get().getTimerCount() + Scheduler::get().getEntryCount())};
    };
    // The first opening may leave caches behind and sets the mark; a thousand more must add
    // nothing to it.
    const Figures before = openAndClose(1), after = openAndClose(1000);
    report("More live nodes after 1,000 openings of a tabbed dialog", after[0] - before[0], Unit::Count, kNone);
    report("More listeners", after[1] - before[1], Unit::Count, kNone);
    report("More timers", after[2] - before[2], Unit::Count, kNone);
}
