#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/FeatureState.h"
#include "package/dup/daily/model/DailyDupDefine.h"

class DupDailyModel;
struct SC_DAILY_DUP_PANEL;
struct SC_DAILY_DUP_SWEEP_PREVIEW;
struct SC_DAILY_DUP_UPDATE;

/// The entry point of the daily dungeons.
class DupDailyController : public Controller<DupDailyController, DupDailyModel> {
public:
    void openDailyDupView(std::optional<DailyDupType> type = {});
    void reqSweepAllPreview(DailyDupType type);
    void reqSweepAll(DailyDupType type);

    /// For the task guide. A kind that the server has not reported has no state.
    std::optional<FeatureState> getDailyDupState(DailyDupType type) const;

private:
    void addAllGlobalEventHandler() override;
    void registerSocketHandler() override;
    void disconnect() override;

    void onBattleEndOpenView(BATTLE_TYPE type);
    void onSCDailyDupPanel(const SC_DAILY_DUP_PANEL& packet);
    void onSCDailyDupUpdate(const SC_DAILY_DUP_UPDATE& packet);
    void onSCDailyDupSweepPreview(const SC_DAILY_DUP_SWEEP_PREVIEW& packet);
};
