#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/FeatureState.h"

class NationalWarModel;
struct BattleResult;
struct SC_GET_PLAYER_INFO;

/// The entry point of the national war.
class NationalWarController : public Controller<NationalWarController, NationalWarModel> {
public:
    void openNationalWarView();
    void openNationalWarScoreView();
    void openNationalShop();
    /// Another player, met in the war.
    void openNationalWarPlayerInfoView(const SC_GET_PLAYER_INFO& player);

    /// Draws again on the open lucky dial.
    void onMoreLuck(int drawKind);

    std::optional<FeatureState> getNationalState() const;

    // Result screens.
    void openNationalWarSuccView(const BattleResult& result);
};
