#pragma once

#include "core/mvc/BaseView.h"
#include "package/tips/TipsScreens.h"

/// A hero template at some star, at the top step and level of that star.
class TipHeroCompondView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/heroCompInfo.ui";
    using BaseView::BaseView;
    void active(const HeroCompondArgs& args);

private:
    void bindAllEvents() override;
    void showAttrs();
    void showSkills();

    Ref<HeroVo> _heroVo;
};
