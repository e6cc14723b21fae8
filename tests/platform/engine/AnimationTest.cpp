/*
 * Tests skeleton and frame animation without looking at pixels. Skeleton text is parsed into
 * SkeletonData, which a Skeleton dresses and a SkeletonNode plays as the director advances its
 * frames; SampleAnimations picks the skeleton for an id by pattern rules. The early tests work on
 * the data alone, with times worked out by hand, and the later ones step frames and check
 * handlers, lifetimes, loading and the draw list. The last test goes through the rules in the
 * content folder, so it can fail from a change of data alone.
 */
#include "platform/engine/DrawList.h"
#include "platform/engine/EngineFixture.h"
#include "platform/engine/LoaderPool.h"
#include "platform/engine/animation/FrameAnimationSet.h"
#include "platform/engine/animation/SampleAnimations.h"
#include "platform/engine/animation/SkeletonNode.h"
#include "support/SourceRoot.h"

using testing::ElementsAre;
using testing::HasSubstr;

namespace {

constexpr std::string_view kArm = R"({
  "bones": {"shoulder": {"x": 10}, "hand": {"parent": "shoulder", "y": 20}},
  "actions": {"wave": {"duration": 1, "keys": {"shoulder.rotation": [[0, 0], [1, 180, "linear"]]}},
              "rest": {"duration": 0.5}}})";

class AnimationTest : public EngineFixture {
protected:
    Ref<SkeletonNode> addArm() {
        const auto data = std::make_shared<SkeletonData>(SkeletonData::parse(kArm, "arm"));
        return add<SkeletonNode>(std::make_shared<Skeleton>(data, SkeletonDress{}));
    }
};

}  // namespace

TEST_F(AnimationTest, ChildBonesFollowTheKeysOfTheirParent) {
    const SkeletonData data = SkeletonData::parse(kArm, "arm");
    std::vector<PartPose> poses;
    std::vector<SkeletonData::Placement> placements;
    // Halfway through the wave the shoulder has turned by 90 degrees. The hand, 20 above it at
    // rest, then lies 20 to its right, and with the shoulder at x = 10 that makes (30, 0).
    data.pose(poses, data.findAction("wave"), 0.5);
    data.place(placements, poses);
    EXPECT_NEAR((placements[1].transform.apply({}) - Vec2{30, 0}).length(), 0, 1e-9);
}

TEST_F(AnimationTest, AnActionLandsOnEachOfItsBeats) {
    SkeletonAction blow{.duration = 1, .passDuration = 1, .lands = 0.4};
    // Each pass is placed so that its moment 0.4 falls on a beat. The last one lands at 3 and has
    // 0.6 left to run, hence the duration of 3.6.
    const SkeletonAction flurry = blow.onBeats({1, 1.2, 3});
    EXPECT_DOUBLE_EQ(flurry.duration, 3.6);
    // Pass time is the time minus the beat plus 0.4, so it is negative before the first pass
    // starts. The passes for beats 1 and 1.2 overlap: 1.05 still belongs to the first, 1.15 to the
    // second. At 2.5 the second has run on to 1.7, and at 2.7 the third has begun.
    const std::pair<double, double> cases[] = {{0, -0.6},  {1, 0.4},   {1.05, 0.45}, {1.15, 0.35},
                                               {1.2, 0.4}, {2.5, 1.7}, {2.7, 0.1},   {3.6, 1}};
    for (const auto& [time, pass] : cases) EXPECT_NEAR(flurry.passTime(time), pass, 1e-9) << time;
    // With windsUp the part before the landing is stretched over the whole wait. Time 1 is half
    // the way to beat 2, so the pass is at half of 0.4.
    blow.windsUp = true;
    EXPECT_NEAR(blow.onBeats({2}).passTime(1), 0.2, 1e-9);
}

TEST_F(AnimationTest, ABadSkeletonNamesFileAndMember) {
    // In order: a bone that is its own parent, far too many copies, a key for an unknown property,
    // keys that run backwards in time, and an alias to an action that does not exist.
    const std::pair<std::string_view, std::string> cases[] = {
        {R"({"bones": {"a": {"parent": "a"}}})", "bad.skel: bones.a"},
        {R"({"slots": {"s": {"copies": {"count": 100000}}}})", "bad.skel: slots.s"},
        {R"({"bones": {"a": {}}, "actions": {"go": {"keys": {"a.z": [1]}}}})", "bad.skel: actions.go.keys.a.z"},
        {R"({"bones": {"a": {}}, "actions": {"go": {"keys": {"a.x": [[1, 0], [0, 0]]}}}})", "order of time"},
        {R"({"aliases": {"*": "gone"}})", "bad.skel: aliases"},
    };
    for (const auto& test : cases)
        EXPECT_THAT([&] { SkeletonData::parse(test.first, "bad.skel"); },
                    testing::ThrowsMessage<Error>(HasSubstr(test.second)));
}

