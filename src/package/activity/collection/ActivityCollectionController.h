#pragma once

#include "core/mvc/BaseController.h"

struct WenjiGoHomeTargetArgs;
struct WenjiGoHomeTaskArgs;

/// The pages that reward collecting and logging in. All that they show comes as events.
class ActivityCollectionController : public Controller<ActivityCollectionController> {
public:
    /// Activates the magic form of the chart.
    void reqArtifactChartActive(int activityId);
    void reqArtifactChartAwardDetail(int activityId, int targetId);
    /// Asks what the pieces of the skin bring.
    void reqHeroSkinAward(int activityId);
    void reqWenjiSelectLoginAward(int activityId, const std::vector<int>& awardIds);

    // Of the way home: first what an award is, then claiming it.
    void reqWenjiTaskAwardInfo(int activityId, int keyIndex, int taskId);
    void reqWenjiTargetAwardInfo(int activityId, int targetId);
    void reqGetWenjiTaskAward(int activityId, int keyIndex, int taskId);
    void reqGetWenjiTargetAward(int activityId, int targetId);
    /// By the place of the stage, from 1.
    void reqGetWenjiBoxAward(int activityId, int stage);

    void openWenjiGoHomeTaskView(const WenjiGoHomeTaskArgs& args);
    void openWenjiGoHomeTargetView(const WenjiGoHomeTargetArgs& args);

private:
    void registerSocketHandler() override;
};
