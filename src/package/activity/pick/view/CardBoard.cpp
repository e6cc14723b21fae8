/*
 * Keeps a set of cards that turn over, each with a draw course of its own, so that several can be
 * asked for and revealed side by side. Taps go out through the options, and the page answers with
 * begin(), reveal() and finish() by card number. When the last running course ends, onSettled is
 * called. Cards count from 1.
 */
#include "package/activity/pick/view/CardBoard.h"

#include "base/Ranges.h"
#include "core/mvc/BaseView.h"
#include "package/common/CardTurn.h"

Ref<CardBoard> CardBoard::create(const BaseView& page, const std::vector<Ref<Widget>>& cards,
                                 CardBoardOptions options) {
    const auto board = make<CardBoard>(page, std::move(options));
    // Must come before the cards: this course takes number 0, so that each later one has the
    // number of its card.
    board->addCourse();
    for (const Ref<Widget>& card : cards) board->add(card);
    board->showBlock();
    return board;
}

CardBoard::CardBoard(const BaseView& page, CardBoardOptions options)
    : _page(&page), _block(page.find("wt_block")), _options(std::move(options)) {}

void CardBoard::addCard(const Ref<Widget>& grid) {
    const Ref<Widget> card = grid->getChild("wt_card")->clone();
    card->setName(fmt::format("card_{}", getCount() + 1));
    card->setVisible(true);
    grid->addChild(card);
    add(card);
}

void CardBoard::addCourse() {
    const int card = static_cast<int>(_courses.size());
    _courses.push_back(DrawCourse::create(
        *_page, {.onRevealed = whileAlive([this] { settle(); }), .onUnanswered = whileAlive([this, card] {
                                                                     // The course is refused first, since settle()
                                                                     // reports only when none is under way any more.
                                                                     refuse(card);
                                                                     _options.onUnanswered();
                                                                     settle();
                                                                 })}));
}

void CardBoard::add(const Ref<Widget>& widget) {
    _cards.push_back({widget, widget->find("wt_back"), widget->find("wt_face")});
    addCourse();
    // Read after the card was added, so the count is its own number.
    const int card = getCount();
    widget->setClickHandler(whileAlive([this, card] {
        if (!isFaceUp(card) && !isUnderWay(card)) _options.onTap(card);
    }));
    lay(card, false);
}

const Ref<Widget>& CardBoard::getCard(int card) const {
    return _cards.at(static_cast<std::size_t>(card) - 1).widget;
}

bool CardBoard::isFaceUp(int card) const {
    return _cards.at(static_cast<std::size_t>(card) - 1).isFaceUp;
}

bool CardBoard::isUnderWay() const {
    return findIf(_courses, &DrawCourse::isUnderWay) != nullptr;
}

// Courses that still wait for their answer: with three under way and one of them revealing, this
// gives 2.
int CardBoard::countAsked() const {
    return static_cast<int>(std::ranges::count_if(
        _courses, [](const Ref<DrawCourse>& course) { return course->isUnderWay() && !course->isRevealing(); }));
}

void CardBoard::begin(int card) {
    courseOf(card).begin();
}

void CardBoard::refuse(int card) {
    courseOf(card).refuse();
}

void CardBoard::reveal(int card, Callback<> run) {
    courseOf(card).reveal({.show = {}, .run = std::move(run)});
}

void CardBoard::finish(int card, double delay) {
    courseOf(card).finish(delay);
}

void CardBoard::drop() {
    for (const Ref<DrawCourse>& course : _courses) course->drop();
}

// Puts the card on a side at once, without the turn. Only a card that lies face down takes
// touches.
void CardBoard::lay(int card, bool isFaceUp) {
    Card& laid = at(card);
    laid.isFaceUp = isFaceUp;
    laid.isTurningBack = false;
    laid.widget->setTouchEnabled(!isFaceUp);
    layCard(isFaceUp ? *laid.face : *laid.back, isFaceUp ? *laid.back : *laid.face);
}

void CardBoard::turn(int card, bool isFaceUp, const Callback<>& onDone) {
    Card& turned = at(card);
    // A card that already lies that way runs onDone at once, within this call.
    if (turned.isFaceUp == isFaceUp) return onDone();
    // Set before the animation, so during a turn isFaceUp() already tells the side to come.
    turned.isFaceUp = isFaceUp;
    turned.widget->setTouchEnabled(!isFaceUp);
    turnCard(isFaceUp ? *turned.back : *turned.face, isFaceUp ? *turned.face : *turned.back,
             {.halfTime = _options.halfTime, .onDone = onDone});
}

void CardBoard::turnBack(const std::vector<int>& cards) {
    for (const int card : cards) {
        // A face-down card would make turn() run the callback at once, before the flag below is
        // set, and the flag would then stay on and keep the block up.
        if (!isFaceUp(card)) continue;
        turn(card, false, whileAlive([this, card] {
                 at(card).isTurningBack = false;
                 showBlock();
             }));
        at(card).isTurningBack = true;
    }
    showBlock();
}

void CardBoard::hold(bool isHeld) {
    _isHeld = isHeld;
    showBlock();
}

// Each course that ends comes here, but with three running the first two report nothing.
void CardBoard::settle() {
    if (!isUnderWay()) _options.onSettled();
}

void CardBoard::showBlock() {
    // The two reasons are independent: releasing the hold leaves the block up while a card still
    // turns back.
    _block->setVisible(_isHeld || findIf(_cards, &Card::isTurningBack));
}
