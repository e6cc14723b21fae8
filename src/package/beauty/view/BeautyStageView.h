#pragma once

#include "core/mvc/BaseView.h"
#include "core/renderobject/SpineAnimationRo.h"

/// The base of the screens on which a beauty stands and speaks. Their layouts have "wt_figure", "img_name" and, for
/// what she says, "wt_dialog" with "rlab_talk".
class BeautyStageView : public BaseView {
public:
    using BaseView::BaseView;

protected:
    /// For one without a row, only the name changes.
    void showBeauty(int beautyId);
    void playVoice(int beautyId) const;
    void fadeInSpeech();

private:
    void deactiveFrame() override;

    Ref<SpineAnimationRo> _figure;
};
