#include "package/activity/gift/view/ActivityCustomizedGiftView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/ScreenAdapter.h"
#include "package/activity/gift/ActivityGiftEvents.h"
#include "package/activity/view/OfferRow.h"
#include "platform/engine/Action.h"

namespace {

constexpr TextId kPrice{25449};
constexpr double kTurnSeconds = 0.2, kTurnDistance = 50, kFullSwipe = 720;
constexpr int kFrontOrder = 10;

/// By the goods.
struct PackPicture {
    int payId = 0, picture = 0;
};
constexpr PackPicture kPictures[] = {{292, 4}, {293, 5}, {294, 6}, {295, 3}, {296, 2}, {297, 1}};

std::string pictureOf(int payId) {
    const PackPicture* row = findBy(kPictures, &PackPicture::payId, payId);
    return row ? PathUtil::getCustomizedGiftPNG(fmt::format("CustomizedGift_{}", row->picture)) : "";
}

/// A button draws the eye for as long as the page lives.
void beckon(Widget& button, double distance) {
    using namespace act;
    button.runAction(repeatForever(sequence({moveBy(0.5, {distance, 0}), moveBy(1, {-distance, 0}), delay(1)})));
    button.runAction(repeatForever(sequence({fadeTo(0.5, 0.3 * 255), fadeTo(1, 255), delay(1)})));
}

/// From `start` to `target` by way of `control`.
Vec2 curve(Vec2 start, Vec2 control, Vec2 target, double progress) {
    const double left = 1 - progress;
    return target * (progress * progress) + control * (2 * left * progress) + start * (left * left);
}

}  // namespace

HallLook ActivityCustomizedGiftView::getLook() const {
    return {.background = PathUtil::getPngPath("ActivityCustomizedGiftGB"), .hasBanner = false};
}

void ActivityCustomizedGiftView::bindAllEvents() {
    onClick("btnLeft", [this] { turn(1); });
    onClick("btnRight", [this] { turn(-1); });
    onClick("btnExit", [this] {
        if (const Ref<BaseView> hall = getParent()) return hall->close();
        close();
    });
    bindEvent(_area, WidgetEvent::TouchBegan, &ActivityCustomizedGiftView::onTouchBegan);
    bindEvent(_area, WidgetEvent::TouchMoved, &ActivityCustomizedGiftView::onTouchMoved);
    for (const WidgetEvent release : {WidgetEvent::TouchEnded, WidgetEvent::TouchLeaved})
        bindEvent(_area, release, &ActivityCustomizedGiftView::onTouchEnded);
}

void ActivityCustomizedGiftView::addAllGlobalEventHandler() {
    hear(Event::UpdateYunyingSuperGiftInfo, &ActivityCustomizedGiftView::redraw);
}

void ActivityCustomizedGiftView::setUp() {
    constexpr double kHint = 20;
    needsData(find("btn_buy"));
    beckon(*find("btnLeft"), -kHint);
    beckon(*find("btnRight"), kHint);
    find("wtItems")->setVisible(false);
}

void ActivityCustomizedGiftView::redraw(const SC_YUNYING_SUPER_GIFT_INFO& packs) {
    if (packs.dataList.size() < kCards) return;
    const bool isFirst = _packs.empty();
    _packs = packs.dataList;
    for (int card = 0; card < kCards; ++card) _cards[card]->find("imgHero")->setPicture(pictureOf(_packs[card].pay_id));
    find("wtItems")->setVisible(true);
    showPack();
    arrange(isFirst ? 0 : kTurnSeconds);
}

void ActivityCustomizedGiftView::showPack() {
    const ActivityGiftPack& pack = _packs.at(_front);
    showOffer(*getRoot(), {.contents = countsOf(pack.list),
                           .price = lang(kPrice, pack.price),
                           .bought = pack.bought_count,
                           .allowed = pack.limit_count,
                           .payId = pack.pay_id});
}

// The carousel.

ActivityCustomizedGiftView::Pose ActivityCustomizedGiftView::getPose(int place) const {
    const double middle = _area->getWidth() / 2;
    if (place == 0) return {{middle, 0}, 1, 1};
    return {{place == 1 ? middle + 250 : middle - 250, 170}, 0.6, 0.8};
}

void ActivityCustomizedGiftView::apply(Widget& card, const Pose& pose) {
    card.setPosition(pose.position);
    card.setScale(pose.scale);
    card.setAlpha(pose.opacity);
}

void ActivityCustomizedGiftView::turn(int by) {
    if (_packs.empty()) return;
    _hasTurned = true;
    _front = (_front + by + kCards) % kCards;
    showPack();
    arrange(kTurnSeconds);
}

void ActivityCustomizedGiftView::arrange(double seconds) {
    for (int card = 0; card < kCards; ++card) {
        const Ref<Widget>& widget = _cards[card];
        const int place = placeOf(card, _front);
        const Pose pose = getPose(place);
        widget->setZOrder(place == 0 ? kFrontOrder : 0);
        widget->stopAllActions();
        if (seconds == 0) {
            apply(*widget, pose);
            continue;
        }
        widget->runAction(act::spawn({act::moveTo(seconds, pose.position), act::scaleTo(seconds, pose.scale),
                                      act::fadeTo(seconds, pose.opacity * 255)}));
    }
}

void ActivityCustomizedGiftView::onTouchBegan() {
    _hasTurned = false;
    for (int card = 0; card < kCards; ++card) {
        const Widget& widget = *_cards[card];
        _cards[card]->stopAllActions();
        _touched[card] = {widget.getPosition(), widget.getScaleX(), widget.getAlpha()};
    }
}

void ActivityCustomizedGiftView::onTouchMoved(const WidgetEventArgs& touch) {
    if (_hasTurned || _packs.empty()) return;
    const double way = (touch.point.x - touch.startPoint.x) / ScreenAdapter::get().UIScale;
    const int target = (_front + (way > 0 ? -1 : 1) + kCards) % kCards;
    const double progress = std::min(std::abs(way) / kFullSwipe, 1.0);
    for (int card = 0; card < kCards; ++card) {
        const int place = placeOf(card, target);
        const Pose from = _touched[card], to = getPose(place);
        const double side = from.position.x > _area->getWidth() / 2 ? 1 : -1;
        const Vec2 bend = place == 0 ? Vec2(150 * side, -150) : Vec2(place == 1 ? 300 : -300, 0);
        Widget& widget = *_cards[card];
        widget.setZOrder(place == 0 ? kFrontOrder : 0);
        apply(widget, {curve(from.position, from.position + bend, to.position, progress),
                       std::lerp(from.scale, to.scale, progress), std::lerp(from.opacity, to.opacity, progress)});
    }
}

void ActivityCustomizedGiftView::onTouchEnded(const WidgetEventArgs& touch) {
    if (_packs.empty()) return;
    const double way = (touch.point.x - touch.startPoint.x) / ScreenAdapter::get().UIScale;
    if (std::abs(way) > kTurnDistance) return turn(way < 0 ? 1 : -1);
    arrange(kTurnSeconds);
}
