#include "base/Ranges.h"
#include "package/guide/GuideController.h"
#include "package/guide/GuideScreens.h"
#include "package/guide/model/GuideModel.h"
#include "package/hero/HeroController.h"
#include "package/hero/HeroProtocol.h"
#include "package/hero/bag/HeroBagController.h"
#include "package/hero/bag/HeroBagProtocol.h"
#include "package/hero/bag/HeroBagScreens.h"
#include "package/hero/bag/model/HeroHandbook.h"
#include "package/hero/detail/HeroDetailScreens.h"
#include "package/hero/model/HeroModel.h"
#include "platform/qx/Label.h"
#include "standin/Server.h"
#include "standin/features/Heroes.h"
#include "support/Scenario.h"
#include "support/Steps.h"

SCENARIO(HeroBagView) {
    HeroController::get().openHeroBagView();
}
SCENARIO(HeroBagView, .variant = "handbook") {
    HeroController::get().openHeroBagView(HeroBagPage::Handbook);
}
SCENARIO(HeroBagView, .variant = "holy") {
    HeroController::get().openHeroBagView(HeroBagPage::Holy);
}
SCENARIO(HeroBagView, .variant = "steps") {
    HeroController::get().openHeroBagView(HeroBagPage::Holy);
    // The page must have finished opening before its tabs can be tapped.
    game.settle();
    game.tap("wt_tabs.btn_upstep");
}
SCENARIO(HeroBagView, .variant = "capped") {
    HeroController::get().openHeroBagView(HeroBagPage::Holy);
    // The bag is already open, so this also shows that the page takes in a relic update while it
    // is visible.
    game.push(SC_UPDATE_HOLY{{{CAMP::WEI, 1, 8, 0, 7}}});
    game.advance(4);  // the toast is gone
}
SCENARIO(HeroBagView, .variant = "locked") {
    HeroController::get().openHeroBagView(HeroBagPage::Holy);
    game.settle();
    // The second camp's relic has not been unlocked in this session.
    game.tap("wt_camps.img2");
}
SCENARIO(HeroCollectView) {
    const HeroList heroes = HeroHandbook::getDemoHeroListByCamp(CAMP::WU);
    Game().UI.openUI(UI::HeroCollectView, {heroes.front(), heroes});
    game.advance(1.5);  // the biography fades in late
}
SCENARIO(HeroCatalogueView) {
    HeroController::get().openCatalogueView();
    game.settle();
    game.tap("btn_right");
    // Half a second catches the page in mid-turn; the two further seconds let it come to rest for
    // the next picture.
    game.advance(0.5);
    game.shot("HeroCatalogueView-turning");
    game.advance(2);
    game.shot("HeroCatalogueView-second");
    game.tap("btn_left");
    game.advance(2);
}
SCENARIO(HeroCatalogueUpgradeView) {
    HeroBagController::get().openCatalogueUpgradeView(30509);
}
SCENARIO(HeroCatalogueUpgradeView, .variant = "new") {
    HeroBagController::get().openCatalogueUpgradeView(50509);
}
SCENARIO(HeroFigureChangeView) {
    HeroBagController::get().openFigureChangeView();
}

SCENARIO(HeroHolyUnlockChooseResView) {
    Game().UI.openUI(UI::HeroHolyUnlockChooseResView, {.num = 1, .star = 5, .camp = CAMP::WU});
}
SCENARIO(HeroHolyResetTipsView) {
    HeroController::get().openHeroBagView(HeroBagPage::Holy);
    // Only the preview is requested; the reset screen comes up with the answer.
    HeroBagController::get().reqResetHolyStepPreview(CAMP::SHU);
}
SCENARIO(HeroHolyAttrListView) {
    Game().UI.openUI(UI::HeroHolyAttrListView, CAMP::SHU);
}
SCENARIO(HeroHolySkillTipsView) {
    Game().UI.openUI(UI::HeroHolySkillTipsView, {CAMP::SHU, 1});
}
SCENARIO(HeroHolyUnlockResultView) {
    // Nothing is opened by hand here or in the next two scenarios: the changed relic record itself
    // has to bring up the right result screen for an unlock, a level or a step.
    game.push(SC_UPDATE_HOLY{{{CAMP::WU, 1, 1}}});
}
SCENARIO(HeroHolyUpLvResultView) {
    game.push(SC_UPDATE_HOLY{{{CAMP::SHU, 1, 7, 0, 1}}});
}
SCENARIO(HeroHolyUpStepResultView) {
    game.push(SC_UPDATE_HOLY{{{CAMP::SHU, 1, 6, 20, 10}}});
}

