/*
 * Feeds arbitrary bytes to two parsers and draws whatever they accept. A skeleton is played twice,
 * plain and with aliases, beats and a replaced region; sprite frames are shown together in one
 * frame. Both readings share one engine that lives as long as the process, so the scene is emptied
 * after each, even when an `Error` ended it halfway.
 */
#include "FuzzContext.h"
#include "platform/engine/Sprite.h"
#include "platform/engine/animation/SkeletonNode.h"
#include "platform/engine/animation/SpriteContainer.h"

namespace {

constexpr std::size_t kMaxPlayed = 4;

void play(const std::shared_ptr<const SkeletonData>& data, const SkeletonDress& dress) {
    const auto node = make<SkeletonNode>(std::make_shared<Skeleton>(data, dress));
    Director::get().getRunningScene()->addChild(node);
    node->setPosition(360, 640);
    node->setAnimation("stand2", true);
    std::size_t played = 0;
    for (const auto& [name, action] : data->actions) {
        // Bounds the time for inputs with many actions: at most four, of three frames each.
        if (++played > kMaxPlayed) break;
        node->setAnimation(name, played % 2 == 1);
        // Three frames then cover 1.2 times the action, so looped ones wrap and the others run
        // past their end. An action of 2 s gets scale 8, or 0.8 s a frame.
        node->setTimeScale(node->getAnimationDuration(name) * 4);
        for (int frame = 0; frame < 3; ++frame) Director::get().frame(0.1);
    }
}

void playSkeleton(std::string_view text) {
    const auto data = std::make_shared<const SkeletonData>(SkeletonData::parse(text, "fuzz"));
    play(data, {.seed = "H1"});
    play(data, {.seed = "H2",
                .aliases = {{"stand*", "action"}},
                .beats = {{"action", {0.5, 0.6, 2}}},
                .atlasPicture = "animations/parts/effect/glow.svg",
                .regions = {{"blade", {0, 0, 8, 8}}}});
}

void showFrames(std::string_view text) {
    for (const SpriteFrame& frame : SpriteContainer::parse(text, "fuzz").frames) {
        const auto sprite = make<Sprite>();
        sprite->setSpriteFrame(frame);
        Director::get().getRunningScene()->addChild(sprite);
    }
    Director::get().frame(0.1);
}

}  // namespace

/// The input is read as a skeleton and as a sprite container. Each is either refused with an `Error`, or plays and
/// draws.
extern "C" int LLVMFuzzerTestOneInput(const std::uint8_t* bytes, std::size_t size) {
    static FuzzContext context;
    for (const auto read : {playSkeleton, showFrames}) {
        try {
            read({reinterpret_cast<const char*>(bytes), size});
        } catch (const Error&) {
        }
        Director::get().getRunningScene()->destroyChildren();
    }
    TextureStore::get().removeUnused();
    return 0;
}
