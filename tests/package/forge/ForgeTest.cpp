#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/common/Holdings.h"
#include "package/forge/ForgeController.h"
#include "package/forge/ForgeEvents.h"
#include "package/forge/ForgeProtocol.h"
#include "package/hero/exclusive/HeroExclusiveProtocol.h"
#include "package/props/PropsScreens.h"
#include "package/tips/TipsScreens.h"
#include "platform/qx/EditBox.h"
#include "standin/Server.h"
#include "standin/features/Bag.h"
#include "support/Scenario.h"
#include "support/Steps.h"

using testing::ElementsAre;
using testing::IsEmpty;
using testing::SizeIs;

namespace {

constexpr int kTreasureDust = 10441;
constexpr int kPendant = 94211, kBetterPendant = 94221;

struct Forge : TestGame {
    explicit Forge(ForgeTabIndex tab = ForgeTabIndex::Equip) {
        // Names the base on purpose, since the tap below hides it.
        TestGame::tap("btn_forge");  // in the city
        settle();
        ForgeController::get().onOpenView(tab);
        settle();
    }
    // Hides the tap of the base and settles after it. A test that has to see the moment right
    // after a press calls the base's version.
    void tap(std::string_view name, int index = 0) { tapAndSettle(*this, name, index); }
    // The extra time lets the work finish playing and the server's answer arrive before anything
    // is checked.
    void forge() {
        tap("btn_forge");
        advance(2);
    }
    Amount held(int tid) const { return Holdings::count(tid); }
    bool toasts(std::string_view text) {
        return advanceUntil([&] { return shows(text); }, 3);
    }
    // Does not settle, unlike the method below, so callers do this themselves where the next step
    // needs the new count.
    void give(int tid, Amount count) { standin::giveItems(server().session(), {{tid, count}}); }
    // A failed ASSERT leaves just this method and not the test that called it, so the steps after
    // the call still run.
    void take(int tid, Amount count) {
        ASSERT_TRUE(standin::takeCost(server().session(), {{tid, count}}));
        settle();
    }
};

// Gives an empty reference when the bag has no such item, which is why the tests assert the result
// before they read from it.
Ref<ItemVo> findItem(int tid) {
    return BagController::get().getModel().getBagItemVoByTID(tid);
}

}  // namespace

TEST(Forge, MergesSomeSwordsThenAllAndRecordsBoth) {
    Forge game;
    game.tap("wt_recipeCell", 2);
    // Nine pieces at 3 each allow three swords, and 6,000 coins make 2,000 a sword. One sword less
    // costs 4,000, and merging two uses 6 pieces and leaves 3.
    EXPECT_EQ(game.text("lab_material"), "9/3");
    EXPECT_EQ(game.text("lab_coins"), "6,000");
    game.tap("btn_minus");
    EXPECT_EQ(game.text("lab_coins"), "4,000");
    game.tap("btn_merge");
    game.advance(1);
    EXPECT_EQ(game.lastSent<CS_FORGE_EQUIP>(), R"({"tid":40104,"count":2})");
    EXPECT_EQ(game.text("lab_material"), "3/3");

    game.tap("btn_mergeAll");
    // The merge of everything asks first, so nothing may be sent until the question is confirmed.
    EXPECT_TRUE(game.sent<CS_FORGE_ALL_EQUIP>().empty());
    confirm(game);
    EXPECT_EQ(game.lastSent<CS_FORGE_ALL_EQUIP>(), R"({"subType":1})");
    EXPECT_FALSE(hasRedDot(game.findAll("sc_slot1").at(0)));

    game.tap("btn_record");
    EXPECT_THAT(textsOf(game, "lab_cost"), SizeIs(2));
    // The first merge comes last in the record: newer entries stand above older ones.
    EXPECT_EQ(textsOf(game, "lab_cost").back(), "4,000");
}

TEST(Forge, ATypedNumberIsHeldToWhatTheMaterialAllows) {
    Forge game;
    // The material allows 7, so 99 becomes 7, and 0 becomes 1. Text that is no number keeps the
    // value before it, so the last case depends on the 4 typed ahead of it.
    for (const auto& [typed, shown] : {std::pair{"99", "7"}, {"0", "1"}, {"4", "4"}, {"x", "4"}}) {
        game.type("edit_count", typed);
        EXPECT_EQ(game.find<EditBox>("edit_count")->getText(), shown) << typed;
    }
    EXPECT_TRUE(game.toasts("Enter a number"));
    game.tap("wt_recipeCell", 1);
    EXPECT_EQ(game.text("lab_material"), "0/3");
    EXPECT_FALSE(game.find("edit_count")->isEnabled());
    game.tap("btn_merge");
    EXPECT_TRUE(game.toasts("short of material"));
}

