/*
 * A dialog whose whole tab list is exchanged when the player picks the other group. `showGroup`
 * has the list rebuilt by `getTabList`, and `setPageVisible` looks up the shop of a page in what
 * that left behind.
 */
#pragma once

#include "package/common/TabStrip.h"
#include "package/shop/model/ShopTabs.h"
#include "package/viewmaster/DialogTabViewMaster.h"

/// The main shop dialog. Its tabs come in two groups, which two buttons above the dialog tell apart.
class DialogTabShopView : public DialogTabViewMaster<ShopArgs> {
public:
    static constexpr auto UI_FILENAME = "ui/dialogTabViewMaster2.ui";
    using DialogTabViewMaster::DialogTabViewMaster;
    void active(const TabArgs<ShopArgs>& args);

private:
    enum Group { General, Arena };

    void showGroup(Group group);
    void fitStrip();
    void setPageVisible(int position, bool visible) override;

    std::vector<Tab> getTabList() override;
    void setTitle(std::string_view title) override;
    double getHeight() const override { return 824; }
    double getTabItemWidth() const override { return 148; }
    UIOpenEffect getOpenEffectType() const override { return LEFT_TO_RIGHT; }

    Ref<TabStrip> _groups = TabStrip::create(findNumbered("sc_group"));
    Group _group = General;
    // Filled by `getTabList` in tab order. Positions count from 1, so position 3 is `_tabs[2]`.
    std::vector<ShopTab> _tabs;
};
