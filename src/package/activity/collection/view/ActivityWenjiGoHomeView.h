#pragma once

#include <optional>

#include "package/activity/collection/ActivityCollectionEvents.h"
#include "package/activity/collection/ActivityCollectionScreens.h"
#include "package/activity/view/ActivityPage.h"
#include "package/common/TabStrip.h"
#include "platform/qx/List.h"

class HeroBattleSo;

/// The way home. One page has the tasks of each stage and its box; on the other a hero moves from building to building
/// as the tasks are done. For one activity the way runs from the other end, with another hero.
class ActivityWenjiGoHomeView : public ActivityPage {
public:
    static constexpr auto UI_FILENAME = "ui/ActivityWenjiGoHomeView.ui";
    using ActivityPage::ActivityPage;
    void active();

private:
    enum Page { kTasks, kRoute };

    HallLook getLook() const override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;
    void deactive() override;
    void onUpdate(double delta) override;

    void redraw(const WenjiHome& home);
    void showPage(int page);
    void chooseStage(int place);
    const WenjiStage* getStage() const;
    void fillStageTab(Widget& tab, const WenjiStage& stage, int place);
    void showStage();
    void showRoute();
    void placeHero();
    void showHero();

    void askForTask(int spot) const;
    void askForTarget(int building) const;
    void onTaskAward(const SC_WEN_JI_TASK_AWARD_INFO& award) const;
    void onTargetAward(const SC_WEN_JI_TARGET_AWARD_INFO& award) const;

    bool isMirrored() const;
    /// Which target stands at a building, and the other way round. Both count from 1.
    int turned(int number) const;

    Ref<TabStrip> _tabs = TabStrip::create(findNumbered("sc_tab"));
    Ref<List> _stages = find<List>("pgv_stages");
    std::vector<Ref<Widget>> _spots = findNumbered("wt_task"), _buildings = findNumbered("wt_building");
    Ref<HeroBattleSo> _hero;
    WenjiHome _home;
    /// From 0; the player keeps his choice.
    std::optional<int> _stage;
    Page _page = kTasks;
};
