/*
 * Runs the monopoly page: it sends the player's requests and plays back what the server answers. A
 * throw only sends a request; when an update event brings a new curPos, onBoardUpdate works out
 * the steps, showThrow plays the dice and the field walks the figure, and stop claims the award.
 * _target is set from the dice until the figure stops, and it blocks new throws and keeps the
 * figure from being moved under way. _board is a copy of the model's record, kept so that the next
 * update can be compared with it.
 */
#include "package/activity/board/view/ActivityArtifactAdventMonopolyView.h"

#include "base/Log.h"
#include "core/CoreEvents.h"
#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "core/utils/UIUtil.h"
#include "package/activity/board/ActivityBoardController.h"
#include "package/activity/board/ActivityBoardEvents.h"
#include "package/activity/board/model/MonopolyWay.h"
#include "package/battle/BattleController.h"
#include "package/battle/BattleScreens.h"
#include "package/common/Countdown.h"
#include "package/common/DiamondQuestion.h"
#include "package/common/HelpButton.h"
#include "package/dup/DupScreens.h"
#include "package/tips/TipsController.h"
#include "platform/engine/Action.h"

namespace {

constexpr TextId kHelp{612016}, kPurchasesLeft{612017}, kNextThrows{612018};
constexpr TextId kBusy{612019}, kNoThrow{612020}, kNoPurchase{612021}, kLastIsLocked{612024};
/// Each around a price.
constexpr TextId kAskToBuy{612022}, kAskToBuyAndChoose{612037};
constexpr TextId kBought{612023}, kTooFewDiamonds{25520};

constexpr auto kChosenDice = "E55017_QM", kRandomDice = "E55014_QM";
constexpr AudioId kDiceSound{2236};
constexpr double kRollSeconds = 0.8, kFaceSeconds = 0.7;
// Limits only the picture of the face. A move of 8 steps shows 6 pips, but the figure still walks
// all 8.
constexpr int kMostPips = 6;

// Both are counted from the same moment, so when one fight takes a building and unlocks the last
// one, the unlocking starts 0.7 seconds after the conquest.
constexpr double kConquestDelay = 0.5, kUnlockDelay = 1.2;

// The list holds the first six places of kBuildings. The seventh building is handled apart in
// openBuilding.
constexpr int kListed = 6;
constexpr double kListSeconds = 0.5, kListOpenX = 230, kListClosedX = -140, kLockedAlpha = 0.5;

/// By a fight or its result.
bool isCovered() {
    return Game().UI.getIsOpenUI(UI::BattleScene) || Game().UI.getIsOpenUI(UI::EndlessBattleSuccView);
}

ActivityBoardController& board() {
    return ActivityBoardController::get();
}

const std::optional<MonopolyBoard>& record() {
    return board().getModel().getMonoplyData();
}

void askForThrow(TextId question, Amount price, Callback<> onPaid) {
    askForDiamonds(price, std::move(onPaid), {.question = lang(question, price), .onShort = kTooFewDiamonds});
}

}  // namespace

HallLook ActivityArtifactAdventMonopolyView::getLook() const {
    return {.background = PathUtil::getJpgPath("activity_594"), .hasBanner = false};
}

void ActivityArtifactAdventMonopolyView::requestData() {
    readBoard();
    // If a fight of this activity is still running, the page asks for it again at once.
    if (BattleController::get().getIsInBattleTime(BATTLE_TYPE::YunyingArtifactMonoply))
        BattleController::get().reqStartBattle(BATTLE_TYPE::YunyingArtifactMonoply, {.id = getActivityId()});
}

void ActivityArtifactAdventMonopolyView::setUp() {
    find("wt_dice")->setVisible(false);
    find("wt_list")->setVisible(false);
    enableUpdate(true);
}

