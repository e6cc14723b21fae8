#pragma once

#include "core/mvc/BaseView.h"
#include "package/onhook/OnHookScreens.h"
#include "platform/qx/ListBox.h"

/// The frame around the two pages of drops.
class OnHookDropInfoView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/on_hook_drop_info.ui";
    using BaseView::BaseView;

    void active();

private:
    void deactive() override { closePage(); }

    void openPage(OnHookDefine::DropTabIndex tab);
    void closePage();

    UIName _page;
};

/// What the bosses drop, by chapter. One chapter at a time is unfolded.
class OnHookDropBossView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/on_hook_drop_boss.ui";
    using BaseView::BaseView;

    void active();

private:
    void toggle(int chapterIndex);
    void fold();
    void unfold(int chapterIndex);

    Ref<ListBox> _list = find<ListBox>("lb_chapters");
    std::vector<int> _chapterIds;
    /// An index into `_chapterIds`. Its stages are the rows that follow it.
    std::optional<int> _unfolded;
};

/// What idling drops now, and at the next stages that add to it.
class OnHookDropView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/on_hook_drop.ui";
    using BaseView::BaseView;

    void active();
};
