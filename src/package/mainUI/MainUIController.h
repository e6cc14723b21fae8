#pragma once

#include "core/mvc/BaseController.h"

class MainUIModel;

/// The entry point of the main screen's bars and head-up views.
class MainUIController : public Controller<MainUIController, MainUIModel> {
public:
    /// Whether the bottom bar is open and shows the city.
    bool isInCity() const;
};
