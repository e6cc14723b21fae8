/*
 * Opens the bag's dialogs and plays through them as a player would, from the tap on an item to the
 * request sent or the changed bag. The scenarios each bring up one dialog in a given state and
 * check nothing themselves. The journeys tap through several dialogs against the answering server,
 * while the later tests look at single rules of the award box and the blank stone. Items are named
 * by template id and looked up through stackOf(), which needs a running game whose bag holds them.
 */
#include <gmock/gmock.h>

#include "core/mvc/ViewKit.h"
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/bag/model/GiftChoices.h"
#include "package/global/KingData.h"
#include "package/hero/exclusive/HeroExclusiveProtocol.h"
#include "package/props/PropsController.h"
#include "package/tips/TipsController.h"
#include "platform/qx/Checkbox.h"
#include "standin/Server.h"
#include "support/Scenario.h"
#include "support/Steps.h"

namespace {

using testing::ElementsAre;

constexpr int kCoinPouch = 11001, kPlainBox = 11101, kChest = 11102, kPagedBox = 11103, kBlankStone = 11201;

BagModel& bag() {
    return BagController::get().getModel();
}

Ref<ItemVo> stackOf(int tid) {
    return bag().getBagItemVoByTID(tid);
}

}  // namespace

SCENARIO(BatchUseItemView) {
    BagController::get().useBagItem(stackOf(kCoinPouch));
}

SCENARIO(GiftBagTipsView) {
    BagController::get().clickedBagItem(stackOf(kPagedBox));
}

SCENARIO(GiftBagTipsView, .variant = "heroes") {
    BagController::get().openGiftBagTipsView(GiftTipsType::HeroPreview, stackOf(11104));
}

SCENARIO(AwardBoxChooseView) {
    BagController::get().useBagItem(stackOf(kChest));
}

SCENARIO(AwardBoxChooseView2) {
    BagController::get().useBagItem(stackOf(kPagedBox));
}

SCENARIO(FushiOptionalAttrView) {
    BagController::get().clickedBagItem(stackOf(kBlankStone));
    game.tap("btn_use");
}

SCENARIO(GemSellView) {
    Game().UI.openUI(UI::GemSellView);
}

SCENARIO(GemSellPreview) {
    Game().UI.openUI(UI::GemSellPreview, {{{10443, 240}, {1, 12000}}, 18, {1, 2}});
}

SCENARIO(DragonBallSellView) {
    Game().UI.openUI(UI::DragonBallSellView);
}

SCENARIO(DragonBallSellPreview) {
    Game().UI.openUI(UI::DragonBallSellPreview, {{{1, 30000}, {3, 20}}, 6, {2}});
}

