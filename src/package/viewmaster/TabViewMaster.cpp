/*
 * Keeps a strip of tabs and the page of the chosen one in step. A refresh reads the tabs, carries
 * the selection over by key, fills the strip and then chooses the pending start tab. Choosing
 * closes the former page, marks the new cell and opens its page; `_selectPageIndex` is the shared
 * truth that each step checks. Positions count from 1, while `_tabData` and the strip count from
 * 0.
 */
#include "package/viewmaster/TabViewMaster.h"

#include "platform/qx/List.h"
#include "platform/qx/StateContainer.h"

Ref<List> TabViewMaster::findStrip() const {
    return find<List>("pgv_tab");
}

void TabViewMaster::refreshTabList() {
    std::vector<TabData> tabs = readTabs();
    for (TabData& tab : tabs)
        if (!tab.tabIndex) tab.tabIndex = tab.pageName;

    // The old key is read from `_tabData`, so this must come before the new tabs replace it.
    if (_selectPageIndex) {
        const auto successor = std::ranges::find(tabs, getTabDataData(*_selectPageIndex).tabIndex, &TabData::tabIndex);
        if (successor == tabs.end()) {
            clearChoosePage();
        } else {
            // Its page stays open, wherever the tab stands now.
            const int position = static_cast<int>(successor - tabs.begin()) + 1;
            // Emptied before the new slot is written, so a tab that kept its position keeps its
            // page. When the chosen tab moves from 2 to 3, its page moves from slot 2 to slot 3.
            const WeakRef<BaseView> page = std::exchange(_pageList[*_selectPageIndex], {});
            _pageList[position] = page;
            _selectPageIndex = position;
        }
    }
    _tabData = std::move(tabs);
    if (!_defaultIndex && !_selectPageIndex && !_tabData.empty()) _defaultIndex = _tabData.front().tabIndex;

    const int count = _strip->getItemTemplate() ? static_cast<int>(_tabData.size()) : 0;
    _strip->setRows(count, [this](Widget& cell, int index) { fillCell(index + 1, cell); });

    // A start key that no tab has yet stays pending for the next refresh. It is cleared only after
    // `choosePage`, within which `awaitsStartTab` is still true.
    if (const auto start = getTabIndexToIndex(_defaultIndex)) {
        _strip->scrollToItem(*start - 1);
        choosePage(*start);
        _defaultIndex = {};
    }
}

void TabViewMaster::fillCell(int position, Widget& cell) {
    const TabData tab = getTabDataData(position);
    showChosen(refOf(cell), position == _selectPageIndex);
    setTabRed(refOf(cell), tab.showRed());
    fillTabCell(position, cell, tab);
}

void TabViewMaster::choosePage(int position) {
    if (position == _selectPageIndex || !tryAt(_tabData, position - 1)) return;
    clearChoosePage();
    // Chosen before its page opens: the page may fail to, or may close the frame or turn to another tab as it does.
    _selectPageIndex = position;
    setTabChoose(position, true);
    onTabChosen(position);
    guard([&] { setPageVisible(position, true); });
}

void TabViewMaster::choosePageByTabIndex(TabKey key) {
    if (const auto position = getTabIndexToIndex(key)) choosePage(*position);
}

void TabViewMaster::clearChoosePage() {
    // The selection is emptied before the page closes, so a nested call during the closing returns
    // at once.
    const std::optional<int> position = std::exchange(_selectPageIndex, std::nullopt);
    if (!position) return;
    setPageVisible(*position, false);
    setTabChoose(*position, false);
}

std::optional<int> TabViewMaster::getTabIndexToIndex(TabKey key) const {
    const auto tab = std::ranges::find(_tabData, key, &TabData::tabIndex);
    if (!key || tab == _tabData.end()) return std::nullopt;
    return static_cast<int>(tab - _tabData.begin()) + 1;
}

void TabViewMaster::setPageVisible(int position, bool visible) {
    if (!visible) {
        const Ref<BaseView> page = std::exchange(_pageList[position], {}).lock();
        if (page && page->isShow()) page->close();
        return;
    }
    const Ref<BaseView> page = openPage(getTabDataData(position).pageName);
    if (!page) return;
    // If opening tab 1 turned the frame to tab 2, page 1 is closed here, unless tab 2 has recorded
    // that very page. Slot 0 stays empty, so with no tab chosen the page is closed too.
    if (position != _selectPageIndex) {  // it has turned to another tab
        if (page->isShow() && _pageList[_selectPageIndex.value_or(0)].lock() != page) page->close();
        return;
    }
    _pageList[position] = page;
    onPageOpened(*page);
}

void TabViewMaster::setTabChoose(int position, bool chosen) {
    if (const Ref<Widget> cell = getTabCell(position)) showChosen(cell, chosen);
}

void TabViewMaster::showChosen(const Ref<Widget>& cell, bool chosen) const {
    getTabSwitch(cell)->setState(chosen ? 0 : 1);
}

Ref<Widget> TabViewMaster::getTabCell(int position) const {
    return _strip->getItem(position - 1);
}

void TabViewMaster::refreshRed(std::optional<int> position) {
    for (int i = 1; i <= std::ssize(_tabData); ++i) {
        const Ref<Widget> cell = getTabCell(i);
        const TabData& tab = getTabDataData(i);
        // Without a position, `value_or(i)` matches each tab; with 2, only the second.
        if (cell && tab.showRed && position.value_or(i) == i) setTabRed(cell, tab.showRed());
    }
}

void TabViewMaster::setTabPgvTouchEnable(bool enabled) {
    _strip->setTouchEnabled(enabled);
}

void TabViewMaster::initData() {
    // Goes first, because it needs the page list and the cells to close the page and unmark its
    // tab.
    clearChoosePage();
    _strip->setItemCount(0);
    _tabData.clear();
    _pageList.clear();
    _defaultIndex = {};
}
