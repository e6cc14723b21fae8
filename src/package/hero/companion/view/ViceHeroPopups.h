#pragma once

#include "core/mvc/BaseView.h"
#include "package/bag/view/BulkSaleViews.h"
#include "package/common/TabStrip.h"
#include "package/hero/companion/HeroCompanionScreens.h"
#include "platform/qx/List.h"

/// Chooses vice generals from the bag: one for a hero, or several as material.
class ViceHeroSelect : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/vice_choose.ui";
    using BaseView::BaseView;
    void active(const ViceSelectArgs& args);

private:
    void bindAllEvents() override;
    void fill(Widget& cell, const Ref<ItemVo>& item);
    void tap(const ItemId& id);
    void showCount();

    ViceSelectArgs _args;
    Ref<List> _list = find<List>("pgv1");
};

/// Every vice general there is, camp by camp. Those that the player has never had are grey.
class HeroViceLibView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/vice_lib.ui";
    using BaseView::BaseView;
    void active();

private:
    void showCamp(CAMP camp);

    Ref<List> _list = find<List>("pgv1");
    Ref<TabStrip> _tabs = TabStrip::create(findNumbered("wt_camp"));
};

/// Says which vice generals of the bag to resolve, by quality.
class ViceHeroResolveView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/vicehero_resolve.ui";
    using BaseView::BaseView;
    void active();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void onOk();
};

/// What that would take and give.
class ViceHeroReslovePreview : public BulkSalePreviewView {
public:
    using BulkSalePreviewView::BulkSalePreviewView;
    void active(const SellPreviewArgs& args);

private:
    void requestSale(const std::vector<int>& qualities) override;
};
