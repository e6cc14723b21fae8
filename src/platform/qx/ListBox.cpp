/*
 * Builds a widget for each index at once and keeps them in _rows, in the order in which the
 * container stacks them. A rebuild destroys the old rows, then clones, attaches and fills new
 * ones, and only afterwards restacks, because a fill can change a row's size. Single insertions
 * and removals keep _count equal to the number of rows.
 */
#include "platform/qx/ListBox.h"

#include <algorithm>

#include "base/Error.h"
#include "platform/qx/layout/Arranger.h"

namespace qx {

Ref<Widget> ListBox::getItem(int index) const {
    return atOr(_rows, index);
}

void ListBox::scrollToItem(int index, double seconds) {
    if (_rows.empty()) return;
    const Rect row = _rows[std::clamp(index, 0, int(_rows.size()) - 1)]->getBoundingBox();
    // Rows are placed from the bottom up but the offset runs from the top down: with an inner
    // height of 1000, a row top at 900 and a top padding of 10, the offset is 90.
    scrollTo({row.x - box().padding.left, getInnerSize().height - row.top() - box().padding.top}, seconds);
}

Ref<Widget> ListBox::addItem(std::string_view templateName) {
    const Ref<Widget> original = templateName.empty() ? getItemTemplate() : find(templateName);
    if (!original) fail("{} has no item template", describe());
    const Ref<Widget> row = original->clone();
    row->setVisible(true);
    insertItem(int(_rows.size()), row);
    return row;
}

void ListBox::insertItem(int index, Ref<Widget> row) {
    index = std::clamp(index, 0, int(_rows.size()));
    _rows.insert(_rows.begin() + index, row);
    _count = int(_rows.size());
    // The container stacks its children in the order in which they were added.
    for (std::size_t later = index; later < _rows.size(); ++later) {
        // Everything from the index on is attached again: a row inserted at 1 into A, B, C is
        // followed by B and C in the container too.
        _rows[later]->removeFromParent();
        getContainer()->addChild(_rows[later], 0);
    }
}

void ListBox::removeItem(int index) {
    const Ref<Widget> row = getItem(index);
    if (!row) return;
    _rows.erase(_rows.begin() + index);
    _count = int(_rows.size());
    // The row has left the list by now, but is destroyed only after the event, so a handler can
    // still read it.
    fireEvent(WidgetEvent::ItemRemove, {.item = row, .index = index});
    row->destroy();
    restack();
}

void ListBox::rebuild(ScrollPosition position) {
    if (_count > kMaxBuiltRows) fail("{} cannot build {} rows", describe(), std::exchange(_count, 0));
    const Ref<ListBox> keepAlive = refOf(*this);
    const unsigned generation = ++_generation;
    int index = 0;
    // This loop finishes even if a handler starts another rebuild, since the old rows are held
    // only by this temporary vector; the filling loop below does stop.
    for (const Ref<Widget>& row : std::exchange(_rows, {})) {
        fireEvent(WidgetEvent::ItemRemove, {.item = row, .index = index++});
        row->destroy();
    }
    for (index = 0; index < _count && generation == _generation; ++index) {
        const Ref<Widget> row = _rows.emplace_back(makeRow());
        getContainer()->addChild(row, 0);
        fillRow(row, index);
    }
    if (generation != _generation) return;
    restack();
    if (position == ScrollPosition::Reset) jumpToTop();
}

/// The templates span the view too, so that a new row has its width while it is filled.
void ListBox::arrangeChildren() {
    const Insets& padding = box().padding;
    const FixedSize room{std::max(getWidth() - padding.left - padding.right, 0.0),
                         std::max(getHeight() - padding.top - padding.bottom, 0.0)};
    for (const Ref<Widget>& child : getChildWidgets()) {
        if (!hasBox(*child)) continue;
        FixedSize fixed = Arranger::ownSize(*child, room);
        auto& breadth = isHorizontal() ? fixed.height : fixed.width;
        // A vertical list 300 wide with a padding of 10 at each side gives a stretching template
        // without a width 280.
        if (!breadth && Arranger::stretches(*child)) breadth = isHorizontal() ? room.height : room.width;
        Arranger::resize(*child, Arranger::measure(*child, fixed), fixed);
    }
    ListBase::arrangeChildren();
}

void ListBox::onDestroy() {
    _rows.clear();
    ListBase::onDestroy();
}

}  // namespace qx
