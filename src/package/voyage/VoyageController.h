#pragma once

#include "core/mvc/BaseController.h"

class VoyageModel;

/// This client has no voyage: each way into it ends in a notice.
class VoyageController : public Controller<VoyageController, VoyageModel> {
public:
    void openView();

private:
    void addAllGlobalEventHandler() override;
};
