#pragma once

#include "package/activity/recruit/ActivityRecruitScreens.h"
#include "package/recruit/view/HeroRevealView.h"

/// Reveals the heroes of an event's draw. Cards that the player leaves alone turn by themselves after a while.
class ActivityRecruitAwardView : public HeroRevealView {
public:
    static constexpr auto UI_FILENAME = "ui/activity_recruitAwardView.ui";
    using HeroRevealView::HeroRevealView;
    void active(const ActivityRecruitAwardArgs& args);

private:
    void bindAllEvents() override;
    void onTap(Card& card) override;
    void onLanded() override;
    void onNewHeroShown() override;
    void onNewHeroClosed() override;
    TurnEffects getTurnEffects(const Card& card) const override;

    void turnRest();
    void showControls(bool isShown);

    Ref<Widget> _back = find("btnBack"), _turnRest = find("btn_quick");
    /// Until the cards turn by themselves.
    Ref<Action> _patience;
    bool _turnsRest = false;
};
