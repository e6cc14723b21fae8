#pragma once

#include "core/mvc/BaseController.h"

/// The entry point of the camp trials.
class NKTrialsController : public Controller<NKTrialsController> {
public:
    void openNKTrialsView();
};
