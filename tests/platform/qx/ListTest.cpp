/*
 * Drives lists with simulated touches, wheel turns and time, and checks which rows exist, where
 * they stand and which events were heard. Tests open a list, act on it, let run pass the time for
 * animations, and then compare offsets and the shared record "heard". Offsets grow as the content
 * moves up or to the left.
 */
#include "platform/engine/Action.h"
#include "platform/engine/LiveCounts.h"
#include "platform/qx/Label.h"
#include "platform/qx/List.h"
#include "platform/qx/ListBox.h"
#include "platform/qx/QxFixture.h"

using testing::ElementsAre, testing::IsEmpty, testing::SizeIs;
using enum WidgetEvent;

namespace {

class ListTest : public QxFixture {
protected:
    /// A view of 400 x 400 about the middle of the screen.
    void openList(std::string_view attributes, int count, std::string_view row = R"(height="100")") {
        list = open(fmt::format(R"(<UI><List name="list" size="400 400" {}>
            <Widget template="row" {}><Button name="buy" dock="fill"/></Widget></List></UI>)",
                                attributes, row))
                   ->find<List>("list");
        // The row function runs again whenever a row is filled and subscribes anew each time. A
        // reused row must therefore have lost its earlier subscription, or one tap would be noted
        // for several items.
        list->setRows(count, [this](Widget& row, int index) {
            row.find("buy")->subscribeEvent(Clicked, note(fmt::format("buy {}", index)));
        });
    }

    // Ten above the middle of the screen, which is the edge between rows 1 and 2. Row 1 spans 640
    // to 740, so a touch here clearly meets it.
    static constexpr Vec2 kMiddle{360, 650};
    Ref<List> list;
};

TEST_F(ListTest, ReusesRowsAndOneTapBuysOneThing) {
    openList("", 2000);
    EXPECT_EQ(list->getItem(1)->getScreenRect(), (Rect{160, 640, 400, 100}));
    // Four rows of 100 fill the view, so the fifth has no widget yet.
    EXPECT_EQ(list->getItem(4), nullptr);
    drag(kMiddle, {0, 250});
    run(0.1);
    // The drag began on a button, but moving that far must not count as a click.
    EXPECT_THAT(heard, IsEmpty());
    EXPECT_NEAR(list->getOffset().y, 250, 1e-6);

    const int nodes = LiveCounts::get().nodes();
    list->scrollToItem(1500, 0.3);
    run(0.4);
    tap(kMiddle);
    // Row 1500 stands at the top, so the touched second place shows 1501. That the node count is
    // unchanged shows that rows are reused along the way.
    EXPECT_THAT(heard, ElementsAre("buy 1501"));
    EXPECT_EQ(LiveCounts::get().nodes(), nodes);

    list->setItemCount(6);
    // Six rows are 600 high in a view of 400, so the old offset is drawn back to 200, the furthest
    // possible.
    EXPECT_EQ(list->getOffset().y, 200);
    list->setItemCount(6, ScrollPosition::Reset);
    EXPECT_EQ(list->getOffset().y, 0);
    screen->destroy();
    EXPECT_LT(LiveCounts::get().nodes(), 6);
}

TEST_F(ListTest, ARedrawDropsActionsAndEffectsButNotATapUnderWay) {
    openList("", 3);
    const auto button = list->getItem(1)->find("buy");
    button->addChild(make<Node>());
    button->runAction(act::scaleTo(1, 0.5));
    touch(TouchEvent::Phase::Began, kMiddle);
    // Half of the action's second has passed, so the button is caught in the middle of scaling,
    // with the finger still down.
    run(0.5);
    list->refreshItems();
    touch(TouchEvent::Phase::Ended, kMiddle);
    run(0.1);
    EXPECT_THAT(heard, ElementsAre("buy 1"));
    EXPECT_EQ(button->getScale(), 1);
    EXPECT_THAT(button->getChildren(), IsEmpty());
}

TEST_F(ListTest, ReportsRowsInOrderAndSurvivesARebuildFromAHandler) {
    openList("", 2);
    list->subscribeEvent(ItemRemove,
                         detached([this](auto& event) { heard.push_back(fmt::format("-{}", event.index)); }));
    list->subscribeEvent(ItemAdd, detached([this](auto& event) {
                             heard.push_back(fmt::format("+{}", event.index));
                             // Rebuilds the list while setItems is still adding its rows. The
                             // outer build must stop there: "+2" is not heard, both rows are
                             // removed again, and only one is added.
                             if (event.index == 1) list->setItemCount(1);
                         }));
    list->setItems(std::vector{7, 8, 9}, [](Widget& row, int item) { row.setTag(item); });
    EXPECT_THAT(heard, ElementsAre("-0", "-1", "+0", "+1", "-0", "-1", "+0"));
    EXPECT_THAT(list->getContainer()->getChildren(), SizeIs(1));
}

