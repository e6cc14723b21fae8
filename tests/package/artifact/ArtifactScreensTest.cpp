/*
 * Plays the artifact screens and the pickers for teams against the test server, and checks the
 * display, the requests sent and the model. Most tests start from a player with developed
 * artifacts; those built on Newcomer start from a fresh one. Stocks and deeds are changed in the
 * server's session and reach the client from there, while pushed messages set the client's
 * artifacts directly. Controllers and models are singletons, so the game has to exist before they
 * are used.
 */
#include "core/Config.h"
#include "package/artifact/ArtifactController.h"
#include "package/artifact/ArtifactProtocol.h"
#include "package/artifact/ArtifactScreens.h"
#include "package/artifact/model/ArtifactModel.h"
#include "package/formation/FormationController.h"
#include "package/formation/FormationScreens.h"
#include "package/guide/GuideController.h"
#include "package/onhook/OnHookProtocol.h"
#include "package/onhook/OnHookScreens.h"
#include "package/props/PropsDefine.h"
#include "package/props/PropsScreens.h"
#include "platform/qx/ProgressBar.h"
#include "standin/Server.h"
#include "standin/features/Bag.h"
#include "standin/features/Player.h"
#include "standin/features/Task.h"
#include "support/Steps.h"

using testing::HasSubstr;

