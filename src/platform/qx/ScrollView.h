#pragma once

#include "platform/qx/Widget.h"

namespace qx {

enum class ScrollDirection { Vertical, Horizontal, Both };

/// A window onto a larger container, moved by dragging (with inertia and bounce), the mouse wheel or code. Reports
/// ContainerMoved, and AutoScrollEnded when a glide or a timed scroll comes to rest.
///
/// An offset is how far the view has moved into the content from its top-left corner: x rightwards, y downwards.
class ScrollView : public Widget {
    WIDGET_KIND(ScrollView)

public:
    ScrollView();

    /// What moves. `createChild` and layouts put children here.
    Ref<Widget> getContainer() const { return _container; }
    /// Never less than the view's own size. Until it is given, `restack` takes it from the children.
    void setInnerSize(Size size);
    Size getInnerSize() const { return _container->getSize(); }

    void setDirection(ScrollDirection direction) { _direction = direction; }
    ScrollDirection getDirection() const { return _direction; }
    void setBounceEnabled(bool enabled) { _bounces = enabled; }
    /// Whether the player can move it; its children take touches either way.
    void setScrollEnabled(bool enabled) { _scrollEnabled = enabled; }

    Vec2 getOffset() const { return _offset; }
    Vec2 getMaxOffset() const;
    /// At once, or over some seconds. The offset is kept within the content.
    void scrollTo(Vec2 offset, double seconds = 0);
    void jumpToTop() { scrollTo({}); }
    void jumpToBottom() { scrollTo(getMaxOffset()); }
    /// Moves as little as it takes to show a descendant.
    void scrollToWidget(const Widget& widget, double seconds = 0);
    bool isScrolling() const { return _dragging || _motion != Motion::None; }

protected:
    void copyFrom(const Widget& source) override;
    Widget& childHost() override { return *_container; }
    Size measureContent(FixedSize fixed) override;
    void arrangeChildren() override;
    void copyChildrenFrom(const Widget& source) override;
    void update(double dt) override;
    bool isControl() const override { return getMaxOffset() != Vec2(); }
    virtual void onScrolled() {}
    /// The finger has let go, with this speed of the offset.
    virtual void onReleased(Vec2 velocity);
    virtual void onWheel(double notches);
    bool isHorizontal() const { return _direction == ScrollDirection::Horizontal; }
    /// The layout's box, stacking along the direction unless it says otherwise.
    Box contentBox() const;
    /// Gives the container that size, or the view's if that is more.
    void resizeContainer(Size size);

private:
    friend class TouchRouter;
    enum class Motion { None, Glide, Timed };

    bool answersPlayer() const { return _scrollEnabled && isTouchEnabled() && isEnabledInTree(); }
    bool canDrag(Vec2 screenDelta) const;
    /// A finger has come down on it. Tells whether that stopped a fast glide, which is then not a tap.
    bool hold();
    void dragBy(Vec2 screenDelta);
    void release(Vec2 screenVelocity);
    bool glide(Vec2& offset, double seconds);

    void startMotion(Motion motion);
    void moveTo(Vec2 offset);
    void placeContainer();
    Vec2 clamped(Vec2 offset) const;
    Vec2 toOffsetUnits(Vec2 screenDelta) const;

    Ref<Widget> _container;
    std::optional<Size> _givenInnerSize;
    Vec2 _offset, _velocity, _from, _to;
    double _elapsed = 0, _duration = 0;
    ScrollDirection _direction = ScrollDirection::Vertical;
    Motion _motion = Motion::None;
    bool _bounces = true, _scrollEnabled = true, _dragging = false;
};

}  // namespace qx
