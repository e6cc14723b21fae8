#pragma once

#include "package/activity/recruit/ActivityRecruitScreens.h"
#include "package/activity/view/ActivityPage.h"
#include "package/common/CostSlot.h"
#include "package/common/RequestMark.h"

class Carousel;
class DrawCourse;

/// Four heroes turn on a stage. The player chooses one of them for diamonds; each recruit then brings an item, and now
/// and then that hero.
class ActivityBattleOfTheGodsAndDevils : public ActivityPage {
public:
    static constexpr auto UI_FILENAME = "ui/ActivityBattleOfTheGodsAndDevils.ui";
    using ActivityPage::ActivityPage;

private:
    HallLook getLook() const override;
    /// The prizes and the candidates. How things stand is asked once those are known.
    void requestData() override;
    void setUp() override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void deactive() override;

    void onCandidates(const SC_CFG_TARGET_HERO_BACK& packet);
    void onInfo(const SC_SEND_GOD_RECRUIT_INFO& info);
    void showTarget();
    void showChoice();
    void showNearness(int card, double nearness);
    /// In front.
    ItemTid getCandidate() const;

    void choose();
    void reqChosen(ItemTid candidate);
    void onChosen(const SC_SELECT_GOD_HERO_BACK& answer);
    void recruit(int times);
    void pay(int times, bool isAgain = false);
    void onWon(const SC_GOD_RECRUIT_BACK& won);

    std::vector<Ref<Widget>> _cards = findNumbered("wt_card"), _avatars = findNumbered("wt_avatar");
    Ref<Carousel> _carousel;
    Ref<DrawCourse> _draw;
    Ref<CostSlot> _held;
    RequestMark _choosing{*this};
    std::vector<ItemTid> _candidates;
    std::vector<GodRecruitAward> _prizes;
    SC_SEND_GOD_RECRUIT_INFO _info;
    /// Of the last draw.
    int _times = 1;
};

/// All that a recruit can bring, the chosen hero first.
class ActivityBattleOfTheGodsAndDevilsPreview : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/activityGodsAndDevilsPreview.ui";
    using BaseView::BaseView;
    void active(const GodRecruitPreviewArgs& args);
};
