/*
 * Builds a skeletal animation from files, from a sample or from a placeholder, and then drives its
 * node. `create` settles which skeleton is used before it makes the object, so the id and action
 * that are stored belong to what is really shown. Later calls go straight to the node and do
 * nothing once that is gone. Time scale and handlers live on the node, while the duration is read
 * once, at construction.
 */
#include "core/renderobject/SpineAnimationRo.h"

#include "base/Error.h"
#include "core/debug/ErrorReport.h"
#include "core/renderobject/ExtensionPacks.h"
#include "platform/device/FileUtils.h"
#include "platform/engine/animation/SampleAnimations.h"
#include "platform/engine/animation/SkeletonNode.h"

namespace {

constexpr const char* kModelPlaceholder = "Hreplace_QM";
constexpr const char* kEffectPlaceholder = "Ereplace_QM";

// Asks for the pack when the skeleton files are there without their image, or when there are
// neither skeleton files nor a sample. It does not wait: `create` carries on with what is present
// now.
void fetchPackIfIncomplete(const std::string& id, const std::string& action) {
    const SpineAnimationRo::Paths paths = SpineAnimationRo::getAnimationURL(id, action);
    const FileUtils& files = FileUtils::get();
    const bool hasSkeleton = files.isFileExist(paths.skeleton) && files.isFileExist(paths.atlas);
    // A sample has no files to wait for.
    if (hasSkeleton ? files.isFileExist(paths.image) : SampleAnimations::get().find(id) != nullptr) return;
    ExtensionPacks::get().downloadExtByEffectId(id);
}

/// From the animation's files, or else a sample; null when there is neither.
std::shared_ptr<const Skeleton> findSkeleton(const std::string& id, const std::string& action) {
    const SpineAnimationRo::Paths paths = SpineAnimationRo::getAnimationURL(id, action);
    const bool hasFiles = FileUtils::get().isFileExist(paths.skeleton) && FileUtils::get().isFileExist(paths.atlas);
    if (!hasFiles) return SampleAnimations::get().find(id);
    try {
        return Skeleton::load(paths.skeleton, paths.atlas);
    } catch (const Error& error) {
        // Files that exist but cannot be loaded end in an error here; neither the sample nor the
        // placeholder is tried for them.
        fail("Animation not found : {} ({})", id, error.what());
    }
}

/// The handler lives on the node, so it works whether or not anybody still holds the object.
void destroyAfterOnePass(const Ref<SpineAnimationRo>& animation, bool releaseTexture) {
    const Ref<SkeletonNode> node = animation->getSkeletonNode();
    // The reference to the object is weak, so the handler does not itself keep it alive.
    node->setCompleteHandler(node->whileAlive([&node = *node, weak = WeakRef(animation), releaseTexture] {
        if (releaseTexture) node.releaseTextures();
        if (const auto held = weak.lock()) held->destroy();
        // Covers the case in which the object is already gone and could not destroy the node.
        node.destroy();
    }));
}

}  // namespace

SpineAnimationRo::Paths SpineAnimationRo::getAnimationURL(std::string_view id, std::string_view action) {
    const std::string stem = fmt::format("animations/{}/{}", id, action);
    return {stem + ".skel", stem + ".atlas", stem + ".png"};
}

Ref<SpineAnimationRo> SpineAnimationRo::create(const std::string& wantedId, const SpineOptions& options) {
    std::string id = wantedId;
    std::string action = options.action.empty() ? ActionName::action : options.action;
    std::shared_ptr<const Skeleton> skeleton;
    // When the pack is absent the files are not even looked for, and the null skeleton leads to
    // the placeholder below.
    if (ExtensionPacks::get().hasExtEffect(id)) {
        fetchPackIfIncomplete(id, action);
        skeleton = findSkeleton(id, action);
    }
    // Id and action change together: the placeholder is played with the default action, whatever
    // was asked for, and `getAnimationID` then reports the placeholder.
    if (!skeleton) {
        id = options.isModel ? kModelPlaceholder : kEffectPlaceholder;
        action = ActionName::action;
        skeleton = findSkeleton(id, action);
    }
    if (!skeleton) {
        endForDamage(fmt::format("there is no animation {}", id));
        fail("Animation not found : {}", id);
    }

    const auto animation = make<SpineAnimationRo>(make<SkeletonNode>(skeleton), id, action);
    // The handler is in place before playback is started below.
    if (options.autoDestroy) destroyAfterOnePass(animation, options.releaseTexture);
    animation->play();
    return animation;
}

// `node` is copied into the base and not moved, because the duration is still read from it. That
// read uses the member `_action`, which is declared before `_duration` and so is already filled;
// the parameter has been moved from by then.
SpineAnimationRo::SpineAnimationRo(Ref<SkeletonNode> node, std::string id, std::string action)
    : BaseRo(node),
      _animationID(std::move(id)),
      _action(std::move(action)),
      _duration(node->getAnimationDuration(_action)) {}

// The textures have to be released first, since the node can no longer be reached after
// `destroy()`.
void SpineAnimationRo::destroy(bool releaseTexture) {
    if (getNode() && releaseTexture) getSkeletonNode()->releaseTextures();
    destroy();
}

// The cast relies on the constructor, which accepts no other kind of node. A null node stays null,
// and callers test for that.
Ref<SkeletonNode> SpineAnimationRo::getSkeletonNode() const {
    return std::static_pointer_cast<SkeletonNode>(getNode().shared());
}

// `_action` is left alone, so a later `play()` returns to the object's own action and
// `getDuration` still describes that one.
void SpineAnimationRo::playCustom(std::string_view action, SpinePlay how) {
    const auto node = getSkeletonNode();
    if (!node) return;
    node->setAnimation(action, how.loop);
    if (how.setupPose) node->setToSetupPose();
}

// An action of 2 seconds that is to last 4 gets a time scale of 0.5. Zero and negative lengths are
// refused before the division.
void SpineAnimationRo::setDuration(double seconds) {
    require(seconds > 0, "an animation cannot last {} seconds", seconds);
    setTimeScale(_duration / seconds);
}

double SpineAnimationRo::getTimeScale() const {
    return getNode() ? getSkeletonNode()->getTimeScale() : 1;
}

void SpineAnimationRo::setTimeScale(double scale) {
    if (const auto node = getSkeletonNode()) node->setTimeScale(scale);
}

void SpineAnimationRo::stop() {
    if (const auto node = getSkeletonNode()) node->clearTrack();
}

void SpineAnimationRo::registerStartHandler(Callback<> handler) {
    if (const auto node = getSkeletonNode()) node->setStartHandler(std::move(handler));
}

void SpineAnimationRo::registerOneLoopCompleteHandler(Callback<> handler) {
    if (const auto node = getSkeletonNode()) node->setCompleteHandler(std::move(handler));
}

void SpineAnimationRo::registerStopHandler(Callback<> handler) {
    if (const auto node = getSkeletonNode()) node->setEndHandler(std::move(handler));
}

void SpineAnimationRo::setToSetupPose() {
    if (const auto node = getSkeletonNode()) node->setToSetupPose();
}

void SpineAnimationRo::setSlotsToSetupPose() {
    if (const auto node = getSkeletonNode()) node->setSlotsToSetupPose();
}

void SpineAnimationRo::setDebugBonesEnabled(bool enabled) {
    if (const auto node = getSkeletonNode()) node->setDebugBonesEnabled(enabled);
}
