#pragma once

#include "package/common/HeroPickerView.h"
#include "package/hero/detail/HeroDetailScreens.h"

/// Chooses heroes of a template, or of a star and camp, for any screen. `SELECT_STUFF_HERO` announces the choice.
class HeroSelectView : public HeroPickerView {
public:
    using HeroPickerView::HeroPickerView;
    void active(const HeroSelectViewArgs& args);

private:
    void onChosen(const std::vector<HeroId>& heroes) override;

    HeroSelectViewArgs _args;
};

/// Chooses the heroes for one material slot of the star page.
class HeroUpStarChooseResView : public HeroPickerView {
public:
    using HeroPickerView::HeroPickerView;
    void active(const HeroUpStarChooseResArgs& args);

private:
    void onChosen(const std::vector<HeroId>& heroes) override { _callback(heroes); }

    Callback<void(const std::vector<HeroId>&)> _callback;
};
