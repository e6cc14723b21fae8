/*
 * Handles taps, long presses and drags on hero heads, and animates the cards that travel between
 * the hero list and the grid. A drag puts a card on _cardLayer and makes the head it came from
 * transparent; _drag holds both until removeDraggedCard undoes it. flyDown and flyUp pick the two
 * ends of a flight and hand them to fly, which keeps _canClick false until the card lands.
 */
#include "core/mvc/ViewKit.h"
#include "package/common/CampFilter.h"
#include "package/common/LongPress.h"
#include "package/formation/view/FormationView.h"
#include "package/hero/HeroController.h"
#include "package/props/view/PropHero.h"
#include "platform/engine/Action.h"

namespace {

constexpr double kFlightSeconds = 0.24, kCardSide = 108;

Vec2 centerOf(const Widget& widget) {
    return widget.getScreenRect().center();
}

}  // namespace

void FormationView::bindHeroTouch(const Ref<Widget>& head, const Ref<HeroVo>& hero, const HeroTouch& touch) {
    const auto onLongPress = [this, hero] {
        const HeroKey key = HeroKey::of(*hero);
        if (key.isOwn()) return showHero(hero);
        HeroController::get().showOtherKingHero(key.owner, key.id);
    };
    PressHandlers press{touch.onTap, whileAlive(onLongPress)};
    // Heads in the hero list pass no onDrop, so they get tap and long press but no drag.
    if (touch.onDrop) {
        press.onDragBegan = whileAlive([this, hero, &source = *head](Vec2 point) {
            // Ends a drag that is still open; overwriting _drag would leave its card on the layer
            // and its head transparent.
            removeDraggedCard();
            _drag = {refOf(source), createCard(*hero, point)};
            source.setAlpha(0);
        });
        press.onDragMoved = whileAlive([this](Vec2 point) { _drag.card->setScreenPosition(point); });
        press.onDragEnded = whileAlive([this, onDrop = touch.onDrop](Vec2 point) {
            // The card goes and the head returns before onDrop runs, so a drop that hits no cell
            // has nothing to tidy up.
            removeDraggedCard();
            onDrop(point);
        });
    }
    bindPress(head, press);
}

void FormationView::cancelTouch() {
    cancelPress();
    removeDraggedCard();
}

void FormationView::removeDraggedCard() {
    // _drag is emptied first, so a second call, or one with no drag under way, finds no card and
    // returns.
    const Drag drag = std::exchange(_drag, {});
    if (!drag.card) return;
    drag.card->destroy();
    drag.source->setAlpha(1);
}

void FormationView::showSlotHero(const Widget& slot, const Ref<HeroVo>& hero, const HeroTouch& touch,
                                 bool isAlternate) {
    const Ref<Widget> head = slot.find("wt_heroInfo");
    head->setVisible(static_cast<bool>(hero));
    // updatePosHero builds handlers for empty cells too; returning here keeps a tap with a null
    // hero from being bound.
    if (!hero) return;
    PropHero::createHead(head, hero->getTid(),
                         {.star = hero->getStar(),
                          .lv = hero->getLevel(),
                          .fashionId = hero->getFashionId(),
                          .isAlternate = isAlternate});
    bindHeroTouch(head, hero, touch);
}

Ref<Widget> FormationView::createCard(const HeroVo& hero, Vec2 screenPoint) {
    const Ref<Widget> card = _cardLayer->createChild("wt_card");
    card->setSize(kCardSide, kCardSide);
    card->setScreenPosition(screenPoint);
    PropHero::createHead(card, hero);
    return card;
}

void FormationView::fly(const HeroVo& hero, const Widget& from, const Widget& to, const Callback<>& onArrival) {
    // onHeroItemClick ignores taps from here until land runs at the end of the flight.
    _canClick = false;
    const auto land = whileAlive([this, onArrival] {
        _canClick = true;
        onArrival();
    });
    // The card is placed by screen position, but moveTo works in the space of the card's parent,
    // so the target is converted to that of _cardLayer.
    createCard(hero, centerOf(from))
        ->runAction(act::sequence(act::moveTo(kFlightSeconds, _cardLayer->convertToNodeSpace(centerOf(to))),
                                  act::call(land), act::removeSelf()));
}

void FormationView::flyDown(const Ref<HeroVo>& hero, const Widget& slot, const Callback<>& onArrival) {
    const Ref<Widget> item = getListItem(*hero);
    // Without an item in view there is no flight, but the callback must still run, since
    // onHeroItemClick redraws the grid in it.
    if (!item) return onArrival();
    fly(*hero, *item, slot, onArrival);
}

void FormationView::flyUp(const Ref<HeroVo>& hero, const Widget& slot) {
    const Ref<Widget> item = getListItem(*hero);
    // A hero that is scrolled out of view or filtered out flies to the button of its camp instead.
    // Nothing is left to do on arrival, as takeOut has already redrawn.
    const Ref<Widget> target = item ? item : CampFilter::getButton(*find("wt_property"), hero->getCamp());
    if (target) fly(*hero, slot, *target, {});
}
