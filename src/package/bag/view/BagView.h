#pragma once

#include "package/bag/BagScreens.h"
#include "package/common/TabStrip.h"
#include "package/viewmaster/FullScreenBgViewMarter.h"
#include "platform/qx/List.h"

/// The bag: a strip of tabs, the chosen tab's stacks in a grid, and below them what can be done with their kind.
class BagView : public FullScreenBgViewMarter {
public:
    static constexpr auto UI_FILENAME = "ui/bagUI.ui";
    using FullScreenBgViewMarter::FullScreenBgViewMarter;

    void active(const BagViewArgs& args);
    BAG_TAB_INDEX getSelectBagType() const { return at(_tabList, _tabs->getChosen().value_or(-1)).tabIndex; }

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void deactive() override;

    // A position is a place in the strip, from 0. It differs from the tab's index once a locked tab is missing.
    void showTabs(BAG_TAB_INDEX start);
    int positionOf(BAG_TAB_INDEX tab) const;
    void step(int direction);
    void scrollToChosenTab();
    void showTabDots();

    void showPage();
    void showActions();
    void showItems();

    void checkGuide();
    void pointAt(const Ref<Widget>& target, bool mask, Callback<> onTap);

    std::vector<BagTab> _tabList;

    Ref<Widget> _form = find("wt_form");
    Ref<List> _tabRow = find<List>("pgv_tabs");
    Ref<TabStrip> _tabs = TabStrip::create(_tabRow);
    Ref<Widget> _page = find("wt_page");
    Ref<List> _cells = find<List>("pgv_items");
    Ref<Widget> _actions = find("wt_actions");
};
