// The map of the Doraduze war in the midst of a battle: two of its fronts are up, a camp burns, and flags and birds
// come.

#include "Bench.h"
#include "package/doraduze/DorAduzeController.h"
#include "package/doraduze/DorAduzeScreens.h"
#include "platform/engine/Director.h"
#include "support/Steps.h"

namespace {

constexpr int kClients = 4, kFramesOfAnOpening = 60;

/// In a client that has not seen the map yet.
Figures longestFrame() {
    TestGame game({.season = Season::Contests});
    for (const auto step : {"5", "next", "next"}) runCommand(game, fmt::format("doraduze {}", step));
    game.advance(12);  // the invitation to bet goes
    double slowest = 0;
    for (int frame = 0; frame < kFramesOfAnOpening; ++frame) {
        const double start = threadTime();
        if (frame == 0) DorAduzeController::get().openDorAduzeView();
        game.frames(1);
        Director::get().draw();
        slowest = std::max(slowest, threadTime() - start);
    }
    require(game.isOpen(UI::DorAduzeView), "the map did not open");
    return {slowest};
}

}  // namespace

BENCH(warMap) {
    report("The longest frame of opening the map of a war", bestOf(kClients, longestFrame).at(0), Unit::Ms, atMost(8));
}
