/*
 * Lets the player turn cards with a limited number of draws, and renew the board for diamonds; a
 * second, smaller class adds the button that renews the tasks. _info holds the state of the board,
 * and a card without a tid in it counts as face down. A draw goes from draw to onDrawn, which
 * stores the card and its awards and starts the turn, and ends in onSettled, which shows the
 * awards and brings the board in line with _info. Data that comes while cards are turning changes
 * _info at once but the board only then.
 */
#include "package/activity/pick/view/ActivityNewYearsDayFlipCard.h"

#include "core/mvc/ViewKit.h"
#include "package/activity/ActivityController.h"
#include "package/activity/lottery/ActivityLotteryScreens.h"
#include "package/activity/pick/ActivityPickController.h"
#include "package/activity/pick/ActivityPickEvents.h"
#include "package/activity/pick/view/CardBoard.h"
#include "package/common/HelpButton.h"
#include "package/common/Holdings.h"
#include "package/common/Recharge.h"
#include "package/props/PropsController.h"
#include "package/tips/TipsController.h"
#include "platform/engine/Action.h"

namespace {

constexpr TextId kRefreshesLeft{25329}, kRefreshFor{604}, kDrawsLeft{25330}, kHelp{25331}, kNoneLeft{25332},
    kNothingToTurn{25335};
constexpr TextId kNoTaskToRefresh{603044}, kAskToRefreshTasks{603045}, kTasksRefreshed{603046};
/// It has a look of its own, and its tasks stay as they are.
constexpr int kSecondGame = 637;
/// A draw that pays more lights two cards.
constexpr std::size_t kAwardsWithoutLight = 2;
// light fades in and out for kLightTime each, so onDrawn waits 2 * 0.4 = 0.8 before it finishes
// the card.
constexpr double kLightTime = 0.4, kPauseBeforeTurnBack = 0.5;

}  // namespace

HallLook ActivityNewYearsDayFlipCard::getLook() const {
    return {.background = PathUtil::getPngPath(getActivityId() == kSecondGame ? "txt_cn_action_chineseChess637"
                                                                              : "txt_cn_action_chineseChess")};
}

void ActivityNewYearsDayFlipCard::setUp() {
    _board = CardBoard::create(*this, findNumbered("wt_card"),
                               {.onTap = whileAlive([this](int card) { draw(card); }),
                                .onSettled = whileAlive([this] { onSettled(); }),
                                .onUnanswered = whileAlive([this] { requestData(); })});
    for (const char* button : {"btn_refresh", "btn_award"}) needsData(find(button));
}

void ActivityNewYearsDayFlipCard::bindAllEvents() {
    onClick("btn_refresh", &ActivityNewYearsDayFlipCard::refresh);
    onClick("btn_award", [this] {
        Game().UI.openUI(UI::ActivityNewYearsDayFlipCardAwardList,
                         {mapped(_info.previewList, [](const PrizeCard& prize) {
                             return ListedPrize{{prize.tid, prize.num}, prize.id};
                         })});
    });
    onClick("btn_more", [this] { Game().UI.openUI(UI::ActivityNewYearsDayFlipCardTask, {getActivityId()}); });
    bindHelpButton(find("btn_help"), kHelp);
}

void ActivityNewYearsDayFlipCard::addAllGlobalEventHandler() {
    hear(Event::EventNewYearsDay, &ActivityNewYearsDayFlipCard::onInfo);
    hear(Event::EventNewYearsDayTwiceDraw, &ActivityNewYearsDayFlipCard::onDrawn);
    hear(Event::EventNewYearsDayRefresh, &ActivityNewYearsDayFlipCard::onRefreshed);
    // Changes only the number of draws, so the cards are left alone and this can be handled even
    // while some are turning.
    hear(Event::EventNewYearsDayTimesUpdate, [this](const SC_YUNYING_TWICE_TIMES_UPDATE& update) {
        _info.times = update.remainTimes;
        showCounts();
    });
    hearTasks();
}

void ActivityNewYearsDayFlipCard::active() {
    ActivityPickController::get().reqYunyingTwiceTask(getActivityId());
}

// Awards are collected when the answer comes, so those of a turn that is cut short here are still
// shown.
void ActivityNewYearsDayFlipCard::deactive() {
    _board->drop();
    showWon();
    Game().UI.closeUI(UI::ActivityNewYearsDayFlipCardAwardList);
    Game().UI.closeUI(UI::ActivityNewYearsDayFlipCardTask);
}

