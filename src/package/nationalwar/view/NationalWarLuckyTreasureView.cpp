/*
 * Runs the lucky dial from the button to the reward. draw checks the price, sends the request and
 * begins the course in _draw. The reply reaches onWon, which hands the course the reward to show
 * and, where there is a cell for it, the run of the light. runTo reports back with finish when the
 * light has arrived. While a draw is under way a further one is refused and new records are held
 * back. Cells count from 1 throughout, and 0 means none.
 */
#include "package/nationalwar/view/NationalWarLuckyTreasureView.h"

#include "core/config/Wording.h"
#include "core/mvc/ViewKit.h"
#include "package/common/DialRing.h"
#include "package/common/HeldItem.h"
#include "package/common/HelpButton.h"
#include "package/nationalwar/NationalWarController.h"
#include "package/nationalwar/model/NationalWarModel.h"
#include "package/props/ItemSources.h"
#include "package/props/PropsTables.h"
#include "package/shop/ShopController.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kDialTurns{600603}, kTooFew{25100}, kHelp{600606};
/// Around the player and what he has won.
constexpr TextId kRecord{600605};
/// After the light has stopped.
constexpr double kShowDelay = 1, kRest = 3;

NationalWarController& war() {
    return NationalWarController::get();
}

// Serves as the price too, since each draw costs one of the dial's item.
int countOf(NationalDraw kind) {
    return kind == NationalDraw::One ? 1 : 5;
}

}  // namespace

std::string NationalWarLuckyTreasureView::getPanelBg() const {
    return PathUtil::getJpgPath("action_treasure");
}

void NationalWarLuckyTreasureView::bindAllEvents() {
    onClick("btn_one", [this] { draw(NationalDraw::One); });
    onClick("btn_five", [this] { draw(NationalDraw::Five); });
    bindHelpButton(find("btn_help"), kHelp);
}

void NationalWarLuckyTreasureView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::NationalWar_Lucky_Init, &NationalWarLuckyTreasureView::showDial);
    addGlobalEventHandler(Event::NationalWar_Lucky_Record, [this] {
        // New records would give the prize away while the light still runs. They are shown when
        // the draw is revealed.
        if (!_draw->isUnderWay()) showRecords();
    });
    addGlobalEventHandler(Event::NationalWar_Lucky_Reward, &NationalWarLuckyTreasureView::onWon);
    // Passes the same checks as the buttons, so another round also needs enough of the item.
    addGlobalEventHandler(Event::NationalWar_Lucky_One_More, [this](NationalDraw kind) { draw(kind, true); });
}

void NationalWarLuckyTreasureView::setUp() {
    // Catches up on the records that arrived during the draw and were not shown then.
    _draw = DrawCourse::create(*this, {.onRevealed = whileAlive([this] {
                                           showPrizes();
                                           showRecords();
                                       })});
    _priceOfOne = createButtonPrice(find("btn_one.wt_price"));
    _priceOfFive = createButtonPrice(find("btn_five.wt_price"));
    find("img_round")->setPicture(PathUtil::getPngPath("action_treasure_round_1"));
    _light->moveTo(1);
}

void NationalWarLuckyTreasureView::active() {
    war().reqNationalDial();
    openUIEffectAction(find("wt_panel"), LEFT_TO_RIGHT);
    _light->walk();
}

// Ends both the light's walk and a draw that may still be under way, since the screen can close in
// the middle of one.
void NationalWarLuckyTreasureView::deactive() {
    _light->stop();
    _draw->leave();
}

void NationalWarLuckyTreasureView::showDial() {
    const SC_NATIONAL_DIAL& dial = war().getModel().getLuckyData();
    // The order ties prizes to cells: the prize at index 0 belongs to cell 1. onWon relies on it
    // to find where the light must stop.
    _prizes = sortedBy(dial.previewList, &NationalDialPrize::id);
    showPrizes();
    _held = createHeldItem(find("wt_held"), dial.costTid);
    _priceOfOne->show({dial.costTid, countOf(NationalDraw::One)});
    _priceOfFive->show({dial.costTid, countOf(NationalDraw::Five)});
}

void NationalWarLuckyTreasureView::showPrizes() {
    showDialPrizes(_cells, mapped(_prizes, [](const NationalDialPrize& prize) {
                       return DialPrize{{prize.tid, prize.num}};
                   }));
}

void NationalWarLuckyTreasureView::showRecords() {
    find<List>("pgv_records")
        ->setItems(
            war().getModel().getLuckyRecordData(),
            [](Widget& row, const NationalDialRecord& record) {
                // An item that is missing from the config leaves the name empty, and the record
                // then shows only the number, as in "*3".
                const auto item = ConfigManager::getItemConfig(record.tid);
                const std::string prize = worded("{}*{}", item ? item->name : "", record.num);
                // The name is chosen by a player and goes into rich text, so it is escaped to be
                // shown literally and not read as markup.
                row.find<RichLabel>("rlab_record")->setText(lang(kRecord, escapeRichText(record.playerName), prize));
            },
            ScrollPosition::Reset);
}

void NationalWarLuckyTreasureView::draw(NationalDraw kind, bool isAgain) {
    const ItemCount cost{war().getModel().getLuckyData().costTid, countOf(kind)};
    // No cost item means that the dial's data has not come yet, so there is no price to check and
    // nothing to draw.
    if (cost.tid == 0) return;
    if (_draw->isUnderWay()) return TipsController::get().showTips(kDialTurns);
    // With too few of the item no request is sent and no course begins, so the buttons stay
    // usable. Five draws with 4 held end here.
    if (Holdings::count(cost.tid) < cost.num) {
        openSourcesOf(cost);
        return TipsController::get().showTips(kTooFew);
    }
    war().reqNationalDialDraw(kind);
    _draw->begin(isAgain);
}

void NationalWarLuckyTreasureView::onWon(const SC_NATIONAL_DIAL_DRAW& won) {
    // The cell of a prize, counted from 1. An id that is not found gives -1 + 1 = 0, which the
    // callers take as no cell.
    const auto cellOf = [this](int id) {
        return indexOf(mapped(_prizes, &NationalDialPrize::id), id).value_or(-1) + 1;
    };
    ItemCounts items;
    // Ids without a prize in the ring are left out, and a prize drawn twice is listed twice.
    for (const int id : won.ids)
        if (const int cell = cellOf(id)) items.push_back({_prizes[cell - 1].tid, _prizes[cell - 1].num});

    using namespace ITEM_CLIENT_SOURCE_TYPE;
    const int source = won.type == NationalDraw::One ? SOURCE_NATIONAL_WAR_LUCK_ONE : SOURCE_NATIONAL_WAR_LUCK_CONTINUE;
    DrawResult result{.show =
                          detached([items, source] { ShopController::get().openRewardDisplayView(items, source); })};
    // A prize that is not in the ring has nothing to run to.
    const int target = won.ids.empty() ? 0 : cellOf(won.ids.front());
    // The upper bound matters too, as there may be more prizes than cells. Without a run the
    // result goes to the course with its reward alone.
    if (1 <= target && target <= std::ssize(_cells)) result.run = whileAlive([this, target] { runTo(target); });
    _draw->reveal(std::move(result));
}

void NationalWarLuckyTreasureView::runTo(int cell) {
    // The run is reckoned from the cell where the light is now, so it goes on from its idle walk
    // without a jump.
    _light->run(dialRun(_light->getCell(), cell), whileAlive([this] {
                    _draw->finish(kShowDelay);
                    _light->walk({.rest = kRest});
                }));
}
