/*
 * Loads small layouts from text and checks where widgets end up, how styles and includes build the
 * tree, how names are found and how mistakes are reported. Each layout is opened as ui/test.ui on
 * a screen of 720 x 1280 unless a test changes the frame. Rectangles have their origin at the
 * bottom left, so a widget docked to the top has a large y.
 */
#include "platform/qx/Button.h"
#include "platform/qx/QxFixture.h"
#include "platform/qx/StateContainer.h"

using testing::ElementsAre, testing::HasSubstr, testing::StrEq, testing::ThrowsMessage;

namespace {

class LayoutTest : public QxFixture {};

TEST_F(LayoutTest, PlacesWidgets) {
    // Margins go top, right, bottom, left: "1 2 3 4" leaves 720 - 2 - 4 = 714 by 1280 - 1 - 3 =
    // 1276 and overrides the size. In the Column, the hidden row takes neither height nor gap, so
    // the growing one gets 1280 - 40 - 100 - 30 - 20 = 1090. With "around", the free 600 give each
    // button 150 on either side, which puts the second at 150 + 60 + 300 = 510. A third 300 does
    // not fit beside 300 + 10 + 300, so it wraps to 1280 - 50 - 20 - 50 = 1160.
    const std::pair<std::string, Rect> cases[] = {
        {R"(<Widget name="a" size="100 80"/>)", {310, 600, 100, 80}},
        {R"(<Widget name="a" dock="fill" margin="1 2 3 4" size="5 5"/>)", {4, 3, 714, 1276}},
        {R"(<Widget name="a" dock="top" height="10%"/>)", {0, 1152, 720, 128}},
        {R"(<Widget name="a" dock="bottom-right" x="-10" size="40 40"/>)", {670, 0, 40, 40}},
        {R"(<Widget dock="top" height="0"><Widget name="a" y="-75" size="20 20"/></Widget>)", {350, 1195, 20, 20}},
        {R"(<Column dock="fill" padding="20" gap="10"><Row height="100"/><Row height="50" visible="false"/>
            <Row name="a" grow="1"/><Row height="30"/></Column>)",
         {20, 60, 680, 1090}},
        {R"(<Row dock="top" height="100"><Spacer/><Button name="a" size="60 40"/></Row>)", {660, 1210, 60, 40}},
        {R"(<Row dock="bottom" justify="around"><Button size="60 40"/><Button name="a" size="60 40"/></Row>)",
         {510, 0, 60, 40}},
        {R"(<Row name="a" gap="10" padding="5"><Button size="60 40"/><Button size="20 90"/></Row>)",
         {310, 590, 100, 100}},
        {R"(<Grid dock="top" gap="10 20"><Button size="300 50"/><Button size="300 50"/><Button name="a" size="300 50"/></Grid>)",
         {0, 1160, 300, 50}},
        {R"(<Grid dock="top" columns="2" gap="20"><Row height="50"/><Row name="a" height="50"/></Grid>)",
         {370, 1230, 350, 50}},
    };
    for (const auto& [xml, expected] : cases) {
        open("<UI>" + xml + "</UI>");
        EXPECT_EQ(rectOf("a"), expected) << xml;
    }
}

TEST_F(LayoutTest, DocksAgainstTheRealScreen) {
    // The frame is half as wide as the layout's 720, so the scale is 0.5 and the screen becomes
    // 780 / 0.5 = 1560 high. The widget is measured in frame units: 50 x 50, at 780 - 50 = 730.
    director.setFrameSize({360, 780});
    open(R"(<UI><Widget name="a" dock="top-left" size="100 100"/></UI>)");
    EXPECT_EQ(screen->getSize(), Size(720, 1560));
    EXPECT_EQ(rectOf("a"), (Rect{0, 730, 50, 50}));
}

