// The ladder of the fair-rule contest: frames at rest, and on a flight past all dans.

#include "Bench.h"
#include "package/equitypvp/EquityPVPController.h"
#include "platform/engine/Director.h"
#include "platform/qx/List.h"
#include "support/TestGame.h"

namespace {

constexpr int kFramesOfAFlight = 90, kFlights = 5;

// Times the update and the drawing together, by the thread's own computing time.
double frameTime(TestGame& game) {
    const double start = threadTime();
    game.frames(1);
    Director::get().draw();
    return threadTime() - start;
}

}  // namespace

BENCH(contestLadder) {
    TestGame game({.season = Season::Contests});
    EquityPVPController::get().openEquityPvpView();
    game.settle();
    // Here timeOf does the measuring, by the wall, and the value that frameTime returns is
    // dropped.
    report("A frame of the contest's ladder at rest", timeOf([&] { frameTime(game); }), Unit::Ms, under(0.5));

    const auto ladder = game.find<List>("pgv_info");
    const Figures longest = bestOf(kFlights, [&] {
        // Each flight starts at the beginning of the settled list and yields its slowest frame;
        // bestOf then keeps the least of the five.
        double slowest = 0;
        ladder->scrollTo({});
        game.settle();
        for (int frame = 1; frame <= kFramesOfAFlight; ++frame) {
            const double start = threadTime();
            // Frame 45 is halfway and frame 90 at the very end. The scrolling itself is timed too,
            // so that work the list does in it counts towards the frame.
            ladder->scrollTo(ladder->getMaxOffset() * (static_cast<double>(frame) / kFramesOfAFlight));
            slowest = std::max(slowest, threadTime() - start + frameTime(game));
        }
        return Figures{slowest};
    });
    report("The longest while it scrolls past all dans", longest.at(0), Unit::Ms, under(4));
}
