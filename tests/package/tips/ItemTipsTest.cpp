/*
 * Covers the tips that open for items, fragments, deputies, skill skins and award previews, first
 * as scenes to look at and then as tests. The helpers put stacks into the bag by the server's own
 * packet and open tips the way a tap in the bag does. The tests compare button rows, prices and
 * counts on screen with the tables and with the messages sent. Bag, hero and tips controllers are
 * shared objects, so a TestGame has to exist before they are used.
 */
#include <gmock/gmock.h>

#include "core/mvc/ViewKit.h"
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/hero/HeroCalculate.h"
#include "package/hero/HeroController.h"
#include "package/hero/bag/HeroBagScreens.h"
#include "package/hero/companion/HeroCompanionTables.h"
#include "package/hero/model/HeroModel.h"
#include "package/props/PropsController.h"
#include "package/tips/TipsController.h"
#include "package/tips/TipsScreens.h"
#include "support/Scenario.h"
#include "support/Steps.h"

namespace {

constexpr int kRations = 11005, kInvitation = 11011, kSpearmanChip = 24500, kSkillSkin = 62001, kHanDang = 93003;

TipsController& tips() {
    return TipsController::get();
}

// Looks the stack up by its table id, so it serves items the bag already holds.
Ref<ItemVo> stackOf(int tid) {
    return BagController::get().getModel().getBagItemVoByTID(tid);
}

/// Puts a new stack in the bag and opens its tip.
void tapNewStack(TestGame& game, int tid, Amount count) {
    // The id joins a 9, the table id and the count: 24500 and 50 give "92450050". Two stacks of
    // one item therefore need different counts within a test, or they would share an id.
    const ItemId id{fmt::format("9{}{}", tid, count)};
    game.push(SC_PACKAGE_UPDATE{.added = {{.id = id, .tid = tid, .num = count}}});
    BagController::get().clickedBagItem(BagController::get().getModel().getBagItemVoById(id));
}

// Lists the visible buttons as caption and horizontal centre, such as "Use@170 Source@550", so one
// comparison covers which buttons appear, their order and how they are spread.
std::string buttonsOf(const TestGame& game) {
    std::vector<std::string> buttons;
    for (const auto slot : {"wt_btn1", "wt_btn2", "wt_btn3"})
        if (game.isVisible(slot))
            buttons.push_back(fmt::format("{}@{}", game.text(slot), game.find(slot)->getScreenRect().center().x));
    return join(buttons, " ");
}

}  // namespace

SCENARIO(TipsItemView) {
    BagController::get().clickedBagItem(stackOf(11006));
}

SCENARIO(TipsItemView, .variant = "expiring") {
    BagController::get().clickedBagItem(stackOf(kInvitation));
}

SCENARIO(TipsSellItemView) {
    Game().UI.openUI(UI::TipsSellItemView, {stackOf(kRations)});
}

SCENARIO(TipsFragmentView) {
    BagController::get().clickedBagItem(stackOf(24900));
}

SCENARIO(TipsFragmentView, .variant = "batch") {
    tapNewStack(game, kSpearmanChip, 50);
    game.tap("btn_compound");
}

SCENARIO(TipsViceFragmentView) {
    tapNewStack(game, 93101, 12);
}

SCENARIO(TipsViceView) {
    // The item is built from its table row instead of taken from the bag, and its level is set
    // before the view reads it.
    const auto vice = PropsController::createBaseItemVo({kHanDang, 1});
    vice->setViceLv(3);
    tips().openViceView(vice, true);
}

SCENARIO(TipHeroCompondView) {
    tips().openHeroCompondView(10501);
}

SCENARIO(TipsSkillFashionView) {
    tips().openItemTips(kSkillSkin, {.isShowBtn = true});
    game.settle();
}

SCENARIO(TipsSkillFahionItemView) {
    Game().UI.openUI(UI::TipsSkillFahionItemView, {kSkillSkin, {.isShowBtn = true}});
}