TEST_F(LayoutTest, StylesAndIncludesBringWidgetsAndTakeChildren) {
    // "Label" applies to labels by their type, while the others are asked for by name. "dialog"
    // takes the mask from its base, and its two slots receive children: the unnamed one in the
    // body, the one called "foot" in the row.
    write("ui/UIResource.config", R"(<Styles>
        <Constant name="big" value="40"/>
        <Style name="Label" fontSize="10" color="#010203"/>
        <Style name="modal" mask="#00000080"/>
        <Style name="heading" fontSize="@big"/>
        <Style name="dialog" base="modal"><Param name="title"/><Param name="height" default="800"/>
          <Widget name="form" width="600" height="$height"><Label name="title" style="heading" text="$title"/>
            <Widget name="body" dock="fill"><Slot/></Widget><Row name="foot"><Slot name="foot"/></Row></Widget>
        </Style></Styles>)");
    // Hands slots on: its page goes into the dialog's body and offers a slot there, and its slot
    // "buttons" sits inside the dialog's "foot". The file lies in ui/frames, yet the include below
    // asks for ui/frame.ui.
    write("ui/frames/frame.ui", R"(<UI style="dialog" title="#140"><Column name="page"><Slot/></Column>
        <Slot name="buttons" slot="foot"/></UI>)");
    // The height of 500 passes through the frame to the dialog's parameter and replaces its
    // default of 800.
    open(
        R"(<UI><Include layout="ui/frame.ui" height="500"><Label name="own"/><Button name="ok" slot="buttons" text="OK"/>
        </Include></UI>)");

    EXPECT_TRUE(screen->isMaskEnabled());
    EXPECT_EQ(screen->find("form")->getHeight(), 500);
    // The named style wins over the type style: 40 from the constant instead of 10.
    EXPECT_EQ(screen->find<Label>("form.title")->getFontSize(), 40);
    EXPECT_EQ(screen->find<Label>("body.page.own")->getTextColor(), Color::hex(0x010203));
    EXPECT_EQ(screen->find<Label>("foot.ok.lab_btnName")->getText(), "OK");
    EXPECT_EQ(screen->createChild<Label>("made", "heading")->getFontSize(), 40);
    // The id comes from "#140" in the included frame, so ids are gathered through includes.
    EXPECT_THAT(WidgetManager::get().getLayoutTextIds("ui/test.ui"), ElementsAre(140));

    // The resolver affects texts when a layout is loaded, hence the second load before the check.
    WidgetManager::get().setTextResolver(detached([](int id) { return fmt::format("text {}", id); }));
    screen->load("ui/test.ui");
    EXPECT_EQ(screen->find<Label>("title")->getText(), "text 140");
}

TEST_F(LayoutTest, MistakesNameFileAndLine) {
    for (const std::string wrong :
         {"<Lable/>", "<Label txet='a'/>", "<Row gap='wide'/>", "<Row style='none'/>", "<Row>",
          "<Label color='@none'/>", "<Label text='$none'/>", "<UI/>", "<Row width='nan'/>",
          "<Include layout='ui/none.ui'/>", "<Include layout='ui/test.ui'/>"})
        EXPECT_THAT([&] { open("<UI>\n" + wrong + "</UI>"); }, ThrowsMessage<Error>(HasSubstr("test.ui:2: "))) << wrong;
}

TEST_F(LayoutTest, FindsTheNearestButNotInAChildScreen) {
    write("ui/page.ui", R"(<UI><Label name="inPage"/></UI>)");
    open(R"(<UI><Widget name="box"><Label name="a"/></Widget><Button name="a"/></UI>)");
    screen->createChild<UIRoot>("page")->load("ui/page.ui");
    // The button is a direct child and wins over the label in the box, although the label comes
    // first in the text. A path reaches the deeper one.
    EXPECT_EQ(screen->find("a")->getType(), "Button");
    EXPECT_EQ(screen->find("box.a")->getType(), "Label");
    // A screen inside a screen keeps its names to itself, so two pages may use the same ones.
    EXPECT_EQ(screen->findOptional("inPage"), nullptr);
    EXPECT_THAT([&] { screen->find<Button>("box.a"); },
                ThrowsMessage<Error>(StrEq("ui/test.ui: box.a is a Label, not a Button")));
    EXPECT_THAT([&] { screen->find("box.b"); }, ThrowsMessage<Error>(HasSubstr("ui/test.ui")));
}

