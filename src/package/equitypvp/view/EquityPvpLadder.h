#pragma once

#include "core/config/ConfigTable.h"
#include "package/common/ViewPart.h"
#include "package/equitypvp/EquityPVPTables.h"
#include "platform/qx/List.h"

class WalkingFigure;

/// The dans of the contest as a climb: a scrolling landscape with a stage for each, the highest at the top. The
/// player's hero walks about on his own, and climbs to the next once he has reached it.
class EquityPvpLadder : public ViewPart {
public:
    using ViewPart::ViewPart;
    void setUp() override;

    /// Draws all stages anew and returns to the player's.
    void show();
    void close();
    void update(double delta);
    /// The figure comes up from the stage below, through the gate.
    void climb();
    /// The player's figure is another one now.
    void renewFigure();
    void setOnChallenge(Callback<> onChallenge) { _onChallenge = std::move(onChallenge); }

protected:
    void onDestroy() override { removeFigure(); }

private:
    using Dan = ConfigRow<EquityDanCfg>;

    void fillStage(Widget& stage, Dan dan);
    void showAwardBox(const Ref<Widget>& holder, Dan dan);
    void showFlags(Widget& stage, Dan dan);
    void showGates(Widget& stage, Dan dan);
    /// Null while it is out of view.
    Ref<Widget> getStage(int dan) const;

    /// From the lower left corner of the player's stage, whether that is in view or not.
    Vec2 pointOnStage(Vec2 point) const;
    void createFigure();
    void removeFigure();
    void placeFigure();
    void walk();
    void rest(bool facesRight);
    void followClimb(double delta);
    void endClimb();

    void returnToStage(int stagesAbove, double seconds);
    void onMoved();
    void driftClouds(double delta);

    Ref<List> _stages = find<List>("pgv_info");
    Ref<Widget> _jump = find("btn_jump");
    std::vector<Ref<Widget>> _tiles = getRoot()->findNumbered("img_panelBg");
    std::vector<Ref<Widget>> _clouds = getRoot()->findNumbered("img_cloud");
    std::vector<double> _cloudHeights;
    Ref<WalkingFigure> _figure;
    Callback<> _onChallenge;
    /// The player's, as last shown: a lost link makes the contest forget it for a while.
    int _dan = 1;
    bool _isClimbing = false, _followsClimb = false, _hasPassedGate = false;
};