namespace {

// Passed as settings by the guide tests; the other tests leave the tutorial at its default.
constexpr auto kTutorialOn = R"({"showGuide": true})";

GuideController& guides() {
    return GuideController::get();
}

HeroModel& roster() {
    return HeroController::get().getModel();
}

std::vector<std::string> levelsShown(const TestGame& game) {
    return textsOf(game, "wt_cell");
}

/// The bag is open at the step that belongs to it.
void openBagWithGuide(TestGame& game, GuideId guide) {
    // The guide's step has to be set before the bag opens, so that the bag finds a lesson waiting
    // for it.
    guides().getModel().updateData(guide, 2);
    HeroController::get().openHeroBagView();
    game.advance(1);
}

}  // namespace

TEST(HeroBagView, OneCampIsPagedThroughAndTheBagIsRedrawnAfterwards) {
    TestGame game;
    game.tap("btn_hero");
    game.settle();
    EXPECT_EQ(game.text("lab_cap"), "30/120");
    game.tap("wt_camps.img3");
    EXPECT_EQ(levelsShown(game), (std::vector<std::string>{"240", "160", "80", "40", "1"}));

    // Index 1 is the second cell, the hero at level 160. Paging right from there follows the same
    // camp's order to the hero at level 80.
    tapAndSettle(game, "wt_cell", 1);
    ASSERT_TRUE(game.isOpen(UI::HeroView));
    EXPECT_TRUE(game.shows("Zhen Ji"));
    game.tap("btn_pageRight");
    EXPECT_TRUE(game.shows("Xiahou Dun"));
    // The bag stays as it was until the hero screen closes.
    standin::Session& server = game.server().session();
    ServerHero raised = *standin::findHero(server, HeroId{"113"});
    raised.hero_level = 81;
    standin::putHero(server, raised);
    // Gives the server's change time to reach the client while the hero screen still covers the
    // bag.
    game.frames(2);
    game.tap("btn_close");
    game.settle();
    EXPECT_EQ(levelsShown(game), (std::vector<std::string>{"240", "160", "81", "40", "1"}));
}

TEST(HeroBagView, PlacesAreBoughtWithDiamonds) {
    TestGame game;
    HeroController::get().openHeroBagView();
    game.settle();
    tapAndSettle(game, "btn_add");
    confirm(game);
    // One purchase adds five places, from 120 to 125.
    EXPECT_EQ(game.text("lab_cap"), "30/125");

    setPlayer(game, AttributeDefine::KING_DIAMOND, 10);
    // The first purchase has already sent this request, so the record is emptied before checking
    // that none goes out without enough diamonds.
    game.clearSent();
    tapAndSettle(game, "btn_add");
    confirm(game);
    EXPECT_TRUE(game.shows("Top up now?"));
    EXPECT_TRUE(game.sent<CS_UPDATE_MAX_POS>().empty());
}

TEST(HeroBagView, ALowLevelKeepsTheLaterPagesClosed) {
    TestGame game;
    setPlayer(game, AttributeDefine::KING_LEVEL, 59);
    HeroController::get().openHeroBagView(HeroBagPage::Holy);
    // At level 59 a direct request for the relic page opens nothing at all, not even the bag on
    // its first page.
    EXPECT_FALSE(game.isOpen(UI::HeroBagView));
    HeroController::get().openHeroBagView();
    game.settle();
    EXPECT_FALSE(game.isVisible("sc_btn4"));
    // This button stays visible but answers with a hint. The capacity label belongs to the hero
    // list, so seeing it means the page did not change.
    game.tap("sc_btn3");
    EXPECT_TRUE(game.advanceUntil([&] { return game.shows("unlock the camp relics"); }, 3));
    EXPECT_TRUE(game.isVisible("lab_cap"));
}

