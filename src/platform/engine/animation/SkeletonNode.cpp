/*
 * Plays a skeleton's actions in the scene. `setAnimation` ends the current action and starts
 * another, `update` only moves the time on and reports completed passes, and `draw` poses and
 * places the parts for that time before it paints the attachments from bottom to top. Without an
 * action, `draw` uses whatever pose was left in `_poses`. Handlers run after the state is settled,
 * since they may call back into the node or destroy it.
 */
#include "platform/engine/animation/SkeletonNode.h"

#include "base/Clock.h"
#include "base/Error.h"
#include "platform/engine/DrawList.h"
#include "platform/engine/TextNode.h"
#include "platform/engine/TextureStore.h"

namespace {

constexpr double kMaxTimeScale = 1e6;
constexpr double kOutlineWidth = 3;

}  // namespace

SkeletonNode::SkeletonNode(std::shared_ptr<const Skeleton> skeleton) : _skeleton(std::move(skeleton)) {
    require(_skeleton, "a skeleton node needs a skeleton");
    _visuals.reserve(_skeleton->attachments().size());
    // The visuals keep the order of the attachments, because `draw` uses one index for both.
    for (const Skeleton::Attachment& attachment : _skeleton->attachments()) _visuals.push_back(makeVisual(attachment));
    // This also gives `_poses` its full size, which drawing and `setSlotsToSetupPose` rely on
    // before any action has played.
    setToSetupPose();
}

SkeletonNode::Visual SkeletonNode::makeVisual(const Skeleton::Attachment& attachment) {
    Visual visual{TextureStore::get().load(attachment.picture)};
    // All regions of an atlas name the same picture; the rectangle narrows the frame to the
    // attachment's part of it.
    if (visual.frame && attachment.region) visual.frame.rect = *attachment.region;
    if (!attachment.text.empty()) {
        visual.text = make<TextNode>(attachment.text, TextStyle{.fontSize = attachment.slot->fontSize,
                                                                .color = attachment.color,
                                                                .bold = true,
                                                                .outlineWidth = attachment.outline ? kOutlineWidth : 0,
                                                                .outlineColor = attachment.outline.value_or(Color{})});
    }
    return visual;
}

// The action is dropped without calling the end handler. The handlers are released because they
// may hold references to other objects, or to this node.
void SkeletonNode::onDestroy() {
    _action = nullptr;
    _actionName.clear();
    _visuals.clear();
    _onStart = _onComplete = _onEnd = nullptr;
    Node::onDestroy();
}

void SkeletonNode::setHandler(Callback<>& kept, Callback<> handler) {
    if (!isDestroyed()) kept = std::move(handler);
}

bool SkeletonNode::setAnimation(std::string_view name, bool loop) {
    // The search comes before `clearTrack`, so an unknown name leaves the running action
    // untouched.
    const SkeletonAction* action = _skeleton->findAction(name);
    if (!action) return false;
    // The end handler may destroy the node and drop the last other reference to it; this one keeps
    // the members valid until the return.
    const Ref<Node> keep = refOf(*this);
    std::string ownName(name);  // `name` may be a view of `_actionName`
    clearTrack();
    if (isDestroyed()) return false;
    _action = action;
    _actionName = std::move(ownName);
    _loop = loop;
    _time = 0;
    setUpdateEnabled(true);
    guard(_onStart);
    return true;
}

void SkeletonNode::clearTrack() {
    if (!_action) return;
    // `draw` stops posing once `_action` is null, so the pose of this moment has to be stored
    // first.
    _skeleton->data().pose(_poses, _action, _time);
    _action = nullptr;
    _actionName.clear();
    setUpdateEnabled(false);
    guard(_onEnd);
}

double SkeletonNode::getAnimationDuration(std::string_view name) const {
    const SkeletonAction* action = _skeleton->findAction(name);
    return action ? action->duration : 0;
}

void SkeletonNode::setTimeScale(double scale) {
    // Time cannot run backwards; a scale of 0 freezes the action without ending it.
    _timeScale = clampFinite(scale, 0, kMaxTimeScale);
}

void SkeletonNode::setToSetupPose() {
    _skeleton->data().pose(_poses, nullptr, 0);
}

void SkeletonNode::setSlotsToSetupPose() {
    const auto& parts = _skeleton->data().parts;
    for (std::size_t i = 0; i < parts.size(); ++i)
        if (parts[i].isSlot) _poses[i] = parts[i].setup;
}

void SkeletonNode::releaseTextures() {
    // Only its own atlas: loose pictures are parts that many animations share.
    for (const Skeleton::Attachment& attachment : _skeleton->attachments())
        if (attachment.region) TextureStore::get().remove(attachment.picture);
}

void SkeletonNode::update(double dt) {
    if (!_action) return;
    const double duration = _action->duration;
    _time += dt * _timeScale;
    if (_time + kTimeTolerance < duration) return;
    // With a duration of 1, time 2.3 becomes 0.3 and two passes are reported as one. `max` lifts a
    // time just short of the end to the end, so it wraps to 0 instead of completing again next
    // frame. A duration of 0 must not reach `fmod`.
    _time = _loop && duration > 0 ? std::fmod(std::max(_time, duration), duration) : duration;
    // This has to precede the handler, which may start another action that needs its updates.
    // `_action` stays set, so the last pose goes on showing.
    setUpdateEnabled(_loop);
    guard(_onComplete);
}

void SkeletonNode::draw(DrawList& list, const Paint& nodePaint) {
    const SkeletonData& data = _skeleton->data();
    if (!_action && data.hiddenWhenStopped) return;
    if (_action) data.pose(_poses, _action, _time);
    data.place(_placements, _poses);

    const Paint paint = nodePaint.transformed(_skeleton->transform());
    for (std::size_t i = 0; i < _visuals.size(); ++i) {
        const Skeleton::Attachment& attachment = _skeleton->attachments()[i];
        // `place` keeps alpha within 0 and 1, so the product fits a byte. It is cut, not rounded:
        // 0.5 gives 127, and anything below 1/255 is skipped as unseen.
        const SkeletonData::Placement& placement = _placements[attachment.slot->part];
        Paint own =
            paint.transformed(placement.transform).tinted({.a = static_cast<std::uint8_t>(placement.alpha * 255)});
        if (own.color.a == 0) continue;
        if (attachment.slot->additive) own.blend = BlendMode::Additive;

        const auto& [frame, text] = _visuals[i];
        const Size size = frame.size();
        // A frame of 40 by 20 without a box covers -20 to 20 across and -10 to 10 down.
        const Rect centred{-size.width / 2, -size.height / 2, size.width, size.height};
        // Only the picture is tinted with the attachment's colour; the text already got it in its
        // style, and would otherwise take it twice.
        list.drawImage(own.tinted(attachment.color), frame, attachment.slot->box.value_or(centred));
        if (text) text->visit(list, own);
    }
    if (_debugBones) drawBones(list, paint);
}

// Uses the placements that `draw` has just worked out, so it must come after `place`.
void SkeletonNode::drawBones(DrawList& list, const Paint& paint) const {
    const auto& parts = _skeleton->data().parts;
    for (std::size_t i = 0; i < parts.size(); ++i) {
        if (parts[i].isSlot) continue;
        const Paint bone = paint.transformed(_placements[i].transform);
        list.fillRect(bone.tinted(Color::hex(0xff0000)), {-1, 0, 2, 20});
        list.fillRect(bone.tinted(Color::hex(0x00ff00)), {-3, -3, 6, 6});
    }
}
