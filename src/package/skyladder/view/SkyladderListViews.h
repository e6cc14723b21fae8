#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/TabStrip.h"
#include "package/skyladder/SkyladderScreens.h"

/// Everybody in the order of their ranks, on the ladder or in the king tier.
class SkyladderRankView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/ladder_rank.ui";
    using BaseView::BaseView;
    void active(const SkyladderRankArgs& args);

private:
    void showOwnRow(const SkyladderRankArgs& args);
};

/// What each band of ranks is paid, and what the player's own rank is.
class SkyladderRankAwardView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/ladder_rank_award.ui";
    using BaseView::BaseView;
    void active();
};

/// Recorded fights: the player's own on the first tab, those of the best on the second. Each tab asks for its list.
class SkyLadderVideoView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/ladder_record.ui";
    using BaseView::BaseView;
    void active(const SkyLadderVideoArgs& args);

private:
    void chooseList(SkyladderDefine::ReportList list);
    void fillOwn(Widget& row, const VideoEntry& record);

    /// Of the list shown.
    SkyladderDefine::ReportList _index{};
    TeamVideoFunType _funType{};
    Ref<TabStrip> _tabs = TabStrip::create(findNumbered("sc_tab"));
};
