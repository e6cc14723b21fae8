#pragma once

#include "core/mvc/BaseController.h"

enum class SeerPlaceTab { Summon = 1, Transform };

/// The entry point of the seer temple.
class SeerPlaceController : public Controller<SeerPlaceController> {
public:
    void openSeerPlaceViewHandler(SeerPlaceTab tab = SeerPlaceTab::Summon);
};
