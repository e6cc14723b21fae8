// The 35 cards of the black dragon, which turn and are dealt all at once, drawn into the null back end.

#include "Bench.h"
#include "package/activity/ActivityController.h"
#include "package/activity/pick/ActivityPickProtocol.h"
#include "support/TestGame.h"

namespace {

constexpr int kActivity = 589;

/// The longest frame of each movement: the cards turn down and are dealt, and do so again for the next board.
Figures longestFrames() {
    TestGame game({.season = Season::Games});
    ActivityController::get().openActivityViewById(kActivity);
    game.advance(2);
    const auto longestOf = [&](double seconds) {
        double longest = 0;
        for (int frame = 0; frame < seconds * 60; ++frame) {
            const double start = wallTime();
            game.frames(1);
            longest = std::max(longest, wallTime() - start);
        }
        return longest;
    };
    game.push(SC_BD_HERO_CHOOSE{kActivity, 1, 3, 100});
    const double shuffle = longestOf(3);
    require(game.findAll("wt_back").size() == 35, "the cards have not turned");
    SC_BD_HERO_INFO next{.activityId = kActivity, .round = 2, .costTid = 3};
    for (int pos = 1; pos <= 35; ++pos) next.cardList.push_back({.pos = pos, .id = pos, .tid = 3, .num = pos});
    game.push(next);
    return {shuffle, longestOf(3.5)};
}

}  // namespace

BENCH(blackDragon) {
    const Figures longest = bestOf(5, longestFrames);
    report("Longest frame while 35 cards turn down and are dealt", longest[0], Unit::Ms, under(4));
    report("  while the next board is dealt", longest[1], Unit::Ms, under(4));
}
