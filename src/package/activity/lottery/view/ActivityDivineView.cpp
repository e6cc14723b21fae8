/*
 * Lets the player draw from a set of cards, one or ten times at once, renew the cards and buy the
 * item that pays the draws. A draw goes from the request through onDrawn into runLight, whose end
 * marks the hits and finishes the DrawCourse; onRevealed then paints the cards from _info and sets
 * them swaying again. A renewal goes through onRefreshed into exchangeCards. That one moves the
 * cards themselves, while entrance and swaying turn the wt_face inside them. checkIdle keeps draws
 * and renewals apart. A second small screen lists the awards.
 */
#include "package/activity/lottery/view/ActivityDivineView.h"

#include "base/Random.h"
#include "core/mvc/ViewKit.h"
#include "core/renderobject/SpineAnimationRo.h"
#include "core/utils/UIUtil.h"
#include "package/activity/lottery/ActivityLotteryController.h"
#include "package/activity/lottery/ActivityLotteryEvents.h"
#include "package/activity/view/ActivityViewMaster.h"
#include "package/common/CostLine.h"
#include "package/common/DrawCourse.h"
#include "package/common/Figures.h"
#include "package/common/HeldItem.h"
#include "package/common/RunningLight.h"
#include "package/props/PropsController.h"
#include "package/props/PropsTables.h"
#include "package/props/view/PropItem.h"
#include "package/shop/ShopController.h"
#include "package/tips/TipsController.h"
#include "platform/engine/Action.h"

namespace {

constexpr TextId kRefreshesLeft{613406}, kTooFew{613407}, kNoRefreshLeft{613409}, kAskToRefresh{613410};
constexpr TextId kRefreshing{614819}, kRefreshFailed{614820}, kRolling{614825}, kTooFewDiamonds{53122};

// The place in kButtons is also the place in _buttonEffects. `times` serves twice, as the number
// of draws sent to the server and as the number of items they cost.
struct DrawButton {
    const char *button, *holder, *icon, *effect;
    int times;
};
constexpr DrawButton kButtons[] = {{"btn_one", "wt_one", "img_one", "E55027_QM", 1},
                                   {"btn_ten", "wt_ten", "img_ten", "E55028_QM", 10}};
constexpr auto kHit = "E55029_QM";

constexpr double kStep = 0.1, kPauseAtPrize = 0.5;
/// The steps of a run, at least. The first on the page is one shorter.
constexpr int kLeastSteps = 17;
constexpr int kCardsInRow = 4;

constexpr double kEntrance = 0.1, kEntranceWay = 120;
constexpr double kSway = 3, kSwayTime = 0.8, kTurned = 30;
constexpr double kFlight = 0.3, kPacked = 0.1, kBetweenCards = 0.1;

// Every type but 1 and 2 shares the third picture.
const char* groundOf(int type) {
    return type == 1 ? "divine_4.png" : type == 2 ? "divine_5.png" : "divine_6.png";
}

// Never ends by itself; runLight and playEntrance end it with stopAllActions. The first side is
// left to chance, so that the cards do not all swing in step.
void sway(const Ref<Widget>& card) {
    const double side = Random::get().between(0, 1) == 0 ? kSway : -kSway;
    card->runAction(act::repeatForever(act::sequence(act::rotateTo(kSwayTime, side), act::rotateTo(kSwayTime, -side))));
}

/// From beside its place into it.
void slideIn(const Ref<Widget>& widget, Vec2 from) {
    // The jump and the move cancel out, so the widget ends where it stood: at x 200 with a way of
    // 120 it starts from 320 and returns to 200.
    widget->setPosition(widget->getPosition() + from);
    widget->runAction(act::moveBy(kEntrance, from * -1));
}

}  // namespace

HallLook ActivityDivineView::getLook() const {
    return {.background = PathUtil::getJpgPath(fmt::format("activity_{}", getActivityId()))};
}

