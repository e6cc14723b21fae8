/*
 * Declares the page of the artifact chart, which keeps the last chart it received and redraws from
 * it after each answer. The figure, the held item and the chests are kept as members between
 * redraws.
 */
#pragma once

#include "package/activity/collection/ActivityCollectionProtocol.h"
#include "package/activity/collection/ActivityCollectionScreens.h"
#include "package/activity/view/ActivityPage.h"
#include "package/common/CostSlot.h"
#include "package/common/MilestoneBox.h"

class SpineAnimationRo;

/// Collecting an item activates a magic form, and opens boxes on the way.
class ActivityArtifactManualView : public ActivityPage {
public:
    static constexpr auto UI_FILENAME = "ui/ActivityArtifactManualView.ui";
    using ActivityPage::ActivityPage;
    void active() { _chests->reset(); }

private:
    HallLook getLook() const override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;
    void deactive() override;

    void onChart(const SC_YUNYING_ARTIFACT_CHART_INFO& chart);
    void onActivated(const SC_YUNYING_ARTIFACT_CHART_ACTIVE& answer);
    void onClaimed(const SC_YUNYING_ARTIFACT_CHART_GET_AWARD& answer);

    void redraw();
    void showForm();
    void showBoxes();
    void fillBox(Widget& row, const ArtifactChartTarget& target, int index);
    void activate() const;
    void ask(int targetId) const;

    // One set serves all the boxes of the row, and active() resets it.
    Ref<AwardChests> _chests = make<AwardChests>(AwardChests::Lock::AllChests);
    Ref<CostSlot> _held;
    // Null while no form is shown. Destroy it before letting go, as showForm() and deactive() do.
    Ref<SpineAnimationRo> _figure;
    // Holds defaults and an empty target list until the first info packet.
    SC_YUNYING_ARTIFACT_CHART_INFO _chart;
};
