/*
 * Opens the flag screens in their various states, then plays them by taps and checks both the
 * screen and the flag behind it. A flag is looked up in the bag by bagFlag and on a hero by
 * flagOf. Tests that need exact contents refill the bag with fillBag, and some swap the flag table
 * first. A recast runs in two halves: the roll is kept apart until it is saved, and then becomes
 * the flag's random attributes.
 */
#include "package/bag/BagController.h"
#include "package/bag/BagProtocol.h"
#include "package/bag/model/BagModel.h"
#include "package/hero/HeroFixture.h"
#include "package/hero/companion/HeroCompanionController.h"
#include "package/hero/companion/HeroCompanionEvents.h"
#include "package/hero/companion/HeroCompanionProtocol.h"
#include "package/hero/companion/HeroCompanionScreens.h"
#include "package/hero/companion/model/vo/FlagVo.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/nationalwar/NationalWarProtocol.h"
#include "package/props/PropsController.h"
#include "platform/qx/ProgressBar.h"
#include "standin/Server.h"
#include "support/Scenario.h"
#include "support/Steps.h"

using testing::ElementsAre;
using testing::StartsWith;

namespace {

const HeroId kZhaoYun{"101"}, kGuanYu{"102"};
/// In the bag: a red flag one level below its second slot, a green one, and a purple one.
const ItemId kDragonBanner{"1111"}, kMilitiaBanner{"1301"}, kPhoenixBanner{"1112"};

HeroCompanionController& companions() {
    return HeroCompanionController::get();
}

Ref<ItemVo> bagFlag(const ItemId& id) {
    return BagController::get().getModel().getBagItemVoById(id);
}

/// In place of all that the bag holds.
void fillBag(TestGame& game, const ServerItems& items) {
    // Cleared by hand, so the outcome does not depend on whether the packet replaces the items or
    // adds to them.
    BagController::get().getModel().clearData();
    game.push(SC_PACKAGE_DATA{.items = items});
}

class Flags : public HeroFixture {
protected:
    // The hero has to be in the roster, while a hero without a flag gives an empty reference.
    Ref<FlagVo> flagOf(const HeroId& id) const { return roster.getHeroById(id)->getFlagVo(); }
};

}  // namespace

SCENARIO(FlagListView) {
    companions().openFlagListView(kGuanYu);
}

SCENARIO(FlagListView, .variant = "none") {
    fillBag(game, {});
    companions().openFlagListView(kGuanYu);
}

SCENARIO(FlagAtlasView) {
    companions().openFlagAtlasView();
}

SCENARIO(FlagAttrTipsView) {
    Game().UI.openUI(UI::FlagAttrTipsView, {.attr_list = {{139, 1000}}, .isTotal = true});
}

SCENARIO(FlagTipsView, .variant = "bag") {
    HeroController::get().openFlagTipsView(bagFlag(kDragonBanner), true);
}

SCENARIO(FlagTipsView, .variant = "worn") {
    HeroController::get().openFlagTipsView(HeroController::get().getModel().getHeroById(kZhaoYun)->getFlagItemVo(),
                                           true);
}

SCENARIO(FlagTipsView, .variant = "template") {
    // A bare table number stands for a flag without an item behind it, so the tips have no action
    // to offer.
    HeroController::get().openFlagTipsView(907010);
}

SCENARIO(FlagTipsView, .variant = "green") {
    HeroController::get().openFlagTipsView(bagFlag(kMilitiaBanner), true);
}

SCENARIO(FlagUpView) {
    companions().openFlagUpView(bagFlag(kDragonBanner));
}

SCENARIO(FlagUpView, .variant = "green") {
    companions().openFlagUpView(bagFlag(kMilitiaBanner));
}

SCENARIO(FlagUpView, .variant = "top") {
    companions().openFlagUpView(bagFlag(ItemId{"1114"}));
}

SCENARIO(FlagWashView) {
    companions().openFlagWashView(bagFlag(kDragonBanner));
}

SCENARIO(FlagWashView, .variant = "rolled") {
    companions().openFlagWashView(bagFlag(kPhoenixBanner));
    // The screen has to be up before its button can be tapped. The tap then leaves a roll waiting
    // to be saved.
    game.settle();
    game.tap("btn_wash");
}

