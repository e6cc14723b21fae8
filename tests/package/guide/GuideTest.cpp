/*
 * Tests the tutorial: scenarios open its screens, and tests check how a guide starts, points, is
 * skipped and resumes. A guide starts through doGuide() or a pushed SC_SEND_GUIDE_ID; its finger
 * travels to the target, a tap there carries out the step, and the client reports progress and
 * endings to the server. Tests that replace a table do so before starting the guide or drama that
 * reads it, since the new rows would otherwise come too late.
 */
#include "base/Ranges.h"
#include "core/CoreEvents.h"
#include "package/global/GameData.h"
#include "package/guide/GuideController.h"
#include "package/guide/GuideEvents.h"
#include "package/guide/GuideProtocol.h"
#include "package/guide/GuideScreens.h"
#include "package/guide/model/GuideModel.h"
#include "platform/qx/Label.h"
#include "platform/qx/WidgetManager.h"
#include "support/Scenario.h"

namespace {

using enum GuideId;

constexpr auto kTutorialOn = R"({"showGuide": true})";

GuideController& guides() {
    return GuideController::get();
}

SCENARIO(GuideView, .settings = kTutorialOn) {
    guides().doGuide(BagGuide);
    game.settle();
    game.tapAt({600, 700});
    game.advance(8);
}
SCENARIO(DaramView, .settings = kTutorialOn) {
    guides().doGuide(FirstTalk);
    game.advance(25);
}
SCENARIO(GuideTalkView) {
    guides().openGuideTalkView(101);
}
SCENARIO(GameStartDramaView) {
    guides().openGameStartDramaView(1, {});
    game.advance(14);
}
SCENARIO(GameDramaAside) {
    Game().UI.openUI(UI::GameDramaAside, {1});
    game.advance(15);
    EXPECT_EQ(game.find("txt1")->getPosition(), (Vec2{360, 910})) << "ten rows, from the top";
}
SCENARIO(GameDramaAside, .variant = "columns") {
    // Each & starts a new column, which makes three. The middle one has nine characters, hence
    // more than eight font sizes in height. The columns run from right to left: x falls from 420
    // for the first to 300 for the third.
    game.setTable("drams_aside_config", R"({"1": {"content": "汉室倾颓&群雄并起，天下三分&以待明主", "interval": 1}})");
    Game().UI.openUI(UI::GameDramaAside, {1});
    game.advance(4);
    const auto longest = game.find<Label>("txt2");
    const double height = longest->getTextSize().height;
    EXPECT_GT(height, 8 * longest->getFontSize()) << "the characters stand upright, one below the other";
    EXPECT_EQ(game.find("txt1")->getPosition(), (Vec2{420, 90 + height / 2}));
    EXPECT_EQ(game.find("txt3")->getPosition(), (Vec2{300, 90 + height / 2}));
}
SCENARIO(GuideShowView) {
    // Takes the text from the first step of guide 109, or 0 if that step names none.
    guides().openGuideShowView(DragonGuide, TextId{atOr(ConfigManager::getGuideCfg(109)->step[0].canBreak, 0, 0)}, {});
}
SCENARIO(TaskToggleView) {
    guides().openTaskToggleView(1);
    game.advance(4.2);
}

TEST(Guide, TheFingerActsOnlyOnItsTargetAndOnlyOnceItHasArrived) {
    TestGame game({.settings = kTutorialOn});
    const Vec2 bag = game.find("btn_bag")->getScreenRect().center();
    guides().doGuide(BagGuide);
    // The target is tapped at once, while the finger is still travelling, and after its arrival a
    // point off the target is tapped. Neither may move the guide on from step 1.
    game.tapAt(game.find("guideBtn")->getScreenRect().center());
    game.settle();
    game.tapAt({600, 700});
    EXPECT_EQ(guides().getCurStep(), 1);
    EXPECT_TRUE(game.shows("Open your Bag"));

    game.tapAt(bag);
    EXPECT_TRUE(game.isOpen({"BagView"}));
    EXPECT_EQ(game.lastSent<CS_GUIDE_DETAIL>(), R"({"guideId":22,"step":2})");

    // The skip button is still hidden after 7 seconds and must be there by 8.5.
    game.advance(7);
    EXPECT_FALSE(game.isVisible("btn_skip"));
    game.advance(1.5);
    game.tap("btn_skip");
    EXPECT_EQ(game.sent<CS_FINISH_GUIDE_ID>().front().guideId, static_cast<int>(BagGuide));
    EXPECT_FALSE(guides().isGuiding(BagGuide));
}

TEST(Guide, TheSkipButtonLeavesTheTargetFree) {
    TestGame game({.settings = kTutorialOn});
    guides().doGuide(Welfare);
    game.advance(9);
    ASSERT_TRUE(game.isVisible("btn_skip"));
    const Vec2 target = game.find("guideBtn")->getScreenRect().center();
    // The skip button may be visible but must not cover the target, so the widget hit at the
    // target's centre has to be guideBtn.
    EXPECT_EQ(WidgetManager::get().hitTest(target)->getName(), "guideBtn");
}

TEST(Guide, TheWayBackToTheCityIsNamed) {
    TestGame game({.settings = kTutorialOn});
    game.tap("btn_challenge");
    game.settle();
    guides().doGuide(TrialTowerGuide);
    game.advance(1);
    EXPECT_TRUE(game.shows("Return to the City"));
}

TEST(Guide, AFullScreenStepActsOncePerPointing) {
    TestGame game;
    game.setTable("guide", R"({"1": {"step": [{"subType": 4, "is_nextstep": 1}]}})");
    guides().getModel().updateData(FirstTalk);
    // Shared with the callback, so the count stays valid for as long as the callback is held.
    const auto taps = std::make_shared<int>();
    guides().pointAt(game.find("btn_bag"), detached([taps] { ++*taps; }));
    game.tapAt({600, 700});
    EXPECT_EQ(*taps, 0) << "the finger is still on its way";
    game.settle();
    // The first tap uses up the pointing, so the second has nothing to act on.
    for (int i = 0; i < 2; ++i) game.tapAt({600, 700});
    EXPECT_EQ(*taps, 1);
}

TEST(Guide, AGuideWaitsForItsTrigger) {
    TestGame game({.settings = kTutorialOn});
    // Guides 1 to 3 must become current without starting: 1 has a level limit and 2 a trigger
    // value of 999, both out of reach, and 3 has a trigger of type 7 that does not occur here.
    // Guide 4 asks for just 2 and opens its talk at once.
    game.setTable("guide", R"({
        "1": {"limit_player_lvl": 999, "step": [{"subType": 1, "canBreak": [620]}]},
        "2": {"triggerType": 1, "triggerParam": 999, "step": [{"subType": 1, "canBreak": [620]}]},
        "3": {"triggerType": 7, "step": [{"subType": 1, "canBreak": [620]}]},
        "4": {"triggerType": 1, "triggerParam": 2, "step": [{"subType": 1, "canBreak": [620]}]}})");
    for (const int id : {1, 2, 3, 4}) {
        game.push(SC_SEND_GUIDE_ID{id});
        EXPECT_EQ(guides().getGuideId(), GuideId{id});
        EXPECT_EQ(game.isOpen(UI::DaramView), id == 4) << id;
    }
    game.advance(23);
    EXPECT_TRUE(game.isOpen(UI::DaramView));
    game.advance(1.5);
    EXPECT_EQ(game.lastSent<CS_FINISH_GUIDE_ID>(), R"({"guideId":4})");
    EXPECT_TRUE(game.sent<CS_GUIDE_DETAIL>().empty());
}

