/*
 * Runs the two lucky fish pages on a shared base. A server message reaches showInfo, which stores
 * it in _info and shows either the offer of the pack or the tickets; buying and drawing then work
 * from that state. The derived pages supply their texts through getTraits and decide through
 * isDrawing and onAsked what a draw looks like. The plain page just writes down the tickets left,
 * while the weekly page runs a light to the prize and holds back new prizes until it is revealed.
 * A timer refreshes what depends on the server's clock.
 */
#include "package/activity/lottery/view/LuckyFishPages.h"

#include "core/config/Wording.h"
#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/activity/lottery/ActivityLotteryController.h"
#include "package/activity/lottery/ActivityLotteryEvents.h"
#include "package/activity/lottery/view/LuckyFishPopups.h"
#include "package/common/CommonTexts.h"
#include "package/common/DrawCourse.h"
#include "package/common/Figures.h"
#include "package/common/HelpButton.h"
#include "package/common/Holdings.h"
#include "package/common/KnownRows.h"
#include "package/common/RunningLight.h"
#include "package/props/PropsController.h"
#include "package/props/view/PropItem.h"
#include "package/tips/TipsController.h"
#include "package/tips/view/TipsItemView.h"
#include "package/vip/VIPController.h"

namespace {

constexpr TextId kPrice{25347}, kNoWinner{600802}, kSaleOver{25356}, kOver{48135};
/// Around the time that is left.
constexpr TextId kDrawFor{25352}, kOnSaleFor{25426};
constexpr TextId kLookInside{25523};
constexpr auto kShine = "E25121_QM";
constexpr double kShineScale = 1.2, kGiftScale = 0.85;
/// Holds the prizes of a draw.
constexpr int kPrizeChest = 38134;
constexpr double kPauseAtPrize = 0.5;

constexpr LuckyFishTraits kPlain{
    .background = "txt_cn_action_lucky_fish", .tickets{25350}, .draw{25351}, .noTickets{24001}, .help{25349}};
constexpr LuckyFishTraits kWeekly{.background = "txt_cn_action_lucky_fish_week",
                                  .tickets{25430},
                                  .draw{25431},
                                  .noTickets{25434},
                                  .help{25433},
                                  .recordTitle{25432}};

// Lifts the plain fish's message into the weekly shape, so that showInfo can serve both pages. The
// initialisers have to follow the order in which the struct declares its fields.
SC_YUNYING_WEEK_DIVINE_INFO withoutMarks(const SC_YUNYING_DIVINE_INFO& info) {
    return {.activityId = info.activityId,
            .isBuy = info.isBuy,
            .divineTid = info.divineTid,
            .finalOpenTime = info.finalOpenTime,
            .finalBuyTime = info.finalBuyTime,
            .luckPlayer = info.luckPlayer,
            .money = info.money,
            .directID = info.directID,
            .giftList = info.giftList,
            .divineList = mapped(info.divineList,
                                 [](const ItemCount& item) {
                                     // The prize's type is left at its default, as the plain
                                     // message gives just an item and a number.
                                     return WeekDivinePrize{item.tid, item.num};
                                 }),
            .finalList = info.finalList,
            .recordList = info.recordList};
}

}  // namespace

void LuckyFishPage::active() {
    setTimer(1, [this] { showTimes(); });
    // Shown at once too, so that the times don't wait for the timer. The call is virtual and
    // reaches the derived page's version.
    showTimes();
}

void LuckyFishPage::setUp() {
    const Ref<Widget> pond = find("img_fishBg");
    addSpineToNode(*pond, kShine, {.scale = kShineScale, .position = pond->getSize().center()});
    for (const char* name : {"btn_fish", "btn_help"}) find(name)->setVisible(true);
}

void LuckyFishPage::bindAllEvents() {
    onClick("btn_buy", &LuckyFishPage::buy);
    onClick("btn_divination", &LuckyFishPage::draw);
    onClick("btn_record", &LuckyFishPage::openRecords);
    bindHelpButton(find("btn_help"), getTraits().help);
}

HallLook LuckyFishPage::getLook() const {
    // Before the first message activityId is 0, and there is nothing yet to name a background by.
    // Later the name joins three parts: the plain fish with its pack bought in activity 12 takes
    // "txt_cn_action_lucky_fish_1_12".
    if (_info.activityId == 0) return {.hasBanner = false};
    return {.background = PathUtil::getPngPath(
                fmt::format("{}_{}_{}", getTraits().background, _info.isBuy ? 1 : 0, getActivityId())),
            .hasBanner = false};
}