TEST(HeroBagView, ACollectionAwardIsClaimedAndItsDotsGoOut) {
    TestGame game;
    HeroController::get().openHeroBagView(HeroBagPage::Handbook);
    game.settle();
    game.tap("wt_camps.img2");
    EXPECT_TRUE(hasRedDot(game.find("wt_camps.img2")));
    // Gan Ning, whose award waits, is in view at ten stars and at six.
    const auto withDot = filtered(game.findAll("wt_cell"), hasRedDot);
    ASSERT_EQ(withDot.size(), 2u);
    // Either cell would do: the award belongs to the hero and not to a star, so one claim must
    // clear both cells and the camp's tab.
    game.tap(withDot.front());
    game.settle();
    tapAndSettle(game, "btn_collect");
    ASSERT_TRUE(game.shows("Gan Ning"));
    tapAndSettle(game, "wt_award");
    EXPECT_TRUE(game.shows("Claimed"));
    // Closes the screens above the bag so that its own dots can be read again.
    Game().UI.closeAllDialogOpenUI({UI::HeroBagView});
    game.settle();
    EXPECT_FALSE(hasRedDot(game.find("wt_camps.img2")));
    EXPECT_TRUE(filtered(game.findAll("wt_cell"), hasRedDot).empty());
}

TEST(HeroCollectView, PagesRoundAndTellsWhatIsMissing) {
    TestGame game;
    const HeroList heroes = HeroHandbook::getDemoHeroListByCamp(CAMP::WU);
    Game().UI.openUI(UI::HeroCollectView, {heroes.front(), heroes});
    game.settle();
    // Looks inside this one screen, so a label of the same name elsewhere cannot be picked up.
    const auto nameShown = [] {
        return Game().UI.getOpenUI(UIName(UI::HeroCollectView))->find<Label>("lab_name")->getText();
    };
    const std::string first = nameShown();
    game.tap("wt_award");
    EXPECT_TRUE(game.advanceUntil([&] { return game.shows("never had this hero"); }, 3));
    // The view starts at the first hero, so one page left wraps round to the last, and one page
    // right returns.
    game.tap("btn_pageLeft");
    EXPECT_EQ(nameShown(), heroes.back()->getName());
    game.tap("btn_pageRight");
    EXPECT_EQ(nameShown(), first);
}

TEST(HeroCatalogue, HeroesAreChosenAndTheCatalogueRises) {
    TestGame game;
    HeroController::get().openHeroBagView(HeroBagPage::Handbook);
    game.settle();
    game.tap("btn_catalogue");
    // It opens a second later, whatever has become of the bag.
    HeroController::get().closeHeroBagView();
    game.advance(1.2);
    ASSERT_TRUE(game.isOpen(UI::HeroCatalogueView));
    // The first page has nothing to its left, and after the swipe the last page has nothing to its
    // right.
    EXPECT_FALSE(game.isVisible("btn_left"));
    game.drag(game.find("wt_card6"), game.find("wt_card4"));
    game.advance(2);
    EXPECT_EQ(game.findAll("img_card").size(), 5u) << "a swipe turns the page, and opens no card";
    EXPECT_FALSE(game.isVisible("btn_right") || game.isOpen(UI::HeroCatalogueUpgradeView));
    game.tap("btn_left");
    game.advance(2);

    // Two of one hero are asked for, and only one is chosen by itself.
    tapAndSettle(game, "wt_card5");
    EXPECT_EQ(textsOf(game, "lab_num"), std::vector<std::string>{"1/2"});
    // With one of two places filled, the button must not send a request.
    game.tap("btn_up");
    EXPECT_TRUE(game.sent<CS_UPGRADE_GOD_HERO_CATALOGUE>().empty());
    tapAndSettle(game, "wt_need");
    // Index 1 is the second candidate; the first was the one chosen automatically.
    tapAndSettle(game, "wt_has", 1);
    tapAndSettle(game, "btn_choose");
    EXPECT_EQ(textsOf(game, "lab_num"), std::vector<std::string>{"2/2"});
    const int heroes = roster().getHeroCount();
    tapAndSettle(game, "btn_up");
    // Both chosen heroes are used up. The counter then starts again at 0/2 for the next level.
    EXPECT_EQ(roster().getHeroCount(), heroes - 2);
    EXPECT_EQ(game.text("lab_level"), "Level: 1");
    EXPECT_EQ(textsOf(game, "lab_num"), std::vector<std::string>{"0/2"});
}

