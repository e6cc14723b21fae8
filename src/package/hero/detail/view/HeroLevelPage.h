#pragma once

#include "core/timer/TimerManager.h"
#include "package/common/CostSlot.h"
#include "package/hero/detail/view/HeroViewPart.h"
#include "platform/qx/Button.h"
#include "platform/qx/Label.h"
#include "platform/qx/List.h"

/// Levels and steps: what the hero is worth, its skills, and the button that raises its level and, at the cap, its
/// step. The costs are those of the last redraw.
class HeroLevelPage : public HeroViewPart {
public:
    using HeroViewPart::HeroViewPart;
    void setUp() override;
    void deactive() override { removeLongTouchUpLvTimer(); }

    /// One level-up, of up to five levels; at the cap it opens the step-up instead. True when a request went out.
    bool onUpLevel();
    const Ref<Button>& getUpLevelButton() const { return _upLevel; }
    /// Whether the last redraw found the next level affordable.
    bool canUpLevel() const { return _canLvUP; }

private:
    void redraw() override;
    void refreshLevel();
    void refreshAttrs();
    void refreshButton();
    void refreshOnlyDogView();
    void setButton(const std::string& title, bool enabled, bool hasDot);
    /// Whether the hero goes on beyond its cap with the levels of the sworn hall.
    bool breaksSwornLevel() const;
    int getMaxLevel() const;

    void addLongTouchUpLvTimer();
    void removeLongTouchUpLvTimer();

    Ref<Button> _upLevel = find<Button>("btn_uplevel");
    Ref<Label> _level = find<Label>("lab_level"), _job = find<Label>("lab_job");
    Ref<List> _skills = find<List>("lv_skills");
    Ref<CostSlot> _cost;
    TimerManager::Id _upLvTimer = 0;
    bool _canLvUP = false;
};
