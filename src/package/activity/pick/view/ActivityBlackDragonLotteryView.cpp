/*
 * Runs a lottery played on boards of 35 cards: it shows what a board holds, lets the player pick a
 * grand prize, shuffles, and then turns cards with one request per card. Answers arrive as events
 * and are copied into _info, _cards and _grandPrizes, from which the widgets are filled, while
 * CardBoard tracks the turning cards and reports back through onSettled. An SC_BD_HERO_INFO that
 * comes while cards turn or fly is stored and flagged in _hasNewBoard, and its cards are laid out
 * later. Prizes gather in _won until the board settles or the page is left.
 */
#include "package/activity/pick/view/ActivityBlackDragonLotteryView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/activity/pick/ActivityPickController.h"
#include "package/activity/pick/ActivityPickEvents.h"
#include "package/activity/pick/model/ActivityPickModel.h"
#include "package/activity/pick/model/BlackDragonVariant.h"
#include "package/activity/pick/view/CardBoard.h"
#include "package/common/HeldItem.h"
#include "package/fashion/FashionController.h"
#include "package/fashion/FashionScreens.h"
#include "package/props/PropsController.h"
#include "package/props/view/PropItem.h"
#include "package/tips/TipsController.h"
#include "package/tips/TipsScreens.h"
#include "platform/engine/Action.h"

namespace {

constexpr TextId kBoard{603161}, kLastBoardName{1089008}, kAskForNextBoard{603170}, kAllWon{603174};
constexpr int kLastBoard = 9999;
constexpr int kCards = 35, kMiddle = 18;
constexpr int kTurned = 1, kWon = 2;

// The steps are chained by delays, not by the end of an action, so a change here shifts the whole
// chain. A first choice takes kPause + 2 * kHalfTurn + kPause + 2 * kFlight = 0.7 + 0.4 + 0.7 +
// 1.0 = 2.8 until onDealt; a change of board takes 0.7 + 0.7 + 1.0 = 2.4.
constexpr double kHalfTurn = 0.2, kPause = 0.7, kFlight = 0.5;
constexpr double kIconScale = 0.68;

std::string specialPicture(std::string_view name) {
    return fmt::format("icons/activity_special/{}.png", name);
}

}  // namespace

HallLook ActivityBlackDragonLotteryView::getLook() const {
    return {.background = PathUtil::getPngPath(blackDragonVariant(getActivityId()).background), .hasBanner = false};
}

// SC_BD_HERO_INFO does not carry the list of grand prizes, so it is asked for on its own;
// showFinished needs it to tell whether one is still to be won.
void ActivityBlackDragonLotteryView::requestData() {
    ActivityPickController::get().reqBdHeroUltimateInfo(getActivityId());
    ActivityPage::requestData();
}

void ActivityBlackDragonLotteryView::setUp() {
    _board = CardBoard::create(*this, {},
                               {.halfTime = kHalfTurn,
                                .onTap = whileAlive([this](int card) { draw(card); }),
                                .onSettled = whileAlive([this] { onSettled(); }),
                                .onUnanswered = whileAlive([this] { requestData(); })});
    const Ref<Widget> grid = find("wt_board");
    const std::string back = specialPicture(blackDragonVariant(getActivityId()).cardBack);
    for (int number = 1; number <= kCards; ++number) {
        _board->addCard(grid);
        _board->getCard(number)->find("wt_back")->setPicture(back);
    }
    grid->restack();
    // gatherAndDeal flies the cards back to these places, so they are read only after restack has
    // arranged the grid.
    for (int number = 1; number <= kCards; ++number) _places.push_back(_board->getCard(number)->getPosition());
    for (const char* button : {"btn_choose", "btn_next"}) needsData(find(button));
}

void ActivityBlackDragonLotteryView::bindAllEvents() {
    onClick("btn_choose", &ActivityBlackDragonLotteryView::openChooser);
    onClick("btn_next", &ActivityBlackDragonLotteryView::askForNextBoard);
    onClick("btn_skin", [this] {
        FashionController::get().openFashionTipsView({.tid = blackDragonVariant(getActivityId()).skinTid});
    });
    onClick("btn_help", [this] { Game().UI.openUI(UI::ActivityBlackDragonLotteryDetailView, {getActivityId()}); });
}

