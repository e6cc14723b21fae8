#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/TabStrip.h"
#include "package/forge/ForgeScreens.h"

/// The forge: a row of tabs, of which the player's level shows the first ones, and the page of the chosen one.
class ForgeView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/forge.ui";
    using BaseView::BaseView;
    void active(const ForgeViewArgs& args);

    /// Also one whose tab is not shown yet, since links and tips may lead there.
    void selectTabIndex(ForgeTabIndex tab);
    /// Where a page lies, in the space of this view's root.
    Rect getPageArea() const;

private:
    void setUp() override;
    void deactive() override { closePage(); }
    void openPage(ForgeTabIndex tab);
    void closePage();
    void showOpenTabs();

    Ref<TabStrip> _tabs = TabStrip::create(findNumbered("sc_tab"));
    Ref<BaseView> _page;
};
