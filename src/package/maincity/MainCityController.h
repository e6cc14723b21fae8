#pragma once

#include "core/mvc/BaseController.h"

/// The entry point of the main city.
class MainCityController : public Controller<MainCityController> {
public:
    /// Builds the city, hidden, so that it shows at once later.
    void preloadMainCity();
};
