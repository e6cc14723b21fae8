#include "package/equip/EquipController.h"
#include "package/equip/EquipScreens.h"
#include "package/hero/HeroFixture.h"
#include "package/hero/detail/HeroDetailProtocol.h"
#include "package/hero/model/vo/HeroVo.h"
#include "support/Scenario.h"
#include "support/Steps.h"

using testing::ElementsAre;
using testing::HasSubstr;

namespace {

const HeroId kZhaoYun{"101"}, kSunCe{"112"};

Ref<HeroVo> hero(const HeroId& id) {
    return HeroController::get().getModel().getHeroById(id);
}

}  // namespace

SCENARIO(EquipTipsView) {
    EquipController::get().openEquipTips(
        {.tid = hero(kZhaoYun)->getEquipTid(1), .vo = hero(kZhaoYun), .btnLabel1 = "Take Off", .btnLabel2 = "Change"});
}

SCENARIO(EquipTipsView, .variant = "plain") {
    EquipController::get().openEquipTips({.tid = 40103});
}

SCENARIO(EquipChangeView) {
    EquipController::get().openEquipChangeView(kSunCe, 1, hero(kSunCe)->getEquipTid(1));
}

SCENARIO(EquipChangeView, .variant = "empty") {
    EquipController::get().openEquipChangeView(kSunCe, 3);
}