void ActivityArtifactAdventMonopolyView::bindAllEvents() {
    _field->setOnBuilding(whileAlive([this](int building) { openBuilding(building); }));
    onClick("btn_roll", &ActivityArtifactAdventMonopolyView::roll);
    onClick("btn_select", &ActivityArtifactAdventMonopolyView::choose);
    onClick("btn_plus", &ActivityArtifactAdventMonopolyView::buy);
    onClick("btn_switch", [this] {
        // Changes only which counter is in front. The look of the dice depends on _isChosenThrow,
        // which roll and choose set.
        _showsChosen = !_showsChosen;
        showCounters();
    });
    onClick("btn_list", &ActivityArtifactAdventMonopolyView::toggleList);
    bindHelpButton(find("btn_help"), kHelp);
    // Buildings are numbered from 1 here and in the field's callback, while the entries are
    // indexed from 0.
    for (int building = 1; building <= std::ssize(_entries); ++building)
        onClick(at(_entries, building - 1), [this, building] { openBuilding(building); });
}

void ActivityArtifactAdventMonopolyView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::EventAAMonoplyInit, &ActivityArtifactAdventMonopolyView::readBoard);
    addGlobalEventHandler(Event::EventAAMonoplyUpdate, &ActivityArtifactAdventMonopolyView::onBoardUpdate);
    // News held back because the result screen covered the board gets its second chance here.
    addGlobalEventHandler(Event::UI_CLOSE, [this](const UIChange& closed) {
        if (closed.name == UI::EndlessBattleSuccView) announceNews();
    });
}

/// Nobody else would claim what lies where the figure was going.
void ActivityArtifactAdventMonopolyView::deactive() {
    // Emptying _target also makes stop return early, should the walk still report its end, so the
    // award is not claimed twice.
    if (_target) board().reqArtifactAdventMonoplySendPosAward(getActivityId(), *std::exchange(_target, std::nullopt));
    endRoll();
    _field->removeFigure();
    _field->stopEffects();
}

// The record.

void ActivityArtifactAdventMonopolyView::readBoard() {
    if (!record()) return logError("ActivityArtifactAdventMonopoly data no init");
    _board = record();
    showCounters();
    showBuildingList();
    _field->showBuildings(_board->posDic);
    _field->showItems(_board->posDic);
    // During a move the figure is left alone; stop compares its place with curPos afterwards and
    // walks on if they differ.
    if (_target) return;
    _position = _board->curPos;
    _field->placeFigure(_position);
}

void ActivityArtifactAdventMonopolyView::onBoardUpdate() {
    if (!_board || !record()) return;
    // The exchange puts the new board in place first and hands over the former one, as noteNews
    // compares its argument with _board.
    noteNews(*std::exchange(_board, record()));
    showCounters();
    showBuildingList();
    // From 28 to 3 this gives 30 - 28 + 3 = 5 steps. An update that does not move the player gives
    // 0, and showThrow ignores it.
    if (!_target) showThrow(MonopolyWay::stepsBetween(_position, _board->curPos));
}

void ActivityArtifactAdventMonopolyView::noteNews(const MonopolyBoard& former) {
    for (const auto& [position, old] : former.posDic) {
        const MonopolyBuilding state = getOr(_board->posDic, position).state;
        // Only the change from Open to Taken counts, so buildings that were already taken are not
        // celebrated again. If one update takes several, the one at the highest position is kept.
        if (old.type != MonopolyCell::Plain && old.state == MonopolyBuilding::Open && state == MonopolyBuilding::Taken)
            _conquered = position;
        if (old.type == MonopolyCell::LastBuilding && old.state == MonopolyBuilding::Locked &&
            state == MonopolyBuilding::Open)
            _isUnlocked = true;
    }
    announceNews();
}

// Leaves the news noted; it is cleared only when it is really shown. The method can therefore be
// called again, after an update or after the result screen closes.
void ActivityArtifactAdventMonopolyView::announceNews() {
    if (_conquered) delayCallback(kConquestDelay, &ActivityArtifactAdventMonopolyView::showConquest);
    if (_isUnlocked) delayCallback(kUnlockDelay, &ActivityArtifactAdventMonopolyView::showUnlock);
}

void ActivityArtifactAdventMonopolyView::showConquest() {
    if (_conquered && !isCovered()) _field->playConquest(*std::exchange(_conquered, std::nullopt));
}

void ActivityArtifactAdventMonopolyView::showUnlock() {
    // The cover is tested first. In the other order the exchange would clear the news although
    // nothing was played.
    if (!isCovered() && std::exchange(_isUnlocked, false)) _field->playUnlock();
}

// The counters and the list of buildings.

