/*
 * Lets the player walk a figure over a map of grids, one request at a time. A tap goes through
 * goTo, which checks reach and cost, and then through step, which sends the request and sets the
 * _step mark. The answer is either a new info record or a boss record, and both handlers clear the
 * mark. onInfo also rebuilds the path and redraws the map, and everything else reads the stored
 * record and path.
 */
#include "package/activity/board/view/ActivityWiseCounselView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/activity/ActivityController.h"
#include "package/activity/board/ActivityBoardController.h"
#include "package/activity/board/ActivityBoardEvents.h"
#include "package/activity/board/ActivityBoardScreens.h"
#include "package/battle/BattleController.h"
#include "package/common/HeldItem.h"
#include "package/common/Recharge.h"
#include "package/props/PropsController.h"
#include "package/shop/ShopController.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kRestartsLeft{616369}, kPassed{616363};
/// Around the cost's number and name.
constexpr TextId kAskToOpen{616351};
constexpr TextId kAskToRestart{616354}, kAtStart{616361}, kNoRestartLeft{614511};
constexpr TextId kAtEnd{616393}, kNoWayToStart{616365}, kOutOfReach{616352}, kTooFew{609047};
constexpr TextId kNoneToBuy{615619}, kBought{612023};

ActivityBoardController& board() {
    return ActivityBoardController::get();
}

}  // namespace

HallLook ActivityWiseCounselView::getLook() const {
    return {.background = PathUtil::getPngPath("ActivityWiseCounselViewBG"), .hasBanner = false};
}

void ActivityWiseCounselView::setUp() {
    for (const char* button : {"btn_restart", "btnPrview", "btnTask"}) needsData(find(button));
    // Needed for onUpdate to be called, which passes the time on to the map.
    enableUpdate(true);
}

void ActivityWiseCounselView::bindAllEvents() {
    _map->setOnTap(whileAlive([this](int grid) { goTo(grid); }));
    onClick("btn_restart", &ActivityWiseCounselView::restart);
    onClick("btnPrview", [this] { board().reqYunyingPocketIdeaAwardPreview(getActivityId()); });
    onClick("btnTask", [this] {
        // The popup gets the tasks as they were in the latest record.
        Game().UI.openUI(UI::ActivityWiseCounselTaskView, {getActivityId(), _info.taskList});
    });
    bindHelp("btn_help");
    onClick("btn_Exit", &ActivityWiseCounselView::closeHall);
}

void ActivityWiseCounselView::addAllGlobalEventHandler() {
    hear(Event::EventPocketIdeaInfo, &ActivityWiseCounselView::onInfo);
    hear(Event::EventBossUnlockBack, &ActivityWiseCounselView::meetBoss);
    hear(Event::EventPocketIdeaAwardPreviewBack,
         [](const PocketIdeaPreview& preview) { Game().UI.openUI(UI::ActivityWiseCounselBoxPreviewView, preview); });
    hear(Event::EventWiseCounseBuy, &ActivityWiseCounselView::offerItems);
    hear(Event::EventWiseCounseBuyBack, [](const SC_YUNYING_POCKET_IDEA_BUY_BACK& answer) {
        // Any other result passes without a message here.
        if (answer.result == kSuccess) TipsController::get().showTips(kBought);
    });
}

void ActivityWiseCounselView::deactive() {
    _map->removeFigure();
    // A braced list needs elements of one type, so each name is wrapped.
    for (const UIName popup :
         {UIName(UI::ActivityWiseCounselObstacleEnemyView), UIName(UI::ActivityWiseCounselBoxPreviewView),
          UIName(UI::ActivityWiseCounselTaskView), UIName(UI::ActivityWiseCounselBuyView)})
        Game().UI.closeUI(popup);
}

// Also serves as the answer to a step onto a grid without a boss, which is why the mark is cleared
// first. The path is built before the map and the passed count, as both are taken from it.
void ActivityWiseCounselView::onInfo(const SC_YUNYING_POCKET_IDEA_INFO& info) {
    _step.end();
    _info = info;
    _path = WiseCounselPath(info);
    _map->show(_path);
    _map->bringTo(info.gridId);
    // A tap on the item leads to where more can be got.
    _held = createHeldItem(find("wt_held"), info.tid, whileAlive([this](const ItemCount&) { openSources(); }));
    find<Label>("labRefresh_time")->setText(lang(kRestartsLeft, info.refreshTime));
    find<Label>("labPassed")->setText(lang(kPassed, _path.getPassedCount()));
    UIUtil::setRedDocVisible(find("btnTask"), hasClaimable(info.taskList));

    // Back to a fight that the player has left, but not while he watches one.
    BattleController& battles = BattleController::get();
    if (!battles.getIsShowBattleData()) battles.tryReBattle(BATTLE_TYPE::WiseCounsel);
}

