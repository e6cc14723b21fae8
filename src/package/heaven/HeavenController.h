#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/FeatureState.h"

class HeavenModel;
class OneBattleDataVo;
enum class PrayKind;
struct SC_HEAVEN_DUP_CHAPTER_STATE;
struct SC_HEAVEN_SHOP_INFO;

/// The entry point of the heaven dungeon and its prayer.
class HeavenController : public Controller<HeavenController, HeavenModel> {
public:
    void openPrayView();
    /// What a prayer can give, in rich text.
    void openPrayAwardView(const std::string& text);
    void openShopView();

    void reqHeavenPray(int prayId, PrayKind kind);
    /// Asks for today's purchases in a tab of the shop.
    void reqShopInfo(int shopType);
    /// Goods count from 1, in the order in which the tab shows them.
    void reqBuyShop(int shopType, int goodsIndex, Amount count = 1);

    std::optional<FeatureState> getHeavenState() const;

    /// Kind 0 is the stage's next fight, which costs no challenge.
    void reqChallenge(int kind, int dupId, bool sweep = false);
    /// The star conditions, shown over the battle.
    void openHeavenBattleInfoView(const Ref<OneBattleDataVo>& battle);
    void closeHeavenBattleInfoView();

private:
    void addAllGlobalEventHandler() override;
    void registerSocketHandler() override;
    void onSCHeavenDupChapterState(const SC_HEAVEN_DUP_CHAPTER_STATE& packet);
    void onSCHeavenShopInfo(const SC_HEAVEN_SHOP_INFO& packet);
};
