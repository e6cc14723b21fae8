#pragma once

#include "core/utils/ServerClock.h"
#include "package/common/Figures.h"
#include "package/common/RefreshLock.h"
#include "package/common/ViewPart.h"
#include "platform/qx/Button.h"

struct KingPlayerVo;

/// The page of the king tier: three opponents, the player's tries, and what his rank earns. While the knockout is under
/// way it leads on to that.
class KingPage : public ViewPart {
public:
    using ViewPart::ViewPart;
    void setUp() override;

    void show();
    /// A second has passed.
    void tick(bool isShown);
    void showOpponents();
    void showAllowance() const;
    void close();

private:
    static constexpr int kPlaces = 3;

    void bindLinks();
    void showClock() const;
    void showPlace(int place, const KingPlayerVo* player);
    void showRankAward() const;
    void followKnockout();
    /// For the buttons of a king tier that is open; tells the player why he cannot use them yet.
    bool checkOpen() const;
    void challenge(int place) const;
    void buyChallenge() const;

    std::array<HeroFigure, kPlaces> _figures;
    Ref<RefreshLock> _refreshLock = RefreshLock::create(find<Button>("btn_refreshPlayer"), {.hasOwnClock = true});
    bool _hasOpenedKnockout = false;
    /// Whether the challenges were open as the page was drawn; before that it knows no opponents.
    bool _wasOpen = false;
    /// The end for which the page has asked what comes next.
    Timestamp _askedAfter = 0;
};
