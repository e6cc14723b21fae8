// Where the cells of a list lie.

#include <algorithm>

#include "platform/qx/List.h"
#include "platform/qx/layout/Arranger.h"

namespace qx {

namespace {

constexpr double kMaxCellsInView = 100;

Size total(const Insets& insets) {
    return {insets.left + insets.right, insets.top + insets.bottom};
}

/// How many cells fit a length; at least one.
int countFitting(double cell, double gap, double room) {
    // n cells have n - 1 gaps, hence the gap added to the room: cells of 90 with gaps of 10 in 390
    // give 400 / 100 = 4. The small term keeps a rounding error from losing a cell that fits
    // exactly.
    return int(clampFinite(std::floor((room + gap) / (cell + gap) + 1e-6), 1, kMaxCellsInView));
}

}  // namespace

/// The list's own template spans its column (and its page) on the sides where it has no size.
Size List::measureCell(FixedSize view, FixedSize& fixed) const {
    const Ref<Widget> cell = getItemTemplate();
    if (!cell) return {};
    // A template from outside the list keeps its own size, and `fixed` stays empty.
    if (cell->getParent() != this || !hasBox(*cell)) return cell->getSize();

    if (view.width) view.width = std::max(*view.width - total(box().padding).width, 0.0);
    if (view.height) view.height = std::max(*view.height - total(box().padding).height, 0.0);
    fixed = Arranger::ownSize(*cell, view);
    const auto crossSide = isHorizontal() ? &FixedSize::height : &FixedSize::width;
    const auto mainSide = isHorizontal() ? &FixedSize::width : &FixedSize::height;
    if (const int columns = box().columns.value_or(1); Arranger::stretches(*cell)) {
        // Three columns with gaps of 10 in a room of 320 get (320 - 20) / 3 = 100 each. With 0
        // columns the cell keeps its measured breadth, as the number of columns is derived from
        // it.
        if (!(fixed.*crossSide) && view.*crossSide && columns > 0)
            fixed.*crossSide = std::max((*(view.*crossSide) - across(box().gap) * (columns - 1)) / columns, 0.0);
        if (!(fixed.*mainSide) && _paged) fixed.*mainSide = view.*mainSide;
    }
    return Arranger::measure(*cell, fixed);
}

int List::countAcross(Size cell, double room) const {
    const int columns = box().columns.value_or(1);
    return columns > 0 ? columns : countFitting(across(cell), across(box().gap), room);
}

double List::contentLength(Size cell, int cellsAcross) const {
    // A partly filled last line counts in full: 10 items, 3 across, take 4 lines, which at 50 each
    // with gaps of 10 are 230 long before padding.
    const double lines = std::ceil(double(_count) / cellsAcross);
    return lines * along(cell) + std::max(lines - 1, 0.0) * along(box().gap) + along(total(box().padding));
}

Size List::measureContent(FixedSize fixed) {
    FixedSize cellSides;
    const Size cell = measureCell(fixed, cellSides), padding = total(box().padding);
    const int cells = countAcross(cell, (isHorizontal() ? fixed.height : fixed.width).value_or(0) - across(padding));
    // A paged list asks for the length of one cell, whatever its count, since its pages take their
    // length from the view.
    const double length = _paged ? along(cell) + along(padding) : contentLength(cell, cells);
    const double breadth = cells * across(cell) + (cells - 1) * across(box().gap) + across(padding);
    return isHorizontal() ? Size(length, breadth) : Size(breadth, length);
}

void List::measureGrid() {
    FixedSize cellSides;
    const Size cell = measureCell({getWidth(), getHeight()}, cellSides);
    if (const Ref<Widget> original = getItemTemplate();
        original && (cell != _grid.cell || cell != original->getSize())) {
        if (original->getParent() == this && hasBox(*original)) Arranger::resize(*original, cell, cellSides);
        // Walks a copy, so the loop holds even if a resize changes _rows.
        for (const Row& row : std::vector(_rows)) Arranger::resize(*row.widget, cell);
        for (const Row& row : _spare) Arranger::resize(*row.widget, cell);
    }

    const Vec2 gap = box().gap, corner(box().padding.left, box().padding.top);
    const double length = along(getSize()) - along(total(box().padding));
    const double breadth = across(getSize()) - across(total(box().padding));
    // The other fields fall back to their defaults here, which leaves a list that is not paged
    // with a page length of 0 and one line per page.
    _grid = {.cell = cell, .across = countAcross(cell, breadth)};
    _grid.lineStart = along(corner);
    // At least 1, because wantedRows divides by it.
    _grid.lineStep = std::max(along(cell) + along(gap), 1.0);
    // The cells of a line share its breadth evenly.
    _grid.crossStep = std::max((breadth + across(gap)) / _grid.across, across(cell));
    // Centres the line: with a breadth of 350, three cells of 100 and gaps of 10, the step is 360
    // / 3 = 120 and the cells start at 5, 125 and 245, leaving 5 at both ends.
    _grid.crossStart = across(corner) + (breadth - across(cell) - _grid.crossStep * (_grid.across - 1)) / 2;

    double content = contentLength(cell, _grid.across);
    if (_paged) {
        _grid.linesPerPage = countFitting(along(cell), along(gap), length);
        _grid.pageLength = along(getSize());
        // Centres the lines within the page: three lines of 90 with gaps of 10 take 290 of 320, so
        // they start 15 further on.
        _grid.lineStart += (length + along(gap) - _grid.linesPerPage * _grid.lineStep) / 2;
        // getPageCount relies on the cells across and the lines per page, so both must be set
        // before this.
        content = getPageCount() * _grid.pageLength;
    } else if (box().justify == Justify::Center || box().justify == Justify::End) {
        _grid.lineStart += std::max(along(getSize()) - content, 0.0) / (box().justify == Justify::Center ? 2 : 1);
    }
    resizeContainer({content, content});
}

/// Measured from the content's top-left corner, downwards.
Rect List::cellRect(int index) const {
    const int page = _paged ? index / itemsPerPage() : 0, onPage = index - page * itemsPerPage();
    const bool readsAcrossLines = _paged && isHorizontal();  // a page is read like any other: left to right
    const int line = readsAcrossLines ? onPage % _grid.linesPerPage : onPage / _grid.across;
    const int place = readsAcrossLines ? onPage / _grid.linesPerPage : onPage % _grid.across;
    const double main = page * _grid.pageLength + _grid.lineStart + line * _grid.lineStep;
    const double cross = _grid.crossStart + place * _grid.crossStep;
    return {isHorizontal() ? main : cross, isHorizontal() ? cross : main, _grid.cell.width, _grid.cell.height};
}

void List::placeRow(const Row& row) const {
    const Rect cell = cellRect(row.index);
    const Vec2 anchor = row.widget->getAnchorPoint();
    // Turns the downward cell into an upward position of the anchor: inner height 1000, cell top
    // 100, cell height 50 and anchor 0.5 give 875. The container must already have its new size.
    row.widget->setPosition(cell.x + cell.width * anchor.x,
                            getInnerSize().height - cell.y - cell.height * (1 - anchor.y));
}

/// The first index in view, and the one after the last.
std::pair<int, int> List::wantedRows() const {
    if (_buildsAll) return {0, _count};
    const auto indexAt = [&](double position) { return int(clampFinite(position, 0, _count)); };
    const double start = along(getOffset()), end = start + along(getSize());
    if (_paged) {
        const double pageLength = std::max(_grid.pageLength, 1.0);
        // At rest on page 2 only that page is wanted, and the small terms keep a rounding error
        // from adding a neighbour. At 2.3 pages, with 6 items each, the range is 12 up to 24.
        return {indexAt(std::floor(start / pageLength + 1e-6) * itemsPerPage()),
                indexAt(std::ceil(end / pageLength - 1e-6) * itemsPerPage())};
    }
    const double firstLine = std::floor((start - _grid.lineStart - along(_grid.cell)) / _grid.lineStep) + 1;
    const double endLine = std::ceil((end - _grid.lineStart) / _grid.lineStep);
    return {indexAt(firstLine * _grid.across), indexAt(endLine * _grid.across)};
}

}  // namespace qx
