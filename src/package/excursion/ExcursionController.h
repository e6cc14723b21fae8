#pragma once

#include "core/mvc/BaseController.h"

/// The entry point of excursion maps.
class ExcursionController : public Controller<ExcursionController> {
public:
    void openView();
};