TEST(Guide, TheFirstFeatureWithSomethingToShowIsPresentedAndFliesToItsButton) {
    TestGame game({.settings = kTutorialOn});
    // The showcase of a feature is the guide numbered one below its lesson.
    const auto showcaseOf = [](GuideId guide) { return static_cast<int>(guide) - 1; };
    // The first entry has nothing to show and is passed over, so the second, the catalogue, is
    // presented and the third does not get a turn.
    game.push(SC_SEND_GUIDE_ID{0, {showcaseOf(MergeServerGuide), showcaseOf(CatalogueGuide), showcaseOf(RelicsGuide)}});
    EXPECT_TRUE(game.shows("my lord: Hero Catalogue"));
    game.advance(2.4);
    EXPECT_TRUE(game.isVisible("imgGuideShowIcon"));
    game.advance(1);
    EXPECT_TRUE(guides().isGuiding(CatalogueGuide));
    EXPECT_EQ(game.find("guideBtn")->getScreenRect().center(), game.find("btn_hero")->getScreenRect().center());
}

TEST(Guide, ACachedStepResumesOnlyItsOwnGuide) {
    TestGame game({.settings = kTutorialOn});
    guides().getModel().updateData(SecondFight, 4);
    // Going to the background stores the step, and init() clears the live one. ThirdFight starts
    // at 1 and leaves the store alone; SecondFight resumes at 4 + 1 = 5 and uses it up, so its
    // next start is at 1 again.
    fireGlobalEvent(Event::GAME_ENTER_BACK);
    guides().getModel().init();
    guides().doGuide(ThirdFight);
    EXPECT_EQ(guides().getCurStep(), 1);
    guides().doGuide(SecondFight);
    EXPECT_EQ(guides().getCurStep(), 5);
    guides().doGuide(SecondFight);
    EXPECT_EQ(guides().getCurStep(), 1);
}

