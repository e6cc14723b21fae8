#include "core/mvc/ModuleDefine.h"
#include "support/Scenario.h"

// The sweep itself is in support/Scenario.cpp, where each SCENARIO becomes tests of its own.
TEST(ScreenSweep, EveryScreenHasAScenario) {
    TestGame game({.boot = Boot::Started});
    for (const auto& [name, entry] : ModuleDefine::get().getScreens())
        EXPECT_GT(std::ranges::count(allScenarios(), entry.name, &Scenario::screen), 0) << name << " has no SCENARIO";
}
