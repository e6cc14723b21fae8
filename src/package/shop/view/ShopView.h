/*
 * Settles the tabs, title, height, tab width and opening effect of the shop dialog, and leaves the
 * rest to its tab base, which takes ShopArgs as its arguments.
 */
#pragma once

#include "package/shop/ShopScreens.h"
#include "package/viewmaster/DialogTabViewMaster.h"

/// The general shops in a dialog of their own.
class ShopView : public DialogTabViewMaster<ShopArgs> {
public:
    using DialogTabViewMaster::DialogTabViewMaster;
    void active(const TabArgs<ShopArgs>& args);

private:
    std::vector<Tab> getTabList() override;
    void setTitle(std::string_view title) override;
    double getHeight() const override { return 824; }
    double getTabItemWidth() const override { return 118; }
    UIOpenEffect getOpenEffectType() const override { return LEFT_TO_RIGHT; }
};
