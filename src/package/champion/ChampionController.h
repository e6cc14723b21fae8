#pragma once

#include "core/mvc/BaseController.h"

class ChampionModel;

/// The entry point of the championship.
class ChampionController : public Controller<ChampionController, ChampionModel> {
public:
    void openArenaChampionMatchView();
};
