/*
 * Keeps a window of built rows over a possibly larger range of indices. Scrolling arrives at
 * onScrolled, where showRows compares the built rows with wantedRows, detaches those outside the
 * range into _spare and fills the gaps from there or from the template. The loops that fire row
 * events compare _generation with the value they began with and stop once a handler has changed
 * it. _rebuilding holds onScrolled back while the grid is being measured. In a paged list the
 * offset at rest also gives _page.
 */
#include "platform/qx/List.h"

#include <algorithm>

#include "base/Error.h"

namespace qx {

namespace {

constexpr double kPageSeconds = 0.25;
/// A page turns when it was dragged by this share of its length, or flung at this speed.
constexpr double kTurnShare = 0.2, kTurnSpeed = 400;

}  // namespace

Ref<Widget> List::getItem(int index) const {
    const auto found = std::ranges::find(_rows, index, &Row::index);
    return found == _rows.end() ? nullptr : found->widget;
}

std::optional<int> List::indexOf(const Widget& widget) const {
    for (const Row& row : _rows)
        if (row.widget->contains(widget)) return row.index;
    return std::nullopt;
}

void List::setItemSpacing(Vec2 gap) {
    editBox().gap = gap;
    arrangeChildren();
}

void List::setColumns(int columns) {
    editBox().columns = std::max(columns, 0);
    arrangeChildren();
}

void List::rebuild(ScrollPosition position) {
    // The count is zeroed while the message is made, so a later rebuild does not fail over the
    // same number.
    if (_buildsAll && _count > kMaxBuiltRows) fail("{} cannot build {} rows", describe(), std::exchange(_count, 0));
    const Ref<List> keepAlive = refOf(*this);
    const unsigned generation = ++_generation;
    _rebuilding = true;
    // An empty range puts every row outside, so all go to _spare with their index and showRows can
    // give each index its former widget back.
    releaseRowsOutside(0, 0);
    if (generation != _generation) return;
    measureGrid();
    if (position == ScrollPosition::Reset) scrollTo({});
    _rebuilding = false;
    onScrolled();
}

void List::arrangeChildren() {
    const bool wasRebuilding = std::exchange(_rebuilding, true);
    measureGrid();
    // The earlier value is restored rather than false, so that a call made during a rebuild leaves
    // the flag set.
    _rebuilding = wasRebuilding;
    for (const Row& row : _rows) placeRow(row);
    onScrolled();
}

void List::onTemplateChanged() {
    releaseRowsOutside(0, 0);
    // Rows cloned from the old template must not be reused, so the spares are destroyed before the
    // rebuild.
    for (const Row& row : std::exchange(_spare, {})) row.widget->destroy();
    rebuild(ScrollPosition::Keep);
}

void List::onScrolled() {
    if (_rebuilding) return;
    showRows();
    if (!_paged || _grid.pageLength <= 0) return;
    // While the list moves the page is kept, though setPage still clamps it to the page count; at
    // rest, offset 290 with pages of 200 is 1.45 and gives page 1.
    setPage(isScrolling() ? _page : int(std::round(along(getOffset()) / _grid.pageLength)));
}

void List::releaseRowsOutside(int first, int end) {
    // One at a time: an ItemRemove handler may do anything to the list.
    const auto isOutside = [&](const Row& row) { return row.index < first || row.index >= end; };
    for (const unsigned generation = _generation; generation == _generation;) {
        const auto found = std::ranges::find_if(_rows, isOutside);
        if (found == _rows.end()) return;
        const Row row = *found;
        // The row leaves _rows before its event, so a handler no longer finds it with getItem.
        _rows.erase(found);
        releaseRow(row.widget, row.index);
        row.widget->removeFromParent();
        if (!row.widget->isDestroyed()) _spare.push_back(row);
    }
}

void List::showRows() {
    const auto [first, end] = wantedRows();
    // The rows are sorted without duplicates, so the number and both ends settle it: for 3 up to
    // 7, four rows from 3 to 6.
    const bool isShown = _rows.empty() ? first >= end
                                       : std::ssize(_rows) == end - first && _rows.front().index == first &&
                                             _rows.back().index == end - 1;
    if (isShown) return;
    const Ref<List> keepAlive = refOf(*this);
    const unsigned generation = ++_generation;
    releaseRowsOutside(first, end);
    for (int index = first; index < end && generation == _generation; ++index) {
        const auto place = std::ranges::lower_bound(_rows, index, {}, &Row::index);
        if (place != _rows.end() && place->index == index) continue;
        // Copied out of the vector, since the handlers run by fillRow may change _rows.
        const Row row = *_rows.insert(place, {index, takeRow(index)});
        placeRow(row);
        getContainer()->addChild(row.widget, index);
        fillRow(row.widget, index);
    }
}

/// The row that showed this index before is preferred, so that a redraw does not take a button from under a finger.
Ref<Widget> List::takeRow(int index) {
    if (_spare.empty()) return makeRow();
    auto found = std::ranges::find(_spare, index, &Row::index);
    if (found == _spare.end()) found = _spare.end() - 1;
    const Ref<Widget> row = found->widget;
    _spare.erase(found);
    return row;
}

void List::scrollToItem(int index, double seconds) {
    index = std::clamp(index, 0, std::max(_count - 1, 0));
    if (_paged) return scrollToPage(index / itemsPerPage(), seconds);
    const int line = index / _grid.across;
    scrollTo(offsetAlong(line * _grid.lineStep), seconds);
}

int List::getPageCount() const {
    // Rounds up: 13 items at 6 a page make 12 / 6 + 1 = 3 pages, and 12 items make 2.
    return _paged && _count > 0 ? (_count - 1) / itemsPerPage() + 1 : 1;
}

void List::scrollToPage(int page, double seconds) {
    page = std::clamp(page, 0, getPageCount() - 1);
    scrollTo(offsetAlong(page * _grid.pageLength), seconds);
    // An animated turn reports its page at the start, as onScrolled keeps the old page during the
    // movement.
    if (seconds > 0) setPage(page);
}

void List::setPage(int page) {
    page = std::clamp(page, 0, getPageCount() - 1);
    if (std::exchange(_page, page) != page) fireEvent(WidgetEvent::PageIndexChanged, {.index = page});
}

void List::onReleased(Vec2 velocity) {
    if (!_paged || _grid.pageLength <= 0) return ListBase::onReleased(velocity);
    const double pages = along(getOffset()) / _grid.pageLength - _page;
    int turn = int(std::round(pages));
    // With page 1 of length 300, offset 375 is 0.25 pages on and turns; offset 345 is only 0.15
    // and needs the speed.
    if (turn == 0 && std::abs(pages) > kTurnShare) turn = pages > 0 ? 1 : -1;
    if (turn == 0 && std::abs(along(velocity)) > kTurnSpeed) turn = along(velocity) > 0 ? 1 : -1;
    scrollToPage(_page + turn, kPageSeconds);
}

void List::onWheel(double notches) {
    if (!_paged) return ListBase::onWheel(notches);
    scrollToPage(_page + (notches > 0 ? 1 : -1), kPageSeconds);
}

void List::onDestroy() {
    _rows.clear();
    // Spare rows are detached from the container, so they are destroyed here.
    for (const Row& row : std::exchange(_spare, {})) row.widget->destroy();
    ListBase::onDestroy();
}

void List::copyFrom(const Widget& source) {
    ListBase::copyFrom(source);
    const auto& other = static_cast<const List&>(source);
    _paged = other._paged;
    _buildsAll = other._buildsAll;
}

}  // namespace qx
