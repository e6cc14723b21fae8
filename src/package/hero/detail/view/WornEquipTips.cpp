/*
 * Opens the tip for the piece in one slot of a hero, and wires its two buttons to the request that
 * takes it off and to the view that changes it.
 */
#include "package/hero/detail/view/WornEquipTips.h"

#include "core/config/Lang.h"
#include "package/hero/detail/HeroDetailController.h"
#include "package/hero/model/vo/HeroVo.h"

namespace {

constexpr TextId kTakeOff{12766}, kChange{12767};

}  // namespace

void openWornEquipTips(const Ref<HeroVo>& hero, int slot, bool isSwornPreview) {
    // The callbacks hold this id rather than the hero itself.
    const HeroId id = hero->getId();
    const int tid = hero->getEquipTid(slot);
    EquipController::get().openEquipTips(
        {.tid = tid,
         .vo = hero,
         .btnLabel1 = lang(kTakeOff),
         .btnCallback1 = detached([id, slot] { HeroDetailController::get().CSUnsetHeroEquip(id, {slot}); }),
         .btnLabel2 = lang(kChange),
         .btnCallback2 = detached([id, slot, tid] { EquipController::get().openEquipChangeView(id, slot, tid); }),
         .isPeachSwornHero = isSwornPreview});
}
