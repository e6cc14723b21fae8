#pragma once

#include "package/heaven/view/PrayerView.h"
#include "package/hero/stone/HeroStoneScreens.h"
#include "package/hero/stone/HeroStoneTables.h"
#include "platform/qx/List.h"

/// All prayers of the game, each with the way to it.
class LotteryEnterView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/LotteryEnter.ui";
    using BaseView::BaseView;
    void active();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void refresh() { _rows->refreshItems(); }

    Ref<List> _rows = find<List>("pgv_prayers");
};

/// Prays for magic stones.
class FushiLotteryView : public PrayerView {
public:
    using PrayerView::PrayerView;
    void active();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void deactive() override;

    void showFreePrayers();
    void prayOnce();
    void prayTen();
    void playAltar();
    void finishAltar();

    ConfigRow<MagicStonePrayCfg> _cfg = ConfigManager::getMagicStonePrayConfig(1);
    Ref<SpineAnimationRo> _altar;
    /// Ten prayers go out when the animation is over.
    bool _isPraying = false;
};

/// What the player and others have won.
class MagicStonePrepRecordView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/heaven_pray_record.ui";
    using BaseView::BaseView;
    void active(const PrayRecordViewArgs& args);
};