TEST_F(ListTest, GlidesBouncesAndTakesTheWheel) {
    openList(R"(columns="auto")", 400, R"(size="100 100")");
    // Four cells of 100 fit across 400, so item 5 is the second cell of the second line.
    EXPECT_EQ(list->getItem(5)->getScreenRect(), (Rect{260, 640, 100, 100}));
    list->subscribeEvent(AutoScrollEnded, note("rests"));
    drag(kMiddle, {0, -200});
    // Pulling beyond the start moves the content past its edge; within the next second it has to
    // return to 0.
    EXPECT_LT(list->getOffset().y, 0);
    run(1);
    EXPECT_EQ(list->getOffset().y, 0);

    director.input().wheel.send({kMiddle, {0, -1}});
    run(0.3);
    EXPECT_EQ(list->getOffset().y, 120);

    drag(kMiddle, {0, 200}, 0);
    EXPECT_TRUE(WidgetManager::get().isAnyScrollMoving());
    run(3);
    // Wheel and drag account for 120 + 200 = 320, so the rest comes from gliding on after the
    // release.
    EXPECT_GT(list->getOffset().y, 500);
    EXPECT_FALSE(WidgetManager::get().isAnyScrollMoving());
    // One each for the bounce, the wheel and the glide.
    EXPECT_THAT(heard, ElementsAre("rests", "rests", "rests"));
}

TEST_F(ListTest, PagesComeToRestWhole) {
    openList(R"(direction="horizontal" paged="true")", 3, "");
    list->subscribeEvent(PageIndexChanged, note("turned"));
    // A page is 400 wide. A drag of 50 falls back and one of 120 turns the page, so half a width
    // is not needed. The second -300 meets the last page, which leaves three turns in five drags.
    for (const auto& [distance, page] : {std::pair{-50, 0}, {-120, 1}, {-300, 2}, {-300, 2}, {120, 1}}) {
        drag(kMiddle, {distance, 0});
        run(0.5);
        EXPECT_EQ(list->getPageIndex(), page);
        EXPECT_EQ(list->getItem(page)->getScreenRect(), list->getScreenRect());
    }
    EXPECT_THAT(heard, SizeIs(3));
}

TEST_F(ListTest, ANestedListTakesOnlyDragsAlongIt) {
    open(R"(<UI><List name="list" size="400 400"><Widget template="row" height="100">
        <List name="inner" dock="fill" direction="horizontal"><Widget template="cell" width="100"/></List>
        </Widget></List></UI>)");
    list = screen->find<List>("list");
    list->setRows(20, [](Widget& row, int) { row.find<List>("inner")->setItemCount(20); });
    // The first drag is mostly sideways and goes to the inner list, the second mostly upright and
    // goes to the outer one. Each ignores the smaller part, so the offsets are exactly 100 and 50.
    drag(kMiddle, {-100, 10});
    drag(kMiddle, {-10, 50});
    EXPECT_NEAR(list->getItem(1)->find<List>("inner")->getOffset().x, 100, 1e-6);
    EXPECT_NEAR(list->getOffset().y, 50, 1e-6);
}

TEST_F(ListTest, AListBoxStacksRowsOfDifferingHeights) {
    open(R"(<UI><ListBox name="box" size="200 100" gap="10">
        <Column template="row"><Label name="text" wrap="true"/></Column></ListBox></UI>)");
    const auto box = screen->find<ListBox>("box");
    box->setItems(std::vector<std::string>{"One line", "A text that needs three lines or more at this width", "Last"},
                  [](Widget& row, const std::string& text) { row.find<Label>("text")->setText(text); });
    // Looks the row up at each call, as removing a row shifts the indices: after removeItem(1),
    // index 1 is the former row 2.
    const auto rect = [&](int index) { return box->getItem(index)->getScreenRect(); };
    EXPECT_GT(rect(1).height, 2.5 * rect(0).height);
    EXPECT_NEAR(rect(2).top(), rect(1).y - 10, 1e-6);
    box->getItem(2)->scrollIntoView();
    // The last row lies below the view, so it is scrolled just far enough for its lower edge to
    // meet that of the box.
    EXPECT_NEAR(rect(2).y, rectOf("box").y, 1e-6);
    box->removeItem(1);
    EXPECT_NEAR(rect(1).top(), rect(0).y - 10, 1e-6);
}

}  // namespace
