#pragma once

#include "core/mvc/BaseView.h"
#include "package/recruit/RecruitScreens.h"
#include "platform/qx/StarBar.h"

/// What each pool holds, and how likely.
class RecruitRuleView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/recruit_rule.ui";
    using BaseView::BaseView;
    void active() { openUIEffectAction(find("wt_panel"), LEFT_TO_RIGHT); }
};

/// Spends the score that all recruiting earns on a hero of five stars.
class RecruitScoreView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/recruit_score.ui";
    using BaseView::BaseView;
    void active();

private:
    void bindAllEvents() override;
};

/// The card of a hero template.
class HeroTipsView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/hero_tips.ui";
    using BaseView::BaseView;
    void active(int heroTid);
};
