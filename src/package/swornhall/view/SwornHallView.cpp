/*
 * Runs the hall's screen: its three pages, the parts that draw them, and the events that keep them
 * current. bindAllEvents makes the parts; active then opens a page through the tab strip, which
 * calls back into mayTurnTo and chooseType. An event redraws the parts it concerns, a change of
 * page the ones it brings up. A new level takes two steps: playLevelUp starts the effect, and
 * sendLevelUp sends the request at its end or when the hall closes. The guide is checked last on
 * opening and ends in the same two steps.
 */
#include "package/swornhall/view/SwornHallView.h"

#include "core/mvc/ViewKit.h"
#include "package/bag/BagEvents.h"
#include "package/global/GlobalEvents.h"
#include "package/guide/GuideController.h"
#include "package/guide/model/GuideModel.h"
#include "package/hero/HeroEvents.h"
#include "package/landStrength/LandStrengthEvents.h"
#include "package/swornhall/SwornHallController.h"
#include "package/swornhall/SwornHallEvents.h"
#include "package/swornhall/model/SwornHallModel.h"
#include "package/swornhall/view/PeachGardenPage.h"
#include "package/swornhall/view/SwornLeaders.h"
#include "package/swornhall/view/SwornLevelPage.h"
#include "package/swornhall/view/SwornSeatsPage.h"
#include "package/tips/TipsController.h"

using enum SwornHallPage;

namespace {

constexpr TextId kNeedsLeaders{602224}, kNeedsBreak{608306}, kRulesTitle{30035};
constexpr TextId kLevelUp{12757}, kGuidedLevelUp{602303};
constexpr ParamId<RuleSections> kSeatRules{390}, kGardenRules{391}, kLevelRules{405};

constexpr std::string_view kHallPicture = "png/sworn_hall_bg.png", kGardenPicture = "png/peach_garden_sworn.png";

/// Of the guide to the first own level of the hall: the page, and then its button.
constexpr int kPageStep = 2, kButtonStep = 3;

const SwornHallModel& hall() {
    return SwornHallController::get().getModel();
}

GuideController& guides() {
    return GuideController::get();
}

// Pages count from 1 and tabs from 0, so the page with value 3 is tab 2. The callbacks in active
// add the 1 back.
constexpr int tabOf(SwornHallPage page) {
    return static_cast<int>(page) - 1;
}

}  // namespace

void SwornHallView::bindAllEvents() {
    // The event handlers and active use the four parts without a null check, so they have to exist
    // before either runs.
    _leaders = makePart<SwornLeaders>(find("wt_leaders"));
    _seatsPage = makePart<SwornSeatsPage>(find("wt_seats"));
    _levelPage = makePart<SwornLevelPage>(find("wt_level"));
    _gardenPage = makePart<PeachGardenPage>(find("wt_garden"));
    _gardenPage->setOnLeave(whileAlive([this] { close(); }));
    onClick("btn_help", &SwornHallView::openRules);
}

void SwornHallView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::SwornHallList, [this] { _seatsPage->refresh(); });
    // Sends the choice and draws nothing. The seats follow with SwornHallList or HERO_INFO_UPDATE.
    addGlobalEventHandler(Event::SwornSelectHero, [](const SwornSeatChoice& choice) {
        SwornHallController::get().reqSetSwornHero(choice.pos, choice.id);
    });
    addGlobalEventHandler(Event::UpdatePeachSwornHero, [this] { _gardenPage->refreshSeats(); });
    addGlobalEventHandler(Event::UpdateSwornHallLv, [this](SwornHallUpdateType type) {
        // The leaders' side is redrawn for a change of level alone, the level page for each type
        // of update.
        if (type == SwornHallUpdateType::level_change) {
            _leaders->refreshLevels();
            _leaders->refreshScience();
            _leaders->refreshLandStrength();
        }
        refreshLevel();
    });
    addGlobalEventHandler(Event::SwornStageChange, [this] {
        _leaders->refreshLevels();
        refreshLevel();
    });
    addGlobalEventHandler(Event::SwornHallBreak, &SwornHallView::playLevelUp);
    addGlobalEventHandlers([this] { _leaders->refreshScience(); }, Event::SwornSkillLoginCheck, Event::SwornHallRedDot);
    addGlobalEventHandler(Event::HERO_INFO_UPDATE, [this] {
        _leaders->refreshLevels();
        _seatsPage->refresh();
    });
    addGlobalEventHandlers([this] { _leaders->refreshLandStrength(); }, Event::HOLDINGS_UPDATE, Event::DiShaRedDot,
                           Event::SwornHallRedDot);
    // What the player holds decides whether the next level can be paid, and with it the tab's red
    // dot.
    addGlobalEventHandler(Event::HOLDINGS_UPDATE, &SwornHallView::refreshLevel);
}

