/*
 * Checks the two calculations behind the forge's convenience buttons: which items "add all" picks
 * for one forging, and what a merge of everything makes and costs. Both work on lists of items
 * alone, so the tests build a bag by hand and compare templates, counts and coins without opening
 * a page.
 */
#include "package/bag/BagController.h"
#include "package/bag/BagProtocol.h"
#include "package/bag/model/BagModel.h"
#include "package/forge/ForgeController.h"
#include "package/forge/model/ForgeCompounds.h"
#include "package/forge/model/ForgeModel.h"
#include "package/props/PropsController.h"
#include "support/Steps.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

// Ids are the positions in the list, "0", "1" and so on, so that items of one template can still
// be told apart.
ItemVos listItems(const std::vector<int>& tids) {
    ItemVos items;
    for (const int tid : tids)
        items.push_back(
            PropsController::createServerItemVo({.id = ItemId{std::to_string(items.size())}, .tid = tid, .num = 1}));
    return items;
}

// The ids have to come from the same list, as the result of the search is used without a check.
std::vector<int> templatesOf(const ItemVos& items, const std::vector<ItemId>& ids) {
    return mapped(ids, [&](const ItemId& id) { return (*findBy(items, &ItemVo::getID, id))->getTID(); });
}

}  // namespace

TEST(ForgeRules, AddAllTakesTheFirstFullSet) {
    TestGame game({.boot = Boot::Loaded});
    const auto pick = [](const std::vector<int>& tids, int size) {
        const ItemVos items = listItems(tids);
        return templatesOf(items, ForgeRules::pickSet(items, size));
    };
    // Two of 94101 do not make a set of three, so the pick goes on to 94102.
    EXPECT_THAT(pick({94101, 94101, 94102, 94102, 94102, 94103}, 3), ElementsAre(94102, 94102, 94102));
    // No template reaches three here, and the single 94103 at the end is picked rather than the
    // pair at the start.
    EXPECT_THAT(pick({94101, 94101, 94102, 94103}, 3), ElementsAre(94103));
    EXPECT_THAT(pick({94101, 94101, 94101, 94101}, 3), ElementsAre(94101, 94101, 94101));
    // Three are picked even though the set asks for four.
    EXPECT_THAT(pick({91101, 91101, 91101}, 4), ElementsAre(91101, 91101, 91101));

    const auto pickRunes = [](const std::vector<int>& tids) {
        const ItemVos runes = listItems(tids);
        return templatesOf(runes, ForgeRules::pickRunes(runes, 5));
    };
    // Three equal runes are enough, although up to five are taken, as the last case shows.
    EXPECT_THAT(pickRunes({10451, 10452, 10452, 10452, 10453}), ElementsAre(10452, 10452, 10452));
    EXPECT_THAT(pickRunes({10451, 10452, 10453}), ElementsAre(10453));
    EXPECT_THAT(pickRunes(std::vector(8, 10451)), testing::SizeIs(5));
}

TEST(ForgeModel, AMergeOfEverythingUsesWhatItMakes) {
    TestGame game;
    game.setTable("forge_equip_config", R"({"1": {"target_item": 40103, "need_item": [[40101, 3], [1, 10]]},
        "2": {"target_item": 40105, "need_item": [[40103, 2], [1, 100]]},
        "3": {"target_item": 40107, "need_item": [[40105, 3], [1, 1000]]}})");
    struct Case {
        Amount green, blue, money, coins;
        std::map<int, Amount> made;
    };
    // In the first case 9 green make 3 blue for 30 coins; with the one held these are 4, which
    // make 2 of 40105 for 200, in total 230. Two are too few for 40107. The second case has a blue
    // left over, the third runs out of coins after 2 × 10, the fourth cannot pay for one merge,
    // and the last is short of material.
    for (const Case& test : std::vector<Case>{{9, 1, 9999, 230, {{40105, 2}}},
                                              {10, 0, 9999, 130, {{40103, 1}, {40105, 1}}},
                                              {9, 0, 25, 20, {{40103, 2}}},
                                              {9, 0, 9, 0, {}},
                                              {2, 1, 9999, 0, {}}}) {
        BagController::get().getModel().clearData();
        game.push(SC_PACKAGE_DATA{BAG_TYPE::BAG,
                                  {{.id = ItemId{"1"}, .tid = 40101, .num = test.green},
                                   {.id = ItemId{"2"}, .tid = 40103, .num = test.blue}}});
        setPlayer(game, AttributeDefine::KING_COIN, test.money);
        const MergePlan plan = ForgeController::get().getModel().getAllCompoundList(ITEM_SUB_TYPE::WEAPON);
        std::map<int, Amount> made;
        // The plan lists what is left in the end: blue ones that went into the next recipe do not
        // appear.
        for (const Ref<ItemVo>& item : plan.items) made[item->getTID()] = item->getNum();
        EXPECT_EQ(made, test.made);
        EXPECT_EQ(plan.coins, test.coins);
    }
    // Asked with the bag of the last case, which holds 2 green and 1 blue.
    EXPECT_FALSE(ForgeController::get().getModel().canCompound(40103));
}
