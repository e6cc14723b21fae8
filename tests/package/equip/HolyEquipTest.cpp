#include "package/bag/BagController.h"
#include "package/bag/BagProtocol.h"
#include "package/bag/model/BagModel.h"
#include "package/equip/EquipController.h"
#include "package/equip/EquipProtocol.h"
#include "package/equip/EquipScreens.h"
#include "package/equip/model/EquipModel.h"
#include "package/hero/HeroFixture.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/props/PropsController.h"
#include "platform/qx/List.h"
#include "platform/qx/StateContainer.h"
#include "standin/Server.h"
#include "standin/features/Bag.h"
#include "support/Scenario.h"
#include "support/Steps.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

const HeroId kZhaoYun{"101"}, kGuanYu{"102"};

EquipController& equipment() {
    return EquipController::get();
}

Ref<HeroVo> hero(const HeroId& id) {
    return HeroController::get().getModel().getHeroById(id);
}

}  // namespace

SCENARIO(HolyEquipTipsView) {
    equipment().openHolyEquipTips({.id = ItemId{"3011"}, .source = HolyEquipSource::Worn, .heroVo = hero(kZhaoYun)});
}
SCENARIO(HolyEquipTipsView, .variant = "skill") {
    equipment().openHolyEquipTips({.id = ItemId{"3021"}, .source = HolyEquipSource::Worn, .heroVo = hero(kGuanYu)});
}
SCENARIO(HolyEquipTipsView, .variant = "mortal") {
    // A piece in the bag is shown without a wearer, so no hero is passed.
    equipment().openHolyEquipTips({.id = ItemId{"1076"}, .source = HolyEquipSource::Bag});
}
SCENARIO(HolyEquipTipsView, .variant = "template") {
    // Given by tid alone, with no item id: the tip describes a kind of piece and not one that the
    // player owns.
    equipment().openHolyEquipTips({.tid = 94351});
}
SCENARIO(HolyEquipChangeView) {
    equipment().openHolyEquipChangeView(kZhaoYun, 1, ItemId{"3011"});
}
SCENARIO(HolyEquipChangeView, .variant = "empty", .boot = Boot::NewPlayer) {
    equipment().openHolyEquipChangeView(kZhaoYun, 1);
}
SCENARIO(HolyEquipLibraryView) {
    equipment().openHolyEquipLibraryView();
}
SCENARIO(HolyEquipAllAttrTipsView) {
    Game().UI.openUI(UI::HolyEquipAllAttrTipsView, kGuanYu);
}
SCENARIO(HolyEquipWashView) {
    equipment().CSGetGodRecastInfo(BAG_TYPE::HOlYEQUIP, ItemId{"3011"}, kZhaoYun);
    // The view follows from the answer to the request, so the lock can be tapped only after
    // settling.
    game.settle();
    game.tap("cb_lock1");
    game.tap("btn_wash");
}
SCENARIO(HolyEquipWashView, .variant = "one") {
    equipment().CSGetGodRecastInfo(BAG_TYPE::BAG, ItemId{"1073"}, {});
}
SCENARIO(HolyEquipSwitchView) {
    equipment().openHolyEquipSwitchView({}, 0, ItemId{"1072"});
}
SCENARIO(HolyEquipSwitchView, .variant = "chosen") {
    equipment().openHolyEquipSwitchView({}, 0, ItemId{"1072"});
    // Each step opens or changes a view that the next tap needs, hence the settling between them.
    // The last tap is left as it is, because nothing follows it here.
    game.settle();
    game.tap("wt_target");
    game.settle();
    game.tap("btn_choose");
}
SCENARIO(HolyEquipSwitchChooseView) {
    equipment().openHolyEquipSwitchView({}, 0, ItemId{"1072"});
    game.settle();
    game.tap("wt_target");
}
SCENARIO(HolyEquipSellChooseView) {
    equipment().openHolyEquipSellChooseView(false);
}
SCENARIO(HolyEquipSellChooseView, .variant = "flags") {
    equipment().openHolyEquipSellChooseView(true);
}
SCENARIO(HolyEquipSellView) {
    // Asks for the preview directly, with steps or stars already chosen, and so passes over the
    // choosing view.
    equipment().CSOneKeySellPreview({1, 2, 3}, {1, 2});
}

