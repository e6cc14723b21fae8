#include "package/equip/EquipController.h"

#include "core/NotBuilt.h"

void EquipController::openHolyEquipLibraryView() {
    notBuiltOpener("equip");
}
