#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/TabStrip.h"
#include "package/hero/companion/HeroCompanionScreens.h"
#include "package/props/model/vo/ItemVo.h"
#include "platform/qx/List.h"

/// War flags under a tab for each season of the national war. A flag without a season stands under every tab.
class FlagSeasonView : public BaseView {
public:
    using BaseView::BaseView;

protected:
    /// Seasons count from 1.
    void showSeasons(ItemVos flags, int start);
    virtual void fill(Widget& row, const Ref<ItemVo>& flag) = 0;
    void fillAttrs(const Widget& row, const std::vector<std::string>& lines) const;

private:
    void bindFrameEvents() override;
    void showSeason(int season);

    ItemVos _flags;
    Ref<List> _list = find<List>("pgv1");
    Ref<TabStrip> _tabs = TabStrip::create(find<List>("pgv_tabs"));
};

/// The flags of the bag, from which a hero gets one.
class FlagListView : public FlagSeasonView {
public:
    static constexpr auto UI_FILENAME = "ui/flag_change.ui";
    using FlagSeasonView::FlagSeasonView;
    void active(const HeroId& heroId);

private:
    void bindAllEvents() override;
    void fill(Widget& row, const Ref<ItemVo>& flag) override;

    HeroId _heroId;
};

/// Every flag there is.
class FlagAtlasView : public FlagSeasonView {
public:
    static constexpr auto UI_FILENAME = "ui/flag_atlas.ui";
    using FlagSeasonView::FlagSeasonView;
    void active();

private:
    void fill(Widget& row, const Ref<ItemVo>& flag) override;
};

/// The attributes that count in the national war, and how much their values do there.
class FlagAttrTipsView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/flag_attr_tips.ui";
    using BaseView::BaseView;
    void active(const FlagAttrTipsArgs& args);
};
