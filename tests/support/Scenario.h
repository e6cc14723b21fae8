#pragma once

#include "support/TestGame.h"

struct ScenarioOptions {
    /// Tells several scenarios of one screen apart; part of the picture's name.
    std::string_view variant;
    Boot boot = Boot::Veteran;
    Season season = Season::Opening;
    std::string_view settings = "{}";
    void (*registerMore)(ModuleDefine&) = nullptr;
};

/// The shortest way to one screen, showing typical data. The screen sweep and `./dev shots` run it.
struct Scenario {
    UIName screen;
    ScenarioOptions options;
    void (*open)(TestGame&);
};

/// Makes the scenario's tests, one for each screen size.
bool registerScenario(const Scenario& scenario, const char* file, int line);
std::vector<Scenario>& allScenarios();

///     SCENARIO(BagView) { BagController::get().openBagView(); }
///     SCENARIO(BagView, .variant = "empty", .boot = Boot::NewPlayer) { game.tap("btn_bag"); }
///     SCENARIO(KiteView, .season = Season::Spring) { ActivityController::get().openActivityViewById(kKites); }
#define SCENARIO(screen, ...) SCENARIO_AT_LINE(screen, __LINE__, __VA_ARGS__)
#define SCENARIO_AT_LINE(screen, line, ...) SCENARIO_NAMED(screen, line, __VA_ARGS__)
#define SCENARIO_NAMED(screen, line, ...)                                                   \
    static void openScenario##line(TestGame& game);                                         \
    [[maybe_unused]] static const bool isScenario##line =                                   \
        registerScenario({UI::screen, {__VA_ARGS__}, &openScenario##line}, __FILE__, line); \
    static void openScenario##line([[maybe_unused]] TestGame& game)
