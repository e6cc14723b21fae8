#pragma once

#include "core/mvc/BaseView.h"
#include "package/guide/GuideScreens.h"

class SpineAnimationRo;

/// The finger. It takes every touch, and only one on its target does what the step asks.
class GuideView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/guideView.ui";
    using BaseView::BaseView;
    void active(const GuidePointer& pointer);

private:
    void bindAllEvents() override;
    void moveFinger();
    void showNotice();
    void setMasked(bool masked);
    void onTargetTap();
    void onBackgroundTap();
    void runAction();

    Ref<Widget> _hitButton = find("guideBtn");
    Ref<Widget> _notice = find("wt_notice");
    Ref<Widget> _skip = find("btn_skip");
    Ref<SpineAnimationRo> _finger, _focus;
    Ref<Node> _mask;

    GuidePointer _pointer;
    /// In the view's coordinates.
    Vec2 _target;
    bool _isArmed = false, _wasTapped = false;
    /// The action may point at the next target before it returns.
    int _activations = 0;
};
