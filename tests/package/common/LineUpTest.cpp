/*
 * Shows teams, artifacts, dragon skills and a carousel on one sheet, then checks where heroes
 * stand, how two rows swap and how a finger turns the carousel. The sheet builds the carousel in
 * setUp and fills everything in active, which needs that carousel. Its callbacks record the front
 * cards and the nearness of each card in public fields, and the tests read those along with the
 * widgets themselves.
 */
#include "core/mvc/ModuleDefine.h"
#include "core/mvc/ViewKit.h"
#include "package/common/Carousel.h"
#include "package/common/TeamCompanions.h"
#include "package/common/TeamRow.h"
#include "package/dragon/DragonTables.h"
#include "package/props/PropsController.h"
#include "platform/device/FileUtils.h"
#include "support/Scenario.h"
#include "support/SourceRoot.h"
#include "support/Steps.h"

using testing::ElementsAre;

SCREEN(LineUpSheet)

/// Teams as other players' packets describe them, and a carousel of four whose arrows only hint.
class LineUpSheet : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/lineUpSheet.ui";
    using BaseView::BaseView;

    void active() {
        // Health is out of 1000, so the hero on cell 2 with 0 is the one shown as dead.
        showLineUp(*find("wt_left"), {hero(1, 10501, 600), hero(2, 20510, 0), hero(5, 30508, 1000)}, 1);
        TeamHero chosen = hero(6, 40509, 10);
        chosen.isChosen = true;
        // The hero on cell 8 is given no health at all, which differs from 0: his bar is hidden
        // and he does not count as dead.
        showLineUp(*find("wt_right"), {hero(4, 10501, 300), chosen, {.tid = 50509, .cell = 8}});
        showLineUp(*find("wt_own"), {{.tid = 10501, .look = {.star = 10}, .cell = 1}, {.tid = 20510, .cell = 11}});

        showArtifact(*find("wt_artifact"), {.id = 1});
        showArtifact(*find("wt_artifact2"), {.id = 999});
        showDragonSkills(*find("wt_dragon"), {skillOf(1001), skillOf(1003)});
        find<Label>("wt_balls.lbl_dragon_lv")->setText("Dragon Lv. 30");
        showDragonSlots(*find("wt_balls"), {{1, 1001}, {2, 0}, {4, 1003}}, {.showsStars = true});

        showTeam(*find("wt_team1"), {.name = teamName(0),
                                     .fight = "1200",
                                     .formationId = 2,
                                     .heroes = {{.tid = 10501, .cell = 11}, {.tid = 20510, .cell = 3}}});
        // A hidden team passes no heroes, yet its row must show five places, so that the number of
        // heroes is not given away.
        showTeam(*find("wt_team2"), {.name = teamName(1), .isHidden = true});
        carousel->show(0);
    }

    std::vector<int> fronts;
    // The parentheses matter: braces would make one element of value 4 instead of four zeros.
    // Writing through at() needs the slot of each card to exist.
    std::vector<double> nearness = std::vector<double>(4);
    Ref<Carousel> carousel;

private:
    void setUp() override {
        carousel =
            Carousel::create(find("wt_ring"), findNumbered("wt_card"),
                             {.poseAt = detached([](int place, int) { return poseAt(place); }),
                              .swipe = 200,
                              .leftArrow = find("btnLeft"),
                              .rightArrow = find("btnRight"),
                              .canTapArrows = false,
                              .onFront = whileAlive([this](int card) { fronts.push_back(card); }),
                              .onMove = whileAlive([this](int card, double value) { nearness.at(card) = value; })});
    }
    static TeamHero hero(int cell, int tid, Amount hp) {
        return {.tid = tid, .look = {.star = 5, .lv = 80}, .cell = cell, .health = HeroHealth{hp, 1000}};
    }
    static int skillOf(int ball) { return ConfigManager::getDragonBallConfig(ball)->skill; }
    // The place counts from the front card: 0 is the middle, 1 stands at 470 on the right, 3 at
    // 170 on the left, and 2 is small and faint behind the front one.
    static CardPose poseAt(int place) {
        constexpr double kMiddle = 320;
        switch (place) {
            case 0: return {.position = {kMiddle, 75}, .order = 10};
            case 2: return {.position = {kMiddle, 75}, .scale = {0.5, 0.5}, .opacity = 0.3};
            default:
                return {.position = {kMiddle + (place == 1 ? 150 : -150), 75},
                        .scale = {0.8, 0.8},
                        .opacity = 0.5,
                        .order = 5};
        }
    }
};

