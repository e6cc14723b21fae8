#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/FeatureState.h"

class HeavenModel;
class OneBattleDataVo;

/// The entry point of the heaven dungeon and its prayer.
class HeavenController : public Controller<HeavenController, HeavenModel> {
public:
    void openPrayView();
    void openShopView();

    std::optional<FeatureState> getHeavenState() const;

    /// Kind 0 is the stage's next fight, which costs no challenge.
    void reqChallenge(int kind, int dupId, bool sweep = false);
    /// The star conditions, shown over the battle.
    void openHeavenBattleInfoView(const Ref<OneBattleDataVo>& battle);
    void closeHeavenBattleInfoView();

private:
    void addAllGlobalEventHandler() override;
};
