/*
 * Checks how the bag's model applies the server's lists and updates, which events it raises on the
 * way, and how it sorts and filters what it holds. The fixture fills the bag with a full list,
 * which raises none of the logged events, then pushes updates and compares the log and the
 * collected BagChange. Ids are small numbers turned into text, so expected orders can be read as
 * plain numbers.
 */
#include "base/Ranges.h"
#include "base/Text.h"
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "support/EventLog.h"
#include "support/TestGame.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using testing::Pair;

// Rows of the sample content.
constexpr int kPouch = 11001, kRations = 11005, kHolyRing = 94102;
constexpr int kOrangeChip = 24900, kOtherOrangeChip = 24901, kWhiteChip = 24500;
constexpr int kPurpleVice = 93001, kRedVice = 93004, kPurpleViceChip = 93101, kRedViceChip = 93104;
constexpr int kRuby = 90103, kBetterRuby = 90104, kTopaz = 90203, kEmerald = 90303;

// Ids are text on the wire; idsOf() turns them back into numbers.
ItemId id(int number) {
    return ItemId{std::to_string(number)};
}

ServerItem stack(int number, int tid, Amount num = 1) {
    return {.id = id(number), .tid = tid, .num = num};
}

ServerItem stone(int number, int tid, Columns<FushiAttrVo> attrs = {}, int level = 0) {
    return {.id = id(number), .tid = tid, .num = 1, .fushi_attrs = std::move(attrs), .fushi_lv = level};
}

std::vector<int> idsOf(const ItemVos& items) {
    return mapped(items, [](const Ref<ItemVo>& item) { return std::stoi(item->getID().value); });
}

/// A "+" marks a stack that is new or has grown.
std::string listed(std::string line, const std::vector<ReceivedItem>& items) {
    for (const ReceivedItem& item : items) line += " " + item.id.value + (item.isSkinIncrease ? "+" : "");
    return line;
}

class Bag : public testing::Test {
protected:
    Bag() {
        events.describe(Event::deleteItem,
                        [](const auto& ids) { return "delete " + join(mapped(ids, &ItemId::value), " "); });
        events.describe(Event::addItem, [](const auto& items) { return listed("add", items); });
        events.describe(Event::updateItem, [](const auto& items) { return listed("update", items); });
    }
    void fill(ServerItems items) { game.push(SC_PACKAGE_DATA{.items = std::move(items)}); }

    // The game comes first, as the model and the listeners below need it running. Members are
    // destroyed in reverse, so the listeners also go before it.
    TestGame game{{.boot = Boot::Loaded}};
    BagModel& bag = BagController::get().getModel();
    EventLog events{Event::bagUpdate};
    Heard<BagChange> changes{Event::bagUpdate};
};

TEST_F(Bag, AnUpdateRemovesThenAddsThenRefillsInPlace) {
    fill({stack(1, kPouch, 5), stack(2, kPouch, 10), stack(3, kRations, 8), stack(4, kRations)});
    const Ref<ItemVo> held = bag.getBagItemVoById(id(2));

    // The removal runs first, which lets id 1 be removed and added again within one message. Ids 8
    // and 9 are not in the bag: the events still name them, but the change below leaves them out.
    game.push(SC_PACKAGE_UPDATE{
        .added = {stack(1, kPouch, 3)},
        .updated = {stack(1, kPouch, 4), stack(2, kPouch, 12), stack(3, kRations, 6), stack(9, kPouch)},
        .removed = {id(1), id(4), id(8)}});

    EXPECT_THAT(events.take(), ElementsAre("delete 1 4 8", "add 1+", "update 1+ 2+ 3 9", "bagUpdate"));
    using Touched = BagChange::Touched;
    EXPECT_THAT(changes.last().updateList,
                ElementsAre(Pair(id(1), Touched{kPouch}), Pair(id(2), Touched{kPouch}), Pair(id(3), Touched{kRations}),
                            Pair(id(4), Touched{kRations, true})));
    // Only gains are listed, summed over the whole message. Stack 1 comes back with 3 and grows to
    // 4, so it counts 4; stack 2 goes from 10 to 12, so it counts 2. Stack 3 shrinks and is
    // absent.
    EXPECT_THAT(changes.last().newAddItemList,
                ElementsAre(Pair(id(1), ItemCount{kPouch, 4}), Pair(id(2), ItemCount{kPouch, 2})));
    // The stack was refilled in place, so the reference taken before the update shows the new
    // count.
    EXPECT_EQ(held->getNum(), 12);
    EXPECT_EQ(bag.getBagItemNumByTID(kPouch), 16);
    EXPECT_EQ(bag.getBagItemVoByTID(kPouch)->getID(), id(1));
}

