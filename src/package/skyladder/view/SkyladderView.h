#pragma once

#include "package/common/Figures.h"
#include "package/common/RefreshLock.h"
#include "package/skyladder/model/SkyladderDefine.h"
#include "package/viewmaster/FullScreenBgViewMarter.h"
#include "platform/qx/Button.h"

struct LadderOpponent;

/// The ladder: the player's standing, five opponents, and the way to all that belongs to it.
class SkyladderView : public FullScreenBgViewMarter {
public:
    static constexpr auto UI_FILENAME = "ui/ladder.ui";
    using FullScreenBgViewMarter::FullScreenBgViewMarter;
    void active();

private:
    std::string getPanelBg() const override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void deactive() override;

    void refreshView();
    void refreshInfo();
    void showPoints();
    void showPlace(int place, const LadderOpponent* opponent);
    void onSecond();
    void refreshTop3RedPt();
    void refreshVideoRedPt();
    void onPlaceTapped(int place);
    void refreshOpponents();

    std::array<HeroFigure, SkyladderDefine::CHALLENGE_NUM> _figures;
    /// It also counts with each redraw, as the seconds do.
    Ref<RefreshLock> _refreshLock = RefreshLock::create(find<Button>("btn_refresh"), {.hasOwnClock = true});
    Timer::Handle _clock = 0;
};
