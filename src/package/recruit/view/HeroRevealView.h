#pragma once

#include <deque>

#include "core/UIEffect.h"
#include "core/timer/Async.h"
#include "package/recruit/view/HeroPageView.h"

/// The base of the screens that reveal the heroes of a draw, one or ten. The cards fly in face down and are turned over
/// by taps or all in a row, with effects that grow with the hero's stars; each hero of five stars then gets a page of
/// its own. The layout includes "ui/heroReveal.ui".
class HeroRevealView : public HeroPageView {
public:
    using HeroPageView::HeroPageView;

protected:
    struct Card {
        RecruitedHero hero;
        int star = 0;
        Ref<Widget> widget, back, face;
        /// Its turn has begun, or it was laid face up.
        bool isTurned = false;

        bool isHighStar() const { return star >= 5; }
        /// Only these get a page; heroes of more stars do not.
        bool hasPage() const { return star == 5; }
    };

    /// The effects of a turn.
    struct TurnEffects {
        /// They come first and hold the card back. The first one's end removes them all, the second one's lights the
        /// face up.
        std::vector<std::string> bursts;
        /// On the face; the loop stays.
        std::string glow, loop;
    };

    void addFrameEventHandlers() override;
    void deactiveFrame() override;

    /// Lays the heroes out face down, and ends whatever the last deal left under way.
    void deal(const std::vector<RecruitedHero>& heroes);
    void flyIn();
    /// In place of the flight: every card lies in its place, face up.
    void layFaceUp();
    /// Does nothing for a card that is turned already.
    void turnByTap(Card& card);
    /// One after another; each hero's page holds up the rest.
    void turnAll(double pause);

    /// Of the only card.
    void showSkillRow() { _skills->setVisible(true); }

    void showNewHero(const RecruitedHero& hero);
    /// Goes back to the cards, or on to the next hero that waits.
    void closeNewHero();
    bool isNewHeroShown() const { return _page->isVisible(); }
    /// Drops the pages of tapped cards that are yet to open.
    void cancelNewHeroes();

    std::vector<Card>& getCards() { return _cards; }
    bool isSingle() const { return _cards.size() <= 1; }
    static Ref<SpineWidget> playOn(Widget& widget, const std::string& effect, bool loop = false);

    virtual TurnEffects getTurnEffects(const Card& card) const;
    virtual void onTap(Card& card) { turnByTap(card); }
    /// The last card has landed.
    virtual void onLanded() {}
    /// The card lies face up, and its hero's page may be open.
    virtual void onTurned() {}
    virtual void onNewHeroShown() {}
    /// The cards show again; a further hero may follow.
    virtual void onNewHeroClosed() {}

private:
    void addCard(const RecruitedHero& hero);
    Vec2 getSlot(int index) const;
    void turn(Card& card, Callback<> onDone);
    void playTurnEffects(const Card& card, const TurnEffects& effects);
    AsyncTask turnRest(double pause);
    void stopTurning();

    Ref<Widget> _table = find("wt_cards");
    Ref<Widget> _skills = _table->find("wt_skill");
    Ref<Widget> _page = find("wt_gx");
    std::vector<Card> _cards;
    std::deque<RecruitedHero> _waiting;
    std::vector<Ref<Action>> _delayedPages;
    Async::Handle _turning = 0;
    bool _pageIsRead = false;
};
