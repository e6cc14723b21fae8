#pragma once

#include "package/common/HeroSlotsView.h"

/// The choice of the heroes who set out on an adventure.
class AdventureChooseHeroView : public HeroSlotsView {
public:
    static constexpr auto UI_FILENAME = "ui/adventure_choose_hero.ui";
    using HeroSlotsView::HeroSlotsView;
    void active() { open(); }

private:
    HeroPickerContent getContent(CAMP camp) const override;
    void onConfirm() override;
    void setOut();
};
