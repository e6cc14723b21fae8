#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/GameTypes.h"

class KingInfoModel;
struct KingLevelUp;
struct KingProfile;

/// The entry point of the player's profile. Its screens send their requests through other features' controllers.
class KingInfoController : public Controller<KingInfoController, KingInfoModel> {
public:
    /// The player's own profile.
    void openUI();
    void closeUI();
    /// Another player's.
    void openKingDetailView(const KingProfile& player);
    void openKingChangeDisplayHeroView();
    void openKingRenameView();
    void closeKingRenameView();
    /// The first naming.
    void openKingSetNameView();
    void openKingLevupRewardView(const KingLevelUp& levelUp);
    void openExchangeCoinView();
    void openBindPhoneView();

private:
    void addAllGlobalEventHandler() override;
    void onOpenOtherInfo(const PlayerId& id);
};