void SwornHallView::active(const SwornHallArgs& args) {
    SwornHallController::get().reqBreakMaxLv();
    _leaders->open();
    const bool hasSeat = args.page == PeachSworn && args.seat.leaderId && args.seat.heroId;
    // Has to come before the tabs are shown, since the garden's refresh uses the seat up. Without
    // a full seat an empty one is passed, which also clears a seat left over from an earlier
    // opening.
    _gardenPage->begin(hasSeat ? args.seat : PeachSeat());
    // The level page is closed until the hall has broken through; a request for it opens the seats
    // instead.
    const bool isClosedPage = args.page == BreakLv && !hall().hasBrokenThrough();
    // Lets the first page through mayTurnTo unchecked, so opening the garden directly shows no
    // hint even if leaders are missing. It is cleared right after, and later presses are checked.
    _isOpening = true;
    _tabs->show({.start = tabOf(isClosedPage ? Sowrn : args.page),
                 .accepts = whileAlive([this](int tab) { return mayTurnTo(SwornHallPage{tab + 1}); }),
                 .onChosen = whileAlive([this](int tab) { chooseType(SwornHallPage{tab + 1}); })});
    _isOpening = false;
    checkGuide();
}

void SwornHallView::deactive() {
    // A level-up still playing is cut short, and its request goes out now instead of being lost
    // with the effect.
    _leaders->stopLevelUp();
    sendLevelUp();
}

bool SwornHallView::mayTurnTo(SwornHallPage page) const {
    if (_isOpening || page == Sowrn) return true;
    // Missing leaders bar both other pages and are tested first. A press on the level tab with
    // leaders missing therefore names them, not the missing breakthrough.
    if (!hall().isComplete()) {
        TipsController::get().showTips(kNeedsLeaders);
        return false;
    }
    if (page == BreakLv && !hall().hasBrokenThrough()) {
        TipsController::get().showTips(kNeedsBreak);
        return false;
    }
    return true;
}

void SwornHallView::chooseType(SwornHallPage page) {
    // Set before the redraws, because refreshLevel reads it to keep the red dot off the page being
    // shown.
    _curType = page;
    const bool isGarden = page == PeachSworn;
    setPanelBg(isGarden ? kGardenPicture : kHallPicture);
    find("wt_hall")->setVisible(!isGarden);
    _gardenPage->getRoot()->setVisible(isGarden);
    _seatsPage->getRoot()->setVisible(page == Sowrn);
    _levelPage->getRoot()->setVisible(page == BreakLv);
    find("wt_hall")->restack();
    if (isGarden)
        _gardenPage->refresh();
    else
        _leaders->refresh();
    if (page == Sowrn) _seatsPage->refresh();
    refreshLevel();
}

void SwornHallView::refreshLevel() {
    _levelPage->refresh();
    _tabs->getTab(tabOf(BreakLv))->setGray(!hall().hasBrokenThrough());
    // The dot calls the player to the level page, so it needs a next level that can be paid, a
    // hall that has broken through, and another page in front.
    _tabs->setRedDot(tabOf(BreakLv), _levelPage->canPayNext() && _curType != BreakLv && hall().hasBrokenThrough());
}

void SwornHallView::openRules() const {
    const auto rules = _curType == Sowrn ? kSeatRules : _curType == PeachSworn ? kGardenRules : kLevelRules;
    TipsController::get().openRuleTipsView(lang(kRulesTitle), rules);
}

void SwornHallView::playLevelUp() {
    _isBreakEffect = true;
    _levelPage->setRising(true);
    _leaders->playLevelUp(whileAlive([this] { sendLevelUp(); }));
}

void SwornHallView::sendLevelUp() {
    _levelPage->setRising(false);
    // Both the end of the effect and deactive lead here. The first to arrive clears the flag and
    // sends; the other finds it false. Closing a hall with no level-up under way sends nothing.
    if (std::exchange(_isBreakEffect, false)) SwornHallController::get().reqBreakSwornLv();
}

void SwornHallView::checkGuide() {
    if (guides().isGuiding(GuideId::SwornHallGuide)) {
        // The first guide ends here either way. Before the breakthrough nothing follows it; after
        // it, the second guide is set to its page step, which the test below picks up.
        guides().getModel().skipGuide();
        if (!hall().hasBrokenThrough()) return guides().closeGuide();
        guides().getModel().updateData(GuideId::SowrnBreakGuide, kPageStep);
    }
    if (guides().isAtStep(GuideId::SowrnBreakGuide, kPageStep)) pointAtLevelPage();
    // A separate test, since a guide may already stand at the button when the hall opens.
    if (guides().isAtStep(GuideId::SowrnBreakGuide, kButtonStep)) pointAtLevelButton();
}

void SwornHallView::pointAtLevelPage() {
    guides().pointAt(_tabs->getTab(tabOf(BreakLv)), whileAlive([this] {
                         // The step moves on before checkGuide runs again; otherwise the guide
                         // would point at the same tab once more.
                         guides().updateStepIndex();
                         _tabs->choose(tabOf(BreakLv));
                         checkGuide();
                     }));
}

void SwornHallView::pointAtLevelButton() {
    const Ref<Button>& button = _levelPage->getLevelButton();
    // The button wears the guide's wording until it is pressed, and then gets its usual text back.
    button->setText(lang(kGuidedLevelUp));
    guides().pointAt(button, whileAlive([this, button] {
                         guides().updateStepIndex();
                         guides().checkNextGuide();
                         button->setText(lang(kLevelUp));
                         playLevelUp();
                         guides().closeGuide();
                     }));
}
