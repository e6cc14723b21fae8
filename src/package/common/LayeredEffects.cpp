/*
 * Assembles effects from several Spine animations laid over each other. Both title functions go
 * through `addTitle` and differ in their rays and in the lift of the title. The caller keeps the
 * layers it is given and hands them back for removal, which the chest and its glow share.
 */
#include "package/common/LayeredEffects.h"

#include "platform/qx/Widget.h"

namespace {

constexpr auto kTitleSparks = "E10014_QM";
constexpr auto kBoxGlow = "E51088_QM";

EffectLayers addTitle(Widget& widget, const std::string& raysId, const std::string& titleId,
                      std::optional<Vec2> position, double lift) {
    const Vec2 place = position.value_or(widget.getSize().center());
    EffectLayers layers;
    const auto addLayer = [&](const std::string& id, double height = 0) {
        const auto& layer = layers.emplace_back(SpineAnimationRo::create(id));
        // The list already holds this layer, so the numbers run 1, 2, 3 from the rays up to the
        // title.
        layer->setParent(widget.getRenderer(), static_cast<int>(layers.size()));
        layer->setPosition(place + Vec2{0, height});
        layer->play(false);
    };
    addLayer(raysId);
    addLayer(kTitleSparks);
    addLayer(titleId, lift);
    return layers;
}

}  // namespace

EffectLayers addUITitleEffect(Widget& widget, const std::string& titleId, std::optional<Vec2> position) {
    return addTitle(widget, "E10002_QM", titleId, position, 20);
}

EffectLayers addUITitleEffect2(Widget& widget, const std::string& titleId, std::optional<Vec2> position) {
    return addTitle(widget, "E10013_QM", titleId, position, 35);
}

void removeTitleEffect(EffectLayers& layers) {
    // The list is emptied before the first layer is destroyed, so a second call finds nothing to
    // do.
    for (const auto& layer : std::exchange(layers, {}))
        if (layer) layer->destroy();
}

BoxAnim createBoxAnim(const std::string& boxId, const Ref<Widget>& widget, std::optional<Vec2> position) {
    const BoxAnim anim{SpineAnimationRo::create(boxId), SpineAnimationRo::create(kBoxGlow)};
    for (const auto& layer : {anim.box, anim.glow}) {
        // Without a widget, `position` is not used either.
        if (widget) {
            layer->setPosition(position.value_or(Vec2{widget->getWidth() / 2, widget->getHeight() / 2}));
            layer->setParent(widget->getRenderer());
        }
        layer->stop();
    }
    return anim;
}

void destroyBoxAnim(BoxAnim& anim) {
    // Leaves both references in `anim` null. The removal skips null layers, so an empty pair may
    // be passed again.
    EffectLayers layers{std::exchange(anim.box, nullptr), std::exchange(anim.glow, nullptr)};
    removeTitleEffect(layers);
}