namespace {

class HolyEquip : public HeroFixture {
protected:
    void tap(std::string_view name, int index = 0) { tapAndSettle(game, name, index); }
    /// Closes the sources that the player was led to, and names what they are of.
    std::string takeSource() {
        // An empty result means that no sources were opened, which no expected name can match. The
        // name is read before closing, while the view still holds it.
        if (!game.isOpen(UI::ProItemSourceView)) return {};
        const std::string name = game.text("lab_itemName");
        Game().UI.closeUI(UI::ProItemSourceView);
        return name;
    }
};

}  // namespace

TEST_F(HolyEquip, APieceOfTheBagIsSwitchedAndOthersAreSoldInBulk) {
    const BagModel& bag = BagController::get().getModel();
    tapInBag(game, BAG_TAB_INDEX::EQUIP_UP, bag.getBagItemVoById(ItemId{"1072"}));
    game.tapText("Switch");
    game.settle();
    // No target has been chosen yet, so the switch is refused with a toast and nothing is spent.
    tap("btn_switch");
    EXPECT_TRUE(toasts("Choose what"));
    tap("wt_target");
    tap("btn_choose");
    // Each line reads held/needed: 8,880 diamonds against 300, and 900 essence against 180.
    EXPECT_EQ(game.text("wt_cost"), "8,880/300\n900/180");
    // With a target already set, a tap on it must lead back to the choice and not to the tip of
    // the target.
    tap("wt_target");
    EXPECT_TRUE(game.isOpen(UI::HolyEquipSwitchChooseView) && !game.isOpen(UI::HolyEquipTipsView));
    tap("btn_choose");
    tap("btn_switch");
    // The item keeps its id 1072 through the switch; its tid is what changes.
    EXPECT_EQ(bag.getBagItemVoById(ItemId{"1072"})->getTID(), 94351);

    // Selling starts with step 1 and star 1 ticked, and the last tick of a group cannot be
    // removed, hence the toast. The steps then go [1], [1,2], [2], [2,1], because a tick is added
    // at the end, and the stars go [1], [1,2].
    tap("btn_useAll");
    tap("cb_step1");
    EXPECT_TRUE(toasts("At least one"));
    tap("cb_step2");
    tap("cb_step1");
    tap("cb_step1");
    tap("cb_star2");
    tap("btn_ok");
    EXPECT_TRUE(game.shows("×9"));
    // The model goes on, and the sale does not. Its steps are in the order of choosing.
    EquipController::get().getModel().getHolyEquipChooseSellStar().push_back(3);
    tap("btn_ok");
    EXPECT_EQ(game.lastSent<CS_ONE_KEY_SELL>(), R"({"stars":[1,2],"steps":[2,1]})");
    EXPECT_EQ(bag.getBagItemListByType(ITEM_TYPE::EQUIP_UP).size(), 4u);
}

TEST_F(HolyEquip, WarFlagsAreSoldByQuality) {
    const BagModel& bag = BagController::get().getModel();
    const std::size_t count = bag.getBagItemListByType(ITEM_TYPE::Flag).size();
    equipment().openHolyEquipSellChooseView(true);
    game.settle();
    // No flag has this quality, so the choice is refused and its view has to stay open for another
    // try.
    tap("cb_quality1");
    tap("btn_ok");
    EXPECT_TRUE(toasts("no war flags"));
    EXPECT_TRUE(game.isOpen(UI::HolyEquipSellChooseView));
    tap("cb_quality4");
    tap("btn_ok");
    ASSERT_TRUE(game.isOpen(UI::HolyEquipSellView));
    // This button belongs to the preview. Confirming there also closes the choosing view beneath
    // it.
    tap("btn_ok");
    EXPECT_FALSE(game.isOpen(UI::HolyEquipSellChooseView));
    // Compared with the count from the start, so the test does not depend on how many flags the
    // sample player has.
    EXPECT_LT(bag.getBagItemListByType(ITEM_TYPE::Flag).size(), count);
}

