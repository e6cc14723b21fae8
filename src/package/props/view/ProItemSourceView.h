#pragma once

#include "core/mvc/BaseView.h"
#include "package/props/PropsScreens.h"

/// Tells where an item can be obtained, and leads there.
class ProItemSourceView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/proItemSource.ui";
    using BaseView::BaseView;
    void active(const ItemSourceArgs& args);

private:
    void fillPlace(Widget& row, int linkId);
    void go(int linkId);

    ItemSourceArgs _args;
};
