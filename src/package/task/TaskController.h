#pragma once

#include "core/mvc/BaseController.h"

class TaskModel;
struct SC_SEND_GUIDE_ID;

/// The entry point of tasks and achievements.
class TaskController : public Controller<TaskController, TaskModel> {
public:
    /// Reports that a step of a guide was reached.
    void reqSaveGuideDetail(int guideId, int step);
    /// Reports that a guide is finished.
    void reqSaveGuideInfo(int guideId);

private:
    void addAllGlobalEventHandler() override;
    void registerSocketHandler() override;
    void onSCSendGuideId(const SC_SEND_GUIDE_ID& packet);
};
