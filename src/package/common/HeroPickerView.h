#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/HeroPicker.h"

/// The dialog around a `HeroPicker`: the base of the screens in which the player chooses heroes as material.
class HeroPickerView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/hero_choose_res.ui";
    using BaseView::BaseView;

protected:
    struct Texts {
        TextId confirm;
        /// Around the number chosen and the limit.
        TextId count;
    };

    /// The dialog sees to `onChange` itself.
    void showHeroes(HeroPickerContent content, const Texts& texts);
    const std::vector<HeroId>& getChosen() const { return _picker->getChosen(); }
    /// The dialog has closed.
    virtual void onChosen(const std::vector<HeroId>& heroes) = 0;

private:
    void bindFrameEvents() override;

    Ref<HeroPicker> _picker = HeroPicker::create(find<List>("pgv1"));
};
