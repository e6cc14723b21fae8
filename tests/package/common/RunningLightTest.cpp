/*
 * Checks the lists of steps, each a cell and a wait, that make a light run around and stop on a
 * chosen cell. The three kinds of run differ in how they speed up and slow down.
 */
#include <gtest/gtest.h>

#include "package/common/RunningLight.h"

TEST(RunningLight, ADialRunStopsOnItsTarget) {
    struct Case {
        int from, target;
        DialRun run;
        std::size_t steps;
        double lastWait;
    };
    constexpr DialRun kTwelve{.cells = 12, .slowing = 0.05};
    // The step count must land on the target: from 5 with twelve cells, 5 + 58 = 63, which is five
    // rounds past cell 3.
    for (const Case& test : {Case{3, 7, {}, 44, 0.81}, Case{8, 1, {}, 33, 0.81}, Case{0, 5, {}, 45, 0.81},
                             Case{1, 1, {}, 40, 0.81}, Case{5, 3, kTwelve, 58, 0.41}, Case{3, 10, kTwelve, 67, 0.41}}) {
        const std::vector<LightStep> steps = dialRun(test.from, test.target, test.run);
        EXPECT_EQ(steps.size(), test.steps);
        EXPECT_EQ(steps.front().cell, test.from % test.run.cells + 1);
        EXPECT_EQ(steps.back().cell, test.target);
        EXPECT_NEAR(steps[0].wait, 0.3, 1e-9);
        EXPECT_NEAR(steps[2].wait, 0.01, 1e-9);
        EXPECT_NEAR(steps[steps.size() - 2].wait, test.lastWait, 1e-9);
    }
}

TEST(RunningLight, ALapRunSlowsDownToItsTarget) {
    const std::vector<LightStep> steps = lapRun(5, 3, {.fastSteps = 18});
    // 18 fast steps leave 12 in which the wait grows from 0.05 to 0.17.
    EXPECT_EQ(steps.size(), 30);
    EXPECT_EQ(steps.front().cell, 6);
    EXPECT_EQ(steps.back().cell, 3);
    EXPECT_NEAR(steps[17].wait, 0.05, 1e-9);
    EXPECT_NEAR(steps.back().wait, 0.17, 1e-9);
    EXPECT_EQ(lapRun(5, 2, {.cells = 5}).size(), 17);
}

TEST(RunningLight, ARingRunGoesOnceAroundFromTheFirstCell) {
    for (const auto& [from, target, runUp, seconds] :
         {std::tuple{12, 1, 25, 1.54}, {1, 5, 36, 2.4}, {12, 12, 25, 4.29}}) {
        const std::vector<LightStep> steps = ringRun(from, target);
        EXPECT_EQ(steps.front().cell, from % 12 + 1);
        // The run-up ends on cell 1 and the slow part counts that cell again: for target 5 it goes
        // 1 to 12, then 1 to 5, 17 steps.
        ASSERT_EQ(std::ssize(steps), runUp + 12 + target);
        EXPECT_EQ(steps[static_cast<std::size_t>(runUp) - 1].cell, 1);
        EXPECT_EQ(steps.back().cell, target);
        double slow = 0;
        for (std::size_t i = static_cast<std::size_t>(runUp); i < steps.size(); ++i) slow += steps[i].wait;
        EXPECT_NEAR(slow, seconds, 0.006) << target;
    }
}
