/*
 * Plays random games as tests, which pass when no check fails on the way. Fixed seeds run by
 * default, or a single game chosen through the environment, and a further test plays one seed
 * twice to see that it repeats.
 */
#include "base/Numbers.h"
#include "core/mvc/ModuleDefine.h"
#include "sweeps/play/RandomPlayer.h"

namespace {

void printLine(const std::string& line) {
    fmt::print("{}\n", line);
    // Flushed after each line, so that what was printed outlasts a crash.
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
    return {{1, 400}, {2, 400}, {3, 400}, {4, 400}};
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

TEST(RandomPlayer, RepeatsItsGameFromTheSeed) {
    const auto journalOfAGame = [] {
        std::string journal;
        RandomPlayer(5, [&](const std::string& line) { (journal += line) += '\n'; }).play(80);
        return journal;
    };
    // The journals hold the moves and, near the end, a hash of the texts on the last screen, so
    // two games that part ways in either are told apart.
    EXPECT_EQ(journalOfAGame(), journalOfAGame());
}
