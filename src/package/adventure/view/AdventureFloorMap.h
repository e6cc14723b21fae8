#pragma once

#include "package/common/ViewPart.h"
#include "platform/qx/ScrollView.h"

class AdventureGridInfoVo;

/// The cells of an adventure's floor, from the entrance at the foot to the boss at the top.
class AdventureFloorMap : public ViewPart {
public:
    using ViewPart::ViewPart;
    void setUp() override;

    /// All cells, seen from the entrance.
    void showFloor();
    void showGrid(const Ref<AdventureGridInfoVo>& grid);

private:
    void redrawGrid(const Ref<AdventureGridInfoVo>& grid);
    void bob();

    std::vector<Ref<Widget>> _cells;
    Vec2 _headPosition;
};
