/*
 * Places the player's figure in a widget, then hangs a marker and a ring on the figure's node, so
 * that both move with it.
 */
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

    // The figure's own scale is not theirs.
    const double unit = 1 / getVo()->getModelScale();
    // The unit undoes the figure's scale: with a model scale of 0.5 it is 2, so a height of 100
    // puts the marker at 310, which the node halves to 155.
    const auto marker = make<Sprite>("excursion_1013.png");
    marker->setAnchorPoint({0.5, 0});
    marker->setPosition(Vec2(0, getVo()->getHeroModelHeight() + kMarkerLift) * unit);
    marker->setScale(unit);
    getNode()->addChild(marker, kMarkerOrder);

    const auto ring = make<Sprite>("common_11119.png");
    ring->setPosition(kRingOffset * unit);
    ring->setScale(unit);
    getNode()->addChild(ring, kRingOrder);
}
