#include "package/activity/recruit/view/GeneralsRound.h"

#include <cmath>

namespace {

constexpr double kStepSeconds = 5;
/// The card on the right passes behind the one that comes to the front.
constexpr int kRight = 3;
constexpr double kRightSinksAt = 0.2;

/// Where a card goes: in front, then the next one's place on the left, at the back, and on the right.
struct Place {
    /// From the middle of the area.
    Vec2 target;
    /// Its way there bends towards this, from where it sets out.
    Vec2 bend;
    double scale, opacity;
    int order;
};
constexpr Place kPlaces[] = {
    {{0, -20}, {0, -20}, 1, 1, 5},
    {{-220, 0}, {-200, 0}, 0.7, 0.6, 3},
    {{0, 40}, {0, 50}, 0.5, 0.4, 1},
    {{220, 0}, {200, 0}, 0.7, 0.6, 3},
};

}  // namespace

GeneralsRound::GeneralsRound(const Ref<Widget>& area, const std::vector<Ref<Widget>>& cards)
    : _middle(area->getSize().center()) {
    for (const Ref<Widget>& card : cards) _cards.push_back({.widget = card});
}

void GeneralsRound::beginStep() {
    _left = 1;
    _front = (_front + 1) % static_cast<int>(_cards.size());
    for (Card& card : _cards) {
        card.position = card.widget->getPosition();
        card.scale = card.widget->getScaleX();
        card.opacity = card.widget->getAlpha();
    }
}

void GeneralsRound::update(double delta) {
    _left -= delta / kStepSeconds;
    if (_left <= 0) beginStep();
    const double gone = 1 - _left;
    for (std::size_t i = 0; i < std::size(kPlaces); ++i) {
        const Place& place = kPlaces[i];
        const Card& card = _cards[(_front + i) % _cards.size()];
        card.widget->setPosition((_middle + place.target) * (gone * gone) +
                                 (card.position + place.bend) * (2 * _left * gone) + card.position * (_left * _left));
        card.widget->setScale(std::lerp(card.scale, place.scale, gone));
        card.widget->setAlpha(std::lerp(card.opacity, place.opacity, gone));
        if (i != kRight || _left <= kRightSinksAt) card.widget->setZOrder(place.order);
    }
}