void ActivityDivineView::setUp() {
    // Remembered before any card has moved, because exchangeCards takes the cards away and sends
    // them back to these places.
    _places = mapped(_cards, [](const Ref<Widget>& card) { return card->getPosition(); });
    // Each step shows the frame of one card and hides all the others. Cells count from 1 and cards
    // from 0, hence the i + 1.
    _light = RunningLight::create(getRoot(), static_cast<int>(_cards.size()), whileAlive([this](int cell) {
                                      for (int i = 0; i < std::ssize(_cards); ++i)
                                          at(_cards, i)->find("img_select")->setVisible(i + 1 == cell);
                                  }));
    _draw = DrawCourse::create(*this, {.onRevealed = whileAlive([this] { onRevealed(); }),
                                       .onUnanswered = whileAlive([this] { requestData(); })});
    for (const char* button : {"btn_one", "btn_ten", "btn_refresh", "btn_buy"}) needsData(find(button));
}

void ActivityDivineView::bindAllEvents() {
    for (int i = 0; i < std::ssize(kButtons); ++i) onClick(kButtons[i].button, [this, i] { draw(i); });
    onClick("btn_refresh", &ActivityDivineView::refresh);
    onClick("btn_buy", &ActivityDivineView::buy);
    onClick("btn_award", [this] { ActivityLotteryController::get().openDivineAwardView(getActivityId()); });
}

void ActivityDivineView::addAllGlobalEventHandler() {
    hear(Event::EventDivineDataInit, &ActivityDivineView::onInfo);
    hear(Event::EventDivineDrawBack, &ActivityDivineView::onDrawn);
    hear(Event::EventDivineRefresh, &ActivityDivineView::onRefreshed);
    addGlobalEventHandler(Event::HOLDINGS_UPDATE, &ActivityDivineView::showRedDots);
}

void ActivityDivineView::active() {
    playEntrance();
}

void ActivityDivineView::deactive() {
    _light->stop();
    _draw->leave();
}

void ActivityDivineView::playEntrance() {
    if (const Ref<ActivityViewMaster> hall = getHall()) slideIn(hall->getRoot()->find("img_bg3"), {0, -kEntranceWay});
    slideIn(find("wt_cost"), {kEntranceWay, 0});
    slideIn(find("wt_refresh"), {-kEntranceWay, 0});
    for (int i = 0; i < std::ssize(kButtons); ++i) playButton(i);
    for (int i = 0; i < std::ssize(_cards); ++i) {
        using namespace act;
        const Ref<Widget> card = at(_cards, i)->find("wt_face");
        const double side = i < kCardsInRow ? kSway : -kSway;
        // A sway from before would go on forever and turn the face against the new sequence.
        card->stopAllActions();
        // The turn, one swing and the turn back take 0.1 + 0.2 + 0.4 + 0.2 + 0.1, which is 1 in
        // all, and only then does the endless sway take over. The first row swings to 3 first, the
        // other to -3.
        card->runAction(sequence(turnTo(kEntrance, kTurned), rotateTo(kSwayTime / 4, side),
                                 rotateTo(kSwayTime / 2, -side), rotateTo(kSwayTime / 4, 0), turnTo(kEntrance, 0),
                                 call(card->whileAlive([&card = *card] { sway(refOf(card)); }))));
    }
}

// Hides the button while its effect plays in the holder, and shows it again after one loop. If the
// effect is still there from an earlier call, it is played again and no second one is laid over
// it.
void ActivityDivineView::playButton(int index) {
    Ref<SpineAnimationRo>& effect = _buttonEffects[index];
    const Ref<Widget> button = find(kButtons[index].button), holder = find(kButtons[index].holder);
    button->setVisible(false);
    if (!effect) {
        effect = addSpineToNode(*holder, kButtons[index].effect, {.position = holder->getSize().center()});
        effect->registerOneLoopCompleteHandler(whileAlive([this, index, button] {
            // The slot is emptied as the effect is destroyed, so the next call builds a new one
            // and does not play a dead one.
            if (_buttonEffects[index]) std::exchange(_buttonEffects[index], nullptr)->destroy();
            button->setVisible(true);
        }));
    }
    effect->playCustom(SpineAnimationRo::ActionName::action_1);
}

void ActivityDivineView::onInfo(const SC_TAI_BAI_DRAW_INFO& info) {
    _info = info;
    find<Label>("lab_refreshes")->setText(lang(kRefreshesLeft, info.remaindTimes, info.limitTimes));
    // During a draw the cards keep the prizes that the light runs over, and onRevealed paints the
    // new ones. The cost does not have to wait.
    if (!_draw->isUnderWay()) showCards();
    showCost();
}

