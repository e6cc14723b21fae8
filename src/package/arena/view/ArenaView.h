/*
 * Declares the arena window, which supplies its tabs, and the challenge page, which is one of
 * them. The page finds its main widgets while it is constructed, adds the ticket display in setUp,
 * and redraws itself through the show methods from active() and from global events. It keeps no
 * copy of the arena's data, only widgets and the state of the refresh button.
 */
#pragma once

#include "package/common/AwardBoxes.h"
#include "package/common/RefreshLock.h"
#include "package/common/RequestMark.h"
#include "package/viewmaster/DialogTabViewMaster.h"
#include "package/viewmaster/TabPageView.h"
#include "platform/qx/Button.h"
#include "platform/qx/Checkbox.h"
#include "platform/qx/List.h"

// Forward declarations suffice, as this header uses these types only through Ref and references.
class CostSlot;
class ItemAwardStateVo;
struct ArenaPlayerInfoVo;

/// The arena: opponents, ranking and awards. It closes into the podium.
class ArenaView : public DialogTabViewMaster<> {
public:
    using DialogTabViewMaster::DialogTabViewMaster;

private:
    std::vector<Tab> getTabList() override;
    double getHeight() const override { return 831; }
    UIOpenEffect getOpenEffectType() const override { return LEFT_TO_RIGHT; }
    void onBtnCloseCallback() override;
};

/// The opponents whom the player may challenge, and the awards for the number of challenges.
class ArenaChallengeView : public TabPageView {
public:
    static constexpr auto UI_FILENAME = "ui/arena_challenge.ui";
    using TabPageView::TabPageView;
    void active();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;

    void showAll();
    void showOwnRank();
    void showTimes();
    /// The chests that the challenges so far open.
    void showBoxes();
    void showTimeLeft();
    AwardBox boxOf(std::size_t place, const Ref<ItemAwardStateVo>& award);
    void showOpponents();
    void fillOpponent(Widget& row, const ArenaPlayerInfoVo& opponent);
    void showRecordTip();
    void toggleSkip();
    void checkGuide();

    Ref<List> _opponents = find<List>("pgv_player");
    Ref<Checkbox> _skip = find<Checkbox>("wt_skip");
    // Empty until setUp creates the display.
    Ref<CostSlot> _tickets;
    Ref<AwardBoxes> _boxes = AwardBoxes::create(find("wt_boxes"), {.isByValue = true});
    // The lock and the mark guard the same button at different times: the mark from the tap to the
    // answer, the lock after the answer.
    Ref<RefreshLock> _refreshLock = RefreshLock::create(find<Button>("btn_refresh"), {.showsZero = true});
    RequestMark _refreshing{*this};
};