void ActivityBlackDragonLotteryView::addAllGlobalEventHandler() {
    hear(Event::EventBdHeroInfo, &ActivityBlackDragonLotteryView::onInfo);
    hear(Event::EventBdHeroChoose, &ActivityBlackDragonLotteryView::onChosen);
    hear(Event::EventBdHeroDraw, &ActivityBlackDragonLotteryView::onDrawn);
    addGlobalEventHandler(Event::EventBdHeroUltimateInfo, [this](const SC_BD_HERO_ULTIMATE_INFO& info) {
        if (info.activityId != getActivityId()) return;
        _grandPrizes = info.awardList;
        showFinished();
    });
}

// Prizes are put into _won as soon as the answer comes, before their card has turned. Showing them
// here keeps those of an interrupted turn from going unannounced.
void ActivityBlackDragonLotteryView::deactive() {
    _board->drop();
    showWon();
    Game().UI.closeUI(UI::ActivityBlackDragonLotteryChooseAwardsView);
    Game().UI.closeUI(UI::ActivityBlackDragonLotteryDetailView);
    Game().UI.closeUI(UI::TipsMessageLowHierarchyView);
}

bool ActivityBlackDragonLotteryView::isLastBoard() const {
    return _info.round == kLastBoard;
}

void ActivityBlackDragonLotteryView::onInfo(const SC_BD_HERO_INFO& info) {
    // The previous data is kept because changeBoard needs the prize list of the board that has
    // just ended.
    const SC_BD_HERO_INFO last = std::exchange(_info, info);
    _nextBoard.end();
    _held = createHeldItem(find("wt_held"), info.costTid);
    find<Label>("lab_round")->setText(isLastBoard() ? lang(kLastBoardName) : lang(kBoard, info.round));
    // Laying out now would pull the cards away under a running animation. The data is already in
    // _info, so the flag is enough for onSettled or onDealt to catch up.
    if (_isDealing || _board->isUnderWay()) {
        _hasNewBoard = true;
        return;
    }
    showGrandPrize();
    // An activityId of 0 means that no data had come before, so the first answer is laid out at
    // once and not dealt as a change from round 0.
    if (last.activityId != 0 && last.round != info.round)
        changeBoard(last);
    else
        layOut();
}

void ActivityBlackDragonLotteryView::showGrandPrize() {
    const Ref<Widget> slot = find("wt_grand");
    const bool isChosen = _info.chooseId != 0;
    if (isChosen && _info.chooseTid)
        PropItem::createItem(slot, ItemCount{_info.chooseTid, _info.chooseNum}, {.isShowTips = false});
    else
        PropItem::clear(slot);
    find("img_plus")->setVisible(!isChosen);
    find("img_won")->setVisible(_info.isDraw);
    find("btn_next")->setVisible(!_isAllWon && !isLastBoard() && _info.isDraw);
    UIUtil::setRedDocVisible(find("btn_choose"), !isChosen);
}

// Works by searching for a counterexample: a grand prize not yet won, or a card not yet turned.
// Before the first data both lists can be empty and would pass, hence the check of activityId. The
// grand prize is shown again because btn_next depends on _isAllWon.
void ActivityBlackDragonLotteryView::showFinished() {
    _isAllWon = !findIf(_grandPrizes, [](const BlackDragonGrandPrize& prize) { return prize.state != kWon; });
    const bool isAllTurned = !findIf(_cards, [](const BlackDragonCard& card) { return card.state != kTurned; });
    find("img_finished")->setVisible(_info.activityId != 0 && (_isAllWon || (isAllTurned && isLastBoard())));
    showGrandPrize();
}

void ActivityBlackDragonLotteryView::layOut() {
    _hasNewBoard = false;
    // Starting from blank cards matters, as a place that cardList does not mention must not keep
    // what lay there on the board before. Entries whose pos is outside 1 to 35 are skipped.
    _cards.assign(kCards, {});
    if (_info.chooseTid)
        for (const BlackDragonCard& card : _info.cardList)
            if (BlackDragonCard* place = tryAt(_cards, card.pos - 1)) *place = card;
    if (!_info.chooseTid) layPrizes();
    for (int number = 1; number <= kCards; ++number) {
        at(_cards, number - 1).pos = number;
        showCard(number);
        // Without a chosen grand prize the board is a preview and lies face up; afterwards only
        // the turned cards do.
        _board->lay(number, !_info.chooseTid || at(_cards, number - 1).state == kTurned);
    }
    showFinished();
}

