#pragma once

#include "package/activity/pick/ActivityPickEvents.h"
#include "package/activity/pick/ActivityPickScreens.h"
#include "package/activity/view/ActivityScreen.h"

// The popups of the boards on which the player chooses a grand prize.

/// A candidate, as its cell shows it.
struct GrandPrizeOffer {
    int id = 0;
    ItemCount item;
    std::string note;
    bool isLocked = false, isWon = false;
    /// Says why it cannot be chosen; a tap on a prize without one goes unheard.
    TextId refusal;
};

struct GrandPrizeTraits {
    TextId title, hint;
    /// Marked as rare.
    std::vector<int> rareTids;
    /// A long press on a box opens the preview of what it holds.
    bool looksIntoBoxes = false;
};

class GrandPrizeChooser : public ActivityScreen {
public:
    static constexpr auto UI_FILENAME = "ui/grandPrizeChooser.ui";
    using ActivityScreen::ActivityScreen;

protected:
    virtual const GrandPrizeTraits& getTraits() const = 0;
    /// Sends the choice; false if it cannot be changed any more.
    virtual bool confirmChoice(int id) = 0;
    void setUp() override;
    void bindAllEvents() override;
    /// `chosen` is 0 for none.
    void showOffers(std::vector<GrandPrizeOffer> offers, int chosen);

private:
    void redraw();
    void fillCell(Widget& cell, const GrandPrizeOffer& offer);
    void choose(const GrandPrizeOffer& offer);
    void openTips(const ItemCount& item) const;

    std::vector<GrandPrizeOffer> _offers;
    int _chosen = 0;
};

class ActivitySoldierTreasureChooseAwardsView : public GrandPrizeChooser {
public:
    using GrandPrizeChooser::GrandPrizeChooser;
    void active(const SoldierTreasurePrizesArgs& args);

private:
    const GrandPrizeTraits& getTraits() const override;
    bool confirmChoice(int id) override;
};

class ActivityBlackDragonLotteryChooseAwardsView : public GrandPrizeChooser {
public:
    using GrandPrizeChooser::GrandPrizeChooser;
    void active(const BlackDragonChooseArgs& args);

private:
    const GrandPrizeTraits& getTraits() const override;
    bool confirmChoice(int id) override;
    void addAllGlobalEventHandler() override;
    void requestData() override;
    void onGrandPrizes(const SC_BD_HERO_ULTIMATE_INFO& info);

    bool _isDraw = false;
};

/// A prize of a board, and how many of it are left.
struct BoardPrize {
    ItemCount item;
    int left = 0, total = 0;
    bool isGrand = false;
};

/// All prizes of a board, above its rules.
class BoardPrizesView : public ActivityScreen {
public:
    static constexpr auto UI_FILENAME = "ui/ActivityBlackDragonLotteryDetail.ui";
    using ActivityScreen::ActivityScreen;

protected:
    void showPrizes(const std::vector<BoardPrize>& prizes);
    void showRules(TextId rules);
};

class ActivitySoldierTreasureDetailView : public BoardPrizesView {
public:
    using BoardPrizesView::BoardPrizesView;
    void active(const SoldierTreasurePrizesArgs& args);
};

class ActivityBlackDragonLotteryDetailView : public BoardPrizesView {
public:
    using BoardPrizesView::BoardPrizesView;
    void active(const BlackDragonDetailArgs& args);

private:
    void addAllGlobalEventHandler() override;
    void requestData() override;
};
