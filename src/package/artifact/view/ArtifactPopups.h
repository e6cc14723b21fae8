#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/LayeredEffects.h"

/// An artifact at full development.
class ArtifactTipsView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/artifactTips.ui";
    using BaseView::BaseView;
    void active(int artifactId);
};

/// Celebrates an artifact that has been activated.
class ArtifactActivateSuccView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/artifactActivateSucc.ui";
    using BaseView::BaseView;
    void active(int artifactId);

private:
    void deactive() override;

    EffectLayers _title;
    Ref<SpineAnimationRo> _figure;
};

/// The leading artifact before and after a level.
class ArtifactUpLvlSuccView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/artifactUpLvlSucc.ui";
    using BaseView::BaseView;
    void active();

private:
    void deactive() override { removeTitleEffect(_title); }

    EffectLayers _title;
};

/// What the levels of an artifact's skill add to it.
class ArtifactRefineAttrView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/artifaceRefineTips.ui";
    using BaseView::BaseView;
    void active(int artifactId);
};