TEST_F(HolyEquip, ASwitchLeadsToTheLastOfWhatIsMissing) {
    // Leaves the player with exactly the given amounts, tries the switch and names the source that
    // opens. Essence can only be taken away here: with 900 held and 180 wanted, 720 are taken. A
    // later call therefore has to ask for no more than the one before.
    const auto shortOf = [&](Amount diamonds, int essence) {
        setPlayer(game, AttributeDefine::KING_DIAMOND, diamonds);
        standin::takeCost(game.server().session(), {{128, standin::heldCount(game.server().session(), 128) - essence}});
        game.settle();
        tap("btn_switch");
        return takeSource();
    };
    equipment().openHolyEquipSwitchView({}, 0, ItemId{"1072"});
    game.settle();
    tap("wt_target");
    tap("btn_choose");
    // 180 essence is just enough, so the one missing diamond of 300 decides. In the next call both
    // are one short, and the essence, which is checked later, is named.
    EXPECT_EQ(shortOf(299, 180), "Diamonds");
    EXPECT_EQ(shortOf(299, 179), "Holy Essence");
}

TEST_F(HolyEquip, ARecastThatWasClosedStaysClosed) {
    equipment().CSGetGodRecastInfo(BAG_TYPE::HOlYEQUIP, ItemId{"3011"}, kZhaoYun);
    game.settle();
    tap("btn_wash");
    EXPECT_TRUE(game.isVisible("btn_save"));
    // Tapped without settling, so that the view is closed while the answer to the save is still on
    // its way. That answer must not open the view again; the explicit request further down must.
    game.tap("btn_save");
    Game().UI.closeUI(UI::HolyEquipWashView);
    game.settle();
    EXPECT_FALSE(game.isOpen(UI::HolyEquipWashView));
    equipment().CSGetGodRecastInfo(BAG_TYPE::HOlYEQUIP, ItemId{"3011"}, kZhaoYun);
    game.settle();
    EXPECT_TRUE(game.isOpen(UI::HolyEquipWashView));

    // A roll that is still under way is not replaced by another.
    game.server().ignore<CS_GOD_RECAST>();
    // The recast at the start of the test was sent too. Without emptying the list, the count below
    // would not be 1.
    game.clearSent();
    game.tap("btn_wash");
    game.tap("btn_wash");
    EXPECT_EQ(game.sent<CS_GOD_RECAST>().size(), 1);
}

TEST_F(HolyEquip, AnAttributeThatTheClientDoesNotKnowKeepsItsLineAndCanBeLocked) {
    game.server().ignore<CS_GOD_RECAST>();
    // The unknown attribute 999 is reported as an error, which has to be announced in advance for
    // this test.
    game.expectError("Attribute has no config:999");
    const ItemId id{"3011"};
    equipment().CSGetGodRecastInfo(BAG_TYPE::HOlYEQUIP, id, kZhaoYun);
    game.settle();
    const int tid = BagController::get().getModel().getItemVoById(BAG_TYPE::HOlYEQUIP, id)->getTID();
    // The piece keeps its own tid and gets 999 as its first attribute. The recast info that
    // follows has 999 as its second, so the unknown one is tried on both sides and in both places.
    const ServerItem piece{.id = id, .tid = tid, .num = 1, .god_attrs = {{999, 5}, {100, 180}}};
    game.push(SC_PACKAGE_UPDATE{.bagType = BAG_TYPE::HOlYEQUIP, .updated = {piece}});
    game.push(SC_GET_GOD_RECAST_INFO{BAG_TYPE::HOlYEQUIP, id, 1, {{101, 190}, {999, 6}}, kZhaoYun});
    game.settle();
    std::vector<int> lines;
    for (const char* line : {"sc_before1", "sc_before2", "sc_after1", "sc_after2"})
        lines.push_back(game.find<StateContainer>(line)->getState());
    // State 2 belongs to the unknown attribute. Before the recast the lines are 999 and 100,
    // giving 2 and 0; after it they are 101 and 999, giving 0 and 2.
    EXPECT_THAT(lines, ElementsAre(2, 0, 0, 2));
    tap("cb_lock1");
    tap("btn_wash");
    // The first line was locked, and its attribute goes out by its raw id although the client has
    // no config for it.
    EXPECT_THAT(game.sent<CS_GOD_RECAST>().at(0).keptAttrs, ElementsAre(999));
}

