#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/FeatureState.h"

class CrossBossModel;

/// The entry point of the cross-server boss and of the hub that leads to it.
class CrossBossController : public Controller<CrossBossController, CrossBossModel> {
public:
    /// The hub of the cross-server modes.
    void openEntranceView();
    bool isEntranceViewOpen() const;

    /// The map of the bosses, or the fight that runs. Says why while the feature is locked.
    void openMainView();
    /// A boss, or else today's.
    void openView(std::optional<int> bossId = {});
    void openTopThreeView(int bossId);
    void openHurtAwardView(int bossId);
    void openRankView();
    void openAwardView();
    void openShopView();

    /// The answer fires `CROSS_BOSS_SHOW_PLAYER`.
    void reqCrossBossShowPlayer(int bossId);
    void reqCrossBossBuyTime();
    void reqCrossBossState();

    /// Offers another challenge of today's boss, or says why none can be bought.
    void handleAddBuyTimes();
    /// The same where that is settled.
    void offerChallenge();

    std::optional<FeatureState> getCrossBossState() const;

private:
    void registerSocketHandler() override;
};
