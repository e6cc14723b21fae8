#pragma once

#include <map>

#include "package/activity/board/ActivityBoardProtocol.h"
#include "package/common/ViewPart.h"

class WalkingFigure;

/// The board of the monopoly: cells with their items, buildings, and the player's hero, who walks around it. The view
/// calls `update` every frame.
class MonopolyField : public ViewPart {
public:
    using Cells = std::map<int, ActivityArtifactAdventMonopolyVo>;
    using ViewPart::ViewPart;
    void setUp() override;

    void showItems(const Cells& cells);
    void showBuildings(const Cells& cells);
    void setOnBuilding(Callback<void(int building)> onTap) { _onBuilding = std::move(onTap); }

    /// Without a step he stands beside the ring.
    void placeFigure(int position);
    void removeFigure();
    void walk(int from, int steps, Callback<> onDone);
    void update(double delta);

    // Effects.
    void playConquest(int position);
    void playUnlock();
    /// Points at buildings, unless it still does.
    void pointAt(const std::vector<int>& positions);
    void stopEffects();

protected:
    void onDestroy() override { removeFigure(); }

private:
    void createFigure();
    void bump(int position);
    const Ref<Widget>& getBuilding(int position) const;

    std::vector<Ref<Widget>> _cells, _buildings = getRoot()->findNumbered("wt_building");
    Ref<WalkingFigure> _figure;
    Callback<void(int)> _onBuilding;
    int _pointers = 0;
};
