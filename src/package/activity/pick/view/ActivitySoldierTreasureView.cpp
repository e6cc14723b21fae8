/*
 * Runs a draw from a shrinking pool through a chest animation, and lets the player choose and
 * renew the grand prize. A tap on a draw button checks the pool and the cost, starts the chest and
 * glow, and sends the request when the first of two animations ends. The result is written into
 * the stored panel, and DrawCourse then reports that the draw has been revealed. A panel that
 * arrives between the request and that report waits in _nextInfo, so it cannot replace the pool
 * under a running draw.
 */
#include "package/activity/pick/view/ActivitySoldierTreasureView.h"

#include "core/config/Wording.h"
#include "core/mvc/ViewKit.h"
#include "core/renderobject/SpineAnimationRo.h"
#include "core/utils/UIUtil.h"
#include "package/activity/pick/ActivityPickController.h"
#include "package/activity/pick/ActivityPickEvents.h"
#include "package/common/CostLine.h"
#include "package/common/DrawCourse.h"
#include "package/common/Figures.h"
#include "package/common/HeldItem.h"
#include "package/common/Recharge.h"
#include "package/props/PropsTables.h"
#include "package/props/view/PropItem.h"
#include "package/tips/TipsController.h"
#include "package/tips/TipsScreens.h"

namespace {

constexpr TextId kNoGrandPrize{603215}, kTooFewPrizes{614510}, kCertainWithin{614507};
/// Around the icon of the cost, and how many.
constexpr TextId kDraw{603183};
constexpr TextId kRenewed{603193}, kAskToReset{603181}, kOfferFreeReset{603190}, kOfferReset{603191},
    kChooseBeforeReset{603216}, kAlreadyWon{603189};
/// It reports every look, and greets a new grand prize in its own way.
constexpr int kSecondTreasure = 630;
constexpr int kManyDraws = 5;

constexpr auto kChest = "E10127_QM", kGlow = "E10128_QM", kBurst = "E10125_QM";
constexpr auto kChosen = "E10126_QM", kChosenSecond = "E10133_QM";
constexpr Vec2 kEffectOffset{0, -55};
constexpr double kShakeInterval = 4, kBurstDelay = 0.8;

}  // namespace

HallLook ActivitySoldierTreasureView::getLook() const {
    return {.background = PathUtil::getPngPath(fmt::format("txt_cn_action_SoldierTreasure_{}", getActivityId())),
            .hasBanner = false};
}

void ActivitySoldierTreasureView::setUp() {
    const Ref<Widget> stage = find("wt_chest");
    const SpinePlace middle{.position = stage->getSize().center()};
    _chest = addSpineToNode(*stage, kChest, middle);
    // This fires after the idle shake too, but _timesToSend is then 0 and sendDraw does nothing.
    _chest->registerOneLoopCompleteHandler(whileAlive([this] { sendDraw(); }));
    _glow = addSpineToNode(*stage, kGlow, middle);
    _glow->setVisible(false);
    _draw = DrawCourse::create(*this, {.onRevealed = whileAlive([this] { showNextInfo(); }),
                                       .onUnanswered = whileAlive([this] { requestData(); })});
    for (const char* button : {"btn_one", "btn_five", "btn_reset", "btn_choose", "btn_help"}) needsData(find(button));
}

void ActivitySoldierTreasureView::bindAllEvents() {
    onClick("btn_one", [this] { draw(1); });
    onClick("btn_five", [this] { draw(kManyDraws); });
    onClick("btn_reset", &ActivitySoldierTreasureView::askToReset);
    onClick("btn_choose", &ActivitySoldierTreasureView::chooseGrandPrize);
    onClick("btn_help", &ActivitySoldierTreasureView::openPrizes);
}

void ActivitySoldierTreasureView::addAllGlobalEventHandler() {
    hear(Event::EventWishDrawPanel, [this](const SC_WISH_DRAW_PANEL& info) {
        if (getActivityId() == kSecondTreasure) reportVisit();
        // A newer panel takes the place of one that is still waiting, so at most one waits and it
        // is the latest.
        _nextInfo = info;
        showNextInfo();
    });
    hear(Event::EventWishDrawOneResult, &ActivitySoldierTreasureView::onDrawn);
    hear(Event::EventWishDrwaResetReturn, [this](const SC_WISH_DRWA_RESET_RETURN& answer) {
        _reset.end();
        if (answer.result != kSuccess) TipsController::get().showTips(reworded("重置失败"));
    });
}

void ActivitySoldierTreasureView::active() {
    setTimer(kShakeInterval, [this] {
        // The shake uses the same chest as the opening, so it stays away while a draw runs, and
        // also until a grand prize has been chosen.
        if (_info.selectWish != 0 && !isBusy())
            _chest->playCustom(SpineAnimationRo::ActionName::action_2, {.loop = false});
    });
}

