#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/GameTypes.h"
#include "package/common/RequestMark.h"

class HeroStoneModel;
class HeroStoneVo;
enum class PrayKind;
enum class StoneRecordKind;
enum class StoneTipsWarning;
struct HeavenPrayRecordVo;
struct SC_MAGIC_STONE_SELL_ONE_PREVIEW;
struct SC_MAGIC_STONE_SELL_PREVIEW;
struct StoneUpLvChooseArgs;
struct StoneWearArgs;

/// The magic stones of a hero's array, and the lotteries that give stones and gems.
class HeroStoneController : public Controller<HeroStoneController, HeroStoneModel> {
public:
    void openZhenFaView(const Ref<HeroVo>& hero, bool isSwornPreview = false, const HeroId& leaderId = {});
    void openZhenFaInheritView(const Ref<HeroStoneVo>& stone, const Ref<HeroVo>& hero);
    void openZhenFaStoneChangeView(const Ref<HeroStoneVo>& stone, const Ref<HeroVo>& hero);
    void openStoneWearView(const StoneWearArgs& args);
    void openStoneUpLvChooseView(const StoneUpLvChooseArgs& args);

    void reqWearStone(const HeroId& heroId, int hole, const ItemId& itemId);
    void reqUnloadStone(const HeroId& heroId, int hole);
    void reqStoneUpLv(const HeroId& heroId, int hole, const std::vector<ItemId>& materials);
    /// A stone in the bag is named by its item, a worn one by hero and hole.
    void reqLockStone(const ItemId& itemId, const HeroId& heroId, int hole, bool lock);
    void reqZhenFaInherit(const HeroId& heroId, int hole, int oldAttr, const ItemId& itemId, int newAttr);
    void reqMagicStoneSellPreview(const std::vector<int>& qualities, const std::vector<int>& types);
    /// Sells the qualities and types of the last preview, whatever has been ticked since.
    void reqMagicStoneSell();
    void reqMagicStoneSellOnePreview(const ItemId& itemId, StoneTipsWarning warning = {});
    void reqMagicStoneSellOne(const ItemId& itemId);

    /// Whether that lottery is open and has a free draw.
    bool getFreeLotterTimes(int funcId) const;
    void reqMagicStonePray(PrayKind kind);
    void reqMagicStonePrayDetailRecord(StoneRecordKind kind);
    void reqGetStonePray(int prayId, PrayKind kind);
    void reqGemStonePrayRecord(int prayId);
    void reqGemstonePrayTargtGet(int prayId, int index);
    void onGemstonePlyaerListUpdate(int prayId, const std::vector<HeavenPrayRecordVo>& records);

private:
    struct StoneKinds {
        std::vector<int> qualities, types;
    };

    void addAllGlobalEventHandler() override;
    void registerSocketHandler() override;
    void registerPrayerHandlers();
    void backLogin() override;
    void onSCMagicStoneSellPreview(const SC_MAGIC_STONE_SELL_PREVIEW& packet);
    void onSCMagicStoneSellOnePreview(const SC_MAGIC_STONE_SELL_ONE_PREVIEW& packet);

    /// Kept from the request for a preview until its answer.
    StoneTipsWarning _magicStoneTipsType{};
    RequestAbout<StoneKinds> _preview;
    /// Which the open preview shows.
    StoneKinds _previewed;
    RequestMark _praying;
};
