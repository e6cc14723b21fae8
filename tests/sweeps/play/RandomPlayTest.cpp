#include "base/Numbers.h"
#include "sweeps/play/RandomPlayer.h"

namespace {

void printLine(const std::string& line) {
    fmt::print("{}\n", line);
    std::fflush(stdout);
}

struct Round {
    std::uint64_t seed = 0;
    int steps = 0;
};

/// A few short games, or the one that `./dev soak` asks for.
std::vector<Round> rounds() {
    if (const char* seed = std::getenv("VANTRELLE_SEED"))
        return {{std::stoull(seed), std::stoi(std::getenv("VANTRELLE_STEPS"))}};
    return {{1, 250}, {2, 250}, {3, 250}, {4, 250}};
}

class RandomPlay : public testing::TestWithParam<Round> {};

}  // namespace

TEST_P(RandomPlay, NothingGoesWrong) {
    const auto [seed, steps] = GetParam();
    SCOPED_TRACE(fmt::format("to replay: ./dev soak {} {}", steps, seed));
    RandomPlayer player(seed, printLine);
    for (const auto& entry : ModuleDefine::get().getScreens()) printLine(fmt::format("registered {}", entry.first));
    player.play(steps);
}

INSTANTIATE_TEST_SUITE_P(, RandomPlay, testing::ValuesIn(rounds()),
                         [](const auto& info) { return fmt::format("seed{}", info.param.seed); });
