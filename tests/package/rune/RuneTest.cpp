#include "package/hero/HeroFixture.h"
#include "package/rune/RuneController.h"
#include "package/rune/RuneEvents.h"
#include "package/rune/RuneProtocol.h"

using testing::ElementsAre;
using testing::IsEmpty;

using Runes = HeroFixture;

TEST_F(Runes, AWornRuneIsFusedByItsWearer) {
    RuneController::get().reqRuneFuse(HeroId{"101"}, {}, ItemId{"8"});
    EXPECT_EQ(game.lastSent<CS_RUNE_SKILL_FUSION>(), R"({"heroId":"101","runeId":0,"fusionItemId":"8"})");
}

TEST_F(Runes, ASavedRecastRedrawsItsWearerIfItHasOne) {
    events.hear(Event::HERO_INFO_UPDATE, Event::Rune_Fuse_Succ);
    game.push(SC_SAVE_RUNE_RECAST_INFO{.heroId = HeroId{"0"}, .result = 1});
    EXPECT_THAT(events.take(), IsEmpty());
    game.push(SC_SAVE_RUNE_RECAST_INFO{.heroId = HeroId{"101"}, .result = 1});
    game.push(SC_RUNE_SKILL_FUSION{});
    EXPECT_THAT(events.take(), ElementsAre("HERO_INFO_UPDATE", "Rune_Fuse_Succ"));
}