void ActivityDivineView::showCards() {
    for (std::size_t i = 0; i < std::min(_cards.size(), _info.showList.size()); ++i) {
        const TaibaiPrize& prize = _info.showList[i];
        const Ref<Widget> card = _cards[i];
        card->find("img_ground")->setPicture(groundOf(prize.type));
        // There is no shared picture as with the ground: a prize of type 3 needs a
        // divine_name_3.png.
        card->find("img_name")->setPicture(fmt::format("divine_name_{}.png", prize.type));
        PropItem::createItem(card->find("wt_icon"), ItemCount{prize.tid, prize.num}, {.scale = 0.7});
    }
}

void ActivityDivineView::showCost() {
    _held = createHeldItem(find("wt_held"), _info.costTid);
    const std::string icon = itemIconPath(_info.costTid);
    for (const DrawButton& button : kButtons) find(button.icon)->setPicture(icon);
    showRedDots();
}

void ActivityDivineView::showRedDots() {
    // Holdings can change before the first info has told what a draw costs.
    if (!_info.costTid) return;
    // With 7 of the item, the single draw gets its dot and the ten draws do not.
    for (const DrawButton& button : kButtons)
        UIUtil::setRedDocVisible(find(button.button), Holdings::count(_info.costTid) >= button.times);
}

// Tells the player what he has to wait for, so callers just return on false. A running draw is
// named before a renewal.
bool ActivityDivineView::checkIdle() const {
    if (_draw->isUnderWay())
        TipsController::get().showTips(kRolling);
    else if (isRefreshing())
        TipsController::get().showTips(kRefreshing);
    else
        return true;
    return false;
}

void ActivityDivineView::draw(int index) {
    if (!checkIdle()) return;
    const int times = kButtons[index].times;
    if (Holdings::count(_info.costTid) < times) {
        TipsController::get().showTips(kTooFew);
        return openSourcesOf({_info.costTid, times});
    }
    ActivityLotteryController::get().onReqTaibaiDraw(getActivityId(), times);
    _draw->begin();
    playButton(index);
}

void ActivityDivineView::onDrawn(const SC_TAI_BAI_DRAW_BACK& drawn) {
    const ItemCounts items = drawn.awardList;
    _draw->reveal({.show = detached([items] { PropsController::get().openGetItemView(0, items); }),
                   .run = whileAlive([this, places = drawn.ids] { runLight(places); })});
}

/// The light goes out on the card before the one that was drawn.
void ActivityDivineView::runLight(const std::vector<int>& places) {
    clearMarks();
    // The faces stay still until onRevealed sets them swaying again.
    for (const Ref<Widget>& card : _cards) card->find("wt_face")->stopAllActions();

    const int count = static_cast<int>(_cards.size());
    // True from the first run on, so only that run gets the shorter least of 16 steps.
    const int least = std::exchange(_hasDrawn, true) ? kLeastSteps : kLeastSteps - 1;
    std::vector<LightStep> steps;
    // Looks at the card that the next step would light. With eight cards, place 4 and a least of
    // 17, a count of 17 leads to card 2, 18 to card 3 and 19 to card 4, so the run has 19 steps
    // and ends on card 3. Of several places, the first one reached ends it. If none matches, it
    // stops one lap after the least, here at 25.
    const auto isOver = [&] {
        const int taken = static_cast<int>(steps.size());
        return taken >= least + count || (taken >= least && contains(places, taken % count + 1));
    };
    while (!isOver()) steps.push_back({static_cast<int>(steps.size()) % count + 1, kStep});
    _light->run(std::move(steps), whileAlive([this, places] {
                    // The hits have to be marked before finish, which starts the pause in which
                    // they are seen.
                    showHits(places);
                    _draw->finish(kPauseAtPrize);
                }));
}

void ActivityDivineView::showHits(const std::vector<int>& places) {
    clearMarks();
    for (int i = 0; i < std::ssize(_cards); ++i) {
        // Goes by cards and not by places, so a card that was hit twice in ten draws still gets
        // one effect.
        if (!contains(places, i + 1)) continue;
        const Ref<Widget>& card = at(_cards, i);
        _hits.push_back(addSpineToNode(*card, kHit, {.position = card->getSize().center()}));
    }
}

