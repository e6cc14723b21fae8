/*
 * Lays out the children of one container. A pass sorts them into stacked and floating items, works
 * out sizes and corners with stack, grid or floatItem, and then hands them to place, which turns a
 * corner into a position and resizes the widget, so that its own children get arranged too. A
 * measuring pass takes the same road but stops before placing and gives back the needed size. All
 * steps share the room and the settled flags: a side can have room without being settled, and
 * stretching over it must then leave the content free.
 */
#include "platform/qx/layout/Arranger.h"

#include <algorithm>
#include <span>

namespace qx {
namespace {

// These helpers give references, so one piece of code can read and write either axis.
auto& side(auto& size, int axis) {
    return axis == 0 ? size.width : size.height;
}
auto& part(auto& vector, int axis) {
    return axis == 0 ? vector.x : vector.y;
}
auto& towards(auto& dock, int axis) {
    return axis == 0 ? dock.horizontal : dock.vertical;
}
double before(const Insets& insets, int axis) {
    return axis == 0 ? insets.left : insets.top;
}
double both(const Insets& insets, int axis) {
    return axis == 0 ? insets.left + insets.right : insets.top + insets.bottom;
}

/// Where a run of children starts, and what is added to each gap.
struct Spread {
    double start = 0, extraGap = 0;
};

// Spare room can be negative when the children overflow: Center and End then start before the
// room, while Between keeps its gaps. For 30 spare and 3 children, Between gives {0, 15} and
// Around {5, 10}.
Spread spread(Justify justify, double spare, int count) {
    switch (justify) {
        case Justify::Start: return {};
        case Justify::Center: return {spare / 2};
        case Justify::End: return {spare};
        case Justify::Between: return {0, count > 1 ? std::max(spare, 0.0) / (count - 1) : 0};
        case Justify::Around: break;
    }
    const double share = spare / std::max(count, 1);
    return {share / 2, share};
}

}  // namespace

double Arranger::Item::outer(Axis axis) const {
    return side(size, axis) + both(box->margin, axis);
}

// A side without an outer length stays unknown in the room. The callers give an outer length for
// every settled side, and grid relies on that when it reads the room's width.
Arranger::Arranger(Widget& host, const Box& box, FixedSize outer, FixedSize settled)
    : _host(host), _box(box), _settled{settled.width.has_value(), settled.height.has_value()} {
    for (const Axis axis : {X, Y})
        if (side(outer, axis)) side(_room, axis) = std::max(*side(outer, axis) - both(box.padding, axis), 0.0);
}

void Arranger::arrange(Widget& host, const Box& box, FixedSize settled) {
    if (!host.getChildren().empty()) Arranger(host, box, {host.getWidth(), host.getHeight()}, settled).run(true);
}

// The known sides serve as room and as settled sides alike, so nothing stretches over a side that
// is still being asked for.
std::optional<Size> Arranger::measureChildren(Widget& host, const Box& box, FixedSize fixed) {
    return Arranger(host, box, fixed, fixed).run(false);
}

FixedSize Arranger::ownSize(const Widget& widget, FixedSize room) {
    FixedSize own;
    for (const Axis axis : {X, Y}) {
        const std::optional<Length>& length = side(widget.box(), axis);
        const Size current = widget.getSize();
        // A size set by code wins over the box. A percentage without a known room leaves the side
        // open, to be measured from the content.
        if ((axis == X ? widget._widthSizer : widget._heightSizer) == Widget::Sizer::Code)
            side(own, axis) = side(current, axis);
        else if (length && (!length->isPercent || side(room, axis)))
            side(own, axis) = length->of(side(room, axis).value_or(0));
    }
    return own;
}

Size Arranger::measure(Widget& widget, FixedSize fixed) {
    // With both sides fixed the content is never asked. The minimum applies to open sides alone,
    // so a fixed side may be smaller.
    if (fixed.width && fixed.height) return {*fixed.width, *fixed.height};
    const Size content = widget.measureContent(fixed), least = widget.box().minSize;
    return {fixed.width.value_or(std::max(content.width, least.width)),
            fixed.height.value_or(std::max(content.height, least.height))};
}

// The size must be set first, because arranging reads the width and height back from the host.
// onResized comes last, when the children have been arranged.
void Arranger::resize(Widget& widget, Size size) {
    widget.setContentSize(size);
    widget._placed = true;
    widget.arrangeChildren();
    widget.onResized();
}

void Arranger::resize(Widget& widget, Size size, FixedSize fixed) {
    for (const Axis axis : {X, Y}) {
        Widget::Sizer& sizer = axis == X ? widget._widthSizer : widget._heightSizer;
        // A side sized by code keeps that mark, or the next pass would take its size from the box
        // or the content.
        if (sizer != Widget::Sizer::Code) sizer = side(fixed, axis) ? Widget::Sizer::Layout : Widget::Sizer::Content;
    }
    resize(widget, size);
}

void Arranger::sizeAlone(Widget& widget) {
    const Ref<Widget> parent = widget.getParentWidget();
    const FixedSize own = ownSize(widget, parent ? FixedSize{parent->getWidth(), parent->getHeight()} : FixedSize{});
    const FixedSize old = widget.fixedSize();
    // Sides that neither code nor the box gives keep what was fixed before; the rest follow the
    // content.
    const FixedSize fixed{own.width ? own.width : old.width, own.height ? own.height : old.height};
    resize(widget, measure(widget, fixed), fixed);
}

void Arranger::placeAlone(Widget& widget) {
    const Ref<Widget> parent = widget.getParentWidget();
    if (!parent) return sizeAlone(widget);
    const FixedSize outer{parent->getWidth(), parent->getHeight()};
    // The widget goes through a pass over its parent as a floating item, so no sibling is measured
    // or moved.
    const Arranger pass(*parent, parent->box(), outer, outer);
    Item item = pass.begin(widget);
    pass.floatItem(item);
    pass.place(item, true);
}

std::optional<Size> Arranger::run(bool places) {
    std::vector<Item> stacked, floating;
    for (const Ref<Node>& node : _host.getChildren()) {
        Widget* child = asWidget(node.get());
        if (!child) continue;
        // What code has made joins a stack, unless it has an order; it is never docked.
        const bool stacks = _box.flow != Flow::None && !child->box().floats() && (child->_box || !child->getZOrder());
        // A widget without a box that does not stack lands in neither list and keeps the place and
        // size it has.
        if (stacks || child->_box) (stacks ? stacked : floating).push_back(begin(*child));
    }
    if (stacked.empty() && floating.empty()) return std::nullopt;

    // Without a flow the stack is empty and needs nothing, so the size comes from the floating
    // children below.
    Size needed = _box.flow == Flow::Grid ? grid(stacked) : stack(stacked, _box.flow == Flow::Row ? X : Y);
    for (Item& item : floating) {
        const Size reach = floatItem(item);
        // Beside a flow, floating children do not widen the container, and templates never do.
        if (_box.flow != Flow::None || item.widget->_isTemplate) continue;
        needed = {std::max(needed.width, reach.width), std::max(needed.height, reach.height)};
    }
    if (places) {
        // Resizing a list runs its fill, which may change the tree.
        const std::vector<Ref<Node>> keepAlive = _host.getChildren();
        for (const Item& item : stacked) place(item, false);
        for (const Item& item : floating) place(item, true);
    }
    return Size{needed.width + both(_box.padding, X), needed.height + both(_box.padding, Y)};
}

Arranger::Item Arranger::begin(Widget& child) const {
    // A child without a box counts as fixed at its present size on both sides.
    const FixedSize fixed = child._box ? ownSize(child, _room) : FixedSize{child.getWidth(), child.getHeight()};
    return {.widget = &child,
            .box = &child.box(),
            .fixed = fixed,
            .takesRoom = child.isVisible() || child.box().keepsSpace};
}

void Arranger::measureItem(Item& item) const {
    item.size = measure(*item.widget, item.fixed);
}

bool Arranger::spans(const Item& item, Axis axis, Align align) const {
    // A side with a size of its own never stretches, nor does one whose room is unknown.
    if (side(item.fixed, axis) || !side(_room, axis)) return false;
    return align == Align::Stretch || (align == Align::Auto && item.widget->stretches());
}

void Arranger::span(Item& item, Axis axis) const {
    const double length = std::max(*side(_room, axis) - both(item.box->margin, axis), 0.0);
    side(item.size, axis) = length;
    // Fixing the side makes the content measure itself within this length. On an unsettled side
    // only the size changes, and the next measuring overwrites it, so callers span again
    // afterwards.
    if (_settled[axis]) side(item.fixed, axis) = length;
}

void Arranger::alignItem(Item& item, Axis axis, Align align, double start, double length) const {
    // Auto and Stretch fall back to the centre. For a size of 100 with margins of 10 in a length
    // of 200, Start gives a corner at 10, Center at 50 and End at 90.
    if (align != Align::Start && align != Align::End) align = Align::Center;
    const double share = align == Align::Start ? 0 : align == Align::End ? 1 : 0.5;
    part(item.corner, axis) = start + before(item.box->margin, axis) + (length - item.outer(axis)) * share;
    towards(item.sides, axis) = align;
}

/// Gives the room that it needs.
Size Arranger::floatItem(Item& item) const {
    const Box& box = *item.box;
    // An item placed by x or y alone is centred here for now; place then replaces the axis that
    // has a coordinate.
    const Dock dock = box.dock.value_or(Dock{Align::Center, Align::Center});
    if (dock.horizontal == Align::Stretch) {  // "fill" overrules the size that a style may bring
        // spans refuses a fixed side, so the size from the box has to go before the question is
        // asked.
        if (item.widget->_widthSizer != Widget::Sizer::Code && _room.width) item.fixed.width.reset();
        if (item.widget->_heightSizer != Widget::Sizer::Code && _room.height) item.fixed.height.reset();
    }
    // Remembered now, because span may fix a side and spans would then answer no.
    const bool spanning[] = {spans(item, X, dock.horizontal), spans(item, Y, dock.vertical)};
    for (const Axis axis : {X, Y})
        if (spanning[axis]) span(item, axis);
    measureItem(item);

    Size reach;
    for (const Axis axis : {X, Y}) {
        // Measuring has put the content's size on an unsettled side, so it is stretched once more.
        if (spanning[axis]) span(item, axis);
        alignItem(item, axis, towards(dock, axis), 0, side(_room, axis).value_or(0));
        side(reach, axis) = item.outer(axis);
        const Vec2 anchor = item.widget->getAnchorPoint();
        // A plain coordinate needs room up to the far edge: at 50 with a size of 100 and an anchor
        // of 0.5 that is 100. A percentage is left out, as it depends on the very size being
        // sought.
        if (const auto& at = part(box, axis); at && !at->isPercent && !box.dock)
            side(reach, axis) = at->value + side(item.size, axis) * (1 - part(anchor, axis));
    }
    return reach;
}

Align Arranger::crossAlign(const Item& item) const {
    const Align align = item.box->alignSelf != Align::Auto ? item.box->alignSelf : _box.align;
    // In a column or grid Auto stays, so the widget's own stretches() decides in spans.
    return align == Align::Auto && _box.flow == Flow::Row ? Align::Center : align;
}

/// Sizes the items, each measured once, and gives the length of the stack.
double Arranger::measureStack(std::vector<Item>& items, Axis main) const {
    const Axis cross = main == X ? Y : X;
    const auto grows = [&](const Item& item) {
        const auto sizer = main == X ? item.widget->_widthSizer : item.widget->_heightSizer;
        return item.box->grow > 0 && sizer != Widget::Sizer::Code;
    };
    double length = 0, shares = 0;
    int count = 0;
    for (Item& item : items) {
        if (spans(item, cross, crossAlign(item))) span(item, cross);
        // A growing item on a settled axis waits for its share, and until then adds just its
        // margins to the length.
        if (!grows(item) || !_settled[main]) measureItem(item);
        if (!item.takesRoom) continue;
        length += item.outer(main) + (count++ > 0 ? part(_box.gap, main) : 0);
        shares += grows(item) ? item.box->grow : 0;
    }
    // In a room of 300, one item of 100, two growing ones of weight 1 and gaps of 10 make a length
    // of 120; the spare 180 gives each growing item 90.
    const double spare = std::max(side(_room, main).value_or(0) - length, 0.0);
    for (Item& item : items) {
        if (!grows(item)) continue;
        // A hidden item that takes no room gets the length it would have if shown, without taking
        // from the others.
        const double extra = spare * item.box->grow / (item.takesRoom ? shares : shares + item.box->grow);
        side(item.size, main) += extra;
        if (!_settled[main]) continue;
        // The share replaces any length from the box, and the content is measured within it.
        side(item.fixed, main) = extra;
        measureItem(item);
    }
    // Growing items use up the spare room, which leaves none for justify to hand out.
    return shares > 0 ? length + spare : length;
}

Size Arranger::stack(std::vector<Item>& items, Axis main) const {
    const Axis cross = main == X ? Y : X;
    Size needed;
    side(needed, main) = measureStack(items, main);
    const int count = int(std::ranges::count(items, true, &Item::takesRoom));
    // While measuring, an unknown room counts as 0 and the corners mean nothing; that pass uses
    // only the needed size.
    auto [cursor, extraGap] = spread(_box.justify, side(_room, main).value_or(0) - side(needed, main), count);
    for (Item& item : items) {
        const Align align = crossAlign(item);
        if (spans(item, cross, align)) span(item, cross);
        alignItem(item, main, Align::Start, cursor, 0);
        alignItem(item, cross, align, 0, side(_room, cross).value_or(0));
        // This changes just the side that place hands to defaultAnchor; the corner is already set.
        if (main == Y && (align == Align::Auto || align == Align::Stretch) && !item.box->width)
            item.sides.horizontal = Align::Start;
        // A hidden item has its corner but does not move the cursor, so the next one starts at the
        // same spot.
        if (!item.takesRoom) continue;
        cursor += item.outer(main) + part(_box.gap, main) + extraGap;
        side(needed, cross) = std::max(side(needed, cross), item.outer(cross));
    }
    return needed;
}

Size Arranger::grid(std::vector<Item>& items) const {
    const int columns = _box.columns.value_or(0);
    const bool sharesRoom = columns > 0 && _settled[X];
    // Three columns with gaps of 10 in a room of 320 are 100 wide each. On an unsettled width the
    // widest item, margins included, sets the column instead.
    double column = sharesRoom ? std::max((*_room.width - _box.gap.x * (columns - 1)) / columns, 0.0) : 0;
    std::vector<Item*> shown;
    for (Item& item : items) {
        if (sharesRoom && spans(item, X, crossAlign(item))) item.fixed.width = column - both(item.box->margin, X);
        measureItem(item);
        // Pointers into items are kept, so that vector must not grow from here on. Hidden items
        // are measured but get no cell.
        if (item.takesRoom) shown.push_back(&item);
        if (item.takesRoom && columns > 0 && !sharesRoom) column = std::max(column, item.outer(X));
    }
    const auto widthOf = [&](const Item* item) { return columns > 0 ? column : item->outer(X); };

    Size needed;
    for (std::span<Item*> rest = shown; !rest.empty();) {
        // A line takes its first item whatever the width, so the loop moves on even when an item
        // is wider than the room.
        Size line{widthOf(rest[0]), rest[0]->outer(Y)};
        std::size_t count = 1;
        for (; count < rest.size(); ++count) {
            const double width = line.width + _box.gap.x + widthOf(rest[count]);
            // The small tolerance keeps rounding in the sums from breaking a line that just fits.
            // Without columns and a settled width, everything stays on one line.
            if (columns > 0 ? int(count) == columns : _settled[X] && width > *_room.width + 0.01) break;
            line = {width, std::max(line.height, rest[count]->outer(Y))};
        }
        const double top = rest.size() == shown.size() ? 0 : needed.height + _box.gap.y;
        // Every line is justified by itself, so a short last line spreads by its own count.
        auto [cursor, extraGap] = spread(_box.justify, _room.width.value_or(0) - line.width, int(count));
        for (Item* item : rest.first(count)) {
            alignItem(*item, X, crossAlign(*item), cursor, widthOf(item));
            alignItem(*item, Y, Align::Center, top, line.height);
            cursor += widthOf(item) + _box.gap.x + extraGap;
        }
        needed = {std::max(needed.width, line.width), top + line.height};
        rest = rest.subspan(count);
    }
    return needed;
}

void Arranger::place(const Item& item, bool floats) const {
    Widget& widget = *item.widget;
    // Holding a share keeps the box alive through the calls below, even if the widget lets go of
    // it.
    const std::shared_ptr<const Box> keepAlive = widget._box;
    const Box& box = widget.box();
    const bool stays = floats && widget._movedByCode;
    // The default anchor is set before the first resize marks the widget as placed, and before the
    // anchor is read for the position.
    if (widget._box && !widget._placed && !box.hasAnchor) widget.setAnchorPoint(widget.defaultAnchor(item.sides));

    const Vec2 anchor = widget.getAnchorPoint();
    // Corners run downwards from the top, positions upwards from the bottom. With a host height of
    // 300, top padding 10, corner 20, height 100 and anchor 0.5, y is 300 - 10 - 20 - 50 = 220.
    Vec2 position{_box.padding.left + item.corner.x + item.size.width * anchor.x,
                  _host.getHeight() - _box.padding.top - item.corner.y - item.size.height * (1 - anchor.y)};
    // A coordinate shifts a docked widget and replaces the position of any other. Percentages are
    // of the whole host, padding included.
    if (box.x) position.x = box.x->of(_host.getWidth()) + (box.dock ? position.x : 0);
    if (box.y) position.y = box.y->of(_host.getHeight()) + (box.dock ? position.y : 0);
    if (!stays) {
        widget.setPosition(position);
        // Cleared after setPosition, so that the layout's own move does not stay marked as one by
        // code.
        widget._movedByCode = false;
    }
    // A widget without a box keeps its size; one that code has moved is still resized.
    if (widget._box) resize(widget, item.size, item.fixed);
}

}  // namespace qx
