#pragma once

#include <map>

#include "core/GameMode.h"
#include "core/mvc/BaseView.h"
#include "package/viewmaster/Tab.h"

/// The logic of both tab frames: a strip of tabs, each with a page that opens as a child view, one at a time. Positions
/// count from 1. Screens derive from `DialogTabViewMaster` or `FullScreenTabViewMaster`.
class TabViewMaster : public BaseView {
public:
    using BaseView::BaseView;

    /// Reads the tabs again and fills the strip. A tab that is already chosen stays so while the list has its key.
    void refreshTabList();
    void refreshView() { refreshTabList(); }

    /// Override it to refuse a tab. Nothing happens for the chosen tab, or for a position that has none.
    virtual void choosePage(int position);
    void choosePageByTabIndex(TabKey key);
    void clearChoosePage();
    std::optional<int> getSelectPageIndex() const { return _selectPageIndex; }
    std::optional<int> getTabIndexToIndex(TabKey key) const;
    const TabData& getTabDataData(int position) const { return at(_tabData, position - 1); }

    void setTabPgvTouchEnable(bool enabled);
    /// Where the content of a page belongs, in the space of this view's root.
    virtual Rect getPageArea() const = 0;

protected:
    /// Opens or closes that tab's page.
    virtual void setPageVisible(int position, bool visible);
    void setTabChoose(int position, bool chosen);
    /// Null for a position that has no tab.
    Ref<Widget> getTabCell(int position) const;
    const Ref<List>& getTabStrip() const { return _strip; }
    /// True until the tab that the frame was opened for has been chosen.
    bool awaitsStartTab() const { return static_cast<bool>(_defaultIndex); }
    /// Of one tab, or of all.
    void refreshRed(std::optional<int> position);
    void setStartTab(TabKey key) { _defaultIndex = key; }
    /// Forgets the tabs.
    void initData();
    void deactiveFrame() override { clearChoosePage(); }

    // Supplied by `TabPages`.
    virtual std::vector<TabData> readTabs() = 0;
    virtual Ref<BaseView> openPage(UIName page) = 0;

    // Supplied by the two frames.
    virtual void fillTabCell(int position, Widget& cell, const TabData& tab) = 0;
    virtual Ref<StateContainer> getTabSwitch(const Ref<Widget>& cell) const = 0;
    virtual void setTabRed(const Ref<Widget>& cell, TabRed red) = 0;
    virtual void onPageOpened(BaseView& /*page*/) {}
    virtual void onTabChosen(int position) = 0;

private:
    void fillCell(int position, Widget& cell);
    void showChosen(const Ref<Widget>& cell, bool chosen) const;

    Ref<List> _strip = findStrip();
    Ref<List> findStrip() const;

    std::vector<TabData> _tabData;
    std::map<int, WeakRef<BaseView>> _pageList;
    std::optional<int> _selectPageIndex;
    TabKey _defaultIndex;
};

/// Gives a tab frame the type of its pages' argument.
template <class Frame, class Data>
class TabPages : public Frame {
public:
    using Tab = BasicTab<TabPageName<Data>>;
    using Frame::Frame;

    /// A screen with an `active` of its own calls this one.
    void active(const TabArgs<Data>& args = {}) {
        refreshData(args);
        this->refreshView();
    }

    void refreshData(const TabArgs<Data>& args) {
        this->clearChoosePage();
        _params = args.data;
        this->setStartTab(args.tabIndex);
    }

    const Data& getParams() const { return _params; }

protected:
    /// For the pages that open from now on.
    void setParams(Data params) { _params = std::move(params); }
    /// Read at every opening.
    virtual std::vector<Tab> getTabList() = 0;

private:
    std::vector<TabData> readTabs() final {
        std::vector<TabData> tabs;
        for (const Tab& tab : getTabList())
            tabs.push_back({tab.pageName, tab.tabIndex, tab.tabName, tab.showRed, tab.tabIcon, tab.titleDesIcon});
        return tabs;
    }

    Ref<BaseView> openPage(UIName page) final {
        return Game().UI.openUI(Screen<BaseView, Data>{page}, _params, refOf(*this));
    }

    Data _params{};
};
