#pragma once

#include "package/beauty/view/BeautyStageView.h"
#include "platform/qx/ListBox.h"

/// The visit to the beauty of the story: how close the player and she have come, and what comes next.
class BeautyVisitView : public BeautyStageView {
public:
    static constexpr auto UI_FILENAME = "ui/beauty_visit.ui";
    using BeautyStageView::BeautyStageView;
    void active();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void redraw();
    void showChapters();
    void visit();
    void enterHall();
};

/// The chapters of the story. A tap on one unfolds what it is about.
class BeautyStoryView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/beauty_story.ui";
    using BaseView::BaseView;
    void active();

private:
    void addAllGlobalEventHandler() override;
    void redraw();
    void fill(Widget& row, int storyId);
    void fillDetail(const Widget& detail, int storyId);
    void unfold(int storyId);

    Ref<ListBox> _list = find<ListBox>("lb_chapters");
    std::optional<int> _unfolded;
};
