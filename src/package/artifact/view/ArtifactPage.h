#pragma once

#include "core/mvc/BaseView.h"

/// What the artifact screen shows beneath the figure. The layout has the style "page".
class ArtifactPage : public BaseView {
public:
    using BaseView::BaseView;
    virtual void changeArtifact(int artifactId) = 0;

protected:
    void setUpFrame() override;
};