TEST(BagJourney, UseFourOfSevenWithTheSlider) {
    TestGame game;
    const Amount coins = KingData::get().getCoin();
    tapInBag(game, BAG_TAB_INDEX::PROP, stackOf(kCoinPouch));
    game.tapText("Use");
    const Rect slider = game.find("sld_count")->getScreenRect();
    // The drag starts near the left end, where the knob stands, and stops in the middle. With
    // seven pouches to choose from, the middle of 1 to 7 is 4.
    game.drag({slider.x + 10, slider.center().y}, slider.center());
    EXPECT_EQ(game.text("lab_chosen"), "Amount: 4");
    tapAndSettle(game, "btn_use");

    // Four pouches at 10,000 coins each.
    EXPECT_EQ(KingData::get().getCoin(), coins + 40'000);
    EXPECT_EQ(game.text("pgv_rewardList.lab_itemCount"), "40,000");
    // A tap beside the rewards closes their window, which would otherwise cover the bag.
    game.tapAt({360, 150});
    EXPECT_FALSE(game.isOpen(UI::GetItemView));
    // The cell is found through the stack's place in the tab's list, as the list and the cells
    // share one order.
    const int index = *indexOf(bag().getBagItemListByTab(BAG_TAB_INDEX::PROP), stackOf(kCoinPouch));
    EXPECT_EQ(game.find<List>("pgv_items")->getItem(index)->find<Label>("lab_itemCount")->getText(), "3");
}

TEST(BagJourney, ChooseFromAnAwardBox) {
    TestGame game;
    const Amount stones = bag().getBagItemNumByTID(10001);
    tapInBag(game, BAG_TAB_INDEX::PROP, stackOf(kPlainBox));
    game.tapText("Use");
    game.tapText("Advance Stone ×100");
    // One step up from the starting amount of 1 makes two boxes, hence 200 stones.
    game.tap("btn_add");
    game.tap("btn_ok");
    EXPECT_EQ(bag().getBagItemNumByTID(10001), stones + 200);
    EXPECT_EQ(bag().getBagItemNumByTID(kPlainBox), 3);
    EXPECT_TRUE(game.isOpen(UI::GetItemView));
}

TEST(BagJourney, SellGemsByGradeThroughThePreview) {
    TestGame game;
    const auto countOfGrade = [](int grade) {
        return std::ranges::count(bag().getBagItemListByType(ITEM_TYPE::Exclusive_Equip), grade, &ItemVo::getQuality);
    };
    ASSERT_GT(countOfGrade(2), 0);
    BagController::get().openBagView(BAG_TAB_INDEX::ExclusiveEquip);
    game.settle();
    game.tapText("Sell in Bulk");
    // Grade 1 is ticked when the dialog opens, so this tap clears it. That leaves 2 and 4, as the
    // request below shows.
    for (const auto box : {"cb_quality1", "cb_quality2", "cb_quality4"}) game.tap(box);
    game.tap("btn_ok");
    EXPECT_FALSE(game.isOpen(UI::GemSellView));
    ASSERT_TRUE(game.isOpen(UI::GemSellPreview));
    // The preview sells nothing yet; the gems go with the second confirmation.
    EXPECT_GT(countOfGrade(2), 0);

    game.tap("btn_ok");
    EXPECT_EQ(game.lastSent<CS_SELL_ALL_GEM>(), R"({"qualities":[2,4]})");
    EXPECT_EQ(countOfGrade(2), 0);
    EXPECT_GT(countOfGrade(1), 0);
}

TEST(BagJourney, ABulkSaleSellsWhatItsPreviewShows) {
    TestGame game;
    // With the preview requests unanswered, the test decides when an answer arrives.
    game.server().ignore<CS_SELL_ALL_GEM_PREVIEW>();
    Game().UI.openUI(UI::GemSellView);
    game.settle();
    // Asks for a preview of the default choice, grade 1.
    game.tap("btn_ok");
    // The first answer is still to come, and does not say what it is about.
    Game().UI.closeUI(UI::GemSellView);
    Game().UI.openUI(UI::GemSellView);
    game.settle();
    game.tap("cb_quality4");
    game.tap("btn_ok");
    // The late answer belongs to the first request, though the reopened dialog now has grade 4
    // ticked as well. The sale must follow the request that the answer belongs to, so grade 4
    // stays out of it.
    game.push(SC_SELL_ALL_GEM_PREVIEW{1, {{1, 100}}});
    game.settle();
    game.tap("btn_ok");
    EXPECT_EQ(game.lastSent<CS_SELL_ALL_GEM>(), R"({"qualities":[1]})");
}

TEST(AwardBox, PagesAndLocksFollowTheLevels) {
    TestGame game;
    // Pages C and B have choices locked by level, and B has no other. The page called Hidden has a
    // preview level out of reach and does not appear. The others come in the order of their first
    // entry and not by tab_index: C, A, B.
    game.setTable("gift_data", R"({"3": {"choice_list": [
        {"tid": 1, "num": 1, "tab_index": 3, "tab_name": "C", "world_lv": 9000},
        {"tid": 3, "num": 2, "tab_index": 1, "tab_name": "A"},
        {"tid": 22, "num": 3, "tab_index": 3, "tab_name": "C"},
        {"tid": 1, "num": 4, "tab_index": 4, "tab_name": "Hidden", "preview_lv": 9000},
        {"tid": 1, "num": 5, "tab_index": 2, "tab_name": "B", "world_lv": 9000, "person_lv": 8000}]}})");
    EXPECT_THAT(mapped(GiftChoices::getPages(*ConfigManager::getGiftCfg(3)), &GiftPage::tabName),
                ElementsAre("C", "A", "B"));
    const auto confirmAfter = [&](std::string_view tap) {
        // Clearing the sent requests and closing the last dialog keeps one case from leaking into
        // the next.
        game.clearSent();
        Game().UI.closeAllDialogOpenUI();
        Game().UI.openUI(UI::AwardBoxChooseView2, {stackOf(kPagedBox)});
        game.tapText(tap);
        game.tap("btn_ok");
        return mapped(game.sent<CS_OPTIONAL_GIFT>(), [](const auto& request) { return request.awardTid.value; });
    };
    // A tap on the locked choice does not select it, so the open one on the same page, 22, is
    // sent.
    EXPECT_THAT(confirmAfter("Needs world level 9000"), ElementsAre(22));
    EXPECT_THAT(confirmAfter("A"), ElementsAre(3));
    // Nothing on this page is open, so the confirmation sends no request.
    EXPECT_THAT(confirmAfter("B"), ElementsAre());
}

TEST(BlankStone, TakesExactlyFourAttributesAcrossTabs) {
    TestGame game;
    BagController::get().clickedBagItem(stackOf(kBlankStone));
    // The stone first opens as a preview, where nothing can be ticked until its use button is
    // tapped.
    EXPECT_FALSE(game.isVisible("cb_choose"));
    game.tap("btn_use");
    // Switches to a tab and ticks its first boxes. The boxes are looked up again for each tap, and
    // a count of 0 only switches the tab.
    const auto tick = [&](std::string_view tab, int count) {
        game.tapText(tab);
        game.settle();
        for (int index = 0; index < count; ++index) game.tap(game.findAll("cb_choose").at(index));
    };
    tick("Warrior", 2);
    game.tap("btn_ok");
    EXPECT_TRUE(game.shows("Choose 4 attributes first."));
    // Two from the other tab and two from here make four, so the third tick is refused.
    tick("General", 3);
    EXPECT_FALSE(game.findAll("cb_choose").at(2).as<Checkbox>()->isChecked());
    // Coming back shows that the ticks of a tab survive while another one is on display.
    tick("Warrior", 0);
    EXPECT_TRUE(game.findAll("cb_choose").at(1).as<Checkbox>()->isChecked());
    game.tap("btn_ok");
    EXPECT_THAT(game.sent<CS_INIT_FUSHI_ATTR>().at(0).attrTypes, ElementsAre(151, 152, 159, 160));
}

TEST(BlankStone, ItsTemplateAloneOpensThePreview) {
    TestGame game;
    // A template id names no held stack, so there is nothing to use and the button stays hidden.
    TipsController::get().openItemTips(kBlankStone);
    EXPECT_TRUE(game.isOpen(UI::FushiOptionalAttrView));
    EXPECT_FALSE(game.isVisible("btn_use"));
}

TEST(BlankStone, WithoutItsRowNothingOpens) {
    TestGame game;
    game.expectError("which has no row");
    // The pouch is an ordinary item without a row for optional attributes, so the dialog reports
    // it and stays shut.
    BagController::get().openFushiOptionalAttrView(stackOf(kCoinPouch), FushiOptionalMode::FromBag);
    EXPECT_FALSE(game.isOpen(UI::FushiOptionalAttrView));
}
