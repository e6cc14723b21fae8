#pragma once

#include "support/OpenScreen.h"

/// Some of the scenarios, or all of them under `./dev sweep`.
inline std::vector<Scenario> sweptScenarios() {
    constexpr std::size_t kOneIn = 50;
    std::vector<Scenario> swept;
    const bool all = std::getenv("VANTRELLE_SWEEP");
    for (std::size_t i = 0; i < allScenarios().size(); i += all ? 1 : kOneIn) swept.push_back(allScenarios()[i]);
    return swept;
}

/// GoogleTest takes only letters and digits.
inline std::string sweepName(const testing::TestParamInfo<Scenario>& test) {
    std::string name = nameOf(test.param);
    std::ranges::replace_if(
        name, [](unsigned char letter) { return !std::isalnum(letter); }, '_');
    return name;
}
