/*
 * Keeps the background tiles, the clouds and the jump button in step with the scroll offset of the
 * stages. Scrolling sets heights in onMoved(), while driftClouds() changes only the sideways
 * position, so the two do not disturb each other.
 */
#include "base/Random.h"
#include "core/mvc/ViewKit.h"
#include "package/equitypvp/view/EquityPvpLadder.h"

// The landscape behind the ladder, which moves with it.

namespace {

/// A cloud drifts by one or two of these a second.
constexpr double kCloudSpeed = 60;

/// `value` moved into the range from 0 to `period`.
double wrapped(double value, double period) {
    // fmod keeps the sign: -30 with a period of 100 leaves -30, which becomes 70.
    const double rest = std::fmod(value, period);
    return rest < 0 ? rest + period : rest;
}

}  // namespace

void EquityPvpLadder::returnToStage(int stagesAbove, double seconds) {
    // Of nine stages, dan 3 is item 6, and one stage above it is 5. At the top dan that would be
    // -1, hence the clamp below.
    const int index = _stages->getItemCount() - _dan - stagesAbove;
    _stages->scrollToItem(std::max(index, 0), seconds);
    onMoved();
}

void EquityPvpLadder::onMoved() {
    const double scrolled = _stages->getOffset().y;
    const double period = _tiles.front()->getHeight();
    // The first tile starts at or below the lower edge, so no gap opens there.
    double y = wrapped(scrolled, period) - period;
    for (const Ref<Widget>& tile : _tiles) {
        tile->setPositionY(y);
        y += period;
    }
    // The extra cloud heights let a cloud leave the view before it returns opposite.
    const double cloudPeriod = getRoot()->getHeight() + 2 * _clouds.front()->getHeight();
    for (std::size_t i = 0; i < _clouds.size(); ++i)
        _clouds[i]->setPositionY(wrapped(_cloudHeights[i] + scrolled, cloudPeriod) - _clouds[i]->getHeight());

    const double height = _stages->getItemSize().height;
    const double middle = (_stages->getItemCount() - _dan + 0.5) * height - scrolled;
    _jump->setVisible(middle < 0 || middle > _stages->getHeight());
}

void EquityPvpLadder::driftClouds(double delta) {
    const double width = getRoot()->getWidth();
    for (const Ref<Widget>& cloud : _clouds) {
        const double half = cloud->getWidth() / 2;
        cloud->setPositionX(cloud->getPositionX() + Random::get().between(1, 2) * kCloudSpeed * delta);
        if (cloud->getPositionX() <= width + half) continue;
        cloud->setPositionX(-half);
        if (cloud == _clouds.back())
            cloud->setPicture(Random::get().between(1, 100) % 2 == 0 ? "equity_pvp15.png" : "equity_pvp14.png");
    }
}