TEST(Guide, TheDramaSkipsAnUnknownSceneAndEndsInTheFirstGuide) {
    TestGame game({.settings = kTutorialOn});
    game.setTable("drama_confg",
                  R"({"1": {"type": 9}, "2": {"type": 2, "params": [2]}, "3": {"type": 1, "params": [1]}})");
    game.expectError("unknown type 9");
    GameData::get().hasDrama = true;
    guides().startPlayDrama();
    // The guide arrives during the drama and has to wait: isGuiding() stays false until the
    // closing label, which appears with a delay, is tapped.
    game.push(SC_SEND_GUIDE_ID{1});
    for (int line = 2; line <= 5; ++line) game.tapAt({100, 900});
    EXPECT_TRUE(game.isOpen(UI::GameDramaAside));
    game.tapAt({100, 900});
    EXPECT_FALSE(game.isVisible("lab_close"));
    game.advance(1.7);
    EXPECT_FALSE(guides().isGuiding());
    game.tap("lab_close");
    EXPECT_TRUE(guides().isGuiding(FirstTalk));
}

TEST(FeatureLessons, EachLeadsFromItsShowcaseToItsFeature) {
    using enum GuideId;
    constexpr std::pair<GuideId, std::string_view> kLessons[] = {
        {ExclusiveGuide, "HeroExclusiveView"},
        {FashionGuide, "FashionView"},
        {FormationGuide, "ZhenFaView"},
        {ViceHeroGuide, "ViceHeroView"},
        {EquipExclusiveGuide, "ExclusiveEquipView"},
        {CatalogueGuide, "HeroCatalogueView"},
        {SKillFashionGuide, "SkillFashionView"},
        {DestinyGuide, "HeroDestinyView"},
        {ExcursionGuide, "ExcursionView"},
        {DragonDestiny, "DragonVeinView"},
        {NationalWar, "NationalWarView"},
        {MergeServerGuide, "MergeServerView"},
        {JZArenaGuide, "JZArenaView"},
        {NKTrialsGuide, "NKTrialsView"},
        {JzFightGuide, "JzFightView"},
        {SwornHallGuide, "SwornHallView"},
        {BeautyGuide, "BeautyView"},
    };
    for (const auto& [guide, screen] : kLessons) {
        TestGame game({.season = Season::Contests, .settings = R"({"showGuide": true})"});
        // Starts the showcase, in a game of its own, so that no lesson inherits progress from
        // another. The loop then follows the finger once a second, for 20 seconds at most, until
        // the feature's screen opens.
        GuideController::get().doGuide(GuideId{static_cast<int>(guide) - 1});
        for (int second = 0; second < 20 && !game.isOpen({screen}); ++second) {
            game.advance(1);
            if (game.isVisible("guideBtn")) game.tapAt(game.find("guideBtn")->getScreenRect().center());
        }
        EXPECT_TRUE(game.isOpen({screen})) << screen;
    }
}

}  // namespace
