/*
 * Reveals drawn heroes as cards that fly in face down and turn over, with a full page for some of
 * them. After deal has built the cards, either flyIn or layFaceUp places them; turns begin in
 * turnByTap or in the coroutine turnRest, and both go through turn. showNewHero queues a hero in
 * _waiting while another page is open, and closeNewHero sets _pageIsRead, which lets turnRest go
 * on. Callbacks and the coroutine hold references into _cards, so stopTurning has to run before
 * the cards are replaced.
 */
#include "package/recruit/view/HeroRevealView.h"

#include "core/CoreEvents.h"
#include "core/mvc/ViewKit.h"
#include "package/activity/timegift/ActivityTimeGiftController.h"
#include "package/common/CardTurn.h"
#include "package/hero/HeroTables.h"
#include "platform/engine/Action.h"

namespace {

constexpr AudioId kTurnSound{2203};
constexpr double kBurstTime = 1.5, kSecondGlowTime = 1, kFadeTime = 1.2;
constexpr double kPageDelay = 1.2, kSkillDelay = 0.5;
constexpr double kEffectScale = 2;

// Of the flight. A card leans a little as it flies, and rocks as it lands.
constexpr double kTurnTime = 0.2, kTiltTime = 0.1, kRightingTime = 0.3, kLean = 3;
struct Flight {
    double startScale, moveTime, scaleTime, scale;
};
constexpr Flight kSingleFlight{1.1, 0.4, 0.3, 1}, kTenFlight{0.6, 0.5, 0.2, 0.5};
// The card at index i waits 0.03 + 0.05 * (i + 1) seconds: 0.08 for the first of ten, 0.53 for the
// last.
constexpr double kFirstWait = 0.03, kWaitStep = 0.05;

constexpr Vec2 kSingleSlot{360, 740};
constexpr std::array<Vec2, 10> kSlots{{{360, 776},
                                       {131, 639},
                                       {360, 1058},
                                       {131, 365},
                                       {360, 224},
                                       {588, 925},
                                       {360, 502},
                                       {588, 643},
                                       {131, 921},
                                       {588, 369}}};

Ref<Action> landing(const Flight& flight, Vec2 slot) {
    const auto rock = act::sequence(act::rotateTo(kTiltTime, kLean),
                                    act::spawn(act::rotateTo(kRightingTime, 0), act::turnTo(kRightingTime, 0)));
    return act::sequence(act::spawn(act::moveTo(flight.moveTime, slot), act::turnTo(kTurnTime, kLean)),
                         act::spawn(rock, act::scaleTo(flight.scaleTime, flight.scale)));
}

}  // namespace

void HeroRevealView::addFrameEventHandlers() {
    addGlobalEventHandler(Event::UI_CLOSE, [this](const UIChange& change) {
        if (change.name == getName()) ActivityTimeGiftController::get().offerStarGift();
    });
}

void HeroRevealView::deactiveFrame() {
    stopTurning();
}

void HeroRevealView::stopTurning() {
    Game().Async.stop(std::exchange(_turning, 0));
    cancelNewHeroes();
    _waiting.clear();
}

void HeroRevealView::deal(const std::vector<RecruitedHero>& heroes) {
    stopTurning();
    _page->setVisible(false);
    _table->setVisible(true);
    for (const Card& card : std::exchange(_cards, {})) card.widget->destroy();

    // The callbacks of a card refer to it, so it must never move.
    _cards.reserve(kSlots.size());
    // Heroes past the tenth or without a config row are dropped, and isSingle goes by the cards
    // that remain. RecruitAwardView::addNotices reads the config row without a check and relies on
    // this.
    for (const RecruitedHero& hero : heroes)
        if (_cards.size() < kSlots.size() && ConfigManager::getHeroConfig(hero.tid)) addCard(hero);
    // A single hero's skills are filled in now but stay hidden until showSkillRow.
    _skills->setVisible(false);
    if (_cards.size() == 1) showSkills(*_skills, _cards.front().hero.tid);
}

void HeroRevealView::addCard(const RecruitedHero& hero) {
    const Ref<Widget> widget = _table->find("wt_card")->clone();
    widget->setName(fmt::format("wt_itemCard{}", _cards.size() + 1));
    _table->addChild(widget);
    // In the order of the fields, so imgFronteBg is the back and wt_cart the face, whatever the
    // names suggest.
    _cards.push_back({hero, getStarOf(hero), widget, widget->find("imgFronteBg"), widget->find("wt_cart")});
    Card& card = _cards.back();
    showHero(*widget, hero);
    layCard(*card.back, *card.face);
    onClick(widget, [this, &card] { onTap(card); });
}

Vec2 HeroRevealView::getSlot(int index) const {
    return isSingle() ? kSingleSlot : kSlots[index];
}

void HeroRevealView::flyIn() {
    const Flight& flight = isSingle() ? kSingleFlight : kTenFlight;
    for (int index = 0; index < std::ssize(_cards); ++index) {
        Widget& card = *_cards[index].widget;
        card.setScale(flight.startScale);
        const double wait = isSingle() ? 0 : kFirstWait + kWaitStep * (index + 1);
        // The last card waits longest and the flights are equally long, so its landing ends the
        // whole flight.
        const bool isLast = index + 1 == std::ssize(_cards);
        card.runAction(
            act::sequence(act::delay(wait), landing(flight, getSlot(index)), act::call(whileAlive([this, isLast] {
                              if (isLast) onLanded();
                          }))));
    }
}

