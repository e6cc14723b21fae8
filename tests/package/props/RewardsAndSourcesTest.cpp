/*
 * Opens the reward display and the screen that lists an item's sources, and checks both through
 * what is visible, tapped and sent. The scenarios show typical contents, while the tests go
 * through the props controller in a running game. The source passed with the rewards decides how
 * the display behaves, such as waiting for an animation or offering another draw. Most steps
 * settle the game first, because cells and buttons may still be moving.
 */
#include "core/mvc/ViewKit.h"
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/global/KingData.h"
#include "package/hero/stone/HeroStoneProtocol.h"
#include "package/link/LinkController.h"
#include "package/link/LinkDefine.h"
#include "package/login/LoginController.h"
#include "package/props/ItemSources.h"
#include "package/props/PropsController.h"
#include "package/props/PropsEvents.h"
#include "package/tips/TipsController.h"
#include "package/tips/TipsScreens.h"
#include "support/Scenario.h"

namespace {

constexpr int kTenPrayers = ITEM_CLIENT_SOURCE_TYPE::FUSHI_LOTTERY_TEM_TIMES;

PropsController& props() {
    return PropsController::get();
}

}  // namespace

SCENARIO(GetItemView) {
    props().openGetItemView(0, ItemCounts{{1, 250'000}, {3, 100}, {11101, 2}, {24900, 10}},
                            {.heroList = {{10501, 5, 1}}});
}

SCENARIO(GetItemView, .variant = "draw") {
    props().openGetItemView(ITEM_SOURCE_TYPE::SOURCE_LUCK_TREASURE_ONE, ItemCounts{{11004, 3}},
                            {.titleDes = "Luck +10"});
}

SCENARIO(ProItemSourceView) {
    props().openProItemSourceView({.tid = 11001});
}

TEST(RewardDisplay, ADrawWaitsForItsAnimationAndCanBeRepeated) {
    TestGame game;
    // The parentheses build ten equal entries. The cells stay hidden at first and must appear
    // within three seconds.
    props().openGetItemView(kTenPrayers, ItemCounts(10, {90101, 1}));
    EXPECT_FALSE(game.isVisible("img5"));
    EXPECT_TRUE(game.advanceUntil([&] { return game.isVisible("img5"); }, 3));
    // This tap near the top edge must not close the display, since the button for another draw is
    // used right after it.
    game.tapAt({360, 60});
    game.tapText("Draw ×10 Again");
    EXPECT_EQ(game.sent<CS_MAGIC_STONE_PRAY>().size(), 1u);

    props().openGetItemView(kTenPrayers, ItemCounts{{90101, 1}});
    game.settle();
    // With a single reward the cell stands in the middle of the screen, at x 360 within one unit,
    // and not where the row of ten had it.
    EXPECT_NEAR(game.find("img5")->getScreenRect().center().x, 360, 1);
}

TEST(RewardDisplay, ATapOnACellOpensItsTipAndLeavesTheDisplayOpen) {
    TestGame game;
    // With this source, the tap on the cell opens the hero's own tip instead of the plain item
    // tip.
    props().openGetItemView(ITEM_SOURCE_TYPE::SOURCE_CHIP_COMPOUND, ItemCounts{{10501, 1}});
    game.settle();
    game.tap("img5");
    EXPECT_TRUE(game.isOpen(UI::TipHeroCompondView));

    props().openGetItemView(0, ItemCounts{{11001, 1}});
    game.tap("img5.contentItem");
    EXPECT_TRUE(game.isOpen(UI::TipsItemView));
    // The tip opens above the display, and the same tap must not count as the one that closes it.
    EXPECT_TRUE(game.isOpen(UI::GetItemView));
}

TEST(RewardDisplay, OnlyAFullRecordShowsItsOwnValues) {
    TestGame game;
    constexpr int kStone = 90101;
    // What makes the record full is rune_info, not the id: this one has no id and shows +3, while
    // the next has an id but no rune_info and hides the level.
    props().openGetItemView(0, ServerItems{{.tid = kStone, .num = 1, .rune_info = RuneInfo{}, .fushi_lv = 3}});
    game.settle();
    EXPECT_EQ(game.text("lab_itemFlagLv"), "+3");

    props().openGetItemView(0, ServerItems{{.id = ItemId{"7"}, .tid = kStone, .num = 1, .fushi_lv = 3}});
    EXPECT_FALSE(game.isVisible("lab_itemFlagLv"));
}

TEST(ItemSources, CountsWhatThePlayerHolds) {
    TestGame game;
    // The diamonds are read from the player's data and not from the bag. An item that is not held
    // still shows "Owned: 0", whereas 90101 below shows no count at all.
    for (const auto& [tid, held] : {std::pair<int, Amount>{11001, 7}, {3, KingData::get().getDiamond()}, {91101, 0}}) {
        props().openProItemSourceView({.tid = tid});
        EXPECT_EQ(game.text("lab_num"), fmt::format("Owned: {}", held));
    }
    props().openProItemSourceView({.tid = 90101});
    EXPECT_FALSE(game.isVisible("lab_num"));
}

TEST(ItemSources, ALinkLeadsAwayUnlessItsActivityIsClosed) {
    TestGame game;
    game.advance(2);  // the main screen reads the real items for its red dots
    // The new table holds only the pouch with two sources, one to an activity and one to the bag.
    // The doubled braces are literal ones for fmt.
    game.setTable("item_data", fmt::format(R"({{"11001": {{"name": "Pouch", "type": 2, "source": [{}, {}]}}}})",
                                           int{LinkId::WiseCounselViewBuyGoods}, int{LinkId::Bag}));
    TipsController::get().openItemTips(11001);
    game.tapText("Source");
    game.settle();
    // The first link belongs to a closed activity: it gives a message and leaves the list open, so
    // the second button can still be tapped. That one closes the list and opens the bag.
    game.tap(game.findAll("btn_go").at(0));
    EXPECT_TRUE(game.shows("Open the Wise Counsel event"));
    game.tap(game.findAll("btn_go").at(1));
    EXPECT_FALSE(game.isOpen(UI::ProItemSourceView));
    EXPECT_TRUE(game.isOpen(UI::BagView));
}
