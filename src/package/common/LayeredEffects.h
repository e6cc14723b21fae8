#pragma once

#include "core/renderobject/SpineAnimationRo.h"
#include "platform/qx/Fwd.h"

/// The animations that together make one effect, bottom first. They go with their widget.
using EffectLayers = std::vector<Ref<SpineAnimationRo>>;

/// The title of a result or reward screen, played once over its rays and sparks; at the widget's centre unless placed.
EffectLayers addUITitleEffect(Widget& widget, const std::string& titleId, std::optional<Vec2> position = {});
/// The same with other rays, and the title a little higher.
EffectLayers addUITitleEffect2(Widget& widget, const std::string& titleId, std::optional<Vec2> position = {});
/// Destroys the layers and empties the list.
void removeTitleEffect(EffectLayers& layers);

struct BoxAnim {
    Ref<SpineAnimationRo> box, glow;
};

/// A chest and its glow, both stopped; at the widget's centre unless placed, and unattached without a widget.
BoxAnim createBoxAnim(const std::string& boxId, const Ref<Widget>& widget = {}, std::optional<Vec2> position = {});
void destroyBoxAnim(BoxAnim& anim);