TEST(Forge, ALevelOpensTheMergeOfEverything) {
    Forge game;
    // VIP level and player level both have to lie below their bounds, since either one opens the
    // button. Later the VIP level alone rises, while the player stays at 79.
    setPlayer(game, AttributeDefine::KING_VIP_LEVEL, 0);
    setPlayer(game, AttributeDefine::KING_LEVEL, 79);
    EXPECT_TRUE(game.find("btn_mergeAll")->isGray());
    game.tap("btn_mergeAll");
    EXPECT_TRUE(game.toasts("opens at player level 80 or VIP 5"));
    setPlayer(game, AttributeDefine::KING_VIP_LEVEL, 5);
    EXPECT_FALSE(game.find("btn_mergeAll")->isGray());
}

TEST(Forge, RunesFailOrSucceedAndFillTheSmeltingBar) {
    Forge game(ForgeTabIndex::Rune);
    game.tap("btn_smelt");
    EXPECT_FALSE(game.find("btn_claim")->isEnabled());
    game.tap("btn_close");

    game.tap("btn_forge");
    EXPECT_TRUE(game.toasts("Choose what to forge first"));
    game.tap("btn_addAll");
    EXPECT_TRUE(game.shows("Chance of success: 75%"));
    game.forge();
    EXPECT_TRUE(game.toasts("The forging has failed"));
    // The failed forging was sent with the four runes that "add all" had picked.
    EXPECT_THAT(game.sent<CS_FORGE_RUNE>().at(0).itemIds, SizeIs(4));

    // Two of the next quality are not enough, and a third of another one does not go with them.
    game.tap("wt_source1");
    game.tap("cb_choose", 0);
    game.tap("cb_choose", 1);
    game.tap("cb_choose", 3);
    EXPECT_TRUE(game.toasts("the same quality"));
    game.tap("btn_ok");
    EXPECT_TRUE(game.shows("3 runes needed"));
    game.forge();
    EXPECT_TRUE(game.toasts("At least 3 runes"));
    // Replaces the two chosen by hand with a full set.
    game.tap("btn_addAll");
    game.forge();
    EXPECT_TRUE(game.toasts("The forging has succeeded"));

    game.tap("btn_smelt");
    game.tap("btn_claim");
    EXPECT_THAT(game.sent<CS_FORGE_GET_SMELT_AWRD>(), SizeIs(1));
    EXPECT_TRUE(game.isOpen(UI::GetItemView));
    // Read after the claim, so this is what remains on the bar.
    EXPECT_EQ(game.text("lab_smelt"), "60");
}

TEST(Forge, ThreeTreasuresPassOnTheAttributesThatThePlayerChooses) {
    Forge game(ForgeTabIndex::Treasure);
    game.tap("btn_addAll");
    game.forge();
    EXPECT_TRUE(game.toasts("Attributes to choose: 2"));
    // The third tick goes over the limit of two and is refused with a toast.
    for (int row = 0; row < 3; ++row) game.tap("cb_keep", row);
    EXPECT_TRUE(game.toasts("keeps 2 at most"));

    const Amount dust = game.held(kTreasureDust);
    game.take(kTreasureDust, dust);  // which also forgets the ticks
    // Without dust the press ends in a toast and no request goes out, so the treasures are still
    // there for the second try.
    game.forge();
    EXPECT_TRUE(game.toasts("short of material"));
    EXPECT_TRUE(game.sent<CS_FORGE_GOD_EQUIP>().empty());

    game.give(kTreasureDust, dust);
    game.settle();
    // The ticks are set anew, on the first and the third row, to show that the chosen rows are
    // passed on and not simply the first two.
    game.tap("cb_keep", 0);
    game.tap("cb_keep", 2);
    game.forge();
    EXPECT_TRUE(game.toasts("The forging has succeeded"));
    EXPECT_EQ(game.held(kPendant), 0);
    ASSERT_TRUE(findItem(kBetterPendant));
    EXPECT_THAT(findItem(kBetterPendant)->getItemGod(), ElementsAre(AttrValue{100, 180}, AttrValue{118, 390}));
    EXPECT_TRUE(game.shows("Choose what to forge"));
}