void LuckyFishPage::showInfo(const SC_YUNYING_WEEK_DIVINE_INFO& info) {
    _info = info;
    // Newest first; records of the same time keep the order in which they came. openRecords hands
    // on this sorted copy.
    std::ranges::stable_sort(_info.recordList, std::greater(), &DrawRecord::time);
    // getLook picks the background from _info, so the new state has to be stored before this.
    refreshLook();
    find("wt_buy")->setVisible(info.isBuy);
    find("wt_noBuy")->setVisible(!info.isBuy);
    find<Label>("lab_winner")->setText(info.luckPlayer.empty() ? lang(kNoWinner) : info.luckPlayer);
    find("wt_winner")->restack();
    if (info.isBuy) {
        find<RichLabel>("rlab_tickets")
            ->setText(lang(getTraits().tickets, info.divineTid, Holdings::count(info.divineTid)));
        find<RichLabel>("rlab_draw")->setText(lang(getTraits().draw, info.divineTid));
        showBought();
    } else {
        showOffer();
    }
    // The button and the winner also depend on the dates that have just arrived, and would
    // otherwise stay stale until the next tick.
    showTimes();
}

void LuckyFishPage::showOffer() {
    find<Label>("lab_price")->setText(lang(kPrice, _info.money));
    find("wt_price")->restack();
    find<List>("pgv_gift")->setItems(knownItems(_info.giftList), [this](Widget& cell, const ItemCount& gift) {
        // The tap goes through the virtual openGift, which lets the weekly page treat its prize
        // chest differently. The gift is captured by value, because the reference need not last
        // until the tap.
        PropItem::createItem(refOf(cell), gift,
                             {.onTap = whileAlive([this, gift] { openGift(gift); }), .scale = kGiftScale});
    });
}

void LuckyFishPage::openGift(const ItemCount& gift) {
    PropItem::openTips(PropsController::createBaseItemVo(gift));
}

bool LuckyFishPage::isSaleOver() const {
    // The second of finalBuyTime itself already counts as over.
    return serverTime() >= _info.finalBuyTime;
}

void LuckyFishPage::showTimes() {
    if (_info.activityId == 0) return;
    // This is just the look of the button; buy() checks the time itself and answers a late tap
    // with a tip.
    find("btn_buy")->setGray(isSaleOver());
    find("wt_winner")->setVisible(serverTime() >= _info.finalOpenTime);
}

void LuckyFishPage::buy() {
    if (isDrawing()) return;
    if (isSaleOver()) return TipsController::get().showTips(kSaleOver);
    VIPController::get().sendPayByPayIDItemType(_info.directID, CHARGE_ITEM_TYPE::DIRECT_PAY);
}

// Tickets are counted at the moment of the tap, and with none left no request goes out. onAsked
// gets the count without the ticket now being spent, before the server has answered: 3 held gives
// 2.
void LuckyFishPage::draw() {
    if (isDrawing()) return;
    const Amount tickets = Holdings::count(_info.divineTid);
    if (tickets <= 0) return TipsController::get().showTips(getTraits().noTickets);
    ActivityLotteryController::get().reqYunyingDivine(getActivityId());
    onAsked(tickets - 1);
}

void LuckyFishPage::openRecords() const {
    const TextId title = getTraits().recordTitle;
    // An empty title makes the popup use its own, which is the case for the plain fish, whose
    // traits set no recordTitle.
    Game().UI.openUI(UI::ActivityLuckyFishRecordListView, {_info.recordList, title ? lang(title) : ""});
}

const LuckyFishTraits& ActivityLuckyFishView::getTraits() const {
    return kPlain;
}

void ActivityLuckyFishView::bindAllEvents() {
    // The base binds buying, drawing, the records and the help. An override that left out this
    // call would lose them.
    LuckyFishPage::bindAllEvents();
    onClick("btn_fish", [] { Game().UI.openUI(UI::ActivityLuckyFishBigAwardView); });
    onClick("btn_award", [this] {
        const auto listed = [](const WeekDivinePrize& prize) { return ListedPrize{{prize.tid, prize.num}}; };
        Game().UI.openUI(UI::ActivityNewYearsDayFlipCardAwardList, {mapped(_info.divineList, listed)});
    });
}

void ActivityLuckyFishView::addAllGlobalEventHandler() {
    hear(Event::EventDivineInfo, [this](const SC_YUNYING_DIVINE_INFO& info) { showInfo(withoutMarks(info)); });
}

/// From now on the line above says how many tickets there are.
void ActivityLuckyFishView::showBought() {
    find<Label>("lab_left")->setText("");
}

void ActivityLuckyFishView::showTimes() {
    LuckyFishPage::showTimes();
    if (getTimeLeft() > 0) find<Label>("lab_drawFor")->setText(lang(kDrawFor, TimeUtil::getRemainTime3(getTimeLeft())));
}

void ActivityLuckyFishView::onAsked(Amount ticketsLeft) {
    // Bridges the wait for the server: with 3 tickets held it reads "x2", until the next message
    // for a bought pack clears it through showBought.
    find<Label>("lab_left")->setText(worded("x{}", ticketsLeft));
}

void ActivityLuckyFishWeekView::active() {
    // This method hides the base's active rather than overriding it, so the timer starts only
    // through this explicit call. The light must already have been created by setUp.
    LuckyFishPage::active();
    _light->moveTo(1);
    _light->walk();
}

const LuckyFishTraits& ActivityLuckyFishWeekView::getTraits() const {
    return kWeekly;
}

TimeLeftLine ActivityLuckyFishWeekView::getTimeLeftLine() const {
    return {.ended = kOver};
}

