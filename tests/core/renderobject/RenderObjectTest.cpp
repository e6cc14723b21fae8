/*
 * Tests the life of render objects: how sprites, spine animations and frame effects take nodes and
 * textures from shared pools and caches, and give them back. Most cases start a load or an
 * animation, change or destroy its owner midway, and then let time run to see that nothing late
 * reaches the wrong object. Effect timings follow from the fixture's table, where a frame lasts
 * 0.25 s.
 */
#include "core/pool/NodePoolUtil.h"
#include "core/renderobject/AnimationRoReleaseUtil.h"
#include "core/renderobject/EffectBatchRo.h"
#include "core/renderobject/ExtensionPacks.h"
#include "core/renderobject/RenderFixture.h"
#include "core/renderobject/SceneDefine.h"
#include "core/renderobject/SpineAnimationSetRo.h"
#include "core/renderobject/SpriteRo.h"
#include "platform/device/NativeBridge.h"
#include "platform/engine/LiveCounts.h"
#include "platform/engine/animation/FrameSprite.h"

using testing::HasSubstr;
using testing::ThrowsMessage;

namespace {

using RenderObjectTest = RenderFixture;

// One flag answers both queries, and downloads are only recorded. The latest callback is kept, so
// a test makes a pack arrive by setting present and then calling arrived.
struct FakePacks : ExtensionPacks {
    bool hasExt(const std::string&) const override { return present; }
    bool hasExtEffect(const std::string&) const override { return present; }
    void downloadExtByEffectId(const std::string& id) override { fetched.push_back(id); }
    void addDownloadCallbackFun(const std::string&, Callback<> call, const Object*) override { arrived = call; }
    void removeDownloadCallback(const std::string&, const Object*) override { arrived = nullptr; }

    bool present = false;
    std::vector<std::string> fetched;
    Callback<> arrived;
};

}  // namespace

TEST_F(RenderObjectTest, ANodeComesBackFromItsPoolLikeNew) {
    const auto sprite = SpriteRo::new_TextureName("a.png", {.sync = true});
    const Ref<Node> node = sprite->getNode();
    sprite->setPosition(10, 20);
    sprite->setOffset(5, -5);
    sprite->setHeight(30);
    // The height is added to y: (10 + 5, 20 - 5 + 30) = (15, 45).
    EXPECT_EQ(node->getPosition(), Vec2(15, 45));
    sprite->setParent(add(), 7);
    sprite->setAlphaAdd();
    sprite->setFlipX(true);
    sprite->setOpacity(10);
    sprite->showVolume(5);
    sprite->destroy();
    // The node is back in the pool by now, so a call on the destroyed sprite must not reach it;
    // the scale of 1.0 below proves this.
    sprite->setScale(3);

    const Ref<Sprite> again = NodePoolUtil::get().allocSprite();
    EXPECT_EQ(again, node);
    // A node count above 1 would mean that children added by showVolume() had stayed on the pooled
    // node.
    EXPECT_FALSE(again->getParent() || again->getTexture() || again->isFlippedX() || again->countNodes() > 1);
    EXPECT_EQ(std::tuple(again->getBlendMode(), again->getOpacity(), again->getScale(), again->getZOrder(),
                         again->getPosition()),
              std::tuple(BlendMode::Alpha, 255, 1.0, 0, Vec2()));
}

TEST_F(RenderObjectTest, ALateLoadNeitherReplacesANewerPictureNorRevivesASprite) {
    int calls = 0;
    const Callback<> count = detached([&] { ++calls; });
    const auto changed = SpriteRo::new_TextureName("a.png", {.onLoaded = count});
    changed->changeTextureName("b.png", {.sync = true});
    const auto gone = SpriteRo::new_TextureName("a.png", {.onLoaded = count});
    gone->destroy();
    gone->changeTextureName("a.png", {.onLoaded = count});
    const auto kept =
        SpriteRo::new_TextureName("effect/1/1.csprite", {.kind = TextureKind::SpriteContainer, .onLoaded = count});
    advance(0.1);
    // Only kept reports its load. The first load of changed was overtaken by b.png, and gone was
    // destroyed, which also makes its later change of picture do nothing.
    EXPECT_EQ(calls, 1);
    EXPECT_EQ(changed->getContentSize(), Size(2, 2));
    // The size is that of the container's first frame, 4 by 4, not of the whole 8 by 4 picture.
    EXPECT_EQ(kept->getContentSize(), Size(4, 4));
}

