#pragma once

#include "core/mvc/BaseView.h"
#include "package/nationalwar/NationalWarScreens.h"

class SpineAnimationRo;

/// Dims all but one widget, and waits for a tap anywhere. Then it blocks all touches until the next step comes, or the
/// player has tapped often enough to show that he is stuck.
class NationalWarGuideView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/national_war_guide.ui";
    using BaseView::BaseView;
    void active(const NationalWarGuideStep& step);

private:
    void bindAllEvents() override;
    void deactive() override;
    void dimAllBut(const Rect& area);
    void showBubble(TextId text, const Rect& area);
    void moveFinger(Vec2 target);
    void onTap();

    Ref<Widget> _frame = find("img_frame");
    Ref<Widget> _bubble = find("wt_bubble");
    Ref<Node> _dim;
    Ref<SpineAnimationRo> _finger;
    Callback<> _onTap;
    bool _isWaiting = false;
    int _impatientTaps = 0;
};
