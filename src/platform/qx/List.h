#pragma once

#include "platform/qx/ListBase.h"

namespace qx {

/// A list or grid of rows of one size. Only the rows in view exist, and they are reused as it scrolls.
class List : public ListBase {
    WIDGET_KIND(List)

public:
    Ref<Widget> getItem(int index) const override;
    void scrollToItem(int index, double seconds = 0) override;
    /// The index of the row that holds this widget.
    std::optional<int> indexOf(const Widget& widget) const;
    Size getItemSize() const { return _grid.cell; }

    void setItemSpacing(Vec2 gap);
    /// Cells across the direction of scrolling; 0 for as many as fit.
    void setColumns(int columns);
    /// Builds the rows out of view too, as a tab strip needs.
    void setBuildsAllRows(bool all) { _buildsAll = all; }

    /// A paged list comes to rest on whole pages, each as many rows as fit the view, and reports PageIndexChanged.
    void setPaged(bool paged) { _paged = paged; }
    int getPageCount() const;
    int getPageIndex() const { return _page; }
    void scrollToPage(int page, double seconds = 0);

protected:
    void copyFrom(const Widget& source) override;
    Size measureContent(FixedSize fixed) override;
    void arrangeChildren() override;
    void onScrolled() override;
    void onReleased(Vec2 velocity) override;
    void onWheel(double notches) override;
    void onDestroy() override;
    void rebuild(ScrollPosition position) override;
    void onTemplateChanged() override;

private:
    /// Where the cells lie. A line runs across the direction of scrolling; a list that is not paged has one page.
    struct Grid {
        Size cell;
        int across = 1, linesPerPage = 1;
        double lineStart = 0, lineStep = 1, crossStart = 0, crossStep = 0, pageLength = 0;
    };
    struct Row {
        int index;
        Ref<Widget> widget;
    };

    void measureGrid();
    Size measureCell(FixedSize view, FixedSize& fixed) const;
    int countAcross(Size cell, double room) const;
    double contentLength(Size cell, int cellsAcross) const;
    Rect cellRect(int index) const;
    void placeRow(const Row& row) const;
    std::pair<int, int> wantedRows() const;
    void releaseRowsOutside(int first, int end);
    void showRows();
    Ref<Widget> takeRow(int index);
    void setPage(int page);
    double along(Vec2 vector) const { return isHorizontal() ? vector.x : vector.y; }
    double along(Size size) const { return isHorizontal() ? size.width : size.height; }
    double across(Vec2 vector) const { return isHorizontal() ? vector.y : vector.x; }
    double across(Size size) const { return isHorizontal() ? size.height : size.width; }
    int itemsPerPage() const { return _grid.across * _grid.linesPerPage; }
    Vec2 offsetAlong(double distance) const { return isHorizontal() ? Vec2(distance, 0) : Vec2(0, distance); }

    Grid _grid;
    std::vector<Row> _rows;   // by index
    std::vector<Row> _spare;  // detached, with the index that each showed last
    int _page = 0;
    bool _paged = false, _buildsAll = false, _rebuilding = false;
};

}  // namespace qx