/// In an order that stays the same as long as the client runs, with the place of the grand prize in the middle.
void ActivityBlackDragonLotteryView::layPrizes() {
    const std::vector<int>& order = ActivityPickController::get().getModel().getLotteryList();
    // Ends as the last place without a prize. If that is 7, the card from place 18 moves to 7 and
    // 18 becomes blank, so that the middle is free for the grand prize and no prize of the preview
    // is lost.
    int empty = kCards;
    for (int number = 1; number <= kCards; ++number) {
        at(_cards, number - 1) = atOr(_info.cardList, at(order, number - 1) - 1);
        if (!at(_cards, number - 1).tid) empty = number;
    }
    at(_cards, empty - 1) = at(_cards, kMiddle - 1);
    at(_cards, kMiddle - 1) = {};
}

void ActivityBlackDragonLotteryView::showCard(int number) {
    const BlackDragonCard& card = at(_cards, number - 1);
    const Ref<Widget>& widget = _board->getCard(number);
    const Ref<Widget> icon = widget->find("wt_icon");
    if (card.tid)
        PropItem::createItem(icon, ItemCount{card.tid, card.num}, {.isShowTips = false, .scale = kIconScale});
    else
        PropItem::clear(icon);
    widget->find("img_special")->setVisible(!_info.chooseTid && number == kMiddle);
}

// The first choice on a board starts the game: the preview is turned face down, the mark in the
// middle is removed while it cannot be seen, and the cards are gathered and dealt. A later choice
// only swaps the grand prize shown, since the cards are already shuffled.
void ActivityBlackDragonLotteryView::onChosen(const SC_BD_HERO_CHOOSE& choice) {
    const bool isFirst = _info.chooseId == 0;
    _info.chooseId = choice.chooseId;
    _info.chooseTid = choice.chooseTid;
    _info.chooseNum = choice.chooseNum;
    showGrandPrize();
    if (!isFirst || _isDealing) return;
    _asksForNextBoard = true;
    _isDealing = true;
    _board->hold(true);
    delayCallback(kPause, [this] {
        for (int number = 1; number <= kCards; ++number) _board->turn(number, false);
        delayCallback(2 * kHalfTurn, [this] {
            // The grand prize is no longer in the middle.
            showCard(kMiddle);
            gatherAndDeal(false);
        });
    });
}

// By now _info describes the new board, while _cards and the widgets still show the old one until
// layOut runs halfway through the deal. That is why the old prize list comes in as a parameter.
void ActivityBlackDragonLotteryView::changeBoard(const SC_BD_HERO_INFO& last) {
    ItemCounts left = last.itemList;
    _asksForNextBoard = true;
    _isDealing = true;
    _board->hold(true);
    // Takes one entry off the list for each prize lying face up. With two equal prizes of which
    // one was drawn, the other stays in the list and is still revealed.
    for (int number = 1; number <= kCards; ++number)
        if (const BlackDragonCard& card = at(_cards, number - 1); _board->isFaceUp(number) && card.tid)
            eraseFirstIf(left, [&](const ItemCount& good) { return good == ItemCount{card.tid, card.num}; });
    // What remains is handed to the face-down cards in order of their numbers. With 8 prizes left
    // and 20 cards covered, the first 8 of these get one.
    auto next = left.begin();
    std::vector<int> covered;
    for (int number = 1; number <= kCards; ++number) {
        if (_board->isFaceUp(number)) continue;
        covered.push_back(number);
        if (next == left.end()) continue;
        PropItem::createItem(_board->getCard(number)->find("wt_icon"), *next++,
                             {.isShowTips = false, .scale = kIconScale});
    }
    // The list of covered cards is copied into the callback, as the local one is gone by the time
    // it runs.
    delayCallback(kPause, [this, covered] {
        for (const int number : covered) _board->turn(number, true);
        gatherAndDeal(true);
    });
}

/// All cards fly to the middle and back, each to its own place. What lies on a new board changes on the way.
void ActivityBlackDragonLotteryView::gatherAndDeal(bool isNewBoard) {
    delayCallback(kPause, [this, isNewBoard] {
        const Vec2 middle = at(_places, kMiddle - 1);
        for (int number = 1; number <= kCards; ++number)
            _board->getCard(number)->runAction(
                act::sequence(act::moveTo(kFlight, middle), act::moveTo(kFlight, at(_places, number - 1))));
        // The contents change after one flight, when the cards lie on top of each other in the
        // middle, so the swap is hidden.
        if (isNewBoard) delayCallback(kFlight, &ActivityBlackDragonLotteryView::layOut);
        delayCallback(2 * kFlight, &ActivityBlackDragonLotteryView::onDealt);
    });
}

