/*
 * Plays the sacrifice of heroes and shards from choosing to the server's request. A choice is
 * first previewed in a dialog, which may ask a second question. After that an animation of about
 * three seconds runs before the request leaves, so the tests advance the clock in steps and look
 * at the screen and the roster between them. The last test shows that the dialog also serves
 * stones and deputies, which involve no animation.
 */
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/global/GameData.h"
#include "package/hero/HeroFixture.h"
#include "package/hero/companion/HeroCompanionProtocol.h"
#include "package/hero/recycle/HeroRecycleController.h"
#include "package/hero/recycle/HeroRecycleScreens.h"
#include "package/hero/stone/HeroStoneProtocol.h"
#include "platform/qx/EditBox.h"
#include "standin/Server.h"
#include "standin/features/Bag.h"
#include "standin/features/Heroes.h"
#include "support/Scenario.h"
#include "support/Steps.h"

using testing::ElementsAre;

namespace {

const HeroId kMilitia{"126"}, kArcher{"144"};
constexpr int kZhouYuShard = 24900;

class HeroSacrifice : public HeroFixture {
protected:
    HeroSacrifice() {
        standin::Session& session = game.server().session();
        standin::putHero(session, {.id = kArcher, .hero_tid = 10202, .hero_level = 1, .hero_star = 2});
        // These go into the session before the screen opens, and the tap that opens it also lets
        // the game settle.
        for (const int tid : {10303, 30303}) standin::giveHero(session, tid);
        tap("btn_sacrifice");  // in the city
    }
    void tap(std::string_view name, int index = 0) { tapAndSettle(game, name, index); }
    /// The time that a confirmation leaves the player to reflect, and then his agreement.
    void agreeTwice() {
        game.advance(9);
        confirm(game);
    }
};

}  // namespace

SCENARIO(HeroSacrificeView) {
    HeroController::get().openHeroSacrificeView();
    tapAndSettle(game, "btn_putin");
    game.shot("HeroSacrificeView-heroes");
    // Starts the animation directly, with no heroes named. The picture at 1.2 seconds falls well
    // inside it.
    HeroRecycleController::get().CSSacrificeHero(false);
    game.advance(1.2);
    game.shot("HeroSacrificeView-burning");
    tapAndSettle(game, "sc_tab2");
    tapAndSettle(game, "wt_chip", 1);
}

SCENARIO(HeroSacrificeTipsView) {
    HeroRecycleController::get().CSSacrificeHeroShow(SacrificeKind::Sacrifice, false, {HeroId{"107"}, HeroId{"120"}});
}

SCENARIO(HeroSacrificeTipsForgetView) {
    HeroRecycleController::get().CSSacrificeHeroShow(SacrificeKind::Forget, false, {HeroId{"107"}});
}

TEST_F(HeroSacrifice, AFiveStarHeroTakesASecondQuestion) {
    // The button picks five, cells 0 to 4. The loop adds cells 5 to 9, which reaches the limit of
    // ten, so cell 10 is refused.
    tap("btn_putin");
    EXPECT_EQ(game.text("lab_chosen"), "Chosen: 5/10");
    for (int cell = 5; cell < 10; ++cell) tap("sc_item", cell);
    tap("sc_item", 10);
    EXPECT_TRUE(toasts("more than 10"));
    EXPECT_EQ(game.text("lab_chosen"), "Chosen: 10/10");
    tap("btn_look");
    ASSERT_TRUE(game.isOpen(UI::HeroSacrificeTipsForgetView));
    tap("btn_ok");

    // Cell 0 is let go and cell 10 takes its place, so the number stays at ten while the choice
    // changes.
    tap("sc_item", 0);
    tap("sc_item", 10);
    const int count = roster.getHeroCount();
    tap("btn_sacrifice");
    // The first agreement merely raises the question about five stars. The dialog stays open
    // behind it until the player agrees again.
    tap("btn_ok");
    EXPECT_TRUE(game.shows("five stars or more"));
    EXPECT_TRUE(game.isOpen(UI::HeroSacrificeTipsView));
    agreeTwice();
    EXPECT_FALSE(game.isOpen(UI::HeroSacrificeTipsView));
    // In the middle of the animation ten souls are in the air and the roster is still whole,
    // because the request has not gone out yet.
    game.advance(0.6);
    EXPECT_EQ(game.findAll("wt_soul").size(), 10u);
    EXPECT_EQ(roster.getHeroCount(), count);
    // 0.6 and 3 seconds together go past the end of the animation.
    game.advance(3);
    EXPECT_EQ(roster.getHeroCount(), count - 10);
    EXPECT_TRUE(game.isOpen(UI::GetItemView));
    EXPECT_EQ(game.text("lab_chosen"), "Chosen: 0/10");
}

TEST_F(HeroSacrifice, TheHeroesOfThePreviewGoWhateverTheBagDoesMeanwhile) {
    tap("sc_item", 0);
    tap("btn_sacrifice");
    standin::giveItems(game.server().session(), {{10001, 1}});
    game.settle();
    // The change in the bag has cleared the choice on the screen, but the open dialog keeps the
    // heroes it was given.
    EXPECT_EQ(game.text("lab_chosen"), "Chosen: 0/10");
    tap("btn_ok");
    // The request waits for the animation, and does not need the screen.
    Game().UI.closeUI(UI::HeroSacrificeView);
    game.advance(3);
    EXPECT_THAT(game.sent<CS_SACRIFICE_HERO>().at(0).heroIds, ElementsAre(kMilitia));
}

