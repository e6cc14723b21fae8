#pragma once

#include "package/activity/recruit/view/GeneralsRound.h"
#include "package/activity/recruit/view/RecordOfGeneralsPopups.h"
#include "package/activity/view/ActivityPage.h"
#include "package/common/CostSlot.h"

class DrawCourse;

/// Recruits heroes with an item of the event, of which some can be bought. Now and then a recruit is free, and the hero
/// for whom the player wishes comes sooner. A hero of five stars enters with a sequence of effects.
class ActivityRecordOfGeneralsView : public ActivityPage {
public:
    static constexpr auto UI_FILENAME = "ui/activityRecordOfGeneralsView.ui";
    using ActivityPage::ActivityPage;
    void active();

private:
    HallLook getLook() const override;
    std::vector<UIName> getBarsInTheWay() const override;
    void setUp() override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void deactive() override;
    void onUpdate(double delta) override { _round->update(delta); }

    void onInfo(const SC_YUNYING_STAR_RECRUIT_INFO& info);
    void onCandidates(const SC_YUNYING_STAR_RECRUIT_LOOK_BACK& packet);
    void showButtons();
    void showFreeTime();

    void recruit(EventRecruit kind);
    void openSources() const;
    void offerItems();
    void onWon(const SC_YUNYING_STAR_RECRUIT& won);

    void playEntrance();
    void flyLight(const Widget& card);
    void endEntrance();

    std::vector<Ref<Widget>> _cards = findNumbered("wt_card");
    Ref<GeneralsRound> _round = make<GeneralsRound>(find("wt_cards"), _cards);
    Ref<DrawCourse> _draw;
    Ref<CostSlot> _held;
    SC_YUNYING_STAR_RECRUIT_INFO _info;
    std::vector<HeroTid> _candidates;
    /// What was won, until the hero who is shown first has been seen.
    std::vector<AwardedHero> _won;
    EffectLayers _entrance;
};
