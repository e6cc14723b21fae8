#pragma once

#include "core/mvc/BaseController.h"

/// The entry point of equipment.
class EquipController : public Controller<EquipController> {
public:
    void openHolyEquipLibraryView();
};
