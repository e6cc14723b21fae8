#pragma once

#include <map>

#include "core/renderobject/SpineAnimationRo.h"

/// A figure whose actions are separate animations, of which one is shown at a time. Names that it lacks are ignored.
class SpineAnimationSetRo : public BaseRo {
public:
    /// Nothing is shown until `play`.
    static Ref<SpineAnimationSetRo> create(const std::string& id, const std::vector<std::string>& actions);
    SpineAnimationSetRo(const std::string& id, const std::vector<std::string>& actions);

    using BaseRo::destroy;
    /// Also takes its textures out of the cache, if asked to.
    void destroy(bool releaseTexture);

    const std::string& getAnimationID() const { return _animationID; }
    /// These may be null.
    Ref<SpineAnimationRo> getAction(std::string_view action) const;
    const Ref<SpineAnimationRo>& getCurrentAnimation() const { return _currentAnimation; }

    /// From its start. After a name that the set lacks, nothing is shown.
    void play(std::string_view action, SpinePlay how = {});
    void stop();
    /// 0 for a name that the set lacks.
    double getDuration(std::string_view action) const;
    void setDuration(std::string_view action, double seconds);
    void setTimeScale(std::string_view action, double scale);
    void setAllTimeScale(double scale);
    void setEffect(ShaderEffect effect = Shader::TYPE_NONE) override;

protected:
    void onDestroy() override;

private:
    std::string _animationID;
    std::map<std::string, Ref<SpineAnimationRo>, std::less<>> _actions;
    Ref<SpineAnimationRo> _currentAnimation;
};
