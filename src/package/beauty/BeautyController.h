#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/GameTypes.h"

class BeautyModel;
class BeautyVo;
enum class BeautySlimKind;
struct BagChange;
struct SC_BEAUTY_AWARD;
struct SC_BEAUTY_ENERGY_INFO;
struct SC_BEAUTY_INFO;
struct SC_BEAUTY_PATRONIZE;
struct SC_BEAUTY_SKILL_UPGRADE;
struct SC_BEAUTY_SLIM;
struct SC_BEAUTY_SLIM_ENERGY;
struct TeamCompanionChoice;

/// The entry point of beauties, and of the story that leads to them.
class BeautyController : public Controller<BeautyController, BeautyModel> {
public:
    /// Each says why, when its feature is still closed.
    void openView();
    void openVisitView();

    /// A beauty of the player's, or one of the book.
    void openMainView(const Ref<BeautyVo>& beauty);
    void openSlimView(const Ref<BeautyVo>& beauty);
    void openAwardView(const Ref<BeautyVo>& beauty);
    void openSkillView(const Ref<BeautyVo>& beauty);
    void openPatronizeView(const Ref<BeautyVo>& beauty);
    void openLookOtherView(const Ref<BeautyVo>& beauty);

    void openContractView();
    /// `onChosen` gets the beauty, or 0 to take her off.
    void openChangeView(int currentId, const Callback<void(int)>& onChosen);
    void openChangeView2(const TeamCompanionChoice& choice);

    void openStoryView();
    void openDialogView(int storyId, bool isReviewed = false);
    void openReviewView(int storyId, int lineCount);
    /// Within another screen, and closed with it.
    void openBarrageView(const Ref<BaseView>& screen);
    void closeBarrageView();

    void reqBeautyBuy(int beautyId);
    /// With energy no beauty is named.
    void reqBeautySlim(BeautySlimKind kind, bool isOneKey, int beautyId = 0);
    void reqBeautyAward(int beautyId, Amount count);
    void reqBeautySkillUpgrade(int beautyId);
    void reqBeautyPatronize(int beautyId);
    void reqSetBeautyStoryIntimacy(int storyId, int intimacy);
    void reqSetBeautyStoryState(int storyId);
    void reqGetBeautyStoryAward(int storyId);
    void reqGetBeautyDailyVisitAward();

private:
    void addAllGlobalEventHandler() override;
    void registerSocketHandler() override;
    void disconnect() override;
    void onBagUpdate(const BagChange& change);
    void showBeautyHelpTip();

    void onSCBeautyInfo(const SC_BEAUTY_INFO& packet);
    void onSCBeautyEnergyInfo(const SC_BEAUTY_ENERGY_INFO& packet);
    void onSCBeautySlim(const SC_BEAUTY_SLIM& packet);
    void onSCBeautySlimEnergy(const SC_BEAUTY_SLIM_ENERGY& packet);
    void onSCBeautyAward(const SC_BEAUTY_AWARD& packet);
    void onSCBeautySkillUpgrade(const SC_BEAUTY_SKILL_UPGRADE& packet);
    void onSCBeautyPatronize(const SC_BEAUTY_PATRONIZE& packet);
};
