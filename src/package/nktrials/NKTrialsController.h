#pragma once

#include "core/mvc/BaseController.h"

class NKTrialsModel;

/// The entry point of the camp trials.
class NKTrialsController : public Controller<NKTrialsController, NKTrialsModel> {
public:
    void openNKTrialsView();

    void openNKTrialsSelectBuffView();
};
