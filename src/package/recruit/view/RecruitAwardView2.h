#pragma once

#include <deque>

#include "core/renderobject/SpineAnimationRo.h"
#include "core/timer/TimerManager.h"
#include "package/recruit/view/HeroPageView.h"
#include "platform/qx/Button.h"
#include "platform/qx/RichLabel.h"

/// Presents newly gained heroes one after another, each on a large card, and then a page that lists what was drawn, if
/// anything. Only its own buttons close it.
class RecruitAwardView2 : public HeroPageView {
public:
    static constexpr auto UI_FILENAME = "ui/recruitAwardView2.ui";
    using HeroPageView::HeroPageView;
    void active(const RecruitAwardArgs& args);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void deactive() override;

    void showResult(const RecruitAwardArgs& result);
    bool isTen() const { return _result.dataList.size() > 1; }

    void playIntro();
    void finishIntro();
    void showNextHero();
    void showHeroPage(const RecruitedHero& hero);
    void showCard();
    void playBottomEffect();
    void playCenterEffect();
    void showAwards();
    void showAward(Widget& cell, int heroTid, int position);
    void updateRemainItem();

    void checkGuide();
    void endGuideAtOk();

    Ref<Widget> _background = find("img_bg");
    Ref<Widget> _box = find("wt_box");
    Ref<Widget> _intro = find("wt_eff");
    Ref<Widget> _heroPage = find("wt_hero");
    Ref<Widget> _card = _heroPage->find("wt_cart");
    Ref<Widget> _awardPage = find("wt_award");
    Ref<Widget> _grid = _awardPage->find("img_centerBg");
    Ref<Button> _again = _awardPage->find<Button>("btn_again");

    RecruitAwardArgs _result;
    std::deque<RecruitedHero> _heroes;
    std::vector<Ref<Widget>> _awards;

    /// The two curtains of the intro, and the light that stays behind the cards afterwards.
    Ref<SpineAnimationRo> _curtain, _herald, _light;
    Ref<SpineAnimationRo> _cardEffect, _centerEffect, _bottomEffect;
    Timer::Handle _bottomTimer = 0;
};

/// A plain notice of success.
class RecruitHeroSuccView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/recruitHeroSuccView.ui";
    using BaseView::BaseView;

private:
    void bindAllEvents() override;
};
