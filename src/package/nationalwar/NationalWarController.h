#pragma once

#include "core/mvc/BaseController.h"

/// The entry point of the national war.
class NationalWarController : public Controller<NationalWarController> {
public:
    void openNationalWarView();
    void openNationalWarScoreView();
    void openNationalShop();
};
