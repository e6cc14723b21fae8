/*
 * Runs a catching game as plain numbers, without drawing. begin() copies the rules and fills the
 * stock of things; advance() then takes a frame through the speed of the moment, the scenery, new
 * things, and the movement that catches or drops them. Things come and move only between the end
 * of the countdown and the end of the time. The scenery, the decorations and the figure's column
 * outlast a run.
 */
#include "package/activity/games/model/SmallGame.h"

#include <cmath>
#include <numeric>

#include "base/Random.h"
#include "base/Ranges.h"

namespace {

/// The scenery repeats after that height.
constexpr int kTileHeight = 2048;

int random(int low, int high) {
    return Random::get().between(low, high);
}

}  // namespace

void SmallGame::begin(const SmallGameDefine& rules) {
    end();
    _rules = rules;
    _isRunning = true;
    _left = mapped(rules.targetList, &SmallGameTarget::maxNum);
    _figure.y = rules.playerYOffset;
    // Done once, for the scenery scrolls on from run to run and the view pairs its widgets with
    // these places by index.
    if (_decorations.empty()) placeDecorations();
}

void SmallGame::end() {
    _isRunning = false;
    _elapsed = _cellTime = 0;
    // The next run numbers its things from 1 again, so pictures kept by number must be gone by
    // then.
    _lastNumber = _releasedInCell = 0;
    _slowed.reset();
    _items.clear();
    _caught.clear();
}

int SmallGame::getTimeLeft() const {
    // The countdown is not time played: of 30 seconds, 30 are left until play starts, and 29 after
    // half a second of it.
    const double left = _rules.gameMaxTime - std::max(getPlayed(), 0.0);
    return std::max(static_cast<int>(std::floor(left)), 0);
}

void SmallGame::advance(double seconds) {
    _caught.clear();
    _elapsed += seconds;
    // The figure comes in from below during the countdown.
    _figure.y = _rules.playerYOffset * std::min(_elapsed / kCountdown, 1.0);
    if (getPlayed() <= 0 || isOver()) return;
    const double speed = getSpeed();
    scroll(_rules.mapScrollSpeed * seconds * speed);
    release(seconds, speed);
    move(_rules.targetDropSpeed * seconds * speed);
}

double SmallGame::getSpeed() const {
    const auto holdsNow = [played = getPlayed()](const SmallGameSpeed& step) {
        return step.time_start <= played && played <= step.time_end;
    };
    if (_slowed && holdsNow(*_slowed)) return _slowed->factor;
    const SmallGameSpeed* step = findBy(_rules.speedStep, holdsNow, true);
    return step ? step->factor : 1;
}

// The scenery.

void SmallGame::placeDecorations() {
    for (const SmallGameDecoration& row : _rules.effectList)
        for (int copy = 1; copy <= row.num; ++copy) _decorations.push_back({row.x, row.y + copy * row.disStep});
}

/// What has left the screen comes back where new scenery appears.
void SmallGame::scroll(double way) {
    constexpr double kOutside = -100, kBeyond = 1.1;
    double& offset = isVertical() ? _map.y : _map.x;
    offset -= way;
    for (Vec2& decoration : _decorations) {
        double& place = isVertical() ? decoration.y : decoration.x;
        // Place plus offset is the spot on the screen. At offset -1000 and height 1280, a place of
        // 890 shows at -110, so it becomes 2408 and shows at 1408.
        if (offset + place < kOutside) place = kBeyond * (isVertical() ? _height : kWidth) - offset;
    }
}

// What there is to catch.

