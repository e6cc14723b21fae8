/*
 * Keeps one skeletal animation for each action name and shows one by attaching it to the set's own
 * node. All are created up front, so switching only detaches the old one and attaches and restarts
 * the new. Timing set on an action stays with its animation while another is shown.
 */
#include "core/renderobject/SpineAnimationSetRo.h"

#include "core/pool/NodePoolUtil.h"

Ref<SpineAnimationSetRo> SpineAnimationSetRo::create(const std::string& id, const std::vector<std::string>& actions) {
    return make<SpineAnimationSetRo>(id, actions);
}

SpineAnimationSetRo::SpineAnimationSetRo(const std::string& id, const std::vector<std::string>& actions)
    : BaseRo(NodePoolUtil::get().allocNode()), _animationID(id) {
    // An action without files is stored under the name asked for, with the placeholder figure as
    // its animation, so `getAction` still finds it.
    for (const std::string& action : actions)
        _actions[action] = SpineAnimationRo::create(id, {.action = action, .isModel = true});
}

void SpineAnimationSetRo::destroy(bool releaseTexture) {
    // This must come before `destroy()`, because `onDestroy` empties the map and takes no texture
    // flag.
    for (const auto& [name, animation] : _actions) animation->destroy(releaseTexture);
    destroy();
}

void SpineAnimationSetRo::onDestroy() {
    _currentAnimation = nullptr;
    // The map is emptied before the first animation is destroyed, so a lookup made meanwhile finds
    // nothing.
    for (const auto& [name, animation] : std::exchange(_actions, {})) animation->destroy();
    BaseRo::onDestroy();
}

Ref<SpineAnimationRo> SpineAnimationSetRo::getAction(std::string_view action) const {
    const auto found = _actions.find(action);
    return found == _actions.end() ? nullptr : found->second;
}

void SpineAnimationSetRo::play(std::string_view action, SpinePlay how) {
    stop();
    if (_currentAnimation) _currentAnimation->removeFromParent();

    // The local reference keeps the new animation alive and fixed for the steps below, even if
    // `_currentAnimation` changes.
    const Ref<SpineAnimationRo> next = _currentAnimation = getAction(action);
    if (!next) return;
    next->setParent(getNode());
    next->play(how.loop);
    if (how.setupPose) next->setToSetupPose();
}

void SpineAnimationSetRo::stop() {
    if (const Ref<SpineAnimationRo> shown = _currentAnimation) shown->stop();
}

double SpineAnimationSetRo::getDuration(std::string_view action) const {
    const auto animation = getAction(action);
    return animation ? animation->getDuration() : 0;
}

void SpineAnimationSetRo::setDuration(std::string_view action, double seconds) {
    if (const auto animation = getAction(action)) animation->setDuration(seconds);
}

void SpineAnimationSetRo::setTimeScale(std::string_view action, double scale) {
    if (const auto animation = getAction(action)) animation->setTimeScale(scale);
}

void SpineAnimationSetRo::setAllTimeScale(double scale) {
    for (const auto& [name, animation] : _actions) animation->setTimeScale(scale);
}

// Detached animations get the effect too, so it still holds after a switch.
void SpineAnimationSetRo::setEffect(ShaderEffect effect) {
    for (const auto& [name, animation] : _actions) animation->setEffect(effect);
}
