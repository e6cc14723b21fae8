#pragma once

#include "core/UIEffect.h"
#include "core/mvc/BaseView.h"
#include "package/hero/detail/HeroDetailScreens.h"

class HeroVo;

/// Celebrates an equipment slot that was unlocked or raised, and sends a light to it on the exclusive screen.
class HeroExclusiveGradeupView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/hero_exclusive_gradeup.ui";
    using BaseView::BaseView;
    void active(const HeroExclusiveGradeupArgs& args);

private:
    void showUnlocked(const HeroVo& hero);
    void showRaised(const HeroVo& hero, int level);
    /// Plays on the node, and then the light leaves it.
    void playOn(Widget& node, const Ref<Widget>& lightFrom);
    void sendLight(const Ref<Widget>& from);

    int _slot = 0;
};

/// The skill levels that a slot's exclusive levels lead to.
class ExclusivePreview : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/exclusiviePreview.ui";
    using BaseView::BaseView;
    void active(const ExclusivePreviewArgs& args);
};
