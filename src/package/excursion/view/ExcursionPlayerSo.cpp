#include "package/excursion/view/ExcursionPlayerSo.h"

#include "core/mvc/ViewKit.h"
#include "package/battle/model/vo/HeroBattleVo.h"
#include "platform/engine/Sprite.h"

namespace {
constexpr double kMarkerLift = 55;
constexpr Vec2 kRingOffset{0, 10};
constexpr int kMarkerOrder = 9999, kRingOrder = -999;
}  // namespace

void ExcursionPlayerSo::createRoInUI(const Ref<Widget>& widget, double depth) {
    widget->addChild(getNode(), static_cast<int>(depth));
    finishPlacing();

    const auto marker = make<Sprite>("excursion_1013.png");
    marker->setAnchorPoint({0.5, 0});
    marker->setPosition({0, getVo()->getHeroModelHeight() + kMarkerLift});
    getNode()->addChild(marker, kMarkerOrder);

    const auto ring = make<Sprite>("common_11119.png");
    ring->setPosition(kRingOffset);
    getNode()->addChild(ring, kRingOrder);
}
