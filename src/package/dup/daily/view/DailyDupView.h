#pragma once

#include "core/mvc/BaseView.h"
#include "package/dup/daily/DupDailyScreens.h"
#include "platform/qx/List.h"

class DailyDupVo;

/// The daily dungeons: a tab for each kind, and its levels to fight or sweep.
class DailyDupView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/dailyDup.ui";
    using BaseView::BaseView;
    void active(const DailyDupArgs& args);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;
    void openEffectEnd() override;

    DailyDupType getDefaultKind() const;
    /// The selected kind; with nothing used or cleared while the server has not reported it.
    DailyDupVo getKind() const;
    void fillTab(Widget& tab, DailyDupType type);
    void onTabClick(DailyDupType type);
    void showLevels();
    void showTries();
    void fillLevel(Widget& row, int levelId);
    void start(int levelId);
    void sweepAll();

    std::vector<DailyDupType> _listed;
    Amount _playerFight = 0;
    DailyDupType _selected = DailyDupType::COIN;
    int _recommendedId = 0;

    Ref<List> _tabs = find<List>("pgv_dupTypes"), _levels = find<List>("pgv_dupList");
    Ref<Widget> _sweepAll = find("btn_sweepAll");
};