TEST_F(Flags, AFlagIsPutOnGainsASlotAndIsRecast) {
    tapAndSettle(game, "btn_hero");
    tapAndSettle(game, "wt_cell", 1);
    tapAndSettle(game, "sc_flag");
    tapAndSettle(game, "sc_tab2");
    // The red one comes first.
    tapAndSettle(game, "btn_putin");
    EXPECT_EQ(flagOf(kGuanYu)->getLv(), 9);

    tapAndSettle(game, "sc_flag");
    // This tap goes from the tips to the growth screen and does not raise the flag. The next one
    // does, from 9 to 10, where the second slot opens.
    tapAndSettle(game, "btn_levup");
    EXPECT_EQ(game.find("wt_header.img_frame")->getPicture(), ITEM_COLOR_IMG_NAME[ITEM_COLOR_TYPE::RED]);
    EXPECT_TRUE(game.shows("Slot 2 opens at level 10."));
    tapAndSettle(game, "btn_levup");
    EXPECT_EQ(flagOf(kGuanYu)->getLv(), 10);
    EXPECT_FALSE(game.shows("Slot 2 opens"));
    tapAndSettle(game, "btn_cancel");

    tapAndSettle(game, "sc_flag");
    game.tap("btn_wash");
    game.settle();
    // Nothing is rolled yet on arrival, so there is nothing to save. The button comes with a roll
    // and goes once it is saved.
    EXPECT_FALSE(game.isVisible("btn_save"));
    tapAndSettle(game, "btn_wash");
    // A copy taken before the save, to compare with what the flag holds afterwards.
    const std::vector<FlagAttr> rolled = flagOf(kGuanYu)->getWashAttrList();
    ASSERT_EQ(rolled.size(), 2);
    tapAndSettle(game, "btn_save");
    EXPECT_EQ(flagOf(kGuanYu)->getRandAttrList(), rolled);
    EXPECT_FALSE(game.isVisible("btn_save"));

    // A roll that is still under way is not replaced by another.
    game.server().ignore<CS_FLAG_RECAST>();
    // Without this the recast sent further up would be counted too.
    game.clearSent();
    game.tap("btn_wash");
    game.tap("btn_wash");
    EXPECT_EQ(game.sent<CS_FLAG_RECAST>().size(), 1);
}

TEST_F(Flags, TheTipsOfferWhatSuitsTheFlag) {
    const auto shown = [this] {
        std::vector<std::string> names;
        // The names are tried in this order, so the expected lists follow it and not the places on
        // the screen.
        for (const auto name : {"btn_levup", "btn_wash", "btn_change", "btn_putdown", "btn_sell", "btn_puton"})
            if (game.isVisible(name)) names.emplace_back(name);
        return names;
    };
    heroes.openFlagTipsView(bagFlag(kMilitiaBanner), true);
    game.settle();
    EXPECT_THAT(shown(), ElementsAre("btn_levup", "btn_wash", "btn_sell", "btn_puton"));
    EXPECT_FALSE(game.isVisible("btn_preView"));
    // The button is offered even to a flag with nothing to recast. The tap explains itself and
    // leaves the tips open.
    game.tap("btn_wash");
    EXPECT_TRUE(toasts("no random attributes to recast"));
    EXPECT_TRUE(game.isOpen(UI::FlagTipsView));

    heroes.openFlagTipsView(roster.getHeroById(kZhaoYun)->getFlagItemVo(), true);
    game.settle();
    // On a hero, changing and putting down take the place of selling and putting on.
    EXPECT_THAT(shown(), ElementsAre("btn_levup", "btn_wash", "btn_change", "btn_putdown"));
    tapAndSettle(game, "btn_putdown");
    EXPECT_FALSE(flagOf(kZhaoYun));

    heroes.openFlagTipsView(907010);
    game.settle();
    EXPECT_THAT(shown(), ElementsAre());
    EXPECT_TRUE(game.shows("???"));
    EXPECT_TRUE(game.shows("Slot 4 opens at level 30."));
    // The top level sums its 40 rows, and four of the best rolls: 40 * 50 + 2 * 780 + 4 * 75.
    tapAndSettle(game, "btn_topPreview");
    EXPECT_THAT(textsOf(game, "lab_value"), ElementsAre("3860", "3460"));
}

