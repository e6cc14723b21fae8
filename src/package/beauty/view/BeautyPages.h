#pragma once

#include "core/renderobject/SpineAnimationRo.h"
#include "package/viewmaster/TabPageView.h"
#include "platform/qx/Checkbox.h"
#include "platform/qx/List.h"

class BeautyVo;

/// The player's beauties, and the energy that slims them; without one, the way to the first.
class BeautyListView : public TabPageView {
public:
    static constexpr auto UI_FILENAME = "ui/beauty_list.ui";
    using TabPageView::TabPageView;
    void active() { redraw(); }

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void redraw();
    void fill(Widget& row, const Ref<BeautyVo>& beauty);
    void showEnergy() const;
    void slim();

    Ref<List> _list = find<List>("pgv_beauties");
    Ref<Checkbox> _oneKey = find<Checkbox>("cb_oneKey");
};

/// Every beauty at her maximum.
class BeautyBookView : public TabPageView {
public:
    static constexpr auto UI_FILENAME = "ui/beauty_book.ui";
    using TabPageView::TabPageView;
    void active();

private:
    static void fill(Widget& row, const Ref<BeautyVo>& beauty);
};

/// What the player's beauties give to each of his heroes.
class BeautyAttrView : public TabPageView {
public:
    static constexpr auto UI_FILENAME = "ui/beauty_attr.ui";
    using TabPageView::TabPageView;
    void active();

private:
    void deactive() override;

    Ref<SpineAnimationRo> _host;
};
