/*
 * Runs the altar page from the last info packet, which is kept in _info and read by the buttons,
 * the cost checks and the light. A click to draw checks that no draw is under way, that time is
 * left and that the player can pay, then sends the request and begins the DrawCourse. The answer
 * reaches onWon, which hands the course a popup and a run of the light; the end of the run calls
 * finish, and the revealed callback paints the prizes again. Info that comes during a draw is
 * stored at once, but its prizes wait for that callback.
 */
#include "package/activity/lottery/view/ActivityBlessingAltarView.h"

#include "core/mvc/ViewKit.h"
#include "package/activity/lottery/ActivityLotteryController.h"
#include "package/activity/lottery/ActivityLotteryEvents.h"
#include "package/activity/lottery/ActivityLotteryScreens.h"
#include "package/battle/BattleController.h"
#include "package/common/CommonTexts.h"
#include "package/common/CostLine.h"
#include "package/common/DrawCourse.h"
#include "package/common/Figures.h"
#include "package/common/HeldItem.h"
#include "package/common/HelpButton.h"
#include "package/common/Recharge.h"
#include "package/common/RunningLight.h"
#include "package/hero/HeroController.h"
#include "package/hero/detail/HeroDetailScreens.h"
#include "package/props/PropsController.h"
#include "package/props/PropsTables.h"
#include "package/props/view/PropItem.h"
#include "package/shop/ShopScreens.h"
#include "package/tips/TipsController.h"
#include "platform/qx/ProgressBar.h"

namespace {

constexpr TextId kRecords{603104}, kHelp{603111}, kOver{25399}, kTooFew{24001};
/// Around the icon of the cost.
constexpr TextId kDraw{603105};
/// Around the item that pays a renewal, and how many.
constexpr TextId kRefresh{25393};
constexpr TextId kRefreshes{603108}, kAskToRefresh{603109}, kAskToDrawAll{603110}, kRefreshed{603112},
    kNoRefreshLeft{603113};
// Opened by a tap on the first prize, see showPrizes.
constexpr int kShownHero = 50512, kShownStar = 10;
constexpr auto kShownBattle = "1001-1-14-1712496";
constexpr double kPauseAtPrize = 0.5;
constexpr int kFastSteps = 18;

// Centres the effect by the widget's size: on a widget of 100 by 80, an offsetY of -12 puts it at
// 50, 28.
void addEffect(const Ref<Widget>& widget, const char* effect, double scale = 1, double offsetY = 0) {
    addSpineToNode(*widget, effect,
                   {.scale = scale, .position = {widget->getWidth() / 2, widget->getHeight() / 2 + offsetY}});
}

}  // namespace

HallLook ActivityBlessingAltarView::getLook() const {
    return {.background = PathUtil::getPngPath(fmt::format("txt_cn_action_BlessingAltar_{}", getActivityId())),
            .hasBanner = false};
}

TimeLeftLine ActivityBlessingAltarView::getTimeLeftLine() const {
    // Holds the three buttons and not the page. They turn grey when the time runs out, without
    // waiting for another info packet.
    return {.onEnd = detached([buttons = std::vector{find("btnBuy"), find("btnBuyAuto"), find("btnReset")}] {
                for (const Ref<Widget>& button : buttons) button->setGray(true);
            })};
}

void ActivityBlessingAltarView::setUp() {
    _light = RunningLight::create(find("imgLight"), _cells);
    // A draw that is revealed paints the newest prizes and lets the light walk on from the cell
    // where it stood before the run. A draw without an answer asks for the data anew, so that the
    // page follows the server again.
    _draw = DrawCourse::create(*this, {.onRevealed = whileAlive([this] {
                                           showPrizes();
                                           _light->walk({.from = _restingCell});
                                       }),
                                       .onUnanswered = whileAlive([this] { requestData(); })});
    for (const char* effect : {"E10100_QM", "E10101_QM"}) addEffect(find("wt_hero"), effect, 1, -12);
    addEffect(find("wt_target_effect"), "E220029_QM", 0.83);
    addEffect(find("wt_shop_effect"), "E25121_QM");
    for (const char* button : {"btnBuy", "btnBuyAuto", "btnReset", "btnShop"}) needsData(find(button));
}

