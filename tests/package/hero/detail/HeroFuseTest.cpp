/*
 * Tests the fusion of heroes at two depths: the automatic choice of materials on bare data, and
 * the altar screen from the choice to the upgraded roster. The choice is compared as a short text
 * that names the heroes of each place. The screen tests look at timing as well, since taps between
 * the press and the request must neither double nor change it.
 */
#include "base/Ranges.h"
#include "package/hero/HeroDataFixture.h"
#include "package/hero/HeroFixture.h"
#include "package/hero/detail/HeroDetailController.h"
#include "package/hero/detail/HeroDetailEvents.h"
#include "package/hero/detail/HeroDetailProtocol.h"
#include "package/hero/detail/HeroDetailScreens.h"
#include "package/hero/detail/model/FuseChoice.h"
#include "package/hero/detail/model/HeroDetailModel.h"
#include "support/Scenario.h"
#include "support/Steps.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

constexpr int kZhouYu = 10501, kSunCe = 10502;

class HeroFuseChoice : public HeroDataFixture {
protected:
    HeroFuseChoice() {
        // Besides the rising Zhou Yu the recipe takes two more five-star copies of him, two
        // three-star heroes and one five-star hero, which makes four places.
        game.setTable("hero_star_config", R"({"1": {"hero_id": 10501, "star": 5, "fixed_hero": [[10501, 5, 2]],
            "other_hero": [[3, 1, 2], [5, 1, 1]]}})");
        game.setTable("hero_fuse_config", R"({"1": [10501, 5, 6]})");
    }
    void add(const char* id, int tid, int star, int level, bool isLocked = false) {
        roster.addHeroes(
            {{.id = HeroId{id}, .hero_tid = tid, .hero_level = level, .hero_star = star, .is_lock = isLocked}});
    }
    // Writes the chosen ids of a place with commas and separates places with a space. A place
    // without heroes gives an empty text, so its separator still shows.
    std::string choose() {
        FuseChoice choice(*HeroDetailController::get().getModel().getFusion().getFuseCfgByHeroId(kZhouYu, 6));
        choice.chooseAutomatically();
        return join(mapped(choice.getPlaces(),
                           [&](const FuseChoice::Place& place) {
                               return join(mapped(choice.getChosen(place), &HeroId::value), ",");
                           }),
                    " ");
    }
};

class HeroFuse : public HeroFixture {
protected:
    /// Zhou Yu needs three more five-star heroes of Wu, whom the player has to choose.
    void chooseOthers() {
        tapAndSettle(game, "wt_sourceTemp2");
        // The row asks for three, so the first three offered are taken.
        for (const int cell : {0, 1, 2}) tapAndSettle(game, "sc_item", cell);
        tapAndSettle(game, "btn_choose");
    }
};

}  // namespace

SCENARIO(HeroFuseView) {
    HeroController::get().openHeroFuseView();
}

TEST_F(HeroFuseChoice, TheMostDevelopedCopyRisesAndTheLeastDevelopedAreConsumed) {
    add("a", kZhouYu, 5, 40);
    add("b", kZhouYu, 5, 1);
    add("c", kZhouYu, 5, 90, true);
    add("d", kZhouYu, 5, 20);
    // Four stars and more are only chosen by the player.
    add("e", kSunCe, 5, 1);
    add("f", kSunCe, 3, 30);
    add("g", kSunCe, 3, 2, true);
    // The locked c has level 90 and may rise, since it is not consumed. Of the rest b (1) and d
    // (20) are used before a (40). The three-star place gets only f because g is locked, and the
    // last one stays empty although e would fit, hence the space at the end.
    EXPECT_EQ(choose(), "c b,d f ");
}

TEST_F(HeroFuse, TheStarPageLeadsToTheAltarWhichIsReadyForTheNextRecipe) {
    heroes.openHeroView(roster.getHeroById(HeroId{"128"}));
    game.settle();
    tapAndSettle(game, "lv_pageList.btn_upstar");
    tapAndSettle(game, "rlab_go");
    // The hero and his fixed copy are filled in at once; only the three free places wait for the
    // player.
    EXPECT_THAT(textsOf(game, "lab_needNum"), ElementsAre("1/1", "1/1", "0/3"));
    EXPECT_EQ(textsOf(game, "lab_num").at(0), "5/5");
    game.tap("btn_fuse");
    EXPECT_TRUE(toasts("still missing"));

    chooseOthers();
    // An update without heroes, which must not clear the choice just made.
    game.push(SC_REQUEST_HERO_LIST{.type = HeroListType::Updated});
    EXPECT_THAT(textsOf(game, "lab_needNum"), ElementsAre("1/1", "1/1", "3/3")) << "another update changes no choice";
    // Two presses in a row must fuse once, as the count of requests below shows.
    game.tap("btn_fuse");
    game.tap("btn_fuse");
    game.advance(1);
    EXPECT_EQ(game.sent<CS_HERO_STAR_UPGRADE>().size(), 1);
    EXPECT_EQ(roster.getHeroById(HeroId{"128"})->getStar(), 6);
    // A consumed hero leaves the roster, so looking him up gives null.
    EXPECT_EQ(roster.getHeroById(HeroId{"118"}), nullptr);
    EXPECT_NE(textsOf(game, "lab_num").at(0), "5/5");
}

TEST_F(HeroFuse, WhatWasChosenAtThePressIsFused) {
    heroes.openHeroFuseView(kZhouYu, 6);
    game.settle();
    chooseOthers();
    game.tap("btn_fuse");
    // Selects another recipe after the press but before time moves on. The request must still name
    // 128, the hero chosen at the press.
    game.tap(game.findAll("wt_recipeRow").at(1));
    game.advance(1);
    EXPECT_EQ(game.sent<CS_HERO_STAR_UPGRADE>().at(0).heroId, HeroId{"128"});
}
