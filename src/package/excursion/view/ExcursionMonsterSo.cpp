/*
 * Builds a monster's animated figure inside a box that the caller owns, plays its one animation,
 * and adds a protective effect or a guard's flag where asked. The models are destroyed with the
 * object.
 */
#include "package/excursion/view/ExcursionMonsterSo.h"

#include "core/mvc/ViewKit.h"
#include "package/common/Figures.h"

namespace {

constexpr auto kShow = "show", kProtection = "E10026_QM", kGuardFlag = "excursion_1016.png";
constexpr Vec2 kStand{88, 0}, kFlagPlace{100, 180};
constexpr double kModelScale = 0.6;

}  // namespace

ExcursionMonsterSo::ExcursionMonsterSo(Widget& box, const std::string& asset, bool withEffect)
    : _monsterModel(addSpineSetRoToNode(box, asset, {kShow}, {kModelScale, kStand})) {
    _monsterModel->play(kShow);
    if (withEffect) _monsterEffect = addSpineToNode(box, kProtection, {1, kStand});
}

void ExcursionMonsterSo::onDestroy() {
    _monsterModel->destroy();
    if (_monsterEffect) _monsterEffect->destroy();
}

// The flag is a child of the box and not held here, so it lasts until the box goes.
ExcursionMonsterSo2::ExcursionMonsterSo2(Widget& box, const std::string& asset) : ExcursionMonsterSo(box, asset) {
    const auto flag = box.getOrCreateChild<Picturebox>("guard_flag");
    flag->setPicture(kGuardFlag);
    flag->sizeToPicture();
    flag->setAnchorPoint({0.5, 0});
    flag->setPosition(kFlagPlace);
}
