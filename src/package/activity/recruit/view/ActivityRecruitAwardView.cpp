/*
 * Deals the heroes of a draw as cards and turns them by tap, by button or when the player waits
 * too long. The controls stay hidden while the cards fly in and while a new hero is shown. With a
 * single card the whole view closes along with its new hero.
 */
#include "package/activity/recruit/view/ActivityRecruitAwardView.h"

#include "core/mvc/ViewKit.h"

namespace {

/// He has effects and a mark of his own.
constexpr int kNewHero = 10511;
constexpr double kSinglePatience = 5.3, kTenPatience = 5.8, kTurnPause = 0.2;

}  // namespace

void ActivityRecruitAwardView::bindAllEvents() {
    onClick(_back, &ActivityRecruitAwardView::close);
    onClick(_turnRest, &ActivityRecruitAwardView::turnRest);
    onClick("btn_ok", &ActivityRecruitAwardView::closeNewHero);
}

void ActivityRecruitAwardView::active(const ActivityRecruitAwardArgs& args) {
    _turnsRest = false;
    setWidgetEnabled(_turnRest, true);
    deal(args.heroList);
    // With no cards the method stops before flyIn, so the controls must show at once.
    showControls(getCards().empty());
    if (getCards().empty()) return;
    flyIn();
    // One card is tapped for the player after 5.3 seconds; several are turned together after 5.8.
    // A tap or the button stops the wait.
    _patience = delayCallback(isSingle() ? kSinglePatience : kTenPatience,
                              [this] { isSingle() ? onTap(getCards().front()) : turnRest(); });
}

void ActivityRecruitAwardView::onLanded() {
    showControls(true);
}

void ActivityRecruitAwardView::showControls(bool isShown) {
    _back->setVisible(isShown);
    _turnRest->setVisible(isShown && !isSingle());
}

/// Whoever turns one of ten goes on by himself.
void ActivityRecruitAwardView::onTap(Card& card) {
    if (_turnsRest || card.isTurned) return;
    stopDelayCallback(_patience);
    turnByTap(card);
}

void ActivityRecruitAwardView::turnRest() {
    stopDelayCallback(_patience);
    // From now on onTap ignores the cards, so a tap cannot interfere while turnAll works through
    // them.
    _turnsRest = true;
    setWidgetEnabled(_turnRest, false);
    turnAll(kTurnPause);
}

HeroRevealView::TurnEffects ActivityRecruitAwardView::getTurnEffects(const Card& card) const {
    if (card.hero.tid == kNewHero) return {{"E10111_QM", "E10113_QM", "E10115_QM"}, "E10114_QM", "E10112_QM"};
    return HeroRevealView::getTurnEffects(card);
}

void ActivityRecruitAwardView::onNewHeroShown() {
    showControls(false);
    find("img_NewHero")->setVisible(getShownHero().tid == kNewHero);
}

void ActivityRecruitAwardView::onNewHeroClosed() {
    showControls(true);
    if (isSingle()) close();
}
