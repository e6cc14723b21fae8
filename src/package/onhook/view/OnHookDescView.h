#pragma once

#include "core/mvc/BaseView.h"
#include "package/onhook/OnHookScreens.h"

/// The chapter map: a strip of chapters that snaps to an arrow, and the story of the one beneath it.
class OnHookDescView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/on_hook_desc.ui";
    using BaseView::BaseView;

    void active();

private:
    struct Drag {
        double startX = 0, lastX = 0;
        int moved = 0;
    };

    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;

    void redraw();
    void drawChapter(int chapterId, const std::string& name);
    /// How far the strip has moved from its first chapter.
    void setScroll(int scroll);
    double stripX(int scroll) const;
    void onDragMoved(double x);
    void onDragEnded(double x);
    void slideToNewChapter();

    Ref<Widget> _strip = find("wt_strip");
    double _arrowX = find("img_arrow")->getPositionX();
    int _curChapter = 1, _selected = 1, _scroll = 0;
    Drag _drag;
};

/// Announces a new chapter, over the chapter map.
class OnHookDialogView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/on_hook_dialog.ui";
    using BaseView::BaseView;
};
