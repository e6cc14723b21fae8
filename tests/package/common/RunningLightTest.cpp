#include <gtest/gtest.h>

#include "package/common/RunningLight.h"

TEST(RunningLight, ADialRunStopsOnItsTarget) {
    struct Case {
        int from, target;
        std::size_t steps;
    };
    for (const Case& run : {Case{3, 7, 44}, Case{8, 1, 33}, Case{0, 5, 45}, Case{1, 1, 40}}) {
        const std::vector<LightStep> steps = dialRun(run.from, run.target);
        EXPECT_EQ(steps.size(), run.steps);
        EXPECT_EQ(steps.front().cell, run.from % 8 + 1);
        EXPECT_EQ(steps.back().cell, run.target);
        EXPECT_NEAR(steps[0].wait, 0.3, 1e-9);
        EXPECT_NEAR(steps[2].wait, 0.01, 1e-9);
        EXPECT_NEAR(steps[steps.size() - 2].wait, 0.81, 1e-9);
    }
}
