/*
 * Checks what the bag's controller sends when an item is used, and how a bag changes through
 * sales, compounding, opened boxes and a lost connection. The fixture's use() hands a held stack
 * to the controller and lets the game settle, after which usedCounts() lists the counts of the use
 * requests sent so far. Those counts add up over a test, so an expectation also covers the earlier
 * uses.
 */
#include "base/Ranges.h"
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "standin/Server.h"
#include "standin/features/Bag.h"
#include "support/TestGame.h"

namespace {

constexpr int kCoins = 1, kSkillSkin = 62001;
// What the veteran holds.
constexpr int kPouch = 11001, kEnvelope = 11004, kRations = 11005, kDumpling = 11012, kVoucher = 11013;
constexpr int kSupplyBox = 11101, kAdvanceStone = 10001, kChip = 24900, kViceChip = 93101, kVice = 93001;

class BagItems : public testing::Test {
protected:
    // The server leaves use requests unanswered, so the stacks keep their counts and the requests
    // alone are judged.
    BagItems() { game.server().ignore<CS_USC_BY_ID>(); }

    Ref<ItemVo> held(int tid) const { return bag.getModel().getBagItemVoByTID(tid); }
    Amount count(int tid) const { return bag.getModel().getBagItemNumByTID(tid); }
    std::vector<Amount> usedCounts() const { return mapped(game.sent<CS_USC_BY_ID>(), &CS_USC_BY_ID::count); }
    void use(int tid) {
        bag.useBagItem(held(tid));
        game.settle();
    }

    TestGame game;
    BagController& bag = BagController::get();
};

TEST_F(BagItems, OneIsUsedAtOnceWhereThereIsNoNumberToChoose) {
    // The rations send nothing yet, as their number is still to be chosen.
    use(kRations);
    EXPECT_THAT(usedCounts(), testing::IsEmpty());
    use(kEnvelope);
    // With its stack cut down to 1, the pouch leaves nothing to choose either and is used at once.
    game.push(SC_PACKAGE_UPDATE{.updated = {{.id = held(kPouch)->getID(), .tid = kPouch, .num = 1}}});
    use(kPouch);
    EXPECT_THAT(usedCounts(), testing::ElementsAre(1, 1));
}

TEST_F(BagItems, AnActivitysItemIsCashedInOnceItIsOver) {
    use(kDumpling);
    EXPECT_THAT(usedCounts(), testing::IsEmpty());

    game.push(SC_ITEM_EXCHANGE_INFO{{{kDumpling, ItemExchangeState::kEnded}}});
    use(kDumpling);
    EXPECT_THAT(usedCounts(), testing::ElementsAre(36));
}

TEST_F(BagItems, APaidItemAsksBeforeItIsCashedIn) {
    use(kVoucher);
    EXPECT_TRUE(game.shows("200 Diamonds"));
    EXPECT_THAT(usedCounts(), testing::IsEmpty());
    game.tapText("OK");
    game.settle();
    EXPECT_THAT(usedCounts(), testing::ElementsAre(4));
}

TEST_F(BagItems, TheStandInSellsComposesAndOpensBoxes) {
    // Hides the fixture's count(): this one reads the server's session and not the client's model.
    const auto count = [this](int tid) { return standin::heldCount(game.server().session(), tid); };
    const Amount coins = count(kCoins), stones = count(kAdvanceStone);
    bag.reqSellItem({{held(kRations)->getID(), 8}});
    bag.reqChooseAward(held(kSupplyBox)->getID(), kAdvanceStone, 2);
    bag.reqChipCompound(kChip, 2);  // too few
    bag.reqChipCompound(kChip, 1);
    bag.reqViceCompound(kViceChip, 1);

    // Eight rations at 200 coins make 1,600, and two boxes at 100 stones make 200.
    EXPECT_EQ(count(kCoins), coins + 8 * 200);
    EXPECT_EQ(count(kAdvanceStone), stones + 200);
    EXPECT_EQ(std::tuple(count(kRations), count(kSupplyBox), count(kChip), count(kViceChip)), std::tuple(50, 3, 14, 2));
    EXPECT_EQ(count(kVice), 2);
}

TEST_F(BagItems, ALostConnectionEmptiesTheBagAndTheNextListRefillsWhatIsHeld) {
    const Ref<ItemVo> pouches = held(kPouch);
    static_cast<BaseController&>(bag).disconnect();
    // The held reference outlives the emptied bag. A new list with the same id fills that same
    // object again, so whoever kept it sees the new count of 2.
    EXPECT_EQ(count(kPouch), 0);
    EXPECT_FALSE(bag.getModel().itemExchangeIsEnd(kVoucher));

    game.push(SC_PACKAGE_DATA{.items = {{.id = pouches->getID(), .tid = kPouch, .num = 2}}});
    EXPECT_EQ(held(kPouch), pouches);
    EXPECT_EQ(pouches->getNum(), 2);
}

TEST(BagSkillSkin, IsRefusedWithoutItsHero) {
    TestGame game({.boot = Boot::NewPlayer});
    // The new player is handed the skin here but lacks its hero.
    game.push(SC_PACKAGE_UPDATE{.added = {{.id = ItemId{"1"}, .tid = kSkillSkin, .num = 1}}});
    BagController::get().useBagItem(BagController::get().getModel().getBagItemVoByTID(kSkillSkin));
    game.settle();
    EXPECT_TRUE(game.shows("You do not have the hero"));
    EXPECT_EQ(game.lastSent<CS_USC_BY_ID>(), "");
}

}  // namespace
