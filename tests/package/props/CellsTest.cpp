/*
 * Builds item, hero, portrait, skill, quantity and cost widgets on one sheet and checks what they
 * show and do. The fixture starts a game, opens the sheet and hands its wt_cell widget to the
 * tests, which build cells into it repeatedly and read the parts back by name. The picker and cost
 * tests use the objects that the sheet itself owns, filled in its setUp. The same sheet is also
 * registered as a scenario, so both uses need its screen and search path registered first.
 */
#include "core/mvc/ModuleDefine.h"
#include "core/mvc/ViewKit.h"
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/common/AttrTexts.h"
#include "package/common/AwardRow.h"
#include "package/common/CostLine.h"
#include "package/common/CostSlot.h"
#include "package/common/EmptyNotice.h"
#include "package/common/GrowthRows.h"
#include "package/common/QuantityPicker.h"
#include "package/hero/HeroTables.h"
#include "package/props/PropsController.h"
#include "package/props/view/PropHead.h"
#include "package/props/view/PropHero.h"
#include "package/props/view/PropItem.h"
#include "package/props/view/PropSkill.h"
#include "platform/device/FileUtils.h"
#include "platform/qx/Slider.h"
#include "support/Scenario.h"
#include "support/SourceRoot.h"
#include "support/Steps.h"

SCREEN(CellSheet)

class CellSheet : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/cellSheet.ui";
    using BaseView::BaseView;

    // These objects are made while the sheet is being constructed, so the widget tree must already
    // answer find() then. They are public because the tests read counts and press costs through
    // them, while setUp gives them their contents.
    Ref<QuantityPicker> slider = QuantityPicker::create(find("wt_slider"));
    Ref<QuantityPicker> input = QuantityPicker::create(find("wt_input"));
    Ref<CostSlot> cost = CostSlot::create(find("wt_cost"));
    Ref<CostSlot> costOnDark = CostSlot::create(find("wt_costOnDark"));

