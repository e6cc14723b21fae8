#pragma once

#include <vector>

#include "base/Callback.h"
#include "base/Object.h"
#include "package/common/DrawCourse.h"

struct CardBoardOptions {
    /// Of each half of a turn.
    double halfTime = 0.3;
    /// On a card that lies face down, and for which nothing has been asked.
    Callback<void(int)> onTap;
    /// Nothing is under way any more: the awards can show, and a new board that had to wait.
    Callback<> onSettled;
    /// A draw got no answer.
    Callback<> onUnanswered;
};

/// Cards that the player turns over, also several at once: each is a draw of its own, with a `DrawCourse`. They are
/// counted from 1. Each has a side "wt_back" on top of a side "wt_face", and the page has a layer "wt_block", which
/// takes all touches while the board is held.
class CardBoard : public Object {
public:
    /// In place of a card's number, for a draw that turns many.
    static constexpr int kAll = 0;

    static Ref<CardBoard> create(const BaseView& page, const std::vector<Ref<Widget>>& cards, CardBoardOptions options);
    CardBoard(const BaseView& page, CardBoardOptions options);
    /// A copy of the template "wt_card" in that grid, face down.
    void addCard(const Ref<Widget>& grid);

    int getCount() const { return static_cast<int>(_cards.size()); }
    const Ref<Widget>& getCard(int card) const;
    bool isFaceUp(int card) const;

    bool isUnderWay() const;
    bool isUnderWay(int card) const { return _courses.at(static_cast<std::size_t>(card))->isUnderWay(); }
    /// The draws that wait for an answer.
    int countAsked() const;

    /// With the request.
    void begin(int card);
    /// The answer brings nothing to see.
    void refuse(int card);
    /// With the answer: `run` turns the card, and ends with `finish`.
    void reveal(int card, Callback<> run);
    void finish(int card, double delay = 0);
    /// In `deactive`. What has been won is the page's to show.
    void drop();

    /// At once.
    void lay(int card, bool isFaceUp);
    /// A card that lies that way already is done at once.
    void turn(int card, bool isFaceUp, const Callback<>& onDone = {});
    /// Turns those cards face down at once, and holds the board until they lie.
    void turnBack(const std::vector<int>& cards);
    /// Until it is let go, the page takes no touches.
    void hold(bool isHeld);

private:
    struct Card {
        Ref<Widget> widget, back, face;
        bool isFaceUp = false, isTurningBack = false;
    };

    void addCourse();
    void add(const Ref<Widget>& widget);
    Card& at(int card) { return _cards.at(static_cast<std::size_t>(card) - 1); }
    DrawCourse& courseOf(int card) { return *_courses.at(static_cast<std::size_t>(card)); }
    void settle();
    void showBlock();

    const BaseView* _page;
    Ref<Widget> _block;
    CardBoardOptions _options;
    std::vector<Card> _cards;
    /// The first is that of `kAll`.
    std::vector<Ref<DrawCourse>> _courses;
    bool _isHeld = false;
};
