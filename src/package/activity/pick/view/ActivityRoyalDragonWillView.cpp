/*
 * Lets the player pay to uncover numbered pieces, and claim a last award once none is covered. A
 * tap turns the piece first and asks the server from the turn's callback. The answer is a whole
 * new record, which onInfo stores before it ends what was under way and lays the pieces anew. The
 * covered pieces, the button and the claim are all worked out from that record. The second view
 * lists tasks and sells more of the cost item; it opens with the current record and then hears the
 * same event.
 */
#include "package/activity/pick/view/ActivityRoyalDragonWillView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/activity/pick/ActivityPickController.h"
#include "package/activity/pick/ActivityPickEvents.h"
#include "package/activity/pick/view/CardBoard.h"
#include "package/common/CommonTexts.h"
#include "package/common/CostSlot.h"
#include "package/common/HelpButton.h"
#include "package/common/Recharge.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kUncoverAll{543085}, kHeld{543087}, kClaimGrand{543091}, kHelp{25529}, kClaimed{21512};
constexpr TextId kTasks{543088}, kPurchasesLeft{543089};
/// Around the item that pays, and the price.
constexpr TextId kBuyFor{543090};
constexpr double kHalfTurn = 0.2;

}  // namespace

HallLook ActivityRoyalDragonWillView::getLook() const {
    return {.background = PathUtil::getPngPath("txt_cn_action_lucky_fish_RoyalDragonWill"), .hasBanner = false};
}

void ActivityRoyalDragonWillView::setUp() {
    _board = CardBoard::create(*this, {},
                               {.halfTime = kHalfTurn,
                                .onTap = whileAlive([this](int piece) { uncover(piece); }),
                                .onSettled = whileAlive([this] { showPieces(); }),
                                .onUnanswered = whileAlive([this] { requestData(); })});
    for (const char* button : {"btn_all", "btn_more"}) needsData(find(button));
}

void ActivityRoyalDragonWillView::bindAllEvents() {
    onClick("btn_all", &ActivityRoyalDragonWillView::onButton);
    onClick("btn_more", [this] { Game().UI.openUI(UI::ActivityRoyalDragonWillTaskView, {_info}); });
    bindHelpButton(find("btn_help"), kHelp);
}

void ActivityRoyalDragonWillView::addAllGlobalEventHandler() {
    hear(Event::EventYunyingYlsj, &ActivityRoyalDragonWillView::onInfo);
    addGlobalEventHandler(Event::HOLDINGS_UPDATE, [this] {
        // An activityId of 0 means that no record has come yet, so there is no cost item to count.
        if (_info.activityId != 0) showButton();
    });
}

void ActivityRoyalDragonWillView::deactive() {
    _board->drop();
    // uncoverAll lifts its hold in a delayed callback. Leaving lifts it here too, so the board
    // does not depend on that callback.
    _board->hold(false);
    Game().UI.closeUI(UI::ActivityRoyalDragonWillTaskView);
}

/// The record is also the answer to whatever was asked.
void ActivityRoyalDragonWillView::onInfo(const SC_YUNYING_YLSJ& info) {
    _info = info;
    // A piece's number is also its place.
    std::erase_if(_info.cardList, [count = std::ssize(info.cardList)](const PrizeCard& piece) {
        return piece.id < 1 || piece.id > count;
    });
    // Goes by the unfiltered list: with ids 1, 2 and 9 the limit is 3, so piece 9 is dropped, yet
    // the board still gets three cards.
    addPieces(static_cast<int>(info.cardList.size()));
    _claim.end();
    // The marks are dealt with before showPieces, which skips a piece that is still under way and
    // skips them all while kAll is.
    _board->refuse(CardBoard::kAll);
    for (const PrizeCard& piece : _info.cardList)
        if (piece.tid) _board->refuse(piece.id);
    showPieces();
    showButton();
    find("img_hero")->setVisible(info.state == 1);
    UIUtil::setRedDocVisible(find("btn_more"), hasClaimable(info.list));
}

void ActivityRoyalDragonWillView::addPieces(int count) {
    // The board grows and never shrinks. Going from two cards to four adds 3 and 4, and each takes
    // its picture by the count reached after addCard.
    if (_board->getCount() >= count) return;
    const Ref<Widget> grid = find("wt_pieces");
    while (_board->getCount() < count) {
        _board->addCard(grid);
        const int piece = _board->getCount();
        _board->getCard(piece)->find("wt_face")->setPicture(
            PathUtil::getPngPath(fmt::format("RoyalDragonWillPuzzle/puzzle_{}", piece)));
    }
    grid->restack();
}

