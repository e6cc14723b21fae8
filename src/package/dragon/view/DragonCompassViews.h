/*
 * Declares the dialogs for the compass, its stones and the balls it finds. Arguments arrive
 * through active(), and those that later button presses need are kept in members until then. The
 * two stone dialogs also listen to item events, so the amounts they show follow the bag while they
 * are open.
 */
#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/QuantityPicker.h"
#include "package/dragon/DragonScreens.h"

/// Says how the special compass opens.
class DragonCompassUnlockView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/dragon_compass_special_unlock.ui";
    using BaseView::BaseView;

private:
    void bindAllEvents() override;
};

/// Raises the compass for some heroes.
class DragonCompassUpgradeView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/dragon_compass_upgrade.ui";
    using BaseView::BaseView;
    void active();

private:
    void bindAllEvents() override;
    void setHeroes(const std::vector<HeroId>& heroes);
    void openHeroChoice();
    void upgrade();

    // Replaced as a whole by setHeroes() and sent as it stands by upgrade().
    std::vector<HeroId> _idList;
};

/// Puts a stone into the compass.
class DragonStoneChooseView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/dragon_stone_choose.ui";
    using BaseView::BaseView;
    void active(int slotId);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void refresh();
    void explore();
    /// To more of the chosen stone.
    void getMore();

    // Not used for display; it is handed back with the exploration request.
    int _slotId = 0;
    /// From 0.
    int _chooseSlot = 0;
};

/// Buys stones for coins.
class DragonStoneBuyView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/buy_item_tip.ui";
    using BaseView::BaseView;
    void active(int stoneTid);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void refresh();
    void showTotal();
    void buy();
    // Zero or less means that the quota is used up.
    Amount getLeftToBuy() const;
    // Price times the picker's present count, so it changes with each step of the picker.
    Amount getTotal() const;

    int _stoneTid = 0;
    // Built with the view, so it exists before active() resets its range.
    Ref<QuantityPicker> _picker = QuantityPicker::create(find("wt_count"));
};

/// The dragon balls that a search has found.
class DragonExploreFinishView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/dragon_explore_finish.ui";
    using BaseView::BaseView;
    void active(const std::vector<ItemTid>& tids);

private:
    void bindAllEvents() override;
    void deactive() override;
    void showBall(const Widget& cell, int tid);
};
