/*
 * Draws one cell for each seat in the table and answers taps on them. faceOf() derives the state
 * of a seat from its record and the server's clock; fill() uses it to draw and tap() to pick what
 * opens. The page keeps no seat state of its own, so refresh() has to run after the model changes.
 * It also runs by itself when a rest ends.
 */
#include "package/swornhall/view/SwornSeatsPage.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/ServerClock.h"
#include "core/utils/TimeUtil.h"
#include "package/common/CommonTexts.h"
#include "package/common/Countdown.h"
#include "package/common/DiamondQuestion.h"
#include "package/common/LongPress.h"
#include "package/common/MoneyTexts.h"
#include "package/global/KingData.h"
#include "package/hero/HeroController.h"
#include "package/hero/Roster.h"
#include "package/props/view/PropHero.h"
#include "package/swornhall/SwornHallController.h"
#include "package/swornhall/SwornHallScreens.h"
#include "package/swornhall/SwornHallTables.h"
#include "package/swornhall/model/SwornHallModel.h"
#include "package/tips/TipsController.h"
#include "platform/qx/StateContainer.h"

namespace {

constexpr TextId kSeatBeforeFirst{602288}, kAskToEndRest{602211}, kNoDiamonds{25520};
/// In diamonds.
constexpr ParamId<ItemCounts> kRestPrice{376};

// The value goes straight to setState(), so the order must match the states of the cell in the
// layout.
enum Face { Locked, Empty, Resting, Taken };

const SwornHallModel& hall() {
    return SwornHallController::get().getModel();
}

// A seat without a record has not been opened. A hero counts before the time does, and the rest
// ends on the second itself: with time 1000 the seat is Resting at 999 and Empty at 1000.
Face faceOf(const SwornSeat* seat) {
    if (!seat) return Locked;
    if (seat->id) return Taken;
    return seat->time > serverTime() ? Resting : Empty;
}

Ref<HeroVo> heroOn(const SwornSeat* seat) {
    return seat ? findHero(seat->id) : nullptr;
}

}  // namespace

void SwornSeatsPage::setUp() {
    Game().UIEffect.addSpineRo(*find("wt_flag"), "E55003_QM", {.loop = true});
}

void SwornSeatsPage::refresh() {
    const int seats = static_cast<int>(ConfigManager::getGatheringHallCfg().size());
    // Rows count from 0 and seats from 1, so row 0 is seat 1.
    _seats->setRows(seats, [this](Widget& cell, int index) { fill(cell, index + 1); });
    find<Label>("lab_count")->setText(lang(CommonText::kFraction, hall().getSwornNum(), seats));
}

void SwornSeatsPage::fill(Widget& cell, int seatNumber) {
    const SwornSeat* seat = hall().getSwornInfoBySeat(seatNumber);
    const Face face = faceOf(seat);
    refOf(cell).as<StateContainer>()->setState(face);
    if (face == Resting)
        startCountdown(cell.find<Label>("lab_rest"), seat->time - serverTime(),
                       {.format = detached(&TimeUtil::getHMSByTime2), .onEnd = whileAlive([this] { refresh(); })});
    const Ref<HeroVo> hero = heroOn(seat);
    if (hero) PropHero::createHead(cell.find("wt_hero"), *hero).setLvTextColor(ColorUtil::GREEN2);
    // The tap keeps only the number and reads the seat anew, so it goes by the state at that
    // moment and not by the one drawn.
    bindPress(refOf(cell), {.onTap = whileAlive([this, seatNumber] { tap(seatNumber); }),
                            .onLongPress = detached([hero] {
                                if (hero) HeroController::get().showMyHeroInfo(hero);
                            })});
}

void SwornSeatsPage::tap(int seat) const {
    switch (faceOf(hall().getSwornInfoBySeat(seat))) {
        case Locked:
            // Seats open in order, and the first has none before it. With seats 1 to 3 open, a tap
            // on 4 leads to the purchase and a tap on 5 only to the tip.
            if (seat > 1 && !hall().getSwornInfoBySeat(seat - 1))
                return TipsController::get().showTips(kSeatBeforeFirst);
            Game().UI.openUI(UI::SwornBuySeatTips, seat);
            return;
        case Taken: Game().UI.openUI(UI::SwornDelHeroView, seat); return;
        case Resting: return askToEndRest(seat);
        // No leader is given, and that makes SwornSelectHeroView choose for the hall and not for
        // the garden.
        case Empty: Game().UI.openUI(UI::SwornSelectHeroView, {.pos = seat});
    }
}

void SwornSeatsPage::askToEndRest(int seat) const {
    const ItemCounts prices = ConfigManager::getSystemParam(kRestPrice);
    const Amount price = at(prices, 0).num;
    // The request is only handed over as the callback of the question, and it holds the seat by
    // value because the call returns before the answer.
    askForDiamonds(price, detached([seat] { SwornHallController::get().reqCleanSwornCD(seat); }),
                   {.question = lang(kAskToEndRest, price, diamondIcon()),
                    .onShort = kNoDiamonds,
                    .dialog = {.okLabel = lang(CommonText::kConfirm)}});
}
