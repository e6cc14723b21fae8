#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/HeroPicker.h"
#include "package/hero/model/HeroDefine.h"
#include "platform/qx/List.h"

/// The choice of the heroes who set out on an adventure.
class AdventureChooseHeroView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/adventure_choose_hero.ui";
    using BaseView::BaseView;
    void active();

private:
    void bindAllEvents() override;
    void show(CAMP camp, std::vector<HeroId> chosen);
    void showChosen();
    void enter();
    void setOut();

    Ref<HeroPicker> _picker = HeroPicker::create(find<List>("pgv_hero"));
    std::vector<Ref<Widget>> _slots = findNumbered("wt_slot");
    /// Who stands in each slot. Whoever leaves keeps none of the others from his place.
    std::vector<HeroId> _placed;
    CAMP _camp = CAMP::Any;
};
