/*
 * Checks the holies at three depths: the values one holy works out from its table, the red dots
 * drawn from the model, and the screens and events that a packet sets off. The first two swap in
 * small tables, so the expected numbers can be worked out by hand. The packet test is a sequence,
 * in which a new state is judged against the one before it.
 */
#include "package/global/KingData.h"
#include "package/hero/HeroDataFixture.h"
#include "package/hero/HeroFixture.h"
#include "package/hero/bag/HeroBagController.h"
#include "package/hero/bag/HeroBagEvents.h"
#include "package/hero/bag/HeroBagProtocol.h"
#include "package/hero/bag/HeroBagScreens.h"
#include "package/hero/bag/model/HeroBagModel.h"
#include "package/hero/bag/model/vo/HeroHolyVo.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

constexpr int kCaoCao = 20510;

using HeroHoly = HeroDataFixture;
using HeroHolyPackets = HeroFixture;

}  // namespace

TEST_F(HeroHoly, AHolyRisesWithExperienceAndShowsItsLastCostAtTheTop) {
    game.setTable("holy_config", R"({"1": {
        "holy_lv": {"0": {"add_att": [[100, 10]], "add_exp": 0},
            "1": {"holy_att": [[100, 100]], "add_att": [[100, 10]], "add_exp": 50, "upgrade_expend": [[1, 7]]},
            "2": {"holy_att": [[100, 200]], "add_att": [[100, 10]], "add_exp": 50}},
        "holy_step": [{"holy_att": [[100, 1], [100, 2]], "icon": 1, "limit_player_lvl": 99},
            {"holy_att": [[118, 300]], "icon": 2, "limit_player_lvl": 99}]}})");
    const auto holy = [](int level, int step) { return parsed<HeroHolyVo>(ServerHoly{CAMP::WU, 1, level, 25, step}); };
    EXPECT_EQ(holy(0, 0).getAttrList(), AttrMap());
    // Level 1 gives 100, experience 25 of 50 gives half of the 10, and the step's two entries give
    // 1 + 2, which makes 108. getAttr counts just the first of those entries: 100 + 5 + 1 = 106.
    EXPECT_EQ(holy(1, 1).getAttrList(), (AttrMap{{100, 108}}));
    EXPECT_EQ(holy(1, 1).getAttr(100), 106);
    // Level 2 has no row after it, and experience adds nothing there: 200 + 1 + 2 = 203, with the
    // 300 from the second step.
    EXPECT_EQ(holy(2, 2).getAttrList(), (AttrMap{{100, 203}, {118, 300}}));
    EXPECT_THAT(holy(2, 0).getUpLvCost(), ElementsAre(ItemCount{1, 7}));
    EXPECT_EQ(holy(2, 2).getNextSkillIconPath(), "icons/hero_skill/2.png");
    EXPECT_EQ(holy(0, 0).getSkillIconPath(), "");
    // Both rows ask for the same player level, yet it does not hold back a holy that has taken no
    // step.
    EXPECT_FALSE(holy(0, 0).isMaxStepByPlayerLevel());
    EXPECT_TRUE(holy(0, 1).isMaxStepByPlayerLevel());
    EXPECT_THAT(parsed<HeroHolyVo>(ServerHoly{CAMP::WEI, 1, 3, 0, 9}).getUpStepCost(), IsEmpty());
}

TEST_F(HeroHoly, HolyDots) {
    HeroHolies& holies = HeroBagController::get().getModel().getHolies();
    game.setTable("holy_config", R"({"2": {"lock_hero": [[5, 2, 2]],
        "holy_lv": {"0": {"upgrade_expend": [[1, 10]]}, "1": {}},
        "holy_step": [{"holy_lev": 1, "upgrade_expend": [[1, 20]]}]}})");
    holies.updateHolyInfo({{CAMP::WEI}});
    own(kCaoCao);
    own(kCaoCao, true);
    EXPECT_FALSE(roster.checkIsShowMainUIRed());
    KingData::get().level = 60;
    EXPECT_TRUE(roster.checkIsShowMainUIRed());

    const auto dots = [&](int level, int step, Amount coins) {
        holies.updateHolyInfo({{CAMP::WEI, 1, level, 0, step}});
        KingData::get().updateDataByKey({{AttributeDefine::KING_COIN, coins}});
        return std::pair(holies.checkIsCanHolyUpLv(CAMP::WEI), holies.checkIsCanHolyUpStep(CAMP::WEI));
    };
    // A level costs 10 and the step 20, and the step also asks for level 1, which is the last. So
    // 20 coins allow the level at level 0, the step at level 1, and nothing once that step is
    // taken.
    EXPECT_EQ(dots(0, 0, 9), std::pair(false, false));
    EXPECT_EQ(dots(0, 0, 20), std::pair(true, false));
    EXPECT_EQ(dots(1, 0, 20), std::pair(false, true));
    EXPECT_EQ(dots(1, 1, 20), std::pair(false, false));
}

TEST_F(HeroHolyPackets, AHolyUpdateShowsItsGreatestProgress) {
    const auto update = [&](int level, Amount exp, int step) {
        // Closing the dialogs first makes isOpen speak for the latest packet and not for an
        // earlier one.
        Game().UI.closeAllDialogOpenUI();
        game.push(SC_UPDATE_HOLY{{{CAMP::WU, 1, level, exp, step}}});
    };

    update(1, 0, 0);
    EXPECT_TRUE(game.isOpen(UI::HeroHolyUnlockResultView) && game.shows("Vermilion Bird"));
    update(1, 10, 0);
    EXPECT_TRUE(toasts("+10, "));
    // Level and step rise together, and the step goes first. As it is not a fifth one, no result
    // screen opens, not even that of the level.
    update(2, 0, 1);
    EXPECT_FALSE(game.isOpen(UI::HeroHolyUpLvResultView) || game.isOpen(UI::HeroHolyUpStepResultView));
    update(3, 0, 1);
    EXPECT_TRUE(game.isOpen(UI::HeroHolyUpLvResultView));
    update(3, 0, 5);
    EXPECT_TRUE(game.isOpen(UI::HeroHolyUpStepResultView));

    game.push(SC_HOLY_INFO{});
    events.hear(Event::HERO_HOLY_UPDATE, Event::UpdateMainUIHeroBtnRed);
    update(1, 0, 0);
    EXPECT_THAT(events.take(), ElementsAre("HERO_HOLY_UPDATE", "UpdateMainUIHeroBtnRed"));
}
