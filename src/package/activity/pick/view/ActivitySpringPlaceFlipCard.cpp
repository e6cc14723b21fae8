/*
 * Turns cards for a price and gives prizes for lines of three whose kinds match a combination. The
 * combinations are loaded first, and onCombinations then asks for the board record that onInfo
 * stores. A draw is sent at once, and onDrawn merges its cards into the record, finds new lines
 * and holds the board while the cards turn and the lines light up. onSettled then announces the
 * prizes, frees the board and shows the record again, including one that came in the meantime.
 * _info, _prizes and _achieved carry the state between these steps.
 */
#include "package/activity/pick/view/ActivitySpringPlaceFlipCard.h"

#include "core/mvc/ViewKit.h"
#include "core/renderobject/SpineAnimationRo.h"
#include "core/utils/UIUtil.h"
#include "package/activity/ActivityController.h"
#include "package/activity/pick/ActivityPickController.h"
#include "package/activity/pick/view/CardBoard.h"
#include "package/activity/pick/view/SpringPlacePopups.h"
#include "package/common/CostLine.h"
#include "package/common/CostSlot.h"
#include "package/common/Figures.h"
#include "package/common/Holdings.h"
#include "package/common/Recharge.h"
#include "package/props/PropsTables.h"
#include "package/tips/TipsController.h"
#include "platform/engine/Action.h"

namespace {

constexpr TextId kResetsLeft{25329}, kResetFor{604}, kNoResetLeft{37069}, kNothingTurned{614523}, kAskToReset{614524};
constexpr TextId kTooFew{609047}, kHeld{614514};

struct Line {
    /// From 1, row by row.
    std::array<int, 3> cells;
    /// Crosses them.
    const char* picture;
};
constexpr Line kLines[] = {{{1, 2, 3}, "imgLineTop"},  {{4, 5, 6}, "imgLine4To6"}, {{7, 8, 9}, "imgLineBottom"},
                           {{1, 4, 7}, "imgLineLeft"}, {{2, 5, 8}, "imgLine2To8"}, {{3, 6, 9}, "imgLineRight"},
                           {{1, 5, 9}, "imgLine1To9"}, {{3, 5, 7}, "imgLine7To3"}};
constexpr double kLineDelay = 0.5, kLineFade = 0.8, kPause = 0.5;
constexpr auto kCardLight = "E10132_QM";

// The pictures are numbered one above the kind, so kind 2 uses ActivitySpringPlace_3.png.
std::string facePicture(int kind) {
    return fmt::format("ActivitySpringPlace_{}.png", kind + 1);
}

// A combination may carry no awards. It still lights its line, but alone it brings neither the
// pause nor the congratulations.
bool hasAwards(const std::vector<SpringPlacePrize>& prizes) {
    return findIf(prizes, [](const SpringPlacePrize& prize) { return !prize.awards.empty(); }) != nullptr;
}

}  // namespace

HallLook ActivitySpringPlaceFlipCard::getLook() const {
    return {.background = PathUtil::getPngPath("ActivitySpringPlace/ActivitySpringPlace_bg1")};
}

/// The board comes after the combinations that it is compared with.
void ActivitySpringPlaceFlipCard::requestData() {
    ActivityPickController::get().reqCfgSpringPlace(getActivityId());
}

void ActivitySpringPlaceFlipCard::setUp() {
    _board = CardBoard::create(*this, findNumbered("wt_card"),
                               {.onTap = whileAlive([this](int card) { drawOne(card); }),
                                .onSettled = whileAlive([this] { onSettled(); }),
                                .onUnanswered = whileAlive([this] { requestData(); })});
    clearLines();
    for (const char* button : {"btn_all", "btn_reset", "btn_source"}) needsData(find(button));
}