TEST_F(RenderObjectTest, RequestsShareALoadAndARemovalCanBeTakenBack) {
    TextureCache& cache = TextureCache::get();
    std::string heard;
    const auto note = [&](char name) { return detached([&, name] { heard += name; }); };
    cache.addGTextureAsync("a.png", note('x'));
    cache.addGTextureAsync("b.png", note('y'));
    cache.removeTexture("a.png");
    cache.removeTexture("b.png");
    // Asking again after the removal brings a.png back, but only for the new requests: x is never
    // called. b.png is not asked for again, so its load leaves nothing in the store.
    cache.addGTextureAsync("a.png", note('1'));
    cache.addGTextureAsync("a.png", note('2'));
    advance(0.1);
    // The texture is cached now, so the callback runs at once, without another frame.
    cache.addGTextureAsync("a.png", note('3'));
    EXPECT_EQ(heard, "123");
    EXPECT_FALSE(TextureStore::get().find("b.png"));

    cache.addGTextureSync("b.png");
    cache.setGTextureMark("b.png");
    // The mark is what keeps b.png; a.png, which has none, is dropped.
    cache.removeAllTempTexture();
    EXPECT_FALSE(cache.getTexture("a.png"));
    EXPECT_TRUE(cache.getTexture("b.png"));
}

TEST_F(RenderObjectTest, AFailedLoadIsReportedAndTriedAgain) {
    const std::string path = "late.csprite";
    TextureCache::get().addGTextureAsync(path, detached([] { ADD_FAILURE(); }), {.kind = TextureKind::SpriteContainer});
    advance(0.1);
    expectComplaint("texture is nil, path = late.csprite");
    write(path, R"({"picture": "a.png", "frames": [[0, 0, 1, 1]]})");
    // The failure must not be remembered, or the file written since would never be read.
    TextureCache::get().addGTextureAsync(path, {}, {.kind = TextureKind::SpriteContainer});
    advance(0.1);
    EXPECT_TRUE(TextureCache::get().getTexture(path));
}

TEST_F(RenderObjectTest, FilesWinOverSamplesAndPlaceholdersStandInForTheRest) {
    auto& packs = context.emplace<ExtensionPacks, FakePacks>();
    // Without a pack the replacement animation is shown and no download is asked for. Once the
    // pack exists, the missing animation is also fetched.
    EXPECT_EQ(SpineAnimationRo::create("H1", {.action = "run", .isModel = true})->getAnimationID(), "Hreplace_QM");
    EXPECT_THAT(packs.fetched, testing::IsEmpty());
    packs.present = true;
    EXPECT_EQ(SpineAnimationRo::create("nothing")->getAnimationID(), "Ereplace_QM");

    write("animations/E1/action.skel", R"({"actions": {"action": {"duration": 7}}})");
    write("animations/E1/action.atlas", "{}");
    const auto real = SpineAnimationRo::create("E1");
    // The file lasts 7 s, so stretching it to 14 s gives a time scale of 0.5.
    real->setDuration(14);
    EXPECT_EQ(real->getTimeScale(), 0.5);
    EXPECT_THAT(packs.fetched, testing::ElementsAre("nothing", "E1"));

    write("animations/E2/action.skel", "broken");
    write("animations/E2/action.atlas", "{}");
    // A file that exists but cannot be read is an error; it is not covered up by a replacement.
    EXPECT_THAT([] { SpineAnimationRo::create("E2"); }, ThrowsMessage<Error>(HasSubstr("Animation not found : E2")));
}

TEST_F(RenderObjectTest, ASetShowsOneActionAtATime) {
    const auto set = SpineAnimationSetRo::create("H1", {"stand2", "hurt"});
    set->play("stand2");
    set->play("hurt");
    EXPECT_THAT(set->getNode()->getChildren(), testing::ElementsAre(set->getAction("hurt")->getNode()));
    // An action outside the set hides the current one and has duration 0.
    set->play("run");
    EXPECT_THAT(set->getNode()->getChildren(), testing::IsEmpty());
    EXPECT_EQ(set->getDuration("run"), 0);
}