// The counts can change at any moment, but the cards wait if some are turning; onSettled then
// shows them from the same _info.
void ActivityNewYearsDayFlipCard::onInfo(const SC_YUNYING_TWICE& info) {
    _info = info;
    showCounts();
    if (!_board->isUnderWay()) showBoard();
}

void ActivityNewYearsDayFlipCard::showCounts() {
    find<Label>("lab_refreshes")->setText(lang(kRefreshesLeft, _info.refreshTimes));
    find<Label>("lab_price")->setText(lang(kRefreshFor, _info.refreshCost));
    find("wt_price")->restack();
    find<Label>("lab_draws")->setText(lang(kDrawsLeft, _info.times));
}

// Brings the widgets in line with _info: cards with a tid are laid face up without a turn, and
// those that are face up without one are turned back. Cards are numbered from 1 and the list from
// 0, and the shorter of the two sets the limit.
void ActivityNewYearsDayFlipCard::showBoard() {
    for (int number = 1; number <= std::min<int>(_board->getCount(), std::ssize(_info.cardList)); ++number) {
        const PrizeCard& card = _info.cardList[number - 1];
        if (!card.tid) continue;
        _board->getCard(number)->find("wt_face")->setPicture(PathUtil::getChineseChess(card.id));
        if (!_board->isFaceUp(number)) _board->lay(number, true);
    }
    _board->turnBack(getCovered());
}

// Finds the cards that lie face up although _info has nothing for them, which happens once the
// board is renewed. A card beyond the end of the list counts as well, because atOr then gives a
// card without a tid.
std::vector<int> ActivityNewYearsDayFlipCard::getCovered() const {
    std::vector<int> covered;
    for (int number = 1; number <= _board->getCount(); ++number)
        if (_board->isFaceUp(number) && !atOr(_info.cardList, number - 1).tid) covered.push_back(number);
    return covered;
}

void ActivityNewYearsDayFlipCard::draw(int card) {
    if (_refresh.isUnderWay() || _info.activityId == 0) return;
    // Cards still waiting count against the draws. With 3 draws left and 2 cards asked for, one
    // more may be tapped; with 3 asked for, the tap is turned down.
    if (_info.times <= _board->countAsked()) return TipsController::get().showTips(kNoneLeft);
    ActivityPickController::get().reqYunyingTwiceDraw(getActivityId(), card);
    _board->begin(card);
}

void ActivityNewYearsDayFlipCard::onDrawn(const SC_YUNYING_TWICE_DRAW& drawn) {
    _info.times = drawn.remainTimes;
    showCounts();
    // The position is used for both the widgets and the list, so it has to fit both. The number of
    // draws is taken over before this check, as it holds whatever the position is.
    if (drawn.pos < 1 || drawn.pos > std::min<int>(_board->getCount(), std::ssize(_info.cardList))) return;
    _info.cardList[drawn.pos - 1] = {drawn.cardID, drawn.cardTid, drawn.cardNum};
    // The picture is set while the card is still face down, so that it is there when the card
    // comes round.
    _board->getCard(drawn.pos)->find("wt_face")->setPicture(PathUtil::getChineseChess(drawn.cardID));
    appendAll(_won, drawn.awardList);
    // A card that wins holds the board until onSettled, which shows the awards and releases it.
    if (!drawn.awardList.empty()) _board->hold(true);
    _board->reveal(drawn.pos, whileAlive([this, drawn] {
                       _board->turn(drawn.pos, true, whileAlive([this, drawn] {
                                        // Three or more entries light the card and its partner.
                                        // Finishing is delayed by the length of the light, so the
                                        // awards do not cover it.
                                        if (drawn.awardList.size() <= kAwardsWithoutLight)
                                            return _board->finish(drawn.pos);
                                        light({drawn.pos, drawn.lastPos});
                                        _board->finish(drawn.pos, 2 * kLightTime);
                                    }));
                   }));
}

void ActivityNewYearsDayFlipCard::light(const std::vector<int>& cards) {
    constexpr double kOpaque = 255;
    for (const int card : cards) {
        // Skips a position that is not on the board, such as a lastPos of 0.
        if (card < 1 || card > _board->getCount()) continue;
        const Ref<Widget> light = _board->getCard(card)->find("img_light");
        light->setVisible(true);
        // Starts from transparent, otherwise the first fade would have nothing to do.
        light->setOpacity(0);
        light->runAction(act::sequence(act::fadeTo(kLightTime, kOpaque), act::fadeTo(kLightTime, 0), act::hide()));
    }
}