TEST_F(Bag, BadRecordsAreSkippedAndTheRestApplies) {
    game.expectError("can't find the item:987654");
    game.expectError("bag item exists itemID : 11005");
    fill({stack(1, 987654), stack(2, kPouch, 2)});
    // Three records are bad: 3 and the update of 2 name an unknown template, and the added 2 has
    // an id already in use. The last is still named in the event, though without a plus, and the
    // pouches under that id keep their count of 2.
    game.push(SC_PACKAGE_UPDATE{.added = {stack(3, 987654), stack(2, kRations), stack(4, kRations)},
                                .updated = {stack(2, 987654, 9), stack(4, kRations, 5)}});

    EXPECT_THAT(events.take(), ElementsAre("add 2 4+", "update 4+", "bagUpdate"));
    EXPECT_THAT(keysOf(changes.last().updateList), ElementsAre(id(4)));
    EXPECT_EQ(bag.getBagItemNumByTID(kPouch), 2);
    EXPECT_EQ(bag.getBagItemNumByTID(kRations), 5);
}

TEST_F(Bag, AFailingListenerDoesNotCostTheRestOfAnUpdate) {
    game.expectError("listener fault");
    // The listener fails during the removal, the first step, and the pouch must be added all the
    // same.
    events.describe(Event::deleteItem, []() -> std::string { fail("listener fault"); });
    game.push(SC_PACKAGE_UPDATE{.added = {stack(2, kPouch)}, .removed = {id(1)}});
    EXPECT_EQ(bag.getBagItemNumByTID(kPouch), 1);
}

TEST_F(Bag, WornItemsStayOutOfTheMainBag) {
    game.push(SC_PACKAGE_UPDATE{});
    // In the main bag an update of an unknown id is still announced. Here it raises nothing, and
    // neither does an empty message.
    game.push(SC_PACKAGE_UPDATE{.bagType = BAG_TYPE::HOlYEQUIP, .updated = {stack(1, kHolyRing)}});
    EXPECT_THAT(events.take(), IsEmpty());

    game.push(SC_PACKAGE_UPDATE{.bagType = BAG_TYPE::HOlYEQUIP, .added = {stack(1, kHolyRing)}});
    // A worn item is announced as added, but no bagUpdate follows.
    EXPECT_THAT(events.take(), ElementsAre("add 1+"));
    EXPECT_THAT(idsOf(bag.getAllItemBySubType(BAG_TYPE::HOlYEQUIP, ITEM_TYPE::EQUIP_UP, 2)), ElementsAre(1));
    EXPECT_FALSE(bag.getBagHasItemByType(ITEM_TYPE::EQUIP_UP));
}

TEST_F(Bag, OnlyChipsRefreshTheDot) {
    const Heard dots(Event::UpdateMainUIBagBtnRed);
    fill({stack(1, kOrangeChip), stack(2, kWhiteChip), stack(3, kPouch)});
    // Two chips in one message refresh the dot once, and so does their removal below.
    EXPECT_EQ(dots.count(), 1);
    // A vice general is not a chip, and neither is a pouch.
    game.push(SC_PACKAGE_UPDATE{.added = {stack(4, kPurpleVice)}, .removed = {id(3)}});
    EXPECT_EQ(dots.count(), 1);
    game.push(SC_PACKAGE_UPDATE{.removed = {id(1), id(2)}});
    EXPECT_EQ(dots.count(), 2);
    game.push(SC_PACKAGE_UPDATE{.added = {stack(5, kRedViceChip)}});
    EXPECT_EQ(dots.count(), 3);
}

