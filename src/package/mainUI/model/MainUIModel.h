#pragma once

#include "core/mvc/BaseModel.h"
#include "package/mainUI/MainUITables.h"
#include "package/mainUI/model/MainUIDefine.h"

/// A daily play as the task guide lists it.
struct MainUITaskEntry : FeatureState {
    ConfigRow<TaskListCfg> cfg;
};

/// The help tips that are raised, and what the head-up views list.
class MainUIModel : public BaseModel {
public:
    void addHelpTips(int id);
    void removeHelpTips(int id);
    /// The server raises one help tip and withdraws another; 0 is none.
    void onRefreshHelpTip(int addId, int removeId);
    /// Oldest first.
    const std::vector<int>& getHelpTips() const { return _tipList; }
    void clearData();

    /// The bottom-right buttons whose feature is open.
    static std::vector<MainUIDefine::BottomButton> getLeftList();
    static std::vector<MainUIDefine::BottomButton> getTopList();
    static bool getShowBottomRight() { return !getLeftList().empty() || !getTopList().empty(); }

    /// What can be done comes first.
    static std::vector<MainUITaskEntry> getTaskGuideList(
        std::span<const MainUIDefine::TaskGuideRow> rows = MainUIDefine::Task_Guide_Info());

private:
    std::vector<int> _tipList;
};
