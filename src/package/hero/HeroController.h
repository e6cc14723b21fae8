#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/AttrMap.h"

class HeroModel;
struct FakeStoneTipsArgs;
struct HeroInfoViewArgs;
struct HeroViewArgs;
struct SC_REQUEST_HERO_LIST;
struct StoneTipsArgs;
struct VideoVsRecord;
namespace ChatDefine {
enum class channelID;
}

enum class HeroBagPage { Heroes = 1, Handbook, Holy, Dragon };

/// The roster, and the way in to every screen of heroes that other features lead to. What happens on those screens is
/// the business of the topics in the folders beside this file, each with a controller of its own.
class HeroController : public Controller<HeroController, HeroModel> {
public:
    // hero/detail
    void openHeroView(const HeroViewArgs& args);
    void openHeroView(const Ref<HeroVo>& hero);
    void openHeroAttrTipsView(int heroTid, int star);
    void openHeroSkillTipsView(int skillId, const Ref<HeroVo>& hero = {});
    void openHeroFuseView(std::optional<int> tid = {}, std::optional<int> star = {});
    /// Shows only a gain, and only one at a time.
    void showHeroUpFightEffectView(Amount oldFight, Amount addFight, const AttrMap& addAttrList = {});
    void showHeroInfo(const HeroInfoViewArgs& args);
    void showMyHeroInfo(const Ref<HeroVo>& hero);
    /// The card of the hero without its add-ons.
    void showMyBaseHeroInfo(const Ref<HeroVo>& hero);
    /// The card of an enemy that the server fields.
    void showMonsterInfo(int tid, int star, int level);
    void showOtherKingHero(const PlayerId& playerId, const HeroId& heroId);

    // hero/bag
    void openHeroBagView(HeroBagPage page = HeroBagPage::Heroes, std::optional<int> subTab = {});
    void closeHeroBagView();
    void openCatalogueView();

    // hero/recycle
    int getHeroSacrificeUnlockLevel() const;
    void openHeroSacrificeView(int tabIndex = 1);
    void closeHeroSacrificeTipsView();
    bool isDisplaceOpen() const;
    void openHeroDisplaceView(int tabIndex);

    // hero/stone
    void openStoneTipsView(const StoneTipsArgs& args);
    void openFakeStoneTipsView(const FakeStoneTipsArgs& args);
    void openFuShiResolveView();
    void openLotteryEnterView();
    void openFushiLotteryView();
    void openLotteryGemView();

    // hero/companion
    void openTotemTipsView(int type, int level, int step, const HeroId& heroId);
    void openFlagTipsView(const Ref<ItemVo>& flag, bool isShowBtn = false, bool isSwornStage = false);
    void openFlagTipsView(int flagTid, bool isSwornStage = false);
    void openViceHeroResolveView();

    // hero/vein
    void openDragonBossList();
    void openDragonDestingyView();
    void openDragonDestinyBattleSuccView(const Ref<VideoVsRecord>& record);

    // The roster.
    void CSRequestHeroList();
    /// The answer offers more places, for diamonds.
    void CSUpdateMaxPosPreview();
    void CSUpdateMaxPos();
    void CSHeroLock(const HeroId& heroId, bool lock);
    void CSShareHero(const HeroId& heroId, ChatDefine::channelID channel);
    void reqHereGrade(const HeroId& heroId);

private:
    void registerSocketHandler() override;
    void onDestroy() override;
    void onSCRequestHeroList(const SC_REQUEST_HERO_LIST& packet);

    /// A timer id.
    int _updateMainUIReddotTimer = 0;
};