void ActivitySoldierTreasureView::deactive() {
    // With this at 0, an animation that ends after leaving sends no draw. A draw that was started
    // but not yet sent is thus dropped.
    _timesToSend = 0;
    _isOpening = false;
    _draw->leave();
    for (const UIName popup : {UIName(UI::ActivitySoldierTreasureChooseAwardsView),
                               UIName(UI::ActivitySoldierTreasureDetailView), UIName(UI::TipsMessageLowHierarchyView)})
        Game().UI.closeUI(popup);
}

bool ActivitySoldierTreasureView::isBusy() const {
    // The first part covers the chest animation and the second the time from the request to the
    // reveal. They overlap, since the request goes out before the chest has closed.
    return _isOpening || _draw->isUnderWay();
}

void ActivitySoldierTreasureView::showNextInfo() {
    // The exchange empties _nextInfo before the panel is shown, so each panel is shown once, even
    // though both a new panel and the end of a draw lead here.
    if (_nextInfo && !_draw->isUnderWay()) showInfo(*std::exchange(_nextInfo, {}));
}

void ActivitySoldierTreasureView::showInfo(const SC_WISH_DRAW_PANEL& info) {
    // Has to be worked out before _info is overwritten. A change from 0 to 7 plays the effect; the
    // first panel after opening does not, nor does 7 to 7 or a return to 0.
    const bool isNewChoice = _info.activityId != 0 && info.selectWish != 0 && info.selectWish != _info.selectWish;
    _info = info;
    if (isNewChoice) playOnChest(getActivityId() == kSecondTreasure ? kChosenSecond : kChosen);
    _held = createHeldItem(find("wt_held"), info.drawCostTid);
    const std::string icon = itemIconPath(info.drawCostTid);
    for (const auto& [label, times] : {std::pair("rlab_one", 1), {"rlab_five", kManyDraws}})
        find<RichLabel>(label)->setText(lang(kDraw, icon, info.drawCostNum * times));
    showBoard();
}

void ActivitySoldierTreasureView::showBoard() {
    showGrandPrize();
    find<List>("pgv_prizes")
        ->setItems(
            getLeft(),
            [this](Widget& cell, const WishDrawCell& prize) {
                PropItem::createItem(cell.find("wt_icon"), ItemCount{prize.tid, prize.num}, {.scale = 0.8});
                cell.find("img_grand")->setVisible(prize.id == _info.selectWish);
            },
            ScrollPosition::Keep);
}

void ActivitySoldierTreasureView::showGrandPrize() {
    const WishDrawCell* grand = findGrandPrize();
    const Ref<Widget> slot = find("wt_grand");
    if (grand)
        PropItem::createItem(slot, ItemCount{grand->tid, grand->num}, {.isShowTips = false, .scale = 0.9});
    else
        PropItem::clear(slot);
    find("img_plus")->setVisible(!grand);
    find("img_won")->setVisible(grand && grand->state == 1);
    // With a limit of 50 and 12 draws made, this says 38.
    find<Label>("lab_certain")->setText(lang(kCertainWithin, _info.maxMustBingo - _info.hadDrawTimes));
    UIUtil::setRedDocVisible(find("btn_choose"), _info.selectWish == 0);
}

const WishDrawCell* ActivitySoldierTreasureView::findGrandPrize() const {
    // The result points into _info.awardList, so it must not be kept past the next panel.
    return _info.selectWish == 0 ? nullptr : findBy(_info.awardList, &WishDrawCell::id, _info.selectWish);
}

std::vector<WishDrawCell> ActivitySoldierTreasureView::getLeft() const {
    std::vector<WishDrawCell> left;
    if (const WishDrawCell* grand = findGrandPrize(); grand && grand->state == 0) left.push_back(*grand);
    // Special cells are the candidates for the grand prize. Those that were not chosen are left
    // out here, so they neither show on the board nor count toward what a draw needs.
    for (const WishDrawCell& cell : _info.awardList)
        if (!cell.isSpecial && cell.state == 0) left.push_back(cell);
    return left;
}

void ActivitySoldierTreasureView::draw(int times) {
    if (isBusy() || _reset.isUnderWay()) return;
    if (_info.selectWish == 0) return TipsController::get().showTips(kNoGrandPrize);
    // With four prizes left, a draw of five is refused as a whole and not cut down to four.
    if (std::ssize(getLeft()) < times) return TipsController::get().showTips(kTooFewPrizes, times);
    const ItemCount cost{_info.drawCostTid, _info.drawCostNum * times};
    if (Holdings::count(cost.tid) < cost.num) return openSourcesOf(cost);

    _isOpening = true;
    // _timesToSend is used up by the request, while _times stays for onDrawn, which needs it to
    // count the draws made.
    _timesToSend = _times = times;
    _chest->playCustom(SpineAnimationRo::ActionName::action_3, {.loop = false});
    _glow->setVisible(true);
    _glow->playCustom(SpineAnimationRo::ActionName::action_1, {.loop = false});
    // The burst starts 0.8 seconds after the chest, and its own length then decides when
    // onChestClosed runs.
    delayCallback(kBurstDelay, [this] {
        const double seconds = playOnChest(kBurst)->getDuration();
        delayCallback(seconds, &ActivitySoldierTreasureView::onChestClosed);
    });
}

