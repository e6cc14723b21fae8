#pragma once

#include "core/mvc/BaseController.h"

class JzFightModel;

/// The entry point of the journey floors.
class JzFightController : public Controller<JzFightController, JzFightModel> {
public:
    void openView();

    void openBuffTipsView(const std::vector<int>& buffIds);
};
