#pragma once

#include <set>

#include "package/activity/board/ActivityBoardProtocol.h"
#include "package/activity/view/ActivityPage.h"

class AwardChests;

/// Nine tasks in a square. One that is claimed vanishes, each line of three has a box, and all of them together bring
/// progress towards a row of targets.
class ActivityLineLineTreasureView : public ActivityPage {
public:
    static constexpr auto UI_FILENAME = "ui/ActivityLineLineTreasure.ui";
    using ActivityPage::ActivityPage;

private:
    HallLook getLook() const override;
    void setUp() override;
    void addAllGlobalEventHandler() override;
    void deactive() override;

    void onInfo(const SC_SOUL_ARRAY_INFO& info);
    void showCell(int index);
    void vanish(int index);
    void tapCell(int index);
    void showBox(int index);
    void showTargets();
    void showBigAward(const SoulArrayTarget& target);
    void onDetail(const SC_SOUL_ARRAY_AWARD_DETAIL& detail);

    ITEM_AWARD_STATE getState(const SoulArrayTarget& target) const;
    void claimAward(SoulArrayAward kind, int id) const;
    void askForAwards(SoulArrayAward kind, int id) const;

    std::vector<Ref<Widget>> _cells = findNumbered("img_task"), _boxes = findNumbered("wt_line");
    Ref<AwardChests> _chests;
    SC_SOUL_ARRAY_INFO _info;
    /// The cells on their way out, and those whose claim waits for the next record.
    std::set<int> _vanishing, _claimed;
};
