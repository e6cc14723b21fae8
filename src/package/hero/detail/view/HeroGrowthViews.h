#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/CostSlot.h"
#include "package/common/LayeredEffects.h"
#include "package/hero/model/vo/HeroVo.h"
#include "platform/qx/Button.h"
#include "platform/qx/List.h"

/// Asks before a step-up: what it costs, and what it gives.
class HeroUpStepTipsView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/hero_upstep_tips.ui";
    using BaseView::BaseView;
    void active(const HeroId& heroId);

private:
    void bindAllEvents() override;
    void showNewSkill(const HeroVo& hero);
    void onChoose();

    HeroId _heroId;
    Ref<CostSlot> _cost;
};

/// What a step-up has changed. The skill that it unlocked, if any, is announced afterwards.
class HeroUpStepResultView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/hero_upstep_result.ui";
    using BaseView::BaseView;
    void active(const HeroId& heroId);

private:
    void deactive() override;

    Ref<HeroVo> _hero;
    EffectLayers _title;
};

/// What a star-up has changed, with the skills that are new or raised.
class HeroUpStarResultView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/hero_upstar_result.ui";
    using BaseView::BaseView;
    void active(const HeroId& heroId);

private:
    void deactive() override;
    void showSkills(const Ref<HeroVo>& hero);

    EffectLayers _title;
};
