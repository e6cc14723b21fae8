#include "core/mvc/ViewKit.h"
#include "package/common/CampFilter.h"
#include "package/formation/view/FormationView.h"
#include "package/hero/HeroController.h"
#include "package/props/view/PropHero.h"
#include "platform/engine/Action.h"

namespace {

constexpr double kLongPressSeconds = 0.8, kFlightSeconds = 0.24;
/// Along either axis.
constexpr double kMoveThreshold = 20;
constexpr double kCardSide = 108;

Vec2 centerOf(const Widget& widget) {
    return widget.getScreenRect().center();
}

}  // namespace

void FormationView::bindHeroTouch(const Ref<Widget>& head, const Ref<HeroVo>& hero, const HeroTouch& touch) {
    const auto onLongPress = [this, hero] {
        killTimer(std::exchange(_touch.timer, 0));
        _touch.isLongPress = true;
        const HeroKey key = HeroKey::of(*hero);
        if (key.isOwn()) return showHero(hero);
        HeroController::get().showOtherKingHero(key.owner, key.id);
    };
    const auto on = [&](WidgetEvent event, auto handler) { head->setEventHandler(event, whileAlive(handler)); };
    using Args = const WidgetEventArgs&;
    on(WidgetEvent::TouchBegan, [this, onLongPress] {
        cancelTouch();
        _touch = {.timer = setTimer(kLongPressSeconds, onLongPress)};
    });
    on(WidgetEvent::TouchMoved,
       [this, hero, canDrag = bool(touch.onDrop)](Args event) { onHeroTouchMoved(event, hero, canDrag); });
    on(WidgetEvent::TouchEnded, [this, touch](Args event) { onHeroTouchOver(event, touch, true); });
    on(WidgetEvent::TouchLeaved, [this, touch](Args event) { onHeroTouchOver(event, touch, false); });
}

void FormationView::onHeroTouchMoved(const WidgetEventArgs& event, const Ref<HeroVo>& hero, bool canDrag) {
    if (_touch.isLongPress) return;
    const Vec2 point = _cardLayer->convertToNodeSpace(event.point);
    if (_touch.card) _touch.card->setPosition(point);
    const Vec2 moved = point - _cardLayer->convertToNodeSpace(event.startPoint);
    if (_touch.isMove || std::max(std::abs(moved.x), std::abs(moved.y)) <= kMoveThreshold) return;

    _touch.isMove = true;
    killTimer(std::exchange(_touch.timer, 0));
    if (!canDrag) return;
    _touch.card = createCard(*hero, event.point);
    _touch.source = event.widget;
    _touch.source->setAlpha(0);
}

void FormationView::onHeroTouchOver(const WidgetEventArgs& event, const HeroTouch& touch, bool canBeTap) {
    const bool isDrop = static_cast<bool>(_touch.card), isTap = canBeTap && !_touch.isLongPress && !_touch.isMove;
    cancelTouch();
    if (isDrop) touch.onDrop(event.point);
    if (isTap) touch.onTap();
}

/// What is left of a drag that this cuts short is neither a drag nor a tap.
void FormationView::cancelTouch() {
    killTimer(std::exchange(_touch.timer, 0));
    if (const Ref<Widget> card = std::exchange(_touch.card, nullptr)) card->destroy();
    if (const Ref<Widget> source = std::exchange(_touch.source, nullptr)) source->setAlpha(1);
}

void FormationView::showSlotHero(const Widget& slot, const Ref<HeroVo>& hero, const HeroTouch& touch,
                                 bool isAlternate) {
    const Ref<Widget> head = slot.find("wt_heroInfo");
    head->setVisible(static_cast<bool>(hero));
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
    _canClick = false;
    const auto land = whileAlive([this, onArrival] {
        _canClick = true;
        onArrival();
    });
    createCard(hero, centerOf(from))
        ->runAction(act::sequence(act::moveTo(kFlightSeconds, _cardLayer->convertToNodeSpace(centerOf(to))),
                                  act::call(land), act::removeSelf()));
}

void FormationView::flyDown(const Ref<HeroVo>& hero, const Widget& slot, const Callback<>& onArrival) {
    const Ref<Widget> item = getListItem(*hero);
    if (!item) return onArrival();
    fly(*hero, *item, slot, onArrival);
}

void FormationView::flyUp(const Ref<HeroVo>& hero, const Widget& slot) {
    const Ref<Widget> item = getListItem(*hero);
    const Ref<Widget> target = item ? item : CampFilter::getButton(*find("wt_property"), hero->getCamp());
    if (target) fly(*hero, slot, *target, {});
}
