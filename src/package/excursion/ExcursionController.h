#pragma once

#include "core/mvc/BaseController.h"
#include "package/excursion/ExcursionScreens.h"

class ExcursionModel;
struct ExcursionGuideCfg;
struct SC_EXCURSION_GRID_DETAIL_INFO;
struct SC_EXCURSION_SIEGE;

/// The entry point of excursions: cities that the player besieges one at a time, each a map that he walks over.
class ExcursionController : public Controller<ExcursionController, ExcursionModel> {
public:
    void openView();
    void closeView();
    /// The map of that floor, by default the one in progress; or its fight, while that runs.
    void openSceneView(std::optional<int> floor = {});
    void closeSceneView();
    void openSiegeView(int floor);
    void openAwardView(int floor);
    void openTotemView();
    void openHeroView();
    void openEnemyView(const ExcursionEnemyArgs& args);
    void openTrophyView(const ExcursionTrophyArgs& args);
    void openMercenaryView(const ExcursionMercenaryArgs& args);
    void openHosptialView(const ExcursionBuildingArgs& args);
    void openDialogView(const ExcursionDialogCfg& entry, Callback<> onDone);

    /// The cells start afresh from the states that come with the answer.
    void reqExcursionSiege(int floor, ExcursionSiege mode);
    void reqExcursionGridDetailInfo(int gridId);
    /// Acts on what stands there. A trophy or a mercenary is chosen by its number or id.
    void reqExcursionGridOperate(int gridId, std::optional<Json> selectTarget = {});
    void reqExcursionBuffData();
    void reqExcursionSyncPlayerGrid(int gridId, Vec2 map);
    void reqExcursionGuide(const std::vector<int>& gridIds);

    /// Plays the guide of a cell or, without one, those that play by themselves, one after the other. Only over the
    /// map, and not while one plays.
    void checkGuide(std::optional<int> gridId = {});

private:
    void registerSocketHandler() override;
    void onSCExcursionSiege(const SC_EXCURSION_SIEGE& packet);
    void onSCExcursionGridDetailInfo(const SC_EXCURSION_GRID_DETAIL_INFO& packet);
    void playGuide(const ExcursionGuideCfg& guide, int shown = 0);
};
