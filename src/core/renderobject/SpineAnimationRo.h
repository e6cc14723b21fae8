#pragma once

#include "core/renderobject/BaseRo.h"

class SkeletonNode;

struct SpineOptions {
    std::string action = "action";
    /// It destroys itself after its first pass, unless another loop-complete handler is registered.
    bool autoDestroy = false;
    /// Which placeholder stands in when it is missing: a figure or an effect.
    bool isModel = false;
    /// With `autoDestroy`: its textures leave the cache too.
    bool releaseTexture = false;
};

struct SpinePlay {
    bool loop = true;
    bool setupPose = false;
};

/// A skeletal animation: a hero's figure or an effect. It plays from the moment it is made, and shows a placeholder
/// when its files or their pack are missing.
class SpineAnimationRo : public BaseRo {
public:
    struct ActionName {
        static constexpr const char *action = "action", *action_1 = "action1", *action_2 = "action2";
        static constexpr const char *action_3 = "action3", *action_4 = "action4", *action_5 = "action5";
        static constexpr const char *action_6 = "action6", *action_7 = "action7", *action_8 = "action8";
        static constexpr const char *stand = "stand", *battle_stand = "stand2", *stand_1 = "stand2_1";
        static constexpr const char *run = "run", *run_1 = "run_1";
        static constexpr const char *fun = "fun", *hurt = "hurt", *show = "show", *sit = "sit";
        static constexpr const char *special_action_0 = "status_0", *special_action_1 = "status_1";
        static constexpr const char* special_action_2 = "status_2";
    };
    struct Paths {
        std::string skeleton, atlas, image;
    };

    static Ref<SpineAnimationRo> create(const std::string& id, const SpineOptions& options = {});
    static Paths getAnimationURL(std::string_view id, std::string_view action);
    SpineAnimationRo(Ref<SkeletonNode> node, std::string id, std::string action);

    using BaseRo::destroy;
    /// Also takes its textures out of the cache, if asked to.
    void destroy(bool releaseTexture);

    /// The placeholder's id while one is shown.
    const std::string& getAnimationID() const { return _animationID; }
    /// Null after `destroy`.
    Ref<SkeletonNode> getSkeletonNode() const;

    /// Its own action, from the start.
    void play(bool loop = true) { playCustom(_action, {.loop = loop}); }
    void playCustom(std::string_view action, SpinePlay how = {});
    void stop();
    /// Of its own action, in seconds at normal speed.
    double getDuration() const { return _duration; }
    /// Sets the time scale so that its own action lasts that long.
    void setDuration(double seconds);
    void setTimeScale(double scale);
    double getTimeScale() const;

    /// Each replaces the earlier handler of its kind.
    void registerStartHandler(Callback<> handler);
    void registerOneLoopCompleteHandler(Callback<> handler);
    void unregisterOneLoopCompleteHandler() { registerOneLoopCompleteHandler(nullptr); }
    /// When an action is replaced or stopped.
    void registerStopHandler(Callback<> handler);

    void setToSetupPose();
    void setSlotsToSetupPose();
    void setDebugBonesEnabled(bool enabled);

private:
    std::string _animationID, _action;
    double _duration;
};