// The checks run in order of weight. An unreachable grid is refused, and one already passed is
// entered at once, with no cost check or question. For a new one the player must hold enough of
// the item, and then confirm.
void ActivityWiseCounselView::goTo(int grid) {
    if (!_path.isReachable(_info.gridId, grid)) return refuse(grid);
    if (_path.isPassed(grid)) return step(grid);
    if (!checkCost()) return;
    // A boss grid skips the question, because its answer leads to meetBoss, which opens a view or
    // starts the battle.
    if (_path.findGrid(grid)->is_boss) return step(grid);
    const std::string item = PropsController::createBaseItemVo({_info.tid})->getName();
    // The callback needs the page for step, so it is bound to the page's life.
    TipsController::get().openCustomTipsMessageLowHierarchyView(lang(kAskToOpen, _info.num, item),
                                                                whileAlive([this, grid] { step(grid); }));
}

// Standing on the last grid outweighs the rest: a tap on the start grid from there says that the
// end is reached, not that there is no way back.
void ActivityWiseCounselView::refuse(int grid) {
    const bool isAtEnd = _info.gridId == WiseCounselPath::kLastGrid;
    TipsController::get().showTips(isAtEnd ? kAtEnd : grid == WiseCounselPath::kStart ? kNoWayToStart : kOutOfReach);
}

// Only compares and spends nothing. With a cost of 5, holding 5 is enough, and holding 4 gives the
// message and opens the sources.
bool ActivityWiseCounselView::checkCost() const {
    if (Holdings::count(_info.tid) >= _info.num) return true;
    TipsController::get().showTips(kTooFew);
    openSources();
    return false;
}

void ActivityWiseCounselView::step(int grid) {
    const PocketIdeaGrid* row = _path.findGrid(grid);
    // The grid is looked up before the mark is set, so an unknown one does not leave a mark that
    // no answer would clear. While a step is waiting, begin fails and the tap is dropped.
    if (!row || !_step.begin()) return;
    // The two requests are answered differently: the boss one reaches meetBoss.
    row->is_boss ? board().reqYunyingPocketIdeaGridBossUnlock(getActivityId(), grid)
                 : board().reqYunyingPocketIdeaGridUnlock(getActivityId(), grid);
}

void ActivityWiseCounselView::meetBoss(const SC_GRID_BOSS_UNLOCK_BACK& boss) {
    _step.end();
    // The state comes from the path of the latest info record, not from the boss record.
    const WiseCounselState state = _path.getState(boss.posId);
    if (state != WiseCounselState::Beaten)
        return (void)Game().UI.openUI(UI::ActivityWiseCounselObstacleEnemyView, {getActivityId(), boss, state});
    // A boss beaten before needs no view; the battle is requested directly, as a sweep.
    BattleController::get().reqStartBattle(
        BATTLE_TYPE::WiseCounsel,
        {.id = getActivityId(), .target = toText(boss.posId), .skip = BATTLE_SKIP_TYPE::Sweep});
}

// Both refusals come before the question, so the player is not asked to confirm what cannot be
// done. On the first grid there is no way to undo, and this is said even if no restarts are left.
void ActivityWiseCounselView::restart() {
    if (_info.gridId == WiseCounselPath::kStart) return TipsController::get().showTips(kAtStart);
    if (_info.refreshTime <= 0) return TipsController::get().showTips(kNoRestartLeft);
    // The callback holds just the activity's id, so it does not depend on the page being open when
    // the player confirms.
    TipsController::get().openCustomTipsMessageLowHierarchyView(
        lang(kAskToRestart),
        detached([activityId = getActivityId()] { board().reqYunyingPocketIdeaGridReset(activityId); }));
}

void ActivityWiseCounselView::openSources() const {
    PropsController::get().openProItemSourceView({.tid = _info.tid, .leftNum = _info.buyTime});
}

// buyTime is how many can still be bought, and limits the offer. buyNum is the sum in diamonds,
// checked before the offer is made.
void ActivityWiseCounselView::offerItems() {
    if (_info.buyTime <= 0) return TipsController::get().showTips(kNoneToBuy);
    if (!checkDiamondsOrAsk(_info.buyNum)) return;
    ShopController::get().offerForDiamonds(
        _info.tid, _info.buyNum, _info.buyTime,
        detached([activityId = getActivityId()](int count) { board().reqYunyingPocketIdeaBuy(activityId, count); }));
}
