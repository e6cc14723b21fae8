#pragma once

#include "package/common/RequestMark.h"
#include "package/viewmaster/TabPageView.h"
#include "package/vip/PayRecords.h"
#include "package/vip/VIPScreens.h"

/// Sells a list of goods for money, for diamonds or for nothing.
class VIPGoodsPage : public TabPageView {
public:
    static constexpr auto UI_FILENAME = "ui/vipGoods.ui";
    using TabPageView::TabPageView;
    void active() { redraw(); }

private:
    virtual std::vector<ChargeGiftVo> getGoods() const = 0;
    /// All of them in one purchase, if that is possible.
    virtual const ChargeGiftVo* getBundle() const { return nullptr; }
    virtual void take(const ChargeGiftVo& goods) const = 0;

    void addAllGlobalEventHandler() override;
    void redraw();
    void fillRow(Widget& row, const ChargeGiftVo& goods);
    void showBundle();
    void buy(const ChargeGiftVo& goods);

    RequestMark _asking{*this};
};

/// The deals of a day.
class VIPDailyGiftView : public VIPGoodsPage {
public:
    using VIPGoodsPage::VIPGoodsPage;

private:
    std::vector<ChargeGiftVo> getGoods() const override;
    const ChargeGiftVo* getBundle() const override;
    void take(const ChargeGiftVo& goods) const override;
};

/// The privilege shop, whose goods last.
class VIPPrivilegeView : public VIPGoodsPage {
public:
    using VIPGoodsPage::VIPGoodsPage;

private:
    std::vector<ChargeGiftVo> getGoods() const override;
    void take(const ChargeGiftVo& goods) const override;
};