void ActivityArtifactAdventMonopolyView::showCounters() {
    if (!_board) return;
    find("wt_random")->setVisible(!_showsChosen);
    find("wt_chosen")->setVisible(_showsChosen);
    find<Label>("lab_times")->setText(_board->times);
    find<Label>("lab_buyTimes")->setText(_board->buyTimes);
    find<Label>("lab_purchases")->setText(lang(kPurchasesLeft, _board->buyTotalTimes));
    startCountdown(find<Label>("lab_nextThrows"), secondsUntil(_board->refreshTime),
                   {.format = detached([](Seconds left) { return lang(kNextThrows, TimeUtil::getHMSByTime(left)); })});

    // The switch carries the number of the counter that is hidden now, and its red dot says that
    // throws are left there.
    const int others = _showsChosen ? _board->times : _board->buyTimes;
    find("img_switch")->setPicture(_showsChosen ? "monoply_24.png" : "monoply_22.png");
    find<Label>("lab_switch")->setText(others);
    UIUtil::setRedDocVisible(find("btn_switch"), others > 0);
}

void ActivityArtifactAdventMonopolyView::showBuildingList() {
    bool isAnyOpen = false;
    for (int i = 0; i < kListed; ++i) {
        const MonopolyBuilding state = getOr(_board->posDic, MonopolyWay::kBuildings[i]).state;
        const bool isLocked = state == MonopolyBuilding::Locked;
        const Ref<Widget>& entry = at(_entries, i);
        UIUtil::setRedDocVisible(entry, state == MonopolyBuilding::Open);
        entry->find("img_entryLock")->setVisible(isLocked);
        entry->find("img_build")->setAlpha(isLocked ? kLockedAlpha : 1);
        entry->find("img_build")->setGray(isLocked);
        entry->find("img_name")->setGray(isLocked);
        isAnyOpen = isAnyOpen || state == MonopolyBuilding::Open;
    }
    // The last building is not among the entries, so it does not light this dot when it opens.
    UIUtil::setRedDocVisible(find("btn_list"), isAnyOpen);
}

void ActivityArtifactAdventMonopolyView::toggleList() {
    _isListOpen = !_isListOpen;
    const Ref<Widget> list = find("wt_list");
    const Vec2 place(_isListOpen ? kListOpenX : kListClosedX, list->getPositionY());
    // Without this, a list reopened while it was closing would still be hidden by the end of the
    // old sequence.
    list->stopAllActions();
    list->setVisible(true);
    const auto slide = act::spawn(act::moveTo(kListSeconds, place), act::fadeIn(kListSeconds));
    list->runAction(_isListOpen ? slide : act::sequence(slide, act::hide()));
    find("img_arrow")->setFlippedX(_isListOpen);
}

void ActivityArtifactAdventMonopolyView::openBuilding(int building) {
    if (!_board) return;
    // Turns the number into a place on the board: building 3 opens position 9.
    if (building <= kListed)
        return board().openMonoplyDefenseView(getActivityId(), at(MonopolyWay::kBuildings, building - 1));

    const auto cells = valuesOf(_board->posDic);
    // The last building is found by its type, so its position comes from the server's cell and not
    // from kBuildings.
    const auto* last = findBy(cells, &ActivityArtifactAdventMonopolyVo::type, MonopolyCell::LastBuilding);
    if (!last) return;
    if (last->state != MonopolyBuilding::Locked) return board().openMonoplyDefenseView(getActivityId(), last->pos);
    TipsController::get().showTips(kLastIsLocked);
    // Points at every ordinary building not yet taken, whether it is locked or open.
    _field->pointAt(mapped(filtered(cells,
                                    [](const ActivityArtifactAdventMonopolyVo& cell) {
                                        return cell.type == MonopolyCell::Building &&
                                               cell.state != MonopolyBuilding::Taken;
                                    }),
                           &ActivityArtifactAdventMonopolyVo::pos));
}

// Throws.

bool ActivityArtifactAdventMonopolyView::checkIdle() const {
    // _target is still empty between the request and the update that answers it, so the controller
    // is asked as well.
    const bool isBusy = _target || board().isMonopolyThrown();
    if (isBusy) TipsController::get().showTips(kBusy);
    return !isBusy;
}

