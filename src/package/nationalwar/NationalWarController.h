#pragma once

#include "core/mvc/BaseController.h"

class NationalWarModel;

/// The entry point of the national war.
class NationalWarController : public Controller<NationalWarController, NationalWarModel> {
public:
    void openNationalWarView();
    void openNationalWarScoreView();
    void openNationalShop();

    /// Draws again on the open lucky dial.
    void onMoreLuck(int drawKind);
};