SCENARIO(AwardPreview) {
    tips().openAwardPreview({{3, 200}, {1, 150'000}, {11101, 1}}, "Clear 20 stages to claim");
}

SCENARIO(DragonBlesssPreview) {
    Game().UI.openUI(UI::DragonBlesssPreview, {{1001, 1}, {1002, 1}, {1003, 1}, {3, 500}, {11002, 2}, {10001, 300}});
}

TEST(ItemTips, ButtonsFollowTheRowAndTheOpener) {
    TestGame game;
    // The rows are given here so that the expected buttons do not depend on the game's real item
    // data. The first can be used, sold and has a source; the second has a sub_type that turns
    // "Use" into "Go".
    game.setTable("item_data", R"({"1": {"type": 2, "is_direct_use": 1, "can_sell": 1, "source": [71]},
                                   "2": {"type": 2, "sub_type": 9, "is_direct_use": 1}})");
    // Without isShowBtn only the source is offered. Outside the bag the item cannot be sold, which
    // leaves two buttons at the sides; a single button sits in the middle at 360.
    const std::tuple<int, ItemTipsOptions, std::string> cases[] = {
        {1, {}, "Source@360"},
        {1, {.isShowBtn = true, .isInBag = false}, "Use@170 Source@550"},
        {1, {.isShowBtn = true}, "Use@170 Source@360 Sell@550"},
        {2, {.isShowBtn = true}, "Go@360"},
        {2, {}, ""}};
    for (const auto& [tid, options, buttons] : cases) {
        tips().openItemTips(tid, options);
        EXPECT_EQ(buttonsOf(game), buttons);
    }
}

TEST(ItemTips, ADeputyIsUsedAmongTheHeroes) {
    TestGame game;
    tapNewStack(game, kHanDang, 1);
    tapAndSettle(game, "btn_use");
    EXPECT_TRUE(game.isOpen(UI::HeroBagView));
    EXPECT_FALSE(game.isOpen(UI::TipsViceView));
}

TEST(ItemTips, TheCountdownStopsAtZeroAndWithTheNextItem) {
    TestGame game;
    BagController::get().clickedBagItem(stackOf(kInvitation));
    // The jump goes past the end of the item's time, where the countdown has to stay at zero and
    // not turn negative.
    game.jump(3 * 86400);
    game.advance(1);
    EXPECT_EQ(game.text("lab_time"), "Time left: 00m 00s");
    // The next item has no time limit. The two seconds that follow would let a countdown still
    // running from the first item write its text again.
    tips().openItemTips(kRations);
    game.advance(2);
    EXPECT_FALSE(game.shows("Time left"));
}

TEST(ItemTips, SellingPricesTheTypedCount) {
    TestGame game;
    BagController::get().clickedBagItem(stackOf(kRations));
    game.tapText("Sell");
    game.type("edit_count", "12");
    // Twelve rations bring 2400, or 200 apiece. Only the end is compared, since the label may hold
    // other text before the price.
    EXPECT_THAT(game.text("rlab_price"), testing::EndsWith("2400"));
    game.tap("btn_compoundBatch");
    // Twelve of 58 are sold, which leaves 46.
    EXPECT_EQ(stackOf(kRations)->getNum(), 46);

    // Equipment is sold through a message of its own, not the one for stacks.
    Game().UI.openUI(UI::TipsSellItemView, {stackOf(40101)});
    game.advance(0.5);
    game.tap("btn_compoundBatch");
    EXPECT_EQ(game.sent<CS_EQUIP_SELL>().size(), 1u);
}

TEST(FragmentTips, CombiningIsLimitedByChipsAndByRoom) {
    TestGame game;
    HeroModel& roster = HeroController::get().getModel();
    // Opens the tip of a fresh stack and presses combine, with exactly the given number of free
    // places. The cap is set from the present hero count, so room holds however many heroes there
    // are. Old dialogs and messages are cleared first, so the checks see this round only.
    const auto combine = [&](Amount chips, int room) {
        Game().UI.closeAllDialogOpenUI();
        game.clearSent();
        roster.setHeroCap(roster.getHeroCount() + room);
        tapNewStack(game, kSpearmanChip, chips);
        game.advance(0.5);
        game.tap("btn_compound");
    };
    // A hero takes ten chips: nine are refused, and ten make one.
    combine(9, 5);
    EXPECT_TRUE(game.shows("Not enough shards."));
    combine(10, 5);
    EXPECT_EQ(game.lastSent<CS_CHIP_COMPOUND>(), R"({"tid":24500,"count":1})");

    // Fifty chips would make five heroes, but two free places hold the count at two. The plus
    // button explains the limit and changes nothing.
    combine(50, 2);
    game.tap("btn_add");
    EXPECT_TRUE(game.shows("no room for more heroes"));
    game.tap("btn_compoundBatch");
    EXPECT_EQ(game.lastSent<CS_CHIP_COMPOUND>(), R"({"tid":24500,"count":2})");

    combine(60, 0);
    game.tap("btn_compoundBatch");
    EXPECT_TRUE(game.shows("Your roster is full"));
    // An empty text means that no such message was sent since the last clearSent.
    EXPECT_EQ(game.lastSent<CS_CHIP_COMPOUND>(), "");

    // The message about the full roster has to go before the next tip can be worked.
    Game().UI.closeUI(UI::TipsMessageView);
    // Deputies take no place among the heroes: the roster is still full, yet 35 chips make three
    // and leave five over.
    tapNewStack(game, 93101, 35);
    game.advance(0.5);
    game.tap("btn_compound");
    game.tap("btn_compoundBatch");
    EXPECT_EQ(game.lastSent<CS_VICE_COMPOUND>(), R"({"tid":93101,"count":3})");
}

TEST(PreviewTips, ShowTheNumbersOfTheirRows) {
    TestGame game;
    tips().openHeroCompondView(10501, 6);
    // The preview shows the hero at the highest step and level its stars allow, so the expected
    // numbers are worked out with the same functions.
    const int step = HeroCalculate::calMaxStepByStar(6), level = HeroCalculate::calMaxLevelByStarAndStep(6);
    EXPECT_EQ(game.find<List>("pgv_advList")->getItemCount(), step);
    EXPECT_EQ(game.text("wt_attr3.lab_value"),
              HeroCalculate::getAttrStr(ATTR::HP, HeroCalculate::calBaseAttr(ATTR::HP, 10501, 6, step, level)));
    EXPECT_GT(parseInt(game.text("blab_power")), 1000);
    Game().UI.closeAllDialogOpenUI();

    tips().openViceView(PropsController::createBaseItemVo({kHanDang, 1}));
    // A freshly made deputy is at level 1, so its values come from that row of the table, one
    // label for each.
    const AttrValues& attrs = ConfigManager::getViceHeroCfg(kHanDang)->level_up.at(1).attr;
    EXPECT_EQ(game.findAll("lab_value").size(), attrs.size());
    EXPECT_EQ(game.text("wt_attr1.lab_value"), toText(attrs[0].value));
    EXPECT_FALSE(game.isVisible("btn_sell"));

    // A claimed award leaves its button in place but disabled. Without a state, as in the call
    // below, the button can be pressed.
    tips().openAwardPreview({{3, 200}}, "", ITEM_AWARD_STATE::Got);
    EXPECT_EQ(game.text("lv_awardList.lab_itemCount"), "200");
    EXPECT_FALSE(game.find("btn_award")->isEnabled());
    tips().openAwardPreview({{3, 200}});
    EXPECT_TRUE(game.find("btn_award")->isEnabled());
}

TEST(PreviewTips, ASkillPreviewPlaysOnceForEachChoice) {
    TestGame game;
    tips().openItemTips(kSkillSkin);
    EXPECT_EQ(game.findAll("rlab_effect").size(), 3u);
    // The preview starts by itself, and the play button stays hidden until it has run to its end.
    game.frames(3);
    EXPECT_FALSE(game.isVisible("btn_play"));
    EXPECT_TRUE(game.advanceUntil([&] { return game.isVisible("btn_play"); }, 5));
    game.tap("btn_up");
    EXPECT_FALSE(game.isVisible("btn_play"));
    // Choosing another level starts a new run. The single child shows that the earlier effect was
    // taken away and not left playing underneath.
    EXPECT_EQ(game.find("wt_eff")->getChildren().size(), 1u);
}