TEST_F(Bag, EachTabHasItsOrder) {
    const auto vice = [](int number, int tid, int level) {
        return ServerItem{.id = id(number), .tid = tid, .vice_lv = level};
    };
    fill({stack(1, kOtherOrangeChip, 49),
          stack(2, kWhiteChip, 10),
          stack(3, kOrangeChip, 1),
          stack(11, 5110),
          {.id = id(12), .tid = 1001, .dragon_ball_evolution_lvl = 3},
          stack(13, 1002),
          vice(21, kRedVice, 2),
          vice(22, kPurpleVice, 2),
          vice(23, kPurpleVice, 5),
          stack(24, kRedViceChip, 29),
          stack(25, kPurpleViceChip, 10)});

    // Of the two orange chips the single one comes before the stack of 49, so the larger count
    // does not win.
    EXPECT_THAT(idsOf(bag.getBagItemListByTab(BAG_TAB_INDEX::CHIP)), ElementsAre(2, 3, 1));
    // The evolved ball leads, ahead of one with a higher template id.
    EXPECT_THAT(idsOf(bag.getBagItemListByTab(BAG_TAB_INDEX::DRAGON_BALL)), ElementsAre(12, 11, 13));
    // Chips come before generals. Among the generals the level decides first: the purple one at
    // level 5 precedes the red one at level 2, which in turn precedes the purple one at level 2.
    EXPECT_THAT(idsOf(bag.getBagItemListByTab(BAG_TAB_INDEX::VICE_HERO)), ElementsAre(25, 24, 23, 21, 22));
    EXPECT_EQ(bag.getBagItemListByTab(BAG_TAB_INDEX::All).size(), 11u);
    // A tab number without a tab gives an empty list and no error.
    EXPECT_THAT(bag.getBagItemListByTab(BAG_TAB_INDEX{11}), IsEmpty());
}

TEST_F(Bag, StonesSortByLevelQualityKindScoreAndId) {
    // Each stone settles one rule. Level 1 puts 6 first and quality puts 5 next. Kind outweighs
    // score, so 4 comes last in spite of its 99. The score puts 3 ahead of the bare rubies, and of
    // those the higher id leads, with 10 before 9 as numbers and not as text.
    fill({stone(9, kRuby), stone(10, kRuby), stone(3, kRuby, {{151, 10}}), stone(4, kTopaz, {{151, 99}}),
          stone(5, kBetterRuby), stone(6, kEmerald, {}, 1)});
    EXPECT_THAT(idsOf(bag.getSortFushiList().stones), ElementsAre(6, 5, 3, 10, 9, 4));
}

TEST_F(Bag, TheBestValueStaysWithTheFirstStoneThatHasIt) {
    fill({stone(1, kEmerald, {{151, 10}, {0, 5}}), stone(2, kBetterRuby, {{151, 10}, {152, 7}}),
          stone(3, kTopaz, {{152, 8}})});

    // The second argument holds the worn stone's values. Its 10 for 151 only equals that of stone
    // 1 and does not win, while its 9 for 152 beats the 8 of stone 3. Stone 1 also wins over stone
    // 2, which sorts ahead of it, so the order in the bag decides a tie. Type 0 never counts as a
    // best value.
    EXPECT_THAT(bag.getSortFushiList({}, {{151, 10}, {152, 9}}).bestTypes,
                ElementsAre(Pair(id(1), ElementsAre(151)), Pair(FushiList::wornStone(), ElementsAre(152))));
    // The first argument leaves out kinds. Without topaz and emerald, stone 2 is best in both
    // types, even with just 7 for 152.
    EXPECT_THAT(bag.getSortFushiList({2, 3}).bestTypes, ElementsAre(Pair(id(2), ElementsAre(151, 152))));

    const FushiList topazes = bag.getFushiByCondition({.kind = 2, .quality = 3});
    EXPECT_THAT(idsOf(topazes.stones), ElementsAre(3));
    // The best values are taken over the whole bag and not over the filtered stones, so stone 1
    // appears here without being in the list.
    EXPECT_THAT(keysOf(topazes.bestTypes), ElementsAre(id(1), id(3)));
    EXPECT_THAT(idsOf(bag.getFushiByCondition({.quality = 3}).stones), ElementsAre(3, 1));
}

}  // namespace
