#pragma once

#include <map>

#include "base/Callback.h"
#include "package/activity/board/model/WiseCounselPath.h"
#include "package/common/ViewPart.h"

class WalkingFigure;

/// The map of the Wise Counsel: grids joined by lines, as far as their areas are open, and the hero who walks from one
/// to the next. The view calls `update` every frame.
class WiseCounselMap : public ViewPart {
public:
    using ViewPart::ViewPart;

    void show(const WiseCounselPath& path);
    /// He walks to the grid, or is there at once if he was not to be seen. To the first grid he vanishes and returns.
    void bringTo(int grid);
    void removeFigure();
    void update(double delta);

    void setOnTap(Callback<void(int grid)> onTap) { _onTap = std::move(onTap); }

protected:
    void onDestroy() override { removeFigure(); }

private:
    void makeGrids();
    void showLine(int from, int to, const WiseCounselPath& path);
    Ref<Widget> makeLine(int from, int to);
    void createFigure(Vec2 place);

    std::vector<Ref<Widget>> _grids;
    std::map<std::pair<int, int>, Ref<Widget>> _lines;
    Ref<WalkingFigure> _figure;
    int _position = WiseCounselPath::kStart;
    Callback<void(int)> _onTap;
};