void ActivitySpringPlaceFlipCard::bindAllEvents() {
    onClick("btn_all", &ActivitySpringPlaceFlipCard::drawAll);
    onClick("btn_reset", &ActivitySpringPlaceFlipCard::reset);
    onClick("btn_source", [this] { openSourcesOf({_info.costTid}); });
    onClick("btn_award", [this] {
        if (!_prizes.empty()) Game().UI.openUI(UI::ActivitySpringPlaceFlipCardAwardList, _prizes);
    });
    onClick("btn_more", [this] { Game().UI.openUI(UI::ActivitySpringPlaceFlipCardTask, {getActivityId()}); });
}

void ActivitySpringPlaceFlipCard::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::EventActivityCfgSpringPlace, &ActivitySpringPlaceFlipCard::onCombinations);
    hear(Event::EventActivitySpringPlaceInfo, &ActivitySpringPlaceFlipCard::onInfo);
    hear(Event::EventActivitySpringPlaceDraw, &ActivitySpringPlaceFlipCard::onDrawn);
    addGlobalEventHandler(Event::HOLDINGS_UPDATE, &ActivitySpringPlaceFlipCard::showHeld);
    hearTasks();
}

void ActivitySpringPlaceFlipCard::deactive() {
    _board->drop();
    for (const UIName popup :
         {UIName(UI::ActivitySpringPlaceFlipCardTask), UIName(UI::ActivitySpringPlaceFlipCardAwardList),
          UIName(UI::ActivitySpringPlaceFlipCardCongratulationsView)})
        Game().UI.closeUI(popup);
    // Prizes that a running reveal had not announced yet are shown on leaving. This has to follow
    // the loop above, which closes the same window.
    congratulate();
}

void ActivitySpringPlaceFlipCard::onCombinations(const SpringPlaceCombinations& combinations) {
    if (combinations.activityId != getActivityId()) return;
    // Rebuilding the list also forgets which prizes were achieved. The next showBoard finds them
    // again from the cards.
    _prizes.clear();
    for (const SpringPlaceCombination& combination : combinations.comList)
        _prizes.push_back({static_cast<int>(_prizes.size()) + 1, combination.cards, combination.awards});
    if (!_prizes.empty()) showHeads(*find("wt_grand"), _prizes.front().cards);
    ActivityController::get().reqActivityInfo(getActivityId());
}

void ActivitySpringPlaceFlipCard::onInfo(const SC_SEND_SPRING_PLACE_INFO& info) {
    _reset.end();
    _info = info;
    // Puts card 1 at place 0 and so on, since showBoard and takeLines look a card up by its number
    // less one.
    sortBy(_info.cardList, &SpringPlaceCard::index);
    find<Label>("lab_resets")->setText(lang(kResetsLeft, info.resetTime));
    find<Label>("lab_price")->setText(lang(kResetFor, info.resetCostNum));
    find("img_price")->setPicture(itemIconPath(info.resetCostTid));
    find("wt_price")->restack();
    showHeld();
    UIUtil::setRedDocVisible(find("btn_more"), info.redState == 1);
    // A board in motion is left alone. onSettled shows the stored record when the motion is over.
    if (!_board->isUnderWay()) showBoard();
}

void ActivitySpringPlaceFlipCard::showHeld() {
    if (_info.activityId != 0) find<Label>("lab_held")->setText(lang(kHeld, Holdings::count(_info.costTid)));
}

void ActivitySpringPlaceFlipCard::showBoard() {
    std::vector<int> covered;
    for (int number = 1; number <= std::min<int>(_board->getCount(), std::ssize(_info.cardList)); ++number) {
        const SpringPlaceCard& card = _info.cardList[number - 1];
        if (card.cardFlag == 0) {
            // Cards that the record has covered again are gathered, so that they turn back
            // together instead of one by one.
            if (_board->isFaceUp(number)) covered.push_back(number);
            continue;
        }
        _board->getCard(number)->find("wt_face")->setPicture(facePicture(card.cardName));
        if (!_board->isFaceUp(number)) _board->lay(number, true);
    }
    // The flag is used up here, because onSettled can show the same record again and must not wipe
    // lines that were found since.
    if (std::exchange(_info.playFlag, 0) == 1 || !covered.empty()) clearLines();
    // Lines that a record already contains are drawn on the board but not congratulated. The list
    // is thrown away, unlike _achieved, which onDrawn fills.
    std::vector<SpringPlacePrize> seen;
    takeLines(seen);
    // A full board rests until the server has renewed it.
    _board->hold(!_info.cardList.empty() && countCovered() == 0);
    _board->turnBack(covered);
    find<Label>("lab_all")->setText(toText(countCovered()));
}

