#pragma once

#include "package/common/GetBackView.h"
#include "package/common/HeroPickerView.h"
#include "package/common/LayeredEffects.h"
#include "package/common/TipCard.h"
#include "package/hero/bag/HeroBagEvents.h"
#include "package/hero/bag/HeroBagScreens.h"
#include "platform/qx/ScrollView.h"

// The popups of the holies: choices and overviews first, then what celebrates a growth.

/// Chooses the hero who unlocks a holy. The dragon's compass takes its heroes here too.
class HeroHolyUnlockChooseResView : public HeroPickerView {
public:
    using HeroPickerView::HeroPickerView;
    void active(const HeroHolyUnlockChooseResArgs& args);

private:
    void onChosen(const std::vector<HeroId>& heroes) override { _callback(heroes); }

    Callback<void(const std::vector<HeroId>&)> _callback;
};

/// What resetting the steps of a holy, or a totem, gives back.
class HeroHolyResetTipsView : public GetBackView {
public:
    using GetBackView::GetBackView;
    void active(const HolyResetPreview& preview);

private:
    void addAllGlobalEventHandler() override;
    void onOk() override;

    int _id = 0;
    bool _isTotem = false;
};

/// What each stage of a holy gives in all.
class HeroHolyAttrListView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/hero_holy_attrlist.ui";
    using BaseView::BaseView;
    void active(CAMP camp);
};

/// The tip of one step.
class HeroHolySkillTipsView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/hero_holy_skill_tips.ui";
    using BaseView::BaseView;
    void active(const HeroHolySkillTipsArgs& args);

private:
    TipCard _card{find<ScrollView>("lv1")};
};

class HeroHolyUnlockResultView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/hero_holy_unlock_result.ui";
    using BaseView::BaseView;
    void active(CAMP camp);

private:
    void deactive() override;

    EffectLayers _title;
    std::string _relic;
};

class HeroHolyUpLvResultView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/hero_holy_uplevel_result.ui";
    using BaseView::BaseView;
    void active(CAMP camp);

private:
    void deactive() override { removeTitleEffect(_title); }

    EffectLayers _title;
};

class HeroHolyUpStepResultView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/hero_holy_upstep_result.ui";
    using BaseView::BaseView;
    void active(CAMP camp);

private:
    void deactive() override { removeTitleEffect(_title); }

    EffectLayers _title;
};