TEST_F(Flags, TheListStartsWithASeasonForWhichThereIsAFlag) {
    game.setTable("war_flag_config", R"({"92001": {"season": 2}, "92002": {"season": 1}, "92003": {}, "92004": {}})");
    const auto startWith = [this](const ServerItems& flags) {
        fillBag(game, flags);
        companions().openFlagListView(kGuanYu);
        game.settle();
        // The rows tell which tab is open. With both flags in the bag, one row means a tab that
        // leaves one out, and two rows mean the tab that holds both.
        return game.findAll("btn_putin").size();
    };
    const ServerItem ofSeason2{.id = ItemId{"1"}, .tid = 92001, .num = 1},
        ofAll{.id = ItemId{"2"}, .tid = 92003, .num = 1};
    EXPECT_EQ(startWith({}), 0);
    EXPECT_EQ(startWith({ofSeason2}), 1);
    // That of the war comes first, while there is one.
    EXPECT_EQ(startWith({ofSeason2, ofAll}), 1);
    // With season 0 there is no war to put first, and the list opens with both flags.
    game.push(SC_NATIONAL_WAR_STAGE{.season = 0});
    EXPECT_EQ(startWith({ofSeason2, ofAll}), 2);
    tapAndSettle(game, "sc_tab1");
    EXPECT_EQ(game.findAll("btn_putin").size(), 1);
}

TEST_F(Flags, TheBetterThenTheHigherFlagsComeFirst) {
    fillBag(game, {{.id = ItemId{"1"}, .tid = 92001, .num = 1, .flag_lv = 6},
                   {.id = ItemId{"2"}, .tid = 92002, .num = 1, .flag_lv = 1},
                   {.id = ItemId{"3"}, .tid = 92002, .num = 1, .flag_lv = 4}});
    companions().openFlagListView(kGuanYu);
    game.settle();
    // The level decides between flags of the same number: the two of 92002 come as +4 and +1, and
    // the +6 of 92001 stays last.
    EXPECT_THAT(textsOf(game, "lab_lv"), ElementsAre("+4", "+1", "+6"));
}

TEST_F(Flags, TheBarTellsHowGoodARollIs) {
    game.setTable("war_flag_config", R"({"92004": {"base_attr": [{"lv": 1}], "wash_cost": [[13002, 1], [1, 5]],
        "rand_attr": [{"type": 100, "min_value": 100, "max_value": 200}]}})");
    struct Roll {
        Amount value;
        double ratio;
        bool isMost;
    };
    // The bar shows where the value lies between 100 and 200, so 130 gives 30 / 100 = 0.3. At the
    // minimum it keeps 0.05 where the division gives 0, and 250 is held at 1.
    for (const auto& [value, ratio, isMost] :
         {Roll{100, 0.05, false}, Roll{130, 0.3, false}, Roll{200, 1, true}, Roll{250, 1, true}}) {
        fillBag(game, {{.id = ItemId{"1"}, .tid = 92004, .num = 1, .flag_lv = 1, .flag_attrs = {{100, value, 1}}}});
        companions().openFlagWashView(bagFlag(ItemId{"1"}));
        game.settle();
        EXPECT_DOUBLE_EQ(game.find<ProgressBar>("sc_before1.pb_quality")->getRatio(), ratio) << value;
        EXPECT_EQ(game.isVisible("sc_before1.lab_max"), isMost) << value;
    }
    EXPECT_TRUE(game.isVisible("sc_before2.lab_closed"));

    // Both are short: the coins are sought.
    setPlayer(game, AttributeDefine::KING_COIN, 0);
    tapAndSettle(game, "btn_wash");
    EXPECT_TRUE(game.isOpen(UI::ProItemSourceView));
    EXPECT_TRUE(game.shows("Coin"));
}

TEST_F(Flags, AnEffectIsCutToTwoDecimals) {
    Game().UI.openUI(UI::FlagAttrTipsView, {.attr_list = {{139, 1000}}});
    game.settle();
    EXPECT_THAT(textsOf(game, "lab_effect"), ElementsAre("22.38%", "0%"));
}
