/*
 * Fills the player panel from KingData and moves the GM button. The events fall into three groups,
 * each with its own refresh: the head, the name and numbers, and the marks. active() runs all
 * three, so the panel opens with current values. A touch on the GM button goes through _gmTouch:
 * its start resets the state, moveGmButton() decides whether it is a drag, and its end opens the
 * GM screen if it was not.
 */
#include "package/mainUI/view/MainUITopleftView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/ScreenAdapter.h"
#include "package/activity/ActivityController.h"
#include "package/global/GlobalEvents.h"
#include "package/global/KingData.h"
#include "package/gm/GMController.h"
#include "package/gm/model/GMModel.h"
#include "package/guide/GuideEvents.h"
#include "package/kingInfo/KingInfoController.h"
#include "package/mainUI/MainUIController.h"
#include "package/mainUI/MainUIEvents.h"
#include "package/ornament/OrnamentController.h"
#include "package/ornament/OrnamentEvents.h"
#include "package/ornament/model/OrnamentModel.h"
#include "package/props/view/PropHead.h"
#include "platform/qx/ProgressBar.h"

namespace {

constexpr int kFreeExchange = 1;
constexpr double kHeadScale = 0.85;
constexpr double kHoldBeforeDrag = 0.1, kDragDistance = 40, kLowestGmY = -1000;

}  // namespace

void MainUITopleftView::bindAllEvents() {
    onClick(_head, &MainUITopleftView::onHeadClick);
    onClick("wt_coin", [] {
        if (!MainUIController::refuseDuringDrama()) KingInfoController::get().openExchangeCoinView();
    });
    onClick("wt_diamond", [] {
        if (!MainUIController::refuseDuringDrama()) ActivityController::get().openWelfareViewByCharge();
    });

    bindEvent(_gm, WidgetEvent::TouchBegan, [this](const WidgetEventArgs& touch) {
        // The delayed callback does nothing; its running time is the hold that moveGmButton()
        // waits for. The new value also sets isMove back to false.
        _gmTouch = {touch.point, delayCallback(kHoldBeforeDrag, [] {})};
    });
    bindEvent(_gm, WidgetEvent::TouchMoved, &MainUITopleftView::moveGmButton);
    bindEvent(_gm, WidgetEvent::TouchEnded, [this] {
        if (!_gmTouch.isMove) GMController::get().openGMView();
    });
}

void MainUITopleftView::addAllGlobalEventHandler() {
    using namespace Event;
    addGlobalEventHandlers(&MainUITopleftView::refreshHead, UPDATE_KINGHEAD, UPDATE_HEAD_FRAME, GuideChange);
    addGlobalEventHandlers(&MainUITopleftView::refreshValues, UPDATE_KINGNAME, UPDATE_LEVEL, UPDATE_EXP, UPDATE_VIPLEV,
                           UPDATE_FIGHT, UPDATE_COIN, UPDATE_DIAMOND, UPDATE_HEROEXP, GuideChange);
    addGlobalEventHandlers(&MainUITopleftView::refreshMarks, UPDATE_EXCHANGE_INFO, UpdateTitleCanActive,
                           MainUI_Update_GM);
}

void MainUITopleftView::setUp() {
    ScreenAdapter::get().scaleToWith(*_all);
    find("img_coin")->setPicture(GameDefine::getMoneyTypeIcon(MoneyType::Coin));
    find("img_diamond")->setPicture(GameDefine::getMoneyTypeIcon(MoneyType::Diamond));
    find("img_heroExp")->setPicture(GameDefine::getMoneyTypeIcon(MoneyType::HeroExp));
}

void MainUITopleftView::active() {
    refreshHead();
    refreshValues();
    refreshMarks();
    // The controller keeps which currency is shown, so a reopened panel picks it up from there.
    udpateDiamondState(MainUIController::get().getDiamondHeroExpState());
}

void MainUITopleftView::refreshHead() {
    const KingData& king = KingData::get();
    PropHead::createHead(_head, king.getHead(), {.frameId = king.getHeadFrame(), .scale = kHeadScale});
}

void MainUITopleftView::refreshValues() {
    const KingData& king = KingData::get();
    find<Label>("lab_name")->setText(king.getPlayerName());
    find<Label>("lab_lv")->setText(king.getLevel());
    find<ProgressBar>("pb_expbar")
        ->setProgress(static_cast<double>(king.getExp()), static_cast<double>(king.getMaxExp()));
    find<Label>("blab_viplv")->setText(king.getVipLevel());
    find<Label>("lab_score")->setText(king.getFight());
    find<Label>("lab_coin")->setText(king.getMoneyNumStr(MoneyType::Coin, 1));
    find<Label>("lab_diamond")->setText(king.getMoneyNumStr(MoneyType::Diamond, 1));
    find<Label>("lab_heroExp")->setText(king.getMoneyNumStr(MoneyType::HeroExp));
}

void MainUITopleftView::refreshMarks() {
    const CoinExchangeOffer* free = findBy(KingData::get().getExchangeList(), &CoinExchangeOffer::id, kFreeExchange);
    // The mark needs the free exchange to be in the list with a count left; a list without it
    // hides the mark.
    find("img_red")->setVisible(free && free->count > 0);
    UIUtil::setRedDocVisible(find("wt_headRedPt"), OrnamentController::get().getModel().getHasTitleCanActive());
    _gm->setVisible(!GMController::get().getModel().getGmList().empty());
}

// Shows at most one of the two; a state that is neither hides both.
void MainUITopleftView::udpateDiamondState(MainUIDefine::Currency state) {
    find("wt_diamond")->setVisible(state == MainUIDefine::MAINUI_DIAMOND);
    find("wt_heroExp")->setVisible(state == MainUIDefine::MAINUI_HEROEXP);
}

void MainUITopleftView::onHeadClick() {
    Game().Audio.play(CommonSound::kClick);
    if (MainUIController::refuseDuringDrama()) return;
    KingInfoController::get().openUI();
    refreshMarks();
}

void MainUITopleftView::moveGmButton(const WidgetEventArgs& touch) {
    // There is no hold before the first touch, and moves within its 0.1 seconds are ignored.
    if (!_gmTouch.hold || _gmTouch.hold->isRunning()) return;
    // Brought to design units, so that the drag distance doesn't depend on the scale: at a UIScale
    // of 2, a move of 70 counts as 35 and stays a tap, while 100 counts as 50 and starts a drag.
    const Vec2 moved = (touch.point - _gmTouch.start) / ScreenAdapter::get().UIScale;
    // Once set it stays set, so a finger that returns to its start doesn't open the GM screen.
    _gmTouch.isMove |= std::max(std::abs(moved.x), std::abs(moved.y)) > kDragDistance;
    if (!_gmTouch.isMove) return;
    const Vec2 finger = _all->convertToNodeSpace(touch.point);
    const double margin = _gm->getWidth() / 2;
    // A button 80 wide in a panel of 720 can go from 40 to 680, and vertically from 0 down to
    // -1000. The panel must be at least as wide as the button, as clamp() needs its bounds in
    // order.
    _gm->setPosition(std::clamp(finger.x, margin, _all->getWidth() - margin), std::clamp(finger.y, kLowestGmY, 0.0));
}
