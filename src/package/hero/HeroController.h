#pragma once

#include "core/mvc/BaseController.h"
#include "package/bag/BagDefine.h"
#include "package/common/AttrMap.h"
#include "package/hero/HeroRequestKinds.h"
#include "package/hero/model/HeroDefine.h"

class HeroModel;
class HeroStoneVo;
class TotemVo;
struct VideoVsRecord;
struct FakeStoneTipsArgs;
struct HeavenPrayRecordVo;
struct HeroEquipChoice;
struct HeroInfoViewArgs;
struct HeroSelectViewArgs;
struct HeroViewArgs;
struct RuneRefineSelectArgs;
struct SC_MAGIC_STONE_SELL_ONE_PREVIEW;
struct SC_REQUEST_HERO_LIST;
struct SC_SELL_ALL_FLAG_PREVIEW;
struct SC_SELL_ALL_GEM_PREVIEW;
struct SC_SELL_ALL_VICE_PREVIEW;
struct StoneUpLvChooseArgs;
struct StoneWearArgs;
namespace ChatDefine {
enum class channelID;
}

enum class HeroBagPage { Heroes = 1, Handbook, Holy, Dragon };
/// What the confirmation of a stone's sale warns that it holds.
enum class StoneTipsWarning { None = 0, BestAttr, HighestAttr };

struct StoneTipsArgs {
    Ref<ItemVo> itemVo;
    bool isInBag = false;
    bool notShowBtn = false, notShowLockBtn = false;
    /// The attributes of which it holds the best value.
    std::vector<int> bestAttrIdList;
};

/// The entry point of the roster and all that develops a hero. Each topic has a file of its own, which holds its
/// requests and the handlers of its answers.
class HeroController : public Controller<HeroController, HeroModel> {
public:
    using HeroIds = std::vector<HeroId>;

    // The detail screen, the resolve dialogs and the lotteries.
    /// Turns the open hero screen to its gift-skill page.
    void chooseGiftInHeroView();
    /// Lets the open hero screen redraw a changed hero; false when the screen is not open.
    bool updateOpenHeroView(const HeroIds& changedIds);
    /// The hero screen is open, and the skill-skin screen does not cover it.
    bool isHeroViewShowingFight() const;
    void openHeroSkillTipsView(int skillId, const Ref<HeroVo>& hero = {});
    void openFuShiResolveView();
    void openViceHeroResolveView();
    void openFushiLotteryView();
    void openLotteryGemView();
    void openLotteryEnterView();
    void openDragonDestinyBattleSuccView(const Ref<VideoVsRecord>& record);

    // The screens that show and recycle heroes.
    void openHeroBagView(HeroBagPage page = HeroBagPage::Heroes, std::optional<int> subTab = {});
    void closeHeroBagView();
    void openHeroView(const HeroViewArgs& args);
    void openHeroView(const Ref<HeroVo>& hero);
    void openHeroAttrTipsView(int heroTid, int star);
    void openTalentListView();
    void openSelectHeroView(const HeroSelectViewArgs& args);
    /// Shows only a gain, and only one at a time.
    void showHeroUpFightEffectView(Amount oldFight, Amount addFight, const AttrMap& addAttrList = {});
    void showHeroInfo(const HeroInfoViewArgs& args);
    void showMyHeroInfo(const Ref<HeroVo>& hero);
    /// The card of the hero without its add-ons.
    void showMyBaseHeroInfo(const Ref<HeroVo>& hero);
    void showOtherKingHero(const PlayerId& playerId, const HeroId& heroId);
    int getHeroSacrificeUnlockLevel() const;
    void openHeroSacrificeView(int tabIndex = 1);
    void closeHeroSacrificeTipsView();
    void openHeroFuseView(std::optional<int> tid = {}, std::optional<int> star = {});
    bool isDisplaceOpen() const;
    void openHeroDisplaceView(int tabIndex);
    void openCatalogueView();
    void openCatalogueUpgradeView(int catalogueId);
    void openFigureChangeView();

