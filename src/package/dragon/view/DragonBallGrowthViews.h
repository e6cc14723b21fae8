#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/CostSlot.h"
#include "package/common/RequestMark.h"
#include "package/dragon/DragonScreens.h"

class ItemVo;

/// What the two screens share on which a ball grows. The ball is in a slot, which can then take another, or in the bag.
class DragonBallGrowthView : public BaseView {
public:
    using BaseView::BaseView;

protected:
    void bindFrameEvents() override;
    void open(const DragonBallGrowthArgs& args);
    bool isSlotted() const { return _args.type == DragonDefine::UpgradeType::Slot; }
    Ref<DragonSlotInfoVo> getSlot() const;

    void showChangeButton();
    /// The first two entries.
    void showMaterials(const ItemCounts& cost);
    /// A toast says that something is missing.
    static bool checkHeld(const ItemCounts& cost);

    DragonBallGrowthArgs _args;
    Ref<CostSlot> _materials;
    /// Of an evolution or its unlocking, after which the screen stays open.
    RequestMark _asking{*this};
};

/// Turns a ball into the one of the next level, and unlocks the evolution of the last.
class DragonBallUpgradeView : public DragonBallGrowthView {
public:
    static constexpr auto UI_FILENAME = "ui/dragon_ball_upgrade.ui";
    using DragonBallGrowthView::DragonBallGrowthView;
    void active(const DragonBallGrowthArgs& args);

private:
    void bindAllEvents() override;
    void upgrade();
    void unlockEvolution();
};

/// Raises the evolution of a ball, each level of which brings a better skill.
class DragonBallEvolutionView : public DragonBallGrowthView {
public:
    static constexpr auto UI_FILENAME = "ui/dragon_ball_evolution.ui";
    using DragonBallGrowthView::DragonBallGrowthView;
    void active(const DragonBallGrowthArgs& args);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void deactive() override;
    /// None while neither slot nor bag holds the ball.
    Ref<ItemVo> getBall() const;
    void refresh();
    void evolve();

    std::optional<int> _shownLevel;
};
