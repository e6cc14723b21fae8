#pragma once

#include "core/ui/Screen.h"
#include "package/common/AttrMap.h"
#include "package/common/GameTypes.h"
#include "package/dragon/model/DragonDefine.h"

struct DragonSlotInfoVo;

SCREEN(DragonSupportTaskView)

enum class DragonBallSource {
    /// With buttons for what the player can do with it.
    Bag = 1,
    Elsewhere,
};
struct DragonBallTipsArgs {
    int tid = 0;
    DragonBallSource source = DragonBallSource::Elsewhere;
    ItemId itemId;
    int evoLv = 0;
};
SCREEN(DragonStoneTipsView, DragonBallTipsArgs)

/// The banner over a list of gained attributes.
enum class DragonUpEffect { None, DragonLevelUp, DragonStepUp, LevelUp, StepUp, FlagLevelUp };
struct DragonUpAttrArgs {
    DragonUpEffect showType{};
    AttrMap addAttrList;
};
SCREEN(DragonUpAttrEffectView, DragonUpAttrArgs)

// The compass.

SCREEN(DragonCompassUnlockView)
SCREEN(DragonCompassUpgradeView)
/// Takes the compass slot.
SCREEN(DragonStoneChooseView, int)
/// Takes the stone.
SCREEN(DragonStoneBuyView, int)
/// Takes the balls found.
SCREEN(DragonExploreFinishView, std::vector<ItemTid>)

// Dragon balls.

/// Takes the slot to fill.
SCREEN(DragonBallChooseView, Ref<DragonSlotInfoVo>)
SCREEN(DragonBallChangeView)
SCREEN(DragonBallCollectView)

struct DragonBallGrowthArgs {
    DragonDefine::UpgradeType type{};
    int tid = 0;
    /// Of a ball in the bag.
    ItemId itemId;
    /// Its evolution has just been unlocked, which the screen celebrates.
    bool isJustUnlocked = false;
};
SCREEN(DragonBallUpgradeView, DragonBallGrowthArgs)
SCREEN(DragonBallEvolutionView, DragonBallGrowthArgs)

struct DragonBallItemArgs {
    int tid = 0;
    ItemId itemId;
};
SCREEN(DragonBallDecomposeView, DragonBallItemArgs)
