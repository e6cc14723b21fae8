#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/CostSlot.h"
#include "package/common/QuantityPicker.h"

class BeautyVo;

/// The base of the dialogs that raise a beauty. They follow her record.
class BeautyGrowthView : public BaseView {
public:
    using BaseView::BaseView;
    void active(const Ref<BeautyVo>& beauty);

protected:
    virtual void redraw() = 0;

    Ref<BeautyVo> _beauty;

private:
    void addFrameEventHandlers() override;
};

/// Slims a beauty with materials: once, or again and again until she gains a level.
class BeautySlimView : public BeautyGrowthView {
public:
    static constexpr auto UI_FILENAME = "ui/beauty_slim.ui";
    using BeautyGrowthView::BeautyGrowthView;
    void active(const Ref<BeautyVo>& beauty);

private:
    void bindAllEvents() override;
    void redraw() override;
    /// False, and the way to the sources, when a material is short.
    bool slim();
    void startRun();
    void stopRun();
    void runOnce();

    Ref<CostSlot> _cost = CostSlot::create(find("wt_cost"), {.onTap = detached(&openTipsOf)});
    /// While it slims by itself: its timer, and the level at which it began.
    std::optional<Timer::Handle> _run;
    int _startLv = 0;
};

/// Raises the award level by as many items as the player likes.
class BeautyAwardView : public BeautyGrowthView {
public:
    static constexpr auto UI_FILENAME = "ui/beauty_award.ui";
    using BeautyGrowthView::BeautyGrowthView;
    void active(const Ref<BeautyVo>& beauty);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void redraw() override;
    void showCount(Amount chosen);
    void award();
    /// How many items can be spent.
    Amount getMost() const;
    bool isCapped() const;
    std::string getCapNotice() const;

    /// The level that her slim level allowed when the screen was opened.
    int _cap = 0;
    Amount _most = 0;
    Ref<QuantityPicker> _count = QuantityPicker::create(find("wt_count"));
};

/// Raises the skill with which she helps in battle.
class BeautySkillView : public BeautyGrowthView {
public:
    static constexpr auto UI_FILENAME = "ui/beauty_skill.ui";
    using BeautyGrowthView::BeautyGrowthView;

private:
    void bindAllEvents() override;
    void redraw() override;
    void upgrade();

    Ref<CostSlot> _cost = CostSlot::create(find("wt_cost"), {.onTap = detached(&openTipsOf)});
};

/// Raises her patronage, of which each level adds an attribute.
class BeautyPatronizeView : public BeautyGrowthView {
public:
    static constexpr auto UI_FILENAME = "ui/beauty_patronize.ui";
    using BeautyGrowthView::BeautyGrowthView;

private:
    void bindAllEvents() override;
    void redraw() override;
    void patronize();

    Ref<CostSlot> _cost = CostSlot::create(find("wt_cost"), {.onTap = detached(&openTipsOf)});
};
