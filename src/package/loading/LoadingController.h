#pragma once

#include "core/mvc/BaseController.h"

/// Runs a list of steps, one a frame, behind a screen whose bar counts them.
class LoadingController : public Controller<LoadingController> {
public:
    using Steps = std::vector<Callback<>>;

    void init() override;
    /// The first step runs at once. One that fails is reported and counts as done.
    void showLoading(Steps steps, Callback<> onDone = {});

private:
    void loadGame(Steps steps, Callback<> collect);
};