TEST(Forge, TheWorkPlaysInFrontOfThePageAndGoes) {
    Forge game;
    const Ref<Widget> page = Game().UI.getOpenUI(UIName(UI::ForgeEquipView))->getRoot();
    // A copy of the children before the press, to compare with while the work plays and after it.
    const std::vector<Ref<Node>> idle = page->getChildren();
    // The base's tap does not settle; settling would let the work run out before it could be seen.
    game.TestGame::tap("btn_merge");
    ASSERT_EQ(page->getChildren().size(), idle.size() + 1);
    // The work is the one added child and stands last in the list, which puts it in front of the
    // others.
    EXPECT_NE(page->getChildren().back(), idle.back());
    game.advance(0.6);
    EXPECT_EQ(page->getChildren(), idle);
}

TEST(Forge, TheLowestTreasureHasNoAttributesToChooseFrom) {
    constexpr int kSeal = 94104, kBetterSeal = 94114;
    Forge game(ForgeTabIndex::Treasure);
    // With two more the seals make a full set, which "add all" now takes ahead of the pendants.
    // Forging uses the set up and leaves none.
    game.give(kSeal, 2);
    game.settle();
    game.tap("btn_addAll");
    EXPECT_TRUE(game.shows("no attributes to pass on"));
    game.forge();
    EXPECT_EQ(game.held(kSeal), 0);
    ASSERT_TRUE(findItem(kBetterSeal));
    EXPECT_THAT(findItem(kBetterSeal)->getItemGod(), SizeIs(1));
}

TEST(Forge, ForgesWhatWasChosenAtThePress) {
    Forge game(ForgeTabIndex::Treasure);
    game.tap("btn_addAll");
    game.tap("cb_keep", 0);
    game.tap("cb_keep", 1);
    // Starts the forging whose request is checked at the end. What follows changes the ticks, the
    // choice and the page while it is under way.
    game.tap("btn_forge");
    // The bag forgets the ticks, another choice takes the place of this one, and the forge closes.
    game.give(kTreasureDust, 1);
    game.tap("wt_source1");
    game.tap("cb_choose", 5);
    game.tap("btn_ok");
    // This second press must not lead to a request of its own, as one is expected in the end.
    game.tap("btn_forge");
    Game().UI.closeUI(UI::ForgeView);
    game.advance(2);
    ASSERT_THAT(game.sent<CS_FORGE_GOD_EQUIP>(), SizeIs(1));
    // Three treasures and two attributes, as they stood at the first press.
    EXPECT_THAT(game.sent<CS_FORGE_GOD_EQUIP>().at(0).itemIds, SizeIs(3));
    EXPECT_THAT(game.sent<CS_FORGE_GOD_EQUIP>().at(0).attrs, SizeIs(2));
    EXPECT_EQ(game.held(kBetterPendant), 1);
}

TEST(Forge, LockedStonesStayAndCoinsAreAskedForAtTheirSources) {
    Forge game(ForgeTabIndex::Stone);
    game.tap("btn_addAll");
    EXPECT_TRUE(game.shows("rolls 1 of these"));
    const Amount coins = game.held(Holdings::kCoinTid);
    // Takes all coins, so that the forging stops at their sources. They are given back afterwards
    // for the merge below.
    game.take(Holdings::kCoinTid, coins);
    game.forge();
    EXPECT_TRUE(game.isOpen(UI::ProItemSourceView));
    Game().UI.closeUI(UI::ProItemSourceView);
    game.give(Holdings::kCoinTid, coins);

    // Works on a copy of the server's stack, so the lock takes effect when the stack is put back.
    ServerItem stone = *findBy(standin::bagStacks(game.server().session()), &ServerItem::tid, 90101);
    stone.is_lock = 1;
    standin::putStack(game.server().session(), stone);
    game.settle();
    game.tap("wt_source1");
    game.tap("sc_kind2");
    for (int row = 0; row < 2; ++row) game.tap("cb_choose", 0);
    EXPECT_TRUE(game.toasts("This stone is locked"));
    game.tap("btn_ok");

    game.tap("btn_oneKey");
    confirm(game);
    EXPECT_THAT(game.sent<CS_FORGE_ALL_FUSHI>(), SizeIs(1));
    EXPECT_TRUE(game.shows("Choose what to forge")) << "the choice is forgotten";
    EXPECT_TRUE(BagController::get().getModel().getBagItemVoById(stone.id));
    // The locked stone is still in the bag but does not count, so a second round finds nothing to
    // forge.
    game.tap("btn_oneKey");
    EXPECT_TRUE(game.toasts("no stones that can be forged"));
}

