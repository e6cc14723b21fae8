/*
 * Pushes server messages about artifacts and their forms into a test game, then checks the
 * client's state, the events it raises and its red dots. Each test starts a TestGame of its own,
 * sends records through game.push and reads the result back through model(). Full lists set the
 * state that later updates change, so the order of the pushes within a test matters.
 */
#include "package/artifact/ArtifactController.h"
#include "package/artifact/ArtifactEvents.h"
#include "package/artifact/ArtifactProtocol.h"
#include "package/artifact/model/ArtifactModel.h"
#include "package/swornhall/SwornHallController.h"
#include "support/EventLog.h"
#include "support/Steps.h"

using testing::ElementsAre;
using testing::HasSubstr;

namespace {

using Task = ServerUnlockTask;

ArtifactModel& model() {
    return ArtifactController::get().getModel();
}

// The attribute grows with the level, so a record of a new level also brings new attributes: level
// 5 gives 102 a value of 500, level 6 gives 600.
ServerArtifact activated(int id, int level = 1) {
    return {.id = id, .state = ArtifactState::Activated, .lv = level, .skill_lv = 1, .attr_list = {{102, 100 * level}}};
}

}  // namespace

TEST(Artifact, GrowthOfTheFirstIsAnnouncedAndThatOfOthersIsNot) {
    TestGame game;
    game.push(SC_ARTIFACT_INFO{{activated(1, 5), activated(2, 5)}});
    const Ref<ArtifactVo> first = model().getArtifactVoByID(1);
    EventLog heard(Event::ArtifactLuckyAdd, Event::ArtifactLvlChange, Event::RefineLvChagne, Event::ArtifactMagicChange,
                   Event::UpdateArtifact);

    // Luck, refinement and level change together here, yet for artifact 2 they raise nothing but
    // the general event.
    ServerArtifact record = activated(2, 6);
    record.lucky = 9;
    record.refine_lv = 1;
    game.push(SC_UPDATE_ARTIFACT{{record}});
    EXPECT_THAT(heard.take(), ElementsAre("UpdateArtifact"));

    record.id = 1;
    record.magic_id = 2;
    // No artifact with id 9 was listed before, and its record must not disturb the one beside it.
    game.push(SC_UPDATE_ARTIFACT{{record, {.id = 9}}});
    EXPECT_THAT(heard.take(), ElementsAre("ArtifactLuckyAdd", "RefineLvChagne", "ArtifactLvlChange",
                                          "ArtifactMagicChange", "UpdateArtifact"));
    EXPECT_EQ(first->getLastLvl(), 5);
    EXPECT_EQ(first->getLastAttrList(), (AttrValues{{102, 500}}));
    // A repeated record changes no level. The last level catches up to 6, while the last
    // attributes keep the 500 from before the step from 5 to 6.
    game.push(SC_UPDATE_ARTIFACT{{record}});
    EXPECT_EQ(first->getLastLvl(), 6);
    EXPECT_EQ(first->getLastAttrList(), (AttrValues{{102, 500}})) << "of the latest change of the level";
}

TEST(Artifact, HeroesGainFromTheFirstArtifactOnceItIsActivatedAndFromActivatedForms) {
    TestGame game;
    ServerArtifact first = activated(1);
    first.refine_lv = 1;
    first.state = ArtifactState::Activating;
    // Artifact 2 is activated and form 2 is on, but neither counts while the first artifact is
    // still activating.
    game.push(SC_ARTIFACT_INFO{{first, activated(2)}, {{.id = 2, .state = true, .lv = 1}, {.id = 3}}});
    EXPECT_TRUE(model().getArtifactRefineAttr().empty());
    first.state = ArtifactState::Activated;
    game.push(SC_UPDATE_ARTIFACT{{first}});
    EXPECT_EQ(model().getArtifactRefineAttr(), (AttrMap{{102, 100}, {118, 100}, {120, 100}, {146, 700}, {103, 30}}));
    // A record without a state switches the form off, which takes its 146 out of the sum.
    game.push(SC_UPDATE_MAGIC{{{.id = 2}}});
    EXPECT_FALSE(model().getArtifactRefineAttr().contains(146));
}

TEST(Artifact, AFormIsNewUntilThePlayerLooksAtIt) {
    TestGame game;
    const auto push = [&](std::vector<ServerArtifactMagic> magics) { game.push(SC_ARTIFACT_INFO{{}, magics}); };
    // The first list is the baseline: form 2 is on in it without being new.
    push({{.id = 2, .state = true}});
    push({{.id = 2, .state = true}, {.id = 3, .state = true}, {.id = 4}});
    EXPECT_FALSE(model().isNewMagic(2) || model().isNewMagic(4));
    EXPECT_TRUE(model().isNewMagic(3));
    push({{.id = 2, .state = true}});
    EXPECT_FALSE(model().isNewMagic(3)) << "it is gone";

    game.push(SC_UPDATE_MAGIC{{{.id = 2}, {.id = 5}}});
    EXPECT_TRUE(model().isNewMagic(2)) << "an expired form counts too";
    EXPECT_TRUE(model().isNewMagic(5));
    Heard red(Event::ArtifactRed);
    model().removeShowRedMagicId(5);
    // The second removal finds nothing to remove and so raises no event.
    model().removeShowRedMagicId(5);
    EXPECT_EQ(red.count(), 1);
}

TEST(Artifact, ARecordWithoutARowIsReportedAndTheOthersStay) {
    TestGame game;
    game.expectError("can't find the artifact_config:77");
    game.expectError("can't find the artifact_magic_config:78");
    game.push(SC_ARTIFACT_INFO{{{.id = 77}, activated(1)}, {{.id = 78}, {.id = 2}}});
    EXPECT_TRUE(model().getArtifactVoByID(1) && model().getArtifactMagicVoByID(2));
}

TEST(Artifact, TheEntrysRedDotFollowsTasksAndThenMaterials) {
    TestGame game;
    ServerArtifact sleeping{.id = 2, .state = ArtifactState::Activating, .task_list = {{201, Task::State::InProgress}}};
    game.push(SC_ARTIFACT_INFO{{activated(1), sleeping}});
    EXPECT_FALSE(model().checkArtifactIsShowRed()) << "the first could grow, but the second sleeps";
    // Task 999 is not among the artifact's tasks. It is dropped, so the list still has one entry.
    game.push(SC_UPDATE_TASK{2, {{201, Task::State::Reached}, {999, Task::State::Reached}}});
    EXPECT_TRUE(model().checkArtifactIsShowRed());
    EXPECT_EQ(model().getArtifactVoByID(2)->getTasks().list().size(), 1u);

    game.push(SC_ARTIFACT_INFO{{activated(1)}});
    EXPECT_TRUE(model().checkArtifactIsShowRed());
    // Without coins neither the level nor the skill can grow, so both dots go out.
    setPlayer(game, AttributeDefine::KING_COIN, 0);
    EXPECT_FALSE(model().checkArtifactUpLvlRed(1) || model().checkArtifactSkillUpLvlRed(1));
}