TEST_F(HeroSacrifice, OneTapTakesTheLowestOnceAndThenFindsNobody) {
    tap("btn_onekey");
    EXPECT_TRUE(game.shows("can be spared"));
    tap("btn_ok");
    // No advance of the clock is needed here, since taking the lowest with one tap does not wait
    // for the animation.
    EXPECT_FALSE(roster.getHeroById(kMilitia) || roster.getHeroById(kArcher));
    Game().UI.closeUI(UI::GetItemView);
    tap("btn_onekey");
    tap("btn_ok");
    // With nobody left to take, agreeing sends nothing and leaves the dialog open.
    EXPECT_TRUE(game.isOpen(UI::HeroSacrificeTipsView));
    EXPECT_EQ(game.sent<CS_SACRIFICE_HERO>().size(), 1u);
}

TEST_F(HeroSacrifice, ACampIsListedWithoutWhoWasChosenInAnother) {
    tap("btn_putin");
    tap("img1");
    // The five remain chosen under this camp and are dropped under the next, where the button then
    // finds two.
    EXPECT_EQ(game.text("lab_chosen"), "Chosen: 5/10");
    tap("img2");
    EXPECT_EQ(game.text("lab_chosen"), "Chosen: 0/10");
    tap("btn_putin");
    EXPECT_EQ(game.text("lab_chosen"), "Chosen: 2/10");
    tap("img5");
    tap("btn_putin");
    EXPECT_TRUE(toasts("nobody to sacrifice"));
}

TEST_F(HeroSacrifice, ShardsGoByTheNumber) {
    tap("btn_putin");
    tap("sc_tab2");
    // The heroes chosen on the first tab do not count here.
    tap("btn_sacrifice");
    EXPECT_TRUE(toasts("Choose the shards"));
    tap("wt_chip", 0);
    // Reads the box anew at each call, as the text changes between the checks.
    const auto typed = [&] { return game.find<EditBox>("edit_num")->getText(); };
    EXPECT_EQ(typed(), "1");
    tap("btn_max");
    EXPECT_EQ(typed(), "64");
    // A number above what is held is cut to it: 900 becomes 64. Text that is no number empties the
    // box.
    game.type("edit_num", "900");
    EXPECT_EQ(typed(), "64");
    game.type("edit_num", "x");
    EXPECT_TRUE(toasts("Enter a number"));
    EXPECT_EQ(typed(), "");
    game.type("edit_num", "20");
    tap("btn_sacrifice");
    EXPECT_TRUE(game.shows("Sacrificing 20 × Zhou Yu Shard"));

    tap("btn_ok");
    // Shards get a second question of their own, because they could still summon the hero.
    EXPECT_TRUE(game.shows("Summon the hero instead"));
    agreeTwice();
    game.advance(0.6);
    // The wait is the same as for heroes, but no souls fly for shards.
    EXPECT_TRUE(game.findAll("wt_soul").empty());
    game.advance(3);
    // 64 held, less 20.
    EXPECT_EQ(BagController::get().getModel().getBagItemNumByTID(kZhouYuShard), 44);
    Game().UI.closeUI(UI::GetItemView);
}

TEST_F(HeroSacrifice, TheSkippedAnimationIsRememberedForThePlayer) {
    tap("cb_skip");
    Game().UI.closeUI(UI::HeroSacrificeView);
    // Clears the flag in memory, so that it can be true again only if opening the screen restores
    // the player's stored setting. The request then leaves without any advance of the clock.
    GameData::get().isSacrificeChoosed = false;
    heroes.openHeroSacrificeView();
    game.settle();
    tap("sc_item", 0);
    tap("btn_sacrifice");
    tap("btn_ok");
    EXPECT_EQ(game.sent<CS_SACRIFICE_HERO>().size(), 1u);
}

TEST_F(HeroSacrifice, TheSameDialogSellsStonesAndDeputies) {
    const ItemId stone{"7"}, deputy{"8"};
    const auto agreeTo = [this](const HeroSacrificeTipsArgs& args, std::string_view title) {
        Game().UI.openUI(UI::HeroSacrificeTipsView, args);
        game.settle();
        EXPECT_EQ(game.text("lab_title"), title);
        // Compares two truths: the warning has to show when one is asked for and be absent when
        // none is.
        EXPECT_EQ(game.shows("outstanding attribute"), args.magicStoneTipsType != StoneTipsWarning::None);
        tap("btn_ok");
        EXPECT_FALSE(game.isOpen(UI::HeroSacrificeTipsView));
    };
    using enum HeroSacrificeTipsArgs::Type;
    agreeTo({.type = OneStone, .itemId = stone, .magicStoneTipsType = StoneTipsWarning::BestAttr}, "Resolve Stones");
    EXPECT_EQ(game.sent<CS_MAGIC_STONE_SELL_ONE>().at(0).itemId, stone);
    // No item is named for this type, and the message differs from the one for a single stone.
    agreeTo({.type = Stones}, "Resolve Stones");
    EXPECT_EQ(game.sent<CS_MAGIC_STONE_SELL>().size(), 1u);
    agreeTo({.type = ViceGeneral, .itemId = deputy}, "Sell Deputy");
    EXPECT_EQ(game.sent<CS_SELL_HERO_VICE>().at(0).itemId, deputy);
}
