/*
 * Declares two screens that each build a tab strip from their own "lv_tab" list: one fills itself
 * from a ranking packet, the other from a dan number.
 */
#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/TabStrip.h"
#include "package/jzarena/JZArenaScreens.h"
#include "platform/qx/List.h"

struct SC_JZ_ARENA_RANK_INFO;

/// The ranking of each dan.
class JZArenaRankView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/jz_arena_rank.ui";
    using BaseView::BaseView;
    void active();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void showOwnRow();
    void showRanking(const SC_JZ_ARENA_RANK_INFO& ranking);

    // Runs while the view is constructed, once the BaseView part is complete, so the layout must
    // already contain "lv_tab" by then.
    Ref<TabStrip> _dans = TabStrip::create(find<List>("lv_tab"));
};

/// What the ranks of each dan earn.
class JZArenaRankAwardView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/jz_arena_rank_award.ui";
    using BaseView::BaseView;
    void active();

private:
    void showOwnRow();
    void showBands(int dan);

    Ref<TabStrip> _dans = TabStrip::create(find<List>("lv_tab"));
};
