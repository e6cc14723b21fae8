#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/Figures.h"
#include "package/onhook/OnHookScreens.h"

/// The bar over the stage screen, or over a story battle: the stage's name, the voyage, the entrances around the
/// stage and the next extra award.
class OnHookTopView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/on_hook_top.ui";
    using BaseView::BaseView;

    void active();
    /// The tutorial also runs it when it finds the bar open.
    void checkGuide();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;
    void deactive() override;

    void refreshView();
    void refreshMap();
    void refreshVoyage();
    void refreshLevelButtons();
    void refreshRedDots();
    void refreshExcursion();
    void checkVoyageNotice();
    void openVoyage();
    static void openExcursion();

    // OnHookTopViewAwards.cpp
    void refreshExtraAward();
    void showExtraAwardHint();
    static void previewExtraAward();
    static void claimExtraAward();
    void refreshOnlineAward();

    // OnHookTopViewGuide.cpp
    void onStoryPassEnd();
    void flyHeroIn();
    void finishFlyIn();

    Ref<Widget> _voyage = find("btn_voyage"), _passAwards = find("btn_award"), _excursion = find("btn_excursion");
    Ref<Widget> _timeReward = find("btn_timeReward"), _extraAward = find("btn_online_award");
    Ref<Widget> _voyageNotice = find("wt_voyageNotice"), _awardNotice = find("wt_awardNotice");
    Ref<Widget> _flyIn = find("wt_heroEfect");
    HeroFigure _awardHero, _flyingHero;
    Timer::Handle _countdown = 0;
    Ref<Action> _flyInEnd;
};

/// Explains the world level.
class OnHookWorldLevelView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/on_hook_world_level.ui";
    using BaseView::BaseView;

    void active();
};
