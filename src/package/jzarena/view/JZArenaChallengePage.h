#pragma once

#include "package/common/AwardBoxes.h"
#include "package/common/Figures.h"
#include "package/common/HeldItem.h"
#include "package/common/RefreshLock.h"
#include "package/common/ViewPart.h"
#include "package/jzarena/JZArenaRecords.h"
#include "package/jzarena/JZArenaTables.h"
#include "platform/qx/Button.h"

/// The offered opponents, the way to the next dan, and the chests that challenges fill.
class JZArenaChallengePage : public ViewPart {
public:
    using ViewPart::ViewPart;
    void setUp() override;
    /// Runs when the season turns out to be over.
    void setOnClosed(Callback<> onClosed) { _onClosed = std::move(onClosed); }

    /// For each opening of the screen.
    void open();
    void show();
    void showOpponents();
    void showBoxes();
    /// What is left of the season, and of the pause between challenges.
    void showTimes();

private:
    void showOpponent(int slot);
    void challenge(const JZArenaOpponent& opponent);
    /// Toasts and leaves when there is no season.
    bool checkSeason();

    AwardBox boxOf(std::size_t index, const JZArenaCfg::Box& row);

    void showPromotion();
    void promote();
    void showOwnDan();

    void refresh();
    void clearPause();
    void buyTickets();

    Callback<> _onClosed;
    std::vector<Ref<Widget>> _slots = getRoot()->findNumbered("wt_player");
    std::vector<HeroFigure> _figures{_slots.size()};
    bool _hasShownOpponents = false;
    Ref<AwardBoxes> _boxes = AwardBoxes::create(find("wt_boxes"), {.isByValue = true});
    Ref<RefreshLock> _refreshLock = RefreshLock::create(find<Button>("btn_refresh"));
    Ref<CostSlot> _tickets;
};
