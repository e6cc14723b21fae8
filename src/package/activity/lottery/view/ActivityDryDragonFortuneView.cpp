/*
 * A page where the player pays items for one or ten draws, plus a plain list of its prizes. The
 * info message fills _info and _prizes, from which the limit, the bar, the prices and the board
 * are shown. A draw is checked against the holdings, requested, and then handed to _draw, which
 * keeps a second one from starting. The answer gives _draw an animation to run and awards to show,
 * and the end of the animation finishes the course. News that comes during a draw is stored at
 * once, but the board is redrawn after the reveal.
 */
#include "package/activity/lottery/view/ActivityDryDragonFortuneView.h"

#include "core/mvc/ViewKit.h"
#include "core/renderobject/SpineAnimationRo.h"
#include "package/activity/lottery/ActivityLotteryController.h"
#include "package/activity/lottery/ActivityLotteryEvents.h"
#include "package/battle/BattleController.h"
#include "package/common/CostLine.h"
#include "package/common/DrawCourse.h"
#include "package/common/Figures.h"
#include "package/common/HeldItem.h"
#include "package/common/HelpButton.h"
#include "package/common/KnownRows.h"
#include "package/hero/HeroController.h"
#include "package/hero/detail/HeroDetailScreens.h"
#include "package/props/PropsController.h"
#include "package/props/PropsTables.h"
#include "package/props/view/PropItem.h"
#include "platform/qx/ProgressBar.h"

namespace {

constexpr TextId kRecords{25445}, kPrizes{25522}, kHelp{25446};
constexpr TextId kDrawsLeft{25447};
/// Around the cost's icon and amount, and how many draws.
constexpr TextId kDraw{25448};
// Shown when no limit applies, and also the ceiling for the limits that do.
constexpr int kMostDrawsShown = 10000;
constexpr int kShownHero = 40509, kShownStar = 10;
constexpr auto kShownBattle = "1001-1-14-1053664";
constexpr auto kReveal = "E10102_QM";
constexpr double kRevealOffset = -40;

}  // namespace

HallLook ActivityDryDragonFortuneView::getLook() const {
    return {.background = PathUtil::getPngPath("txt_cn_action_dryDragonFortuneView"), .hasBanner = false};
}

void ActivityDryDragonFortuneView::reportVisit() {
    ActivityLotteryController::get().reqSuckBlessingHit(getActivityId());
}

void ActivityDryDragonFortuneView::setUp() {
    // The board is redrawn after the reveal because onInfo() leaves it alone during a draw. If no
    // answer comes, the data is asked for again, so that the page matches the server.
    _draw = DrawCourse::create(*this, {.onRevealed = whileAlive([this] { showPrizes(); }),
                                       .onUnanswered = whileAlive([this] { requestData(); })});
    // These four read _info or _prizes, which are empty until onInfo() has run. The battle and
    // help buttons work from constants and are not listed.
    for (const char* button : {"btnQifu", "btnQifu2", "btn_record", "btn_more"}) needsData(find(button));
}

void ActivityDryDragonFortuneView::bindAllEvents() {
    onClick("btnQifu", [this] { draw(1); });
    onClick("btnQifu2", [this] { draw(10); });
    onClick("btn_record", [this] {
        Game().UI.openUI(UI::ActivityLuckyFishRecordListView, {_info.recordList, lang(kRecords)});
    });
    onClick("btn_more", [this] {
        Game().UI.openUI(UI::ActivityDryDragonFortuneMoreAwardView, {_prizes, lang(kPrizes)});
    });
    onClick("btnFightRecord", [] { BattleController::get().reqBattleVideo(BattleId(kShownBattle)); });
    bindHelpButton(find("btnHelp"), kHelp);
}

void ActivityDryDragonFortuneView::addAllGlobalEventHandler() {
    hearVisit(Event::EventDryDragonFortuneData, &ActivityDryDragonFortuneView::onInfo);
    hear(Event::EventDryDragonFortuneConsumeBack, &ActivityDryDragonFortuneView::onWon);
}

void ActivityDryDragonFortuneView::deactive() {
    _draw->leave();
    // The member is emptied before the animation is destroyed, so a loop handler that still runs
    // finds null and does not destroy it twice.
    if (_reveal) std::exchange(_reveal, nullptr)->destroy();
}

