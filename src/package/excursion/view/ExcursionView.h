/*
 * Shows the cities as a list whose rows are filled from the excursion model.
 */
#pragma once

#include "core/mvc/BaseView.h"
#include "platform/qx/List.h"

class ExcursionFloorVo;
class SpineAnimationRo;

/// The cities, with the boxes taken in each.
class ExcursionView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/excursion.ui";
    using BaseView::BaseView;
    void active();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;
    void redraw();
    void fillCity(Widget& row, int index);

    // The initializer can call find() because the BaseView part is constructed before this member.
    Ref<List> _cities = find<List>("pgv_cities");
};
