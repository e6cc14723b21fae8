/*
 * Runs the hall of a tournament: a chosen tab opens its page, closes the one before and settles
 * the title, the red dot and the flying comments. Taps and the event that changes the tab both go
 * through the tab strip, which reports back to choosePage. The comments are a window of their own,
 * so they are hidden and shown apart from the pages and must be closed along with the hall. The
 * tournament, the pages and the rules for title and comments are virtual, so another tournament
 * can have its own.
 */
#include "package/champion/view/ChampionMatchView.h"

#include "core/CoreEvents.h"
#include "core/mvc/ViewKit.h"
#include "package/champion/ChampionController.h"
#include "package/champion/model/ChampionModel.h"
#include "package/champion/view/TournamentMatch.h"
#include "package/shop/ShopController.h"

using namespace ChampionDefine;

namespace {

constexpr AudioId kTurnPage{2009};

// HallTab counts from 1 and the strip from 0, so the value 2 is tab 1. openPage adds the one
// again.
constexpr int indexOf(HallTab tab) {
    return static_cast<int>(tab) - 1;
}

UIName pageOf(HallTab tab) {
    switch (tab) {
        case HallTab::Guess: return UI::ChampionGuessView;
        case HallTab::Top32: return UI::ChampionTop32View;
        case HallTab::Rank: return UI::ChampionRankView;
        // A tab without a case of its own leads to the player's own match.
        default: return UI::ChampionMyMatchView;
    }
}

}  // namespace

const Tournament& ChampionMatchView::getTournament() const {
    return ChampionController::get().getModel();
}

Ref<BaseView> ChampionMatchView::openPage(int tab) {
    return Game().UI.openUI(pageOf(HallTab{tab + 1}), refOf(*this));
}

bool ChampionMatchView::hasBarrage(int tab) const {
    return tab != indexOf(HallTab::Rank);
}

bool ChampionMatchView::hasTitle(int tab) const {
    return tab != indexOf(HallTab::Rank);
}

void ChampionMatchView::bindAllEvents() {
    onClick("btn_tip", [] { ChampionController::get().openRules(); });
    onClick("btn_award", [] { ChampionController::get().openChampionRankAwardView(); });
    onClick("btn_shop", [this] {
        ShopController::get().openShopView(SHOP_TYPE::Score_Shop_Champion);
        // The comments would otherwise fly over the shop. onUIClose brings them back.
        showBarrage(false);
    });
}

void ChampionMatchView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::Champion_Update_Info, [this](const ChampionInfoChange& change) {
        updateView();
        // The red dots are worked out again only for changes that carry this flag; the titles
        // follow each change.
        if (change.isInviteSign) updateRed();
    });
    addGlobalEventHandler(Event::Champion_Change_Tab, [this](HallTab tab) { chooseTab(indexOf(tab)); });
    addGlobalEventHandler(Event::UI_CLOSE, &ChampionMatchView::onUIClose);
}

void ChampionMatchView::active(const ChampionMatchArgs& args) {
    showTabs(indexOf(args.tabIndex));
}

void ChampionMatchView::showTabs(int start) {
    const auto choose = [this](int tab) { choosePage(tab); };
    // Each choice sounds, whoever makes it.
    _tabs->show({.start = start, .sound = AudioId(), .chosenSound = AudioId(), .onChosen = whileAlive(choose)});
    // The stage title holds a clock, so the texts are refreshed by a timer and not just by events.
    setTimer(1, &ChampionMatchView::updateView);
}

void ChampionMatchView::deactive() {
    // The comments are not part of this view's own widgets, so they would stay on the screen
    // without this.
    Game().UI.closeUI(getBarrage());
}

void ChampionMatchView::choosePage(int tab) {
    Game().Audio.play(kTurnPage);
    // The former page is fetched before _page is overwritten, and it is closed only once the new
    // one is open. The weak reference gives null if the page has gone meanwhile.
    const Ref<BaseView> former = _page.lock(), page = openPage(tab);
    _page = page;
    // Two tabs may share a page.
    if (former && former != page && former->isShow()) former->close();
    updateView();
    // Opening a tab counts as having seen its news.
    _tabs->setRedDot(tab, false);
    // The window is opened at the first tab that wants comments. A tab without them only hides it,
    // so coming back needs no second opening.
    if (hasBarrage(tab) && !Game().UI.getIsOpenUI(getBarrage())) Game().UI.openUI(getBarrage());
    showBarrage(hasBarrage(tab));
}

void ChampionMatchView::updateView() const {
    const Ref<Widget> title = find("wt_title");
    // Before a tab is chosen, the first one decides whether the title shows.
    title->setVisible(hasTitle(_tabs->getChosen().value_or(0)));
    title->find<Label>("lab_title")->setText(getTournament().getMatchTitle());
    title->find<Label>("lab_time")->setText(getTournament().getStageTitle());
}

bool ChampionMatchView::isChosen(HallTab tab) const {
    // While nothing is chosen this is false for each tab, because an empty optional equals no
    // index.
    return _tabs->getChosen() == indexOf(tab);
}

void ChampionMatchView::updateRed() const {
    const Tournament& tournament = getTournament();
    // The page in view gets no dot, since the player is looking at it already.
    const auto show = [this](HallTab tab, bool hasNews) { _tabs->setRedDot(indexOf(tab), hasNews && !isChosen(tab)); };
    show(HallTab::Guess, tournament.getStage() == Champion_Battle_Stage::GUESS);
    // The top 32 are news only while the first knockout round is being prepared; in later rounds
    // the dot stays off.
    show(HallTab::Top32,
         tournament.getRound() == kFirstKnockoutRound && tournament.getStage() == Champion_Battle_Stage::READY);
}

void ChampionMatchView::onUIClose() {
    // The event comes for other windows too, so the shop must really be closed and the current tab
    // must be one with comments.
    if (!isShopOpen() && hasBarrage(_tabs->getChosen().value_or(0))) showBarrage(true);
}

void ChampionMatchView::showBarrage(bool isShown) const {
    if (const Ref<BaseView> barrage = Game().UI.getOpenUI(getBarrage())) barrage->getRoot()->setVisible(isShown);
}
