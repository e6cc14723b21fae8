/*
 * Declares the excursion's screens and, for those that need input, the struct an opener has to
 * fill. Each struct stands right before the SCREEN line that takes it; the siege, scene and award
 * screens share one that names the floor. Where a struct has a grid id, it is the number made by
 * ExcursionGrid::getId.
 */
#pragma once

#include "core/ui/Screen.h"
#include "package/excursion/ExcursionProtocol.h"

struct ExcursionDialogCfg;

SCREEN(ExcursionView)

struct ExcursionFloorArgs {
    int floor = 0;
};
SCREEN(ExcursionSceneView, ExcursionFloorArgs)
SCREEN(ExcursionSiegeView, ExcursionFloorArgs)
SCREEN(ExcursionAwardView, ExcursionFloorArgs)

SCREEN(ExcursionTotemView)
SCREEN(ExcursionHeroView)

struct ExcursionEnemyArgs {
    int gridId = 0;
    std::vector<ExcursionHero> heroes;
    ExcursionDefine::ObjectType objectType{};
};
SCREEN(ExcursionEnemyView, ExcursionEnemyArgs)

struct ExcursionTrophyArgs {
    /// Of the monster that left them to choose from. None only shows them.
    std::optional<int> gridId;
    std::vector<int> buffIds;
};
SCREEN(ExcursionTrophyView, ExcursionTrophyArgs)

struct ExcursionMercenaryArgs {
    int gridId = 0;
    std::vector<ExcursionHero> heroes;
    ExcursionDefine::SupportHeroType supportType{};
};
SCREEN(ExcursionMercenaryView, ExcursionMercenaryArgs)

/// What the building dialog serves.
enum class ExcursionBuilding { Hospital = 1, Altar, Hallway, Forage, Stratagem };

struct ExcursionBuildingArgs {
    int gridId = 0;
    ExcursionBuilding kind = ExcursionBuilding::Hospital;
    int showId = 0;
};
SCREEN(ExcursionHosptialView, ExcursionBuildingArgs)

struct ExcursionDialogArgs {
    // Has to be set before opening, since the dialog reads it without a null check. The row is not
    // copied here, so it must outlive the opening.
    const ExcursionDialogCfg* entry = nullptr;
    Callback<> onDone;
};
SCREEN(ExcursionDialogView, ExcursionDialogArgs)
