/*
 * Opens and closes the head-up views in answer to global events. Game start opens them and lets
 * refreshShowHide settle the ones that depend on a battle; the battle events run that step again.
 * The views in kBars take a second path: fitBars closes those whose room the front screen needs
 * and remembers them in _barsAway, and showBar later reopens them or keeps them waiting.
 */
#include "package/mainUI/MainUIController.h"

#include "base/Ranges.h"
#include "core/CoreEvents.h"
#include "core/GameMode.h"
#include "package/battle/BattleController.h"
#include "package/battle/BattleEvents.h"
#include "package/battle/BattleScreens.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/funcopen/FuncOpenEvents.h"
#include "package/mainUI/MainUIEvents.h"
#include "package/mainUI/MainUIScreens.h"
#include "package/mainUI/model/MainUIModel.h"
#include "package/mainUI/view/MainUIBottomView.h"
#include "package/mainUI/view/MainUITopleftView.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kWatchTheDrama{43011};
constexpr UIName kBars[] = {UI::MainUITopleftView, UI::MainUIBottomView, UI::MainUIChatView};
constexpr double kBeforeReturn = 0.01;

bool isBattleShown() {
    return Game().UI.getIsOpenUI(UI::BattleScene);
}

// Recursive: a screen needs the room if it names the bar itself or if a shown child page does, at
// any depth. A hidden page is skipped with everything below it, so switching pages can change the
// answer while the screen stays open.
bool needsRoomOf(UIName bar, const BaseView& screen) {
    return contains(screen.getBarsInTheWay(), bar) ||
           std::ranges::any_of(screen.getChildrenList(),
                               [bar](const Ref<BaseView>& page) { return page->isShow() && needsRoomOf(bar, *page); });
}

bool isInTheWay(UIName bar) {
    const Ref<BaseView> front = Game().UI.getFrontScreen();
    return front && needsRoomOf(bar, *front);
}

}  // namespace

void MainUIController::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::GAME_START, &MainUIController::openViews);
    addGlobalEventHandler(Event::BATTLE_PLAYER_OPENED, &MainUIController::refreshShowHide);
    addGlobalEventHandler(Event::BATTLE_PLAYER_ENDED, &MainUIController::refreshShowHide);
    addGlobalEventHandler(Event::UI_FRONT, &MainUIController::fitBars);
    addGlobalEventHandler(Event::Update_Func_Info, &MainUIController::onFuncInfo);
    addGlobalEventHandler(Event::UPDATE_MAIN_CHAT_VIEW_VISIBLE,
                          [this](bool shown) { shown ? showChat() : hideChatView(); });
    addGlobalEventHandler(Event::MainUI_AddHelpTip, [this](int id) { getModel().addHelpTips(id); });
    addGlobalEventHandler(Event::MainUI_RemoveHelpTip, [this](int id) { getModel().removeHelpTips(id); });
}

void MainUIController::disconnect() {
    getModel().clearData();
}

// Emptying _barsAway also makes a return still pending from fitBars do nothing, since its loop
// runs over that set.
void MainUIController::backLogin() {
    BaseController::backLogin();
    _diamondHeroExpState = MainUIDefine::MAINUI_DIAMOND;
    _barsAway.clear();
}

void MainUIController::openViews() {
    // The opening battle may already be on when the player's data is complete.
    showTopleftView();
    showBottomView();
    showChat();
    showRunView();
    // The views that depend on a battle are opened only through this step, so entering in the
    // middle of a battle leaves them closed.
    refreshShowHide();
}

void MainUIController::refreshShowHide() {
    const bool inBattle = isBattleShown();
    inBattle ? hideBottomRight() : showBottomRight();
    inBattle ? hideTopRight() : showTopRight();
    inBattle ? hideHelpTipsView() : showHelpTipsView();
    inBattle ? hideMidLeftView() : showMidLeftView();
}

