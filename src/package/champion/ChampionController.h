#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/FeatureState.h"
#include "package/common/GameTypes.h"

class ChampionModel;
class HeroBattleVo;

struct ChampionReport {
    BattleId battle_id;
    std::string atk_player_name, def_player_name;
    int win_side = 0;
    std::vector<Ref<HeroBattleVo>> units;
};

/// The entry point of the championship.
class ChampionController : public Controller<ChampionController, ChampionModel> {
public:
    void openArenaChampionMatchView();

    std::optional<FeatureState> getChampionState() const;

    void openChampionReportView(const ChampionReport& report);
};
