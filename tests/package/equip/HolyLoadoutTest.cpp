#include "package/equip/EquipController.h"
#include "package/equip/EquipProtocol.h"
#include "package/equip/EquipScreens.h"
#include "package/equip/model/EquipModel.h"
#include "package/hero/HeroFixture.h"
#include "support/Scenario.h"
#include "support/Steps.h"

using testing::ElementsAre;
using testing::HasSubstr;

namespace {

const HeroId kZhaoYun{"101"}, kGuanYu{"102"}, kLiuBei{"103"};

}  // namespace

SCENARIO(HolyEquipManageView) {
    Game().UI.openUI(UI::HolyEquipManageView, kZhaoYun);
}
SCENARIO(HolyEquipManageView, .variant = "bare") {
    Game().UI.openUI(UI::HolyEquipManageView, kLiuBei);
    game.settle();
    game.drag(game.find("pgv_plans"), game.find("lab_worn"));
}
SCENARIO(HolyEquipManageChangeView) {
    EquipController::get().openHolyEquipManageChangeView(2, 1, ItemId{"1072"});
}
SCENARIO(HolyEquipManageChooseView) {
    Game().UI.openUI(UI::HolyEquipManageChooseView, kZhaoYun);
}
SCENARIO(HolyEquipPlanChangeNameView) {
    Game().UI.openUI(UI::HolyEquipPlanChangeNameView, 1);
}
SCENARIO(HolyEquipManageChangeTipsView) {
    EquipController::get().CSUseGodManager(1, kGuanYu);
}
SCENARIO(HolyEquipManageChangeTipsView, .variant = "saved") {
    EquipController::get().CSSaveHeroManager(kGuanYu, 2);
}
