/*
 * Shakes the battle container and runs coloured masks over it, both as action sequences that end
 * by restoring what they changed. A mask that spares some figures lifts them first and goes in
 * just below them; _raised remembers them until the fade ends or stopScreenMask runs. The figures'
 * offsets and the global mask flag change together in raiseAboveMask and lowerFigures.
 */
#include "package/battle/view/scene/BattleScreenCues.h"

#include "base/Error.h"
#include "core/utils/ColorUtil.h"
#include "package/battle/model/SkillDisplay.h"
#include "package/battle/view/HeroBattleSo.h"
#include "package/global/GameData.h"
#include "platform/engine/Action.h"

namespace {

using MaskType = SkillScreenMask::Type;

constexpr int kShakeTag = 1;
/// Of a shake's strength.
constexpr Vec2 kShakeReach{0.15, 0.005};
constexpr int kBehindEveryFigure = -99999, kRaisedOffset = 10000, kBelowRaised = 100;
constexpr double kOpaque = 255;

struct MaskLook {
    Color color;
    // A share of full opacity, multiplied by kOpaque for the fade: 0.8 becomes 204.
    double alpha;
};

MaskLook lookOf(MaskType type) {
    switch (type) {
        case MaskType::Black:
        case MaskType::BlackUnderInvolved: return {ColorUtil::BLACK, 0.8};
        case MaskType::BlackOverUnits: return {ColorUtil::BLACK, 1};
        default: return {ColorUtil::WHITE, 1};
    }
}

}  // namespace

BattleScreenCues::BattleScreenCues(Ref<Widget> container)
    : _container(std::move(container)),
      _heroMask(_container->find("img_heroMask")),
      _upperMask(_container->find("img_screenMaskUp")),
      _restPosition(_container->getPosition()) {}

void BattleScreenCues::onDestroy() {
    stopScreenMask();
    _container->stopActionByTag(kShakeTag);
    // Stopping the shake skips its last step, so the resting position is set here.
    _container->setPosition(_restPosition);
}

void BattleScreenCues::playShakeScreen(int kind) {
    const BattleDefine::ScreenShake* shake = tryAt(BattleDefine::SHAKE_SCREEN, kind - 1LL);
    if (!shake || _container->getActionByTag(kShakeTag)) return;

    std::vector<Ref<Action>> ring;
    for (const int place : BattleDefine::SHAKE_POS_INDEX) {
        // The places are offsets from the resting position, not from the last place, so repeated
        // laps do not drift. A list entry of (1, -1) at strength 20 moves the container by (3,
        // -0.1).
        const Vec2 way = at(BattleDefine::SHAKE_POS_LIST, place - 1) * shake->strength;
        ring.push_back(act::place(_restPosition + Vec2{way.x * kShakeReach.x, way.y * kShakeReach.y}));
        ring.push_back(act::delay(shake->rate / 1000.0));
    }
    _container->runAction(
        act::sequence(act::repeat(act::sequence(std::move(ring)), shake->time), act::place(_restPosition)), kShakeTag);
}

void BattleScreenCues::playScreenMask(const SkillScreenMask& mask, const Figures& involved) {
    if (!mask) return;
    const bool raises = mask.type == MaskType::BlackUnderInvolved;
    // The figures go up at once, before the mask's own start delay has passed.
    if (raises) raiseAboveMask(involved);
    if (mask.type == MaskType::White || mask.type == MaskType::Black) _heroMask->setZOrder(kBehindEveryFigure);

    Widget& image = *(mask.type == MaskType::BlackOverUnits ? _upperMask : _heroMask);
    const MaskLook look = lookOf(mask.type);
    const auto begin = [&image, look] {
        image.setFillColor(look.color);
        image.setAlpha(0);
        image.setVisible(true);
    };
    const auto end = [this, raises] {
        if (raises) lowerFigures();
    };
    image.runAction(act::sequence(act::delay(mask.startTime), act::call(whileAlive(begin)),
                                  act::fadeTo(mask.whiteMomentTime, mask.whiteMomentAlpha * kOpaque),
                                  act::fadeTo(mask.whiteMomentAlphaTo1Time, look.alpha * kOpaque),
                                  act::delay(mask.whiteDuration), act::fadeOut(mask.fadeoutTime), act::hide(),
                                  act::call(whileAlive(end))));
}

void BattleScreenCues::stopScreenMask() {
    for (const Ref<Widget>& image : {_heroMask, _upperMask}) {
        image->stopAllActions();
        image->setVisible(false);
    }
    lowerFigures();
}

void BattleScreenCues::raiseAboveMask(const Figures& figures) {
    int lowest = kRaisedOffset;
    for (const Ref<HeroBattleSo>& figure : figures) {
        figure->setZorderOffset(kRaisedOffset);
        // Read after the offset is set. The mask goes 100 below the lowest order: 10250 and 9950
        // put it at 9850, and no figures at all at 9900.
        lowest = std::min(lowest, figure->getLocalZorder());
        _raised.push_back(figure);
    }
    _heroMask->setZOrder(lowest - kBelowRaised);
    GameData::get().hasBattleLayerMask = true;
}

void BattleScreenCues::lowerFigures() {
    // The list is emptied as it is taken, so a second call, such as stopScreenMask after a
    // finished mask, only clears the flag.
    for (const Ref<HeroBattleSo>& figure : std::exchange(_raised, {})) figure->setZorderOffset(0);
    GameData::get().hasBattleLayerMask = false;
}