namespace {

void registerLineUpSheet(ModuleDefine& modules) {
    FileUtils::get().addSearchPath(sourceRoot() / "tests/content");
    modules.screensOf<PropsController>().addScreen(UI::LineUpSheet);
}

SCENARIO(LineUpSheet, .registerMore = registerLineUpSheet) {
    Game().UI.openUI(UI::LineUpSheet);
}

class LineUps : public testing::Test {
protected:
    // One of the two widgets is enough, and either may be absent from a cell's layout, hence the
    // optional lookups.
    static bool hasHero(const Ref<Widget>& cell) {
        const auto head = cell->findOptional("headIcon");
        const auto icon = cell->findOptional("img_headBorder");
        return (head && head->isVisibleInTree()) || (icon && icon->isVisibleInTree());
    }
    // Joins the numbers of the filled places without a separator, so cells 1, 2 and 5 read "125".
    // With two-digit places this becomes ambiguous: 1 and 11 would read "111".
    static std::string heroesOn(const Ref<Widget>& side) {
        std::string places;
        for (int place = 1; const auto& cell : side->findNumbered("wt_hero")) {
            if (hasHero(cell)) places += toText(place);
            ++place;
        }
        return places;
    }

    TestGame game{{.registerMore = registerLineUpSheet}};
    Ref<LineUpSheet> sheet = Game().UI.openUI(UI::LineUpSheet).as<LineUpSheet>();
};

TEST_F(LineUps, HeroesStandOnTheirCellsWithTheirHealth) {
    const Ref<Widget> left = sheet->find("wt_left"), own = sheet->find("wt_own");
    EXPECT_EQ(heroesOn(left), "125");
    EXPECT_FALSE(left->find("wt_hero1.lab_dead")->isVisible());
    EXPECT_TRUE(left->find("wt_hero2.lab_dead")->isVisible());
    EXPECT_TRUE(sheet->find("wt_right.wt_hero6.img_chosen")->isVisible());
    EXPECT_FALSE(sheet->find("wt_right.wt_hero8.pb_hp")->isVisible()) << "his health is not known";

    EXPECT_TRUE(hasHero(own->find("wt_hero11")));
    // The error has to be announced before the call that causes it. Hero 7 has no row, so his cell
    // 9 stays empty.
    game.expectError("hero_data has no config:7");
    // The new line-up replaces the old one, so cells 1 and 11 have to be emptied as well.
    showLineUp(*own, {{.tid = 20510, .cell = 2}, {.tid = 7, .cell = 9}});
    EXPECT_EQ(heroesOn(own), "2") << "nobody stands where a hero has no row";
    EXPECT_FALSE(own->find("wt_hero11")->isVisible());
}

TEST_F(LineUps, RowsChangePlacesAndThenStandWhereTheyWere) {
    const Ref<Widget> upper = sheet->find("wt_team1"), lower = sheet->find("wt_team2");
    EXPECT_EQ(upper->find<List>("pgv_heroes")->getItemCount(), 2);
    EXPECT_EQ(lower->find<List>("pgv_heroes")->getItemCount(), 5) << "however many there are";

    const Vec2 above = upper->getPosition(), below = lower->getPosition();
    int swaps = 0;
    // At 0.4 seconds the rows have passed each other and nothing has been reported. By 0.6 both
    // are back at their own positions and the callback has run once, so the widgets themselves
    // never change places for good.
    glideToSwap(upper, lower, detached([&swaps] { ++swaps; }));
    game.advance(0.4);
    EXPECT_LT(upper->getPositionY(), lower->getPositionY());
    EXPECT_EQ(swaps, 0);
    game.advance(0.2);
    EXPECT_EQ(std::pair(upper->getPosition(), lower->getPosition()), std::pair(above, below));
    EXPECT_EQ(swaps, 1);
}

TEST_F(LineUps, AFingerTurnsTheCarouselByWhatItGoes) {
    const Ref<Widget> ring = sheet->find("wt_ring"), first = sheet->find("wt_card1"), next = sheet->find("wt_card2");
    const Vec2 from = ring->getScreenRect().center();
    // The way is measured from the fixed starting point, not from the last event: -900 after -100
    // means 900 in all.
    const auto fire = [&](WidgetEvent event, double way) {
        ring->fireEvent(event, {.point = from + Vec2(way, 0), .startPoint = from});
    };
    fire(WidgetEvent::TouchBegan, 0);
    // Half of the 200 that make a full step. Cards 1 and 2 are equally near, and the first is
    // halfway between the scales 1 and 0.8, which is 0.9.
    fire(WidgetEvent::TouchMoved, -100);
    EXPECT_THAT(sheet->nearness, ElementsAre(0.5, 0.5, 0, 0));
    EXPECT_DOUBLE_EQ(first->getScaleX(), 0.9);
    fire(WidgetEvent::TouchMoved, -900);
    EXPECT_EQ(next->getScaleX(), 1) << "all the way, and no further";
    fire(WidgetEvent::TouchMoved, 0);
    // A quarter of a step is not enough to turn, so the first card goes back to the front.
    fire(WidgetEvent::TouchEnded, -50);
    game.settle();
    EXPECT_EQ(first->getScaleX(), 1) << "it was too short";

    // Sixty to the right is enough and brings the fourth card, number 3, to the front. The tap at
    // the arrow reports 3 once more; an arrow that worked would have turned the ring further.
    game.drag(from, from + Vec2(60, 0));
    game.tap("btnLeft");
    game.settle();
    EXPECT_THAT(sheet->fronts, ElementsAre(0, 3, 3)) << "the arrow only hints; the tap lands on the cards";
    EXPECT_EQ(sheet->carousel->getFront(), 3);
}

}  // namespace
