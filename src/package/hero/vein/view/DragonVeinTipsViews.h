#pragma once

#include "core/mvc/BaseView.h"
#include "package/hero/vein/HeroVeinScreens.h"

/// What each step of the vein lends the dragon.
class DragonVeinAllAttrTipsView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/dragonveinAllAttrTips.ui";
    using BaseView::BaseView;
    void active();
};

/// What the vein lends the dragon in all.
class DragonVeinAttrTipsView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/dragonveinAttrTips.ui";
    using BaseView::BaseView;
    void active();
};

/// A picture under a title, as large as it is. The name is misspelt wherever it is used.
class IamgeTipsView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/dragonDestinyTips.ui";
    using BaseView::BaseView;
    void active(const ImageTipsArgs& args);
};
