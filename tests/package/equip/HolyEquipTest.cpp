#include "package/equip/EquipProtocol.h"
#include "package/hero/HeroFixture.h"

using testing::ElementsAre;

using HolyEquip = HeroFixture;

TEST_F(HolyEquip, ASavedRecastIsReadAgainAndRedrawsItsWearer) {
    events.hear(Event::HERO_INFO_UPDATE);
    game.push(SC_SAVE_GOD_RECAST_INFO{BAG_TYPE::HOlYEQUIP, ItemId{"3011"}, HeroId{"101"}, 1});
    EXPECT_THAT(events.take(), ElementsAre("HERO_INFO_UPDATE"));
    EXPECT_EQ(game.sent<CS_GET_GOD_RECAST_INFO>().at(0).itemId.value, "3011");
}
