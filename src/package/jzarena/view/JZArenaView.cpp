/*
 * Runs the arena's main screen, which switches between two page parts by tab and keeps the red
 * dots current. bindAllEvents creates both parts and has to run before the event handlers, the
 * timer and the tab choice, which all use them. A chosen tab changes the background and the
 * visibility, then showPage fills the page. The honours page asks the server for its data whenever
 * it is shown and is redrawn when the answer comes.
 */
#include "package/jzarena/view/JZArenaView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/battle/BattleEvents.h"
#include "package/common/CommonTexts.h"
#include "package/formation/FormationController.h"
#include "package/jzarena/JZArenaController.h"
#include "package/jzarena/JZArenaEvents.h"
#include "package/jzarena/JZArenaScreens.h"
#include "package/jzarena/model/JZArenaModel.h"
#include "package/jzarena/view/JZArenaChallengePage.h"
#include "package/jzarena/view/JZArenaHonourPage.h"
#include "package/tips/TipsController.h"
#include "platform/engine/Action.h"

namespace {

constexpr ParamId<RuleSections> kRules{421};
constexpr double kSlideSeconds = 0.24, kFadeSeconds = 0.2;

const JZArenaModel& arena() {
    return JZArenaController::get().getModel();
}

// Pages count from 0 and the pictures from 1, so page 0 gives "jz_arena_bg1".
std::string pictureOf(int page) {
    return PathUtil::getJpgPath(fmt::format("jz_arena_bg{}", page + 1));
}

}  // namespace

std::string JZArenaView::getPanelBg() const {
    // Must be the page that active starts on, or the first background would not match the tab.
    return pictureOf(kChallenges);
}

void JZArenaView::bindAllEvents() {
    _challenges = makePart<JZArenaChallengePage>(find("wt_challenges"));
    _challenges->setOnClosed(whileAlive([this] { close(); }));
    _honours = makePart<JZArenaHonourPage>(find("wt_honours"));
    onClick("btn_help", [] { TipsController::get().openRuleTipsView(lang(CommonText::kRules), kRules); });
    onClick("btn_rank", [] { Game().UI.openUI(UI::JZArenaRankView); });
    onClick("btn_rankAward", [] { Game().UI.openUI(UI::JZArenaRankAwardView); });
    onClick("btn_record", [] { Game().UI.openUI(UI::JZArenaRecordView); });
    onClick("btn_formation", [] { FormationController::get().openJZArenaDefFormationView(); });
    onClick("btn_upAward", [] { Game().UI.openUI(UI::JZArenaDanAwardView); });
}

void JZArenaView::addAllGlobalEventHandler() {
    // Goes through showPage, so with the honours tab chosen it also sends the honour request and
    // plays the slide again.
    addGlobalEventHandler(Event::JZArena_UpdateInfo, [this] {
        showPage();
        refreshRedDots();
    });
    addGlobalEventHandler(Event::JZArena_Update_VsList, [this] { _challenges->showOpponents(); });
    addGlobalEventHandler(Event::JZArena_Update_BoxInfo, [this] { _challenges->showBoxes(); });
    addGlobalEventHandler(Event::JZArena_UpdateCDTime, [this] { _challenges->showTimes(); });
    // Draws with showHonours rather than showPage, because showPage sends the request that this
    // event answers, and the two would keep triggering each other.
    addGlobalEventHandler(Event::JZArena_Update_HonourInfo, [this] {
        _honours->showHonours();
        refreshRedDots();
    });
    addGlobalEventHandlers(&JZArenaView::refreshRedDots, Event::BE_CHALLENGE, Event::JZArena_UpdateRed);
}

void JZArenaView::active() {
    openUIEffectAction(find("wt_main"), LEFT_TO_RIGHT);
    _challenges->open();
    _tabs->show({.start = kChallenges, .onChosen = whileAlive([this](int page) { choosePage(page); })});
    refreshRedDots();
    setTimer(1, [this] { _challenges->showTimes(); });
}

void JZArenaView::deactive() {
    // Ends a slide that is still running when the screen goes.
    _honours->getRoot()->stopAllActions();
}

void JZArenaView::choosePage(int page) {
    setPanelBg(pictureOf(page));
    _challenges->getRoot()->setVisible(page == kChallenges);
    _honours->getRoot()->setVisible(page == kHonours);
    showPage();
}

void JZArenaView::showPage() {
    // Also true while no tab is chosen, so the challenges are the fallback.
    if (_tabs->getChosen() != kHonours) return _challenges->show();
    JZArenaController::get().reqJZArenaHonourInfo();
    _honours->show();
    slideInHonours();
}

void JZArenaView::slideInHonours() {
    const Ref<Widget>& page = _honours->getRoot();
    // An earlier slide has to stop before the start values are set, or it would go on changing the
    // position and alpha of the same page.
    page->stopAllActions();
    page->setAlpha(0);
    // The page enters from the left: one 600 wide starts at x = -300 and comes to rest at 300.
    page->setPositionX(-page->getWidth() / 2);
    // Both actions run at once, and the fade ends 0.04 seconds before the movement does.
    page->runAction(act::spawn(act::moveTo(kSlideSeconds, {page->getWidth() / 2, page->getPositionY()}),
                               act::fadeIn(kFadeSeconds)));
}

// Sets all three dots from the model on each call, so a caller need not know which of them
// changed.
void JZArenaView::refreshRedDots() {
    UIUtil::setRedDocVisible(find("btn_record"), arena().getIsBeChallenge());
    UIUtil::setRedDocVisible(find("btn_upAward"), arena().getDanAwardCanReceive());
    _tabs->setRedDot(kHonours, arena().getIsHaveLike());
}
