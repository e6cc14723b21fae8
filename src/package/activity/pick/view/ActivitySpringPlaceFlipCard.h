#pragma once

#include "package/activity/pick/ActivityPickEvents.h"
#include "package/activity/pick/view/FlipCards.h"
#include "package/common/RequestMark.h"

class CardBoard;

/// Nine cards of three kinds, which the player turns one by one or all at once. A row, column or diagonal that makes
/// one of the combinations is lit and pays, each combination once on a board.
class ActivitySpringPlaceFlipCard : public FlipCardPage {
public:
    static constexpr auto UI_FILENAME = "ui/activitySpringPlaceFlipCard.ui";
    using FlipCardPage::FlipCardPage;

private:
    HallLook getLook() const override;
    void requestData() override;
    void setUp() override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void deactive() override;

    void onCombinations(const SpringPlaceCombinations& combinations);
    void onInfo(const SC_SEND_SPRING_PLACE_INFO& info);
    void showHeld();
    void showBoard();
    /// Those that lie face down now.
    int countCovered() const;

    /// The lines that make a combination which this board has not had yet. They are shown, and count from now on.
    std::vector<int> takeLines(std::vector<SpringPlacePrize>& achieved);
    void clearLines();

    bool canTurn(int cards);
    void drawOne(int card);
    void drawAll();
    void onDrawn(const SC_SPRING_PLACE_DRAW& drawn);
    void reveal(const std::vector<int>& cards, const std::vector<int>& lines, double pause);
    /// Plays on the cards of the lines, and then runs the function.
    void lightLines(const std::vector<int>& lines, const Callback<>& onEnd);
    void onSettled();
    void congratulate();
    void reset();

    Ref<CardBoard> _board;
    SC_SEND_SPRING_PLACE_INFO _info;
    std::vector<SpringPlacePrize> _prizes;
    /// Not yet shown.
    std::vector<SpringPlacePrize> _achieved;
    RequestMark _reset{*this};
};