void ActivityDryDragonFortuneView::onInfo(const SC_YUNYING_SUCK_BLESSING_INFO& info) {
    _info = info;
    _prizes.clear();
    // Places count from 1, and one outside the list is skipped. An order of 3, 1 puts itemsList[2]
    // first and itemsList[0] second.
    for (const int place : info.orderList)
        if (const ItemCount* prize = tryAt(info.itemsList, place - 1)) _prizes.push_back(*prize);

    // The tightest limit wins, and 0 means no limit: 0, 50, 20 shows 20, while 0, 0 shows
    // kMostDrawsShown.
    int draws = kMostDrawsShown;
    for (const int times : info.maxTimesList)
        if (times != 0) draws = std::min(draws, times);
    find<Label>("rlabCount")->setText(lang(kDrawsLeft, draws));
    // The bar stops at full, but the label below shows the true score: 130 of 100 gives a full bar
    // and "130/100".
    find<ProgressBar>("pb_score")
        ->setProgress(static_cast<double>(std::min(info.score, info.awardScore)), static_cast<double>(info.awardScore));
    find<Label>("lab_filled")->setText(fmt::format("{}/{}", info.score, info.awardScore));

    _held = createHeldItem(find("wt_held"), getCost(1).tid);
    for (const auto& [label, times] : {std::pair("rlab_one", 1), {"rlab_ten", 10}}) {
        const ItemCount cost = getCost(times);
        const std::string icon = itemIconPath(cost.tid);
        find<RichLabel>(label)->setText(lang(kDraw, icon, cost.num, times));
    }
    // During a draw the old board stays, so that the new one is not seen before the reveal ends.
    if (!_draw->isUnderWay()) showPrizes();
}

void ActivityDryDragonFortuneView::showPrizes() {
    const std::vector<Ref<Widget>> slots = findNumbered("wt_awardItem");
    // Stops at the shorter of the two, as the server may send fewer or more prizes than the board
    // has slots.
    for (std::size_t i = 0; i < std::min(slots.size(), _prizes.size()); ++i) {
        PropItemOptions options;
        if (i == 0)
            options.onTap =
                detached([] { HeroController::get().openHeroView({.tid = kShownHero, .star = kShownStar}); });
        PropItem::createItem(slots[i], _prizes[i], options);
    }
}

ItemCount ActivityDryDragonFortuneView::getCost(int times) const {
    // The first entry is the price of a single draw. With a price of 3, ten draws cost 30; labels
    // and draw() both use this, so they agree.
    ItemCount cost = atOr(ItemCounts(_info.costList), 0);
    cost.num *= times;
    return cost;
}

void ActivityDryDragonFortuneView::draw(int times) {
    if (_draw->isUnderWay()) return;
    const ItemCount cost = getCost(times);
    // A player who is short is shown where to get the item, and nothing is sent.
    if (Holdings::count(cost.tid) < cost.num) return openSourcesOf(cost);
    ActivityLotteryController::get().reqSuckBlessing(getActivityId(), times);
    _draw->begin();
}

void ActivityDryDragonFortuneView::onWon(const SC_SUCK_BLESSING& won) {
    // Copied because the awards are shown after this call has returned, when the message may be
    // gone.
    const ItemCounts items = won.awardList;
    _draw->reveal({.show = detached([items] { PropsController::get().openGetItemView(0, items); }),
                   .run = whileAlive([this] { playReveal(); })});
}

void ActivityDryDragonFortuneView::playReveal() {
    const Ref<Widget> board = find("wt_raiders");
    // Centred on the board, then moved along the height by kRevealOffset: a board of 600 by 400
    // gives 300, 160.
    _reveal =
        addSpineToNode(*board, kReveal, {.position = {board->getWidth() / 2, board->getHeight() / 2 + kRevealOffset}});
    // One loop is the whole reveal. finish() has to be called here, since it lets the awards show
    // and the next draw begin.
    _reveal->registerOneLoopCompleteHandler(whileAlive([this] {
        if (_reveal) std::exchange(_reveal, nullptr)->destroy();
        _draw->finish();
    }));
}

void ActivityDryDragonFortuneMoreAwardView::active(const DryDragonPrizesArgs& args) {
    // An empty title keeps the text that the label already has.
    if (!args.title.empty()) find<Label>("lab1")->setText(args.title);
    find<List>("pgv1")->setItems(knownItems(args.prizes), [](Widget& cell, const ItemCount& prize) {
        PropItem::createItem(refOf(cell), prize, {.fit = true});
    });
}
