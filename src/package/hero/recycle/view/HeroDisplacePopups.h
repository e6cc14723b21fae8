#pragma once

#include "package/common/GetBackView.h"
#include "package/common/HeroPickerView.h"
#include "package/common/LayeredEffects.h"
#include "package/hero/recycle/HeroRecycleScreens.h"

/// Chooses whom to resolve, to take back in stars, or to feed to another.
class HeroDisplaceChooseView : public HeroPickerView {
public:
    using HeroPickerView::HeroPickerView;
    void active(const HeroDisplaceChooseArgs& args);

private:
    void onChosen(const std::vector<HeroId>& heroes) override { _callback(heroes); }

    Callback<void(const std::vector<HeroId>&)> _callback;
};

/// What has become of a displaced hero.
class HeroDisplaceResultView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/hero_displace_result.ui";
    using BaseView::BaseView;
    void active(const HeroDisplaceResultArgs& args);

private:
    void deactive() override { removeTitleEffect(_title); }

    EffectLayers _title;
};

/// What a star back returns, and two questions before it happens.
class HeroBackTipsView : public GetBackView {
public:
    using GetBackView::GetBackView;
    void active(const HeroBackTipsArgs& args);

private:
    void addAllGlobalEventHandler() override;
    void onOk() override;

    HeroId _heroId;
    Amount _cost = 0;
};

/// What a reset of a hero to level 1 returns, and what it costs.
class HeroResetView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/resetPreview.ui";
    using BaseView::BaseView;
    void active(const SC_HERO_BACK_PREVIEW& preview);

private:
    void bindAllEvents() override;
    void reset();
    void sendReset();

    HeroId _heroId;
    int _resetsLeft = 0;
    Amount _price = 0;
};