TEST(HeroFigureChange, ASecondImageIsUnlockedAndUsed) {
    TestGame game;
    HeroBagController::get().openFigureChangeView();
    game.settle();
    game.tap("btn_change");
    EXPECT_TRUE(game.advanceUntil([&] { return game.shows("in use already"); }, 3));
    // The first tap on a locked image asks for confirmation to unlock it. A later tap selects it,
    // and only the change button puts it to use.
    game.tap("wt_new");
    confirm(game);
    game.advance(2);
    EXPECT_FALSE(game.isVisible("wt_new.wt_lock"));
    game.tap("wt_new");
    tapAndSettle(game, "btn_change");
    EXPECT_EQ(game.lastSent<CS_USE_TWO_IMAGE_HERO>(), R"({"hero_tid":20510,"image":1})");
    EXPECT_TRUE(game.isVisible("wt_new.img_using"));
    tapAndSettle(game, "btn_change");
    // Changing to the image already in use sends nothing, so the count stays at one.
    EXPECT_EQ(game.sent<CS_USE_TWO_IMAGE_HERO>().size(), 1u);
}

TEST(HeroBagGuide, TheFirstLessonKeepsItsFingerOnTheFirstRow) {
    TestGame game{{.settings = kTutorialOn}};
    const HeroId id = standin::giveHero(game.server().session(), 10403);
    // The new hero must have arrived from the server before the lesson starts, since the lesson
    // looks for it.
    game.frames(2);
    openBagWithGuide(game, GuideId::HeroGrowUp);
    const Vec2 finger = game.find("guideBtn")->getScreenRect().center();
    EXPECT_TRUE(game.findAll("wt_cell")[3]->getScreenRect().contains(finger));
    // Tapping the point under the finger shows that the guide lets the touch through to the cell
    // beneath it.
    game.tapAt(finger);
    game.settle();
    EXPECT_TRUE(game.isOpen(UI::HeroView) && game.shows("Lu Su"));
    // Opening the hero moves the lesson on from step 2 to step 3.
    EXPECT_EQ(guides().getCurStep(), 3);
}

TEST(HeroBagGuide, WithoutItsHeroTheFirstLessonIsSkipped) {
    TestGame game{{.settings = kTutorialOn}};
    openBagWithGuide(game, GuideId::HeroGrowUp);
    // The session lacks the lesson's hero, so some guide is running but no longer this one.
    EXPECT_TRUE(guides().isGuiding());
    EXPECT_FALSE(guides().isGuiding(GuideId::HeroGrowUp));
}

TEST(HeroBagGuide, TheWayToTheCatalogueHasTwoFingers) {
    TestGame game{{.settings = kTutorialOn}};
    openBagWithGuide(game, GuideId::CatalogueGuide);
    // The first tap leaves the guide running and the second one ends it.
    for (const bool isLast : {false, true}) {
        game.advance(0.5);  // the finger glides
        game.tapAt(game.find("guideBtn")->getScreenRect().center());
        EXPECT_EQ(guides().isGuiding(GuideId::CatalogueGuide), !isLast);
    }
    EXPECT_FALSE(game.isOpen(UI::GuideView));
    // The catalogue opens about a second after its button is tapped, when the guide has already
    // gone.
    game.advance(1.2);
    EXPECT_TRUE(game.isOpen(UI::HeroCatalogueView));
}

TEST(HeroBagGuide, TheGridScrollsToAHeroWhoStandsBelowTheScreen) {
    TestGame game{{.settings = kTutorialOn}};
    // Nobody but the last can show the exclusive levels.
    for (const Ref<HeroVo>& hero : roster().getAllHeroes()) hero->getLoadout().openExclusive = false;
    roster().getHeroById(HeroId{"126"})->getLoadout().openExclusive = true;
    openBagWithGuide(game, GuideId::ExclusiveGuide);
    const Vec2 finger = game.find("guideBtn")->getScreenRect().center();
    // The finger must lie within the visible list, which holds only if the grid has scrolled down
    // to the hero.
    EXPECT_TRUE(game.find("pgv1")->getScreenRect().contains(finger));
    game.tapAt(finger);
    game.settle();
    EXPECT_TRUE(game.shows("Shu Militia"));
}
