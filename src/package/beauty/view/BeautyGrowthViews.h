#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/CostSlot.h"
#include "package/common/QuantityPicker.h"

class BeautyVo;

/// Slims a beauty with materials: once, or again and again until she gains a level.
class BeautySlimView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/beauty_slim.ui";
    using BaseView::BaseView;
    void active(const Ref<BeautyVo>& beauty);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void redraw();
    /// False, and the way to the sources, when a material is short.
    bool slim();
    void startRun();
    void stopRun();
    void runOnce();

    Ref<BeautyVo> _beauty;
    Ref<CostSlot> _cost = CostSlot::create(find("wt_cost"), {.onTap = detached(&openTipsOf)});
    /// While it slims by itself: its timer, and the level at which it began.
    std::optional<Timer::Handle> _run;
    int _startLv = 0;
};

/// Raises the award level by as many items as the player likes.
class BeautyAwardView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/beauty_award.ui";
    using BaseView::BaseView;
    void active(const Ref<BeautyVo>& beauty);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void redraw();
    void showCount(Amount chosen);
    void award();
    /// How many items can be spent.
    Amount getMost() const;
    bool isCapped() const;
    std::string getCapNotice() const;

    Ref<BeautyVo> _beauty;
    /// The level that her slim level allowed when the screen was opened.
    int _cap = 0;
    Amount _most = 0;
    Ref<QuantityPicker> _count = QuantityPicker::create(find("wt_count"));
};

/// Raises the skill with which she helps in battle.
class BeautySkillView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/beauty_skill.ui";
    using BaseView::BaseView;
    void active(const Ref<BeautyVo>& beauty);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void redraw();
    void upgrade();

    Ref<BeautyVo> _beauty;
    Ref<CostSlot> _cost = CostSlot::create(find("wt_cost"), {.onTap = detached(&openTipsOf)});
};

/// Raises her patronage, of which each level adds an attribute.
class BeautyPatronizeView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/beauty_patronize.ui";
    using BaseView::BaseView;
    void active(const Ref<BeautyVo>& beauty);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void redraw();
    void patronize();

    Ref<BeautyVo> _beauty;
    Ref<CostSlot> _cost = CostSlot::create(find("wt_cost"), {.onTap = detached(&openTipsOf)});
};
