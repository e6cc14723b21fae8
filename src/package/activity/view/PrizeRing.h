#pragma once

#include <optional>

#include "base/Callback.h"
#include "package/activity/ActivityRecords.h"
#include "platform/qx/Fwd.h"

class BaseView;
class DrawCourse;
class RunningLight;

/// Lays a prize into a cell of "ui/prizeRing.ui"; no prize leaves it empty.
void showRingPrize(const Ref<Widget>& cell, const std::optional<ItemCount>& prize);

struct PrizeRingOptions {
    /// Sends a draw.
    Callback<void(DrawKind)> request;
    /// After a draw that got no answer.
    Callback<> onUnanswered;
    /// Of `ITEM_CLIENT_SOURCE_TYPE`, by which the award popup offers as many draws again.
    int sourceOfOne = 0, sourceOfTen = 0;
};

/// Twelve prizes in a ring, which an item draws, one or ten at a time. A light runs to the first prize. The page
/// includes "ui/prizeRingDraws.ui" and calls `leave` when it closes:
///
///     _ring = PrizeRing::create(*this, {.request = ..., .sourceOfOne = ..., .sourceOfTen = ...});
///     _ring->show(info.prizes, info.tid);
///     _ring->reveal(cell, detached([awards](int source) { PropsController::get().openGetItemView(source, awards); }));
class PrizeRing : public Object {
public:
    static Ref<PrizeRing> create(const BaseView& page, PrizeRingOptions options);
    PrizeRing(const BaseView& page, PrizeRingOptions options);

    /// The draw buttons rest until this is called first.
    void show(const ItemCounts& prizes, ItemTid cost);
    void showOwned();
    /// From then on the light walks while nothing is drawn.
    void start();

    /// From the request until the awards show.
    bool isUnderWay() const;
    bool canDraw(DrawKind kind = DrawKind::One) const;
    /// "Again", from the award popup, there is no run.
    void draw(DrawKind kind, bool isAgain = false);
    /// `showAwards` gets the source under which the popup shows them; it captures only values.
    void reveal(int cell, Callback<void(int source)> showAwards);
    /// Awards that the player has not seen yet show at once, and offer no other draw.
    void leave();

private:
    void runTo(int cell);
    void walkOn();
    void enableButtons(bool isEnabled);

    PrizeRingOptions _options;
    std::vector<Ref<Widget>> _cells;
    Ref<Widget> _once, _tenth, _icon;
    Ref<Label> _owned;
    Ref<RunningLight> _light;
    Ref<DrawCourse> _draw;
    ItemTid _cost;
    DrawKind _lastKind = DrawKind::One;
    Callback<void(int)> _showAwards;
    /// Where the light stood when the draw stopped it. It goes on from there.
    std::optional<int> _leftAt;
};
