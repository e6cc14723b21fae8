/*
 * Tests raising a hero's destiny, with the height of the progress ball standing for the number of
 * lit skills. The fixture opens the view before each test, so a test that changes the config table
 * has to open it again.
 */
#include "package/hero/HeroFixture.h"
#include "package/hero/detail/HeroDetailProtocol.h"
#include "package/hero/detail/HeroDetailScreens.h"
#include "support/Scenario.h"
#include "support/Steps.h"

namespace {

const HeroId kZhaoYun{"101"};

class HeroDestiny : public HeroFixture {
protected:
    HeroDestiny() {
        Game().UI.openUI(UI::HeroDestinyView, kZhaoYun);
        game.settle();
    }
    double height() const { return game.find("wt_ballProg")->getHeight(); }
};

}  // namespace

SCENARIO(HeroDestinyView) {
    Game().UI.openUI(UI::HeroDestinyView, kZhaoYun);
}

SCENARIO(HeroDestinyView, .variant = "skills") {
    Game().UI.openUI(UI::HeroDestinyView, kZhaoYun);
    game.settle();
    game.tap("wt_choose2");
}

TEST_F(HeroDestiny, EachLevelRaisesTheAttributesAndSomeLightASkill) {
    // Two of five skills are lit at level 3; the third comes with level 5.
    const double lit = height();
    EXPECT_TRUE(game.shows("Level 5: "));
    tapAndSettle(game, "btn_upgrade");
    EXPECT_TRUE(game.shows("Destiny Lv.4"));
    // Going from 3 to 4 lights nothing, so the height stays exactly the same; going from 4 to 5
    // lights the third skill.
    EXPECT_EQ(height(), lit);
    tapAndSettle(game, "btn_upgrade");
    EXPECT_GT(height(), lit);
    EXPECT_FALSE(game.shows("Level 5: "));
    tapAndSettle(game, "wt_skillNode1");
    EXPECT_TRUE(game.isVisible("pgv_skillList"));
}

TEST_F(HeroDestiny, TheLastShortItemIsSought) {
    // Three costs are set far beyond or just above what the player has, so the order decides which
    // one is sought: the last, 17013. The first amount does not fit into 32 bits.
    game.setTable("hero_destiny_lvl_config",
                  R"({"3": {"next_lvl": 4, "cost": [[1, 99999999999], [10001, 999999], [17013, 1]]}, "4": {}})");
    Game().UI.openUI(UI::HeroDestinyView, kZhaoYun);
    game.settle();
    game.tap("btn_upgrade");
    // The client compares the costs itself, so an upgrade that cannot be paid never becomes a
    // request.
    EXPECT_TRUE(game.sent<CS_HERO_DESTINY_UPGRADE>().empty());
    game.settle();
    EXPECT_TRUE(game.shows("Advance Stone"));
}
