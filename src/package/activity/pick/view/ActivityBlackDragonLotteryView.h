#pragma once

#include "package/activity/pick/ActivityPickScreens.h"
#include "package/activity/view/ActivityPage.h"
#include "package/common/CostSlot.h"
#include "package/common/RequestMark.h"

class CardBoard;

/// One board of 35 cards after another. The player chooses a grand prize, which is then shuffled among the cards, and
/// turns them until it comes out.
class ActivityBlackDragonLotteryView : public ActivityPage {
public:
    static constexpr auto UI_FILENAME = "ui/ActivityBlackDragonLottery.ui";
    using ActivityPage::ActivityPage;

private:
    HallLook getLook() const override;
    void requestData() override;
    void setUp() override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void deactive() override;

    void onInfo(const SC_BD_HERO_INFO& info);
    void showGrandPrize();
    void showFinished();
    bool isLastBoard() const;

    /// The board as it stands, or all that it holds while no grand prize is chosen.
    void layOut();
    void layPrizes();
    void showCard(int number);

    void onChosen(const SC_BD_HERO_CHOOSE& choice);
    /// Turns the prizes up that nobody has drawn, and deals the next board.
    void changeBoard(const SC_BD_HERO_INFO& last);
    void gatherAndDeal(bool isNewBoard);
    void onDealt();

    void draw(int card);
    void onDrawn(const SC_BD_HERO_DRAW& drawn);
    void onSettled();
    void showWon();
    void askForNextBoard();
    void openChooser();

    Ref<CardBoard> _board;
    std::vector<Vec2> _places;
    Ref<CostSlot> _held;
    SC_BD_HERO_INFO _info;
    /// What lies at each place.
    std::vector<BlackDragonCard> _cards;
    std::vector<BlackDragonGrandPrize> _grandPrizes;
    /// Not yet shown.
    ItemCounts _won;
    RequestMark _nextBoard{*this};
    /// Every grand prize is won; a list that has none counts, too.
    bool _isAllWon = true;
    /// Whether a turn still asks to go on, once the grand prize is out.
    bool _asksForNextBoard = true;
    bool _isDealing = false, _hasNewBoard = false;
};