// No turn runs here, so there are no bursts, no sound and no onTurned; a caller that counts turned
// cards has to set its count itself. isTurned makes later taps and turnAll pass these cards over.
void HeroRevealView::layFaceUp() {
    for (int index = 0; index < std::ssize(_cards); ++index) {
        Card& card = _cards[index];
        card.isTurned = true;
        card.widget->setPosition(getSlot(index));
        card.widget->setScale(isSingle() ? kSingleFlight.scale : kTenFlight.scale);
        layCard(*card.face, *card.back);
        const TurnEffects effects = getTurnEffects(card);
        if (!effects.loop.empty()) playOn(*card.face, effects.loop, true);
        if (!effects.glow.empty()) playOn(*card.face, effects.glow);
    }
}

void HeroRevealView::turnByTap(Card& card) {
    if (card.isTurned) return;
    turn(card, whileAlive([this, &card] {
             Game().Audio.play(kTurnSound);
             if (!card.hasPage()) return;
             if (isSingle()) return showNewHero(card.hero);
             _delayedPages.push_back(delayCallback(kPageDelay, [this, hero = card.hero] { showNewHero(hero); }));
         }));
    if (isSingle() && !card.hasPage()) delayCallback(kSkillDelay, &HeroRevealView::showSkillRow);
}

void HeroRevealView::turnAll(double pause) {
    Game().Async.stop(_turning);
    _turning = Game().Async.run(whileAlive([this, pause] { return turnRest(pause); }));
}

AsyncTask HeroRevealView::turnRest(double pause) {
    for (Card& card : _cards) {
        if (card.isTurned) continue;
        // Cleared before the turn, so that the closing of an earlier page does not count for this
        // card.
        _pageIsRead = false;
        turn(card, whileAlive([this, &card] {
                 if (card.hasPage()) showNewHero(card.hero);
             }));
        Game().Audio.play(kTurnSound);
        if (card.hasPage()) co_await Async::waitCondition([this] { return _pageIsRead; });
        // turn does not wait for the card, so without a page the next turn begins one pause after
        // this one began, and turns may overlap.
        co_await Async::waitTime(pause);
    }
}

void HeroRevealView::turn(Card& card, Callback<> onDone) {
    // From the start, so that no second turn of the card can begin while it is under way.
    card.isTurned = true;
    const TurnEffects effects = getTurnEffects(card);
    playTurnEffects(card, effects);
    turnCard(*card.back, *card.face,
             {.delay = effects.bursts.empty() ? 0 : kBurstTime, .onDone = whileAlive([this, onDone] {
                                                                    // A page that opens without delay is up before
                                                                    // onTurned runs, which may ask isNewHeroShown.
                                                                    onDone();
                                                                    onTurned();
                                                                })});
}

// Five stars or more get bursts, which hold the turn back 1.5 s; four stars get a glow and turn at
// once; fewer get neither. An override that gives bursts has to give at least two, as
// playTurnEffects uses the second.
HeroRevealView::TurnEffects HeroRevealView::getTurnEffects(const Card& card) const {
    if (card.isHighStar()) return {{"E10116_QM", "E10118_QM", "E10120_QM"}, "E10119_QM", "E10117_QM"};
    if (card.star == 4) return {.glow = "E10121_QM"};
    return {};
}

void HeroRevealView::playTurnEffects(const Card& card, const TurnEffects& effects) {
    // The callbacks here can run after turn has returned, so they copy the effects rather than
    // refer to its local variable.
    const Callback<> lightFace = card.face->whileAlive([face = card.face.get(), effects] {
        if (!effects.loop.empty()) playOn(*face, effects.loop, true);
        if (!effects.glow.empty()) playOn(*face, effects.glow);
        Game().UIEffect.runFadeOutAction(*playOn(*face, "E10110_QM"), kFadeTime);
    });
    if (effects.bursts.empty()) return lightFace();

    std::vector<Ref<SpineWidget>> bursts;
    for (const std::string& burst : effects.bursts) bursts.push_back(playOn(*card.widget, burst));
    at(bursts, 1)->animation->registerOneLoopCompleteHandler(lightFace);
    bursts.front()->animation->registerOneLoopCompleteHandler(
        card.widget->whileAlive([widget = card.widget.get(), effects] {
            for (const std::string& burst : effects.bursts) Game().UIEffect.removeSpine(*widget, burst);
        }));
    // Half a second before the card turns, as kBurstTime is 1.5.
    performWithDelay(card.back,
                     card.back->whileAlive([back = card.back.get(), glow = effects.glow] { playOn(*back, glow); }),
                     kSecondGlowTime);
}

Ref<SpineWidget> HeroRevealView::playOn(Widget& widget, const std::string& effect, bool loop) {
    return Game().UIEffect.addSpineRo(widget, effect, {.loop = loop, .scale = kEffectScale});
}

void HeroRevealView::showNewHero(const RecruitedHero& hero) {
    if (isNewHeroShown()) return _waiting.push_back(hero);
    _table->setVisible(false);
    _page->setVisible(true);
    showHero(*_page, hero);
    introduce(hero);
    onNewHeroShown();
}

void HeroRevealView::closeNewHero() {
    _table->setVisible(true);
    _page->setVisible(false);
    _pageIsRead = true;
    onNewHeroClosed();
    if (_waiting.empty()) return;
    const RecruitedHero next = _waiting.front();
    _waiting.pop_front();
    showNewHero(next);
}

// Heroes already in _waiting stay there; stopTurning clears those.
void HeroRevealView::cancelNewHeroes() {
    for (const Ref<Action>& page : std::exchange(_delayedPages, {})) stopDelayCallback(page);
}
