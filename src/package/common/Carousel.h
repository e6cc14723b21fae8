#pragma once

#include <optional>
#include <vector>

#include "base/Callback.h"
#include "base/Object.h"
#include "platform/qx/Widget.h"

/// How a card of a carousel stands at one of its places.
struct CardPose {
    Vec2 position;
    Vec2 scale{1, 1};
    double opacity = 1;
    /// In degrees about the vertical axis.
    double turn = 0;
    int order = 0;
    bool isHidden = false;
    /// Left out, the card keeps its own.
    std::optional<Vec2> anchor;
    /// A finger that drags the card here takes it along a curve, which sets out this way.
    std::optional<Vec2> bend;
};

/// How the arrows draw the eye: how far they set out, and how long they take to come back.
struct ArrowHint {
    double distance = 20, returnTime = 1;
};

struct CarouselOptions {
    /// The pose at a place: 0 is in front, 1 that of the next card, and the last that of the card before. `way` is 1
    /// while the next card comes to the front, and -1 while the one before does.
    Callback<CardPose(int place, int way)> poseAt;
    /// How far a finger goes to bring a card all the way, in design units.
    double swipe = 720;
    /// Draw the eye for as long as they live. The left one brings the next card.
    Ref<Widget> leftArrow, rightArrow;
    ArrowHint hint;
    /// Otherwise the arrows only hint at the swipe.
    bool canTapArrows = true;
    /// A finger has come down.
    Callback<> onTouch;
    /// The player has let a card come to the front, or the same one go back there.
    Callback<void(int card)> onFront;
    /// For what else changes with a card: how near it is, from 0 to 1 in front.
    Callback<void(int card, double nearness)> onMove;
};

/// Cards in a ring, of which one is in front. The player turns it by a finger on `area` or by the arrows.
///
///     Ref<Carousel> _carousel = Carousel::create(find("wt_touch"), findNumbered("wt_card"), {.poseAt = ...});
class Carousel : public Object {
public:
    static Ref<Carousel> create(const Ref<Widget>& area, const std::vector<Ref<Widget>>& cards,
                                const CarouselOptions& options);

    /// At once. Before the first time the carousel does not turn.
    void show(int front);
    /// The same in a short while.
    void turnTo(int front);
    int getFront() const { return _front; }

private:
    struct Card {
        Ref<Widget> widget;
        CardPose pose;
        double nearness = 0;
        /// As the present motion found it.
        CardPose from;
        double fromNearness = 0;
    };

    int wrap(int card) const;
    void turn(int by);
    void settle(int way);
    void setOut();
    void move(int front, int way, double progress, bool isDragged);
    void onTouchBegan();
    void onTouchMoved(const WidgetEventArgs& touch);
    void onTouchEnded(const WidgetEventArgs& touch);

    Ref<Widget> _area;
    CarouselOptions _options;
    std::vector<Card> _cards;
    int _front = 0;
    bool _isShown = false;
    /// An arrow has turned it under the finger.
    bool _hasTurned = false;
};
