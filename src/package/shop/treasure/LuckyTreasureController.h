#pragma once

#include "core/mvc/BaseController.h"
#include "package/shop/treasure/LuckyTreasureProtocol.h"

class LuckyTreasureModel;

/// The entry point of the lucky treasure.
class LuckyTreasureController : public Controller<LuckyTreasureController, LuckyTreasureModel> {
public:
    void openLuckyTreasureView(LuckyTreasure type = LuckyTreasure::Ordinary);
    /// Draws again on the open wheel.
    void onMoreLuck(LuckyTreasure type, LuckyDraw draw);
    /// False, and the player is led to the sources, when he is short of keys.
    bool reqLuckyTreasure(LuckyTreasure type, LuckyDraw draw);
    void reqRefreshLuckyTreasure(LuckyTreasure type);
    void reqGetLuckAward(LuckyTreasure type, int luckValue);

private:
    void registerSocketHandler() override;
};