TEST_F(HolyEquip, ASavedRecastIsReadAgainAndRedrawsItsWearer) {
    events.hear(Event::HERO_INFO_UPDATE);
    game.push(SC_SAVE_GOD_RECAST_INFO{BAG_TYPE::HOlYEQUIP, ItemId{"3011"}, HeroId{"101"}, 1});
    EXPECT_THAT(events.take(), ElementsAre("HERO_INFO_UPDATE"));
    // A saved recast makes the client ask for the recast info of the same piece again.
    EXPECT_EQ(game.sent<CS_GET_GOD_RECAST_INFO>().at(0).itemId.value, "3011");
    // A piece in the bag has no wearer, which the server writes as hero 0, so no hero is to be
    // redrawn. The earlier event is gone because take() empties the record.
    game.push(SC_SAVE_GOD_RECAST_INFO{BAG_TYPE::BAG, ItemId{"1072"}, HeroId{"0"}, 1});
    EXPECT_THAT(events.take(), IsEmpty());
}

TEST_F(HolyEquip, ARecastLeadsToTheFirstThatIsShort) {
    // Coins, then the material, then the diamonds for the locks.
    const Amount dust = standin::heldCount(game.server().session(), 10441);
    equipment().CSGetGodRecastInfo(BAG_TYPE::HOlYEQUIP, ItemId{"3011"}, kZhaoYun);
    game.settle();
    tap("cb_lock1");
    tap("cb_lock2");
    // Two locks cost 50 diamonds, so the 49 set next are one too few.
    EXPECT_TRUE(game.shows("Locks: 50"));
    setPlayer(game, AttributeDefine::KING_DIAMOND, 49);
    const auto shortOf = [&] {
        tap("btn_wash");
        return takeSource();
    };
    EXPECT_EQ(shortOf(), "Diamonds");
    // Each shortage is added to those before it. The dust is named although diamonds are still
    // missing, and then the coins although both are, which proves the order of the checks.
    standin::takeCost(game.server().session(), {{10441, dust}});
    game.settle();
    EXPECT_EQ(shortOf(), "Treasure Dust");
    setPlayer(game, AttributeDefine::KING_COIN, 59'999);
    EXPECT_EQ(shortOf(), "Coins");
    EXPECT_TRUE(game.sent<CS_GOD_RECAST>().empty());
}

TEST_F(HolyEquip, TheTipsOfferWhatFitsThePlace) {
    // The fourth row is used again after the loop as cases[3], so a new row belongs behind it.
    const struct {
        const char* what;
        HolyEquipTipsArgs args;
        // Texts of the visible buttons in the order of their numbers; empty where the tip may only
        // be looked at.
        std::vector<std::string> buttons;
    } cases[] = {
        {"worn",
         {.id = ItemId{"3011"}, .source = HolyEquipSource::Worn, .heroVo = hero(kZhaoYun)},
         {"Remove", "Recast", "Change", "Combine", "Switch"}},
        {"purple", {.id = ItemId{"1073"}, .source = HolyEquipSource::Bag}, {"Sell", "Recast", "Equip", "Combine"}},
        {"of step 1",
         {.id = ItemId{"1076"}, .source = HolyEquipSource::Bag},
         {"Sell", "No Recast", "Equip", "Combine"}},
        {"in a loadout",
         {.id = ItemId{"3011"}, .source = HolyEquipSource::Plan},
         {"Remove", "Recast", "Change", "Combine"}},
        {"to look at", {.id = ItemId{"3011"}, .source = HolyEquipSource::Information}, {}},
        {"lent",
         {.id = ItemId{"3011"}, .source = HolyEquipSource::Worn, .heroVo = hero(kZhaoYun), .isSwornPreview = true},
         {}},
    };
    for (const auto& each : cases) {
        equipment().openHolyEquipTips(each.args);
        game.settle();
        std::vector<std::string> buttons;
        // Hidden buttons are skipped, so a row lists what is offered and leaves no gaps for the
        // rest.
        for (int button = 1; button <= 5; ++button)
            if (const std::string name = fmt::format("btn_action{}", button); game.isVisible(name))
                buttons.push_back(game.text(name));
        EXPECT_EQ(buttons, each.buttons) << each.what;
    }
    // A loadout names the piece where it is.
    equipment().openHolyEquipTips(cases[3].args);
    game.settle();
    game.tapText("Recast");
    // The arguments named no hero, yet the request carries hero 101, who wears piece 3011, and the
    // bag type that goes with it.
    EXPECT_EQ(game.lastSent<CS_GET_GOD_RECAST_INFO>(), R"({"bagType":3,"itemId":"3011","heroId":"101"})");
}

TEST_F(HolyEquip, ALowerSuitCountsThePiecesOfAHigherOne) {
    // Two pieces of the second star and one of the third.
    const std::map<int, int> pieces{{1, 94201}, {2, 94202}, {3, 94303}};
    for (const auto& [slot, tid] : pieces) {
        // The server gives the new stack its id, which is needed to put it on. Settling lets the
        // client learn of the piece before it is worn.
        const ItemId id = standin::putStack(game.server().session(), {.tid = tid, .num = 1});
        game.settle();
        equipment().CSSetGodEquip(HeroId{"103"}, slot, id);
        game.settle();
    }
    const Ref<HeroVo> wearer = hero(HeroId{"103"});
    equipment().openHolyEquipTips({.id = wearer->getHolyEquipId(3), .source = HolyEquipSource::Worn, .heroVo = wearer});
    game.settle();
    // All three pieces are of star 2 or higher, so the piece of star 3 counts with the two of star
    // 2: 3 of 4. The condition for 2 pieces is met, while the one for 4 from star 3 on has a
    // single piece.
    EXPECT_EQ(game.text("lab_title"), "Heavenly Regalia (3/4)");
    EXPECT_THAT(textsOf(game, "lab_condition"),
                ElementsAre("With 2 pieces from star 2 on", "With 4 pieces from star 3 on"));
}

TEST_F(HolyEquip, TheTotalTurnsARateIntoWhatItComesTo) {
    // A sash with 4% of HP, and nothing else that gives any.
    equipment().CSSetGodEquip(HeroId{"103"}, 3, ItemId{"1404"});
    game.settle();
    Game().UI.openUI(UI::HolyEquipAllAttrTipsView, HeroId{"103"});
    game.settle();
    const std::vector<std::string> names = textsOf(game, "lab_name"), values = textsOf(game, "lab_value");
    const auto hp = std::ranges::find(names, "HP") - names.begin();
    // Without an HP line the index would equal the size, and reading the values at it would throw.
    ASSERT_LT(hp, std::ssize(names));
    // A rate left as "4%" would be read as 4, far below the limit, so this tells an amount from a
    // rate.
    EXPECT_GT(std::stoi(values.at(hp)), 1000);
    EXPECT_THAT(values.at(hp), testing::Not(testing::HasSubstr("%")));
    EXPECT_FALSE(game.isVisible("item_skill"));
}

// A plain test without the fixture, because each round needs a game of its own with another
// player. The new player gets 2 tabs and the veteran 3, and the second tab exists for both.
TEST(HolyEquipLibrary, ReachesOneStarBeyondThePlayersBest) {
    for (const auto& [boot, tabs] : {std::pair{Boot::NewPlayer, 2}, {Boot::Veteran, 3}}) {
        TestGame game({.boot = boot});
        equipment().openHolyEquipLibraryView();
        game.settle();
        EXPECT_EQ(game.find<List>("pgv_tabs")->getItemCount(), tabs);
        game.tap("sc_tab2");
        EXPECT_TRUE(game.shows("Saint's Pendant"));
    }
}
