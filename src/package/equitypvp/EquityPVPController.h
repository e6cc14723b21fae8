#pragma once

#include "core/mvc/BaseController.h"

class EquityPVPModel;

/// The entry point of the fair-rule contest.
class EquityPVPController : public Controller<EquityPVPController, EquityPVPModel> {
public:
    void openEquityPvpView();
};
