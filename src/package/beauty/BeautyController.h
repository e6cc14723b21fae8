#pragma once

#include "core/mvc/BaseController.h"

class BeautyModel;

/// The entry point of beauties.
class BeautyController : public Controller<BeautyController, BeautyModel> {
public:
    void openView();
    void openVisitView();
};
