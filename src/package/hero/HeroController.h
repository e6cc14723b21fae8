#pragma once

#include "core/NotBuilt.h"
#include "core/mvc/BaseController.h"
#include "package/common/GameTypes.h"

class HeroModel;
class VideoVsRecord;

struct StoneTipsArgs {
    Ref<ItemVo> itemVo;
    bool isInBag = false;
    bool notShowBtn = false, notShowLockBtn = false;
    /// The attributes of which it holds the best value.
    std::vector<int> bestAttrIdList;
};

/// The entry point of the roster and all that develops a hero.
class HeroController : public Controller<HeroController, HeroModel> {
public:
    void openHeroBagView(int /*page*/ = 1) { notBuiltOpener("hero"); }
    void closeHeroBagView() { notBuilt("hero"); }
    void openHeroView(const Ref<HeroVo>&) { notBuiltOpener("hero"); }
    void openHeroSacrificeView() { notBuiltOpener("hero"); }
    void closeHeroSacrificeTipsView() { notBuilt("hero"); }
    void openHeroFuseView() { notBuiltOpener("hero"); }
    void openHeroDisplaceView(int /*tab*/) { notBuiltOpener("hero"); }
    void openCatalogueView() { notBuiltOpener("hero"); }
    void openDragonBossList() { notBuiltOpener("hero"); }
    void openDragonDestingyView() { notBuiltOpener("hero"); }
    bool isShowDragonDestiny() const { return notBuilt<bool>("hero"); }
    bool isShowDragonRed() const { return notBuilt<bool>("hero"); }
    void showHeroUpFightEffectView(Amount /*oldFight*/, Amount /*addFight*/) { notBuilt("hero"); }
    /// The hero screen is open, and the skill-skin screen does not cover it.
    bool isHeroViewShowingFight() const { return notBuilt<bool>("hero"); }

    // The detail screen and its tips.
    /// Turns the open hero screen to its gift-skill page.
    void chooseGiftInHeroView();
    /// Lets the open hero screen redraw a changed hero; false when the screen is not open.
    bool updateOpenHeroView(const std::vector<HeroId>& changedIds);
    void openHeroSkillTipsView(int skillId, const Ref<HeroVo>& hero = {});
    void openHeroAttrTipsView(int heroTid, int star);

    // The screens of add-ons.
    void openStoneTipsView(const StoneTipsArgs& args);
    void openFlagTipsView(const Ref<ItemVo>& item, bool isShowBtn = false);
    void openFuShiResolveView();
    void openViceHeroResolveView();
    void openFushiLotteryView();
    void openLotteryGemView();
    void openDragonDestinyBattleSuccView(const Ref<VideoVsRecord>& record);
};
