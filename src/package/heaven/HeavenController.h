#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/FeatureState.h"
#include "package/common/RequestMark.h"

class HeavenModel;
class OneBattleDataVo;
enum class PrayKind;
struct BattleResult;
struct SC_HEAVEN_PRAY_DETAIL_RECORD;

namespace HeavenDefine {
enum class HeavenTryUse;
}

/// The entry point of the heaven dungeon and its prayer.
class HeavenController : public Controller<HeavenController, HeavenModel> {
public:
    // The dungeon.
    void openHeavenView();
    /// Asks for the stages of a chapter and for its star awards.
    void reqChapter(int chapter);
    /// Claims the first, second or third award.
    void reqGetStarAward(int chapter, int place);
    /// Without a try left, it offers one. Chapter 0 goes on with a fight that has begun: its next wave, or its end.
    void reqChallenge(int chapter, int dupId, bool sweep = false);
    /// Buys a try.
    void reqBuy();
    std::optional<FeatureState> getHeavenState() const;

    void openBattleHeavenSuccView(const BattleResult& result);
    /// The star conditions, shown over the battle.
    void openHeavenBattleInfoView(const Ref<OneBattleDataVo>& battle);
    void closeHeavenBattleInfoView();

    // The shop.
    void openShopView();
    /// Asks for today's purchases in a tab of the shop.
    void reqShopInfo(int shopType);
    /// Goods count from 1, in the order in which the tab shows them.
    void reqBuyShop(int shopType, int goodsIndex, Amount count = 1);

    // The prayer.
    void openPrayView();
    /// What a prayer can give, in rich text.
    void openPrayAwardView(const std::string& text);
    void reqHeavenPray(int prayId, PrayKind kind);
    /// The answer opens the records.
    void reqHeavenPrayDetailRecord(int prayId);
    void reqHeavenPrayTargetGet(int prayId, int index);

private:
    void addAllGlobalEventHandler() override;
    void registerSocketHandler() override;
    void onSCHeavenPrayDetailRecord(const SC_HEAVEN_PRAY_DETAIL_RECORD& packet);

    void offerTry(HeavenDefine::HeavenTryUse use, int chapter, int dupId, bool sweep);

    RequestMark _praying;
};