void ActivityDivineView::clearMarks() {
    for (const Ref<Widget>& card : _cards) card->find("img_select")->setVisible(false);
    for (const Ref<SpineAnimationRo>& hit : std::exchange(_hits, {})) hit->destroy();
}

// Catches up on what onInfo held back during the draw, and restores the sway that runLight
// stopped.
void ActivityDivineView::onRevealed() {
    showCards();
    for (const Ref<Widget>& card : _cards) sway(card->find("wt_face"));
}

void ActivityDivineView::refresh() {
    if (!checkIdle()) return;
    if (_info.remaindTimes <= 0) return TipsController::get().showTips(kNoRefreshLeft);
    TipsController::get().openCustomTipsMessageView(
        lang(kAskToRefresh), whileAlive([this] {
            // Time has passed since the click, so a draw may have begun in between. The request
            // goes out only if begin agrees, and onRefreshed makes the matching call to end.
            if (!checkIdle() || !_refresh.begin()) return;
            ActivityLotteryController::get().onReqTaibaiDrawRefresh(getActivityId());
        }));
}

void ActivityDivineView::onRefreshed(const SC_TAI_BAI_DRAW_REFRESH_BACK& answer) {
    // Comes before the look at the result, so that a failed renewal does not block the next one.
    _refresh.end();
    if (answer.result != kSuccess) return TipsController::get().showTips(kRefreshFailed);
    // A second exchange on top of the first would give the cards two flights at once.
    if (!_isExchanging) exchangeCards();
}

/// The rows fly to the two buttons, and come back card by card.
void ActivityDivineView::exchangeCards() {
    _isExchanging = true;
    for (int i = 0; i < std::ssize(_cards); ++i) {
        using namespace act;
        const Ref<Widget>& card = at(_cards, i);
        card->find("img_select")->setVisible(false);
        // The holder need not share the cards' parent, so its centre is taken on the screen and
        // turned into the coordinates in which the cards are moved.
        const Vec2 pack = card->getParent()->convertToNodeSpace(
            find(kButtons[i < kCardsInRow ? 0 : 1].holder)->getScreenRect().center());
        const bool isLast = i + 1 == std::ssize(_cards);
        // All cards leave together but wait 0.1 times their index before they return: the first
        // not at all, an eighth one 0.7. The last card is thus also the last one home, and it
        // alone clears _isExchanging.
        card->runAction(sequence(moveTo(kFlight, pack), scaleTo(kFlight, kPacked), delay(kBetweenCards * i),
                                 moveTo(kFlight, at(_places, i)), scaleTo(kFlight, 1), call(whileAlive([this, isLast] {
                                     if (isLast) _isExchanging = false;
                                 }))));
    }
}

void ActivityDivineView::buy() {
    // When no more can be bought, the player is shown where else the item comes from.
    if (_info.remaindBuy <= 0) return openSourcesOf({_info.costTid});
    // Covers the price of a single item; the number comes later, from the offer.
    if (Holdings::count(Holdings::kDiamondTid) < _info.buyCost)
        return TipsController::get().openCustomTipsMessageView(lang(kTooFewDiamonds));
    // The callback keeps the activity's id by value and does not touch the page, so it does not
    // depend on the page still being there.
    ShopController::get().offerForDiamonds(_info.costTid, _info.buyCost, _info.remaindBuy,
                                           detached([activityId = getActivityId()](int count) {
                                               ActivityLotteryController::get().onReqTaibaiDrawBuy(activityId, count);
                                           }));
}

// Asks for the table at each opening. The list is filled by the event handler once the answer is
// there.
void ActivityDivineAwardView::active(const ActivityDivineAwardArgs& args) {
    ActivityLotteryController::get().onReqTaibaiDrawCfg(args.activityId);
}

void ActivityDivineAwardView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::EventDivineAwardInfo, [this](const SC_CFG_TAI_BAI_DRAW_BACK& table) {
        find<List>("pgv_awards")->setItems(table.awardList, [](Widget& cell, const TaibaiAward& award) {
            PropItem::createItem(refOf(cell), ItemCount{award.tid, award.num}, {.scale = 0.9});
        });
    });
}
