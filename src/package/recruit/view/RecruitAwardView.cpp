/*
 * Runs the result of a draw from the deal to the offer of another. showResult is reached from
 * active and from the reward event; it deals, then lets the cards fly or, if _skips was set on
 * opening, lays them face up at once. On the animated path onTurned counts finished turns and
 * calls finish when the count reaches the number of cards; the skip paths set the count
 * themselves. _canDrawAgain is false from the deal until one of these paths ends, and drawAgain
 * does nothing before that.
 */
#include "package/recruit/view/RecruitAwardView.h"

#include "base/Random.h"
#include "core/mvc/ViewKit.h"
#include "core/timer/TimerManager.h"
#include "package/chat/ChatEvents.h"
#include "package/common/CostLine.h"
#include "package/common/Holdings.h"
#include "package/global/KingData.h"
#include "package/guide/GuideController.h"
#include "package/hero/HeroTables.h"
#include "package/hero/detail/HeroDetailController.h"
#include "package/props/PropsTables.h"
#include "package/recruit/RecruitController.h"
#include "package/recruit/RecruitEvents.h"
#include "package/recruit/RecruitTexts.h"
#include "package/recruit/model/RecruitModel.h"
#include "platform/qx/RichText.h"

using namespace RecruitDefine;

namespace {

constexpr TextId kNotice{5005};
constexpr AudioId kTurnSound{2203};
constexpr double kTurnAllPause = 0.08;
constexpr int kCommentedStar = 5, kCommentedLevel = 1;
constexpr int kTurnStep = 3, kBackStep = 4;

}  // namespace

void RecruitAwardView::bindAllEvents() {
    onClick(_back, &RecruitAwardView::close);
    // Anywhere beside the one card turns it, too.
    onClick("img_bg", [this] {
        if (getCards().size() == 1) onTap(getCards().front());
    });
    onClick(_turnAll, [this] {
        _turnAll->setTouchEnabled(false);
        turnAll(kTurnAllPause);
    });
    onClick("btn_again", &RecruitAwardView::drawAgain);
    onClick("btn_oneAgain", &RecruitAwardView::drawAgain);
    onClick("btn_ok", &RecruitAwardView::closeNewHero);
    onClick("btn_comment", [this] {
        HeroDetailController::get().CSGetHeroComment(getShownHero().tid, kCommentedStar, kCommentedLevel);
    });
}

void RecruitAwardView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::RECRUIT_REWARD_UPDATE, &RecruitAwardView::showResult);
    addGlobalEventHandler(Event::HOLDINGS_UPDATE, &RecruitAwardView::updateRecruitItemCount);
}

void RecruitAwardView::active(const RecruitAwardArgs& args) {
    _skips = RecruitModel::getSkipState();
    showResult(args);
    hideMainChat();
}

void RecruitAwardView::deactive() {
    fireGlobalEvent(Event::RECRUIT_REWARD_VIEW_CLOSE, _type);
    restoreMainChat();
}

void RecruitAwardView::showResult(const RecruitAwardArgs& result) {
    _type = result.type;
    _turnedCount = 0;
    _canDrawAgain = _canTurn = false;

    // The last of ten may lie anywhere.
    std::vector<RecruitedHero> heroes = result.heroList;
    // A card's slot follows from its index, so trading places with a random hero moves the last
    // one to another slot, or leaves it where it is if its own index comes up.
    if (heroes.size() > 1)
        std::swap(heroes.back(), heroes[Random::get().between(0, static_cast<int>(heroes.size()) - 1)]);
    deal(heroes);
    find("img1")->setPicture(isSingle() ? "recruit_one_pictxt.png" : "recruit_ten_pictxt.png");
    hideCorner();
    _back->setVisible(false);

    // With no cards nothing would land or turn, so finish would not be reached.
    if (getCards().empty()) return finish();
    if (_skips) return isSingle() ? skipSingle() : skipTen();
    for (const Card& card : getCards())
        if (card.isHighStar()) playOn(*card.back, "E10119_QM");
    flyIn();
}

void RecruitAwardView::onLanded() {
    _canTurn = true;
    if (isSingle()) return checkGuide();
    _turnAll->setTouchEnabled(true);
    // All ten may have been turned in flight; finish has then put up the offer to draw again,
    // which must stay.
    if (_turnedCount < std::ssize(getCards())) showCorner(Offer::TurnAll);
}

void RecruitAwardView::onTap(Card& card) {
    // One of ten may be turned in flight.
    if (_canTurn || !isSingle()) turnByTap(card);
}

// Runs after a page without delay has opened. That page hid the back button, and for a single hero
// it has no OK button, so the back button has to return here. The corner, which finish or
// showCorner has just brought up, is hidden again while a page is open.
void RecruitAwardView::onTurned() {
    if (isSingle()) _back->setVisible(true);
    if (++_turnedCount == std::ssize(getCards()))
        finish();
    else
        showCorner(Offer::TurnAll);
    if (isNewHeroShown()) hideCorner();
    if (!isSingle()) return;
    checkGuideStep();
    checkGuide();
}

void RecruitAwardView::finish() {
    _canDrawAgain = true;
    _back->setVisible(true);
    showCorner(Offer::DrawAgain);
    updateRecruitItemCount();
}

void RecruitAwardView::onNewHeroShown() {
    _back->setVisible(false);
    hideCorner();
    showPageButtons();
    addNotices(getShownHero());
}

