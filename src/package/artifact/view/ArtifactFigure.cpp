/*
 * Puts an animated figure half-way across a stand, and lets activation choose both its action and
 * its shader; artifacts add mirroring on top.
 */
#include "package/artifact/view/ArtifactFigure.h"

#include "package/artifact/model/vo/ArtifactVo.h"
#include "package/common/Figures.h"
#include "platform/qx/Widget.h"

namespace {

/// The only one that is drawn to face this way.
constexpr int kUnmirroredId = 3;

}  // namespace

Ref<SpineAnimationRo> addTreasureFigure(Widget& stand, const std::string& animation, bool isActivated, double scale) {
    const auto figure = addSpineToNode(stand, animation, {.scale = scale, .position = {stand.getWidth() / 2, 0}});
    figure->playCustom(isActivated ? SpineAnimationRo::ActionName::action_2 : SpineAnimationRo::ActionName::action_1);
    figure->setEffect(isActivated ? Shader::TYPE_NONE : Shader::TYPE_GRAY);
    return figure;
}

Ref<SpineAnimationRo> addArtifactFigure(Widget& stand, const ArtifactVo& artifact, double scale) {
    const auto figure = addTreasureFigure(stand, artifact.getEffectID(), artifact.getIsActivate(), scale);
    // A negative X scale mirrors the figure, and repeating the factor keeps its size: 0.5 becomes
    // -0.5. The test is on the artifact's own id, whatever form it wears.
    if (artifact.getID() != kUnmirroredId) figure->getNode()->setScaleX(-scale);
    return figure;
}
