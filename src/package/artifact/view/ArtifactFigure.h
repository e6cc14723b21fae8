#pragma once

#include "core/renderobject/SpineAnimationRo.h"
#include "platform/qx/Fwd.h"

class ArtifactVo;

/// The figure of a treasure on a stand. It is grey until the treasure is activated.
Ref<SpineAnimationRo> addTreasureFigure(Widget& stand, const std::string& animation, bool isActivated,
                                        double scale = 1);
/// The same of an artifact, in the magic form that it wears.
Ref<SpineAnimationRo> addArtifactFigure(Widget& stand, const ArtifactVo& artifact, double scale = 1);