void SmallGame::release(double seconds, double speed) {
    const int most = static_cast<int>(std::ceil(_rules.targetDropFactor * speed));
    const int left = std::reduce(_left.begin(), _left.end());
    // The stock caps the count, so chooseKind() finds a kind. If a slowdown has put `most` below
    // what the cell released, the count is negative and nothing comes.
    for (int count = std::min(countToRelease(seconds, most), left); count > 0; --count) {
        SmallGameItem item{.number = ++_lastNumber, .kind = chooseKind()};
        item.position =
            isVertical()
                ? Vec2(random(_rules.targetDropRange1, static_cast<int>(kWidth) - _rules.targetDropRange2),
                       _height + random(1, 150))
                : Vec2(random(-201, -50), random(_rules.targetDropRange1, kTileHeight - _rules.targetDropRange2));
        _items.push_back(item);
    }
}

/// Things come by chance, and all that a cell still owes at its end.
int SmallGame::countToRelease(double seconds, int most) {
    _cellTime += seconds;
    if (_cellTime >= _rules.targetDropCellTime) {
        _cellTime = 0;
        return most - std::exchange(_releasedInCell, 0);
    }
    // Drawn anew in each frame. Two a second give 2.5, so a draw of 1 or 2 lets one thing in;
    // above five a second the quotient is below 1 and things wait for the cell's end.
    const double perSecond = std::max(most / _rules.targetDropCellTime, 1.0);
    if (5 / perSecond < random(1, 100) || _releasedInCell >= most) return 0;
    ++_releasedInCell;
    return 1;
}

int SmallGame::chooseKind() {
    int chosen = 0;
    // Goes down from the highest kind and skips those used up. If kinds 3 and 2 lose their draws,
    // kind 1 is taken; with kind 1 used up, kind 2 is taken without a draw.
    for (int kind = static_cast<int>(_left.size()); kind > 0; --kind) {
        if (at(_left, kind - 1) <= 0) continue;
        chosen = kind;
        const auto earlier = std::span(_left).first(static_cast<std::size_t>(kind - 1));
        const bool isFirst = std::ranges::none_of(earlier, [](int left) { return left > 0; });
        if (isFirst || random(0, 100) <= at(_rules.targetList, kind - 1).percent) break;
    }
    --at(_left, chosen - 1);
    return chosen;
}

void SmallGame::move(double way) {
    // A thing of this kind slows everything down when the figure catches it.
    constexpr int kSlowingKind = 3;
    constexpr double kSlowSeconds = 5, kSlowFactor = 0.5;
    for (SmallGameItem& item : _items) {
        isVertical() ? item.position.y -= way : item.position.x += way;
        if (!isTouched(item)) continue;
        _caught.push_back(item);
        // Caught after 10 seconds of play, it halves the speed until 15, beginning with the next
        // frame. Another catch starts the five seconds anew.
        if (item.kind == kSlowingKind) _slowed = {getPlayed(), getPlayed() + kSlowSeconds, kSlowFactor};
    }
    // Nothing has moved since the loop, so the touched things erased here are the same ones that
    // went into _caught.
    std::erase_if(_items, [this](const SmallGameItem& item) { return isTouched(item) || hasLeft(item); });
}

bool SmallGame::isTouched(const SmallGameItem& item) const {
    if (_rules.optType != OPT_TYPE::DROP_COLLISION) return false;
    const Vec2 way = item.position - _figure;
    return way.x * way.x + way.y * way.y <= _rules.collisionDis * _rules.collisionDis;
}

bool SmallGame::hasLeft(const SmallGameItem& item) const {
    return isVertical() ? item.position.y < -0.2 * kTileHeight : item.position.x > 1.2 * kWidth;
}

std::optional<SmallGameItem> SmallGame::take(int number) {
    const auto item = std::ranges::find(_items, number, &SmallGameItem::number);
    if (item == _items.end()) return {};
    const SmallGameItem taken = *item;
    _items.erase(item);
    return taken;
}

void SmallGame::step(int direction) {
    const double x = _figure.x + direction * _rules.playerMoveDis;
    // A step that would reach the margin is dropped whole, not shortened.
    if (x > _rules.playerLeftMinDis && x < kWidth - _rules.playerLeftMinDis) _figure.x = x;
}