void ActivityBlessingAltarView::bindAllEvents() {
    onClick("btnBuy", &ActivityBlessingAltarView::drawOnce);
    onClick("btnBuyAuto", &ActivityBlessingAltarView::drawAll);
    onClick("btnReset", &ActivityBlessingAltarView::refresh);
    // Only asks; the list opens when the answer arrives, in the handler for
    // EventDemonRealmAwardRecord.
    onClick("btnRecord",
            [this] { ActivityLotteryController::get().reqYunyingBlessingAltarPlusRecord(getActivityId()); });
    onClick("btnShop", [this] {
        if (!_draw->isUnderWay()) Game().UI.openUI(UI::ShopBlessingAltarView, {static_cast<SHOP_TYPE>(_info.shopID)});
    });
    onClick("btnHero", [this] {
        if (!_draw->isUnderWay()) BattleController::get().reqBattleVideo(BattleId(kShownBattle));
    });
    bindHelpButton(find("btnHelp"), kHelp);
}

void ActivityBlessingAltarView::addAllGlobalEventHandler() {
    hearVisit(Event::EventDemonRealm, &ActivityBlessingAltarView::onInfo);
    hear(Event::EventDemonRealmAward, &ActivityBlessingAltarView::onWon);
    hear(Event::EventDemonRealmAwardRecord, [](const SC_YUNYING_BLESSING_ALTAR_PLUS_RECORD& records) {
        Game().UI.openUI(UI::ActivityLuckyFishRecordListView, {records.recordList, lang(kRecords)});
    });
}

void ActivityBlessingAltarView::active() {
    _light->moveTo(1);
    _light->walk();
    showButtons();
}

void ActivityBlessingAltarView::deactive() {
    _light->stop();
    _draw->leave();
}

void ActivityBlessingAltarView::onInfo(const SC_YUNYING_BLESSING_ALTAR_PLUS_INFO& info) {
    _info = info;
    // The order by id ties each prize to a cell: showPrizes fills the cells by index, and runTo
    // counts the place in the same list. In another order the light would stop on the wrong prize.
    sortBy(_info.itemList, &AltarGoods::id);
    const ItemCount cost = atOr(ItemCounts(info.blessingItemList), 0);
    // Points beyond the goal are cut off, so 120 of 100 is shown as 100 of 100.
    const Amount score = std::min(info.score, info.totalScore);
    find<ProgressBar>("pb_charge")->setProgress(static_cast<double>(score), static_cast<double>(info.totalScore));
    find<Label>("lab_filled")->setText(lang(CommonText::kFraction, score, info.totalScore));
    PropItem::createItem(find("wt_target"), ItemCount{info.targetTid, info.targetNum}, {.scale = 0.5});
    _held = createHeldItem(find("wt_held"), cost.tid);
    find<RichLabel>("rlab_buy")->setText(lang(kDraw, itemIconPath(cost.tid)));
    find<RichLabel>("rlab_reset")->setText(lang(kRefresh, Holdings::kDiamondTid, info.refreshCost));
    find<Label>("labQifuLin")->setText(lang(kRefreshes, info.refreshTimes, info.refreshTimeLimit));
    showButtons();
    // Painting now would change the prizes under a running light.
    if (!_draw->isUnderWay()) showPrizes();
}

void ActivityBlessingAltarView::showPrizes() {
    for (std::size_t i = 0; i < std::min(_cells.size(), _info.itemList.size()); ++i) {
        const AltarGoods& goods = _info.itemList[i];
        PropItemOptions options{.scale = 0.9};
        // The first cell holds the prize with the lowest id, and it alone gets a tap handler here.
        if (i == 0)
            options.onTap =
                detached([] { HeroController::get().openHeroView({.tid = kShownHero, .star = kShownStar}); });
        PropItem::createItem(_cells[i]->find("wt_icon"), ItemCount{goods.tid, goods.num}, options);
    }
}