void ActivityRoyalDragonWillView::showButton() {
    const Amount held = Holdings::count(_info.costTid);
    // Holding 5 with 3 pieces covered offers 3; holding 2 offers 2.
    const Amount payable = std::min(held, static_cast<Amount>(getCovered().size()));
    find<RichLabel>("rlab_held")->setText(lang(kHeld, held));
    find<RichLabel>("rlab_all")->setText(isComplete() ? lang(kClaimGrand) : lang(kUncoverAll, _info.costTid, payable));
    setWidgetEnabled(find("btn_all"), !isComplete() || _info.state == 0);
    UIUtil::setRedDocVisible(find("btn_all"), isComplete() && _info.state == 0);
}

void ActivityRoyalDragonWillView::showPieces() {
    for (const PrizeCard& piece : _info.cardList)
        if (!_board->isUnderWay(piece.id) && !_board->isUnderWay(CardBoard::kAll))
            _board->lay(piece.id, piece.tid != 0);
}

std::vector<int> ActivityRoyalDragonWillView::getCovered() const {
    std::vector<int> covered;
    for (const PrizeCard& piece : _info.cardList)
        if (!piece.tid) covered.push_back(piece.id);
    std::ranges::sort(covered);
    return covered;
}

bool ActivityRoyalDragonWillView::isComplete() const {
    // A piece counts as covered here while both its tid and its num are 0. An empty list has no
    // such piece and so counts as complete.
    return !findIf(_info.cardList, [](const PrizeCard& piece) { return !piece.tid && piece.num == 0; });
}

int ActivityRoyalDragonWillView::checkHeld() const {
    // Pieces already asked for are taken off, as the holdings may not show their cost yet. With 3
    // held and 2 asked for, one more can be paid; with 2 and 2 the result is 0 and the sources
    // open.
    const int held = static_cast<int>(Holdings::count(_info.costTid)) - _board->countAsked();
    if (held <= 0) openSourcesOf({_info.costTid});
    return held;
}

void ActivityRoyalDragonWillView::uncover(int piece) {
    // checkHeld stands last because it can open the sources, which must not happen for a tap that
    // is ignored anyway.
    if (_info.activityId == 0 || _board->isUnderWay(CardBoard::kAll) || checkHeld() <= 0) return;
    _board->begin(piece);
    _board->turn(piece, true, whileAlive([this, piece] {
                     ActivityPickController::get().reqYunyingYlsjCardAward(getActivityId(), piece);
                 }));
}

void ActivityRoyalDragonWillView::onButton() {
    if (!isComplete()) return uncoverAll();
    if (_info.state != 0) return TipsController::get().showTips(kClaimed);
    if (_claim.begin(find("btn_all"))) ActivityPickController::get().reqYunyingYlsjLastAward(getActivityId());
}

void ActivityRoyalDragonWillView::uncoverAll() {
    if (_board->isUnderWay()) return;
    // Lowest numbers go first: with 2 held and 1, 4 and 6 covered, pieces 1 and 4 turn. The server
    // still gets a single request, for kAll.
    int held = checkHeld();
    if (held <= 0) return;
    _board->hold(true);
    _board->begin(CardBoard::kAll);
    for (const int piece : getCovered())
        if (held-- > 0) _board->turn(piece, true);
    // Two halves of 0.2 make 0.4 seconds, a whole turn, so the answer cannot lay the pieces in the
    // middle of it.
    delayCallback(2 * kHalfTurn, [this] {
        ActivityPickController::get().reqYunyingYlsjCardAward(getActivityId(), CardBoard::kAll);
        _board->hold(false);
    });
}

void ActivityRoyalDragonWillTaskView::active(const RoyalDragonTasksArgs& args) {
    find<Label>("lab_title")->setText(lang(kTasks));
    redraw(args.activityData);
}

void ActivityRoyalDragonWillTaskView::bindAllEvents() {
    onClick("btn_buy", &ActivityRoyalDragonWillTaskView::buy);
}

void ActivityRoyalDragonWillTaskView::addAllGlobalEventHandler() {
    hear(Event::EventYunyingYlsj, &ActivityRoyalDragonWillTaskView::redraw);
}

void ActivityRoyalDragonWillTaskView::redraw(const SC_YUNYING_YLSJ& info) {
    _info = info;
    _buying.end();
    showTasks({info.activityId, info.list});
    find<Label>("lab_purchases")->setText(fmt::format("{}: {}", lang(kPurchasesLeft), info.leftBuyTime));
    find<RichLabel>("rlab_buy")->setText(lang(kBuyFor, Holdings::kDiamondTid, info.price));
    setWidgetEnabled(find("btn_buy"), info.leftBuyTime != 0);
}

void ActivityRoyalDragonWillTaskView::buy() {
    // The diamonds are checked before the mark begins, so a player who lacks them leaves no
    // purchase pending. The next record ends the mark in redraw.
    if (!checkDiamondsOrAsk(_info.price) || !_buying.begin(find("btn_buy"))) return;
    ActivityPickController::get().reqYunyingYlsjBuy(getActivityId());
}
