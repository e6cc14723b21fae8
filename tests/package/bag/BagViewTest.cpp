/*
 * Checks the bag's screen: which tab it opens on, how its cells fill, and when its buttons, counts
 * and red dots show. The tests open the page through openBag(), change the bag by taps or by
 * pushed messages, and read the widgets back by name. A tab widget is named by its place in the
 * strip, such as sc_tab3 for the chips. Pushed changes reach an open page by the next frame, which
 * is why some tests run one frame before they look.
 */
#include "base/Ranges.h"
#include "base/Text.h"
#include "package/bag/BagController.h"
#include "package/bag/BagProtocol.h"
#include "package/bag/model/BagModel.h"
#include "package/bag/view/BagView.h"
#include "platform/qx/List.h"
#include "platform/qx/ProgressBar.h"
#include "support/Scenario.h"
#include "support/Steps.h"

namespace {

using enum BAG_TAB_INDEX;
using testing::ElementsAreArray;
using testing::HasSubstr;

constexpr int kPouch = 11001, kChip = 24900, kOtherChip = 24906;

void openBag(TestGame& game, BAG_TAB_INDEX tab = PROP) {
    BagController::get().openBagView(tab);
    game.settle();
}

BAG_TAB_INDEX chosenTab() {
    return Game().UI.getOpenUI(UI::BagView)->getSelectBagType();
}

Ref<Widget> cell(TestGame& game, int index) {
    return game.find<List>("pgv_items")->getItem(index);
}

TEST(BagScreen, OpensOnTheAskedTabOrAnotherWhenThatIsLocked) {
    // A new player lacks the flags, the orbs, the stones and the vice generals: the sixth and last tab is the gems.
    TestGame game({.boot = Boot::NewPlayer});
    // The page is asked again without being closed. A fallback therefore depends on the tab asked
    // for and not on the one shown before: VICE_HERO gives PROP right after the gems were on
    // display.
    for (const auto& [asked, shown] : {std::pair{CHIP, CHIP},
                                       {ExclusiveEquip, ExclusiveEquip},
                                       {DRAGON_BALL, ExclusiveEquip},
                                       {VICE_HERO, PROP},
                                       {Flag, PROP},
                                       {All, PROP}}) {
        openBag(game, asked);
        EXPECT_EQ(chosenTab(), shown) << "asked for " << static_cast<int>(asked);
    }
}

TEST(BagScreen, ShowsTheNewListAfterAReconnection) {
    TestGame game;
    openBag(game);
    const auto cells = game.find<List>("pgv_items");
    const int before = cells->getItemCount();
    // The page stays open while the bag is emptied and refilled with one stack. It must drop the
    // cells of the old list.
    static_cast<BaseController&>(BagController::get()).disconnect();
    game.push(SC_PACKAGE_DATA{.items = {{.id = ItemId{"1"}, .tid = kPouch, .num = 2}}});
    game.settle();
    EXPECT_LT(cells->getItemCount(), before);
}

TEST(BagScreen, TheArrowsWalkTheStripAndEachTabHasItsButtons) {
    // The tabs in the order of the strip, each with the buttons it shows. These are listed in the
    // order of allButtons, since the filter below keeps that order.
    const std::pair<BAG_TAB_INDEX, std::vector<std::string>> strip[] = {
        {EQUIP, {}},
        {PROP, {}},
        {CHIP, {}},
        {SPECIAL, {}},
        {EQUIP_UP, {"btn_useAll", "btn_get"}},
        {Flag, {"btn_useAll", "btn_get"}},
        {DRAGON_BALL, {"btn_useAll"}},
        {FuShi, {"btn_resolve", "btn_get", "btn_fuse"}},
        {VICE_HERO, {"btn_resolve"}},
        {ExclusiveEquip, {"btn_useAll"}},
    };
    const std::vector<std::string> allButtons{"btn_useAll", "btn_resolve", "btn_get", "btn_fuse"};

    TestGame game;
    openBag(game);
    game.tap("sc_tab1.btn_up");
    // On the first tab the left arrow does nothing, as the loop then starts on EQUIP. The last tap
    // on the right arrow likewise stays on the tenth tab.
    game.tap("btn_left");
    for (const auto& [tab, buttons] : strip) {
        EXPECT_EQ(chosenTab(), tab);
        EXPECT_THAT(filtered(allButtons, [&](const std::string& name) { return game.isVisible(name); }),
                    ElementsAreArray(buttons));
        game.tap("btn_right");
    }
    EXPECT_EQ(chosenTab(), ExclusiveEquip);
    game.settle();
    EXPECT_TRUE(TestGame::reach(game.find("sc_tab10.btn_down"))) << "the strip follows";
}

TEST(BagScreen, ATabHasThirtyCellsOrOneForEachStack) {
    TestGame game({.boot = Boot::NewPlayer});
    openBag(game);
    const Ref<List> cells = game.find<List>("pgv_items");
    // Three stacks still get thirty cells, the rest being empty.
    EXPECT_EQ(cells->getItemCount(), 30);
    EXPECT_EQ(game.findAll("wt_item").size(), 3u);

    SC_PACKAGE_UPDATE more;
    // With the three already there, 57 more stacks make 60, one cell for each.
    for (int id = 1; id <= 57; ++id) more.added.push_back({.id = ItemId{toText(id)}, .tid = kPouch, .num = 1});
    game.push(more);
    game.frames(1);
    EXPECT_EQ(cells->getItemCount(), 60);

    cells->jumpToBottom();
    // Another tab starts from the top, although the last one was scrolled to its end.
    game.tap("sc_tab1.btn_up");
    EXPECT_EQ(cells->getOffset(), Vec2());
    EXPECT_EQ(game.findAll("wt_item").size(), 2u);
}

TEST(BagScreen, AChipThatReachesItsNeedLightsTheDotsAndMovesToTheFront) {
    TestGame game({.boot = Boot::NewPlayer});
    const ItemId id{"2"};
    // Swaps the new player's own chip for two known ones, both short of their need.
    game.push(SC_PACKAGE_UPDATE{
        .added = {{.id = ItemId{"1"}, .tid = kChip, .num = 5}, {.id = id, .tid = kOtherChip, .num = 49}},
        .removed = {BagController::get().getModel().getBagItemListByTab(CHIP).front()->getID()}});
    openBag(game, CHIP);
    // The chip with 5 of 50 leads the one with 49 of 50, so closeness to the need does not count
    // until it is met.
    EXPECT_EQ(game.text(cell(game, 0)->find("lab_chips")), "5/50");
    EXPECT_FALSE(hasRedDot(game.find("sc_tab3")));
    EXPECT_FALSE(game.isVisible("pgv_items.img_red"));

    game.push(SC_PACKAGE_UPDATE{.updated = {{.id = id, .tid = kOtherChip, .num = 52}}});
    game.frames(1);
    EXPECT_EQ(game.text(cell(game, 0)->find("lab_chips")), "52/50");
    // The bar stops at full, though 52 of 50 would be more.
    EXPECT_EQ(cell(game, 0)->find<ProgressBar>("pb_chips")->getRatio(), 1);
    EXPECT_TRUE(cell(game, 0)->find("img_red")->isVisible());
    EXPECT_TRUE(hasRedDot(game.find("sc_tab3")));

    // Cells are reused between tabs, so the dot and the bar of a chip must not linger on an item
    // of another kind.
    game.tap("sc_tab2.btn_up");
    EXPECT_FALSE(game.isVisible("pgv_items.img_red") || game.isVisible("pb_chips"));
    game.push(SC_PACKAGE_UPDATE{.removed = {id}});
    // The tab's dot goes out even while another tab is on display.
    EXPECT_FALSE(hasRedDot(game.find("sc_tab3")));
}

TEST(BagScreen, AViceChipShowsItsCountAgainstItsNeed) {
    TestGame game;
    openBag(game, VICE_HERO);
    EXPECT_THAT(game.text(cell(game, 0)), HasSubstr("12/10"));
    // Three chips show a count, and just the one that has reached its need carries a dot.
    EXPECT_EQ(game.findAll("img_red").size(), 1u);
    EXPECT_EQ(game.findAll("wt_viceCount").size(), 3u);
    EXPECT_TRUE(hasRedDot(game.find("sc_tab9")));
}

}  // namespace

SCENARIO(BagView) {
    BagController::get().openBagView();
}
SCENARIO(BagView, .variant = "chips") {
    BagController::get().openBagView(CHIP);
}
SCENARIO(BagView, .variant = "stones") {
    BagController::get().openBagView(FuShi);
}
SCENARIO(BagView, .variant = "vice") {
    BagController::get().openBagView(VICE_HERO);
}
// The one picture taken with a new player's bag, where some tabs are still locked.
SCENARIO(BagView, .variant = "new", .boot = Boot::NewPlayer) {
    BagController::get().openBagView();
}
