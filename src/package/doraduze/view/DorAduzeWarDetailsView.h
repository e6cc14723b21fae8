#pragma once

#include "core/mvc/BaseView.h"
#include "package/champion/view/ChampionMatchRecords.h"
#include "package/doraduze/DorAduzeScreens.h"

/// A fight on a route, with the health of everybody who fights in it.
class DorAduzeWarDetailsView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/doraduze_war_details.ui";
    using BaseView::BaseView;
    void active(const DorAduzeBattleInfoVo& fight);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void watch() const;

    DorAduzeBattleInfoVo _fight;
};

/// What each hero did in a fight. Nothing opens it.
class DorAduzeReportView : public ChampionReportView {
public:
    static constexpr auto UI_FILENAME = "ui/doraduze_report.ui";
    using ChampionReportView::ChampionReportView;
};