    // The screens of add-ons.
    void openTotemListView(const Ref<HeroVo>& hero);
    void openTotemDetailView(const Ref<TotemVo>& totem, bool isSwornStage = false);
    void openTotemUpView(const Ref<TotemVo>& totem);
    void openTotemTipsView(int type, int level, int step, const HeroId& heroId);
    void openFlagListView(const HeroId& heroId);
    void openFlagAtlasView();
    void openFlagWashView(const Ref<ItemVo>& flag);
    void openFlagUpView(const Ref<ItemVo>& flag);
    void openFlagTipsView(const Ref<ItemVo>& flag, bool isShowBtn = false, bool isSwornStage = false);
    void openFlagTipsView(int flagTid, bool isSwornStage = false);
    void openZhenFaView(const Ref<HeroVo>& hero, bool isSwornPreview = false, const HeroId& leaderId = {});
    void openZhenFaInheritView(const Ref<HeroStoneVo>& stone, const Ref<HeroVo>& hero);
    void openZhenFaStoneChangeView(const Ref<HeroStoneVo>& stone, const Ref<HeroVo>& hero);
    void openStoneTipsView(const StoneTipsArgs& args);
    void openStoneWearView(const StoneWearArgs& args);
    void openFakeStoneTipsView(const FakeStoneTipsArgs& args);
    void openStoneUpLvChooseView(const StoneUpLvChooseArgs& args);
    void openRuneRefineView(const Ref<ItemVo>& rune, const Ref<HeroVo>& wearer = {});
    void openRuneRefineSelectView(const RuneRefineSelectArgs& args);
    void openExclusiviePreview(const Ref<HeroVo>& hero, int pos);
    void openDragonBossList();
    void openDragonDestinyTest(int bossId);
    void openDragonDestingyView();
    void openDragonVeinAttrTipsView();
    void openDragonVeinAllAttrTipsView();

    // The roster, the handbook and comments.
    void CSRequestHeroList();
    /// The answer offers more places, for diamonds.
    void CSUpdateMaxPosPreview();
    void CSUpdateMaxPos();
    void CSGetHeroAttr(const HeroId& heroId);
    void CSHeroLock(const HeroId& heroId, bool lock);
    void CSShareHero(const HeroId& heroId, ChatDefine::channelID channel);
    void reqGetHeroCollectAward(int tid);
    void reqHereGrade(const HeroId& heroId);
    void CSGetHeroComment(int tid, int star, int level);
    void CSLikeHero(int tid);
    void CSSupportComment(int tid, std::int64_t commentId, CommentVote vote);
    void CSHeroComment(int tid, const std::string& content);

    // Growth. The screens check costs and choices; these send what they are given.
    void CSHeroLvlUpgrade(const HeroId& heroId, int levels);
    void CSHeroStepUpgrade(const HeroId& heroId);
    void CSHeroStarUpgrade(const HeroId& heroId, const HeroIds& fixed, const HeroIds& other);
    void CSHeroTalentActive(const HeroId& heroId, int pos, int talentId);
    void CSHeroTalentUpgrade(const HeroId& heroId, int pos, int talentId);
    void CSHeroTalentForget(const HeroId& heroId, int pos, int talentId);
    void reqChooseHeroGift(const HeroId& heroId, int giftLevel, int skillId);
    void reqHeroDestinyUpgrade(const HeroId& heroId);
    void CSSetHeroEquip(const HeroId& heroId, const std::vector<HeroEquipChoice>& entries);
    void CSUnsetHeroEquip(const HeroId& heroId, const std::vector<int>& positions);
    void reqUpdgradeExclusiveEquip(const HeroId& heroId, int pos, const HeroId& material = {});
    void reqResetExclusiveEquips(const HeroId& heroId, int pos);

    // Runes. One in the bag has no hero.
    void CSSetHeroRune(const HeroId& heroId, int pos, const ItemId& itemId);
    void CSUnsetHeroRune(const HeroId& heroId, int pos);
    void CSGetRuneRecastInfo(BAG_TYPE bagType, const ItemId& itemId, const HeroId& heroId);
    void CSRuneRecast(BAG_TYPE bagType, const ItemId& itemId, const HeroId& heroId);
    void CSSaveRuneRecastInfo(BAG_TYPE bagType, const ItemId& itemId, const HeroId& heroId);
    void CSRuneDecompose(const ItemId& itemId);
    void reqRunePlus(BAG_TYPE bagType, const ItemId& itemId, const HeroId& heroId);
    void reqRuneFuse(const HeroId& heroId, const ItemId& runeId, const ItemId& fusionItemId);

