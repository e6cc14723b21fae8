#pragma once

#include "base/Callback.h"
#include "base/Ranges.h"
#include "core/base/EventBus.h"
#include "platform/qx/List.h"

/// Knows which pages of a long list have come, and asks for the next one half a page before it is needed. Each is asked
/// for once, in their order; one whose answer went with the link, or is some seconds late, again.
class PageLoader : public GlobalEventListener {
public:
    static constexpr double kPatience = 5;

    /// Pages count from 1. The first comes with the list itself.
    PageLoader(int pageSize, Callback<void(int page)> request) : _pageSize(pageSize), _request(std::move(request)) {}

protected:
    void begin(int held, int total);
    /// False for a page that the list does not wait for: it came late, or was asked for before the list began anew.
    bool take(int page, int rows, int held, int total);
    /// A row has gone, and those of the pages to come have moved up by one.
    void shrink(int held);
    int countHeldPlaces() const { return _held * _pageSize; }
    /// Rows count from 0.
    void want(int row);
    void askForMissing();
    void askAgainAfterLostLinks();
    int getTotal() const { return _total; }

private:
    int pagesOf(int rows) const { return (rows + _pageSize - 1) / _pageSize; }

    int _pageSize;
    Callback<void(int)> _request;
    int _held = 0, _total = 0, _wanted = 0;
    /// The page on its way; 0 for none.
    int _asked = 0;
    double _askedAt = 0;
};

/// A list of which the server sends a page at a time. A member of the view:
///
///     Ref<PagedList<TeamArenaVo>> _ranking = PagedList<TeamArenaVo>::create(
///         find<List>("pgv1"), 20, detached([](int page) { request(page); }), &showTeam);
///
///     _ranking->show(packet.teams, packet.total);      // the first page, whenever it comes
///     _ranking->append(packet.teams, packet.total);    // a further one, in its own places
///
/// There is a row for each item that the server has. Those still on their way are hidden.
template <class Item>
class PagedList : public PageLoader {
public:
    using Fill = std::function<void(Widget& row, const Item& item)>;

    static Ref<PagedList> create(const Ref<List>& list, int pageSize, Callback<void(int page)> request, Fill fill) {
        const auto paged = make<PagedList>(list, pageSize, std::move(request), std::move(fill));
        paged->askAgainAfterLostLinks();
        return paged;
    }
    PagedList(Ref<List> list, int pageSize, Callback<void(int)> request, Fill fill)
        : PageLoader(pageSize, std::move(request)), _list(std::move(list)), _fill(std::move(fill)) {}

    void show(std::vector<Item> items, int total) {
        _items = std::move(items);
        begin(count(), total);
        showRows(ScrollPosition::Reset);
    }
    /// Give the page's number where the packet says it.
    void append(const std::vector<Item>& items, int total, int page = 0) {
        const int more = static_cast<int>(items.size()), start = std::min(count(), countHeldPlaces());
        if (!take(page, more, start + more, total)) return;
        _items.erase(_items.begin() + start, _items.end());
        appendAll(_items, items);
        showRows(ScrollPosition::Keep);
        askForMissing();
    }
    /// For an item that has left the server's list. The last page held now lacks one, and is asked for again.
    void remove(int index) {
        _items.erase(_items.begin() + index);
        shrink(count());
        showRows(ScrollPosition::Keep);
        askForMissing();
    }
    const std::vector<Item>& getItems() const { return _items; }
    using PageLoader::getTotal;

private:
    int count() const { return static_cast<int>(_items.size()); }
    void showRows(ScrollPosition position) {
        _list->setRows(
            getTotal(),
            [this](Widget& row, int index) {
                row.setVisible(index < count());
                if (index < count()) _fill(row, _items[index]);
                want(index);
            },
            position);
    }

    Ref<List> _list;
    Fill _fill;
    std::vector<Item> _items;
};
