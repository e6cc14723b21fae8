#pragma once

#include "package/common/CostSlot.h"
#include "package/common/RequestMark.h"
#include "package/common/ViewPart.h"
#include "package/dragon/model/DragonDefine.h"

/// The dragon with the balls that it carries, their skills, and the way to its next level or step.
class HeroDragonTab : public ViewPart {
public:
    using ViewPart::ViewPart;
    void setUp() override;
    void refresh();
    void deactive();

private:
    enum class SlotLook { None, Locked, Empty, Ball };

    void drawDragon();
    void drawSlot(int slot);
    void drawBall(int slot);
    void clearBall(const Widget& cell);
    void drawSkill(int slot);
    void drawGrowth();
    void tapSlot(int slot);
    void upgrade();

    Ref<Widget> getSlotCell(int slot) const;

    std::array<SlotLook, DragonDefine::kSlots> _looks{};
    /// The animation that is shown.
    std::string _figure;
    Ref<CostSlot> _cost;
    /// Lasts until the dragon has another step or level than the one shown.
    RequestMark _raising;
    std::pair<int, int> _shownRung;
};