namespace {

ArtifactModel& model() {
    return ArtifactController::get().getModel();
}

// Reads the amount from the server's session and not from the client, so it is right even if the
// client has not caught up.
Amount held(TestGame& game, int tid) {
    return standin::heldCount(game.server().session(), tid);
}

// Keeps looking for up to three seconds instead of once, so a notice that comes late still counts.
bool toasts(TestGame& game, std::string_view text) {
    return game.advanceUntil([&] { return game.shows(text); }, 3);
}

/// A new player whose artifacts are open.
struct Newcomer {
    // The experience raises the player far enough for artifacts. What opens on the way is closed
    // after a first settle, because it would cover the buttons that the tests tap.
    Newcomer() {
        standin::Player(game.server().session()).addExp(50'000);
        game.settle();
        Game().UI.closeAllDialogOpenUI();
        game.settle();
    }
    // Initialized before the constructor's body runs, although it is declared below it, so the
    // body can already use the game.
    TestGame game{{.boot = Boot::NewPlayer}};
};

}  // namespace

// Follows automatic levelling to its three ends: a level gained, a lost connection and a lack of
// stones. After each of them the attempts must stop.
TEST(ArtifactScreen, LevelsByItselfUntilOneIsGainedAndLeadsToWantingStones) {
    TestGame game;
    tapAndSettle(game, "btn_artifact");
    ASSERT_TRUE(game.isOpen(UI::ArtifactUpLvlView));
    EXPECT_THAT(game.text("wt_stage.lab_name"), HasSubstr("Heaven Sword +5")) << "the first of the highest level";
    tapAndSettle(game, "btn_allUpLvl");
    EXPECT_TRUE(game.isVisible("btn_stopUpLvl"));
    EXPECT_EQ(game.sent<CS_UP_LV>().size(), 1u);
    ASSERT_TRUE(game.advanceUntil([&] { return game.isOpen(UI::ArtifactUpLvlSuccView); }, 3));
    EXPECT_TRUE(game.shows("Lv.6"));
    // Notes the attempts once the level is gained; two more seconds must not add another.
    const std::size_t attempts = game.sent<CS_UP_LV>().size();
    game.advance(2);
    EXPECT_EQ(game.sent<CS_UP_LV>().size(), attempts);
    game.tapAt({360, 100});
    game.settle();
    EXPECT_FALSE(game.isOpen(UI::ArtifactUpLvlSuccView));
    EXPECT_THAT(game.text("wt_stage.lab_name"), HasSubstr("+6"));

    tapAndSettle(game, "btn_allUpLvl");
    // Connections are refused before the links are cut. The other way round, the client could be
    // back before the check.
    game.server().refusesConnections = true;
    game.server().cutLinks();
    game.advance(2);
    EXPECT_TRUE(game.isVisible("btn_allUpLvl"));
    EXPECT_FALSE(game.isOpen(UI::ProItemSourceView)) << "the bag is empty only for want of a link";
    game.server().refusesConnections = false;
    game.advance(2);

    // Leaves 20 stones in the bag, so levelling starts but soon runs out and leads to where stones
    // are found.
    standin::takeCost(game.server().session(), {{72001, held(game, 72001) - 20}});
    tapAndSettle(game, "btn_allUpLvl");
    ASSERT_TRUE(game.advanceUntil([&] { return game.isOpen(UI::ProItemSourceView); }, 3));
    Game().UI.closeUI(UI::ProItemSourceView);
    game.settle();
    EXPECT_TRUE(game.isVisible("btn_allUpLvl"));
}

// Artifact 1 stands at +5, and that level bounds all three ways of improving it: seals, skill and
// refining each end with a message about level 6.
TEST(ArtifactScreen, InlaysSealsRaisesTheSkillAndRefines) {
    TestGame game;
    ArtifactController::get().openArtifactView(1);
    game.settle();
    const Ref<ArtifactVo> artifact = model().getArtifactVoByID(1);
    tapAndSettle(game, "btn_seal");
    EXPECT_TRUE(game.shows("60/20")) << "all that fit are chosen";
    // Taking one off the 20 chosen leaves 19. With the 30 already inlaid that makes 49 of 50, so
    // one place stays free for the next tap.
    tapAndSettle(game, "btn_minus");
    tapAndSettle(game, "btn_use");
    EXPECT_EQ(artifact->getSealNum(), 49);
    EXPECT_TRUE(game.shows("Seals inlaid: 49/50"));
    tapAndSettle(game, "btn_use");
    EXPECT_TRUE(game.shows("Level 6 has room for 25 more"));
    // The second use filled the last place, so this one just closes the view. That is why two
    // requests were sent, not three.
    tapAndSettle(game, "btn_use");
    EXPECT_FALSE(game.isOpen(UI::ArtifactTraceView));
    EXPECT_EQ(game.sent<CS_INLAY_SEAL>().size(), 2u);

    tapAndSettle(game, "sc_tab2.btn_up");
    tapAndSettle(game, "btn_skillUp");
    EXPECT_EQ(artifact->getSkillLvl(), 3);
    EXPECT_TRUE(game.shows("needs artifact level 6") || game.shows("Needs artifact level 6"));

    tapAndSettle(game, "sc_tab3.btn_up");
    EXPECT_TRUE(game.shows("Refine +5"));
    tapAndSettle(game, "btn_refine");
    EXPECT_EQ(artifact->getRefineLv(), 5);
    EXPECT_TRUE(game.shows("The next refining needs artifact level 6")) << "which is not the one after the present";
}

// The update arrives while the artifact's screen is open, and the title must change without
// reopening it.
TEST(ArtifactScreen, TheTitleFollowsEveryArtifact) {
    TestGame game;
    ArtifactController::get().openArtifactView(2);
    game.settle();
    ServerArtifact record{.id = 2, .state = ArtifactState::Activated, .lv = 66, .skill_lv = 1};
    game.push(SC_UPDATE_ARTIFACT{{record}});
    EXPECT_THAT(game.text("wt_stage.lab_name"), HasSubstr("+66"));
}

// Goes through the life of a form: browsing, buying, wearing, upgrading and taking off. The
// artifact's effect and magic item are checked along with the screen, since the figure depends on
// them.
TEST(ArtifactScreen, ABoughtFormChangesTheFigureThatWearsIt) {
    TestGame game;
    ArtifactController::get().openArtifactView(1);
    game.settle();
    const Ref<ArtifactVo> artifact = model().getArtifactVoByID(1);
    tapAndSettle(game, "btn_magically");
    EXPECT_TRUE(game.shows("Jade Qin"));
    // A tap to the left at the first form must neither wrap round to the last one nor leave the
    // screen empty.
    tapAndSettle(game, "btn_left");
    EXPECT_TRUE(game.shows("Jade Qin")) << "the arrows stop at the ends";
    tapAndSettle(game, "btn_right");
    EXPECT_TRUE(game.shows("Worn by the Kunlun Mirror"));
    tapAndSettle(game, "btn_right");
    tapAndSettle(game, "btn_activate");
    confirm(game);
    ASSERT_TRUE(game.isOpen(UI::ArtifactMagicAwardView));
    tapAndSettle(game, "btn_ok");
    tapAndSettle(game, "btn_wear");
    EXPECT_EQ(artifact->getEffectID(), "H22003_QM");
    EXPECT_EQ(artifact->getMagicItemID(), 72111);
    EXPECT_TRUE(game.shows("Worn by the Heaven Sword"));
    tapAndSettle(game, "btn_upgrade");
    EXPECT_EQ(model().getArtifactMagicVoByID(3)->getLV(), 1);
    tapAndSettle(game, "btn_takeOff");
    // Without the form, the artifact shows its own effect again.
    EXPECT_EQ(artifact->getEffectID(), "E21050");
}

// Two steps from form 2 lead to form 4, which is limited in time and offers no upgrade. From there
// btn_toSpirit leads to form 3, its permanent counterpart, and buying that must leave form 4
// inactive.
TEST(ArtifactScreen, ALimitedFormCanBeHadForGood) {
    TestGame game;
    ArtifactController::get().openArtifactMagicView(2);
    game.settle();
    tapAndSettle(game, "btn_right");
    tapAndSettle(game, "btn_right");
    EXPECT_FALSE(game.isVisible("btn_upgrade"));
    tapAndSettle(game, "btn_toSpirit");
    EXPECT_FALSE(game.shows("Not yet yours"));
    tapAndSettle(game, "btn_activate");
    confirm(game);
    EXPECT_EQ(game.lastSent<CS_ACTIVITY_MAGIC>(), R"({"magicId":3})");
    EXPECT_FALSE(model().getArtifactMagicVoByID(4)->getIsActivate());
}

TEST(ArtifactScreen, AFormItemTellsWhatItReplaces) {
    TestGame game;
    // Opens the tip of a form's item, taps use and returns the text then on screen. The text is
    // read before everything is closed, and the closing lets the next call start afresh.
    const auto useItem = [&](int magicId) {
        ArtifactController::get().onOpenArtifactMagicTipsView(magicId, true);
        game.settle();
        tapAndSettle(game, "btn_use");
        const std::string text = game.screenText();
        Game().UI.closeAllTopUI();
        return text;
    };
    // Two weeks begun at 200 each make 400, the same 200 that the item of form 5 is converted
    // into.
    EXPECT_THAT(useItem(3), HasSubstr("worth 400")) << "two weeks begun";
    EXPECT_THAT(useItem(5), HasSubstr("Convert the item into 200"));
    EXPECT_THAT(useItem(2), HasSubstr("Convert the item into 6000"));
    EXPECT_THAT(useItem(1), testing::Not(HasSubstr("Convert")));
}

TEST(ArtifactScreen, SmeltingCountsUpToWhatTheBagHolds) {
    TestGame game;
    ArtifactController::get().onOpenSmeltView();
    game.settle();
    tapAndSettle(game, "btn_smelt");
    EXPECT_TRUE(toasts(game, "Add a material first"));
    tapAndSettle(game, "btn_add");
    // The second tap follows without a wait, while the first request is still under way, and must
    // not send another.
    game.tap("btn_smelt");
    game.tap("btn_smelt");
    EXPECT_EQ(game.lastSent<CS_ARTIFACT_FUSION>(), R"({"tid":38179,"count":40})");
    EXPECT_EQ(game.sent<CS_ARTIFACT_FUSION>().size(), 1u);
    game.advance(8);
    // The 40 pieces bring 2000 spirit, 50 each, on top of the 7200 held before.
    EXPECT_EQ(game.text("lab_spirit"), std::to_string(7200 + 2000));
    tapAndSettle(game, "btn_add");
    game.tap("btn_smelt");
    // The first material is used up, so adding now picks the next one with its full stock of 25.
    EXPECT_EQ(game.lastSent<CS_ARTIFACT_FUSION>(), R"({"tid":38225,"count":25})");
}

TEST(ArtifactScreen, TheLastTaskActivatesTheArtifactAndTheNextOneFollows) {
    Newcomer player;
    TestGame& game = player.game;
    tapAndSettle(game, "btn_artifact");
    ASSERT_TRUE(game.isOpen(UI::ArtifactUnlockView));
    using standin::Deed;
    // The first pair is spelled out because the element type is deduced from it; the braces after
    // it follow that type. Each deed fulfils the task then open, so the order of the entries is
    // the order of the tasks.
    for (const auto& [deed, times] : {std::pair(Deed::Stages, 3), {Deed::Stages, 15}, {Deed::ArenaVictory, 3}}) {
        standin::noteDeed(game.server().session(), deed, times);
        game.settle();
        tapAndSettle(game, "btn_claim");
        // The award covers the artifact's screen and has to go before the next claim can be
        // tapped.
        Game().UI.closeUI(UI::GetItemView);
        game.settle();
    }
    ASSERT_TRUE(game.isOpen(UI::ArtifactActivateSuccView));
    game.tapAt({360, 1270});
    game.settle();
    EXPECT_THAT(game.text("wt_stage.lab_name"), HasSubstr("Kunlun Mirror"));
    // The next artifact starts with an empty bar and takes over nothing from the one just
    // finished.
    EXPECT_EQ(game.find<ProgressBar>("pb_progress")->getValue(), 0);
    tapAndSettle(game, "btn_left");
    tapAndSettle(game, "btn_explore");
    EXPECT_TRUE(game.isOpen(UI::OnHookView));
    EXPECT_FALSE(game.isOpen(UI::ArtifactView));
}

// The report holds just two artifacts, so activating the second leaves none to unlock, and the
// screen for development takes the place of the one for unlocking.
TEST(ArtifactScreen, DevelopmentBeginsWithTheLastActivation) {
    TestGame game;
    ServerArtifact first{.id = 1, .state = ArtifactState::Activated}, last{.id = 2, .state = ArtifactState::Activating};
    game.push(SC_ARTIFACT_INFO{{first, last}});
    ArtifactController::get().openArtifactView();
    game.settle();
    EXPECT_TRUE(game.isOpen(UI::ArtifactUnlockView));
    last.state = ArtifactState::Activated;
    // The new record comes before the announcement, so the model already knows of the activation
    // when the screens react to it.
    game.push(SC_UPDATE_ARTIFACT{{last}});
    game.push(SC_ACTIVE_ARTIFACT{2});
    game.settle();
    EXPECT_FALSE(game.isOpen(UI::ArtifactUnlockView));
    EXPECT_TRUE(game.isOpen(UI::ArtifactUpLvlView));
    EXPECT_THAT(game.text("wt_stage.lab_name"), HasSubstr("Heaven Sword +1"));
}

// A locked artifact gives a notice and leaves the gallery open; one that may be opened closes the
// gallery and shows its own screen.
TEST(ArtifactScreen, TheGalleryRefusesALockedArtifact) {
    Newcomer player;
    TestGame& game = player.game;
    ArtifactController::get().openArtifactListView();
    game.advance(1);
    tapAndSettle(game, "wt_slot4");
    EXPECT_TRUE(toasts(game, "before this one first"));
    EXPECT_TRUE(game.isOpen(UI::ArtifactListView));
    tapAndSettle(game, "wt_slot1");
    EXPECT_FALSE(game.isOpen(UI::ArtifactListView));
    EXPECT_TRUE(game.isOpen(UI::ArtifactView));
}

TEST(ArtifactScreen, TheTutorialLeadsFromTheFirstAwardToTheNextFight) {
    Newcomer player;
    TestGame& game = player.game;
    game.push(SC_ON_HOOK_INFO{10050});
    standin::noteDeed(game.server().session(), standin::Deed::Stages, 4);
    // Guidance is switched on after the newcomer is set up, so it does not interfere with closing
    // the first dialogs.
    Config::get().showGuide = true;
    GuideController& guide = GuideController::get();
    guide.doGuide(GuideId::HolyArm);
    guide.checkNextGuide();
    // Holds views of the literals in kMilestones, which outlive the set.
    std::set<std::string_view> seen;
    constexpr std::array kMilestones{"ArtifactUnlockView", "GetItemView", "OnHookView", "FormationView", "BattleScene"};
    // Lets a second pass, notes which milestones are open and then taps where the guide points.
    // Noting comes before the tap because the tap may leave the screen. The loop ends when the
    // guide moves on to another id, and after 120 rounds it fails with the step at which it hangs.
    for (int seconds = 0; guide.getGuideId() == GuideId::HolyArm; ++seconds) {
        ASSERT_LT(seconds, 120) << "stuck at step " << guide.getCurStep() << ":\n" << game.screenText();
        game.advance(1);
        for (const char* screen : kMilestones)
            if (game.isOpen({screen})) seen.insert(screen);
        game.shot(fmt::format("ArtifactTutorial_{}", guide.getCurStep()));
        if (game.isVisible("guideBtn")) game.tapAt(game.find("guideBtn")->getScreenRect().center());
    }
    // Each milestone must have been seen at some time; their order is not checked.
    EXPECT_THAT(seen, testing::UnorderedElementsAreArray(kMilestones));
    EXPECT_EQ(game.sent<CS_GET_AWARD>().size(), 1u);
}

TEST(ArtifactPicker, TakesAnArtifactFromAnotherTeamOnlyWhenThePlayerAgrees) {
    using enum Formation_Type;
    TestGame game;
    // What the picker reports: the artifact chosen and, if it was taken from another team, that
    // team.
    std::vector<std::pair<int, std::optional<Formation_Type>>> chosen;
    // Needs at least three teams, as it reads the first three: the first wears artifact 2, the
    // second none, given as 0, and the third artifact 1.
    const auto open = [&](std::vector<Formation_Type> teams) {
        ArtifactController::get().openArtifactWearsView2(
            {.currentId = 2,
             .teams = teams,
             .idByTeam = {{teams[0], 2}, {teams[1], 0}, {teams[2], 1}},
             .onChosen = detached([&](int id, std::optional<Formation_Type> from) { chosen.emplace_back(id, from); })});
        game.settle();
    };
    open({JZArena_Atk_1, JZArena_Atk_2, JZArena_Atk_3});
    // Artifact 1, worn by the third team, is listed before the artifact that the first team wears,
    // so button 0 below takes from team 3.
    EXPECT_THAT(textsOf(game, "lab_team"), testing::ElementsAre("Team 3", "Team 1"));
    tapAndSettle(game, "btn_choose", 0);
    game.tapText("Cancel");
    game.settle();
    // Declining the question must not report anything, and the picker stays open for the second
    // try.
    EXPECT_TRUE(chosen.empty());
    tapAndSettle(game, "btn_choose", 0);
    confirm(game);
    EXPECT_EQ(chosen.back(), (std::pair{1, std::optional(JZArena_Atk_3)}));
    EXPECT_FALSE(game.isOpen(UI::ArtifactWearsView2));

    // Records with nothing but an id are not activated, so the same teams now find nothing to
    // choose or take off.
    game.push(SC_ARTIFACT_INFO{{{.id = 1}, {.id = 2}, {.id = 3}}});
    open({JZArena_Atk_1, JZArena_Atk_2, JZArena_Atk_3});
    EXPECT_FALSE(game.isVisible("btn_choose") || game.isVisible("btn_takeOff"));
    Game().UI.closeAllTopUI();
    open({EquityPvpAtk1, EquityPvpAtk2, EquityPvpAtk3});
    EXPECT_TRUE(game.isVisible("btn_choose")) << "the fair contest locks none";
    tapAndSettle(game, "btn_takeOff");
    // Taking off is reported as choosing id 0.
    EXPECT_EQ(chosen.back().first, 0);
}

// Takes the second artifact offered and checks that the picker closes and that the button of the
// formation shows the new choice.
TEST(ArtifactPicker, SetsTheArtifactOfTheMainLineUp) {
    TestGame game;
    FormationController::get().openFormationView();
    game.settle();
    game.tap("btn_artifact");
    game.settle();
    tapAndSettle(game, "btn_choose", 1);
    EXPECT_FALSE(game.isOpen(UI::ArtifactWearsView));
    EXPECT_TRUE(game.isVisible("btn_artifact.img_magicFlag")) << "the mirror wears a magic form";
}