// Runs when the cards have come to rest. If no card is left without a tid, the whole board has
// been turned and is emptied here without waiting for new data. Face-up cards that _info no longer
// knows then mean a new board, which also happens when a renewal or new data came during the turn.
void ActivityNewYearsDayFlipCard::onSettled() {
    showWon();
    if (!findBy(_info.cardList, &PrizeCard::tid, 0)) coverAll();
    const bool isNewBoard = !getCovered().empty();
    _board->hold(isNewBoard);
    if (!isNewBoard) return showBoard();
    // The board stays held for this pause, so that the player sees the last cards before they turn
    // back and cannot tap one in between.
    delayCallback(kPauseBeforeTurnBack, [this] {
        _board->hold(false);
        showBoard();
    });
}

void ActivityNewYearsDayFlipCard::showWon() {
    if (!_won.empty()) PropsController::get().openGetItemView(0, std::exchange(_won, {}));
}

// The cheap checks come first, and the request is marked as begun only after the diamonds have
// been checked. In the other order, a player who cannot pay would leave the mark set with no
// answer to end it.
void ActivityNewYearsDayFlipCard::refresh() {
    if (_board->isUnderWay()) return;
    if (_info.refreshTimes <= 0) return TipsController::get().showTips(kNoneLeft);
    // A renewal needs at least one face-up card, as there would be nothing to turn back.
    if (!findIf(_info.cardList, [](const PrizeCard& card) { return card.tid != 0; }))
        return TipsController::get().showTips(kNothingToTurn);
    if (!checkDiamondsOrAsk(_info.refreshCost) || !_refresh.begin(find("btn_refresh"))) return;
    ActivityPickController::get().reqYunyingTwiceRefresh(getActivityId());
}

// The answer has no cards, so the board is emptied here. If cards are still turning, onSettled
// finds them face up without a tid and turns them back.
void ActivityNewYearsDayFlipCard::onRefreshed(const SC_YUNYING_TWICE_REFRESH& answer) {
    _refresh.end();
    _info.refreshTimes = answer.refreshTimes;
    showCounts();
    coverAll();
    if (!_board->isUnderWay()) showBoard();
}

// Leaves the id alone, since only the tid decides whether a card counts as face down.
void ActivityNewYearsDayFlipCard::coverAll() {
    for (PrizeCard& card : _info.cardList) {
        card.tid = {};
        card.num = 0;
    }
}

void ActivityNewYearsDayFlipCardTask::bindAllEvents() {
    onClick("btn_refreshTask", &ActivityNewYearsDayFlipCardTask::refreshTasks);
}

void ActivityNewYearsDayFlipCardTask::addAllGlobalEventHandler() {
    hear(Event::InitActivityProgressList, [this](const SC_ACTIVITY_YUNYING_PROGRESS_INFO& tasks) {
        _refreshState = tasks.refresh_state;
        find("btn_refreshTask")->setGray(_refreshState == 1);
    });
    // The override replaces that of the base class, so without this call the handlers added there
    // would be missing.
    FlipCardTaskView::addAllGlobalEventHandler();
}

void ActivityNewYearsDayFlipCardTask::requestTasks() {
    find("btn_refreshTask")->setVisible(getActivityId() != kSecondGame);
    ActivityPickController::get().reqYunyingTwiceTask(getActivityId());
}

void ActivityNewYearsDayFlipCardTask::onTasks(const ActivityGoals& tasks) {
    // A single goal in the state NotGet is enough to let refreshTasks get past its first check.
    if (findBy(tasks, &ActivityProgressVo::state, ITEM_AWARD_STATE::NotGet)) _isAllDone = false;
}

void ActivityNewYearsDayFlipCardTask::refreshTasks() {
    if (_isAllDone) return TipsController::get().showTips(kNoTaskToRefresh);
    // Only a state of 0 lets the request through, whereas the button is grey just for 1.
    if (_refreshState != 0) return TipsController::get().showTips(kTasksRefreshed);
    // The id is copied and the view itself is not captured, so the answer to the question does not
    // depend on this window still being open.
    TipsController::get().openCustomTipsMessageView(lang(kAskToRefreshTasks), detached([activityId = getActivityId()] {
                                                        ActivityController::get().reqActivityTaskRefresh(activityId);
                                                    }));
}