// Creates the light and the draw's course, which isDrawing, the message handlers and deactive use
// without a null check. Both must therefore exist before any tap or message is handled. If a draw
// stays unanswered, the page asks for its state again.
void ActivityLuckyFishWeekView::setUp() {
    LuckyFishPage::setUp();
    _light = RunningLight::create(find("img_light"), _cells);
    _draw = DrawCourse::create(*this, {.onRevealed = whileAlive([this] { onRevealed(); }),
                                       .onUnanswered = whileAlive([this] { requestData(); })});
}

void ActivityLuckyFishWeekView::bindAllEvents() {
    LuckyFishPage::bindAllEvents();
    onClick("btn_fish", [this] { Game().UI.openUI(UI::ActivityLuckyFishWeekBigAwardView, {_info.showType}); });
    onClick("btn_award", &ActivityLuckyFishWeekView::openPrizes);
}

void ActivityLuckyFishWeekView::addAllGlobalEventHandler() {
    hear(Event::EventWeekDivineInfo, &ActivityLuckyFishWeekView::showInfo);
    hear(Event::EventLuckyWeekAltarAward, &ActivityLuckyFishWeekView::onWon);
}

void ActivityLuckyFishWeekView::deactive() {
    _light->stop();
    _draw->leave();
}

void ActivityLuckyFishWeekView::showBought() {
    // During a draw the cells keep the old prizes although _info may already hold new ones, so the
    // light runs over what the player saw when drawing. onRevealed fills the cells afterwards.
    if (!isDrawing()) showFishPrizes(_cells, _info.divineList);
}

void ActivityLuckyFishWeekView::showTimes() {
    LuckyFishPage::showTimes();
    // Once the activity has ended, the sale counts as over even if finalBuyTime still lies ahead.
    const Seconds left = getTimeLeft() > 0 ? _info.finalBuyTime - serverTime() : 0;
    // The base's early return doesn't end this method, so it needs its own check that a message
    // has come.
    if (_info.activityId != 0)
        find<Label>("lab_onSaleFor")
            ->setText(lang(kOnSaleFor, left > 0 ? TimeUtil::getRemainTime3(left) : lang(kOver)));
}

void ActivityLuckyFishWeekView::openGift(const ItemCount& gift) {
    if (gift.tid != kPrizeChest) return LuckyFishPage::openGift(gift);
    // The tips window has to be open before getOpenUI can fetch it to add the button. That button
    // opens the prize list first and then closes the tips.
    Game().UI.openUI(UI::TipsItemView, {gift.tid, {.itemVo = PropsController::createBaseItemVo(gift)}});
    Game().UI.getOpenUI(UI::TipsItemView)->setCustomBtn(1, lang(kLookInside), whileAlive([this] {
                                                            openPrizes();
                                                            Game().UI.closeUI(UI::TipsItemView);
                                                        }));
}

void ActivityLuckyFishWeekView::openPrizes() const {
    Game().UI.openUI(UI::ActivityLuckyFishWeekAwardList, _info.divineList);
}

bool ActivityLuckyFishWeekView::isDrawing() const {
    return _draw->isUnderWay();
}

void ActivityLuckyFishWeekView::onAsked(Amount) {
    // Until the course ends, isDrawing keeps buy() and draw() from starting anything else.
    _draw->begin();
}

void ActivityLuckyFishWeekView::onWon(const SC_YUNYING_WEEK_DIVINE_ITEM& won) {
    // Copied, because both callbacks may run after the message is gone. Showing the items is
    // detached from the page, while the run needs the page's light and is tied to its life. With
    // an empty list the prize is a default one.
    const ItemCounts items = won.list;
    _draw->reveal({.show = detached([items] { PropsController::get().openGetItemView(0, items); }),
                   .run = whileAlive([this, prize = atOr(items, 0)] { runTo(prize); })});
}

// The message names no cell, so the prize is looked up by item and number, and the first match
// wins. Cells count from 1: a prize at index 4 lies in cell 5. One that isn't listed sends the
// light to cell 1.
void ActivityLuckyFishWeekView::runTo(const ItemCount& prize) {
    const auto place = std::ranges::find_if(_info.divineList, [&](const WeekDivinePrize& other) {
        return other.tid == prize.tid && other.num == prize.num;
    });
    const int cell = place == _info.divineList.end() ? 1 : static_cast<int>(place - _info.divineList.begin()) + 1;
    // Read before the run moves the light: this is the cell it starts from, not the one it stops
    // at. onRevealed lets it walk on from here.
    _restingCell = _light->getCell();
    _light->run(lapRun(_restingCell, cell, {.cells = static_cast<int>(_cells.size())}),
                whileAlive([this] { _draw->finish(kPauseAtPrize); }));
}

void ActivityLuckyFishWeekView::onRevealed() {
    // Calls showFishPrizes directly and not showBought, so the cells are filled whatever isDrawing
    // says at this moment.
    showFishPrizes(_cells, _info.divineList);
    _light->walk({.from = _restingCell});
}