    // Magic stones.
    void reqWearStone(const HeroId& heroId, int hole, const ItemId& itemId);
    void reqUnloadStone(const HeroId& heroId, int hole);
    void reqStoneUpLv(const HeroId& heroId, int hole, const std::vector<ItemId>& materials);
    /// A stone in the bag is named by its item, a worn one by hero and hole.
    void reqLockStone(const ItemId& itemId, const HeroId& heroId, int hole, bool lock);
    void reqZhenFaInherit(const HeroId& heroId, int hole, int oldAttr, const ItemId& itemId, int newAttr);
    void reqMagicStoneSellPreview(const std::vector<int>& qualities, const std::vector<int>& types);
    /// Sells the qualities and types that the model has selected.
    void reqMagicStoneSell();
    void reqMagicStoneSellOnePreview(const ItemId& itemId, StoneTipsWarning warning = StoneTipsWarning::None);
    void reqMagicStoneSellOne(const ItemId& itemId);

    // The exclusive treasure and its gems.
    void reqHeroUnlockExclusive(const HeroId& heroId, const HeroIds& first, const HeroIds& second);
    /// No item takes the gem off. A second gem of one sub-type is refused.
    void reqSetExclusiveGem(const HeroId& heroId, int pos, const ItemId& itemId);
    void reqResetExclusiveAttr(const HeroId& heroId, std::optional<int> lockedComb = {});
    void reqSaveExclusiveAttr(const HeroId& heroId);
    void reqExclusiveLvUp(const HeroId& heroId);
    void reqSellGemPreview(const std::vector<int>& qualities);
    void reqSellGem(const std::vector<int>& qualities);

    // Prayers.
    /// Whether that lottery is open and has a free draw.
    bool getFreeLotterTimes(int funcId) const;
    void reqMagicStonePray(PrayKind kind);
    void reqMagicStonePrayDetailRecord(StoneRecordKind kind);
    void reqGetStonePray(int prayId, PrayKind kind);
    void reqGemStonePrayRecord(int prayId);
    void reqGemstonePrayTargtGet(int prayId, int index);
    void onGemstonePlyaerListUpdate(int prayId, const std::vector<HeavenPrayRecordVo>& records);

    // The holy of each camp.
    void CSUnlockHoly(CAMP camp, const HeroIds& heroIds);
    void CSHolyUpLv(CAMP camp);
    void CSHolyUpStep(CAMP camp);
    void reqResetHolyStepPreview(CAMP camp);
    void reqResetHolyStep(CAMP camp);

    // Holy equipment. A change that would disturb a loadout plan waits for the player's consent.
    void CSSetGodEquip(const HeroId& heroId, int pos, const ItemId& itemId);
    void CSUnsetGodEquip(const HeroId& heroId, int pos);
    void CSOneKeyUnset(const HeroId& heroId);
    void CSGetGodRecastInfo(BAG_TYPE bagType, const ItemId& itemId, const HeroId& heroId);
    void CSGodRecast(BAG_TYPE bagType, const ItemId& itemId, const HeroId& heroId, const std::vector<int>& keptAttrs);
    void CSSaveGodRecastInfo(BAG_TYPE bagType, const ItemId& itemId, const HeroId& heroId);
    void CSSellGodPreview(const ItemId& itemId);
    void CSSellGod(const ItemId& itemId);
    void CSOneKeySellPreview(const std::vector<int>& stars, const std::vector<int>& steps);
    void CSOneKeySell(const std::vector<int>& stars, const std::vector<int>& steps);
    void CSSetManagerInfo(int planId, int pos, const ItemId& itemId);
    void CSUnsetManagerInfo(int planId, int pos);
    void CSSetManagerName(int planId, const std::string& name);
    void CSSaveHeroManager(const HeroId& heroId, int planId);
    void CSUseGodManager(int planId, const HeroId& heroId);
    void CSUnlockGodManager(int planNumber);

    // Recycling and the catalogue. `oneKey` takes all eligible heroes in place of the listed ones.
    void CSSacrificeHeroShow(SacrificeKind kind, bool oneKey, const HeroIds& heroIds = {});
    void CSSacrificeHero(bool oneKey, const HeroIds& heroIds = {});
    void CSSacrificeMaterialShow(int chipTid, Amount num);
    void CSSacrificeMaterial(int chipTid, Amount num);
    void CSHeroDisplace(const HeroId& heroId, const HeroIds& materials);
    void CSHeroResolve(const HeroId& heroId);
    void CSHeroBackPreview(HeroBackKind kind, const HeroId& heroId);
    void CSHeroBack(HeroBackKind kind, const HeroId& heroId);
    void reqUpgradeGodHeroCatalogue(int catalogueId, const HeroIds& heroIds);

