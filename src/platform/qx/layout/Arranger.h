#pragma once

#include "platform/qx/Widget.h"

namespace qx {

/// Turns boxes into plain sizes and positions. One of these is one pass over the children of one container.
class Arranger {
public:
    /// Sizes and places the children of `host`, and theirs in turn. A side that is not `settled` came from the
    /// children, so stretching over it does not confine a text.
    static void arrange(Widget& host, const Box& box, FixedSize settled);
    /// The size that the children need, with the padding; nothing when there are none to arrange.
    static std::optional<Size> measureChildren(Widget& host, const Box& box, FixedSize fixed);

    /// The sides that code or its box give a widget; percentages are of `room`.
    static FixedSize ownSize(const Widget& widget, FixedSize room);
    static Size measure(Widget& widget, FixedSize fixed);
    static bool stretches(const Widget& widget) { return widget.stretches(); }
    /// Sets the size and arranges what is inside.
    static void resize(Widget& widget, Size size);
    /// The same, noting which sides the layout has settled.
    static void resize(Widget& widget, Size size, FixedSize fixed);

    /// For a widget that joins a container later: gives it its size, or also its place, and leaves its siblings be.
    static void sizeAlone(Widget& widget);
    static void placeAlone(Widget& widget);

private:
    enum Axis { X, Y };

    /// A child on its way to a place. Its corner is measured from the top left of the room, downwards.
    struct Item {
        Widget* widget;
        const Box* box;
        FixedSize fixed;
        Size size;
        Vec2 corner;
        Dock sides{Align::Center, Align::Center};
        bool takesRoom = true;

        double outer(Axis axis) const;
    };

    Arranger(Widget& host, const Box& box, FixedSize outer, FixedSize settled);
    std::optional<Size> run(bool places);
    Item begin(Widget& child) const;
    void measureItem(Item& item) const;
    bool spans(const Item& item, Axis axis, Align align) const;
    void span(Item& item, Axis axis) const;
    void alignItem(Item& item, Axis axis, Align align, double start, double length) const;

    Size floatItem(Item& item) const;
    Size stack(std::vector<Item>& items, Axis main) const;
    double measureStack(std::vector<Item>& items, Axis main) const;
    Align crossAlign(const Item& item) const;
    Size grid(std::vector<Item>& items) const;
    void place(const Item& item, bool floats) const;

    Widget& _host;
    const Box& _box;
    /// Inside the padding. While measuring, only the settled sides are known.
    FixedSize _room;
    bool _settled[2];
};

}  // namespace qx