void RecruitAwardView::onNewHeroClosed() {
    // Brings back whichever offer showCorner chose last.
    _corner->setVisible(true);
    _back->setVisible(_turnedCount == std::ssize(getCards()));
}

// Without the animations.

void RecruitAwardView::skipSingle() {
    _canTurn = true;
    layFaceUp();
    const Card& card = getCards().front();
    // A hero with a page is announced by onNewHeroShown; doing it here as well would repeat the
    // notice.
    if (card.isHighStar() && !card.hasPage()) addNotices(card.hero);
    // One step a frame. They end with the card.
    const auto step = [this, widget = card.widget](void (RecruitAwardView::*run)()) {
        return TimerManager::Call(widget->whileAlive([this, run](double) { (this->*run)(); }));
    };
    // The order matters: a page opened by the first step hides the back button, and the last step
    // shows it again.
    TimerManager::get().splitToFrames(
        {step(&RecruitAwardView::showSkippedHero), step(&RecruitAwardView::showSkippedSkills),
         step(&RecruitAwardView::finishSkipped)},
        1);
}

void RecruitAwardView::showSkippedHero() {
    const Card& card = getCards().front();
    // The offer may show already, but drawAgain ignores it until finishSkipped has run.
    card.hasPage() ? showNewHero(card.hero) : showCorner(Offer::DrawAgain);
}

void RecruitAwardView::showSkippedSkills() {
    Game().Audio.play(kTurnSound);
    showSkillRow();
}

// Does what finish does except for the corner, which would come back over an open page.
void RecruitAwardView::finishSkipped() {
    _turnedCount = 1;
    _canDrawAgain = true;
    _back->setVisible(true);
    updateRecruitItemCount();
    // Nobody will tap the card, so it counts as turned for the tutorial.
    checkGuideStep();
    checkGuide();
}

void RecruitAwardView::skipTen() {
    _canTurn = true;
    layFaceUp();
    // No pages open on this path, so the cards of five stars or more are announced here.
    for (const Card& card : getCards())
        if (card.isHighStar()) addNotices(card.hero);
    _turnedCount = static_cast<int>(getCards().size());
    finish();
}

// What comes next.

void RecruitAwardView::drawAgain() {
    if (!_canDrawAgain) return;
    // A tapped card's page may still be waiting out its delay and would open while the new draw is
    // under way.
    cancelNewHeroes();
    RecruitController::get().reqRecruitHero(_type, isSingle() ? RECRUIT_EXTRACT_ONE : RECRUIT_EXTRACT_TEN, true);
}

void RecruitAwardView::showCorner(Offer offer) {
    _corner->setVisible(true);
    _turnAll->setVisible(offer == Offer::TurnAll);
    _again->setVisible(offer == Offer::DrawAgain);
}

void RecruitAwardView::hideCorner() {
    _corner->setVisible(false);
}

void RecruitAwardView::showPageButtons() {
    // Only a draw of ten has other cards to go back to; a single hero's page is left by the back
    // button.
    find("btn_ok")->setVisible(!isSingle());
    // Where a score draw cannot be repeated, the share button takes its place.
    find("wt_oneAgain")->setVisible(isSingle() && (_type != RECRUIT_TYPE_SCORE || RecruitModel::canPayScore()));
    _pageButtons->restack();
}

void RecruitAwardView::updateRecruitItemCount() {
    // Without a cost the line is emptied, and the button keeps its last icon and count.
    const std::optional<ItemCount> cost = RecruitModel::getCost(_type, !isSingle());
    find<RichLabel>("rlab1")->setText(cost ? recruitCostLine(*cost) : "");
    if (cost) {
        _again->find("img_icon")->setPicture(itemIconPath(cost->tid));
        find<RichLabel>("rlab2")->setText(lang(CommonText::kAlignCenter, recruitCountText(*cost)));
        _again->restack();
    }
    showPageButtons();
}

void RecruitAwardView::addNotices(const RecruitedHero& hero) const {
    // The player's name goes into rich text, so it is escaped to show as plain characters.
    const std::string text = lang(kNotice, escapeRichText(KingData::get().getPlayerName()), getPoolName(_type),
                                  ConfigManager::getHeroConfig(hero.tid)->name);
    fireGlobalEvent(Event::AddRunningMsg, {.content = text});
}

// The tutorial.

void RecruitAwardView::checkGuideStep() {
    GuideController& guide = GuideController::get();
    if (guide.isAtStep(GuideId::CallHero, kTurnStep) || guide.isAtStep(GuideId::AdvancedCallHero, kTurnStep))
        guide.updateStepIndex();
}

void RecruitAwardView::checkGuide() {
    GuideController& guide = GuideController::get();
    if (!guide.isGuiding(GuideId::CallHero) && !guide.isGuiding(GuideId::AdvancedCallHero)) return;
    if (guide.getCurStep() == kTurnStep) {
        const Callback<> onTapped = whileAlive([this] {
            onTap(getCards().front());
            checkGuideStep();
        });
        guide.pointAt(getCards().front().widget, onTapped, true);
    } else if (guide.getCurStep() == kBackStep) {
        guide.pointAt(_back, whileAlive([this] {
                          GuideController& guide = GuideController::get();
                          // The step is moved on and the guide closed before the next one is
                          // looked for; the view closes last.
                          guide.updateStepIndex();
                          guide.closeGuide();
                          guide.checkNextGuide();
                          close();
                      }));
    }
}
