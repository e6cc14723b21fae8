#pragma once

#include "core/mvc/BaseView.h"
#include "package/beautybattle/BeautyBattleProtocol.h"
#include "package/beautybattle/view/ContestSkin.h"

/// What the panels of both phases share: the player's tries, and the way to more; awards; and who fought lately.
class ContestStageView : public BaseView {
public:
    using BaseView::BaseView;

protected:
    virtual const ContestSkin& getSkin() const { return kPlainContestSkin; }
    /// The toast when no purchase is left.
    virtual TextId getSoldOutText() const = 0;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;

    void showTries();
    /// `next` runs when the player has agreed, without waiting for the try.
    void buyTry(Callback<> next);
    /// Goes on at once with a try left; else the player is offered one.
    void withTry(const Callback<>& next, const Callback<>& afterPurchase);
    void showLog(const std::vector<ContestLog>& entries);
};

/// An area of the map, for which both camps fight against its guards.
class ActivityBeautyBattlePveView : public ContestStageView {
public:
    static constexpr auto UI_FILENAME = "ui/ActivityBeautyBattlePveView.ui";
    using ContestStageView::ContestStageView;
    void active(int areaId);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;
    TextId getSoldOutText() const override;
    void showArea(const SC_BEAUTY_BATTLE_AREA_PVE& area);
    void fight();
    void openLineUp();

    int _areaId = 0;
};

/// The final: five rounds between the camps.
class ActivityBeautyBattlePvpView : public ContestStageView {
public:
    static constexpr auto UI_FILENAME = "ui/ActivityBeautyBattlePvpView.ui";
    using ContestStageView::ContestStageView;
    void active(int areaId);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    TextId getSoldOutText() const override;
    void showFinal(const SC_BEAUTY_BATTLE_AREA_PVP& final);
    void showCountdowns();
    void openLineUps();

    std::vector<ContestRound> _rounds;
    Timer::Handle _timer = 0;
};

class ActivityBeautyBattlePveLSHYView : public ActivityBeautyBattlePveView {
public:
    static constexpr auto UI_FILENAME = "ui/ActivityBeautyBattlePveView_lshy.ui";
    using ActivityBeautyBattlePveView::ActivityBeautyBattlePveView;

private:
    const ContestSkin& getSkin() const override { return kContestSkin; }
};

class ActivityBeautyBattlePvpLSHYView : public ActivityBeautyBattlePvpView {
public:
    static constexpr auto UI_FILENAME = "ui/ActivityBeautyBattlePvpView_lshy.ui";
    using ActivityBeautyBattlePvpView::ActivityBeautyBattlePvpView;

private:
    const ContestSkin& getSkin() const override { return kContestSkin; }
};
