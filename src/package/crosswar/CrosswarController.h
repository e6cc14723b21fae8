#pragma once

#include "core/mvc/BaseController.h"

class CrosswarModel;

/// The entry point of the cross-server menu.
class CrosswarController : public Controller<CrosswarController, CrosswarModel> {
public:
    void openUI();
};