void ActivityArtifactAdventMonopolyView::roll() {
    if (!_board || !checkIdle()) return;
    if (_board->times <= 0) return TipsController::get().showTips(kNoThrow);
    // Has to be settled before the update arrives, because showThrow picks the dice by it.
    _isChosenThrow = false;
    board().reqArtifactAdventMonoplyDicing(getActivityId());
}

void ActivityArtifactAdventMonopolyView::choose() {
    if (!_board || !checkIdle()) return;
    const auto pick = [this] {
        _isChosenThrow = true;
        board().openMonoplySelectView(getActivityId());
    };
    // A chosen throw in stock is used straight away. With none in stock the player is offered one
    // for diamonds, and if none can be bought either, he only gets a tip.
    if (_board->buyTimes > 0) return pick();
    if (_board->buyTotalTimes <= 0) return TipsController::get().showTips(kNoThrow);
    // This callback sets a member and opens the selection, so it is tied to the life of the page.
    askForThrow(kAskToBuyAndChoose, _board->buyPrice, whileAlive([this, pick] {
                    board().reqArtifactAdventMonoplyBuyTimes(getActivityId());
                    pick();
                }));
}

void ActivityArtifactAdventMonopolyView::buy() {
    if (!_board || !checkIdle()) return;
    if (_board->buyTotalTimes <= 0) return TipsController::get().showTips(kNoPurchase);
    // Captures only the id and not the page, so the purchase can go through even if the page is
    // gone by then.
    askForThrow(kAskToBuy, _board->buyPrice, detached([activityId = getActivityId()] {
                    board().reqArtifactAdventMonoplyBuyTimes(activityId);
                    TipsController::get().showTips(kBought);
                }));
}

void ActivityArtifactAdventMonopolyView::showThrow(int steps) {
    if (steps <= 0) return;
    // Taking 1 off before the remainder and adding it after keeps the result within 1 to 30. From
    // 28 with 5 steps it is 32 % 30 + 1 = 3, and from 25 with 5 steps it is 30 and not 0.
    _target = (_position + steps - 1) % MonopolyWay::kCells + 1;
    find("wt_dice")->setVisible(true);
    // The old face is cleared so that it does not show behind the rolling dice.
    find("img_dice")->setPicture("");
    Game().UIEffect.addSpineRo(*find("img_dice"), _isChosenThrow ? kChosenDice : kRandomDice,
                               {.action = "action1", .loop = true});
    Game().Audio.play(kDiceSound);
    // The dice roll for 0.8 seconds and the face stays for 0.7, so the walk begins 1.5 seconds
    // after the throw is shown.
    delayCallback(kRollSeconds, [this, steps] {
        endRoll();
        // endRoll has just hidden the dice, so they are shown again for the face.
        find("wt_dice")->setVisible(true);
        find("img_dice")
            ->setPicture(
                fmt::format("{}_{}.png", _isChosenThrow ? "monoply_dice" : "treasurehunt", std::min(steps, kMostPips)));
        delayCallback(kFaceSeconds, [this, steps] {
            find("wt_dice")->setVisible(false);
            _field->walk(_position, steps, whileAlive([this] { stop(); }));
        });
    });
}

void ActivityArtifactAdventMonopolyView::endRoll() {
    // Both effects are removed, whichever was playing, so the caller need not know the kind of
    // throw.
    for (const char* effect : {kChosenDice, kRandomDice}) Game().UIEffect.removeSpine(*find("img_dice"), effect);
    find("wt_dice")->setVisible(false);
}

void ActivityArtifactAdventMonopolyView::stop() {
    if (!_target) return;
    // _target is emptied before anything else, so that the showThrow at the end can set a new one.
    _position = *std::exchange(_target, std::nullopt);
    board().reqArtifactAdventMonoplySendPosAward(getActivityId(), _position);
    _field->showItems(_board->posDic);
    const ActivityArtifactAdventMonopolyVo cell = getOr(_board->posDic, _position);
    if (cell.type == MonopolyCell::Building) {
        _field->showBuildings(_board->posDic);
        // Only a building on the way opens by itself. The last one stands at 31, which no walk
        // reaches, and is opened by a click.
        if (cell.state != MonopolyBuilding::Taken) board().openMonoplyDefenseView(getActivityId(), _position);
    }
    // The server may have moved him on meanwhile.
    showThrow(MonopolyWay::stepsBetween(_position, _board->curPos));
}