Ref<SpineAnimationRo> ActivitySoldierTreasureView::playOnChest(const char* effect) {
    return playSpineOnce(*find("wt_chest"), effect, {.offset = kEffectOffset});
}

void ActivitySoldierTreasureView::sendDraw() {
    // Taking the number and leaving 0 makes the second of the two animation ends harmless, so a
    // draw is sent once.
    const int times = std::exchange(_timesToSend, 0);
    if (times == 0) return;
    _glow->setVisible(false);
    ActivityPickController::get().reqWishDrawOne(getActivityId(), times);
    _draw->begin();
}

void ActivitySoldierTreasureView::onChestClosed() {
    // Comes before the flag is cleared. If the request has not gone out yet, the draw is then
    // under way before _isOpening falls, and isBusy has no gap in which another tap could start a
    // draw.
    sendDraw();
    _isOpening = false;
    _chest->playCustom(SpineAnimationRo::ActionName::action, {.loop = false, .setupPose = true});
}

/// What was won has been shown by then, so only the pool changes.
void ActivitySoldierTreasureView::onDrawn(const SC_WISH_DRAW_ONE_RESULT& drawn) {
    // The pool was renewed instead of drawn from, so nothing is marked as won. The empty reveal
    // still ends the draw and lets a waiting panel through.
    if (drawn.isReset) {
        TipsController::get().showTips(kRenewed);
        return _draw->reveal({});
    }
    // The panel is kept up to date by hand until the next one comes: 12 draws and a draw of five
    // make 17, and the number in showGrandPrize falls from 38 to 33.
    _info.hadDrawTimes += _times;
    bool isGrandWon = false;
    for (WishDrawCell& cell : _info.awardList) {
        if (!contains(drawn.bingoId, cell.id)) continue;
        cell.state = 1;
        if (cell.id != _info.selectWish) continue;
        --cell.leftTimes;
        isGrandWon = true;
    }
    showBoard();
    if (isGrandWon) {
        requestData();
        // With a limit of 3, the offer comes after 2 resets but not after 3.
        if (_info.resetTimes < _info.limitResetTimes) offerReset();
    }
    _draw->reveal({});
}

void ActivitySoldierTreasureView::chooseGrandPrize() {
    if (isBusy()) return;
    const WishDrawCell* grand = findGrandPrize();
    // A grand prize that has been won can no longer be exchanged; one that is still in the pool
    // can.
    if (grand && grand->state == 1) return TipsController::get().showTips(kAlreadyWon);
    Game().UI.openUI(UI::ActivitySoldierTreasureChooseAwardsView,
                     {getActivityId(), filtered(_info.awardList, &WishDrawCell::isSpecial), _info.selectWish});
}

void ActivitySoldierTreasureView::openPrizes() {
    std::vector<WishDrawCell> prizes;
    // Unlike getLeft, this keeps prizes that have already been won, so the popup gets the whole
    // pool with the chosen grand prize in front.
    if (const WishDrawCell* grand = findGrandPrize()) prizes.push_back(*grand);
    appendAll(prizes, filtered(_info.awardList, [](const WishDrawCell& cell) { return !cell.isSpecial; }));
    Game().UI.openUI(UI::ActivitySoldierTreasureDetailView, {getActivityId(), prizes, _info.selectWish});
}

void ActivitySoldierTreasureView::askToReset() {
    if (_info.selectWish == 0) return TipsController::get().showTips(kChooseBeforeReset);
    if (isBusy() || !checkDiamondsOrAsk(_info.resetCost)) return;
    TipsController::get().openCustomTipsMessageLowHierarchyView(lang(kAskToReset), whileAlive([this] { reset(); }));
}

void ActivitySoldierTreasureView::offerReset() {
    const std::string question = _info.resetTimes == 0 ? lang(kOfferFreeReset) : lang(kOfferReset, _info.resetCost);
    TipsController::get().openCustomTipsMessageLowHierarchyView(question, whileAlive([this] {
                                                                    if (checkDiamondsOrAsk(_info.resetCost)) reset();
                                                                }));
}

void ActivitySoldierTreasureView::reset() {
    // Tested again because the question may have stayed open while a draw began. A chest that is
    // still closing after its request was answered does not stop a reset, which is why isBusy is
    // not used: the offer in onDrawn can come that early.
    if (_timesToSend > 0 || _draw->isUnderWay() || !_reset.begin(find("btn_reset"))) return;
    ActivityPickController::get().reqWishDrwaReset(getActivityId());
}
