#pragma once

#include "platform/engine/Node.h"
#include "platform/engine/Texture.h"
#include "platform/engine/animation/Skeleton.h"

/// Plays one action of a skeleton at a time, around its own origin. Its time runs while it is in the running scene.
/// It keeps one handler of each kind, and a handler may play something else or destroy the node.
class SkeletonNode : public Node {
public:
    explicit SkeletonNode(std::shared_ptr<const Skeleton> skeleton);

    /// Starts from the set-up pose. An action that the skeleton lacks changes nothing, and gives false.
    bool setAnimation(std::string_view action, bool loop);
    /// Ends the action and keeps its pose.
    void clearTrack();
    /// Empty after `clearTrack`. An action that does not loop stays current after its end.
    const std::string& getCurrentAnimation() const { return _actionName; }
    /// In seconds; 0 for an action that the skeleton lacks.
    double getAnimationDuration(std::string_view action) const;
    void setTimeScale(double scale);
    double getTimeScale() const { return _timeScale; }

    /// These show only while no action is current, since an action poses every part.
    void setToSetupPose();
    void setSlotsToSetupPose();

    void setStartHandler(Callback<> handler) { setHandler(_onStart, std::move(handler)); }
    /// After each pass, at most once a frame.
    void setCompleteHandler(Callback<> handler) { setHandler(_onComplete, std::move(handler)); }
    /// When an action is replaced or cleared.
    void setEndHandler(Callback<> handler) { setHandler(_onEnd, std::move(handler)); }

    void setDebugBonesEnabled(bool enabled) { _debugBones = enabled; }
    /// Takes its pictures out of the texture store; they go when nothing shows them any more.
    void releaseTextures();

protected:
    void onDestroy() override;
    void update(double dt) override;
    void draw(DrawList& list, const Paint& paint) override;

private:
    /// What draws one attachment.
    struct Visual {
        SpriteFrame frame;
        Ref<Node> text;
    };

    static Visual makeVisual(const Skeleton::Attachment& attachment);
    void setHandler(Callback<>& kept, Callback<> handler);
    void drawBones(DrawList& list, const Paint& paint) const;

    std::shared_ptr<const Skeleton> _skeleton;
    std::vector<Visual> _visuals;
    std::vector<PartPose> _poses;
    std::vector<SkeletonData::Placement> _placements;
    const SkeletonAction* _action = nullptr;
    std::string _actionName;
    double _time = 0, _timeScale = 1;
    bool _loop = false, _debugBones = false;
    Callback<> _onStart, _onComplete, _onEnd;
};
