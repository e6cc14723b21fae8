// What a frame hands to the device.

#include "Bench.h"
#include "package/bag/BagController.h"
#include "platform/engine/Director.h"
#include "platform/engine/DrawList.h"
#include "support/TestGame.h"

BENCH(drawing) {
    TestGame game({.backend = Backend::Software});
    // Counts the commands that a capture leaves in the draw list. No clock is involved, so one
    // capture is enough.
    const auto reportFrame = [](std::string_view what, Goal goal) {
        Director::get().capture();
        report(what, static_cast<double>(Director::get().getDrawList().commands().size()), Unit::Count, goal);
    };
    reportFrame("Draw calls of the city", atMost(200));
    BagController::get().openBagView();
    // The opening has to end first, so that the open bag is counted at rest.
    game.settle();
    reportFrame("  of the open bag, which hides it", atMost(240));
}
