#pragma once

#include "package/common/RequestMark.h"
#include "package/heaven/view/HeavenPrayPopups.h"
#include "package/heaven/view/PrayerView.h"
#include "package/hero/stone/HeroStoneScreens.h"
#include "package/hero/stone/HeroStoneTables.h"

/// Prays for the gems of exclusive treasures.
class LotteryGemView : public PrayerView {
public:
    using PrayerView::PrayerView;
    void active();

private:
    /// Of ten prayers that were started with their animation.
    enum class Rite { None, Playing, Sent };

    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void deactive() override;

    void redraw();
    void showCosts();
    void showAltar();
    /// Until the result is there, no other prayer starts.
    bool isAwaitingTen() const { return _rite == Rite::Playing || _asked.isUnderWay(); }
    void prayOnce();
    void prayTen();
    void startTen();
    void rest();
    void onResult(PrayKind kind);

    ConfigRow<GemstonePrayCfg> _cfg = ConfigManager::getGemstonePrayConfig(1);
    Ref<SpineAnimationRo> _altar;
    Rite _rite = Rite::None;
    RequestMark _asked{*this};
};

class LotteryGemResultView : public HeavenPrayResultView {
public:
    using HeavenPrayResultView::HeavenPrayResultView;
    void active(const LotteryGemResultArgs& args);

private:
    std::string getAgainLabel() const override;
    void onPrayAgain() override;
};