TEST_F(RenderObjectTest, DroppedObjectsPlayOnAndNothingOutlivesItsParent) {
    const int nodesBefore = LiveCounts::get().nodes();
    Ref<Node> parent = add();
    SpineAnimationRo::create("E1", {.autoDestroy = true})->setParent(parent);
    Ref<EffectAnimationRo> effect = EffectAnimationRo::create(1);
    effect->setParent(parent);
    // The last outside reference is given up as play begins, so the running effect has to keep
    // itself alive until its 0.5 s are over.
    std::exchange(effect, nullptr)->playAnimation(1, {.autoRelease = true});
    EffectAnimationRo::create(2)->setParent(parent);
    SpineAnimationSetRo::create("H1", {"stand2"});
    const auto held = SpineAnimationSetRo::create("H1", {"stand2"});
    held->setParent(parent);
    advance(0.3);
    // Four children: the spine animation, both effects and the held set. After another second the
    // two that end by themselves are gone. The set on the line without a parent was never
    // attached, and the node count at the end shows that it left nothing behind.
    EXPECT_EQ(parent->getChildren().size(), 4u);
    advance(1);
    EXPECT_EQ(parent->getChildren().size(), 2u);

    std::exchange(parent, nullptr)->destroy();
    // The set's node went with the parent, so these calls must do nothing harmful and create no
    // new nodes.
    held->play("stand2");
    held->destroy();
    EXPECT_EQ(LiveCounts::get().nodes(), nodesBefore);
    EXPECT_EQ(AnimationRoReleaseUtil::get().getRefCount(AnimationRoReleaseUtil::Type::Effect, 2), 0);
}

TEST_F(RenderObjectTest, AnEffectFollowsItsRow) {
    const auto effect = EffectAnimationRo::create(2);
    effect->setParent(add());
    effect->setIsCanFlipX(true);
    bool aliveWhenDone = false;
    effect->playAnimation(SceneDefine::DIRECTION_LEFT,
                          {.onDone = detached([&] { aliveWhenDone = effect->isAlive(); }), .autoRelease = true});
    advance(0.1);
    EXPECT_TRUE(effect->getNode()->isFlippedX());
    // Only dir_3 starts at frame 2, whose rectangle begins at x = 4, so left is drawn as dir_3
    // mirrored. Its single frame ends at 0.25 s, while dir_5 spans two frames and takes 0.5 s.
    EXPECT_EQ(effect->getNode().as<Sprite>()->getSpriteFrame().rect.x, 4);
    EXPECT_EQ(effect->getTotalTime(5), 0.5);
    advance(0.25);
    // The callback runs before the automatic release, so it still finds the effect alive.
    EXPECT_TRUE(aliveWhenDone && effect->isDestroyed());

    EXPECT_THAT([] { EffectAnimationRo::create(1)->playAnimation(0); },
                ThrowsMessage<Error>(HasSubstr("dir is under 0")));
    EXPECT_THAT([] { EffectAnimationRo::create(4); }, ThrowsMessage<Error>(HasSubstr("dir_2 config is nil!")));
    EXPECT_THAT([] { EffectAnimationRo::create(9); }, ThrowsMessage<Error>(HasSubstr("effect has no config:9")));
}

TEST_F(RenderObjectTest, AnEffectIsRebuiltInPlaceWhenItsPackArrives) {
    Config::get().IsExt = true;
    auto& packs = context.emplace<ExtensionPacks, FakePacks>();
    const auto effect = EffectAnimationRo::create(3);
    const Ref<Node> parent = add();
    effect->setParent(parent, 4);
    effect->setPosition(30, 40);
    effect->playAnimation(1, {.loop = true});
    // Effect 3 needs a pack, so its replaceId, 1, is used until that arrives.
    EXPECT_EQ(effect->getAnimationCacheID(), 1);

    packs.present = true;
    packs.arrived();
    // Two seconds are longer than one play of 0.5 s, so a sprite still playing shows that the loop
    // setting survived the rebuild.
    advance(2);
    // The node is asked for again because the rebuild may have replaced it. It must be the
    // parent's only child, at the old position and z-order.
    const auto sprite = effect->getNode().as<FrameSprite>();
    EXPECT_EQ(effect->getAnimationCacheID(), 3);
    EXPECT_THAT(parent->getChildren(), testing::ElementsAre(sprite));
    EXPECT_EQ(std::tuple(sprite->getPosition(), sprite->getZOrder(), sprite->isPlaying()),
              std::tuple(Vec2(30, 40), 4, true));
}

TEST_F(RenderObjectTest, ASetLeavesTheCacheAWhileAfterItsLastUserABatchIncluded) {
    context.emplace<NativeBridge>(TargetPlatform::Ios);
    const auto batch = EffectBatchRo::create(1);
    batch->createEffectRo()->destroy();
    // The effect made from the batch is gone, but the batch itself still counts as a user, so ten
    // seconds remove nothing.
    advance(10);
    batch->destroy();
    advance(3.9);
    EXPECT_TRUE(FrameAnimationCache::get().find(1));
    // The set outlives its last user by more than 3.9 s and is gone by 6.3 s, together with its
    // sprite container.
    advance(2.4);
    EXPECT_FALSE(FrameAnimationCache::get().find(1));
    EXPECT_FALSE(SpriteContainerCache::get().find("effect/1/1.csprite"));
}