int ActivitySpringPlaceFlipCard::countCovered() const {
    return static_cast<int>(std::ranges::count(_info.cardList, 0, &SpringPlaceCard::cardFlag));
}

std::vector<int> ActivitySpringPlaceFlipCard::takeLines(std::vector<SpringPlacePrize>& achieved) {
    std::vector<int> lines;
    for (int line = 0; line < std::ssize(kLines); ++line) {
        std::vector<int> kinds;
        for (const int cell : kLines[line].cells) {
            const SpringPlaceCard card = atOr(_info.cardList, cell - 1);
            kinds.push_back(card.cardFlag == 0 ? 0 : card.cardName);
        }
        // Order on the board does not matter: 3, 1, 2 becomes 1, 2, 3. The comparison is for equal
        // lists, so a combination can match only if its own cards are in ascending order. A
        // covered card enters as 0.
        std::ranges::sort(kinds);
        SpringPlacePrize* prize = findBy(_prizes, &SpringPlacePrize::cards, kinds);
        // A combination counts once until clearLines. If two lines show the same kinds, the one
        // that stands first in kLines is taken and the other stays unlit.
        if (!prize || prize->isAchieved) continue;
        prize->isAchieved = true;
        achieved.push_back(*prize);
        lines.push_back(line);
        const Ref<Widget> picture = find(kLines[line].picture);
        picture->setVisible(true);
        picture->setOpacity(0);
        // The picture is visible but fully transparent for 0.5 seconds and complete after 1.3,
        // which leaves time for the cards to turn.
        picture->runAction(act::sequence(act::delay(kLineDelay), act::fadeIn(kLineFade)));
    }
    return lines;
}

void ActivitySpringPlaceFlipCard::clearLines() {
    for (SpringPlacePrize& prize : _prizes) prize.isAchieved = false;
    for (const Line& line : kLines) {
        // A fade that is still waiting or running is stopped first, so that it does not go on
        // working on a hidden picture.
        find(line.picture)->stopAllActions();
        find(line.picture)->setVisible(false);
    }
}

bool ActivitySpringPlaceFlipCard::canTurn(int cards) {
    if (_info.activityId == 0 || _reset.isUnderWay() || _board->isUnderWay(CardBoard::kAll)) return false;
    // Each card costs one, and those already asked for are counted in. With 4 held and 3 asked
    // for, one more passes and two do not.
    const bool isHeld = Holdings::count(_info.costTid) >= cards + _board->countAsked();
    if (!isHeld) TipsController::get().showTips(kTooFew);
    return isHeld;
}

void ActivitySpringPlaceFlipCard::drawOne(int card) {
    if (!canTurn(1)) return;
    // Nothing turns yet, because the face is not known until onDrawn brings it.
    ActivityPickController::get().reqSpringPlaceDraw(getActivityId(), SpringPlaceDraw::One, card);
    _board->begin(card);
}

void ActivitySpringPlaceFlipCard::drawAll() {
    // All or nothing: with 6 cards covered and 5 held, the draw is refused and no part of it is
    // sent.
    if (_board->isUnderWay() || !canTurn(countCovered())) return;
    ActivityPickController::get().reqSpringPlaceDraw(getActivityId(), SpringPlaceDraw::All);
    _board->begin(CardBoard::kAll);
}

