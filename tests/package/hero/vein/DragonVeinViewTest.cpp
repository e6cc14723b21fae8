/*
 * Shows the dragon vein screens, then checks the level-up button: when it sends a request, which
 * icons it lights and what it says when no level can be gained. A step has eight levels with one
 * icon each, and level 24 ends the last step. `open` sets the level before the screen appears and
 * clears the sent log, so `requests` counts from zero.
 */
#include "package/hero/HeroFixture.h"
#include "package/hero/vein/HeroVeinController.h"
#include "package/hero/vein/HeroVeinProtocol.h"
#include "package/hero/vein/HeroVeinScreens.h"
#include "standin/Server.h"
#include "standin/features/Bag.h"
#include "support/Scenario.h"
#include "support/Steps.h"

SCENARIO(DragonVeinView) {
    HeroController::get().openDragonDestingyView();
}
SCENARIO(DragonVeinView, .variant = "complete") {
    game.push(SC_UPDATE_DRAGON_DESTINY{1, 24});
    HeroController::get().openDragonDestingyView();
}
SCENARIO(DragonVeinAllAttrTipsView) {
    HeroVeinController::get().openDragonVeinAllAttrTipsView();
}
SCENARIO(DragonVeinAttrTipsView) {
    HeroVeinController::get().openDragonVeinAttrTipsView();
}
SCENARIO(IamgeTipsView) {
    HeroVeinController::get().openTrialTipsView();
}

namespace {

class DragonVein : public HeroFixture {
protected:
    void open(int level) {
        game.push(SC_UPDATE_DRAGON_DESTINY{1, level});
        HeroController::get().openDragonDestingyView();
        game.settle();
        game.clearSent();
    }
    std::size_t requests() const { return game.sent<CS_UP_DRAGON_DESTINY>().size(); }
    // An icon counts as lit when its picture does not end in `_1.png`, the ending of the unlit
    // one.
    int litIcons() const {
        int lit = 0;
        for (const Ref<Widget>& icon : game.find("wt_content")->findNumbered("img_attrIcon"))
            lit += !icon->getPicture().ends_with("_1.png");
        return lit;
    }
};

}  // namespace

TEST_F(DragonVein, TheEighthLevelUpCompletesAStepAndTheDragonGains) {
    // Plenty of item 22, so that no level-up in this test fails for want of it.
    standin::giveItems(game.server().session(), {{22, 20'000'000}});
    const AttrMap lent = HeroVeinController::get().getDragonDestinyToDragonAttr();
    HeroController::get().openDragonDestingyView();
    game.tap("btn_act");
    EXPECT_EQ(requests(), 0u) << "the icons are still on their way";
    game.settle();

    // The veteran starts with two icons lit, so these five taps light the third to the seventh.
    // The next tap completes the step.
    for (int raised = 3; raised <= 7; ++raised) {
        tapAndSettle(game, "btn_act");
        EXPECT_EQ(litIcons(), raised);
    }
    EXPECT_EQ(game.text("wt_attrNode1"), "Speed +2");
    tapAndSettle(game, "btn_act");
    EXPECT_EQ(litIcons(), 8) << "until the celebration is over";
    // Tapped during the celebration, it must send nothing: five requests from the loop and one for
    // the eighth level make six.
    game.tap("btn_act");
    EXPECT_EQ(requests(), 6u);
    game.advance(4);
    EXPECT_EQ(litIcons(), 0);
    EXPECT_TRUE(game.shows("Step 2"));
    EXPECT_EQ(game.text("wt_attrNode2"), "Attack +1100");
    EXPECT_GT(HeroVeinController::get().getDragonDestinyToDragonAttr().size(), lent.size());
    EXPECT_EQ(game.text("wt_attr1.lab_value"), "+2200");
}

TEST_F(DragonVein, AGreyButtonTellsWhatIsMissing) {
    setPlayer(game, AttributeDefine::KING_LEVEL, 200);
    open(8);
    EXPECT_TRUE(game.find("btn_act")->isGray() && game.shows("Needs player level 201"));
    game.tap("btn_act");
    EXPECT_TRUE(toasts("Needs player level 201"));

    // The screen stays open, so the button has to react to the change by itself.
    setPlayer(game, AttributeDefine::KING_LEVEL, 250);
    EXPECT_FALSE(game.find("btn_act")->isGray()) << "it follows the player's level";
    // With the level high enough, one unit of this resource is too little, and the tap opens the
    // screen with its sources instead of a message.
    setPlayer(game, AttributeDefine::KING_HERO_EXP, 1);
    EXPECT_TRUE(game.find("btn_act")->isGray());
    tapAndSettle(game, "btn_act");
    EXPECT_TRUE(game.isOpen(UI::ProItemSourceView));
    Game().UI.closeUI(UI::ProItemSourceView);

    game.push(SC_UPDATE_DRAGON_DESTINY{1, 24});
    game.advance(4);
    // At 24 there is no further step to move on to, so the icons stay lit where a completed
    // earlier step would clear them.
    EXPECT_EQ(litIcons(), 8);
    EXPECT_FALSE(game.isVisible("wt_curNode") || game.isVisible("wt_entry1"));
    game.tap("btn_act");
    EXPECT_TRUE(toasts("Level limit reached"));
    // Covers all three refusals above: level, resource and top level.
    EXPECT_EQ(requests(), 0u);
}
