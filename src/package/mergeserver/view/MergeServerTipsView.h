#pragma once

#include "core/mvc/BaseView.h"

/// How two servers link: a rider sets out from either, and where they meet a light comes on.
class MergeServerTipsView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/mergeserverTips.ui";
    using BaseView::BaseView;
    void active();

private:
    void deactive() override;

    Ref<Widget> addRider(std::string_view marker, const std::string& figure);
    void ride();
    void removeRiders();

    Ref<Widget> _left, _right;
    Ref<Widget> _middle = find("img_middle"), _light = find("wt_effect");
    Timer::Handle _riding = 0;
};