void ActivitySpringPlaceFlipCard::onDrawn(const SC_SPRING_PLACE_DRAW& drawn) {
    std::vector<int> turned;
    _board->refuse(CardBoard::kAll);
    for (const SpringPlaceCard& news : drawn.cardList) {
        SpringPlaceCard* card = findBy(_info.cardList, &SpringPlaceCard::index, news.index);
        // Cards that the record does not know, that are still covered, or that have no place on
        // the board are passed over.
        if (!card || news.cardFlag == 0 || news.index < 1 || news.index > _board->getCount()) continue;
        _board->refuse(news.index);
        // What the board shows counts: a record may have told of the card already.
        if (_board->isFaceUp(news.index)) continue;
        *card = news;
        turned.push_back(news.index);
    }
    find<Label>("lab_all")->setText(toText(countCovered()));
    if (turned.empty()) return;

    // Runs after the whole answer has been merged, since a line may need several of the new cards.
    // What it finds stays in _achieved until congratulate takes it.
    const std::vector<int> lines = takeLines(_achieved);
    // The hold lasts over turning, lighting and pause, and onSettled lifts it.
    _board->hold(true);
    reveal(turned, lines, hasAwards(_achieved) || countCovered() == 0 ? kPause : 0);
}

/// The last card stands for all that were drawn with it.
void ActivitySpringPlaceFlipCard::reveal(const std::vector<int>& cards, const std::vector<int>& lines, double pause) {
    // The list must not be empty here; onDrawn returns before this when no card has turned.
    const int last = cards.back();
    _board->reveal(last, whileAlive([this, cards, lines, last, pause] {
                       const Callback<> finish = whileAlive([this, last, pause] { _board->finish(last, pause); });
                       for (const int card : cards) {
                           if (const auto* turned = findBy(_info.cardList, &SpringPlaceCard::index, card))
                               _board->getCard(card)->find("wt_face")->setPicture(facePicture(turned->cardName));
                           const Callback<> light = whileAlive([this, lines, finish] { lightLines(lines, finish); });
                           // Just one card carries the callback. With cards 2, 5 and 9, the lines
                           // are lit and the board is finished once, by way of 9.
                           _board->turn(card, true, card == last ? light : Callback<>());
                       }
                   }));
}

void ActivitySpringPlaceFlipCard::lightLines(const std::vector<int>& lines, const Callback<>& onEnd) {
    Ref<SpineAnimationRo> last;
    for (const int line : lines)
        for (const int cell : kLines[line].cells) last = playSpineOnce(*_board->getCard(cell), kCardLight);
    // With no line to light, the end is reported at once. Without this call the board would never
    // be told to finish. Otherwise any of the effects can serve for the duration, as they all play
    // the same animation.
    if (!last) return onEnd();
    delayCallback(last->getDuration(), [onEnd] { onEnd(); });
}

void ActivitySpringPlaceFlipCard::onSettled() {
    congratulate();
    // Has to come before showBoard, which sets the hold again when the board is full.
    _board->hold(false);
    showBoard();
}

void ActivitySpringPlaceFlipCard::congratulate() {
    // Emptied before the window opens, so that leaving the page after the board has settled does
    // not announce the same prizes twice.
    const std::vector<SpringPlacePrize> achieved = std::exchange(_achieved, {});
    if (hasAwards(achieved)) Game().UI.openUI(UI::ActivitySpringPlaceFlipCardCongratulationsView, achieved);
}

void ActivitySpringPlaceFlipCard::reset() {
    if (_board->isUnderWay()) return;
    if (_info.resetTime <= 0) return TipsController::get().showTips(kNoResetLeft);
    // If all cards are covered there is nothing to renew, and the player is told so before being
    // asked to pay.
    if (countCovered() == std::ssize(_info.cardList)) return TipsController::get().showTips(kNothingTurned);
    if (!checkDiamondsOrAsk(_info.resetCostNum)) return;
    TipsController::get().openCustomTipsMessageView(
        lang(kAskToReset, _info.resetCostNum), whileAlive([this] {
            // A card may have been tapped while the question was open, so the board is tested
            // again. The mark set here keeps canTurn from allowing draws until onInfo brings the
            // next record.
            if (_board->isUnderWay() || !_reset.begin(find("btn_reset"))) return;
            ActivityPickController::get().reqResetSpringPlaceDraw(getActivityId());
        }));
}
