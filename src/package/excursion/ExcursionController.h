#pragma once

#include "core/mvc/BaseController.h"

class ExcursionModel;

/// The entry point of excursion maps.
class ExcursionController : public Controller<ExcursionController, ExcursionModel> {
public:
    void openView();
    /// The map of that floor, by default the one in progress.
    void openSceneView(std::optional<int> floor = {});
};