private:
    // The holder gets its size before the row is restacked, so the row is laid out with the final
    // width. Without the restack, a holder added later would not be placed beside the earlier
    // ones.
    Ref<Widget> addHolder(std::string_view rowName, double side) {
        const auto holder = find(rowName)->createChild("wt_holder");
        holder->setSize(side, side);
        find(rowName)->restack();
        return holder;
    }

    void setUp() override {
        const ItemCounts items{{11005, 2},  {11006, 99'999}, {1, 129'999}, {11003, 1},  {3, 150'000'000}, {11004, 30},
                               {24702, 20}, {24909, 150},    {93001, 1},   {93101, 12}, {94101, 1},       {11016, 3},
                               {61001, 1},  {62001, 1},      {40118, 4},   {110303, 1}, {90103, 1},       {1001, 1}};
        showAwards(find("wt_items"), items, {.cellSize = 102});
        // The stars lie on both sides of the changes at six and ten. The remainder picks a
        // different hero for each: 2 gives 10503, 6 gives 10501 and 13 gives 10502. Levels run
        // from 40 to 260, and only the six-star hero uses the alternate look.
        for (const int star : {2, 5, 6, 9, 10, 13})
            PropHero::createHead(addHolder("wt_heroes", 104), 10501 + star % 6,
                                 {.star = star, .lv = 20 * star, .isAlternate = star == 6});
        // Frames run from 0 to 4, so the first portrait uses frame 0, and sex alternates between 1
        // and 0.
        for (int head = 1; head <= 5; ++head)
            PropHead::createHead(addHolder("wt_heads", 128), head,
                                 {.frameId = head - 1, .lv = 30 * head, .sex = head % 2, .fit = true});
        // The skills come from the hero's configuration, so the number of icons follows that
        // table.
        for (const int skill : ConfigManager::getHeroConfig(10501)->skill)
            PropSkill::createHead(addHolder("wt_skills", 100), skill, {.showLv = true});
        // The text and the time are set through the returned cell after it is built. The text
        // "3/5" takes the place of the plain count 3, and 3725 is in seconds, a little over an
        // hour.
        PropItem cell = PropItem::createItem(find("wt_cell"), {11011, 3});
        cell.setItemCount("3/5");
        cell.setItemExpiredTime(3725);
        find<RichLabel>("rlab_cost")->setText(costLine({{1, 5000}, {11015, 999}}, {.showsHeld = true}));
        cost->show({{1, 5000}, {11015, 999}});
        costOnDark->show({3, 150'000});
        // The two rows differ in form: one has an icon beside its old and new value, the other has
        // a caption and no icon.
        showGrowth(find("wt_gains"), {{"1200", "1500", getAttrIconPath(ATTR::HP)}, {"Level cap: 100", "120"}});
        slider->reset({.most = 7, .start = 4});
        input->reset({.most = 20});
        showEmptyNotice(*find("pgv_empty"), true);
    }
};

namespace {

// Both the fixture and the scenario pass this as registerMore, so it runs before anything opens
// the sheet. The search path lets the sheet's relative file name be found under tests/content.
void registerCellSheet(ModuleDefine& modules) {
    FileUtils::get().addSearchPath(sourceRoot() / "tests/content");
    modules.screensOf<PropsController>().addScreen(UI::CellSheet);
}

class Cells : public testing::Test {
protected:
    // A part that does not exist counts as not shown instead of failing the test. A part that
    // exists must be visible together with its parents, so hiding a container hides everything in
    // it for these checks.
    bool shows(std::string_view part) const {
        const auto widget = holder->findOptional(part);
        return widget && widget->isVisibleInTree();
    }
    // Gives an empty string both for a hidden or missing label and for a visible one without text,
    // so a test that expects "" accepts either.
    std::string textOf(std::string_view part) const { return shows(part) ? holder->find<Label>(part)->getText() : ""; }
    // Lists each visible widget as its name joined to its picture, so a changed picture counts as
    // a difference as well as an added or missing part. Sorting makes the result independent of
    // the order of the children, and repeated names are kept.
    std::vector<std::string> shownParts() const {
        std::vector<std::string> parts;
        for (const auto& widget : holder->collectTree())
            if (widget->isVisibleInTree()) parts.push_back(widget->getName() + widget->getPicture());
        std::ranges::sort(parts);
        return parts;
    }

    // The order of these members matters: the game must exist before the sheet is opened in it,
    // and the sheet before its holder is looked up. They are destroyed in the reverse order.
    TestGame game{{.registerMore = registerCellSheet}};
    Ref<CellSheet> sheet = Game().UI.openUI(UI::CellSheet).as<CellSheet>();
    Ref<Widget> holder = sheet->find("wt_cell");
};

}  // namespace

SCENARIO(CellSheet, .registerMore = registerCellSheet) {
    Game().UI.openUI(UI::CellSheet);
}

TEST_F(Cells, CountsAreGroupedAndThenCutToUnits) {
    // A single item shows no number. Grouped digits last up to 99,999, and from 100,000 on the
    // number is cut, not rounded: 129,999 becomes 129K, although 130K would be nearer.
    const std::pair<Amount, std::string> cases[] = {{1, ""},           {2, "2"},          {99'999, "99,999"},
                                                    {100'000, "100K"}, {129'999, "129K"}, {150'000'000, "150M"}};
    for (const auto& [count, text] : cases) {
        PropItem::createItem(holder, {11005, count});
        EXPECT_EQ(textOf("lab_itemCount"), text);
    }
}

TEST_F(Cells, MarksFollowTheKindOfItem) {
    // The expected names must stand in the order of the marks list below, because the filter keeps
    // that order before the names are joined. For 94101 this gives "stepLabel labelStar".
    const std::pair<int, std::string> cases[] = {{24702, "imgChipIcon img_camp"},
                                                 {93101, "imgChipIcon img_camp"},
                                                 {93001, "img_camp lab_itemViceLv"},
                                                 {61001, "dress_icon"},
                                                 {62001, "skillFashionIcon"},
                                                 {94101, "stepLabel labelStar"},
                                                 {11016, "labelStar"},
                                                 {11004, "spineE25104_QM"}};
    const std::vector<std::string> marks{"imgChipIcon",      "img_camp",  "lab_itemViceLv", "dress_icon",
                                         "skillFashionIcon", "stepLabel", "labelStar",      "spineE25104_QM"};
    for (const auto& [tid, expected] : cases) {
        PropItem::createItem(holder, {tid, 1});
        // The whole set of visible marks is compared, so a mark left over from the previous item
        // fails the test just like a missing one.
        EXPECT_EQ(join(filtered(marks, [&](const auto& mark) { return shows(mark); }), " "), expected) << tid;
    }
    // This item is checked for layout: its fifth star and its count must stand at these exact
    // positions within the cell.
    PropItem::createItem(holder, {24909, 2});
    EXPECT_EQ(holder->find("imgStarIcon5")->getPosition(), Vec2(92.5, 5));
    EXPECT_EQ(holder->find("lab_itemCount")->getPositionY(), 10);
}

TEST_F(Cells, ARebuiltCellShowsNothingOfWhatWasThere) {
    // Each of the three plain builds is followed by each of the three rich ones, nine pairs in
    // all. This covers a change between kinds of cell as well as a rebuild of the same kind.
    const std::function<void()> plain[] = {[&] {
                                               PropItem::createItem(holder, {11005, 1});
                                           },
                                           [&] { PropHero::createHead(holder, 10101, {.twoImage = 1}); },
                                           [&] { PropHead::createHead(holder, 1); }};
    const std::function<void()> rich[] = {
        [&] {
            PropItem cell = PropItem::createItem(holder, {92001, 5}, {.isShowName = true});
            cell.setItemCount("3/5");
            cell.updateBagLvShow();
            cell.setItemExpiredTime(90'000);
            // 90,000 seconds are 25 hours; the hours run past 24 and are not turned into days.
            EXPECT_EQ(textOf("lab_time"), "25:00:00");
        },
        [&] { PropHero::createHead(holder, 10501, {.star = 13, .lv = 99, .isAlternate = true}); },
        [&] { PropHead::createHead(holder, 2, {.frameId = 3, .lv = 9, .sex = 1}); }};
    for (const auto& buildPlain : plain) {
        // The baseline must come from an empty holder. Otherwise the second plain build would
        // start on remains of the last rich one, and the comparison would accept them as part of
        // the fresh state.
        holder->destroyChildren();
        buildPlain();
        const auto fresh = shownParts();
        for (const auto& buildRich : rich) {
            buildRich();
            buildPlain();
            EXPECT_EQ(shownParts(), fresh);
        }
    }
}

TEST_F(Cells, HeroStarsChangeTheirKindAtSixAndTen) {
    // Each case gives the stars, the number of icons, their picture and the number written with
    // them. Up to five, one icon stands for one star; from six to nine the icons count what
    // exceeds five, so 9 shows four; from ten on there is one icon, and 13 adds the number 3.
    const std::tuple<int, int, std::string, std::string> cases[] = {{5, 5, "common_90074.png", ""},
                                                                    {6, 1, "common_90075.png", ""},
                                                                    {9, 4, "common_90075.png", ""},
                                                                    {13, 1, "common_90073.png", "3"},
                                                                    {10, 1, "common_90073.png", ""}};
    for (const auto& [star, count, picture, number] : cases) {
        PropHero::createHead(holder, 10501, {.star = star});
        EXPECT_TRUE(shows(fmt::format("imgStarIcon{}", count))) << star;
        // Together with the line above this pins the count: the last expected icon is visible and
        // the next one is not.
        EXPECT_FALSE(shows(fmt::format("imgStarIcon{}", count + 1))) << star;
        EXPECT_EQ(holder->find("imgStarIcon1")->getPicture(), picture);
        EXPECT_EQ(textOf("lab_count"), number);
        EXPECT_EQ(shows("spineE51120_QM"), star >= 10);
    }
}

TEST_F(Cells, WhatTheClientDoesNotKnowLeavesItsCellEmpty) {
    // The errors are announced before the builds that cause them. Both unknown ids still return a
    // cell, and calling setters on it must neither fail nor bring the hidden content back. The
    // valid item in between shows that an emptied holder can be used again.
    game.expectError("hero_data has no config:7");
    game.expectError("can't find the item:99");
    PropHero::createHead(holder, 10501).setLvTextColor({});
    PropHero::createHead(holder, 7).setStarVisible(true);
    EXPECT_FALSE(holder->find("contentItem")->isVisible());
    PropItem::createItem(holder, {11005, 1});
    EXPECT_TRUE(holder->find("contentItem")->isVisible());
    PropItem::createItem(holder, {99, 1}).setColorItemCount({}, "3/5");
    EXPECT_FALSE(holder->find("contentItem")->isVisible());
}

TEST_F(Cells, OnlyTheLastBuildAnswersATap) {
    int first = 0, second = 0;
    // The holder is built three times and tapped twice. The first tap must reach only the
    // portrait's handler, not that of the item it replaced. The last build has isShowTips off, and
    // then its own handler stays silent too, hence 0 and 1.
    PropItem::createItem(holder, {11005, 1}, {.onTap = detached([&] { ++first; })});
    PropHead::createHead(holder, 1, {.onTap = detached([&] { ++second; })});
    game.tap("wt_cell.contentItem");
    PropItem::createItem(holder, {11005, 1}, {.isShowTips = false, .onTap = detached([&] { ++first; })});
    game.tapAt(holder->getScreenRect().center());
    EXPECT_EQ(std::pair(first, second), std::pair(0, 1));
}

TEST_F(Cells, TheQuantityStaysWithinItsRange) {
    const auto slider = sheet->find<Slider>("sld_count");
    // The slider's values run from 10 to 90 and the range here is 1 to 7. Position 50 is halfway,
    // 3.5 of 7, and gives 4; position 10 still gives 1. After the event the thumb moves to the
    // place of its count, for 4 to 10 + 320 / 7 = 55 in whole numbers.
    for (const auto& [position, count] : {std::pair{10, 1}, {11, 1}, {50, 4}, {90, 7}}) {
        slider->setValue(position);
        slider->fireEvent(WidgetEvent::ValueChanged);
        EXPECT_EQ(sheet->slider->getCount(), count);
        EXPECT_EQ(slider->getValue(), 10 + 80 * count / 7);
    }
    // The last case left the count at 7, the most allowed, so nothing more can be added.
    EXPECT_FALSE(sheet->find("wt_slider.btn_add")->isEnabled());

    // Touching the resting thumb changes nothing, though a finger misses its middle by a pixel.
    const Rect bar = slider->getScreenRect();
    for (const int most : {7, 10}) {
        // A reset without a start begins at 1, so the first press of the button makes 2, where the
        // inner loop starts.
        sheet->slider->reset({.most = most});
        for (int count = 2; count <= most; ++count) {
            game.tap("wt_slider.btn_add");
            for (const double miss : {-1, 1}) {
                game.tapAt({bar.x + bar.width * slider->getRatio() + miss, bar.center().y});
                EXPECT_EQ(sheet->slider->getCount(), count) << "of " << most;
            }
        }
    }

    // The input was set up with 20 as its most: 0 is raised to 1 and 999 is lowered to 20.
    for (const auto& [typed, count] : {std::pair{"12", 12}, {"0", 1}, {"999", 20}}) {
        game.type("edit_count", typed);
        EXPECT_EQ(sheet->input->getCount(), count);
    }
}

TEST_F(Cells, ACostFollowsWhatIsHeldAndAPressTestsItThen) {
    // The two entries are looked up once and read again after each change, without another show(),
    // so the row must update these same widgets when the holdings change.
    const Ref<Widget> coins = sheet->find("wt_cost.wt_entry1"), flutes = sheet->find("wt_cost.wt_entry2");
    const auto colorOf = [](const Ref<Widget>& entry) { return entry->find<Label>("lab_count")->getTextColor(); };
    EXPECT_EQ(TestGame::text(coins), "8650K/5,000");
    EXPECT_EQ(TestGame::text(flutes), "2/999");
    // The colour tells whether an entry is covered: coins are, flutes are not. Once the coins fall
    // one short, at 4,999 of 5,000, both colours must agree.
    EXPECT_NE(colorOf(coins), colorOf(flutes));

    setPlayer(game, AttributeDefine::KING_COIN, 4999);
    EXPECT_EQ(TestGame::text(coins), "4,999/5,000");
    EXPECT_EQ(colorOf(coins), colorOf(flutes));
    EXPECT_FALSE(sheet->cost->pay());
    EXPECT_TRUE(game.shows("Owned: 4999")) << "the first that is short leads to its sources";

    const Ref<ItemVo> flute = BagController::get().getModel().getBagItemVoByTID(11015);
    // The update carries the id of the flutes already held, so it changes that record's number
    // from 2 to 999.
    game.push(SC_PACKAGE_UPDATE{.updated = {{.id = flute->getID(), .tid = 11015, .num = 999}}});
    setPlayer(game, AttributeDefine::KING_COIN, 5000);
    EXPECT_EQ(TestGame::text(flutes), "999/999");
    // Both entries are now held in exactly the needed amount, and that is enough to pay.
    EXPECT_TRUE(sheet->cost->pay());
}

TEST_F(Cells, ARowThatIsFilledAgainShowsOnlyItsNewCost) {
    const Ref<Widget> row = sheet->find("wt_cost");
    // setUp already filled this row with two entries through another object. The new one must
    // clear those as well, leaving a single entry.
    const Ref<CostSlot> next = CostSlot::create(row);
    next->show({3, 1});
    EXPECT_EQ(row->findNumbered("wt_entry").size(), 1u);
}

TEST_F(Cells, AScreenSaysWhichShortEntryCountsAndWhereItLeads) {
    std::vector<int> asked;
    // One callback serves both a short payment and a tap, so the order of the recorded ids tells
    // the two apart.
    const auto note = detached([&asked](const ItemCount& entry) { asked.push_back(entry.tid); });
    const Ref<Widget> row = sheet->find("wt_cost");
    const auto cost = CostSlot::create({row->find("wt_entry1"), row->find("wt_entry2")},
                                       {.shortEntry = ShortEntry::Last, .onShort = note, .onTap = note});
    // Both entries are short. With ShortEntry::Last the failed payment reports 3, the second
    // entry, and not 11015, which the default choice would have taken. The tap then reports the
    // entry that was touched.
    cost->show({{11015, 999}, {3, 1'000'000}});
    EXPECT_FALSE(cost->pay());
    game.tap(row->find("wt_entry1"));
    EXPECT_THAT(asked, testing::ElementsAre(3, 11015));
    cost->show({3, 1});
    EXPECT_TRUE(cost->pay());
    // Entries handed in by the screen are hidden when the cost needs fewer of them, and they
    // remain in the row.
    EXPECT_FALSE(row->find("wt_entry2")->isVisible());
}
