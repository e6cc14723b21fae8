#pragma once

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
    void openHeroBagView();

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
