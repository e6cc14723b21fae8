#pragma once

#include "core/mvc/BaseView.h"
#include "package/activity/fund/ActivityFundScreens.h"
#include "package/common/TabStrip.h"
#include "platform/qx/List.h"

class FundVo;

/// The monthly funds, each with its offer or, once it is bought, with today's award.
class ActivityFundView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/fund.ui";
    using BaseView::BaseView;
    void active();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;

    void showFund(int fundId);
    void refresh();
    void showState();
    void showTodaysAward(const FundVo& fund);
    void claim();

    Ref<TabStrip> _tabs = TabStrip::create(find<List>("lv_fundList"));
    std::vector<int> _fundIds;
    int _fundId = 0;
};

/// The awards of all days of a fund.
class ActivityFundAwardPreview : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/fundPreView.ui";
    using BaseView::BaseView;
    void active(const std::vector<MonthFundDay>& days);
};