// Closing is immediate, coming back is delayed and tested again. If the front screen names the
// chat bar, the bar is closed and noted; 0.01 s later showBar still finds it in the way and leaves
// it noted. The next run with nothing in the way closes nothing, and its delayed showBar opens the
// chat again.
void MainUIController::fitBars() {
    for (const UIName bar : kBars) {
        // A bar that is not open is not noted either, so one that was hidden on purpose does not
        // come back by itself.
        if (!Game().UI.getIsOpenUI(bar) || !isInTheWay(bar)) continue;
        Game().UI.closeUI(bar);
        _barsAway.insert(bar);
    }
    // Whoever has closed a screen may be about to open another that needs the room too.
    if (_barsAway.empty()) return;
    Game().Timer.delayCallback(kBeforeReturn, whileAlive([this] {
                                   // The loop runs over a copy because showBar erases from
                                   // _barsAway, which would invalidate the iterator of the set
                                   // being walked.
                                   for (const UIName bar : std::set(_barsAway)) showBar(bar);
                               }));
}

// A request made while the room is taken is not lost: the bar joins _barsAway and waits for a
// later fitBars.
void MainUIController::showBar(UIName bar) {
    if (isInTheWay(bar)) return (void)_barsAway.insert(bar);
    _barsAway.erase(bar);
    Game().UI.openUI(bar);
}

// Taking the bar out of _barsAway makes the hiding last; otherwise the next fitBars would open it
// again.
void MainUIController::hideBar(UIName bar) {
    _barsAway.erase(bar);
    Game().UI.closeUI(bar);
}

// Skips a view that is already open, and leaves it closed in battle, where refreshShowHide opens
// it afterwards. showMidLeftView asks again whether the feature is open, so being in the update
// list is not enough.
void MainUIController::onFuncInfo(const FuncInfoUpdate& update) {
    const bool isMissing = !Game().UI.getIsOpenUI(UI::MainUIMidLeftView) && !isBattleShown();
    if (isMissing && contains(update.updateList, Func_ID_MainUIMidLeft)) showMidLeftView();
}

bool MainUIController::isInCity() const {
    const Ref<MainUIBottomView> bar = Game().UI.getOpenUI(UI::MainUIBottomView);
    return bar && bar->isShowCity();
}

// The state is stored even while the panel is closed, so getDiamondHeroExpState can still give it
// later.
void MainUIController::setDiamondHeroExpState(MainUIDefine::Currency state) {
    _diamondHeroExpState = state;
    if (const auto panel = Game().UI.getOpenUI(UI::MainUITopleftView)) panel->udpateDiamondState(state);
}

bool MainUIController::refuseDuringDrama() {
    const bool inDrama = BattleController::get().getIsBattleDrama();
    if (inDrama) TipsController::get().showTips(kWatchTheDrama);
    return inDrama;
}

void MainUIController::showTopleftView() {
    showBar(UI::MainUITopleftView);
}

void MainUIController::hideTopleftView() {
    hideBar(UI::MainUITopleftView);
}

void MainUIController::showBottomView() {
    showBar(UI::MainUIBottomView);
}

void MainUIController::hideBottomView() {
    hideBar(UI::MainUIBottomView);
}

void MainUIController::showBottomRight() {
    Game().UI.openUI(UI::MainUIBottomRightView);
}

void MainUIController::hideBottomRight() {
    Game().UI.closeUI(UI::MainUIBottomRightView);
}

void MainUIController::showTopRight() {
    Game().UI.openUI(UI::MainUITopRightView);
}

void MainUIController::hideTopRight() {
    Game().UI.closeUI(UI::MainUITopRightView);
}

void MainUIController::showHelpTipsView() {
    Game().UI.openUI(UI::MainUIHelpTipsView);
}

void MainUIController::hideHelpTipsView() {
    Game().UI.closeUI(UI::MainUIHelpTipsView);
}

void MainUIController::showMidLeftView() {
    if (FuncOpenController::get().isFuncOpen(Func_ID_MainUIMidLeft)) Game().UI.openUI(UI::MainUIMidLeftView);
}

void MainUIController::hideMidLeftView() {
    Game().UI.closeUI(UI::MainUIMidLeftView);
}

void MainUIController::showChat() {
    showBar(UI::MainUIChatView);
}

void MainUIController::hideChatView() {
    hideBar(UI::MainUIChatView);
}

void MainUIController::showRunView() {
    Game().UI.openUI(UI::MainUIRunningView);
}

void MainUIController::hideRunView() {
    Game().UI.closeUI(UI::MainUIRunningView);
}
