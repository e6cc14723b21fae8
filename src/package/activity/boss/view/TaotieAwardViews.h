#pragma once

#include "package/activity/boss/ActivityBossEvents.h"
#include "package/activity/boss/ActivityBossScreens.h"
#include "package/common/TabStrip.h"
#include "package/rank/view/RankBoardView.h"

/// Who has dealt the Taotie the most damage, and what the ranks of the day earn.
class ActivityTaotieComeDailyRankView : public RankBoardView {
public:
    static constexpr auto UI_FILENAME = "ui/activity_taotie_come_rank.ui";
    using RankBoardView::RankBoardView;
    void active(const TaotieRankArgs& args);

private:
    void addAllGlobalEventHandler() override;

    RankType getRankType() const override { return RankType::TaotieCome; }
    void showValues(const Widget& row, const RankInfoVo& entry) override;
    void showAwardsOf(const TaotieRankAwards& awards) const;

    Ref<TabStrip> _tabs = TabStrip::create(findNumbered("sc_tab"));
};

/// What the player's damage in all earns.
class ActivityTaotieComeHurtAwardView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/activity_taotie_come_hurt_award.ui";
    using BaseView::BaseView;
    void active(const TaotieHurtAwardArgs& args);

private:
    void addAllGlobalEventHandler() override;
    void redraw(const TaotieHurtAwards& awards);
    void showClaim(Widget& row, const TaotieHurtAward& award);
    void claim(int awardId) const;

    TaotieHurtAwardArgs _args;
};

/// All that the event may bring.
class ActivityTaotiePreviewView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/activity_taoti_preview.ui";
    using BaseView::BaseView;
    void active(const SC_MI_KU_AWARD_INFO& prizes);
};
