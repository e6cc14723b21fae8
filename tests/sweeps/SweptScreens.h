#pragma once

#include "platform/net/CNetWork.h"
#include "platform/net/Transport.h"
#include "support/OpenScreen.h"

/// Some of the scenarios, or all of them under `./dev sweep`.
inline std::vector<Scenario> sweptScenarios() {
    constexpr std::size_t kOneIn = 50;
    std::vector<Scenario> swept;
    const bool all = std::getenv("VANTRELLE_SWEEP");
    for (std::size_t i = 0; i < allScenarios().size(); i += all ? 1 : kOneIn) swept.push_back(allScenarios()[i]);
    return swept;
}

/// For a client that goes no further than the login screen, so that a sweep can put a line of its own before the
/// server.
inline TestOptions optionsBeforeLogin(const Scenario& scenario) {
    TestOptions options = optionsOf(scenario);
    options.boot = std::min(options.boot, Boot::Loaded);
    return options;
}

/// Logs in by that line, if the scenario is one of a player in the game.
inline void enterBy(std::unique_ptr<Transport> line, TestGame& game, const Scenario& scenario) {
    if (scenario.options.boot < Boot::NewPlayer) return;
    CNetWork::get().setTransport(std::move(line));
    game.enter(scenario.options.boot == Boot::Veteran ? "veteran" : "newcomer");
}

/// GoogleTest takes only letters and digits.
inline std::string sweepName(const testing::TestParamInfo<Scenario>& test) {
    std::string name = nameOf(test.param);
    std::ranges::replace_if(
        name, [](unsigned char letter) { return !std::isalnum(letter); }, '_');
    return name;
}
