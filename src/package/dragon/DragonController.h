#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/RequestMark.h"
#include "package/dragon/DragonScreens.h"

class DragonModel;
struct DragonSlotChange;
struct SC_DRAGON_BALL_ONE_KEY_DECOMPOSE_PREVIEW;
struct SC_DRAGON_UNLOCK_EVOLUTION;

/// The entry point of the team dragon, its compass and its dragon balls. Its page is in the hero bag.
class DragonController : public Controller<DragonController, DragonModel> {
public:
    void openDragonSupportTaskView();
    void openDragonBallTipsView(const DragonBallTipsArgs& args);
    /// Floats the gained attributes over the screen.
    void showDragonUpAttrEffectView(const AttrMap& gains, DragonUpEffect kind);

    void openDragonBallChooseView(const Ref<DragonSlotInfoVo>& slot);
    /// The screen on which the ball grows: by levels or, once it has evolved, by evolutions.
    void openDragonBallUpgradeView(const DragonBallGrowthArgs& ball);
    void openDragonBallChangeView();
    void openDragonBallCollectView();
    void openDragonBallDecomposeView(int tid, const ItemId& itemId);
    void openDragonStoneChooseView(int compassSlot);
    void openDragonCompassUpgradeView();

    void reqDragonUpgrade(DragonDefine::UpgradeKind kind);
    void reqDragonSlotOperate(DragonDefine::OperateType operation, const std::vector<DragonSlotChange>& slots);
    void reqDragonGetTaskAward(int taskId);

    void reqDragonBallUpgrade(DragonDefine::UpgradeType type, int tid);
    void reqDragonUnlockEvolution(DragonDefine::UpgradeType type, int tid);
    void reqDragonEvolution(const DragonBallGrowthArgs& ball);
    /// `itemId` for a single ball that has evolved, which its template does not tell from the others.
    void reqDragonBallDecompose(int tid, const ItemId& itemId, Amount count);
    void reqSellDragonBallPreview(const std::vector<int>& qualities);
    void reqSellDragonBall(const std::vector<int>& qualities);

    void reqCompassExplore(int compassSlot, int stoneTid);
    void reqDragonExploreSpeed(int compassSlot, int itemTid, bool flag);
    void reqDragonCompassUpgrade(const std::vector<HeroId>& heroIds);
    void reqCompassBuy(Amount count, int stoneTid);

private:
    /// The ball whose evolution the player has asked to unlock.
    struct Unlocking {
        DragonDefine::UpgradeType type{};
        int tid = 0;
    };

    void addAllGlobalEventHandler() override;
    void registerSocketHandler() override;
    void onSCDragonUnlockEvolution(const SC_DRAGON_UNLOCK_EVOLUTION& packet);
    void onSCDragonBallOneKeyDecomposePreview(const SC_DRAGON_BALL_ONE_KEY_DECOMPOSE_PREVIEW& packet);

    Unlocking _unlocking;
    /// Of a sale of dragon balls of these qualities.
    RequestAbout<std::vector<int>> _preview;
};
