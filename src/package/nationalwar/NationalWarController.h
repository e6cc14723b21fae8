#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/FeatureState.h"
#include "package/shop/model/ShopDefine.h"

class NationalWarModel;
struct BattleResult;
enum class NationalDraw;
enum class NationalLogType;
struct SC_GET_PLAYER_INFO;
struct SC_NATIONAL_NOTE;

/// The entry point of the national war, a war of several servers over a map of cities.
class NationalWarController : public Controller<NationalWarController, NationalWarModel> {
public:
    // These three tell a player for whom the war is closed so, and open nothing. The last two show the map beneath.
    void openNationalWarView();
    void openNationalWarScoreView();
    void openNationalShop();

    void openNationalWarCityView(int cityId);
    /// The shop of a city's event.
    void openNationalCityShop(ShopDefine::SHOP_TYPE shop, int cityId);
    void openNationalWarStartView();
    void openNationalWarMapView();
    void openNationalWarLogView();
    void openNationalWarFlagTaskView();
    void openNationalWarRankView();
    void openNationalWarLuckyTreasureView();
    /// Another player, met in the war.
    void openNationalWarPlayerInfoView(const SC_GET_PLAYER_INFO& player);
    void openNationalWarSuccView(const BattleResult& result);
    void openRules();
    /// Every screen of the war but the map.
    void closeNationalWar();
    void closeGuideView();

    // Whoever calls these has checked that the player may. The answer is what they change.
    void reqNationalBattleCity(int cityId);
    void reqNationalMoveCity(int cityId);
    void reqNationalCityInfo(int cityId);
    void reqReward();
    void reqNationalLogs(NationalLogType type);
    void reqNationalWarRank(int type);
    void reqNationalFlagTaskAward(int taskId);
    void reqNationalFlagTaskFinalAward();
    void reqNationalDial();
    void reqNationalDialDraw(NationalDraw type);

    /// Draws again on the open lucky dial: 1 for one prize, 2 for five.
    void onMoreLuck(int drawKind);
    bool isShowLuckyTreasureRed() const;
    /// Until the next login.
    void setHideLuckyTreasureRed();

    std::optional<FeatureState> getNationalState() const;

    // What this player has seen on this device.
    /// Whether the war runs and its introduction has not been shown.
    bool getIsFirstOpen() const;
    void setFirstOpenState();
    bool getIsNeedGuide() const;
    void setGuideFinish();

private:
    void addAllGlobalEventHandler() override;
    void registerSocketHandler() override;
    void onSCNationalNote(const SC_NATIONAL_NOTE& packet);
    void onUpdateNote();
    bool isWarOpen() const;
    void openMapFirst();
};
