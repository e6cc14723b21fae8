// The most that a draw can show: ten heroes of five stars, whose cards turn at once.

#include "Bench.h"
#include "package/recruit/RecruitController.h"
#include "support/TestGame.h"

namespace {

constexpr int kCards = 10;
constexpr double kTurnTime = 2.1;

/// The time of each frame, from the taps until all lie face up.
Figures framesOfATurn() {
    TestGame game;
    RecruitAwardArgs draw{.type = RecruitDefine::RECRUIT_TYPE_ADVANCE};
    for (int i = 0; i < kCards; ++i) draw.heroList.push_back({{}, 30508});
    const auto startTurn = [&] {
        RecruitController::get().openRecruitAwardView(draw);
        game.advance(2);
        for (int i = 1; i <= kCards; ++i) game.find(fmt::format("wt_itemCard{}", i))->fireEvent(WidgetEvent::Clicked);
    };
    // The client has parsed the animations long before; here the first deal does.
    startTurn();
    game.advance(kTurnTime);

    startTurn();
    Figures frames;
    for (int i = 0; i < kTurnTime * 60; ++i) {
        const double start = wallTime();
        game.frames(1);
        frames.push_back(wallTime() - start);
    }
    return frames;
}

}  // namespace

BENCH(recruit) {
    const Figures frames = bestOf(5, [] { return inOwnProcess(framesOfATurn); });
    report("Mean frame while ten cards turn", std::reduce(frames.begin(), frames.end()) / std::ssize(frames), Unit::Ms,
           under(1));
    report("Worst frame", std::ranges::max(frames), Unit::Ms);
}
