#pragma once

#include "core/mvc/BaseView.h"
#include "package/kingInfo/KingInfoScreens.h"

/// Sells coins in three offers, the first of them free, until the offers are reset.
class ExchangeCoinView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/exchange_coin.ui";
    using BaseView::BaseView;
    void active();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void refreshView();
    void showOffer(int id);
    void showTimeLeft();
};
