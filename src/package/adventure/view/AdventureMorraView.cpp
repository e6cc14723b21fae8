/*
 * Plays one round of a betting game on a grid cell. The player picks a stake locally, bet() sends
 * it, and the grid update that follows starts dropCovers(), then shake(), then endShaking(). When
 * the shaking is over playHand() sends the hand, and the update that carries RightOption leads to
 * showResult(), which closes the screen. How far the round has come is read from the grid's
 * parameters, so active() can resume one whose stake is already placed.
 */
#include "package/adventure/view/AdventureMorraView.h"

#include "core/mvc/ViewKit.h"
#include "core/renderobject/SpineAnimationRo.h"
#include "package/adventure/AdventureController.h"
#include "package/adventure/AdventureEvents.h"
#include "package/adventure/model/AdventureModel.h"
#include "package/common/CommonTexts.h"
#include "package/common/Figures.h"
#include "package/global/KingData.h"
#include "package/tips/TipsController.h"
#include "platform/engine/Action.h"
#include "platform/qx/StateContainer.h"

using namespace AdventureDefine;

namespace {

constexpr TextId kPlaceStake{30089}, kStakePlaced{30088}, kNoStake{33090}, kRates{30068};
/// By the cup that is lifted. The player's own hand is always the first.
constexpr std::array kResults{TextId{30028}, TextId{30027}, TextId{30029}};
constexpr int kHand = 1;

constexpr auto kShaking = "E24143_QM", kPointer = "E55000_QM";
// From the start of the fall to the playing of the hand it takes 0.2 + 0.1 + 1.65 = 1.95 seconds.
constexpr double kFallHeight = 230, kFallTime = 0.2, kRestTime = 0.1, kShakeTime = 1.65;
constexpr double kSlideTime = 1.2, kResultTime = 0.8;

// Cups count from 1 and the table holds ten-thousandths: an entry of 15000 gives 1.5.
double getRate(int cup) {
    const std::vector<int> rates = ConfigManager::getSystemParam(AdventureParam::kMorraRates);
    return atOr(rates, cup - 1) / 10000.0;
}

/// The hand that was dealt to the stake. It is played even if the player has gone.
void playHand(const AdventureGridInfoVo& grid) {
    // Checked when the timer fires, not when it is set. A hand that has been judged in the
    // meantime is not sent a second time.
    if (grid.getState() == GridState::Doing && !grid.getEventParamValueByKey(EventParamKey::RightOption))
        AdventureController::get().reqAdventureGridOperate(grid.getGridId(), EventParamKey::Option, kHand);
}

}  // namespace

void AdventureMorraView::bindAllEvents() {
    // Each handler captures its own number by value, counted from 1, since 0 in _stake means that
    // none is chosen.
    for (int stake = 1; const Ref<Widget>& widget : _stakes)
        onClick(widget, [this, chosen = stake++] { chooseStake(chosen); });
    onClick("btn_bet", &AdventureMorraView::bet);
}

void AdventureMorraView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::ADVENTURE_GRID_INFO_UPDATE, &AdventureMorraView::onGridUpdate);
}

void AdventureMorraView::active(const Ref<AdventureGridInfoVo>& grid) {
    _grid = grid;
    // Restores the stake of a round already begun; in a fresh one it clears the choice left from
    // the last opening.
    _stake = static_cast<int>(grid->getEventParamValueByKey(EventParamKey::MorraBet).value_or(0));
    find("rlab_text")->setVisible(true);
    find("wt_result")->setVisible(false);
    find<Label>("lab_rates")->setText(lang(kRates, getRate(1), getRate(2), getRate(3)));
    redraw();
    // The player left before the cups came to rest.
    if (isStakePlaced()) dropCovers();
}

bool AdventureMorraView::isStakePlaced() const {
    return _grid->getEventParamValueByKey(EventParamKey::MorraBet).has_value();
}

void AdventureMorraView::redraw() {
    showStakes();
    showCups();
    const auto button = find<Button>("btn_bet");
    button->setText(lang(isStakePlaced() ? kStakePlaced : kPlaceStake));
    setWidgetEnabled(button, !isStakePlaced());
    // Comes after _stake is settled, because the pointer's target depends on it.
    pointAtNext();
}

void AdventureMorraView::showStakes() {
    const std::vector<AdventurePrice> prices = ConfigManager::getSystemParam(AdventureParam::kStakes);
    for (int stake = 1; const Ref<Widget>& widget : _stakes) {
        const AdventurePrice price = atOr(prices, stake - 1);
        widget->find("img_icon")->setPicture(GameDefine::getMoneyTypeIcon(price.type));
        widget->find<Label>("lab_amount")->setText(price.amount);
        widget->find("img_chosen")->setVisible(stake++ == _stake);
    }
}

/// Before the stake is placed, all cups are open.
void AdventureMorraView::showCups(std::optional<int> lifted) {
    for (int cup = 1; const Ref<Widget>& widget : _cups) {
        // Once the stake is placed only the lifted cup is open. An empty optional equals no
        // number, so without an argument all cups are covered.
        const bool isOpen = !isStakePlaced() || cup == lifted;
        widget->find("img_cover")->setVisible(!isOpen);
        const auto rate = widget->find<Label>("lab_rate");
        rate->setVisible(isOpen);
        // The counter moves on here, after the comparison above has used it; swapping the two
        // would shift the open cup by one.
        rate->setText(fmt::format("{:.1f}", getRate(cup++)));
    }
}

