#include "package/equip/EquipController.h"

#include "core/mvc/NotBuiltScreen.h"
#include "package/equip/EquipScreens.h"

void EquipController::openHolyEquipLibraryView() {
    notBuiltOpener("equip");
}

void EquipController::openEquipTips(const EquipTipsArgs&) {
    notBuiltOpener("equip");
}

void EquipController::openEquipChangeView(const HeroId& heroId, int slot, int wornTid) {
    notBuiltScreen("equip", UI::EquipChangeView, {heroId, slot, wornTid});
}

void EquipController::openHolyEquipChangeView(const HeroId& heroId, int slot) {
    notBuiltScreen("equip", UI::HolyEquipChangeView, {heroId, slot});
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
