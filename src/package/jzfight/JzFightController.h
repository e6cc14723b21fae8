#pragma once

#include "core/mvc/BaseController.h"

/// The entry point of the journey floors.
class JzFightController : public Controller<JzFightController> {
public:
    void openView();
};
