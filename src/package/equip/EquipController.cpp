#include "package/equip/EquipController.h"

#include "core/NotBuilt.h"

void EquipController::openHolyEquipLibraryView() {
    notBuiltOpener("equip");
}

void EquipController::openEquipTips(const EquipTipsArgs&) {
    notBuiltOpener("equip");
}

void EquipController::openHolyEquipTips(const HolyEquipTipsArgs&) {
    notBuiltOpener("equip");
}

void EquipController::checkChangeHolyEquipManage(const Callback<>& proceed, const HolyPlanChange&) {
    notBuilt("equip");
    proceed();
}

void EquipController::openHolyEquipSellChooseView(bool) {
    notBuiltOpener("equip");
}
