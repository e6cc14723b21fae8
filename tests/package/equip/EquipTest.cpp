/*
 * Opens the tip and change views of ordinary equipment, first as bare scenarios that assert
 * nothing, then in tests that tap through them. The tests check both ends of a change: the request
 * that was sent and the piece that the hero model holds afterwards. The model is reached through
 * the global controllers, so scenarios and tests read the same heroes.
 */
#include "package/equip/EquipController.h"
#include "package/equip/EquipScreens.h"
#include "package/hero/HeroFixture.h"
#include "package/hero/detail/HeroDetailProtocol.h"
#include "package/hero/detail/HeroDetailScreens.h"
#include "package/hero/model/vo/HeroVo.h"
#include "support/Scenario.h"
#include "support/Steps.h"

using testing::HasSubstr;

namespace {

const HeroId kZhaoYun{"101"}, kSunCe{"112"};

Ref<HeroVo> hero(const HeroId& id) {
    return HeroController::get().getModel().getHeroById(id);
}

}  // namespace

SCENARIO(EquipTipsView) {
    EquipController::get().openEquipTips(
        {.tid = hero(kZhaoYun)->getEquipTid(1), .vo = hero(kZhaoYun), .btnLabel1 = "Take Off", .btnLabel2 = "Change"});
}

SCENARIO(EquipTipsView, .variant = "plain") {
    EquipController::get().openEquipTips({.tid = 40103});
}

SCENARIO(EquipChangeView) {
    EquipController::get().openEquipChangeView(kSunCe, 1, hero(kSunCe)->getEquipTid(1));
}

SCENARIO(EquipChangeView, .variant = "empty") {
    EquipController::get().openEquipChangeView(kSunCe, 3);
}

namespace {

class Equip : public HeroFixture {
protected:
    void tap(std::string_view name, int index = 0) { tapAndSettle(game, name, index); }
};

}  // namespace

TEST_F(Equip, AHeroChangesAndTakesOffAPiece) {
    heroes.openHeroView({.id = kSunCe});
    game.advance(1);
    tap("sc_slot1");
    game.tapText("Change");
    game.settle();
    // Only what is better than the worn piece has a dot.
    EXPECT_TRUE(hasRedDot(game.findAll("btn_wear").at(0)));
    // The list puts better pieces first, so entry 0 has a dot and entry 3 has none.
    EXPECT_FALSE(hasRedDot(game.findAll("btn_wear").at(3)));
    tap("btn_wear");
    EXPECT_EQ(game.lastSent<CS_SET_HERO_EQUIP>(), R"({"heroId":"112","entries":[{"pos":1,"item_tid":40112}]})");
    EXPECT_EQ(hero(kSunCe)->getEquipTid(1), 40112);

    // The change view is opened afresh with 40112, the piece just put on, so that it can be taken
    // off. Position 1 then reads 0, which stands for an empty slot.
    EquipController::get().openEquipChangeView(kSunCe, 1, 40112);
    game.settle();
    tap("btn_takeoff");
    EXPECT_FALSE(game.isOpen(UI::EquipChangeView));
    EXPECT_EQ(hero(kSunCe)->getEquipTid(1), 0);
}

TEST_F(Equip, TheTipShowsASuitByItsWornPieces) {
    const int tid = hero(kZhaoYun)->getEquipTid(1);
    const auto open = [&](const EquipTipsArgs& args) {
        EquipController::get().openEquipTips(args);
        game.settle();
    };
    // With no hero given, nothing counts as worn: 0 of 4, and no buttons either.
    open({.tid = tid});
    EXPECT_THAT(game.text("item_suit"), HasSubstr("(0/4)"));
    EXPECT_FALSE(game.isVisible("item_exclusive"));
    EXPECT_FALSE(game.isVisible("item_buttons"));
    // Only the second label is set, so the first button stays hidden while the second shows.
    open({.tid = tid, .vo = hero(kZhaoYun), .btnLabel2 = "Change"});
    EXPECT_THAT(game.text("item_suit"), HasSubstr("(4/4)"));
    EXPECT_TRUE(game.isVisible("item_exclusive"));
    EXPECT_FALSE(game.isVisible("btn_action1"));
    EXPECT_EQ(game.text("btn_action2"), "Change");
    // The sworn flag wins over the label: "Change" is passed again, yet its button is hidden.
    open({.tid = tid, .vo = hero(kZhaoYun), .btnLabel2 = "Change", .isPeachSwornHero = true});
    EXPECT_TRUE(game.shows("sworn leader"));
    EXPECT_FALSE(game.isVisible("btn_action2"));
}