void ActivityBlackDragonLotteryView::onDealt() {
    _isDealing = false;
    _board->hold(false);
    // layOut clears the flag halfway through a deal, so after a new board it is set here only by
    // data that came during the flight back.
    if (_hasNewBoard) layOut();
}

void ActivityBlackDragonLotteryView::draw(int card) {
    if (_info.chooseId == 0 || _isDealing || _nextBoard.isUnderWay()) return;
    const ItemCount cost{_info.costTid, _info.costNum};
    // Cards already asked for have to be paid as well. At a price of 3 with 2 cards asked for, the
    // player needs 3 * (2 + 1) = 9 to turn another.
    if (Holdings::count(cost.tid) < cost.num * (_board->countAsked() + 1)) return openSourcesOf(cost);
    ActivityPickController::get().reqBdHeroDraw(getActivityId(), card);
    _board->begin(card);
}

// Stores the answer first, even if the card is then refused, so that _cards and _info follow the
// server. Only a card that is turned and not yet face up adds to _won and is revealed, which keeps
// a repeated answer from paying out twice on screen.
void ActivityBlackDragonLotteryView::onDrawn(const SC_BD_HERO_DRAW& drawn) {
    BlackDragonCard* card = tryAt(_cards, drawn.pos - 1);
    if (!card) return;
    // The grand prize is marked as won locally, since the list is not asked for again after a
    // draw. Prizes already won are passed over, so of two equal ones the second can still be
    // marked.
    if (drawn.isDraw) {
        BlackDragonGrandPrize* grand = findIf(_grandPrizes, [&](const BlackDragonGrandPrize& prize) {
            return prize.tid == drawn.itemTid && prize.num == drawn.itemNum && prize.state != kWon;
        });
        if (grand) grand->state = kWon;
    }
    *card = {drawn.pos, drawn.state, drawn.itemId, drawn.itemTid, drawn.itemNum};
    _info.isDraw = drawn.isDraw;
    if (drawn.state != kTurned || _board->isFaceUp(drawn.pos)) return _board->refuse(drawn.pos);
    if (drawn.itemTid) _won.push_back({drawn.itemTid, drawn.itemNum});
    showCard(drawn.pos);
    _board->reveal(drawn.pos, whileAlive([this, number = drawn.pos] {
                       _board->turn(number, true, whileAlive([this, number] { _board->finish(number); }));
                   }));
}

// Whether something was won has to be noted before showWon empties the list, and showFinished must
// run before _isAllWon is tested.
void ActivityBlackDragonLotteryView::onSettled() {
    const bool hasTurned = !_won.empty();
    showFinished();
    if (hasTurned && _asksForNextBoard && !_isAllWon && _info.isDraw && !isLastBoard()) askForNextBoard();
    showWon();
    // During a deal this is left to onDealt, which looks at the same flag.
    if (_hasNewBoard && !_isDealing) layOut();
}

void ActivityBlackDragonLotteryView::showWon() {
    if (!_won.empty()) PropsController::get().openGetItemView(0, std::exchange(_won, {}));
}

void ActivityBlackDragonLotteryView::askForNextBoard() {
    TipsController::get().openCustomTipsMessageLowHierarchyView(
        lang(kAskForNextBoard), whileAlive([this] {
            // Checked when the player confirms and not when the message opens, because a card may
            // have been tapped in between. The mark stays set until onInfo ends it, and draw
            // refuses cards in the meantime.
            if (_board->isUnderWay() || _isDealing || !_nextBoard.begin(find("btn_next"))) return;
            ActivityPickController::get().reqBdHeroNextRound(getActivityId());
        }),
        {.cancelCallBack = whileAlive([this] { _asksForNextBoard = false; })});
}

void ActivityBlackDragonLotteryView::openChooser() {
    if (_isAllWon || (_info.isDraw && isLastBoard())) return TipsController::get().showTips(kAllWon);
    Game().UI.openUI(UI::ActivityBlackDragonLotteryChooseAwardsView, {getActivityId(), _info.isDraw});
}
