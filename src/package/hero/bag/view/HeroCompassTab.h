#pragma once

#include "package/common/GameTypes.h"
#include "package/common/ViewPart.h"
#include "package/dragon/DragonRecords.h"

/// The compass that seeks dragon balls. It has two places, of which one is shown; the special one opens to VIPs.
class HeroCompassTab : public ViewPart {
public:
    using ViewPart::ViewPart;
    void setUp() override;

    /// Also each second while a stone is being searched.
    void refresh();
    void stopTimer();
    void markSpeedUp() { _isSpedUp = true; }
    /// Another page takes its place. A speed-up that the player has confirmed is still sent.
    void hide();
    void deactive();

private:
    enum class Panel { Info, SpeedUp };

    DragonCompassSlotInfoVo getSlot(int compass) const;
    void turnTo(int compass);
    void openPanel(Panel panel);
    void tapCompass();

    void draw();
    void drawTitle(const DragonCompassSlotInfoVo& slot);
    void drawOther();
    void drawStone(const DragonCompassSlotInfoVo& slot);
    void drawProgress(const DragonCompassSlotInfoVo& slot);
    void drawInfo(const DragonCompassSlotInfoVo& slot);
    void drawSpeedUp(const DragonCompassSlotInfoVo& slot);
    void flyGain(Amount gain);

    void upgrade();
    void speedUp();

    int _compass;
    Panel _panel = Panel::Info;
    /// The chosen one of the three, from 0.
    int _speedItem = 0;
    /// What the search had reached when it was last drawn.
    std::optional<Amount> _lastFound;
    bool _isSpedUp = false;
    /// The redraws, and the animation before a request to speed up.
    Ref<Action> _ticking, _speeding;

    Ref<Widget> _top = find("wt_top"), _stage = find("wt_stage");
};