TEST_F(AnimationTest, HandlersHearEachPassAndEachChange) {
    std::string heard;
    const auto node = addArm();
    node->setStartHandler(detached([&] { heard += "start "; }));
    node->setCompleteHandler(detached([&] { heard += "pass "; }));
    node->setEndHandler(detached([&] { heard += "end "; }));
    node->setAnimation("wave", true);
    // At double speed the ten frames cover two seconds, which is two passes of the looping wave.
    node->setTimeScale(2);
    for (int i = 0; i < 10; ++i) director.frame(0.1);
    // A refused action leaves the wave running, so no "end" is heard here. The change to "rest"
    // ends the wave before it starts the new action.
    EXPECT_FALSE(node->setAnimation("unknown", true));
    node->setAnimation("rest", false);
    for (int i = 0; i < 10; ++i) director.frame(0.1);
    node->clearTrack();
    EXPECT_EQ(heard, "start pass pass end start pass end ");
}

TEST_F(AnimationTest, AHandlerMayDestroyTheNode) {
    Ref<SkeletonNode> node = addArm();
    const WeakRef<SkeletonNode> weak = node;
    node->setAnimation("wave", true);
    // The handler holds a reference to the node that owns it. Destroying the node from within must
    // break this cycle and still let the running call finish, after which nothing keeps the node
    // alive.
    node->setCompleteHandler(detached([node] { node->destroy(); }));
    node = nullptr;
    director.frame(1);
    EXPECT_TRUE(weak.expired());
}

TEST_F(AnimationTest, TheMostExactRuleDressesASample) {
    write("animations/samples/s.skel", R"({"variables": {"word": "plain"}, "slots": {"s": {"text": "{word}"}}})");
    // "E1*_QM X" is two patterns sharing one rule. E13_QM matches "E*" too, but takes the more
    // exact pattern; E12_QM has a full name of its own in another file, and its empty word leaves
    // nothing to attach. H1 matches no rule.
    write("animations/rules/a.json",
          R"({"E*": {"sample": "s"}, "E1*_QM X": {"sample": "s", "with": {"word": "one"}}})");
    write("animations/rules/b.json", R"({"E12_QM": {"sample": "s", "with": {"word": ""}}})");
    SampleAnimations& samples = SampleAnimations::get();
    EXPECT_EQ(samples.find("E1")->attachments().at(0).text, "plain");
    EXPECT_EQ(samples.find("E13_QM")->attachments().at(0).text, "one");
    EXPECT_EQ(samples.find("X")->attachments().at(0).text, "one");
    EXPECT_THAT(samples.find("E12_QM")->attachments(), testing::IsEmpty());
    EXPECT_FALSE(samples.find("H1"));
}

TEST_F(AnimationTest, APurgeBetweenTheContainersOfASetDoesNotFailIt) {
    write("a.png", Image::blank(4, 4).encodePng());
    for (const char* name : {"1.csprite", "2.csprite"})
        write(name, R"({"picture": "a.png", "frames": [[0, 0, 4, 4]]})");
    // Slows loading down so that the two containers arrive in different frames. The purge after
    // each frame would then drop the first one if the unfinished set did not hold on to it.
    LoaderPool::get().setPerFrameCount(1, 1);
    const auto set = FrameAnimationCache::get().request({.containers = {"1.csprite", "2.csprite"}, .ranges = {{1, 2}}});
    while (LoaderPool::get().countPending() > 0) {
        director.frame(0.01);
        SpriteContainerCache::get().removeUnused();
    }
    EXPECT_EQ(set->getAnimation(0)->frames.size(), 2u);
}

TEST_F(AnimationTest, EveryShippedRuleDrawsAndAnswersAnyAction) {
    FileUtils::get().addSearchPath(sourceRoot() / "content");
    std::vector<std::string> ids = SampleAnimations::get().getPatterns();
    // Adds a hundred hero ids, so that the patterns are also tried with names they have to match
    // and not just with their own text.
    for (int hero = 100; hero < 200; ++hero) ids.push_back(fmt::format("H{}_QM", hero));
    for (const std::string& id : ids) {
        SCOPED_TRACE(id);
        const auto node = add<SkeletonNode>(SampleAnimations::get().find(id));
        node->setPosition(360, 640);
        // Shipped skeletons have to accept an unknown action and still show something, unlike the
        // arm above, which refuses it.
        ASSERT_TRUE(node->setAnimation("never_heard_of", false));
        ASSERT_GT(node->getAnimationDuration("never_heard_of"), 0);
        director.frame(node->getAnimationDuration("never_heard_of") * 0.4);
        EXPECT_FALSE(director.getDrawList().quads().empty());
        // A timed effect is unseen between its beats.
        const SkeletonAction* timed = SampleAnimations::get().find(id)->findAction("action");
        if (!timed->beats.empty()) {
            node->setAnimation("action", false);
            director.frame(timed->beats.back());
            EXPECT_FALSE(director.getDrawList().quads().empty());
        }
        // Without this the node would go on drawing, and the quads found for the next id could be
        // its own.
        node->destroy();
    }
}
