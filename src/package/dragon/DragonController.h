#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/AttrMap.h"
#include "package/common/GameTypes.h"

class DragonModel;

enum class DragonBallSource { Bag = 1, Elsewhere };

struct DragonBallTipsArgs {
    int tid = 0;
    DragonBallSource source = DragonBallSource::Elsewhere;
    ItemId itemId;
    int evoLv = 0;
};

/// The heading over a list of gained attributes.
enum class DragonUpEffect { None = 0, TotemLevelUp = 3, TotemStepUp = 4, FlagLevelUp = 5 };

/// The entry point of the team dragon and dragon balls.
class DragonController : public Controller<DragonController, DragonModel> {
public:
    void openDragonSupportTaskView();
    void openDragonBallTipsView(const DragonBallTipsArgs& args);
    /// Floats the gained attributes over the screen.
    void showDragonUpAttrEffectView(const AttrMap& gains, DragonUpEffect kind);
    void reqSellDragonBallPreview(const std::vector<int>& qualities);
    void reqSellDragonBall(const std::vector<int>& qualities);

    void openDragonBallChangeView();
};