    // Second images, and the requests sent on behalf of skins, land strength, recruiting and the seer temple.
    void reqActiveTwoImageHero(int tid);
    void reqUseTwoImageHero(int tid, HeroFigureChoice image);
    void reqChangeHeroFashion(int tid, int fashionId);
    void reqSkinUpgrade(int tid, int fashionId);
    void reqSellHeroFashion(int tid, int fashionId);
    void reqShareFashion(int fashionId, ChatDefine::channelID channel);
    void reqLvlup(CAMP camp);
    void reqRestartPreview(CAMP camp);
    void reqRestart(CAMP camp);
    void reqRecruit(int pool, int kind);
    void reqSeerSummon(int kind);
    void reqExchangeHero(const HeroId& heroId);
    void reqHeroChangeHandly(HeroExchangeChoice choice, const HeroId& heroId, int offeredTid);

    // War flags. A worn one is named by its wearer, one in the bag by its item.
    /// No item takes the flag off.
    void reqFlagPuton(const HeroId& heroId, int pos, const ItemId& itemId);
    void reqFlagUp(const ItemId& itemId, const HeroId& heroId, int pos);
    void reqFlagWash(const ItemId& itemId, const HeroId& heroId, int pos, const std::vector<int>& keptAttrs = {});
    void reqFlagWashSave(const ItemId& itemId, const HeroId& heroId, int pos);
    void reqFlagSellPreview(const ItemId& itemId);
    void reqFlagSell(const ItemId& itemId);
    void reqFlagAllSellPreview(const std::vector<int>& qualities);
    void reqFlagAllSell(const std::vector<int>& qualities);

    // Totems and vice generals. Type 0, or no item, takes one off.
    void reqTotemPuton(const HeroId& heroId, int type);
    void reqTotemLevup(int type);
    void reqTotemResetPreview(int type);
    void reqTotemReset(int type);
    void reqSetHeroVice(const HeroId& heroId, int pos, const ItemId& itemId);
    void reqUpHGradeeroVice(const HeroId& heroId, int pos, const std::vector<ItemId>& materials);
    void reqSellVicePreview(const ItemId& itemId);
    void reqSellHeroVice(const ItemId& itemId);
    void reqSellAllVicePreview(const std::vector<int>& qualities);
    void reqResloveViceHero(const std::vector<int>& qualities);

    // The dragon vein and its level bosses.
    void reqUpDragonDestiny(int veinId);
    void reqSendDragonDestinyTestEnd();
    int getDragonDestinyStep() const;
    /// What the vein lends the dragon.
    AttrMap getDragonDestinyToDragonAttr() const;
    bool isShowDragonDestiny() const;
    bool isShowDragonRed() const;
    void setDragonRed(bool isOn);

private:
    void addAllGlobalEventHandler() override;
    void registerSocketHandler() override;
    void backLogin() override;
    void onDestroy() override;

    void registerRosterHandlers();
    void registerGrowthHandlers();
    void registerStoneHandlers();
    void registerPrayerHandlers();
    void registerHolyHandlers();
    void registerHolyEquipHandlers();
    void registerRecycleHandlers();
    void registerRelayHandlers();
    void registerFlagHandlers();
    void registerAddOnHandlers();

    /// For handlers that need nothing of the controller's own.
    template <Packet... T>
    void handleWith(void (*... handlers)(const T&)) {
        (handle<T>(handlers), ...);
    }
    /// For answers whose effect arrives in other packets.
    template <Packet... T>
    void ignore() {
        (handle<T>([](const T&) {}), ...);
    }
    template <class... Owner, Packet... T>
    void passOn(void (Owner::*... handlers)(const T&)) {
        (handle<T>([handlers](const T& packet) { (Owner::get().*handlers)(packet); }), ...);
    }

    void onSCRequestHeroList(const SC_REQUEST_HERO_LIST& packet);
    void onSCMagicStoneSellOnePreview(const SC_MAGIC_STONE_SELL_ONE_PREVIEW& packet);
    void onSCSellAllGemPreview(const SC_SELL_ALL_GEM_PREVIEW& packet);
    void onSCSellAllFlagPreview(const SC_SELL_ALL_FLAG_PREVIEW& packet);
    void onSCSellAllVicePreview(const SC_SELL_ALL_VICE_PREVIEW& packet);
    /// Sends once the sacrifice screen has played its animation, unless the player skips that.
    void sacrifice(const Callback<>& send);

    // Timer ids.
    int _updateMainUIReddotTimer = 0;
    std::vector<int> _sacrificeTimers;

    // Kept from the request for a preview until its answer.
    StoneTipsWarning _magicStoneTipsType = StoneTipsWarning::None;
    std::vector<int> _sellGemQuality, _preFlagSellQualityList, _sellViceHeroQuality;
};
