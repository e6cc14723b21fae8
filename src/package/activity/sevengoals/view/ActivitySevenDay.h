#pragma once

#include "package/activity/ActivityRecords.h"
#include "package/activity/sevengoals/ActivitySevenGoalsScreens.h"
#include "package/common/AwardBoxes.h"
#include "package/common/TabStrip.h"
#include "package/viewmaster/FullScreenBgViewMarter.h"
#include "platform/qx/List.h"

struct GoalMissionTypeVo;
struct GoalVo;
struct GoalWelfareVo;

/// The goals of a new player's first seven days: tasks that raise a score, boxes that it opens, and packs for diamonds.
class ActivitySevenDay : public FullScreenBgViewMarter {
public:
    static constexpr auto UI_FILENAME = "ui/ActivitysevenDay.ui";
    using FullScreenBgViewMarter::FullScreenBgViewMarter;
    void active();

private:
    std::string getPanelBg() const override;
    void addAllGlobalEventHandler() override;

    /// All is new: it begins with the day that runs.
    void restart();
    void refresh();
    void showTimeLeft();
    void showScore();

    void selectDay(int day);
    void showDays();
    void fillDay(Widget& cell, const GoalMissionTypeVo& day);
    void showTabs();
    void showTabDots();
    /// Null until there is a day.
    const GoalVo* getTab() const;

    void showEntries();
    void fillTask(Widget& row, const ActivityProgressVo& task);
    void fillPack(Widget& row, const GoalWelfareVo& pack);

    Ref<AwardBoxes> _boxes = AwardBoxes::create(find("wt_boxes"));
    Ref<List> _days = find<List>("pgv_previewList");
    Ref<TabStrip> _tabs = TabStrip::create(find<List>("pgv_missTypeList"));
    Ref<List> _tasks = find<List>("pgv_tasks"), _packs = find<List>("pgv_packs");
    int _day = 0;
};
