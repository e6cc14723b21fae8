#pragma once

#include "platform/qx/Widget.h"

class HeroBattleSo;
struct SkillScreenMask;

/// What an attack does to the whole field: it shakes it, and dims or whitens it with masks.
class BattleScreenCues : public Object {
public:
    using Figures = std::vector<Ref<HeroBattleSo>>;

    explicit BattleScreenCues(Ref<Widget> container);

    /// A kind of `SHAKE_SCREEN`, from 1. An unknown kind does nothing, and neither does one during another shake.
    void playShakeScreen(int kind);
    /// `involved` are the figures that stay bright under the type of mask that spares some.
    void playScreenMask(const SkillScreenMask& mask, const Figures& involved);
    void stopScreenMask();

private:
    void onDestroy() override;
    void raiseAboveMask(const Figures& figures);
    void lowerFigures();

    Ref<Widget> _container, _heroMask, _upperMask;
    Vec2 _restPosition;
    Figures _raised;
};