void ActivityBlessingAltarView::showButtons() {
    for (const char* button : {"btnBuy", "btnBuyAuto"}) find(button)->setGray(isClosed());
    // Before the first info both counts are 0, and 0 >= 0 keeps the button grey. With 3 of 5
    // renewals made it depends on the time alone.
    find("btnReset")->setGray(isClosed() || _info.refreshTimes >= _info.refreshTimeLimit);
}

bool ActivityBlessingAltarView::checkOpen() const {
    if (isClosed()) TipsController::get().showTips(kOver);
    return !isClosed();
}

// The first entry of which too few are held ends the check: 3 held where 5 are asked gives false,
// while an empty list gives true. If only VIRTUAL entries have been met up to there, the player is
// asked to recharge.
bool ActivityBlessingAltarView::checkCost() const {
    bool hasItem = false;
    for (const ItemCount& entry : _info.blessingItemList) {
        const auto item = ConfigManager::getItemConfig(entry.tid);
        hasItem = hasItem || (item && item->type != ITEM_TYPE::VIRTUAL);
        if (Holdings::count(entry.tid) >= entry.num) continue;
        if (hasItem) {
            TipsController::get().showTips(kTooFew);
            openSourcesOf(_info.blessingItemList.front());
        } else {
            askToRecharge();
        }
        return false;
    }
    return true;
}

void ActivityBlessingAltarView::drawOnce() {
    if (_draw->isUnderWay() || !checkOpen() || !checkCost()) return;
    ActivityLotteryController::get().reqYunyingBlessingAltarPlusBuy(getActivityId());
    _draw->begin();
}

void ActivityBlessingAltarView::drawAll() {
    if (_draw->isUnderWay() || !checkOpen() || !checkCost()) return;
    TipsController::get().openCustomTipsMessageView(
        lang(kAskToDrawAll), whileAlive([this] {
            // The player may take his time to answer, so the test from the click is repeated;
            // without it a second request could go out during a draw.
            if (_draw->isUnderWay()) return;
            ActivityLotteryController::get().reqYunyingBlessingAltarPlusBuyAll(getActivityId());
            _draw->begin();
        }));
}

// A renewal has no run of the light and so begins no course. Info that follows it is painted by
// onInfo at once, as long as no draw is under way.
void ActivityBlessingAltarView::refresh() {
    if (_draw->isUnderWay() || !checkOpen() || !checkDiamondsOrAsk(_info.refreshCost)) return;
    if (_info.refreshTimes >= _info.refreshTimeLimit) return TipsController::get().showTips(kNoRefreshLeft);
    TipsController::get().openCustomTipsMessageView(
        lang(kAskToRefresh), whileAlive([this] {
            if (_draw->isUnderWay()) return;
            ActivityLotteryController::get().reqYunyingBlessingAltarPlusRefresh(getActivityId());
            TipsController::get().showTips(kRefreshed);
        }));
}

void ActivityBlessingAltarView::onWon(const SC_YUNYING_BLESSING_ALTAR_PLUS_BUY& won) {
    const ItemCounts items = won.awardData;
    // The popup needs only its copy of the items, whereas the run moves the page's own light and
    // is therefore bound to the page's life.
    _draw->reveal({.show = detached([items] { PropsController::get().openGetItemView(0, items); }),
                   .run = whileAlive([this, id = won.awardID] { runTo(id); })});
}

void ActivityBlessingAltarView::runTo(int prizeId) {
    const auto prize = std::ranges::find(_info.itemList, prizeId, &AltarGoods::id);
    // Places count from 1: with the ids 4, 7 and 9, prize 9 lies at place 3. An unknown id falls
    // back to place 1, and the min below keeps a place beyond the last cell on that cell.
    const auto place = prize == _info.itemList.end() ? 1 : prize - _info.itemList.begin() + 1;
    const int count = static_cast<int>(_cells.size());
    // Has to be read before the run moves the light, since it is the start of the run and also the
    // cell from which the walk goes on.
    _restingCell = _light->getCell();
    _light->run(
        lapRun(_restingCell, std::min(static_cast<int>(place), count), {.cells = count, .fastSteps = kFastSteps}),
        whileAlive([this] { _draw->finish(kPauseAtPrize); }));
}
