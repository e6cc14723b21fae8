/*
 * Declares the talent screens around a hero's slots. Learning and raising are separate views that
 * take the same slot arguments, each with its own _args for the handlers that run after active.
 * The list by level takes no arguments and is tied to no slot.
 */
#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/CostSlot.h"
#include "package/common/TabStrip.h"
#include "package/hero/HeroTables.h"
#include "package/hero/detail/HeroDetailScreens.h"
#include "platform/qx/List.h"

/// Learns a talent for an empty slot.
class HeroGetTalentView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/hero_gettalent.ui";
    using BaseView::BaseView;
    void active(const HeroTalentSlotArgs& args);

private:
    struct Candidate {
        int talentId = 0;
        bool isAffordable = false, isRecommended = false;
    };

    void bindAllEvents() override;
    std::vector<Candidate> getCandidates(JOB job) const;
    void fillCandidate(Widget& cell, const Candidate& candidate);
    void choose(int talentId);

    HeroTalentSlotArgs _args;
    // Starts at 0, the id the hero screen's tabs treat as an empty talent slot.
    int _chosen = 0;
    Ref<List> _candidates = find<List>("pgv1");
    // Has no initializer, so it is null until a method sets it, whereas _candidates is looked up
    // during construction.
    Ref<CostSlot> _cost;
};

/// Raises the talent of a slot, or forgets it.
class HeroUpTalentView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/hero_uptalent.ui";
    using BaseView::BaseView;
    void active(const HeroTalentSlotArgs& args);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void showReturns();
    void askToForget();

    HeroTalentSlotArgs _args;
    ConfigRow<HeroTalentCfg> _talent;
    Ref<CostSlot> _cost;
};

/// All talents, by level.
class HeroTalentListView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/hero_talent_list.ui";
    using BaseView::BaseView;
    void active();

private:
    void bindAllEvents() override;
    void showLevel(int level);

    Ref<TabStrip> _tabs = TabStrip::create(find<List>("pgv_tabs"));
    Ref<List> _talents = find<List>("pgv1");
};
