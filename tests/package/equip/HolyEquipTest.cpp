#include "package/equip/EquipController.h"
#include "package/equip/EquipProtocol.h"
#include "package/equip/EquipScreens.h"
#include "package/hero/HeroFixture.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/props/PropsController.h"
#include "support/Scenario.h"
#include "support/Steps.h"

using testing::ElementsAre;
using testing::HasSubstr;

namespace {

const HeroId kZhaoYun{"101"}, kGuanYu{"102"};

EquipController& equipment() {
    return EquipController::get();
}

Ref<HeroVo> hero(const HeroId& id) {
    return HeroController::get().getModel().getHeroById(id);
}

}  // namespace

SCENARIO(HolyEquipTipsView) {
    equipment().openHolyEquipTips(
        {.id = ItemId{"3011"}, .source = HolyEquipSource::Worn, .heroVo = hero(kZhaoYun)});
}
SCENARIO(HolyEquipTipsView, .variant = "skill") {
    equipment().openHolyEquipTips({.id = ItemId{"3021"}, .source = HolyEquipSource::Worn, .heroVo = hero(kGuanYu)});
}
SCENARIO(HolyEquipTipsView, .variant = "mortal") {
    equipment().openHolyEquipTips({.id = ItemId{"1076"}, .source = HolyEquipSource::Bag});
}
SCENARIO(HolyEquipTipsView, .variant = "template") {
    equipment().openHolyEquipTips({.tid = 94351});
}
SCENARIO(HolyEquipChangeView) {
    equipment().openHolyEquipChangeView(kZhaoYun, 1, ItemId{"3011"});
}
SCENARIO(HolyEquipChangeView, .variant = "empty", .boot = Boot::NewPlayer) {
    equipment().openHolyEquipChangeView(kZhaoYun, 1);
}
SCENARIO(HolyEquipLibraryView) {
    equipment().openHolyEquipLibraryView();
}
SCENARIO(HolyEquipAllAttrTipsView) {
    Game().UI.openUI(UI::HolyEquipAllAttrTipsView, kGuanYu);
}
SCENARIO(HolyEquipWashView) {
    equipment().CSGetGodRecastInfo(BAG_TYPE::HOlYEQUIP, ItemId{"3011"}, kZhaoYun);
    game.settle();
    game.tap("cb_lock1");
    game.tap("btn_wash");
}
SCENARIO(HolyEquipWashView, .variant = "one") {
    equipment().CSGetGodRecastInfo(BAG_TYPE::BAG, ItemId{"1073"}, {});
}
SCENARIO(HolyEquipSwitchView) {
    equipment().openHolyEquipSwitchView({}, 0, ItemId{"1072"});
}
SCENARIO(HolyEquipSwitchView, .variant = "chosen") {
    equipment().openHolyEquipSwitchView({}, 0, ItemId{"1072"});
    game.settle();
    game.tap("wt_target");
    game.settle();
    game.tap("btn_choose");
}
SCENARIO(HolyEquipSwitchChooseView) {
    equipment().openHolyEquipSwitchView({}, 0, ItemId{"1072"});
    game.settle();
    game.tap("wt_target");
}
SCENARIO(HolyEquipSellChooseView) {
    equipment().openHolyEquipSellChooseView(false);
}
SCENARIO(HolyEquipSellChooseView, .variant = "flags") {
    equipment().openHolyEquipSellChooseView(true);
}
SCENARIO(HolyEquipSellView) {
    equipment().CSOneKeySellPreview({1, 2, 3}, {1, 2});
}