void AdventureMorraView::pointAtNext() {
    const Ref<Widget> pointer = find("wt_pointer");
    // Removes the previous pointer animation, so that repeated choices don't pile them up.
    pointer->destroyChildren();
    if (isStakePlaced()) return;
    // Leads the player on: to the last stake while none is chosen, then to the bet button.
    const Ref<Widget> target = _stake == 0 ? _stakes.back() : find("btn_bet");
    pointer->setScreenPosition(target->getScreenRect().center());
    addSpineToNode(*pointer, kPointer);
}

// Changes only the screen; nothing is sent before bet(), so the choice can still be altered until
// then.
void AdventureMorraView::chooseStake(int stake) {
    if (isStakePlaced()) return TipsController::get().showTips(kStakePlaced);
    _stake = stake;
    showStakes();
    pointAtNext();
}

void AdventureMorraView::bet() {
    if (_stake == 0) return TipsController::get().showTips(kNoStake);
    const Amount price = atOr(ConfigManager::getSystemParam(AdventureParam::kStakes), _stake - 1).amount;
    // The currency is decided by position, not by the price's type: stakes 1 and 2 are checked
    // against coins, the others against diamonds. The stakes table has to keep that order.
    const bool isInCoins = _stake <= 2;
    if ((isInCoins ? KingData::get().getCoin() : KingData::get().getDiamond()) < price)
        return TipsController::get().showTips(isInCoins ? CommonText::kNotEnoughCoins : CommonText::kNotEnoughDiamonds);
    if (_betting.begin(find("btn_bet")))
        AdventureController::get().reqAdventureGridOperate(_grid->getGridId(), EventParamKey::MorraBet, _stake);
}

void AdventureMorraView::onGridUpdate(const Ref<AdventureGridInfoVo>& grid) {
    // The event is global and also comes for other cells, or while this screen is hidden.
    if (!isShow() || !_grid || grid->getGridId() != _grid->getGridId()) return;
    _betting.end();
    // The result is looked for first, as it ends the round even in the middle of the shaking.
    if (const auto hand = grid->getEventParamValueByKey(EventParamKey::RightOption))
        return showResult(static_cast<int>(*hand));
    // Looks at the _grid kept since active(), not at the record passed in, so the bet must have
    // reached that object. _isShaking stops a further update from starting the fall again.
    if (isStakePlaced() && !_isShaking) dropCovers();
}

void AdventureMorraView::dropCovers() {
    _isShaking = true;
    // Makes the covers visible again before they are cloned. Each original is then hidden while
    // its copy falls to the same place.
    redraw();
    for (const Ref<Widget>& cup : _cups) {
        const Ref<Widget> cover = cup->find("img_cover");
        const Ref<Widget> copy = _falling.emplace_back(cover->clone());
        const Vec2 place = cover->getPosition();
        cover->setVisible(false);
        copy->setPosition(place + Vec2(0, kFallHeight));
        cup->addChild(copy, 1);
        copy->runAction(act::moveTo(kFallTime, place));
    }
    delayCallback(kFallTime + kRestTime, &AdventureMorraView::shake);
}

void AdventureMorraView::shake() {
    // The exchange empties the list first, so endShaking() doesn't destroy the same copies again.
    for (const Ref<Widget>& cover : std::exchange(_falling, {})) cover->destroy();
    find("wt_cups")->setVisible(false);
    const Ref<Widget> place = find("wt_shaking");
    addSpineToNode(*place, kShaking, {1, place->getSize().center()})
        ->playCustom(SpineAnimationRo::ActionName::action_1, {.loop = false});
    // This timer belongs to the game and holds the grid itself, so it still fires after the screen
    // has closed. The one below belongs to the view and only tidies it up.
    Game().Timer.delayCallback(kShakeTime, detached([grid = _grid] { playHand(*grid); }));
    delayCallback(kShakeTime, &AdventureMorraView::endShaking);
}

// Also called by showResult() and on closing, so it has to work from any stage: it clears copies
// still falling, ends the animation and brings the cups back for the next opening.
void AdventureMorraView::endShaking() {
    _isShaking = false;
    for (const Ref<Widget>& cover : std::exchange(_falling, {})) cover->destroy();
    find("wt_shaking")->destroyChildren();
    find("wt_cups")->setVisible(true);
    showCups();
}

void AdventureMorraView::showResult(int hand) {
    // Drops a shake() or endShaking() still waiting, which would otherwise cover the lifted cup
    // again.
    clearAllDelayCallback();
    endShaking();
    // Must follow endShaking(), which covers all cups.
    showCups(hand);
    find("rlab_text")->setVisible(false);
    const Ref<Widget> strip = find("wt_result"), slide = find("wt_slide");
    strip->setVisible(true);
    find<Label>("lab_result")->setText(lang(atOr(kResults, hand - 1)));
    const Vec2 place = strip->getSize().center();
    slide->stopAllActions();
    // Starts one strip width left of the centre and slides in for 1.2 seconds; the screen closes
    // 0.8 seconds after that.
    slide->setPosition(place - Vec2(strip->getWidth(), 0));
    slide->runAction(act::moveTo(kSlideTime, place));
    delayCallback(kSlideTime + kResultTime, [this] { close(); });
}