TEST(Forge, AGemOfTheBagIsForgedBrokenDownOrTakenToAHero) {
    TestGame game;
    // Looks the gem up at each call. The test opens it again after a breakdown, so the bag has to
    // hold another one by then.
    const auto open = [&game] {
        BagController::get().clickedBagItem(findItem(91103 + 100));
        game.settle();
    };
    open();
    tapAndSettle(game, "btn_action2");
    EXPECT_TRUE(game.shows("Break this gem down into Spirit Sand ×45 and Spirit Jade ×1?"));
    tapAndSettle(game, "btn_cancel");
    // Cancelling returns to the tips, where the same button can be pressed again.
    ASSERT_TRUE(game.isOpen(UI::GemTipsView));
    tapAndSettle(game, "btn_action2");
    confirm(game);
    EXPECT_FALSE(game.isOpen(UI::GemTipsView));
    EXPECT_THAT(game.sent<CS_GEM_DECOMPOSE>(), SizeIs(1));
    Game().UI.closeUI(UI::GetItemView);

    open();
    tapAndSettle(game, "btn_action1");
    ASSERT_TRUE(game.isOpen(UI::ForgeGemView));
    tapAndSettle(game, "btn_addAll");
    tapAndSettle(game, "btn_forge");
    game.advance(2);
    EXPECT_THAT(game.sent<CS_FORGE_GEM>().at(0).itemIds, SizeIs(4));
    EXPECT_TRUE(game.shows("The forging has succeeded"));

    ForgeController::get().openGemTipsView(
        {.btnType = GemTipsButtons::Inlaid, .tid = 91202, .heroId = HeroId{"103"}, .pos = 2});
    tapAndSettle(game, "btn_action2");
    // Taking a gem out is sent as setting item 0 at its position.
    EXPECT_EQ(game.lastSent<CS_TREASURE_SET_GEM>(), R"({"heroId":"103","pos":2,"itemId":0})");
}

TEST(Forge, LevelsShowItsTabsAndLinksReachAllPages) {
    TestGame game({.boot = Boot::NewPlayer});
    const auto countTabs = [&game] {
        int count = 0;
        for (int tab = 1; tab <= 5; ++tab) count += game.isVisible(fmt::format("sc_tab{}", tab));
        return count;
    };
    // The levels stand on both sides of a bound where tabs appear: 104 shows two and 105 three,
    // 134 still three and 135 four.
    for (const auto& [level, tabs] : {std::pair{104, 2}, {105, 3}, {134, 3}, {135, 4}, {163, 5}}) {
        setPlayer(game, AttributeDefine::KING_LEVEL, level);
        fireGlobalEvent(Event::FORGE_OPEN_VIEW, ForgeTabIndex::Equip);
        game.settle();
        EXPECT_EQ(countTabs(), tabs) << level;
        // Closes the forge, so that the next level is checked on a newly opened one.
        tapAndSettle(game, "btn_close");
    }
    setPlayer(game, AttributeDefine::KING_LEVEL, 100);
    fireGlobalEvent(Event::FORGE_OPEN_VIEW, ForgeTabIndex::Rune);
    // Fired right after the other link, with no time between them: the later one wins and the rune
    // page must not stay open. At level 100 two tabs are shown, yet the link still opens its page.
    fireGlobalEvent(Event::FORGE_OPEN_VIEW, ForgeTabIndex::Gem);
    game.settle();
    EXPECT_TRUE(game.isOpen(UI::ForgeGemView));
    EXPECT_FALSE(game.isOpen(UI::ForgeRuneView));
    EXPECT_EQ(countTabs(), 2);
}

TEST(Forge, ALinkOnAnotherScreenBringsItToTheFront) {
    Forge game;
    // The bag now covers the forge, which stays open below it. The link has to raise the forge and
    // not merely change its tab, hence the check that the button can be reached.
    BagController::get().openBagView();
    game.settle();
    fireGlobalEvent(Event::FORGE_OPEN_VIEW, ForgeTabIndex::Stone);
    game.settle();
    EXPECT_TRUE(TestGame::reach(game.find("btn_oneKey")));
}
