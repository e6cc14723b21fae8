// A run of a catching game with 40 things and 10 decorations on the screen, drawn into the null back end.

#include "Bench.h"
#include "package/activity/ActivityController.h"
#include "support/TestGame.h"

namespace {

constexpr int kActivity = 585;

/// Forty carp in the first second, which hardly move.
constexpr auto kRules = R"({"2": {"mapScrollDir": 2, "mapScrollSpeed": 130, "optType": 2, "targetDropFactor": 40,
    "targetDropCellTime": 1, "targetDropSpeed": 25, "targetDropRange1": 190, "targetDropRange2": 1000, "gameMaxTime": 30,
    "targetList": [{"maxNum": 40}], "effectList": [{"effectName": "E106003_QM", "num": 10, "x": 80, "disStep": 100}]}})";

/// The longest frame of the run's last ten seconds.
Figures longestFrame() {
    TestGame game({.season = Season::Games});
    game.setTable("small_game_define", kRules);
    ActivityController::get().openActivityViewById(kActivity);
    game.advance(1);
    game.tap("btn_tryPlay");
    game.advance(20);
    double longest = 0;
    for (int frame = 0; frame < 10 * 60; ++frame) {
        const double start = wallTime();
        game.frames(1);
        longest = std::max(longest, wallTime() - start);
    }
    const auto shown = game.find("wt_field")->getChildWidgets();
    require(std::ranges::count_if(
                shown, [](const Ref<Widget>& widget) { return widget->getName().starts_with("targetNum"); }) == 40,
            "some things are missing");
    return {longest};
}

}  // namespace

BENCH(smallGame) {
    report("Longest frame of a catching game with 40 things", bestOf(5, longestFrame)[0], Unit::Ms, under(4));
}
