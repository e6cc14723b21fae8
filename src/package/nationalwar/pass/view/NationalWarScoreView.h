#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/PassTasks.h"
#include "package/nationalwar/pass/NationalWarPassScreens.h"

class NationalWarPassModel;

/// The season pass: its level, and what each level brings everybody and the buyers of the pass. In this one, the war
/// score of the player's server raises it.
class NationalWarScoreView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/national_war_score.ui";
    using BaseView::BaseView;
    void active();

protected:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;

    /// The level, and the buttons for what is on sale.
    virtual void showHead();
    void showLevels();
    /// What keeps the player from buying the pass; none if nothing does.
    virtual TextId refusePass() const;

private:
    void refreshInfo();
    static void fillLevel(Widget& row, int level);
    void buyPass();
    static void buyLevels();
    static void claimAll();
};

/// The one that tasks raise, which have a page of their own.
class NationalWarScoreView2 : public NationalWarScoreView {
public:
    static constexpr auto UI_FILENAME = "ui/national_war_score2.ui";
    using NationalWarScoreView::NationalWarScoreView;
    void active();

private:
    enum Page { Levels, Tasks };

    void addAllGlobalEventHandler() override;
    void showHead() override;
    TextId refusePass() const override;

    void onPassList();
    void onTasks();
    void showPage(int page);
    void showTasks();
    static bool acceptsPage(int page);

    Ref<TabStrip> _tabs = TabStrip::create({find("sc1"), find("sc2")});
    Ref<PassTasks> _tasks = makePart<PassTasks>(find("wt_tasks"));
};
