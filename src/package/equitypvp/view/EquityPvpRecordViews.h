#pragma once

#include "package/equitypvp/EquityPVPScreens.h"
#include "package/jzarena/view/JZArenaRecordViews.h"

/// The player's past battles, his own side on the left.
class EquityPvpRecrod : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/equity_battle_record.ui";
    using BaseView::BaseView;
    void active(const EquityRecordArgs& args);

private:
    void bindAllEvents() override;
};

/// The fights of one of them.
class EquityPvpRecordDetailView : public JZArenaRecordDetailView {
public:
    using JZArenaRecordDetailView::JZArenaRecordDetailView;

private:
    TeamVideoFunType getFunType() const override { return TeamVideoFunType::EquityPvp; }
    void reqDetails(const JZArenaRecordDetailArgs& match) override;
};
