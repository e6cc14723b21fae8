#pragma once

#include <optional>

#include "base/Geometry.h"
#include "package/activity/games/SmallGameTables.h"

/// Something to catch, on its way over the screen.
struct SmallGameItem {
    int number = 0;
    /// From 1.
    int kind = 0;
    Vec2 position;
};

/// The catching game without its pictures: what comes, how fast, and what the figure meets. One of these lasts as long
/// as its page, for the scenery and the figure go on from where the last run left them.
class SmallGame {
public:
    static constexpr double kWidth = 720, kCountdown = 3;

    /// `height` is the screen's.
    explicit SmallGame(double height) : _height(height) {}

    void begin(const SmallGameDefine& rules);
    /// The next frame.
    void advance(double seconds);
    void end();

    bool isRunning() const { return _isRunning; }
    /// The time is up.
    bool isOver() const { return getPlayed() >= _rules.gameMaxTime; }
    /// Since the beginning of the countdown.
    double getElapsed() const { return _elapsed; }
    int getTimeLeft() const;

    const SmallGameDefine& getRules() const { return _rules; }
    const std::vector<SmallGameItem>& getItems() const { return _items; }
    /// By the figure, in the last frame.
    const std::vector<SmallGameItem>& getCaught() const { return _caught; }
    /// Takes a thing that was tapped.
    std::optional<SmallGameItem> take(int number);

    Vec2 getFigure() const { return _figure; }
    /// Moves the figure to the left (-1) or to the right (1), if there is room.
    void step(int direction);

    /// Where the scenery has got to, and what decorates it, by its place on the scenery.
    Vec2 getMap() const { return _map; }
    const std::vector<Vec2>& getDecorations() const { return _decorations; }

private:
    bool isVertical() const { return _rules.mapScrollDir == SmallGameDir::Vertical; }
    double getPlayed() const { return _elapsed - kCountdown; }
    double getSpeed() const;

    void placeDecorations();
    void scroll(double way);
    void release(double seconds, double speed);
    int countToRelease(double seconds, int most);
    int chooseKind();
    void move(double way);
    bool isTouched(const SmallGameItem& item) const;
    bool hasLeft(const SmallGameItem& item) const;

    double _height;
    SmallGameDefine _rules;
    bool _isRunning = false;
    double _elapsed = 0;
    std::optional<SmallGameSpeed> _slowed;

    std::vector<SmallGameItem> _items, _caught;
    /// Of each kind.
    std::vector<int> _left;
    int _lastNumber = 0;
    double _cellTime = 0;
    int _releasedInCell = 0;

    Vec2 _figure{kWidth / 2, 0}, _map;
    std::vector<Vec2> _decorations;
};
