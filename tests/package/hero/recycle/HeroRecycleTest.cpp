/*
 * Checks when the recycling controller sends its requests and which events it fires, without any
 * screen. A sacrifice of named heroes or of shards is held back for about three seconds of
 * animation unless the player skips it, and the clock is moved by hand to either side of that
 * moment.
 */
#include "package/global/GameData.h"
#include "package/hero/HeroFixture.h"
#include "package/hero/recycle/HeroRecycleController.h"
#include "package/hero/recycle/HeroRecycleEvents.h"
#include "package/hero/recycle/HeroRecycleProtocol.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

const HeroId kZhaoYun{"101"}, kZhouYu{"103"};

class HeroRecycle : public HeroFixture {
protected:
    HeroRecycleController& recycling = HeroRecycleController::get();
};

}  // namespace

TEST_F(HeroRecycle, ASacrificeWaitsForItsAnimation) {
    events.hear(Event::HERO_SACRIFICE_ACTION);
    // With true the request goes out at once, names no heroes and starts no animation.
    recycling.CSSacrificeHero(true, {kZhaoYun});
    EXPECT_THAT(game.sent<CS_SACRIFICE_HERO>().at(0).heroIds, IsEmpty());
    EXPECT_THAT(events.take(), IsEmpty());

    recycling.CSSacrificeHero(false, {kZhouYu});
    game.advance(2.9);
    EXPECT_EQ(game.sent<CS_SACRIFICE_HERO>().size(), 1u);
    game.advance(0.2);
    EXPECT_THAT(game.sent<CS_SACRIFICE_HERO>().at(1).heroIds, ElementsAre(kZhouYu));

    // Skipping the animation drops the wait but not the event: one came from the heroes above and
    // one from these shards.
    GameData::get().isSacrificeChoosed = true;
    recycling.CSSacrificeMaterial(24900, 5);
    EXPECT_EQ(game.sent<CS_SACRIFICE_MATERIAL>().size(), 1u);
    EXPECT_EQ(events.take().size(), 2u);
}

TEST_F(HeroRecycle, GoingBackToLoginCancelsAWaitingSacrifice) {
    recycling.CSSacrificeHero(false, {kZhouYu});
    Game().doBackLogin();
    // Longer than the wait, so a request still pending would have gone out.
    game.advance(4);
    EXPECT_THAT(game.sent<CS_SACRIFICE_HERO>(), IsEmpty());
}

TEST_F(HeroRecycle, OnlyAStarBackAnnouncesThatItIsDone) {
    events.hear(Event::HERO_BACK_COMPLETE);
    game.push(SC_HERO_BACK{HeroBackKind::Reset, 1});
    // Neither a reset that worked (1) nor a star back that failed (2) is announced.
    game.push(SC_HERO_BACK{HeroBackKind::StarBack, 2});
    EXPECT_THAT(events.take(), IsEmpty());
    game.push(SC_HERO_BACK{HeroBackKind::StarBack, 1});
    EXPECT_THAT(events.take(), ElementsAre("HERO_BACK_COMPLETE"));
}