TEST_F(LayoutTest, NumberedWidgetsRunUntilTheFirstGap) {
    open(R"(<UI><Label name="n2"/><Row><Label name="n1"/></Row><Label name="n4"/></UI>)");
    // Numbers give the order, not places in the tree: n1 is nested and comes after n2. As there is
    // no n3, n4 is not reached. A missing first number is an error instead of an empty result.
    EXPECT_THAT(screen->findNumbered("n"), ElementsAre(screen->find("n1"), screen->find("n2")));
    EXPECT_THAT([&] { screen->findNumbered("m"); }, ThrowsMessage<Error>(HasSubstr("m1")));
}

TEST_F(LayoutTest, LabelsFollowShrinkOrWrap) {
    open(R"(<UI><Label name="free" dock="top-right"/><Label name="boxed" width="100"/>
        <Column name="panel" width="200" padding="10"><Column><Label name="long" wrap="true"/></Column>
        <Row name="after" height="20"/></Column></UI>)");
    screen->find<Label>("free")->setText("Grows leftwards");
    EXPECT_GT(rectOf("free").width, 100);
    // The right edge is docked, so the growing text must move the left one.
    EXPECT_NEAR(rectOf("free").right(), 720, 1e-6);

    const auto boxed = screen->find<Label>("boxed");
    // This text still fits once it is made smaller; the longer one below exceeds what shrinking
    // can do, which overflowsBox reports.
    boxed->setText("Just too long");
    EXPECT_FALSE(boxed->overflowsBox());
    boxed->setText("Far too long to be shrunk into it");
    EXPECT_TRUE(boxed->overflowsBox());

    const auto wrapped = screen->find<Label>("long");
    wrapped->setText("A text that needs three lines or more at this width");
    EXPECT_GT(wrapped->getHeight(), 70);
    wrapped->setText("Incomprehensible");
    EXPECT_LT(wrapped->getHeight(), 30) << "a long word shrinks before it is cut";
    // A word this long would not fit on a line even when shrunk, so it is cut into lines at a
    // readable size, which makes it tall.
    wrapped->setText("Ha" + std::string(60, 'a'));
    EXPECT_GT(wrapped->getHeight(), 100) << "but not in vain";
    wrapped->setText("A text that needs three lines or more at this width");
    // Carries the label's new height up through the inner column to the panel. The 40 below are
    // the padding of 10 at top and bottom and the row of 20.
    wrapped->restack(Fit::Ancestors);
    EXPECT_NEAR(rectOf("panel").height, wrapped->getHeight() + 40, 1e-6);
    EXPECT_NEAR(rectOf("after").top(), rectOf("long").y, 1e-6);
}

TEST_F(LayoutTest, ChildrenFollowASizeUnlessCodeMovedThemAndClonesKeepBoth) {
    open(R"(<UI><StateContainer name="form" size="200 200" state="1"><Widget name="a" dock="top" height="20"/>
        <Widget name="b" dock="top" height="20"/></StateContainer></UI>)");
    screen->find("b")->setPosition(1, 2);
    screen->find("form")->setHeight(400);
    const auto copy = screen->find("form")->clone().as<StateContainer>();
    // Positions are those of the middle: docked to the top of 400 with a height of 20, that is 400
    // - 10 = 390. The widget moved by code stays at (1, 2).
    EXPECT_EQ(copy->find("a")->getPositionY(), 390);
    EXPECT_EQ(copy->find("b")->getPosition(), Vec2(1, 2));
    // State 1 shows the second child, b. Changing the copy's state must leave the original as it
    // is.
    EXPECT_FALSE(copy->find("a")->isVisible());
    copy->setState(0);
    EXPECT_TRUE(copy->find("a")->isVisible());
    EXPECT_FALSE(screen->find("a")->isVisible());
}

}  // namespace
