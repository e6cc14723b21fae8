#pragma once

#include "core/mvc/BaseView.h"
#include "package/formation/FormationScreens.h"

/// Lists every camp bonus, with those lit that a group of heroes reaches.
class FormationEffectView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/formation_eff.ui";
    using BaseView::BaseView;
    void active(const FormationEffectArgs& args);
};
